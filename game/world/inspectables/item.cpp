#include "game/world/inspectables/item.h"

#include "game/dialogue/dialoge.h"
#include "game/dialogue/scene_book.h"
#include "game/shell/helpers.h"
#include "game/shell/input_actions.h"
#include "game/shell/room_control.h"
#include "game/shell/save_manager.h"
#include "game/shell/text.h"
#include "game/state/register.h"
#include "game/tools/clock.h"
#include "game/world/characters/floor.h"
#include "game/world/characters/partner.h"
#include "game/world/characters/quorvin.h"
#include "game/world/characters/walk_to.h"
#include "game/world/hud/enddraw.h"
#include "game/world/inspectables/item_table.h"

namespace {

const kind_entry<obj_class_item> item{"obj_class_item", {
    {"on", &obj_class_item::on}, {"gone", &obj_class_item::gone}, {"gonesprite", &obj_class_item::gonesprite},
    {"theresprite", &obj_class_item::theresprite}, {"size", &obj_class_item::size}, {"inter_x", &obj_class_item::inter_x},
    {"d_trigger", &obj_class_item::d_trigger}, {"time", &obj_class_item::time},
    {"showing_confirmation", &obj_class_item::showing_confirmation},
    {"hovered_inspect_confirmation", &obj_class_item::hovered_inspect_confirmation},
}};

constexpr double glows_within = 55, lights_up_within = 25;     // degrees from his gaze
constexpr double banner_size = 1.3;

// Only while he looks around, and the room around his gaze has gone dark.
bool something_may_shine() {
    const auto* he = stage.first<obj_quorvin>();
    return he && he->inspection && he->s_alph < .6 && state.inspect.free();
}

bool pointer_on_hud() {
    const int pointer = stage.read<obj_enddraw>(&obj_enddraw::mousemode, 0);
    return pointer == 3 || pointer == 4;
}

template <class F> obj_class_item* nearest_that(double x, double y, F fits) {
    obj_class_item* best = nullptr;
    double least = 0;
    for (obj_class_item* it : stage.all<obj_class_item>()) {
        const double away = std::hypot(it->x - x, it->y - y);
        if (!it->gone && fits(*it) && (!best || away < least)) best = it, least = away;
    }
    return best;
}

bool another_asks() {
    const auto all = stage.all<obj_class_item>();
    return std::any_of(all.begin(), all.end(), [](const obj_class_item* it) { return it->showing_confirmation; });
}

bool used_up(const item_facts& f) {
    return f.stays_used_up && state_value(f.flags.front().key).value_or(0) >= f.flags.front().used_up;
}

}  // namespace

obj_class_item* nearest_item(double x, double y) {
    return nearest_that(x, y, [](auto&) { return true; });
}

// By pad, whoever means what stands beside a bed often stops at the bed's edge.
static obj_class_item* meant_beside(obj_class_item& large, double px, double py) {
    constexpr double as_wide_as_a_bed = 300;
    const auto width = [](const obj_class_item& it) { return it.bounds().right - it.bounds().left; };
    if (width(large) < as_wide_as_a_bed) return &large;
    obj_class_item* small = nearest_that(px, py, [&](const obj_class_item& it) { return it.is_touched() && width(it) < width(large) / 2; });
    return small ? small : &large;
}

obj_class_item* pointed_item() {
    const auto* he = stage.first<obj_quorvin>();
    if (!he || pointer_on_hud() || (session.input_state == pad_mode && he->gaze_rests)) return nullptr;
    const double px = he->pointed_x(), py = he->pointed_y();
    for (obj_class_item* it : stage.all<obj_class_item>())
        if (it->holds_pointer()) return it;
    obj_class_item* hit = nearest_that(px, py, [=](const obj_class_item& it) { return it.hit(px, py); });
    if (hit && session.input_state == pad_mode) return meant_beside(*hit, px, py);
    return hit ? hit : nearest_that(px, py, [](const obj_class_item& it) { return it.is_touched(); });
}

void restore_items() {
    for (obj_class_item* it : stage.all<obj_class_item>()) {
        if (it->facts) {
            const item_facts& plain = *it->facts;
            const kind* searched = plain.searched == -1 ? nullptr : kind_named(plain.name + "_sw");
            if (used_up(plain) || (searched && used_up(facts_of(*searched)))) it->gone = 1;
            if (searched && state.knowledge[plain.searched] == warrant::search_under_way) {
                it = static_cast<obj_class_item*>(stage.replace(*it, *searched));
                it->gone = used_up(*it->facts);
            }
        }
        if (state.inspect == it->kind_name()) it->on = obj_class_item::talks_about_it;      // a loaded scene
    }
}

