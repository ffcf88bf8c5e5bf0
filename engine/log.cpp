#include "engine/log.h"

#include <atomic>
#include <cstdio>
#include <mutex>
#include <set>

static std::atomic<int> lines = 0;

int lines_logged() { return lines; }

void log_line(const std::string& text) {
    ++lines;
    std::fprintf(stderr, "%s\n", text.c_str());
}

void log_once(const std::string& text) {
    static std::mutex lock;
    static std::set<std::string> said;
    std::scoped_lock hold(lock);
    if (said.insert(text).second) log_line(text);
}
