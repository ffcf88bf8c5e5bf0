// The stage: which room is open, who is on it, and what happens in one frame.
//
//     stage.create<obj_crow>(100, 200, "Front");
//     if (auto* crow = stage.first<obj_crow>()) crow->hungry = true;
//     stage.write<obj_crow>(&obj_crow::hungry, true);             // every crow; nothing happens without one
//     double x = stage.read<obj_quorvin>(&obj_quorvin::x, 960);   // the first one's, or the answer without one
//     stage.go_to(room_street);                                   // after this frame
#pragma once

#include "engine/draw/layer_effect.h"
#include "engine/handles.h"
#include "engine/stage/instance.h"
#include "engine/stage/kind.h"

#include <concepts>
#include <functional>
#include <map>
#include <memory>
#include <optional>
#include <string>
#include <string_view>
#include <unordered_map>
#include <vector>

struct layer {
    std::string name;
    double depth = 0;
    bool visible = true;
    double parallax = 1;                  // 1 moves with the room, 0 stands still on the screen
    double alpha = 1;                     // of its pictures
    double hspeed = 0, vspeed = 0;        // its pictures drift, in pixels a frame
    double drift_x = 0, drift_y = 0;
    layer_effect effect;
};

// What the player sees of the room, in room coordinates. A room opens with a view as large as the interface; when it is
// narrower than that, it stands in the middle.
struct camera {
    double x = 0, y = 0;
    double width = 1920, height = 1080;
    std::string follow;                   // a kind to keep in the middle, as far as the room's edges allow
};

struct where {                            // a layer by name, or a depth
    std::string layer;
    std::optional<double> depth;
    where(const char* name) : layer(name) {}
    where(std::string name) : layer(std::move(name)) {}
    where(std::floating_point auto d) : depth(d) {}
    where(std::integral auto d) : depth(static_cast<double>(d)) {}
};

struct sleeping_room;

// Remembers an instance without keeping it: empty once it is gone.
template <class T = instance> class ref;

class stage_floor {
public:
    stage_floor();
    ~stage_floor();
    stage_floor(const stage_floor&) = delete;

    // --- who is there ------------------------------------------------------------------------------------------
    // Create runs before the call returns; `before` may set fields that Create reads.
    template <class T> T* create(double x, double y, const where& at, const std::function<void(T&)>& before = {}) {
        std::function<void(instance&)> set;
        if (before) set = [&before](instance& it) { before(static_cast<T&>(it)); };
        return static_cast<T*>(create(kind_of<T>(), x, y, at, set));
    }
    instance* create(const kind& k, double x, double y, const where& at, const std::function<void(instance&)>& before = {});
    // Another kind takes its place, at the same position and depth.
    instance* replace(instance& old, const kind& k);
    void destroy(instance& it);
    template <class T> void destroy_all() { for (T* it : all<T>()) destroy(*it); }

    template <class T> bool exists() const { return !kind_of<T>().living.empty(); }
    template <class T> int count() const { return static_cast<int>(kind_of<T>().living.size()); }
    template <class T> T* first() const {
        auto& living = kind_of<T>().living;
        return living.empty() ? nullptr : static_cast<T*>(living.front());
    }
    template <class T> std::vector<T*> all() const {
        std::vector<T*> found;
        for (instance* it : kind_of<T>().living) found.push_back(static_cast<T*>(it));
        return found;
    }
    // By the names that content, saves and plays use. Of an unknown kind there is nobody.
    instance* first(std::string_view kind_name) const;
    std::vector<instance*> all(std::string_view kind_name) const;

    template <class T> T* nearest(double x, double y) const { return static_cast<T*>(nearest(kind_of<T>(), x, y)); }
    template <class T> T* at(double x, double y) const { return static_cast<T*>(at(kind_of<T>(), x, y)); }
    // Would this one touch any of that kind, were it there?
    template <class T> bool touches(const instance& it, double x, double y) const { return touching(kind_of<T>(), it, x, y) != nullptr; }
    instance* nearest(const kind& k, double x, double y) const;
    instance* at(const kind& k, double x, double y) const;
    instance* touching(const kind& k, const instance& it, double x, double y) const;
    instance* by_id(long id) const;

    template <class T, class F, class Owner> F read(F Owner::*field, std::type_identity_t<F> otherwise) const {
        T* it = first<T>();
        return it ? it->*field : otherwise;
    }
    template <class T, class F, class Owner, class V> void write(F Owner::*field, const V& v) const {
        for (T* it : all<T>()) it->*field = v;
    }

    // --- rooms -------------------------------------------------------------------------------------------------
    // All three are requests: the frame runs to its end, and the last request wins.
    void go_to(room target);              // built afresh from its map
    void cover_with(room target);         // the same, but this room falls asleep whole and lies beneath it
    void return_to(room target);          // wakes it if it sleeps, else as go_to
    bool leaving() const { return next_room.has_value(); }
    room current_room() const { return open_room; }
    double room_width() const { return width; }
    double room_height() const { return height; }

    // Sleeping rooms lie on a pile: the last one of its name wakes.
    bool sleeps(room which) const;
    int rooms_asleep() const;
    room beneath() const;                 // the last that fell asleep; none when none sleeps
    void forget_sleeping();               // they end as if left for good

    layer& layer_named(std::string_view name);  // made if the room has none
    void clear_effects(std::string_view layer_name) { layer_named(layer_name).effect = {}; }
    camera view;

    // Where the pointer is in the room: kept up to date by the frame.
    double pointer_x = 0, pointer_y = 0;

    // --- time --------------------------------------------------------------------------------------------------
    long frame = 0;                       // frames since the program's start
    void run_frame();                     // everything but the input sample, which is taken before
    void open(room first);                // at once: for the start of the program and for tests
    void open_empty(double w = 1920, double h = 1080, room as = {});  // a bare floor, for tests
    void close();                         // the end of the program: everybody cleans up

private:
    friend struct sleeping_room;
    using handler = void (instance::*)();

    void run_pass(handler h);
    void run_alarms();
    void run_motion();
    void run_draw_pass(handler h, bool effects);
    void follow_with_camera();
    void advance_images();
    void change_room();
    void build(room target);
    void leave_room(bool falls_asleep);
    std::vector<std::unique_ptr<instance>> take_cast();
    bool end(std::vector<std::unique_ptr<instance>> those);
    void wake(std::unique_ptr<sleeping_room> from);
    void start_room();
    void enlist(instance& it);
    void strike(instance& it);
    void settle_depth_order();
    void bury();

    std::vector<std::unique_ptr<instance>> cast;         // creation order
    std::unordered_map<long, instance*> by_number;
    std::vector<instance*> by_rank, by_depth;
    std::vector<std::unique_ptr<instance>> graveyard;    // gone, but a handler of theirs may still run
    std::map<std::string, std::unique_ptr<layer>, std::less<>> scenery;
    std::vector<std::unique_ptr<sleeping_room>> asleep;
    room open_room;
    double width = 1920, height = 1080;
    std::optional<room> next_room;
    enum { afresh, over_this_one, awake } next_opens = afresh;
    long last_id = 0;
};

extern stage_floor stage;

template <class T> class ref {
public:
    ref() = default;
    ref(const T* it) : id(it ? it->id() : 0) {}
    T* get() const { return id ? static_cast<T*>(stage.by_id(id)) : nullptr; }
    T* operator->() const { return get(); }
    explicit operator bool() const { return get() != nullptr; }

private:
    long id = 0;
};
