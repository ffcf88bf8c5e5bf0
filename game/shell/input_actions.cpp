#include "game/shell/input_actions.h"

#include "game/common.h"
#include "game/shell/helpers.h"
#include "game/shell/settings.h"
#include "game/state/state.h"

namespace {

struct controls_of {
    key first = key::none, second = key::none;
    mouse_button mouse = mouse_button::none;
    pad_button pad = pad_button::none;
};

constexpr std::array<controls_of, 15> actions{{
    {},
    {key::enter, key::space, mouse_button::left, pad_button::a},
    {.first = key::escape, .second = key::backspace, .pad = pad_button::b},
    {.pad = pad_button::y},
    {.pad = pad_button::x},
    {.first = key::escape, .second = key::backspace, .pad = pad_button::start},
    {.first = key::r, .pad = pad_button::b},
    {.mouse = mouse_button::right, .pad = pad_button::b},
    {.mouse = mouse_button::left, .pad = pad_button::lt},
    {.mouse = mouse_button::right, .pad = pad_button::rt},
    {.pad = pad_button::rb},
    {.pad = pad_button::lb},
    {.pad = pad_button::start},
    {.pad = pad_button::a},
    {.pad = pad_button::b},
}};

const controls_of& controls_for(int number) {
    if (number >= 1 && number < static_cast<int>(actions.size())) return actions[number];
    log_once("No input action provided.");
    return actions[0];
}

bool by_mouse() { return session.input_state == mouse_mode; }
bool by_pad() { return session.input_state == pad_mode; }
int pad() { return session.input_current_gamepad; }

// Also when it was down for less than a frame.
bool held(key k) { return input.down(k) || input.pressed(k); }
bool held(mouse_button b) { return input.down(b) || input.pressed(b); }
bool held(pad_button b) { return input.down(pad(), b) || input.pressed(pad(), b); }

// A push of the stick, as a direction: counter-clockwise from the right, 0 to 360.
constexpr double least_push = 0.4;
struct sector { double from, to; };
constexpr sector upwards{45, 135}, to_the_left{135, 225}, downwards{225, 315}, to_the_right{315, 45};

bool stick_points(sector s) {
    const double h = input.axis(pad(), pad_axis::left_x), v = input.axis(pad(), pad_axis::left_y);
    if (std::hypot(h, v) < least_push) return false;
    const double direction = direction_to(0, 0, h, v);
    return s.from < s.to ? direction > s.from && direction < s.to : direction > s.from || direction < s.to;
}

bool scr_check_input_axis_ui(key first, key second, sector s) {
    return by_mouse() ? held(first) || held(second) : by_pad() && stick_points(s);
}
bool scr_check_input_axis_ui_independant(key first, key second, sector s) {
    return held(first) || held(second) || (pad() >= 0 && stick_points(s));
}

}  // namespace

// --- actions -----------------------------------------------------------------------------------------------------------

bool scr_input_check_action(int number) {
    const controls_of& c = controls_for(number);
    return scr_check_input_button_ui_pressed(c.first, c.second, c.mouse, c.pad);
}
bool scr_input_check_action_held(int number) {
    const controls_of& c = controls_for(number);
    return scr_check_input_button_ui(c.first, c.second, c.mouse, c.pad);
}
bool scr_input_check_action_released(int number) {
    const controls_of& c = controls_for(number);
    return scr_check_input_button_ui_released(c.first, c.second, c.mouse, c.pad);
}

void use_action(int number) {
    const controls_of& c = controls_for(number);
    if (by_pad()) return input.use(pad(), c.pad);
    input.use(c.first);
    input.use(c.second);
    input.use(c.mouse);
}

bool scr_check_input_button_ui_pressed(key first, key second, mouse_button mouse, pad_button button) {
    if (by_pad()) return input.pressed(pad(), button);
    return by_mouse() && (input.pressed(first) || input.pressed(second) || input.pressed(mouse));
}
bool scr_check_input_button_ui(key first, key second, mouse_button mouse, pad_button button) {
    if (by_pad()) return held(button);
    return by_mouse() && (held(first) || held(second) || held(mouse));
}
bool scr_check_input_button_ui_released(key first, key second, mouse_button mouse, pad_button button) {
    if (by_pad()) return input.released(pad(), button);
    return by_mouse() && (input.released(first) || input.released(second) || input.released(mouse));
}
bool scr_check_input_button_ui_independant(key first, key second, mouse_button mouse, pad_button button) {
    return held(first) || held(second) || held(mouse) || held(button);
}

// --- mouse and keyboard ------------------------------------------------------------------------------------------------

bool scr_input_mouse_action(mouse_button b) { return by_mouse() && input.pressed(b); }
bool scr_input_mouse_action_held(mouse_button b) { return by_mouse() && input.down(b); }
bool scr_input_mouse_action_released(mouse_button b) { return by_mouse() && input.released(b); }
bool scr_input_keyboard_action(key k) { return by_mouse() && input.pressed(k); }
bool scr_input_keyboard_action_held(key k) { return by_mouse() && input.down(k); }

bool scr_input_mouse_over(double x1, double y1, double x2, double y2) {
    return by_mouse() && x1 < stage.pointer_x && stage.pointer_x < x2 && y1 < stage.pointer_y && stage.pointer_y < y2;
}
bool by_finger() { return by_mouse() && input.touched(); }

