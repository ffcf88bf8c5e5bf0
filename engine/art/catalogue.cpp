#include "engine/art/catalogue.h"

#include "engine/rows.h"

#include <algorithm>
#include <filesystem>
#include <map>
#include <set>

namespace fs = std::filesystem;

namespace {
template <class Facts> struct shelf {
    std::vector<Facts> all;
    std::map<std::string, int, std::less<>> index;

    void name(const std::vector<const char*>& names) {
        all.assign(names.size(), {});
        index.clear();
        for (int i = 0; i < static_cast<int>(names.size()); ++i) all[i].name = names[i], index[names[i]] = i;
    }
    int find(std::string_view name) const {
        auto found = index.find(name);
        return found == index.end() ? -1 : found->second;
    }
};
struct room_facts { std::string name; };

shelf<sprite_facts> sprites;
shelf<sound_facts> sounds;
shelf<room_facts> rooms;
std::set<std::string, std::less<>> groups;
std::string folder;

// As many whole numbers as are wanted, parted by `between`.
bool read_numbers(const std::string& from, char between, std::initializer_list<double*> into) {
    const auto parts = cells_of(from, between);
    if (parts.size() != into.size()) return false;
    auto part = parts.begin();
    for (double* d : into) {
        const auto n = number_in<int>(*part++);
        if (!n) return false;
        *d = *n;
    }
    return true;
}

void read_sprite(const std::vector<std::string>& row) {
    if (row.size() < 6) throw wrong_row{"a row has name, frames, size, origin, mask and group"};
    int i = sprites.find(row[0]);
    if (i < 0) throw wrong_row{row[0] + " is not built in: build again"};
    sprite_facts& f = sprites.all[i];
    double frames = 0, w = 0, h = 0, ox = 0, oy = 0;
    if (!read_numbers(row[1], ',', {&frames}) || frames < 1 || frames > 9999)
        throw wrong_row{row[0] + ": frames is a whole number from 1 to 9999"};
    if (!read_numbers(row[2], 'x', {&w, &h}) || w < 1 || h < 1) throw wrong_row{row[0] + ": size is WIDTHxHEIGHT"};
    if (!read_numbers(row[3], ',', {&ox, &oy})) throw wrong_row{row[0] + ": origin is X,Y"};
    f.frames = int(frames), f.width = int(w), f.height = int(h), f.origin_x = int(ox), f.origin_y = int(oy);
    f.mask = {0, 0, w, h};
    if (row[4] != "-" && !read_numbers(row[4], ',', {&f.mask.left, &f.mask.top, &f.mask.right, &f.mask.bottom}))
        throw wrong_row{row[0] + ": mask is - or LEFT,TOP,RIGHT,BOTTOM"};
    f.group = row[5] == "-" ? "" : row[5];
    if (!f.group.empty()) groups.insert(f.group);
}

void read_sound(const std::vector<std::string>& row) {
    if (row.size() < 5) throw wrong_row{"a row has name, kind, seconds, loop and group"};
    int i = sounds.find(row[0]);
    if (i < 0) throw wrong_row{row[0] + " is not built in: build again"};
    sound_facts& f = sounds.all[i];
    f.kind = row[1], f.loop = row[3] == "yes", f.group = row[4];
    const double seconds = number_in<double>(row[2]).value_or(0);
    f.seconds = seconds > 0 ? seconds : 1;
    if (seconds <= 0) throw wrong_row{row[0] + ": seconds is a number above 0"};
}

const sprite_facts no_sprite;
const sound_facts no_sound;
}  // namespace

void name_content(std::vector<const char*> sprite_names, std::vector<const char*> sound_names, std::vector<const char*> room_names) {
    sprites.name(sprite_names), sounds.name(sound_names), rooms.name(room_names);
}

std::vector<std::string> read_manifests(const std::string& content) {
    folder = content;
    groups.clear();
    std::vector<std::string> faults;
    std::error_code none;
    std::vector<fs::path> tables;
    for (auto& entry : fs::directory_iterator(fs::path(content) / "art", none))
        if (entry.path().extension() == ".tsv") tables.push_back(entry.path());
    std::sort(tables.begin(), tables.end());
    if (tables.empty()) faults.push_back(content + "/art: no manifest there");
    std::set<std::string> names;
    const auto read_once = [&](void (*read)(const std::vector<std::string>&)) {
        return [&names, read](const std::vector<std::string>& cells, int) {
            if (!names.insert(cells[0]).second) throw wrong_row{cells[0] + " is there twice"};
            read(cells);
        };
    };
    for (const fs::path& t : tables) read_table(t, faults, read_once(read_sprite));
    read_table(content + "/sound/sounds.tsv", faults, read_once(read_sound));
    return faults;
}

const sprite_facts& facts(sprite s) { return s && s.index < sprite_count() ? sprites.all[s.index] : no_sprite; }
const sound_facts& facts(sound s) { return s && s.index < sound_count() ? sounds.all[s.index] : no_sound; }
int sprite_count() { return static_cast<int>(sprites.all.size()); }
int sound_count() { return static_cast<int>(sounds.all.size()); }
int room_count() { return static_cast<int>(rooms.all.size()); }
bool group_known(std::string_view group) { return groups.contains(group); }
const std::string& content_folder() { return folder; }

std::vector<sprite> sprites_of_group(std::string_view group) {
    std::vector<sprite> found;
    for (int i = 0; i < sprite_count(); ++i)
        if (sprites.all[i].group == group) found.push_back({i});
    return found;
}

std::string_view sprite::name() const { return facts(*this).name; }
int sprite::frames() const { return facts(*this).frames; }
int sprite::width() const { return facts(*this).width; }
int sprite::height() const { return facts(*this).height; }
std::string_view sound::name() const { return facts(*this).name; }
double sound::seconds() const { return facts(*this).seconds; }
std::string_view room::name() const { return index >= 0 && index < room_count() ? std::string_view(rooms.all[index].name) : ""; }

sprite sprite_named(std::string_view name) { return {sprites.find(name)}; }
sound sound_named(std::string_view name) { return {sounds.find(name)}; }
room room_named(std::string_view name) { return {rooms.find(name)}; }