// --- what it is --------------------------------------------------------------------------------------------------------

void obj_class_item::begin_step() {
    if (!facts) return;
    time = facts->time;
    theresprite = facts->before, gonesprite = facts->after;
    inter_x = facts->stands_at;
    d_trigger = facts->scene;
    size = facts->size;
    follow_story(*this);
    if (gone) remember_use();
}

void obj_class_item::remember_use() const {
    const item_flag& own = facts->flags.front();
    if (state_value(own.key) != own.used_up - 1) return;
    for (const item_flag& f : facts->flags) set_state_value(f.key, f.used_up);
}

double obj_class_item::price() const { return time_classes[time]; }

// --- how it shines -----------------------------------------------------------------------------------------------------

void obj_class_item::draw() {
    if (const int picture = gone ? gonesprite : theresprite) canvas.sprite(sprite_index, picture, x, y);
    if (on > lit) return;
    const bool pointed = !gone && something_may_shine() && pointed_item() == this;
    const bool asks = showing_confirmation && pointed;      // then his gaze may follow the hand to the answer
    const double away = gone || !something_may_shine() ? 360 : asks ? 0 : away_from_gaze();
    refused = refused && pointed;

    canvas.blending(blend::add);
    if (pointed && !refused && away < lights_up_within) {
        light_up();
    } else {
        go_dark();
        constexpr double stands_back = .3;
        const double glow = session.interactable_highlight && could_be_looked_at() ? 1 : 1 - away / glows_within;
        const double shine = another_asks() ? glow * stands_back : glow;
        if (shine > 0) canvas.sprite(sprite_index, 0, x, y, {.alpha = shine});
    }
    canvas.blending(blend::normal);
}

// A finger also hits what is small from a little beside it; and a pad's eye whatever its rim is on.
bool obj_class_item::is_touched() const {
    const auto* he = stage.first<obj_quorvin>();
    const bool by_pad = he && session.input_state == pad_mode;
    const double px = by_pad ? he->pointed_x() : stage.pointer_x, py = by_pad ? he->pointed_y() : stage.pointer_y;
    if (hit(px, py) || !(by_finger() || by_pad)) return hit(px, py);
    constexpr double fingertip = 70, half_an_eye = 30;
    if (by_pad) return hit(px - half_an_eye, py) || hit(px + half_an_eye, py);
    const box b = bounds();
    const double beside = std::max(0., fingertip - (b.right - b.left)) / 2, above = std::max(0., fingertip - (b.bottom - b.top)) / 2;
    return box{b.left - beside, b.top - above, b.right + beside, b.bottom + above}.contains(px, py);
}

bool obj_class_item::could_be_looked_at() const {
    const bool has_learnt_it = state.t_unlocked[2], may = !state.inspectionlocked && !state.dreams;
    return !gone && has_learnt_it && may && state.inspect.free() && !state.wait;
}

// A big thing is looked at where it is pointed at.
double obj_class_item::away_from_gaze() const {
    const auto* he = stage.first<obj_quorvin>();
    const double gaze = stage.read<obj_enddraw>(&obj_enddraw::spot, he->angle);
    const auto off = [&](double px, double py) {
        return std::abs(std::remainder(direction_to(he->x, he->eye_y(), px, py) - gaze, 360));
    };
    const double px = he->pointed_x(), py = he->pointed_y();
    constexpr double right_before_him = 130;        // he can't bend his head so far, but sees it
    if (hit(px, py) && session.input_state != pad_mode && he->mode != obj_quorvin::turning && std::abs(px - he->x) < right_before_him) return 0;
    return hit(px, py) ? std::min(off(x, y), off(px, py)) : off(x, y);
}

