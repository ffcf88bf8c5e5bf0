#include "game/tools/answers.h"

#include "game/dialogue/surroundings.h"
#include "game/shell/input_actions.h"
#include "game/shell/room_control.h"
#include "game/state/state.h"
#include "game/tools/clock.h"

void place_press::listen() {
    if (!holds) ours = false;       // the last one is over
    begins = scr_input_check_action(action::confirm);
    holds = scr_input_check_action_held(action::confirm);
    ends = scr_input_check_action_released(action::confirm);
    held_for = begins ? 0 : held_for + 1;
    if (begins) ours = state.inspect.free(), from_x = input.pointer_x, from_y = input.pointer_y;
}

bool place_press::rests() const {
    constexpr double trembles = 30;
    return std::hypot(input.pointer_x - from_x, input.pointer_y - from_y) < trembles;
}

void menu_pointing::begin(int read_in) {
    follow_hand();
    guard.begin(read_in);
    has_come = false;
}

void menu_pointing::take_resting_pointer() { last_x = last_y = -1, has_come = true; }

bool menu_pointing::rests(double trembles) const { return guard.hand_stays(trembles); }

void menu_pointing::listen() {
    if (!surroundings.take_clicks()) guard.listen();        // a button that lies over the menu answers at once
    follow_hand();
}

void menu_pointing::follow_hand() {
    std::array now{scr_input_left_ui() || scr_input_left_d_pad(), scr_input_right_ui() || scr_input_right_d_pad(),
                         scr_input_up_ui() || scr_input_up_d_pad(), scr_input_down_ui() || scr_input_down_d_pad()};
    if (!arrows) now = {};
    left = now[0] && !held[0], right = now[1] && !held[1], up = now[2] && !held[2], down = now[3] && !held[3];
    held = now;
    if (left || right || up || down) guard.was_noticed();

    const bool moved = input.pointer_x != last_x || input.pointer_y != last_y;
    last_x = input.pointer_x, last_y = input.pointer_y;
    const bool pressed = scr_input_mouse_action(mouse_button::left);
    has_come = has_come || !rests() || guard.is_old_news();
    by_pointer = session.input_state == mouse_mode && has_come && (moved || pressed);
}

bool backed_out() {
    const bool backs = session.input_state == pad_mode
        ? scr_input_check_action(action::pad_b)
        : scr_check_input_button_ui_released(key::escape, key::backspace, mouse_button::right, pad_button::none);
    if (backs) use_action(action::back), use_action(action::back_by_mouse);
    return backs;
}

// --- where a plate hangs -----------------------------------------------------------------------------------------------

namespace {

constexpr double air = 12;                              // around it

std::vector<box> faces() {
    std::vector<box> all;
    for (const char* name : {"obj_quorvin", "obj_dadar", "obj_talkable"}) {
        const kind* people = kind_named(name);
        if (!people) continue;
        for (const instance* who : people->living) {
            constexpr double hat = 30, hair = 36, down_to_the_chin = 100;
            const box body = who->bounds();
            if (who->visible) all.push_back({body.left - hair, body.top - hat, body.right + hair, body.top + down_to_the_chin});
        }
    }
    return all;
}

}  // namespace

box plate_at(plate_spot p, double size) { return {p.x - 104 * size, p.y - 60 * size, p.x + 104 * size, p.y + 108 * size}; }

plate_spot above(const box& thing, double size) { return {(thing.left + thing.right) / 2, thing.top - air - 108 * size}; }

plate_spot hang_plate(plate_spot wish, const box& about, double size, std::span<const box> rather_free) {
    constexpr double step = 20, reach = 700, detour = 110, buttons = 140;
    const camera& v = stage.view;
    const box seen{v.x + buttons, v.y + air, v.x + v.width - buttons, v.y + v.height - air};
    const double middle = v.x + v.width / 2;
    std::vector<box> stays_seen = faces();
    stays_seen.push_back({middle - 110, v.y, middle + 110, v.y + 150});         // the clock
    constexpr double hand = 60;                             // a second tap on what he wanted is no answer
    if (session.input_state == mouse_mode)
        stays_seen.push_back({stage.pointer_x - hand, stage.pointer_y - hand, stage.pointer_x + hand, stage.pointer_y + hand});

    const box there = plate_at({}, size);
    plate_spot best{std::clamp(wish.x, seen.left - there.left, seen.right - there.right),
                    std::clamp(wish.y, seen.top - there.top, seen.bottom - there.bottom)};
    const plate_spot start = best;
    double least = 1e9;
    for (double y = start.y - reach; y <= start.y + reach; y += step)
        for (double x = start.x - reach; x <= start.x + reach; x += step) {
            const box covers = plate_at({x, y}, size);
            const auto hidden = [&](const box& b) { return covers.overlaps(b); };
            if (covers.left < seen.left || covers.right > seen.right || covers.top < seen.top || covers.bottom > seen.bottom) continue;
            if (hidden(about) || std::any_of(stays_seen.begin(), stays_seen.end(), hidden)) continue;
            // More above another thing than above its own it would seem to ask about that one.
            const auto misleads = [&](const box& b) {
                constexpr double close = 400;
                const auto shared = [&](const box& with) { return std::min(covers.right, with.right) - std::max(covers.left, with.left); };
                const bool above_it = b.top >= covers.bottom && b.top < covers.bottom + close && shared(b) > 0;
                return hidden(b) || (above_it && shared(b) > shared(about));
            };
            const double away = std::hypot(x - start.x, y - start.y) +
                                detour * std::count_if(rather_free.begin(), rather_free.end(), misleads);
            if (away < least) best = {x, y}, least = away;
        }
    return best;
}

