// The computer the game runs on, as far as the game cares. Plain data: a window device keeps the facts up to date and
// does what is wished between two frames; a windowless run just has them.
#pragma once

#include <string>
#include <vector>

struct machine_facts {
    // --- what is ---
    int display_width = 1920, display_height = 1080;
    double inset_left = 0, inset_top = 0, inset_right = 0, inset_bottom = 0;  // display pixels hidden by a notch
    std::string language = "en", region;        // of the operating system: "fr", "zh" and "TW", …

    // --- what the game wishes ---
    bool full_screen = false;
    int window_width = 1280, window_height = 720;   // while not full screen
    bool mouse_shown = true;
    std::vector<std::string> pages_to_open;     // web addresses, opened in the browser and taken off the list
    bool quit = false;
    int exit_status = 0;
};

extern machine_facts machine;

inline constexpr int frames_a_second = 30;      // always
double seconds_since_start();                   // of real time
