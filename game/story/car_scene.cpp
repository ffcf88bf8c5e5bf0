#include "game/story/car_scene.h"

#include "engine/art/catalogue.h"
#include "game/shell/loader.h"
#include "game/shell/save_manager.h"
#include "game/shell/settings.h"
#include "game/state/state.h"
#include "game/story/morning.h"

namespace {

const kind_entry<obj_car_scene> car_scene{"obj_car_scene", {
    {"scene", &obj_car_scene::scene}, {"time", &obj_car_scene::time}, {"pos", &obj_car_scene::pos}, {"lights", &obj_car_scene::lights},
    {"qv_flaps", &obj_car_scene::qv_flaps}, {"dadar_flaps", &obj_car_scene::dadar_flaps}}};

enum { begin = 3 };                // alarms

ride read_reporting_faults(int scene) {
    std::vector<std::string> faults;
    ride r = read_ride(content_folder() + "/rides/" + ride_name(scene) + ".txt", faults);
    for (const std::string& fault : faults) log_line(fault);
    // Without its file they just say nothing.
    return r.keyframes.empty() && scene != silent_ride ? read_reporting_faults(silent_ride) : r;
}

}  // namespace

void obj_car_scene::create() {
    audio.stop(session.music1);
    if (!audio.playing(session.music2)) session.music2 = audio.play(music_intro_radio, {.priority = 10, .loop = true});    // the game goes on here
    audio.gain(session.music2, settings.musicgain);
    start_car_loop();
    scene = ride_of_the_morning();
    audio.load_group(ride_name(scene));             // whoever goes on from here hasn't seen the day's title
    if (state.day > 0) SaveGameData(place_save);    // the night is over
    script = read_reporting_faults(scene);
    alarm[begin] = 30;
}

void obj_car_scene::on_alarm(int which) {
    if (which == begin) start = 1;
}

void obj_car_scene::step() {
    if (!start) return;
    ++time;
    for (; next_keyframe < script.keyframes.size() && script.keyframes[next_keyframe].frame <= time; ++next_keyframe)
        fire(script.keyframes[next_keyframe]);
    if (time >= script.end) leave();
}

void obj_car_scene::fire(const ride_keyframe& k) {
    switch (k.happens) {
    case ride_keyframe::clip: audio.play(k.spoken, 10); break;
    case ride_keyframe::qv_flaps: qv_flaps = k.shape; break;
    case ride_keyframe::dadar_flaps: dadar_flaps = k.shape; break;
    case ride_keyframe::turn_up: pos += 0.5, up = 1; break;
    case ride_keyframe::turn_down: pos -= 0.5, up = 0; break;
    case ride_keyframe::light_sweep: lights = 1; break;
    }
}

void obj_car_scene::draw_end() {
    if (!skip.complete()) return;
    leave();
    audio.play(sound_ui_forward, 5);
}

void obj_car_scene::leave() {
    start = 0;
    audio.unload_group(ride_name(scene));
    audio.stop_all();
    go_to_room(room_prologe);
}
