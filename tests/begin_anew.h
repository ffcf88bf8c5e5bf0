// Every test begins as the game does: nothing on the stage, nothing heard, no key down, an empty record, and a mouse. Whoever tries
// several cases calls this between them.
#pragma once

void begin_anew();
