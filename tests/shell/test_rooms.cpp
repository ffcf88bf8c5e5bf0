// Changing rooms: what comes, what sleeps, what is in memory, and that nothing waits for ever.
#include "engine/art/catalogue.h"
#include "engine/device/art_store.h"
#include "game/common.h"
#include "game/shell/loader.h"
#include "game/shell/textures.h"
#include "game/state/state.h"

#include <gtest/gtest.h>
#include <map>
#include <set>
#include <thread>

namespace {

// Groups come at once, or never.
struct scripted_art : art_groups::loader {
    std::set<std::string, std::less<>> here, lost;
    group_status status(std::string_view g) const override {
        return here.contains(g) ? group_status::ready : lost.contains(g) ? group_status::loading : group_status::not_loaded;
    }
    void load(std::string_view g) override {
        if (!lost.contains(g)) here.emplace(g);
    }
    void unload(std::string_view g) override { here.erase(std::string(g)); }
};

constexpr room place{9001}, case_file{9002}, menu{9003};   // of no content: only what the test puts there

struct rooms : testing::Test {
    scripted_art groups;

    void SetUp() override {
        art.use(&groups);
        stage.open(place);
    }
    void TearDown() override {
        stage.close();
        art.use(nullptr);
    }
    // How many frames the loader room took.
    int arrive() {
        stage.run_frame();
        int frames = 0;
        for (; stage.current_room() == room_loader && frames < 2000; ++frames) stage.run_frame();
        return frames;
    }
    void go(room target) { go_to_room(target), arrive(); }
};

TEST_F(rooms, sleep_under_overlays_and_wake_one_by_one) {
    auto* mark = stage.create<instance>(11, 0, 0);
    session.indoorsys = make_particles(0);
    const particle_system dust = session.indoorsys;

    open_overlay(case_file), arrive();
    EXPECT_EQ(stage.beneath(), place);
    EXPECT_FALSE(exists(session.indoorsys));

    go(place);                                          // the same place once more, as a dream is seen again
    EXPECT_FALSE(stage.exists<instance>() && stage.by_id(mark->id()));
    session.indoorsys = make_particles(0);
    open_overlay(menu), arrive();
    open_overlay(case_file), open_overlay(case_file), arrive();
    EXPECT_EQ(stage.beneath(), menu);
    return_from_overlay(), return_from_overlay(), arrive();
    EXPECT_EQ(stage.current_room(), menu);
    return_from_overlay(), arrive();
    EXPECT_EQ(stage.by_id(mark->id()), nullptr);

    go(case_file);
    EXPECT_EQ(stage.beneath(), place);
    return_from_overlay(), arrive();
    EXPECT_EQ(stage.by_id(mark->id()), mark);
    EXPECT_EQ(session.indoorsys, dust);
    EXPECT_EQ(stage.rooms_asleep(), 0);
}

TEST_F(rooms, open_at_once_when_their_pictures_are_there_and_without_them_after_twenty_seconds) {
    go_to_room(room_foreword1);
    EXPECT_EQ(arrive(), 1);

    groups.lost = {"game_intro"};
    go_to_room(room_newgame_intro);
    stage.run_frame();
    auto turns = [] { return canvas.drew(spr_logo1) != nullptr; };
    for (int frame = 1; frame <= 29; ++frame) stage.run_frame();
    EXPECT_TRUE(!turns() && canvas.keeps_last_picture()) << "a short wait is no flash of black";
    stage.run_frame();
    EXPECT_TRUE(turns() && !canvas.keeps_last_picture());
    groups.lost.clear();
    EXPECT_EQ(arrive(), 15);                            // no shorter than half a second

    groups.lost = {"foreword"};
    go_to_room(room_foreword1);
    EXPECT_EQ(arrive(), 600);
    EXPECT_EQ(stage.current_room(), room_foreword1);
}

TEST_F(rooms, keep_what_is_needed_again) {
    struct step { room to; std::vector<std::string> here, gone; };
    const step way[] = {
        {room_giftshop, {"giftshop"}, {}},
        {room_street, {"street", "world_basic"}, {"giftshop"}},
        {room_3doors, {"three_doors", "world_basic"}, {"street"}},
        {room_ken_lie, {"ken_lie", "three_doors"}, {}},
        {room_notes, {"ken_lie", "topics"}, {}},
        {room_pause_menu, {"ken_lie"}, {}},
        {room_interrogation, {"inter_ken", "inter_basic"}, {"ken_lie", "three_doors"}},
        {room_police_boy, {"police_boy", "inter_basic"}, {"inter_ken"}},
        {room_caravan, {"caravan", "topics"}, {"inter_basic"}},
    };
    for (const step& s : way) {
        scr_texture_loading(s.to);
        for (const std::string& g : s.here) EXPECT_TRUE(groups.here.contains(g)) << s.to.name() << " needs " << g;
        for (const std::string& g : s.gone) EXPECT_FALSE(groups.here.contains(g)) << s.to.name() << " has " << g;
    }
    session.remember = 25;                              // back from a dream that was seen again
    scr_texture_loading(room_ken_lie), scr_texture_loading(room_notes);
    EXPECT_FALSE(groups.here.contains("ken_lie") || groups.here.contains("dream_basic"));
}

TEST_F(rooms, one_questioned_persons_pictures_are_in_memory_and_none_afterwards) {
    const auto sets = [&] {
        return std::count_if(groups.here.begin(), groups.here.end(), [](const std::string& g) {
            return (g.starts_with("inter_") && g != "inter_basic") || g == "final_int";
        });
    };
    for (int who = 0; who <= final_confrontation; ++who) {
        state.interrogate_person = who;
        scr_texture_loading(room_interrogation);
        EXPECT_EQ(sets(), 1) << who;
        if (who % 3) continue;
        scr_texture_loading(room_street);
        EXPECT_EQ(sets(), 0) << who;
    }
}

// Calls back for every state of the game in which rooms need other pictures.
template <class F> void each_state(F check) {
    for (int day = 0; day <= 6; ++day)
        for (int i = -1; i <= 22; ++i) {
            state = {};
            state.day = day;
            state.knowledge[sean_found_dead] = state.alex_towel = state.olivia_crying = day % 2;
            state.interrogate_person = state.currentlyincell = state.currentlyarresting = std::min(i, 13);
            state.whose_mind() = i;
            session.remember = day;
            check();
        }
}

TEST_F(rooms, load_every_group_of_sprites_somewhere) {
    std::set<std::string_view> loaded;
    each_state([&] {
        for (int i = 0; i < room_count(); ++i)
            for (std::string_view g : textures_of({i}).groups) loaded.insert(g);
    });
    for (int i = 0; i < sprite_count(); ++i) {
        const sprite_facts& f = facts(sprite{i});
        EXPECT_TRUE(f.group.empty() || loaded.contains(f.group)) << f.name << ": no room loads its group " << f.group;
    }
}

TEST_F(rooms, take_less_than_200_MB_of_memory) {
    art_store store({HOME_FOLDER "/content", HOME_FOLDER "/build/standins"});
    state.day = 3, state.knowledge[sean_found_dead] = 1;
    std::set<std::string_view> wanted;
    for (room heavy : {room_title, room_street, room_notes})
        for (std::string_view g : textures_of(heavy).groups) wanted.insert(g);
    for (std::string_view g : wanted) store.load(g);
    auto ready = [&](std::string_view g) { return store.status(g) == group_status::ready; };
    while (!std::all_of(wanted.begin(), wanted.end(), ready)) {
        store.update(0);
        std::this_thread::sleep_for(std::chrono::milliseconds(1));
    }
    EXPECT_GT(store.bytes(), 10'000'000u) << "is the stand-in art there?";
    EXPECT_LT(store.bytes(), 200'000'000u);
}

}  // namespace
