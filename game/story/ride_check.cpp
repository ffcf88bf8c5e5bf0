#include "game/story/ride_check.h"

#include "game/common.h"
#include "game/shell/language.h"
#include "game/story/ride.h"

#include <filesystem>

namespace {

constexpr int lamp_frames = 83, turn_frames = 6;      // how long a lamp and a turning head need

struct ride_checker {
    const ride& r;
    std::string file;
    std::vector<std::string>& faults;

    void fault(int frame, const std::string& what) { faults.push_back(file + ": frame " + std::to_string(frame) + ": " + what); }

    void check_subtitles() {
        int free_from = 0;
        for (const ride_subtitle& s : r.subtitles) {
            if (carsubs[s.text].empty()) fault(s.first, "there is no text " + std::to_string(s.text));
            if (s.first < free_from || s.end <= s.first || s.end > r.end) fault(s.first, "this subtitle stands in another one's time, or in none");
            free_from = s.end;
        }
    }

    void check_head_and_lamps() {
        int pose = 1, head_rests = 0, dark_again = 0;
        for (const ride_keyframe& k : r.keyframes) {
            const bool up = k.happens == ride_keyframe::turn_up;
            if (up || k.happens == ride_keyframe::turn_down) {
                pose += up ? 4 : -4;
                if (pose < 1 || pose > 9 || k.frame < head_rests) return fault(k.frame, "his head can't turn that way now");
                head_rests = k.frame + turn_frames;
            }
            if (k.happens == ride_keyframe::light_sweep && k.frame < dark_again) fault(k.frame, "the lamp before has not passed yet");
            if (k.happens == ride_keyframe::light_sweep) dark_again = k.frame + lamp_frames;
        }
    }

    void check_mouth(ride_keyframe::what whose) {
        constexpr int breath = 6;                     // frames that a mouth may take to close
        double silent_from = 0;
        int shape = 0;
        for (const ride_keyframe& k : r.keyframes) {
            if (k.happens == ride_keyframe::clip) silent_from = k.frame + k.spoken.seconds() * frames_a_second + breath;
            if (k.happens != whose) continue;
            shape = k.shape;
            if (shape && k.frame > silent_from) return fault(k.frame, "a mouth moves, but nothing is said");
        }
        if (shape) fault(r.end, "a mouth stays open");
    }
};

}  // namespace

std::vector<std::string> check_rides(const std::string& folder) {
    std::vector<std::string> faults;
    std::error_code missing;
    const std::filesystem::directory_iterator files(folder, missing);
    if (missing) return {folder + ": can't be read"};
    for (const auto& entry : files) {
        if (entry.path().extension() != ".txt") continue;
        const ride r = read_ride(entry.path().string(), faults);
        ride_checker check{r, entry.path().string(), faults};
        check.check_subtitles();
        check.check_head_and_lamps();
        check.check_mouth(ride_keyframe::qv_flaps);
        check.check_mouth(ride_keyframe::dadar_flaps);
    }
    return faults;
}
