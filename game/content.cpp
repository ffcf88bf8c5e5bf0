#include "game/content.h"

#include "engine/art/catalogue.h"
#include "game/world/inspectables/item_table.h"

std::vector<std::string> read_content(const std::string& folder) {
    std::vector<std::string> faults = read_manifests(folder);
    for (std::string& fault : read_items(folder)) faults.push_back(std::move(fault));
    return faults;
}
