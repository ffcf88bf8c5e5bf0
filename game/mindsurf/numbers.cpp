#include "game/mindsurf/numbers.h"

#include "game/common.h"

namespace {

constexpr int resting = -1;

// Four frames a digit: it jumps, and rests on the last.
void draw_digit(int digit, int pops, double x, double y, const look& how) { canvas.sprite(spr_numbers, 4 * digit + 2 - pops, x, y, how); }

struct place_of_digits { double plus, digits[3]; };
void draw_sum(int sum, int pops, double x, double y, const place_of_digits (&by_length)[3], const look& digit, const look& plus) {
    const std::string digits = std::to_string(sum);
    const place_of_digits& at = by_length[std::min<std::size_t>(digits.size(), 3) - 1];
    for (std::size_t i = 0; i < digits.size() && i < 3; ++i) draw_digit(digits[i] - '0', pops, x + at.digits[i], y, digit);
    canvas.sprite(spr_plus, 2 - pops, x + at.plus, y, plus);
}

// The sum of a burst rises beside the countdown, never over its digits.
struct obj_points_counter : instance {
    int count = 0;

    void create() override { depth = -1020, alarm[1] = 40; }
    void on_alarm(int) override { fades = true; }
    void step() override {
        --y;
        if (fades && (image_alpha -= .05) <= .001) stage.destroy(*this);
    }
    void draw() override {}
    void draw_end() override {
        constexpr place_of_digits places[]{{-39, {0}}, {-52, {-20, 25}}, {-78, {-40, 0, 50}}};
        const look how{.xscale = .8, .yscale = .8, .alpha = image_alpha};
        draw_sum(count, resting, x, y, places, how, how);
    }

private:
    bool fades = false;
};
const kind_entry<obj_points_counter> points_counter{"obj_points_counter"};

// What one block brings rises from where it was.
struct obj_points : instance {
    int punkte = 0, farbe = 1;

    void create() override { depth = -1010, alarm[0] = 38, alarm[2] = 2; }
    void on_alarm(int which) override { if (which == 0) stage.destroy(*this); }
    void step() override { --y; }
    void draw() override {
        constexpr int inks[]{white, rgb(0xdb, 0x9b, 0xf1), rgb(0xef, 0x9b, 0xa8), rgb(0xed, 0xd9, 0x9e), rgb(0x9c, 0xe4, 0xf0)};   // by farbe
        constexpr place_of_digits places[]{{-35, {0}}, {-43, {-15, 15}}, {-58, {-30, 0, 30}}};
        const double plus = punkte < 10 ? .65 : .5;
        draw_sum(punkte, alarm[2], x, y, places, {.xscale = .65, .yscale = .65, .tint = inks[farbe]},
                 {.xscale = plus, .yscale = plus, .tint = inks[farbe]});
    }
};
const kind_entry<obj_points> points{"obj_points"};

}  // namespace

// It stands in a lane: behind it a bullet that passes is dimmed.
void draw_countdown(const brain_board& board, int pops) {
    const int countdown = board.countdown;
    const bool passes = std::any_of(board.bullets.begin(), board.bullets.end(), [](auto& b) { return b.feld == 223; });
    constexpr int last_call = 10, most = 999, alarming = rgb(0xf7, 0x4b, 0x61);
    constexpr double y = 160, places[3][3]{{959}, {932, 984}, {919, 959, 1009}};
    const std::string digits = std::to_string(std::clamp(countdown, 0, most));
    const int jump = countdown > 0 ? pops : resting;
    if (passes) canvas.sprite(spr_numbers_shade, 0, places[0][0], y);
    for (std::size_t i = 0; i < digits.size(); ++i)
        draw_digit(digits[i] - '0', jump, places[digits.size() - 1][i], y, {.tint = countdown > last_call ? white : alarming});
}

void show_points(const happening& h) {
    stage.create<obj_points>(h.at.x, h.at.y - 2, "Front", [&](obj_points& p) { p.punkte = h.number, p.farbe = h.farbe; });
    auto* sum = stage.first<obj_points_counter>();
    if (!sum) sum = stage.create<obj_points_counter>(1130 + random_below(30), 190 + random_below(40), "Front");
    sum->count += h.number;
}
