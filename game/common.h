// What almost every file of the game uses: the engine's services and the names of the content.
#pragma once

#include "engine/art/art.h"
#include "engine/draw/canvas.h"
#include "engine/input/controls.h"
#include "engine/log.h"
#include "engine/machine.h"
#include "engine/random.h"
#include "engine/sound/audio.h"
#include "engine/stage/particles.h"
#include "engine/stage/stage.h"

#include "content/rooms.h"
#include "content/sounds.h"
#include "content/sprites.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <string>
#include <string_view>
#include <vector>
