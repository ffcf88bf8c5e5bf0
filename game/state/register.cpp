#include "game/state/register.h"

#include "engine/rows.h"

#include <cmath>

game_state state;
game_session session;

namespace {
template <class row> constexpr int last_of = static_cast<int>(std::tuple_size_v<std::remove_reference_t<row>>) - 1;
template <auto field>
constexpr numbered_row array{[](game_state& s) { return (s.*field).data(); }, last_of<decltype(std::declval<game_state>().*field)>};
template <int code>
constexpr numbered_row person{[](game_state& s) { return s.people[code].entry.data(); }, last_of<decltype(person_record::entry)>};

constexpr state_entry entries[] = {
    {.name = "log_inspectioncount", .one = &game_state::log_inspectioncount},
    {.name = "explorationcount", .one = &game_state::explorationcount, .least = 0, .most = 21},
    {.name = "explored", .many = array<&game_state::explored>, .least = 0, .most = 11},
    {.name = "coop", .one = &game_state::coop},
    {.name = "blackcatquest", .one = &game_state::blackcatquest},
    {.name = "hostnode", .one = &game_state::hostnode, .least = 0, .most = 99},
    {.name = "hostdir", .one = &game_state::hostdir},
    {.name = "marry", .one = &game_state::marry, .least = 0, .most = 3},
    {.name = "marrylock", .one = &game_state::marrylock},
    {.name = "countdown", .one = &game_state::countdown},
    {.name = "freeretry", .one = &game_state::freeretry, .fresh = 1, .missing = 1},
    {.name = "dreams", .one = &game_state::dreams, .least = 0, .most = 2},
    {.name = "outdoors", .one = &game_state::outdoors},
    {.name = "farbe1level", .one = &game_state::farbe1level, .fresh = 2, .missing = 2, .least = 2, .most = 6},
    {.name = "farbe2level", .one = &game_state::farbe2level, .fresh = 2, .missing = 2, .least = 2, .most = 6},
    {.name = "farbe3level", .one = &game_state::farbe3level, .fresh = 2, .missing = 2, .least = 2, .most = 6},
    {.name = "farbe4level", .one = &game_state::farbe4level, .fresh = 2, .missing = 2, .least = 2, .most = 6},
    {.name = "general_location", .one = &game_state::general_location, .missing = 2, .least = 0, .most = 11},
    {.name = "currentlyincell", .one = &game_state::currentlyincell, .fresh = -1, .missing = 2, .least = -1, .most = 12},
    {.name = "incellonthursday", .one = &game_state::incellonthursday, .fresh = -1, .missing = 2, .least = -1, .most = 12},
    {.name = "currentlyarresting", .one = &game_state::currentlyarresting, .fresh = -1, .missing = 2, .least = -1, .most = 12},
    {.name = "day", .one = &game_state::day, .missing = 2, .least = 0, .most = 6},
    {.name = "dayshold", .one = &game_state::dayshold, .missing = 2},
    {.name = "olivia_crying", .one = &game_state::olivia_crying, .fresh = 1, .missing = 2},
    {.name = "recent_encounter", .many = array<&game_state::recent_encounter>, .least = 0, .most = 9},
    {.name = "knowledge", .many = array<&game_state::knowledge>, .last = 1, .least = 0, .most = 9},
    {.name = "knowledge", .many = array<&game_state::knowledge>, .first = 3, .least = 0, .most = 9},
    {.name = "char_ken", .many = person<0>},
    {.name = "char_sean", .many = person<1>},
    {.name = "char_zozi", .many = person<2>},
    {.name = "char_eliot", .many = person<3>},
    {.name = "char_paul", .many = person<4>},
    {.name = "char_robin", .many = person<5>},
    {.name = "char_adam", .many = person<6>},
    {.name = "char_benji", .many = person<7>},
    {.name = "char_alex", .many = person<8>},
    {.name = "char_zach", .many = person<9>},
    {.name = "char_reuben", .many = person<10>},
    {.name = "char_olivia", .many = person<11>},
    {.name = "char_josh", .many = person<12>},
    {.name = "alex_towel", .one = &game_state::alex_towel},
    {.name = "interrogate_person", .one = &game_state::interrogate_person, .missing = -1, .least = -1, .most = 13},
    {.name = "crimescene", .many = array<&game_state::crimescene>, .first = 1},
    {.name = "gabesroom", .many = array<&game_state::gabesroom>},
    {.name = "eliotsroom", .many = array<&game_state::eliotsroom>},
    {.name = "reubensroom", .many = array<&game_state::reubensroom>},
    {.name = "gabegroundfloor", .many = array<&game_state::gabegroundfloor>, .first = 3},
    {.name = "lindafirstfloor", .many = array<&game_state::lindafirstfloor>},
    {.name = "rebeccabath", .many = array<&game_state::rebeccabath>},
    {.name = "rebeccaroom1", .many = array<&game_state::rebeccaroom1>},
    {.name = "hostellobby", .many = array<&game_state::hostellobby>},
    {.name = "hostelbedroom", .many = array<&game_state::hostelbedroom>},
    {.name = "hostelkitchen", .many = array<&game_state::hostelkitchen>},
    {.name = "hosteltoilets", .many = array<&game_state::hosteltoilets>},
    {.name = "hostelstaffroom", .many = array<&game_state::hostelstaffroom>},
    {.name = "hostelfirstfloor", .many = array<&game_state::hostelfirstfloor>},
    {.name = "hostelbathhallway", .many = array<&game_state::hostelbathhallway>},
    {.name = "seanhousegroundfloor", .many = array<&game_state::seanhousegroundfloor>},
    {.name = "seanhousefirstfloor", .many = array<&game_state::seanhousefirstfloor>},
    {.name = "seanhousebedroom", .many = array<&game_state::seanhousebedroom>},
    {.name = "seanhousebathroom", .many = array<&game_state::seanhousebathroom>},
    {.name = "seanhousekitchen", .many = array<&game_state::seanhousekitchen>},
    {.name = "cadehousegroundfloor", .many = array<&game_state::cadehousegroundfloor>},
    {.name = "cadehousefirstfloor", .many = array<&game_state::cadehousefirstfloor>},
    {.name = "cadehousebathroom", .many = array<&game_state::cadehousebathroom>},
    {.name = "rebecca_garden", .many = array<&game_state::rebecca_garden>},
    {.name = "bar", .many = array<&game_state::bar>},
    {.name = "treehouse", .many = array<&game_state::treehouse>},
    {.name = "clearing", .many = array<&game_state::clearing>},
    {.name = "cliff", .many = array<&game_state::cliff>},
    {.name = "overlook", .many = array<&game_state::overlook>},
    {.name = "giftshop", .many = array<&game_state::giftshop>},
    {.name = "goodmangroundfloor", .many = array<&game_state::goodmangroundfloor>},
    {.name = "goodmanbathroom", .many = array<&game_state::goodmanbathroom>},
    {.name = "goodmanbedroom", .many = array<&game_state::goodmanbedroom>},
    {.name = "sucohouseguestbathroom", .many = array<&game_state::sucohouseguestbathroom>},
    {.name = "sucohousebathroom", .many = array<&game_state::sucohousebathroom>},
    {.name = "sucohousegarden", .many = array<&game_state::sucohousegarden>},
    {.name = "sucohousekitchen", .many = array<&game_state::sucohousekitchen>},
    {.name = "sucohousefirstfloor", .many = array<&game_state::sucohousefirstfloor>},
    {.name = "sucohousegroundfloor", .many = array<&game_state::sucohousegroundfloor>},
    {.name = "sucohousealexroom", .many = array<&game_state::sucohousealexroom>},
    {.name = "sucohousebenjiroom", .many = array<&game_state::sucohousebenjiroom>},
    {.name = "sucohousezachroom", .many = array<&game_state::sucohousezachroom>},
    {.name = "caravan", .many = array<&game_state::caravan>},
    {.name = "policestation", .many = array<&game_state::policestation>, .first = 1},
    {.name = "streets", .many = array<&game_state::streets>},
    {.name = "notes", .many = array<&game_state::notes>, .least = 0, .most = 99},
    {.name = "doors", .many = array<&game_state::doors>, .first = 1, .least = 0, .most = 22},
    {.name = "checkpoint", .one = &game_state::checkpoint},
    {.name = "item", .many = array<&game_state::item>, .least = 0, .most = 2},
    {.name = "lab", .many = array<&game_state::lab>, .least = 0, .most = 4},
    {.name = "iteminlab", .one = &game_state::iteminlab, .fresh = -1, .missing = -1},
    {.name = "labprogress", .one = &game_state::labprogress},
    {.name = "chooseforlab", .one = &game_state::chooseforlab},
    {.name = "topic", .many = array<&game_state::topic>, .first = 1, .least = 0, .most = 2},
    {.name = "tutorial", .many = array<&game_state::tutorial>, .last = 0},
    {.name = "tutorial", .many = array<&game_state::tutorial>, .first = 2},
    {.name = "t_unlocked", .many = array<&game_state::t_unlocked>},
    {.name = "inspectionlocked", .one = &game_state::inspectionlocked, .fresh = 1},
    {.name = "time", .real = &game_state::time, .fresh = 48, .least = -1000, .most = 1000},
    {.name = "lindarecap", .many = array<&game_state::lindarecap>, .last = 0, .fresh = 1, .least = 0, .most = 99},
    {.name = "lindarecap", .many = array<&game_state::lindarecap>, .first = 1, .least = 0, .most = 99},
    {.name = "currenttask", .one = &game_state::currenttask, .fresh = -1, .least = -1, .most = 7},
    {.name = "lindatask", .many = array<&game_state::lindatask>, .least = 0, .most = 9},
    {.name = "lindatasktalk", .one = &game_state::lindatasktalk},
    {.name = "lindasurftraining", .one = &game_state::lindasurftraining},
    {.name = "lindaquest", .one = &game_state::lindaquest, .least = 0, .most = 6},
    {.name = "lindaopen", .one = &game_state::lindaopen, .least = 0, .most = 999},
    {.name = "lindaincell", .one = &game_state::lindaincell, .fresh = -1, .missing = -1, .least = -1, .most = 12},
    {.name = "fq_score", .one = &game_state::fq_score},
    {.name = "lastnotespage", .one = &game_state::lastnotespage},
};

constexpr state_entry scene_entries[] = {
    {.name = "ci_x", .real = &game_state::ci_x, .least = -1e5, .most = 1e5},
    {.name = "ci_y", .real = &game_state::ci_y, .least = -1e5, .most = 1e5},
    {.name = "itemsize", .real = &game_state::itemsize, .least = 0, .most = 100},
    {.name = "wait", .one = &game_state::wait, .least = 0, .most = 1},
};

constexpr state_entry interrogation_entries[] = {
    {.name = "tension", .real = &game_state::tension, .least = -1, .most = 2},
    {.name = "tensionswitch", .one = &game_state::tensionswitch, .least = 0, .most = 3},
    {.name = "mode", .one = &game_state::mode, .least = 0, .most = 3},
    {.name = "modepop", .real = &game_state::modepop, .least = -1, .most = 1},
    {.name = "qv_animation", .one = &game_state::qv_animation, .least = 0, .most = 10},
    {.name = "qv_image_index", .real = &game_state::qv_image_index, .least = 0, .most = 1000},
    {.name = "target_animation", .one = &game_state::target_animation, .least = 0, .most = 10},
    {.name = "target_image_index", .real = &game_state::target_image_index, .least = 0, .most = 1000},
    {.name = "interdialoge_id", .one = &game_state::interdialoge_id, .least = 0, .most = 99999},
    {.name = "portraits", .one = &game_state::portraits, .least = 0, .most = 2},
    {.name = "animation_timer", .real = &game_state::animation_timer},
};
}  // namespace

