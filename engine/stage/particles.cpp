/*
 * Simulates and draws short-lived particles behind plain handles. A handle carries the id of a
 * stage instance; the functions at the end look it up with find() and skip their work when it
 * isn't there. A system keeps swarms, one per particle type, and sources, which are its emitters.
 * Its begin_step() flies the swarms, drops the empty ones and then lets the sources throw out new
 * particles; the draw pass paints the swarms later. The look-up knows awake instances only, so a
 * system whose room sleeps answers as if it did not exist until that room wakes.
 */
#include "engine/stage/particles.h"

#include "engine/draw/canvas.h"
#include "engine/random.h"
#include "engine/stage/stage.h"

#include <algorithm>
#include <cmath>
#include <vector>

namespace {

constexpr double radians = 3.14159265358979323846 / 180;

// x and y are relative to the system's position, so moving a system carries its flying particles
// along.
struct particle {
    double x, y;
    double speed, along, down;       // the way it flies, as a vector of length 1
    double size, angle;              // the angle without that of its flight
    double alpha[3];
    int age, life, first_frame;
};

// All particles of one type: they fly by the same rules and are drawn one after the other.
struct swarm {
    // Not null: the callers of add() check the type first, and fly() and draw_swarm() dereference
    // it unchecked.
    particle_type_ref type;
    std::vector<particle> flying;
};

// An emitter. Sources are appended and not removed one by one, so an index stays right as long as
// its system lives.
struct source {
    particle_region where;
    particle_type_ref type;
    double rate = 0;
};

double any_of(span_of range) { return random_between(range.from, range.to); }

// Turns anticlockwise as seen on screen, where down is positive: a quarter turn takes (1, 0) to
// (0, -1), from right to up. The old along is kept because the second line still needs it.
void turn(double& along, double& down, double cosine, double sine) {
    double before = along;
    along = along * cosine + down * sine;
    down = down * cosine - before * sine;
}

// --- birth ----------------------------------------------------------------------------------------------------------

// From -1 to 1.
double spread_out(region_spread how) {
    if (how == region_spread::even) return random_between(-1, 1);
    // The mean of three even draws heaps up around 0 and cannot leave -1 to 1.
    double bell = (random_between(-1, 1) + random_between(-1, 1) + random_between(-1, 1)) / 3;
    if (how == region_spread::gaussian) return bell;
    // Swaps middle and ends: 0.1 becomes -0.9 and -0.1 becomes 0.9, so values crowd near the
    // borders.
    return bell < 0 ? bell + 1 : bell - 1;
}

// Works on the square from -1 to 1; place_in() stretches the result afterwards, which makes the
// circle an ellipse fitted to the region.
bool inside(region_shape shape, double x, double y) {
    if (shape == region_shape::ellipse) return x * x + y * y <= 1;
    if (shape == region_shape::diamond) return std::abs(x) + std::abs(y) <= 1;
    return true;
}

std::pair<double, double> place_in(const particle_region& r) {
    double x, y;
    // Draws again until the point lies inside the shape. A line takes one draw for both axes,
    // which puts it on the diagonal from left and top to right and bottom.
    do x = spread_out(r.spread), y = r.shape == region_shape::line ? x : spread_out(r.spread);
    while (!inside(r.shape, x, y));
    // Maps -1 to 1 onto the region: with left 100 and right 300, an x of 0.5 lands at 100 + 200 *
    // 1.5 / 2 = 250.
    return {r.left + (r.right - r.left) * (x + 1) / 2, r.top + (r.bottom - r.top) * (y + 1) / 2};
}

// Directions are degrees, anticlockwise, while y grows downwards, hence the minus on the sine: 90
// gives along 0 and down -1, straight up.
particle born(const particle_type& t, double x, double y) {
    double way = any_of(t.direction) * radians;
    particle p{x, y, any_of(t.speed), std::cos(way), -std::sin(way), any_of(t.size), any_of(t.angle), {t.alpha[0], t.alpha[1], t.alpha[2]}};
    p.age = 0;
    // The clamp comes before the cast, so a huge life cannot overflow the int. At least 1 is
    // needed because draw_swarm() divides by it.
    p.life = std::max(1, static_cast<int>(std::clamp(any_of(t.life), 1., 1e9)));
    p.first_frame = t.random_frame ? random_whole(0, t.sprite.frames() - 1) : 0;
    return p;
}

// --- flight ---------------------------------------------------------------------------------------------------------

void fly(swarm& s) {
    const particle_type& t = *s.type;
    const double cosine = std::cos(t.direction_turn * radians), sine = std::sin(t.direction_turn * radians);
    const double pull_along = t.gravity * std::cos(t.gravity_direction * radians);
    const double pull_down = -t.gravity * std::sin(t.gravity_direction * radians);

    for (particle& p : s.flying) {
        // Age rises before the check at the end of fly(), so a particle of life 30 can be drawn at
        // ages 0 to 29 and is gone at 30.
        ++p.age;
        if (t.direction_turn != 0) turn(p.along, p.down, cosine, sine);
        if (t.speed_growth != 0) p.speed = std::max(0., p.speed + t.speed_growth);
        if (t.gravity != 0) {
            // Adds the pull to the velocity, then splits the sum into speed and unit vector again:
            // flying right at 3 with a downward pull of 4 gives speed 5, along 0.6 and down 0.8.
            // At speed 0 the old direction stays, as there is nothing to divide by.
            double x = p.along * p.speed + pull_along, y = p.down * p.speed + pull_down;
            p.speed = std::sqrt(x * x + y * y);
            if (p.speed > 0) p.along = x / p.speed, p.down = y / p.speed;
        }
        p.size = std::max(0., p.size + t.size_growth);
        p.angle += t.angle_turn;

        // Wiggle works on copies: it shakes this frame's step and does not add up in the stored
        // course.
        double speed = p.speed, along = p.along, down = p.down;
        if (t.speed_wiggle != 0) speed += random_between(-t.speed_wiggle, t.speed_wiggle);
        if (t.direction_wiggle != 0) {
            double off = random_between(-t.direction_wiggle, t.direction_wiggle) * radians;
            turn(along, down, std::cos(off), std::sin(off));
        }
        p.x += along * speed;
        p.y += down * speed;
    }
    std::erase_if(s.flying, [](const particle& p) { return p.age >= p.life; });
}

// --- drawing --------------------------------------------------------------------------------------------------------

int mixed(int from, int to, double share) {
    int c = 0;
    for (int shift = 0; shift < 24; shift += 8) {
        // Mixes each 8-bit channel by itself, so none carries into the next. Halfway from 0 to 255
        // is 127.5, which rounds to 128.
        int a = from >> shift & 255, b = to >> shift & 255;
        c |= static_cast<int>(std::lround(a + (b - a) * share)) << shift;
    }
    return c;
}

// With stretched, age 15 of a life of 30 and 8 frames gives 4 on top of the first frame; otherwise
// the picture advances by one frame per update.
double shown_frame(const particle_type& t, const particle& p, double grown) {
    double frame = t.frame + p.first_frame;
    if (!t.animated) return frame;
    return frame + (t.stretched ? grown * t.sprite.frames() : p.age);
}

void draw_swarm(const swarm& s, double x, double y) {
    const particle_type& t = *s.type;
    canvas.blending(t.additive ? blend::add : blend::normal);
    for (const particle& p : s.flying) {
        double grown = static_cast<double>(p.age) / p.life, half = grown * 2;
        // Two straight ramps that meet at half the life. With alpha 0, 1, 0, a quarter of the life
        // gives half = 0.5 and alpha 0.5; three quarters gives half = 1.5 and 0.5 again.
        double alpha = half < 1 ? p.alpha[0] + (p.alpha[1] - p.alpha[0]) * half : p.alpha[1] + (p.alpha[2] - p.alpha[1]) * (half - 1);
        double size = p.size;
        if (t.size_wiggle != 0) size = std::max(0., size + random_between(-t.size_wiggle, t.size_wiggle));
        int colour = t.end_colour < 0 ? t.colour : mixed(t.colour, t.end_colour, grown);
        // For a sprite these are scales, for the plain rectangle they are its side lengths.
        double width = size * t.xscale, height = size * t.yscale;
        if (t.sprite) {
            double angle = p.angle + (t.angle_follows_flight ? std::atan2(-p.down, p.along) / radians : 0);
            canvas.sprite(t.sprite, shown_frame(t, p, grown), x + p.x, y + p.y, {width, height, angle, colour, alpha});
        } else {
            canvas.colour(colour);
            canvas.alpha(alpha);
            canvas.rectangle(x + p.x - width / 2, y + p.y - height / 2, x + p.x + width / 2, y + p.y + height / 2);
        }
    }
}

// --- the system -----------------------------------------------------------------------------------------------------

// On the stage like everything else, so that it has its place in the depth order and sleeps and ends with its room. It
// moves before the others step: what they throw out is first seen where it was thrown.
struct particles : instance {
    bool moves = true;
    std::vector<swarm> swarms;
    std::vector<source> sources;

