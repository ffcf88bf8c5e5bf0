#include "game/world/navigation/entries.h"

#include "game/dialogue/dialoge.h"
#include "game/dialogue/figures.h"
#include "game/shell/language.h"
#include "game/shell/loader.h"
#include "game/shell/room_control.h"
#include "game/shell/text.h"
#include "game/state/state.h"
#include "game/world/characters/partner.h"
#include "game/world/characters/quorvin.h"
#include "game/world/characters/talkable.h"
#include "game/world/characters/walk_to.h"
#include "game/world/staging/outing.h"
#include "game/world/staging/roombuild.h"

// The name of the place, over the door while it asks. Some need room for a long one, from the day on which something is known.
struct house_sign {
    enum { always = -1, never = -2 };
    int name = 0, unknown = 0;              // interface texts; without the second one everybody knows its name
    int wide_once = never;                  // a story flag
};

struct entry_facts {
    enum music { fades, fades_after_first_night, plays_on };

    hotspot_facts place;
    room leads_to;
    int price;                      // units of the day
    int area = not_on_the_map;      // area::…
    int known = -1;                 // its story flag
    house_sign sign;
    unsigned may_be_inside = 0;     // met_at(…)
    void (*prepare)() = nullptr;    // what the place has to know
    sound bell;
    person_code opens = nobody;     // … who comes to the door then,
    int permit = -1;                // … and the house's search warrant
    bool open_on_first_day = true;
    music heard = fades;             // the street's
};

