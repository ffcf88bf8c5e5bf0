#include "game/world/navigation/inner_door.h"

namespace {

constexpr int chestnut = rgb(0x8c, 0x5c, 0x4c), plum = rgb(0x86, 0x62, 0x86), slate = rgb(0x68, 0x80, 0x8c), honey = rgb(0xa8, 0x76, 0x42),
              sea_green = rgb(0x6a, 0x8c, 0x86), terracotta = rgb(0xa0, 0x66, 0x52);

struct painted { room floor; int colour; };
constexpr painted doors[] = {                   // chestnut elsewhere
    {room_cadehouse_groundfloor, plum}, {room_cadehouse_firstfloor, plum},
    {room_seanhouse_groundfloor, slate}, {room_seanhouse_firstfloor, slate},
    {room_sucohouse_firstfloor, honey}, {room_sucohouse_corridor, honey},
    {room_hostel_lobby, sea_green}, {room_hostel_firstfloor, sea_green},
    {room_hostel_bathhallway, sea_green}, {room_hostel_staffroom, sea_green},
    {room_goodmanhouse_groundfloor, terracotta},
};

int colour_here() {
    for (const painted& it : doors)
        if (it.floor == stage.current_room()) return it.colour;
    return chestnut;
}

}  // namespace

void draw_inner_door(const instance& door) {
    const bool shines = door.sprite_index != spr_normal_door;
    canvas.sprite(spr_normal_door, shines ? 0 : door.image_index, door.x, door.y, {.tint = colour_here()});
    if (shines) door.draw_self();
}
