#include "game/common.h"
#include "game/platform/store.h"
#include "game/shell/language.h"
#include "game/shell/loader.h"
#include "game/shell/text.h"
#include "game/state/state.h"
#include "game/story/morning.h"
#include "game/world/staging/outing.h"

namespace {

// The day's title. Behind it the new day begins for everybody.
struct obj_day : instance {
    double fade = 0;
    void create() override;
    void on_alarm(int which) override;
    void step() override { fade += 0.025; }
    void draw() override;
};
const kind_entry<obj_day> day{"obj_day", {{"fade", &obj_day::fade}}};

void results_come_in() {
    for (int& work : state.lab)
        if (work == lab_work::handed_in) work = lab_work::ready;
    if (state.marry == lab_work::handed_in) state.marry = lab_work::ready;
    state.marrylock = 0;
}

// What the street and the police station have in store; see their staging.
void stage_the_morning() {
    if (state.day == 2 || state.day == 6) state.way_into_street() = into_street::at_the_car;
    if (state.day == 5) state.way_into_street() = into_street::fifth_morning;
    if (state.day < 1) return;                                               // the tutorial sets its own time
    state.time = 112;
    state.on_street() = state.day == 1 ? on_street::morning_of_the_murder : on_street::ordinary;
    if (state.day == 1) state.tutorial[lesson::arrests] = 1, state.at_station() = at_station::first_day;
}

void obj_day::create() {
    alarm[0] = 120;
    scr_recent_encounter();
    state.inspect = 0;
    state.evening_with_partner() = evening_with_partner::begins;
    if (state.day > 0) scr_store_app_review();
    results_come_in();
    state.sean_has_left_lobby();
    if (state.day == 3) state.incellonthursday = state.currentlyincell;
    audio.load_group(ride_name(ride_of_the_morning()));
    stage_the_morning();
}

void obj_day::on_alarm(int) { go_to_room(room_car_scene); }

void obj_day::draw() {
    constexpr std::array titles{168, 169, 170, 171, 172, 173, 167};
    if (state.day < 0 || state.day >= static_cast<int>(titles.size())) return;
    const bool last_day = state.day == 5;
    canvas.font(fonts.fontmelobig);
    canvas.align(across::centre, down::top);
    canvas.alpha(fade);
    write_level(960, last_day ? 488 : 588, uitext[titles[state.day]], title_scale(), title_scale());
    if (last_day) write_level(960, 712, uitext[248], title_scale(), title_scale());
    canvas.alpha(1);
}

}  // namespace
