// Every dream can be entered, talked through and left, whomever the detective talks to first; and one that is only remembered
// changes nothing.
#include "game/casefile/case_file.h"
#include "game/casefile/notes.h"
#include "game/casefile/remembered_dreams.h"
#include "game/dreams/figures.h"
#include "game/shell/language.h"
#include "game/state/dreams.h"
#include "game/world/characters/npc.h"
#include "tests/state/whole_record.h"
#include "tests/world/explorer.h"

#include <set>

namespace {

// Goes through the dreams as a player would: in by the door, past what is said at the start, to
// the people one by one, and out by the portal. enter sets up the state, hear_out presses until
// the detective is free or the room has changed, talk_to_everybody works through whoever would
// answer, and go_out looks for the way back. People come, go and are locked as the talks proceed,
// so they are searched for anew after each one. The last test leaves this path and asks some
// figures directly for a gesture.
struct every_dream : explorer_test {
    void SetUp() override {
        explorer_test::SetUp();
        read_scenes(HOME_FOLDER "/content/scenes");
    }

    // As the door does it.
    void enter(const dreamer& whose, int which) {
        open(room_3doors);
        canvas.interface_size(1920, 1080);
        state.surfroom = room_street;
        state.whose_mind() = whose.subject;
        // Counts on from the first kind of door: which 0 is truth itself, and 1 and 2 are the two
        // after it.
        state.last_door() = door::truth + which, state.doors[2 + state.last_door()] = 1;
        stage.open(whose.behind[which]);
    }

    bool is_free() const { return state.inspect.free() && !state.wait && scene_playing() == -1; }

    // Presses through whatever is said.
    void hear_out() {
        constexpr int longest = 6000;
        const room here = stage.current_room();
        const auto over = [&] { return is_free() || stage.current_room() != here; };
        // The pointer may still lie on whoever was clicked last. The presses below go to this one
        // spot instead.
        point(900, 60), run();
        // The button changes every second frame, so a press and its release take four, and the
        // limit of 6000 allows for 1500 presses.
        for (int frames = 0; !over() && frames < longest; frames += 2) {
            now.mouse.flip(int(mouse_button::left));
            run(2);
        }
        // Lets go and waits a little before the check, so a scene that begins right after the last
        // one is noticed too.
        now.mouse.reset(), run(12);
        EXPECT_TRUE(over()) << "scene " << scene_playing() << " doesn't end";
    }

    static bool he_stands_there() {
        const auto* quorvin = stage.first<obj_quorvin>();
        return quorvin && quorvin->visible && quorvin->control;
    }

    // Ids and not pointers, since a figure may be gone by the time the next one is looked for.
    std::set<long> tried;
    std::vector<obj_talkable*> who_would_answer() {
        std::vector<obj_talkable*> all = stage.all<obj_talkable>();
        std::erase_if(all, [this](const obj_talkable* t) {
            return t->locked || !t->visible || t->kind_name() == "obj_backportal" || tried.contains(t->id());
        });
        return all;
    }

    // Somewhere on him where nobody else is.
    bool point_at(const obj_talkable& him) {
        const box b = him.bounds();
        for (double down : {.3, .5, .15, .7, .9})
            for (double right : {.5, .3, .7, .1, .9}) {
                // Turns a place in the room into one on the screen. With a figure from 1000 to
                // 1200 and the view at 400, half way across is 1100 in the room and 700 on the
                // screen.
                point(b.left + right * (b.right - b.left) - stage.view.x, b.top + down * (b.bottom - b.top) - stage.view.y);
                run();
                if (him.highlight == obj_talkable::lit || him.is(kind_of<obj_npc>())) return true;     // people light up once they are pressed
            }
        return false;
    }

    void talk_to(obj_talkable& him) {
        const std::string name(him.kind_name());
        // Noted before anything can fail: somebody who can't be reached would otherwise be offered
        // again without end.
        tried.insert(him.id());
        if (!point_at(him)) return void(ADD_FAILURE() << name << " can't be pointed at");
        now.mouse.set(int(mouse_button::left)), run(2);
        now.mouse.reset();
        // Turns false once he is gone, and is asked first below, so that him is not read after
        // that.
        const ref<obj_talkable> he_talks_to(&him);
        frames_until([&] { return !he_talks_to || him.highlight == obj_talkable::talks || stage.leaving(); }, 900);
        EXPECT_TRUE(!he_talks_to || him.highlight == obj_talkable::talks || stage.leaving()) << name << " can't be reached";
        // The portal leads out of the dream, and go_out waits for that itself.
        if (name != "obj_backportal") hear_out();
    }