    void begin_step() override { if (moves) update(); }
    void draw() override {
        // draw_swarm() changes the canvas's colour, alpha and blending; what is drawn next must
        // find them as they were.
        const int colour = canvas.colour();
        const double alpha = canvas.alpha();
        const ::blend blending = canvas.blending();
        for (const swarm& s : swarms) draw_swarm(s, x, y);
        canvas.colour(colour), canvas.alpha(alpha), canvas.blending(blending);
    }

    void update() {
        for (swarm& s : swarms) fly(s);
        // An emptied swarm lets go of its type. If that type is thrown again, its new swarm goes
        // to the end and is drawn after the others.
        std::erase_if(swarms, [](const swarm& s) { return s.flying.empty(); });
        for (const source& s : sources) add(s, s.type, due(s.rate));
    }

    // Turns a rate into this frame's count. A rate of 2.25 gives 2 and, with a chance of 0.25, one
    // more; -4 gives one when a draw below 4 falls under 1, a chance of 1 in 4.
    static int due(double rate) {
        if (rate < 0) return random_below(-rate) < 1;
        double whole = std::floor(std::min(rate, 1e5));
        return static_cast<int>(whole) + (rate > whole && random_below(1) < rate - whole);
    }

    void add(const source& from, const particle_type_ref& type, int count) {
        for (int i = 0; i < count && type; ++i) {
            auto [px, py] = place_in(from.where);
            add(type, px, py);
        }
    }

