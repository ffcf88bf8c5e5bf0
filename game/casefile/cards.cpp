#include "game/casefile/cards.h"

#include "game/shell/language.h"
#include "game/state/state.h"

#include <algorithm>

namespace {
enum { yellow = 1, cyan, red, purple };
constexpr int level_1 = 150, level_2 = 151, level_3 = 152, level_4 = 153;

int last_name_on(const person_card& c) {
    const int real_name = 75;
    const bool goes_by_another = c.who == sean && state.knowledge[knows_seans_last_name] == 1;
    return goes_by_another ? real_name : c.last_name;
}
}  // namespace

const std::array<person_card, card_count> person_cards{{
    {"qn_rebecca", nobody, 67, 79, 31, {}, scr_chi_rebecca, 53, 67},
    {"qn_ken", ken, 54, 71, 0, {}, scr_chi_ken, 1, 54},
    {"qn_josh", josh, 69, 72, 14, {}, scr_chi_josh, 41, 48},
    {"qn_adam", adam, 43, 73, 12, {}, scr_chi_adam, 45, 43},
    {"qn_sean", sean, 55, 74, 16, {{red, level_2}, {purple, level_1}}, scr_chi_sean, 49, 55},
    {"qn_olivia", olivia, 44, 76, 18, {{cyan, level_3}, {red, level_1}}, scr_chi_olivia, 25, 44},
    {"qn_zozi", zozi, 68, 77, 26, {{yellow, level_2}, {red, level_2}}, scr_chi_zozi, 37, 45},
    {"qn_eliot", eliot, 46, 77, 20, {{cyan, level_4}, {purple, level_2}}, scr_chi_eliot, 33, 46},
    {"qn_reuben", reuben, 47, 78, 22, {{yellow, level_4}, {cyan, level_2}}, scr_chi_reuben, 5, 47},
    {"qn_paul", paul, 50, 79, 24, {{red, level_4}, {yellow, level_2}}, scr_chi_paul, 29, 50},
    {"qn_robin", robin, 49, 79, 10, {}, scr_chi_robin, 21, 49},
    {"qn_benji", benji, 51, 80, 8, {{purple, level_2}, {yellow, level_2}}, scr_chi_benji, 17, 51},
    {"qn_alex", alex, 52, 75, 4, {}, scr_chi_alex, 13, 52},
    {"qn_zach", zach, 70, 80, 2, {{purple, level_2}, {cyan, level_2}}, scr_chi_zach, 9, 53},
}};

std::string name_on(const person_card& c) { return uitext[c.first_name] + between_names() + uitext[last_name_on(c)]; }
std::string latin_name_on(const person_card& c) { return uitext.in_english(c.first_name) + ' ' + uitext.in_english(last_name_on(c)); }

int portrait_on(const person_card& c) {
    if (c.who == nobody) {
        const bool remembered = state.person(sean).mind() == 1 || state.person(olivia).mind() == 1 ||
                                state.blackcatquest == black_cat::mind_is_seen || state.coop == coop::mind_is_seen;
        return remembered ? c.portrait - 1 : c.portrait;
    }
    const bool other_look = (c.who == zozi && state.knowledge[met_zozi_with_glasses]) || (c.who == alex && state.knowledge[met_alex_in_towel]);
    return c.portrait + 2 * other_look + (state.currentlyincell == c.who);
}

bool may_be_shown(const person_card& c) {
    return c.who == nobody ? state.murder_room() != murder_room::not_seen : state.person(c.who).acquaintance() == acquaintance::met;
}

bool is_named_in(std::string_view line, const person_card& c) {
    std::string name(c.who == nobody ? "rebecca" : person_table[c.who].name);
    name[0] = static_cast<char>(std::toupper(static_cast<unsigned char>(name[0])));
    for (std::size_t at = 0; (at = line.find(name, at)) != line.npos; at += name.size())
        if (const std::size_t end = at + name.size(); end == line.size() || !std::islower(static_cast<unsigned char>(line[end]))) return true;
    return false;
}

const person_card* card_of_person(int who) {
    const auto* found = std::find_if(person_cards.begin(), person_cards.end(), [=](const person_card& c) { return c.who == who; });
    return found == person_cards.end() ? nullptr : found;
}
