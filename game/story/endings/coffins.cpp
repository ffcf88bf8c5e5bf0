// Two coffins that come down through the ceiling of the police station, one after the other: Rebecca, and Sean, if he has died here, too.
// The scene opens them, or sends them up again.
#include "game/common.h"

namespace {

struct obj_rubble : instance {
    void create() override {
        depth = 290, vspeed = 8;
        image_index = random_whole(0, 2), image_angle = random_between(-45, 45);
        lands_at = 808 + random_below(20);
    }
    void step() override {
        if (y > lands_at) vspeed = 0;
    }

private:
    double lands_at = 0;
};
const kind_entry<obj_rubble> rubble{"obj_rubble"};

struct obj_finale_rebecca : instance {
    void create() override { depth = 250, image_speed = .2; }
    void step() override {
        constexpr double last_frame = 10;
        if (image_index >= last_frame) image_index = last_frame, image_speed = 0;
    }
    void draw() override {
        canvas.sprite(spr_coffin_flowers, 0, x, y);
        draw_self();
    }
};
const kind_entry<obj_finale_rebecca> rebecca{"obj_finale_rebecca"};

struct obj_finale_sean : instance {};
const kind_entry<obj_finale_sean> sean{"obj_finale_sean"};

// A portal opens, the coffin sinks to the floor, and grinds open. Whoever lies in it is seen, and waits.
struct coffin { const char* kind; double depth, rubble_from, shadow_x; sprite who, mask; int shows_for, comes_out_after; const char* figure; };
constexpr coffin coffins[] = {
    {"obj_coffin1", 280, 750, 841, spr_coffin_rebecca, spr_back_policestation_mask1, 56, 94, "obj_finale_rebecca"},
    {"obj_coffin2", 270, 1005, 1096, spr_coffin_sean, spr_back_policestation_mask2, 61, 104, "obj_finale_sean"},
};

struct obj_coffin : instance {
    enum { portal_opens, sinks, stands, is_to_open, opens, is_empty, is_to_leave = 8, rises, is_gone, portal_closes };
    int mode = portal_opens;

    explicit obj_coffin(const coffin& c) : facts(c) {}

    void create() override {
        depth = facts.depth, sprite_index = spr_coffin1;
        audio.play(sound_portalopens, 8);
    }
    void step() override {
        portal += mode == portal_closes ? -.2 : .2;
        if (mode >= sinks && mode <= is_to_leave) light = std::max(light - .0025, 0.);
        if (mode == sinks) sink();
        if (mode == rises) rise();
        if (mode == is_to_open) {
            mode = opens, image_speed = .2, alarm[comes_out] = facts.comes_out_after;
            audio.play(sound_flowers, 2);
        }
        if (mode == portal_opens && portal > 4.1) mode = sinks, begin_quake();
        if (mode == is_to_leave) mode = rises, light = 0, begin_quake();
    }
    void on_alarm(int which) override;
    void draw() override;
    void draw_end() override {                  // the first one's portal is seen before everything
        if (&facts == coffins) draw_portal();
    }

private:
    // On the floor the next one follows the last; the other two stand for themselves.
    enum { grinds, pauses, grinds_on, pauses_again, shows, is_still, closes_portal, vanishes, comes_out };
    static constexpr double floor = 625, ceiling = 82, portal_y = 249;
    const coffin& facts;
    double portal = 0, light = 1;
    bool empty = false;

    void sink() {
        shake_loose();
        if (y < floor) return void(y += 2);
        mode = stands, alarm[grinds] = 40;
        end_quake();
    }
    void rise() {
        shake_loose();
        if (y > ceiling) return void((y -= 2, light += .005));
        mode = is_gone, alarm[closes_portal] = 40;
        end_quake();
    }
    void shake_loose() {
        if (random_whole(1, 5) == 1) stage.create<obj_rubble>(facts.rubble_from + random_below(200), portal_y, "Instances");
    }
    static void begin_quake() {
        if (!audio.playing(sound_quake)) audio.play(sound_quake, {.priority = 3, .loop = true, .gain = 0});
        audio.gain(sound_quake, .7, 3000);
        stage.layer_named("Front").effect = {.type = layer_effect::shake, .magnitude = 2, .speed = 1.5};
    }
    static void end_quake() {
        audio.gain(sound_quake, 0, 1000);
        stage.clear_effects("Front");
    }
    void draw_portal() const;
};

void obj_coffin::on_alarm(int which) {
    const auto then = [this](int next, int frames) { alarm[next] = frames; };
    switch (which) {
    case grinds: audio.stop(sound_quake), audio.play(sound_grinding, 5), image_speed = .2, then(pauses, 36); break;
    case pauses: image_index = 7, image_speed = 0, then(grinds_on, 25); break;
    case grinds_on: audio.play(sound_grinding, 5), image_speed = .2, then(pauses_again, 21); break;
    case pauses_again: image_speed = 0, then(shows, 20); break;
    case shows: audio.play(sound_steam, 5), sprite_index = facts.who, image_index = 0, image_speed = .2, then(is_still, facts.shows_for); break;
    case is_still: image_index = std::floor(facts.shows_for * .2) - 1, image_speed = 0; break;
    case comes_out:
        stage.create(*kind_named(facts.figure), x, y, "Instances");
        mode = is_empty, empty = true, sprite_index = spr_coffin_empty;
        break;
    case closes_portal: audio.stop(sound_quake), audio.play(sound_portalopens, 8), portal = 4, mode = portal_closes, then(vanishes, 24); break;
    case vanishes: stage.destroy(*this);
    }
}

void obj_coffin::draw() {
    if (mode == sinks || mode == rises) {       // a small shadow grows into a large one
        const double near = std::clamp((y - 425) / 200, 0., 1.), far = std::clamp(1 - std::abs(y - 425) / 100, 0., 1.);
        canvas.sprite(spr_coffin_shadow, 0, facts.shadow_x, floor, {.alpha = far});
        canvas.sprite(spr_coffin_shadow, 1, facts.shadow_x, floor, {.alpha = near});
    }
    if (mode >= sinks && mode <= rises) draw_self();
    if (empty && mode < portal_closes) canvas.sprite(spr_coffin_door, 0, x, y);
    if (mode >= sinks && mode <= is_gone) {
        canvas.sprite(facts.mask, 0, x, 0);
        canvas.sprite(spr_back_policestation_portal_light, portal, facts.shadow_x, portal_y, {.alpha = std::min(light, 1.)});
    }
    if (&facts != coffins) draw_portal();
}

void obj_coffin::draw_portal() const {
    const bool moves = mode == portal_opens || mode == portal_closes;
    canvas.sprite(moves ? spr_back_policestation_portal_opens : spr_back_policestation_portal, std::max(portal, 0.), facts.shadow_x, portal_y);
}

const kind_entry<obj_coffin> any_coffin{"obj_coffin", {{"mode", &obj_coffin::mode}}};
const struct coffin_kinds {
    coffin_kinds() {
        for (const coffin& c : coffins) add_kind(c.kind, kind_of<obj_coffin>(), [&c] { return std::make_unique<obj_coffin>(c); });
    }
} both;

}  // namespace
