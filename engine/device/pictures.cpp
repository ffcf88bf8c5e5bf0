#include "engine/device/pictures.h"

#include "engine/art/catalogue.h"
#include "engine/log.h"

#include <stb/stb_image.h>
#include <stb/stb_image_resize.h>
#include <stb/stb_image_write.h>

#include <algorithm>
#include <filesystem>
#include <fstream>
#include <memory>

namespace {

struct strip_file {
    std::string path, frames;                // the frames' list may be missing
    double scale = 1;
};

std::optional<strip_file> find_strip(const content_folders& content, const std::string& name) {
    std::error_code none;
    for (const std::string& folder : {content.own, content.standins}) {
        std::string start = folder + "/art/" + name;
        if (std::filesystem::exists(start + ".png", none)) return strip_file{start + ".png", start + ".frames", 1};
        if (std::filesystem::exists(start + "@half.png", none))
            return strip_file{start + "@half.png", start + ".frames", .5};
    }
    return {};
}

std::uint32_t with_alpha(std::uint32_t rgba) {
    const std::uint32_t a = rgba >> 24;
    if (a == 255) return rgba;
    auto part = [&](int shift) { return ((rgba >> shift & 255) * a + 127) / 255 << shift; };
    return a << 24 | part(16) | part(8) | part(0);
}

// The smallest part of a cell that holds all that can be seen, with an empty texel around it that keeps its rim soft.
struct part { int left, top, right, bottom; };
part seen_part(const std::uint32_t* cell, int row, int width, int height) {
    part p{width, height, 0, 0};
    for (int y = 0; y < height; ++y) {
        const std::uint32_t* line = cell + std::ptrdiff_t(y) * row;
        int first = 0, last = width;
        while (first < width && !(line[first] >> 24)) ++first;
        if (first == width) continue;
        while (!(line[last - 1] >> 24)) --last;
        p = {std::min(p.left, first), std::min(p.top, y), std::max(p.right, last), y + 1};
    }
    if (!p.right) return {0, 0, 0, 0};
    return {std::max(0, p.left - 1), std::max(0, p.top - 1), std::min(width, p.right + 1),
            std::min(height, p.bottom + 1)};
}

kept_picture cut(const std::uint32_t* cell, int row, const part& p) {
    kept_picture picture(p.right - p.left, p.bottom - p.top);
    for (int y = p.top; y < p.bottom; ++y) {
        const std::uint32_t* line = cell + std::ptrdiff_t(y) * row;
        for (int x = p.left; x < p.right; ++x) picture.add(with_alpha(line[x]));
    }
    picture.finish();
    return picture;
}

// Which cell of the strip each frame shows: as the list says, else one after the other.
std::vector<int> shown_cells(const strip_file& file, int frames, int cells, std::vector<std::string>& faults) {
    std::vector<int> shown;
    if (std::ifstream list(file.frames); list) {
        for (int cell; list >> cell;) shown.push_back(cell);
        bool sound = static_cast<int>(shown.size()) == frames &&
                     std::all_of(shown.begin(), shown.end(), [&](int c) { return c >= 0 && c < cells; });
        if (sound) return shown;
        faults.push_back(file.frames + ": is not a picture's number for each of " + std::to_string(frames) + " frames");
        shown.clear();
    }
    if (cells < frames)
        faults.push_back(file.path + ": has " + std::to_string(cells) + " pictures for " + std::to_string(frames) + " frames");
    for (int i = 0; i < frames; ++i) shown.push_back(i % cells);
    return shown;
}

}  // namespace

// Fewer than three equal texels in a row are not worth a run.
void kept_picture::add(std::uint32_t texel) {
    if (repeats && texel == last) {
        ++repeats;
        return;
    }
    end_run();
    last = texel, repeats = 1;
}

void kept_picture::end_run() {
    if (repeats > 2) {
        runs.push_back(repeats << 1 | 1), runs.push_back(last);
        others = runs.size();
        return;
    }
    if (repeats && others == runs.size()) runs.push_back(0);
    for (; repeats; --repeats) runs.push_back(last), runs[others] += 2;
}

