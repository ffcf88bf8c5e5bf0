// Looks through content/rides/: what a ride says must fit together, or heads jump and mouths move in silence.
#pragma once

#include <string>
#include <vector>

std::vector<std::string> check_rides(const std::string& folder);
