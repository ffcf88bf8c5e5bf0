#include "tests/random_player/hands.h"

#include "engine/draw/canvas.h"
#include "engine/log.h"
#include "engine/stage/stage.h"
#include "game/state/saved_rooms.h"
#include "game/state/state.h"
#include "game/world/characters/npc.h"
#include "game/world/characters/quorvin.h"
#include "game/world/inspectables/item.h"
#include "tests/random_player/watch.h"

#include <algorithm>

namespace {

constexpr int folly_lasts = 1800, patience = 18000;     // frames: two dives, one after the other, take 400 seconds

const std::vector<std::string> walking_keys{"Left", "Right", "A", "D"};
const std::vector<std::string> keys{"Enter", "Enter", "Enter", "Space", "Space", "Space", "Backspace", "Backspace", "Escape", "Up", "Down", "W", "S", "Tab", "R", "U", "T", "Shift"};
const std::vector<std::string> pad_buttons{"pad-a", "pad-a", "pad-a", "pad-b", "pad-b", "pad-x", "pad-y", "pad-lb", "pad-rb", "pad-lt",
                                           "pad-rt", "pad-start", "pad-select", "pad-up", "pad-down", "pad-left", "pad-right"};

std::vector<room> places() {
    std::vector<room> found;
    for (int i = 0; !room{i}.name().empty(); ++i)
        if (can_restore_scene_in(room{i})) found.push_back({i});
    return found;
}

std::string written(double x, double y) { return std::to_string(std::lround(x)) + ' ' + std::to_string(std::lround(y)); }

std::string in_picture(double x, double y) {
    return written((x - stage.view.x) * canvas.interface_width() / stage.view.width, (y - stage.view.y) * canvas.interface_height() / stage.view.height);
}

bool of_interest(const instance& it) {
    static const std::vector<kind*> kinds{kind_named("obj_hotspot"), kind_named("obj_talkable"), kind_named("obj_class_item"),
                                          kind_named("obj_ui_button"), kind_named("obj_confirmcheck")};
    return std::any_of(kinds.begin(), kinds.end(), [&](const kind* k) { return k && it.is(*k); });
}

}  // namespace

random_hands::random_hands(std::uint64_t seed, std::string steps_folder) : chance(seed), steps(std::move(steps_folder)) {}

std::string random_hands::next_line() {
    if (coming.empty() && stage.frame == 0) begin();
    while (coming.empty()) {
        if (only_continues && walked()) return enough = true, "frames 1";
        if (sober && walked()) sober = false, changes_mind_at = stage.frame + between(folly_lasts / 6, folly_lasts * 2);
        else if (!sober && stage.frame > changes_mind_at) sober = true, sober_since = stage.frame, let_go();
        else if (sober) try_to_walk();
        else fool_around();
    }
    std::string line = coming.front();
    coming.pop_front();
    return line;
}

// --- where he plays ------------------------------------------------------------------------------------------------------

// By the title, as players do; or straight to some place on some day.
void random_hands::begin() {
    if (chance_of(.4)) {
        say("include " + steps + "/title_menu.play");
        say("click 960 859");           // goes on with what is saved, or else leads to the options
    } else {
        say("frames" + frames(1, 300));
        if (chance_of(.8)) go_somewhere();
    }
}

void random_hands::only_continue() {
    only_continues = sober = true;
    say("include " + steps + "/title_menu.play");
    say("click 960 859");
    say("frames 60");
}

void random_hands::set_up_day(int day) {
    if (day > 0) say("include " + steps + "/after_first_night.play");
    say("set day " + std::to_string(day));
    say("set time " + std::to_string(between(1, 112)));
    say("set streets[1] " + std::to_string(day == 0 ? 0 : day == 1 ? between(1, 6) : 6));
    say("set streets[2] " + std::to_string(between(0, 27)));
    if (day == 0) return;
    for (int i = 0; i < 5; ++i) say("set " + std::string(story_flags()[between(0, static_cast<int>(story_flags().size()) - 1)].name) + " 1");
    if (chance_of(.2)) say("set knowledge[" + std::to_string(between(73, 77)) + "] 2");        // a house search
    if (chance_of(.2)) say("set currentlyincell " + std::to_string(between(0, 12)));
}

void random_hands::go_somewhere() {
    static const std::vector<room> all = places();
    let_go();
    say("enter room_hostel_toilet1");       // he may have been busy with something; here nothing happens to whoever is set free
    say("set inspect 0");
    say("set wait 0");
    set_up_day(between(0, 6));
    const room where = chance_of(.3) ? room_named("room_street") : any(all);
    say("enter " + std::string(where.name()));
    say("until room != room_loader");
}

// --- at random -----------------------------------------------------------------------------------------------------------

void random_hands::fool_around() {
    if (chance_of(.03)) likes = static_cast<mood>(between(by_mouse, wild));
    if (chance_of(.1)) return say("frames" + frames(1, 60));
    if (chance_of(.02)) return let_go();
    if (chance_of(.01)) return do_something_odd();
    if (chance_of(.15)) return be_curious();
    switch (likes == wild ? between(by_mouse, by_pad) : likes) {
    case by_mouse: return use_mouse();
    case by_keys: return use_keys();
    default: return use_pad();
    }
}

void random_hands::press_or_hold(const std::string& control) {
    if (chance_of(.06)) held.push_back(control), say("down " + control);
    else say("press " + control + (chance_of(.7) ? "" : frames(1, 60)));
}

