// Olivia's truth: he throws a glass at the wall, and the house breaks with it. Nothing stood behind it.
#include "game/dreams/figures.h"
#include "game/shell/settings.h"
#include "game/state/state.h"

namespace {

constexpr sprite arms = spr_dream_olivia_truth_olivia_arms, shock = spr_dream_olivia_truth_olivia_shock;
constexpr dream_figure olivia[] = {
    {.kind = "obj_dream_olivia_truth_olivia", .talk = {.scene = 330, .spot_right = 220, .spot_left = 220, .shadow_x = 5, .shadow_y = 171},
     .gestures = {{1, {{0, 34, .2, arms}, {6}}}, {3, {{6, 24, -.2, arms}, {0}}}, {5, {{0, 29, .2, shock}, {5, 10, -.2}, {3}}}}},
};
const dream_figures<> olivia_kind(olivia);

constexpr int he_throws = 10;
constexpr sprite shrugs = spr_dream_olivia_truth_sean_shrug, shouts = spr_dream_olivia_truth_sean_shout, throws = spr_dream_olivia_truth_sean_throw;

void let_glass_fly();
enum { glass_flies = 2 };               // an alarm of his
void soon_lets_go(instance& he) { he.alarm[glass_flies] = 36; }

constexpr dream_figure sean[] = {
    {.kind = "obj_dream_olivia_truth_sean", .talk = {.scene = 329, .spot_right = 220, .spot_left = -220, .shadow_x = 10, .shadow_y = 194},
     .gestures = {{1, {{0, 24, .2, shrugs}, {4}}},
                  {3, {{0, 43, .25, shouts}, {10, 15, -.2}, {7.8, 15, .2}}, 1},
                  {6, {{2.8, 10, -.2, shrugs}, {0}}},
                  {he_throws, {{0, 11, .25, throws}, {2, 8, -.25}, {0, 11, .25}, {2, 8, -.25},
                               {.frame = 0, .lasts = 51, .speed = .25, .also = soon_lets_go}, {12, 40}, {12, 11, .2}, {14}}, -1, 18}},
     .look = shrugs},
};

// The first track plays until he has shouted, the second until the glass breaks; a third runs along with them, and is then heard.
struct obj_sean_with_glass : obj_dream_figure {
    int stage_of_quarrel = 0;           // 1: he has shouted
    int broken_for = 0;                 // game frames; 0: the glass is whole
    using obj_dream_figure::obj_dream_figure;

    void on_alarm(int which) override {
        if (which != glass_flies) return obj_dream_figure::on_alarm(which);
        let_glass_fly();
        for (instance* she : stage.all("obj_dream_olivia_truth_olivia")) static_cast<obj_dream_figure*>(she)->mode = 5;
    }
    void begin_step() override {
        if (broken_for) ++broken_for;
        if (!session.remember) go_on_with_music();
    }
    void step() override {
        has_thrown |= mode == he_throws;
        obj_dream_figure::step();
    }
    void draw() override {
        obj_dream_figure::draw();
        if (!has_thrown) canvas.sprite(spr_dream_olivia_truth_glass, 0, x, y);
    }

private:
    bool has_thrown = false;

