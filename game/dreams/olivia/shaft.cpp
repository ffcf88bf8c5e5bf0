// Olivia's uncertainty: seven of them look down on her, and with every word she sinks. Far below he is waiting already.
#include "game/dreams/figures.h"
#include "game/state/state.h"
#include "game/world/characters/quorvin.h"

namespace {

// --- those at the rim: when they speak, there is a flaw in the picture ---------------------------------------------------------

constexpr gesture_row twitches{1, {{0, 16, .25}, {0}}};
constexpr dream_figure onlookers[] = {
    {.kind = "obj_dream_olivia_figure1", .has_shadow = false, .gestures = {twitches}},
    {.kind = "obj_dream_olivia_figure2", .has_shadow = false, .gestures = {twitches}},
    {.kind = "obj_dream_olivia_figure3", .has_shadow = false, .gestures = {twitches}},
    {.kind = "obj_dream_olivia_figure4", .has_shadow = false, .gestures = {twitches}},
    {.kind = "obj_dream_olivia_figure5", .has_shadow = false, .gestures = {twitches}},
    {.kind = "obj_dream_olivia_figure6", .has_shadow = false, .gestures = {twitches}},
    {.kind = "obj_dream_olivia_figure7", .has_shadow = false, .gestures = {twitches}},
};
const dream_figures<> onlooker_kinds(onlookers);

struct obj_dream_olivia_unc_glitch : instance {
    void create() override {
        alarm[ends] = 40 + random_below(20);
        on_alarm(sounds), on_alarm(changes);
    }
    void on_alarm(int which) override {
        if (which == changes) return void((image_index = random_whole(0, 11), alarm[changes] = 4 + random_below(4)));
        audio.stop(noise);
        if (which == ends) return stage.destroy(*this);
        noise = audio.play(pick({sound_error1, sound_error2, sound_error3, sound_error4, sound_error5}), 10);
        alarm[sounds] = 5 + random_below(5);
    }
    void clean_up() override { audio.stop(noise); }

private:
    enum { ends, sounds, changes };     // alarms
    voice noise;
};
const kind_entry<obj_dream_olivia_unc_glitch> flaw{"obj_dream_olivia_unc_glitch"};

// --- she ---------------------------------------------------------------------------------------------------------------------

constexpr sprite with_him = spr_dream_olivia_unc_oliviasean;
constexpr dream_figure olivia[] = {
    {.kind = "obj_dream_olivia_unc_olivia", .talk = {.scene = 324, .spot_right = 100, .spot_left = 100}, .has_shadow = false,
     .gestures = {{1, {{0, 21, .2}, {.speed = 0}}}, {3, {{.frame = 4, .lasts = 23, .speed = .25, .heard = sound_cloth2, .priority = 10}, {8}}, -1, 5}}},
};

struct obj_sinking_olivia : obj_dream_figure {
    using obj_dream_figure::obj_dream_figure;
    void draw() override {
        for (double right : places_of_shadows()) canvas.sprite(spr_peopleshadow, 0, x + right, y + 178);
        obj_dream_figure::draw();
    }

private:
    // Two of them, until he has his arm round her.
    std::vector<double> places_of_shadows() const {
        if (sprite_index != with_him) return {56};
        const int now = static_cast<int>(image_index);
        if (now < 6) return {-56, 56};
        if (now == 6) return {-56, 40};
        if (now == 7) return {-56, 20};
        return {-40};
    }
};
const dream_figures<obj_sinking_olivia> olivia_kind(olivia);

void she_moves(double down) {
    for (auto* she : stage.all<obj_sinking_olivia>()) she->y += down;
}

struct obj_dream_olivia_platform : instance {
    enum { rests, is_asked, sinks };
    int mode = rests;

    void step() override {
        if (mode == is_asked) mode = sinks, alarm[0] = 30;
        if (mode != sinks) return;
        image_xscale -= .001, image_yscale -= .001;
        y += 2, she_moves(2);
    }
    void on_alarm(int) override {       // and the music with her
        mode = rests, pitch -= .1;
        if (!session.remember) audio.pitch(session.music1, pitch);
    }

private:
    double pitch = 1;
};
const kind_entry<obj_dream_olivia_platform> platform{"obj_dream_olivia_platform", {{"mode", &obj_dream_olivia_platform::mode}}};

// --- all the way down ----------------------------------------------------------------------------------------------------------

// The picture goes down with the detective: faster and faster, steadily, and gently in the end.
struct obj_dream_olivia_unc_draw : instance {
    enum { waits, is_asked, goes_down, has_arrived };
    int mode = waits;

    void step() override {
        auto* he = stage.first<obj_quorvin>();
        if (!he || (mode != is_asked && mode != goes_down)) return;
        if (mode == is_asked) begin();
        if (he->y < bottom) {
            pace = std::clamp(pace + quickens(he->y), slowest, fastest);
            shift(*he, std::min(pace, bottom - he->y));
        } else if (he->y < ground) land(*he);
        else mode = has_arrived;
    }
    void draw() override {}

private:
    static constexpr double bottom = 1027, ground = 1305;       // the picture goes no farther down, he does
    static constexpr double slowest = 1, fastest = 12;
    double pace = 1;

    void begin() {
        mode = goes_down;
        for (auto* she : stage.all<obj_sinking_olivia>()) she->y = 1270, she->sprite_index = with_him;
        stage.destroy_all<obj_dream_olivia_platform>();
    }
    void land(obj_quorvin& he) {        // beside them, as softly
        drift(0);
        pace = std::min(pace + 1, slowest + .15 * (ground - he.y));
        he.x = 1077, he.y = std::min(he.y + pace, ground);
    }
    static double quickens(double y) { return y < 565 ? .1 : y < 620 ? .4 : y < 947 ? 0 : y < 1000 ? -.4 : -.1; }
    static void drift(double pace) { stage.layer_named("Assets_12").vspeed = .05 * pace; }
    static void shift(obj_quorvin& he, double down) {
        he.y += down, stage.view.y += down;
        for (instance* far : stage.all("obj_dream_olivia_back1")) far->y += .1 * down;
        for (instance* nearer : stage.all("obj_dream_olivia_back2")) nearer->y += .15 * down;
        drift(down);
    }
};
const kind_entry<obj_dream_olivia_unc_draw> way_down{"obj_dream_olivia_unc_draw", {{"mode", &obj_dream_olivia_unc_draw::mode}}};

}  // namespace
