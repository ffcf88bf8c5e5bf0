// Sets a place up when it is entered, and watches over it until it is left. One stands in every place, every dream and the
// interrogation room, and is created after everything else that its room places: it puts everybody where he belongs today,
// saves, and starts the scene that waits there. What is to be set up stands in rows, one a room: places.h has those of the town,
// visions.h those of minds and of the finale.
#pragma once

#include "game/common.h"

struct obj_roombuild : instance {
    double fadein = 0;              // how far the picture is still covered; above 1 it stays dark for a while
    double fadeout = 0;             // 0 none; whoever leaves writes a small value, and the cover closes until the room changes
    int inspectionmusic = 0;        // 1 while the music is the muffled one of the inspection mode
    bool has_news = false;          // a scene has ended: what was said and done is kept as soon as he can walk again

    enum { start_guard = 9 };       // its alarm
    void create() override;
    void step() override;
    void draw() override {}
    void draw_end() override;

private:
    void keep_news();
    void follow_gaze_with_music();
    bool end_is_told = false;       // of the day
};

// People, things that lead elsewhere and the like take no click in the first half second in a room. Also without anybody who
// sets the room up.
bool room_has_settled();
// How much of the picture is covered, while somebody comes or leaves: 0 to 1.
double room_is_covered();
// The picture goes dark while somebody leaves: 0.1 by a door, 0.01 into a talk or a dive. One that has begun goes on.
void fade_out(double from = .1);
