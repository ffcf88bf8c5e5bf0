#include "engine/device/speaker.h"

#include "engine/art/catalogue.h"
#include "engine/device/sound_files.h"
#include "engine/log.h"
#include "engine/machine.h"
#include "engine/sound/audio.h"

#include <AL/al.h>
#include <AL/alc.h>
#include <AL/alext.h>
#include <algorithm>
#include <cmath>
#include <cstdlib>
#include <dlfcn.h>
#include <map>
#include <optional>
#include <utility>

namespace {

constexpr double frame_seconds = 1. / frames_a_second;
constexpr int most_sources = 64;
constexpr int listening_rate = 44100;
constexpr std::size_t most_bytes_kept = 24 << 20;   // of sounds that do not play now
constexpr double tolerance = .1;        // seconds a voice may be off before it is set right …
constexpr double beat_tolerance = .02;  // … one that gives the beat
constexpr double patience = .3;         // if it stays off so long: after a slow frame the game soon catches up
constexpr double longest_ringing = 1;   // seconds a file may go on after its manifest's end

// A sound's file as far as it is read: pieces that are queued one after the other.
struct recording {
    std::vector<ALuint> pieces;
    long samples = 0;              // on each side
    int rate = listening_rate;
    bool complete = false;
    long last_used = 0;
    double seconds() const { return static_cast<double>(samples) / rate; }
    std::size_t bytes() const { return static_cast<std::size_t>(samples) * 2 * sizeof(short); }
};

// A voice of the mixer and the source that plays it.
struct track {
    mixer::heard as;
    recording* of = nullptr;
    ALuint source = 0;             // none: unheard
    std::size_t queued = 0;        // pieces
    enum { waits, runs, halts, over } state = waits;  // halts: paused, silent, and about to stand still
    bool whole = false;            // the file's end is queued: when the source stops, it has been heard
    bool loops = false;
    enum { lives, rings, fades } end = lives;  // after the mixer's voice: on to the file's end, or off without a crack
    int laps = 0;
    double begins = 0, due = 0;    // seconds into the file: where it starts to be heard, and where it ought to be now
    double off_since = -1;
};

// Two that the game has started together, or one at the place of the other.
bool in_step(const track& a, const track& b) {
    auto keeps_step = [](const track& t) { return t.as.loop || facts(t.as.what).kind == "music"; };
    return keeps_step(a) && keeps_step(b) && std::abs(a.as.position - b.as.position) < 1e-6 && a.as.pitch == b.as.pitch;
}

// ALSA explains at length that there is no sound card; one line of our own says it as well.
void say_nothing(const char*, int, const char*, int, const char*, ...) {}
void hush_libraries() {
    setenv("ALSOFT_LOGLEVEL", "0", 0);
    if (void* alsa = dlopen("libasound.so.2", RTLD_LAZY))
        if (auto set_handler = reinterpret_cast<int (*)(decltype(&say_nothing))>(dlsym(alsa, "snd_lib_error_set_handler")))
            set_handler(say_nothing);
}

class speaker {
public:
    speaker(const content_folders& where, bool listens) : content(where), listening(listens) { open(); }
    ~speaker() { close(); }

    bool works() const { return device; }

    void frame() {
        if (device && lost()) {
            log_line("the sound card is gone: nothing can be heard");
            close();
            try_again = now();
        }
        if (!device && !came_back()) return;
        ++frames;
        follow_mixer();
        take_pieces();
        lend_sources();
        for (track& t : tracks)
            if (t.source && t.end == track::lives) feed(t);
        keep_time();
        start();
        forget_old();
    }

    std::vector<float> hear(int samples) {
        std::vector<float> both_sides(samples * 2);
        if (device) render(device, both_sides.data(), samples);
        heard += samples;
        return both_sides;
    }

private:
    double now() const { return listening ? static_cast<double>(heard) / listening_rate : seconds_since_start(); }

