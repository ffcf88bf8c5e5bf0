#include "engine/plays/play.h"

#include "engine/draw/canvas.h"
#include "engine/frame.h"
#include "engine/input/controls.h"
#include "engine/log.h"
#include "engine/machine.h"
#include "engine/rows.h"
#include "engine/stage/stage.h"

#include <cmath>
#include <filesystem>
#include <fstream>
#include <set>
#include <sstream>

namespace {

struct wrong_line { std::string why; };      // the line can't be read
struct broken_promise { std::string what; }; // the play does not go as the file says

using words = std::vector<std::string>;

double number(const std::string& text) {
    if (auto n = number_in<double>(text)) return *n;
    throw wrong_line{text + " is no number"};
}

std::string shown(const value& v) {
    if (auto* s = std::get_if<std::string>(&v)) return *s;
    std::ostringstream out;
    out << std::get<double>(v);
    return out.str();
}

struct term { std::string name, op, wanted; };

// NAME OP VALUE [and NAME OP VALUE …]
std::vector<term> read_condition(const words& line, std::size_t from, std::size_t to) {
    static const std::set<std::string> operators{"==", "!=", "<", ">", "<=", ">="};
    std::vector<term> terms;
    for (std::size_t i = from;; i += 4) {
        if (i + 3 > to || !operators.contains(line[i + 1])) throw wrong_line{"a condition is NAME OP VALUE"};
        terms.push_back({line[i], line[i + 1], line[i + 2]});
        if (i + 3 == to) return terms;
        if (line[i + 3] != "and") throw wrong_line{"conditions are joined by 'and'"};
    }
}

class player {
public:
    explicit player(const play_names& n) : names(n) {}

    play_result obey(const std::string& file) {
        std::ifstream in(file);
        if (!in) {
            log_line(file + ": can't be read");
            return play_result::unreadable;
        }
        return obey(file, [&in]() -> std::optional<std::string> {
            std::string line;
            if (!std::getline(in, line)) return {};
            return line;
        });
    }

    play_result obey(const std::string& file, const next_line& next) {
        for (int n = 1; !machine.quit; ++n) {
            const auto line = next();
            if (!line) break;
            auto at = [&] { return file + ":" + std::to_string(n) + ": "; };
            try {
                words w = words_of(*line);
                if (!w.empty()) {
                    play_result r = obey_line(w, file);
                    if (r != play_result::passed) return r;
                }
            } catch (const wrong_line& e) {
                log_line(at() + e.why);
                return play_result::unreadable;
            } catch (const broken_promise& e) {
                log_line(at() + e.what);
                return play_result::failed;
            }
        }
        return play_result::passed;
    }

private:
    play_result obey_line(const words& w, const std::string& file) {
        const std::string& verb = w[0];
        auto need = [&](std::size_t least, std::size_t most) {
            if (w.size() < least + 1 || w.size() > most + 1) throw wrong_line{verb + ": wrong number of words"};
        };
        if (verb == "frames") need(1, 1), run(number(w[1]));
        else if (verb == "press") need(1, 2), press(w[1], w.size() > 2 ? number(w[2]) : 1);
        else if (verb == "down") need(1, 1), hold(w[1], true);
        else if (verb == "up") need(1, 1), hold(w[1], false);
        else if (verb == "stick") need(3, 3), stick(w[1], number(w[2]), number(w[3]));
        else if (verb == "pad") need(1, 1), pad().connected = either(w[1], "plugged", "unplugged");
        else if (verb == "pointer") need(1, 1), hands.touch = either(w[1], "finger", "mouse");
        else if (verb == "point") need(1, 3), point(w), run(1);
        else if (verb == "click") need(1, 3), point(w), run(1), press("mouse");
        else if (verb == "answer") need(1, 1), answer(w[1]);
        else if (verb == "until") until(w);
        else if (verb == "expect") expect(read_condition(w, 1, w.size()));
        else if (verb == "set") need(2, 2), write(w[1], w[2]);
        else if (verb == "show") need(1, 99), show(w);
        else if (verb == "enter") need(1, 1), enter(w[1]);
        else if (verb == "shot") need(1, 1), shot(w[1]);
        else if (verb == "include") {
            need(1, 1);
            if (++depth > 20) throw wrong_line{"files include each other"};
            play_result r = obey((std::filesystem::path(file).parent_path() / w[1]).string());
            --depth;
            return r;
        } else throw wrong_line{"'" + verb + "' is nothing a play can do"};
        return play_result::passed;
    }

