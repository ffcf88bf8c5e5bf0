// A room as its map lays it out. Maps are files of the Tiled editor, content/rooms/NAME.tmj, with object layers only:
//
//  - a layer's name is the one that code uses, its property `depth` places its things (larger is farther), and its
//    parallax factor tells how it moves with the view;
//  - an object's class is the kind of instance to place, its own properties are fields set before Create;
//  - an object of class `picture` is a still or moving picture: properties sprite, frame, speed, scale_x, scale_y,
//    angle, alpha;
//  - the map's property `follow` names the kind that the view follows.
#pragma once

#include "engine/stage/kind.h"

#include <optional>
#include <string>
#include <utility>
#include <vector>

struct placed_object {
    std::string kind_name;
    double x = 0, y = 0;
    std::vector<std::pair<std::string, value>> fields;
};

struct map_layer {
    std::string name;
    double depth = 0, parallax = 1, hspeed = 0, vspeed = 0, alpha = 1;
    bool visible = true;
    std::vector<placed_object> objects;
};

struct room_map {
    double width = 1920, height = 1080;
    std::string follow;
    std::vector<map_layer> layers;
};

// What is wrong with the file is added to `faults`, with its name; nothing when it is no map at all.
std::optional<room_map> read_room_map(const std::string& file, std::vector<std::string>& faults);
