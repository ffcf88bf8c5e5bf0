// The black cat. Once she has seen something she sits on the street and runs from everybody. Whoever fills her bowl finds her
// asleep in the gift shop; on the street she then only comes to hide.
#include "game/state/state.h"
#include "game/world/characters/quorvin.h"
#include "game/world/characters/talkable.h"

namespace {

using namespace black_cat;

// --- on the street ---------------------------------------------------------------------------------------------------------

constexpr talkable_facts how_she_answers_outside{.scene = 349, .at_its_right = {-100, 300}, .at_its_left = {-100, 100},
                                                 .waits_for_control = true, .prompt_y = -120, .glows = 2};

struct obj_outsidecat : obj_talkable {
    enum { is_about_to_hide = -1, sits, walks_off = 2, hides, is_to_flee, flees };

    int mode = sits;
    double endx = 0;                            // where she hides

    obj_outsidecat() : obj_talkable(how_she_answers_outside) {}

    void create() override;
    void on_alarm(int) override;
    void step() override;
    void draw() override;

protected:
    void talk() override {
        state.blackcatquest = was_met;
        obj_talkable::talk();
    }

private:
    void go_on(int to, sprite s, double speed, int frames) {
        mode = to;
        take_pose(*this, s, 0, speed);
        alarm[0] = frames;
    }
};
const kind_entry<obj_outsidecat, obj_talkable> outside{"obj_outsidecat", {{"mode", &obj_outsidecat::mode}}};

void paw() { audio.play(sound_soft_tap1, 5); }

void obj_outsidecat::create() {
    const bool has_a_home = state.blackcatquest >= lives_in_shop;
    const bool sean_was_found = state.sean_was_found() || (state.knowledge[sean_found_dead] && state.seans_body_found());    // the street notes it later
    if (!sean_was_found || (has_a_home && state.way_into_street() == into_street::from_gift_shop)) return stage.destroy(*this);
    endx = x;
    x += has_a_home ? 120 : 560;
    shadow = 0;                                 // she has a smaller one
    take_pose(*this, spr_cat_sit, 0, .5);
    if (state.blackcatquest != unknown) locked = 1, highlight = talks;
}

void obj_outsidecat::step() {
    obj_talkable::step();
    constexpr double too_near = 1200;
    const bool sees_him = std::abs(stage.read<obj_quorvin>(&obj_quorvin::x, x + too_near) - x) < too_near;
    if (mode == sits && state.blackcatquest >= lives_in_shop && sees_him) mode = is_about_to_hide, alarm[0] = 90;
    if (mode == is_to_flee) {
        audio.play(sound_moving, 10);
        audio.play(sound_miau, 8);
        go_on(flees, spr_cat_flee, .25, 42);
    }
    if (mode != walks_off) return;
    x -= 5;
    if (x <= endx) go_on(hides, spr_cat_hide, .2, 18);
}

void obj_outsidecat::on_alarm(int) {
    if (mode == is_about_to_hide) return go_on(walks_off, spr_cat_turn, 0, 10);
    paw();
    if (mode == walks_off) take_pose(*this, spr_cat_walk, 0, .75);
    else stage.destroy(*this);
}

void obj_outsidecat::draw() {
    if (mode < hides) canvas.sprite(spr_peopleshadow, 0, x, y + 60, {.xscale = .7, .yscale = .7, .alpha = .7});
    obj_talkable::draw();
}

// --- in the gift shop ------------------------------------------------------------------------------------------------------

constexpr talkable_facts how_she_answers_inside{.scene = 375, .at_its_right = {0, 500}, .prompt_y = -30, .glows = 2};

struct obj_indoorcat : obj_talkable {
    enum { sleeps, breathes_in, breathes_out, gets_up, lies_down_again = 7, is_to_dream = 10, dreams };

    int mode = sleeps;

    obj_indoorcat() : obj_talkable(how_she_answers_inside) {}

    void create() override;
    void on_alarm(int which) override;
    void step() override;

private:
    enum { breath, stretch };                   // alarms

    void rest(int at_least) { image_speed = 0, alarm[breath] = at_least + random_whole(0, 120); }
    void stretch_on();
};
const kind_entry<obj_indoorcat, obj_talkable> inside{"obj_indoorcat", {{"mode", &obj_indoorcat::mode}}};

int next_stretch() { return 600 + random_whole(0, 300); }

void obj_indoorcat::create() {
    take_pose(*this, spr_cat_sleep, 0, 0);
    shadow = 0;
    locked = state.blackcatquest == mind_is_seen;
    rest(1);
    alarm[stretch] = next_stretch();
}

void obj_indoorcat::step() {
    obj_talkable::step();
    constexpr double full = 4;
    if (mode == breathes_in && image_index >= full) image_index = full, mode = sleeps, rest(10);
    if (mode == breathes_out && image_index < full) image_index = 0, mode = sleeps, rest(10);
    if (mode != is_to_dream) return;
    alarm[breath] = -1;
    take_pose(*this, spr_cat_mindsurf, 0, .2);
    mode = dreams, alarm[stretch] = 11;
}

void obj_indoorcat::on_alarm(int which) {
    if (which == breath) mode = image_index < 1 ? breathes_in : breathes_out, image_speed = .2;
    else if (mode == dreams) image_speed = 0;
    else stretch_on();
}

// Up, long, and down again.
void obj_indoorcat::stretch_on() {
    struct part { sprite shows; double frame, speed; int lasts, at_random = 0; };
    const std::array<part, 5> parts{{{spr_cat_stretch1, 0, 0, 8}, {spr_cat_stretch1, 1, 0, 8}, {spr_cat_stretch2, 0, .2, 40, 60},
                                     {spr_cat_stretch1, 1, 0, 8}, {spr_cat_stretch1, 0, 0, 8}}};
    if (mode == lies_down_again) {
        take_pose(*this, spr_cat_sleep, 0, 0);
        mode = sleeps, rest(1), alarm[stretch] = next_stretch();
        return;
    }
    mode = std::max<int>(mode + 1, gets_up);
    const part& now = parts[mode - gets_up];
    alarm[breath] = -1;
    take_pose(*this, now.shows, now.frame, now.speed);
    alarm[stretch] = now.lasts + random_whole(0, now.at_random);
}

}  // namespace
