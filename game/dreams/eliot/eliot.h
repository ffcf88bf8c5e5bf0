// What the fire in Eliot's truth lights: it and those who sit by it flicker in one rhythm.
#pragma once

int frame_by_the_fire();                // of three
