// The way into the woods. He has to have heard what there is; then cards offer to explore, or to go straight where he knows the
// way, each with what it costs.
#include "game/shell/input_actions.h"
#include "game/shell/language.h"
#include "game/shell/loader.h"
#include "game/shell/room_control.h"
#include "game/shell/text.h"
#include "game/state/state.h"
#include "game/world/characters/partner.h"
#include "game/world/hud/strip.h"
#include "game/world/navigation/hotspot.h"
#include "game/world/navigation/woods.h"
#include "game/world/staging/outing.h"
#include "game/world/staging/places.h"
#include "game/world/staging/roombuild.h"
#include "game/world/staging/woods.h"

namespace {

// Whoever explores would only come out in the clearing, which has no more to show.
bool all_is_explored() {
    const bool knows_the_places = state.knowledge[way_to_treehouse] && state.knowledge[way_to_overlook];
    const bool clearing_is_done = state.visits_to_clearing() && state.clearing[1];
    return knows_the_places && clearing_is_done && !state.recent_encounter[encounter::coop] && who_waits_at_cliffs() == nobody;
}

constexpr hotspot_facts between_the_trees{.kind = "obj_woods_entry", .lit = SIGNS(woods_entry), .windows = {{{0, -200, 200}}},
                                          .minds_others = true, .depth = 299};

// --- the cards ---------------------------------------------------------------------------------------------------------

constexpr double cards_y = 318, card_half = 160;
constexpr double card_places[][4]{{0}, {-165, 165}, {-332, 0, 332}, {-493, -165, 165, 493}};     // by how many there are
constexpr box back_area{-50, 160, 50, 293};     // below them

namespace picture {                             // frames of spr_ui_woods
enum { opened = 5, card, card_lit, price_4, price_4_lit = 11, back = 14, back_lit, too_long, too_long_lit, first_way };
}

struct obj_woods_entry : obj_hotspot {
    enum { chooses = 2, hears_of_them = 4, leaves };    // its mode
    enum { none, first_card, back = 5 };

    int pick = none;                            // 1 to 4 a way, 5 back
    double popup = 0;                           // the panel opens

    obj_woods_entry() : obj_hotspot(between_the_trees) {}

    bool is_asking() const override { return mode == chooses || mode == leaves; }
    void create() override;
    void on_alarm(int which) override;
    void step() override;
    void draw() override;
    void draw_end() override;

protected:
    void lights_up() override { audio.play(pick_sound(), 5); }
    void activate() override;
    void act() override;

private:
    enum { leaves_street = 3 };                 // an alarm

    menu_pointing hears;
    std::vector<int> ways;                      // from left to right

