// People on location: who answers when, where he is walked up to, what the menu offers and costs, and how residents go ahead.
#include "explorer.h"

#include "game/world/characters/actors.h"
#include "game/world/characters/floor.h"
#include "game/world/characters/npc.h"

namespace {

struct people_test : explorer_test {
    obj_npc* put(int character, double x, int dir = -1) {
        auto* p = stage.create<obj_npc>(x, 650, 199);
        p->character = character, p->dir = dir;
        p->idle = 1e6;
        run();                          // he takes his picture
        return p;
    }
    void open_menu(obj_npc& p) {
        click(p.x, p.y);
        frames_until([&] { return p.pc == 4; });
        ASSERT_EQ(p.pc, 4);
        until_ready(now);
    }
    void choose(obj_npc& p, int entry) {
        constexpr std::array<std::pair<double, double>, 4> spots{{{200, 0}, {-70, -240}, {0, -340}, {70, -240}}};
        click(p.x + spots[entry].first, p.y + spots[entry].second);
    }
    void say(obj_npc& p, bool yes) { until_ready(now), click(p.x + (yes ? -40 : 40), p.y - 300); }
};

enum { talk = 1, dive, arrest };

TEST_F(people_test, he_is_walked_to_the_side_where_there_is_room) {
    struct { int character; room where; double his_x, stands_at; } cases[] = {
        {look_of::ken, room_street, 1000, 1840},
        {look_of::ken, room_street, 3000, 2160},
        {look_of::paul, room_goodmanhouse_groundfloor, 3000, 1840},
        {look_of::sean_in_gift_shop, room_giftshop, 1000, 2160},
        {look_of::sean, room_hostel_lobby, 1000, 2160},
        {look_of::olivia, room_seanhouse_kitchen, 3000, 1840},
    };
    for (auto [character, where, his_x, stands_at] : cases) {
        open(where, his_x);
        auto* p = put(character, 2000);
        open_menu(*p);
        EXPECT_NEAR(he->x, stands_at, 10) << character;
        EXPECT_TRUE(he->faces(p->x)) << character;
    }
}

TEST_F(people_test, only_a_press_meant_for_him_opens_his_menu) {
    auto* p = put(look_of::ken, 2000);
    point(2000, 650), run(3);
    EXPECT_EQ(p->highlight, obj_talkable::dark) << "the pointer alone";
    for (auto hinder : std::vector<std::function<void(bool)>>{
             [&](bool on) { p->locked = on; }, [&](bool on) { he->inspection = on; }, [&](bool on) { state.wait = on; },
             [&](bool on) { state.inspect = on ? 5. : 0., he->control = 1; }}) {
        hinder(true), click(2000, 650);
        EXPECT_EQ(p->highlight, obj_talkable::dark);
        hinder(false), run(3);
    }
    open_menu(*p);
    click(p->x + 20, p->y + 40, 4);             // beside the entries, on his coat
    run(3);
    EXPECT_EQ(p->pc, 0);
    EXPECT_EQ(p->highlight, obj_talkable::dark) << "the press that closed his menu must not call him again";
    EXPECT_TRUE(state.inspect.free());
    EXPECT_EQ(he->control, 1);
}

TEST_F(people_test, a_pad_finds_who_stands_before_him) {
    auto* p = put(look_of::ken, 1329);
    auto* officer = stage.create<obj_justeen>(800, 650, 199);
    take_pad(), run();
    EXPECT_EQ(p->highlight, obj_talkable::lit);
    he->dir = -1, run();
    EXPECT_EQ(p->highlight, obj_talkable::dark);
    EXPECT_EQ(officer->highlight, obj_talkable::lit);
    he->dir = 1, p->x = 1330, run(2);
    EXPECT_EQ(p->highlight, obj_talkable::dark) << "out of reach";
}

TEST_F(people_test, the_menu_moves_by_pad_over_what_is_open) {
    struct { int questioned, mind; std::vector<pad_button> presses; int pick; } cases[] = {
        {0, 0, {}, talk},
        {0, 0, {pad_button::right}, talk},
        {0, 0, {pad_button::up}, talk},
        {1, 0, {pad_button::right}, dive},
        {1, 0, {pad_button::right, pad_button::right}, arrest},
        {1, 0, {pad_button::up, pad_button::down}, arrest},
        {1, 0, {pad_button::right, pad_button::right, pad_button::left}, dive},
        {1, 1, {pad_button::right}, arrest},
        {1, 1, {pad_button::up}, talk},
        {1, 1, {pad_button::right, pad_button::left}, talk},
    };
    for (const auto& c : cases) {
        open(room_street, 1840);
        state.person(ken).questioned() = c.questioned, state.person(ken).mind() = c.mind;
        auto* p = put(look_of::ken, 2000);
        take_pad();
        press(pad_button::a);
        frames_until([&] { return p->pc == 4; });
        run();
        for (pad_button b : c.presses) press(b);
        EXPECT_EQ(p->pc_pick, c.pick) << c.questioned << c.mind << " after " << c.presses.size() << " presses";
    }
}

TEST_F(people_test, what_a_choice_costs) {
    struct { const char* what; int character, entry; double time; int questioned, later; double left; } cases[] = {
        {"first talk", look_of::josh, talk, 100, 0, 0, 96},
        {"another one", look_of::josh, talk, 100, 1, 0, 98},
        {"there is news", look_of::josh, talk, 100, 1, 1, 96},
        {"none for Ken", look_of::ken, talk, 100, 1, 1, 98},
        {"the day ends", look_of::josh, talk, 1, 1, 0, -1},
        {"dive", look_of::josh, dive, 100, 1, 0, 92},
        {"arrest", look_of::josh, arrest, 100, 1, 0, 100},
    };
    for (const auto& c : cases) {
        open(room_street, 1840);
        state.time = c.time;
        state.person(josh).questioned() = state.person(ken).questioned() = c.questioned;
        state.knowledge[sean_found_dead] = c.later;
        auto* p = put(c.character, 2000);
        open_menu(*p);
        choose(*p, c.entry);
        EXPECT_EQ(state.time, c.time) << c.what << ": nothing is paid before he says yes";
        say(*p, true);
        EXPECT_EQ(state.time, c.left) << c.what;
        if (c.entry == arrest) {
            EXPECT_EQ(state.currentlyarresting, josh);
            continue;
        }
        frames_until([&] { return stage.current_room() != room_street; });
        EXPECT_EQ(session.loader, c.entry == talk ? room_inter_intro : room_mindsurf_start) << c.what;
        EXPECT_TRUE(c.entry != talk || state.interrogate_person == (c.character == look_of::ken ? ken : josh)) << c.what;
        EXPECT_TRUE(state.inspect.free() && !state.wait && state.dreams == (c.entry == dive)) << c.what;
    }
}

TEST_F(people_test, another_talk_is_told_to_bring_nothing_only_when_it_wouldnt) {
    struct { const char* what; int questioned, later, in_cell, shown, asked; bool all; } cases[] = {
        {"nobody has questioned him yet", 0, 0, nobody, 1, 1, false},
        {"a thing is new", 1, 0, nobody, 0, 1, false},
        {"a topic is new", 1, 0, nobody, 1, 0, false},
        {"all is asked", 1, 0, nobody, 1, 1, true},
        {"Sean is dead", 1, 1, nobody, 1, 1, false},
        {"… and he was asked about it", 2, 1, nobody, 1, 1, true},
        {"… or sat in the cell and has no other story", 1, 1, josh, 1, 1, true},
    };
    for (const auto& c : cases) {
        open(room_street, 1840);
        person_record& his = state.person(josh);
        his.questioned() = c.questioned, his.shown(thing::lantern) = c.shown, his.asked(topic::lake) = c.asked;
        state.item[thing::lantern] = state.topic[topic::lake] = 1;
        state.knowledge[sean_found_dead] = c.later, state.incellonthursday = c.in_cell;
        open_menu(*put(look_of::josh, 2000));
        run();
        EXPECT_EQ(canvas.drew(spr_ui_street_location_banner) != nullptr, c.all) << c.what;
    }
}

TEST_F(people_test, a_talk_leaves_its_mark_on_the_story) {
    const auto beside_josh = [](int on_street) { return state.on_street() == on_street && state.in_gift_shop() == in_gift_shop::left_of_josh; };
    struct { int character; room where; int day; std::function<bool()> is_so; int entry = talk; } cases[] = {
        {look_of::ken, room_street, 1, [] { return state.on_street() == 5 && state.murder_room() == 4 && state.way_into_street() == 1; }},
        {look_of::ken, room_street, 3, [] { return state.on_street() == 0 && state.way_into_street() == 13; }},
        {look_of::reuben, room_intherocks, 2, [] { return state.knowledge[saw_reuben_at_bar] == 1 && state.bar[0] == 2; }},
        {look_of::adam, room_hostel_bedrooms, 2, [] { return state.knowledge[saw_adam_at_hostel] && state.person(adam).acquaintance() == acquaintance::met; }},
        {look_of::sean, room_cliffs, 2, [] { return state.person(sean).acquaintance() == acquaintance::met && !state.knowledge[saw_sean_at_his_house]; }},
        {look_of::alex, room_sucohouse_firstfloor, 3, [] { return state.alex_towel == 1 && state.sucohousegroundfloor[0] == 5; }},
        {look_of::josh, room_giftshop, 1, [=] { return beside_josh(on_street::josh_was_asked); }},
        {look_of::josh, room_giftshop, 1, [=] { return beside_josh(on_street::first_night); }, dive},
    };
    for (const auto& c : cases) {
        open(c.where, 1840);
        state.day = c.day;
        state.person(person_of_look(c.character)).questioned() = c.entry == dive;
        auto* p = put(c.character, 2000);
        open_menu(*p);
        choose(*p, c.entry), say(*p, true);
        frames_until([&] { return stage.current_room() != c.where; });
        EXPECT_TRUE(c.is_so()) << c.character << " on day " << c.day << ", entry " << c.entry;
    }
}

TEST_F(people_test, who_is_angry_or_not_to_be_arrested_yet_says_so) {
    struct { int entry, cooperation, arrests_explained, dive_first; } cases[] = {{talk, -3, 1, 0}, {arrest, 0, 0, 0}, {talk, 0, 1, 1}};
    for (auto [entry, cooperation, explained, dive_first] : cases) {
        open(room_street, 1840);
        state.person(ken).questioned() = 1, state.person(ken).cooperation() = cooperation;
        state.tutorial[lesson::arrests] = explained, state.tutorial[lesson::talking_waits] = dive_first;
        auto* p = put(look_of::ken, 2000);
        point(2000, 650), run();
        EXPECT_EQ(canvas.drew(spr_ui_street_location_banner) != nullptr, cooperation == -3) << "nobody should walk there in vain";
        open_menu(*p);
        choose(*p, entry);
        if (p->pc == 5) say(*p, true);
        EXPECT_EQ(p->pc, 0);
        EXPECT_EQ(state.time, 100);
        frames_until([&] { return he->control == 1; });
        EXPECT_TRUE(state.inspect.free());
        open_menu(*p);                          // he can be asked again
    }
}

TEST_F(people_test, a_resident_goes_ahead_from_node_to_node) {
    const double nodes[] = {1000, 2200, 3400};
    for (int i : {0, 1, 2}) {
        auto* n = stage.create<obj_hoststopper>(nodes[i], 650, 0);
        n->node_index = i, n->endpoint = i - 1;
    }
    auto* host = put(look_of::zozi, nodes[0], 1);
    host->host = obj_npc::waiting_host;
    he->x = 1790, run(30);
    EXPECT_EQ(host->x, nodes[0]) << "his guest is near";
    he->x = 3300;
    frames_until([&] { return state.hostnode == 1 && host->host == obj_npc::waiting_host; });
    EXPECT_NEAR(host->x, nodes[1], 10);
    he->x = nodes[2] + 20;
    frames_until([&] { return state.hostnode == 2 && host->host == obj_npc::waiting_host; });
    EXPECT_NEAR(host->x, he->x - 120, 10) << "he doesn't stop behind his guest's back";
    state.hostnode = 1, host->hostrail = 0, host->x = nodes[1];
    he->x = 5000;
    frames_until([&] { return state.hostnode == 2 && host->host == obj_npc::waiting_host; });
    he->x = 5000, run(100);
    EXPECT_NEAR(host->x, nodes[2], 10) << "the last one";
    EXPECT_EQ(host->locked, 0);
}

TEST_F(people_test, whoever_is_sent_arrives_or_stops) {
    struct { int character, dir; double to, wall, ends_at; } cases[] = {
        {look_of::ken, 1, 2400, 0, 2400}, {look_of::ken, -1, 2400, 0, 2400}, {look_of::reuben, -1, 2400, 0, 2400},
        {look_of::ken, 1, 3000, 2600, 2500}};
    for (auto [character, dir, to, wall, ends_at] : cases) {
        open(room_street);
        if (wall) stage.create<obj_floorend>(wall, 650, 0);
        auto* p = put(character, 2000, dir);
        p->moveto = to, p->poscheck = 1;
        EXPECT_LT(frames_until([&] { return !p->poscheck; }), 200) << "a scene would wait for ever";
        EXPECT_NEAR(p->x, ends_at, wall ? 60 : 10);
    }
}

TEST_F(people_test, every_look_has_its_picture_at_any_time) {
    for (int character = 1; character <= look_of::last; ++character) {
        for (room where : {room_street, room_cliffs, room_hostel_bedrooms, room_robin_lie, room_benji_lie}) {
            open(where, 1200);
            auto* p = put(character, 2000);
            for (int frame = 0; frame < 900; ++frame) {
                if (frame % 90 == 0) p->idle = 0;
                if (frame == 300) p->highlight = obj_talkable::talks;
                if (frame == 600) p->highlight = obj_talkable::dark, p->moveto = 2600;
                he->x = 1200 + 2 * frame;
                run();
                ASSERT_TRUE(p->sprite_index) << character << " in frame " << frame;
                ASSERT_LT(p->image_index, p->sprite_index.frames()) << p->sprite_index.name();
            }
        }
    }
}

TEST_F(people_test, marry_goes_by_what_lies_at_the_lab) {
    struct { int marry, day, mode; bool again; } cases[] = {
        {0, 1, obj_marry::waits, false}, {1, 1, obj_marry::waits, false}, {3, 1, obj_marry::waits, false}, {2, 1, obj_marry::waits, false},
        {0, 3, obj_marry::by_the_body, true}};
    for (auto [marry, day, mode, again] : cases) {
        open(room_street, 1840);
        state.marry = marry, state.day = day;
        auto* she = stage.create<obj_marry>(2000, 650, 199, [mode = mode](obj_marry& m) { m.mode = mode; });
        run(), click(she->x, she->y);
        frames_until([&] { return he->control && state.inspect.free(); });
        EXPECT_EQ(he->control, 1) << "marry " << marry;
        EXPECT_EQ(she->highlight != obj_talkable::talks, again) << "marry " << marry << ", day " << day;
    }
}

}  // namespace
