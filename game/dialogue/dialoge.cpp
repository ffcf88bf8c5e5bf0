#include "game/dialogue/dialoge.h"

#include "game/dialogue/actions.h"
#include "game/dialogue/bubble.h"
#include "game/dialogue/cast.h"
#include "game/dialogue/figures.h"
#include "game/dialogue/scene_book.h"
#include "game/dialogue/scene_plan.h"
#include "game/dialogue/snippets.h"
#include "game/dialogue/surroundings.h"
#include "game/shell/glyphs.h"
#include "game/shell/hold_to_skip.h"
#include "game/shell/input_actions.h"
#include "game/shell/screen.h"
#include "game/shell/settings.h"
#include "game/shell/text.h"
#include "game/state/state.h"

namespace {

enum { wait_is_over, look_at_condition };          // alarms
constexpr int frames_between_looks = 3;

const kind_entry<obj_dialoge> dialoge{"obj_dialoge",
    {{"scene_trigger", &obj_dialoge::scene_trigger}, {"next", &obj_dialoge::next}, {"sb_time", &obj_dialoge::sb_time},
     {"line", &obj_dialoge::line}, {"text", &obj_dialoge::text}, {"str", &obj_dialoge::str}, {"sb_target", &obj_dialoge::sb_target}}};

bool replaying() { return session.remember != 0; }

// Beside whoever stands at x, on the side where more room is left.
double aside_from_others(double x, double offset, double at_least) {
    constexpr double near = 600;
    double free_to_the_left = near, free_to_the_right = near;
    const auto takes_room = [&](const instance* who) {
        if (!who || who->x == x) return;
        double& side = who->x < x ? free_to_the_left : free_to_the_right;
        side = std::min(side, std::abs(who->x - x));
    };
    for (const instance* who : cast_on_stage()) takes_room(who);
    takes_room(first_figure("obj_quorvin"));
    const bool to_the_left = free_to_the_left == free_to_the_right ? offset < 0 : free_to_the_left > free_to_the_right;
    return std::max(std::abs(offset), at_least) * (to_the_left ? -1 : 1);
}

// A giant has his face where other people's bubbles are.
double clear_of_giants(const instance& he, double offset) {
    constexpr double as_high_as_a_bubble = 275, half_of_both = 310, far_away = 1000;
    double left = -far_away, right = far_away;
    for (const instance* who : cast_on_stage()) {
        if (who->bounds().top > he.y - as_high_as_a_bubble) continue;
        if (who->x < he.x) left = std::max(left, who->x - he.x + half_of_both);
        else right = std::min(right, who->x - he.x - half_of_both);
    }
    return left < right ? std::clamp(offset, left, right) : (left + right) / 2;
}

// A thought rises where nobody stands: it would seem to be theirs.
double aside_from_others(double offset) {
    constexpr double clear_of_his_hat = 60;
    const instance* he = first_figure("obj_quorvin");
    return he ? clear_of_giants(*he, aside_from_others(he->x, offset, clear_of_his_hat)) : offset;
}

// … and drifts to the other one when somebody comes to stand there meanwhile.
double drifted(double offset) {
    constexpr double drift = 20;
    return offset + std::clamp(aside_from_others(offset) - offset, -drift, drift);
}

// Over somebody small a bubble hangs as low as other people's faces.
double clear_of_faces(const instance& he, double x, double y, double offset) {
    constexpr double as_tall_as_he = 125, half_a_bubble = 110;
    return y > he.y + as_tall_as_he ? aside_from_others(x, offset, half_a_bubble) : offset;
}

double clear_of_heads(const obj_dialoge& d, double offset) {
    const instance* he = first_figure("obj_quorvin");
    if (!he) return offset;
    switch (d.sb_target) {
    case speaker::thinking: return aside_from_others(offset);
    case speaker::speaking: return clear_of_giants(*he, offset);
    case speaker::pointing_left:
    case speaker::pointing_right: return offset / 5;       // it stays beside the mouth
    case speaker::above: return offset;
    default: return clear_of_faces(*he, d.flex_x, d.flex_y, offset);
    }
}

// A scene that is missing is over at once.
const scene_step& step_to_play(int scene, int step) {
    static const scene_step end;
    return scene_can_play(scene) ? step_of(scene, step) : end;
}

bool asks_something(int scene, int step) {
    const scene_step& s = step_to_play(scene, step);
    const scene_action* a = s.what == scene_step::action ? action_numbered(s.number) : nullptr;
    return a && std::any_of(a->acts.begin(), a->acts.end(), [](const act& each) { return each.asks; });
}

// Who would speak at this step, had the scene been played up to it?
const scene_step& speaker_before(int scene, int step) {
    static const scene_step he_himself{.what = scene_step::speaker, .number = speaker::thinking};
    while (--step >= 0)
        if (const scene_step& s = step_of(scene, step); s.what == scene_step::speaker) return s;
    return he_himself;
}

}  // namespace

