#include "game/shell/helpers.h"

#include "game/common.h"
#include "game/state/state.h"

#include <numbers>

// By the frame, so that a play looks the same every time.
double time_seconds() { return double(stage.frame) / frames_a_second; }

double frac_time() {
    const double s = time_seconds(), whole = std::floor(s);
    return static_cast<long>(whole) % 2 ? s - whole : 1 - (s - whole);
}

double scr_ease(double t, double n) {
    return t < 0.5 ? 0.5 * std::pow(2 * t, n) : 1 - 0.5 * std::pow(2 * (1 - t), n);
}

double direction_to(double x, double y, double to_x, double to_y) {
    const double degrees = std::atan2(y - to_y, to_x - x) * 180 / std::numbers::pi;
    return degrees < 0 ? degrees + 360 : degrees;
}

void scr_uiside() {
    constexpr std::array tune{sound_ui_g, sound_ui_a, sound_ui_b, sound_ui_e, sound_ui_c, sound_ui_a, sound_ui_d, sound_ui_e};
    audio.play(tune[session.uiside], 5);
    session.uiside = (session.uiside + 1) % static_cast<int>(tune.size());
}
