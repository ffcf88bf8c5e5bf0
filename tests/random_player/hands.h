// Somebody who plays at random: he presses what he sees, holds on, lets go of nothing in time, changes from the mouse to the
// pad and back. Now and then he comes to his senses and only wants to walk a few steps; when that can't be had any more, the
// game is stuck. All that he does is lines of a scripted play, so that it can be played again.
#pragma once

#include <cstdint>
#include <deque>
#include <random>
#include <string>
#include <vector>

struct instance;

class random_hands {
public:
    random_hands(std::uint64_t seed, std::string steps_folder);

    std::string next_line();        // thought of from what is on the stage now
    std::string complaint() const { return stuck; }     // why he gave up, if he did

    void only_continue();           // goes on with the saved game, and has had enough when he can walk there
    bool has_had_enough() const { return enough; }

private:
    enum mood { by_mouse, by_keys, by_pad, wild };

    bool chance_of(double share) { return std::uniform_real_distribution<>(0, 1)(chance) < share; }
    int between(int from, int to) { return std::uniform_int_distribution(from, to)(chance); }
    template <class T> const T& any(const std::vector<T>& of) { return of[between(0, static_cast<int>(of.size()) - 1)]; }
    void say(std::string line) { coming.push_back(std::move(line)); }
    std::string frames(int from, int to) { return ' ' + std::to_string(between(from, to)); }

    // --- where he plays ---
    void begin();
    void go_somewhere();
    void set_up_day(int day);

    // --- at random ---
    void fool_around();
    void use_mouse();
    void use_keys();
    void use_pad();
    void do_something_odd();
    void be_curious();
    void press_or_hold(const std::string& control);
    void let_go();                  // of everything

    // --- where he points: "X Y" in the picture ---
    const instance* something();    // that can be pressed and is in view
    std::string somewhere();        // often on something
    std::string on(const instance& it);
    std::string answer_about(const instance& it);

    // --- in his right mind ---
    void try_to_walk();
    bool walked();
    void get_on_with_it();

    std::mt19937_64 chance;
    std::string steps;
    std::deque<std::string> coming;
    std::vector<std::string> held;
    mood likes = by_mouse;

    bool sober = false, only_continues = false, enough = false;
    long changes_mind_at = 0;       // frames
    long sober_since = 0;
    double stood_at = 0;
    bool tries_a_step = false;
    std::string stuck;
};
