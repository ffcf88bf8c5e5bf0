#include "dev/check/case_file.h"

#include "engine/box.h"
#include "engine/draw/typeface.h"
#include "game/casefile/notes.h"
#include "game/common.h"
#include "game/shell/language.h"
#include "game/shell/settings.h"
#include "game/state/state.h"

#include <set>

namespace {

struct written { std::string words; box where; double narrow; };

// Where the letters of each line stand, without the room above and below them.
void add_lines(const mark& m, std::vector<written>& to) {
    const std::string& words = canvas.words(m);
    const double size = font_size(m.letters), ys = m.how.yscale, xs = m.how.xscale;
    const std::string lines = m.wrap > 0 ? wrapped(m.letters, words, m.wrap) : words;
    const double separation = m.separation < 0 ? line_height(m.letters) : m.separation;
    const double high = separation * double(1 + std::count(lines.begin(), lines.end(), '\n'));
    double foot = typeface_of(m.letters).ascent * size - (m.valign == down::middle ? high / 2 : m.valign == down::bottom ? high : 0);
    for (std::size_t from = 0; from <= lines.size(); foot += separation) {
        const std::size_t end = std::min(lines.find('\n', from), lines.size());
        const double wide = xs * text_width(m.letters, std::string_view(lines).substr(from, end - from));
        const double left = m.x - (m.halign == across::centre ? wide / 2 : m.halign == across::right ? wide : 0);
        if (wide > 0) to.push_back({words, {left, m.y + (foot - .7 * size) * ys, left + wide, m.y + (foot + .1 * size) * ys}, xs / ys});
        from = end + 1;
    }
}

constexpr int people_and_places = 23;                           // that can be chosen on the first page

// One more turn shows the next person, place, topic, task, thing in the laboratory …
void know_everything(int turn) {
    state = {};
    state.day = 1 + turn % 5;
    for (person_record& p : state.people) p.questioned() = 2, p.mind() = 1, p.acquaintance() = 2;
    state.knowledge.fill(1), state.topic.fill(1), state.t_unlocked.fill(1);
    const bool early = turn >= people_and_places;                // the same people once more, with what he believes at first
    if (early) state.knowledge[sean_found_dead] = state.knowledge[knows_seans_last_name] = 0;
    state.murder_room() = murder_room::body_is_gone, state.coop = 2, state.blackcatquest = 3, state.lindaquest = 6;
    state.lindafirstfloor[2] = 1;
    state.item[3] = !early;
    state.currentlyincell = turn % person_count;
    state.currenttask = turn % 7;
    state.lab[turn % 18] = lab_work::handed_in;
    state.general_location = turn % 12;
}

std::vector<std::string> look_at(int page) {
    std::vector<written> lines;
    for (const mark& m : canvas.marks())
        if (m.type == mark::text) add_lines(m, lines);

    constexpr double paper_left = 194, paper_right = 1806, paper_bottom = 1070, fold = 862, narrowest = .68;
    const bool both_sides_are_one = page == obj_notes::topics || page == obj_notes::help;
    std::vector<std::string> faults;
    for (std::size_t i = 0; i < lines.size(); ++i) {
        const auto& [words, b, narrow] = lines[i];
        const bool over_fold = !both_sides_are_one && b.top > 275 && b.left < fold && b.right > fold;
        if (b.left < paper_left || b.right > paper_right || b.bottom > paper_bottom) faults.push_back('"' + words + "\" leaves the paper");
        else if (over_fold) faults.push_back('"' + words + "\" runs over the fold");
        else if (narrow < narrowest) faults.push_back('"' + words + "\" is too long for its place");
        for (std::size_t j = 0; j < i; ++j)
            if (lines[j].words != words && lines[j].where.overlaps(b)) faults.push_back('"' + words + "\" lies over \"" + lines[j].words + '"');
    }
    return faults;
}

}  // namespace

std::vector<std::string> check_case_file() {
    constexpr int turns = 2 * people_and_places, topic_count = 31;
    std::set<std::string> faults;
    const int language_before = settings.menupoints[option::language];
    for (int language = english; language <= last_language; ++language) {
        settings.menupoints[option::language] = language;
        scr_change_language_fonts();
        for (int turn = 0; turn < turns; ++turn) {
            know_everything(turn);
            stage.open_empty(1920, 1080, room_notes);
            auto* notes = stage.create<obj_notes>(0, 0, 0);
            for (int page = 0; page < obj_notes::page_count; ++page) {
                notes->page = page;
                notes->pick = page == obj_notes::people ? std::max(4.5, 4. + turn % people_and_places)
                            : page == obj_notes::topics ? 5 + turn % topic_count : 0;
                notes->mo = 0;
                stage.run_frame();
                for (const std::string& f : look_at(page)) faults.insert("case file, " + std::string(language_code(language_number(language))) + ": " + f);
            }
            stage.close();
        }
    }
    settings.menupoints[option::language] = language_before;
    scr_change_language_fonts();
    state = {};
    return {faults.begin(), faults.end()};
}
