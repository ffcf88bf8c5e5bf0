// What a yes or a no means to the scene that asked, beyond going on after the question.
#pragma once

struct obj_dialoge;

void answer_yes(obj_dialoge& d);
void answer_no(obj_dialoge& d);

// The step that waited for the answer counts as done, and so does an action at this one, unless it's pinned.
void go_on_at(obj_dialoge& d, int step);
