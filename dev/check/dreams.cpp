#include "dev/check/dreams.h"

#include "game/dialogue/actions.h"
#include "game/dialogue/scene_book.h"
#include "game/dialogue/scene_check.h"
#include "game/dialogue/scene_plan.h"
#include "game/state/dreams.h"
#include "game/world/staging/visions.h"

namespace {

// Out of Ken's lie there is a way once his fan has said everything: she opens it herself.
constexpr int told_to_fan = 17;

bool opens_way_out(int scene) { return scene == told_to_fan || scene_always(scene, &act::opens_way_out); }

// "burglar 6, hidden until 882"
int hidden_until(const planned_scene& p) {
    constexpr std::string_view words = "hidden until ";
    const auto at = p.place.find(words);
    return at == p.place.npos ? 0 : std::atoi(p.place.c_str() + at + words.size());
}

bool has_action(int scene, int code) {
    const auto& steps = scene_numbered(scene).steps;
    return std::any_of(steps.begin(), steps.end(), [&](const scene_step& s) { return s.what == scene_step::action && s.number == code; });
}

// He can't help it: he talks to somebody, or comes by on his way.
bool comes_by_itself(const planned_scene& p) {
    return p.begins.starts_with("click") || (p.begins.starts_with("player reaches") && p.begins.find(" if ") == p.begins.npos);
}

// Every scene that is sure to be there for him: the opening, those of the people he finds, and of those whom they call.
std::vector<int> sure_to_come(room dream, int opening) {
    const std::string its_name = '`' + std::string(dream.name()) + '`';
    std::vector<int> sure{opening};
    for (std::size_t known = 0; known != sure.size();) {
        known = sure.size();
        for (const auto& [scene, p] : scene_plan()) {
            if (p.place.find(its_name) == p.place.npos || !comes_by_itself(p) || std::count(sure.begin(), sure.end(), scene)) continue;
            const int call = hidden_until(p);
            if (!call || std::any_of(sure.begin(), sure.end(), [&](int s) { return has_action(s, call); })) sure.push_back(scene);
        }
    }
    return sure;
}

void check_dream(room dream, std::vector<std::string>& faults) {
    const auto fault = [&](const char* what) { faults.push_back("content/scenes: " + std::string(dream.name()) + ": " + what); };
    const vision* how = vision_of(dream);
    if (!how || how->opening < 0) return fault("no scene opens this dream");
    const std::vector<int> sure = sure_to_come(dream, how->opening);
    if (!scene_always(how->opening, &act::shows_him)) fault("its opening scene doesn't always let the detective appear");
    if (std::none_of(sure.begin(), sure.end(), opens_way_out)) fault("no scene is sure to open the way out");
}

}  // namespace

std::vector<std::string> check_dreams() {
    std::vector<std::string> faults;
    for (const dreamer& d : dreamers)
        for (room dream : d.behind)
            if (dream) check_dream(dream, faults);
    return faults;
}