// A pad's A looks at once: what it takes stands right there, before all furniture.
void obj_class_item::draw_badge(double scale_x, double scale_y) const {
    constexpr double above_it = 104, top_edge = 12, minutes_y = 63, minutes_size = .7;
    const double badge_x = (x - stage.view.x) * scale_x, badge_y = std::max(top_edge, bounds().top - above_it - stage.view.y) * scale_y;
    canvas.sprite(spr_inp_timecost, affordable(price()) ? time : badge_of_the_rest, badge_x, badge_y, {.xscale = scale_x, .yscale = scale_y});
    if (!affordable(price())) return;
    canvas.font(fonts.fontclock);
    canvas.align(across::centre, down::top);
    canvas.colour(white);
    write_level(badge_x, badge_y + minutes_y * scale_y, '-' + std::to_string(minutes_for(price())), minutes_size * scale_x, minutes_size * scale_y);
}

void obj_class_item::light_up() {
    canvas.sprite(sprite_index, 1, x, y);
    preview_price(price());
    if (on == lit) return;
    on = lit;
    audio.play(++session.zufall % 2 ? sound_inspect_mo1 : sound_inspect_mo2, 3);
}

void obj_class_item::go_dark() {
    if (on != lit) return;
    on = idle;
    preview_nothing();
}

// --- looking at it -----------------------------------------------------------------------------------------------------

void obj_class_item::step() {
    if (refused && scr_input_check_action(action::confirm)) refused = false;
    if (session.input_state == pad_mode) {
        refused = false;
        close_banner();
        if (on == lit && state.inspect.free() && (scr_input_check_action(action::pad_a) || scr_input_check_action(action::next_page))) start();
    } else if (on != lit) {
        close_banner();
    } else if (!showing_confirmation) {
        if (hand_has_settled()) open_banner();
    } else {
        hear_answer();
    }
    if (on == walks_over && quorvin_arrived()) {
        turn_quorvin_to(x);
        on = turns_to_it;
    }
    if (on == turns_to_it && quorvin_turned()) begin_scene();
}

void obj_class_item::start() {
    use_action(action::confirm);
    close_banner();
    if (scene_can_play(d_trigger)) state.time -= price();      // all of it, also when less is left
    preview_nothing();
    state.inspect = kind_name();
    state.itemsize = size;
    state.ci_x = x, state.ci_y = y;
    send_quorvin(beside_it());
    on = walks_over;
    audio.play(sound_ui_forward, 10);
}

// On the side that its row chooses, unless the floor ends there. What lies before his feet he doesn't hide anyway.
double obj_class_item::beside_it() const {
    constexpr double elbow = 60, widest = 170, feet = 160;
    const auto* he = stage.first<obj_quorvin>();
    if (!he || y > he->y + feet) return inter_x;
    const double middle = (bounds().left + bounds().right) / 2;
    const double away = elbow + std::min(widest, (bounds().right - bounds().left) / 2);
    if (std::abs(inter_x - middle) >= away) return inter_x;
    const double side = inter_x < middle ? -1 : 1;
    for (const double spot : {middle + side * away, middle - side * away})
        if (floor_reaches(he->x, spot)) return spot;
    return inter_x;
}

void obj_class_item::begin_scene() {
    stop_quorvin();
    ++state.log_inspectioncount;
    on = talks_about_it;
    play_scene(d_trigger);
    if (scene_playing() != -1) return SaveGameData(scene_save);
    state.inspect = 0;                     // nobody here can play it
    release_quorvin();
}

// --- the banner: is it worth the time? ---------------------------------------------------------------------------------

bool obj_class_item::holds_pointer() const {
    if (refused) return hears.rests();
    return showing_confirmation && (patience || plate_at(banner, banner_size).contains(stage.pointer_x, stage.pointer_y));
}

// Whoever clicks sooner than that hasn't read what it costs.
static constexpr int time_to_read = 30;

// What the pointer only crosses doesn't ask: its banner would stand in the way to what is meant.
bool obj_class_item::hand_has_settled() {
    constexpr double trembles = 3;
    constexpr int settles = 3;
    const bool moved = std::hypot(input.pointer_x - hand_x, input.pointer_y - hand_y) > trembles;
    hand_x = input.pointer_x, hand_y = input.pointer_y;
    rests = moved ? 0 : rests + 1;
    return rests >= settles || scr_input_check_action(action::confirm);
}

void obj_class_item::open_banner() {
    std::vector<box> others;
    for (const obj_class_item* it : stage.all<obj_class_item>())
        if (it != this && !it->gone) others.push_back(it->bounds());
    banner = hang_plate(above(bounds(), banner_size), bounds(), banner_size, others);
    showing_confirmation = true;
    alarm[banner_is_new] = time_to_read;
    hand_is_away = patience = 0;
    hears.arrows = false;                  // they go on leading him
    hears.begin();
    release_quorvin();
}

