// The partner's dream: a beach, her boss, a shaman, she herself and the detective as she sees him. They only speak with each other;
// the one who speaks with him is she (hub/partner.cpp).
#include "game/dreams/figures.h"

namespace {

constexpr dream_figure rows[] = {
    {.kind = "obj_dream_dadar_unc_shaman", .has_shadow = false,
     .gestures = {{1, {{1, 4}, {2, 4}, {3, 4}, {4, 4}, {3, 24}, {2, 4}, {1, 4}, {0}}}}},
    {.kind = "obj_dream_dadar_unc_boss", .has_shadow = false,
     .gestures = {{1, {{1, 4}, {2, 4}, {3, 4}, {2, 4}, {1, 4}, {4, 4}, {5, 4}, {6, 4}, {5, 4}, {0}}}}},
    {.kind = "obj_dream_dadar_unc_dadar", .has_shadow = false,
     .gestures = {{1, {{2, 4}, {3, 4}, {4, 4}, {3, 20}, {2, 4}, {1, 4}, {0, 4}, {1}}}}, .frame = 1},
    {.kind = "obj_dream_dadar_unc_qv", .has_shadow = false,
     .gestures = {{1, {{1, 4}, {2, 23}, {1, 4}, {0}}}}},
};
const dream_figures<> kinds(rows);

}  // namespace
