// What there is to ask about, and who has been asked: 31 topics in five rows.
#include "game/casefile/cards.h"
#include "game/casefile/notes.h"
#include "game/casefile/page.h"
#include "game/shell/input_actions.h"
#include "game/shell/language.h"
#include "game/shell/text.h"
#include "game/state/state.h"

namespace {

constexpr int topic_count = 31, before_topics = 4;               // topic 1 is number 5

struct topic_row { int first, length; double column; };          // columns count from 0, and in halves
constexpr topic_row rows[] = {{1, 7, 0}, {8, 6, .5}, {14, 7, 0}, {21, 6, .5}, {27, 5, 1}};
constexpr int row_count = 5;

struct place_in_rows {
    int row;
    double column;
};

place_in_rows place_of_topic(int topic) {
    int row = row_count - 1;
    while (topic < rows[row].first) --row;
    return {row, rows[row].column + topic - rows[row].first};
}

int topic_at(int row, double column) {
    const topic_row& r = rows[(row + row_count) % row_count];
    return r.first + static_cast<int>(std::clamp<double>(column - r.column, 0, r.length - 1));
}

// Rows are staggered: up and down lead to one side and to the other by turns, so that one comes back where one began.
int topic_beside(int topic, heading d) {
    constexpr double downwards[] = {.5, -.5, .5, -.5, 0}, upwards[] = {0, -.5, .5, -.5, .5};
    const auto [row, column] = place_of_topic(topic);
    const topic_row& r = rows[row];
    const int in_row = topic - r.first;
    switch (d) {
    case heading::right: return r.first + (in_row + 1) % r.length;
    case heading::left: return r.first + (in_row + r.length - 1) % r.length;
    case heading::down: return topic_at(row + 1, column + downwards[row]);
    case heading::up: return topic_at(row - 1, column + upwards[row]);
    case heading::on: return topic % topic_count + 1;
    case heading::back: return topic == 1 ? topic_count : topic - 1;
    default: return topic;
    }
}

std::pair<double, double> middle_of(int topic) {
    constexpr double left = 455, top = 442, wide = 190, high = 118, rises = .0175;     // as the paper does
    const auto [row, column] = place_of_topic(topic);
    const double x = left + wide * column;
    return {x, top + high * row - rises * (x - 960)};
}

bool is_known(int topic) { return topic > 0 && state.topic[topic] > 0; }       // 2: talked about just now

// Those that he has looked at. It isn't saved: who comes back another day has read everything.
std::array<bool, topic_count + 1> looked_at;
bool opened_before = false;
bool is_new(int topic) { return is_known(topic) && !looked_at[topic]; }

class topics_page : public notes_page {
public:
    topics_page() {
        for (int t = 1; t <= topic_count; ++t) looked_at[t] = is_known(t) && (looked_at[t] || !opened_before);
        opened_before = true;
    }
    double under_pointer() const override;
    void step(obj_notes& n) override;
    void draw(const obj_notes& n) const override;
};

int topic_chosen(const obj_notes& n) { return n.pick > before_topics ? static_cast<int>(n.pick) - before_topics : 0; }

double topics_page::under_pointer() const {
    constexpr double half = 58;
    for (int t = 1; t <= topic_count; ++t) {
        const auto [x, y] = middle_of(t);
        if (scr_input_mouse_over(x - half, y - half, x + half, y + half)) return t + before_topics;
    }
    return 0;
}

int opens_with() {
    for (int t = 1; t <= topic_count; ++t)
        if (is_new(t)) return t;
    int first = 1;
    while (first < topic_count && !is_known(first)) ++first;
    return is_known(first) ? first : 1;
}

void topics_page::step(obj_notes& n) {
    if (!n.pick) n.pick = before_topics + opens_with();
    if (const heading d = n.pushed(); d != heading::none) n.choose(topic_beside(std::max(1, topic_chosen(n)), d) + before_topics);
    if (scr_input_mouse_action(mouse_button::left) && n.mo > before_topics) n.choose(n.mo);
    looked_at[topic_chosen(n)] = true;
}

void draw_topic(int topic, const obj_notes& n) {
    enum { idle, pointed_at, pointed_at_2, chosen };
    const auto [x, y] = middle_of(topic);
    const bool is_chosen = topic == topic_chosen(n), under = n.mo == topic + before_topics;
    const auto put = [&](sprite s, int frame, double size) { canvas.sprite(s, frame, x, y, {.xscale = size, .yscale = size}); };
    if (!is_known(topic)) return put(spr_note_topic_na, is_chosen, is_chosen ? .8 : .6);
    const int first = 4 * (topic - 1);
    if (is_chosen) put(spr_note_topics, first + chosen, .7);
    else if (under) put(spr_note_topics, first + pointed_at + n.other_drawing(), .8);
    else put(spr_note_topics, first + idle, .6);
    if (is_new(topic)) mark_as_new(x + 52, y - 8, n.other_drawing());
}

// Those who have been asked about it stand out.
void draw_who_was_asked(int topic) {
    for (int i = 1; i < card_count; ++i) {
        const person_card& c = person_cards[i];
        const bool met = may_be_shown(c), asked = met && is_known(topic) && state.person(c.who).asked(topic) == 1;
        put_face_in_column(i, spr_note_char_thumbs, met ? c.thumb : 0, asked ? 1 : .3);
    }
}

void topics_page::draw(const obj_notes& n) const {
    const int chosen = topic_chosen(n);
    if (is_known(chosen)) {
        canvas.font(fonts.fontnotes);
        canvas.colour(ink::dark);
        canvas.align(across::centre, down::top);
        write_on_paper(960, 290, uitext[380 + chosen], 900);
        canvas.sprite(spr_note_line, 0, 960, 356);
    }
    for (int t = 1; t <= topic_count; ++t) draw_topic(t, n);
    draw_who_was_asked(chosen);
}

}  // namespace

std::unique_ptr<notes_page> make_topics_page() { return std::make_unique<topics_page>(); }
