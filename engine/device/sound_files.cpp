#include "engine/device/sound_files.h"

#include "engine/log.h"

#include <algorithm>
#include <cmath>
#include <filesystem>
#include <memory>
#include <sndfile.h>
#include <utility>

struct sound_files::open_file {
    sound of;
    std::unique_ptr<SNDFILE, int (*)(SNDFILE*)> file{nullptr, sf_close};
    SF_INFO info{};
    sf_count_t frames_read = 0;
};

namespace {

// The first piece is there at once, the later ones are larger.
sf_count_t piece_length(sf_count_t read_before, int rate) { return std::clamp<sf_count_t>(read_before, rate / 2, rate * 4); }

short sample(float from) { return static_cast<short>(std::clamp(std::lround(from * 32768), -32768l, 32767l)); }

std::string file_of(sound s, const content_folders& folders) {
    for (const std::string& folder : {folders.own, folders.standins})
        for (const char* ending : {".ogg", ".wav", ".flac"}) {
            std::string file = folder + "/sound/" + std::string(s.name()) + ending;
            std::error_code none;
            if (std::filesystem::is_regular_file(file, none)) return file;
        }
    return "";
}

bool can_be_heard(const SF_INFO& i) { return i.channels <= 32 && i.samplerate >= 1000 && i.samplerate <= 400000; }

}  // namespace

std::string fault_of(const std::string& sound_file, sound s) {
    constexpr double tolerance = .1;
    SF_INFO info{};
    std::unique_ptr<SNDFILE, int (*)(SNDFILE*)> file(sf_open(sound_file.c_str(), SFM_READ, &info), sf_close);
    if (!file) return sf_strerror(nullptr);
    if (!can_be_heard(info)) return "no sound can be like that";
    const double seconds = double(info.frames) / info.samplerate;
    if (std::abs(seconds - s.seconds()) <= tolerance) return "";
    return "lasts " + std::to_string(seconds) + " seconds, but its manifest says " + std::to_string(s.seconds());
}

sound_files::sound_files(content_folders where) : folders(std::move(where)), thread([this] { run(); }) {}

sound_files::~sound_files() {
    {
        std::scoped_lock hold(lock);
        ends = true;
    }
    changed.notify_all();
    thread.join();
}

void sound_files::read(sound s) {
    {
        std::scoped_lock hold(lock);
        wanted.push_back(s);
        ++not_begun, ++not_read;
    }
    changed.notify_all();
}

std::vector<sound_piece> sound_files::take(until what, std::chrono::milliseconds patience) {
    std::unique_lock hold(lock);
    hurry = what == until::read;
    changed.wait_for(hold, patience, [&] { return (what == until::begun ? not_begun : not_read) == 0; });
    return std::exchange(read_pieces, {});
}

void sound_files::run() {
    std::vector<open_file> open;
    auto begin = [&](sound s) {
        open_file f{.of = s};
        std::string name = file_of(s, folders);
        if (name.empty()) log_once("no sound file for " + std::string(s.name()));
        else if (f.file.reset(sf_open(name.c_str(), SFM_READ, &f.info)); !f.file) log_once(name + ": " + sf_strerror(nullptr));
        else if (!can_be_heard(f.info)) {
            log_once(name + ": no sound can be like that");
            f.file.reset();
        }
        open.push_back(std::move(f));
    };
    auto next_piece = [](open_file& f) {
        sound_piece p{.of = f.of, .last = true};
        if (!f.file) return p;
        const int channels = f.info.channels;
        const sf_count_t wanted = piece_length(f.frames_read, f.info.samplerate);
        std::vector<float> from(wanted * channels);
        const sf_count_t frames = std::max<sf_count_t>(0, sf_readf_float(f.file.get(), from.data(), wanted));
        p.rate = f.info.samplerate;
        p.samples.resize(frames * 2);
        for (sf_count_t i = 0; i < frames; ++i) {
            p.samples[i * 2] = sample(from[i * channels]);
            p.samples[i * 2 + 1] = sample(from[i * channels + (channels > 1)]);
        }
        f.frames_read += frames;
        p.last = frames < wanted;
        return p;
    };

    std::unique_lock hold(lock);
    for (;;) {
        changed.wait(hold, [&] { return ends || !wanted.empty() || !open.empty(); });
        if (ends) return;
        auto asked = std::exchange(wanted, {});
        hold.unlock();
        for (sound s : asked) begin(s);
        // Whoever has been served least comes first: a long file keeps no other waiting.
        auto f = std::min_element(open.begin(), open.end(), [](auto& a, auto& b) { return a.frames_read < b.frames_read; });
        const bool first = f->frames_read == 0;
        sound_piece p = next_piece(*f);
        const bool far_ahead = f->frames_read > 8 * p.rate;
        if (p.last) open.erase(f);
        hold.lock();
        not_begun -= first, not_read -= p.last;
        read_pieces.push_back(std::move(p));
        changed.notify_all();
        // What will be heard only later comes bit by bit, so that no frame has much to take.
        if (far_ahead) changed.wait_for(hold, std::chrono::milliseconds(30), [&] { return ends || hurry || !wanted.empty(); });
    }
}
