#include "engine/device/picture_pages.h"

#include "engine/stage/stage.h"

#include <algorithm>

namespace {
// Wide rooms have their walls in one picture, as high as the view.
constexpr int usual_width = 4608, usual_height = 1088;
constexpr int usual_pages = 5, most_pages = 8;           // of 20 MB each
constexpr std::size_t large = 1 << 20;                   // texels: what unpacks such a picture is given back
}  // namespace

const texture_pages& picture_pages::with(kept_picture& picture) {
    auto& place = picture.place;
    if (place.since && place.layer < static_cast<int>(space.size()) && place.since == space[place.layer]->since) return *pages;
    if (!find_room(picture)) {
        make_room(picture.width, picture.height);
        find_room(picture);
    }
    picture.unpack(unpacked);
    pages->write(place.layer, place.x, place.y, picture.width, picture.height, unpacked.data());
    if (unpacked.size() > large) unpacked = std::vector<std::uint32_t>();
    return *pages;
}

bool picture_pages::find_room(kept_picture& picture) {
    for (int layer = 0; layer < static_cast<int>(space.size()); ++layer) {
        stbrp_rect r{0, picture.width, picture.height, 0, 0, 0};
        if (!stbrp_pack_rects(&space[layer]->context, &r, 1)) continue;
        picture.place = {space[layer]->since, layer, r.x, r.y};
        return true;
    }
    return false;
}

void picture_pages::make_room(int width, int height) {
    batch.flush();                                       // what waits still lies there
    if (!pages || width > pages->width || height > pages->height) return make_pages(width, height, pages ? pages->layers : usual_pages);
    auto& oldest = **std::min_element(space.begin(), space.end(), [](auto& a, auto& b) { return a->since < b->since; });
    const bool all_in_one_frame = oldest.begun == stage.frame;
    if (all_in_one_frame && pages->layers < most_pages) make_pages(width, height, pages->layers + 1);
    else begin(oldest);
}

void picture_pages::make_pages(int width, int height, int layers) {
    const int largest = texture_pages::longest_side();
    width = std::min(largest, std::max(width, pages ? pages->width : usual_width));
    height = std::min(largest, std::max(height, pages ? pages->height : usual_height));
    pages.reset();
    pages = std::make_unique<texture_pages>(width, height, layers);
    space.clear();
    for (int i = 0; i < layers; ++i) begin(*space.emplace_back(std::make_unique<page>()));
}

void picture_pages::begin(page& p) {
    p.since = ++times_begun;
    p.begun = stage.frame;
    p.nodes.resize(pages->width);
    stbrp_init_target(&p.context, pages->width, pages->height, p.nodes.data(), pages->width);
}
