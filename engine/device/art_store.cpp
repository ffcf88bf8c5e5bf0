#include "engine/device/art_store.h"

#include "engine/art/catalogue.h"
#include "engine/log.h"

#include <algorithm>
#include <chrono>

namespace {
constexpr std::size_t room_for_singles = 32 << 20;   // bytes
}

// Sprites that come and go together.
struct art_store::pack {
    std::vector<sprite> sprites;
    bool alone = false;
    std::vector<std::optional<sprite_pictures>> files;   // by sprite; none: missing or broken
    std::size_t taken = 0, read = 0;                     // by the threads that read
    bool ready = false, evicted = false;
    long seen = 0;

    std::size_t bytes() const {
        std::size_t sum = 0;
        for (auto& f : files)
            if (f)
                for (const kept_picture& p : f->pictures) sum += p.bytes();
        return sum;
    }
};

art_store::art_store(const content_folders& folders) : content(folders), places(sprite_count()) {
    const unsigned threads = std::clamp(std::thread::hardware_concurrency(), 2u, 5u) - 1;
    for (unsigned i = 0; i < threads; ++i) workers.emplace_back([this] { work(); });
}

art_store::~art_store() {
    {
        std::scoped_lock hold(lock);
        ending = true;
    }
    wake.notify_all();
    for (std::thread& t : workers) t.join();
}

void art_store::work() {
    std::unique_lock hold(lock);
    for (;;) {
        wake.wait(hold, [this] { return ending || !to_read.empty(); });
        if (ending) return;
        pack_ref p = to_read.front();
        const std::size_t mine = p->taken++;
        if (p->taken == p->sprites.size()) to_read.erase(to_read.begin());
        hold.unlock();
        std::optional<sprite_pictures> file = read_pictures(content, p->sprites[mine]);
        hold.lock();
        p->files[mine] = std::move(file);
        if (++p->read == p->sprites.size()) read.notify_all();
    }
}

art_store::pack_ref art_store::start(std::vector<sprite> sprites, bool alone) {
    auto p = std::make_shared<pack>();
    p->files.resize(sprites.size());
    p->sprites = std::move(sprites);
    p->alone = alone;
    p->seen = frame;
    on_the_way.push_back(p);
    {
        std::scoped_lock hold(lock);
        to_read.insert(alone ? to_read.begin() : to_read.end(), p);
    }
    wake.notify_all();
    return p;
}

// --- what the game asks for -----------------------------------------------------------------------------------------

group_status art_store::status(std::string_view group) const {
    if (auto found = groups.find(group); found != groups.end()) {
        const pack& p = *found->second;
        return p.evicted ? group_status::in_memory : p.ready ? group_status::ready : group_status::loading;
    }
    if (group_known(group)) return group_status::not_loaded;
    log_once("There is no texture group " + std::string(group));
    return group_status::ready;
}

void art_store::load(std::string_view group) {
    if (auto found = groups.find(group); found != groups.end()) found->second->evicted = false;
    else if (group_known(group)) groups.emplace(group, start(sprites_of_group(group), false));
}

void art_store::evict(std::string_view group) {
    auto found = groups.find(group);
    if (found == groups.end()) return;
    if (!found->second->ready) return unload(group);
    found->second->evicted = true;           // its pictures leave the device as others need their room
}

void art_store::unload(std::string_view group) {
    auto found = groups.find(group);
    if (found == groups.end()) return;
    let_go(found->second);
    groups.erase(found);
}

sprite_pictures* art_store::find(sprite s, bool* lost) {
    if (!s || s.index >= static_cast<int>(places.size())) return nullptr;
    if (auto [owner, number] = places[s.index]; owner) {
        owner->seen = frame;
        if (owner->files[number]) return &*owner->files[number];
        if (lost) *lost = true;
    } else if (!groups.contains(facts(s).group) && !single.contains(s.index)) {
        single[s.index] = start({s}, true);
    }
    return nullptr;
}

// --- what has come --------------------------------------------------------------------------------------------------

void art_store::take_over(const pack_ref& p) {
    p->ready = true;
    for (int i = 0; i < static_cast<int>(p->sprites.size()); ++i) {
        const int s = p->sprites[i].index;
        if (auto came_alone = single.find(s); !p->alone && came_alone != single.end()) {
            let_go(came_alone->second);
            single.erase(came_alone);
        }
        places[s] = {p.get(), i};
    }
}

void art_store::let_go(const pack_ref& p) {
    for (sprite s : p->sprites)
        if (places[s.index].owner == p.get()) places[s.index] = {};
    std::erase(on_the_way, p);
    std::scoped_lock hold(lock);
    std::erase(to_read, p);
}

void art_store::update(double patience) {
    ++frame;
    const auto until = std::chrono::steady_clock::now() + std::chrono::duration<double>(patience);
    std::vector<pack_ref> here;
    {
        std::unique_lock hold(lock);
        auto complete = [](const pack_ref& p) { return p->read == p->sprites.size(); };
        read.wait_until(hold, until, [&] {
            return std::none_of(on_the_way.begin(), on_the_way.end(),
                                [&](const pack_ref& p) { return p->alone && !complete(p); });
        });
        std::copy_if(on_the_way.begin(), on_the_way.end(), std::back_inserter(here), complete);
    }
    for (const pack_ref& p : here)
        if (std::erase(on_the_way, p)) take_over(p);     // else its group has come meanwhile
    make_room();
}

// Single sprites that nobody has drawn for long go first.
void art_store::make_room() {
    std::size_t total = 0;
    std::vector<std::pair<long, int>> unused;
    for (auto& [index, p] : single) {
        if (!p->ready) continue;
        total += p->bytes();
        if (p->seen < frame - 2) unused.emplace_back(p->seen, index);
    }
    if (total <= room_for_singles) return;
    std::sort(unused.begin(), unused.end());
    for (auto [seen, index] : unused) {
        if (total <= room_for_singles) return;
        total -= single[index]->bytes();
        let_go(single[index]);
        single.erase(index);
    }
}

std::size_t art_store::bytes() const {
    std::size_t total = 0;
    for (auto& [name, p] : groups)
        if (p->ready) total += p->bytes();
    for (auto& [index, p] : single)
        if (p->ready) total += p->bytes();
    return total;
}