    static obj_talkable* portal() { return static_cast<obj_talkable*>(stage.first("obj_backportal")); }

    // Some only wake up, or come in, after a while.
    std::vector<obj_talkable*> who_is_next() {
        // The portal ends the wait too, as it can be there when nobody is left to talk to.
        frames_until([this] { return portal() || !who_would_answer().empty(); }, 600);
        return who_would_answer();
    }

    void talk_to_everybody(bool from_the_last) {
        // Forgets whom an earlier round has talked to.
        tried.clear();
        const room here = stage.current_room();
        for (auto left = who_is_next(); !left.empty() && stage.current_room() == here; left = who_is_next())
            talk_to(from_the_last ? *left.back() : *left.front());
    }

    // Wherever he can stand, facing either side, a pad's press means one of them at most; and everybody somewhere.
    void expect_a_press_to_mean_one_of_them() {
        constexpr double step = 20;
        double from = stage.view.x + 100, to = stage.view.x + 1820;
        // An end of the floor to the left of him narrows the stretch from that side, and another
        // one from the right. Without them it is nearly the whole view: from 100 to 1820 in steps
        // of 20 makes 87 places, each tried facing both ways.
        for (const instance* end : stage.all("obj_floorend")) (end->x < he_himself().x ? from : to) = end->x;
        std::set<const obj_talkable*> answered;
        const double stood = he_himself().x;
        const int faced = he_himself().dir;
        take_pad();
        for (double at = from; at <= to; at += step)
            for (int facing : {-1, 1}) {
                he_himself().x = at, he_himself().dir = facing;
                // Gives the figures time to notice where he stands now.
                run(2);
                std::string lit;
                int count = 0;
                for (const obj_talkable* t : stage.all<obj_talkable>())
                    if (t->highlight == obj_talkable::lit) answered.insert(t), ++count, lit += ' ' + std::string(t->kind_name());
                EXPECT_LE(count, 1) << "at " << at << ':' << lit;
            }
        for (const obj_talkable* t : stage.all<obj_talkable>())
            EXPECT_TRUE(answered.contains(t) || t->locked || !t->visible || t->highlight >= obj_talkable::talks)
                << t->kind_name() << " never answers a pad";
        // Puts him back and returns to the mouse, as the talk that follows is begun with a click.
        he_himself().x = stood, he_himself().dir = faced;
        session.input_state = mouse_mode, run();
    }
    // Needs a detective on the stage, so the tests make sure of him or stay in rooms that have
    // one.
    static obj_quorvin& he_himself() { return *stage.first<obj_quorvin>(); }

    // Some things only notice him when he comes past.
    void walk_through() {
        constexpr double step = 20, right_end = 1800;
        // Ends as soon as a way out appears. The room is asked about leaving before his place is
        // read.
        while (!portal() && !stage.leaving() && he_himself().x < right_end) {
            he_himself().x += step, run();
            if (scene_playing() != -1) hear_out();
        }
    }

    void go_out() {
        const room here = stage.current_room();
        // The last talk may have led out already.
        if (!is_dream(here)) return;
        frames_until([&] { return portal() || stage.leaving(); }, 60);
        walk_through();
        if (portal() && !stage.leaving()) talk_to(*portal());
        // Waits for the loader to pass as well, so that the caller finds the room where the way
        // ends.
        frames_until([&] { return stage.current_room() != here && stage.current_room() != room_loader; }, 900);
    }
};

}  // namespace

TEST_F(every_dream, can_be_left_in_whatever_order_its_people_are_talked_to) {
    for (const dreamer& whose : dreamers)
        for (int which = 0; which < 3; ++which)
            for (bool from_the_last : {false, true}) {
                const room dream = whose.behind[which];
                // Not everybody has a dream behind each of the three doors.
                if (!dream) continue;
                SCOPED_TRACE(std::string(dream.name()) + (from_the_last ? ", from the last one" : ", from the first one"));
                enter(whose, which);
                hear_out();
                // The steps that follow move him about, so without him this round ends here and
                // the next one begins.
                if (!he_stands_there()) {
                    ADD_FAILURE() << "he doesn't appear";
                    continue;
                }
                talk_to_everybody(from_the_last);
                go_out();
                EXPECT_NE(stage.current_room(), dream) << "there is no way out";
            }
}

