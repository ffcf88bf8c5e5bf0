// One frame of everything, in order: input, stage, sound, what came back from disk. A play that has to go the same way every
// time waits for the disk.
#pragma once

struct input_sample;
void run_one_frame(const input_sample& sample, bool waits_for_disk = false);
