#include "game/frontend/web_pages.h"

#include "engine/art/catalogue.h"
#include "engine/store/json.h"
#include "game/common.h"

#include <fstream>
#include <iterator>

void open_web_page(std::string_view name) {
    const std::string file = content_folder() + "/platform/web_pages.json";
    std::ifstream in(file);
    const flat_record pages = read_record(std::string(std::istreambuf_iterator<char>(in), {})).value_or(flat_record{});
    const auto found = pages.find(name);
    const auto* address = found == pages.end() ? nullptr : std::get_if<std::string>(&found->second);
    if (address) machine.pages_to_open.push_back(*address);
    else log_line(file + ": there is no page called " + std::string(name));
}
