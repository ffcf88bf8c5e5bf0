#include "game/story/finale/last_game.h"

#include "game/mindsurf/system.h"
#include "game/platform/store.h"
#include "game/shell/cover.h"
#include "game/shell/loader.h"
#include "game/shell/screen.h"
#include "game/shell/settings.h"
#include "game/state/state.h"
#include "game/story/finale/rising_motes.h"
#include "game/world/hud/enddraw.h"
#include "game/world/hud/placing.h"

namespace {

const kind_entry<obj_finalplug_system> finalplug_system{"obj_finalplug_system", {{"game", &obj_finalplug_system::game},
    {"timer", &obj_finalplug_system::timer}, {"level", &obj_finalplug_system::level}, {"_health", &obj_finalplug_system::_health},
    {"perfect", &obj_finalplug_system::perfect}, {"cloud", &obj_finalplug_system::cloud}, {"turn", &obj_finalplug_system::turn}}};

// --- the song ------------------------------------------------------------------------------------------------------------

constexpr int full_health = 6, breath = 60;             // frames before the song begins
constexpr int plug_is_pulled = 4954, song_ends = 4974;  // frames of the song

// In tenths of a frame, as a beat takes 27.7 frames.
constexpr int frame_of_beat(int beat) { return (480 + 277 * (beat - 1) + 9) / 10; }

struct beat_row { int beat; std::array<int, 2> from; };
constexpr beat_row beats[] = {
    {9, {1}}, {19, {2}}, {23, {3}}, {27, {5}}, {33, {1, 2}}, {37, {6}}, {39, {5}}, {40, {4}}, {43, {3}}, {49, {1}}, {53, {2}},
    {56, {3}}, {57, {2, 5}}, {58, {4}}, {63, {3}}, {65, {2}}, {67, {3, 6}}, {69, {1}}, {73, {2}}, {82, {2, 4}}, {85, {1, 5}},
    {89, {1, 2}}, {90, {4}}, {93, {2}}, {95, {3, 6}}, {99, {1, 2}}, {103, {1}}, {104, {4}}, {106, {6}}, {107, {2, 5}},
    {111, {1, 3}}, {112, {4, 5}}, {114, {2}}, {115, {3}}, {116, {4}}, {119, {2, 5}}, {120, {3, 4}}, {122, {5}}, {123, {6}},
    {127, {2}}, {129, {1, 3}}, {130, {4}}, {133, {6}}, {135, {4, 5}}, {137, {1, 3}}, {138, {2}}, {143, {1, 6}}, {144, {4}},
    {146, {1}}, {147, {2, 5}}, {149, {5}}, {151, {3, 6}}, {152, {4}}, {154, {6}}, {155, {2}}, {159, {3}}, {161, {1}},
    {167, {6}},
};
constexpr int beats_that_heal[] = {9, 49, 82, 104, 116, 135, 146};

void send_balls(int beat) {
    const auto row = std::ranges::lower_bound(beats, beat, {}, &beat_row::beat);
    if (row == std::end(beats) || row->beat != beat) return;
    for (int direction : row->from) if (direction) send_ball(direction);
}

// --- the barrier ---------------------------------------------------------------------------------------------------------

constexpr int longest_turn = 5;

// Of its two arms, by how it lies and how far it has turned: from the first frame of a left turn to that of a right one.
struct arms { double one, other; };
constexpr arms angles[3][2 * longest_turn + 1] = {
    {{8, -171}, {16, -162}, {24, -153}, {32, -144}, {39, -139}, {44, -134}, {51, -125}, {62, -116}, {80, -98}, {98, -80}, {116, -62}},
    {{-39, 139}, {-32, 144}, {-24, 153}, {-16, 162}, {-8, 171}, {0, 180}, {8, 188}, {16, 196}, {24, 204}, {32, 212}, {39, 219}},
    {{-116, 62}, {-98, 80}, {-80, 98}, {-62, 116}, {-51, 125}, {-44, 134}, {-39, 139}, {-32, 144}, {-24, 153}, {-16, 162}, {-8, 171}},
};

double towards_zero(double value, double by) { return value > 0 ? std::max(value - by, 0.) : 0; }

}  // namespace

void obj_finalplug_system::create() { let_motes_rise(0, spr_underwater_particle2); }

void obj_finalplug_system::on_alarm(int which) {
    constexpr int dark_for = 150;
    switch (which) {
    case begins: return begin_song();
    case goes_dark:
        audio.play(sound_dive_reverse, 5);
        audio.gain(sound_underwater2, 0, 3000);
        alarm[leaves] = dark_for;
        break;
    case leaves: return leave();
    }
}

void obj_finalplug_system::wait_for_song() { game = waits, alarm[begins] = breath; }

void obj_finalplug_system::begin_song() {
    constexpr double louder = 1.5;
    game = runs, _health = full_health, timer = 0, level = 0;
    session.music1 = audio.play(music_finalplug, {.priority = 4, .gain = settings.musicgain * louder, .beat = true});
    flash_distant_light();
    cloud = 1, turn = -longest_turn;
}

