// The scenes as they are written under content/scenes/ (the README there tells how), as numbered steps.
#pragma once

#include <map>
#include <string>
#include <string_view>
#include <vector>

struct scene_step {
    enum kind { end, line, speaker, action, jump, gap };
    kind what = end;
    int number = 0;                 // speaker::…, the action's code, or the step that a jump leads to
    int voice = 0;                  // the snippet that comes with a line, 0: the speaker decides
    bool pinned = false;            // the game may lead here by this number
    int row = 0;                    // in the scene's file
    std::string text;               // a line in English
    std::string who;                // a speaker's name in the cast
};

struct written_scene {
    std::string title, file;
    int row = 0;
    std::vector<scene_step> steps;  // none: there is no such scene
};

const std::map<int, written_scene>& all_scenes();            // by their numbers
const written_scene& scene_numbered(int scene);
bool scene_can_play(int scene);                              // there is one
const scene_step& step_of(int scene, int step);              // there is always an end behind the last one
const std::string& words_of(int scene, int step);            // in the language of the moment, or else in English
std::string passage_of(int scene);                           // what its lines go by in translations: "scene 22"

// The game reads content/scenes by itself, once. Tests read scenes of their own. What is wrong is told with file and row.
std::vector<std::string> read_scenes(const std::string& folder);
