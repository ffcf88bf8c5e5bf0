// Changes the record of the game while it runs, in developer builds: Insert opens and closes it. Type a name, such as day or
// knowledge[9], Enter, a whole number, Enter. The next autosave keeps it. While it lies open nobody else hears the player's hands:
// what is typed here would steer the game.
#include "game/common.h"
#include "game/shell/text.h"
#include "game/state/register.h"

namespace {

struct obj_debug_menu : instance {
    void create() override { depth = -10000; }
    void begin_step() override;
    void step() override;
    void draw_gui() override;
    void clean_up() override { give_back(); }

private:
    void take_hands();
    void give_back();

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
    controls hands;                 // what they do in this frame,
    bool took_hands = false;        // … from its first handler to its last one
};
constexpr kind_traits before_everybody{.rank = -100};
const kind_entry<obj_debug_menu> console{"obj_debug_menu", {}, before_everybody};

void obj_debug_menu::begin_step() {
    if (!input.pressed(key::insert)) return take_hands();
    input.use(key::insert);
    stage.destroy(*this);
}

void obj_debug_menu::take_hands() {
    hands = std::exchange(input, {});
    input.pointer_x = hands.pointer_x, input.pointer_y = hands.pointer_y;
    took_hands = true;
}
void obj_debug_menu::give_back() {
    if (std::exchange(took_hands, false)) input = hands;
}

void obj_debug_menu::step() {
    constexpr std::size_t longest = 60;
    if (hands.pressed(key::enter)) return enter();
    if (text.size() < longest) field() += std::exchange(hands.typed, {});
    erase();
}

void obj_debug_menu::erase() {
    constexpr int repeats_after = 12, repeats_every = 4;
    if (!hands.down(key::backspace)) return static_cast<void>(erasing = 0);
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
    give_back();
}

namespace {

struct explained { const char *key, *meaning; };
constexpr explained most_used[] = {
    {"day", "0 the first night"}, {"time", "four minutes each"}, {"farbe1level", "purple bullets"}, {"farbe2level", "red bullets"},
    {"farbe3level", "yellow bullets"}, {"farbe4level", "cyan bullets"}, {"marry", "1 has something, 3 has results"},
    {"currentlyincell", "a person's code, -1 nobody"}, {"incellonthursday", "the same, on day 3"},
    {"general_location", "0 street, 1 Suco house … 10 Goodman house"}};

constexpr const char* all_the_rest[] = {
    "", "Everything else that is saved has a name, too:",
    "item[0] to item[17], topic[1] to topic[31]: 1 he has it", "char_ken, char_josh, char_adam, char_sean, char_olivia,",
    "char_zozi, char_eliot, char_reuben, char_paul, char_robin,", "char_benji, char_alex, char_zach, and of each:",
    "  [0]         questioned: 1 once, 2 about Sean's death, too", "  [1]         1 this mind is cleared",
    "  [2] … [19]  1 was shown the item 0 … 17", "  [20] … [50] 1 was asked about the topic 1 … 31",
    "  [51]        cooperation: 0, and down to -3", "  [52]        1 heard of, 2 met", "  [53]        1 was arrested"};

// Of the flags those that the story turns on; the others tell who was seen where, whose house is searched, and what a card says.
bool is_worth_a_row(int flag) { return (flag >= 1 && flag <= 46) || (flag >= 93 && flag <= 120); }

}  // namespace

void obj_debug_menu::draw_record() const {
    constexpr int rows = 34;
    constexpr std::size_t fits = 65;
    constexpr double top = 380, row = 20, column = 620;
    canvas.font(fonts.font_debug);
    int at = 0;
    const auto write = [&at](const std::string& words) {
        canvas.text(50 + column * (at / rows), top + row * (at % rows), words.substr(0, fits));
        ++at;
    };
    const auto write_value = [&write](const std::string& key, std::string_view meaning) {
        const std::string value = std::to_string(static_cast<int>(state_value(key).value_or(0)));
        write(key + " = " + value + "  " + std::string(meaning));
    };
    for (const explained& e : most_used) write_value(e.key, e.meaning);
    for (const story_flag_facts& f : story_flags())
        if (is_worth_a_row(f.index)) write_value("knowledge[" + std::to_string(f.index) + ']', f.meaning);
    for (const char* line : all_the_rest) write(line);
}

}  // namespace
