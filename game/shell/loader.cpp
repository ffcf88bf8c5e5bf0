#include "game/shell/loader.h"

#include "game/common.h"
#include "game/shell/screen.h"
#include "game/shell/textures.h"
#include "game/shell/waiting_logo.h"
#include "game/state/state.h"

namespace {

void prepare(room target, bool wakes) {
    if (!target) {
        log_line("There is no room to go to from " + std::string(stage.current_room().name()) + ": back to the start");
        target = room_start;
    }
    session.loader = target;
    session.loader_wakes = wakes;
}

// The loader room's only object: waits until the pictures of the next room are there, then enters it. A small logo turns
// when that takes longer than a second.
struct obj_loader : instance {
    void create() override;
    void step() override;
    void draw() override;

private:
    enum { waiting, spinner_shown } current_state = waiting;
    int _loading_loop = 0;                // frames in this state
    waiting_logo spinner;

    bool _texture_loaded() const;
    static void wake();
    bool draw_backdrop() const;           // only some rooms have one
};
const kind_entry<obj_loader> loader{"obj_loader"};

constexpr int _time_to_wait = 30, _min_time_to_show = 15, longest_wait = 20 * frames_a_second;   // frames

void obj_loader::create() {
    if (static_cast<int>(session.particles_beneath.size()) < stage.rooms_asleep())
        session.particles_beneath.push_back(std::exchange<named_particles>(session, {}));
    scr_texture_loading(session.loader);
}

// A picture that can't come must not hold up the game.
bool obj_loader::_texture_loaded() const {
    const group_names missing = missing_textures();
    if (missing.empty()) return true;
    if (current_state == waiting || _time_to_wait + _loading_loop < longest_wait) return false;
    for (std::string_view group : missing)
        log_line("The texture group " + std::string(group) + " doesn't come: " + std::string(session.loader.name()) + " opens without it");
    return true;
}

void obj_loader::step() {
    spinner.turn();
    ++_loading_loop;
    if (current_state == waiting && _loading_loop == _time_to_wait) current_state = spinner_shown, _loading_loop = 0;
    const bool spinner_too_short = current_state == spinner_shown && _loading_loop < _min_time_to_show;
    if (spinner_too_short || !_texture_loaded()) return;

    session.loader_wakes ? wake() : stage.go_to(session.loader);
}

void obj_loader::wake() {
    stage.return_to(session.loader);
    if (session.particles_beneath.empty()) return;
    static_cast<named_particles&>(session) = session.particles_beneath.back();
    session.particles_beneath.pop_back();
}

// Into a dive one picture leads to the next: white stays white until the board is there.
bool leads_into_dive() { return session.loader == room_mindsurf_start || session.loader == room_1; }

constexpr int dream_pale = rgb(0xaf, 0xc4, 0xc1), logo_red = rgb(0xe1, 0x3d, 0x4c);

bool obj_loader::draw_backdrop() const {
    if (session.remember || session.loader == room_notes) {
        canvas.sprite(spr_note_back, 0, -360, 0);
    } else if (state.dreams == 1 && session.loader != room_pause_menu && !leads_into_dive()) {
        canvas.colour(dream_pale);
        canvas.rectangle(-scr_get_horizontal_screen_padding(), 0, view_width(), view_height());
        canvas.colour(white);
    } else {
        return false;
    }
    return true;
}

void obj_loader::draw() {
    if (!draw_backdrop() && (current_state == waiting || leads_into_dive())) canvas.keep_last_picture();    // rather than a flash of black
    const bool has_its_own = session.loader == room_logos || session.loader == room_loading;
    if (current_state == waiting || has_its_own) return;
    const double x = view_width() - 484 - scr_get_horizontal_screen_padding();
    const bool pale = session.remember || state.dreams;
    spinner.draw(x, 980, {.xscale = .2, .yscale = .2, .angle = session.remember ? 1. : 0., .tint = pale ? dream_pale : logo_red});
}

}  // namespace

void go_to_room(room target) {
    prepare(target, false);
    stage.go_to(room_loader);
}

void open_overlay(room overlay) {
    prepare(overlay, false);
    stage.cover_with(room_loader);
}

void return_from_overlay() {
    prepare(stage.beneath(), true);
    stage.go_to(room_loader);
}
