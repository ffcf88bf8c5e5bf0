// Motes that rise in deep water and light up on their way: three kinds, of which the first is rare. Their system is
// session.underwater_sys.
#pragma once

#include "game/common.h"

using mote_types = std::array<particle_type_ref, 3>;        // may be changed while they rise

mote_types let_motes_rise(double depth, sprite look);
