// Plays the real game at random, many times at once, each time from a seed of its own, and tells what went wrong: a crash, a
// report of the sanitizers, a line in the log that speaks of a fault, a detective who can't move although nothing plays. What
// was played is kept as a scripted play that shows it again.
//
//     random_player [--seconds N | --runs N | --damaged N] [--seed FIRST] [--jobs N] [--folder WHERE]
//
// With --damaged the runs go on from saves that were made in the middle of scenes and have wrong values: in each of them the
// detective has to walk again.
#include "engine/log.h"
#include "engine/machine.h"
#include "engine/plays/play.h"
#include "engine/random.h"
#include "engine/stage/stage.h"
#include "engine/store/save_area.h"
#include "game/common.h"
#include "game/content.h"
#include "game/names.h"
#include "game/state/save_files.h"
#include "tests/random_player/damage.h"
#include "tests/random_player/hands.h"
#include "tests/random_player/watch.h"

#include <atomic>
#include <charconv>
#include <cstdio>
#include <filesystem>
#include <fstream>
#include <map>
#include <set>
#include <sstream>
#include <sys/mman.h>
#include <sys/wait.h>
#include <thread>
#include <unistd.h>

void name_all_content();

namespace fs = std::filesystem;

namespace {

struct options {
    int seconds = 0, runs = 0, jobs = 1;
    bool damaged = false;
    std::uint64_t seed = 0;
    std::string folder = "random_plays";
};

std::atomic<long>* frames_played;       // by all, in memory that they share

// In ordinary play the log tells of achievements, and of saves that were damaged on purpose: those may ask for a scene that isn't there.
bool is_harmless(const std::string& line, bool damaged) {
    return line.empty() || line.starts_with("preparing achievement") ||
           line.find("begins again") != line.npos || line.ends_with("stays on the disk") || (damaged && line.starts_with("There is no scene "));
}

// --- one start of the game -------------------------------------------------------------------------------------------------

// A run is one seed: the game is started some times, each time with what the last one has saved.
struct run {
    std::uint64_t seed = 0;
    int starts = 0, started = 0;
    bool damaged = false;
    std::string folder;             // all of its files

