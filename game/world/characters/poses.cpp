// How people stand, walk and sit, and the little gestures that they make now and then.
#include "game/state/state.h"
#include "game/world/characters/looks.h"
#include "game/world/characters/quorvin.h"

namespace {

// --- gestures ----------------------------------------------------------------------------------------------------------

constexpr double same = -1;

struct gesture_part { int frames = 0; double frame = same, speed = 0; };

// What follows the first part of a gesture. Whoever isn't listed has only one.
struct gesture_parts { int character; gesture_part then[2]; };
constexpr gesture_parts longer_gestures[] = {
    {look_of::zozi, {{23, 4, .25}}},
    {look_of::zozi_later, {{23, 4, .25}}},
    {look_of::eliot, {{34, same, -.2}}},
    {look_of::olivia, {{7, 16, -.25}}},
    {look_of::olivia_crying, {{7, 16, -.25}}},
    {look_of::benji, {{14, same, -.2}}},
    {look_of::alex_smoking, {{24, 10, .2}, {6, 9, 0}}},
    {look_of::sean, {{25, same, -.2}}},
    {look_of::josh_in_bar, {{4, 5, 0}, {4, 4, 0}}},
    {look_of::alex_in_bar, {{15, 6, 0}, {4, 5, 0}}},
};

void begin_gesture(obj_npc& p, int frames, double frame, double speed) {
    p.idle_ani = 1;
    p.alarm[obj_npc::gesture_goes_on] = frames;
    p.image_index = frame;
    p.image_speed = speed;
}

struct pause { double least, more; };

// True when it's time for one; the next comes after another pause.
bool gesture_is_due(obj_npc& p, const pause& next) {
    if (--p.idle > 0) return false;
    p.idle = next.least + random_below(next.more);
    return true;
}

// --- those who stand and walk ------------------------------------------------------------------------------------------

struct pair_of { sprite right, left; };

struct upright {
    int character;
    pause between_gestures;
    int gesture_frames;
    double gesture_speed;
    sprite stands;                              // facing left, facing right
    pair_of gesture, walks, turns;              // by where he faces; a turn shows the way to the other side
    bool turn_moves = false;
    room only_in = {};
};
constexpr upright upright_people[] = {
    {look_of::ken, {70, 700}, 55, .25, spr_ken_stand, {spr_ken_scratch_right, spr_ken_scratch_left},
     {spr_ken_walk_right, spr_ken_walk_left}, {spr_ken_turn_left, spr_ken_turn_right}},
    {look_of::eliot, {70, 700}, 34, .2, spr_eliot_stand, {spr_eliot_hair_right, spr_eliot_hair_left},
     {spr_ken_walk_right, spr_ken_walk_left}, {spr_eliot_turn_left, spr_eliot_turn_right}},
    {look_of::zozi, {170, 700}, 31, .25, spr_zozi_og_stand, {spr_zozi_og_eye_right, spr_zozi_og_eye_left},
     {spr_zozi_og_walk_right, spr_zozi_og_walk_left}, {spr_zozi_og_turn_left, spr_zozi_og_turn_right}},
    {look_of::zozi_later, {170, 700}, 31, .25, spr_zozi_ng_stand, {spr_zozi_ng_eye_right, spr_zozi_ng_eye_left},
     {spr_zozi_ng_walk_right, spr_zozi_ng_walk_left}, {spr_zozi_ng_turn_left, spr_zozi_ng_turn_right}},
    {look_of::olivia, {270, 700}, 67, .25, spr_olivia_n_stand, {spr_olivia_n_hair_right, spr_olivia_n_hair_left},
     {spr_olivia_n_walk_right, spr_olivia_n_walk_left}, {spr_olivia_n_turn_left, spr_olivia_n_turn_right}},
    {look_of::olivia_crying, {270, 700}, 67, .25, spr_olivia_c_stand, {spr_olivia_c_hair_right, spr_olivia_c_hair_left},
     {spr_olivia_c_walk_right, spr_olivia_c_walk_left}, {spr_olivia_c_turn_left, spr_olivia_c_turn_right}},
    {look_of::robin, {70, 700}, 43, .25, spr_robin_dream_stand, {spr_robin_dream_idle_right, spr_robin_dream_idle_left},
     {spr_robin_dream_walk_right, spr_robin_dream_walk_left}, {spr_robin_dream_walk_turn_right, spr_robin_dream_walk_turn_left},
     true, room_robin_lie},
    {look_of::robin, {70, 700}, 43, .25, spr_robin_stand, {spr_robin_idle_right, spr_robin_idle_left},
     {spr_robin_walk_right, spr_robin_walk_left}, {spr_robin_walk_turn_right, spr_robin_walk_turn_left}, true},
    {look_of::benji, {70, 700}, 14, .2, spr_benji_dream_stand, {spr_benji_dream_idle_right, spr_benji_dream_idle_left},
     {spr_benji_dream_walk_right, spr_benji_dream_walk_left}, {spr_benji_dream_turn_right, spr_benji_dream_turn_left},
     true, room_benji_lie},
    {look_of::benji, {70, 700}, 14, .2, spr_benji_stand, {spr_benji_idle_right, spr_benji_idle_left},
     {spr_benji_walk_right, spr_benji_walk_left}, {spr_benji_turn_right, spr_benji_turn_left}, true},
};

sprite by_side(const obj_npc& p, const pair_of& s) { return p.dir == 1 ? s.right : s.left; }
double walking_pace(const obj_npc& p) { return .025 * p.walkspeed; }

void show(obj_npc& p, sprite s, double speed) { p.sprite_index = s, p.image_speed = speed; }
void show_still(obj_npc& p, sprite s, double frame) { take_pose(p, s, frame, 0); }

void stand_and_walk(obj_npc& p, const upright& u) {
    if (gesture_is_due(p, u.between_gestures)) begin_gesture(p, u.gesture_frames, 0, u.gesture_speed);
    if (p.mode == obj_npc::standing) {
        if (!p.idle_ani) return show_still(p, u.stands, p.dir == 1);
        p.sprite_index = by_side(p, u.gesture);
        if (p.image_speed == 0) p.image_speed = u.gesture_speed;        // begun by a scene
        return;
    }
    p.idle = u.between_gestures.least + random_below(u.between_gestures.more);
    p.idle_ani = 0;
    if (p.mode == obj_npc::walking) show(p, by_side(p, u.walks), walking_pace(p));
    else show_still(p, by_side(p, u.turns), u.turn_moves ? 1.3 - .1 * p.alarm[obj_npc::turn_ends] : 0);
}

// --- those who sit, lean or smoke --------------------------------------------------------------------------------------

// Runs on to the last frame and rests there.
void rise(obj_npc& p, double first, double last, double speed = .2) {
    p.image_index = std::max(p.image_index, first);
    p.image_speed = p.image_index + speed > last ? 0 : speed;
    if (!p.image_speed) p.image_index = last;
}
// The same back to frame 0.
void sink(obj_npc& p, double first) {
    p.image_index = std::min(p.image_index, first);
    p.image_speed = p.image_index < .2 ? 0 : -.2;
    if (!p.image_speed) p.image_index = 0;
}

bool engaged(const obj_npc& p) { return p.highlight >= obj_talkable::turns_to_it || p.pc > 0; }
double his_x(const obj_npc& p) { return stage.read<obj_quorvin>(&obj_quorvin::x, p.x); }

void ken_in_his_dreams(obj_npc& p) {
    constexpr int feet_together = 3;
    const sprite walks = by_side(p, {spr_ken_dream_walk_right, spr_ken_dream_walk_left});
    if (p.mode == obj_npc::standing) show_still(p, walks, feet_together);
    else if (p.mode == obj_npc::walking) show(p, walks, walking_pace(p));
    else show_still(p, by_side(p, {spr_ken_dream_turn_left, spr_ken_dream_turn_right}), 0);
}

void josh_on_his_feet(obj_npc& p) {
    const bool to_the_right = p.dir == 1;
    if (--p.idle <= 0 && !to_the_right) p.idle = 80 + random_below(1200), begin_gesture(p, 74, 0, .2);
    const double turned = .5 * (7 - p.alarm[obj_npc::turn_ends]);
    if (p.mode == obj_npc::turning) return show_still(p, spr_josh_standandturn, to_the_right ? 5 - turned : turned);
    if (p.idle_ani && !to_the_right) return show(p, spr_josh_idlescratch, .2);
    show_still(p, spr_josh_standandturn, to_the_right ? 5 : 0);
}

void adam_at_the_cliffs(obj_npc& p) {
    p.dir = -1;
    if (gesture_is_due(p, {250, 400})) p.sprite_index = spr_adam_left_idle, begin_gesture(p, 50, 0, .2);
    if (!p.idle_ani) show_still(p, spr_adam_woods, 6);
}

void adam_on_his_bed(obj_npc& p) {
    const bool stands = engaged(p);
    const sprite gesture = stands ? spr_adam_left_idle : spr_adam_sit_ide, other = stands ? spr_adam_sit_ide : spr_adam_left_idle;
    if (gesture_is_due(p, {70, 700})) p.sprite_index = gesture, begin_gesture(p, stands ? 50 : 25, 0, .2);
    if (p.idle_ani && p.sprite_index == other) p.idle_ani = 0, p.image_index = stands ? 0 : 4;     // up or down comes first
    if (p.idle_ani) return show(p, gesture, .2);
    p.sprite_index = spr_adam_standup;
    if (stands) rise(p, 0, 4);
    else sink(p, 4);
}

void sean_at_home(obj_npc& p) {
    p.sprite_index = spr_sean_sitting;
    if (p.idle_ani) p.image_speed = .2;
    else if (engaged(p)) rise(p, 2, 6);
    else sink(p, 4);
}

void sean_in_the_gift_shop(obj_npc& p) {
    p.sprite_index = spr_sean_giftshop;
    if (engaged(p) || !p.idle_ani) sink(p, 3.6);
    else rise(p, 3.4, 6);
}

void josh_in_his_caravan(obj_npc& p) {
    p.sprite_index = spr_josh_sit;
    if (p.idle_ani) p.image_speed = .2;
    else if (engaged(p)) rise(p, 0, 2);
    else sink(p, 2);
}

void paul_in_his_chair(obj_npc& p) {
    if (gesture_is_due(p, {170, 100})) begin_gesture(p, 19, 0, .2);
    if (p.idle_ani) show(p, spr_paul, .2);
    else show_still(p, spr_paul, 0);
}

void alex_on_the_sofa(obj_npc& p) {
    p.dir = his_x(p) > p.x + 10 ? 1 : -1;
    show(p, p.dir == 1 ? spr_alex_sitting_2 : spr_alex_sitting, .2);
}

void alex_with_a_cigarette(obj_npc& p) {
    p.dir = 1;
    p.sprite_index = spr_alex_smoking;
    if (gesture_is_due(p, {250, 200})) begin_gesture(p, 74, 0, .2);
    if (!p.idle_ani) p.image_index = 8, p.image_speed = 0;
}

// His head follows the detective: 0 looks to the left, 4 to the right, 2 and 6 the same up at him; the others lie between.
void zach_on_the_sofa(obj_npc& p) {
    show(p, spr_zach_sitting, 0);
    if (p.idle_ani) return;
    auto pass = [&p](int frame, int frames) { begin_gesture(p, frames, frame, 0); };
    p.dir = his_x(p) > p.x + 10 ? 1 : -1;
    const int down = p.dir == 1 ? 4 : 0, between = down + 1, up = down + 2, middle = 3;
    const int now = static_cast<int>(p.image_index);
    if (p.dir == 1 ? now < middle : now > middle) pass(middle, 6);
    else if (now == (engaged(p) ? down : up)) pass(between, 4);
    else p.image_index = engaged(p) ? up : down;
}

// He dries a glass until somebody comes near, then he stays with him.
void reuben_at_the_counter(obj_npc& p) {
    p.mask_index = spr_reuben_bar_mask;
    p.sprite_index = spr_reuben_bar;
    if (p.idle_ani) return;
    if (std::abs(his_x(p) - p.x) > 400 && p.image_index < 4) {
        p.image_speed = .2;
        if (p.image_index > 3) p.image_index = 0;
    } else {
        if (p.image_index <= 3) p.image_index = 4;
        rise(p, 4, 9, .25);
    }
}

void sean_standing(obj_npc& p) {
    p.dir = stage.current_room() == room_cliffs ? -1 : 1;
    p.sprite_index = p.dir == 1 ? spr_sean_stand_right : spr_sean_stand;
    if (gesture_is_due(p, {250, 200})) begin_gesture(p, 24, 0, .2);
    if (!p.idle_ani) p.image_index = 0, p.image_speed = 0;
}

void at_the_bar(obj_npc& p, sprite s, double looks_up) {
    p.sprite_index = s;
    const bool busy = engaged(p);
    const double gesture = looks_up + 1;        // its frames follow
    if (state.inspect.free() && gesture_is_due(p, {70, 100}) && !busy) begin_gesture(p, 9, gesture, 0);
    if (p.idle_ani && !busy) return;
    if (p.image_index >= gesture) p.image_index = 0;
    if (busy) rise(p, 0, looks_up);
    else sink(p, looks_up);
}

}  // namespace

