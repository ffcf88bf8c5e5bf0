// A counter of frames, ten to an instance. Set to n in frame f, its handler runs in frame f + n, before that frame's
// Step, whoever set it and in whichever handler. While it waits it reads n … 1, in the frame in which it runs out 0,
// then -1: off. It counts with or without a handler, and others read and write it as a timer.
#pragma once

class alarm_counter {
public:
    // Fractions are dropped. A negative number turns it off.
    alarm_counter& operator=(double frames);
    operator int() const { return left; }

    void start_frame() { if (left == 0) left = -1; }
    bool count();  // one frame passes; true when it has just run out

private:
    int left = -1;
    long set_in = -1;  // the frame it was set in does not count yet
};
