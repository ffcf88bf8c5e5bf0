/*
 * Runs the stage: who is on it, what happens in a frame, and how rooms open, sleep and end. The
 * cast owns the awake instances, while by_number, by_rank, by_depth and the kinds' living lists
 * point to them; enlist() and strike() keep these in step. Destroyed instances move to a graveyard
 * that is emptied by bury(), so pointers to them hold until the frame is over. Room changes are
 * requests too: run_frame() carries them out after drawing, when no pass is running.
 */
#include "engine/stage/stage.h"

#include "engine/art/catalogue.h"
#include "engine/draw/canvas.h"
#include "engine/input/controls.h"
#include "engine/log.h"
#include "engine/stage/room_map.h"

#include <algorithm>
#include <cmath>
#include <iterator>
#include <numbers>
#include <utility>

stage_floor stage;

// A room that lies under an overlay, whole.
struct sleeping_room {
    room which;
    std::vector<std::unique_ptr<instance>> cast;
    // Instances point to their layers. The layers are held by pointer, so moving the map in and
    // out of here leaves those pointers right.
    std::map<std::string, std::unique_ptr<layer>, std::less<>> scenery;
    camera view;
    double width, height;
};

namespace {
template <class T> void drop(std::vector<T*>& from, T* what) {
    auto found = std::find(from.begin(), from.end(), what);
    if (found != from.end()) from.erase(found);
}

// Into its place: who wakes may be older than who came along.
template <class Order> void put(std::vector<instance*>& into, instance* what, Order before) {
    // Needs a list already sorted by the same order.
    into.insert(std::upper_bound(into.begin(), into.end(), what, before), what);
}

// Ids are given out in rising order, so the lower id is the older instance.
bool older(const instance* a, const instance* b) { return a->id() < b->id(); }
bool steps_before(const instance* a, const instance* b) {
    return a->what().rank != b->what().rank ? a->what().rank < b->what().rank : older(a, b);
}
// Larger depths are drawn first and so lie behind. The id settles ties, which keeps equal depths
// from swapping places between frames.
bool farther(const instance* a, const instance* b) { return a->depth != b->depth ? a->depth > b->depth : older(a, b); }
}  // namespace

// Defined down here because destroying the sleeping rooms needs sleeping_room complete.
stage_floor::stage_floor() = default;
stage_floor::~stage_floor() = default;

// --- who is there ---------------------------------------------------------------------------------------------------

instance* stage_floor::create(const kind& k, double x, double y, const where& at, const std::function<void(instance&)>& before) {
    if (!k.make) {
        log_once("nothing can be made of the kind " + k.name);
        return nullptr;
    }
    // The reference below is to the instance itself, so it survives the cast growing while
    // create() makes others.
    cast.push_back(k.make());
    instance& it = *cast.back();
    it._kind = &k;
    it._id = ++last_id;
    it.x = it.xstart = x;
    it.y = it.ystart = y;
    // A given depth leaves the instance without a layer; otherwise it takes the layer's depth, and
    // an unknown layer name makes a new layer.
    if (at.depth) it.depth = *at.depth;
    else it._layer = &layer_named(at.layer), it.depth = it._layer->depth;
    // The default sprite follows the kind's name: obj_crow looks for spr_crow, picture for
    // spr_picture. Fields from a map are set later and can replace it.
    if (!it.sprite_index) it.sprite_index = sprite_named("spr_" + (k.name.starts_with("obj_") ? k.name.substr(4) : k.name));
    // Enlisted before any of its own code runs, so that create() can already find it by id or
    // kind. The id must be set by then, because the lists sort by it.
    enlist(it);
    if (before) before(it);
    it.create();
    return &it;
}

// The position is copied first, since the old one's handlers may change it. The new instance gets
// a bare depth and so belongs to no layer.
instance* stage_floor::replace(instance& old, const kind& k) {
    double x = old.x, y = old.y, depth = old.depth;
    destroy(old);
    return create(k, x, y, depth);
}

void stage_floor::destroy(instance& it) {
    if (!it._alive) return;
    // Set before the handlers run, so a destroy() from inside them returns at once instead of
    // running them twice.
    it._alive = false;
    strike(it);
    it.destroy();
    it.clean_up();
    // Looked up after the handlers, which may have made or destroyed others and shifted the cast.
    auto own = std::find_if(cast.begin(), cast.end(), [&](auto& p) { return p.get() == &it; });
    if (own == cast.end()) return;
    graveyard.push_back(std::move(*own));
    cast.erase(own);
}

