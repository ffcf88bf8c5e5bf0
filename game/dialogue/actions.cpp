#include "game/dialogue/actions.h"

#include <map>

namespace {

struct action_list {
    std::map<int, scene_action> by_code;
    std::vector<std::string> faults;
};

action_list& actions() {            // chapters fill it before the program begins
    static action_list all;
    return all;
}

}  // namespace

action_chapter::action_chapter(std::initializer_list<scene_action> rows) {
    for (const scene_action& row : rows)
        if (!actions().by_code.emplace(row.code, row).second)
            actions().faults.push_back("Two actions have the number " + std::to_string(row.code));
}

const scene_action* action_numbered(int code) {
    const auto found = actions().by_code.find(code);
    return found == actions().by_code.end() ? nullptr : &found->second;
}

std::vector<std::string> faults_of_actions() { return actions().faults; }