    // --- the device -------------------------------------------------------------------------------------------------
    bool open() {
        if (listening) {
            auto open_loopback = reinterpret_cast<LPALCLOOPBACKOPENDEVICESOFT>(alcGetProcAddress(nullptr, "alcLoopbackOpenDeviceSOFT"));
            render = reinterpret_cast<LPALCRENDERSAMPLESSOFT>(alcGetProcAddress(nullptr, "alcRenderSamplesSOFT"));
            device = open_loopback(nullptr);
        } else {
            device = alcOpenDevice(nullptr);
        }
        const ALCint hearing[] = {ALC_FORMAT_CHANNELS_SOFT, ALC_STEREO_SOFT, ALC_FORMAT_TYPE_SOFT, ALC_FLOAT_SOFT,
                                  ALC_FREQUENCY, listening_rate, 0};
        context = device ? alcCreateContext(device, listening ? hearing : nullptr) : nullptr;
        if (!context || !alcMakeContextCurrent(context)) {
            close();
            return false;
        }
        files.emplace(content);
        while (idle.size() < most_sources) {
            ALuint s = 0;
            alGenSources(1, &s);
            if (alGetError() != AL_NO_ERROR) break;
            alSourcei(s, AL_DIRECT_CHANNELS_SOFT, AL_TRUE);  // left stays left: nothing here has a place in space
            alSourcei(s, AL_SOURCE_RESAMPLER_SOFT, alGetInteger(AL_NUM_RESAMPLERS_SOFT) - 1);  // the finest
            alSourcef(s, AL_MAX_GAIN, 16);
            idle.push_back(s);
        }
        alGetError();  // a wish that this device can't fulfil does no harm
        return true;
    }

    void close() {
        tracks.clear(), recordings.clear(), idle.clear();  // what they name goes with the device
        files.reset();
        alcMakeContextCurrent(nullptr);
        if (context) alcDestroyContext(std::exchange(context, nullptr));
        if (device) alcCloseDevice(std::exchange(device, nullptr));
    }

    bool lost() const {
        ALCint there = 1;
        if (!listening) alcGetIntegerv(device, ALC_CONNECTED, 1, &there);
        return !there;
    }

    // One that was never there is not waited for.
    bool came_back() {
        if (!try_again || now() < *try_again) return false;
        try_again = now() + 3;
        return open();
    }

    // --- voices -----------------------------------------------------------------------------------------------------

    // Both lists are in the order in which the voices began.
    void follow_mixer() {
        std::vector<track> next;
        auto t = tracks.begin();
        auto pass_over = [&] {
            if (outlasts_voice(*t)) next.push_back(*t);
            else release(*t);
            ++t;
        };
        for (const mixer::heard& v : audio.voices_now()) {
            while (t != tracks.end() && (t->end != track::lives || t->as.id.id < v.id.id)) pass_over();
            bool known = t != tracks.end() && t->as.id == v.id;
            next.push_back(known ? *t++ : track{.of = &recording_of(v.what)});
            follow(next.back(), v, !known);
        }
        while (t != tracks.end()) pass_over();
        tracks = std::move(next);
        alListenerf(AL_GAIN, static_cast<float>(audio.master_gain()));
    }

    // The frame that has just been worked out is heard from now on, so a voice is due where it was before it.
    static void follow(track& t, const mixer::heard& v, bool is_new) {
        const bool moved = is_new || v.moves != t.as.moves;
        if (moved) t.laps = 0;
        else if (v.position < t.as.position) ++t.laps;
        t.due = t.laps * v.what.seconds() + v.position - (v.paused ? 0 : v.pitch * frame_seconds);
        if (t.due < 0) t.due = v.loop ? t.due + v.what.seconds() : 0;
        if (moved) t.state = track::waits;
        if (moved || v.paused) t.begins = t.due;
        t.as = v;
    }

    // The mixer has no such voice any more. One that was stopped is silent in one frame and stops in the next.
    bool outlasts_voice(track& t) const {
        if (!t.source || t.end == track::fades) return false;
        if (t.end == track::rings) return state_of(t) == AL_PLAYING;
        const double left = t.as.what.seconds() - t.as.position - t.as.pitch * frame_seconds;
        const bool by_itself = !t.as.loop && !t.as.paused && left < 1e-6;
        const bool soon_over = t.of->complete && t.of->seconds() < t.as.what.seconds() + longest_ringing;
        t.end = by_itself && soon_over ? track::rings : track::fades;
        if (t.end == track::fades) alSourcef(t.source, AL_GAIN, 0);
        return true;
    }

