#include "game/tools/arrest_menu.h"

#include "game/dialogue/dialoge.h"
#include "game/dialogue/figures.h"
#include "game/shell/cover.h"
#include "game/shell/input_actions.h"
#include "game/shell/language.h"
#include "game/shell/room_control.h"
#include "game/shell/text.h"
#include "game/state/state.h"
#include "game/tools/clock.h"
#include "game/tools/scene_answers.h"

namespace {

const kind_entry<obj_arrestmenu> arrestmenu{"obj_arrestmenu", {{"pick", &obj_arrestmenu::pick}, {"open", &obj_arrestmenu::open}}};

struct suspect { person_code who; int portrait, name; };        // a frame of spr_ui_arrest_menu; in uitext
constexpr std::array<suspect, obj_arrestmenu::cards - 1> suspects{{
    {adam, 2, 43}, {olivia, 3, 44}, {zozi, 4, 45}, {eliot, 6, 46}, {reuben, 7, 47}, {josh, 8, 48}, {robin, 9, 49},
    {paul, 10, 50}, {benji, 11, 51}, {alex, 12, 52}, {zach, 14, 53}, {ken, 15, 54}, {sean, 16, 55}}};

const suspect* suspect_on(int card) { return card >= 1 && card < obj_arrestmenu::back_card ? &suspects[card - 1] : nullptr; }

bool may_be_arrested(const suspect& s) {
    const bool murdered = s.who == sean && state.knowledge[sean_found_dead];
    return state.person(s.who).acquaintance() > acquaintance::none && state.currentlyincell != s.who && !murdered;
}
bool can_be_arrested(int card) {
    const suspect* s = suspect_on(card);
    return s && may_be_arrested(*s);
}

// Two of them changed their looks; the card shows how the detective first saw them.
int portrait_of(const suspect& s) {
    const bool other_look = (s.who == zozi && !state.knowledge[met_zozi_with_glasses]) || (s.who == alex && state.knowledge[met_alex_in_towel]);
    return s.portrait + other_look;
}

constexpr int in_a_row = 7;
struct spot { double x, y; };
constexpr spot centre_of(int card) { return {315 + 215. * ((card - 1) % in_a_row), card > in_a_row ? 920. : 620.}; }

constexpr int dark = rgb(38, 38, 38), pale = rgb(0xb5, 0xd2, 0xcd), grey = rgb(0x85, 0x9a, 0x96);

}  // namespace

void obj_arrestmenu::create() {
    depth = 0;                                  // over the place, below the clock
    hears.begin();
    if (session.input_state == pad_mode) pick = 1;
}

// --- choosing ----------------------------------------------------------------------------------------------------------

void obj_arrestmenu::step() {
    if (!open) {
        if (state.currentlyarresting == nobody) stage.destroy(*this);       // he thinks better of it
        return;
    }
    point();
    if (can_be_arrested(pick)) preview_price(obj_ui_timer::all_that_is_left);
    else preview_nothing();
    if (!room_takes_clicks()) return;
    if (backed_out()) return go_back();
    if (scr_input_check_action(action::confirm)) use_action(action::confirm), choose();
}

int obj_arrestmenu::card_under_pointer() const {
    constexpr double half_width = 113, half_height = 161;
    for (int card = 1; card <= cards; ++card) {
        const spot at = centre_of(card);
        if (std::abs(stage.pointer_x - x - at.x) < half_width && std::abs(stage.pointer_y - y - at.y) < half_height) return card;
    }
    return 0;
}

void obj_arrestmenu::point() {
    const int before = pick;
    hears.listen();
    if (hears.by_pointer) pick = card_under_pointer();
    const bool arrows = hears.left || hears.right || hears.up || hears.down;
    if (!pick) pick = arrows || session.input_state == pad_mode;
    else if (hears.up && pick > in_a_row) pick -= in_a_row;
    else if (hears.down && pick <= in_a_row) pick += in_a_row;
    else if (hears.left && pick % in_a_row != 1) --pick;
    else if (hears.right && pick % in_a_row != 0) ++pick;
    if (pick != before && pick) audio.stop(sound_ui_side), audio.play(sound_ui_side, 9);
}

void obj_arrestmenu::choose() {
    if (pick == back_card) return go_back();
    if (!can_be_arrested(pick)) return;
    state.currentlyarresting = suspect_on(pick)->who;
    audio.play(sound_ui_forward, 5);
    preview_nothing();
    open = 0;
    end_scene_wait();
}

void obj_arrestmenu::go_back() {
    constexpr int thinks_better_of_it = 15;
    audio.play(sound_resume, 5);
    preview_nothing();
    set_figures("obj_emilia_street", "highlight", 0);
    if (auto* d = stage.first<obj_dialoge>()) go_on_at(*d, thinks_better_of_it);
    stage.destroy(*this);
}

// --- the picture -------------------------------------------------------------------------------------------------------

void obj_arrestmenu::draw_end() {
    canvas.align(across::centre, down::top);
    if (!open) return draw_card(pick, x + 690, y + 390, true);
    cover_view(dark, .7);
    canvas.font(fonts.fontmelobig);
    canvas.colour(pale);
    write_level(x + 960, y + 320, uitext[57], title_scale(), title_scale());
    for (int card = 1; card <= cards; ++card) draw_card(card, x + centre_of(card).x, y + centre_of(card).y, card == pick);
    canvas.colour(white);
}

void obj_arrestmenu::draw_card(int card, double cx, double cy, bool lit) const {
    constexpr int back = 0, blank = 1;
    constexpr double rises = 10, room_for_price = 122, room_for_name = 180;
    const suspect* s = suspect_on(card);
    const bool known = s && may_be_arrested(*s);
    if (lit) cy -= rises;
    canvas.sprite(lit ? spr_ui_arrest_menu_mo : spr_ui_arrest_menu, known ? portrait_of(*s) : s ? blank : back, cx, cy);
    if (s && !known) return;

    const std::string& name = uitext[s ? s->name : 56];
    canvas.font(fonts.fontmain);
    canvas.colour(lit ? pale : grey);
    const double fits = squeeze(name, room_for_name);
    write_level(cx, cy + 100, name, fits, fits);
    if (!s) return;
    canvas.font(fonts.fontsmall);
    canvas.colour(dark);
    const double small = squeeze(uitext[42], room_for_price);
    write_level(cx + 4, cy - 93, uitext[42], small, small);
}