namespace {

// --- what the places have to know --------------------------------------------------------------------------------------

void host_waits_by_the_door() { state.hostnode = 0, state.hostdir = -1; }

constexpr int first_arrival = -1, from_the_street = 0;      // ways in

void prepare_bar() {
    state.bar[0] = from_the_street, state.reuben_in_bar() = 1;
    if (int& friends = state.friends_in_bar(); friends > friends_in_bar::not_overheard) friends = friends_in_bar::have_left;
}

void prepare_hostel() {
    state.hostellobby[0] = from_the_street;
    if (state.day >= 1) state.adam_in_hostel() = 1;
    if (state.day == 1) state.adams_television_runs() = 1;
}

void prepare_gift_shop() {
    int& shop = state.in_gift_shop();
    const auto would_come = [](person_code who) {
        return state.currentlyincell != who && !state.recent_encounter[person_table[who].encounter] &&
               state.person(who).cooperation() > takes_it_amiss;
    };
    if (shop > in_gift_shop::nobody_yet) shop = in_gift_shop::left_alone;
    else if (!state.knowledge[sean_found_dead] && would_come(josh) && would_come(sean))
        shop = in_gift_shop::both_overheard, state.sean_has_left_lobby();
}

void prepare_crimescene_house() {
    state.lindafirstfloor[0] = from_the_street, state.way_into_murder_room() = 0;
    if (state.day == 0) return;
    const bool marry_is_outside = !figures("obj_marry").empty();
    const bool she_is_there = !state.knowledge[sean_found_dead] && !marry_is_outside;
    state.murder_room() = she_is_there ? murder_room::technician_works : murder_room::body_is_gone;
    if (she_is_there) state.recent_encounter[encounter::technician] = 1;
}

void prepare_cade_house() {
    state.cadehousegroundfloor[0] = first_arrival;
    state.eliot_at_home() = state.day >= 4 && is_home(eliot);
    state.reuben_in_cell() = state.currentlyincell == reuben;
    host_waits_by_the_door();
}

void prepare_caravan() {
    state.caravan[0] = first_arrival;
    state.knowledge[saw_josh_at_caravan] = 1;
}

void prepare_goodman_house() {
    state.goodmangroundfloor[0] = first_arrival;
    state.knowledge[saw_robin_at_goodman_house] = 1;
}

void prepare_seans_house() {
    state.seanhousegroundfloor[0] = first_arrival;
    state.sean_at_home() = !state.knowledge[sean_found_dead] && is_home(sean);
    if (state.sean_at_home()) state.sean_has_left_lobby();
    host_waits_by_the_door();
}

void prepare_suco_house() {
    const bool alex_sits_inside = state.day == 3 || state.day == 4;
    state.sucohousegroundfloor[0] = first_arrival;
    state.alex_indoors() = alex_sits_inside, state.alex_in_garden() = !alex_sits_inside;
    state.zach_indoors() = 1;
    host_waits_by_the_door();
}

// --- the doors ---------------------------------------------------------------------------------------------------------

constexpr hotspot_facts door(const char* kind, const device_signs& lit) {
    return {.kind = kind, .lit = lit, .windows = {{{0, -140, 140}}}, .minds_others = true, .depth = 299};
}
constexpr hotspot_facts door_among_others(const char* kind, const device_signs& lit) {      // Marry and the garden are near
    return {.kind = kind, .lit = lit, .windows = {{{1, -140, 50}, {-1, -50, 140}}}, .minds_others = true, .depth = 299};
}

constexpr int never_been_there = 472;
constexpr entry_facts entries[] = {
    {.place = door("obj_bar_entry", SIGNS(bar_entry)), .leads_to = room_intherocks, .price = 4, .area = area::bar, .known = knows_bar,
     .sign = {473, 474}, .may_be_inside = met_at(1, 7, 11), .prepare = prepare_bar, .open_on_first_day = false},
    {.place = door("obj_hostel_entry", SIGNS(hostel_entry)), .leads_to = room_hostel_lobby, .price = 12, .area = area::hostel,
     .known = knows_hostel, .sign = {471, never_been_there}, .may_be_inside = met_at(3), .prepare = prepare_hostel,
     .open_on_first_day = false},
    {.place = door("obj_giftshop_entry", SIGNS(giftshop_entry)), .leads_to = room_giftshop, .price = 4, .area = area::gift_shop,
     .known = knows_gift_shop, .sign = {481, 0, knows_seans_house}, .may_be_inside = met_at(1, 4), .prepare = prepare_gift_shop},
    {.place = door_among_others("obj_crimescene_entry", SIGNS(crimescene_entry)), .leads_to = room_lily_firstfloor, .price = 8,
     .area = area::crimescene_house, .known = knows_rebeccas_house, .sign = {469}, .may_be_inside = met_at(2),
     .prepare = prepare_crimescene_house, .heard = entry_facts::fades_after_first_night},
    {.place = door("obj_garden_entry", SIGNS(garden_entry)), .leads_to = room_rebeccas_garden, .price = 2,
     .sign = {470, 0, house_sign::always}, .heard = entry_facts::plays_on},
    {.place = door("obj_cade_house_entry", SIGNS(cadehouse_entry)), .leads_to = room_cadehouse_groundfloor, .price = 8,
     .area = area::cade_house, .known = knows_cade_house, .sign = {476, never_been_there}, .may_be_inside = met_at(6, 13),
     .prepare = prepare_cade_house, .bell = sound_doorbell_cade, .opens = zozi, .permit = warrant_cade_house},
    {.place = door("obj_caravan_entry", SIGNS(caravan_entry)), .leads_to = room_caravan, .price = 4, .area = area::caravan,
     .known = knows_caravan, .sign = {478, 479}, .may_be_inside = met_at(1), .prepare = prepare_caravan, .bell = sound_doorbell_josh,
     .opens = josh, .permit = warrant_caravan, .open_on_first_day = false},
    {.place = door("obj_goodmanhouse_entry", SIGNS(goodmanhouse_entry)), .leads_to = room_goodmanhouse_groundfloor, .price = 8,
     .area = area::goodman_house, .known = knows_goodman_house, .sign = {475, never_been_there, knows_goodman_house},
     .may_be_inside = met_at(8, 9), .prepare = prepare_goodman_house, .bell = sound_doorbell_goodman, .opens = robin,
     .permit = warrant_goodman_house, .open_on_first_day = false},
    {.place = door("obj_sean_house_entry", SIGNS(seanhouse_entry)), .leads_to = room_seanhouse_groundfloor, .price = 8,
     .area = area::seans_house, .known = knows_seans_house, .sign = {477, never_been_there, knows_seans_house},
     .may_be_inside = met_at(4, 5, 14), .prepare = prepare_seans_house, .bell = sound_doorbell_sean, .opens = olivia,
     .permit = warrant_seans_house},
    {.place = door("obj_suco_house_entry", SIGNS(sucohouse_entry)), .leads_to = room_sucohouse_firstfloor, .price = 8,
     .area = area::suco_house, .known = knows_suco_house, .sign = {480, never_been_there}, .may_be_inside = met_at(10, 11, 12),
     .prepare = prepare_suco_house, .bell = sound_doorbell_suco, .opens = benji, .permit = warrant_suco_house},
};

const kind_entry<obj_entry, obj_hotspot> entry_kind{"obj_entry", {{"confirm", &obj_entry::confirm}}};
const hotspot_kinds<obj_entry> kinds(entries);

}  // namespace