    std::string file(const char* ending) const { return folder + '/' + std::to_string(started) + ending; }
    std::uint64_t own_seed() const { return seed * 8 + started; }
    std::pair<int, int> display() const {
        constexpr std::pair<int, int> displays[] = {{1920, 1080}, {1920, 1080}, {2340, 1080}, {2560, 1080}, {1280, 720}, {1600, 1200}};
        return displays[seed % std::size(displays)];
    }
};

// The lines that were added to the log since the last look.
class log_reader {
public:
    log_reader(const std::string& file, bool of_damaged_save) : in(file), damaged(of_damaged_save) {}
    std::string first_fault() {
        for (std::string line; std::getline(in, line);)
            if (!is_harmless(line, damaged)) return "the log says: " + line;
        in.clear();
        return {};
    }

private:
    std::ifstream in;
    bool damaged;
};

constexpr const char* steps_folder = HOME_FOLDER "/tests/plays/steps";

void log_into(const std::string& file) {
    std::freopen(file.c_str(), "w", stderr);
    std::setvbuf(stderr, nullptr, _IOLBF, BUFSIZ);
}

// Saves from the middle of many scenes, each a file of that folder.
int collect_scenes(const std::string& folder) {
    log_into(folder + ".log");
    saves.open(folder + ".saves");
    pin_random(1);
    scene_collector collects(folder, steps_folder);
    stage.open(room_start);
    const play_result result = run_play([&] { return collects.next_line(); }, game_names());
    stage.close();
    saves.finish();
    return result != play_result::passed;
}

int play(const run& r) {
    log_into(r.file(".log"));
    saves.open(r.folder + "/saves");
    pin_random(r.own_seed());
    std::tie(machine.display_width, machine.display_height) = r.display();

    random_hands hands(r.own_seed(), steps_folder);
    if (r.damaged) hands.only_continue();
    watch eyes;
    log_reader log(r.file(".log"), r.damaged);
    std::ofstream script(r.file(".play"));
    std::string fault;
    long counted = 0;
    const long enough = 9000 + static_cast<long>(r.own_seed() % 7) * 3000;

    const auto next = [&]() -> std::optional<std::string> {
        constexpr int longest_line = 60;            // seconds; whatever takes longer never ends
        alarm(longest_line);
        *frames_played += stage.frame - std::exchange(counted, stage.frame);
        for (const std::string& complaint : {log.first_fault(), eyes.complaint(), hands.complaint()})
            if (fault.empty()) fault = complaint;
        if (!fault.empty() || hands.has_had_enough() || (stage.frame > enough && !r.damaged)) return {};
        std::string line = hands.next_line();
        script << line << std::endl;                // it is there also when the game crashes now
        return line;
    };
    stage.open(room_start);
    const play_result result = run_play(next, game_names());
    stage.close();
    saves.finish();
    if (fault.empty()) fault = log.first_fault();
    if (fault.empty() && result != play_result::passed) fault = "the play can't go on";
    if (!fault.empty()) std::ofstream(r.file(".fault")) << fault;
    return !fault.empty();
}

// --- many of them ----------------------------------------------------------------------------------------------------------

std::vector<std::string> last_lines(const std::string& file, std::size_t most) {
    std::ifstream in(file);
    std::vector<std::string> lines;
    for (std::string line; std::getline(in, line);) {
        lines.push_back(line);
        if (lines.size() > most) lines.erase(lines.begin());
    }
    return lines;
}

std::string what_happened(const run& r, int status) {
    std::ifstream in(r.file(".fault"));
    if (std::string fault; std::getline(in, fault)) return fault;
    if (WIFSIGNALED(status) && WTERMSIG(status) == SIGALRM) return "it hangs";
    std::ifstream log(r.file(".log"));
    for (std::string line; std::getline(log, line);)
        if (line.find("ERROR: ") != line.npos || line.find("runtime error: ") != line.npos) return line;
    return "it ended with " + std::to_string(status);
}

void report(const run& r, const std::string& fault) {
    const auto [wide, high] = r.display();
    std::printf("\nSeed %llu: %s\n", static_cast<unsigned long long>(r.seed), fault.c_str());
    for (const std::string& line : last_lines(r.folder + "/damage", 1)) std::printf("  its save: %s\n", line.c_str());
    std::printf("  its last inputs:");
    for (const std::string& line : last_lines(r.file(".play"), 12)) std::printf(" %s;", line.c_str());
    std::printf("\n  to see it again: cp -r %s SAVES; quorvin --home %s --save SAVES --seed %llu --display %dx%d --script %s\n",
                r.file(".saves").c_str(), HOME_FOLDER, static_cast<unsigned long long>(r.own_seed()), wide, high, r.file(".play").c_str());
    for (const std::string& line : last_lines(r.file(".log"), 3)) std::printf("  log: %s\n", line.c_str());
    std::fflush(stdout);
}

class crowd {
public:
    explicit crowd(const options& o) : wanted(o), next_seed(o.seed) {}

    bool plays_well() {
        if (wanted.damaged && !have_scenes()) return false;
        while (begin_runs() || !running.empty()) wait_for_one();
        std::printf("%d runs, %.1f hours of play, %zu faults in %d runs\n", begun, *frames_played / 30. / 3600, faults.size(), failed);
        for (const auto& [fault, times] : faults) std::printf("%5d x %s\n", times, fault.c_str());
        return faults.empty();
    }

private:
    bool time_is_up() const {
        return wanted.runs ? begun >= wanted.runs : seconds_since_start() > wanted.seconds;
    }

