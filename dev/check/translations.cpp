// translations FOLDER: lays the translators' files out anew (game/shell/translations.h tells how they read). They follow the
// English ones: what waits for its words has an empty "=". A translation whose English has been reworded stands below the new
// line, under a remark, until somebody takes it over or away.
#include "game/content.h"
#include "game/dialogue/scene_book.h"
#include "game/interrogation/graph/talk_book.h"
#include "game/interrogation/graph/talk_check.h"
#include "game/shell/translations.h"

#include <algorithm>
#include <cstdio>
#include <cstring>
#include <filesystem>
#include <fstream>
#include <map>
#include <sstream>

void name_all_content();

namespace {

constexpr const char* reworded = "# This was said before:\n";

struct passage { std::string name, title; std::vector<std::string> lines; };
using english_files = std::map<std::string, std::map<int, passage>>;       // by name and row

english_files english_scenes() {
    english_files files;
    for (const auto& [scene, s] : all_scenes()) {
        passage p{passage_of(scene), s.title, {}};
        for (const scene_step& step : s.steps)
            if (!step.text.empty() && !std::count(p.lines.begin(), p.lines.end(), step.text)) p.lines.push_back(step.text);
        if (!p.lines.empty()) files[std::filesystem::path(s.file).filename()][s.row] = p;
    }
    return files;
}

english_files english_talks() {
    english_files files;
    for (int number : talk_lines()) {
        const talk_line& l = line_of_talk(number);
        const talk_passage& its = talk_passages()[l.passage];
        passage& p = files[std::filesystem::path(its.file).filename()][its.row];
        p.name = heading_of(its), p.title = its.title;
        for (int thought = 0; thought <= (l.who == talk_line::choice); ++thought) {
            const std::string words = words_of_talk(number, thought);
            const bool written = !words.empty() && words.front() != '[';
            if (written && !std::count(p.lines.begin(), p.lines.end(), words)) p.lines.push_back(words);
        }
    }
    return files;
}

std::string as_written(std::string text) {
    for (std::size_t at = 0; (at = text.find('\n', at)) != text.npos;) text.replace(at, 1, "\\n");
    return text;
}

class translators_file {
public:
    translators_file(const std::string& path, std::vector<translated_line>& old) : out(path), old(old) {}
    int waiting = 0;

    void write(const passage& p) {
        out << (begun ? "\n" : "") << p.name << ' ' << p.title << '\n';
        begun = true;
        auto next = first_of(p);
        for (const std::string& line : p.lines) {
            const auto found = std::find_if(old.begin(), old.end(), [&](auto& l) { return l.passage == p.name && l.english == line; });
            if (found == old.end()) {
                write({.english = line}), ++waiting;
                continue;
            }
            for (; next < found; ++next) write_if_reworded(*next, p);
            next = std::max(next, found + 1);
            if (const auto at = found->remarks.find(reworded); at != found->remarks.npos) found->remarks.erase(at, std::strlen(reworded));
            write(*found);
            waiting += found->words.empty();
        }
        for (; next != old.end() && next->passage == p.name; ++next) write_if_reworded(*next, p);
    }

private:
    std::vector<translated_line>::iterator first_of(const passage& p) {
        return std::find_if(old.begin(), old.end(), [&](auto& l) { return l.passage == p.name; });
    }

    void write_if_reworded(translated_line l, const passage& p) {
        if (l.passage != p.name || l.words.empty() || std::count(p.lines.begin(), p.lines.end(), l.english)) return;
        if (l.remarks.find(reworded) == l.remarks.npos) l.remarks += reworded;
        write(l);
    }

    void write(const translated_line& l) {
        std::istringstream remarks(l.remarks);
        for (std::string remark; std::getline(remarks, remark);) out << "    " << remark << '\n';
        out << "    " << as_written(l.english) << "\n    =" << (l.words.empty() ? "" : " ") << as_written(l.words) << '\n';
    }

    std::ofstream out;
    std::vector<translated_line>& old;
    bool begun = false;
};

// The files of one language beside the English ones. Returns how many lines wait.
int lay_out(const std::string& folder, const english_files& files, language_number l, std::vector<std::string>& faults) {
    auto old = read_translations(folder, l, faults);
    if (!faults.empty()) return 0;
    const std::string beside = folder + '/' + std::string(language_code(l));
    std::filesystem::create_directories(beside);
    int waiting = 0;
    for (const auto& [name, passages] : files) {
        translators_file file(beside + '/' + name, old);
        for (const auto& [row, p] : passages) file.write(p);
        waiting += file.waiting;
    }
    return waiting;
}

}  // namespace

int main(int argc, char** argv) {
    const std::string content = argc > 1 ? argv[1] : "content", scenes = content + "/scenes", talks = content + "/interrogations";
    name_all_content();
    std::vector<std::string> faults = read_content(content);
    for (const std::string& fault : read_scenes(scenes)) faults.push_back(fault);
    for (const std::string& fault : read_talks(talks)) faults.push_back(fault);
    const english_files said = english_scenes(), asked = english_talks();
    for (int l = french; l <= last_language && faults.empty(); ++l) {
        const int waiting = lay_out(scenes, said, language_number(l), faults) + lay_out(talks, asked, language_number(l), faults);
        std::printf("%s: %d lines wait\n", std::string(language_code(language_number(l))).c_str(), waiting);
    }
    for (const std::string& fault : faults) std::printf("%s\n", fault.c_str());
    return faults.empty() ? 0 : 1;
}
