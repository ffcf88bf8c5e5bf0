// Looks through the pictures and sounds that lie in the content's own folder: can each be used for what it is called?
#pragma once

#include <string>
#include <vector>

std::vector<std::string> check_own_files(const std::string& content_folder);
