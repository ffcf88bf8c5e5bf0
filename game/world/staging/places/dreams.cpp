// The dreams, three behind every mind, and the rooms on the way into them and out again.
#include "game/shell/settings.h"
#include "game/state/codes.h"
#include "game/state/state.h"
#include "game/world/staging/visions.h"

namespace {

// --- sounds that belong to no channel: a dream that is seen again has them, too -------------------------------------------

void fire_crackles() { audio.play(sound_campfire_loop, {.priority = 3, .loop = true}); }

void train_is_far_away() {
    constexpr double hardly_heard = .05;        // whatever the music's volume
    audio.play(sound_trainloop, {.priority = 4, .loop = true, .gain = 0});
    audio.gain(sound_trainloop, hardly_heard, 5000);
}

// --- the doors ------------------------------------------------------------------------------------------------------------

// He stands before the door by which he has come out.
void stand_at_the_doors() {
    state.wait = 0;
    audio.play(sound_3doorswaves, {.priority = 1, .loop = true});
    constexpr const char* doors[] = {nullptr, "obj_truthdoor", "obj_uncertaintydoor", "obj_liesdoor"};
    const int last = state.last_door();
    if (last < door::truth || last > door::lie) return;
    if (const instance* it = stage.first(doors[last])) place_pair(it->x, {}, turned::left);
}

constexpr track kens(sound what, double rises) { return {.what = what, .rises = rises, .priority = 1}; }

constexpr vision rows[] = {
    {.where = room_3doors, .music1 = once({.what = music_3doors1, .priority = 1}), .channels_end = 2, .dark = 1, .he_is_seen = true,
     .set_up = stand_at_the_doors},
    {.where = room_dream_cleared, .begun_by = "obj_dream_cleared_draw",
     .music1 = once({.what = sound_cleared, .priority = 1}), .channels_end = 2},
    {.where = room_lvl_up, .music1 = {.what = music_lvlup, .priority = 1}, .channels_end = 1, .dark = 1},

    {.where = room_ken_truth, .opening = 9, .music1 = kens(music_kentruth_a, 500), .channels_end = 1, .face = turned::left,
     .marker = busy::overhears},
    {.where = room_ken_uncertainty, .opening = 11, .music1 = kens(music_kenunc_a, 5000), .channels_end = 1, .face = turned::left,
     .marker = busy::overhears},
    {.where = room_ken_lie, .opening = 14, .music1 = kens(music_kenlie, 500), .channels_end = 1, .marker = busy::overhears},

    {.where = room_dadar_unc, .opening = 770, .music1 = {music_dadar_unc}},

    {.where = room_josh_truth, .opening = 69, .music1 = {music_josh_unc}},
    {.where = room_dream_bombo, .opening = 67, .music1 = {sound_night, .6}},
    {.where = room_josh_lie, .opening = 70, .music1 = {music_josh_lie}},

    {.where = room_adam_truth, .opening = 103, .music1 = once({sound_radiance})},
    {.where = room_adam_unc, .opening = 104, .music1 = once({music_adamunc_a}), .music2 = silent(once({music_adamunc_b}))},
    {.where = room_adam_lie, .opening = 105, .music1 = once({music_adamlie_a, 1, 10000}),
     .music2 = silent(once({music_adamlie_b}))},

    {.where = room_zozi_truth, .opening = 64, .music1 = {music_zozi_truth}},
    {.where = room_zozi_unc, .opening = 261, .music1 = {music_zozi_unc}},
    {.where = room_zozi_lie, .opening = 264, .music1 = {music_zozi_lie}},

    {.where = room_eliot_truth, .opening = 252, .music1 = {music_eliot_truth}, .set_up = fire_crackles},
    {.where = room_eliot_unc, .opening = 255, .music1 = once({music_eliot_unc_a}), .music2 = silent(once({music_eliot_unc_b}))},
    {.where = room_eliot_lie, .opening = 258, .music1 = {music_eliot_lie}},

    {.where = room_olivia_truth, .opening = 328, .music1 = once({music_olivia_truth_1}),
     .music2 = silent(once({music_olivia_truth_3}))},
    {.where = room_olivia_unc, .opening = 323, .music1 = {music_olivia_unc}},
    {.where = room_olivia_lie, .opening = 339, .music1 = {music_olivia_lie}},

    {.where = room_sean_truth, .opening = 333, .music1 = {music_sean_truth}},
    {.where = room_sean_uncertainty, .opening = 331, .channels_end = 0},        // the wind brings its own
    {.where = room_sean_lie, .opening = 325, .music1 = {music_sean_lie}},

    {.where = room_cat_truth, .opening = 369, .music1 = {music_cat_truth}},
    {.where = room_cat_lie, .opening = 775, .music1 = {music_cat_lie}},
    {.where = room_cat_unc, .opening = 764, .music1 = {music_cat_unc}},

    {.where = room_robin_truth, .opening = 365, .music1 = {music_robin_truth}},
    {.where = room_robin_unc, .opening = 352, .music1 = {music_robin_unc1}, .music2 = {music_robin_unc2}},
    {.where = room_robin_lie, .opening = 756, .music1 = {music_robin_lie_base}, .music2 = silent({music_robin_lie_loop})},

    {.where = room_paul_truth, .opening = 350, .music1 = {music_paul_truth}, .music2 = silent({music_paul_truth2})},
    {.where = room_paul_unc, .opening = 367, .music1 = {music_paul_unc}},
    {.where = room_paul_lie, .opening = 355, .music1 = {music_paul_lie}},

    {.where = room_benji_truth, .opening = 63, .set_up = train_is_far_away},
    {.where = room_benji_unc, .opening = 62},
    {.where = room_benji_lie, .opening = 754, .music1 = {music_benji_lie}},

    {.where = room_alex_truth, .opening = 435, .music2 = silent({.what = sound_kaia_speaks, .priority = 5})},
    {.where = room_alex_unc, .opening = 422, .music1 = {music_alex_unc}},
    {.where = room_alex_lie, .opening = 779, .music1 = {music_alex_lie}},

    {.where = room_zach_truth, .opening = 425, .music1 = {music_zach_truth}},
    {.where = room_zach_unc, .opening = 762, .music1 = {music_zach_unc}},
    {.where = room_zach_lie, .opening = 760, .music1 = {music_zach_lie}},

    {.where = room_reuben_truth, .opening = 591, .music1 = silent({.what = sound_hellloop, .priority = 1})},
    {.where = room_reuben_unc, .opening = 582, .music1 = {music_reuben_unc_a}},
    {.where = room_reuben_lie, .opening = 589, .begun_by = "obj_dream_reuben_lie_reuben", .music1 = once({music_reuben_lie}),
     .dark_again = 4},

    {.where = room_coop_truth, .opening = 594, .music1 = {music_coop_truth}},
    {.where = room_coop_unc, .opening = 598, .music1 = {music_coop_unc}},
    {.where = room_coop_lie, .opening = 782},
};

}  // namespace

extern const std::span<const vision> dreams{rows};
