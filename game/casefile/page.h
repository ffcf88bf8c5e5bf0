// A page of the notebook: what can be pointed at, what input does, what it looks like. Everything on it has a number, by which
// obj_notes knows what the pointer is on (mo) and what is chosen (pick); 1 to 4 are the tabs.
#pragma once

#include "game/common.h"

#include <memory>
#include <utility>

struct obj_notes;

// Where a held direction leads. Sticks and crosses have four; keys lead on and back, through everything on the page, as their
// other two turn the pages.
enum class heading { none, right, left, up, down, on, back };

class notes_page {
public:
    virtual ~notes_page() = default;
    virtual double under_pointer() const { return 0; }          // 0: nothing
    virtual void step(obj_notes&) {}
    virtual void draw(const obj_notes&) const = 0;
    virtual void turned_away() {}                                // another page opens, or the file closes
};

std::unique_ptr<notes_page> make_people_page(), make_topics_page(), make_today_page(), make_help_page();

namespace ink {
inline constexpr int dark = rgb(0x2e, 0x2f, 0x2e), pencil = rgb(0x45, 0x4c, 0x4a), grey = rgb(0x6d, 0x75, 0x73), light = rgb(0xc9, 0xcf, 0xc4);
inline constexpr int paper = rgb(0xef, 0xe9, 0xd8);
}
inline constexpr double paper_tilt = 1;                          // degrees

void put_face_in_column(int card, sprite s, int frame, double alpha = 1);       // people and topics show the same ones at the left edge

// In the current font and colour, as the paper lies. Twice, and never quite still: what is pointed at.
void write_on_paper(double x, double y, std::string_view text, double room = 1e9, double angle = paper_tilt);
void mark_as_new(double x, double y, bool other_drawing);        // in red, up to the right of x, y
void write_twice(double x, double y, std::string_view text, bool other_drawing, const text_look& how);