// --- prices ------------------------------------------------------------------------------------------------------------

bool affordable(double units) { return state.time > units; }

int plate_of(double units) {
    constexpr double plates[] = {2, 4, 8, 12, 16, 32, obj_ui_timer::all_that_is_left, .5, 1, 3, 6};
    constexpr int frames_a_plate = 3;
    const double price = affordable(units) ? units : obj_ui_timer::all_that_is_left;
    const auto found = std::find(std::begin(plates), std::end(plates), price);
    if (found == std::end(plates)) log_once("No plate shows a price of " + std::to_string(price));
    return frames_a_plate * static_cast<int>(found - plates);
}

void preview_price(double units) {
    stage.write<obj_ui_timer>(&obj_ui_timer::choice, 1);
    stage.write<obj_ui_timer>(&obj_ui_timer::cost_info, affordable(units) ? units : obj_ui_timer::all_that_is_left);
}
void preview_nothing() { stage.write<obj_ui_timer>(&obj_ui_timer::choice, 0); }

namespace {

constexpr box yes_half{-90, 8, -4, 90}, no_half{4, 8, 90, 90};
struct { long frame = -1; double x = 0, y = 0, size = 1; } asked;         // the last plate

}  // namespace

std::optional<box> answer_button(bool yes) {
    const auto& [frame, x, y, size] = asked;
    const box& half = yes ? yes_half : no_half;
    if (frame != stage.frame || !prompt_guard::takes_press()) return {};
    return box{x + half.left * size, y + half.top * size, x + half.right * size, y + half.bottom * size};
}

void draw_answer_signs(int marked, double x, double y) {
    if (session.input_state != pad_mode) return;
    enum { interact = 0, back = 9, none = 0, no = 2 };      // of the signs; marked
    constexpr double halves[] = {-47, 48}, aside = 5, below = 58, size = .45;
    const auto sign = [&](int which, bool at_no, double big, double alpha) {
        canvas.sprite(session.font_sprites, which, x + halves[at_no] + aside, y + below, {.xscale = big, .yscale = big, .alpha = alpha});
    };
    if (marked == none) sign(interact, false, size, .4);                // it lights the yes first
    else sign(interact, marked == no, 1.4 * size, 1);
    if (marked != no) sign(back, true, size, 1);
}

answer read_answer(menu_pointing& hears, int& marked, double x, double y, double size) {
    constexpr int none = 0, yes = 1, no = 2;
    const int before = marked;
    hears.listen();
    if (hears.by_pointer) {
        const double px = (stage.pointer_x - x) / size, py = (stage.pointer_y - y) / size;
        marked = yes_half.contains(px, py) ? yes : no_half.contains(px, py) ? no : none;
    }
    if (hears.left != hears.right) marked = hears.left ? yes : no;
    if (marked != before && marked != none) audio.play(sound_ui_side, 8);

    if (!room_takes_clicks()) return answer::none;
    asked = {stage.frame, x, y, size};
    if (backed_out()) return answer::back;
    if (!scr_input_check_action(action::confirm)) return answer::none;
    const bool by_button = session.input_state == pad_mode || scr_input_keyboard_action(key::enter) || scr_input_keyboard_action(key::space);
    use_action(action::confirm);
    if (by_button && marked == none) {                  // he sees first what the next press will say
        marked = yes;
        hears.press_only_marked();
        audio.play(sound_ui_side, 8);
        return answer::none;
    }
    return marked == none ? answer::beside : marked == yes ? answer::yes : answer::no;
}
