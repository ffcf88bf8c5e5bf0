#include "engine/art/art.h"

art_groups art;

group_status art_groups::status(std::string_view group) const { return device ? device->status(group) : group_status::ready; }
void art_groups::load(std::string_view group) { if (device) device->load(group); }
void art_groups::unload(std::string_view group) { if (device) device->unload(group); }
