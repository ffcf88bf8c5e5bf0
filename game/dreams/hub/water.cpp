// The place before the three doors: water with a wave now and then, two pieces of music that take turns, the names over the
// doors, and the footprints that he leaves.
#include "game/shell/language.h"
#include "game/shell/settings.h"
#include "game/shell/text.h"
#include "game/state/codes.h"
#include "game/state/state.h"
#include "game/world/characters/quorvin.h"
#include "game/world/characters/talkable.h"

namespace {

struct obj_3doors_draw : instance {
    void create() override;
    void on_alarm(int which) override;
    void step() override;
    void draw() override;

private:
    enum { wave_comes, wave_is_over, music_returns };       // alarms
    void lie_calm(int least);
    void leave_footprints() const;
    bool second_piece = false;
};
const kind_entry<obj_3doors_draw> water{"obj_3doors_draw"};

constexpr double pace = .2;

void obj_3doors_draw::create() {
    depth = 201;
    session.fp = 1;
    lie_calm(20);
    const bool she_trains_him = state.whose_mind() >= mind::training_1 && state.whose_mind() <= mind::training_4;
    if (she_trains_him) stage.create(*kind_named("obj_dreamlinda"), 1216, 664, "Back");
}

void obj_3doors_draw::lie_calm(int least) {
    take_pose(*this, spr_3doors_water1, 0, pace);
    alarm[wave_comes] = least + 2 * random_whole(0, 10);
}

void obj_3doors_draw::on_alarm(int which) {
    switch (which) {
    case wave_comes:
        take_pose(*this, spr_3doors_water2, 0, pace);
        alarm[wave_is_over] = 20;
        break;
    case wave_is_over: return lie_calm(120);
    case music_returns:
        second_piece = !second_piece;
        session.music1 = audio.play(second_piece ? music_3doors2 : music_3doors1, {.priority = 1, .gain = settings.musicgain});
        break;
    }
}

void obj_3doors_draw::step() {
    if (!audio.playing(session.music1) && alarm[music_returns] == -1) alarm[music_returns] = 190 + random_below(160);
    leave_footprints();
}

void obj_3doors_draw::leave_footprints() const {
    constexpr double dry_land = 960, feet = 165;
    const auto* he = stage.first<obj_quorvin>();
    if (!he || !he->visible || he->x <= dry_land || static_cast<int>(he->image_index) % 2 == 0 || he->image_index >= 6) return;
    if (const kind* mark = kind_named("obj_3doors_fp")) stage.create(*mark, he->x, he->y + feet, "Back");
}

void obj_3doors_draw::draw() {
    draw_self();
    constexpr struct { int word; double x; } names[] = {{238, 1121}, {239, 1433}, {240, 1742}};
    constexpr double over_the_leaf = 401;           // on the beam: above it the bag would be in the way
    canvas.font(fonts.fontmelomedium);
    canvas.colour(rgb(0xec, 0xec, 0xec));
    canvas.align(across::centre);
    for (const auto& n : names) write_over_picture(n.x, over_the_leaf, uitext[n.word]);
    canvas.align(across::left);
    canvas.colour(white);
}

}  // namespace
