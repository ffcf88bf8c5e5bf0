// What is known of every sprite and sound before any file is loaded: read from the manifests under content/.
#pragma once

#include "engine/box.h"
#include "engine/handles.h"

#include <string>
#include <string_view>
#include <vector>

struct sprite_facts {
    std::string name, group;
    int frames = 1, width = 0, height = 0, origin_x = 0, origin_y = 0;
    box mask;                        // in pixels from the frame's top left corner
};
struct sound_facts {
    std::string name, kind, group;
    double seconds = 1;
    bool loop = false;
};

// The names that the program was built with, in the order of their handles.
void name_content(std::vector<const char*> sprites, std::vector<const char*> sounds, std::vector<const char*> rooms);
// Reads the manifests below the folder. Returns what was wrong, each with file and line; the rest is usable.
std::vector<std::string> read_manifests(const std::string& content_folder);

const sprite_facts& facts(sprite s);
const sound_facts& facts(sound s);
int sprite_count();
int sound_count();
int room_count();
std::vector<sprite> sprites_of_group(std::string_view group);
bool group_known(std::string_view group);
const std::string& content_folder();
