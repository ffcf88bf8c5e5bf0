// Picture files. A sprite's is a strip of its frames from left to right, in rows where it gets too wide: NAME.png, or
// NAME@half.png at half size. NAME.frames may say for each frame which picture of the strip shows it.
#pragma once

#include "engine/device/devices.h"
#include "engine/handles.h"

#include <cstdint>
#include <optional>
#include <string>
#include <vector>

struct texels {                              // colours already multiplied by their alpha
    int width = 0, height = 0;
    std::vector<std::uint32_t> rgba;         // row by row from the top
};

// A sprite's frames without their empty borders, each picture once.
struct sprite_pictures {
    struct frame {
        int picture = -1;                    // none: an empty frame
        int left = 0, top = 0;               // of the picture in the frame, in texels
    };
    int width = 0, height = 0;               // of a whole frame, in texels
    std::vector<frame> frames;
    std::vector<texels> pictures;
};

// Nothing when there is no such file or it can't be used; the log says why, once.
std::optional<sprite_pictures> read_pictures(const content_folders& content, sprite s);

bool write_picture(const std::string& file, int width, int height, const std::vector<std::uint32_t>& rgba);
