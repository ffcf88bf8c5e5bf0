// After a lost dive: a word of advice, and whether to try again. Every loss makes the first dive and the last ones longer.
#include "game/mindsurf/dive.h"
#include "game/shell/input_actions.h"
#include "game/shell/language.h"
#include "game/shell/loader.h"
#include "game/shell/settings.h"
#include "game/shell/text.h"
#include "game/state/state.h"
#include "game/tools/clock.h"
#include "game/tools/answers.h"

namespace {

struct obj_tryagain : instance {
    static constexpr int longer_by = 20, reads_for = 240;           // units of a countdown; frames

    void create() override;
    void on_alarm(int which) override;
    void step() override;
    void draw() override;

private:
    // A first loss in the tutorial and every one in the last dives just goes on; then the tutorial may be skipped.
    enum { by_itself, may_skip, training, free_of_charge, costs_time } offers = by_itself;

    static bool is_last_dive() { return state.whose_mind() >= mind::final_1; }
    int which_advice() const;
    void answer_with(bool yes);
    void try_again();

    menu_pointing hears;
    int pick = 0;                   // the answer that is lit: 1 left, 2 right
    double fade = 0;
    int seen = 0;                   // frames
    std::string tipp;
};
const kind_entry<obj_tryagain> tryagain{"obj_tryagain", {}};

void obj_tryagain::create() {
    const int subject = state.whose_mind();
    const bool of_the_story = subject == mind::ken || subject >= mind::final_1;
    if (of_the_story) offers = state.freeretry ? by_itself : may_skip;
    else if (subject <= mind::dadar) offers = training;
    else offers = state.freeretry ? free_of_charge : costs_time;

    session.fail += longer_by;
    if (!of_the_story && offers != training) stage.create<obj_ui_timer>(0, 0, "Instances");
    if (offers == by_itself) alarm[0] = reads_for;
    constexpr int a_word = 461;
    tipp = uitext[a_word] + '\n' + uitext[which_advice()];
    hears.begin();
}

// The last dives have no way round them: whoever loses there again has to learn of the options.
int obj_tryagain::which_advice() const {
    constexpr int look_ahead = 462, grow_stronger = 463, the_options = 464;
    if (offers == costs_time) return grow_stronger;
    if (offers == by_itself) return is_last_dive() && session.fail / longer_by % 2 == 0 ? the_options : look_ahead;
    return random_whole(1, 5) == 5 ? the_options : look_ahead;
}

void obj_tryagain::on_alarm(int) {
    if (!is_last_dive()) --state.freeretry;
    go_to_room(room_1);
}

void obj_tryagain::step() {
    const bool can_be_read = std::exchange(fade, std::min(fade + .025, 1.)) < 1 && fade == 1;
    if (can_be_read) hears.take_resting_pointer();
    if (stage.leaving()) return;
    if (settings.nobsmode) return is_last_dive() ? on_alarm(0) : answer_with(false);       // the last ones are won that way
    if (offers == by_itself) {
        constexpr int is_read = 75;             // until then a press still means to turn the mind
        if (++seen > is_read && scr_input_check_action(action::confirm)) alarm[0] = -1, on_alarm(0);
        return;
    }

    const answer said = read_answer(hears, pick, 960, 800);
    if (offers == costs_time && pick == 1) preview_price(dive_takes);
    else preview_nothing();
    const bool backs = said == answer::back && session.input_state != 0;
    if (said == answer::yes || said == answer::no || backs) answer_with(said == answer::yes);
}

void obj_tryagain::answer_with(bool yes) {
    preview_nothing();
    if (offers == may_skip && !settings.nobsmode) {
        audio.play(yes ? sound_resume : sound_ui_forward, 10);
        return yes ? enter_dreams() : go_to_room(room_1);
    }
    if (yes) return try_again();
    const bool trains = state.whose_mind() >= mind::training_1 && state.whose_mind() <= mind::dadar;
    if (trains) state.evening_with_partner() = evening_with_partner::gave_up_training;         // she will talk about it
    give_up_dive();
}

void obj_tryagain::try_again() {
    audio.play(sound_ui_forward, 10);
    if (offers == costs_time) state.time -= dive_takes;
    state.freeretry = state.freeretry ? state.freeretry - 1 : 1;
    go_to_room(room_1);
}

void obj_tryagain::draw() {
    constexpr int go_on = 362, or_again = 363, once_more = 364, costs_nothing = 365, costs = 366;
    constexpr double middle = 960;
    canvas.font(fonts.fontmainbig);
    canvas.align(across::centre, down::top);
    canvas.alpha(fade);
    scr_draw_text(middle, 340, evenly(1200, tipp));

    auto ask = [&](double y, int question, int remark) {
        scr_draw_text(middle, y, uitext[question]);
        if (remark) scr_draw_text(middle, y + 50, uitext[remark]);
    };
    if (offers == may_skip) ask(690, go_on, or_again);
    if (offers == training) ask(690, once_more, 0);
    if (offers == free_of_charge) ask(690, once_more, costs_nothing);
    if (offers == costs_time) ask(580, once_more, costs);
    const sprite plate = offers != costs_time ? spr_jesnoprompt : state.time < dive_takes ? spr_day : spr_halfhour;
    if (offers != by_itself) canvas.sprite(plate, pick, middle, 800, {.alpha = fade});
    canvas.alpha(1);
}

}  // namespace
