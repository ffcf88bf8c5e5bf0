// A scene that a save has put back has to go on, whatever the save said: else its place begins again.
#pragma once

void watch_restored_scene();