    static ALint state_of(const track& t) {
        ALint state = AL_STOPPED;
        alGetSourcei(t.source, AL_SOURCE_STATE, &state);
        return state;
    }

    // --- recordings -------------------------------------------------------------------------------------------------
    recording& recording_of(sound s) {
        auto [found, is_new] = recordings.try_emplace(s);
        if (is_new) files->read(s);
        return found->second;
    }

    void take_pieces() {
        using std::chrono::milliseconds;
        using until = sound_files::until;
        auto fresh = listening ? files->take(until::read, milliseconds(10000)) : files->take(until::begun, milliseconds(5));
        for (const sound_piece& p : fresh) {
            recording& r = recordings[p.of];
            r.rate = p.rate, r.complete = p.last;
            if (!p.samples.empty()) {
                r.pieces.push_back(0);
                alGenBuffers(1, &r.pieces.back());
                const auto bytes = static_cast<ALsizei>(p.samples.size() * sizeof(short));
                alBufferData(r.pieces.back(), AL_FORMAT_STEREO16, p.samples.data(), bytes, p.rate);
                r.samples += static_cast<long>(p.samples.size() / 2);
            }
            if (r.complete && r.samples && std::abs(r.seconds() - p.of.seconds()) > tolerance)
                log_once("sound " + std::string(p.of.name()) + " lasts " + std::to_string(r.seconds()) +
                         " seconds, but its manifest says " + std::to_string(p.of.seconds()));
        }
    }

    // What was played long ago makes room.
    void forget_old() {
        std::size_t kept = 0;
        for (track& t : tracks) t.of->last_used = frames;
        for (auto& [s, r] : recordings) kept += r.last_used < frames ? r.bytes() : 0;
        while (kept > most_bytes_kept) {
            auto age = [this](const recording& r) { return r.complete ? frames - r.last_used : 0; };
            auto oldest = std::max_element(recordings.begin(), recordings.end(),
                                           [&](auto& a, auto& b) { return age(a.second) < age(b.second); });
            recording& r = oldest->second;
            if (age(r) == 0) return;
            kept -= r.bytes();
            alDeleteBuffers(static_cast<ALsizei>(r.pieces.size()), r.pieces.data());
            recordings.erase(oldest);
        }
    }

    // --- sources ----------------------------------------------------------------------------------------------------

    // When there are not enough, what matters more takes one from what matters less.
    void lend_sources() {
        for (track& t : tracks) {
            if (t.source || t.end != track::lives || t.state == track::over || (t.of->complete && !t.of->samples)) continue;
            if (idle.empty()) {
                auto least = std::min_element(tracks.begin(), tracks.end(), [](auto& a, auto& b) { return worth(a) < worth(b); });
                if (worth(*least) < t.as.priority) release(*least);
            }
            if (idle.empty()) continue;
            t.source = idle.back();
            idle.pop_back();
        }
    }

    static double worth(const track& t) { return !t.source ? HUGE_VAL : t.end == track::lives ? t.as.priority : -HUGE_VAL; }

    void release(track& t) {
        if (!t.source) return;
        alSourceStop(t.source);
        alSourcei(t.source, AL_BUFFER, 0);
        alSourcei(t.source, AL_LOOPING, AL_FALSE);
        idle.push_back(std::exchange(t.source, 0));
        t.queued = 0, t.whole = t.loops = false;
        if (t.state != track::over) t.state = track::waits;
    }

    void feed(track& t) {
        if (t.queued < t.of->pieces.size()) {
            alSourceQueueBuffers(t.source, static_cast<ALsizei>(t.of->pieces.size() - t.queued), &t.of->pieces[t.queued]);
            t.queued = t.of->pieces.size();
        }
        if (bool loops = t.as.loop && t.of->complete; loops != t.loops) alSourcei(t.source, AL_LOOPING, t.loops = loops);
        alSourcef(t.source, AL_GAIN, t.as.paused ? 0 : static_cast<float>(t.as.gain));
        alSourcef(t.source, AL_PITCH, static_cast<float>(t.as.pitch));

        const ALint state = state_of(t);
        if (state == AL_PLAYING && t.of->complete) t.whole = true;
        if (state == AL_STOPPED && t.state == track::runs) t.state = t.whole ? track::over : track::waits;  // waits: it ran dry
        if (t.state == track::over) release(t);
    }

