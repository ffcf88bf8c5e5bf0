#include "engine/device/art_store.h"

#include "engine/art/catalogue.h"
#include "engine/log.h"

#include <algorithm>
#include <chrono>

namespace {

constexpr std::size_t megabyte = 1 << 20;
constexpr std::size_t room_for_all = 64 * megabyte;         // beyond it goes what nobody needs at the moment
constexpr std::size_t most_at_once = 48 * megabyte;         // while files are read, their pictures lie there unpacked

std::size_t unpacked_size(sprite s) {
    const sprite_facts& f = facts(s);
    return std::size_t(f.frames) * f.width * f.height * 4;
}

}  // namespace

// Sprites that come and go together.
struct art_store::pack {
    std::vector<sprite> sprites;
    bool alone = false;
    std::vector<std::optional<sprite_pictures>> files;   // by sprite; none: missing or broken
    std::size_t taken = 0, read = 0;                     // by the threads that read
    bool ready = false, needed = true;
    long seen = 0;
    std::size_t bytes = 0;

    void weigh() {
        for (auto& f : files)
            if (f)
                for (const kept_picture& p : f->pictures) bytes += p.bytes();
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
        const auto has_room_for_next = [this] {
            const std::size_t next = unpacked_size(to_read.front()->sprites[to_read.front()->taken]);
            return !being_read || being_read + next <= most_at_once;
        };
        wake.wait(hold, [&] { return ending || (!to_read.empty() && has_room_for_next()); });
        if (ending) return;
        pack_ref p = to_read.front();
        const std::size_t mine = p->taken++, size = unpacked_size(p->sprites[mine]);
        being_read += size;
        if (p->taken == p->sprites.size()) to_read.erase(to_read.begin());
        hold.unlock();
        std::optional<sprite_pictures> file = read_pictures(content, p->sprites[mine], longest_side);
        hold.lock();
        being_read -= size;
        wake.notify_all();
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
        return !p.ready ? group_status::loading : p.needed ? group_status::ready : group_status::in_memory;
    }
    if (group_known(group)) return group_status::not_loaded;
    log_once("There is no texture group " + std::string(group));
    return group_status::ready;
}

void art_store::load(std::string_view group) {
    if (auto found = groups.find(group); found != groups.end()) found->second->needed = true;
    else if (group_known(group)) groups.emplace(group, start(sprites_of_group(group), false));
}

void art_store::unload(std::string_view group) {
    auto found = groups.find(group);
    if (found == groups.end()) return;
    found->second->needed = false;
    if (found->second->ready) return;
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
    p->weigh();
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

// What nobody has drawn for longest goes first.
void art_store::make_room() {
    std::size_t total = bytes();
    while (total > room_for_all) {
        auto oldest_group = groups.end();
        auto oldest_single = single.end();
        long seen = frame - 2;
        for (auto it = groups.begin(); it != groups.end(); ++it)
            if (!it->second->needed && it->second->seen < seen) seen = it->second->seen, oldest_group = it;
        for (auto it = single.begin(); it != single.end(); ++it)
            if (it->second->ready && it->second->seen < seen) seen = it->second->seen, oldest_single = it;
        const bool is_single = oldest_single != single.end();
        if (!is_single && oldest_group == groups.end()) return;
        const pack_ref p = is_single ? oldest_single->second : oldest_group->second;
        total -= p->bytes;
        let_go(p);
        if (is_single) single.erase(oldest_single);
        else groups.erase(oldest_group);
    }
}

std::size_t art_store::bytes() const {
    std::size_t total = 0;
    for (auto& [name, p] : groups) total += p->bytes;
    for (auto& [index, p] : single) total += p->bytes;
    return total;
}
