#include "game/interrogation/graph/poses.h"
#include "game/interrogation/presentation/parts.h"
#include "game/state/state.h"

namespace {

// How somebody looks at the time: by rows of his own in poses.tsv, or else in the same pictures with a word more in their names.
struct looks { int figure, special; std::string_view name, instead; };

looks looks_of(int figure, const interview& i) {
    const bool last_talk = state.interrogate_person == final_confrontation;
    if (figure == the_detective && last_talk) return {figure, figure, "qv", "final_qv"};
    if ((figure == zozi || figure == final_confrontation) && i.zozi_ng) return {figure, figure, "zozi", "zozi_ng"};
    if (figure == alex && i.alex_towel) return {figure, alex_in_towel, "", ""};
    if (figure == olivia && i.olivia_crying) return {figure, olivia_in_tears, "olivia", "olivia_cry"};
    return {figure, figure, "", ""};
}

const figure_pose* pose_in(int figure, int number) {
    const auto& all = poses_of(figure);
    const bool there = number >= 0 && number < static_cast<int>(all.size()) && !all[number].sprite.empty();
    return there ? &all[number] : nullptr;
}

sprite picture(const figure_pose& p, const looks& l) {
    std::string name = p.sprite;
    if (const std::size_t at = name.find(l.name); !l.name.empty() && at != name.npos) name.replace(at, l.name.size(), l.instead);
    const sprite special = sprite_named(name);
    return special ? special : sprite_named(p.sprite);
}

bool adam_was_beaten() { return state.knowledge[sean_found_dead] == 1 && state.incellonthursday != adam; }

void draw_figure(const looks& l, int number, pose_clock& clock, double x, double y, const look& how) {
    const figure_pose* own = pose_in(l.special, number);
    const figure_pose* pose = own ? own : pose_in(l.figure, number);
    if (!pose) return;
    const std::string_view like = move_on(pose->moves, clock);
    if (const figure_pose* other = like.empty() ? nullptr : pose_in(l.figure, pose_named(l.figure, like))) pose = other;
    const sprite seen = l.special != l.figure && own && pose == own ? sprite_named(pose->sprite) : picture(*pose, l);
    canvas.sprite(seen, clock.frame, x, y, how);
    if (l.figure == adam && adam_was_beaten()) canvas.sprite(sprite_named(std::string(seen.name()) + "_bruise"), clock.frame, x, y, how);
}

}  // namespace

void draw_figures(interview& i) {
    const double lower = i.sscale * 300, larger = i.sscale * .3;
    pose_clock his{state.qv_image_index, state.animation_timer};
    const double his_scale = i.qv_scale + larger, scale = i.target_scale + larger;
    draw_figure(looks_of(the_detective, i), state.qv_animation, his, i.qv_x, i.qv_y + lower, {.xscale = his_scale, .yscale = his_scale});
    state.qv_image_index = his.frame;

    const int who = state.interrogate_person;
    if (who < 0 || who > final_confrontation) return;
    pose_clock clock{state.target_image_index, state.animation_timer, i.looptime};
    draw_figure(looks_of(who, i), state.target_animation, clock, i.target_x, i.target_y + lower, {.xscale = -scale, .yscale = scale});
    state.target_image_index = clock.frame, state.animation_timer = clock.timer, i.looptime = clock.rounds;
}
