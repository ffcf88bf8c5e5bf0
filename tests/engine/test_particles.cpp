#include "engine/draw/canvas.h"
#include "engine/stage/particles.h"
#include "engine/random.h"
#include "engine/stage/stage.h"

#include <cmath>
#include <gtest/gtest.h>

namespace {

constexpr room here{9001}, there{9002};   // of no content

struct particles_test : testing::Test {
    particle_system system;
    particle_type_ref mote = std::make_shared<particle_type>();
    void SetUp() override {
        seed_random(5);
        stage.open_empty();
        system = make_particles(200);
    }
    void TearDown() override { stage.close(); }

    // The middles and alphas of the squares drawn in this frame.
    struct spot { double x, y, alpha, width; };
    static std::vector<spot> drawn() {
        std::vector<spot> found;
        for (const mark& m : canvas.marks())
            if (m.type == mark::rectangle) found.push_back({(m.x + m.x2) / 2, (m.y + m.y2) / 2, m.how.alpha, m.x2 - m.x});
        return found;
    }
};

TEST_F(particles_test, a_particle_flies_fades_and_dies_by_its_type) {
    *mote = {.size = {2, 2}, .size_growth = 1, .alpha = {0, 1, .5}, .life = {4, 4}, .speed = {10, 10}, .direction = {90, 90}, .gravity = 2};
    position(system, 100, 0);
    burst(system, 5, 50, mote, 1);
    mote->alpha[1] = .25;            // its alpha was taken at birth
    struct { double y, alpha, width; } expected[] = {{50, 0, 2}, {42, .5, 3}, {36, 1, 4}, {32, .75, 5}};
    EXPECT_EQ(particles_alive(system), 1);
    canvas.begin_frame(0, 0, 1920, 1080);
    draw(system);
    EXPECT_TRUE(drawn().empty()) << "at first it can't be seen";
    for (int age = 1; age < 4; ++age) {
        stage.run_frame();
        ASSERT_EQ(drawn().size(), 1u);
        EXPECT_NEAR(drawn()[0].x, 105, 1e-9);
        EXPECT_NEAR(drawn()[0].y, expected[age].y, 1e-9);
        EXPECT_NEAR(drawn()[0].alpha, expected[age].alpha, 1e-9);
        EXPECT_NEAR(drawn()[0].width, expected[age].width, 1e-9);
    }
    stage.run_frame();
    EXPECT_EQ(particles_alive(system), 0);
}

TEST_F(particles_test, streams_and_regions) {
    mote->life = {1e6, 1e6};
    const particle_region area{.left = 100, .right = 300, .top = 0, .bottom = 100};
    particle_emitter from = make_emitter(system, area);
    stream(from, mote, 3);
    for (int i = 0; i < 10; ++i) stage.run_frame();
    EXPECT_EQ(particles_alive(system), 30);
    stream(from, mote, -10);
    for (int i = 0; i < 3000; ++i) stage.run_frame();
    EXPECT_NEAR(particles_alive(system), 330, 60);

    // How far from the middle they are on average tells the spread; none leaves its shape.
    auto average = [&](region_shape shape, region_spread spread) {
        clear(system);
        stream(from, nullptr, 0);
        region(from, {area.left, area.right, area.top, area.bottom, shape, spread});
        burst(from, mote, 2000);
        canvas.begin_frame(0, 0, 1920, 1080);
        draw(system);
        double sum = 0;
        for (const spot& s : drawn()) {
            double x = std::abs(s.x - 200) / 100, y = std::abs(s.y - 50) / 50;
            EXPECT_LE(shape == region_shape::ellipse ? std::hypot(x, y) : shape == region_shape::diamond ? x + y : std::max(x, y), 1 + 1e-9);
            EXPECT_TRUE(shape != region_shape::line || std::abs(x - y) < 1e-9);
            sum += std::hypot(x, y);
        }
        return sum / 2000;
    };
    for (auto shape : {region_shape::rectangle, region_shape::ellipse, region_shape::diamond, region_shape::line}) {
        double even = average(shape, region_spread::even);
        EXPECT_LT(average(shape, region_spread::gaussian), even - .05);
        EXPECT_GT(average(shape, region_spread::inverse_gaussian), even + .05);
    }
}

TEST_F(particles_test, a_system_sleeps_and_ends_with_its_room) {
    stage.open(here);
    system = make_particles(5);
    particle_emitter from = make_emitter(system, {});
    mote->life = {100, 100};
    stream(from, mote, 1);
    for (int i = 0; i < 5; ++i) stage.run_frame();
    automatic_update(system, false);
    automatic_drawing(system, false);
    stage.run_frame();
    EXPECT_EQ(particles_alive(system), 5);
    EXPECT_TRUE(drawn().empty());

    stage.cover_with(there);
    for (int i = 0; i < 5; ++i) stage.run_frame();
    EXPECT_FALSE(exists(system));
    clear(system), burst(from, mote, 3), stream(from, mote, 9), update(system), draw(system);  // all without effect
    stage.return_to(here);
    stage.run_frame();
    ASSERT_TRUE(exists(system));
    EXPECT_EQ(particles_alive(system), 5);

    particle_system old = system;
    destroy(system);
    EXPECT_EQ(system, particle_system{});
    EXPECT_FALSE(exists(old) || exists(system));
    destroy(old);
}

TEST_F(particles_test, drawing_them_leaves_the_canvas_as_it_was) {
    mote->additive = true;
    burst(system, 0, 0, mote, 1);
    canvas.begin_frame(0, 0, 1920, 1080);
    canvas.colour(123), canvas.alpha(.5), canvas.blending(blend::subtract);
    draw(system);
    EXPECT_EQ(canvas.marks().back().mixing, blend::add);
    EXPECT_EQ(canvas.colour(), 123);
    EXPECT_EQ(canvas.alpha(), .5);
    EXPECT_EQ(canvas.blending(), blend::subtract);
}

}  // namespace
