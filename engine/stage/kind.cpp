#include "engine/stage/kind.h"

#include "engine/log.h"

#include <algorithm>
#include <cstdlib>
#include <deque>
#include <map>

namespace {
std::map<std::string, kind*, std::less<>>& by_name() {
    static std::map<std::string, kind*, std::less<>> kinds;
    return kinds;
}

// What every instance gives out.
const kind_entry<instance> everything{"instance", {
    {"x", &instance::x}, {"y", &instance::y}, {"depth", &instance::depth}, {"visible", &instance::visible},
    {"sprite_index", &instance::sprite_index}, {"mask_index", &instance::mask_index},
    {"image_index", &instance::image_index}, {"image_speed", &instance::image_speed},
    {"image_xscale", &instance::image_xscale}, {"image_yscale", &instance::image_yscale},
    {"image_angle", &instance::image_angle}, {"image_alpha", &instance::image_alpha},
    {"hspeed", &instance::hspeed}, {"vspeed", &instance::vspeed},
}};
}  // namespace

bool kind::descends_from(const kind& ancestor) const {
    for (const kind* k = this; k; k = k->parent)
        if (k == &ancestor) return true;
    return false;
}

const named_field* kind::field(std::string_view field_name) const {
    for (const kind* k = this; k; k = k->parent)
        for (const named_field& f : k->fields)
            if (f.name == field_name) return &f;
    return nullptr;
}

void register_kind(kind& k) {
    if (!by_name().emplace(k.name, &k).second) {
        log_line("two kinds are called " + k.name);
        std::abort();
    }
}

kind& add_kind(std::string name, const kind& parent, std::function<std::unique_ptr<instance>()> make) {
    static std::deque<kind> made;  // kinds live as long as the program
    kind* k = &made.emplace_back();
    k->name = std::move(name);
    k->parent = &parent;
    k->make = std::move(make);
    k->rank = parent.rank;
    register_kind(*k);
    return *k;
}

kind* kind_named(std::string_view name) {
    auto found = by_name().find(name);
    return found == by_name().end() ? nullptr : found->second;
}

namespace detail {
value to_value(sprite s) { return std::string(s.name()); }

void from_value(const value& v, sprite& s) {
    if (auto* name = std::get_if<std::string>(&v)) s = sprite_named(*name);
}
void from_value(const value& v, double& d) {
    if (auto* number = std::get_if<double>(&v)) d = *number;
}
void from_value(const value& v, std::string& s) {
    if (auto* text = std::get_if<std::string>(&v)) s = *text;
}
}  // namespace detail