// The way to the answer may lead over other things, and slow hands rest on it.
void obj_class_item::follow_hand() {
    constexpr int waits = 20;
    const box plate = plate_at(banner, banner_size);
    const double before = std::exchange(hand_is_away, std::hypot(
        std::max({0., plate.left - stage.pointer_x, stage.pointer_x - plate.right}),
        std::max({0., plate.top - stage.pointer_y, stage.pointer_y - plate.bottom})));
    if (hand_is_away > before || scr_input_check_action(action::confirm)) patience = 0;
    else if (hand_is_away < before) patience = waits;
    else if (patience) --patience;
}

void obj_class_item::close_banner() {
    if (!showing_confirmation) return;
    showing_confirmation = false;
    hovered_inspect_confirmation = 0;
}

// A click on the thing itself is a yes, too, once its price could be read; one beside both is meant for the ground.
void obj_class_item::hear_answer() {
    if (!state.inspect.free()) return;
    follow_hand();
    const bool touched = is_touched();
    if (!touched && !holds_pointer()) {
        hovered_inspect_confirmation = 0;
        if (room_takes_clicks() && backed_out()) refuse();
        return;
    }
    const answer said = read_answer(hears, hovered_inspect_confirmation, banner.x, banner.y, banner_size);
    constexpr int guarded = 3;
    const bool is_sudden = alarm[banner_is_new] >= time_to_read - guarded;
    const bool is_read = alarm[banner_is_new] == -1 || !scene_can_play(d_trigger);      // or costs nothing
    if (said == answer::yes ? !is_sudden : said == answer::beside && touched && is_read) start();
    if (said == answer::no || said == answer::back) refuse();
}

void obj_class_item::refuse() {
    refused = true;
    hears.begin();
    close_banner();
    go_dark();
    for (obj_dadar* she : stage.all<obj_dadar>()) she->moveto = 0;
    release_quorvin();
    audio.play(sound_resume, 10);
}

// From the banner towards what it asks about, as a bubble points at its speaker: all the way it would cross faces and buttons.
void obj_class_item::draw_tail(double left, double top, double scale_x, double scale_y) const {
    constexpr double half_width = 12, longest = 60, into_it = 14, half_card_wide = 116, half_card_high = 54;
    constexpr int paper = rgb(0xe9, 0xee, 0xec);
    const box plate = plate_at(banner, banner_size), it = bounds();
    const double from_x = (plate.left + plate.right) / 2, from_y = (plate.top + plate.bottom) / 2 + 20;
    const double to_x = std::clamp(from_x, it.left + into_it, std::max(it.left + into_it, it.right - into_it));
    const double to_y = std::clamp(from_y, it.top + into_it, std::max(it.top + into_it, it.bottom - into_it));
    const double long_way = std::hypot(to_x - from_x, to_y - from_y);
    const double hidden = std::min({1., half_card_wide / std::abs(to_x - from_x), half_card_high / std::abs(to_y - from_y)}) * long_way;
    const double length = std::min(longest, long_way - hidden);
    canvas.colour(paper);
    for (double done = 0; done < length; ++done) {
        const double share = (hidden + done) / long_way, half = 1 + half_width * (1 - done / length);
        const double x = left + (from_x + (to_x - from_x) * share - banner.x) * scale_x;
        const double y = top + (from_y + (to_y - from_y) * share - banner.y) * scale_y;
        canvas.rectangle(x - half, y - half, x + half, y + half);
    }
    canvas.colour(white);
}

void obj_class_item::draw_gui() {
    const double scale_x = canvas.interface_width() / stage.view.width, scale_y = canvas.interface_height() / stage.view.height;
    if (on == lit && session.input_state == pad_mode) draw_badge(scale_x, scale_y);
    if (!showing_confirmation) return;
    const double left = (banner.x - stage.view.x) * scale_x, top = (banner.y - stage.view.y) * scale_y;
    draw_tail(left, top, scale_x, scale_y);
    canvas.sprite(spr_ui_street_location_banner, 0, left, top + 67, {.xscale = .5, .yscale = 1.3});
    canvas.sprite(spr_timecosts, plate_of(price()) + hovered_inspect_confirmation, left, top, {.xscale = banner_size, .yscale = banner_size});
}
