// What is written on the screen: all of it in every language, broken into lines that fit, with the signs of the controls.
#include "engine/art/catalogue.h"
#include "engine/rows.h"
#include "game/common.h"
#include "game/shell/glyphs.h"
#include "game/shell/input_actions.h"
#include "game/shell/language.h"
#include "game/shell/settings.h"
#include "game/shell/text.h"

#include <fontconfig/fontconfig.h>
#include <fstream>
#include <gtest/gtest.h>
#include <set>

namespace {

void speak(language_number l) {
    settings.menupoints[option::language] = l;
    apply_option(option::language);
}

struct texts_test : testing::Test {
    void TearDown() override { speak(english); }
};

std::multiset<std::string> tags_in(const std::string& text) {
    std::multiset<std::string> tags;
    for (std::size_t from = 0, to; (from = text.find('[', from)) != text.npos && (to = text.find(']', from)) != text.npos; from = to)
        tags.insert(text.substr(from, to + 1 - from));
    return tags;
}

// One installed face, and which letters it has.
struct face {
    FcPattern* found = nullptr;
    explicit face(const char* family) {
        FcPattern* asked = FcNameParse(reinterpret_cast<const FcChar8*>(family));
        FcConfigSubstitute(nullptr, asked, FcMatchPattern);
        FcDefaultSubstitute(asked);
        FcResult result;
        found = FcFontMatch(nullptr, asked, &result);
        FcPatternDestroy(asked);
    }
    ~face() { FcPatternDestroy(found); }
    std::string lacks(const std::string& text) const {
        FcCharSet* letters = nullptr;
        if (FcPatternGetCharSet(found, FC_CHARSET, 0, &letters) != FcResultMatch) return text;
        std::string missing;
        for (std::size_t at = 0; at < text.size();) {
            const std::size_t from = at;
            if (!FcCharSetHasChar(letters, next_character(text, at))) missing.append(text, from, at - from);
        }
        return missing;
    }
};

TEST_F(texts_test, every_word_of_the_interface_is_there_in_every_language) {
    std::ifstream file(content_folder() + "/words/interface.tsv");
    std::string line;
    std::getline(file, line);
    const auto columns = cells_of(line);
    ASSERT_EQ(columns.size(), last_language + 1u);
    const face words("LXGW WenKai"), titles("Bebas Neue:bold");
    std::set<int> numbers;
    while (std::getline(file, line)) {
        const auto cells = cells_of(line);
        ASSERT_EQ(cells.size(), columns.size()) << line;
        EXPECT_TRUE(numbers.insert(std::stoi(cells[0])).second) << "twice: " << line;
        const auto tags = tags_in(cells[english]);
        EXPECT_EQ(std::set(tags.begin(), tags.end()).size(), tags.size()) << "a sign is shown only once in a text: " << line;
        for (int l = english; l <= last_language; ++l) {
            EXPECT_NE(cells[l], "") << columns[l] << ' ' << line;
            EXPECT_EQ(tags_in(cells[l]), tags) << columns[l] << ' ' << cells[l];
            EXPECT_EQ(words.lacks(cells[l]), "") << columns[l] << ' ' << cells[l];
            const bool chinese_letters = l == simplified_chinese || l == traditional_chinese || cells[0] == "456" || cells[0] == "457";
            EXPECT_EQ(chinese_letters ? "" : titles.lacks(cells[l]), "") << columns[l] << ' ' << cells[l];
        }
    }
    EXPECT_GT(numbers.size(), 500u);

    for (int l = english; l <= last_language; ++l) {
        speak(static_cast<language_number>(l));
        for (int n : numbers) EXPECT_NE(uitext[n], "") << n;
        EXPECT_EQ(uitext[-1] + uitext[100000], "");
    }
}

TEST_F(texts_test, lines_break_where_a_reader_would_break_them) {
    canvas.font(fonts.fontmain);
    auto fits = [](const char* first_line) { return width_of(first_line) + 1; };
    struct { const char *text, *up_to, *broken; } cases[] = {
        {"He saw it all", "He saw", "He saw\nit all"},
        {"C'est lui !", "C'est lui", "C'est\nlui !"},
        {"Il dit « non » et part", "Il dit « ", "Il dit\n« non »\net part"},
        {"about 10 000 people", "about 10", "about\n10\u00a0000\npeople"},
        {"incomprehensibilities are few", "incom", "incomprehensibilities\nare\nfew"},
        {"他走了。天黑了", "他走了", "他走\n了。天\n黑了"},
        {"", "x", ""},
    };
    for (auto& c : cases) EXPECT_EQ(scr_string_wrap(c.text, fits(c.up_to)), c.broken);
}

TEST_F(texts_test, nothing_stands_alone_below) {
    canvas.font(fonts.fontmain);
    struct { const char *text, *up_to, *broken; } cases[] = {
        {"one two three four", "one two three", "one two\nthree four"},
        {"他从会走路起就认识", "他从会走路起就认", "他从会走路\n起就认识"},
        {"小心台阶！！！", "小心台阶！", "小心\n台阶！！！"},
        {"one", "one two", "one"},
    };
    for (auto& c : cases) EXPECT_EQ(evenly(width_of(c.up_to) + 1, c.text), c.broken);
}

TEST_F(texts_test, no_two_lines_share_a_chinese_name) {
    struct { language_number spoken; const char *text, *up_to, *broken; } cases[] = {
        {simplified_chinese, "走吧，达达尔", "走吧，达", "走吧，\n达达尔"},
        {simplified_chinese, "警察，奎尔文", "警察，奎尔", "警察，\n奎尔文"},
        {traditional_chinese, "請問，札克里在家嗎", "請問，札克", "請問，\n札克里在\n家嗎"},
    };
    for (auto& c : cases) {
        speak(c.spoken);
        canvas.font(fonts.fontmain);
        EXPECT_EQ(scr_string_wrap(c.text, width_of(c.up_to) + 1), c.broken);
    }
}

TEST_F(texts_test, chinese_lines_end_where_the_sentence_pauses) {
    speak(simplified_chinese);
    canvas.font(fonts.fontmain);
    const double room = width_of("她家门口坐着一个男人。我说") + 1;
    EXPECT_EQ(evenly(room, "她家门口坐着一个男人。我说：“早上好。”"), "她家门口坐着一个男人。\n我说：“早上好。”");
    EXPECT_EQ(evenly(room, "好。她家门口坐着一个男人就在那里站着"), "好。她家门口坐着一\n个男人就在那里站着") << "no more lines for it";
    const double narrow = width_of("扎克。他小时候就不跟西") + 1;
    EXPECT_EQ(evenly(narrow, "扎克。他小时候就不跟西恩说话了。一直坚持到现在。"), "扎克。他小时候就\n不跟西恩说话了。\n一直坚持到现在。")
        << "even lines pause there anyway";
}

// A canvas of its own for each text: where its signs stand.
std::vector<mark> signs_of(const std::string& text, double width) {
    canvas.begin_frame(0, 0, 1920, 1080);
    canvas.font(fonts.fontnotes);
    draw_text_with_signs(960, 100, text, width);
    std::vector<mark> signs;
    for (const mark& m : canvas.marks())
        if (m.type == mark::picture) signs.push_back(m);
    return signs;
}

TEST_F(texts_test, signs_stand_in_the_gaps_of_their_text) {
    scr_initialize_input();
    for (language_number l : {english, simplified_chinese}) {
        speak(l);
        const auto signs = signs_of("[NOTES] opens the case file and [INTERACT] closes it", 700);
        ASSERT_EQ(signs.size(), 2u);
        EXPECT_EQ(signs[0].what_sprite, spr_mouse_input);
        EXPECT_EQ(signs[0].frame, 11);
        EXPECT_EQ(signs[1].frame, 0);
        const auto lines = scr_get_lines("[NOTES] opens the case file and [INTERACT] closes it", 700);
        ASSERT_EQ(lines.size(), 2u);
        EXPECT_TRUE(lines[0].starts_with("[NOTES] opens"));
        EXPECT_NEAR(signs[1].y - signs[0].y, lines[1].starts_with("[INTERACT]") ? 63 : 0, 15);
        EXPECT_LT(signs[0].x, 960 - width_of(scr_change_action_to_button(lines[0])) / 2 + 50);
    }
    EXPECT_EQ(scr_get_lines("打开笔记[NOTES]吧", width_of("打开笔记") + 1), (std::vector<std::string>{"打开笔记", "[NOTES]吧"}));
    EXPECT_TRUE(signs_of("Nothing to press", 700).empty());
    EXPECT_EQ(scr_change_action_to_button("[RUN] and [RUN]").find("[RUN]"), scr_change_action_to_button("[RUN] and ").size());
}

}  // namespace
