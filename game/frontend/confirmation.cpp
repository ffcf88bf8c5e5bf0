#include "game/frontend/confirmation.h"

#include "game/shell/cover.h"
#include "game/shell/helpers.h"
#include "game/shell/input_actions.h"
#include "game/shell/language.h"
#include "game/shell/screen.h"
#include "game/shell/text.h"
#include "game/state/state.h"

void confirmation::ask(int text, answer starts_on, menu_input& hears) {
    question = text;
    first = starts_on;
    marked = session.input_state == pad_mode ? first : none;
    hears.question_comes_up();
}

void confirmation::listen(menu_input& hears) {
    if (!open()) return;
    if (session.input_state == pad_mode) {
        if (marked == none) marked = first;
    } else if (hears.pointing) {
        const answer before = std::exchange(marked, none);
        for (answer a : {yes, no})
            if (const box& b = buttons[a]; scr_input_mouse_over(b.left, b.top, b.right, b.bottom)) marked = a;
        if (marked != none && marked != before) scr_uiside();
    }
    if (marked == none && hears.chosen() && !hears.pointing) {
        marked = first;                  // Enter answers nothing that isn't marked
        hears.accept();
    }
    if (!hears.left && !hears.right) return;
    marked = hears.left ? yes : no;
    hears.moved();
    scr_uiside();
}

bool confirmation::covers(double x, double y) const { return open() && whole.contains(x, y); }

void confirmation::draw() {
    if (!open()) return;
    constexpr double margin = 32, below_question = 16, bar = 10, beside_bar = 4;
    const std::string &asked = uitext[question], &yes_text = uitext[516], &no_text = uitext[517];
    const double question_height = height_of(asked), answer_height = std::max(height_of(yes_text), height_of(no_text));

    const double width = width_of(asked) + 2 * margin;
    const double height = question_height + 2 * margin + answer_height + 2 * bar + 2 * beside_bar;
    const double left = view_width() / 2 - width / 2, top = view_height() / 2 - height / 2;
    whole = {left, top, left + width, top + height};
    cover_view(black, .6);
    canvas.colour(black);
    canvas.rectangle(whole.left, whole.top, whole.right, whole.bottom);

    canvas.colour(white);
    canvas.align(across::left, down::top);
    write_level(left + margin, top + margin + line_height(canvas.font()) / 2, asked);

    canvas.align(across::centre);
    const double button_width = (width - 2 * margin) / 2 - 8;
    const double upper_bar = top + margin + question_height + below_question;
    const double label = upper_bar + bar + beside_bar, lower_bar = label + answer_height + beside_bar;
    buttons[yes] = {left + margin, upper_bar, left + margin + button_width, lower_bar + bar};
    buttons[no] = {whole.right - margin - button_width, upper_bar, whole.right - margin, lower_bar + bar};
    for (answer a : {yes, no}) {
        const box& b = buttons[a];
        write_level((b.left + b.right) / 2, label + answer_height / 2, a == yes ? yes_text : no_text);
        if (a != marked) continue;
        canvas.rectangle(b.left, upper_bar, b.right, upper_bar + bar);
        canvas.rectangle(b.left, lower_bar, b.right, lower_bar + bar);
    }
}
