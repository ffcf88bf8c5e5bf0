// Everything in Sean's uncertainty bends to the wind.
#pragma once

double wind();                          // from 100, to the right, to -100
