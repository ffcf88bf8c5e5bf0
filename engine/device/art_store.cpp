#include "engine/device/art_store.h"

#include "engine/art/catalogue.h"
#include "engine/device/packing.h"
#include "engine/log.h"

#include <algorithm>
#include <chrono>
#include <string_view>
#include <unordered_map>

using steady = std::chrono::steady_clock;

namespace {
constexpr std::size_t room_for_singles = 64 << 20;   // bytes
constexpr int rows_at_once = 256;
constexpr std::chrono::milliseconds slice{4};        // of a frame, for groups that are loading
}  // namespace

// Sprites that come and go together.
struct art_store::pack {
    std::vector<sprite> sprites;
    bool alone = false;
    std::vector<std::optional<sprite_pictures>> files;   // until they are on the device
    std::size_t taken = 0, read = 0;                     // by the threads that read
    bool planned = false;

    std::vector<const texels*> pictures;                 // each once
    page_plan plan;
    std::vector<std::vector<stored_frame>> frames;       // by sprite; none: its file is missing or broken

    std::unique_ptr<texture_pages> pages;                // the rest is the main thread's
    std::size_t sent = 0;
    int rows_sent = 0;
    bool ready = false;
    long seen = 0;

    void make_plan();
};

// Equal pictures of a group share a place.
void art_store::pack::make_plan() {
    std::unordered_map<std::string_view, int> known;
    std::vector<std::vector<int>> numbers(sprites.size());
    std::vector<picture_size> sizes;
    for (std::size_t i = 0; i < sprites.size(); ++i) {
        if (!files[i]) continue;
        for (const texels& t : files[i]->pictures) {
            std::string_view bytes(reinterpret_cast<const char*>(t.rgba.data()), t.rgba.size() * 4);
            auto [found, fresh] = known.try_emplace(bytes, static_cast<int>(pictures.size()));
            if (!fresh && pictures[found->second]->width != t.width) fresh = true;
            numbers[i].push_back(fresh ? static_cast<int>(pictures.size()) : found->second);
            if (fresh) pictures.push_back(&t), sizes.push_back({t.width, t.height});
        }
    }
    plan = plan_pages(sizes);

    frames.resize(sprites.size());
    for (std::size_t i = 0; i < sprites.size(); ++i) {
        if (!files[i]) continue;
        const float fw = float(files[i]->width), fh = float(files[i]->height), pw = float(plan.width), ph = float(plan.height);
        for (const sprite_pictures::frame& f : files[i]->frames) {
            stored_frame s;
            s.texels = fw / float(std::max(1, sprites[i].width()));
            if (f.picture >= 0) {
                const int n = numbers[i][f.picture];
                const packed_place& at = plan.places[n];
                const float x = float(at.x), y = float(at.y), w = float(sizes[n].width), h = float(sizes[n].height);
                const float left = float(f.left), top = float(f.top);
                s.layer = float(at.layer);
                s.frame[0] = (x - left) / pw, s.frame[1] = (y - top) / ph, s.frame[2] = fw / pw, s.frame[3] = fh / ph;
                s.part = {left / fw, top / fh, (left + w) / fw, (top + h) / fh};
                s.inner = {(x + .5f) / pw, (y + .5f) / ph, (x + w - .5f) / pw, (y + h - .5f) / ph};
            } else {
                s.layer = -1;
            }
            frames[i].push_back(s);
        }
    }
}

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

// --- the threads that read ------------------------------------------------------------------------------------------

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
        if (++p->read < p->sprites.size()) continue;
        hold.unlock();
        p->make_plan();
        hold.lock();
        p->planned = true;
        p.reset();                           // only the main thread may be the last to let go of it
        packed.notify_all();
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
    if (auto found = groups.find(group); found != groups.end()) return found->second->ready ? group_status::ready : group_status::loading;
    if (evicted.contains(group)) return group_status::in_memory;
    if (group_known(group)) return group_status::not_loaded;
    log_once("There is no texture group " + std::string(group));
    return group_status::ready;
}

void art_store::load(std::string_view group) {
    if (groups.contains(group) || !group_known(group)) return;
    evicted.erase(std::string(group));
    groups.emplace(group, start(sprites_of_group(group), false));
}

// The files stay in the system's own memory: reading them again is quick.
void art_store::evict(std::string_view group) {
    if (!groups.contains(group)) return;
    unload(group);
    evicted.emplace(group);
}

void art_store::unload(std::string_view group) {
    evicted.erase(std::string(group));
    auto found = groups.find(group);
    if (found == groups.end()) return;
    let_go(found->second);
    groups.erase(found);
}

