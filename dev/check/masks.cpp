#include "dev/check/masks.h"

#include "engine/art/catalogue.h"
#include "engine/device/pictures.h"
#include "engine/rows.h"

#include <algorithm>
#include <cmath>
#include <filesystem>

namespace {

namespace fs = std::filesystem;

// Ways out light up as a whole, things to look at by their second frame.
bool lights_up(const sprite_facts& f) {
    const bool has_mask = f.mask.left || f.mask.top || f.mask.right != f.width || f.mask.bottom != f.height;
    return f.frames > 1 && has_mask && (f.name.ends_with("_mo") || f.name.starts_with("spr_i_"));
}

// The part of its lit frame that is well seen, in pixels of the frame; empty when there is none.
box lit_part(const sprite_pictures& art, const sprite_facts& f) {
    constexpr std::uint32_t well_seen = 96;
    const sprite_pictures::frame& lit = art.frames[1];
    box part{double(f.width), double(f.height), 0, 0};
    if (lit.picture < 0) return part;
    const kept_picture& p = art.pictures[lit.picture];
    std::vector<std::uint32_t> texels;
    p.unpack(texels);
    const double scale = double(f.width) / art.width;
    for (int i = 0; i < static_cast<int>(texels.size()); ++i) {
        if (texels[i] >> 24 < well_seen) continue;
        const double x = (lit.left + i % p.width) * scale, y = (lit.top + i / p.width) * scale;
        part = {std::min(part.left, x), std::min(part.top, y), std::max(part.right, x + scale), std::max(part.bottom, y + scale)};
    }
    return part;
}

bool fits(const box& mask, const box& lit) {
    constexpr double rim = 20;                          // of soft light, or of a hand that is not quite on it
    return std::max({std::abs(mask.left - lit.left), std::abs(mask.top - lit.top), std::abs(mask.right - lit.right),
                     std::abs(mask.bottom - lit.bottom)}) <= rim;
}

std::string place_of(const std::string& content_folder, const std::string& name) {
    std::string place;
    std::vector<std::string> told_before;
    for (auto& file : fs::directory_iterator(content_folder + "/art"))
        if (file.path().extension() == ".tsv")
            read_table(file.path(), told_before, [&](const auto& cells, int row) {
                if (cells[0] == name) place = at_row(file.path(), row, "");
            });
    return place;
}

}  // namespace

std::vector<std::string> check_masks(const std::string& content_folder) {
    std::vector<std::string> faults;
    for (int i = 0; i < sprite_count(); ++i) {
        const sprite_facts& f = facts(sprite{i});
        if (!lights_up(f)) continue;
        if (f.name.starts_with("spr_i_") && !f.mask.contains(f.origin_x, f.origin_y))
            faults.push_back(place_of(content_folder, f.name) + f.name + "'s mask is not around its origin, where a pad's gaze comes to rest");
        std::vector<std::string> told_elsewhere;        // what is wrong with a picture; stand-ins may not be made yet
        const auto art = read_pictures({content_folder, content_folder + "/../build/standins"}, sprite{i}, told_elsewhere);
        if (!art) continue;
        const box lit = lit_part(*art, f);
        if (lit.left >= lit.right || fits(f.mask, lit)) continue;
        std::string should;
        for (double edge : {lit.left, lit.top, lit.right, lit.bottom}) should += (should.empty() ? "" : ",") + std::to_string(std::lround(edge));
        faults.push_back(place_of(content_folder, f.name) + f.name + " doesn't answer where it lights up: its mask should be " + should);
    }
    return faults;
}
