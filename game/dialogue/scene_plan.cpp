#include "game/dialogue/scene_plan.h"

#include "engine/rows.h"
#include "game/casefile/cards.h"
#include "game/dialogue/scene_book.h"
#include "game/state/state.h"

#include <algorithm>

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

// "Ken" has the card "qn_ken".
int card_of(std::string name) {
    name[0] = static_cast<char>(std::tolower(name[0]));
    const auto is_his = [&](const person_card& c) { return c.flag == "qn_" + name; };
    const auto found = std::find_if(person_cards.begin(), person_cards.end(), is_his);
    return static_cast<int>(found - person_cards.begin());
}

int number(std::string_view word) {
    const auto n = number_in<int>(word);
    if (!n || *n < 0) throw wrong_row{"here a number is missing: \"" + std::string(word) + '"'};
    return *n;
}

std::vector<int> numbers(std::string_view text, std::string_view between) {
    std::vector<int> found;
    for (const std::string& word : parts(text, between)) found.push_back(number(word));
    return found;
}

// "332|333", "111 in 9,10"
requirement requirement_of(const std::string& group, int scene) {
    const auto in_others = group.find(" in ");
    requirement r{numbers(group.substr(0, in_others), "|"), {scene}};
    if (in_others != group.npos) r.in_scenes = numbers(group.substr(in_others + 4), ",");
    return r;
}

// "10: No"
planned_step lead_of(const std::string& text) {
    const auto colon = text.find(": ");
    if (colon == text.npos || colon + 2 == text.size()) throw wrong_row{"it isn't told who leads to " + text};
    return {number(text.substr(0, colon)), text.substr(colon + 2)};
}

void read_row(std::vector<std::string> cells, int row) {
    cells.resize(std::max<std::size_t>(cells.size(), 6));
    const int scene = number(cells[0]);
    planned_scene p{.row = row, .place = cells[1], .begins = cells[2]};
    for (const std::string& group : parts(cells[3], ";")) p.holds.push_back(requirement_of(group, scene));
    for (const std::string& lead : parts(cells[4], ";")) p.led_to.push_back(lead_of(lead));
    for (const std::string& person : parts(cells[5], ";")) {       // "Ken 9 25 27"
        const auto name = std::min(person.find(' '), person.size());
        const std::string who = person.substr(0, name);
        if (card_of(who) == card_count) throw wrong_row{"nobody has a card by the name " + who};
        for (int step : numbers(person.substr(name), " ")) p.lines_about.push_back({step, who});
    }
    if (!plan.emplace(scene, p).second) throw wrong_row{"scene " + std::to_string(scene) + " is there twice"};
}

}  // namespace

std::vector<std::string> read_scene_plan(const std::string& file) {
    plan.clear();
    std::vector<std::string> faults;
    read_table(file, faults, [](const auto& cells, int row) { read_row(cells, row); });
    return faults;
}

const std::map<int, planned_scene>& scene_plan() {
    all_scenes();                                       // the plan is read with them
    return plan;
}

void scr_world_quickinfocheck(int scene, int step) {
    const auto planned = plan.find(scene);
    const auto is_about = [&](int card) {
        if (is_named_in(step_of(scene, step).text, person_cards[card])) return true;
        const auto speaks_of_him = [&](const planned_step& line) { return line.step == step && card_of(line.why) == card; };
        return planned != plan.end() && std::ranges::any_of(planned->second.lines_about, speaks_of_him);
    };
    for (int card = 0; card < card_count; ++card) session.qn[card] = is_about(card) && may_be_shown(person_cards[card]);
}
