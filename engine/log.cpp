#include "engine/log.h"

#include <cstdio>
#include <mutex>
#include <set>

void log_line(const std::string& text) {
    std::fprintf(stderr, "%s\n", text.c_str());
}

void log_once(const std::string& text) {
    static std::mutex lock;
    static std::set<std::string> said;
    std::scoped_lock hold(lock);
    if (said.insert(text).second) log_line(text);
}
