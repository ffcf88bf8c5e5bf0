#include "tests/random_player/damage.h"

#include "engine/stage/stage.h"
#include "engine/store/json.h"
#include "engine/store/save_area.h"
#include "game/dialogue/dialoge.h"
#include "game/state/save_files.h"
#include "game/state/saved_rooms.h"
#include "game/world/inspectables/item.h"

#include <fstream>
#include <random>
#include <set>
#include <vector>

namespace {
constexpr std::size_t things_of_a_room = 4;
}

scene_collector::scene_collector(std::string into, std::string steps_folder) : folder(std::move(into)), steps(std::move(steps_folder)) {
    for (int i = 0; !room{i}.name().empty(); ++i)
        if (can_restore_scene_in(room{i})) rooms.emplace_back(room{i}.name());
    coming = {"include " + steps + "/title_menu.play", "set continuegame 1", "include " + steps + "/after_first_night.play"};
}

std::optional<std::string> scene_collector::next_line() {
    if (coming.empty() && !looks_at.empty()) keep_save();
    if (coming.empty() && things.empty()) go_to_next_room();
    else if (coming.empty()) look_at_next_thing();
    if (coming.empty()) return {};
    std::string line = coming.front();
    coming.pop_front();
    return line;
}

void scene_collector::go_to_next_room() {
    static std::set<std::string> seen;
    if (stage.exists<obj_class_item>() && seen.emplace(stage.current_room().name()).second)
        for (const obj_class_item* it : stage.all<obj_class_item>())
            if (!it->gone && things.size() < things_of_a_room) things.emplace_back(it->kind_name());
    if (!things.empty()) return look_at_next_thing();
    if (rooms.empty()) return;
    coming = {"set inspect 0", "set wait 0", "set day 1", "set time 112", "enter " + rooms.front(), "until room == " + rooms.front(), "frames 40"};
    rooms.pop_front();
}

void scene_collector::look_at_next_thing() {
    looks_at = things.front();
    things.pop_front();
    const std::string here(stage.current_room().name());
    coming = {"set inspect 0", "set wait 0", "set time 112", "enter " + here, "until room == " + here, "frames 40",
              "set inspect " + looks_at, "set " + looks_at + ".on 2", "frames 20"};
}

void scene_collector::keep_save() {
    looks_at.clear();
    const auto save = string_load_from_file(save_game_data_file_name);
    if (save && save->contains("scene_trigger")) std::ofstream(folder + '/' + std::to_string(kept++)) << write_record(*save);
}

damage damaged(const std::string& save, std::uint64_t seed) {
    std::mt19937_64 chance(seed);
    const auto any = [&](const auto& of) { return of[std::uniform_int_distribution<std::size_t>(0, std::size(of) - 1)(chance)]; };
    flat_record r = read_record(save).value();
    const double factor = std::get<double>(r.at("blade"));

    std::vector<std::string> of_scene, all;
    for (const auto& [key, v] : r) {
        const bool scene = key.starts_with("obj_") || key.starts_with("inspect") || key == "scene_trigger" || key == "next" || key == "sb_time" ||
                           key == "wait" || key.starts_with("ci_") || key == "itemsize";
        (scene ? of_scene : all).push_back(key);
    }
    const std::vector<double> numbers{0, -1, 1, 2, 3, 5, 17, 29, 30, 44, 100, 787, 1000, 5000, 99999, -100, .5, 1e9, -1e9, 1e300};
    const std::vector<std::string> names{"", "obj_dialoge", "obj_quorvin", "spr_qv_stand_r", "room_street", "room_title", "room_policestation", "nonsense"};

    damage done;
    const int places = chance() % 3 ? 1 : 3;
    for (int i = 0; i < places; ++i) {
        const std::string key = any(chance() % 4 ? of_scene : all);
        flat_value& v = r[key];
        const bool is_text = std::holds_alternative<std::string>(v);
        if (chance() % 12 == 0) {
            r.erase(key), done.changed += key + " is gone; ";
        } else if (is_text != (chance() % 12 == 0)) {
            const std::string name = any(names);
            v = name, done.changed += key + " = '" + name + "'; ";
        } else {
            const double n = any(numbers);
            v = n * factor, done.changed += key + " = " + number_text(n) + "; ";
        }
    }
    done.save = write_record(r);
    return done;
}
