// What reaches the screen, looked at pixel by pixel: drawn by the real renderer, without a window.
#include "engine/art/art.h"
#include "engine/art/catalogue.h"
#include "engine/device/art_store.h"
#include "engine/device/devices.h"
#include "engine/draw/canvas.h"
#include "engine/stage/stage.h"

#include <gtest/gtest.h>
#include <stb/stb_image.h>
#include <stb/stb_image_write.h>

#include <chrono>
#include <filesystem>
#include <fstream>
#include <memory>

void name_all_content();

namespace {

constexpr int red = rgb(255, 0, 0), green = rgb(0, 255, 0), blue = rgb(0, 0, 255), grey = rgb(100, 100, 100);
constexpr std::uint32_t opaque = 0xff000000;

// A small world of its own: a 300 x 200 picture and a few sprites.
class Picture : public testing::Test {
protected:
    static void SetUpTestSuite() {
        home = std::filesystem::path(testing::TempDir()) / "pictures";
        std::filesystem::create_directories(home / "art");
        std::filesystem::create_directories(home / "sound");
        std::ofstream(home / "sound" / "sounds.tsv") << "name\tkind\tseconds\tloop\tgroup\n";
        // name, frames, size, origin, mask, group
        std::ofstream(home / "art" / "all.tsv") << "name\tframes\tsize\torigin\tmask\tgroup\tshows\n"
                                                   "spr_flag\t1\t20x20\t10,10\t-\t-\t\n"
                                                   "spr_steps\t4\t10x10\t0,0\t-\tsteps\t\n"
                                                   "spr_big\t1\t40x40\t0,0\t-\tsteps\t\n"
                                                   "spr_absent\t1\t30x30\t0,0\t-\tbroken\t\n"
                                                   "spr_torn\t1\t30x30\t0,0\t-\tbroken\t\n";
        name_content({"spr_flag", "spr_steps", "spr_big", "spr_absent", "spr_torn"}, {}, {});
        ASSERT_TRUE(read_manifests(home.string()).empty());

        // Four quarters: red, green above blue, nothing.
        paint("spr_flag", 20, 20, [](int x, int y) {
            return y < 10 ? x < 10 ? red | opaque : green | opaque : x < 10 ? blue | opaque : 0;
        });
        // Two pictures for four frames.
        paint("spr_steps", 20, 10, [](int x, int) { return (x < 10 ? red : blue) | opaque; });
        std::ofstream(home / "art" / "spr_steps.frames") << "0 1 1 0\n";
        paint("spr_big@half", 20, 20, [](int x, int) { return (x < 10 ? red : blue) | opaque; });
        std::ofstream(home / "art" / "spr_torn.png") << "not a picture";
        renderer = std::make_unique<offscreen_renderer>(content_folders{home.string(), "nowhere"});
    }
    static void TearDownTestSuite() {
        renderer.reset();
        name_all_content();
        read_manifests(HOME_FOLDER "/content");
        std::filesystem::remove_all(home);
    }
    template <class F> static void paint(const std::string& name, int w, int h, F colour) {
        std::vector<std::uint32_t> all;
        for (int y = 0; y < h; ++y)
            for (int x = 0; x < w; ++x) all.push_back(colour(x, y));
        ASSERT_TRUE(stbi_write_png((home / "art" / (name + ".png")).c_str(), w, h, 4, all.data(), w * 4));
    }

    void SetUp() override {
        canvas.interface_size(300, 200);
        canvas.begin_frame(0, 0, 300, 200);
    }
    void TearDown() override {
        canvas.interface_size(1920, 1080);
        canvas.begin_frame(0, 0, 1920, 1080);
    }

