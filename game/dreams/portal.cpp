// The way out of a dream. A scene opens it, or a figure, once the dream has been told. It leads back to the three doors; from the
// last of them into daylight; and out of a dream that was only remembered back into the case file.
#include "game/shell/loader.h"
#include "game/state/codes.h"
#include "game/state/state.h"
#include "game/world/characters/quorvin.h"
#include "game/world/characters/talkable.h"

namespace {

// Whoever hasn't spoken yet comes first: there is no way back.
constexpr talkable_facts in_light{.minds_others = true, .prompt_y = -120},
                         in_the_dark{.minds_others = true, .prompt_y = -120, .prompt = spr_prompt_dark};

bool in_dark_dream() {
    constexpr std::array dark{room_ken_lie, room_ken_truth, room_sean_lie, room_olivia_lie, room_eliot_unc, room_reuben_unc,
                              room_benji_lie, room_alex_truth, room_cat_unc};
    return std::count(dark.begin(), dark.end(), stage.current_room()) != 0;
}

struct obj_backportal : obj_talkable {
    obj_backportal() : obj_talkable(in_dark_dream() ? in_the_dark : in_light) {}

    void create() override;
    void on_alarm(int which) override;
    void draw() override;
    void draw_end() override;

protected:
    void talk() override;

private:
    enum { holds_still, steps_in, is_gone };        // alarms
    void leave() const;
};
const kind_entry<obj_backportal, obj_talkable> portal{"obj_backportal"};

void obj_backportal::create() {
    shadow = 0;
    image_speed = .25;
    audio.play(sound_portalopens, 5);
}

// Instead of talking it takes him in.
void obj_backportal::talk() {
    state.ci_x = x, state.ci_y = y;
    if (stage.read<obj_quorvin>(&obj_quorvin::x, x) > x) image_xscale = -1;
    stage.write<obj_quorvin>(&obj_quorvin::visible, false);
    take_pose(*this, spr_qv_dream_portal, 0, .2);
    alarm[holds_still] = 13;
}

void obj_backportal::on_alarm(int which) {
    switch (which) {
    case holds_still:
        take_pose(*this, sprite_index, 2, 0);
        alarm[steps_in] = 10;
        break;
    case steps_in:
        image_speed = .25;
        audio.play(sound_portal, 10);
        alarm[is_gone] = 80;
        break;
    case is_gone: return leave();
    }
}

void obj_backportal::leave() const {
    audio.stop(sound_campfire_loop);
    audio.stop(sound_mashine_loop);
    state.inspect = 0, state.wait = 0;
    if (session.remember) return go_to_room(room_notes);

    const int* used = &state.doors[2 + door::truth];
    const bool all_three = std::all_of(used, used + 3, [](int door) { return door == 1; });
    go_to_room(all_three ? room_dream_cleared : room_3doors);
}

void obj_backportal::draw() {
    draw_self();
    if (shines() && highlight < walks_over) draw_glow();
}

void obj_backportal::draw_end() {
    if (highlight == lit) draw_prompt();
}

}  // namespace
