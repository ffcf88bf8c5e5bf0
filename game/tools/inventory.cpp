#include "game/tools/inventory.h"

#include "game/shell/input_actions.h"
#include "game/shell/loader.h"
#include "game/shell/room_control.h"
#include "game/shell/screen.h"
#include "game/state/state.h"

namespace {

const kind_entry<obj_inventory> inventory{"obj_inventory", {{"inventory_active", &obj_inventory::inventory_active}, {"text", &obj_inventory::text}}};

double button_x() { return view_width() - right_safe_area() - 90; }
double button_y() { return view_height() - bottom_safe_area() - 110; }

bool pointer_on_button() {
    const double right = input.pointer_x - button_x(), down = input.pointer_y - button_y();
    return session.input_state == mouse_mode && std::abs(right) < 50 && std::abs(down) < 60;
}

}  // namespace

void obj_inventory::create() { state.inspect = 0; }

void obj_inventory::step() {
    drift += .25;
    if (asked_to_close() && !text && state.inspect.free() && room_takes_clicks() && !stage.leaving()) leave();
}

bool obj_inventory::asked_to_close() {
    return back.clicked(pointer_on_button()) || scr_input_check_action(action::back);
}

void obj_inventory::leave() const {
    constexpr double puts_it_away = 9999;
    audio.play(sound_resume, 10);
    state.inspect = puts_it_away;           // the place waits until she has
    return_from_overlay();
}

// Two layers of boards drift past each other behind the bag; the nearer one comes and goes.
void obj_inventory::draw() {
    const double middle = canvas.view_x() + view_width() / 2, breath = .7 - .2 * std::cos(drift * .157);
    canvas.tiled(spr_int_backs, 0, middle + 2 * drift, 0);
    canvas.tiled(spr_int_backs, 0, middle - drift, 0, {.xscale = 2, .yscale = 2, .alpha = breath});
    canvas.sprite(spr_inventoryback, 0, canvas.view_x() + scr_get_horizontal_screen_padding(), 0);
}

void obj_inventory::draw_end() {
    const int frame = session.input_state != pad_mode ? 11 : session.input_gamepad == playstation_signs ? 9 : 10;
    back.draw({.word = 482, .idle = spr_ui_buttons, .frame = frame, .held = spr_ui_back_mo}, canvas.view_x() + button_x(),
              canvas.view_y() + button_y(), back.held() && !text, text ? .5 : 1);
}