void play_scene(int scene, int step) {
    if (auto* d = stage.first<obj_dialoge>()) d->play(scene, step);
}
int scene_playing() { return stage.read<obj_dialoge>(&obj_dialoge::scene_trigger, -1); }
void end_scene_wait() {
    if (auto* d = stage.first<obj_dialoge>(); d && d->sb_time == obj_dialoge::waiting) d->sb_time = obj_dialoge::done;
}
void end_scene_wait(int at_step) {
    if (auto* d = stage.first<obj_dialoge>()) d->go_to(at_step);
}

void obj_dialoge::create() {
    depth = -5;
    spoken = current_language();
    session.qn = {};
}

void obj_dialoge::clean_up() {
    audio.stop(typewriter);
    canvas.free(new_surf);
}

void obj_dialoge::play(int scene, int step) {
    if (scene_trigger == scene) return;
    audio.stop(typewriter);
    scene_trigger = scene;
    go_to(step);
    if (step > 0) give_word_to(speaker_before(scene, step));
    begun = {};
    last_line = -1, bubble = {};
    alarm[wait_is_over] = -1;
    condition_check = nullptr;
}

// --- how a step goes on ------------------------------------------------------------------------------------------------

void obj_dialoge::wait(int frames) {
    alarm[wait_is_over] = frames;
    sb_time = waiting;
}

void obj_dialoge::go_on_at(int step) {
    next = step;
    if (sb_time != waiting) wait(1);
}

void obj_dialoge::wait_until(std::function<bool()> over, int frames_at_most) {
    if (over()) return;
    condition_check = std::move(over);
    alarm[look_at_condition] = frames_between_looks;
    alarm[wait_is_over] = frames_at_most;
    sb_time = waiting;
}

void obj_dialoge::on_alarm(int which) {
    if (sb_time != waiting) return;
    if (which == wait_is_over) {
        sb_time = done;
    } else if (which == look_at_condition && condition_check) {
        if (condition_check()) alarm[wait_is_over] = -1, sb_time = done;
        else alarm[look_at_condition] = frames_between_looks;
    }
}

void obj_dialoge::advance() {
    audio.stop(typewriter);
    go_to(next + 1);
    if (text) scr_world_quickinfocheck(scene_trigger, next);
}

void obj_dialoge::end_scene() {
    scene_trigger = -1;
    go_to(0);
    begun = {};
    alarm[wait_is_over] = -1;
    condition_check = nullptr;
    over_clock = false;
    state.wait = 0;
    state.inspect = 0;
    set_figures("obj_inventory", "text", 0);
    surroundings.move_again();
}

// --- one frame ---------------------------------------------------------------------------------------------------------

void obj_dialoge::draw_end() {
    if (replaying()) draw_sketch();
    if (scene_trigger == -1) return;
    if (next == 0 && sb_time == not_begun) {
        surroundings.hold_still();
        sb_target = speaker::thinking;
    }
    run_step();
    if (asks && last_line != -1) show_question();
    spoken = current_language();
}

void obj_dialoge::run_step() {
    if (sb_time == waiting) {
        text = 0;
        if (alarm[wait_is_over] > 0 || condition_check) return;
        sb_time = done;                            // a loaded game: what it waited for is gone
    }
    asks = false;
    for (; step_to_play(scene_trigger, next).what == scene_step::gap; ++next) sb_time = not_begun;

    const bool loaded = begun.scene == -1 && sb_time != not_begun;
    if (loaded) begun = here(), give_word_to(speaker_before(scene_trigger, next));
    const bool arrived = sb_time == not_begun || begun != here();
    const scene_step& s = step_to_play(scene_trigger, next);
    if (s.what == scene_step::line && arrived && surroundings.still_dark()) return;
    if (s.what != scene_step::line) text = 0;
    switch (s.what) {
    case scene_step::line: return show_line(s, arrived);
    case scene_step::speaker: return pass_speaker(s, arrived);
    case scene_step::end:
        if (!scene_can_play(scene_trigger)) log_once("There is no scene " + std::to_string(scene_trigger));
        return end_scene();
    default: return run_action(s, arrived);
    }
}

// Between two speakers the bubbles are gone for a moment.
void obj_dialoge::pass_speaker(const scene_step& s, bool arrived) {
    if (arrived) {
        begun = here();
        sb_time = not_begun;
        sb_xoffset = std::floor(random_between(-100, 100));
        sb_yoffset = std::floor(random_between(-10, 10));
        give_word_to(s);
        sb_xoffset = clear_of_heads(*this, sb_xoffset);
    }
    sb_time -= 5;
    if (sb_time == done) advance();
}

void obj_dialoge::give_word_to(const scene_step& s) {
    sb_target = s.number;
    speaker_name = s.who;
    if (!speaker_name.empty()) find_speaker();
}

