#include "game/world/characters/looks.h"

#include "game/state/state.h"

namespace {

constexpr std::array<look_facts, look_of::last + 1> looks{{
    {},
    {.who = ken, .turns = true, .refusal = 674},
    {.turns = true},                                                                    // Ken in his dreams
    {.who = josh, .turns = true, .refusal = 251},
    {.who = adam, .talks_from = look_facts::left},
    {.who = zozi, .turns = true, .refusal = 675},
    {.who = zozi, .turns = true, .refusal = 675},                                       // after Sean's death
    {.who = eliot, .turns = true, .refusal = 320},
    {.who = olivia, .turns = true, .refusal = 676},
    {.who = olivia, .turns = true, .refusal = 676},                                     // crying
    {.who = sean, .talks_from = look_facts::left, .refusal = 344, .treads = false},     // at home
    {.who = sean, .talks_from = look_facts::right, .refusal = 344, .treads = false},    // in the gift shop
    {.who = josh, .talks_from = look_facts::right, .refusal = 251},                     // in his caravan
    {.who = robin, .turns = true},
    {.who = paul, .talks_from = look_facts::left, .treads = false},
    {.who = benji, .turns = true, .refusal = 421},
    {.who = alex},
    {.who = alex, .talks_from = look_facts::right},                                     // smoking
    {.who = zach, .refusal = 499},
    {.who = reuben, .refusal = 605},
    {.who = sean, .talks_from = look_facts::left, .refusal = 344, .treads = false},
    {.who = josh, .talks_from = look_facts::left, .treads = false},                     // in the bar
    {.who = alex, .talks_from = look_facts::left, .treads = false},                     // in the bar
}};

const look_facts& row(int character) {
    return looks[character > 0 && character <= look_of::last ? character : 0];
}

}  // namespace

const look_facts& facts_of(const obj_npc& p) { return row(p.character); }
person_code person_of_look(int character) { return row(character).who; }

person_record& record_of(const obj_npc& p) { return state.person(facts_of(p).who); }

bool only_talks(const obj_npc& p) { return facts_of(p).who != nobody && record_of(p).questioned() < 1; }
int refusal_of(const obj_npc& p) {
    const look_facts& his = facts_of(p);
    const bool for_his_father = his.who == zach && state.person(benji).cooperation() <= speaks_no_more;
    return for_his_father || record_of(p).cooperation() <= speaks_no_more ? his.refusal : -1;
}
bool mind_is_cleared(const obj_npc& p) { return record_of(p).mind() == 1; }
bool has_news(const obj_npc& p) {
    const bool not_asked_about_sean = record_of(p).questioned() == 1 && state.knowledge[sean_found_dead];
    return only_talks(p) || (not_asked_about_sean && facts_of(p).who != ken);
}