obj_entry::obj_entry(const entry_facts& e) : obj_hotspot(e.place), entry(e) {}

void obj_entry::create() {
    obj_hotspot::create();
    if (state.day == 0 && !entry.open_on_first_day) stage.destroy(*this);
}

void obj_entry::step() {
    if (stage.leaving()) return;
    if (mode == idle && question_hangs) take_question_down();       // somebody has called him back
    obj_hotspot::step();
    if (mode == asks) read_question();
    if (mode != idle && quorvin_arrived()) stand_before_it();
    if (mode != is_entered || !quorvin_arrived() || cat_is_on_its_way()) return;
    mode = at_the_door;
    if (!entry.bell) return open_door();
    audio.play(entry.bell, 10);
    const bool can_search = affordable(entry.price);              // else the day is over behind the door
    if (entry.permit >= 0 && state.knowledge[entry.permit] == warrant::taken && can_search) alarm[warrant_is_taken_out] = 20;
    else wait_for_resident();
}

void obj_entry::on_alarm(int which) {
    constexpr int use_warrant = 628, nobody_comes = 359;
    switch (which) {
    case opens:
        state.time -= entry.price;
        return open_door();
    case stays_shut: return talk_at_the_door(nobody_comes, {.code = busy::hears_remark});
    case warrant_is_taken_out: return talk_at_the_door(use_warrant, {.kind_name = std::string(kind_name())});
    default: return obj_hotspot::on_alarm(which);
    }
}

// --- who has rung ------------------------------------------------------------------------------------------------------

void obj_entry::open_after(int frames) { alarm[opens] = frames; }

person_code obj_entry::resident() const { return entry.opens; }
int obj_entry::permit() const { return entry.permit; }
bool obj_entry::may_still_open() const {
    return alarm[opens] >= 0 || alarm[stays_shut] >= 0 || alarm[acts] >= 0 || stage.leaving();
}

void obj_entry::wait_for_resident() {
    constexpr int comes_to_the_door = 60, would_have_come = 80;
    const bool comes = is_home(entry.opens) && state.person(entry.opens).cooperation() > speaks_no_more;
    if (comes) open_after(comes_to_the_door);
    else alarm[stays_shut] = would_have_come;
}

// The scene has him now, and lets him go when it ends.
void obj_entry::talk_at_the_door(int scene, const busy_marker& marker) {
    mode = idle;
    if (question_hangs) take_question_down();
    state.inspect = marker;
    play_scene(scene);
}

void obj_entry::lights_up() { audio.play(pick({sound_inspect_mo2, sound_inspect_mo1}), 5); }

// --- the question ------------------------------------------------------------------------------------------------------

void obj_entry::activate() {
    obj_hotspot::activate();
    mode = asks;
    state.inspect = busy::hears_remark;
    partner_makes_way(x);
    hang_question();
}

