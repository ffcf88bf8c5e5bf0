// What was played comes back whole, and no file can hurt the game.
#include "engine/store/save_area.h"
#include "game/common.h"
#include "game/interrogation/graph/talk_book.h"
#include "game/names.h"
#include "game/shell/save_manager.h"
#include "game/state/game_save.h"
#include "game/state/register.h"
#include "game/state/save_files.h"
#include "game/state/saved_rooms.h"
#include "tests/state/saved_cast.h"

#include <filesystem>
#include <gtest/gtest.h>
#include <random>
#include <set>
#include <unistd.h>

namespace {

constexpr const char* cast[] = {"obj_quorvin", "obj_dadar", "obj_dadar_ps", "obj_dialoge"};

instance& actor(const char* name) { return *saved_kind(name).living.front(); }
value field(const char* name, const char* of) { return actor(name).what().field(of)->get(actor(name)); }
void set_field(const char* name, const char* of, value v) { actor(name).what().field(of)->set(actor(name), v); }

struct game_save : testing::Test {
    std::filesystem::path folder = std::filesystem::path(testing::TempDir()) / ("game_save" + std::to_string(::getpid()));

    void SetUp() override {
        saves.open(folder);
        save_init();
        scr_tracker();
        session.blade = 7;
        session.continuegame = 1;
    }
    void TearDown() override {
        stage.close();
        saves.finish();
        std::filesystem::remove_all(folder);
    }

