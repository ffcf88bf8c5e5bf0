// The street in the morning: whoever waits there for the detective, and where Sean lies.
#include "game/actions/forms.h"
#include "game/dialogue/figures.h"
#include "game/shell/settings.h"
#include "game/world/characters/npc.h"
#include "game/world/characters/partner.h"
#include "game/world/characters/quorvin.h"
#include "game/world/hud/hud.h"
#include "game/world/staging/music.h"
#include "game/world/staging/places.h"

namespace {

// Both walk up to somebody, and she stays a little behind.
act they_come_over(double he, double she) {
    return {[=](obj_dialoge& d) {
        he_walks_to([=] { return he; }).run(d);
        for (obj_dadar* it : stage.all<obj_dadar>())
            it->moveto = she, it->movelock = 1, it->mode = obj_dadar::standing, it->slowwalk = 1;
        until_he_arrives().run(d);
    }};
}

act partner_is_free() {
    return {[](obj_dialoge& d) {
        both_walk_slowly(false).run(d);
        partner_follows(true).run(d);
    }};
}

act fidgets(int look) {
    return does([=] {
        for (obj_npc* p : stage.all<obj_npc>())
            if (p->character == look && !p->idle_ani) p->idle = 0;
    });
}

act for_everybody(int look, void (*what)(obj_npc&)) {
    return does([=] {
        for (obj_npc* p : stage.all<obj_npc>())
            if (p->character == look) what(*p);
    });
}

// --- Tuesday: Ken, Josh and the technician ----------------------------------------------------------------------------------

void turns_round(obj_npc& p) {
    p.graphicsupdate = 1, p.mode = obj_npc::turning;
    p.alarm[obj_npc::turn_ends] = 7;
}

bool has_confronted_ken() { return state.knowledge[confronted_ken]; }
bool kept_his_secret() { return state.knowledge[kept_kens_secret]; }

void secret_before_josh() {
    if (has_confronted_ken()) state.knowledge[kept_his_secret() ? kept_kens_secret_from_josh : confronted_ken_before_josh] = 1;
}

act technician_shows(sprite s, int alarm, int frames) {
    return does([=] {
        show_figures("obj_marry", s, {.speed = .25});
        for (instance* she : figures("obj_marry")) she->alarm[alarm] = frames;
    });
}

void everybody_has_met() {
    state.on_street() = on_street::everybody_still_there;
    state.person(josh).acquaintance() = acquaintance::met;
    state.knowledge[knows_adam_is_housemate] = state.knowledge[knows_caravan] = 1;
    state.tutorial[lesson::arrests] = 1;
}

const action_chapter tuesday{
    {388, {they_come_over(11498, 11098)}},
    {390, {person_poses(look_of::josh, spr_josh_smile_left, spr_josh_smile_left, {.speed = .25}, 59)}},
    {391, {for_everybody(look_of::josh, turns_round)}},
    {393, {technician_shows(spr_marry_thumbsup_left, 0, 120)}},
    {394, {does(secret_before_josh), go_on_after(77, [] { return has_confronted_ken() && !kept_his_secret(); }),
           go_on_after(124, [] { return !has_confronted_ken(); })}},
    {395, {technician_shows(spr_marry_shakehead_left, 1, 80)}},
    {396, {person_poses(look_of::ken, spr_ken_teeth_left, spr_ken_teeth_right, {.speed = .25}, -1),
           for_everybody(look_of::ken, [](obj_npc& p) { p.alarm[obj_npc::pose_goes_on] = 5; })}},
    {397, {for_everybody(look_of::ken, [](obj_npc& p) { p.graphicsupdate = 1; })}},
    {399, {go_on_after(124)}},
    {400, {does(everybody_has_met), partner_is_free(), open_card(18)}},
};

// --- Wednesday: somebody with a board ---------------------------------------------------------------------------------------

const action_chapter wednesday{
    {856, {set("obj_surfer_zach", "mode", 1), wait(160)}},
    {857, {set("obj_surfer_zach", "mode", 3), wait(210)}},
};

// --- Thursday, and the last morning: a body ---------------------------------------------------------------------------------

bool is_last_day() { return state.day == 6; }

void music_of_the_dead() {
    stop_music();
    session.music1 = audio.play(music_corpse, {.priority = 5, .gain = settings.musicgain});
}

void town_goes_on() {
    constexpr double slowly = 10000;
    audio.gain(session.music1, 0, slowly / 2);
    session.music1 = audio.play(music_town, {.priority = 4, .loop = true, .gain = 0});
    audio.gain(session.music1, settings.musicgain, slowly);
    play_tune(town_to_run_in);
}

// Whoever met him comes after him, as far as he dares.
void constable_comes_nearer() {
    constexpr double as_far_as_that = 14821;
    const double unseen = std::min(as_far_as_that, stage.view.x - 200);
    for (instance* she : figures("obj_emilia_street")) she->x = unseen;
    for (obj_npc* he : stage.all<obj_npc>()) he->x = unseen, he->dir = to_the_right;
}

// Marry kneels before the body, and will want to be seen when she speaks.
void partner_stays_behind() {
    constexpr double clear_of_marry = 15470;
    if (!is_last_day()) stage.write<obj_dadar>(&obj_dadar::moveto, clear_of_marry);
}

void body_is_seen() {
    state.wait = 1;
    hang(curtain::none);
    if (is_last_day()) return;
    town_goes_on();
    constable_comes_nearer();
}

// Dead or alive, from now on he has met him. Who had, thinks of him in other words.
bool knew_sean() { return state.person(sean).questioned() || state.person(sean).acquaintance() == acquaintance::met; }
bool had_heard_of_sean() { return !knew_sean() && state.person(sean).acquaintance() == acquaintance::heard_of; }
bool never_heard_of_sean() { return !knew_sean() && !had_heard_of_sean(); }
bool hears_his_name_for_the_first_time() { return state.person(sean).questioned() && !state.knowledge[knows_seans_last_name]; }

void learns_his_name(obj_dialoge& d) {
    const bool is_new = hears_his_name_for_the_first_time();
    state.knowledge[knows_seans_last_name] = 1;
    state.person(sean).acquaintance() = acquaintance::met;
    if (!is_new) d.go_on_after(55);
}

const action_chapter a_body{
    {560, {does(music_of_the_dead), wait(70)}},
    {555, {he_walks_to([] { return is_last_day() ? 6181. : 15790.; }), does(partner_stays_behind), both_walk_slowly(true),
           does([] { if (instance* view = is_last_day() ? first_figure("obj_camera") : nullptr) view->hspeed = 4; }), wait(10)}},
    {556, {memory_flash(1), wait(120)}},
    {557, {memory_flash(2), wait(120)}},
    {558, {memory_flash(3), until_he_arrives()}},
    {559, {both_walk_slowly(false), does(body_is_seen)}},
    {550, {go_on_after(35, had_heard_of_sean), go_on_after(41, never_heard_of_sean)}},
    {551, {{learns_his_name, {{56}}}}},
    {552, {go_on_after(53)}},
    {553, {go_on_after(45)}},
    {554, {go_on_after(140, [] { return state.person(ken).cooperation() < 0; })}},
    {561, {go_on_after(5, [] { return state.person(sean).questioned() != 0; })}},
    {581, {finds_item(thing::seans_keys)}},
    {807, {learns(sean_vanished)}},
};

// --- Friday and Saturday ----------------------------------------------------------------------------------------------------

// Eliot has said that his father never misses the news. From now on Paul can be asked about the cake, whatever he has said of Zozi before.
void paul_comes_to_mind(obj_dialoge& d) {
    constexpr int he_goes_on = 100;
    state.person(paul).asked(topic::zozi_and_reuben) = may_be_asked_again;
    if (!state.paul_can_be_asked()) d.go_on_at(he_goes_on);
}

const action_chapter friday{
    {503, {they_come_over(8997, 9161)}},
    {501, {fidgets(look_of::eliot)}},
    {502, {person_poses(look_of::eliot, spr_eliot_hair_milking_left, spr_eliot_hair_milking_right, {}, 165)}},
    {504, {partner_is_free()}},
    {505, {go_on_after(29, [] { return state.knowledge[sean_found_dead] != 0; })}},
    {506, {go_on_after(30)}},
    {507, {go_on_after(45, [] { return !state.knowledge[sean_found_dead]; })}},
    {972, {go_on_at(70, [] { return state.currentlyincell == zozi; })}},
    {983, {{paul_comes_to_mind, {{100}}}}},
};

const action_chapter saturday{
    {858, {he_walks_to([] { return 14820; }), until_he_arrives()}},
    {864, {open_card(21)}},
};

// --- talks that are overheard -----------------------------------------------------------------------------------------------

void sits_otherwise(obj_npc& p) { p.idle_ani = !p.idle_ani; }

const action_chapter overheard{
    {578, {for_everybody(look_of::sean_at_home, sits_otherwise), for_everybody(look_of::sean_in_gift_shop, sits_otherwise),
           fidgets(look_of::sean), wait(15)}},
    {579, {play(sound_normaldoor, 10), does([] { take_away({"obj_quorvin_listening"}); }), wait(15)}},
    {580, {{[](obj_dialoge& d) {
        if (knew_sean()) return;
        state.person(sean).acquaintance() = acquaintance::met;
        d.go_on_after(73);
    }, {{74}}}}},
    {689, {learns_topic(topic::debts)}},
    {869, {fidgets(look_of::josh_in_bar), wait(25)}},
    {870, {fidgets(look_of::alex_in_bar), wait(25)}},
};

}  // namespace
