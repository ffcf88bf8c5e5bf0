// The long way down to the bottom of the last mind. The detective swims while the player holds on; what he comes past tells him
// what has happened. From a certain depth on he sinks by himself, and it grows dark as the music ends.
#include "game/dialogue/dialoge.h"
#include "game/shell/cover.h"
#include "game/shell/input_actions.h"
#include "game/shell/loader.h"
#include "game/shell/room_control.h"
#include "game/state/state.h"
#include "game/story/finale/how_to.h"
#include "game/story/finale/rising_motes.h"

namespace {

struct obj_underwater_draw : instance {
    double deep = 0;                            // pixels
    double swimspeed = 0;                       // pixels a frame
    double quorvin_x = 400, quorvin_y = 200;    // on the screen
    int event = 0;                              // scenes that have begun
    double fade = not_yet;

    void create() override;
    void begin_step() override;
    void on_alarm(int which) override;
    void step() override;
    void draw() override;
    void draw_end() override;

private:
    static constexpr double not_yet = -1;
    static constexpr int full_stroke = 10;      // frames from waiting to swimming
    enum { swims_on, bubble_rises };            // alarms

    bool is_held() const;
    void move_arms();
    void gather_speed();
    void sink();
    void breathe();
    void meet_memories();
    void hurry_motes();
    void explain();
    void grow_dark();
    void leave();
    void draw_water() const;
    void draw_scenery() const;
    void draw_bubbles() const;
    void draw_him() const;