    void run(double frames) {
        for (int i = 0; i < frames && !machine.quit; ++i) {
            run_one_frame(hands, true);
            hands.keys_hit.reset(), hands.mouse_hit.reset();
            hands.typed.clear();
        }
    }

    static bool either(const std::string& word, const char* yes, const char* no) {
        if (word != yes && word != no) throw wrong_line{word + " is neither " + yes + " nor " + no};
        return word == yes;
    }

    pad_sample& pad() {
        if (hands.pads.empty()) hands.pads.push_back({.connected = true, .description = "Controller (scripted)"});
        return hands.pads[0];
    }

    void press(const std::string& control, double frames = 1) { hold(control, true), run(frames), hold(control, false), run(1); }

    void hold(const std::string& control, bool down) {
        last_control = control;
        if (control == "mouse") hands.mouse[int(mouse_button::left)] = down;
        else if (control == "mouse-right") hands.mouse[int(mouse_button::right)] = down;
        else if (control.starts_with("pad-")) {
            pad_button b = pad_button_named(control.substr(4));
            if (b == pad_button::none) throw wrong_line{"no gamepad has a " + control};
            pad().down[int(b)] = down;
        } else {
            key k = key_named(control);
            if (k == key::none) throw wrong_line{"there is no control " + control};
            hands.keys[int(k)] = down;
        }
    }

    void stick(const std::string& which, double x, double y) {
        if (which != "left" && which != "right") throw wrong_line{"a stick is left or right"};
        bool left = which == "left";
        pad().axis[int(left ? pad_axis::left_x : pad_axis::right_x)] = x;
        pad().axis[int(left ? pad_axis::left_y : pad_axis::right_y)] = y;
    }

    // X Y on the screen; middle X Y, X from its middle; KIND; KIND and so far from its origin; what a menu offers, by two words.
    void point(const words& w) {
        if (w.size() == 3 && !number_in<double>(w[1])) {
            const auto there = button(w[1], w[2]);
            if (!there) throw broken_promise{"no menu offers that"};
            return point_at(*there);
        }
        if (w.size() == 3) {
            hands.pointer_x = number(w[1]), hands.pointer_y = number(w[2]);
            return;
        }
        if (w[1] == "middle" && w.size() == 4) {
            hands.pointer_x = canvas.interface_width() / 2 + number(w[2]), hands.pointer_y = number(w[3]);
            return;
        }
        instance& it = first(w[1]);
        if (w.size() == 4) return point_in_room(it.x + number(w[2]), it.y + number(w[3]));
        box b = it.bounds();
        point_in_room(b.right > b.left ? (b.left + b.right) / 2 : it.x, b.bottom > b.top ? (b.top + b.bottom) / 2 : it.y);
    }

    void point_at(const box& b) { point_in_room((b.left + b.right) / 2, (b.top + b.bottom) / 2); }

    void point_in_room(double x, double y) {
        hands.pointer_x = (x - stage.view.x) * canvas.interface_width() / stage.view.width;
        hands.pointer_y = (y - stage.view.y) * canvas.interface_height() / stage.view.height;
    }

    std::optional<box> button(const std::string& name, const std::string& of = "") {
        return names.button ? names.button(name, of) : std::nullopt;
    }

    // By the hand that was used last.
    void answer(const std::string& word) {
        const bool yes = either(word, "yes", "no"), by_pad = last_control.starts_with("pad-");
        for (int i = 0; !button(word); ++i) {
            if (i >= 9000 || machine.quit) throw broken_promise{"nobody asks for yes or no"};
            run(1);
        }
        if (last_control.starts_with("mouse")) return point_at(*button(word)), run(1), press("mouse");
        press(by_pad ? yes ? "pad-left" : "pad-right" : yes ? "Left" : "Right");
        press(by_pad ? "pad-a" : "Enter");
    }

    void until(const words& w) {
        std::size_t end = w.size();
        double limit = 9000;
        if (end > 3 && w[end - 2] == "within") limit = number(w[end - 1]), end -= 2;
        auto terms = read_condition(w, 1, end);
        for (int i = 0; !holds(terms); ++i) {
            if (i >= limit || machine.quit) expect(terms);
            run(1);
        }
    }

