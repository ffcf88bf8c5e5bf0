/*
 * Turns a map file's JSON into a room_map, without creating anything on the stage. read_room_map()
 * parses the text and hands each object layer to read_layer(), which hands its objects to
 * read_object(). Absent keys mostly fall back to defaults, while JSON of an unexpected shape can
 * throw, and read_room_map() turns that into a fault and no map.
 */
#include "engine/stage/room_map.h"

#include "engine/rows.h"
#include "engine/store/json.h"

#include <nlohmann/json.hpp>

using nlohmann::json;

namespace {
// Falls back both when the key is absent and when it holds something other than a number.
double number(const json& of, const char* name, double otherwise) {
    auto found = of.find(name);
    return found != of.end() && found->is_number() ? found->get<double>() : otherwise;
}

std::string text(const json& of, const char* name) {
    auto found = of.find(name);
    return found != of.end() && found->is_string() ? found->get<std::string>() : "";
}

// A value holds a double or a string, so booleans become 1 or 0. Null, lists and objects are
// dropped.
std::vector<std::pair<std::string, value>> properties(const json& of) {
    std::vector<std::pair<std::string, value>> found;
    for (const json& p : of.value("properties", json::array())) {
        if (!p.is_object() || !p.contains("value")) continue;
        const json& v = p["value"];
        if (v.is_string()) found.emplace_back(text(p, "name"), v.get<std::string>());
        else if (v.is_boolean()) found.emplace_back(text(p, "name"), v.get<bool>() ? 1.0 : 0.0);
        else if (v.is_number()) found.emplace_back(text(p, "name"), v.get<double>());
    }
    return found;
}

placed_object read_object(const json& from) {
    placed_object o{text(from, "type"), number(from, "x", 0), number(from, "y", 0), properties(from)};
    if (o.kind_name.empty()) o.kind_name = text(from, "class");  // what some versions of the editor call it
    return o;
}

map_layer read_layer(const json& from) {
    map_layer l;
    l.name = text(from, "name");
    l.parallax = number(from, "parallaxx", 1);
    l.alpha = number(from, "opacity", 1);
    l.visible = from.value("visible", true);
    for (auto& [name, v] : properties(from)) {
        auto* n = std::get_if<double>(&v);
        // The properties read here are numeric; a depth written as the string "10" is passed over.
        if (!n) continue;
        if (name == "depth") l.depth = *n;
        if (name == "hspeed") l.hspeed = *n;
        if (name == "vspeed") l.vspeed = *n;
    }
    for (const json& o : from.value("objects", json::array())) l.objects.push_back(read_object(o));
    return l;
}
}  // namespace

std::optional<room_map> read_room_map(const std::string& file, std::vector<std::string>& faults) {
    const std::optional<std::string> written = read_text(file);
    if (!written) {
        faults.push_back(file + ": no such map");
        return {};
    }
    try {
        json from = json::parse(*written);
        room_map map;
        // The file counts in tiles: 60 tiles of 32 make a width of 1920. An absent key counts as
        // 0, which is noted as a fault below, but the map is still returned.
        map.width = number(from, "width", 0) * number(from, "tilewidth", 0);
        map.height = number(from, "height", 0) * number(from, "tileheight", 0);
        if (map.width <= 0 || map.height <= 0) faults.push_back(file + ": the map has no size");
        for (auto& [name, v] : properties(from))
            if (auto* s = std::get_if<std::string>(&v); s && name == "follow") map.follow = *s;
        for (const json& l : from.value("layers", json::array())) {
            if (text(l, "type") == "objectgroup") map.layers.push_back(read_layer(l));
            else faults.push_back(file + ": layer " + text(l, "name") + " is no object layer");
        }
        return map;
    } catch (const json::parse_error&) {
        // parse_error derives from json::exception, so it has to be caught first to get its own
        // message.
        faults.push_back(fault_in_json(file, *written).value_or(""));
        return {};
    } catch (const json::exception& e) {
        faults.push_back(file + ": " + e.what());
        return {};
    }
}
