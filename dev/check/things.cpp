#include "dev/check/things.h"

#include "engine/art/catalogue.h"
#include "engine/rows.h"
#include "game/common.h"
#include "game/dialogue/scene_book.h"
#include "game/state/register.h"
#include "game/world/inspectables/item_table.h"
#include "game/world/staging/places.h"

#include <filesystem>
#include <map>
#include <set>

namespace {

namespace fs = std::filesystem;

std::string all_text_in(const std::string& folder) {
    std::string text;
    for (auto& entry : fs::recursive_directory_iterator(folder))
        if (entry.is_regular_file()) text += read_text(entry.path()).value_or("");
    return text;
}

bool has(const std::string& text, const std::string& part) { return text.find(part) != text.npos; }

// The record keeps something else there: how far the story is, or by which way he has come in.
bool is_taken(const std::string& flag) {
    if (std::ranges::count(named_places(), flag)) return true;
    const state_place its = place_in_state(flag);
    for (int i = 0; i < room_count(); ++i)
        if (const place* p = place_of(room{i}); p && p->way && &p->way() == its.entry->many.of(state) + its.index) return true;
    return false;
}

}  // namespace

std::vector<std::string> check_things(const std::string& content_folder) {
    const std::string maps = all_text_in(content_folder + "/rooms"), code = all_text_in(content_folder + "/../game");
    std::vector<std::string> faults;
    std::set<std::string> in_searches;
    for (const item_facts& thing : all_items())
        if (thing.searched != -1) in_searches.insert(thing.name + "_sw");

    std::map<std::pair<std::string, int>, std::string> whose;       // by the flag that tells whether it is used up, and what it holds then
    for (const item_facts& thing : all_items()) {
        const std::string &name = thing.name, in_quotes = '"' + name + '"';
        const auto fault = [&](const std::string& what) { faults.push_back(at_row(content_folder + "/things.tsv", thing.row, what)); };
        if (!scene_can_play(thing.scene)) fault("there is no scene " + std::to_string(thing.scene));
        if (const std::string its = "spr_" + name.substr(name.find('_') + 1); !sprite_named(its)) fault("art/things.tsv has no " + its);

        const bool story_knows_it = has(code, in_quotes);
        if (!story_knows_it && !has(maps, in_quotes) && !in_searches.contains(name)) fault(name + " stands in no room");

        const item_flag& flag = thing.flags.front();
        if (const auto [other, is_new] = whose.emplace(std::pair{flag.key, flag.used_up}, name); !is_new) fault(flag.key + " is the flag of " + other->second);
        if (!story_knows_it && is_taken(flag.key)) fault("the story keeps something else in " + flag.key);
    }
    return faults;
}
