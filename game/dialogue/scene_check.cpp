#include "game/dialogue/scene_check.h"

#include "engine/rows.h"
#include "game/dialogue/actions.h"
#include "game/dialogue/bubble.h"
#include "game/dialogue/scene_book.h"
#include "game/dialogue/scene_plan.h"
#include "game/shell/settings.h"
#include "game/shell/text.h"
#include "game/shell/translations.h"

#include <algorithm>
#include <filesystem>
#include <functional>
#include <map>

namespace {

// --- one scene ---------------------------------------------------------------------------------------------------------

class scene_inspection {
public:
    scene_inspection(int number, std::vector<std::string>& faults)
        : number(number), scene(scene_numbered(number)), steps(scene.steps), faults(faults) {}

    void run() {
        const auto planned = scene_plan().find(number);
        if (planned == scene_plan().end()) return fault(scene.row, "the game has no such scene: see plan.tsv");
        check_plan(planned->second);
        check_actions();
        follow_all_ways(planned->second);
    }

    // On whatever way the scene is played, something like that is among what it does.
    bool always(bool act::*kind_of_act) const {
        const auto does = [&](const scene_step& s) {
            const scene_action* a = s.what == scene_step::action ? action_numbered(s.number) : nullptr;
            return a && std::any_of(a->acts.begin(), a->acts.end(), [&](const act& each) { return each.*kind_of_act; });
        };
        std::vector<bool> seen(steps.size());
        std::vector<int> without_it{0};
        while (!without_it.empty()) {
            const auto step = static_cast<std::size_t>(without_it.back());
            without_it.pop_back();
            if (step >= steps.size()) return false;
            if (seen[step] || does(steps[step])) continue;
            seen[step] = true;
            const ways w = ways_from(static_cast<int>(step));
            if (w.out) return false;
            without_it.insert(without_it.end(), w.to.begin(), w.to.end());
        }
        return true;
    }

private:
    void fault(int row, const std::string& what) {
        faults.push_back(scene.file + ':' + std::to_string(row) + ": scene " + std::to_string(number) + ": " + what);
    }

    void check_plan(const planned_scene& p) {
        for (const requirement& r : p.holds) {
            auto holds = [&](int in) {
                const auto& all = scene_numbered(in).steps;
                return all.empty() || std::any_of(all.begin(), all.end(), [&](const scene_step& s) {
                    return s.what == scene_step::action && std::count(r.any_of.begin(), r.any_of.end(), s.number);
                });
            };
            if (std::any_of(r.in_scenes.begin(), r.in_scenes.end(), holds)) continue;
            std::string which;
            for (int code : r.any_of) which += (which.empty() ? "" : " or ") + std::to_string(code);
            fault(scene.row, "action " + which + " has to stand in it");
        }
        for (const planned_step& lead : p.led_to) check_landing(scene.row, lead.step, lead.why);
        for (const planned_step& line : p.lines_about)
            if (step_of(number, line.step).what != scene_step::line)
                fault(scene.row, "at @" + std::to_string(line.step) + " has to stand a line about " + line.why);
    }

    // Where a wait ends at a step that is not pinned, an action there is passed over.
    bool passed_over(int step) const {
        const scene_step& s = step_of(number, step);
        return !s.pinned && (s.what == scene_step::action || s.what == scene_step::jump);
    }

    void check_landing(int row, int step, const std::string& who) {
        if (step_of(number, step).pinned || (passed_over(step) && step_of(number, step + 1).pinned)) return;
        fault(row, who + " leads to @" + std::to_string(step) + ", which is missing");
    }

    void check_actions() {
        for (const scene_step& s : steps) {
            if (s.what != scene_step::action) continue;
            const scene_action* a = action_numbered(s.number);
            if (!a) fault(s.row, "there is no action " + std::to_string(s.number));
            if (!a) continue;
            for (const act& each : a->acts)
                for (const landing& l : each.may_lead_to)
                    if (l.scene == -1 || l.scene == number) check_landing(s.row, l.step, "action " + std::to_string(s.number));
        }
    }

    struct ways { std::vector<int> to; bool out = false; };

    ways ways_from(int step) const {
        const scene_step& s = steps[step];
        if (s.what == scene_step::end) return {{}, true};
        if (s.what == scene_step::jump) return {{s.number}};
        ways w;
        bool goes_on = true;
        if (const scene_action* a = s.what == scene_step::action ? action_numbered(s.number) : nullptr)
            for (const act& each : a->acts) {
                for (const landing& l : each.may_lead_to) {
                    const bool stays = (l.scene == -1 || l.scene == number) && l.step < static_cast<int>(steps.size());
                    if (stays) w.to.push_back(l.step);
                    if (stays && passed_over(l.step)) w.to.push_back(l.step + 1);
                    w.out |= !stays;
                }
                if (each.ends_here) goes_on = false, w.out |= each.may_lead_to.empty();
            }
        if (goes_on) w.to.push_back(step + 1);
        return w;
    }