    // --- time -------------------------------------------------------------------------------------------------------
    static double position(const track& t) {
        ALint sample = 0;
        alGetSourcei(t.source, AL_SAMPLE_OFFSET, &sample);
        return static_cast<double>(sample) / t.of->rate;
    }

    static double tolerance_for(const track& t) { return t.as.beat ? beat_tolerance : tolerance; }

    static bool is_off(const track& t) {
        if (t.state != track::runs || t.end != track::lives) return false;
        const double by = position(t) - t.due;
        return std::abs(t.loops ? std::remainder(by, t.of->seconds()) : by) > tolerance_for(t);
    }

    // A sound card's clock is not the computer's, and while the game stalls the sound runs on.
    void keep_time() {
        for (track& t : tracks) {
            if (!is_off(t)) t.off_since = -1;
            else if (t.off_since < 0) t.off_since = now();
            else if (now() - t.off_since > patience)
                for (track& mate : tracks)
                    if (&mate == &t || (mate.state == track::runs && in_step(t, mate))) mate.state = track::waits, mate.begins = mate.due;
        }
    }

    // Where in its file a voice begins to be heard. Music joins what plays in step with it, to the sample; anything that
    // is only a little late is heard from its start.
    double entrance(const track& t) const {
        for (const track& mate : tracks)
            if (mate.state == track::runs && mate.end == track::lives && in_step(t, mate)) return position(mate);
        return t.due - t.begins < tolerance_for(t) ? t.begins : t.due;
    }

    // All that starts or goes on in one frame does so in one moment.
    void start() {
        std::vector<ALuint> starting;
        std::vector<track*> started;
        for (track& t : tracks) {
            if (!t.source || t.end != track::lives) continue;
            if (t.as.paused) {
                if (t.state == track::halts) alSourceStop(t.source), t.state = track::waits;
                else if (t.state == track::runs) t.state = track::halts;
            } else if ((t.state == track::waits || t.state == track::halts) && enter(t)) {
                starting.push_back(t.source), started.push_back(&t);
            }
        }
        if (!starting.empty()) alSourcePlayv(static_cast<ALsizei>(starting.size()), starting.data());
        for (track* t : started) t->state = track::runs;
        if (ALenum e = alGetError(); e != AL_NO_ERROR) log_once(std::string("the sound device says: ") + alGetString(e));
    }

    bool enter(track& t) {
        double from = entrance(t);
        if (t.loops) from = std::fmod(from, t.of->seconds());
        const long sample = std::lround(from * t.of->rate);
        if (sample >= t.of->samples) {
            if (t.of->complete) t.state = track::over;  // the file is shorter than its manifest says
            return false;
        }
        alSourceStop(t.source);
        alSourcei(t.source, AL_SAMPLE_OFFSET, static_cast<ALint>(sample));
        t.whole = t.of->complete;
        return true;
    }

    const content_folders content;
    const bool listening;
    LPALCRENDERSAMPLESSOFT render = nullptr;
    ALCdevice* device = nullptr;
    ALCcontext* context = nullptr;
    std::optional<double> try_again;
    std::optional<sound_files> files;
    std::map<sound, recording> recordings;
    std::vector<track> tracks;
    std::vector<ALuint> idle;
    long frames = 0, heard = 0;
};

std::optional<speaker> out;

}  // namespace

void speaker_open(const content_folders& content) {
    hush_libraries();
    out.emplace(content, false);
    if (!out->works()) log_line("no sound card: nothing can be heard");
}

void speaker_listen(const content_folders& content) { out.emplace(content, true); }

void speaker_frame() {
    if (out) out->frame();
}

void speaker_close() { out.reset(); }
std::vector<float> speaker_hear(int samples) { return out ? out->hear(samples) : std::vector<float>(samples * 2); }
