#include "game/interrogation/presentation/screen.h"

#include "game/interrogation/presentation/parts.h"

void draw_interview(interview& i) {
    canvas.align(across::centre, down::top);
    draw_light_behind_thoughts(i);
    draw_line(i);
    draw_menu(i);
    draw_figures(i);
    draw_foreground(i);
    draw_caption(i);
    draw_announcement(i);
    draw_black_out(i);
}
