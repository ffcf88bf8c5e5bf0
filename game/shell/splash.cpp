#include "game/common.h"
#include "game/shell/input_actions.h"
#include "game/shell/loader.h"
#include "game/shell/textures.h"
#include "game/state/state.h"

namespace {

// The first thing to be seen: the marks of two companies, one after the other, each growing a little. Meanwhile the
// pictures of the title come.
struct obj_logosscreen : instance {
    void create() override;
    void step() override;
    void draw() override;

private:
    enum { first_card, gap, second_card, leaving } current_state = first_card;
    int _logo_loop = 0;                  // frames in this state
    void next_state();
};
const kind_entry<obj_logosscreen> logosscreen{"obj_logosscreen"};

constexpr int _dolly_time = 75, _waiting_time = 15, _fade_time = 7;   // frames
constexpr double _initial_scale = 0.45, _target_scale = 0.55;

void obj_logosscreen::create() {
    session.uiside = 0;
    scr_texture_preload(scr_texture_preloading(room_title));
}

void obj_logosscreen::next_state() {
    current_state = static_cast<decltype(current_state)>(current_state + 1);
    _logo_loop = 0;
}

void obj_logosscreen::step() {
    ++_logo_loop;
    const bool over = _logo_loop > (current_state == gap ? _waiting_time : _dolly_time);
    const bool skipped = current_state != gap && scr_input_check_action(action::confirm);
    if (!over && !skipped) return;
    next_state();
    if (current_state == leaving) go_to_room(room_title);
}

void obj_logosscreen::draw() {
    if (current_state != first_card && current_state != second_card) return;
    const double grown = double(_logo_loop) / _dolly_time, scale = std::lerp(_initial_scale, _target_scale, grown);
    const double fade = std::min(_logo_loop, _dolly_time - _logo_loop) / double(_fade_time);
    canvas.sprite(spr_logos, current_state == first_card ? 0 : 1, 960, 540, {.xscale = scale, .yscale = scale, .alpha = fade});
}

}  // namespace
