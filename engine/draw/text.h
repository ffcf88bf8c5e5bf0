// Letters: which fonts there are and how much room a text takes. Texts are UTF-8 and counted in characters.
#pragma once

#include <string>
#include <string_view>
#include <vector>

struct font {
    int index = -1;
    constexpr explicit operator bool() const { return index >= 0; }
    friend constexpr bool operator==(font, font) = default;
};

// Families in order of preference; what one lacks, the next one draws. Asking for the same again gives the same font.
font make_font(const std::vector<std::string>& families, double pixel_size);
double font_size(font f);
double line_height(font f);                                   // from one line to the next

double text_width(font f, std::string_view text);             // of its widest line
double text_height(font f, std::string_view text);
// Broken at spaces so that no line is wider than `width`; Chinese breaks anywhere but within numbers and the words kept whole.
// separation -1: the font's own.
std::string wrapped(font f, std::string_view text, double width);
double wrapped_height(font f, std::string_view text, double width, double separation = -1);
void keep_whole(const std::vector<std::string>& words);       // from now on, instead of those before: Chinese names

// Characters, not bytes. Damaged bytes count as one character each.
int characters(std::string_view text);
std::string first_characters(std::string_view text, int n);
std::string characters_from(std::string_view text, int from, int n);
char32_t next_character(std::string_view text, std::size_t& at);