// Whoever is not here speaks from where somebody spoke last.
void obj_dialoge::find_speaker() {
    const auto his = find_on_stage(speaker_name, scene_trigger);
    if (!his) return;
    flex_x = his->x, flex_y = his->y, flex_pitch = his->voice;
    sb_target = his->bubble;
}

// A wait may end at another step than it began. What is pinned there begins; any other action is passed over: it closes the
// branch before.
void obj_dialoge::run_action(const scene_step& s, bool arrived) {
    if (arrived && (sb_time == not_begun || s.pinned)) {
        begun = here();
        sb_time = done;
        condition_check = nullptr;
        if (s.what == scene_step::jump) return go_to(s.number);
        if (const scene_action* a = action_numbered(s.number))
            for (const act& each : a->acts) each.run(*this);
        else log_once("Scene " + std::to_string(scene_trigger) + ": there is no action " + std::to_string(s.number));
    }
    if (sb_time == done) advance();
}

// --- lines -------------------------------------------------------------------------------------------------------------

void obj_dialoge::show_line(const scene_step& s, bool arrived) {
    if (arrived) line = 0, reader = {};
    if ((arrived || sb_target == speaker::walking) && !speaker_name.empty()) find_speaker();      // he may have walked meanwhile
    if (arrived || !text || spoken != current_language()) begin_line(s);
    begun = here();
    sb_time = done;
    text = 1;
    line += typed_in_scenes;
    if (sb_target == speaker::thinking) sb_xoffset = drifted(sb_xoffset);
    draw_bubble(*this, typewriter);
    show_how_to_go_on((line - characters(str)) / typed_in_scenes);
    tell_that_talk_can_run();
    read_input();
    if (line >= characters(str)) audio.stop(typewriter);
    const bool is_written = begun == here() && line >= characters(str);
    if (is_written && asks_something(scene_trigger, next + 1)) advance();       // the question stays
}

// The film before the first talk ran by itself: whoever waits for this one to do the same is shown what to press.
void obj_dialoge::show_how_to_go_on(int waited) const {
    constexpr int reads = 90, fades = 15;
    if (waited < reads || state.day > 0 || state.murder_room() != murder_room::not_seen) return;
    canvas.font(fonts.fontmainbig);
    canvas.colour(white);
    canvas.alpha(std::min(1., double(waited - reads) / fades));
    draw_text_with_signs((bubble.left + bubble.right) / 2, bubble.bottom - line_height(fonts.fontmainbig) / 2, "[INTERACT]", 0);
    canvas.alpha(1);
}

void obj_dialoge::take_words(int step) {
    canvas.font(letters_of(*this));
    str = fitted_into_bubble(words_of(scene_trigger, step));
    linebreaks = static_cast<int>(std::count(str.begin(), str.end(), '\n'));
    last_line = step;
}

void obj_dialoge::show_question() {
    if (spoken != current_language()) take_words(last_line);
    line = characters(str);
    draw_bubble(*this, typewriter);
}

void obj_dialoge::begin_line(const scene_step& s) {
    scr_world_quickinfocheck(scene_trigger, next);
    take_words(next);
    shout = 0;
    for (std::size_t at = 0; (at = s.text.find("!!!", at)) != s.text.npos; at += 3) ++shout;

    const bool under_water = stage.current_room() == room_underwater;
    audio.stop(typewriter);
    if (settings.speechsounds == 1 || settings.speechsounds == 3) {
        const sound typing = under_water ? sound_typewriter_u : replaying() ? sound_pen_loop : sound_typewriter;
        typewriter = audio.play(typing, {.priority = 8, .loop = true, .offset = random_below(replaying() ? 3 : 7)});
    }
    if (settings.speechsounds >= 2 && !under_water && !replaying())
        scr_play_snippet(s.voice || sb_target != speaker::thinking ? s.voice : any_thought);
}

void obj_dialoge::read_input() {
    const bool clicks = !surroundings.take_clicks();
    if (reader.turns(line, characters(str), talk_on_pressed(clicks) && room_takes_clicks(), clicks)) advance();
}

// --- a remembered dream ------------------------------------------------------------------------------------------------

void obj_dialoge::draw_sketch() {
    constexpr double frames_a_frame = .1;
    const int w = static_cast<int>(view_width()), h = static_cast<int>(view_height());
    if (canvas.surface_size(new_surf) != std::pair{w, h}) {
        canvas.free(new_surf);
        new_surf = canvas.make_surface(w, h);
    }
    sketch += frames_a_frame;
    canvas.onto(new_surf);
    canvas.clear(white);
    canvas.shader("sh_contrast");
    canvas.draw_view(0, 0, w, h);
    canvas.no_shader();
    canvas.sprite(spr_note_remeber, std::floor(sketch), 0, 0);
    canvas.back();
    canvas.sprite(spr_note_back, 0, stage.view.x, stage.view.y);
    canvas.draw(new_surf, stage.view.x, stage.view.y);
}
