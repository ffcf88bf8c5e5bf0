#include "game/shell/language.h"

#include "engine/art/catalogue.h"
#include "engine/draw/typeface.h"
#include "engine/rows.h"
#include "game/common.h"
#include "game/shell/settings.h"
#include "game/shell/text.h"

text_table uitext{"interface"}, carsubs{"car_subtitles"}, policeboy{"retro_tv"};

language_number current_language() {
    const int chosen = settings.menupoints[option::language];
    return chosen >= english && chosen <= last_language ? static_cast<language_number>(chosen) : english;
}

bool in_chinese() { return current_language() == simplified_chinese || current_language() == traditional_chinese; }

std::string between_words() { return in_chinese() ? "" : " "; }
std::string between_names() { return current_language() == simplified_chinese ? "·" : in_chinese() ? "・" : " "; }

double title_scale() { return in_chinese() ? 1.25 : 1; }

void scr_set_default_language() {
    const std::string &spoken = machine.language, &region = machine.region;
    settings.menupoints[option::language] = spoken == "fr"   ? french
                                            : spoken == "de" ? german
                                            : spoken == "es" ? spanish
                                            : spoken == "tr" ? turkish
                                            : spoken != "zh" ? english
                                            : region == "HK" || region == "MO" || region == "TW" ? traditional_chinese
                                                                                                 : simplified_chinese;
}

// --- fonts -------------------------------------------------------------------------------------------------------------

namespace {

using families = std::vector<std::string>;

// The letters of a face may stand lower in their line, and the lines farther apart, than the face itself has it. Both are
// shares of the font's size.
font in_lines(font f, double foot, double line) {
    typeface& face = typeface_of(f);
    face.ascent = foot, face.line_height = line;
    return f;
}

void choose_fonts() {
    // Chinese has its three dots at half height, everybody else on the line: so these are two faces.
    const std::string letters = in_chinese() ? "" : ":lang=en";
    const families words{"LXGW WenKai" + letters}, handwriting{"LXGW WenKai Light" + letters, "LXGW WenKai"};
    for (const families& f : {words, handwriting}) typeface_of(f).dots_on_the_line = !in_chinese();
    const bool turkish_letters = current_language() == turkish;
    const families titles{turkish_letters ? "Bebas Neue:bold:lang=tr" : "Bebas Neue:bold", "LXGW WenKai:bold"};
    const families chinese_titles{"LXGW WenKai:bold", "LXGW WenKai"};
    if (turkish_letters) typeface_of(titles).small_i = U'İ';    // it has no small letters
    auto title = [&](double latin_size) {
        // One size serves all Chinese titles: the screens enlarge it where they want more.
        return in_chinese() ? make_font(chinese_titles, 38) : in_lines(make_font(titles, latin_size), 1.35, 1.75);
    };
    fonts.fontmain = make_font(words, 28);
    fonts.fontbubble = make_font(words, 38);
    fonts.fontmainbig = make_font(words, 38);
    fonts.fontmainsubs = make_font(words, 40);
    fonts.fontmelomedium = title(44);
    fonts.fontclock = in_lines(make_font(titles, 44), 1.35, 1.75);
    fonts.fontmelobig = title(64);
    fonts.fontmelohuge = title(96);
    fonts.fontnotes = in_lines(make_font(handwriting, 40), 1.1, 63. / 40);   // the signs of controls need 63 pixels
    fonts.fontnotessmall = make_font(handwriting, 28);
    fonts.fontsmall = make_font(words, 22);
    fonts.fontpoliceboy = make_font({"LXGW WenKai Mono", "LXGW WenKai"}, 12);
    fonts.font_secret = make_font({"LXGW WenKai Mono", "LXGW WenKai"}, 38);
    fonts.font_main = make_font(words, 20);
    fonts.font_debug = make_font({"LXGW WenKai Mono"}, 18);
    canvas.default_font(fonts.fontmainbig);
}

// Chinese has no gaps between words, and a reader stumbles over a name that two lines share.
void keep_names_whole() {
    constexpr struct { int first, last; } names[] = {{43, 55}, {67, 80}, {165, 165}, {305, 306}, {309, 310}, {346, 346}, {348, 348}};
    constexpr int of_others = 564;          // who has no text of his own
    std::vector<std::string> all = cells_of(uitext[of_others], ' ');
    for (auto [first, last] : names)
        for (int text = first; text <= last; ++text) all.push_back(uitext[text]);
    keep_whole(all);
}

}  // namespace

void scr_change_language_fonts() {
    choose_fonts();
    for (text_table* t : {&uitext, &carsubs, &policeboy}) t->read(current_language());
    keep_names_whole();
}

// --- texts -------------------------------------------------------------------------------------------------------------

namespace {

constexpr std::array<std::string_view, last_language + 1> columns{"number", "en", "fr", "de", "es", "zh-Hans", "zh-Hant", "tr"};
constexpr int highest_number = 9999;

}  // namespace

std::string_view language_code(language_number l) { return columns[l]; }

void text_table::read(language_number which) {
    texts.clear(), english_texts.clear();
    std::vector<std::string> faults;
    read_rows(content_folder() + "/words/" + name + ".tsv", faults, [&](const std::string& text, int row) {
        const auto cells = cells_of(text);
        if (row == 1) {
            if (!std::equal(cells.begin(), cells.end(), columns.begin(), columns.end())) throw wrong_row{"the columns are not the expected ones"};
            return;
        }
        const int number = number_in<int>(cells[0]).value_or(-1);
        if (number < 0 || number > highest_number || cells.size() < 2) throw wrong_row{"a row is a number and its texts"};
        const bool translated = which < static_cast<int>(cells.size()) && !cells[which].empty();
        if (number >= static_cast<int>(texts.size())) texts.resize(number + 1), english_texts.resize(number + 1);
        texts[number] = with_line_breaks(cells[translated ? which : english]);
        english_texts[number] = with_line_breaks(cells[english]);
    });
    for (const std::string& fault : faults) log_once(fault);
}

namespace {

const std::string& text_in(const std::vector<std::string>& texts, int number) {
    static const std::string none;
    return number >= 0 && number < static_cast<int>(texts.size()) ? texts[number] : none;
}

}  // namespace

const std::string& text_table::operator[](int number) const { return text_in(texts, number); }
const std::string& text_table::in_english(int number) const { return text_in(english_texts, number); }
