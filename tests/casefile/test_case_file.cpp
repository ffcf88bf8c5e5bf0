// The notebook in use: its pages by every device, waiting, and dreams that are remembered.
#include "game/casefile/case_file.h"
#include "game/casefile/notes.h"
#include "game/casefile/remembered_dreams.h"
#include "game/shell/language.h"
#include "game/shell/loader.h"
#include "tests/state/whole_record.h"
#include "tests/world/explorer.h"

namespace {

// Opens the notebook over a street and works it by keys, pointer and pad, checking which page,
// entry or room results. SetUp gives the detective wide knowledge, so that the pages have
// something to show. A test sets what it needs in the state, calls open_file, and then acts
// through tap, click and point, which change the input that the next frames see. Whatever leads to
// another room takes a while, so the tests wait for the room before they look at anything in it.
struct case_file_test : explorer_test {
    obj_notes* notes = nullptr;

    void SetUp() override {
        explorer_test::SetUp();
        for (person_record& p : state.people) p.acquaintance() = acquaintance::met, p.mind() = 1;
        state.topic.fill(1), state.t_unlocked.fill(1), state.murder_room() = 3;
        state.coop = 2, state.blackcatquest = 3, state.lindaquest = 6;
        // Counts through the enumerators from the first house to the last, both included, so it
        // relies on their order.
        for (int place = knows_suco_house; place <= knows_goodman_house; ++place) state.knowledge[place] = 1;
    }
    void open_file(int page = obj_notes::people) {
        canvas.interface_size(1920, 1080);
        // Set before the file is opened, as this is the page that it opens on.
        state.lastnotespage = page;
        open_case_file();
        frames_until([] { return stage.current_room() == room_notes; });
        // The object belongs to the room, so it is fetched once the room is there, and again each
        // time the file is opened.
        notes = stage.first<obj_notes>();
        run();
    }
    void tap(key k) {
        // One frame with the key down and six without, so that the next tap counts as a new press.
        now.keys.set(int(k)), run();
        now.keys.reset(), run(6);
    }
};

}  // namespace

TEST_F(case_file_test, a_remembered_dream_leaves_no_trace) {
    open_file(obj_notes::help);
    // Taken with the file already open, to be compared in the same situation after each dream.
    const auto before = whole_record();
    for (int dream = 0; dream < dream_count; ++dream) {
        ASSERT_TRUE(dream_is_known(dream)) << dream;
        remember_dream(dream, 25 + dream);
        // The loader lies between the two rooms, so having left the notebook is not yet having
        // arrived.
        frames_until([] { return stage.current_room() != room_notes && stage.current_room() != room_loader; });
        EXPECT_EQ(state.dreams, 1) << dream;
        run(90);
        now.keys.set(int(key::escape)), run();
        now.keys.reset();
        frames_until([] { return stage.current_room() == room_notes; });
        ASSERT_EQ(stage.current_room(), room_notes) << name_of_dream(dream);
        run(3);
        EXPECT_EQ(whole_record(), before) << name_of_dream(dream);
        EXPECT_EQ(session.remember, 0);
        EXPECT_EQ(stage.first<obj_notes>()->page, obj_notes::help);
    }
    EXPECT_EQ(stage.beneath(), room_street);
}

TEST_F(case_file_test, keys_lead_through_everything_on_a_page) {
    open_file();
    EXPECT_EQ(notes->pick, 0) << "the page says what to do";
    tap(key::up);
    EXPECT_EQ(notes->pick, 26);
    tap(key::down), tap(key::down);
    EXPECT_EQ(notes->pick, 5);
    tap(key::right);
    EXPECT_EQ(notes->page, obj_notes::topics);
    EXPECT_EQ(notes->pick, 5);
    // The pointer lies on the tab for about eight frames while the key turns the page, too short
    // to turn it as well.
    point(780, 220), run();                         // where a tab lies
    tap(key::right);
    EXPECT_EQ(notes->page, obj_notes::today) << "the pointer only rests there";
}

