#include "engine/machine.h"

#include <chrono>

machine_facts machine;

double seconds_since_start() {
    using clock = std::chrono::steady_clock;
    static const auto start = clock::now();
    return std::chrono::duration<double>(clock::now() - start).count();
}
