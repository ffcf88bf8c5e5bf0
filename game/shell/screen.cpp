#include "game/shell/screen.h"

#include "game/shell/settings.h"
#include "game/state/state.h"

namespace {

constexpr double turn_of_hue = .07;         // the filter for the colour-blind; a whole turn is 1
bool hue_is_turned() { return settings.cbfilter && !state.dreams; }

constexpr double narrowest = 1920, widest = 2640, height = 1080;

// Of the display's pixels: how many make one of ours, and how wide the bars are that a display of another shape keeps.
struct fit {
    double scale = std::max(view_width() / machine.display_width, view_height() / machine.display_height);
    double beside = (machine.display_width - view_width() / scale) / 2;
    double above = (machine.display_height - view_height() / scale) / 2;
};

// Shows the picture that the others have drawn: the only thing that brings it into the window.
struct obj_draw_appsurface : instance {
    void create() override { depth = 999; }
    void draw() override {}

    void draw_gui() override {
        if (session.bw) canvas.shader("sh_bw");
        else if (hue_is_turned()) canvas.shader("sh_hue", {{"Position", turn_of_hue}});
        canvas.blending(blend::none);
        canvas.draw_view(0, 0, view_width(), view_height());
        canvas.blending(blend::normal);
        canvas.no_shader();
    }
};
const kind_entry<obj_draw_appsurface> draw_appsurface{"obj_draw_appsurface"};

}  // namespace

void keep_hue() {
    if (hue_is_turned()) canvas.shader("sh_hue", {{"Position", 1 - turn_of_hue}});
}

double scr_get_horizontal_screen_padding() { return (view_width() - narrowest) / 2; }
double scr_get_horizontal_center_screen(double left, double width) { return view_width() / 2 - (width / 2 - left); }

double left_safe_area() { return std::max(0., machine.inset_left - fit().beside) * fit().scale; }
double right_safe_area() { return std::max(0., machine.inset_right - fit().beside) * fit().scale; }
double top_safe_area() { return std::max(0., machine.inset_top - fit().above) * fit().scale; }
double bottom_safe_area() { return std::max(0., machine.inset_bottom - fit().above) * fit().scale; }

void scr_update_cameras_and_viewports() {
    const double shape = double(machine.display_width) / machine.display_height;
    canvas.interface_size(std::clamp(shape * height, narrowest, widest), height);
}
