// The mornings: which ride comes, what the day card does to the record, how the two ways out of a ride work.
#include "engine/art/catalogue.h"
#include "game/common.h"
#include "game/shell/input_actions.h"
#include "game/shell/language.h"
#include "game/shell/loader.h"
#include "game/shell/settings.h"
#include "game/state/register.h"
#include "game/state/state.h"
#include "game/story/car_scene.h"
#include "game/story/morning.h"
#include "game/story/ride_check.h"

#include <gtest/gtest.h>

namespace {

// Follows a morning through its rooms: the intro in the car, the day card that changes the record,
// and the ride, which ends by itself or is skipped. Input is kept in `now` and stays held over all
// frames until a test changes it. frames() moves the game on, until_left() measures how long a
// room lasts, and what was drawn, written or played is asked of canvas and audio after the frame
// in question.
struct morning : testing::Test {
    input_sample now;

    void SetUp() override {
        scr_tracker();
    }

    void frames(int n) { for (; n > 0; --n) run_one_frame(now); }
    // Frames until this room has been left, `most` at the most.
    int until_left(room r, int most) {
        int n = 0;
        for (; n < most && stage.current_room() == r; ++n) frames(1);
        return n;
    }
    // Day 0 is the default and has ride 1, the one whose times the tests below count on.
    void open_ride(int day = 0) {
        state.day = day;
        start_morning_music();
        stage.open(room_car_scene);
    }
    // There must be a ride in the room: the pointer is followed unchecked, so call this only while
    // the car scene is open.
    obj_car_scene& ride_now() { return *stage.first<obj_car_scene>(); }
    bool says(int text) const { return canvas.wrote(carsubs[text]); }
};

TEST_F(morning, has_the_ride_that_fits_the_case) {
    // Day 3 has two rides. It is 4 if Sean or Zozi is in the cell, or if the gym bag has been
    // found or is ready at the lab; otherwise it is 5, also with Alex in the cell. Days outside
    // the plan, such as -1 and 7, get the silent ride.
    struct { int day, cell, bag, bag_at_lab, ride; } cases[] = {
        {0, nobody, 0, 0, 1}, {1, nobody, 0, 0, 2}, {2, nobody, 0, 0, 3}, {3, nobody, 0, 0, 5}, {3, alex, 0, 0, 5}, {3, sean, 0, 0, 4},
        {3, zozi, 0, 0, 4}, {3, nobody, 1, 0, 4}, {3, nobody, 0, lab_work::ready, 4}, {4, nobody, 0, 0, 6}, {5, nobody, 0, 0, 7},
        {6, sean, 0, 0, 8}, {6, alex, 0, 0, silent_ride}, {7, nobody, 0, 0, silent_ride}, {-1, nobody, 0, 0, silent_ride}};
    for (auto& c : cases) {
        state.day = c.day, state.currentlyincell = c.cell, state.item[thing::gym_bag] = c.bag, state.lab[thing::gym_bag] = c.bag_at_lab;
        EXPECT_EQ(ride_of_the_morning(), c.ride) << "day " << c.day << ", in the cell " << c.cell;
    }
}

TEST_F(morning, a_day_begins_for_everybody) {
    // The 3 under `arrives` is the value set before the card opens, so it means that the day
    // leaves it alone; 0 and 25 are written by the day.
    struct { int day; double time; int street, arrives, station; } cases[] = {
        {0, 48, 0, 3, 0}, {1, 112, 1, 3, 1}, {2, 112, 6, 0, 0}, {3, 112, 6, 3, 0}, {5, 112, 6, 25, 0}, {6, 112, 6, 0, 0}};
    for (auto& c : cases) {
        scr_tracker();
        // These are leftovers of the evening before, and the new day has to clear or change them.
        state.day = c.day, state.currentlyincell = zozi, state.way_into_street() = 3, state.evening_with_partner() = 2, state.marrylock = 1;
        // Overnight, work that was handed in becomes ready, while work already given back stays as
        // it is.
        state.lab[thing::vial] = state.marry = lab_work::handed_in, state.lab[thing::mask] = lab_work::given_back, state.recent_encounter[3] = 2;
        stage.open(room_day);
        SCOPED_TRACE(c.day);
        EXPECT_EQ(state.time, c.time);
        EXPECT_EQ(state.on_street(), c.street);
        EXPECT_EQ(state.way_into_street(), c.arrives);
        EXPECT_EQ(state.at_station(), c.station);
        EXPECT_EQ(state.evening_with_partner() + state.marrylock + state.recent_encounter[3], 0);
        EXPECT_EQ(state.tutorial[lesson::arrests], c.day == 1);
        EXPECT_EQ(state.lab[thing::vial], lab_work::ready);
        EXPECT_EQ(state.lab[thing::mask], lab_work::given_back);
        EXPECT_EQ(state.marry, lab_work::ready);
        EXPECT_EQ(state.incellonthursday, c.day == 3 ? zozi : nobody);
    }
    // The card of the last case is still open, and it stays for 120 frames.
    EXPECT_EQ(until_left(room_day, 200), 120);
}

TEST_F(morning, opens_with_ten_seconds_in_the_car) {
    stage.open(room_car_scene_intro);
    // The head's movement is read by field name from the one living object, so the test needs
    // nothing of its class.
    const kind& intro = *kind_named("obj_car_scene_intro");
    auto bob = [&] { return std::get<double>(intro.field("headbob")->get(*intro.living.front())) / 20; };
    // The head eases from side to side and turns every 71 frames: -3 at 35, 3 at 106, -3 at 177, 3
    // at 248. The frames must ascend, because only the difference to the last one is run.
    struct { int frame; double bob; } swings[] = {{5, -1}, {6, -1.1}, {35, -3}, {36, -3}, {37, -2.95}, {106, 3}, {107, 3}, {177, -3}, {248, 3}};
    int frame = 0;
    for (auto& s : swings) {
        frames(s.frame - frame), frame = s.frame;
        EXPECT_NEAR(bob(), s.bob, 1e-9) << "frame " << s.frame;
    }
    EXPECT_TRUE(audio.playing(sound_carscene_loop));
    // 248 frames have been run and 52 more follow; 300 frames in ten seconds make 30 a second.
    EXPECT_EQ(frame + until_left(room_car_scene_intro, 100), 300);
    EXPECT_EQ(stage.current_room(), room_day);
}

TEST_F(morning, monday_s_ride_keeps_its_time) {
    open_ride();
    EXPECT_FALSE(audio.playing(music_intro_clear));
    EXPECT_DOUBLE_EQ(audio.gain(session.music2), settings.musicgain);
    // The ride's clock still stands at 0 after 29 frames, so from here on it lags 29 behind the
    // number of frames run.
    frames(29);
    EXPECT_EQ(ride_now().time, 0);

    // Times are those of the ride's own clock and must ascend, since it can't be turned back.
    // Neighbouring entries pin an event to its exact frame: the first line is silent at 59 and
    // heard at 60, its subtitle is missing at 68 and there at 69.
    struct { int time; std::function<bool()> holds; const char* what; } moments[] = {
        {59, [] { return !audio.playing(sound01_01_ihadthisdream); }, "silence at first"},
        {60, [] { return audio.playing(sound01_01_ihadthisdream); }, "the first line"},
        {68, [this] { return !says(1); }, "its subtitle comes later"},
        {69, [this] { return says(1); }, "its subtitle"},
        {100, [] { return canvas.drew(spr_lf_2c) && !canvas.drew(spr_lf_1c); }, "a mouth that looks out of the window"},
        {110, [] { return !canvas.drew(spr_lf_2c); }, "a pause"},
        {180, [] { return std::abs(canvas.drew(spr_cs_car)->how.alpha - .0333) < 1e-9; }, "a lamp comes"},
        {214, [] { return canvas.drew(spr_cs_dadar)->frame == 2; }, "it passes beside them"},
        {240, [] { return canvas.drew(spr_cs_car)->frame == 3; }, "it falls behind"},
        {263, [this] { return ride_now().lights == 0; }, "it is gone"},
        {335, [] { return canvas.drew(spr_cs_qv_1to2)->frame == 2; }, "his head turns"},
        {341, [] { return canvas.drew(spr_cs_qv_1) != nullptr; }, "and comes to rest"},
        {1176, [this] { return ride_now().pos == 5; }, "back from her"},
        {1545, [this] { return ride_now().dadar_flaps == 1 && ride_now().qv_flaps == 0; }, "she speaks"},
    };
    for (auto& m : moments) {
        frames(m.time - ride_now().time);
        EXPECT_TRUE(m.holds()) << m.time << ": " << m.what;
    }
    // Counted from the last moment, 1545, the ride has 475 frames left, well within the limit of
    // 1000.
    EXPECT_EQ(ride_now().time + until_left(room_car_scene, 1000), 2020);
    EXPECT_EQ(session.loader, room_prologe);
    EXPECT_TRUE(audio.voices_now().empty());
}

TEST_F(morning, holding_on_skips_the_ride) {
    open_ride();
    // One frame short of the 50 that would skip the ride.
    now.keys.set(int(key::space)), frames(49);
    EXPECT_TRUE(canvas.wrote(uitext[468]));
    now.keys.reset(), frames(1);
    EXPECT_TRUE(canvas.wrote(uitext[468])) << "who only tapped has to read it";
    // Once nothing is held the hint stays for a while, but it is gone within 60 frames.
    frames(60);
    EXPECT_FALSE(canvas.wrote(uitext[468]));
    now.mouse.set(int(mouse_button::left));
    // The 49 frames held before don't count any more: after letting go it takes the full 50 again,
    // here with the mouse instead of a key.
    EXPECT_EQ(until_left(room_car_scene, 60), 50);
    EXPECT_EQ(session.loader, room_prologe);
    ASSERT_EQ(audio.voices_now().size(), 1u) << "everything else is silent";
    EXPECT_EQ(audio.voices_now()[0].what, sound_ui_forward);
}

TEST_F(morning, a_ride_is_left_once) {
    open_ride();
    // The clock reaches its end, 2020, in frame 2049 because it starts 29 frames late. After 1999
    // frames the 50th frame of holding is that same one.
    frames(1999);
    now.keys.set(int(key::escape));
    EXPECT_EQ(until_left(room_car_scene, 60), 50);
    // A skip would leave sound_ui_forward playing, so silence shows that the ride ended by itself.
    EXPECT_TRUE(audio.voices_now().empty()) << "its end and the skip fall into one frame: the end came first";
}

TEST_F(morning, rides_fit_together) {
    // Each fault found in the ride files becomes a failure of its own, so one run names them all.
    for (const std::string& fault : check_rides(content_folder() + "/rides")) ADD_FAILURE() << fault;

    // Fixed counts for two rides, so that a keyframe lost in reading is noticed. Ride 9 has no
    // speech and no subtitles, but still turns and lamps.
    struct { int ride, clips, texts, turns, lamps, his, hers, end; } plan[] = {{1, 13, 14, 6, 4, 273, 46, 2020}, {9, 0, 0, 2, 2, 0, 0, 350}};
    for (auto& p : plan) {
        std::vector<std::string> faults;
        const ride r = read_ride(content_folder() + "/rides/" + ride_name(p.ride) + ".txt", faults);
        // Counts the keyframes that are of any of the given kinds, so turns up and down go into
        // one number.
        auto count = [&](auto... kinds) { return std::ranges::count_if(r.keyframes, [&](auto& k) { return ((k.happens == kinds) || ...); }); };
        SCOPED_TRACE(ride_name(p.ride));
        EXPECT_EQ(count(ride_keyframe::clip), p.clips);
        EXPECT_EQ(count(ride_keyframe::turn_up, ride_keyframe::turn_down), p.turns);
        EXPECT_EQ(count(ride_keyframe::light_sweep), p.lamps);
        EXPECT_EQ(count(ride_keyframe::qv_flaps), p.his);
        EXPECT_EQ(count(ride_keyframe::dadar_flaps), p.hers);
        EXPECT_EQ(static_cast<int>(r.subtitles.size()), p.texts);
        EXPECT_EQ(r.end, p.end);
    }
}

}  // namespace
