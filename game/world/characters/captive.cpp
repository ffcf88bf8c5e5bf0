// Whoever sits in the cell of the police station. He can be talked to as often as the detective likes; the first talk after his
// arrest is a longer one.
#include "game/dialogue/dialoge.h"
#include "game/state/state.h"
#include "game/world/characters/talkable.h"

namespace {

// Gestures are made of parts, each so many frames long. After the last one he stands again.
struct part { int frames = 0; sprite picture; double frame = 0, speed = .2; };
using gesture = std::array<part, 4>;

struct prisoner {
    sprite stands;
    double stands_at;               // the frame
    gesture now_and_then;
    gesture reacts = {};            // when a scene asks for it; none: as now and then
};

constexpr gesture there_and_back(int frames, int frames_back, sprite s, double from) { return {{{frames, s}, {frames_back, s, from, -.2}}}; }
constexpr gesture crosses_his_arms(sprite s) { return {{{39, s}, {19, s, 4}, {19, s, 4}, {19, s, 4, -.2}}}; }

constexpr std::array<prisoner, person_count> prisoners{{                       // by person_code
    {spr_ken_stand, 0, {{{69, spr_ken_scratch_left}}}, {{{5, spr_ken_teeth_left}, {45, spr_ken_teeth_left_loop}}}},
    {spr_sean_stand, 0, there_and_back(29, 24, spr_sean_stand, 5), {{{49, spr_sean_shout}}}},
    {spr_zozi_og_stand, 0, {{{49, spr_zozi_og_eye_left}}}, crosses_his_arms(spr_zozi_og_cross_left)},
    {spr_eliot_stand, 0, there_and_back(34, 29, spr_eliot_hair_left, 6),
     {{{54, spr_eliot_hair_milking_left}, {54, spr_eliot_hair_milking_left}}}},
    {spr_paul, 0, {{{15, spr_paul, 0, .25}}}},
    {spr_robin_stand, 0, {{{59, spr_robin_idle_left}}}},
    {spr_adam_standup, 4, {{{49, spr_adam_left_idle, 4}}}},
    {spr_benji_stand, 0, there_and_back(14, 9, spr_benji_idle_left, 2)},
    {spr_alex_stand, 0, {{{64, spr_alex_stand}}}},
    {spr_zach_stand, 0, {{{64, spr_zach_stand}}}},
    {spr_reuben_stand, 0, there_and_back(49, 29, spr_reuben_stand, 6)},
    {spr_olivia_n_stand, 0, there_and_back(34, 29, spr_olivia_n_arms_left, 6)},
    {spr_josh_standandturn, 0, {{{74, spr_josh_idlescratch}}}},
}};
// Their looks after Sean's death.
constexpr prisoner zozi_later{spr_zozi_ng_stand, 0, {{{49, spr_zozi_ng_eye_left}}}, crosses_his_arms(spr_zozi_ng_cross_left)};
constexpr prisoner olivia_crying{spr_olivia_c_stand, 0, there_and_back(34, 29, spr_olivia_c_arms_left, 6)};

const prisoner& looks_of(int who) {
    if (who == zozi && state.knowledge[sean_found_dead]) return zozi_later;
    if (who == olivia && state.olivia_crying) return olivia_crying;
    return prisoners[who];
}

struct cell_talk { int scene, later_from; };
constexpr std::array<cell_talk, person_count> talks_through_the_bars{{          // by person_code
    {691, 11}, {679, 14}, {681, 21}, {682, 9}, {683, 9}, {684, 17}, {685, 10}, {686, 15}, {687, 18}, {688, 11}, {689, 12}, {690, 14}, {680, 15}}};

constexpr talkable_facts how_prisoners_answer{.at_its_right = {0, 200}, .spot_right = -160, .shadow_y = 165};
constexpr double adam_is_lower = 21;            // his pictures hang from a higher point
constexpr talkable_facts how_adam_answers{.at_its_right = {0, 200}, .spot_right = -160, .shadow_y = 165 + adam_is_lower};

struct obj_captive : obj_talkable {
    int character = nobody;         // a person_code
    int mode = 0;                   // 1: a scene asks him to react

    obj_captive() : obj_talkable(how_prisoners_answer) {}
    void create() override { depth = 250; }
    void room_start() override;
    void on_alarm(int which) override;
    void step() override;

protected:
    void talk() override;

private:
    enum { fidgets, gesture_goes_on };          // alarms
    gesture now;
    std::size_t at = 0;

    void begin(const gesture& g) { now = g, at = 0, go_on(); }
    void go_on();
};
const kind_entry<obj_captive, obj_talkable> captive{"obj_captive", {{"character", &obj_captive::character}, {"mode", &obj_captive::mode}}};

// The station's set-up may have brought him in a moment ago, so he can't tell before.
void obj_captive::room_start() {
    if (character != nobody) return;
    character = state.currentlyincell;
    if (character < 0 || character >= person_count) return stage.destroy(*this);
    if (character == adam) y -= adam_is_lower, facts = &how_adam_answers;
    begin({});
    alarm[fidgets] = 200 + random_below(200);
}

void obj_captive::go_on() {
    const part next = at < now.size() ? now[at++] : part{};
    if (next.frames) take_pose(*this, next.picture, next.frame, next.speed), alarm[gesture_goes_on] = next.frames;
    else take_pose(*this, looks_of(character).stands, looks_of(character).stands_at, 0);
}

void obj_captive::on_alarm(int which) {
    if (which == gesture_goes_on) return go_on();
    if (highlight == dark) begin(looks_of(character).now_and_then);
    alarm[fidgets] = 300 + random_below(300);
}

void obj_captive::step() {
    obj_talkable::step();
    if (highlight == talks && state.inspect.free()) highlight = dark;
    if (mode == 1) {
        const prisoner& him = looks_of(character);
        begin(him.reacts[0].frames ? him.reacts : him.now_and_then);
        mode = 2;
    }
    if (state.currentlyincell == nobody) visible = false;
}

void obj_captive::talk() {
    const cell_talk& his = talks_through_the_bars[character];
    int& arrested = state.person(character).arrested();
    const bool first = arrested != 2;
    arrested = 2;
    state.ci_x = x, state.ci_y = y;
    play_scene(his.scene, first ? 0 : his.later_from);
}

}  // namespace
