// Picture files. A sprite's is a strip of its frames from left to right, in rows where it gets too wide: NAME.png, or
// NAME@half.png at half size. NAME.frames may say for each frame which picture of the strip shows it.
#pragma once

#include "engine/device/devices.h"
#include "engine/handles.h"

#include <cstdint>
#include <limits>
#include <optional>
#include <string>
#include <vector>

// A picture in little memory: what repeats is kept once. Colours are already multiplied by their alpha.
class kept_picture {
public:
    kept_picture(int w, int h) : width(w), height(h) {}
    void add(std::uint32_t texel);           // row by row from the top
    void finish();
    void unpack(std::vector<std::uint32_t>& rgba) const;
    std::size_t bytes() const { return runs.size() * sizeof(std::uint32_t); }
    bool operator==(const kept_picture& o) const { return width == o.width && height == o.height && runs == o.runs; }

    int width, height;
    struct { long since = 0; int layer = 0, x = 0, y = 0; } place;   // on the graphics device: see picture_pages

private:
    void end_run();
    std::vector<std::uint32_t> runs;         // a length with its lowest bit set and one texel, or a length and as many
    std::size_t others = 0;                  // where the length of the different ones stands that are being added
    std::uint32_t last = 0, repeats = 0;
};

// A sprite's frames without their empty borders, each picture once.
struct sprite_pictures {
    struct frame {
        int picture = -1;                    // none: an empty frame
        int left = 0, top = 0;               // of the picture in the frame, in texels
    };
    int width = 0, height = 0;               // of a whole frame, in texels
    std::vector<frame> frames;
    std::vector<kept_picture> pictures;
};

// Nothing when there is no such file or it can't be used. What is wrong comes with the file's name. A frame that is larger than
// `longest_side` is read smaller.
constexpr int any_side = std::numeric_limits<int>::max();
std::optional<sprite_pictures> read_pictures(const content_folders& content, sprite s, std::vector<std::string>& faults, int longest_side = any_side);
std::optional<sprite_pictures> read_pictures(const content_folders& content, sprite s, int longest_side = any_side);   // tells the faults in the log, once

bool write_picture(const std::string& file, int width, int height, const std::vector<std::uint32_t>& rgba);
