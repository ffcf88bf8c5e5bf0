#include "game/common.h"
#include "game/shell/loader.h"
#include "game/shell/save_manager.h"
#include "game/shell/screen.h"
#include "game/shell/textures.h"
#include "game/shell/title_backdrop.h"
#include "game/shell/waiting_logo.h"
#include "game/state/state.h"

namespace {

// Comes between the title and the game: brings the pictures of the first place, then enters it.
struct obj_loadingscreen : instance {
    void create() override;
    void step() override;
    void draw() override;

private:
    int frames = 0;
    waiting_logo logo;
};
const kind_entry<obj_loadingscreen> loadingscreen{"obj_loadingscreen"};

constexpr int least_time = 15, longest_wait = 20 * frames_a_second;   // frames

void obj_loadingscreen::create() {
    stage.view.x = 0;
    session.uiside = 0;
    if (session.is_new_game) {
        scr_texture_preload(scr_texture_preloading(room_foreword1));
        scr_texture_preload({"street", "world_basic", "world_quorvin_and_dadar", "game_intro"});
    } else {
        scr_texture_preload(scr_texture_preloading(ContinueRoom()));
        audio.gain(session.music1, 0, 1000. * least_time / frames_a_second);
    }
}

void obj_loadingscreen::step() {
    backdrop.drift();
    logo.turn();
    ++frames;
    if (frames < least_time || (frames < longest_wait && !preloaded_textures_ready())) return;
    if (session.is_new_game) return go_to_room(room_foreword1);
    audio.stop(session.music1);
    LoadGameData(0);
}

void obj_loadingscreen::draw() {
    backdrop.draw();
    logo.draw(scr_get_horizontal_screen_padding(), 400, {.tint = rgb(0xe1, 0x3d, 0x4c)});
}

}  // namespace
