// How the player answers the things of the world: by a press on the ground, by pointing in a small menu above somebody, by
// telling whether something is worth its time.
#pragma once

#include "game/common.h"
#include "game/shell/prompt_guard.h"

#include <optional>
#include <span>

// A press that began while the place was free. One that answered a menu doesn't count for what lies beneath it.
class place_press {
public:
    void listen();                  // once a frame
    bool down() const { return ours && (begins || holds || ends); }     // also in the frame in which it ends
    bool begun() const { return ours && begins; }
    bool ended() const { return ours && ends; }
    bool was_short() const { return held_for <= half_a_second; }        // a longer one led him somewhere
    bool rests() const;             // the hand is where the press began, whatever has slid away beneath it

private:
    static constexpr int half_a_second = 15;
    bool ours = false, begins = false, holds = false, ends = false;
    int held_for = 0;
    double from_x = 0, from_y = 0;
};

// Arrows of the keyboard, stick or cross, each push once; and whether the pointer moved or clicked, so that it decides. Where
// it rested when the menu opened it chooses nothing for a while: the second half of a double click is no answer. A press that came
// too early for the menu is used up by listen(): nobody has to ask for that.
class menu_pointing {
public:
    bool left = false, right = false, up = false, down = false;
    bool by_pointer = false;
    bool arrows = true;             // false: they mean something else, only the pointer counts

    void begin(int read_in = prompt_guard::a_glance);      // a menu opens: arrows that are held already don't count
    void listen();                  // once a frame
    void take_resting_pointer();    // from now on it counts where it lies
    void press_only_marked() { guard.press_only_marked(); }
    bool rests(double trembles = 5) const;          // the hand is still where it was when the menu opened

private:
    void follow_hand();

    prompt_guard guard;
    std::array<bool, 4> held{};
    double last_x = -1, last_y = -1;
    bool has_come = true;           // the pointer, since the menu opened
};

bool backed_out();                  // Escape, Backspace or the right button let go; B. Nobody else sees it

// Is it worth the time? A plate with the price has yes on its left half and no on its right; whoever asks draws it at x, y,
// with the frame that `marked` tells. Nothing is marked at first: a button that was meant for a line shows what the next one will say.
enum class answer { none, yes, no, back, beside };      // beside: a click that missed the plate
answer read_answer(menu_pointing& hears, int& marked, double x, double y, double size = 1);
void draw_answer_signs(int marked, double x, double y);   // on the plate: what a pad says yes and no with
std::optional<box> answer_button(bool yes);             // of the plate that takes an answer now, if there is one

// Where to hang it: as near to its wish as it can without hiding what it is about, or anybody's face. What else there is to
// be pointed at stays free where that is easy.
struct plate_spot { double x = 0, y = 0; };
box plate_at(plate_spot p, double size = 1);            // what it covers
plate_spot above(const box& thing, double size = 1);    // the usual wish
plate_spot hang_plate(plate_spot wish, const box& about, double size = 1, std::span<const box> rather_free = {});

bool affordable(double units);      // else it takes what is left of the day
int plate_of(double units);         // the frame of spr_timecosts with this price; then come yes and no, lit
void preview_price(double units);   // on the clock
void preview_nothing();
