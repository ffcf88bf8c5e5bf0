#include "game/shell/pause.h"

#include "game/common.h"
#include "game/shell/loader.h"
#include "game/state/state.h"

namespace {

// Sleeps in the paused room and ends the silence when that wakes. What begins in the very frame in which the menu is asked for is
// silenced, too; and when that frame leads elsewhere, nothing stays silent.
struct obj_silence : instance {
    void room_end() override {
        audio.pause_all();
        audio.play(sound_pause, 3);
    }
    void room_start() override { stage.destroy(*this); }
    void clean_up() override { audio.resume_all(); }
    void draw() override {}
};
const kind_entry<obj_silence> silence{"obj_silence"};

}  // namespace

void open_pause_menu() {
    session.titletooptions = 0;
    stage.create<obj_silence>(0, 0, 0);
    open_overlay(room_pause_menu);
}
