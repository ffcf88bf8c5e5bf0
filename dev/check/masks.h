// Compares where a thing answers the pointer with where its picture lights up then.
#pragma once

#include <string>
#include <vector>

std::vector<std::string> check_masks(const std::string& content_folder);      // with its own pictures, or the stand-ins for them