void obj_finalplug_system::fail() {
    audio.stop(session.music1);
    audio.play(sound_error2, 10);
    burst_all_balls();
    reset_stage_lights();
    has_turned = false, has_failed = true;
    wait_for_song();
}

void obj_finalplug_system::end_song() {
    constexpr int flash_for = 60;
    game = is_over, alarm[goes_dark] = flash_for;
}

void obj_finalplug_system::leave() {
    if (perfect) scr_store_collect_achievement(achievement::final_rhythm_unhurt);
    audio.stop(sound_underwater2);
    ::destroy(session.underwater_sys);
    state.inspect = 0, state.wait = 0;
    go_to_room(room_policestation_final2);
}

// --- a frame -------------------------------------------------------------------------------------------------------------

void obj_finalplug_system::step() {
    relax_pitches();
    constexpr int reads = 45;
    const bool hears_why = has_failed && (game == waits || timer < reads);      // … it begins once more
    again.step(hears_why);
    turns.step(game != is_over && !has_turned && !hears_why);
    if (game == is_over) blitz_index += .25;
    if (game != runs) return;
    ++timer;
    run_beats();
    turn_barrier();
    light_stage(timer);
    if (timer == plug_is_pulled) audio.play(sound_unplug, 10);
    if (timer == song_ends) end_song();
}

// After everybody's step: what hits him in this frame counts in it.
void obj_finalplug_system::end_step() {
    if (game == runs && _health < 1) fail();
}

void obj_finalplug_system::relax_pitches() {
    left_pitch = towards_zero(left_pitch, .01);
    right_pitch = towards_zero(right_pitch, .01);
    block_pitch = 1 + towards_zero(block_pitch - 1, .003);
}

void obj_finalplug_system::run_beats() {
    if (timer < frame_of_beat(level + 1)) return;
    send_balls(++level);
    if (std::ranges::binary_search(beats_that_heal, level)) _health = full_health;
}

// A press during a turn is kept until it is over; only the last one counts.
void obj_finalplug_system::turn_barrier() {
    const surf_input now = turning_hands(button_under_pointer() == obj_enddraw::menu);
    if (can_turn) {
        if (now.left || kept == left) turn_to(left);
        else if (now.right || kept == right) turn_to(right);
    } else if (now.right) kept = right;
    else if (now.left) kept = left;

    if (turn) turn -= turn > 0 ? 1 : -1;
    else can_turn = true;
}

void obj_finalplug_system::turn_to(int way) {
    constexpr double higher = .1, highest = .5;
    double& pitch = way == left ? left_pitch : right_pitch;
    audio.play(way == left ? sound_fp_turnleft : sound_fp_turnright, {.priority = 10, .pitch = 1 + pitch});
    if (pitch < highest) pitch += higher;
    can_turn = false, kept = none, has_turned = true;
    cloud = (cloud + 3 - way) % 3;
    turn = way * longest_turn;
}

// --- the picture ---------------------------------------------------------------------------------------------------------

void obj_finalplug_system::draw() {
    constexpr double clears = .05;
    constexpr int dark = rgb(0x1a, 0x1a, 0x1a);
    if (game == runs) return draw_barrier();
    if (game == is_over) return draw_end_picture();
    blitz_index = towards_zero(blitz_index, clears);
    cover_view(dark, blitz_index);
}

void obj_finalplug_system::draw_barrier() const {
    constexpr double x = 1029, y = 514;
    constexpr int sets_off = 5, swings = 6;             // frames
    const int turned = std::abs(turn);
    const double shimmer = std::min(3.8, 4 - std::abs(std::fmod(.2 * timer, 8) - 4));      // there and back
    const double frame = !turn ? shimmer : turned == 1 || turned == longest_turn ? sets_off : swings;
    const arms& at = angles[cloud][longest_turn - turn];
    for (double angle : {at.one, at.other}) canvas.sprite(spr_finalplug_barrier, frame, x, y, {.angle = angle});
}

// A wide display comes closer to the plug, so that the picture fills it.
void obj_finalplug_system::draw_end_picture() const {
    constexpr int dark = rgb(0x16, 0x16, 0x16), flash_frames = 7;
    constexpr double plug_x = 1025, plug_y = 690, to_right_edge = 1920 - plug_x;
    const double closer = 1 + scr_get_horizontal_screen_padding() / to_right_edge;
    const look scaled{.xscale = closer, .yscale = closer};
    canvas.sprite(spr_finalplug_end, 0, plug_x * (1 - closer), plug_y * (1 - closer), scaled);
    if (blitz_index < flash_frames) canvas.sprite(spr_finalplug_blitz, blitz_index, plug_x, plug_y, scaled);
    cover_view(dark, .02 * blitz_index);
}
