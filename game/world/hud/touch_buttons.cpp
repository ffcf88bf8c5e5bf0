#include "game/world/hud/touch_buttons.h"

#include "game/shell/helpers.h"
#include "game/shell/input_actions.h"
#include "game/shell/language.h"
#include "game/shell/screen.h"
#include "game/shell/settings.h"
#include "game/shell/text.h"
#include "game/state/state.h"
#include "game/tools/arrest_menu.h"
#include "game/world/characters/quorvin.h"
#include "game/world/characters/talkable.h"
#include "game/world/hud/enddraw.h"
#include "game/world/inspectables/item.h"
#include "game/world/navigation/hotspot.h"
#include "game/world/staging/roombuild.h"

namespace {

const kind_entry<obj_ui_button> ui_button{"obj_ui_button", {{"hovered", &obj_ui_button::hovered},
    {"is_visible", &obj_ui_button::is_visible}, {"interactable", &obj_ui_button::interactable}}};
const kind_entry<obj_ui_inspection_button, obj_ui_button> inspection_button{"obj_ui_inspection_button"};
const kind_entry<obj_ui_interactive_button, obj_ui_button> interactive_button{"obj_ui_interactive_button",
    {{"toggle", &obj_ui_interactive_button::toggle}}};

}  // namespace

bool pressed_on_a_button() {
    const auto below = stage.all<obj_ui_button>();
    const auto* hud = stage.first<obj_enddraw>();
    return std::any_of(below.begin(), below.end(), [](const obj_ui_button* b) { return b->hovered; }) ||
           (hud && (hud->menu_hover || hud->notes_hover || hud->inventory_hover));
}

bool tapped_on_shown_thing() {
    const auto* look = stage.first<obj_ui_inspection_button>();
    return look && look->shown_thing.has_value();
}

void obj_ui_button::create() {
    persistent = true;
    depth = -2;                     // before the exploration screen
    place();
}

bool obj_ui_button::can_be_seen() const {
    const auto* screen = stage.first<obj_enddraw>();
    const bool covered = stage.read<obj_arrestmenu>(&obj_arrestmenu::open, 0) != 0;        // its last card lies there
    return screen && !covered && screen->zoom != 2 && screen->curtain != 1 && !screen->flash1 && !screen->flash2 && !screen->flash3 &&
           (session.input_state != pad_mode || pad_sign() >= 0) && !session.remember && wanted();
}

bool obj_ui_button::is_hovered() const {
    const double px = stage.view.x + position_x, py = stage.view.y + position_y;
    const double above = by_finger() ? 85 : 50;         // fingers press the word, too
    return (scr_input_check_action(action::confirm) || scr_input_check_action_held(action::confirm) ||
            scr_input_check_action_released(action::confirm)) &&
           scr_input_mouse_over(px - 75, py - above, px + 50, py + 100);
}

void obj_ui_button::begin_step() {
    place();
    const bool before = hovered;
    const bool pressed = scr_input_check_action(action::confirm);
    if (pressed) clicked_again = input.clicked_twice();
    is_visible = can_be_seen();
    press_is_old = (press_is_old && !pressed) || !stage.exists<obj_enddraw>();
    hovered = !press_is_old && is_visible && is_hovered() && !lets_go();
    press_is_old &= scr_input_check_action_held(action::confirm);
    if (is_visible) {
        const auto* screen = stage.first<obj_enddraw>();
        interactable = state.wait != 1 && state.inspect.free() && !screen->stuff_request && screen->personclick != 1;
    }

    if (hovered && interactable && !clicked_again && scr_input_mouse_action_released(mouse_button::left)) released();
    if (hovered && interactable && !before) entered();
    if (!hovered && before) exited();
}

void obj_ui_button::draw_end() {
    if (!can_be_seen()) return;
    constexpr double word_above = 59;
    const double px = stage.view.x + position_x, py = stage.view.y + position_y;
    const int colour = lit() ? quorvin_red_color : pale_color;

    canvas.font(fonts.fontmelomedium);
    canvas.align(across::centre, down::top);
    canvas.colour(colour);
    canvas.alpha((1 - room_is_covered()) * (interactable && !rests_here() ? 1 : .5));
    write_over_picture(px, py - word_above, uitext[button_ui_text_id]);
    canvas.sprite(button_sprite, 0, px, py, {.tint = colour, .alpha = canvas.alpha()});
    mark_as_for_mouse(px, py, canvas.alpha());
    constexpr double beside = 7, below = 24, size = .55;
    if (session.input_state == pad_mode)
        canvas.sprite(session.font_sprites, pad_sign(), px + beside, py + below, {.xscale = size, .yscale = size, .alpha = canvas.alpha()});
    canvas.alpha(1);
    canvas.colour(pale_color);
}

// --- the detective's gaze ----------------------------------------------------------------------------------------------

void obj_ui_inspection_button::create() {
    obj_ui_button::create();
    button_ui_text_id = 513;
    button_sprite = spr_ui_inspection_button;
}

void obj_ui_inspection_button::place() {
    position_x = left_safe_area() + 140;
    position_y = view_height() - bottom_safe_area() - 110;
}

bool obj_ui_inspection_button::wanted() const { return state.t_unlocked[2] != 0; }
bool obj_ui_inspection_button::rests_here() const { return state.dreams == 1 || stage.current_room() == room_policestation; }
bool obj_ui_inspection_button::lit() const { return stage.read<obj_quorvin>(&obj_quorvin::inspection, 0) != 0; }

