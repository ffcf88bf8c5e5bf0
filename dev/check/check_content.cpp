// check_content FOLDER: is everything under content/ as the game needs it? Ends with 1 if not.
// check_content --graph FOLDER: which line of an interrogation follows which, briefly.
#include "dev/check/case_file.h"
#include "dev/check/dreams.h"
#include "dev/check/floors.h"
#include "dev/check/graph.h"
#include "dev/check/maps.h"
#include "dev/check/masks.h"
#include "dev/check/platform.h"
#include "dev/check/things.h"
#include "dev/check/words.h"
#include "engine/device/own_files.h"
#include "engine/log.h"
#include "game/content.h"
#include "game/dialogue/scene_book.h"
#include "game/dialogue/scene_check.h"
#include "game/frontend/credits.h"
#include "game/interrogation/graph/talk_check.h"
#include "game/mindsurf/level.h"
#include "game/shell/translations.h"
#include "game/story/ride_check.h"

#include <algorithm>
#include <cstdio>
#include <exception>
#include <iterator>
#include <string_view>

void name_all_content();

int main(int argc, char** argv) try {
    const bool graph = argc > 1 && std::string_view(argv[1]) == "--graph";
    const std::string folder = argc > 1 + graph ? argv[1 + graph] : "content";
    name_all_content();
    if (graph) return tell_graph(folder + "/interrogations"), 0;
    std::vector<std::string> faults = read_content(folder);
    auto add = [&faults](std::vector<std::string> found) { std::move(found.begin(), found.end(), std::back_inserter(faults)); };
    add(check_letters(folder));
    add(check_scenes(folder + "/scenes"));
    add(check_things(folder));
    add(check_talks(folder + "/interrogations"));
    add(check_maps(folder + "/rooms"));
    add(check_masks(folder));
    add(check_rides(folder + "/rides"));
    add(check_minds(folder + "/minds"));
    add(check_words(folder + "/words"));
    add(check_credits(folder + "/credits.tsv"));
    add(check_platform(folder + "/platform"));
    add(check_own_files(folder));
    add(check_case_file());
    add(check_dreams());
    add(check_floors(folder + "/.."));
    for (const std::string& line : translations_that_wait(folder + "/scenes", said_in_scenes())) std::printf("%s\n", line.c_str());
    for (const std::string& line : translations_that_wait(folder + "/interrogations", said_in_talks())) std::printf("%s\n", line.c_str());
    for (const std::string& fault : faults) std::printf("%s\n", fault.c_str());       // last, where they are seen
    const std::size_t told = faults.size() + lines_logged();       // the game itself may have complained, too
    std::printf("%zu scenes, %zu lines of interrogations (a new one may be number %d), %zu faults\n", all_scenes().size(), talk_lines().size(),
                free_talk_line(), told);
    return told ? 1 : 0;
} catch (const std::exception& fault) {
    std::printf("The check can't go on: %s\n", fault.what());
    return 1;
}
