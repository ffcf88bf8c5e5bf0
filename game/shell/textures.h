// Which texture groups are in memory: those that the room needs (texture_tables.h), those that are needed everywhere, and
// those that were loaded ahead for the next room.
#pragma once

#include "game/shell/texture_tables.h"

void scr_texture_initialization();         // once a start

// For the loader room: lets go what the target doesn't need and asks for what it does. Then, every frame: what is missing?
void scr_texture_loading(room target);
group_names missing_textures();

// For screens that wait anyway: the pictures of what comes next. They stay until a room asks for them.
void scr_texture_preload(const group_names& groups);
bool preloaded_textures_ready();
