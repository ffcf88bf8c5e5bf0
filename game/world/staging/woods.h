// Who waits at the cliffs when he comes there: whoever explores the woods is led to him.
#pragma once

#include "game/state/people.h"

person_code who_waits_at_cliffs();
