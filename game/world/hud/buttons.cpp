// The buttons in the corners and the pointer.
#include "game/dialogue/dialoge.h"
#include "game/shell/input_actions.h"
#include "game/shell/language.h"
#include "game/shell/screen.h"
#include "game/state/state.h"
#include "game/world/characters/quorvin.h"
#include "game/world/hud/announcements.h"
#include "game/world/hud/enddraw.h"
#include "game/world/hud/hud.h"
#include "game/world/hud/placing.h"
#include "game/world/inspectables/item.h"
#include "game/world/staging/roombuild.h"

namespace {

using button = obj_enddraw::button;

struct button_facts {
    button which;
    int word;
    int by_mouse, by_xbox, by_playstation, by_nintendo;         // frames of spr_ui_buttons
    sprite held;
};
constexpr button_facts buttons[] = {
    {obj_enddraw::menu, 181, 2, 1, 0, 12, spr_ui_menue_mo},
    {obj_enddraw::case_file, 182, 5, 4, 3, 4, spr_ui_notes_mo},
    {obj_enddraw::bag, 183, 8, 7, 6, 7, spr_ui_stuff_mo},
};

int frame_now(const button_facts& b) {
    if (session.input_state != pad_mode) return b.by_mouse;
    if (session.input_gamepad == playstation_signs) return b.by_playstation;
    return session.input_gamepad == nintendo_signs ? b.by_nintendo : b.by_xbox;
}

// Where a press is meant for it, in the view: the right ones reach to the edge of what the display shows.
box zone_of(button b) {
    const double left = left_safe_area(), right = view_width() - right_safe_area(), top = top_safe_area();
    if (b == obj_enddraw::menu) return {left, top, left + 140, top + 180};
    return b == obj_enddraw::case_file ? box{right - 140, top, right, top + 180} : box{right - 140, top + 210, right, top + 410};
}

spot_in_view place_of(button b) {
    const box zone = zone_of(b);
    return {b == obj_enddraw::menu ? zone.left + 90 : zone.right - 90, zone.top + (b == obj_enddraw::bag ? 90 : 100)};
}

}  // namespace

spot_in_view bag_button() { return place_of(obj_enddraw::bag); }

obj_enddraw::button button_under_pointer() {
    if (session.input_state != mouse_mode) return obj_enddraw::none;
    for (const button_facts& b : buttons)
        if (zone_of(b.which).contains(input.pointer_x, input.pointer_y)) return b.which;
    return obj_enddraw::none;
}

void obj_enddraw::draw_buttons() {
    if (curtain == 1) return;               // nothing is to draw the eye away from what lies behind it
    const bool busy = state.wait || !state.inspect.free() || stuff_request || personclick;
    const double seen = 1 - room_is_covered();
    draw_button(menu, seen);
    draw_button(case_file, seen * (busy ? .5 : 1));
    if (!itemget) draw_button(bag, seen * (busy || state.dreams ? .5 : 1));
    notes.draw();
}

void obj_enddraw::draw_button(button which, double alpha) {
    const button_facts& b = buttons[which - menu];
    const spot_in_view at = place_of(which);
    const double x = canvas.view_x() + at.x, y = canvas.view_y() + at.y;
    corner_button& drawn = corners[which - menu];
    corner_button::appearance as{.word = b.word, .idle = spr_ui_buttons, .frame = frame_now(b), .held = b.held};
    if (which == bag && current_language() == french) as.narrow = .8, as.low = .9;

    const bool stores_topic = which == case_file && drawtopic >= topic_card::is_stored;
    if (!stores_topic && (which != case_file || !somebody_is_spoken_of())) {
        drawn.draw(as, x, y, active == which, alpha);
        if (which != menu) mark_as_for_mouse(x, y, alpha);
        return;
    }
    if (stores_topic) canvas.sprite(spr_ui_notes_topic, (drawtopic - topic_card::is_stored) * .2, x, y);
    drawn.write_word(as, x, y, false, alpha);
}

void mark_as_for_mouse(double x, double y, double alpha) {
    const bool keys_alone = session.input_state == mouse_mode && !session.has_clicked;
    if (keys_alone) canvas.sprite(spr_ui_new_notes, 0, x - 30, y + 40, {.xscale = .5, .yscale = .5, .alpha = alpha});
}

// --- the pointer ---------------------------------------------------------------------------------------------------------------------

// It opens over a thing that can be looked at and over a button, and closes again, in three frames.
void obj_enddraw::move_pointer() {
    constexpr int change = 3;
    const auto* he = stage.first<obj_quorvin>();
    if (!he || stuff_request) return;
    const obj_class_item* thing = pointed_item();
    const bool lit = thing && thing->on == obj_class_item::lit;
    if (lit && mousemode == 0) mousemode = 1, alarm[pointer_is_on_thing] = change;
    if (!lit && mousemode == 2) mousemode = 1, alarm[pointer_is_free] = change;

    constexpr double touch_buttons_below = 900;
    const bool at_side = input.pointer_x < 140 + left_safe_area() || input.pointer_x > view_width() - right_safe_area() - 140;
    const bool on_touch_button = session.input_state == mouse_mode && at_side && input.pointer_y > touch_buttons_below;
    const bool on_button = button_under_pointer() != none || on_touch_button;
    if (on_button && mousemode < 3) mousemode = 3, alarm[pointer_is_on_button] = change;
    if (!on_button && mousemode == 4) mousemode = 3, alarm[pointer_is_free] = change;
}

void obj_enddraw::draw_pointer() const {
    const auto* he = stage.first<obj_quorvin>();
    const bool by_pad = session.input_state == pad_mode;
    const bool needed = state.inspect.free() || player_is_asked();
    const bool gazes = he && he->inspection && state.inspect.free();          // whoever is asked answers by other buttons
    if (!he || !needed || stuff_request || (by_pad && !gazes)) return;

    const double x = he->pointed_x(), y = he->pointed_y();
    if (he->sprint) {
        machine.mouse_shown = false;            // one pointer is enough
        const bool to_the_left = he->sprint == 1 ? x < canvas.view_x() + view_width() / 2 : he->dir == -1;
        canvas.sprite(spr_mouse_fast, he->image_index, x, y, {.xscale = to_the_left ? 1. : -1.});
    } else if (by_pad) {
        constexpr std::array frames{0, 6, 7, 4, 5};
        const int gaze_opens = he->s_alph > .4 ? 0 : he->s_alph > .3 ? 1 : he->s_alph > .2 ? 2 : 3;
        canvas.sprite(spr_mouse_big, mousemode ? frames[mousemode] : gaze_opens, x, y);
    }
}
