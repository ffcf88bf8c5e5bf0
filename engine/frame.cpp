#include "engine/frame.h"

#include "engine/input/controls.h"
#include "engine/sound/audio.h"
#include "engine/stage/stage.h"
#include "engine/store/save_area.h"

void run_one_frame(const input_sample& sample, bool waits_for_disk) {
    input.take(sample);
    stage.run_frame();
    audio.run_frame();
    if (waits_for_disk) saves.finish();
    saves.run_frame();
}
