#include "game/actions/forms.h"

#include "game/casefile/case_file.h"
#include "game/dialogue/cast.h"
#include "game/dialogue/figures.h"
#include "game/shell/screen.h"
#include "game/tools/confirmcheck.h"
#include "game/world/characters/hand_off.h"
#include "game/world/characters/npc.h"
#include "game/world/characters/partner.h"
#include "game/world/characters/quorvin.h"
#include "game/world/characters/walk_to.h"
#include "game/world/hud/hud.h"

act does(std::function<void()> what) {
    return {[what = std::move(what)](obj_dialoge&) { what(); }};
}

act play(sound s, double priority) {
    return does([=] { audio.play(s, priority); });
}

// --- how the scene goes on ---------------------------------------------------------------------------------------------

act wait(int frames) {
    return {[=](obj_dialoge& d) { d.wait(frames); }};
}

namespace {

using jump = void (obj_dialoge::*)(int);

act always(jump how, int step, int lands_at) {
    return {[=](obj_dialoge& d) { (d.*how)(step); }, {{lands_at}}, true};
}

act at_times(jump how, int step, int lands_at, condition when, int only_in_scene) {
    return {[=, when = std::move(when)](obj_dialoge& d) {
        if ((only_in_scene == -1 || d.scene_trigger == only_in_scene) && when()) (d.*how)(step);
    }, {{lands_at, only_in_scene}}};
}

}  // namespace

act go_on_after(int step) { return always(&obj_dialoge::go_on_after, step, step + 1); }
act go_on_after(int step, condition when, int only_in_scene) {
    return at_times(&obj_dialoge::go_on_after, step, step + 1, std::move(when), only_in_scene);
}
act go_on_at(int step) { return always(&obj_dialoge::go_on_at, step, step); }
act go_on_at(int step, condition when, int only_in_scene) {
    return at_times(&obj_dialoge::go_on_at, step, step, std::move(when), only_in_scene);
}

act in_other_words(int wednesday) {
    constexpr int apart = 10;
    return {[=](obj_dialoge& d) {
        if (state.day >= 2 && state.day <= 4) d.go_on_at(wednesday + apart * (state.day - 2));
    }, {{wednesday}, {wednesday + apart}, {wednesday + 2 * apart}}};
}

act go_on_in(int scene, int step) { return {[=](obj_dialoge& d) { d.go_to(scene, step); }, {{step, scene}}, true}; }
act go_on_in(int scene, int step, condition when) {
    return {[=, when = std::move(when)](obj_dialoge& d) {
        if (when()) d.go_to(scene, step);
    }, {{step, scene}}};
}

act until(condition over) {
    return {[over = std::move(over)](obj_dialoge& d) { d.wait_until(over); }};
}

act until_he_arrives() {
    return {[](obj_dialoge& d) {
        stage.write<obj_quorvin>(&obj_quorvin::poscheck, 1);
        d.wait_until([] { return !stage.read<obj_quorvin>(&obj_quorvin::poscheck, 0); });
    }};
}

act until_somebody_arrives() {
    return {[](obj_dialoge& d) {
        stage.write<obj_npc>(&obj_npc::poscheck, 1);
        d.wait_until([] {
            const auto people = stage.all<obj_npc>();
            return std::none_of(people.begin(), people.end(), [](obj_npc* p) { return p->poscheck; });
        });
    }};
}

act last(condition over) {
    act leaves = until(std::move(over));
    leaves.ends_here = true;
    return leaves;
}
act until_room_is_left() { return last([] { return !stage.leaving(); }); }

// --- the detective -----------------------------------------------------------------------------------------------------

namespace {

void take(instance& it, sprite s, const gesture& how) {
    it.sprite_index = s;
    it.image_index = how.frame;
    it.image_speed = how.speed;
}

}  // namespace

act he_poses(sprite to_the_left, sprite to_the_right, const gesture& how) {
    return does([=] {
        for (obj_quorvin* he : stage.all<obj_quorvin>()) {
            take(*he, he->dir == 1 ? to_the_right : to_the_left, how);
            he->alarm[obj_quorvin::pose_rests] = how.still_after;
        }
        state.wait = 1;
    });
}

act he_turns(int stands_after) {
    return does([=] {
        state.wait = 0;
        for (obj_quorvin* he : stage.all<obj_quorvin>()) {
            he->mode = obj_quorvin::turning, he->control = 0;
            he->alarm[obj_quorvin::turn_ends] = 8, he->alarm[obj_quorvin::stands_still] = stands_after;
        }
    });
}

act he_walks_to(std::function<double()> x) {
    return does([x = std::move(x)] {
        state.wait = 0;
        for (obj_quorvin* he : stage.all<obj_quorvin>()) {
            he->mode = obj_quorvin::standing, he->control = 1;
            he->alarm[obj_quorvin::turn_ends] = -1;
            he->moveto = x();
        }
    });
}

act memory_flash(int which) { return does([=] { flash_memory(which); }); }

act he_stands() { return does(stop_quorvin); }

act finds_item(int pocket) { return does([=] { drop_into_bag(pocket); }); }

act learns_topic(int topic) {
    return {[=](obj_dialoge& d) {
        if (state.topic[topic] || session.remember) return;
        announce_topic(topic);
        d.wait_until([] { return !topic_is_being_announced(); });
    }};
}

act learns(story_flag f) {
    return does([=] { state.knowledge[f] = 1; });
}

// --- the others --------------------------------------------------------------------------------------------------------

act partner_follows(bool yes) {
    return does([=] {
        stage.write<obj_dadar>(&obj_dadar::movelock, !yes);
        if (yes) stage.write<obj_dadar>(&obj_dadar::mode, obj_dadar::standing);
    });
}