    void add(const particle_type_ref& type, double px, double py) {
        // Types are compared by pointer, so two types with equal contents still get separate
        // swarms.
        auto own = std::find_if(swarms.begin(), swarms.end(), [&](const swarm& s) { return s.type == type; });
        if (own == swarms.end()) own = swarms.insert(own, {type, {}});
        own->flying.push_back(born(*type, px, py));
    }
};
const kind_entry<particles> entry{"particles"};

particles* find(long id) { return dynamic_cast<particles*>(stage.by_id(id)); }

// The pointer leads into the sources vector, so it must not be kept across a make_emitter(), which
// may move them.
source* find(particle_emitter e) {
    particles* p = find(e.system);
    return p && e.index >= 0 && e.index < static_cast<int>(p->sources.size()) ? &p->sources[e.index] : nullptr;
}

}  // namespace

particle_system make_particles(double depth) { return {stage.create<particles>(0, 0, depth)->id()}; }
bool exists(particle_system s) { return find(s.id) != nullptr; }

void destroy(particle_system& s) {
    if (auto* p = find(s.id)) stage.destroy(*p);
    s = {};
}

void clear(particle_system s) {
    if (auto* p = find(s.id)) p->swarms.clear();
}

void depth(particle_system s, double depth) {
    if (auto* p = find(s.id)) p->depth = depth;
}

void position(particle_system s, double x, double y) {
    if (auto* p = find(s.id)) p->x = x, p->y = y;
}

// Switches just the system's own begin_step(). update() works either way, so calling it while this
// is on moves the particles twice in a frame.
void automatic_update(particle_system s, bool on) {
    if (auto* p = find(s.id)) p->moves = on;
}

void automatic_drawing(particle_system s, bool on) {
    if (auto* p = find(s.id)) p->visible = on;
}

void update(particle_system s) {
    if (auto* p = find(s.id)) p->update();
}

// Goes straight to the instance and so draws even when automatic_drawing() has made it invisible.
void draw(particle_system s) {
    if (auto* p = find(s.id)) p->draw();
}

int particles_alive(particle_system s) {
    int alive = 0;
    if (auto* p = find(s.id))
        for (const swarm& w : p->swarms) alive += static_cast<int>(w.flying.size());
    return alive;
}

particle_emitter make_emitter(particle_system s, const particle_region& region) {
    auto* p = find(s.id);
    if (!p) return {};
    // With no type and rate 0 it throws nothing until stream() is called, though burst() can
    // already use its region.
    p->sources.push_back({region, nullptr, 0});
    return {s.id, static_cast<int>(p->sources.size()) - 1};
}

void region(particle_emitter e, const particle_region& region) {
    if (auto* from = find(e)) from->where = region;
}

void stream(particle_emitter e, particle_type_ref type, double rate) {
    if (auto* from = find(e)) from->type = std::move(type), from->rate = rate;
}

void burst(particle_emitter e, particle_type_ref type, int count) {
    // Takes the region from the emitter but not its type or rate. The second find() cannot fail
    // after the first, and add() leaves the sources alone, so the reference holds.
    if (auto* from = find(e)) find(e.system)->add(*from, type, count);
}

void burst(particle_system s, double x, double y, particle_type_ref type, int count) {
    if (auto* p = find(s.id); p && type)
        for (int i = 0; i < count; ++i) p->add(type, x, y);
}
