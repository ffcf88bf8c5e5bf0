// Sound files, read in the background piece by piece, so that even a long one can be heard from within milliseconds.
#pragma once

#include "engine/device/devices.h"
#include "engine/handles.h"

#include <chrono>
#include <condition_variable>
#include <deque>
#include <mutex>
#include <thread>
#include <vector>

struct sound_piece {
    sound of;
    int rate = 44100;
    std::vector<short> samples;  // left and right in turn, also of a file with one channel or with more than two
    bool last = false;           // without any piece before it: there is no such file, or none that can be read
};

// What is wrong with the file of a sound, "" when it is as its manifest says.
std::string fault_of(const std::string& sound_file, sound s);

class sound_files {
public:
    explicit sound_files(content_folders where);
    ~sound_files();

    void read(sound s);
    // The pieces that have come since the last time, in order. Waits up to `patience` while a sound has none yet, or
    // until all are read to their end.
    enum class until { begun, read };
    std::vector<sound_piece> take(until what, std::chrono::milliseconds patience);

private:
    struct open_file;
    void run();

    const content_folders folders;
    std::mutex lock;
    std::condition_variable changed;
    std::deque<sound> wanted;
    std::vector<sound_piece> read_pieces;
    int not_begun = 0, not_read = 0;   // sounds without their first piece, without their last
    bool hurry = false;                // somebody waits for whole files
    bool ends = false;
    std::thread thread;                // last: it uses all of the above
};