void kept_picture::finish() {
    end_run();
    repeats = 0;
    runs.shrink_to_fit();
}

void kept_picture::unpack(std::vector<std::uint32_t>& rgba) const {
    rgba.resize(std::size_t(width) * height);
    auto to = rgba.begin();
    for (auto run = runs.begin(); run != runs.end();) {
        const std::uint32_t length = *run >> 1;
        if (*run++ & 1) to = std::fill_n(to, length, *run++);
        else to = std::copy_n(run, length, to), run += length;
    }
}

std::optional<sprite_pictures> read_pictures(const content_folders& content, sprite s, int longest_side) {
    std::vector<std::string> faults;
    auto found = read_pictures(content, s, faults, longest_side);
    for (const std::string& fault : faults) log_once(fault);
    return found;
}

std::optional<sprite_pictures> read_pictures(const content_folders& content, sprite s, std::vector<std::string>& faults, int longest_side) {
    const sprite_facts& f = facts(s);
    auto file = find_strip(content, f.name);
    if (!file) {
        faults.push_back("There is no picture " + f.name + ".png");
        return {};
    }
    int width = 0, height = 0, channels = 0;
    std::unique_ptr<unsigned char, void (*)(void*)> bytes(stbi_load(file->path.c_str(), &width, &height, &channels, 4),
                                                          stbi_image_free);
    if (!bytes) {
        faults.push_back(file->path + ": can't be read (" + stbi_failure_reason() + ")");
        return {};
    }
    sprite_pictures out;
    out.width = std::max(1, static_cast<int>(f.width * file->scale));
    out.height = std::max(1, static_cast<int>(f.height * file->scale));
    const int columns = width / out.width, rows = height / out.height;
    if (!columns || !rows) {
        faults.push_back(file->path + ": is " + std::to_string(width) + "x" + std::to_string(height) +
                 ", less than one frame of " + std::to_string(out.width) + "x" + std::to_string(out.height));
        return {};
    }

    const auto* all = reinterpret_cast<const std::uint32_t*>(bytes.get());
    std::vector<std::uint32_t> smaller;
    if (std::max(out.width, out.height) > longest_side) {
        const int w = std::min(out.width, longest_side), h = std::min(out.height, longest_side);
        smaller.resize(std::size_t(w) * columns * h * rows);
        stbir_resize_uint8_srgb(bytes.get(), out.width * columns, out.height * rows, width * 4, reinterpret_cast<unsigned char*>(smaller.data()),
                                w * columns, h * rows, 0, 4, 3, 0);          // of 4 bytes the last one is alpha
        all = smaller.data(), width = w * columns;
        out.width = w, out.height = h;
    }
    std::vector<std::optional<sprite_pictures::frame>> cut_cells(std::size_t(columns) * rows);
    for (int cell : shown_cells(*file, f.frames, columns * rows, faults)) {
        std::optional<sprite_pictures::frame>& place = cut_cells[cell];
        if (!place) {
            const std::uint32_t* start =
                all + std::ptrdiff_t(cell / columns) * out.height * width + std::ptrdiff_t(cell % columns) * out.width;
            const part seen = seen_part(start, width, out.width, out.height);
            place.emplace();
            if (seen.right) {
                kept_picture picture = cut(start, width, seen);
                auto same = std::find(out.pictures.begin(), out.pictures.end(), picture);
                *place = {static_cast<int>(same - out.pictures.begin()), seen.left, seen.top};
                if (same == out.pictures.end()) out.pictures.push_back(std::move(picture));
            }
        }
        out.frames.push_back(*place);
    }
    return out;
}

bool write_picture(const std::string& file, int width, int height, const std::vector<std::uint32_t>& rgba) {
    std::vector<unsigned char> rgb;
    rgb.reserve(rgba.size() * 3);
    for (std::uint32_t c : rgba)
        for (int shift : {0, 8, 16}) rgb.push_back(static_cast<unsigned char>(c >> shift));
    stbi_write_png_compression_level = 5, stbi_write_force_png_filter = 2;   // quick: a play takes many pictures
    return stbi_write_png(file.c_str(), width, height, 3, rgb.data(), width * 3) != 0;
}