void stage_floor::enlist(instance& it) {
    by_number[it._id] = &it;
    // An instance counts for its kind and each ancestor: with obj_raven a child of obj_crow, a
    // raven is in both lists.
    for (const kind* k = it._kind; k; k = k->parent) put(k->living, &it, older);
    put(by_rank, &it, steps_before);
    // Just appended, as depths may change at any time; settle_depth_order() sorts before each draw
    // pass.
    by_depth.push_back(&it);
}

void stage_floor::strike(instance& it) {
    by_number.erase(it._id);
    for (const kind* k = it._kind; k; k = k->parent) drop(k->living, &it);
    drop(by_rank, &it);
    drop(by_depth, &it);
}

instance* stage_floor::first(std::string_view kind_name) const {
    const kind* k = kind_named(kind_name);
    return k && !k->living.empty() ? k->living.front() : nullptr;
}

// A copy, so the caller may create and destroy while going through it.
std::vector<instance*> stage_floor::all(std::string_view kind_name) const {
    const kind* k = kind_named(kind_name);
    return k ? k->living : std::vector<instance*>{};
}

instance* stage_floor::nearest(const kind& k, double x, double y) const {
    instance* best = nullptr;
    double least = 0;
    for (instance* it : k.living) {
        double away = std::hypot(it->x - x, it->y - y);
        // At equal distance the older one wins, because a later one must be strictly nearer.
        if (!best || away < least) best = it, least = away;
    }
    return best;
}

instance* stage_floor::at(const kind& k, double x, double y) const {
    auto found = std::find_if(k.living.begin(), k.living.end(), [&](instance* it) { return it->hit(x, y); });
    return found == k.living.end() ? nullptr : *found;
}

// Tests the instance as if it stood at x, y, against the others where they are now. It is not
// moved.
instance* stage_floor::touching(const kind& k, const instance& it, double x, double y) const {
    box there = it.bounds_at(x, y);
    for (instance* other : k.living)
        if (other != &it && other->bounds().overlaps(there)) return other;
    return nullptr;
}

instance* stage_floor::by_id(long id) const {
    auto found = by_number.find(id);
    return found == by_number.end() ? nullptr : found->second;
}

// --- one frame ------------------------------------------------------------------------------------------------------

void stage_floor::run_frame() {
    ++frame;
    // From interface to room coordinates: with the view at 100 and both widths 1920, a pointer at
    // 960 is at 1060 in the room. The view is still that of the last frame, the one on display.
    pointer_x = view.x + input.pointer_x * view.width / canvas.interface_width();
    pointer_y = view.y + input.pointer_y * view.height / canvas.interface_height();

    for (instance* it : by_rank)
        for (alarm_counter& a : it->alarm) a.start_frame();
    run_pass(&instance::begin_step);
    run_alarms();
    run_pass(&instance::step);
    run_motion();
    run_pass(&instance::end_step);

    follow_with_camera();
    canvas.begin_frame(view.x, view.y, view.width, view.height);
    run_draw_pass(&instance::draw_begin, false);
    run_draw_pass(&instance::draw, true);
    run_draw_pass(&instance::draw_end, false);
    canvas.begin_interface();
    run_draw_pass(&instance::draw_gui, false);

    advance_images();
    // Changing rooms comes after the passes, so handlers in one frame all see the same room, and
    // burying comes last because the change itself fills the graveyard.
    if (next_room) change_room();
    bury();
}

// An instance made during a pass waits for the next one; one destroyed during it is passed over.
void stage_floor::run_pass(handler h) {
    // Handlers may create and destroy, which changes by_rank, so the pass walks a copy. Reading
    // _alive of a destroyed one is fine until bury().
    const std::vector<instance*> called = by_rank;
    for (instance* it : called)
        if (it->_alive) (it->*h)();
}

void stage_floor::run_alarms() {
    const std::vector<instance*> called = by_rank;
    // Life is checked again before each alarm, since on_alarm() may destroy its own instance.
    for (instance* it : called)
        for (int i = 0; i < static_cast<int>(it->alarm.size()) && it->_alive; ++i)
            if (it->alarm[i].count()) it->on_alarm(i);
}

void stage_floor::run_motion() {
    for (instance* it : by_rank) {
        if (it->friction != 0 && it->speed() != 0) it->speed(std::max(0.0, it->speed() - it->friction));
        if (it->gravity != 0) {
            const double turn = it->gravity_direction * std::numbers::pi / 180;
            it->hspeed += it->gravity * std::cos(turn);
            // Minus because y grows downwards: a gravity direction of 270 has a sine of -1 and so
            // adds to vspeed.
            it->vspeed -= it->gravity * std::sin(turn);
        }
        it->x += it->hspeed;
        it->y += it->vspeed;
    }
    for (auto& [name, l] : scenery) l->drift_x += l->hspeed, l->drift_y += l->vspeed;
}

