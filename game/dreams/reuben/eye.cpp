// Reuben's truth: an eye in the still. It opens when the detective has come near enough, and shuts when it has said its piece; once
// more, if he hasn't passed it by then.
#include "game/dialogue/dialoge.h"
#include "game/shell/settings.h"
#include "game/state/state.h"
#include "game/world/characters/quorvin.h"
#include "game/world/characters/walk_to.h"

namespace {

struct obj_reuben_truth_draw : instance {
    enum { shut, open = 4, shuts_again = 8 };
    int mode = shut;                    // 1 to 3 opening, 5 to 7 closing

    void step() override {
        constexpr double first_place = 755, second_place = 1024;
        if (scene_playing() != -1) return;
        const double he = stage.read<obj_quorvin>(&instance::x, 0);
        if (mode == shut && looks == 0 && he >= first_place) opens(592);
        if (mode == shut && looks == 1 && he >= second_place) opens(593);
    }
    void on_alarm(int) override {
        if (mode == open) hear(sound_eyeclose, 0);
        if (++mode == shuts_again) return close();
        if (mode != open) alarm[0] = a_frame;
    }
    void draw() override {
        const int shown = mode <= open ? mode : shuts_again - mode;
        if (shown) canvas.sprite(spr_reuben_truth_back, shown, -360, 0);
    }

private:
    static constexpr int a_frame = 3;
    int looks = 0;                      // it has had

    void opens(int scene) {
        mode = 1, alarm[0] = a_frame;
        hear(sound_eyeopen, .5);
        stage.write<obj_quorvin>(&obj_quorvin::moveto, 0);
        stop_quorvin();
        state.inspect = busy::hears_remark;
        play_scene(scene);
    }
    void close() {
        constexpr double past_it = 1014;
        mode = shut;
        looks = stage.read<obj_quorvin>(&instance::x, 0) >= past_it ? 2 : looks + 1;
    }
    static void hear(sound s, double music) {
        audio.play(s, 10);
        if (!session.remember) audio.gain(session.music1, music * settings.musicgain, 500);
    }
};
const kind_entry<obj_reuben_truth_draw> eye{"obj_reuben_truth_draw", {{"mode", &obj_reuben_truth_draw::mode}}};

}  // namespace
