// Doors, stairs and ways out: when they light up, what a click leads to, and what is paid and noted on the way.
#include "explorer.h"

#include "game/world/navigation/hotspot.h"

namespace {

struct ways_test : explorer_test {
    obj_hotspot* put(const char* kind_name, double x = 2000) {
        auto* it = static_cast<obj_hotspot*>(stage.create(*kind_named(kind_name), x, 688, "Back"));
        run();
        return it;
    }
    void click_on(const instance& it, int held = 1) { click((it.bounds().left + it.bounds().right) / 2, it.y, held); }
};

TEST_F(ways_test, a_click_uses_it_however_slow_the_hand_a_long_press_does_not) {
    auto* door = put("obj_stairs_exit", 4000);
    point(door->x + 20, door->y), run(2);
    EXPECT_FALSE(door->visible) << "the pointer alone";
    click_on(*door, 20);
    EXPECT_EQ(door->mode, obj_hotspot::idle);

    he->x = 1000;
    const double edge = door->bounds().right - 20;
    point(edge, door->y), now.mouse.set(int(mouse_button::left)), run(6);
    stage.view.x += 100, run(6);            // he walks, and the picture goes along
    now.mouse.reset(), run();
    EXPECT_EQ(door->mode, obj_hotspot::walks_over);
    EXPECT_TRUE(state.inspect == "obj_stairs_exit");
    frames_until([&] { return stage.current_room() == room_loader; });
    EXPECT_EQ(session.loader, room_crimescene1);
    EXPECT_TRUE(state.inspect.free());
}

TEST_F(ways_test, a_pad_asks_where_he_stands_and_faces) {
    struct { const char* kind; double from_it; int dir; bool lit; } cases[] = {
        {"obj_hostel_stairs", -49, 1, true}, {"obj_hostel_stairs", -49, -1, false}, {"obj_hostel_stairs", -50, 1, false},
        {"obj_cadehouse_stairs", 0, -1, true}, {"obj_cadehouse_stairs", 0, 1, false}, {"obj_cadehouse_stairs", -100, 1, true},
        {"obj_bar_exit", -200, 1, true}, {"obj_bar_exit", -200, -1, false},
        {"obj_policestation_exit", 299, -1, true}, {"obj_crimescene_entry", -100, 1, true}, {"obj_crimescene_entry", -100, -1, false}};
    for (auto [kind, from_it, dir, lit] : cases) {
        open(room_street);
        auto* way = put(kind);
        he->x = way->x + from_it, he->dir = dir;
        take_pad(), run();
        EXPECT_EQ(way->visible, lit) << kind << ' ' << from_it << ' ' << dir;
    }
}

TEST_F(ways_test, closed_stairs_tell_why_and_answer_again) {
    struct { const char* kind; std::function<void()> open; room leads_to; } cases[] = {
        {"obj_crimescene_ff_entry", [] { state.murder_room() = 3; }, room_lily_firstfloor},
        {"obj_cadehouse_atticupstairs", [] { state.knowledge[warrant_cade_house] = 2; }, room_attic}};
    for (const auto& c : cases) {
        open(room_street, 1990);
        auto* stairs = put(c.kind);
        session.interactable_highlight = true, run();
        EXPECT_TRUE(stairs->visible) << "they answer, too";
        session.interactable_highlight = false, click_on(*stairs);
        frames_until([&] { return stairs->mode == obj_hotspot::idle && he->control; });
        EXPECT_EQ(stage.current_room(), room_street);
        EXPECT_EQ(he->control, 1) << c.kind;
        c.open(), click_on(*stairs);
        frames_until([&] { return stage.current_room() == room_loader; });
        EXPECT_EQ(session.loader, c.leads_to);
    }
}

TEST_F(ways_test, going_in_costs_once_and_only_after_a_yes) {
    struct { const char* kind; double time, left; room leads_to; } cases[] = {
        {"obj_bar_entry", 100, 96, room_intherocks}, {"obj_hostel_entry", 12, 0, room_hostel_lobby},
        {"obj_garden_entry", 100, 98, room_rebeccas_garden}, {"obj_caravan_entry", 3, -1, room_caravan}};
    for (auto [kind, time, left, leads_to] : cases) {
        open(room_street, 1990);
        state.time = time, state.on_street() = 4, state.recent_encounter[4] = 3;
        auto* door = put(kind);
        const double rests_at = door->y;
        for (auto refuse : std::vector<std::function<void()>>{
                 [&] { click(door->x + 40, door->y + 50); }, [&] { click(door->x + 400, door->y); },
                 [&] { now.mouse.set(int(mouse_button::right)), run(), now.mouse.reset(), run(); }}) {
            click_on(*door), until_ready(now);
            ASSERT_LT(door->y, rests_at) << "the question hangs above the door";
            refuse(), run(2);
            EXPECT_EQ(door->mode, obj_hotspot::idle);
            EXPECT_EQ(door->y, rests_at);
            EXPECT_TRUE(he->control && state.inspect.free() && !state.wait && state.time == time) << kind;
        }
        click_on(*door), until_ready(now);
        click(door->x - 40, door->y + 50);
        click(door->x - 40, door->y + 50);              // impatient
        frames_until([&] { return stage.current_room() == room_loader; });
        EXPECT_EQ(session.loader, leads_to);
        EXPECT_TRUE(state.inspect.free() && !state.wait) << "the next place must not begin busy";
        EXPECT_EQ(state.time, left) << kind;
        EXPECT_EQ(state.on_street(), 6);
        EXPECT_EQ(state.recent_encounter[4], 0) << "the outing is over for those who aren't there";
    }
}

TEST_F(ways_test, he_takes_no_warrant_out_when_the_day_ends_at_the_door) {
    constexpr double price = 8;
    for (double time : {price + 1, price}) {
        open(room_street, 1990);
        state.time = time, state.knowledge[warrant_suco_house] = warrant::taken;
        auto* door = put("obj_suco_house_entry");
        click_on(*door), until_ready(now), click(door->x - 40, door->y + 50);
        run(200);
        EXPECT_EQ(stage.current_room() == room_street, time > price) << "with it in his hand he is asked something before anybody opens";
    }
}

TEST_F(ways_test, nobody_answers_what_he_cannot_have_seen) {
    he->x = 1990;
    auto* door = put("obj_bar_entry");
    const auto refuse = [&] { now.mouse.set(int(mouse_button::right)), run(), now.mouse.reset(), run(); };

    click_on(*door);
    const int if_hand_rests = frames_until(prompt_guard::takes_press);
    refuse();
    ASSERT_FALSE(door->is_asking());
    click_on(*door), point(door->x - 40, door->y + 50);
    EXPECT_LT(frames_until(prompt_guard::takes_press), if_hand_rests) << "whoever has come over to the answer has seen it";
    refuse();
    ASSERT_FALSE(door->is_asking());

    click_on(*door), refuse();
    EXPECT_TRUE(door->is_asking()) << "that was meant for what came before";
    click(door->x - 40, door->y + 50);
    EXPECT_TRUE(door->is_asking() && state.time == 100);
}

TEST_F(ways_test, the_log_of_places_is_full_at_some_time) {
    state.explorationcount = static_cast<int>(state.explored.size());
    he->x = 1990;
    auto* door = put("obj_bar_entry");
    click_on(*door), until_ready(now), click(door->x - 40, door->y + 50);
    frames_until([&] { return stage.current_room() == room_loader; });
    EXPECT_EQ(state.explorationcount, 21);
    EXPECT_EQ(state.general_location, area::bar);
}

}  // namespace
