#include "engine/device/writing.h"

#include <algorithm>
#include <cmath>

namespace {
constexpr double steps = 2;                  // sizes to a pixel
constexpr double largest = 300;              // pixels; greater letters are enlarged ones

int size_step(double pixels) { return static_cast<int>(std::lround(std::clamp(pixels, 1.0, largest) * steps)); }
}  // namespace

const writer::kept_letter& writer::find(const letter_key& key) {
    if (auto found = kept.find(key); found != kept.end()) return found->second;
    auto [face, c, across, upright] = key;
    letter_picture drawn = draw_letter(*face, c, across / steps, upright / steps);
    kept_letter l{0, 0, 0, 0, drawn.left - 1, drawn.top + 1};
    if (drawn.width && drawn.width + 2 <= side && drawn.height + 2 <= side) {
        l.width = drawn.width + 2, l.height = drawn.height + 2;   // with an empty rim
        if (next_x + l.width > side) next_x = 0, next_y += row_height, row_height = 0;
        if (next_y + l.height > side) {                           // full: start over
            batch.flush();
            kept.clear();
            next_x = next_y = row_height = 0;
        }
        std::vector<unsigned char> rim(std::size_t(l.width) * l.height);
        for (int y = 0; y < drawn.height; ++y)
            std::copy_n(&drawn.cover[std::size_t(y) * drawn.width], drawn.width,
                        &rim[std::size_t(y + 1) * l.width + 1]);
        l.x = next_x, l.y = next_y;
        pages.write(0, l.x, l.y, l.width, l.height, rim.data());
        next_x += l.width;
        row_height = std::max(row_height, l.height);
    }
    return kept[key] = l;
}

void writer::write(const plane& on, const mark& text, std::string_view words, const shader_use* shader,
                   std::uint32_t colour) {
    typeface& face = typeface_of(text.letters);
    const double size = font_size(text.letters);
    const double x_scale = text.how.xscale * on.x_scale, y_scale = text.how.yscale * on.y_scale;
    const double across = size * std::abs(x_scale), upright = size * std::abs(y_scale);
    if (!(across >= .5 && upright >= .5)) return;
    const int across_step = size_step(across), upright_step = size_step(upright);
    // From the kept picture's pixels to the screen's, mirrored where the scale is.
    const double wide = std::copysign(across * steps / across_step, x_scale),
                 high = std::copysign(upright * steps / upright_step, y_scale);

    const std::string broken = text.wrap > 0 ? wrapped(text.letters, words, text.wrap) : std::string(words);
    const double separation = text.separation < 0 ? line_height(text.letters) : text.separation;
    const double height = separation * double(1 + std::count(broken.begin(), broken.end(), '\n'));
    const double above = text.valign == down::middle ? height / 2 : text.valign == down::bottom ? height : 0;
    double foot = face.ascent * size - above;

    const turned turn(text.how.angle);
    const double start_x = on.pixel_x(text.x), start_y = on.pixel_y(text.y);
    const paint how{&pages, shader, text.mixing};
    for (std::size_t from = 0; from <= broken.size(); foot += separation) {
        const std::size_t end = std::min(broken.find('\n', from), broken.size());
        const std::string_view line = std::string_view(broken).substr(from, end - from);
        from = end + 1;
        const double width = text.halign == across::left ? 0 : text_width(text.letters, line);
        double pen = text.halign == across::centre ? -width / 2 : -width;
        for (std::size_t at = 0; at < line.size();) {
            const char32_t c = next_character(line, at);
            const double px = pen * x_scale, py = foot * y_scale;
            pen += face.advance(c) * size;
            const kept_letter& l = find({&face, c, across_step, upright_step});
            if (!l.width) continue;
            double x = start_x + turn.x(px, py), y = start_y + turn.y(px, py);
            if (turn.sine == 0) x = std::round(x), y = std::round(y);   // on whole pixels letters are sharp
            const double left = l.left * wide, top = -l.top * high, w = l.width * wide, h = l.height * high;
            quad q;
            q.x = float(x + turn.x(left, top)), q.y = float(y + turn.y(left, top));
            q.right_x = float(turn.x(w, 0)), q.right_y = float(turn.y(w, 0));
            q.down_x = float(turn.x(0, h)), q.down_y = float(turn.y(0, h));
            q.layer = 0;
            q.frame = on_page(pages, l.x, l.y, l.width, l.height);
            q.inner = within(pages, l.x, l.y, l.width, l.height);
            std::fill(std::begin(q.colours), std::end(q.colours), colour);
            batch.add(how, q);
        }
    }
}