TEST_F(every_dream, of_an_animal_has_people_whom_nobody_understands) {
    enter(*dreamer_of(mind::cat), 1);
    settings.menupoints[option::language] = english;
    scr_change_language_fonts();                // the signs go by a font of their own
    point(900, 60), run();
    // Stops at the first signs drawn, or gives up after 300 changes of the button. Up to then the
    // plain words must not show.
    for (int presses = 0; presses < 300 && !canvas.drew(spr_secret_signs); ++presses) {
        EXPECT_FALSE(canvas.wrote("There you are."));
        now.mouse.flip(int(mouse_button::left)), run(2);
    }
    EXPECT_TRUE(canvas.drew(spr_secret_signs));
}

TEST_F(every_dream, lights_one_at_a_time_for_a_pad) {
    for (const dreamer& whose : dreamers)
        for (int which = 0; which < 3; ++which) {
            const room dream = whose.behind[which];
            if (!dream) continue;
            SCOPED_TRACE(dream.name());
            enter(whose, which);
            hear_out();
            tried.clear();
            for (auto left = who_is_next(); stage.current_room() == dream; left = who_is_next()) {
                // Comes before the check for an empty list, so the room is tried once more when
                // nobody is left to talk to. Each talk may change who answers.
                expect_a_press_to_mean_one_of_them();
                if (left.empty()) break;
                talk_to(*left.front());
            }
        }
}

TEST_F(every_dream, that_is_remembered_leads_back_and_leaves_no_trace) {
    for (person_record& p : state.people) p.mind() = 1;
    state.coop = 2, state.blackcatquest = 3, state.lindaquest = 6, state.lastnotespage = obj_notes::help;
    canvas.interface_size(1920, 1080);
    open_case_file();
    frames_until([] { return stage.current_room() == room_notes; });
    run();
    // Taken in the open notebook, where each round ends again and is compared with it.
    const auto before = whole_record();
    for (int dream = 0; dream < dream_count; ++dream) {
        SCOPED_TRACE(name_of_dream(dream));
        remember_dream(dream, 25 + dream);
        frames_until([] { return is_dream(stage.current_room()); });
        run(), hear_out();
        talk_to_everybody(false);
        go_out();
        // The next dream is begun from the notebook, so there is no use in going on from
        // elsewhere.
        ASSERT_EQ(stage.current_room(), room_notes);
        run(3);
        EXPECT_EQ(whole_record(), before);
    }
}

TEST_F(every_dream, has_people_who_gesture_when_a_scene_asks_for_it) {
    struct { room where; const char* who; int gesture, takes; sprite rests; double on; } cases[] = {
        {room_josh_lie, "obj_dream_josh_lie_josh", 1, 72, spr_dream_josh_lie_josh_hang, 0},
        {room_zozi_truth, "obj_dream_zozi_truth_zozi", 10, 18, spr_dream_zozi_truth_zozi, 0},
        {room_zozi_unc, "obj_dream_zozi_unc_zozi1", 4, 8, spr_dream_zozi_unc_zozi_idle, 0},
        {room_dadar_unc, "obj_dream_dadar_unc_boss", 1, 36, spr_dream_dadar_unc_boss, 0},
        {room_adam_unc, "obj_dream_adam_unc_sean", 3, 28, spr_dream_adam_unc_sean, 6},
    };
    for (const auto& c : cases) {
        SCOPED_TRACE(c.who);
        stage.open(c.where);
        auto* it = dynamic_cast<obj_dream_figure*>(stage.first(c.who));
        // Fails both when nobody of that name is in the room and when he is no figure that can
        // gesture.
        ASSERT_TRUE(it);
        run(3);
        it->mode = c.gesture, run();                    // taken up now
        it->mode = c.gesture, run();                    // asked again, it begins again
        // Counted from the second request. Had that been ignored, one frame of the gesture would
        // already have passed and the number would be one short.
        EXPECT_EQ(frames_until([&] { return it->mode == obj_dream_figure::at_rest; }), c.takes);
        EXPECT_EQ(it->sprite_index, c.rests);
        EXPECT_EQ(it->image_index, c.on);
    }
}
