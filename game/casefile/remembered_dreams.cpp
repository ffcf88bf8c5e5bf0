#include "game/casefile/remembered_dreams.h"

#include "game/common.h"
#include "game/shell/language.h"
#include "game/shell/loader.h"
#include "game/state/state.h"

#include <optional>

namespace {

struct dreamer {
    int name;                               // in uitext
    int who;                                // person_code, or nobody: then `cleared` tells
    std::array<room, 3> rooms;              // behind the doors of truth, uncertainty and lie
    bool (*cleared)() = nullptr;
};

const dreamer dreamers[] = {
    {54, ken, {room_ken_truth, room_ken_uncertainty, room_ken_lie}},
    {48, josh, {room_josh_truth, room_dream_bombo, room_josh_lie}},
    {43, adam, {room_adam_truth, room_adam_unc, room_adam_lie}},
    {55, sean, {room_sean_truth, room_sean_uncertainty, room_sean_lie}},
    {44, olivia, {room_olivia_truth, room_olivia_unc, room_olivia_lie}},
    {45, zozi, {room_zozi_truth, room_zozi_unc, room_zozi_lie}},
    {46, eliot, {room_eliot_truth, room_eliot_unc, room_eliot_lie}},
    {47, reuben, {room_reuben_truth, room_reuben_unc, room_reuben_lie}},
    {49, robin, {room_robin_truth, room_robin_unc, room_robin_lie}},
    {50, paul, {room_paul_truth, room_paul_unc, room_paul_lie}},
    {51, benji, {room_benji_truth, room_benji_unc, room_benji_lie}},
    {52, alex, {room_alex_truth, room_alex_unc, room_alex_lie}},
    {53, zach, {room_zach_truth, room_zach_unc, room_zach_lie}},
    {346, nobody, {room_coop_truth, room_coop_unc, room_coop_lie}, [] { return state.coop == 2; }},
    {347, nobody, {room_cat_truth, room_cat_lie, room_cat_unc}, [] { return state.blackcatquest == 3; }},      // a cat's doors aren't what they say
    {348, nobody, {room{}, room_dadar_unc, room{}}, [] { return state.lindaquest == 6; }},
};
constexpr int truth = 238, only_dream_of_dadar = dream_count - 1;

struct dream { const dreamer& of; int door; };
dream dream_numbered(int number) { return {dreamers[number / 3], number == only_dream_of_dadar ? 1 : number % 3}; }

std::optional<game_state> before;           // as it was when the dream began

}  // namespace

bool dream_is_known(int number) {
    const dreamer& d = dream_numbered(number).of;
    return d.cleared ? d.cleared() : state.person(d.who).mind() == 1;
}

std::string name_of_dream(int number) {
    const auto [of, door] = dream_numbered(number);
    return uitext[of.name] + ' ' + uitext[truth + door];
}

void remember_dream(int number, int row) {
    const auto [of, door] = dream_numbered(number);
    before = state;
    session.remember = row;
    state.wait = 0;
    state.dreams = 1;
    go_to_room(of.rooms[door]);
}

int wake_from_remembered_dream() {
    for (sound s : {sound_campfire_loop, sound_mashine_loop, sound_trainloop, sound_firestorm, sound_pen_loop}) audio.stop(s);
    if (before) state = *before;
    before.reset();
    return std::exchange(session.remember, 0);
}
