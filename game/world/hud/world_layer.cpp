// Light and dark over the world: the street's drifting lights, the curtain before a murder, the dark around what the detective
// looks at; and what a choice is about.
#include "game/dialogue/dialoge.h"
#include "game/dialogue/figures.h"
#include "game/shell/language.h"
#include "game/shell/screen.h"
#include "game/shell/settings.h"
#include "game/shell/text.h"
#include "game/state/state.h"
#include "game/tools/answers.h"
#include "game/tools/confirmcheck.h"
#include "game/world/characters/npc.h"
#include "game/world/characters/partner.h"
#include "game/world/characters/person_menu.h"
#include "game/world/characters/quorvin.h"
#include "game/world/hud/enddraw.h"
#include "game/world/staging/roombuild.h"

namespace {

constexpr double dark = .3;                     // so much of the light is left
constexpr int title_red = rgb(0xd8, 0x40, 0x4e);

double his_x() { return stage.read<obj_quorvin>(&obj_quorvin::x, 0); }

std::string name_of(int look) {
    constexpr std::array<int, person_count> names{54, 55, 45, 46, 50, 49, 43, 51, 52, 53, 47, 44, 48};        // by person_code
    const person_code who = person_of_look(look);
    if (who == nobody) return "";
    person_record& record = state.person(who);
    const bool keeps_to_himself = who == adam || who == reuben || who == sean;
    const bool has_said_it = state.sean_in_lobby() != sean_in_lobby::not_yet;
    const bool known = record.questioned() || (who == sean && (record.acquaintance() == acquaintance::met || has_said_it));
    return keeps_to_himself && !known ? " ? ? ? " : uitext[names[who]];
}

void write_title(double x, const std::string& text) {
    canvas.font(fonts.fontmelobig);
    canvas.align(across::centre, down::top);
    canvas.colour(title_red);
    write_level(x, canvas.view_y() + 185, text);
    canvas.colour(white);
}

}  // namespace

void obj_enddraw::draw_street_lights() {
    if (stage.current_room() != room_street) return;
    constexpr double faint = .04;
    canvas.blending(blend::add);
    canvas.sprite(spr_blend2, 0, canvas.view_x() + view_width() / 2, canvas.view_y() + 540,
                  {.xscale = view_width() / 1920, .alpha = faint});
    canvas.tiled(spr_blend1, 0, 1.5 * canvas.view_x() + 960 + ++street_drift, 0, {.alpha = faint});
    canvas.blending(blend::normal);
}

// It hides the place of a murder until he walks up to it: then it slides away, faster than he walks.
void obj_enddraw::draw_curtain() {
    if (!curtain) return;
    constexpr double width = 1000;
    if (curtain == 1) {                            // the body lies at the left end of the room
        const double slides = std::min(width, 2 * (his_x() - 400));
        return canvas.sprite(spr_crime_curtain, 0, canvas.view_x() - width + slides, 0);
    }
    // On the street it hangs 960 to the right of where he is when it begins to go along with him.
    const double goes_along = curtain == 2 ? 14398 : 4435, opens = curtain == 2 ? 15616 : 5783;
    const double slides = std::clamp(2.5 * (his_x() - opens), 0., width);
    const double hangs = his_x() < goes_along ? goes_along + 960 : canvas.view_x() + 1920 + scr_get_horizontal_screen_padding();
    const double x = hangs + slides;
    canvas.sprite(spr_crime_curtain, 0, x, 0, {.xscale = -1});
    canvas.colour(rgb(0x1b, 0x1b, 0x1b));
    canvas.rectangle(x, 0, x + view_width(), 1080);
    canvas.colour(white);
}

// --- the dark ---------------------------------------------------------------------------------------------------------------------------

