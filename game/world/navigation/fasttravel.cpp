// On the way through the woods: his partner walks ahead through a narrow window, a dotted path grows, and when she has left the
// picture it opens to the woods. A way that he knows is shorter, and so is the picture of it. Until it opens he may turn back,
// and nothing has happened; whoever is in a hurry presses once.
#include "game/shell/corner_button.h"
#include "game/shell/glyphs.h"
#include "game/shell/input_actions.h"
#include "game/shell/language.h"
#include "game/shell/loader.h"
#include "game/shell/room_control.h"
#include "game/shell/screen.h"
#include "game/shell/text.h"
#include "game/state/state.h"
#include "game/tools/answers.h"
#include "game/world/navigation/woods.h"
#include "game/world/staging/music.h"

namespace {

constexpr double window_left = 600, window_right = 1320, window_top = 300, window_bottom = 780;

struct obj_fasttravel_dadar : instance {
    double mode = 0;                            // so far the frame has opened
    double dotts = 1;                           // of the dotted path

    void create() override;
    void on_alarm(int which) override;
    void step() override;
    void draw() override;
    void draw_end() override;

private:
    enum { next_footstep = 3, arrives };        // alarms

    const woods_way& way = woods_ways[session.woods_way];
    const double length = double(way.price) / longest_way;
    corner_back_button back;

    void walk();
    void open_frame();
    void turn_back();
    void draw_frame() const;
    void draw_white_edge() const;
};
const kind_entry<obj_fasttravel_dadar> traveller{"obj_fasttravel_dadar", {{"mode", &obj_fasttravel_dadar::mode},
    {"dotts", &obj_fasttravel_dadar::dotts}}};

constexpr double gone_at = 540;                 // out of the window

void obj_fasttravel_dadar::create() {
    constexpr double longest = 420, at_the_end = 60;        // frames
    image_speed = .15;
    stop_music();
    audio.play(sound_fasttravel, 5);
    x = gone_at + (x - gone_at) * length;
    alarm[arrives] = static_cast<int>(at_the_end + (longest - at_the_end) * length);
    preview_price(way.price);
}

void obj_fasttravel_dadar::step() {
    if (stage.leaving()) return;
    if (mode > 0) mode += 30;
    else walk();
    dotts = std::min(dotts + .118, 30 * length);
    if (mode > 0 || !room_takes_clicks()) return;
    if (back.clicked() || backed_out()) return turn_back();
    constexpr int to_be_seen = 25;
    if (scr_input_check_action(action::confirm) && !back.held()) open_frame(), alarm[arrives] = to_be_seen;
}

// She stops on the way, looks round for him, and walks on.
void obj_fasttravel_dadar::walk() {
    constexpr std::array<int, 26> steps{-5, -5, -5, -5, -4, -3, -2, -1, 0, 1, 2, 2, 2, 2, 2, 0, -2, -5, -5, -5, -3, -4, -4, -4, -4, -4};
    constexpr std::array treads{2, 5, 13, 17, 19, 22, 25};
    const int frame = static_cast<int>(image_index);
    x += steps[frame % steps.size()];
    if (std::count(treads.begin(), treads.end(), frame) && alarm[next_footstep] == -1) {
        audio.play(pick({sound_conc_hard1, sound_conc_hard2, sound_conc_hard3}), 6);
        alarm[next_footstep] = 10;
    }
    if (x < gone_at) open_frame();
}

void obj_fasttravel_dadar::open_frame() {
    mode = 1;
    preview_nothing();
    state.time -= way.price;
}

void obj_fasttravel_dadar::on_alarm(int which) {
    if (which != arrives) return;
    if (mode == 0) open_frame();
    audio.gain(sound_fasttravel, 0, 500);
    arrive_in_woods(way);
}

void obj_fasttravel_dadar::turn_back() {
    audio.stop(sound_fasttravel);
    audio.play(sound_resume, 10);
    state.way_into_street() = into_street::from_woods;
    go_to_room(room_street);
}

// --- how it looks ------------------------------------------------------------------------------------------------------

void obj_fasttravel_dadar::draw() {
    if (mode == 0) draw_self();
    draw_frame();
    canvas.sprite(spr_fasttravel_dotts, dotts, 1920, 586, {.alpha = 1 - .005 * mode});
}

void obj_fasttravel_dadar::draw_frame() const {
    const double left = -scr_get_horizontal_screen_padding(), right = view_width();
    canvas.colour(rgb(0xb5, 0xd3, 0xcd));
    if (mode < window_top) canvas.rectangle(left, 0, right, window_top - mode);
    if (mode < window_top) canvas.rectangle(left, window_bottom + mode, right, view_height());
    if (window_left - 2 * mode > left) canvas.rectangle(left, 0, window_left - 2 * mode, view_height());
    if (window_right + 2 * mode < right) canvas.rectangle(window_right + 2 * mode, 0, right, view_height());
    canvas.colour(white);
    constexpr int lines_of_the_map = 1;
    canvas.sprite(spr_room_fasttravel_back, lines_of_the_map, 0, 0, {.alpha = std::max(0., 1 - .01 * mode)});
    draw_white_edge();
}

// As a photograph has one.
void obj_fasttravel_dadar::draw_white_edge() const {
    constexpr double wide = 14;
    const double x1 = window_left - 2 * mode, x2 = window_right + 2 * mode, y1 = window_top - mode, y2 = window_bottom + mode;
    canvas.rectangle(x1 - wide, y1 - wide, x2 + wide, y1);
    canvas.rectangle(x1 - wide, y2, x2 + wide, y2 + wide);
    canvas.rectangle(x1 - wide, y1, x1, y2);
    canvas.rectangle(x2, y1, x2 + wide, y2);
}

void obj_fasttravel_dadar::draw_end() {
    if (mode > 0) return;
    constexpr int the_woods = 296, arrive_now = 530;
    canvas.font(fonts.fontmelobig);
    canvas.align(across::centre, down::top);
    canvas.colour(rgb(0x1b, 0x2c, 0x2f));
    write_level(960, 860, uitext[way.told ? name_of_woods_way(session.woods_way) : the_woods]);
    canvas.font(fonts.fontmainbig);
    draw_text_with_signs(960, 900, uitext[arrive_now], 0);
    canvas.align(across::left);
    canvas.colour(white);
    back.draw();
}

}  // namespace