void choose_pose(obj_npc& p) {
    for (const upright& u : upright_people)
        if (u.character == p.character && (!u.only_in || u.only_in == stage.current_room())) return stand_and_walk(p, u);
    switch (p.character) {
    case look_of::ken_in_dreams: return ken_in_his_dreams(p);
    case look_of::josh: return josh_on_his_feet(p);
    case look_of::adam: return stage.current_room() == room_cliffs ? adam_at_the_cliffs(p) : adam_on_his_bed(p);
    case look_of::sean_at_home: return sean_at_home(p);
    case look_of::sean_in_gift_shop: return sean_in_the_gift_shop(p);
    case look_of::josh_in_caravan: return josh_in_his_caravan(p);
    case look_of::paul: return paul_in_his_chair(p);
    case look_of::alex: return alex_on_the_sofa(p);
    case look_of::alex_smoking: return alex_with_a_cigarette(p);
    case look_of::zach: return zach_on_the_sofa(p);
    case look_of::reuben: return reuben_at_the_counter(p);
    case look_of::sean: return sean_standing(p);
    case look_of::josh_in_bar: return at_the_bar(p, spr_josh_bar, 3);
    case look_of::alex_in_bar: return at_the_bar(p, spr_alex_bar, 4);
    default: break;
    }
}