    void go_on_with_music() {
        const double loud = settings.musicgain;
        if (broken_for) {
            if (!audio.playing(session.music2)) session.music2 = audio.play(music_olivia_truth_3, {.priority = 4, .gain = loud});
            return;
        }
        if (audio.playing(session.music1)) return;
        audio.stop(session.music2);
        session.music1 = audio.play(stage_of_quarrel ? music_olivia_truth_2 : music_olivia_truth_1, {.priority = 4, .gain = loud});
        session.music2 = audio.play(music_olivia_truth_3, {.priority = 4, .gain = 0});
    }
};
const kind_entry<obj_sean_with_glass, obj_dream_figure> any_sean{"obj_sean_with_glass", {{"stage", &obj_sean_with_glass::stage_of_quarrel}}};
const dream_figures<obj_sean_with_glass> sean_kind(sean);

// --- the glass, and the house ------------------------------------------------------------------------------------------------

struct obj_dream_olivia_truth_shard : instance {
    void create() override {
        image_index = random_whole(0, 4);
        move(20, random_between(-60, 60));
        gravity = 1;
    }
    void step() override {
        constexpr double floor = 915;
        image_alpha -= .05;
        if (image_alpha <= 0 || y > floor) stage.destroy(*this);
    }
};
const kind_entry<obj_dream_olivia_truth_shard> splinter{"obj_dream_olivia_truth_shard"};

struct obj_dream_olivia_truth_back3 : instance {};
const kind_entry<obj_dream_olivia_truth_back3> whole_wall{"obj_dream_olivia_truth_back3"};

struct obj_dream_olivia_truth_glass : instance {
    void create() override {
        sprite_index = spr_own_dream_olivia_truth_glass;
        hspeed = -40, depth = 400;
    }
    void step() override {
        constexpr double wall = 470, nearly = 485;
        if (x > nearly) return;
        stage.write<obj_sean_with_glass>(&obj_sean_with_glass::broken_for, 1);
        audio.play(sound_shatter, 10);
        for (int i = 0; i < 7; ++i) stage.create<obj_dream_olivia_truth_shard>(wall, y, "Instances_5");
        stage.destroy_all<obj_dream_olivia_truth_back3>();
        stage.layer_named("Instances_4").visible = true;        // the wall as it is now
        stage.destroy(*this);
    }
};
const kind_entry<obj_dream_olivia_truth_glass> flying{"obj_dream_olivia_truth_glass"};

void let_glass_fly() { stage.create<obj_dream_olivia_truth_glass>(1073, 580, "Instances_4"); }

// The house, piece by piece: after so many frames it begins to fall, each of them more slowly than the last.
struct house_piece { const char* kind; int falls_after; double gravity, depth; };
constexpr house_piece house[] = {
    {"obj_d_o_t_piece1", 128, .04, 550}, {"obj_d_o_t_piece2", 178, .01, 549}, {"obj_d_o_t_piece3", 148, .025, 548},
    {"obj_d_o_t_piece4", 158, .01625, 547}, {"obj_d_o_t_piece5", 182, .0075, 546}, {"obj_d_o_t_piece6", 184, .00625, 545},
    {"obj_d_o_t_piece7", 194, .0025, 544}, {"obj_d_o_t_piece8", 192, .00275, 543}, {"obj_d_o_t_piece9", 188, .00575, 542},
    {"obj_d_o_t_piece10", 162, .015, 541}, {"obj_d_o_t_piece11", 150, .0225, 540}, {"obj_d_o_t_piece12", 118, .05, 539},
    {"obj_d_o_t_piece13", 102, .065, 538}, {"obj_d_o_t_piece14", 116, .055, 537}, {"obj_d_o_t_piece15", 132, .035, 536},
    {"obj_d_o_t_piece16", 134, .0325, 535}, {"obj_d_o_t_piece17", 138, .03, 534}, {"obj_d_o_t_piece18", 142, .0275, 533},
    {"obj_d_o_t_piece19", 190, .005, 532}, {"obj_d_o_t_piece20", 152, .02, 531}, {"obj_d_o_t_piece21", 112, .0575, 530},
    {"obj_d_o_t_piece22", 108, .06, 529}, {"obj_d_o_t_piece23", 126, .0425, 528}, {"obj_d_o_t_piece24", 198, .00175, 527},
    {"obj_d_o_t_piece25", 202, .00125, 526}, {"obj_d_o_t_piece26", 154, .0175, 525}, {"obj_d_o_t_piece27", 106, .0625, 524},
    {"obj_d_o_t_piece28", 96, .07, 523}, {"obj_d_o_t_piece29", 94, .0725, 521}, {"obj_d_o_t_piece30", 78, .077, 520},
    {"obj_d_o_t_piece31", 86, .0765, 519}, {"obj_d_o_t_piece32", 122, .035, 518}, {"obj_d_o_t_piece33", 164, .01125, 517},
    {"obj_d_o_t_piece34", 170, .011, 516}, {"obj_d_o_t_piece35", 70, .0775, 515}, {"obj_d_o_t_piece36", 98, .0675, 514},
    {"obj_d_o_t_piece37", 90, .076, 513}, {"obj_d_o_t_piece38", 172, .0105, 512}, {"obj_d_o_t_piece39", 176, .01025, 511},
};

int broken_for() { return stage.read<obj_sean_with_glass>(&obj_sean_with_glass::broken_for, 0); }

struct obj_house_piece : instance {
    explicit obj_house_piece(const house_piece& p) : facts(p) {}
    void create() override { depth = facts.depth; }
    void step() override {
        constexpr double out_of_sight = 1620;
        if (broken_for() > facts.falls_after) gravity = facts.gravity;
        if (y > out_of_sight) stage.destroy(*this);
    }

private:
    const house_piece& facts;
};
const struct house_kinds {
    house_kinds() {
        for (const house_piece& p : house) add_kind(p.kind, kind_of<instance>(), [&p] { return std::make_unique<obj_house_piece>(p); });
    }
} pieces;

}  // namespace