void obj_ui_inspection_button::begin_step() {
    notice_thumb();
    obj_ui_button::begin_step();
    notice_way_out();
    notice_shown_thing();
}

// Whoever leads him by finger rests his thumb right here: then only a tap means the button.
void obj_ui_inspection_button::notice_thumb() {
    const bool rests = by_finger() && scr_input_mouse_action_held(mouse_button::left);
    if (rests) ++touched_for;
    else if (!scr_input_mouse_action_released(mouse_button::left)) finger_rests = touched_for = 0;
    if (rests && hovered && ++finger_rests == a_tap)
        for (obj_quorvin* he : stage.all<obj_quorvin>()) he->follow_hand();
}

// All things were lit, and one of them is clicked: he opens his eyes for it. A finger that stays is a way to go; until then he stands
// still, or the thing would slip away beneath it.
void obj_ui_inspection_button::notice_shown_thing() {
    std::optional<double> touched = std::exchange(shown_thing, std::nullopt);
    auto* lights = stage.first<obj_ui_interactive_button>();
    auto* he = stage.first<obj_quorvin>();
    if (!is_visible || !he || !lights || !lights->is_remembered()) return;
    if (lit()) return lights->forget();
    if (scr_input_mouse_action(mouse_button::left)) {
        const obj_class_item* thing = pointed_item();
        if (thing && thing->could_be_looked_at() && thing->is_touched()) touched = thing->x;
        else touched.reset();
    }
    if (!touched) return;
    if (!by_finger() || scr_input_mouse_action_released(mouse_button::left)) {
        he->wants_to_toggle_inspection_mode = lit_for_thing = true;
        if (by_finger() && !he->faces(*touched)) he->turn();
    } else if (touched_for < a_tap) {
        shown_thing = touched;
    } else {
        he->follow_hand();
    }
}

// Eyes that have opened for a shown thing keep him neither from a door nor from anybody, also where that one stands before a thing.
void obj_ui_inspection_button::notice_way_out() {
    lit_for_thing &= lit();
    if (!lit_for_thing || !interactable || !scr_input_mouse_action(mouse_button::left) || pressed_on_a_button()) return;
    const auto pressed = [](const instance* it) { return it->hit(stage.pointer_x, stage.pointer_y); };
    const bool somebody = std::ranges::any_of(stage.all<obj_talkable>(), pressed);
    const bool way = std::ranges::any_of(stage.all<obj_hotspot>(), pressed);
    obj_class_item* thing = pointed_item();
    const bool thing_is_meant = thing && (!somebody || thing->holds_pointer());
    if (thing_is_meant || (!somebody && !way)) return;
    if (thing) thing->go_dark();
    stage.write<obj_quorvin>(&obj_quorvin::inspection, 0);
}

// While it is pressed, the detective doesn't take it for a way to go.
void obj_ui_inspection_button::entered() {
    stage.write<obj_quorvin>(&obj_quorvin::skip_logic, true);
    if (!by_finger() && !clicked_again) stage.write<obj_quorvin>(&obj_quorvin::wants_to_toggle_inspection_mode, true);
}
void obj_ui_inspection_button::released() {
    if (by_finger()) stage.write<obj_quorvin>(&obj_quorvin::wants_to_toggle_inspection_mode, true);
}
void obj_ui_inspection_button::exited() { stage.write<obj_quorvin>(&obj_quorvin::skip_logic, false); }

// --- everything that can be touched ------------------------------------------------------------------------------------

void obj_ui_interactive_button::create() {
    obj_ui_button::create();
    button_ui_text_id = 512;
    button_sprite = spr_ui_interactive_button;
    session.interactable_highlight = false;
}

void obj_ui_interactive_button::begin_step() {
    const bool was_switched = std::exchange(toggle, settings.menupoints[option::interactables_button] == 2);
    if (was_switched && !toggle) session.interactable_highlight = false;
    obj_ui_button::begin_step();
}

void obj_ui_interactive_button::place() {
    position_x = view_width() - right_safe_area() - 140;
    position_y = view_height() - bottom_safe_area() - 110;
}

bool obj_ui_interactive_button::wanted() const { return state.tutorial[lesson::doors] != 0; }

bool obj_ui_interactive_button::lit() const { return session.interactable_highlight; }

bool obj_ui_interactive_button::is_remembered() const {
    constexpr double a_few_steps = 300;
    return session.interactable_highlight || std::abs(stage.read<obj_quorvin>(&obj_quorvin::x, 0) - seen_from) < a_few_steps;
}

void obj_ui_interactive_button::switch_off() {
    session.interactable_highlight = false;
    alarm[stays_on] = -1;
    seen_from = stage.read<obj_quorvin>(&obj_quorvin::x, nowhere);
}

void obj_ui_interactive_button::released() {
    if (!toggle) return;
    if (session.interactable_highlight) switch_off();
    else session.interactable_highlight = true;
}

// Held, it is on as long as it is held; after a short press long enough to look round the room.
void obj_ui_interactive_button::entered() {
    constexpr int can_be_seen = 90;
    if (!toggle) session.interactable_highlight = true, alarm[stays_on] = can_be_seen;
}
void obj_ui_interactive_button::exited() {
    const bool short_press = alarm[stays_on] > 0 && is_visible && interactable;
    if (!toggle && !short_press) switch_off();
}
void obj_ui_interactive_button::on_alarm(int which) {
    if (which == stays_on && !toggle && !hovered) switch_off();
}
