// The pause menu, which game/frontend/options.h draws. The room sleeps and its sounds stand still until the player comes back.
#pragma once

void open_pause_menu();
