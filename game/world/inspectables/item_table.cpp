#include "game/world/inspectables/item_table.h"

#include "engine/rows.h"
#include "game/state/register.h"
#include "game/world/inspectables/item.h"

namespace {

double number(const std::string& text, double most) {
    const double n = number_in<double>(text).value_or(-1);
    if (n < 0 || n > most) throw wrong_row{text + " is no number that fits here"};
    return n;
}

int whole(const std::string& text, int most) { return static_cast<int>(number(text, most)); }

int time_class_of(const std::string& units) {
    const double n = number(units, 99);
    const auto found = std::find(std::begin(time_classes), std::end(time_classes), n);
    if (found == std::end(time_classes)) throw wrong_row{"nothing takes " + units + " units"};
    return static_cast<int>(found - std::begin(time_classes));
}

// "bar[2]", or "rebecca_garden[4]=2" for a thing that goes on from 1.
item_flag flag_of(const std::string& text) {
    const auto equals = text.find('=');
    item_flag f{text.substr(0, equals)};
    if (equals != text.npos) f.used_up = whole(text.substr(equals + 1), 9);
    if (!state_value(f.key)) throw wrong_row{"the game's record has no " + f.key};
    return f;
}

int search_of(const std::string& name) {
    if (name == "-") return -1;
    for (const story_flag_facts& f : story_flags())
        if (f.name == name) return f.index;
    throw wrong_row{"there is no story flag " + name};
}

item_facts read_row(const std::vector<std::string>& row, int number_of_row) {
    if (row.size() != 10) throw wrong_row{"a row has 10 cells with tabs between them, and here are " + std::to_string(row.size())};
    item_facts f{.name = row[0], .row = number_of_row};
    f.scene = whole(row[1], 99999);
    f.time = time_class_of(row[2]);
    f.stands_at = number(row[3], 1e5);
    f.size = number(row[4], 10);
    f.before = whole(row[5], 99), f.after = whole(row[6], 99);
    for (const std::string& flag : words_of(row[7])) f.flags.push_back(flag_of(flag));
    if (f.flags.empty()) throw wrong_row{"a used up thing has to be remembered by a flag"};
    if (row[8] != "used" && row[8] != "new") throw wrong_row{"afterwards a thing is found used or new"};
    f.stays_used_up = row[8] == "used";
    f.searched = search_of(row[9]);
    return f;
}

std::deque<item_facts> table;              // kinds point into it

void make_kind(item_facts row) {
    if (kind_named(row.name)) throw wrong_row{row.name + " is there twice"};
    const item_facts* facts = &table.emplace_back(std::move(row));
    add_kind(facts->name, kind_of<obj_class_item>(), [facts] {
        auto thing = std::make_unique<obj_class_item>();
        thing->facts = facts;
        return thing;
    });
}

}  // namespace

const item_facts& facts_of(const kind& k) {
    return *std::find_if(table.begin(), table.end(), [&](const item_facts& f) { return f.name == k.name; });
}

const std::deque<item_facts>& all_items() { return table; }

std::vector<std::string> read_items(const std::string& content_folder) {
    std::vector<std::string> faults;
    read_table(content_folder + "/things.tsv", faults, [](const auto& cells, int row) { make_kind(read_row(cells, row)); });
    return faults;
}
