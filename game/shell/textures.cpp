#include "game/shell/textures.h"

namespace {

group_names needed;        // by the room that is being entered
group_names resident;      // asked for by some room, and not let go since
group_names preloaded;     // ahead of any room

bool among(const group_names& names, std::string_view group) { return std::find(names.begin(), names.end(), group) != names.end(); }

bool scr_check_texture_list_is_ready_to_use(std::string_view group) { return art.status(group) == group_status::ready; }

// From what rooms had, only these stay, and what isn't theirs alone.
void scr_flush_textures(const room_textures& needs) {
    std::erase_if(resident, [&](std::string_view group) {
        const stay how_long = stay_of(group);
        if (how_long == stay::always || (how_long == stay::in_minds && !needs.leaves_minds) || among(needs.groups, group)) return false;
        art.unload(group);
        return true;
    });
}

void scr_flush_textures_preloaded() {
    for (std::string_view group : std::exchange(preloaded, {}))
        if (!among(resident, group) && !among(needed, group)) art.unload(group);
}

void scr_texture_load(std::string_view group) {
    std::erase(preloaded, group);
    if (!among(resident, group)) resident.push_back(group);
    art.load(group);
}

}  // namespace

void scr_texture_initialization() { art.stand_by(spr_textbox); }

void scr_texture_loading(room target) {
    const room_textures needs = textures_of(target);
    needed = needs.groups;
    if (!needs.keeps_all) scr_flush_textures(needs);
    if (needs.drops_preloaded) scr_flush_textures_preloaded();
    for (std::string_view group : needed) scr_texture_load(group);
}

group_names missing_textures() {
    group_names missing = needed;
    std::erase_if(missing, scr_check_texture_list_is_ready_to_use);
    for (std::string_view group : missing) art.load(group);   // should it have got lost on its way
    return missing;
}

void scr_texture_preload(const group_names& groups) {
    for (std::string_view group : groups) {
        if (scr_check_texture_list_is_ready_to_use(group)) continue;
        if (!among(preloaded, group)) preloaded.push_back(group);
        art.load(group);
    }
}

bool preloaded_textures_ready() {
    return std::all_of(preloaded.begin(), preloaded.end(), scr_check_texture_list_is_ready_to_use);
}
