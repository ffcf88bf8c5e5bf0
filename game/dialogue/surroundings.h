// What the player of scenes wants to know of the place that it plays in, and what the place wants to be told. The world answers
// (game/world/while_scenes_play.cpp); where nobody does, scenes play all the same.
#pragma once

struct scene_surroundings {
    bool (*still_dark)() = [] { return false; };        // a room that has only just opened: nobody talks yet
    bool (*take_clicks)() = [] { return false; };       // a press is meant for something that lies over the scene
    void (*hold_still)() = [] {};                       // a scene begins: the detective is not the player's any more
    void (*move_again)() = [] {};                       // … and ends
};
inline constinit scene_surroundings surroundings;
