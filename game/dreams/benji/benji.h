// In Benji's uncertainty the light changes its colour, and everybody's with it.
#pragma once

bool light_is_pink();                   // or blue
