// What the player's hands do: one sample a frame, the same for every handler of that frame. Which key means what is
// the game's business.
//
// Every button answers three questions: down (held now), pressed (went down in this frame), released (went up). Both
// edges may be true in one frame. use() marks a press or release as acted upon, so that it acts only once.
#pragma once

#include <array>
#include <bitset>
#include <string>
#include <string_view>
#include <vector>

// Keys by their place in this list, not by their letters on some layout. 0 is no key.
enum class key : unsigned char {
    none, backspace, tab, enter, escape, space, left, up, right, down, shift, control, alt, insert, del, home, end,
    page_up, page_down, a, b, c, d, e, f, g, h, i, j, k, l, m, n, o, p, q, r, s, t, u, v, w, x, y, z,
    n0, n1, n2, n3, n4, n5, n6, n7, n8, n9, f1, f2, f3, f4, f5, f6, f7, f8, f9, f10, f11, f12, plus, minus, comma, period,
    other, count
};
enum class mouse_button : unsigned char { none, left, right, middle, count };
enum class pad_button : unsigned char {
    none, a, b, x, y, lb, rb, lt, rt, select, start, left_stick, right_stick, up, down, left, right, count
};
enum class pad_axis : unsigned char { left_x, left_y, right_x, right_y, count };   // -1 to 1, down positive

key key_named(std::string_view name);                // "Enter", "Space", "D", "PageUp", …; none if there is no such key
pad_button pad_button_named(std::string_view name);  // "a", "lt", "start", …

struct pad_sample {
    bool connected = false;
    std::string description;
    std::bitset<static_cast<int>(pad_button::count)> down, hit;
    std::array<double, static_cast<int>(pad_axis::count)> axis{};
};

// What a device saw since the last frame. `hit` holds what went down, also when it is up again already.
struct input_sample {
    std::bitset<static_cast<int>(key::count)> keys, keys_hit;
    std::bitset<static_cast<int>(mouse_button::count)> mouse, mouse_hit;   // a touch is the left button
    bool touch = false;                   // the pointer is a finger
    double pointer_x = 0, pointer_y = 0;  // in interface coordinates
    double wheel = 0;
    std::string typed;                    // characters, UTF-8
    std::vector<pad_sample> pads;         // by slot; a pad that comes back takes its old one
};

template <class Button> struct button_states {
    std::bitset<static_cast<int>(Button::count)> down, pressed, released;
};

class controls {
public:
    bool down(key k) const { return k != key::none && keys.down[int(k)]; }
    bool pressed(key k) const { return k != key::none && keys.pressed[int(k)]; }
    bool released(key k) const { return k != key::none && keys.released[int(k)]; }
    bool any_key_pressed() const { return keys.pressed.any(); }

    bool down(mouse_button b) const { return b != mouse_button::none && mouse.down[int(b)]; }
    bool pressed(mouse_button b) const { return b != mouse_button::none && mouse.pressed[int(b)]; }
    bool released(mouse_button b) const { return b != mouse_button::none && mouse.released[int(b)]; }
    bool clicked_twice() const { return second_click; }    // the left button went down right after another time, at the same place
    bool ends_double_click() const { return second_click && even_click; }  // whoever clicks on and on begins anew with every third one
    void forget_click() { even_click = true; }             // nobody has heard it: the next one counts, however soon it comes
    bool touched() const { return now.touch; }
    double wheel() const { return now.wheel; }

    int pads() const { return static_cast<int>(slots.size()); }
    bool connected(int slot) const;
    std::string_view description(int slot) const;
    bool down(int slot, pad_button b) const;
    bool pressed(int slot, pad_button b) const;
    bool released(int slot, pad_button b) const;
    bool any_pad_button_pressed(int slot) const;
    double axis(int slot, pad_axis a) const;       // 0 close to its rest
    bool stick_pushed(int slot) const;             // one has left its rest in this frame; a worn one that never rests does not

    void use(key k) { keys.pressed.reset(int(k)), keys.released.reset(int(k)); }
    void use(mouse_button b) { mouse.pressed.reset(int(b)), mouse.released.reset(int(b)); }
    void use(int slot, pad_button b);

    double pointer_x = 0, pointer_y = 0;           // in interface coordinates
    std::string typed;                             // this frame's characters; may be cleared

    void take(const input_sample& sample);         // once a frame, before everything else
    void reset();

private:
    struct slot {
        bool connected = false;
        std::string description;
        button_states<pad_button> buttons;
        std::array<double, static_cast<int>(pad_axis::count)> axis{};
        bool stick_pushed = false;
        bool away = true;                          // from its rest; a new pad has yet to show that it can rest
    };
    const slot* slot_at(int i) const;

    button_states<key> keys;
    button_states<mouse_button> mouse;
    std::vector<slot> slots;
    input_sample now;
    int since_click = 1000;                        // frames
    double clicked_x = 0, clicked_y = 0;
    bool second_click = false, even_click = false;
};

extern controls input;
