// An arrest, close up: the cuffs come down and close, and the view rises to the face of whoever wears them. What it means to the
// others counts from the first frame on; the person sits in the cell when the detective comes to the station.
#include "game/common.h"
#include "game/shell/loader.h"
#include "game/state/state.h"

namespace {

// --- what it means -----------------------------------------------------------------------------------------------------


template <class... Codes> constexpr unsigned all_of(Codes... who) { return ((1u << who) | ...); }

struct taken_amiss {
    person_code arrested;
    unsigned silent = 0, cross = 0;                     // who no longer speaks to the detective; who answers coldly
    bool zozi_too = false;                              // … as far as he knows him
};
constexpr taken_amiss friends_of[] = {
    {sean, 0, all_of(olivia)},
    {zozi, all_of(eliot), all_of(reuben, robin)},
    {eliot, all_of(zozi)},
    {paul, all_of(robin), all_of(josh, eliot), true},
    {robin, 0, all_of(zozi)},
    {adam, all_of(josh)},
    {benji, all_of(zach, alex)},
    {alex, all_of(benji, zach, sean)},
    {zach, all_of(benji, alex, sean, josh, reuben), all_of(eliot, adam, robin, olivia), true},
    {reuben, 0, all_of(adam, olivia), true},
    {olivia, all_of(sean, reuben), all_of(zozi, josh)},
};

void others_take_it_amiss(int arrested) {
    for (const taken_amiss& t : friends_of) {
        if (t.arrested != arrested) continue;
        for (int who = 0; who < person_count; ++who) {
            int& cooperation = state.person(who).cooperation();
            if (t.silent >> who & 1) cooperation = speaks_no_more;
            if (t.cross >> who & 1) cooperation = std::min(cooperation, takes_it_amiss);
        }
        person_record& him = state.person(zozi);
        if (t.zozi_too) him.cooperation() = him.acquaintance() < acquaintance::met ? takes_it_amiss : speaks_no_more;
    }
}

void arrest(int who) {
    constexpr int told = 2;
    state.on_street() = on_street::ordinary, state.way_into_street() = into_street::at_the_car;
    if (who < 0 || who >= person_count) return;
    state.person(who).arrested() = 1;
    state.person(who).cooperation() = speaks_no_more;
    if (const int news = person_table[who].recap; news >= 0) state.lindarecap[news] = told;
    others_take_it_amiss(who);
}

// --- how it looks ------------------------------------------------------------------------------------------------------

struct close_up { int arms; double arms_y; sprite face; };      // a frame of spr_arresting_arms
constexpr double usual = 1236, shorter = 1116;
constexpr std::array<close_up, person_count> close_ups{{
    {6, usual, spr_arresting_ken}, {11, usual, spr_arresting_sean}, {4, usual, spr_arresting_zozi_ng}, {3, shorter, spr_arresting_eliot},
    {8, shorter, spr_arresting_paul}, {10, usual, spr_arresting_robin}, {0, usual, spr_arresting_adam}, {2, usual, spr_arresting_benji},
    {1, usual, spr_arresting_alex}, {12, usual, spr_arresting_zach}, {9, usual, spr_arresting_reuben}, {7, usual, spr_arresting_olivia},
    {5, usual, spr_arresting_josh}}};

// The scene's counter: it runs with the sound, and a little slower just before the cuffs arrive.
constexpr double slows = 110, slower = 120, at_the_wrists = 130, closed = 160, looks_up = 190, is_over = 245;

constexpr double middle = 960, cuffs_start = 976, cuffs_rest = 1236, hinge = 342, lowest_view = 695;

struct obj_arresting : instance {
    double time = 0;
    double pan = lowest_view;       // the top of the view

    void create() override;
    void step() override;
    void draw() override;

private:
    void rise();
    void draw_rings() const;
    void draw_arms(const close_up& c) const;
    void draw_face(const close_up& c) const;
    void draw_cuffs() const;
};
const kind_entry<obj_arresting> arresting{"obj_arresting", {{"time", &obj_arresting::time}, {"pan", &obj_arresting::pan}}};

void obj_arresting::create() {
    stage.view.y = lowest_view;
    audio.play(sound_arrested, 10);
    arrest(state.currentlyarresting);
}

void obj_arresting::step() {
    time += time > slows && time <= slower ? .7 : time > slower && time <= at_the_wrists ? .5 : 1;
    if (time > looks_up) rise();
    if (time >= is_over && !stage.leaving()) go_to_room(room_onehourlater);
}

// Faster in the middle of its way than at its ends.
void obj_arresting::rise() {
    stage.view.y = pan;
    pan -= 2;
    constexpr struct { double from_ends, faster; } stretches[] = {{0, 2}, {10, 2}, {30, 3}, {50, 6}, {80, 8}, {130, 10}};
    for (const auto& s : stretches)
        if (pan > 10 + s.from_ends && pan < 685 - s.from_ends) pan -= s.faster;
    pan = std::max(pan, 0.);
}

void obj_arresting::draw() {
    constexpr int dark = rgb(38, 38, 38), pale = rgb(179, 209, 204);
    const double left = canvas.view_x(), right = left + canvas.view_width();
    canvas.clear(dark);
    if (time >= closed && time < looks_up) {
        canvas.alpha(1 - (time - closed) * .033);
        canvas.rectangle(left, 895, right, 1775, dark, dark, pale, pale);
        canvas.alpha(1);
    }
    draw_rings();
    if (state.currentlyarresting >= 0 && state.currentlyarresting < person_count) {
        const close_up& his = close_ups[state.currentlyarresting];
        draw_arms(his);
        if (time > looks_up) draw_face(his);
    }
    draw_cuffs();
}

void obj_arresting::draw_rings() const {
    const double y = time < at_the_wrists ? cuffs_start + 2 * time : cuffs_rest;
    const double angle = time < at_the_wrists ? 160 : time < closed ? 160 - 5 * (time - at_the_wrists) : 0;
    canvas.sprite(spr_handcuffs_ring, time >= closed, middle - hinge, y, {.angle = -angle});
    canvas.sprite(spr_handcuffs_ring, time >= closed, middle + hinge, y, {.xscale = -1, .angle = angle});
}

void obj_arresting::draw_arms(const close_up& c) const {
    const look sinks{.alpha = time <= looks_up ? 1 : 1 - (time - looks_up) * .05};
    const bool in_a_towel = state.currentlyarresting == alex && state.alex_towel;
    if (in_a_towel) canvas.sprite(spr_arresting_alex_towel_arms, 0, middle, c.arms_y, sinks);
    else canvas.sprite(spr_arresting_arms, c.arms, middle, c.arms_y, sinks);
}

void obj_arresting::draw_face(const close_up& c) const {
    const int frame = time <= 220 ? 0 : std::min(5, 1 + static_cast<int>((time - 220) / 3));
    const bool in_a_towel = state.currentlyarresting == alex && state.alex_towel;
    const bool wears_spectacles = state.currentlyarresting == zozi && !state.knowledge[sean_found_dead];
    if (wears_spectacles && frame >= 2) canvas.sprite(spr_arresting_zozi_og, frame - 2, middle, 0);
    else canvas.sprite(in_a_towel ? spr_arresting_alex_towel : c.face, frame, middle, 0);
}

void obj_arresting::draw_cuffs() const {
    if (time < at_the_wrists) draw_rings();
    const double y = time < at_the_wrists ? cuffs_start + 2 * time : cuffs_rest;
    canvas.sprite(spr_handcuffs, time >= closed, middle, y);
}

}  // namespace
