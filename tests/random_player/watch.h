// Looks at the game between two inputs: is the detective held although nothing goes on?
#pragma once

#include <string>

class watch {
public:
    // What is wrong, or nothing. Looks only from time to time: no input in between may take long.
    std::string complaint();

private:
    long fine_at = 0;               // the last frame in which he was free, or something went on
    double was_at = 0;
    int scene = -1, step = -1;
};
