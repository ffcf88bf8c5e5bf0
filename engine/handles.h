// The things that content names: sprites, sounds and rooms. A handle is a small number made from the content's
// manifests at build time, so that a misspelt name does not compile. A default-made handle is "none".
#pragma once

#include <compare>
#include <string_view>

struct sprite {
    int index = -1;
    constexpr explicit operator bool() const { return index >= 0; }
    friend constexpr auto operator<=>(sprite, sprite) = default;

    std::string_view name() const;  // "" for none
    int frames() const;             // 1 for none
    int width() const;
    int height() const;
};

struct sound {
    int index = -1;
    constexpr explicit operator bool() const { return index >= 0; }
    friend constexpr auto operator<=>(sound, sound) = default;

    std::string_view name() const;
    double seconds() const;
};

struct room {
    int index = -1;
    constexpr explicit operator bool() const { return index >= 0; }
    friend constexpr auto operator<=>(room, room) = default;

    std::string_view name() const;
};

// Names come from outside too (saves, maps, scripted plays): an unknown one gives "none".
sprite sprite_named(std::string_view name);
sound sound_named(std::string_view name);
room room_named(std::string_view name);
