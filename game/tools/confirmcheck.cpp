#include "game/tools/confirmcheck.h"

#include "game/dialogue/dialoge.h"
#include "game/state/state.h"
#include "game/tools/clock.h"
#include "game/tools/scene_answers.h"

namespace {

const kind_entry<obj_confirmcheck> confirmcheck{"obj_confirmcheck", {{"cost", &obj_confirmcheck::cost}, {"pick", &obj_confirmcheck::pick}}};

constexpr std::array<double, 8> prices{0, 2, 4, 8, 12, 16, 32, obj_ui_timer::all_that_is_left};     // by cost, in units of the day

// Above somebody who hasn't said anything it would seem to be his question.
std::vector<box> silent_people() {
    constexpr double close = 80;
    const double speaker = stage.read<obj_dialoge>(&obj_dialoge::flex_x, 0);
    std::vector<box> all;
    for (const char* people : {"obj_talkable", "obj_dadar"})
        for (const instance* who : stage.all(people))
            if (who->visible && std::abs(who->x - speaker) > close) all.push_back(who->bounds());
    return all;
}

}  // namespace

void obj_confirmcheck::create() {
    depth = -9999;
    const plate_spot free = hang_plate({x, y}, stage.read<obj_dialoge>(&obj_dialoge::bubble, box{}), 1, silent_people());     // the question can be read
    x = free.x, y = free.y;
    hears.begin();
}

void obj_confirmcheck::destroy() { preview_nothing(); }

void obj_confirmcheck::step() {
    if (cost != nothing && !affordable(prices[cost])) cost = all_that_is_left;
    if (cost != nothing) preview_price(prices[cost]);
    if ((halo_a += .1) > 1) halo_a = -1;

    const answer said = read_answer(hears, pick, x, y);
    if (said == answer::yes) say_yes();
    if (said == answer::no || said == answer::back) say_no();
}

void obj_confirmcheck::say_yes() {
    close(sound_ui_forward);
    if (cost == all_that_is_left) state.time = 0;
    else state.time -= prices[cost];
    if (auto* d = stage.first<obj_dialoge>()) answer_yes(*d);
}

void obj_confirmcheck::say_no() {
    close(sound_resume);
    if (auto* d = stage.first<obj_dialoge>()) answer_no(*d);
}

void obj_confirmcheck::close(sound with) {
    audio.play(with, 6);
    stage.destroy(*this);
}

void obj_confirmcheck::draw_end() {
    canvas.sprite(spr_ui_street_location_banner, 0, x, y + 49, {.xscale = .5, .yscale = 1.1});
    if (cost == nothing) canvas.sprite(spr_jesnoprompt, pick, x, y);
    else canvas.sprite(spr_timecosts, plate_of(prices[cost]) + pick, x, y);
    if (pick) canvas.sprite(spr_confirmhalo, 0, pick == 1 ? x - 47 : x + 48, y + 50, {.alpha = std::abs(halo_a)});
    draw_answer_signs(pick, x, y);
}
