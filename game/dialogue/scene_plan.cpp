#include "game/dialogue/scene_plan.h"

#include "engine/rows.h"
#include "game/casefile/cards.h"
#include "game/state/state.h"

#include <algorithm>
#include <fstream>

namespace {

std::map<int, planned_scene> plan;

std::vector<std::string> parts(std::string_view text, std::string_view at) {
    std::vector<std::string> found;
    while (!text.empty()) {
        const auto end = std::min(text.find_first_of(at), text.size());
        if (end) found.emplace_back(text.substr(0, end));
        text.remove_prefix(std::min(end + 1, text.size()));
        while (!text.empty() && text.front() == ' ') text.remove_prefix(1);
    }
    return found;
}

bool may_be_shown(const person_card& c) {
    return c.who == nobody ? state.crimescene[9] != 0 : state.person(c.who).acquaintance() == 2;
}

// "Ken" has the card "qn_ken".
int card_of(std::string name) {
    name[0] = static_cast<char>(std::tolower(name[0]));
    const auto is_his = [&](const person_card& c) { return c.flag == "qn_" + name; };
    const auto found = std::find_if(person_cards.begin(), person_cards.end(), is_his);
    return static_cast<int>(found - person_cards.begin());
}

}  // namespace

std::vector<int> numbers_in(std::string_view text, std::string_view at) {
    std::vector<int> found;
    for (const std::string& word : parts(text, at))
        if (const auto n = number_in<int>(word)) found.push_back(*n);
    return found;
}

void read_scene_plan(const std::string& file) {
    plan.clear();
    std::ifstream in(file);
    std::string row;
    std::getline(in, row);
    while (std::getline(in, row)) {
        auto cells = cells_of(row);
        cells.resize(std::max<std::size_t>(cells.size(), 6));
        const int scene = std::atoi(cells[0].c_str());
        planned_scene& p = plan[scene];
        for (const std::string& group : parts(cells[3], ";")) {
            const auto in_others = group.find(" in ");
            requirement r{numbers_in(group.substr(0, in_others), "|"), {scene}};
            if (in_others != group.npos) r.in_scenes = numbers_in(group.substr(in_others + 4), ",");
            p.holds.push_back(r);
        }
        for (const std::string& lead : parts(cells[4], ";"))           // "10: No"
            p.led_to.push_back({std::atoi(lead.c_str()), lead.substr(lead.find(':') + 2)});
        for (const std::string& person : parts(cells[5], ";")) {       // "Ken 9 25 27"
            const auto name = person.find(' ');
            for (int step : numbers_in(person.substr(name + 1), " ")) p.lines_about.push_back({step, person.substr(0, name)});
        }
    }
}

const std::map<int, planned_scene>& scene_plan() { return plan; }

void scr_world_quickinfocheck(int scene, int step) {
    session.qn = {};
    const auto its = plan.find(scene);
    if (its == plan.end()) return;
    for (const planned_step& line : its->second.lines_about) {
        const int card = card_of(line.why);
        if (line.step == step && card < card_count) session.qn[card] = may_be_shown(person_cards[card]);
    }
}
