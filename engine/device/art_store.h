// The game's art in memory. Groups load in the background, read by other threads. A sprite that is drawn without its
// group, or has none, loads alone. What isn't needed any more stays at hand until others need the room: who goes through a
// door often comes back.
#pragma once

#include "engine/art/art.h"
#include "engine/device/pictures.h"

#include <condition_variable>
#include <map>
#include <memory>
#include <mutex>
#include <thread>
#include <vector>

class art_store : public art_groups::loader {
public:
    explicit art_store(const content_folders& folders);
    ~art_store() override;
    void fit(int side) { longest_side = side; }      // before anything loads: larger pictures are read smaller

    group_status status(std::string_view group) const override;
    void load(std::string_view group) override;
    void unload(std::string_view group) override;

    // For drawing: nothing while it is on its way. `lost`: it will never come.
    sprite_pictures* find(sprite s, bool* lost = nullptr);

    // Once a frame: takes over what has been read. Waits so many seconds at most for sprites that load alone.
    void update(double patience);
    std::size_t bytes() const;

private:
    struct pack;
    using pack_ref = std::shared_ptr<pack>;

    pack_ref start(std::vector<sprite> sprites, bool alone);
    void work();
    void take_over(const pack_ref& p);
    void let_go(const pack_ref& p);
    void make_room();

    content_folders content;
    int longest_side = any_side;
    std::map<std::string, pack_ref, std::less<>> groups;
    std::map<int, pack_ref> single;          // by sprite
    struct place { pack* owner = nullptr; int number = 0; };
    std::vector<place> places;               // by sprite: those that are there
    std::vector<pack_ref> on_the_way;
    long frame = 0;

    std::mutex lock;                         // guards what follows, and the packs while they are being read
    std::condition_variable wake, read;
    std::vector<pack_ref> to_read;
    std::size_t being_read = 0;              // bytes, unpacked
    bool ending = false;
    std::vector<std::thread> workers;
};
