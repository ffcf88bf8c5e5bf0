// The view on displays of all shapes.
#include "game/common.h"
#include "game/shell/screen.h"
#include "game/shell/settings.h"
#include "game/state/state.h"

#include <gtest/gtest.h>

namespace {

TEST(screen, grows_sideways_with_the_display_and_keeps_rooms_in_its_middle) {
    struct display { int width, height; double view, padding; };
    for (const display& d : {display{1920, 1080, 1920, 0}, {1024, 768, 1920, 0}, {2340, 1080, 2340, 210}, {3440, 1440, 2580, 330},
                             {3840, 1080, 2640, 360}, {2436, 1125, 2338.56, 209.28}}) {
        machine.display_width = d.width, machine.display_height = d.height;
        scr_update_cameras_and_viewports();
        EXPECT_NEAR(view_width(), d.view, 1e-6) << d.width << 'x' << d.height;
        EXPECT_NEAR(scr_get_horizontal_screen_padding(), d.padding, 1e-6);
        EXPECT_NEAR(scr_get_horizontal_center_screen(0, 696), 612 + d.padding, 1e-6);
        stage.open(room_logos);
        EXPECT_NEAR(stage.view.x, -d.padding, 1e-6);
        EXPECT_EQ(stage.view.width, view_width());
    }
}

TEST(screen, keeps_things_clear_of_a_notch) {
    machine.display_width = 2436, machine.display_height = 1125, machine.inset_left = 132;
    scr_update_cameras_and_viewports();
    EXPECT_NEAR(left_safe_area(), 132 * 1080. / 1125, 1e-6);
    EXPECT_EQ(right_safe_area(), 0);
    machine.display_width = 3840, machine.display_height = 1080;     // its bars are wider than the notch
    scr_update_cameras_and_viewports();
    EXPECT_EQ(left_safe_area(), 0);
}

TEST(screen, shows_the_picture_through_the_filter_of_the_moment) {
    stage.open(room_logos);
    struct look { int bw, cbfilter, dreams; std::string filter; };
    for (const look& l : {look{0, 0, 0, ""}, {0, 1, 0, "sh_hue"}, {0, 1, 1, ""}, {1, 1, 0, "sh_bw"}, {1, 0, 1, "sh_bw"}}) {
        session.bw = l.bw, settings.cbfilter = l.cbfilter, state.dreams = l.dreams;
        stage.run_frame();
        auto shown = std::find_if(canvas.marks().begin(), canvas.marks().end(), [](const mark& m) { return m.type == mark::composed_view; });
        ASSERT_NE(shown, canvas.marks().end());
        const shader_use* filter = canvas.shader(*shown);
        EXPECT_EQ(filter ? filter->name : "", l.filter);
    }
}

}  // namespace