    void follow_all_ways(const planned_scene& p) {
        const int count = static_cast<int>(steps.size());
        std::vector<bool> reached(count + 1), can_end(count + 1);
        std::vector<int> ahead{0};
        for (const planned_step& lead : p.led_to) {
            ahead.push_back(lead.step);
            if (!step_of(number, lead.step).pinned) ahead.push_back(lead.step + 1);      // an action there is passed over
        }
        while (!ahead.empty()) {
            const int step = ahead.back();
            ahead.pop_back();
            if (step > count || reached[step]) continue;
            reached[step] = true;
            if (step == count) continue;
            for (int next : ways_from(step).to) ahead.push_back(next);
        }
        if (reached[count]) fault(steps.back().row, "nothing ends it after this: write end, or goto");
        for (bool more = true; more;) {
            more = false;
            for (int step = count - 1; step >= 0; --step) {
                if (can_end[step]) continue;
                const ways w = ways_from(step);
                const auto leads_out = [&](int next) { return next >= count || can_end[next]; };
                can_end[step] = w.out || std::any_of(w.to.begin(), w.to.end(), leads_out);
                more |= can_end[step];
            }
        }
        for (int step = 0; step < count; ++step) {
            const bool written = steps[step].what != scene_step::gap;
            const bool is_end = steps[step].what == scene_step::end;        // one too many does no harm
            if (written && !is_end && !reached[step]) return fault(steps[step].row, "nothing leads here");
            if (written && !can_end[step]) return fault(steps[step].row, "the scene never ends from here");
        }
    }

    int number;
    const written_scene& scene;
    const std::vector<scene_step>& steps;
    std::vector<std::string>& faults;
};

// --- the words, in every language ----------------------------------------------------------------------------------------

void check_lengths(std::vector<std::string>& faults) {
    canvas.font(fonts.fontbubble);
    for (const auto& [scene, its] : all_scenes())
        for (const scene_step& s : its.steps)
            if (!fits_into_bubble(s.text)) faults.push_back(its.file + ':' + std::to_string(s.row) + ": too long for a bubble");
}

void check_lengths(const std::string& folder, language_number l, std::vector<std::string>& faults) {
    canvas.font(fonts.fontbubble);
    for (const translated_line& line : read_translations(folder, l, faults))
        if (!fits_into_bubble(line.words)) faults.push_back(at_row(line.file, line.row, "too long for a bubble"));
}

void check_words(const std::string& folder, std::vector<std::string>& faults) {
    const int spoken = settings.menupoints[option::language];
    for (int l = english; l <= last_language; ++l) {
        settings.menupoints[option::language] = l;
        scr_change_language_fonts();
        if (l == english) check_lengths(faults);
        else check_lengths(folder, language_number(l), faults);
    }
    settings.menupoints[option::language] = spoken;
    scr_change_language_fonts();
}

}  // namespace

// The plan tells in words where a scene plays and what begins it; rooms stand in `backquotes` there.
static void check_rooms(const std::string& words, const std::function<void(const std::string&)>& fault) {
    const std::vector<std::string> parts = cells_of(words, '`');
    for (std::size_t i = 1; i < parts.size(); i += 2)
        if (parts[i].starts_with("room_") && !room_named(parts[i])) fault("there is no " + parts[i]);
}

std::vector<std::string> check_scenes(const std::string& folder) {
    std::vector<std::string> faults = read_scenes(folder);
    for (const std::string& fault : faults_of_actions()) faults.push_back(fault);
    for (const auto& [scene, its] : all_scenes())
        if (!its.steps.empty()) scene_inspection(scene, faults).run();
    for (const auto& [scene, planned] : scene_plan()) {
        const auto fault = [&](const std::string& what) { faults.push_back(at_row(folder + "/plan.tsv", planned.row, what)); };
        if (!scene_can_play(scene)) fault("nobody has written scene " + std::to_string(scene));
        check_rooms(planned.place, fault), check_rooms(planned.begins, fault);
    }
    check_words(folder, faults);
    return faults;
}

bool scene_always(int scene, bool act::*kind_of_act) {
    std::vector<std::string> faults;
    return !scene_numbered(scene).steps.empty() && scene_inspection(scene, faults).always(kind_of_act);
}

said_lines said_in_scenes() {
    said_lines said;
    for (const auto& [scene, its] : all_scenes())
        for (const scene_step& s : its.steps)
            if (!s.text.empty()) said[{passage_of(scene), s.text}] = its.file;
    return said;
}
