// Ken's uncertainty: the murderer, who comes for him next. A scene has him swell (game/actions/kens_mind.cpp); from then on the
// whole room boils.
#include "game/shell/helpers.h"
#include "game/shell/settings.h"
#include "game/state/state.h"
#include "game/world/characters/talkable.h"

namespace {

// --- the killer -----------------------------------------------------------------------------------------------------------

// He is larger than he looks: one talks to him from far away.
constexpr double near_enough = 530;
constexpr talkable_facts how_to_face_him{.scene = 12, .at_its_right = {near_enough, near_enough + 300}, .at_its_left = {-300, near_enough},
    .spot_right = near_enough, .spot_left = near_enough, .minds_others = true, .shadow_y = 0};

struct obj_killer : obj_talkable {
    enum { breathes, grins, swells, pulses };
    int mode = breathes, counter = 0;

    obj_killer() : obj_talkable(how_to_face_him) {}
    void step() override {
        obj_talkable::step();
        if (mode == swells) return stay_large();
        constexpr std::array pulse{12, 13, 14, 15, 16, 17, 16, 15, 14, 13};
        const int shown = counter++ / 3;        // three frames each
        image_index = mode == pulses ? pulse[shown % pulse.size()] : shown % 3 + 3 * mode;
    }

private:
    void stay_large() {                         // however long Ken takes over his line
        constexpr double largest = 12, frames = 18;
        if (image_index + image_speed >= frames) image_index = largest;
    }
};
const kind_entry<obj_killer, obj_talkable> killer{"obj_killer", {{"mode", &obj_killer::mode}, {"counter", &obj_killer::counter}}};

// --- what comes out of him -------------------------------------------------------------------------------------------------

struct obj_fog : instance {
    void create() override {
        move(40, random_below(360));
        image_angle = direction() - 90;
    }
    void step() override {
        if ((image_alpha -= .05) <= 0) stage.destroy(*this);
    }
};
const kind_entry<obj_fog> streak{"obj_fog"};

struct bubble_facts { const char* kind; sprite look; double smallest; int lasts; sound pops; };
constexpr bubble_facts bubbles[] = {{"obj_bubble1", spr_bubble1, .7, 17, sound_blub1}, {"obj_bubble2", spr_bubble2, .5, 15, sound_blub2}};

struct obj_ken_bubble : instance {
    explicit obj_ken_bubble(const bubble_facts& f) : facts(f) {}
    void create() override {
        sprite_index = facts.look, image_speed = .5;
        image_xscale = image_yscale = random_between(facts.smallest, 1);
        image_angle = direction_to(x, y, 535, 786) + 45;
        alarm[0] = facts.lasts;
        if (!audio.playing(sound_bloat) && !audio.playing(facts.pops)) audio.play(facts.pops, 4);
    }
    void on_alarm(int) override { stage.destroy(*this); }
    void draw() override {
        draw_self();
        if (stage.read<obj_killer>(&obj_killer::highlight, 0) != obj_killer::lit) return;
        canvas.blending(blend::add);
        draw_self();
        canvas.blending(blend::normal);
    }

private:
    const bubble_facts& facts;
};
const kind_entry<obj_ken_bubble> bubble{"obj_ken_bubble"};
const bool bubbles_are_known = [] {
    for (const bubble_facts& f : bubbles) add_kind(f.kind, kind_of<obj_ken_bubble>(), [&f] { return std::make_unique<obj_ken_bubble>(f); });
    return true;
}();

void blow_bubble(int which, double x, double y) { stage.create(*kind_named(bubbles[which].kind), x, y, "Back"); }

struct obj_gun : instance {
    double turnspeed = 35;
    void create() override {
        image_angle = 20;
        move(8, 100);
        gravity = .65;
    }
    void step() override {
        constexpr double floor = 940;
        image_angle += turnspeed *= .98;
        if (y <= floor) return;
        turnspeed = gravity = hspeed = vspeed = 0;
        image_angle = 180 * std::round(image_angle / 180);          // it lies on its side
    }
};
const kind_entry<obj_gun> gun{"obj_gun"};

// --- the room boils --------------------------------------------------------------------------------------------------------

struct first_bubble { int frame, which; double x, y; };         // they come in order, then by chance
constexpr first_bubble first_bubbles[] = {{0, 0, 646, 791}, {11, 1, 592, 658}, {14, 1, 439, 604}, {16, 0, 739, 752}, {19, 0, 346, 712},
                                          {20, 1, 543, 462}, {23, 0, 410, 481}, {25, 1, 759, 501}};
constexpr int first_are_over = 31;
constexpr std::array<std::pair<double, double>, 11> places{{{253, 894}, {228, 772}, {292, 570}, {341, 442}, {469, 285}, {622, 275},
                                                            {749, 319}, {897, 437}, {922, 540}, {966, 703}, {936, 835}}};

struct obj_ken_unc_spawner : instance {
    void create() override {
        blow(0);
        for (int i = 0; i < 7; ++i) stage.create<obj_fog>(561, 707, "Back");
        alarm[0] = first_are_over;
    }
    void on_alarm(int) override {
        const auto& [px, py] = places[random_whole(0, places.size() - 1)];
        blow_bubble(random_whole(0, 1), px - random_below(20), py - random_below(20));
        alarm[0] = 2 + random_below(5);
    }
    void step() override {
        stage.create<obj_fog>(561, 707, "Back");
        if (age < first_are_over) blow(++age);
        if (!audio.playing(session.music1) && !session.remember)
            session.music1 = audio.play(music_kenunc_a, {.priority = 1, .loop = true, .gain = settings.musicgain});
    }
    void draw() override {
        twisted_alpha = std::min(twisted_alpha + .05, 1.);
        canvas.sprite(spr_dreams_ken_unc_back2, 0, 0, 0, {.alpha = twisted_alpha});
    }

private:
    int age = 0;
    double twisted_alpha = 0;
    static void blow(int frame) {
        for (const first_bubble& b : first_bubbles)
            if (b.frame == frame) blow_bubble(b.which, b.x, b.y);
    }
};
const kind_entry<obj_ken_unc_spawner> spawner{"obj_ken_unc_spawner"};

}  // namespace
