// Makes a stand-in for every sound that has no recording yet.
//
//     make_sounds OUT_DIR            makes what is missing or has changed, on all cores
//     make_sounds OUT_DIR PATTERN    only sounds whose names match the regular expression
//
// content/sound/sounds.tsv says which sounds there are and how long they last; a recording beside it, NAME.ogg,
// NAME.wav or NAME.flac, takes the stand-in's place.
#include "files.h"
#include "makers.h"
#include "engine/rows.h"

#include <algorithm>
#include <atomic>
#include <iostream>
#include <map>
#include <mutex>
#include <regex>
#include <sstream>
#include <thread>

namespace fs = std::filesystem;

namespace {

const fs::path sources = SOURCES, recordings = sources / "../../content/sound";

struct maker {
    std::string_view kind;
    std::initializer_list<const char*> sources;  // a change in one of them makes the sounds anew
};
const maker makers[] = {
    {"music", {"tunes", "players", "score", "instruments"}},
    {"voice", {"voices", "rides"}},
    {"loop", {"places", "foley", "instruments"}},
    {"effect", {"noises", "signals", "foley", "instruments"}},
};

std::uint64_t digest_of(const maker& m) {
    std::uint64_t all = 0;
    auto add = [&](const std::string& name) {
        for (const char* ending : {".h", ".cpp"}) all = digest(read(sources / (name + ending)), all);
    };
    for (const char* name : {"waves", "files", "makers"}) add(name);
    for (const char* name : m.sources) add(name);
    return all;
}

bool is_recorded(const std::string& name) {
    auto there = [&](const char* ending) { return fs::exists(recordings / (name + ending)); };
    return there(".ogg") || there(".wav") || there(".flac");
}

// Music goes its own way because make_tune gives stereo and the others give samples. What is
// neither music, voice nor loop falls to make_noise, so plan must have turned away unknown kinds
// before.
void make(const wanted& w, const fs::path& file) {
    if (w.kind == "music") return save(file, make_tune(w));
    save(file, w.kind == "voice" ? make_voice(w) : w.kind == "loop" ? make_place(w) : make_noise(w));
}

struct job {
    wanted what;
    std::string digest;
    fs::path file;
};

// Used in a fixed order: the constructor reads the old record, plan fills the jobs, and work
// carries them out and writes the new record.
class workshop {
public:
    explicit workshop(fs::path out) : out(std::move(out)) {
        std::istringstream lines(read(record()));
        for (std::string name, made; lines >> name >> made;) before[name] = made;
        for (const maker& m : makers) of_makers[m.kind] = digest_of(m);
    }

    void plan(const std::regex& pattern) {
        read_table((recordings / "sounds.tsv").string(), faults, [&](const std::vector<std::string>& cells, int) {
            if (cells.size() < 4) throw wrong_row{"a row has name, kind, seconds and loop"};
            const std::string &seconds = cells[2], &loop = cells[3];
            wanted w{.name = cells[0], .kind = cells[1], .seconds = number_in<double>(seconds).value_or(0), .loop = loop == "yes"};
            // Also keeps out unreadable numbers, which became 0 above. The kind must be known
            // before of_makers[w.kind] below, or that would add a key that points into this
            // short-lived row.
            if (!of_makers.contains(w.kind) || w.seconds <= 0 || w.seconds > 3600)
                throw wrong_row{w.name + ": can't make '" + w.kind + "' of '" + seconds + "' seconds"};
            ++sounds;
            const bool recorded = is_recorded(w.name);
            // An effect of 3 seconds becomes .ogg and one of 2.5 stays .wav; a loop that isn't
            // music is .wav at any length.
            const bool packed = w.kind == "music" || (!w.loop && w.seconds > 2.5);     // packing blurs the seam of a short loop
            const fs::path file = out / (w.name + (packed ? ".ogg" : ".wav"));
            const fs::path other = out / (w.name + (packed ? ".wav" : ".ogg"));
            const std::string now = std::to_string(digest(w.name + w.kind + seconds + loop, of_makers[w.kind]));
            const bool asked = std::regex_search(w.name, pattern), there = fs::exists(file);
            if (!recorded && (!asked || (there && before[w.name] == now))) {
                // The old digest is kept, not the new one: a changed sound that the pattern left
                // out still counts as changed in the next run. An unknown name gets an empty
                // digest here, which work leaves out of the record.
                after[w.name] = before[w.name];
                return;
            }
            // A changed length or loop can switch the ending, and the old file would then lie
            // beside the new one.
            fs::remove(other);
            if (recorded) fs::remove(file);
            else jobs.push_back({w, now, file});
        });
        if (!sounds) throw std::runtime_error("no sounds in " + (recordings / "sounds.tsv").string());
        // Longest first, so that no long tune starts last and keeps one core busy while the rest
        // stand idle.
        std::stable_sort(jobs.begin(), jobs.end(), [](const job& a, const job& b) { return a.what.seconds > b.what.seconds; });
    }

    int work() {
        std::atomic<std::size_t> next = 0;
        std::mutex lock;
        auto hand = [&] {
            for (std::size_t i; (i = next++) < jobs.size();) {
                const job& j = jobs[i];
                try {
                    make(j.what, j.file);
                    std::scoped_lock hold(lock);
                    // Noted after make has saved the file, so a sound that failed has no digest
                    // and is tried again next time.
                    after[j.what.name] = j.digest;
                } catch (const std::exception& fault) {
                    std::scoped_lock hold(lock);
                    faults.push_back(j.what.name + ": " + fault.what());
                }
            }
        };
        std::vector<std::jthread> hands;
        // hardware_concurrency may give 0 when it can't tell, hence the 1; without jobs no thread
        // starts.
        for (unsigned i = 0; i < std::min<std::size_t>(jobs.size(), std::max(1u, std::thread::hardware_concurrency())); ++i)
            hands.emplace_back(hand);
        // Joins all threads; from here on after and faults can be read without the lock.
        hands.clear();

        std::string all;
        for (const auto& [name, made] : after)
            if (!made.empty()) all += name + ' ' + made + '\n';
        if (!jobs.empty()) save(record(), all);
        std::sort(faults.begin(), faults.end());
        for (const std::string& fault : faults) std::cerr << fault << '\n';
        std::cout << sounds << " sounds, " << jobs.size() << " made, " << faults.size() << " faults\n";
        return faults.empty() ? 0 : 1;
    }

private:
    fs::path record() const { return out / "made.txt"; }

    const fs::path out;
    std::map<std::string_view, std::uint64_t> of_makers;
    std::map<std::string, std::string> before, after;  // what each sound was made from
    std::vector<job> jobs;
    std::vector<std::string> faults;
    int sounds = 0;
};

}  // namespace

int main(int count, char** words) {
    if (count < 2 || count > 3) {
        std::cerr << "make_sounds OUT_DIR [PATTERN]\n";
        return 2;
    }
    try {
        fs::create_directories(words[1]);
        workshop w(words[1]);
        w.plan(std::regex(count == 3 ? words[2] : ""));
        return w.work();
    } catch (const std::exception& fault) {
        std::cerr << fault.what() << '\n';
        return 1;
    }
}