    void show(int w = 300, int h = 200) {
        canvas.begin_interface();
        canvas.blending(blend::none), canvas.no_shader();
        canvas.draw_view(0, 0, 300, 200);
        take(w, h);
    }
    void take(int w = 300, int h = 200) {
        const std::string file = (home / "shot.png").string();
        ASSERT_TRUE(renderer->save_picture(file, w, h));
        int n = 0;
        seen.reset(stbi_load(file.c_str(), &width, &height, &n, 3));
        ASSERT_TRUE(seen && width == w && height == h);
    }
    void expect(int x, int y, int colour, int tolerance = 2) {
        const unsigned char* p = seen.get() + (y * width + x) * 3;
        for (int c = 0; c < 3; ++c)
            EXPECT_NEAR(p[c], colour >> (8 * c) & 255, tolerance)
                << "at " << x << "," << y << ": " << int(p[0]) << " " << int(p[1]) << " " << int(p[2]);
    }

    static inline std::filesystem::path home;
    static inline std::unique_ptr<offscreen_renderer> renderer;
    std::unique_ptr<unsigned char, void (*)(void*)> seen{nullptr, stbi_image_free};
    int width = 0, height = 0;
    const sprite flag{0}, steps{1}, big{2}, absent{3}, torn{4};
};

}  // namespace

TEST_F(Picture, SpritesStandTurnAndMirrorAboutTheirOrigin) {
    canvas.clear(grey);
    canvas.sprite(flag, 0, 50, 50);
    canvas.sprite(flag, 0, 100, 50, {.xscale = -1});
    canvas.sprite(flag, 0, 150, 50, {.angle = 90});
    canvas.sprite(flag, 0, 200, 50, {.xscale = 2, .yscale = 2, .tint = rgb(128, 255, 0)});
    canvas.sprite(flag, 0, 250, 50, {.alpha = .5});
    canvas.sprite(steps, 1, 50, 100);
    canvas.sprite(steps, -1, 70, 100);              // the last one
    canvas.sprite(big, 0, 100, 100);                // painted at half size
    canvas.stretched(steps, 0, 150, 100, 60, 20);
    show();
    // x and y of the middle, then its quarters: upper left, upper right, lower left, lower right.
    struct { int x, y, colours[4]; int far = 5; } flags[] = {
        {50, 50, {red, green, blue, grey}},
        {100, 50, {green, red, grey, blue}},
        {150, 50, {green, grey, red, blue}},        // counter-clockwise: what was on the right is on top
        {200, 50, {rgb(128, 0, 0), green, 0, grey}, 15},
        {250, 50, {rgb(178, 50, 50), rgb(50, 178, 50), rgb(50, 50, 178), grey}}};
    for (auto& f : flags)
        for (int i = 0; i < 4; ++i)
            expect(f.x + (i % 2 ? f.far : -f.far), f.y + (i / 2 ? f.far : -f.far), f.colours[i]);
    expect(39, 50, grey);
    expect(61, 45, grey);
    expect(55, 105, blue);
    expect(75, 105, red);
    expect(105, 135, red), expect(135, 105, blue), expect(141, 105, grey);
    expect(152, 118, red), expect(208, 102, red), expect(212, 102, grey);
}

TEST_F(Picture, BlendsAndShades) {
    canvas.colour(grey);
    canvas.rectangle(0, 0, 300, 100);
    canvas.blending(blend::add);
    canvas.colour(rgb(50, 0, 200)), canvas.rectangle(10, 10, 30, 30);
    canvas.blending(blend::subtract);
    canvas.colour(rgb(255, 128, 0)), canvas.rectangle(40, 10, 60, 30);
    canvas.blending(blend::normal);
    canvas.alpha(.5), canvas.colour(white), canvas.rectangle(70, 10, 90, 30);
    canvas.alpha(7), canvas.rectangle(100, 10, 120, 30);
    canvas.alpha(1);
    canvas.rectangle(0, 100, 100, 200, red, red, blue, blue);
    canvas.shader("no such shader"), canvas.colour(green), canvas.rectangle(130, 10, 150, 30);
    canvas.shader("sh_bw"), canvas.rectangle(160, 10, 180, 30);
    show();
    expect(20, 20, rgb(150, 100, 255));
    expect(50, 20, rgb(0, 50, 100));
    expect(80, 20, rgb(178, 178, 178));
    expect(110, 20, white);
    expect(50, 101, rgb(254, 0, 1), 3), expect(50, 150, rgb(127, 0, 128), 3), expect(99, 198, rgb(1, 0, 254), 3);
    expect(140, 20, green);
    expect(170, 20, rgb(150, 150, 150));
}

