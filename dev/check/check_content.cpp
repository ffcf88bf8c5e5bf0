// check_content FOLDER: is everything under content/ as the game needs it? Ends with 1 if not.
#include "game/dialogue/scene_check.h"
#include "game/shell/content.h"

#include <cstdio>

void name_all_content();

int main(int argc, char** argv) {
    const std::string folder = argc > 1 ? argv[1] : "content";
    name_all_content();
    std::vector<std::string> faults = read_content(folder);
    for (const std::string& fault : check_scenes(folder + "/scenes")) faults.push_back(fault);
    for (const std::string& fault : faults) std::printf("%s\n", fault.c_str());
    std::printf("%d of %d scenes are written; %zu faults\n", scenes_written(), scenes_planned(), faults.size());
    return faults.empty() ? 0 : 1;
}