void stage_floor::settle_depth_order() {
    if (!std::is_sorted(by_depth.begin(), by_depth.end(), farther)) std::sort(by_depth.begin(), by_depth.end(), farther);
}

void stage_floor::run_draw_pass(handler h, bool effects) {
    settle_depth_order();
    const std::vector<instance*> called = by_depth;
    std::vector<layer*> with_effect;
    if (effects) {
        for (auto& [name, l] : scenery)
            if (l->effect.type != layer_effect::none) with_effect.push_back(l.get());
        std::sort(with_effect.begin(), with_effect.end(), [](layer* a, layer* b) { return a->depth > b->depth; });
    }
    auto next_effect = with_effect.begin();
    // Applies the effects of layers that lie behind the given depth. A layer at 50 gets its effect
    // after the instances at 50 and before the first one nearer than that; those left over come
    // after the last instance.
    auto apply_above = [&](double depth) {
        while (next_effect != with_effect.end() && (*next_effect)->depth > depth) canvas.apply((*next_effect++)->effect);
    };
    for (instance* it : called) {
        if (effects) apply_above(it->depth);
        // A hidden layer hides an instance only while it keeps the layer's depth; one moved to
        // another depth is drawn.
        bool hidden = it->_layer && !it->_layer->visible && it->depth == it->_layer->depth;
        if (it->_alive && it->visible && !hidden) (it->*h)();
    }
    while (next_effect != with_effect.end()) canvas.apply((*next_effect++)->effect);
}

void stage_floor::follow_with_camera() {
    const instance* followed = first(view.follow);
    if (!followed) return;
    double beyond = width - view.width;
    // In a room of 3000 with a view of 1920, x stays within 0 to 1080. A room of 1600 leaves
    // beyond at -320 and x at -160, which centres it.
    view.x = beyond > 0 ? std::clamp(followed->x - view.width / 2, 0.0, beyond) : beyond / 2;
}

void stage_floor::advance_images() {
    for (instance* it : by_rank) {
        if (it->image_speed == 0) continue;
        it->image_index += it->image_speed;
        if (!it->sprite_index) continue;  // a bare counter
        double frames = it->sprite_index.frames();
        // Running backwards, -0.5 of 4 frames becomes 3.5. Exactly -4 becomes 4, which the next
        // line brings to 0.
        if (it->image_index < 0) it->image_index = std::fmod(it->image_index, frames) + frames;
        if (it->image_index >= frames) it->image_index = std::fmod(it->image_index, frames);
    }
}

void stage_floor::bury() { graveyard.clear(); }

// --- rooms ----------------------------------------------------------------------------------------------------------

void stage_floor::go_to(room target) { next_room = target, next_opens = afresh; }
// These requests just note the target; a later one before the change replaces it.
void stage_floor::cover_with(room target) { next_room = target, next_opens = over_this_one; }
// Builds the room afresh if it turns out not to be asleep.
void stage_floor::return_to(room target) { next_room = target, next_opens = awake; }

bool stage_floor::sleeps(room which) const {
    return std::any_of(asleep.begin(), asleep.end(), [&](auto& s) { return s->which == which; });
}

int stage_floor::rooms_asleep() const { return static_cast<int>(asleep.size()); }
room stage_floor::beneath() const { return asleep.empty() ? room{} : asleep.back()->which; }

void stage_floor::change_room() {
    room target = *next_room;
    const bool wakes = next_opens == awake;
    // Cleared before any handler runs, so that a request made while leaving or starting a room is
    // kept and start_room() can act on it.
    next_room.reset();
    leave_room(next_opens == over_this_one);

    // Searched from the back, so the room put to sleep last is woken if one sleeps twice.
    auto found = std::find_if(asleep.rbegin(), asleep.rend(), [&](auto& s) { return s->which == target; });
    if (wakes && found != asleep.rend()) {
        auto from = std::move(*found);
        // base() of a reverse iterator points one past its element, hence the step with next().
        asleep.erase(std::next(found).base());
        wake(std::move(from));
    } else {
        build(target);
    }
    start_room();
}

void stage_floor::leave_room(bool falls_asleep) {
    for (instance* it : std::vector(by_rank))
        if (it->_alive) it->room_end();

    if (falls_asleep) {
        // Sleepers leave the lists but stay alive, and clean_up() is not called: they go on as
        // they were when wake() enlists them.
        auto room_left = std::make_unique<sleeping_room>();
        *room_left = {open_room, take_cast(), std::move(scenery), view, width, height};
        asleep.push_back(std::move(room_left));
    } else {
        while (end(take_cast())) {}  // who cleans up may make others
    }
    // Those still here came along, and their layers are about to go. They keep their depth.
    for (auto& it : cast) it->_layer = nullptr;
    scenery.clear();
}

