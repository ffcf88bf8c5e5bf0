#include "engine/input/controls.h"

#include <algorithm>
#include <cmath>

controls input;

namespace {

constexpr const char* key_names[] = {
    "", "backspace", "tab", "enter", "escape", "space", "left", "up", "right", "down", "shift", "control", "alt", "insert", "delete",
    "home", "end", "pageup", "pagedown", "a", "b", "c", "d", "e", "f", "g", "h", "i", "j", "k", "l", "m", "n", "o", "p", "q", "r", "s",
    "t", "u", "v", "w", "x", "y", "z", "0", "1", "2", "3", "4", "5", "6", "7", "8", "9", "f1", "f2", "f3", "f4", "f5", "f6", "f7", "f8",
    "f9", "f10", "f11", "f12", "plus", "minus", "comma", "period", "other"};
static_assert(std::size(key_names) == static_cast<int>(key::count));

constexpr const char* pad_button_names[] = {"", "a", "b", "x", "y", "lb", "rb", "lt", "rt", "select", "start", "left-stick", "right-stick",
                                            "up", "down", "left", "right"};
static_assert(std::size(pad_button_names) == static_cast<int>(pad_button::count));

// Capitals don't matter, nor how the words of a name are parted: "PageUp", "page_up".
template <class Names> int find_name(const Names& names, std::string_view wanted) {
    auto plain = [](std::string_view text) {
        std::string p;
        for (char c : text)
            if (c != '-' && c != '_' && c != ' ') p += c >= 'A' && c <= 'Z' ? static_cast<char>(c - 'A' + 'a') : c;
        return p;
    };
    auto found = std::find_if(std::begin(names), std::end(names), [w = plain(wanted), &plain](const char* n) { return plain(n) == w; });
    return found == std::end(names) ? 0 : static_cast<int>(found - std::begin(names));
}

// A button that went down while it was down must have been let go in between.
template <class Button, std::size_t n>
void take_buttons(button_states<Button>& b, const std::bitset<n>& down, const std::bitset<n>& hit) {
    b.pressed = hit | (down & ~b.down);
    b.released = (b.down & (~down | hit)) | (hit & ~down);
    b.down = down;
}

double push_of(double reported) { return std::isfinite(reported) ? std::clamp(reported, -1., 1.) : 0; }
constexpr double dead_zone = .15, rest = .1;        // between them a worn stick may tremble: that is no push

}  // namespace

key key_named(std::string_view name) { return static_cast<key>(find_name(key_names, name)); }
pad_button pad_button_named(std::string_view name) { return static_cast<pad_button>(find_name(pad_button_names, name)); }

void controls::take(const input_sample& sample) {
    now = sample;
    take_buttons(keys, now.keys, now.keys_hit);
    take_buttons(mouse, now.mouse, now.mouse_hit);
    pointer_x = now.pointer_x, pointer_y = now.pointer_y;
    typed = now.typed;
    constexpr int soon = 12;
    constexpr double trembles = 30;
    ++since_click;
    second_click = pressed(mouse_button::left) && since_click <= soon && std::hypot(pointer_x - clicked_x, pointer_y - clicked_y) <= trembles;
    if (pressed(mouse_button::left)) since_click = 0, clicked_x = pointer_x, clicked_y = pointer_y, even_click = second_click && !even_click;

    if (now.pads.size() > slots.size()) slots.resize(now.pads.size());
    now.pads.resize(slots.size());  // one that is no longer told of is gone
    for (std::size_t i = 0; i < slots.size(); ++i) {
        const pad_sample& pad = now.pads[i];
        slot& s = slots[i];
        s.connected = pad.connected;
        if (!pad.connected) now.pads[i] = {};  // a lost one lets go of everything
        else s.description = pad.description;
        take_buttons(s.buttons, pad.down, pad.hit);
        std::transform(pad.axis.begin(), pad.axis.end(), s.axis.begin(), push_of);
        const bool away = std::any_of(s.axis.begin(), s.axis.end(), [&](double push) { return std::abs(push) >= (s.away ? rest : dead_zone); });
        s.stick_pushed = away && !s.away;
        s.away = away || !pad.connected;
    }
}

void controls::reset() { *this = {}; }

// --- gamepads -------------------------------------------------------------------------------------------------------

const controls::slot* controls::slot_at(int i) const { return i >= 0 && i < pads() ? &slots[i] : nullptr; }

bool controls::connected(int i) const {
    const slot* s = slot_at(i);
    return s && s->connected;
}

std::string_view controls::description(int i) const {
    const slot* s = slot_at(i);
    return s ? std::string_view(s->description) : "";
}

bool controls::down(int i, pad_button b) const {
    const slot* s = slot_at(i);
    return s && b != pad_button::none && s->buttons.down[int(b)];
}

bool controls::pressed(int i, pad_button b) const {
    const slot* s = slot_at(i);
    return s && b != pad_button::none && s->buttons.pressed[int(b)];
}

bool controls::released(int i, pad_button b) const {
    const slot* s = slot_at(i);
    return s && b != pad_button::none && s->buttons.released[int(b)];
}

bool controls::any_pad_button_pressed(int i) const {
    const slot* s = slot_at(i);
    return s && s->buttons.pressed.any();
}

double controls::axis(int i, pad_axis a) const {
    const slot* s = slot_at(i);
    if (!s || a == pad_axis::count) return 0;
    double push = s->axis[int(a)];
    return std::abs(push) < dead_zone ? 0 : push;
}

bool controls::stick_pushed(int i) const {
    const slot* s = slot_at(i);
    return s && s->stick_pushed;
}

void controls::use(int i, pad_button b) {
    if (slot_at(i)) slots[i].buttons.pressed.reset(int(b)), slots[i].buttons.released.reset(int(b));
}