    static sound pick_sound() { return ::pick({sound_inspect_mo2, sound_inspect_mo1}); }
    void open();
    void choose();
    int under_pointer() const;
    int by_arrows() const;
    void select(int what);
    void confirm();
    void draw_card(int way, double at) const;
};
const kind_entry<obj_woods_entry, obj_hotspot> woods_entry{"obj_woods_entry", {{"pick", &obj_woods_entry::pick}}};

void obj_woods_entry::create() {
    obj_hotspot::create();
    if (state.day == 0) stage.destroy(*this);
}

void obj_woods_entry::activate() {
    obj_hotspot::activate();
    partner_makes_way(x);
}

void obj_woods_entry::act() {
    if (state.topic[topic::woods]) return open();
    mode = hears_of_them;
    begin_scene(660, busy::story);
}

void obj_woods_entry::step() {
    obj_hotspot::step();
    if (stage.leaving()) return;
    if (mode == hears_of_them && state.inspect.free()) state.topic[topic::woods] ? open() : call_it_off();
    if (mode == chooses) choose();
}

void obj_woods_entry::open() {
    mode = chooses;
    visible = true;
    state.inspect = kind_name();
    stand_before_it();
    audio.play(sound_woodspopup, 5);
    popup = 0;
    ways.clear();
    for (int way = 0; way < static_cast<int>(std::size(woods_ways)); ++way)
        if (const auto told = woods_ways[way].told; !told || state.knowledge[*told]) ways.push_back(way);
    if (session.input_state == mouse_mode) pick = none;
    hears.begin();
}

// --- choosing ----------------------------------------------------------------------------------------------------------

void obj_woods_entry::choose() {
    hears.listen();
    if (session.input_state == pad_mode && pick == none) pick = first_card;
    if (hears.by_pointer) select(under_pointer());
    select(by_arrows());
    if (pick == none || pick == back) preview_nothing();
    else preview_price(woods_ways[pick - first_card].price);

    if (!room_takes_clicks()) return;
    if (backed_out()) return call_it_off();
    if (scr_input_check_action(action::confirm)) confirm();
}

int obj_woods_entry::under_pointer() const {
    const double px = stage.pointer_x - x, py = stage.pointer_y - cards_y;
    for (std::size_t i = 0; i < ways.size(); ++i)
        if (std::abs(px - card_places[ways.size() - 1][i]) < card_half + 6 && std::abs(py) < card_half) return first_card + ways[i];
    return back_area.contains(px, py) ? int(back) : int(none);
}

// At either end of the row it stays; below every card lies the way back.
int obj_woods_entry::by_arrows() const {
    const bool any = hears.left || hears.right || hears.up || hears.down;
    if (!any) return pick;
    if (pick == none) return first_card;
    if (hears.down) return back;
    if (pick == back) return hears.up ? int(first_card) : int(back);
    const auto here = std::find(ways.begin(), ways.end(), pick - first_card);
    if (hears.left && !hears.right && here != ways.begin()) return first_card + here[-1];
    if (hears.right && !hears.left && here + 1 != ways.end()) return first_card + here[1];
    return pick;
}

void obj_woods_entry::select(int what) {
    if (std::exchange(pick, what) != what && what != none) audio.play(sound_ui_side, 5);
}

void obj_woods_entry::confirm() {
    use_action(action::confirm);
    if (pick == none) return;
    if (pick == back) return call_it_off();
    audio.play(sound_ui_forward, 5);
    mode = leaves;
    visible = false;
    alarm[leaves_street] = 15;
    fade_out();
}

void obj_woods_entry::on_alarm(int which) {
    if (which != leaves_street) return obj_hotspot::on_alarm(which);
    session.woods_way = pick - first_card;
    state.inspect = 0, state.wait = 0;
    go_to_room(room_fasttravel);
}

// --- how it looks ------------------------------------------------------------------------------------------------------

void obj_woods_entry::draw() {
    if (mode != chooses) draw_self();
}

void obj_woods_entry::draw_end() {
    if (mode != chooses) return;
    popup = std::min<double>(popup + .5, picture::opened);
    canvas.sprite(spr_ui_woods, std::floor(popup), x, cards_y);
    canvas.align(across::centre, down::middle);
    for (std::size_t i = 0; i < ways.size(); ++i) draw_card(ways[i], x + card_places[ways.size() - 1][i]);
    canvas.sprite(spr_ui_woods, pick == back ? picture::back_lit : picture::back, x, cards_y);
    constexpr int nothing_new_to_find = 532;
    if (pick == first_card && all_is_explored()) tell_above(x + card_places[ways.size() - 1][0], cards_y + card_half + 50, nothing_new_to_find);
    canvas.align(across::left, down::top);
    canvas.colour(white);
}

void obj_woods_entry::draw_card(int way, double at) const {
    const bool lit = pick == first_card + way;
    const int price = woods_ways[way].price;
    canvas.sprite(spr_ui_woods, picture::card + lit, at, cards_y);
    canvas.sprite(spr_ui_woods, picture::first_way + 2 * way + lit, at, cards_y);
    if (affordable(price)) {
        canvas.sprite(spr_ui_woods, (lit ? picture::price_4_lit : picture::price_4) + price / 4 - 1, at, cards_y);
    } else {
        canvas.sprite(spr_ui_woods, picture::too_long + lit, at, cards_y);
        canvas.font(fonts.fontsmall);
        canvas.colour(rgb(0x16, 0x16, 0x16));
        constexpr double room_for_price = 122;
        canvas.text(at - 3, cards_y - (lit ? 122 : 100), uitext[42], {.xscale = squeeze(uitext[42], room_for_price)});
    }
    canvas.font(fonts.fontmainbig);
    canvas.colour(rgb(0xc3, 0xdd, 0xd9));
    canvas.text(at, cards_y - 20 * lit, evenly(275, uitext[name_of_woods_way(way)]), {.separation = 44});
}

// --- where it leads ----------------------------------------------------------------------------------------------------

// Whoever explores runs into somebody who waits at the cliffs, or finds a place that nobody has told him of.
room explored_place() {
    if (who_waits_at_cliffs() != nobody) return room_cliffs;
    const int luck = random_whole(1, 10);
    if (luck > 8 && !state.knowledge[way_to_treehouse]) return room_treehouse;
    return luck > 5 && !state.knowledge[way_to_overlook] ? room_overlook : room_clearing;
}

}  // namespace

int name_of_woods_way(int way) {
    constexpr int explore = 37, coops_treehouse = 39, treehouse = 508;
    const int name = explore + way;
    return name == coops_treehouse && state.coop < coop::mind_is_seen && state.knowledge[way_to_treehouse] < way_known::was_there ? treehouse : name;
}

void arrive_in_woods(const woods_way& by) {
    begin_outing(area::woods, met_at(person_table[adam].encounter, person_table[sean].encounter));
    constexpr int from_the_street = 0;
    state.treehouse[3] = from_the_street;
    go_to_room(by.told ? by.leads_to : explored_place());
}