void go_on_with_gesture(obj_npc& p) {
    if (p.graphicsupdate) {
        for (const gesture_parts& g : longer_gestures) {
            if (g.character != p.character || p.idle_ani < 1 || p.idle_ani > 2) continue;
            const gesture_part& next = g.then[p.idle_ani - 1];
            if (!next.frames) break;
            ++p.idle_ani;
            p.alarm[obj_npc::gesture_goes_on] = next.frames;
            if (next.frame != same) p.image_index = next.frame;
            p.image_speed = next.speed;
            return;
        }
        if (p.character == look_of::adam) show_still(p, spr_adam_standup, engaged(p) ? 4 : 0);
    }
    p.idle_ani = 0;
}

// --- poses that a scene has given him ----------------------------------------------------------------------------------

namespace {

bool shows_one_of(const obj_npc& p, std::initializer_list<sprite> poses) {
    return std::find(poses.begin(), poses.end(), p.sprite_index) != poses.end();
}

void ken_grinds_his_teeth(obj_npc& p) {
    if (p.sprite_index == spr_ken_teeth_right) show(p, spr_ken_teeth_right_loop, .15);
    if (p.sprite_index == spr_ken_teeth_left) show(p, spr_ken_teeth_left_loop, .15);
}

void zozi_lets_his_arms_sink(obj_npc& p) {
    if (shows_one_of(p, {spr_zozi_ng_cross_left, spr_zozi_ng_cross_right, spr_zozi_og_cross_left, spr_zozi_og_cross_right}))
        p.alarm[obj_npc::pose_goes_on_too] = -1, p.image_index = 7, p.image_speed = -.2;
    if (shows_one_of(p, {spr_zozi_ng_comeon_left, spr_zozi_ng_comeon_right, spr_zozi_og_comeon_left, spr_zozi_og_comeon_right}))
        p.image_speed = -.2;
}

}  // namespace

