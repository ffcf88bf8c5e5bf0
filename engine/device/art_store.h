// The art on the graphics device. Groups load in the background: files are read and packed on other threads, then go to
// the device in small slices, so that no frame waits. A sprite that is drawn without its group, or has none, loads alone
// and goes again when nobody has drawn it for a while and room is needed.
#pragma once

#include "engine/art/art.h"
#include "engine/device/pictures.h"
#include "engine/device/quads.h"

#include <condition_variable>
#include <map>
#include <memory>
#include <mutex>
#include <set>
#include <thread>
#include <vector>

// Where a frame of a sprite lies.
struct stored_frame {
    const texture_pages* pages = nullptr;    // none: there is nothing to see in this frame
    float layer = 0;
    float frame[4] = {};                     // as in quad
    rect_uv part, inner;
    float texels = 1;                        // to a pixel of the sprite
};

class art_store : public art_groups::loader {
public:
    explicit art_store(const content_folders& folders);
    ~art_store() override;

    group_status status(std::string_view group) const override;
    void load(std::string_view group) override;
    void fetch(std::string_view group) override { load(group); }
    void evict(std::string_view group) override;
    void unload(std::string_view group) override;
    void fetch(sprite s) override { find(s, 0); }
    bool resident(sprite s) const override;

    // For drawing: the frame, or nothing while it is on its way. `lost`: it will never come.
    const stored_frame* find(sprite s, int frame, bool* lost = nullptr);

    // Once a frame: goes on with what is under way. Waits so many seconds at most for sprites that load alone.
    void update(double patience);
    std::size_t bytes() const;               // on the graphics device

private:
    struct pack;
    using pack_ref = std::shared_ptr<pack>;

    struct place {                           // of a sprite that is on the device
        pack* owner = nullptr;
        const std::vector<stored_frame>* frames = nullptr;
    };

    pack_ref start(std::vector<sprite> sprites, bool alone);
    void work();
    bool upload(pack& p);
    void let_go(const pack_ref& p);
    void make_room();

    content_folders content;
    std::map<std::string, pack_ref, std::less<>> groups;
    std::set<std::string, std::less<>> evicted;
    std::map<int, pack_ref> single;          // by sprite
    std::vector<place> places;               // by sprite
    std::vector<pack_ref> on_the_way;
    long frame = 0;

    mutable std::mutex lock;                 // guards what follows, and the packs while they are being read
    std::condition_variable wake, packed;
    std::vector<pack_ref> to_read;
    bool ending = false;
    std::vector<std::thread> workers;
};