// From the button that opens the file to a face, a frame at a time, and slowly.
TEST_F(case_file_test, the_way_to_a_face_turns_no_page) {
    open_file();
    for (double way = 0; way <= 1; way += .02) {
        // Goes 1581 to the left and 257 down in steps of a fiftieth, about 32 and 5 at a time,
        // which leads across the tabs.
        point(1830 - way * (1830 - 249), 100 + way * (357 - 100)), run();
        if (int(way * 100) % 10 == 0) run(3);       // a slow hand halts now and then
    }
    EXPECT_EQ(notes->page, obj_notes::people);
    click(249, 357);
    EXPECT_EQ(notes->pick, 5);

    // Five frames on a tab are too few to turn the page and ten are enough. The halts on the way
    // above last four.
    point(1164, 216), run(5);
    EXPECT_EQ(notes->page, obj_notes::people);
    run(5);
    EXPECT_EQ(notes->page, obj_notes::today) << "there it rests";
}

// One tap points and chooses. A row of the help page leads to its card, and one press back to the row.
TEST_F(case_file_test, one_press_does_one_thing) {
    open_file();
    click(249, 357);
    EXPECT_EQ(notes->pick, 5);
    click(1250, 720);
    EXPECT_EQ(notes->pick, 22);
    click(1550, 210);
    EXPECT_EQ(notes->page, obj_notes::help);
    click(300, 335);
    EXPECT_EQ(notes->tutorial_first, 8);
    run(30);
    tap(key::backspace);
    // The first press only closes the card; the second one leaves the notebook.
    EXPECT_EQ(notes->tutorial_first, 0);
    EXPECT_EQ(stage.current_room(), room_notes);
    tap(key::backspace);
    frames_until([] { return stage.current_room() == room_street; });
    EXPECT_EQ(stage.current_room(), room_street);
}

// Josh was seen in his shop, and not yet at his caravan, which comes first.
TEST_F(case_file_test, a_place_keeps_its_row_on_the_card_and_nothing_stays_lit_under_a_pad) {
    scr_change_language_fonts();
    state.knowledge[saw_josh_at_gift_shop] = 1;
    open_file();
    // Finds the heights at which one particular label was written in the last frame.
    const auto rows = [&] {
        std::vector<double> at;
        for (const mark& m : canvas.marks())
            if (m.type == mark::text && canvas.words(m) == uitext[157]) at.push_back(m.y);
        return at;
    };
    click(288, 405);
    const std::vector<double> before = rows();
    state.knowledge[saw_josh_at_caravan] = 1, run();
    // Without this, two empty lists would count as equal and prove nothing.
    ASSERT_EQ(before.size(), 1);
    EXPECT_EQ(rows(), before);

    point(249, 357), run();
    EXPECT_EQ(notes->mo, 5);
    take_pad();
    EXPECT_EQ(notes->mo, 0);
}

TEST_F(case_file_test, waiting_takes_a_long_press) {
    state.time = 40;
    open_file(obj_notes::today);
    // A press of 30 is too short and leaves the time as it was; the one of 60 below spends it all.
    click(540, 372, 30);
    EXPECT_EQ(state.time, 40);
    run(60);
    click(540, 372, 60);
    frames_until([] { return stage.current_room() == room_street; });
    EXPECT_EQ(state.time, 0);
    EXPECT_EQ(skipto, 0);
}

// Nobody waits on the tutorial night, or after the last day.
TEST_F(case_file_test, some_days_have_no_waiting) {
    for (int day : {0, 6}) {
        // The round before ends inside the notebook, so each begins again from the street.
        open(room_street);
        state.day = day, state.time = 40;
        open_file(obj_notes::today);
        // Longer than the 60 that are enough on other days.
        click(540, 372, 90);
        EXPECT_EQ(state.time, 40) << day;
        EXPECT_EQ(stage.current_room(), room_notes);
    }
}
