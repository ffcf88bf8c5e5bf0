#include "game/world/characters/talkable.h"

#include "game/dialogue/dialoge.h"
#include "game/shell/helpers.h"
#include "game/shell/input_actions.h"
#include "game/shell/room_control.h"
#include "game/state/state.h"
#include "game/world/characters/partner.h"
#include "game/world/characters/quorvin.h"
#include "game/world/characters/walk_to.h"
#include "game/world/hud/touch_buttons.h"
#include "game/world/navigation/hotspot.h"
#include "game/world/staging/roombuild.h"

static const kind_entry<obj_talkable> talkable{"obj_talkable", {{"highlight", &obj_talkable::highlight},
    {"locked", &obj_talkable::locked}, {"shadow", &obj_talkable::shadow}, {"inter_x", &obj_talkable::inter_x}}};

bool somebody_is_lit() {
    const auto all = stage.all<obj_talkable>();
    return std::any_of(all.begin(), all.end(), [](const obj_talkable* t) { return t->highlight == obj_talkable::lit; });
}

void obj_talkable::step() {
    if (stage.leaving()) return;
    const auto* he = stage.first<obj_quorvin>();
    const bool aimed = may_answer() && (!facts->waits_for_place || room_has_settled()) && aimed_at() && !pressed_on_a_button() && !gives_way();

    if (aimed && highlight == dark && !(facts->minds_others && somebody_is_lit())) {
        highlight = lit;
        audio.play(facts->heard_when_lit, 6);
    }
    if (!aimed && highlight == lit) highlight = dark;

    const bool he_listens = !facts->waits_for_control || (he && (he->control || he->mode == obj_quorvin::turning));
    if (highlight == lit && he_listens && room_takes_clicks() && clicked()) {
        use_action(action::confirm);
        audio.play(sound_ui_forward, 10);
        highlight = walks_over;
        state.inspect = kind_name();
        called();
        inter_x = spot();
        partner_stands_behind(inter_x, x);
        send_quorvin(inter_x);
    }
    if (highlight == walks_over && quorvin_arrived()) {
        highlight = turns_to_it;
        turn_quorvin_to(x);
    }
    if (highlight == turns_to_it && quorvin_turned()) {
        stop_quorvin();
        highlight = talks;
        talk();
    }
}

bool obj_talkable::may_answer() const {
    const auto* he = stage.first<obj_quorvin>();
    return he && !locked && highlight < walks_over && !he->inspection && state.inspect.free() && !state.wait;
}

bool obj_talkable::shines() const { return highlight == lit || (session.interactable_highlight && may_answer()); }

bool obj_talkable::he_faces_it() const {
    const auto* he = stage.first<obj_quorvin>();
    if (!he) return false;
    const reach& r = he->dir == -1 ? facts->at_its_right : facts->at_its_left;
    return he->x > x + r.from && he->x < x + r.to;
}

// As long as nothing else is before him, he means whoever he has just gone past; and in a dream, where there is nobody else, whoever
// is near.
bool obj_talkable::he_is_near() const {
    constexpr double just_past = 140;
    const double a_few_steps = state.dreams ? 300 : 0;
    const auto* he = stage.first<obj_quorvin>();
    if (!he) return false;
    if (he_faces_it()) return true;
    const double beyond = (he->x - x) * he->dir;
    if (beyond < -a_few_steps || beyond > just_past || obj_hotspot::one_is_before_him()) return false;
    const auto all = stage.all<obj_talkable>();
    return std::none_of(all.begin(), all.end(), [](const obj_talkable* t) { return t->may_answer() && t->he_faces_it(); });
}

// The nearest answers; whoever minds others, only when nobody else does.
bool obj_talkable::gives_way() const {
    const auto* he = stage.first<obj_quorvin>();
    if (!he || !he_points_by_standing()) return false;
    const auto away = [he](const obj_talkable& t) { return std::pair(std::abs(t.x - he->x), t.id()); };
    const auto all = stage.all<obj_talkable>();
    return std::any_of(all.begin(), all.end(), [&](const obj_talkable* t) {
        if (t == this || t->facts->minds_others || !t->may_answer() || !t->aimed_at()) return false;
        return facts->minds_others || away(*t) < away(*this);
    });
}

bool obj_talkable::aimed_at() const {
    return he_points_by_standing() ? he_is_near() : hit(stage.pointer_x, stage.pointer_y);
}

bool obj_talkable::clicked() const { return scr_input_check_action(action::confirm); }

double obj_talkable::spot() const {
    return x + (stage.read<obj_quorvin>(&obj_quorvin::x, x) > x ? facts->spot_right : facts->spot_left);
}

void obj_talkable::talk() {
    state.ci_x = x, state.ci_y = y + facts->focus_y;
    const int about = scene();
    if (about >= 0) return play_scene(about);
    state.inspect = 0;
    release_quorvin();
}

// Black figures, bright skies: what glows by daylight can be overlooked in a dream.
void obj_talkable::draw_outline() const {
    constexpr struct { double wide; int colour; } lines[] = {{8, quorvin_red_color}, {4, white}};
    canvas.shader("sh_outline");
    for (const auto& line : lines)
        for (int step = 0; step < 12; ++step) {
            const double angle = step * std::numbers::pi / 6;
            canvas.sprite(sprite_index, image_index, x + line.wide * std::cos(angle), y + line.wide * std::sin(angle),
                          {image_xscale, image_yscale, image_angle, line.colour, image_alpha});
        }
    canvas.no_shader();
}

void obj_talkable::draw() {
    const look ground{facts->shadow_size, facts->shadow_size, 0, white, image_alpha};
    if (shadow) canvas.sprite(spr_peopleshadow, 0, x + facts->shadow_x, y + facts->shadow_y, ground);
    if (shines() && state.dreams) draw_outline();
    draw_self();
    if (shines()) draw_glow();
    if (highlight == lit) draw_prompt();
}

void obj_talkable::draw_glow() const {
    canvas.blending(blend::add);
    const look soft{image_xscale, image_yscale, image_angle, image_blend, .22 * image_alpha};
    if (facts->glow) canvas.sprite(facts->glow, 0, x, y);
    else for (int i = 0; i < facts->glows; ++i) canvas.sprite(sprite_index, image_index, x, y, soft);
    canvas.blending(blend::normal);
}

void obj_talkable::draw_prompt() const {
    if (session.input_state != pad_mode) return;
    canvas.sprite(facts->prompt, session.input_gamepad == playstation_signs, x + facts->prompt_x, y + facts->prompt_y);
}
