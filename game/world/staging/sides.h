// Which way somebody faces when a room is entered.
#pragma once

enum class turned { left = -1, as_placed = 0, right = 1 };
