#include "game/tools/clock.h"

#include "game/shell/language.h"
#include "game/shell/screen.h"
#include "game/shell/text.h"
#include "game/state/hours.h"
#include "game/state/state.h"

namespace {

const kind_entry<obj_ui_timer> ui_timer{"obj_ui_timer", {{"choice", &obj_ui_timer::choice}, {"cost_info", &obj_ui_timer::cost_info},
    {"clock", &obj_ui_timer::clock}, {"cost_show", &obj_ui_timer::cost_show}}};

enum { hands_rest };                         // alarm
constexpr int hands_run = 20;                // frames
constexpr double whole_day = 112, longest_day = 128;

// Between two frames it trembles, so that nobody overlooks a price.
double tremble() { return random_between(-2, 2); }

bool on_pale_ground() { return stage.current_room() == room_fasttravel; }

bool is_first_whole_day() { return state.day == 1; }
bool counts_hours() { return minutes_left(std::max(0., state.time)) >= 60 && stage.current_room() != room_interrogation; }

}  // namespace

int minutes_for(double units) {
    if (units == obj_ui_timer::all_that_is_left) return minutes_left(std::max(0., state.time));
    return state.time < 0 ? 0 : minutes_left(state.time) - minutes_left(state.time - units);
}

void obj_ui_timer::create() {
    depth = -1;
    last_time = state.time;
    hands = minutes_left(std::max(0., state.time));
    tell_time();
    constexpr int reads_for = 150;
    if (state.day == 0 || is_first_whole_day() || state.time == whole_day) explains = reads_for;
}

void obj_ui_timer::on_alarm(int which) {
    if (which == hands_rest) mode = 0, image_speed = 0;
}

void obj_ui_timer::step() {
    if (state.time != last_time) {
        last_time = state.time;
        mode = 1;
        alarm[hands_rest] = hands_run;
        image_index = 0, image_speed = .5;
    }
    const int minutes = minutes_left(std::max(0., state.time));
    hands = mode ? hands + (minutes - hands) * .2 : minutes;
    tell_time();
    constexpr double fade = .1;
    shown = choice || mode ? 1 : std::clamp(shown + (makes_room ? -fade : fade), 0., 1.);
    if (state.time <= 0 && !state.tutorial[lesson::day_is_over]) state.inspectionlocked = 2;
}

void obj_ui_timer::tell_time() {
    const double t = std::max(0., state.time);
    if (t > longest_day || t * 2 != std::floor(t * 2)) return;
    clock = hours_and_minutes(minutes_left(t));
}

void obj_ui_timer::draw_clock(double x, double y, double text_y) const {
    enum { face, of_hours, of_minutes };        // frames of spr_ui_time
    const bool as_light = canvas.blending() == blend::add;
    canvas.colour(on_pale_ground() ? rgb(0x1b, 0x2c, 0x2f) : rgb(0xaf, 0xc4, 0xc1));
    (as_light || on_pale_ground() ? write_level : write_over_picture)(x, text_y, clock, 1, 1);
    const double alpha = canvas.alpha();
    canvas.sprite(mode ? spr_ui_time_ani : spr_ui_time, mode ? image_index : double(face), x, y, {.alpha = alpha});
    canvas.sprite(spr_ui_time, of_hours, x, y, {.angle = -hands / 2, .alpha = alpha});
    canvas.sprite(spr_ui_time, of_minutes, x, y, {.angle = -hands * 6, .alpha = alpha});
}

// The moon may hang right behind them: a light that is black.
static void shade_words(double x, double y, const std::string& words) {
    const double wide = (width_of(words) + 90) / spr_inter_redlight.width(), high = 76. / spr_inter_redlight.height();
    for (int layer = 0; layer < 2; ++layer)
        canvas.sprite(spr_inter_redlight, 0, x, y, {.xscale = wide, .yscale = high, .tint = black, .alpha = canvas.alpha()});
}

// "7:00" under a full moon would be read as the time of day; and a price that is all he has left ends the day.
void obj_ui_timer::say_what_it_is(double x, double y) {
    constexpr int hours_left = 548, the_rest_of_the_day = 558, fades = 20;
    const bool takes_all = choice && cost_info == all_that_is_left;
    if (!takes_all) {
        if (explains <= 0 || !counts_hours() || choice || !state.inspect.free()) return;
        if (!is_first_whole_day()) --explains;
        canvas.alpha(shown * std::min(1., double(explains) / fades));
    }
    const std::string& words = uitext[takes_all ? the_rest_of_the_day : hours_left];
    canvas.font(fonts.fontmain);
    if (takes_all) x += width_of(words) / 2 + 58, y -= 84;      // below the clock stands what he chooses
    if (!on_pale_ground()) shade_words(x, y, words);
    canvas.colour(on_pale_ground() ? rgb(0x1b, 0x2c, 0x2f) : rgb(0xaf, 0xc4, 0xc1));
    write_over_picture(x, y, words);
    canvas.alpha(shown);
}

void obj_ui_timer::draw_end() {
    if (hidden || !shown) return;
    constexpr double text_above = 69, word_below = 68, price_beside = 86;
    const double in_view = stage.current_room() == room_interrogation ? 90 + left_safe_area() : view_width() / 2;
    const double x = canvas.view_x() + in_view, y = canvas.view_y() + 100 + top_safe_area();
    const double text_y = y - text_above;

    const bool glows = choice && !on_pale_ground();     // there light would only wash it out
    if (glows) {
        canvas.blending(blend::add);
        canvas.sprite(spr_inter_redlight, 0, x, y - 30,
                      {.xscale = .3 + random_below(.005), .yscale = .3 + random_below(.005), .alpha = .5});
        canvas.blending(blend::normal);
    }
    canvas.alpha(shown);
    canvas.align(across::centre, down::top);
    say_what_it_is(x, y + word_below);
    canvas.font(fonts.fontclock);
    draw_clock(x, y, text_y);
    if (glows) {
        canvas.blending(blend::add);
        draw_clock(x + tremble(), y + tremble(), text_y + tremble());
        canvas.blending(blend::normal);
    }
    if (choice) {
        canvas.colour(rgb(0xe1, 0x3d, 0x4d));
        cost_show = minutes_for(cost_info);
        const bool in_hours = cost_info == all_that_is_left && cost_show >= 60;
        const std::string price = in_hours ? clock : std::to_string(cost_show);
        write_over_picture(x + price_beside + tremble(), text_y + tremble(), '-' + price);
    }
    canvas.alpha(1);
    canvas.colour(white);
}
