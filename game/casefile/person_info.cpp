#include "game/casefile/person_info.h"

#include "game/shell/language.h"
#include "game/state/state.h"

namespace {

struct facts {
    found_out so_far;

    facts& add(bool known, int text) {
        if (known) so_far.facts.push_back(text);
        return *this;
    }
    facts& either(bool first, int text, int otherwise) { return add(first, text).add(!first, otherwise); }
    operator found_out() const { return so_far; }
};

bool questioned(person_code who) { return state.person(who).questioned() > 0; }
bool mind_cleared(person_code who) { return state.person(who).mind() == 1; }
bool knows(story_flag f) { return state.knowledge[f] == 1; }
bool heard_of(topic::code t) { return state.topic[t] == 1; }            // not while it counts as talked about in an interrogation

bool saw_photo() { return state.item[thing::photograph] == 1 || state.lab[thing::photograph] > 0; }
bool knows_who_is_who() { return (heard_of(topic::five_friends) && knows(knows_seans_last_name)) || saw_photo(); }
bool knows_of_the_couple() {
    const auto told = [](person_code who) { return state.person(who).asked(topic::adam_and_rebecca) == 1; };
    return questioned(adam) || told(alex) || told(olivia) || told(josh);
}
bool visited(story_flag greeting) { return state.knowledge[greeting] > 0; }
bool eliot_was_on_the_street() { return state.eliot_came_by() > 0; }
bool knows_where_sean_lived() { return mind_cleared(sean) || knows(sean_found_dead) || visited(greeted_at_seans_house); }
bool found_sean(person_code who) {
    const int in_cell = state.incellonthursday;
    const bool no_party = in_cell == reuben || in_cell == josh;             // a quiet night, in which Robin lay awake
    return knows(sean_found_dead) && who == (no_party ? robin : in_cell == olivia ? alex : olivia);
}

}  // namespace

found_out::operator std::string() const {
    std::string lines;
    for (int text : facts) lines += uitext[text] + '\n';
    return lines;
}

found_out scr_chi_rebecca() {
    facts f;
    f.add(state.lindafirstfloor[2] == 1 || (heard_of(topic::five_friends) && questioned(sean)), 82);
    f.either(!state.knowledge[sean_found_dead], 83, 84);
    if (knows_of_the_couple()) f.add(true, 86);
    else f.add(knows(knows_adam_is_housemate), 85);
    if (questioned(ken)) f.either(knows_who_is_who(), 88, 87).either(knows_who_is_who(), 90, 89);
    return f.add(saw_photo(), 91)
        .add(heard_of(topic::five_friends) || (saw_photo() && knows(told_of_sean_and_rebecca)), 92)
        .add(saw_photo() && knows(told_of_alex_and_rebecca), 93)
        .add(saw_photo() && knows(told_of_zach_and_rebecca), 94);
}

found_out scr_chi_ken() { return facts().add(true, 95).add(questioned(ken), 96); }

found_out scr_chi_josh() {
    return facts().add(questioned(josh), 97).add(questioned(josh), 98).add(knows(told_of_josh), 99).add(questioned(josh), 100)
        .add(state.person(josh).questioned() > 1, 101);
}

found_out scr_chi_adam() {
    facts f;
    f.add(questioned(adam), 102).either(!state.knowledge[sean_found_dead], 103, 104).add(questioned(adam), 105);
    if (knows_of_the_couple()) return f.add(true, 107);
    return f.add(knows(knows_adam_is_housemate), 106);
}

found_out scr_chi_sean() {
    return facts().add(questioned(sean), 82).add(knows(sean_found_dead), 108).add(knows(told_of_sean), 109)
        .add(heard_of(topic::five_friends) || (saw_photo() && knows(told_of_sean_and_rebecca)), 110)
        .add(knows_where_sean_lived(), 111)
        .add(knows(told_of_sean_and_rebecca), 112).add(knows(told_of_sean_and_alex), 113).add(knows(told_of_sean_and_zach), 114);
}

found_out scr_chi_olivia() {
    return facts().add(questioned(olivia), 115).add(found_sean(olivia), 116).add(questioned(olivia), 117).add(knows_where_sean_lived(), 118);
}

found_out scr_chi_zozi() {
    return facts().add(questioned(zozi), 119).add(heard_of(topic::founders), 120)
        .add(visited(greeted_at_cade_house) || eliot_was_on_the_street(), 121)
        .add(visited(greeted_at_cade_house) || questioned(zozi) || questioned(reuben), 122);
}

found_out scr_chi_eliot() {
    return facts().add(questioned(eliot), 115).add(questioned(eliot), 123)
        .add(visited(greeted_at_cade_house) || eliot_was_on_the_street(), 124);
}

found_out scr_chi_reuben() {
    return facts().add(questioned(reuben), 125).add(questioned(reuben), 126)
        .add(visited(greeted_at_cade_house) || questioned(zozi) || questioned(reuben), 127);
}

found_out scr_chi_paul() {
    facts f;
    f.add(heard_of(topic::founders), 120);
    if (questioned(ken)) f.either(knows_who_is_who(), 129, 128);
    return f.add(visited(greeted_at_goodman_house), 130);
}

found_out scr_chi_robin() {
    facts f;
    f.add(questioned(robin), 131).add(found_sean(robin), 116);
    if (questioned(ken)) f.either(knows_who_is_who(), 133, 132);
    return f.add(visited(greeted_at_goodman_house), 134);
}

found_out scr_chi_benji() {
    return facts().add(questioned(benji), 135).add(visited(greeted_at_suco_house), 136).add(knows(told_of_benji), 137)
        .add(visited(greeted_at_suco_house), 138);
}

found_out scr_chi_alex() {
    return facts().add(questioned(alex), 139).add(found_sean(alex), 116).add(saw_photo() && knows(told_of_alex_and_rebecca), 140)
        .add(knows(told_of_alex_and_zach), 94).add(knows(told_of_sean_and_alex), 141).add(knows(told_of_alex_and_rebecca), 142)
        .add(visited(greeted_at_suco_house), 143);
}

found_out scr_chi_zach() {
    return facts().add(true, 144).add(visited(greeted_at_suco_house), 145).add(knows(told_of_zach_and_rebecca), 112)
        .add(knows(told_of_alex_and_zach), 113).add(saw_photo() && knows(told_of_zach_and_rebecca), 147).add(knows(told_of_sean_and_zach), 148);
}
