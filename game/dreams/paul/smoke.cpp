// Paul's truth: smoke, in which a face forms. It changes only where its loop begins anew, so that nobody sees the seam.
#include "game/common.h"

namespace {

struct obj_dream_paul_truth_draw : instance {
    enum { smoke, forms, face, speaks };
    int mode = smoke;

    void create() override { sprite_index = spr_dream_paul_truth_smoke; }
    void step() override {
        constexpr double once_round = 32;
        const bool hurries = mode == forms && sprite_index == spr_dream_paul_truth_smoke;      // to where the face can form
        passed += hurries ? 1 : .25;
        constexpr double nearly_there = 26;         // whoever speaks now speaks from the seam on
        if (passed >= nearly_there && mode == forms && sprite_index == spr_dream_paul_truth_smoke_transition) mode = face;
        if (passed >= once_round) {
            if (mode == face) sprite_index = spr_dream_paul_truth_smoke_face;
            if (mode == speaks) sprite_index = spr_dream_paul_truth_smoke_speak;
            passed = 0;
        }
        if (hurries && passed >= begins_to_form && passed < begins_to_form + 1)
            passed = begins_to_form, sprite_index = spr_dream_paul_truth_smoke_transition;
    }
    void draw() override {
        const bool forming = sprite_index == spr_dream_paul_truth_smoke_transition;
        canvas.sprite(sprite_index, passed - (forming ? begins_to_form : 0), 0, 0, {.xscale = 2.2, .yscale = 2.2});
    }

private:
    static constexpr double begins_to_form = 9;
    double passed = 0;                  // of the loop
};
const kind_entry<obj_dream_paul_truth_draw> wall_of_smoke{"obj_dream_paul_truth_draw", {{"mode", &obj_dream_paul_truth_draw::mode}}};

}  // namespace
