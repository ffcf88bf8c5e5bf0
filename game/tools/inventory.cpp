#include "game/tools/inventory.h"

#include "game/dialogue/dialoge.h"
#include "game/shell/cover.h"
#include "game/shell/input_actions.h"
#include "game/shell/loader.h"
#include "game/shell/room_control.h"
#include "game/shell/screen.h"
#include "game/state/state.h"

namespace {

const kind_entry<obj_inventory> inventory{"obj_inventory", {{"inventory_active", &obj_inventory::inventory_active},
    {"lifted", &obj_inventory::lifted}, {"text", &obj_inventory::text}, {"in_hand", &obj_inventory::in_hand}}};

constexpr int in_a_row = 6, rows = 3;
enum { rustles = 4 };               // alarm

double approach(double from, double to) {
    constexpr double share = .22, there = .01;
    return std::abs(to - from) < there ? to : std::lerp(from, to, share);
}

// Who moves over many of them hears them softly.
void rustle(obj_inventory& bag) {
    constexpr int soon = 15;
    audio.stop(sound_cloth_mo);
    audio.play(sound_cloth_mo, 5);
    if (bag.alarm[rustles] > 0) audio.gain(sound_cloth_mo, .05);
    bag.alarm[rustles] = soon;
}

}  // namespace

void obj_inventory::create() {
    state.inspect = 0;
    hears.begin(prompt_guard::nothing_to_read);
}

void obj_inventory::on_alarm(int which) {
    if (which == rustles) audio.gain(sound_cloth_mo, .3, 1000);
}

void obj_inventory::step() {
    drift += .25;
    hand.listen();
    near = approach(near, text);
    if (near == 0) in_hand = nothing;
    const bool asked = asked_to_close();
    if (text || !state.inspect.free() || stage.leaving()) return;
    closes |= asked;
    lift(pointed_at());
    if (!room_takes_clicks()) return;
    if (closes) leave();
    else if (chosen()) take_out();
}

// --- which thing he means ------------------------------------------------------------------------------------------------

void obj_inventory::lift(int thing) {
    if (thing == lifted) return;
    lifted = thing;
    if (thing == nothing) return;
    inventory_active = thing;
    rustle(*this);
}

int obj_inventory::pointed_at() {
    hears.listen();
    if (hears.by_pointer) {
        for (const obj_inv_pocket* p : stage.all<obj_inv_pocket>())
            if (p->hit(stage.pointer_x, stage.pointer_y)) return p->pocket;
        return nothing;
    }
    const int right = hears.right - hears.left, down = right ? 0 : hears.down - hears.up;
    if (lifted == nothing) return right || down || session.input_state == pad_mode ? inventory_active : nothing;
    const int column = (lifted % in_a_row + right + in_a_row) % in_a_row, row = (lifted / in_a_row + down + rows) % rows;
    return row * in_a_row + column;
}

// By a key at once; a hand may still slide off before it lets go.
bool obj_inventory::chosen() {
    const bool by_hand = scr_input_mouse_action(mouse_button::left);
    if (hand.begun()) pressed_on = by_hand ? lifted : nothing;
    const bool lets_go = hand.ended() && pressed_on == lifted;
    return lifted != nothing && state.item[lifted] && (lets_go || (hand.begun() && !by_hand));
}

void obj_inventory::take_out() {
    for (const obj_inv_pocket* p : stage.all<obj_inv_pocket>())
        if (p->pocket == lifted) play_scene(p->scene());
    use_action(action::confirm);
    audio.play(sound_ui_forward, 10);
    state.inspect = busy::chooses;
    in_hand = lifted;
    text = 1;
}

// --- the way back --------------------------------------------------------------------------------------------------------

bool obj_inventory::asked_to_close() {
    return back.clicked() || scr_input_check_action(action::back);
}

void obj_inventory::leave() const {
    audio.play(sound_resume, 10);
    state.inspect = busy::chooses;          // the place waits until she has put it away
    return_from_overlay();
}

// --- the picture ---------------------------------------------------------------------------------------------------------

// Two layers of boards drift past each other behind the bag; the nearer one comes and goes.
void obj_inventory::draw() {
    const double middle = canvas.view_x() + view_width() / 2, breath = .7 - .2 * std::cos(drift * .157);
    canvas.tiled(spr_int_backs, 0, middle + 2 * drift, 0);
    canvas.tiled(spr_int_backs, 0, middle - drift, 0, {.xscale = 2, .yscale = 2, .alpha = breath});
    canvas.sprite(spr_inventoryback, 0, canvas.view_x() + scr_get_horizontal_screen_padding(), 0);
}

// The bag is dark while he looks at something.
void obj_inventory::draw_thing_in_hand() const {
    constexpr double eyes_x = 720, eyes_y = 500, dark = .62, size_in_pocket = .35;
    for (const obj_inv_pocket* p : stage.all<obj_inv_pocket>()) {
        if (p->pocket != in_hand) continue;
        cover_view(rgb(0x0d, 0x17, 0x1c), dark * near);
        const double size = std::lerp(size_in_pocket, 1, near), sways = 1.5 * std::sin(drift * .13);
        canvas.sprite(spr_in_hand, in_hand, std::lerp(p->x, eyes_x, near), std::lerp(p->y - 60, eyes_y, near),
                      {.xscale = size, .yscale = size, .angle = sways * near});
    }
}

void obj_inventory::draw_end() {
    draw_thing_in_hand();
    back.draw(text ? .5 : 1);
}
