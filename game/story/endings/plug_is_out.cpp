// The plug is out: Zozi falls over like a coat, and to it four layers of a music follow each other, each where the last one has a bar.
#include "game/shell/settings.h"
#include "game/state/codes.h"
#include "game/state/state.h"
#include "game/story/endings/actor.h"

namespace {

constexpr actor_row zozi[] = {
    {.kind = "obj_finale_zozi2", .depth = 210, .shadow_y = 160,
     .gestures = {{1, {{.frame = 0, .lasts = 30, .heard = sound_powerdown, .priority = 10}, {0, 26, .2}, {5, 60}, {5, 13, .2},
                       {.lasts = 8, .speed = .2, .heard = sound_fall}, {9}}, -1, 7}}},
};

struct obj_fallen_zozi : obj_actor {
    int phase = 0;                      // 1, 3, 5: the next layer is asked for
    using obj_actor::obj_actor;

    void create() override {
        obj_actor::create();
        sprite_index = state.knowledge[sean_found_dead] ? spr_zozi_ng_fall : spr_zozi_og_fall;
        alarm[music_begins] = 2;
    }
    void on_alarm(int which) override {
        if (which != music_begins) return obj_actor::on_alarm(which);
        session.music1 = layer(music_resurrect1, settings.musicgain);
        session.music2 = layer(music_resurrect2, 0);
    }
    void step() override {
        obj_actor::step();
        constexpr double a_bar = 221.6;
        if (++beat < a_bar) return;
        beat -= a_bar;
        at_the_bar();
    }

private:
    enum { music_begins = 1 };          // an alarm
    double beat = -1;
    bool next_is_ready = true;

    static voice layer(sound s, double gain) { return audio.play(s, {.priority = 4, .loop = true, .gain = gain}); }
    static void cross(voice from, voice to) {
        audio.gain(from, 0, 300);
        audio.gain(to, settings.musicgain, 300);
    }
    // A layer that is asked for is heard from the next bar on; a bar later the one after it runs along, unheard.
    void at_the_bar() {
        switch (phase) {
        case 1: phase = 2, next_is_ready = false, cross(session.music1, session.music2); break;
        case 3: phase = 4, next_is_ready = false, cross(session.music2, session.music1); break;
        case 5: phase = 6, cross(session.music1, session.music2); break;
        case 2: if (!std::exchange(next_is_ready, true)) session.music1 = layer(music_resurrect3, 0); break;
        case 4: if (!std::exchange(next_is_ready, true)) session.music2 = layer(music_resurrect4, 0); break;
        default: break;
        }
    }
};
const kind_entry<obj_fallen_zozi, obj_actor> any_zozi{"obj_fallen_zozi", {{"phase", &obj_fallen_zozi::phase}}};
const actors<obj_fallen_zozi> zozi_kind(zozi);

constexpr actor_row emilia[] = {
    {.kind = "obj_emilia_final2", .shadow_y = 160,
     .gestures = {{0, {{4, 15, .2, spr_emilia_panic_normal}}, 0}, {3, {{2.8, 13, -.2, spr_emilia_panic_normal}}, 0}}},
};
const actors<> emilia_kind(emilia);

}  // namespace
