// Where things of the exploration screen stand, for its own files.
#pragma once

#include "game/world/hud/enddraw.h"

struct spot_in_view { double x, y; };

spot_in_view bag_button();
obj_enddraw::button button_under_pointer();       // of the corners; none with a pad
