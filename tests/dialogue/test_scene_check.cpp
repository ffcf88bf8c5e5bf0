// The check of the scenes finds what would spoil a play, and says where.
#include "game/dialogue/scene_check.h"

#include <algorithm>
#include <fstream>
#include <gtest/gtest.h>

TEST(scene_check, finds_every_fault_and_no_others) {
    const std::string folder = HOME_FOLDER "/tests/dialogue/faulty", file = folder + "/faults.txt";
    std::vector<std::string> found = check_scenes(folder);

    std::ifstream in(file);
    std::vector<std::string> expected;
    std::string text;
    for (int row = 1; std::getline(in, text); ++row) {
        if (text.starts_with("#! ")) {
            expected.push_back(text.substr(3));
            continue;
        }
        for (const std::string& fault : expected) {
            const std::string place = file + ':' + std::to_string(row) + ':';
            auto it = std::find_if(found.begin(), found.end(), [&](auto& f) { return f.starts_with(place) && f.find(fault) != f.npos; });
            if (it == found.end()) ADD_FAILURE() << "not found: " << place << ' ' << fault;
            else found.erase(it);
        }
        expected.clear();
    }
    for (const std::string& fault : found) ADD_FAILURE() << "not expected: " << fault;
}
