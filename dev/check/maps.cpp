#include "dev/check/maps.h"

#include "engine/art/catalogue.h"
#include "engine/rows.h"
#include "engine/stage/room_map.h"
#include "game/shell/texture_tables.h"
#include "game/state/saved_rooms.h"
#include "game/world/staging/particles.h"

#include <algorithm>
#include <filesystem>
#include <fstream>
#include <set>

namespace {

namespace fs = std::filesystem;

struct map_checker {
    const std::string file, name;
    std::vector<std::string>& faults;
    std::set<std::string> told;             // once a map

    // With the row in which that word first stands in quotes.
    void fault(const std::string& word, const std::string& what) {
        if (!told.insert(what).second) return;
        std::ifstream in(file);
        std::string line;
        int row = 1;
        while (std::getline(in, line) && line.find('"' + word + '"') == line.npos) ++row;
        faults.push_back(file + ":" + std::to_string(row) + ": " + what);
    }

    void check_object(const placed_object& o) {
        const kind* k = kind_named(o.kind_name);
        if (!k) return fault(o.kind_name, "nothing is called " + o.kind_name + (o.kind_name.starts_with("obj_i_") ? ": see things.tsv" : ""));
        for (auto& [name, v] : o.fields) {
            const std::string* text = std::get_if<std::string>(&v);
            if (!k->field(name)) fault(name, o.kind_name + " gives out no field " + name);
            else if (text && text->starts_with("spr_") && !sprite_named(*text)) fault(*text, "there is no sprite " + *text);
        }
    }

    // Only there does anybody notice which device the player has taken up. These rooms run by themselves.
    void check_controls(const room_map& map) {
        static const std::set<std::string> take_no_input{"room_start", "room_loader", "room_inter_intro", "room_arresting"};
        if (!take_no_input.contains(name) && !has_any(map, "_control_switcher")) faults.push_back(file + ": takes input, but has no obj_control_switcher");
    }

    // Two lists in the code have to know every room in which the detective walks.
    void check_lists(const room_map& map) {
        if (!has_any(map, "obj_enddraw")) return;
        const auto missing = [&](const std::string& in, const std::string& so) { faults.push_back(file + ": " + in + " doesn't know it: " + so); };
        if (!can_return_to(room_named(name))) missing("game/state/saved_rooms.cpp", "no saved game could go on there");
        if (textures_of(room_named(name)).groups.empty()) missing("game/shell/texture_tables.cpp", "nobody would fetch its pictures");
    }

    void check_air(const room_map& map) {
        if (something_drifts_in(room_named(name)) && !has_any(map, "obj_particles_indoor"))
            faults.push_back(file + ": nothing drifts there without its point, an obj_particles_indoor in the layer Instances");
    }

    static bool has_any(const room_map& map, std::string_view ending) {
        return std::ranges::any_of(map.layers, [=](const map_layer& l) {
            return std::ranges::any_of(l.objects, [=](const placed_object& o) { return o.kind_name.ends_with(ending); });
        });
    }

    void check(const room_map& map) {
        check_controls(map);
        check_lists(map);
        check_air(map);
        if (!map.follow.empty() && !kind_named(map.follow)) fault(map.follow, "there is no kind " + map.follow + " to follow");
        for (const map_layer& l : map.layers)
            for (const placed_object& o : l.objects) check_object(o);
    }
};

}  // namespace

std::vector<std::string> check_maps(const std::string& folder) {
    std::vector<std::string> faults;
    std::set<std::string> names;
    read_rows(folder + "/rooms.txt", faults, [&](const std::string& text, int) {
        const std::string name(trimmed(text)), file = folder + "/" + name + ".tmj";
        names.insert(name);
        if (!fs::exists(file)) throw wrong_row{"there is no map " + name + ".tmj"};
        if (!room_named(name)) throw wrong_row{name + " is not built in: build again"};
        if (auto map = read_room_map(file, faults)) map_checker{file, name, faults, {}}.check(*map);
    });
    for (int i = 0; i < room_count(); ++i)
        if (const std::string name(room{i}.name()); !names.contains(name)) faults.push_back(folder + "/rooms.txt: " + name + " is missing");
    std::error_code missing;
    for (auto& entry : fs::directory_iterator(folder, missing))
        if (entry.path().extension() == ".tmj" && !names.contains(entry.path().stem().string()))
            faults.push_back(entry.path().string() + ": no room of rooms.txt is called so");
    return faults;
}