    bool have_scenes() {
        const std::string folder = fs::absolute(wanted.folder) / "scenes";
        fs::remove_all(folder);
        fs::create_directories(folder);
        const pid_t child = fork();
        if (child == 0) std::exit(collect_scenes(folder));
        int status = 0;
        waitpid(child, &status, 0);
        for (const auto& file : fs::directory_iterator(folder)) {
            std::ifstream in(file.path());
            scenes.emplace_back(std::istreambuf_iterator<char>(in), std::istreambuf_iterator<char>());
        }
        std::sort(scenes.begin(), scenes.end());
        std::printf("%zu saves from the middle of scenes\n", scenes.size());
        if (status || scenes.empty()) std::printf("they can't be collected: see %s.log\n", folder.c_str());
        return !status && !scenes.empty();
    }

    void put_damaged_save(const run& r) const {
        const damage d = damaged(scenes[r.seed % scenes.size()], r.seed);
        std::ofstream(r.folder + "/saves/" + std::string(save_game_data_file_name)) << d.save << '\0';
        std::ofstream(r.folder + "/damage") << d.changed;
    }

    bool begin_runs() {
        while (!time_is_up() && static_cast<int>(running.size()) < wanted.jobs) {
            run r{.seed = next_seed++};
            r.damaged = wanted.damaged;
            r.starts = r.damaged ? 1 : 1 + static_cast<int>(r.seed % 3);
            r.folder = fs::absolute(wanted.folder) / std::to_string(r.seed);
            fs::remove_all(r.folder);
            fs::create_directories(r.folder + "/saves");
            if (r.damaged) put_damaged_save(r);
            ++begun;
            start(r);
        }
        return !time_is_up();
    }

    void start(run r) {
        ++r.started;
        fs::copy(r.folder + "/saves", r.file(".saves"), fs::copy_options::recursive);
        std::fflush(nullptr);
        const pid_t child = fork();
        if (child == 0) std::exit(play(r));
        running[child] = r;
    }

    void wait_for_one() {
        int status = 0;
        const pid_t child = wait(&status);
        if (child < 0) return;
        const run r = running.at(child);
        running.erase(child);
        if (status != 0) {
            const std::string fault = what_happened(r, status);
            ++failed;
            if (!faults[fault]++) report(r, fault);
        } else if (r.started < r.starts) {
            start(r);
        } else {
            fs::remove_all(r.folder);
        }
    }

    const options wanted;
    std::vector<std::string> scenes;
    std::uint64_t next_seed;
    int begun = 0, failed = 0;
    std::map<pid_t, run> running;
    std::map<std::string, int> faults;
};

template <class T> bool read_number(std::string_view text, T& into) {
    const auto [end, wrong] = std::from_chars(text.data(), text.data() + text.size(), into);
    return wrong == std::errc{} && end == text.data() + text.size();
}

bool read_options(int argc, char** argv, options& o) {
    for (int i = 1; i + 1 < argc; i += 2) {
        const std::string_view word = argv[i], text = argv[i + 1];
        if (word == "--folder") o.folder = text;
        else if (word == "--damaged" && read_number(text, o.runs)) o.damaged = true;
        else if (!(word == "--seconds" ? read_number(text, o.seconds) : word == "--runs" ? read_number(text, o.runs)
                   : word == "--jobs"  ? read_number(text, o.jobs) : word == "--seed" && read_number(text, o.seed))) return false;
    }
    return argc % 2 && o.jobs > 0 && (o.runs > 0 || o.seconds > 0);
}

}  // namespace

int main(int argc, char** argv) {
    options o;
    if (!read_options(argc, argv, o)) {
        std::fputs("random_player --seconds N | --runs N | --damaged N [--seed FIRST] [--jobs N] [--folder WHERE]\n", stderr);
        return 2;
    }
    seconds_since_start();
    frames_played = new (mmap(nullptr, sizeof(std::atomic<long>), PROT_READ | PROT_WRITE, MAP_SHARED | MAP_ANONYMOUS, -1, 0)) std::atomic<long>(0);
    name_all_content();
    for (const std::string& fault : read_content(HOME_FOLDER "/content")) log_line(fault);
    return !crowd(o).plays_well();
}
