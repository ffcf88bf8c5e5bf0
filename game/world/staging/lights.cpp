// Lights and other things that make a place look alive, each by itself and for as long as its room lasts.
#include "game/common.h"
#include "game/shell/helpers.h"
#include "game/state/state.h"
#include "game/world/characters/partner.h"
#include "game/world/characters/quorvin.h"

namespace {

// A candle.
struct obj_kerze1 : instance {
    void create() override { flicker(); }
    void on_alarm(int) override { flicker(); }

private:
    void flicker() { image_index = random_whole(0, 3), alarm[0] = 3; }
};
const kind_entry<obj_kerze1> kerze1{"obj_kerze1"};

// The sign over the bar: burns for a while, then stutters until it catches itself.
struct obj_barlights : instance {
    enum { on, dim, off };
    int mode = on;

    void create() override { burn(); }
    void on_alarm(int) override {
        if (mode == on) return switch_to(off, 5 + random_below(10));
        switch (pick({on, dim, dim, dim, off, off, off})) {
        case on: return burn();
        case dim: return switch_to(dim, random_between(5, 16));
        default: return switch_to(off, random_between(5, 16));
        }
    }

private:
    enum { changes = 1 };               // alarm
    void burn() { switch_to(on, 1 + random_below(390)); }
    void switch_to(int how, double frames) {
        mode = how;
        alarm[changes] = frames;
        visible = mode != off;
        image_index = mode == dim;
    }
};
const kind_entry<obj_barlights> barlights{"obj_barlights", {{"mode", &obj_barlights::mode}}};

// Over the door of the Cade house: notices whoever walks by.
struct obj_cadehouselight : instance {
    int mode = 0;                       // 1 while it burns

    void create() override {
        visible = false;
        depth = 300;                    // it lies on the house, not on the sign that the lit door shows
    }
    void on_alarm(int) override { shine(false); }
    void step() override {
        if (mode || !(notices(stage.first<obj_quorvin>()) || notices(stage.first<obj_dadar>()))) return;
        shine(true);
        alarm[0] = 600;
    }

private:
    template <class Who> bool notices(const Who* who) const { return who && std::abs(who->x - x) < 500 && who->mode; }
    void shine(bool yes) { mode = visible = yes; }
};
const kind_entry<obj_cadehouselight> cadehouselight{"obj_cadehouselight", {{"mode", &obj_cadehouselight::mode}}};

// Two programmes of four pictures each.
struct obj_tv_programm : instance {
    int mode = 0, timer = 0;

    void create() override { alarm[0] = 40 + random_below(120); }
    void on_alarm(int) override { mode = !mode, create(); }
    void step() override {
        if ((timer += 2) < 10) return;
        timer = 0;
        image_index = 4 * mode + random_whole(0, 3);
    }
};
const kind_entry<obj_tv_programm> tv_programm{"obj_tv_programm", {{"mode", &obj_tv_programm::mode}}};

// Over the cell.
struct obj_policestation_redlight : instance {
    double timer = 0;                   // 0 to 1 it rises, to 2 it falls

    void create() override {
        depth = 200;
        image_xscale = image_yscale = 2;
    }
    void step() override {
        if ((timer += .005) > 2) timer = 0;
        image_alpha = scr_ease(timer < 1 ? timer : 2 - timer);
    }
    void draw() override {
        canvas.blending(blend::add);
        draw_self();
        canvas.blending(blend::normal);
    }
};
const kind_entry<obj_policestation_redlight> redlight{"obj_policestation_redlight", {{"timer", &obj_policestation_redlight::timer}}};

// What stands before the murder room's study. The partner walks behind it in the room, and before it from the door on.
struct obj_crimescene_roomfronts : instance {
    void step() override {
        const auto* she = stage.first<obj_dadar>();
        if (!she) return;
        const bool at_door = she->sprite_index == spr_dadar_door_right && she->image_index > 4;
        depth = she->depth + (she->x > 910 || at_door ? 1 : -1);
    }
};
const kind_entry<obj_crimescene_roomfronts> roomfronts{"obj_crimescene_roomfronts"};

// The sky over the valley, as he sees it from day to day. Not while Zozi sits in the cell.
struct obj_overlook_neurons : instance {
    void create() override {
        if (state.currentlyincell == zozi || state.day == 1) stage.destroy(*this);
        image_alpha = .2 * state.day - .2;
    }
};
const kind_entry<obj_overlook_neurons> overlook_neurons{"obj_overlook_neurons"};

}  // namespace
