#include "game/world/characters/walk_to.h"

#include "game/world/characters/quorvin.h"

namespace {

void let_stand(obj_quorvin& he) {
    he.mode = obj_quorvin::standing;
    he.alarm[obj_quorvin::turn_ends] = -1;
}

}  // namespace

void send_quorvin(double x) {
    constexpr double near_enough = 20;
    for (obj_quorvin* he : stage.all<obj_quorvin>()) {
        let_stand(*he);
        he->control = 1;
        he->moveto = std::abs(he->x - x) < near_enough ? 0 : x;
    }
}

bool quorvin_arrived() { return !stage.read<obj_quorvin>(&obj_quorvin::moveto, 0); }

void turn_quorvin_to(double x) {
    for (obj_quorvin* he : stage.all<obj_quorvin>())
        if (!he->faces(x)) he->turn();
}

bool quorvin_turned() {
    const auto* he = stage.first<obj_quorvin>();
    return !he || he->alarm[obj_quorvin::turn_ends] <= 0;
}

void stop_quorvin() {
    for (obj_quorvin* he : stage.all<obj_quorvin>()) let_stand(*he), he->control = 0;
}

void release_quorvin() {
    for (obj_quorvin* he : stage.all<obj_quorvin>()) let_stand(*he), he->alarm[obj_quorvin::gets_free] = 1;
}
