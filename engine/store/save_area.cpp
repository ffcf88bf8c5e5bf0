#include "engine/store/save_area.h"

#include "engine/log.h"

#include <algorithm>
#include <cerrno>
#include <condition_variable>
#include <cstring>
#include <deque>
#include <fcntl.h>
#include <filesystem>
#include <mutex>
#include <sys/file.h>
#include <sys/stat.h>
#include <thread>
#include <unistd.h>
#include <utility>
#include <vector>

save_area saves;

namespace fs = std::filesystem;

namespace {

struct open_file {
    int number;
    explicit open_file(int n) : number(n) {}
    open_file(const open_file&) = delete;
    ~open_file() { if (number >= 0) ::close(number); }
    bool close() { return ::close(std::exchange(number, -1)) == 0; }
};

bool write_all(int file, std::string_view bytes) {
    while (!bytes.empty()) {
        ssize_t n = ::write(file, bytes.data(), bytes.size());
        if (n < 0 && errno == EINTR) continue;
        if (n <= 0) return false;
        bytes.remove_prefix(static_cast<std::size_t>(n));
    }
    return true;
}

// On the disk itself, so that the new name outlives a power cut.
void flush_folder(const fs::path& folder) {
    open_file f(::open(folder.c_str(), O_RDONLY | O_DIRECTORY | O_CLOEXEC));
    if (f.number >= 0) ::fsync(f.number);
}

bool make_folders(const fs::path& folder) {
    std::error_code none;
    if (folder.empty() || fs::is_directory(folder, none)) return true;
    if (!make_folders(folder.parent_path())) return false;
    if (::mkdir(folder.c_str(), 0777) != 0 && errno != EEXIST) return false;
    flush_folder(folder.parent_path());
    return true;
}

fs::path free_name_beside(const fs::path& file) {
    std::error_code none;
    fs::path name = file.string() + ".old";
    for (int n = 2; fs::exists(name, none); ++n) name = file.string() + ".old" + std::to_string(n);
    return name;
}

using file_list = std::set<std::string>;

// The file is written whole under another name, and takes its own only when it has safely arrived.
bool replace_file(const fs::path& file, std::string_view bytes, file_list& keeps_old) {
    auto failed = [&](const char* what) {
        log_once("can't save " + file.string() + ": " + what + ": " + std::strerror(errno));
        return false;
    };
    if (!make_folders(file.parent_path())) return failed("no folder");
    fs::path beside = file.string() + ".part";
    open_file f(::open(beside.c_str(), O_WRONLY | O_CREAT | O_TRUNC | O_CLOEXEC, 0666));
    if (f.number < 0) return failed("can't open it");
    bool arrived = write_all(f.number, bytes) && ::fsync(f.number) == 0 && f.close();
    if (arrived && keeps_old.erase(file)) ::rename(file.c_str(), free_name_beside(file).c_str());
    if (!arrived || ::rename(beside.c_str(), file.c_str()) != 0) {
        failed("can't write it");
        ::unlink(beside.c_str());
        return false;
    }
    flush_folder(file.parent_path());
    return true;
}

std::optional<std::string> read_file(const fs::path& file) {
    std::error_code none;
    if (!fs::is_regular_file(file, none)) return {};
    open_file f(::open(file.c_str(), O_RDONLY | O_CLOEXEC));
    std::string bytes;
    for (char part[1 << 16]; f.number >= 0;) {
        const ssize_t n = ::read(f.number, part, sizeof part);
        if (n == 0) return bytes;
        if (n > 0) bytes.append(part, static_cast<std::size_t>(n));
        else if (errno != EINTR) break;
    }
    log_line("can't read " + file.string() + ": " + std::strerror(errno));
    return {};
}

}  // namespace

// Writes one file after the other, on a thread of its own.
class save_area::clerk {
public:
    struct order {
        fs::path file;                         // none: refused
        std::string bytes;
        std::function<void(bool)> done;
        bool written = false;
    };

    explicit clerk(file_list& keeps_old) : keeps_old(keeps_old), thread([this] { run(); }) {}
    ~clerk() {
        {
            std::scoped_lock hold(lock);
            ends = true;
        }
        changed.notify_all();
        thread.join();
    }