// All but the persistent ones, off the stage.
std::vector<std::unique_ptr<instance>> stage_floor::take_cast() {
    auto stays = std::stable_partition(cast.begin(), cast.end(), [](auto& it) { return it->persistent; });
    std::vector<std::unique_ptr<instance>> taken(std::make_move_iterator(stays), std::make_move_iterator(cast.end()));
    cast.erase(stays, cast.end());
    for (auto& it : taken) strike(*it);
    return taken;
}

// Their room is over. False when there was nobody.
bool stage_floor::end(std::vector<std::unique_ptr<instance>> those) {
    // Marked dead together before the first clean_up(), so that one which destroys another of them
    // has no effect. destroy handlers are not called when a room ends.
    for (auto& it : those) it->_alive = false;
    for (auto& it : those) it->clean_up();
    std::move(those.begin(), those.end(), std::back_inserter(graveyard));
    return !those.empty();
}

void stage_floor::wake(std::unique_ptr<sleeping_room> from) {
    open_room = from->which;
    width = from->width, height = from->height;
    view = from->view;
    scenery = std::move(from->scenery);
    for (auto& it : from->cast) {
        enlist(*it);
        cast.push_back(std::move(it));
    }
}

void stage_floor::forget_sleeping() {
    // The list is emptied first, so a clean_up() that asks sees no room asleep.
    for (auto& s : std::exchange(asleep, {})) end(std::move(s->cast));
}

void stage_floor::build(room target) {
    open_room = target;
    std::vector<std::string> faults;
    auto map = read_room_map(content_folder() + "/rooms/" + std::string(target.name()) + ".tmj", faults);
    for (const std::string& f : faults) log_once(f);
    // Without a readable map the room still opens, empty and at the default 1920 by 1080.
    if (!map) map.emplace();

    width = map->width, height = map->height;
    view = {0, 0, canvas.interface_width(), canvas.interface_height(), map->follow};
    view.x = std::min(0.0, (width - view.width) / 2);
    // Layers must be there before the instances, which take their depth from them.
    for (const map_layer& l : map->layers)
        scenery[l.name] = std::make_unique<layer>(layer{l.name, l.depth, l.visible, l.parallax, l.alpha, l.hspeed, l.vspeed});

    struct placing { const kind* k; const map_layer* on; const placed_object* o; };
    std::vector<placing> now, last;
    for (const map_layer& l : map->layers)
        for (const placed_object& o : l.objects)
            if (const kind* k = kind_named(o.kind_name)) (k->placed_last ? last : now).push_back({k, &l, &o});
            else log_once("room " + std::string(target.name()) + ": there is no kind " + o.kind_name);
    now.insert(now.end(), last.begin(), last.end());

    for (auto [k, on, o] : now) {
        // living includes descendants, so a persistent child of this kind also keeps the object
        // from being placed. It is checked for each object in turn, so a persistent one just made
        // here counts as well.
        if (std::any_of(k->living.begin(), k->living.end(), [](instance* it) { return it->persistent; })) continue;  // came along
        create(*k, o->x, o->y, on->name, [&](instance& it) {
            for (auto& [name, v] : o->fields) {
                if (const named_field* f = k->field(name)) f->set(it, v);
                else log_once("room " + std::string(target.name()) + ": " + k->name + " has no field " + name);
            }
        });
    }
}

void stage_floor::start_room() {
    // The view is placed first, so room_start() handlers already see it where the first frame
    // will.
    follow_with_camera();
    for (instance* it : std::vector(by_rank))
        if (it->_alive) it->room_start();
    if (next_room) change_room();  // asked for while the room was built: nobody saw it
}

void stage_floor::open(room first) {
    go_to(first);
    change_room();
    // No frame is running to do it, so the graveyard is emptied here.
    bury();
}

void stage_floor::open_empty(double w, double h, room as) {
    close();
    open_room = as;
    width = w, height = h;
    view = {};
}

void stage_floor::close() {
    // Otherwise take_cast() would leave the persistent ones on the stage.
    for (auto& it : cast) it->persistent = false;
    leave_room(false);
    forget_sleeping();
    open_room = {};
    // room_end() or clean_up() may have asked for another room, which must not open after closing.
    next_room.reset();
    bury();
}

// Makes a layer with default settings when the name is new, so it always returns one. The
// reference holds until the room's scenery is dropped.
layer& stage_floor::layer_named(std::string_view name) {
    auto found = scenery.find(name);
    if (found == scenery.end()) {
        auto made = std::make_unique<layer>();
        made->name = name;
        found = scenery.emplace(std::string(name), std::move(made)).first;
    }
    return *found->second;
}

