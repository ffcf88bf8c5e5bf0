// How a picture's colours come to be: the plain way, the game's shaders by name, and the layer effects.
#pragma once

#include "engine/draw/canvas.h"

#include <map>
#include <memory>
#include <string>

class shader_shelf {
public:
    explicit shader_shelf(bool embedded) : es(embedded) {}
    ~shader_shelf();

    // Makes it the one that draws, with its values; nullptr is the plain way. An unknown one is logged once and draws
    // plain. `to_clip`: from pixels to the device's own measure, scale and then shift.
    void use(const shader_use* which, const float (&to_clip)[4]);

private:
    struct program {
        unsigned id = 0;
        std::map<std::string, int> places;
        int place(const std::string& value);
    };
    program* find(const std::string& name);

    bool es;
    std::map<std::string, program> made;
};

// What a layer effect is as a shader, drawn over the whole view.
shader_use as_shader(const layer_effect& e, double view_width, double view_height, long frame);
