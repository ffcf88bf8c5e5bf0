// Whose minds can be seen, and the dreams behind their three doors. Whoever wants to know which dreams there are asks here.
#pragma once

#include "game/state/codes.h"
#include "game/state/people.h"

#include "content/rooms.h"

#include <array>

struct dreamer {
    int subject;                        // mind::…
    int who;                            // person_code; nobody: an animal, or the partner
    int name;                           // in uitext
    std::array<room, 3> behind;         // the doors of truth, uncertainty and lie; an empty one stays locked
};

// In the order in which the case file remembers them.
inline constexpr std::array<dreamer, 16> dreamers{{
    {mind::ken, ken, 54, {room_ken_truth, room_ken_uncertainty, room_ken_lie}},
    {mind::josh, josh, 48, {room_josh_truth, room_dream_bombo, room_josh_lie}},
    {mind::adam, adam, 43, {room_adam_truth, room_adam_unc, room_adam_lie}},
    {mind::sean, sean, 55, {room_sean_truth, room_sean_uncertainty, room_sean_lie}},
    {mind::olivia, olivia, 44, {room_olivia_truth, room_olivia_unc, room_olivia_lie}},
    {mind::zozi, zozi, 45, {room_zozi_truth, room_zozi_unc, room_zozi_lie}},
    {mind::eliot, eliot, 46, {room_eliot_truth, room_eliot_unc, room_eliot_lie}},
    {mind::reuben, reuben, 47, {room_reuben_truth, room_reuben_unc, room_reuben_lie}},
    {mind::robin, robin, 49, {room_robin_truth, room_robin_unc, room_robin_lie}},
    {mind::paul, paul, 50, {room_paul_truth, room_paul_unc, room_paul_lie}},
    {mind::benji, benji, 51, {room_benji_truth, room_benji_unc, room_benji_lie}},
    {mind::alex, alex, 52, {room_alex_truth, room_alex_unc, room_alex_lie}},
    {mind::zach, zach, 53, {room_zach_truth, room_zach_unc, room_zach_lie}},
    {mind::coop, nobody, 346, {room_coop_truth, room_coop_unc, room_coop_lie}},
    {mind::cat, nobody, 347, {room_cat_truth, room_cat_lie, room_cat_unc}},        // cats see it the other way round
    {mind::dadar, nobody, 348, {room{}, room_dadar_unc, room{}}},
}};

constexpr bool is_dream(room r) {
    for (const dreamer& d : dreamers)
        for (room behind : d.behind)
            if (r && behind == r) return true;
    return false;
}

constexpr const dreamer* dreamer_of(int subject) {       // nullptr: whoever trains there, or dives deeper
    for (const dreamer& d : dreamers)
        if (d.subject == subject) return &d;
    return nullptr;
}

bool is_seen_whole(const dreamer& d);                    // his mind: the case file remembers his dreams