// It points to the side that he faces, and never steeply.
void obj_enddraw::point_cone() {
    constexpr double steepest = 65;
    const auto* he = stage.first<obj_quorvin>();
    if (!he) return;
    const double straight = he->dir == 1 ? 0 : 180;
    double off = std::remainder(he->angle - straight, 360);                 // counter-clockwise from straight ahead
    if (std::abs(off) > 180 - steepest) off = std::copysign(180, off) - off;    // behind him: the same to the front
    spot = straight + std::clamp(off, -steepest, steepest);
    if (spot < 0) spot += 360;
}

void obj_enddraw::draw_darkness() {
    const auto* he = stage.first<obj_quorvin>();
    if (!he) return;
    const double light_left = dark + he->s_alph;
    if (stuff_request) {
        const instance* she = stage.current_room() == room_policestation ? first_figure("obj_dadar_ps") : stage.first<obj_dadar>();
        if (she) cut_light(spr_spotlight, she->x, she->y, dark, {.xscale = .8, .yscale = .8});
    } else if (!state.inspect.free()) {
        const double fades = stage.read<obj_roombuild>(&obj_roombuild::fadeout, 0);
        cut_light(spr_spotlight, state.ci_x, state.ci_y, light_left, {.xscale = state.itemsize, .yscale = state.itemsize, .alpha = 1 - fades});
    } else if (he->inspection) {
        point_cone();
        cut_light(spr_visioncone, he->x, he->eye_y(), light_left, {.angle = spot + 180});
    }
}

// The shape keeps its light, all else keeps only a part.
void obj_enddraw::cut_light(sprite shape, double at_x, double at_y, double light_left, const look& how) {
    if (light_left > .999) return;
    const int w = static_cast<int>(view_width()), h = static_cast<int>(view_height());
    if (canvas.surface_size(surf) != std::pair{w, h}) canvas.free(surf), surf = canvas.make_surface(w, h);
    canvas.onto(surf);
    canvas.clear(white);
    canvas.sprite(shape, 0, at_x - canvas.view_x(), at_y - canvas.view_y(), how);
    canvas.colour(black);
    canvas.alpha(light_left);
    canvas.rectangle(0, 0, w, h);
    canvas.colour(white);
    canvas.alpha(1);
    canvas.back();
    canvas.blending(blend::subtract);
    canvas.draw(surf, canvas.view_x(), canvas.view_y());
    canvas.blending(blend::normal);
}

// --- what is chosen -----------------------------------------------------------------------------------------------------------------------

void obj_enddraw::write_choice() const {
    if (!personclick || !pc_pick) return;
    constexpr int before_talk = 375;
    write_title(canvas.view_x() + view_width() / 2, uitext[before_talk + pc_pick] + between_words() + name_of(pc_char));
}

// People tell it in their own menus.
void obj_enddraw::rate_animal_mind() const {
    const auto* question = stage.first<obj_confirmcheck>();
    if (!question) return;
    constexpr int black_cat = 375;
    const int scene = scene_playing();
    if (scene != black_cat && scene != 602 && scene != 603 && scene != 729) return;
    session.difficulty = 0;
    if (scene == black_cat) write_title(canvas.view_x() + view_width() / 2 - 10, uitext[379]);
    if (settings.nobsmode) return;
    const mind_strength cat{{&game_state::farbe1level, &game_state::farbe2level, &game_state::farbe3level}, 9, 12, 14},
                        coop{{&game_state::farbe1level, &game_state::farbe3level, &game_state::farbe4level}, 7, 9, 12};
    constexpr double rim = 66, wide = 440, high = 230;              // around its words
    double x = canvas.view_x() + view_width() / 2 + 250;
    const double y = canvas.view_y() + 400;
    for (const box& is_read : {plate_at({question->x, question->y}), stage.read<obj_dialoge>(&obj_dialoge::bubble, box{})})
        if (is_read.overlaps({x - rim, y, x + wide, y + high})) x = is_read.right + rim;
    draw_difficulty(scene == black_cat ? cat : coop, x, y, in_chinese() ? 10 : -16);
}