void random_hands::use_mouse() {
    if (chance_of(.7)) say("point " + somewhere());
    if (chance_of(.8)) press_or_hold(chance_of(.9) ? "mouse" : "mouse-right");
}

void random_hands::use_keys() {
    if (chance_of(.1)) say("point " + somewhere());
    press_or_hold(chance_of(.5) ? any(walking_keys) : any(keys));
}

void random_hands::use_pad() {
    const auto push = [this] { return std::string(chance_of(.5) ? " -" : " ") + "0." + std::to_string(between(0, 9)); };
    const double what = between(1, 10);
    if (what == 1) return say("stick left 0 0");
    if (what == 2) return say("stick right 0 0");
    if (what == 3) return say("stick left" + push() + push());
    if (what == 4) return say("stick left " + std::string(chance_of(.5) ? "1" : "-1") + " 0");
    if (what == 5) return say("stick right" + push() + push());
    press_or_hold(any(pad_buttons));
}

void random_hands::do_something_odd() {
    switch (between(1, 7)) {
    case 1: return say("pad unplugged");
    case 2: return say("pad plugged");
    case 3: return say("pointer " + std::string(chance_of(.5) ? "finger" : "mouse"));
    case 4: return say("set menupoints[8] " + std::to_string(between(1, 7)));          // the language
    case 5: return say("set time " + std::to_string(between(0, 16)));
    default: return go_somewhere();
    }
}

std::string random_hands::somewhere() {
    const double wide = canvas.interface_width(), high = canvas.interface_height();
    if (chance_of(.1)) return written(chance_of(.5) ? 140 : wide - 140, chance_of(.5) ? 110 : high - 110);     // the buttons in the corners
    const instance* it = something();
    if (!it || chance_of(.2)) return written(between(0, static_cast<int>(wide)), between(0, static_cast<int>(high)));
    return chance_of(.6) ? on(*it) : answer_about(*it);
}

const instance* random_hands::something() {
    std::vector<instance*> seen;
    for (instance* it : kind_of<instance>().living)
        if (of_interest(*it) && it->x > stage.view.x && it->x < stage.view.x + stage.view.width) seen.push_back(it);
    return seen.empty() ? nullptr : any(seen);
}

std::string random_hands::on(const instance& it) {
    const box b = it.bounds();
    return b.right > b.left ? in_picture((b.left + b.right) / 2, (b.top + b.bottom) / 2) : in_picture(it.x, it.y);
}

// Menus and questions stand above whatever they are about.
std::string random_hands::answer_about(const instance& it) {
    struct offset { double x, y; };
    static const std::vector<offset> menu_and_price{{-75, -240}, {0, -340}, {70, -240}, {-47, -300}, {47, -300}}, price{{-47, 50}, {47, 50}};
    const auto* thing = dynamic_cast<const obj_class_item*>(&it);
    const offset o = thing ? offset{chance_of(.7) ? -60. : 60., 60 - 200 * thing->size} : any(dynamic_cast<const obj_npc*>(&it) ? menu_and_price : price);
    return in_picture(it.x + o.x, it.y + o.y);
}

// As players do who have seen something: he presses it, gives the detective time to get there, and answers.
void random_hands::be_curious() {
    const instance* it = something();
    if (!it) return say("press " + std::string(chance_of(.5) ? "Escape" : "Backspace"));
    const auto* he = stage.first<obj_quorvin>();
    const bool is_looked_at = dynamic_cast<const obj_class_item*>(it);
    if (he && he->inspection != is_looked_at) return say("click 140 " + written(0, canvas.interface_height() - 110).substr(2));
    say("point " + on(*it));
    say("frames 12");
    if (!is_looked_at) say("press mouse 2"), say("frames" + frames(1, 90));
    if (chance_of(.5)) return say("click " + answer_about(*it));
    say("press " + any(walking_keys));
    say("press Enter");
}

void random_hands::let_go() {
    for (const std::string& control : held) say("up " + control);
    held.clear();
    say("stick left 0 0");
    say("stick right 0 0");
    say("frames 2");
}

// --- in his right mind ---------------------------------------------------------------------------------------------------

bool random_hands::walked() {
    const auto* he = stage.first<obj_quorvin>();
    return std::exchange(tries_a_step, false) && he && he->control && state.inspect.free() && !state.wait && std::abs(he->x - stood_at) > 20;
}

void random_hands::try_to_walk() {
    const auto* he = stage.first<obj_quorvin>();
    const std::string here(stage.current_room().name());
    if (stage.frame - sober_since > patience) {
        stuck = "he can't walk any more, for " + std::to_string(patience / 30) + " seconds, in " + here;
        return say("frames 1");
    }
    if (he && he->control && state.inspect.free() && !state.wait) {
        stood_at = he->x, tries_a_step = true;
        return say("press " + any(walking_keys) + " 14");
    }
    get_on_with_it();
}

// Whatever holds him has to come to an end when he runs through the lines, answers and goes back.
void random_hands::get_on_with_it() {
    const bool pauses = stage.current_room() == room_named("room_pause_menu");
    const bool has_lost_dive = !stage.all("obj_tryagain").empty();      // nobody tries the same one for ever
    switch (pauses ? 6 : has_lost_dive ? 5 : between(1, 8)) {
    case 1: case 2: case 3: say("press Space 40"); break;
    case 4: say("press Enter"); break;
    case 5: say("press " + any(walking_keys)), say("press Enter"); break;
    case 6: say("press Backspace"); break;
    case 7: say("point " + somewhere()), say("press mouse 2"); break;
    default: say("press Down"); break;
    }
    say("frames" + frames(1, 30));
}
