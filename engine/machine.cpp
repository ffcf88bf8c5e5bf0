#include "engine/machine.h"

#include "engine/draw/canvas.h"
#include "engine/input/controls.h"
#include "engine/sound/audio.h"
#include "engine/stage/stage.h"
#include "engine/store/save_area.h"

#include <chrono>

machine_facts machine;

void run_one_frame(const input_sample& sample, bool waits_for_disk) {
    input.take(sample);
    stage.run_frame();
    audio.run_frame();
    if (waits_for_disk) saves.finish();
    saves.run_frame();
}

double seconds_since_start() {
    using clock = std::chrono::steady_clock;
    static const auto start = clock::now();
    return std::chrono::duration<double>(clock::now() - start).count();
}