act both_walk_slowly(bool yes) {
    return does([=] {
        stage.write<obj_quorvin>(&obj_quorvin::slowwalk, yes);
        stage.write<obj_dadar>(&obj_dadar::slowwalk, yes);
    });
}

act people_pose(sprite s, const gesture& how) {
    return does([=] {
        for (obj_npc* p : stage.all<obj_npc>()) take(*p, s, how), p->wait = 1;
    });
}

act person_poses(int look, sprite to_the_left, sprite to_the_right, const gesture& how, int rests_after, int goes_on, int goes_on_too) {
    return does([=] {
        for (obj_npc* p : stage.all<obj_npc>()) {
            if (p->character != look) continue;
            take(*p, p->dir == 1 ? to_the_right : to_the_left, how);
            p->graphicsupdate = 0;
            p->alarm[obj_npc::pose_ends] = rests_after;
            p->alarm[obj_npc::pose_goes_on] = goes_on, p->alarm[obj_npc::pose_goes_on_too] = goes_on_too;
        }
    });
}

act people_walk_to(double x, double speed) {
    return {[=](obj_dialoge& d) {
        for (obj_npc* p : stage.all<obj_npc>()) {
            p->wait = 0, p->moveto = x;
            if (speed) p->walkspeed = speed;
        }
        until_somebody_arrives().run(d);
    }};
}

void show_figures(const std::string& kind_name, sprite s, const gesture& how) {
    for (instance* it : figures(kind_name)) take(*it, s, how);
}

act figure_poses(std::string kind_name, sprite s, const gesture& how, int rests_after) {
    return does([=] {
        show_figures(kind_name, s, how);
        for (instance* it : figures(kind_name)) it->alarm[0] = rests_after;
    });
}

act set(std::string kind_name, std::string field, double to) {
    return does([=] { set_figures(kind_name, field, to); });
}

// --- minds -------------------------------------------------------------------------------------------------------------

namespace {

void let_him_appear(obj_dialoge& d, double x, double y, facing way) {
    add_figure("obj_qv_dream_start", x, y, "Front", {{"dir", way}});
    d.wait_until([] { return figures("obj_qv_dream_start").empty(); });
}

}  // namespace

act he_appears(double x, double y, facing way) {
    return {.run = [=](obj_dialoge& d) { let_him_appear(d, x, y, way); }, .shows_him = true};
}

act he_appears(facing way) {
    return {.run = [=](obj_dialoge& d) {
        if (const auto* he = stage.first<obj_quorvin>()) let_him_appear(d, he->x, he->y, way);
    }, .shows_him = true};
}

namespace {

// Most often it opens where he came in. If he still stands there, he makes room, towards the side where there is more of it.
void step_aside(obj_dialoge& d, double portal) {
    constexpr double in_it = 150, beside_it = 230, wall = 100;
    const auto* he = stage.first<obj_quorvin>();
    if (!he || std::abs(he->x - portal) >= in_it) return;
    const auto room_at = [&](double x) {
        double free = std::min(x, stage.room_width() - x) - wall;
        for (const instance* who : cast_on_stage())
            if (who != he) free = std::min(free, std::abs(who->x - x));
        return free;
    };
    const double left = portal - beside_it, right = portal + beside_it, spot = room_at(left) > room_at(right) ? left : right;
    he_walks_to([=] { return spot; }).run(d);
    until_he_arrives().run(d);
}

// Fingers have a button before the lower right corner.
double beside_buttons(double x) {
    constexpr double button_begins = 1560;
    return input.touched() && stage.room_width() <= view_width() ? std::min(x, button_begins) : x;
}

}  // namespace

act all_goes_pale() { return does([] { state.dreams = 1, fade_into_mind(); }); }

act exit_portal(double there) {
    return {.run = [=](obj_dialoge& d) {
        const double x = beside_buttons(there);
        add_figure("obj_backportal", x, stage.read<obj_quorvin>(&obj_quorvin::y, 800), "Front");
        step_aside(d, x);
    }, .opens_way_out = true};
}

act opens_way_out(act a) { return a.opens_way_out = true, a; }

act gestures(std::string kind_name, int which) { return set(std::move(kind_name), "mode", which); }

// --- asking and explaining ---------------------------------------------------------------------------------------------

namespace {

void ask(obj_dialoge& d, double x, double y, int cost) {
    stage.create<obj_confirmcheck>(x, y, "Front", [=](obj_confirmcheck& prompt) { prompt.cost = cost; });
    d.ask();
    d.wait_until([] { return !stage.exists<obj_confirmcheck>(); });
}

}  // namespace

act ask_for_time(int cost) {
    return {.run = [=](obj_dialoge& d) { ask(d, state.ci_x, state.ci_y, cost); }, .asks = true};
}

act ask_for_nothing() {
    return {.run = [](obj_dialoge& d) {
        const auto* he = stage.first<obj_quorvin>();
        ask(d, he ? he->x : state.ci_x, he ? he->y - 270 : state.ci_y, 0);
    }, .asks = true};
}

act open_card(int card) {
    return {[=](obj_dialoge& d) {
        constexpr int frames_awake = 6;
        state.wait = 0;
        give_him_back_after(frames_awake);
        open_case_file(card);
        d.wait(frames_awake);
    }};
}

// --- the end of an outing ----------------------------------------------------------------------------------------------

void woods_are_left() {
    if (state.sean_at_cliffs() > 0) state.sean_at_cliffs() = at_cliffs::sean_has_left;
    if (state.adam_at_cliffs() > 0) state.adam_at_cliffs() = at_cliffs::adam_has_left;
}

void searches_are_over() {
    for (int house = warrant_suco_house; house <= warrant_goodman_house; ++house)
        if (state.knowledge[house] == warrant::search_under_way) state.knowledge[house] = warrant::searched;
}
