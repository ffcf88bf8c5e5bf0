// Letters measure the same with and without a window, and lines break where readers expect it.
#include "engine/draw/text.h"

#include <gtest/gtest.h>

namespace {
const font plain = make_font({"LXGW WenKai", "DejaVu Sans"}, 32);

std::string lines(std::string_view text, double width) {
    std::string out = wrapped(plain, text, width);
    for (char& c : out) if (c == '\n') c = '|';
    return out;
}
}  // namespace

TEST(Text, CountsCharactersAndSurvivesDamage) {
    const std::string mixed = "Çığ 昨晚 é";
    EXPECT_EQ(characters(mixed), 8);
    EXPECT_EQ(first_characters(mixed, 5), "Çığ 昨");
    EXPECT_EQ(characters_from(mixed, 4, 2), "昨晚");
    EXPECT_EQ(characters_from(mixed, 7, 99), "é");
    EXPECT_EQ(characters_from(mixed, 99, 1), "");
    // Each damaged byte is one character: a lone middle, a cut end, an overlong slash, half a surrogate.
    struct {
        std::string text;
        int count;
    } damaged[] = {{"a\x80z", 3}, {"a\xe6\x98", 3}, {"\xc0\xaf", 2}, {"\xed\xa0\x80", 3}, {"\xf5", 1}};
    for (auto& d : damaged) {
        EXPECT_EQ(characters(d.text), d.count) << d.text;
        EXPECT_EQ(first_characters(d.text, 99), d.text);
        EXPECT_GT(text_width(plain, d.text), 0);
    }
}

TEST(Text, Measures) {
    const font twice = make_font({"LXGW WenKai", "DejaVu Sans"}, 64);
    EXPECT_EQ(make_font({"LXGW WenKai", "DejaVu Sans"}, 32), plain);
    EXPECT_NEAR(text_width(twice, "Quorvin 昨晚"), 2 * text_width(plain, "Quorvin 昨晚"), 1e-6);
    EXPECT_DOUBLE_EQ(text_width(plain, "a\nlonger line\nb"), text_width(plain, "longer line"));
    EXPECT_DOUBLE_EQ(text_width(plain, "ab"), text_width(plain, "a") + text_width(plain, "b"));
    EXPECT_DOUBLE_EQ(text_height(plain, "a\nb"), 2 * line_height(plain));
    EXPECT_DOUBLE_EQ(wrapped_height(plain, "a\nb", 500, 40), 80);
    EXPECT_EQ(text_height(plain, ""), 0);
    // A font that is nowhere installed, and one that lacks the letters, still measure.
    EXPECT_GT(text_width(make_font({"No Such Family"}, 20), "abc"), 15);
    EXPECT_GT(text_width(make_font({"Bebas Neue"}, 20), "晚"), 10);
    EXPECT_GT(text_width(font{}, "abc"), 0);
}

TEST(Text, BreaksLines) {
    const double five = text_width(plain, "昨晚你在哪") + 1;
    EXPECT_EQ(lines("one two three", text_width(plain, "one two") + 1), "one two|three");
    EXPECT_EQ(lines("one two three", 1), "one|two|three");
    EXPECT_EQ(lines("incomprehensible", 20), "incomprehensible");
    EXPECT_EQ(lines("one\ntwo", 500), "one|two");
    EXPECT_EQ(lines("one two", 0), "one two");
    EXPECT_EQ(lines("昨晚你在哪里我在家", five), "昨晚你在哪|里我在家");
    EXPECT_EQ(lines("昨晚你在哪。我在家", five), "昨晚你在|哪。我在家");  // no line begins with a full stop
    EXPECT_EQ(lines("昨晚你在“家里”", five), "昨晚你在|“家里”");          // … or ends with an opening quote
    EXPECT_EQ(lines("昨晚八点十分我在家", five), "昨晚|八点十分我|在家");    // numbers hold together
    EXPECT_EQ(lines("你昨晚拿T恤了吗", text_width(plain, "你昨晚拿T") + 1), "你昨晚拿|T恤了吗");
    EXPECT_EQ(lines("一二三四五六七八", five), "一二三四五|六七八");          // … unless they are longer than the line
    EXPECT_EQ(lines("昨晚你在哪里？", five), "昨晚你在|哪里？");              // no letter stands alone below
    EXPECT_EQ(lines("昨晚你在哪里？\n昨晚你在哪里？", five), "昨晚你在|哪里？|昨晚你在|哪里？");
    keep_whole({"图书馆"});
    EXPECT_EQ(lines("昨晚你在图书馆看书吗", five), "昨晚你在|图书馆看|书吗");
    keep_whole({});
    EXPECT_EQ(lines("sagt „Nein.“ Aha", text_width(plain, "sagt „Nein.“") + 1), "sagt „Nein.“|Aha");       // in German “ closes
    EXPECT_EQ(lines("Où est-il ?", text_width(plain, "Où est-il") + 1), "Où|est-il ?");
    EXPECT_EQ(lines("at ten. …Tell me", text_width(plain, "at ten. …") + 1), "at ten.|…Tell me");
    EXPECT_EQ(lines("das ist …", text_width(plain, "das ist") + 1), "das|ist …");
    // No line is too wide that could have been broken.
    const std::string story = "Where were you last night? I was at the bar with Reuben, and then we all went home.";
    for (double width = 150; width < 900; width += 37)
        EXPECT_LE(text_width(plain, wrapped(plain, story, width)), width);
}