    void take(order o) {
        {
            std::scoped_lock hold(lock);
            waiting.push_back(std::move(o));
        }
        changed.notify_all();
    }
    // What was last asked for, if it isn't written yet.
    std::optional<std::string> on_its_way(const fs::path& file) {
        std::scoped_lock hold(lock);
        const auto last = std::find_if(waiting.rbegin(), waiting.rend(), [&](const order& o) { return o.file == file; });
        return last == waiting.rend() ? std::nullopt : std::optional(last->bytes);
    }
    void wait() {
        std::unique_lock hold(lock);
        changed.wait(hold, [this] { return waiting.empty(); });
    }
    void report() {
        std::vector<order> now;
        {
            std::scoped_lock hold(lock);
            now.swap(finished);
        }
        for (const order& o : now)
            if (o.done) o.done(o.written);
    }

private:
    void run() {
        std::unique_lock hold(lock);
        for (;;) {
            changed.wait(hold, [this] { return ends || !waiting.empty(); });
            if (waiting.empty()) return;
            order& o = waiting.front();
            hold.unlock();
            o.written = !o.file.empty() && replace_file(o.file, o.bytes, keeps_old);
            hold.lock();
            finished.push_back(std::move(o));
            waiting.pop_front();  // only now: wait() means that the work is done
            changed.notify_all();
        }
    }

    file_list& keeps_old;                  // others look at it only while there is nothing to write
    std::mutex lock;
    std::condition_variable changed;
    std::deque<order> waiting;
    std::vector<order> finished;
    bool ends = false;
    std::thread thread;  // last: it uses all of the above
};

save_area::save_area() = default;
save_area::~save_area() { release(); }

void save_area::open(std::string folder) {
    finish();
    release();
    root = std::move(folder);
}

// The lock lies on the folder itself, and goes with whoever holds it. Where folders can't be locked there is none.
bool save_area::claim() {
    release();
    if (!make_folders(root)) return true;
    claimed = ::open(root.c_str(), O_RDONLY | O_DIRECTORY | O_CLOEXEC);
    return claimed < 0 || ::flock(claimed, LOCK_EX | LOCK_NB) == 0 || errno != EWOULDBLOCK;
}

void save_area::release() {
    if (claimed >= 0) ::close(std::exchange(claimed, -1));
}

std::string save_area::path(std::string_view name) const {
    fs::path p(name);
    bool plain = !root.empty() && p.is_relative() && p.has_filename() && name.find_first_of(std::string_view("\0\\", 2)) == name.npos;
    for (const fs::path& part : p) plain = plain && part != ".." && part != ".";
    if (plain) return (fs::path(root) / p).string();
    log_once("no file of the save area can be called '" + std::string(name) + "'");
    return "";
}

bool save_area::exists(std::string_view name) const {
    if (background) background->wait();
    std::string file = path(name);
    std::error_code none;
    return !file.empty() && fs::is_regular_file(file, none);
}

std::optional<std::string> save_area::read(std::string_view name) const {
    std::string file = path(name);
    if (file.empty()) return {};
    if (background)
        if (auto bytes = background->on_its_way(file)) return bytes;
    return read_file(file);
}

bool save_area::write(std::string_view name, std::string_view bytes) {
    if (background) background->wait();
    std::string file = path(name);
    return !file.empty() && replace_file(file, bytes, keeps_old);
}

void save_area::keep_old(std::string_view name) {
    if (background) background->wait();
    keeps_old.insert(path(name));
}

bool save_area::remove(std::string_view name) {
    if (background) background->wait();
    std::string file = path(name);
    std::error_code none;
    return !file.empty() && fs::is_regular_file(file, none) && fs::remove(file, none);
}

void save_area::write_later(std::string_view name, std::string bytes, std::function<void(bool)> done) {
    if (!background) background = std::make_unique<clerk>(keeps_old);
    background->take({path(name), std::move(bytes), std::move(done)});
}

void save_area::run_frame() {
    if (background) background->report();
}

void save_area::finish() {
    if (background) background->wait();
}
