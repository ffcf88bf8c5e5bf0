#include "game/mindsurf/needs.h"

#include "game/mindsurf/system.h"
#include "game/shell/helpers.h"
#include "game/shell/language.h"
#include "game/shell/settings.h"
#include "game/shell/text.h"

void draw_needs(const surf_run& run) {
    constexpr int title = 58, any_will_do = 59, spanish = 4;
    constexpr double bullets[]{440, 1060}, labels[]{650, 1270}, marks[]{860, 1480}, y = 326;
    const double size = in_chinese() ? 1.8 : 1, narrow = settings.menupoints[option::language] == spanish ? .8 : 1;

    canvas.colour(rgb(0x14, 0x1b, 0x1d));           // some minds are bright behind it, some are dark
    canvas.alpha(.75);
    canvas.rectangle(340, 130, 1570, 400);
    canvas.alpha(1);
    canvas.colour(pale_color);
    canvas.font(fonts.fontmelohuge);
    canvas.align(across::centre, down::top);
    write_level(950, 187, uitext[title], size, size);
    for (int i : {0, 1}) {
        const surf_level::need& n = run.start.level.needs[i];
        scr_tinting(n.farbe);
        if (settings.cbmode) canvas.sprite(spr_cbmode, n.farbe - 1, bullets[i], y);
        else canvas.sprite(spr_brainbullet, 0, bullets[i], y);
        canvas.no_shader();
        write_level(labels[i], 333, uitext[n.bullet_level ? any_will_do + n.bullet_level - 2 : any_will_do], narrow * size, size);
    }
    canvas.colour(white);
    if (run.level < judged_at) return;

    constexpr int straightens = 20;                     // frames
    const int beat = run.clock.cyclelenght, since = (run.level - judged_at - 1) * (beat + 1) + beat - run.clock.cycle;
    const double leans = -.5 * std::max(straightens - since, 0);
    for (int i : {0, 1}) canvas.sprite(spr_nbs_reqlvl, !run.req[i], marks[i], y, {.angle = leans});
}
