// Who makes which sounds.
#pragma once

#include "waves.h"

#include <string>

struct wanted {                          // a row of the manifest
    std::string name, kind;
    double seconds = 0;
    bool loop = false;
};

stereo make_tune(const wanted& w);       // music
samples make_voice(const wanted& w);
samples make_place(const wanted& w);     // what goes on for long: weather, machines, a fire
samples make_noise(const wanted& w);     // what happens once