TEST_F(Picture, HueTurnsAndComesBack) {
    const int colours[] = {red,   rgb(216, 64, 78), rgb(12, 200, 33), rgb(250, 240, 10), rgb(40, 41, 43),
                           white, rgb(1, 2, 250)};
    auto swatches = [&](double position) {
        int x = 0;
        canvas.shader("sh_hue", {{"Position", position}});
        for (int c : colours) canvas.colour(c), canvas.rectangle(x, 0, x + 20, 20), x += 20;
        canvas.no_shader();
    };
    swatches(.93);
    canvas.begin_interface();
    canvas.shader("sh_hue", {{"Position", .07}});
    canvas.draw_view(0, 0, 300, 200);
    take();
    for (int i = 0; i < 7; ++i) expect(i * 20 + 10, 10, colours[i], 3);

    canvas.begin_frame(0, 0, 300, 200);
    swatches(1. / 3);
    show();
    expect(10, 10, green), expect(110, 10, white);
}

TEST_F(Picture, TilesCoverTheWholeViewWithoutSeams) {
    canvas.begin_frame(-70, 33, 300, 200);
    canvas.tiled(steps, 0, 3.5, 7.25, {.xscale = 1.3, .yscale = -2.1});
    show();
    for (int y = 0; y < 200; ++y)
        for (int x = 0; x < 300; ++x) expect(x, y, red);
}

TEST_F(Picture, TheViewIsAPartOfTheRoomAndOnlyTheInterfaceIsSeen) {
    canvas.begin_frame(1000, 500, 150, 100);        // half as wide: twice as large
    canvas.colour(red), canvas.rectangle(1010, 510, 1020, 520);
    canvas.begin_interface();
    canvas.colour(blue), canvas.rectangle(200, 100, 210, 110);
    take();
    expect(30, 30, black), expect(205, 105, blue);
    canvas.draw_view(0, 0, 300, 200);
    canvas.colour(blue), canvas.rectangle(200, 100, 210, 110);
    take();
    expect(21, 21, red), expect(39, 39, red), expect(41, 41, black), expect(205, 105, blue);
    take(600, 600);                                 // a window of another shape: bars above and below
    expect(300, 99, black), expect(42, 142, red), expect(78, 178, red), expect(82, 182, black), expect(410, 310, blue);
    canvas.clear(green);
    take(600, 600);
    expect(5, 90, black), expect(5, 110, green), expect(5, 510, black);
}

TEST_F(Picture, SurfacesHoldWhatWasDrawnOnThem) {
    surface s = canvas.make_surface(50, 50);
    canvas.clear(grey);
    canvas.onto(s);
    canvas.clear(white);
    canvas.colour(red), canvas.rectangle(0, 0, 25, 25);
    canvas.back();
    canvas.colour(blue), canvas.rectangle(200, 0, 225, 25);
    canvas.draw(s, 10, 10);
    canvas.blending(blend::subtract);
    canvas.draw(s, 100, 100, {.xscale = 2});
    canvas.blending(blend::normal);
    show();
    expect(12, 12, red), expect(58, 58, white), expect(61, 58, grey), expect(210, 10, blue);
    expect(110, 110, rgb(0, 100, 100)), expect(190, 110, black), expect(205, 110, grey);

    canvas.begin_frame(0, 0, 300, 200);             // what the frame before left there
    canvas.draw(s, 0, 0);
    canvas.onto(s);                                 // the picture so far, on a surface
    canvas.draw_view(0, 0, 300, 200);
    canvas.back();
    canvas.draw(s, 100, 0);
    canvas.free(s);                                 // the record still knows it
    show();
    expect(2, 2, red), expect(40, 40, white), expect(102, 2, red), expect(140, 40, white), expect(152, 40, black);
}

