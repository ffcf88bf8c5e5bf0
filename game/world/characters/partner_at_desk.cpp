#include "game/world/characters/partner_at_desk.h"

#include "game/dialogue/dialoge.h"
#include "game/state/state.h"
#include "game/world/characters/walk_to.h"

namespace {

const kind_entry<obj_dadar_ps, obj_talkable> at_desk{"obj_dadar_ps", {{"stand", &obj_dadar_ps::stand}, {"stuff", &obj_dadar_ps::stuff},
    {"recap", &obj_dadar_ps::recap}, {"tasktrigger", &obj_dadar_ps::tasktrigger}, {"trainingtrigger", &obj_dadar_ps::trainingtrigger}}};

constexpr talkable_facts how_she_answers{.spot_right = -220, .spot_left = -220, .prompt_x = 20, .prompt_y = -190};

enum { goes_on = 1, pose_rests = 2 };           // alarms
constexpr int the_day = 53, her_tasks = 54, training = 55;      // scenes

}  // namespace

bool a_task_is_open() {
    constexpr int offered = 1, half_done = 2, tasks = 6;
    return std::any_of(state.lindatask.begin(), state.lindatask.begin() + tasks, [](int t) { return t == offered || t == half_done; });
}

obj_dadar_ps::obj_dadar_ps() : obj_talkable(how_she_answers) {}

void obj_dadar_ps::create() {
    take_pose(*this, spr_dadar_sitandswipe, 0, .2);
    if (state.evening_with_partner() == evening_with_partner::begins) return;
    highlight = talks;
    stand = stands;
    take_pose(*this, spr_dadar_stand, 0, 0);
}

void obj_dadar_ps::begin(int& about, int scene) {
    if (!about || !state.inspect.free()) return;
    about = 0;
    state.inspect = busy::story;
    stop_quorvin();
    play_scene(scene);
}

void obj_dadar_ps::begin_step() {
    begin(tasktrigger, her_tasks);
    begin(trainingtrigger, training);
}

void obj_dadar_ps::talk() {
    state.ci_x = x, state.ci_y = y;
    state.inspect = busy::story;
    if (stand != stands) stand = shall_stand;
    recap = 1;
}

bool obj_dadar_ps::may_be_asked_again() const {
    constexpr int last_day = 5, nothing = -1;
    const bool is_free = highlight == talks && (stand == sits || stand == stands) && !stuff && state.inspect.free() && !tasktrigger && !trainingtrigger;
    return is_free && state.evening_with_partner() != evening_with_partner::begins && state.currenttask == nothing &&
           state.day < last_day && a_task_is_open();
}

void obj_dadar_ps::step() {
    if (may_be_asked_again()) highlight = dark;
    obj_talkable::step();
    if (stuff == asked_for && stand == sits) stand = shall_stand;
    if (stuff == asked_for && stand == stands) stuff = reaches_for_it, alarm[goes_on] = 15;
    if (recap == 1 && stand == stands) {
        recap = 2;
        const bool it_begins = std::exchange(state.evening_with_partner(), evening_with_partner::day_was_gone_through) == evening_with_partner::begins;
        play_scene(it_begins ? the_day : her_tasks);
    }
    move();
}

void obj_dadar_ps::move() {
    if (stand == sits) {
        swipe();
    } else if (stand == shall_stand) {
        take_pose(*this, spr_dadar_standup, 0, .2);
        stand = stands_up, alarm[goes_on] = 14;
    } else if (stand == shall_sit) {
        take_pose(*this, spr_dadar_standup, 2.9, -.2);
        stand = sits_down, alarm[goes_on] = 13;
    } else if (stand == dives && sprite_index != spr_dadar_mindsurf) {
        take_pose(*this, spr_dadar_mindsurf, 0, .2);
        alarm[pose_rests] = 35;
    }
}

// Now and then she reads what she has found.
void obj_dadar_ps::swipe() {
    constexpr int reads = 3;
    if (alarm[goes_on] != -1) return;
    image_speed = .2;
    if (image_index >= reads) image_speed = 0, alarm[goes_on] = random_whole(1, 190);
}

void obj_dadar_ps::on_alarm(int which) {
    if (which == pose_rests) {
        image_speed = 0;
    } else if (stuff == reaches_for_it) {
        stuff = has_it;
        take_pose(*this, spr_dadar_stuff_left, 0, .25);
    } else if (stand == stands_up) {
        stand = stands;
        take_pose(*this, spr_dadar_stand, 0, 0);
    } else if (stand == sits_down || stand == sits) {
        stand = sits;
        take_pose(*this, spr_dadar_sitandswipe, 0, .2);
    }
}