    void enter(room r, std::initializer_list<const char*> who = {}) {
        stage.open_empty(3000, 1080, r);
        for (const char* name : who) stage.create(saved_kind(name), 500, 700, "Instances");
    }
    static flat_record saved(save_kind kind) { return read_record(scr_save(kind)).value(); }
    static std::string file() { return saves.read(save_game_data_file_name).value_or(""); }
    // As if the program had ended and the player chose Continue.
    static void start_again() {
        session = {};
        scr_tracker();
        LoadContinueGameData();
    }
};

// A different value in every place, as far as it can hold one.
void fill_record() {
    std::mt19937 chance(1);
    for (const state_entry& e : state_register())
        for (int i = e.first; i <= e.last; ++i) {
            const double least = std::max(e.least, -50.), most = std::min(e.most, 1000.);
            const int n = std::uniform_int_distribution<int>(int(least), int(most))(chance);
            e.set(state, i, e.real ? n / 2. : n);
        }
}

TEST_F(game_save, each_kind_holds_its_keys) {
    enter(room_caravan, {"obj_quorvin"});
    flat_record fresh = saved(new_game_save), place = saved(place_save), scene = saved(scene_save), talk = saved(interrogation_save);
    std::size_t record = 2;                 // surfroom and blade stand beside it
    for (const state_entry& e : state_register()) record += e.size();
    EXPECT_EQ(fresh.size(), record + 2);
    EXPECT_EQ(place.size(), record + 3);
    EXPECT_EQ(scene.size(), record + 3 + 14);
    EXPECT_EQ(talk.size(), record + 3 + 11);
    for (const char* who : {"obj_dadar", "obj_dadar_ps", "obj_dialoge"}) stage.create(saved_kind(who), 0, 0, "Instances");
    EXPECT_EQ(saved(scene_save).size(), record + 3 + 33);

    EXPECT_EQ(fresh["savetype"], flat_value(-7.));
    EXPECT_EQ(fresh["continue"], flat_value(7.));
    EXPECT_EQ(fresh["time"], flat_value(48 * 7.));
    EXPECT_EQ(fresh["blade"], flat_value(7.));
    EXPECT_EQ(place["room"], flat_value("room_caravan"));
    EXPECT_EQ(place["surfroom"], flat_value("room_street"));
    for (const char* gone : {"knowledge[2]", "tutorial[1]", "gabegroundfloor[2]", "doors[0]", "crimescene[0]"}) EXPECT_FALSE(place.contains(gone)) << gone;

    enter(room_resolution);
    EXPECT_EQ(saved(place_save)["room"], flat_value("room_newgame_intro"));
    SaveGameData(place_save);
    EXPECT_TRUE(file().ends_with(std::string_view("}\0", 2)));
}

TEST_F(game_save, the_whole_record_comes_back) {
    fill_record();
    state.surfroom = room_hostel_lobby;
    const game_state before = state;
    enter(room_street);
    SaveGameData(place_save);

    start_again();
    EXPECT_EQ(session.continuegame, 1);
    EXPECT_EQ(ContinueRoom(), room_street);
    EXPECT_TRUE(LoadGameData(0));
    EXPECT_EQ(session.loader, room_street);
    EXPECT_EQ(session.blade, 7);
    EXPECT_EQ(state.surfroom, room_hostel_lobby);
    game_state expected = before;
    for (const state_entry& e : state_register())
        for (int i = e.first; i <= e.last; ++i) EXPECT_EQ(e.get(state, i), e.get(expected, i)) << e.key(i);

    enter(room_street);
    const std::string file_before = file();
    ++state.log_inspectioncount;
    EXPECT_FALSE(save_or_restore_place());
    EXPECT_EQ(file(), file_before) << "the place that a load leads to is not saved again";
    EXPECT_FALSE(save_or_restore_place());
    EXPECT_NE(file(), file_before) << "the next one is";
}

TEST_F(game_save, a_scene_goes_on_where_it_was) {
    enter(room_caravan, {cast[0], cast[1], cast[3]});
    state.inspect = std::string_view("obj_dialoge");
    state.wait = 1;
    state.ci_x = 812.5;
    set_field("obj_quorvin", "sprite_index", std::string(spr_qv_stand_r.name()));
    set_field("obj_quorvin", "x", 1234.5);
    set_field("obj_quorvin", "dir", -1.);
    set_field("obj_dadar", "sprite_index", std::string(spr_qv_stand_r.name()));
    set_field("obj_dadar", "movelock", 1.);
    set_field("obj_dialoge", "scene_trigger", 77.);
    actor("obj_dialoge").alarm[0] = 12;
    SaveGameData(scene_save);
    const std::string good = file();

    auto go_on = [&](std::initializer_list<const char*> who) {
        start_again();
        LoadGameData(0);
        enter(room_caravan, who);
        EXPECT_TRUE(restoring_scene());
        return save_or_restore_place();
    };
    EXPECT_TRUE(go_on({cast[0], cast[1], cast[2], cast[3]}));
    EXPECT_EQ(session.secondload, 0);
    EXPECT_EQ(field("obj_quorvin", "x"), value(1234.5));
    EXPECT_EQ(field("obj_quorvin", "dir"), value(-1.));
    EXPECT_EQ(field("obj_dadar", "movelock"), value(1.));
    EXPECT_EQ(field("obj_dadar_ps", "x"), value(500.)) << "who is not in the save stays where the room has him";
    EXPECT_EQ(field("obj_dialoge", "scene_trigger"), value(77.));
    EXPECT_EQ(int(actor("obj_dialoge").alarm[0]), 12);
    EXPECT_TRUE(state.inspect == "obj_dialoge" && state.wait == 1 && state.ci_x == 812.5);
    EXPECT_TRUE(go_on({cast[0]})) << "nobody needs to be there";

    // A scene that is damaged anywhere is not put back at all: the place begins as for somebody who walks in.
    for (auto [from, to] : std::vector<std::pair<std::string, std::string>>{
             {"\"inspect\":\"obj_dialoge\"", "\"inspect\":\"obj_nobody\""}, {"\"spr_qv_stand_r\"", "\"spr_nothing\""},
             {"\"obj_quorvin.x\":", "\"obj_quorvin.y\":"}, {"\"obj_quorvin.image_speed\":", "\"obj_quorvin.image_speed\":1e300,\"z\":"},
             {"\"wait\":7", "\"wait\":\"yes\""}, {"\"next\":0", "\"next\":-1e9"},
             {"\"obj_quorvin.dir\":-7", "\"obj_quorvin.dir\":0"}}) {
        std::string bad = good;
        ASSERT_NE(bad.find(from), bad.npos) << from;
        saves.write(save_game_data_file_name, bad.replace(bad.find(from), from.size(), to));
        EXPECT_FALSE(go_on({cast[0], cast[1], cast[3]})) << to;
        EXPECT_EQ(session.secondload, 0);
        EXPECT_TRUE(state.inspect.free() && state.wait == 0) << to;
        EXPECT_EQ(field("obj_quorvin", "x"), value(500.)) << to;
        EXPECT_EQ(field("obj_dialoge", "scene_trigger"), value(-1.)) << to;
    }
}

TEST_F(game_save, an_interrogation_goes_on_where_it_was) {
    enter(room_interrogation);
    state.interrogate_person = zozi;
    state.interdialoge_id = 1763, state.mode = 2, state.tensionswitch = 2, state.tension = 0.37, state.qv_image_index = 2.5;
    SaveGameData(interrogation_save);
    start_again();
    LoadGameData(0);
    enter(room_interrogation);
    EXPECT_FALSE(save_or_restore_place());
    state.interdialoge_id = 1, state.mode = 0;      // as the interrogation begins
    EXPECT_TRUE(restore_interrogation());
    EXPECT_TRUE(state.interdialoge_id == 1763 && state.mode == 2 && state.interrogate_person == zozi);
    EXPECT_EQ(state.tensionswitch, 1) << "full tension rises again";
    EXPECT_NEAR(state.tension, 0.37, 1e-12);
    EXPECT_EQ(state.qv_image_index, 2.5);
    EXPECT_FALSE(restore_interrogation());

    enter(room_interrogation);
    flat_record lost = saved(interrogation_save);
    lost["room"] = "room_nowhere";
    const auto place = scr_load(lost);
    EXPECT_TRUE(place && place->where == room_interrogation && place->kind == interrogation_save);
}

TEST_F(game_save, a_talk_that_makes_no_sense_leads_back_to_the_place_and_stays_on_the_disk) {
    read_talks(HOME_FOLDER "/content/interrogations");
    const struct { int person, line; const char* what; } cases[] = {
        {40, 100, "with nobody"}, {ken, 8000, "a line that nobody has written"}, {ken, 150, "a line of somebody else's"}};
    for (const auto& c : cases) {
        enter(room_interrogation);
        state.interrogate_person = c.person, state.interdialoge_id = c.line, state.surfroom = room_caravan, state.topic[topic::vomit] = 2;
        SaveGameData(interrogation_save);
        const std::string senseless = file();
        start_again();
        LoadGameData(0);
        enter(room_interrogation, {"obj_inter_control"});
        EXPECT_EQ(session.loader, room_caravan) << c.what;
        EXPECT_EQ(state.topic[topic::vomit], 1) << c.what;
        enter(room_caravan);
        SaveGameData(place_save);
        saves.finish();
        EXPECT_EQ(saves.read("qv_save.dat.old"), senseless) << c.what;
        std::filesystem::remove(folder / "qv_save.dat.old");
    }
}

TEST_F(game_save, missing_keys_read_as_what_the_game_expects) {
    const struct { const char* key; double value; } cases[] = {
        {"day", 2}, {"currentlyincell", 2}, {"general_location", 2}, {"farbe1level", 2}, {"freeretry", 1}, {"iteminlab", -1},
        {"olivia_crying", 2}, {"knowledge[101]", 0}, {"time", 0}};
    flat_record save{{"blade", 4.}, {"continue", 4.}, {"room", "room_street"}, {"knowledge[100]", 4.}, {"coop", "dog"}, {"lindaquest", 1e12}};
    state.knowledge[2] = 1;
    ASSERT_TRUE(scr_load(save));
    for (auto& c : cases) EXPECT_EQ(state_value(c.key), c.value) << c.key;
    EXPECT_EQ(state.knowledge[100], 1);
    EXPECT_EQ(state.knowledge[2], 0);
    EXPECT_EQ(state.coop, 0) << "a text is no number";
    EXPECT_EQ(state.lindaquest, 0) << "a number that the field can't hold";
    EXPECT_EQ(state.surfroom, room_street) << "an interrogation can always end";
    EXPECT_TRUE(scr_load(flat_record{{"continue", 1.}, {"day", 3.}, {"room", "room_street"}}));
    EXPECT_EQ(state.day, 3) << "without a factor the numbers are plain";
}

TEST_F(game_save, a_save_that_leads_nowhere_is_not_offered_and_stays) {
    enter(room_street);
    SaveGameData(place_save);
    const std::string good = file();
    auto with = [&](std::string from, std::string to) { return std::string(good).replace(good.find(from), from.size(), to); };
    const std::string bad[] = {"", "{", "no save at all", "[1,2]", "{\"a\":1}", good.substr(0, 20000), with("room_street\",\"savetype", "room_nowhere\",\"savetype"),
                               with("\"room_street\",\"savetype", "\"room_title\",\"savetype"), with("\"blade\":7", "\"blade\":0"), with("\"blade\":7", "\"blade\":-7"),
                               with("\"blade\":7", "\"blade\":8"), with("\"blade\":7", "\"blade\":1e999")};
    for (const std::string& bytes : bad) {
        saves.write(save_game_data_file_name, bytes);
        start_again();
        EXPECT_EQ(session.continuegame, 0) << bytes.substr(0, 40);
        state.day = 3;
        EXPECT_FALSE(LoadGameData(0)) << "it was good when the title was opened, and is not now";
        EXPECT_TRUE(session.loader == room_start && state.day == 3 && session.secondload == 0);
        EXPECT_EQ(file(), bytes);
    }
    // The player begins anew: what may still be saved by somebody who knows how is kept.
    saves.open(folder / "another");
    saves.write(save_game_data_file_name, bad[5]);
    start_again();
    SaveGameData(new_game_save);
    saves.finish();
    EXPECT_EQ(saves.read("qv_save.dat.old"), bad[5]);
    start_again();
    LoadGameData(0);
    EXPECT_EQ(session.loader, room_foreword1);
}

TEST_F(game_save, a_load_is_over_with_the_room_it_led_to) {
    enter(room_street);
    SaveGameData(place_save);
    start_again();
    LoadGameData(0);
    stage.open_empty(1920, 1080, room_street);
    stage.create(*kind_named("obj_save_manager"), 0, 0, "Instances");
    EXPECT_EQ(session.secondload, 1);
    stage.go_to(room_loader);               // the room did not care
    stage.run_frame();
    EXPECT_EQ(session.secondload, 0);
}

TEST_F(game_save, no_room_is_saved_that_could_not_be_continued_in) {
    enter(room_street);
    SaveGameData(place_save);
    const std::string before = file();
    enter(room_title);
    SaveGameData(place_save);
    EXPECT_EQ(file(), before);
    session.remember = 30;
    enter(room_ken_truth);
    EXPECT_FALSE(save_or_restore_place());
    EXPECT_EQ(file(), before) << "a dream seen again from the case file";
}

// Thousands of damaged saves: each is refused whole or gives a game whose every value is one that the game can work with.
TEST_F(game_save, damage_never_starts_a_broken_game) {
    std::mt19937 chance(20);
    auto below = [&](std::size_t n) { return std::uniform_int_distribution<std::size_t>(0, n - 1)(chance); };
    fill_record();
    enter(room_interrogation);
    const std::string talk = scr_save(interrogation_save);
    enter(room_caravan, {cast[0], cast[1], cast[3]});
    for (const char* who : {"obj_quorvin", "obj_dadar", "obj_dialoge"}) set_field(who, "sprite_index", std::string(spr_qv_stand_r.name()));
    const std::string scene = scr_save(scene_save);

    const std::string nonsense[] = {"1e308", "-1e308", "1e999", "0", "-1", "\"\"", "\"room_nowhere\"", "\"spr_qv_stand_r\"", "\"room_title\"", "null",
                                    "[1]", "{}", "true", "99999999999999999999", "0.0000001", "\"\\u0000\"", "\"obj_dialoge\""};
    int refused = 0, started = 0;
    for (int i = 0; i < 1000; ++i) {
        std::string text = i % 2 ? scene : talk;
        switch (i / 2 % 4) {
            case 0: text.resize(below(text.size())); break;
            case 1: for (std::size_t n = 1 + below(20); n; --n) text[below(text.size())] ^= char(1 << below(8)); break;
            case 2: for (std::size_t n = 1 + below(3); n; --n) text[below(text.size())] = char('0' + below(10)); break;
            default:
                for (std::size_t n = 1 + below(40); n; --n) {        // other values
                    auto colon = text.find(':', below(text.size()));
                    auto end = text.find_first_of(",}", colon);
                    if (colon != text.npos && end != text.npos) text.replace(colon + 1, end - colon - 1, nonsense[below(std::size(nonsense))]);
                }
        }
        state.day = -5;                                              // nobody's
        session.continuegame = 0;
        const auto r = read_record(text);
        const bool offered = r && scr_load_continue_data(*r);
        const auto place = r ? scr_load(*r) : std::nullopt;
        EXPECT_TRUE(place || !offered);
        if (!place) {
            ++refused;
            ASSERT_EQ(state.day, -5) << "a refused save changes nothing";
            continue;
        }
        ++started;
        scr_load2(*r), scr_load3(*r);
        ASSERT_TRUE(place->kind == new_game_save || can_continue_in(place->where));
        ASSERT_TRUE(can_return_to(state.surfroom) && session.blade > 0);
        for (auto list : {state_register(), scene_register(), interrogation_register()})
            for (const state_entry& e : list)
                for (int k = e.first; k <= e.last; ++k) ASSERT_TRUE(e.holds(e.get(state, k))) << e.key(k) << " " << e.get(state, k);
        ASSERT_TRUE(state.inspect.kind_name.empty() || kind_named(state.inspect.kind_name));
        for (const char* who : {"obj_quorvin", "obj_dadar", "obj_dialoge"}) ASSERT_TRUE(actor(who).sprite_index && std::abs(actor(who).image_speed) < 1e6);
    }
    EXPECT_GT(refused, 200);
    EXPECT_GT(started, 200);
}

TEST_F(game_save, the_tutorial_day_can_be_skipped) {
    scr_skiptutorial();
    enter(room_street);
    SaveGameData(place_save);
    start_again();
    LoadGameData(0);
    const struct { const char* key; double value; } cases[] = {
        {"day", 1}, {"time", 112}, {"checkpoint", 1}, {"lindaquest", 1}, {"char_ken[0]", 1}, {"char_ken[1]", 1}, {"char_ken[52]", 2},
        {"char_adam[52]", 1}, {"knowledge[39]", 1}, {"tutorial[5]", 1}, {"tutorial[4]", 0}, {"t_unlocked[14]", 1}, {"t_unlocked[10]", 0},
        {"crimescene[9]", 3}, {"lindarecap[0]", 2}, {"policestation[1]", 1}, {"inspectionlocked", 0}};
    for (auto& c : cases) EXPECT_EQ(state_value(c.key), c.value) << c.key;
}

// Whoever is saved in a scene must give out what is saved of him.
TEST(saved_cast, gives_out_its_fields) {
    const std::pair<const char*, std::vector<const char*>> needed[] = {
        {"obj_quorvin", {"dir", "control", "inspection", "s_alph"}}, {"obj_dadar", {"dir", "movelock"}},
        {"obj_dadar_ps", {"tasktrigger", "recap", "trainingtrigger", "stand", "highlight"}}, {"obj_dialoge", {"scene_trigger", "next", "sb_time"}}};
    for (auto& [name, fields] : needed)
        for (const char* f : fields) EXPECT_TRUE(saved_kind(name).field(f)) << name << "." << f;
}

}  // namespace
