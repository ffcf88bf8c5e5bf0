#include "game/frontend/web_pages.h"

#include "engine/art/catalogue.h"
#include "engine/rows.h"
#include "engine/store/json.h"
#include "game/common.h"

static std::string address_of(std::string_view name) {
    const std::string text = read_text(content_folder() + "/platform/web_pages.json").value_or("");
    const flat_record pages = read_record(text).value_or(flat_record{});
    const auto found = pages.find(name);
    const auto* address = found == pages.end() ? nullptr : std::get_if<std::string>(&found->second);
    return address ? *address : "";
}

bool has_web_page(std::string_view name) { return !address_of(name).empty(); }

void open_web_page(std::string_view name) {
    if (const std::string address = address_of(name); !address.empty()) machine.pages_to_open.push_back(address);
    else log_line("There is no page called " + std::string(name));
}
