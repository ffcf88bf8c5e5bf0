#include "engine/sound/audio.h"

#include "engine/art/catalogue.h"
#include "engine/machine.h"

#include <algorithm>
#include <cmath>

mixer audio;

namespace {
constexpr double frame_seconds = 1. / frames_a_second;
constexpr double hair = 1e-9;    // many small steps may fall that much short

// A place within the sound. In a loop every time has one.
double place(const mixer::heard& h, double seconds) {
    double length = h.what.seconds();
    if (!std::isfinite(seconds) || seconds < 0) return 0;
    return h.loop ? std::fmod(seconds, length) : std::min(seconds, length);
}

bool means(voices v, const mixer::heard& h) { return v.one ? h.id == v.one : v.all && h.what == v.all; }

double sound_gain(double g) { return g > 0 ? std::min(g, 1e3) : 0; }
}  // namespace

template <class F> void mixer::each(voices v, F f) {
    for (heard& h : alive)
        if (means(v, h)) f(h);
}

const mixer::heard* mixer::find(voice v) const {
    auto found = std::find_if(alive.begin(), alive.end(), [v](const heard& h) { return h.id == v; });
    return found == alive.end() ? nullptr : &*found;
}

voice mixer::play(sound s, const playing_as& how) {
    if (!s) return {};
    heard h;
    h.id = {++last};
    h.what = s, h.priority = how.priority, h.loop = how.loop, h.beat = how.beat;
    h.gain = h.gain_to = sound_gain(how.gain);
    h.own_pitch = how.pitch, h.from = how.from;
    h.position = place(h, how.offset);
    set_pitch(h);
    alive.push_back(h);
    return h.id;
}

void mixer::stop(voices v) {
    std::erase_if(alive, [v](const heard& h) { return means(v, h); });
}

void mixer::pause(voices v) { each(v, [](heard& h) { h.paused = h.by_itself = true; }); }
void mixer::resume(voices v) { each(v, [](heard& h) { h.paused = h.by_itself = false; }); }

bool mixer::playing(voices v) const {
    return std::any_of(alive.begin(), alive.end(), [v](const heard& h) { return means(v, h); });
}

bool mixer::paused(voices v) const {
    return std::any_of(alive.begin(), alive.end(), [v](const heard& h) { return h.paused && means(v, h); });
}

void mixer::gain(voices v, double to, double milliseconds) {
    each(v, [&](heard& h) {
        h.gain_to = sound_gain(to);
        h.fade_frames = std::max(0., milliseconds / 1000 / frame_seconds);
        if (h.fade_frames == 0) h.gain = h.gain_to;
    });
}

void mixer::scale_gain(voices v, double by) {
    each(v, [by](heard& h) { h.gain *= by, h.gain_to *= by; });
}

double mixer::gain(voice v) const {
    const heard* h = find(v);
    return h ? h->gain : 0;
}

void mixer::pitch(voices v, double to) {
    each(v, [&](heard& h) { h.own_pitch = to, set_pitch(h); });
}

// Never 0, since then the sound would never end and whoever waits for that neither.
void mixer::set_pitch(heard& h) const {
    bool placed = h.from.index >= 0 && h.from.index < static_cast<int>(emitter_pitch.size());
    double p = h.own_pitch * (placed ? emitter_pitch[h.from.index] : 1);
    h.pitch = p > 0 ? std::clamp(p, .01, 100.) : .01;
}

double mixer::position(voice v) const {
    const heard* h = find(v);
    return h ? h->position : 0;
}

void mixer::seek(voice v, double seconds) {
    each(v, [&](heard& h) { h.position = place(h, seconds), ++h.moves; });
}

sound mixer::what(voice v) const {
    const heard* h = find(v);
    return h ? h->what : sound{};
}

void mixer::pause_all(std::initializer_list<voice> but) {
    for (heard& h : alive) h.paused |= std::find(but.begin(), but.end(), h.id) == but.end();
}

void mixer::resume_all() {
    for (heard& h : alive) h.paused = h.by_itself;
}

void mixer::stop_all() { alive.clear(); }
void mixer::master_gain(double to) { master = to > 0 ? std::min(to, 1.) : 0; }

emitter mixer::make_emitter() {
    emitter_pitch.push_back(1);
    return {static_cast<int>(emitter_pitch.size()) - 1};
}

void mixer::pitch(emitter e, double to) {
    if (e.index < 0 || e.index >= static_cast<int>(emitter_pitch.size())) return;
    emitter_pitch[e.index] = to;
    for (heard& h : alive)
        if (h.from.index == e.index) set_pitch(h);
}

void mixer::load_group(std::string_view name) { std::erase(unloaded, name); }

void mixer::unload_group(std::string_view name) {
    if (group_loaded(name)) unloaded.emplace_back(name);
    std::erase_if(alive, [name](const heard& h) { return facts(h.what).group == name; });
}

bool mixer::group_loaded(std::string_view name) const {
    return std::find(unloaded.begin(), unloaded.end(), name) == unloaded.end();
}

void mixer::run_frame() {
    for (heard& h : alive) {
        if (h.paused) continue;
        h.position += h.pitch * frame_seconds;
        if (h.fade_frames > 1) h.gain += (h.gain_to - h.gain) / h.fade_frames, h.fade_frames -= 1;
        else h.gain = h.gain_to, h.fade_frames = 0;
    }
    std::erase_if(alive, [](const heard& h) { return !h.loop && h.position >= h.what.seconds() - hair; });
    for (heard& h : alive)
        if (h.loop && h.position >= h.what.seconds() - hair) h.position = place(h, h.position + hair);
}

void mixer::reset() {
    long used = last;  // a voice from before stays dead
    *this = {};
    last = used;
}
