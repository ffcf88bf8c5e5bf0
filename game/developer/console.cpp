// Changes the record of the game while it runs, in developer builds: Insert opens and closes it. Type a name, such as day or
// knowledge[9], Enter, a whole number, Enter. The next autosave keeps it.
#include "game/common.h"
#include "game/shell/text.h"
#include "game/state/register.h"

namespace {

struct obj_debug_menu : instance {
    void create() override { depth = -10000; }
    void step() override;
    void draw_gui() override;

private:
    enum { name, number } types = name;
    enum { nothing, refused, accepted } success = nothing;

    std::string& field() { return types == name ? text : text2; }
    void erase();
    void enter();
    void begin_anew(decltype(success) with);
    void draw_field(double left, double right, const std::string& words, bool is_edited) const;
    void draw_record() const;

    std::string text, text2;
    int erasing = 0;                // frames for which Backspace has been held
};
const kind_entry<obj_debug_menu> console{"obj_debug_menu"};

void obj_debug_menu::step() {
    constexpr std::size_t longest = 60;
    if (input.pressed(key::enter)) return enter();
    if (text.size() < longest && !input.down(key::insert)) field() += std::exchange(input.typed, {});
    erase();
}

void obj_debug_menu::erase() {
    constexpr int repeats_after = 12, repeats_every = 4;
    if (!input.down(key::backspace)) return static_cast<void>(erasing = 0);
    const int held = erasing++;
    const bool again = held >= repeats_after && held % repeats_every == 0;
    if ((held == 0 || again) && !field().empty()) field().pop_back();
}

void obj_debug_menu::begin_anew(decltype(success) with) {
    types = name, success = with;
    text.clear(), text2.clear();
    audio.play(with == refused ? sound_ui_a : sound_ui_forward, 5);
}

void obj_debug_menu::enter() {
    if (types == name) {
        if (!place_in_state(text).entry) return begin_anew(refused);
        types = number, success = accepted;
        audio.play(sound_ui_forward, 2);
        return;
    }
    constexpr std::size_t most_digits = 9;
    std::string digits;
    std::ranges::copy_if(text2, std::back_inserter(digits), [](char c) { return c >= '0' && c <= '9'; });
    if (digits.empty() || digits.size() > most_digits) return begin_anew(refused);
    const int sign = std::ranges::count(text2, '-') == 1 ? -1 : 1;
    begin_anew(set_state_value(text, sign * std::stoi(digits)) ? nothing : refused);
}

void obj_debug_menu::draw_field(double left, double right, const std::string& words, bool is_edited) const {
    canvas.colour(is_edited ? rgb(0x80, 0x80, 0x80) : rgb(0x40, 0x40, 0x40));
    canvas.rectangle(left, 300, right, 350);
    canvas.colour(white);
    canvas.text(left + 20, 310, words);
}

void obj_debug_menu::draw_gui() {
    canvas.align(across::left, down::top);
    canvas.colour(black), canvas.alpha(.8);
    canvas.rectangle(0, 0, canvas.interface_width(), canvas.interface_height());
    canvas.colour(white), canvas.alpha(1);
    canvas.font(fonts.fontmain);
    canvas.text(100, 100, "Type the variable (for example: time or knowledge[1]), then press Enter.\n"
                          "If it exists, it shows green and lets you type a value. Press Enter again to set it.\n"
                          "Insert closes this page. The next autosave writes the changes.");
    if (success != nothing) canvas.colour(success == refused ? rgb(0xff, 0, 0) : rgb(0, 0x80, 0)), canvas.rectangle(80, 280, 1120, 370);
    draw_field(100, 900, text, types == name);
    draw_field(1000, 1100, text2, types == number);
    draw_record();
}

void obj_debug_menu::draw_record() const {
    constexpr int rows = 34;
    constexpr double top = 380, row = 20, column = 620;
    canvas.font(fonts.font_debug);
    int at = 0;
    const auto write = [&at](const std::string& key, std::string_view meaning) {
        const std::string value = std::to_string(static_cast<int>(state_value(key).value_or(0)));
        canvas.text(50 + column * (at / rows), top + row * (at % rows), key + " = " + value + "  " + std::string(meaning.substr(0, 48)));
        ++at;
    };
    for (const char* key : {"day", "time", "general_location", "currentlyincell", "incellonthursday", "marry", "farbe1level", "farbe2level",
                            "farbe3level", "farbe4level"})
        write(key, "");
    for (const story_flag_facts& f : story_flags())
        if (at < 3 * rows) write("knowledge[" + std::to_string(f.index) + ']', f.meaning);
}

}  // namespace
