// Goes to any room at a click, in developer builds, and shows how the achievements stand: F12 opens and closes it.
#include "game/common.h"
#include "game/platform/store.h"
#include "game/shell/language.h"
#include "game/shell/text.h"
#include "game/state/codes.h"
#include "game/state/dreams.h"
#include "game/state/state.h"

namespace {

struct obj_debug_gui : instance {
    void create() override { depth = -10000, alarm[asks_service] = 20; }
    void on_alarm(int) override { scr_store_ask_for_statuses(), alarm[asks_service] = 30; }
    void begin_step() override { clicked = input.pressed(mouse_button::left), input.use(mouse_button::left); }
    void draw_gui() override;

private:
    enum { asks_service };          // an alarm
    void draw_achievements() const;
    bool button(const std::string& words);
    int at = 0;                     // the next button's place
    bool clicked = false;
};
constexpr kind_traits before_everybody{.rank = -100};
const kind_entry<obj_debug_gui> travel{"obj_debug_gui", {}, before_everybody};

bool obj_debug_gui::button(const std::string& words) {
    constexpr int rows = 32;
    constexpr double top = 60, row = 30, column = 300;
    const double x = 40 + column * (at / rows), y = top + row * (at % rows);
    ++at;
    const bool over = input.pointer_x > x && input.pointer_x < x + column - 20 && input.pointer_y > y && input.pointer_y < y + row;
    canvas.colour(over ? rgb(0xf8, 0x1d, 0x51) : white);
    canvas.text(x, y, words);
    return over && clicked;
}

void obj_debug_gui::draw_gui() {
    constexpr std::size_t prefix = 5;                   // "room_"
    canvas.align(across::left, down::top);
    canvas.colour(black), canvas.alpha(.8);
    canvas.rectangle(0, 0, canvas.interface_width(), canvas.interface_height());
    canvas.alpha(1);
    canvas.font(fonts.font_debug);
    at = 0;
    const dreamer* whose = dreamer_of(state.whose_mind());
    if (button("Mind: " + (whose ? uitext.in_english(whose->name) : "number " + std::to_string(state.whose_mind()))))
        state.whose_mind() = (state.whose_mind() + 1) % (mind::final_3 + 1);
    if (button("Sean is dead: " + std::to_string(state.knowledge[sean_found_dead]))) state.knowledge[sean_found_dead] ^= 1;
    if (button("Authenticate")) scr_store_sign_in();
    if (button("Unlock achievement")) scr_store_collect_achievement(achievement::surfed_ken);
    if (button("Show achievements")) scr_store_show_achievements();
    for (int i = 0; room{i}.name().size() > prefix; ++i)
        if (button(std::string(room{i}.name().substr(prefix)))) stage.go_to(room{i}), stage.destroy(*this);
    draw_achievements();
}

void obj_debug_gui::draw_achievements() const {
    constexpr double row = 30;
    double y = 60;
    canvas.colour(white);
    canvas.text(1570, y, scr_store_is_signed_in() ? "Authenticated" : "Not authenticated");
    for (const std::string& line : scr_store_statuses()) canvas.text(1570, y += row, line);
}

}  // namespace
