#include "engine/draw/text.h"

#include "engine/draw/typeface.h"

#include <algorithm>
#include <cctype>
#include <unordered_map>

namespace {

struct known_font {
    std::vector<std::string> families;
    double size = 0;
    typeface* face = nullptr;
};
std::vector<known_font> fonts;

const known_font& known(font f) {
    if (fonts.empty()) make_font({"sans"}, 24);
    return fonts[f && f.index < static_cast<int>(fonts.size()) ? f.index : 0];
}

bool is_wide(char32_t c) {   // Chinese letters and signs, which part anywhere
    return (c >= 0x2e80 && c < 0xa000) || (c >= 0xf900 && c < 0xfb00) || (c >= 0xff00 && c < 0xfff0) || c >= 0x20000;
}
bool never_first(char32_t c) {
    const bool is_chinese_letter = c >= 0x3100 && c < 0xa000;       // they are many, and none is a mark
    return !is_chinese_letter && std::u32string_view(U"!?:;%».,)。，、！？：；”’）》」』…·・").find(c) != std::u32string_view::npos;
}
// "…and then": three dots that open a sentence, unlike those behind a word.
bool begins_word(char32_t c, std::string_view rest) {
    if (c != U'…' || rest.empty()) return false;
    std::size_t at = 0;
    const char32_t next = next_character(rest, at);
    return next < 0x80 ? std::isalnum(static_cast<int>(next)) : next > 0xa0 && next < 0x2000 && !never_first(next);
}
bool never_last(char32_t c) { return std::u32string_view(U"«(“‘（《「『").find(c) != std::u32string_view::npos; }

// Among Chinese letters: numbers, and with them hours and days ("四点五十二分", "星期二"); Latin letters and what they go with ("T恤").
bool hold_together(char32_t a, char32_t b) {
    const auto is_latin = [](char32_t c) { return c < 0x80 && std::isalnum(static_cast<int>(c)); };
    const auto counts = [](char32_t c) {
        return std::u32string_view(U"零〇一二两兩三四五六七八九十百千万萬半点點分刻时時钟鐘星期日").find(c) != std::u32string_view::npos;
    };
    return (is_latin(a) && !never_last(b)) || (counts(a) && counts(b));
}

// "S·V": the dot parts names, but not an initial from what follows.
bool behind_initial(char32_t a, char32_t dot) {
    return (dot == U'·' || dot == U'・') && a < 0x80 && std::isalpha(static_cast<int>(a));
}

std::unordered_multimap<char32_t, std::string> whole_words;      // by their first letter

std::size_t length_of_whole_word(char32_t first, std::string_view text) {
    std::size_t longest = 0;
    for (auto [word, end] = whole_words.equal_range(first); word != end; ++word)
        if (text.starts_with(word->second)) longest = std::max(longest, word->second.size());
    return longest;
}

// Where its last letter begins, whatever marks follow.
std::size_t last_letter(std::string_view text) {
    std::size_t from = text.size();
    for (char32_t c = U'.'; from > 0 && never_first(c);) {
        do --from; while (from > 0 && (text[from] & 0xc0) == 0x80);
        std::size_t at = from;
        c = next_character(text, at);
    }
    return from;
}

double height_of_lines(font f, std::string_view text, double separation) {
    if (text.empty()) return 0;
    return double(1 + std::count(text.begin(), text.end(), '\n')) * (separation < 0 ? line_height(f) : separation);
}

}  // namespace

font make_font(const std::vector<std::string>& families, double pixel_size) {
    auto same = std::find_if(fonts.begin(), fonts.end(),
                             [&](auto& f) { return f.size == pixel_size && f.families == families; });
    if (same == fonts.end()) same = fonts.insert(fonts.end(), {families, pixel_size, &typeface_of(families)});
    return {static_cast<int>(same - fonts.begin())};
}

typeface& typeface_of(font f) { return *known(f).face; }
double font_size(font f) { return known(f).size; }
double line_height(font f) { return known(f).size * known(f).face->line_height; }

double text_width(font f, std::string_view text) {
    const known_font& k = known(f);
    double widest = 0, line = 0;
    for (std::size_t at = 0; at < text.size();) {
        char32_t c = next_character(text, at);
        if (c == '\n') line = 0;
        else widest = std::max(widest, line += k.face->advance(c));
    }
    return widest * k.size;
}

double text_height(font f, std::string_view text) { return height_of_lines(f, text, -1); }

