// A picture that a room's map places: scenery. It belongs to its layer and moves, fades and drifts with it.
#pragma once

#include "engine/stage/instance.h"

struct picture : instance {
    layer* on = nullptr;
    void draw() override;
};
