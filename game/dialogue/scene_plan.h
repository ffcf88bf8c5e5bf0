// What the game expects of its scenes: content/scenes/plan.tsv. The check of the scenes holds them to it; the game itself only
// wants to know whom a line is about, and where a No goes on.
#pragma once

#include <map>
#include <string>
#include <string_view>
#include <vector>

struct planned_step { int step; std::string why; };
struct requirement { std::vector<int> any_of, in_scenes; };   // one of these actions stands in one of these scenes

struct planned_scene {
    int row = 0;
    std::string place, begins;      // in words; a room stands in `backquotes`
    std::vector<requirement> holds;
    std::vector<planned_step> led_to, lines_about;
};

const std::map<int, planned_scene>& scene_plan();    // by the scenes' numbers
std::vector<std::string> read_scene_plan(const std::string& file);       // the scene book does so; tells what is wrong

// The quick notes offer the cards of those whom the line at this step names, or is about, as far as the detective has met them.
void scr_world_quickinfocheck(int scene, int step);