double wrapped_height(font f, std::string_view text, double width, double separation) {
    return height_of_lines(f, wrapped(f, text, width), separation);
}

void keep_whole(const std::vector<std::string>& words) {
    whole_words.clear();
    for (const std::string& word : words)
        if (std::size_t at = 0; !word.empty()) whole_words.emplace(next_character(word, at), word);
}

std::string wrapped(font f, std::string_view text, double width) {
    const known_font& k = known(f);
    if (!(width > 0)) return std::string(text);
    const double room = width / k.size + 1e-9;
    std::string out;
    out.reserve(text.size() + 8);
    double line = 0;                                    // up to here
    std::size_t gap = std::string::npos;                // the last place in `out` where this line may end
    double up_to_gap = 0;                               // … and the line's width there
    char32_t last = '\n', before_last = '\n';
    int low_quotes = 0;                                 // German: where „ has opened, “ closes
    std::size_t whole_until = 0;                        // where in `text` a word ends that is kept whole
    const auto last_letter_from = [text](std::size_t at) { return last_letter(text.substr(0, text.find('\n', at))); };
    std::size_t never_alone = last_letter_from(0);      // it takes another one along to the next line

    for (std::size_t at = 0; at < text.size();) {
        std::size_t from = at;
        const char32_t letter = next_character(text, at);
        char32_t c = letter;
        if (c == U'„' || c == U'‚') ++low_quotes;
        else if (low_quotes && (c == U'“' || c == U'‘')) --low_quotes, c = U'”';
        if (c == '\n') {
            line = 0, gap = std::string::npos, never_alone = last_letter_from(at);
        } else {
            const double wide = k.face->advance(letter);
            if (last == ' ' && c != ' ' && (!never_first(c) || begins_word(c, text.substr(at))) && !never_last(before_last))
                gap = out.size() - 1, up_to_gap = line;
            else if (last != ' ' && last != '\n' && (is_wide(c) || is_wide(last)) && c != ' ' && !never_first(c) &&
                     !never_last(last) && !behind_initial(before_last, last) &&
                     ((gap == std::string::npos && line + wide > room) ||           // a word longer than the line parts after all
                      (from >= whole_until && from != never_alone && !hold_together(last, c))))
                gap = out.size(), up_to_gap = line;
            if (from >= whole_until && is_wide(c)) whole_until = from + length_of_whole_word(c, text.substr(from));
            line += wide;
            if (line > room && c != ' ' && gap != std::string::npos) {
                if (gap < out.size() && out[gap] == ' ') out[gap] = '\n';
                else out.insert(gap, 1, '\n');
                line -= up_to_gap;
                gap = std::string::npos;
            }
        }
        out.append(text, from, at - from);
        before_last = last, last = c;
    }
    return out;
}

// --- characters -----------------------------------------------------------------------------------------------------

char32_t next_character(std::string_view text, std::size_t& at) {
    constexpr char32_t damaged = 0xfffd;
    auto first = static_cast<unsigned char>(text[at++]);
    if (first < 0x80) return first;
    int more = first >= 0xf0 && first < 0xf5   ? 3
               : first >= 0xe0 && first < 0xf0 ? 2
               : first >= 0xc2 && first < 0xe0 ? 1
                                               : 0;
    if (!more || at + more > text.size()) return damaged;
    char32_t c = first & (0x3f >> more);
    for (int i = 0; i < more; ++i) {
        auto next = static_cast<unsigned char>(text[at + i]);
        if ((next & 0xc0) != 0x80) return damaged;
        c = c << 6 | (next & 0x3f);
    }
    constexpr char32_t least[] = {0, 0x80, 0x800, 0x10000};
    if (c < least[more] || c > 0x10ffff || (c >= 0xd800 && c < 0xe000)) return damaged;
    at += more;
    return c;
}

int characters(std::string_view text) {
    int n = 0;
    for (std::size_t at = 0; at < text.size(); ++n) next_character(text, at);
    return n;
}

std::string characters_from(std::string_view text, int from, int n) {
    std::size_t at = 0;
    for (; from > 0 && at < text.size(); --from) next_character(text, at);
    std::size_t start = at;
    for (; n > 0 && at < text.size(); --n) next_character(text, at);
    return std::string(text.substr(start, at - start));
}

std::string first_characters(std::string_view text, int n) { return characters_from(text, 0, n); }
