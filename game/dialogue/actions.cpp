#include "game/dialogue/actions.h"

#include <map>

namespace {

struct action_list {
    std::map<int, scene_action> by_code;
    std::vector<int> taken_twice;
};

action_list& actions() {            // chapters fill it before the program begins
    static action_list all;
    return all;
}

}  // namespace

action_chapter::action_chapter(std::initializer_list<scene_action> rows) {
    for (const scene_action& row : rows)
        if (!actions().by_code.emplace(row.code, row).second)
            actions().taken_twice.push_back(row.code);
}

const scene_action* action_numbered(int code) {
    const auto found = actions().by_code.find(code);
    return found == actions().by_code.end() ? nullptr : &found->second;
}

std::vector<std::string> faults_of_actions() {
    std::vector<std::string> faults;
    for (int code : actions().taken_twice)
        faults.push_back("game/actions: two actions have the number " + std::to_string(code) + "; " +
                         std::to_string(actions().by_code.rbegin()->first + 1) + " is free");
    return faults;
}