void go_on_with_pose(obj_npc& p, int which) {
    const person_code who = person_of_look(p.character);
    const bool is_ken = who == ken || p.character == look_of::ken_in_dreams;
    switch (which) {
    case obj_npc::pose_ends: p.graphicsupdate = 1; break;
    case obj_npc::treads: audio.play(sound_conc_soft1, 7); break;
    case obj_npc::pose_goes_on:
        if (is_ken) ken_grinds_his_teeth(p);
        if (who == zozi) zozi_lets_his_arms_sink(p);
        if (who == olivia) p.image_speed = -.2;
        if (who == adam) p.image_index = 2, p.image_speed = 0, p.alarm[obj_npc::pose_goes_on_too] = 30;
        break;
    case obj_npc::pose_goes_on_too:
        if (who == zozi) p.image_index = 4, p.alarm[which] = 19;
        if (who == olivia) p.image_speed = 0;
        if (who == adam) p.image_speed = .2, p.alarm[obj_npc::pose_ends] = 22, p.alarm[obj_npc::treads] = 10;
        break;
    }
}

// --- steps -------------------------------------------------------------------------------------------------------------

void sound_steps(obj_npc& p) {
    if (!facts_of(p).treads) return;
    constexpr int between_steps = 10;
    const int frame = static_cast<int>(p.image_index);
    auto& footstep = p.alarm[obj_npc::footstep];
    const bool walks = p.mode == obj_npc::walking, turns = p.mode == obj_npc::turning;
    if (((walks && (frame == 1 || frame == 5)) || (turns && frame == 0)) && footstep == -1) {
        footstep = between_steps;
        audio.play(pick({sound_conc_soft1, sound_conc_soft2, sound_conc_soft3}), 7);
        if (person_of_look(p.character) == zozi && walks && frame == 5) audio.play(sound_click_noise, 7);   // his heels
    }
}