    bool downbutton = false;
    int listens = 0;                            // frames in which a press is still for diving
    int stroke = 0;
    int waits = 0, paddles = 0;                 // frames in which he does
    double way = 0;                             // how far the water has gone by
    how_to dives{540, 541, 553};
    int t_pos = 0;                              // of the music, in seconds, when it begins to grow dark
    mote_types motes;
};
const kind_entry<obj_underwater_draw> deep_dive{"obj_underwater_draw", {{"deep", &obj_underwater_draw::deep},
    {"swimspeed", &obj_underwater_draw::swimspeed}, {"quorvin_y", &obj_underwater_draw::quorvin_y},
    {"event", &obj_underwater_draw::event}, {"fade", &obj_underwater_draw::fade}}};

constexpr double bottom = 10000, out_of_sight = 1100, animation = .2;

// --- bubbles: they are drawn between the water and him -----------------------------------------------------------------------

double current() { return stage.read<obj_underwater_draw>(&obj_underwater_draw::swimspeed, 0); }

struct obj_underwater_big_bubble : instance {
    void create() override { image_index = 7, image_speed = animation; }
    void step() override {
        y -= current();
        if (image_index > 15.5 || y < -50) stage.destroy(*this);
    }
    void draw() override {}
};
const kind_entry<obj_underwater_big_bubble> big_bubble{"obj_underwater_big_bubble"};

struct obj_underwater_bubble : instance {
    void create() override;
    void step() override;
    void draw() override {}

private:
    double spee = 1 + random_below(3), hspee = .2 - random_below(1);
    int hdir = hspee > 0 ? -1 : 1;
};
const kind_entry<obj_underwater_bubble> bubble{"obj_underwater_bubble"};

void obj_underwater_bubble::create() {
    const int look = pick({0, 0, 0, 0, 1, 1, 2, 2, 3});
    sprite_index = look == 3 ? spr_underwater_bubbles2 : spr_underwater_bubbles;
    image_index = look % 3, image_speed = look == 3 ? .25 : 0;
}

void obj_underwater_bubble::step() {
    y -= current() + spee;
    x += hspee += .005 * hdir;
    if (image_speed) image_angle += 3 * hdir;
    if (y < -50) stage.destroy(*this);
}

// --- how he swims ------------------------------------------------------------------------------------------------------------

void obj_underwater_draw::create() {
    depth = 500;
    motes = let_motes_rise(450, spr_underwater_particle);
    alarm[bubble_rises] = 5 + random_below(20);
}

void obj_underwater_draw::begin_step() { downbutton = scr_input_down_ui() || scr_input_down_d_pad(); }

bool obj_underwater_draw::is_held() const {
    constexpr double below_him = 70;
    const bool points_down = scr_input_mouse_action_held(mouse_button::left) && stage.pointer_y > quorvin_y + below_him;
    return downbutton || points_down;
}

void obj_underwater_draw::step() {
    if (stage.leaving()) return;
    move_arms();
    gather_speed();
    sink();
    breathe();
    meet_memories();
    way += swimspeed;
    hurry_motes();
    explain();
    if (quorvin_y > out_of_sight) grow_dark();
}

// One press carries him on for a while.
void obj_underwater_draw::move_arms() {
    constexpr int carries_on = 30;
    const bool held = is_held(), free = state.inspect.free();
    const bool swims = deep >= bottom || (held ? free : alarm[swims_on] > 0);
    if (held && free && stroke < full_stroke) alarm[swims_on] = carries_on;
    stroke = std::clamp(stroke + (swims ? 1 : -1), 0, full_stroke);
    waits = stroke == 0 ? waits + 1 : 0;
    paddles = stroke == full_stroke ? paddles + 1 : 0;
}

void obj_underwater_draw::gather_speed() {
    constexpr double fastest = 7;
    if (stroke == full_stroke && swimspeed < fastest) {
        swimspeed += .01 + (fastest - swimspeed) / 10;
        quorvin_x += .1;
    } else swimspeed = std::max(swimspeed - .5, 0.);
}

void obj_underwater_draw::sink() {
    constexpr double middle = 550;
    if (deep >= bottom) state.inspect = busy::story;
    if (deep >= bottom || quorvin_y < middle) quorvin_y += swimspeed;
    else deep += swimspeed;
}

void obj_underwater_draw::breathe() {
    constexpr int breathes_out = 36;
    if (waits == breathes_out) stage.create<obj_underwater_big_bubble>(quorvin_x, quorvin_y, 505);
}

void obj_underwater_draw::on_alarm(int which) {
    if (which != bubble_rises) return;
    constexpr int waits_long = 90;
    const bool changes = stroke > 0 && stroke < full_stroke;
    if (changes && !audio.playing(sound_bubbles1) && !audio.playing(sound_bubbles2))
        audio.play(pick({sound_bubbles1, sound_bubbles2}), {.priority = 1, .gain = .7});
    alarm[bubble_rises] = changes ? 1 : 5 + random_below(20);
    if (stroke > 0 || waits > waits_long) stage.create<obj_underwater_bubble>(quorvin_x + 73, quorvin_y, 505);
}

// What he comes past. Of Sean's death he only learns if he knows of it. A press that was still meant for diving on neither turns a
// line nor runs through the talk.
void obj_underwater_draw::meet_memories() {
    constexpr struct { double depth; int scene; } memories[] = {{1500, 740}, {4500, 741}, {7050, 742}};
    constexpr int still_dives = 25;             // frames
    listens = std::max(0, listens - 1);
    if (listens && scr_input_mouse_action_held(mouse_button::left)) hold_was_for_moving(), input.use(mouse_button::left);
    const int known = state.knowledge[sean_found_dead] ? 3 : 2;
    if (event == known || deep <= memories[event].depth) return;
    state.inspect = busy::story;
    hold_was_for_moving();
    listens = still_dives;
    play_scene(memories[event++].scene);
}

void obj_underwater_draw::hurry_motes() {
    for (const auto& m : motes) {
        m->gravity = .01 + .1 * swimspeed;
        m->speed = {.05 + .1 * swimspeed, 1};
        m->life = {100 - 10 * swimspeed, 150 - 10 * swimspeed};
    }
}

// Whoever only floats there is told how he dives.
void obj_underwater_draw::explain() {
    constexpr int looks_round = 75;             // frames
    dives.step(waits > looks_round && state.inspect.free());
}

// If the music is near its end, it grows dark with it.
void obj_underwater_draw::grow_dark() {
    constexpr int last_part = 234, music_ends = 265;    // seconds
    constexpr double quickly = .006;
    if (fade == not_yet) {
        fade = 0;
        t_pos = static_cast<int>(audio.position(session.music3));
        if (t_pos <= last_part) audio.gain(session.music3, 0, 5000);
        return;
    }
    fade += t_pos > last_part && t_pos < music_ends ? 1. / ((music_ends - t_pos) * frames_a_second) : quickly;
    if (fade > 1) leave();
}

void obj_underwater_draw::leave() {
    ::destroy(session.underwater_sys);
    state.inspect = 0, state.wait = 0;
    go_to_room(room_finalplug);
}

// --- the picture -------------------------------------------------------------------------------------------------------------

int water_at(double depth) {
    const auto channel = [depth](double at_surface, double darker) { return static_cast<int>(at_surface - darker * depth); };
    return rgb(channel(192, .00954), channel(99, .00336), channel(113, .00381));
}

void obj_underwater_draw::draw() {
    draw_water();
    draw_scenery();
    draw_bubbles();
    draw_him();
}

void obj_underwater_draw::draw_water() const {
    const int above = water_at(deep), below = water_at(deep + 1000);
    canvas.rectangle(-360, 0, 2280, 1080, above, above, below, below);
}

// Everything goes by at its own pace.
void obj_underwater_draw::draw_scenery() const {
    struct piece { sprite look; int frame; double x, y, pace, height; };
    const piece pieces[] = {
        {spr_underwater_sand, 0, -360, 0, .6, 1080},           {spr_underwater_connections, 3, -360, 1700, .8, 1080},
        {spr_underwater_connections, 0, -360, 2300, .5, 1080}, {spr_underwater_connections, 2, -360, 7500, 1, 1080},
        {spr_underwater_connections, 1, -360, 3000, .4, 1080}, {spr_underwater_frame1, 0, 1100, 2500, 1, 2080},
        {spr_underwater_frame2, 0, 1000, 5500, 1, 2080},       {spr_underwater_frame3, 0, 2280, 8000, 1, 2080},
    };
    for (const piece& p : pieces) {
        const double y = p.y - p.pace * way;
        if (p.look == spr_underwater_frame3 && !state.knowledge[sean_found_dead]) continue;
        if (std::abs(y) < p.height) canvas.sprite(p.look, p.frame, p.x, y);
    }
}

void obj_underwater_draw::draw_bubbles() const {
    for (const auto* b : stage.all<obj_underwater_big_bubble>()) b->draw_self();
    for (const auto* b : stage.all<obj_underwater_bubble>()) b->draw_self();
}

void obj_underwater_draw::draw_him() const {
    constexpr double breath = 7;
    const double waited = animation * waits;
    if (stroke == full_stroke) return canvas.sprite(spr_underwater_quorvin_swim, animation * paddles, quorvin_x, quorvin_y);
    if (stroke > 0) return canvas.sprite(spr_underwater_quorvin_trans, animation * stroke, quorvin_x, quorvin_y);
    if (waited <= breath) canvas.sprite(spr_underwater_quorvin_bubbles, waited, quorvin_x, quorvin_y);
    canvas.sprite(spr_underwater_quorvin_wait, waited, quorvin_x, quorvin_y);
}

void obj_underwater_draw::draw_end() {
    dives.draw();
    if (fade >= 0) cover_view(rgb(0x1a, 0x1a, 0x1a), fade);
}

}  // namespace
