#include "game/story/morning.h"

#include "game/common.h"
#include "game/shell/screen.h"
#include "game/shell/settings.h"
#include "game/state/state.h"

void start_morning_music() {
    audio.stop(session.music1);
    audio.stop(session.music2);
    session.music1 = audio.play(music_intro_clear, {.priority = 10, .loop = true, .gain = settings.musicgain});
    session.music2 = audio.play(music_intro_radio, {.priority = 10, .loop = true, .gain = 0});
}

void start_car_loop() {
    if (audio.playing(sound_carscene_loop)) return;
    session.music3 = audio.play(sound_carscene_loop, {.priority = 3, .loop = true, .gain = settings.musicgain});
}

void draw_red_glow(double foot, double alpha) {
    const double wide = view_width() / 1920;
    canvas.sprite(spr_red_gradient, 0, -scr_get_horizontal_screen_padding(), foot, {.xscale = wide, .yscale = wide, .alpha = alpha});
}

int ride_of_the_morning() {
    switch (state.day) {
    case 0: return 1;
    case 1: return 2;
    case 2: return 3;
    case 3: return state.sean_is_safe() ? 4 : 5;
    case 4: return 6;
    case 5: return 7;
    case 6: return state.currentlyincell == alex ? silent_ride : 8;
    default: return silent_ride;
    }
}

std::string ride_name(int ride) { return "ride" + std::to_string(ride); }