std::span<const state_entry> state_register() { return entries; }
std::span<const state_entry> scene_register() { return scene_entries; }
std::span<const state_entry> interrogation_register() { return interrogation_entries; }

std::string state_entry::key(int i) const {
    return many.of ? std::string(name) + "[" + std::to_string(i) + "]" : std::string(name);
}

double state_entry::get(game_state& s, int i) const { return many.of ? many.of(s)[i] : one ? s.*one : s.*real; }

void state_entry::set(game_state& s, int i, double v) const {
    v = std::isnan(v) ? missing : std::clamp(v, least, most);
    if (real) s.*real = v;
    else (many.of ? many.of(s)[i] : s.*one) = static_cast<int>(std::lround(v));
}

void scr_tracker() {
    state = {};
    for (const state_entry& e : entries)
        for (int i = e.first; i <= e.last; ++i) e.set(state, i, e.fresh);
    state.surfroom = room_street;
}

state_place place_in_state(std::string_view key) {
    std::string_view name = key.substr(0, key.find('['));
    int index = 0;
    if (name.size() < key.size()) {
        if (!key.ends_with(']')) return {};
        index = number_in<int>(key.substr(name.size() + 1, key.size() - name.size() - 2)).value_or(-1);
    }
    for (auto list : {state_register(), scene_register(), interrogation_register()})
        for (const state_entry& e : list)
            if (e.name == name && (e.many.of != nullptr) == (name.size() < key.size()) && index >= e.first && index <= e.last) return {&e, index};
    return {};
}

std::span<const std::string_view> named_places() {
    static constexpr std::string_view keys[] = {
#define place(name, stands_in) #stands_in,
#include "game/state/named_places.inc"
#undef place
    };
    return keys;
}

std::optional<double> state_value(std::string_view key) {
    auto [entry, i] = place_in_state(key);
    if (!entry) return {};
    return entry->get(state, i);
}

bool set_state_value(std::string_view key, double v) {
    auto [entry, i] = place_in_state(key);
    if (entry) entry->set(state, i, v);
    return entry != nullptr;
}
