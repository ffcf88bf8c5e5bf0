#include "game/story/finale/rising_motes.h"

#include "game/state/state.h"

mote_types let_motes_rise(double depth, sprite look) {
    constexpr int one_in[] = {10, 7, 7};                // frames
    mote_types types;
    destroy(session.underwater_sys);
    session.underwater_sys = make_particles(depth);
    for (int frame = 0; frame < 3; ++frame) {
        types[frame] = std::make_shared<particle_type>(particle_type{.sprite = look, .frame = 1. * frame, .alpha = {0, 1, 0},
            .life = {100, 150}, .speed = {.05, .6}, .direction = {0, 360}, .gravity = .2, .gravity_direction = 90});
        stream(make_emitter(session.underwater_sys, {0, 1920, 300, 1080}), types[frame], -one_in[frame]);
    }
    return types;
}
