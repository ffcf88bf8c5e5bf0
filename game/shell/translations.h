// What people say, in other languages. English stands in place, in the files of a folder; beside them lies a folder a language
// with files of the same names, where each line stands below the English one that it translates:
//
//     scene 22 First steps
//         Here we are. Ten minutes, as I said.
//         = Da sind wir. Zehn Minuten, wie gesagt.
//
// So a line that moves keeps its words, and one that is reworded is heard in English until somebody has looked at it.
#pragma once

#include "game/shell/language.h"

#include <map>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

struct translated_line {
    std::string passage;            // the first two words of its heading: "scene 22"
    std::string english, words;     // no words: it waits for somebody
    std::string remarks;            // rows that begin with #, above it
    std::string file;
    int row = 0;
};

// All of a language, in the order of its files. What is wrong is added to `faults`, with file and row.
std::vector<translated_line> read_translations(const std::string& folder, language_number l, std::vector<std::string>& faults);

// What translators still have to do, in all languages: words for new lines, and a look at those that nobody says any more.
// It is no fault: they come when the English stands.
using said_lines = std::map<std::pair<std::string, std::string>, std::string>;         // by passage and English line: its file
std::vector<std::string> translations_that_wait(const std::string& folder, const said_lines& said);

class translation {
public:
    // In the language of the moment; nullptr where it has no words for this line.
    const std::string* find(const std::string& folder, const std::string& passage, const std::string& english);

private:
    void read(const std::string& folder);

    language_number spoken = english;
    std::string from;
    std::map<std::pair<std::string, std::string>, std::string> lines;
};
