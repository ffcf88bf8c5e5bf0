#include "game/frontend/options.h"

#include "game/shell/helpers.h"
#include "game/shell/input_actions.h"
#include "game/shell/language.h"
#include "game/shell/screen.h"
#include "game/shell/text.h"
#include "game/shell/title_backdrop.h"
#include "game/state/state.h"

namespace {

constexpr int pale = rgb(0xcc, 0xe7, 0xdd), line_between_rows = rgb(0x2c, 0x43, 0x48);
constexpr double label_x = 690, left_arrow_x = 920, value_x = 1080, right_arrow_x = 1240;
constexpr double explanation_y = 900;

// Long texts are written narrower.
double scale_for(double width) {
    constexpr struct { double up_to, scale; } steps[]{{238, .95}, {260, .9}, {290, .825}, {330, .75}};
    for (auto [up_to, scale] : steps)
        if (width <= up_to) return scale;
    return .7;
}

void write(double x, double middle, const std::string& text, double grown) {
    write_level(x, middle, text, scale_for(width_of(text)) + grown, .8 + grown);
}

template <std::size_t n> int by_value(const std::array<int, n>& texts, int value) {
    return value >= 1 && value <= static_cast<int>(n) ? texts[value - 1] : 0;
}

std::string value_text(const option_row& row) {
    const int value = value_of(row);
    if (row.setting == option::master_volume || row.setting == option::music_volume) return std::to_string((value - 1) * 5) + '%';
    if (row.setting != option::window_size) return uitext[by_value(row.values, value)];
    if (value < 1 || value > most_of(row.setting)) return "";
    const auto [width, height] = window_of(value);
    return std::to_string(width) + " X " + std::to_string(height);
}

}  // namespace

void obj_mainmenu::draw() {
    backdrop.draw();
    canvas.sprite(spr_mm_clipboard, 0, options_layout::clipboard_left + scr_get_horizontal_screen_padding(), 15);
    canvas.font(fonts.fontmelomedium);
    for (const option_row* row : available_settings) {
        const bool chosen = row == selected() && !popup.open();
        row->x ? draw_icon(*row, chosen) : draw_row(*row, chosen);
    }
    popup.draw();
}

namespace {

// Lies under the chosen row; red where something happens at once.
void underlay(const box& place, bool at_once) {
    canvas.colour(at_once ? quorvin_red_color : pale);
    canvas.alpha(at_once ? .8 : .3);
    canvas.rectangle(place.left, place.top, place.right, place.bottom);
    canvas.colour(pale);
    canvas.alpha(1);
}

}  // namespace

void obj_mainmenu::draw_row(const option_row& row, bool chosen) const {
    using namespace options_layout;
    const double p = scr_get_horizontal_screen_padding(), grown = chosen ? wiggle : 0;
    canvas.align(across::left, down::top);
    canvas.colour(pale);
    const double left = rows_left + p;
    if (row.does == option_row::value) {
        canvas.colour(line_between_rows);
        canvas.rectangle(left, row.y + row_height, left + rows_width, row.y + row_height + 2);
        canvas.colour(pale);
    }
    if (chosen) underlay({left, row.y, left + rows_width * (1 + grown), row.y + row_height * (1 + grown)}, row.does == option_row::reset);
    write(label_x + p, row.y + row_height / 2, uitext[row.label], grown);
    if (row.does == option_row::value) draw_value(row, chosen, grown);
    if (!chosen || (row.does == option_row::main_menu && noresume)) return;

    const int value = row.does == option_row::value ? settings.menupoints[row.setting] : 1;
    const int text = row.explained[1] ? by_value(row.explained, value) : row.explained[0];
    if (!text) return;
    canvas.colour(row.does == option_row::reset ? white : pale);
    canvas.align(across::left);
    constexpr double as_wide_as_rows = 710;
    write_level(label_x + p, explanation_y, evenly(as_wide_as_rows, uitext[text]), .76, in_chinese() ? .8 : .6);
}

void obj_mainmenu::draw_value(const option_row& row, bool chosen, double grown) const {
    const double p = scr_get_horizontal_screen_padding(), scale = 1 + grown;
    const box place = place_of(row);
    const bool by_pointer = scr_input_mouse_over(place.left, place.top, place.right, place.bottom);   // and not by keys
    auto draw_arrow = [&](double x, double xscale, bool pointed_at) {
        const sprite arrow = !chosen ? spr_mm_settings_arrow_grey : pointed_at ? spr_mm_arrow_left_selected : spr_mm_settings_arrow_red;
        canvas.sprite(arrow, 0, x + p, row.y - 8, {.xscale = xscale, .yscale = scale});
    };
    if (can_go_down(row)) draw_arrow(left_arrow_x, scale, by_pointer && mouse_on_left);
    if (can_go_up(row)) draw_arrow(right_arrow_x, -scale, by_pointer && mouse_on_right);

    canvas.align(across::centre);
    canvas.alpha(chosen ? 1 : .8);
    write(value_x + p, row.y + options_layout::row_height / 2, value_text(row), grown);
    canvas.alpha(1);
}

void obj_mainmenu::draw_icon(const option_row& row, bool chosen) const {
    const sprite icon = row.does == option_row::privacy ? spr_mm_privacy_policy : row.does == option_row::resume ? spr_mm_resume_game : spr_mm_achievements;
    const double scale = row.does == option_row::privacy ? .125 : .75;
    canvas.sprite(icon, chosen ? icon_frame : 0, row.x + scr_get_horizontal_screen_padding(), row.y,
                  {.xscale = scale, .yscale = scale, .tint = chosen ? quorvin_red_color : white});
    if (row.label) draw_resume_label(row, chosen);
}

void obj_mainmenu::draw_resume_label(const option_row& row, bool chosen) const {
    const double x = row.x + scr_get_horizontal_screen_padding(), grown = chosen ? wiggle : 0;
    canvas.colour(pale);
    if (chosen) underlay({x + 25, row.y - 25, x + (50 + width_of(uitext[row.label])) * (1 + grown), row.y + 25 * (1 + grown)}, true);
    canvas.align(across::left, down::top);
    write(x + 45, row.y, uitext[row.label], grown);
}