    void expect(const std::vector<term>& terms) {
        for (const term& t : terms)
            if (!holds({t})) throw broken_promise{t.name + " " + t.op + " " + t.wanted + ", but it is " + shown(read(t.name))};
    }

    bool holds(const std::vector<term>& terms) {
        for (const term& t : terms) {
            value v = read(t.name);
            auto wanted = number_in<double>(t.wanted);
            if (auto* s = std::get_if<std::string>(&v)) {
                if (t.op == "==" ? *s != t.wanted : t.op == "!=" ? *s == t.wanted : true) return false;
                continue;
            }
            double n = std::get<double>(v), m = wanted.value_or(std::nan(""));
            bool same = std::abs(n - m) < 1e-9;
            bool true_here = t.op == "==" ? same : t.op == "!=" ? !same : t.op == "<" ? n < m && !same : t.op == ">" ? n > m && !same
                             : t.op == "<=" ? n <= m || same : n >= m || same;
            if (!true_here) return false;
        }
        return true;
    }

    kind& kind_called(std::string_view name) {
        if (kind* k = kind_named(name)) return *k;
        throw wrong_line{"there is no kind " + std::string(name)};
    }

    instance& first(std::string_view kind_name) {
        kind_called(kind_name);
        if (instance* it = stage.first(kind_name)) return *it;
        throw broken_promise{"there is no " + std::string(kind_name) + " in " + std::string(stage.current_room().name())};
    }

    static std::optional<int> alarm_number(std::string_view field) {
        if (field.size() == 8 && field.starts_with("alarm[") && field[6] >= '0' && field[6] <= '9') return field[6] - '0';
        return {};
    }

    value read(const std::string& name) {
        if (name == "room") return std::string(stage.current_room().name());
        if (name == "frame") return static_cast<double>(stage.frame);
        if (name.starts_with("count(") && name.back() == ')')
            return static_cast<double>(kind_called(name.substr(6, name.size() - 7)).living.size());
        if (auto dot = name.find('.'); dot != std::string::npos && !number_in<double>(name)) {
            instance& it = first(name.substr(0, dot));
            std::string field = name.substr(dot + 1);
            if (auto n = alarm_number(field)) return static_cast<double>(int(it.alarm[*n]));
            if (auto* f = it.what().field(field)) return f->get(it);
            throw wrong_line{std::string(it.kind_name()) + " gives out no field " + field};
        }
        if (names.get)
            if (auto v = names.get(name)) return *v;
        throw wrong_line{"nothing is called " + name};
    }

    void write(const std::string& name, const std::string& text) {
        value v = text;
        if (auto n = number_in<double>(text)) v = *n;
        if (auto dot = name.find('.'); dot != std::string::npos) {
            instance& it = first(name.substr(0, dot));
            std::string field = name.substr(dot + 1);
            auto* f = it.what().field(field);
            if (auto n = alarm_number(field)) it.alarm[*n] = number(text);
            else if (f) f->set(it, v);
            else throw wrong_line{std::string(it.kind_name()) + " gives out no field " + field};
        } else if (!names.set || !names.set(name, v)) throw wrong_line{"nothing that can be set is called " + name};
    }

    void show(const words& w) {
        std::string line;
        for (std::size_t i = 1; i < w.size(); ++i) line += (i > 1 ? ", " : "") + w[i] + " = " + shown(read(w[i]));
        log_line(line);
    }

    void enter(const std::string& name) {
        room target = room_named(name);
        if (!target) throw wrong_line{"there is no room " + name};
        const auto go = [this, target] { names.enter ? names.enter(target) : stage.go_to(target); };
        go();
        const auto opened = [target] { return stage.current_room() == target || stage.sleeps(target); };   // something may cover it at once
        for (int i = 0; !opened(); ++i) {
            if (i > 9000 || machine.quit) throw broken_promise{"never came to " + name};
            if (i % 1000 == 999) go();             // the game itself wanted to go elsewhere in that very frame
            run(1);
        }
        run(1);
    }

    void shot(const std::string& file) {
        if (!names.shot || !names.shot(file)) throw broken_promise{"no picture could be taken"};
    }

    const play_names& names;
    input_sample hands;
    std::string last_control = "mouse";
    int depth = 0;
};

}  // namespace

play_result run_play(const std::string& file, const play_names& names) { return player(names).obey(file); }
play_result run_play(const next_line& next, const play_names& names) { return player(names).obey("line", next); }
