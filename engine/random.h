// Chance. All of the game draws from this one generator, so that a test can seed it and get the same play again.
#pragma once

#include <cstdint>
#include <initializer_list>
#include <vector>

void seed_random(std::uint64_t seed);
void seed_random_from_clock();
void pin_random(std::uint64_t seed); // seeds, and keeps every later seed_random_from_clock out

double random_below(double end);              // 0 <= r < end
double random_between(double from, double to); // from <= r < to
int random_whole(int from, int to);           // both ends included

template <class T> const T& pick(const std::vector<T>& from) { return from[random_whole(0, static_cast<int>(from.size()) - 1)]; }
template <class T> T pick(std::initializer_list<T> from) { return from.begin()[random_whole(0, static_cast<int>(from.size()) - 1)]; }
