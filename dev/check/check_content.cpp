// check_content FOLDER: is everything under content/ as the game needs it? Ends with 1 if not.
#include "dev/check/maps.h"
#include "dev/check/words.h"
#include "game/dialogue/scene_check.h"
#include "game/shell/content.h"
#include "game/story/ride_check.h"

#include <algorithm>
#include <cstdio>
#include <iterator>

void name_all_content();

int main(int argc, char** argv) {
    const std::string folder = argc > 1 ? argv[1] : "content";
    name_all_content();
    std::vector<std::string> faults = read_content(folder);
    auto add = [&faults](std::vector<std::string> found) { std::move(found.begin(), found.end(), std::back_inserter(faults)); };
    add(check_scenes(folder + "/scenes"));
    add(check_maps(folder + "/rooms"));
    add(check_rides(folder + "/rides"));
    add(check_words(folder + "/words"));
    for (const std::string& fault : faults) std::printf("%s\n", fault.c_str());
    std::printf("%d of %d scenes are written; %zu faults\n", scenes_written(), scenes_planned(), faults.size());
    return faults.empty() ? 0 : 1;
}
