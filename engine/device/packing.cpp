#include "engine/device/packing.h"

#include <stb/stb_rect_pack.h>

#include <algorithm>

namespace {

constexpr int largest = 4096;                // every graphics device takes pages of this size

// Fills page after page.
page_plan fill(const std::vector<picture_size>& pictures, int width, int height) {
    page_plan plan{width, 0, 0, std::vector<packed_place>(pictures.size())};
    std::vector<stbrp_rect> left;
    for (int i = 0; i < static_cast<int>(pictures.size()); ++i) left.push_back({i, pictures[i].width, pictures[i].height, 0, 0, 0});
    std::vector<stbrp_node> nodes(width);
    while (!left.empty()) {
        stbrp_context context;
        stbrp_init_target(&context, width, height, nodes.data(), width);
        stbrp_pack_rects(&context, left.data(), static_cast<int>(left.size()));
        for (const stbrp_rect& r : left) {
            if (!r.was_packed) continue;
            plan.places[r.id] = {plan.layers, r.x, r.y};
            plan.height = std::max(plan.height, r.y + r.h);
        }
        std::erase_if(left, [](const stbrp_rect& r) { return r.was_packed; });
        ++plan.layers;
    }
    return plan;
}

}  // namespace

// Tries several widths and keeps the plan that takes the least memory.
page_plan plan_pages(const std::vector<picture_size>& pictures) {
    if (pictures.empty()) return {};
    int widest = 1, highest = 1;
    long area = 0;
    for (const picture_size& p : pictures) widest = std::max(widest, p.width), highest = std::max(highest, p.height), area += long(p.width) * p.height;

    page_plan best;
    auto size = [](const page_plan& p) { return long(p.width) * p.height * p.layers; };
    for (int width : {widest, 2 * widest, 3 * widest, 4 * widest, 512, 1024, 2048, 3072, largest}) {
        if (width < widest || (width > largest && width != widest)) continue;
        const int tallest = std::max(largest, highest);
        const long pages = area / (long(width) * tallest) + 1;
        // Pages of like height, with a little air, waste less than full ones and a nearly empty last.
        const long even = std::max<long>(highest, area / width / pages * 21 / 20 + 8);
        for (long height : {std::min<long>(even, tallest), long(tallest)}) {
            page_plan plan = fill(pictures, width, static_cast<int>(height));
            if (!best.layers || size(plan) < size(best)) best = std::move(plan);
        }
    }
    return best;
}
