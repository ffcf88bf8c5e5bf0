// What the detective learns and finds. A topic darkens the picture, shakes, shows its name and flies into the case file; a
// thing drops into the bag.
#include "game/world/hud/announcements.h"

#include "game/platform/store.h"
#include "game/shell/cover.h"
#include "game/shell/language.h"
#include "game/shell/screen.h"
#include "game/shell/text.h"
#include "game/state/state.h"
#include "game/world/hud/enddraw.h"
#include "game/world/hud/placing.h"

namespace {

using namespace topic_card;

sprite numbered(const char* name, int number) { return sprite_named(name + std::to_string(number)); }

}  // namespace

void topic_is_announced() {
    audio.play(sound_topic_unlock, 10);
    if (state.knows_every_topic()) scr_store_collect_achievement(achievement::all_topics);
}

void goes_into_bag(int pocket) {
    state.item[pocket] = 1;
    if (std::count(state.item.begin(), state.item.end(), 0) == 0) scr_store_collect_achievement(achievement::all_items);
}

void obj_enddraw::begin_topic() {
    drawtopic = 1;
    card = {};
    topic_is_announced();
}

void obj_enddraw::move_card() {
    constexpr std::array shake{-100, 80, 60, 40, -50, -40, -20, 30, 20, 15, -20, -10, -5};
    constexpr double gone_beyond = 1700;

    if (drawtopic < drops) card.frame += .25;
    else if (drawtopic == drops) card.frame = 3;
    if (const int i = drawtopic - drops; i >= 0 && i < static_cast<int>(shake.size())) card.x += shake[i];
    if (drawtopic == closes) audio.play(sound_topic_stored, 10);
    if (drawtopic > closes && drawtopic < flies) card.x += 16, card.y -= 8, card.scale -= .1;
    if (drawtopic == flies) card.scale = 1;
    if (drawtopic < flies || drawtopic >= is_stored) return;
    card.x += 32, card.y -= 16, card.scale = std::max(0., card.scale - .05), card.alpha -= .05;
    if (card.x + view_width() / 2 > gone_beyond) drawtopic = is_stored, audio.play(sound_note, 10);
}

void obj_enddraw::announce_topic() {
    if (newtopic && !drawtopic) begin_topic();
    if (!drawtopic) return;
    ++drawtopic;
    move_card();
    if (drawtopic >= is_known) state.topic[newtopic] = 1, newtopic = drawtopic = 0;

    if (!drawtopic || drawtopic > is_stored) return;
    const double left = canvas.view_x(), top = canvas.view_y(), middle = left + view_width() / 2;
    cover_view(black, drawtopic < 15 ? drawtopic * .03 : .45);
    if (drawtopic >= drops && drawtopic < closes) {
        canvas.font(fonts.fontmelobig);
        canvas.align(across::centre, down::top);
        write_level(middle, top + 280, uitext[380]);
        write_level(middle, top + 800, uitext[380 + newtopic]);
    }
    if (drawtopic == is_stored) return;
    const sprite picture = drawtopic < closes ? numbered("spr_topic_get_", newtopic) : spr_topic_get;
    const double frame = drawtopic < closes ? card.frame : 0;            // then its back
    canvas.sprite(picture, frame, middle + card.x, top + 540 + card.y,
                  {.xscale = card.scale, .yscale = card.scale, .alpha = card.alpha});
}

void obj_enddraw::announce_item() {
    if (itemget != shown_item) item_frame = 0;
    shown_item = itemget;
    if (!itemget) return;
    constexpr double last_frame = 15.6;
    if ((item_frame += .2) > last_frame) {
        itemget = shown_item = 0;
        return;
    }
    const spot_in_view at = bag_button();
    canvas.sprite(numbered("spr_ui_stuff_item", itemget), item_frame, canvas.view_x() + at.x, canvas.view_y() + at.y);
}