TEST_F(Picture, LayerEffectsChangeWhatIsBelowThem) {
    canvas.rectangle(0, 0, 10, 200);
    canvas.rectangle(145, 95, 155, 105);
    canvas.apply({.type = layer_effect::zoom_blur, .intensity = 1, .focus_radius = 10});
    canvas.rectangle(290, 0, 300, 200);
    show();
    expect(150, 100, white), expect(295, 100, white);
    const int edge = seen.get()[(100 * width + 5) * 3];
    EXPECT_GT(edge, 5) << "the left bar is smeared";
    EXPECT_LT(edge, 250);
}

TEST_F(Picture, WhatCannotBeLoadedIsStoodInFor) {
    art.stand_by({});
    canvas.sprite(absent, 0, 0, 0), canvas.sprite(torn, 0, 50, 0);
    show();
    expect(15, 15, rgb(38, 38, 38)), expect(65, 15, rgb(38, 38, 38));
    art.stand_by(steps);
    canvas.begin_frame(0, 0, 300, 200);
    canvas.sprite(absent, 0, 0, 0);
    show();
    expect(2, 2, red), expect(28, 28, red), expect(32, 28, black);
    art.stand_by({});
}

TEST_F(Picture, IsReadSmallerWhereTheDeviceCannotHoldIt) {
    const auto its = read_pictures({home.string(), "nowhere"}, steps, 8);
    ASSERT_TRUE(its);
    EXPECT_EQ(its->width, 8);
    for (const kept_picture& p : its->pictures) EXPECT_EQ(p.width, 8);
}

TEST_F(Picture, TextHasItsPlaceAndItsColour) {
    const font f = make_font({"LXGW WenKai", "DejaVu Sans"}, 30);
    auto ink_between = [&](int left, int right) {
        int sum = 0;
        for (int y = 0; y < height; ++y)
            for (int x = left; x < right; ++x) sum += seen.get()[(y * width + x) * 3] > 100;
        return sum;
    };
    const double w = text_width(f, "HHH");
    for (auto [align, left] :
         {std::pair{across::left, 150.}, {across::centre, 150 - w / 2}, {across::right, 150 - w}}) {
        canvas.begin_frame(0, 0, 300, 200);
        canvas.font(f), canvas.align(align), canvas.colour(red);
        canvas.text(150, 50, "HHH");
        show();
        EXPECT_GT(ink_between(int(left), int(left + w) + 1), 100);
        EXPECT_EQ(ink_between(0, int(left) - 1) + ink_between(int(left + w) + 2, 300), 0);
    }
}

TEST_F(Picture, GroupsLoadInTheBackgroundAndBrokenOnesCountAsReady) {
    art_store store({home.string(), "nowhere"});
    auto wait_for = [&](const char* group) {
        const auto end = std::chrono::steady_clock::now() + std::chrono::seconds(20);
        while (store.status(group) == group_status::loading && std::chrono::steady_clock::now() < end) store.update(0);
        return store.status(group);
    };
    EXPECT_EQ(store.status("steps"), group_status::not_loaded);
    EXPECT_EQ(store.status("never heard of"), group_status::ready);
    store.load("steps"), store.load("steps"), store.load("never heard of");
    EXPECT_EQ(store.status("steps"), group_status::loading);
    EXPECT_EQ(wait_for("steps"), group_status::ready);
    ASSERT_TRUE(store.find(steps));
    EXPECT_EQ(store.find(steps)->pictures.size(), 2u);
    store.unload("steps");
    EXPECT_EQ(store.status("steps"), group_status::in_memory) << "there is room for it";
    store.load("steps");
    EXPECT_EQ(store.status("steps"), group_status::ready);

    store.load("broken");
    EXPECT_EQ(wait_for("broken"), group_status::ready);
    bool lost = false;
    EXPECT_FALSE(store.find(torn, &lost));
    EXPECT_TRUE(lost);
}