void obj_entry::hang_question() {
    constexpr double hat = 240;             // he will stand before the door
    constexpr double name_plate = 40;       // … and who lives there stands above it
    question_hangs = true;
    door = bounds();
    hangs_higher = y - above({x, std::min(door.top, stage.read<obj_quorvin>(&obj_quorvin::y, y) - hat) - name_plate, x, y}).y;
    y -= hangs_higher;
    constexpr int time_to_read = 30;
    confirm = 0;
    hears.begin();
    alarm[price_is_read] = time_to_read;
    preview_price(entry.price);
}

void obj_entry::take_question_down() {
    question_hangs = false;
    y += hangs_higher;
    preview_nothing();
}

void obj_entry::read_question() {
    visible = true;
    answer said = read_answer(hears, confirm, x, y);
    const bool on_door = door.contains(stage.pointer_x, stage.pointer_y);
    constexpr double a_finger_trembles = 30;
    const bool again = on_door || hears.rests(a_finger_trembles);           // a second click on the way there
    if (said == answer::beside && alarm[price_is_read] > 0 && again) return;
    if (said == answer::beside && on_door) said = answer::yes;
    if (said == answer::none) return;
    if (said == answer::beside)
        for (obj_quorvin* he : stage.all<obj_quorvin>()) he->hear_hold();
    if (said != answer::yes) return call_it_off();
    preview_nothing();
    if (!entry.bell) state.time -= entry.price;             // who rings pays when somebody opens
    audio.play(sound_ui_forward, 10);
    visible = false;
    mode = is_entered;
}

void obj_entry::call_it_off() {
    take_question_down();
    obj_hotspot::call_it_off();
}

void obj_entry::draw() {
    if (mode != asks) draw_self();
}

void obj_entry::draw_end() {
    if (mode != asks) return;
    canvas.sprite(spr_timecosts, plate_of(entry.price) + confirm, x, y);
    if ((halo_a += .1) > 1) halo_a = -1;
    if (confirm) canvas.sprite(spr_confirmhalo, 0, confirm == 1 ? x - 47 : x + 48, y + 50, {.alpha = std::abs(halo_a)});
    draw_answer_signs(confirm, x, y);
}

void obj_entry::draw_sign() const {
    if (mode != asks) return;
    const house_sign& sign = entry.sign;
    const bool wide = sign.wide_once == house_sign::always || (sign.wide_once != house_sign::never && state.knowledge[sign.wide_once]);
    const bool known = !sign.unknown || state.knowledge[entry.known];
    canvas.sprite(spr_ui_street_location_banner, 0, x, y - 167, {.xscale = wide ? 1.5 : 1.});
    canvas.font(fonts.fontmelobig);
    canvas.align(across::centre, down::top);
    canvas.colour(rgb(0xb5, 0xd2, 0xcd));
    scr_draw_text(x, y - 210 + (in_chinese() ? 24 : -16), uitext[known ? sign.name : sign.unknown]);
    canvas.colour(white);
    canvas.align(across::left);
}

// --- the door ----------------------------------------------------------------------------------------------------------

// The black cat moves into the gift shop, and is shy.
bool obj_entry::cat_is_on_its_way() const {
    return entry.leads_to == room_giftshop && state.blackcatquest == black_cat::lives_in_shop && stage.first("obj_outsidecat");
}

void obj_entry::open_door() {
    audio.play(sound_normaldoor, 10);
    alarm[acts] = 15;
    fade_out();
    const bool music_ends = entry.heard == entry_facts::fades || (entry.heard == entry_facts::fades_after_first_night && state.day > 0);
    if (music_ends) audio.gain(session.music1, 0, 500);
}

void obj_entry::act() {
    if (stage.current_room() != room_street) return;
    if (entry.prepare) entry.prepare();
    if (entry.known >= 0) state.knowledge[entry.known] = 1;
    begin_outing(entry.area, entry.may_be_inside);
    go_to_room(entry.leads_to);
}
