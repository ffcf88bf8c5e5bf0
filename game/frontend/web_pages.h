// Pages of the publisher: "privacy", "store". Their addresses stand in content/platform/web_pages.json.
#pragma once

#include <string_view>

bool has_web_page(std::string_view name);    // somebody has written its address there
void open_web_page(std::string_view name);   // in the browser
