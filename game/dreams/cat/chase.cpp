// The cat's truth: she runs after two men in the dark, and the detective with her. First to the left, where they meet; then, when it
// is over, to the right, where one of them lies. What changes on the way changes under a dark cover.
#include "game/dialogue/dialoge.h"
#include "game/dialogue/figures.h"
#include "game/shell/screen.h"
#include "game/world/characters/quorvin.h"

namespace {

// Paws, at most three times a second.
class paws {
public:
    void pass() { silent = std::max(silent - 1, 0); }
    void tap() {
        if (silent) return;
        audio.play(pick({sound_soft_tap1, sound_soft_tap2, sound_soft_tap3, sound_soft_tap4}), 7);
        silent = 10;
    }
    void tap_on(double frame, std::initializer_list<int> steps) {
        if (std::count(steps.begin(), steps.end(), static_cast<int>(frame))) tap();
    }

private:
    int silent = 0;
};

struct obj_dream_cat_truth_draw : instance {
    enum { waits, runs_left, walks_left, they_meet, it_is_over, runs_right, walks_right, has_arrived };
    int mode = waits;
    int timer = 0;

    void step() override {
        auto* he = stage.first<obj_quorvin>();
        if (!he) return;
        feet.pass();
        if (mode != waits) ++timer;
        if (mode == runs_left) run(*he, -1, 1300);
        else if (mode == runs_right) run(*he, 1, 2352);
        else if (mode == walks_left && walk(*he, -1, 960)) begin(they_meet);
        else if (mode == walks_right && walk(*he, 1, beside_her)) arrive();
        if (mode == they_meet && timer == 60) audio.play(sound_meet, 9);
        if (mode == they_meet && timer == 240) begin(it_is_over);
    }
    void draw() override {
        canvas.colour(rgb(0x22, 0x17, 0x2b));
        canvas.alpha(std::clamp(dark, 0., 1.));
        canvas.rectangle(-scr_get_horizontal_screen_padding(), 0, stage.room_width() + scr_get_horizontal_screen_padding(), view_height());
        canvas.colour(white);
        canvas.alpha(1);
    }

private:
    static constexpr double slowly = 2, fast = 10, darkens = .01, beside_her = 3260;
    double dark = 0;
    bool under_cover = false;           // what has to change has changed
    paws feet;

    void begin(int next) { mode = next, timer = 0; }
    void run(obj_quorvin& he, int side, double until) {
        he.x += side * (dark < 1 ? slowly : fast);
        if (dark >= 1 && side > 0) feet.tap();
        if (timer > 60) dark = std::min(dark + darkens, 1.);
        if (dark >= 1 && !under_cover) {
            under_cover = true;
            if (side < 0) set_figures("obj_dream_cat_truth_secondspot", "mode", 1);
            else set_figures("obj_dream_cat_truth", "mode", 1), set_figures("obj_dream_cat_truth_sean", "mode", 2);
        }
        if (side * (he.x - until) < 0) return;
        dark = 1, under_cover = false;
        if (side < 0) audio.play(sound_miau, {.priority = 4, .gain = .4});
        else he.x = beside_her - 340;       // the rest of the way is dark
        begin(side < 0 ? walks_left : walks_right);
    }
    bool walk(obj_quorvin& he, int side, double until) {
        dark = std::max(dark - darkens, 0.);
        if (side * (he.x - until) >= 0) return true;
        he.x += side * slowly;
        return false;
    }
    void arrive() {
        audio.play(sound_miau, {.priority = 4, .gain = .4});
        for (instance* it : stage.all("obj_dream_cat_truth_secondspot")) stage.destroy(*it);
        begin(has_arrived);
    }
};
const kind_entry<obj_dream_cat_truth_draw> chase{"obj_dream_cat_truth_draw",
    {{"mode", &obj_dream_cat_truth_draw::mode}, {"timer", &obj_dream_cat_truth_draw::timer}}};

// She dashes off; then only her paws are heard.
struct obj_dream_cat_truth_firstspot : instance {
    enum { waits, is_asked, runs, is_heard };
    int mode = waits;

    void on_alarm(int) override {
        feet.tap();
        if (++taps == 3) {
            stage.write<obj_dream_cat_truth_draw>(&obj_dream_cat_truth_draw::mode, obj_dream_cat_truth_draw::runs_left);
            return stage.destroy(*this);
        }
        alarm[0] = 10;
    }
    void step() override {
        constexpr double out_of_sight = 18.5;
        feet.pass();
        if (mode == is_asked) mode = runs, image_speed = .5;
        if (mode == runs) feet.tap_on(image_index, {5, 8, 11, 14});
        if (mode == runs && image_index >= out_of_sight) mode = is_heard, image_speed = 0, visible = false, alarm[0] = 5;
    }

private:
    int taps = 0;
    paws feet;
};
const kind_entry<obj_dream_cat_truth_firstspot> first_spot{"obj_dream_cat_truth_firstspot", {{"mode", &obj_dream_cat_truth_firstspot::mode}}};

// She paces to and fro behind them, until there's a buzz.
struct obj_dream_cat_truth_secondspot : instance {
    enum { hidden, is_asked, paces, sits };
    int mode = hidden;
    int stop = 0;

    void create() override { visible = false, image_index = .5; }
    void on_alarm(int which) override { image_speed = which == sits_down ? .25 : .5; }
    void step() override {
        constexpr double sits_there = 4;
        feet.pass();
        if (mode == is_asked) mode = paces, visible = true, image_speed = .5;
        if (mode == paces && image_speed > 0 && image_index < .5) turn();
        if (mode == paces) feet.tap_on(image_index, {8, 11, 13, 15});
        if (mode == sits && image_index >= sits_there) image_index = sits_there, image_speed = 0;
    }

private:
    enum { goes_on, sits_down };        // alarms
    paws feet;
    void turn() {
        image_xscale = -image_xscale;
        image_index = .5, image_speed = 0;
        if (stop && image_xscale > 0) mode = sits, sprite_index = spr_dream_cat_truth_cat4, image_index = 0, alarm[sits_down] = 30;
        else alarm[goes_on] = 30 + random_below(60);
    }
};
const kind_entry<obj_dream_cat_truth_secondspot> second_spot{"obj_dream_cat_truth_secondspot",
    {{"mode", &obj_dream_cat_truth_secondspot::mode}, {"stop", &obj_dream_cat_truth_secondspot::stop}}};

// As she sees him from below: he bends down to her, and at the end he lies there.
struct obj_dream_cat_truth_sean : instance {
    enum { waits, moves, lies_there, is_done };
    int mode = waits;
    void create() override { sprite_index = spr_own_dream_cat_truth_sean, image_speed = 0; }
    void on_alarm(int) override { image_speed = 0; }
    void step() override {
        if (mode == moves) image_speed = .2, alarm[0] = 9, mode = is_done;
        if (mode == lies_there) sprite_index = spr_dream_cat_truth_sean, depth = 450, x = 2726, y = 462, mode = is_done;
    }
};
const kind_entry<obj_dream_cat_truth_sean> sean{"obj_dream_cat_truth_sean", {{"mode", &obj_dream_cat_truth_sean::mode}}};

}  // namespace
