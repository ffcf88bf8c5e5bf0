// What the player wants, whatever device he uses. Only one device counts at a time, mouse with keyboard and touch, or one
// gamepad: the tests of the other one answer no. The first press on another device only changes over to it.
#pragma once

#include "engine/box.h"
#include "engine/input/controls.h"

#include <span>

namespace action {
enum number {
    confirm = 1,           // Enter, Space, left button; A
    back = 2,              // Escape, Backspace; B
    pad_y = 3, pad_x = 4,
    menu = 5,              // Escape, Backspace; Start
    remove = 6,            // R; B
    back_by_mouse = 7,     // right button; B
    beat_left = 8,         // left button; LT
    beat_right = 9,        // right button; RT
    next_page = 10,        // RB, which also sprints
    previous_page = 11,    // LB
    pad_start = 12, pad_a = 13, pad_b = 14
};
}
constexpr int mouse_mode = 0, pad_mode = 10;                            // session.input_state
// session.input_gamepad. The last ones are drawn, but no pad is known by them yet.
constexpr int xbox_signs = 10, playstation_signs = 20, nintendo_signs = 30;

bool scr_input_check_action(int number);
bool scr_input_check_action_held(int number);
bool scr_input_check_action_released(int number);
void use_action(int number);       // nobody else sees this press or release in this frame

// Any of these controls. Leave out what doesn't count: key::none, mouse_button::none, pad_button::none.
bool scr_check_input_button_ui_pressed(key first, key second, mouse_button mouse, pad_button pad);
bool scr_check_input_button_ui(key first, key second, mouse_button mouse, pad_button pad);
bool scr_check_input_button_ui_released(key first, key second, mouse_button mouse, pad_button pad);
bool scr_check_input_button_ui_independant(key first, key second, mouse_button mouse, pad_button pad);  // on any device

// --- mouse and keyboard ------------------------------------------------------------------------------------------------
bool scr_input_mouse_action(mouse_button b);
bool scr_input_mouse_action_held(mouse_button b);
bool scr_input_mouse_action_released(mouse_button b);
bool scr_input_keyboard_action(key k);
bool scr_input_keyboard_action_held(key k);
bool scr_input_mouse_over(double x1, double y1, double x2, double y2);  // in the room; the edges don't count
bool by_finger();                          // what points is one
bool scr_input_mouse_at_left(double x);
bool scr_input_mouse_at_right(double x);

// What the pointer is on, by its number, or 0; where two overlap, the later one. A finger also hits what is small from a little beside it,
// and then the nearest.
struct target { double number; box where; };
double target_under_pointer(std::span<const target> targets);

// --- pointing with keys, stick or cross: true while held ---------------------------------------------------------------
bool scr_input_up_ui();
bool scr_input_down_ui();
bool scr_input_left_ui();
bool scr_input_right_ui();
bool scr_input_up_d_pad();
bool scr_input_down_d_pad();
bool scr_input_left_d_pad();
bool scr_input_right_d_pad();
// The same where the device itself is chosen: keys count in pad mode, too.
bool scr_input_left_ui_independant();
bool scr_input_right_ui_independant();
bool scr_input_left_d_pad_independant();
bool scr_input_right_d_pad_independant();

double scr_input_get_axis(pad_axis a);     // of the current pad

// --- which device ------------------------------------------------------------------------------------------------------
void scr_initialize_input();
void scr_update_input_type();              // once a frame: the last press tells
void choose_signs();                       // the signs in texts follow the pad and the option
void swap_notes_buttons();                 // session.font_sprites follows the device
int scr_get_gamepad_type(int slot = 0);    // signs that fit this pad
bool scr_is_valid_gamepad(int slot = 0);   // somebody uses it in this frame