void art_store::let_go(const pack_ref& p) {
    for (sprite s : p->sprites)
        if (places[s.index].owner == p.get()) places[s.index] = {};
    std::erase(on_the_way, p);
    std::scoped_lock hold(lock);
    std::erase(to_read, p);
}

bool art_store::resident(sprite s) const { return s && places[s.index].owner; }

const stored_frame* art_store::find(sprite s, int which, bool* lost) {
    if (!s || s.index >= static_cast<int>(places.size())) return nullptr;
    const place& p = places[s.index];
    if (p.owner) {
        p.owner->seen = frame;
        if (!p.frames->empty()) return &(*p.frames)[which % p.frames->size()];
        if (lost) *lost = true;
        return nullptr;
    }
    if (!groups.contains(facts(s).group) && !single.contains(s.index)) single[s.index] = start({s}, true);
    return nullptr;
}

// --- from memory to the device --------------------------------------------------------------------------------------

// One slice; true when nothing is left.
bool art_store::upload(pack& p) {
    if (!p.pages && p.plan.layers) p.pages = std::make_unique<texture_pages>(p.plan.width, p.plan.height, p.plan.layers);
    if (p.sent < p.pictures.size()) {
        const texels& t = *p.pictures[p.sent];
        const packed_place& at = p.plan.places[p.sent];
        const int rows = std::min(rows_at_once, t.height - p.rows_sent);
        p.pages->write(at.layer, at.x, at.y + p.rows_sent, t.width, rows, &t.rgba[std::size_t(p.rows_sent) * t.width]);
        p.rows_sent += rows;
        if (p.rows_sent == t.height) ++p.sent, p.rows_sent = 0;
        return false;
    }
    p.pictures.clear(), p.files.clear();
    for (std::size_t i = 0; i < p.sprites.size(); ++i) {
        for (stored_frame& f : p.frames[i])
            if (f.layer >= 0) f.pages = p.pages.get();
        if (auto came_alone = single.find(p.sprites[i].index); !p.alone && came_alone != single.end()) {
            let_go(came_alone->second);
            single.erase(came_alone);
        }
        places[p.sprites[i].index] = {&p, &p.frames[i]};
    }
    return p.ready = true;
}

void art_store::update(double patience) {
    ++frame;
    const auto until = steady::now() + std::chrono::duration_cast<steady::duration>(std::chrono::duration<double>(patience));
    std::unique_lock hold(lock);
    auto alone = [](const pack_ref& p) { return p->alone; };
    // What the picture needs now and no group brings: worth a short wait.
    while (std::any_of(on_the_way.begin(), on_the_way.end(), alone)) {
        auto next = std::find_if(on_the_way.begin(), on_the_way.end(), [&](const pack_ref& p) { return alone(p) && p->planned; });
        if (next != on_the_way.end()) {
            pack_ref p = *next;
            on_the_way.erase(next);
            hold.unlock();
            while (!upload(*p)) {}
            hold.lock();
        } else if (packed.wait_until(hold, until) == std::cv_status::timeout) {
            break;
        }
    }
    const auto slice_end = steady::now() + slice;
    while (steady::now() < slice_end) {
        auto next = std::find_if(on_the_way.begin(), on_the_way.end(), [](const pack_ref& p) { return p->planned; });
        if (next == on_the_way.end()) break;
        pack_ref p = *next;
        hold.unlock();
        const bool done = upload(*p);
        hold.lock();
        if (done) std::erase(on_the_way, p);
    }
    hold.unlock();
    make_room();
}

// Single sprites that nobody has drawn for long go first.
void art_store::make_room() {
    std::size_t total = 0;
    std::vector<std::pair<long, int>> unused;
    for (auto& [index, p] : single) {
        if (!p->pages) continue;
        total += p->pages->bytes();
        if (p->seen < frame - 2) unused.emplace_back(p->seen, index);
    }
    if (total <= room_for_singles) return;
    std::sort(unused.begin(), unused.end());
    for (auto [seen, index] : unused) {
        if (total <= room_for_singles) return;
        total -= single[index]->pages->bytes();
        let_go(single[index]);
        single.erase(index);
    }
}

std::size_t art_store::bytes() const {
    std::size_t total = 0;
    auto add = [&](const pack_ref& p) { if (p->pages) total += p->pages->bytes(); };
    for (auto& [name, p] : groups) add(p);
    for (auto& [index, p] : single) add(p);
    return total;
}
