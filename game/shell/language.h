// Which language the game speaks, and the short texts of its screens. World scenes and interrogations have files of
// their own; they look at menupoints[option::language], too.
#pragma once

#include <string>
#include <string_view>
#include <vector>

enum language_number { english = 1, french, german, spanish, simplified_chinese, traditional_chinese, turkish,
                       last_language = turkish };

language_number current_language();     // English while the option makes no sense
bool in_chinese();                      // either way of writing it
std::string between_words();            // a blank; Chinese has none …
std::string between_names();            // … but a dot between somebody's names
double title_scale();                   // Chinese titles need to be enlarged: their letters are smaller than the others
std::string_view language_code(language_number l);   // "fr", "zh-Hans": how content names it

void scr_set_default_language();        // the option becomes the language of the system
void scr_change_language_fonts();       // fonts and texts follow the option

// Numbered texts in the language of the moment; what a language lacks stands in English, and an unknown number is "".
// They come from content/words/NAME.tsv: a row a text, its number first, then a column a language.
class text_table {
public:
    explicit text_table(const char* name) : name(name) {}
    const std::string& operator[](int number) const;
    const std::string& in_english(int number) const;
    void read(language_number which);   // faults are told in the log, with file and line

private:
    const char* name;
    std::vector<std::string> texts, english_texts;
};

extern text_table uitext;               // interface.tsv
extern text_table carsubs;              // car_subtitles.tsv
extern text_table policeboy;            // retro_tv.tsv
