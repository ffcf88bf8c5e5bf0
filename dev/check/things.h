// Looks through the things to look at (content/things.tsv): has each its scene, its picture, its place in a room, and a flag of its own?
#pragma once

#include <string>
#include <vector>

std::vector<std::string> check_things(const std::string& content_folder);       // after the scenes were read
