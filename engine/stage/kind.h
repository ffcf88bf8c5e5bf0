// What kinds of things there are. A kind has a name, perhaps a parent, and knows how to make an instance. Most kinds
// are a C++ class with an entry beside it:
//
//     static const kind_entry<obj_crow> crow{"obj_crow", {{"hungry", &obj_crow::hungry}}};
//     static const kind_entry<obj_raven, obj_crow> raven{"obj_raven"};
//
// Families that differ only in data share a class: see add_kind().
#pragma once

#include "engine/stage/instance.h"

#include <functional>
#include <memory>
#include <string>
#include <string_view>
#include <type_traits>
#include <variant>
#include <vector>

using value = std::variant<double, std::string>;  // what maps, saves and scripted plays write and read by name

// A field that a kind gives out by its name, to room maps and scripted plays.
struct named_field {
    std::string name;
    std::function<value(const instance&)> get;
    std::function<void(instance&, const value&)> set;

    template <class T, class F> named_field(const char* field_name, F T::*field);
};

struct kind {
    std::string name;
    const kind* parent = nullptr;
    std::function<std::unique_ptr<instance>()> make;
    std::vector<named_field> fields;
    double rank = 0;            // lower steps first; most kinds have none and step in creation order
    bool placed_last = false;   // created after everything else that its room places

    bool descends_from(const kind& ancestor) const;
    const named_field* field(std::string_view field_name) const;  // its own or an ancestor's

    mutable std::vector<instance*> living;  // kept by the stage: all awake ones, children included, in creation order
};

// The kind of a C++ class. Exists before its entry has named it.
template <class T> kind& kind_of() {
    static kind k;
    return k;
}

kind* kind_named(std::string_view name);                 // nullptr when there is none
void register_kind(kind& k);
// A kind made from data, for as long as the program runs.
kind& add_kind(std::string name, const kind& parent, std::function<std::unique_ptr<instance>()> make);

struct kind_traits {
    double rank = 0;
    bool placed_last = false;
};

template <class T, class Parent = instance> struct kind_entry {
    explicit kind_entry(const char* name, std::vector<named_field> fields = {}, kind_traits traits = {}) {
        kind& k = kind_of<T>();
        k.name = name;
        if constexpr (!std::is_same_v<T, instance>) {
            static_assert(std::is_base_of_v<Parent, T>);
            k.parent = &kind_of<Parent>();
        }
        if constexpr (std::is_default_constructible_v<T>) k.make = [] { return std::make_unique<T>(); };
        k.fields = std::move(fields);
        k.rank = traits.rank;
        k.placed_last = traits.placed_last;
        register_kind(k);
    }
};

namespace detail {
value to_value(sprite s);
void from_value(const value& v, sprite& s);
void from_value(const value& v, double& d);
void from_value(const value& v, std::string& s);
inline value to_value(const std::string& s) { return s; }
template <class F> requires std::is_arithmetic_v<F> || std::is_enum_v<F>
value to_value(F number) { return static_cast<double>(number); }
template <class F> requires std::is_arithmetic_v<F> || std::is_enum_v<F>
void from_value(const value& v, F& number) {
    double d = 0;
    from_value(v, d);
    number = static_cast<F>(d);
}
}  // namespace detail

template <class T, class F>
named_field::named_field(const char* field_name, F T::*field)
    : name(field_name),
      get([field](const instance& it) -> value { return detail::to_value(static_cast<const T&>(it).*field); }),
      set([field](instance& it, const value& v) { detail::from_value(v, static_cast<T&>(it).*field); }) {}