bool scr_input_mouse_at_left(double x) { return by_mouse() && stage.pointer_x < x; }
bool scr_input_mouse_at_right(double x) { return by_mouse() && stage.pointer_x > x; }

double target_under_pointer(std::span<const target> targets) {
    constexpr double fingertip = 70;
    double found = 0, nearest = fingertip;
    for (const auto& [number, where] : targets) {
        const auto& [left, top, right, bottom] = where;
        const double beside = by_finger() ? std::max(0., fingertip - (right - left)) / 2 : 0;
        const double above = by_finger() ? std::max(0., fingertip - (bottom - top)) / 2 : 0;
        if (!scr_input_mouse_over(left - beside, top - above, right + beside, bottom + above)) continue;
        const double x = stage.pointer_x, y = stage.pointer_y;
        const double away = std::hypot(x - std::clamp(x, left, right), y - std::clamp(y, top, bottom));
        if (away <= nearest) nearest = away, found = number;
    }
    return found;
}

// --- pointing ----------------------------------------------------------------------------------------------------------

bool scr_input_up_ui() { return scr_check_input_axis_ui(key::up, key::w, upwards); }
bool scr_input_down_ui() { return scr_check_input_axis_ui(key::down, key::s, downwards); }
bool scr_input_left_ui() { return scr_check_input_axis_ui(key::left, key::a, to_the_left); }
bool scr_input_right_ui() { return scr_check_input_axis_ui(key::right, key::d, to_the_right); }

bool scr_input_up_d_pad() { return scr_check_input_button_ui(key::up, key::w, mouse_button::none, pad_button::up); }
bool scr_input_down_d_pad() { return scr_check_input_button_ui(key::down, key::s, mouse_button::none, pad_button::down); }
bool scr_input_left_d_pad() { return scr_check_input_button_ui(key::left, key::a, mouse_button::none, pad_button::left); }
bool scr_input_right_d_pad() { return scr_check_input_button_ui(key::right, key::d, mouse_button::none, pad_button::right); }

bool scr_input_left_ui_independant() { return scr_check_input_axis_ui_independant(key::left, key::a, to_the_left); }
bool scr_input_right_ui_independant() { return scr_check_input_axis_ui_independant(key::right, key::d, to_the_right); }
bool scr_input_left_d_pad_independant() {
    return scr_check_input_button_ui_independant(key::left, key::a, mouse_button::none, pad_button::left);
}
bool scr_input_right_d_pad_independant() {
    return scr_check_input_button_ui_independant(key::right, key::d, mouse_button::none, pad_button::right);
}

double scr_input_get_axis(pad_axis a) { return by_pad() ? input.axis(pad(), a) : 0; }

// --- which device ------------------------------------------------------------------------------------------------------

namespace {

void change_to_mouse() {
    if (by_pad()) input.forget_click();
    session.input_state = mouse_mode;
    session.input_current_gamepad = -1;
    choose_signs();
}

void change_to_pad(int slot) {
    session.input_state = pad_mode;
    session.input_current_gamepad = slot;
    choose_signs();
}

}  // namespace

void scr_initialize_input() { change_to_mouse(); }

void scr_update_input_type() {
    session.has_clicked |= input.pressed(mouse_button::left);
    int used_pad = 0;
    while (used_pad < input.pads() && (used_pad == pad() || !scr_is_valid_gamepad(used_pad))) ++used_pad;

    const bool pad_is_lost = by_pad() && !input.connected(pad());
    const bool hands_off_pad = pad_is_lost || settings.gamepad_locked == 3 || input.pressed(mouse_button::left) ||
                               input.pressed(mouse_button::right) || input.pressed(mouse_button::middle) || input.any_key_pressed();
    const bool may_use_mouse = !session.steamdeck || settings.menupoints[option::input_type] == 4;
    if (may_use_mouse && hands_off_pad) change_to_mouse();
    else if (used_pad < input.pads()) change_to_pad(used_pad);
    else choose_signs();

    machine.mouse_shown = by_mouse() && !input.touched();
}

bool scr_is_valid_gamepad(int slot) {
    return input.connected(slot) && (input.any_pad_button_pressed(slot) || input.stick_pushed(slot));
}

int scr_get_gamepad_type(int slot) {
    std::string description(input.description(slot));
    std::transform(description.begin(), description.end(), description.begin(), [](unsigned char c) { return std::tolower(c); });
    return description.find("ps5") != description.npos ? playstation_signs : xbox_signs;
}

void choose_signs() {
    if (by_mouse()) session.input_gamepad = 0;
    else if (settings.gamepad_locked == 1) session.input_gamepad = xbox_signs;
    else if (settings.gamepad_locked == 2) session.input_gamepad = playstation_signs;
    else session.input_gamepad = scr_get_gamepad_type(pad());
    swap_notes_buttons();
}

void swap_notes_buttons() {
    session.font_sprites = by_finger()                                   ? spr_touch_input
                           : by_mouse()                                  ? spr_mouse_input
                           : session.input_gamepad == playstation_signs ? spr_ps5_input
                           : session.input_gamepad == nintendo_signs    ? spr_nx_input
                                                                        : spr_xbox_input;
}
