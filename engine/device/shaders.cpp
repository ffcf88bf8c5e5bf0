#include "engine/device/shaders.h"

#include "engine/log.h"
#include "engine/machine.h"
#include "engine/stage/stage.h"

#include <epoxy/gl.h>

#include <cmath>

namespace {

// `spot` runs from 0 to 1 over the whole frame of a sprite. `frame` is its place on the page, `limits` what may be looked
// at there.
constexpr const char* corners = R"(
layout(location = 0) in vec4 place_and_spot;
layout(location = 1) in vec2 layer_and_grid;
layout(location = 2) in vec4 frame;
layout(location = 3) in vec4 limits;
layout(location = 4) in vec4 tint;
uniform vec4 to_clip;
out vec2 spot;
out vec4 colour;
flat out vec4 whole;
flat out vec4 inner;
flat out float layer;
flat out float grid;
void main() {
    gl_Position = vec4(place_and_spot.xy * to_clip.xy + to_clip.zw, 0, 1);
    spot = place_and_spot.zw;
    colour = tint;
    whole = frame;
    inner = limits;
    layer = layer_and_grid.x;
    grid = layer_and_grid.y;
}
)";

constexpr const char* embedded_head =
    "#version 300 es\nprecision highp float;\nprecision highp int;\nprecision highp sampler2DArray;\n";

// Colours are multiplied by their alpha throughout.
constexpr const char* looking = R"(
uniform sampler2DArray pages;
in vec2 spot;
in vec4 colour;
flat in vec4 whole;
flat in vec4 inner;
flat in float layer;
out vec4 painted;
const float turn = 6.2831853;
vec4 look(vec2 at) {   // a layer below 0 is plain white
    vec2 place = clamp(whole.xy + at * whole.zw, inner.xy, inner.zw);
    return layer < 0. ? vec4(1) : textureLod(pages, vec3(place, layer), 0.);
}
float light(vec3 c) { return dot(c, vec3(.299, .587, .114)); }
)";

struct recipe { const char* name; const char* body; };
constexpr recipe recipes[] = {
{"", "void main() { painted = look(spot) * colour; }"},

// For a batch with something drawn much smaller than it is: that takes the mean of a grid of places within the pixel.
{"shrunk", R"(
flat in float grid;
void main() {
    vec2 across = dFdx(spot) / grid, down = dFdy(spot) / grid;
    vec2 first = spot - (across + down) * (grid - 1.) * .5;
    vec4 sum = vec4(0);
    for (float y = 0.; y < grid; ++y)
        for (float x = 0.; x < grid; ++x) sum += look(first + across * x + down * y);
    painted = sum / (grid * grid) * colour;
}
)"},

// Every texel a sharp block.
{"blocks", R"(
void main() {
    vec2 size = vec2(textureSize(pages, 0).xy) * whole.zw;
    painted = look((floor(spot * size) + .5) / size) * colour;
}
)"},

{"sh_bw", R"(
void main() {
    vec4 c = look(spot) * colour;
    painted = vec4(vec3(light(c.rgb)), c.a);
}
)"},

{"sh_outline", R"(
void main() {
    float there = look(spot).a;
    painted = vec4(vec3(there), there) * colour;
}
)"},

// Turns the hue by Position of a full turn and keeps the strongest and the weakest channel, so that turning on to a
// whole turn gives the first colour again.
{"sh_hue", R"(
uniform float Position;
void main() {
    vec4 c = look(spot) * colour;
    float high = max(c.r, max(c.g, c.b)), low = min(c.r, min(c.g, c.b)), range = high - low;
    if (range > 0.) {
        float hue = high == c.r ? (c.g - c.b) / range : high == c.g ? 2. + (c.b - c.r) / range : 4. + (c.r - c.g) / range;
        vec3 k = mod(vec3(5, 3, 1) + hue + Position * 6., 6.);
        c.rgb = high - range * clamp(min(k, 4. - k), 0., 1.);
    }
    painted = c;
}
)"},

// A pencil sketch: light tones become paper, dark ones and all outlines become strokes.
{"sh_contrast", R"(
void main() {
    vec4 c = look(spot);
    vec2 step = vec2(1.2) / (vec2(textureSize(pages, 0).xy) * whole.zw);
    float left = light(look(spot - vec2(step.x, 0)).rgb), right = light(look(spot + vec2(step.x, 0)).rgb);
    float up = light(look(spot - vec2(0, step.y)).rgb), down = light(look(spot + vec2(0, step.y)).rgb);
    float outline = smoothstep(.04, .22, length(vec2(right - left, down - up)));
    float tone = mix(.42, 1., smoothstep(.08, .5, light(c.rgb)));
    vec3 sketch = mix(vec3(.16, .15, .17), vec3(1), min(tone, 1. - outline));
    painted = vec4(sketch * c.a, c.a) * colour;
}
)"},

// Slow waves bend the picture; its rim stays where it is.
{"Liquid", R"(
uniform float time, WaveSize, Intensity;
void main() {
    vec2 size = vec2(textureSize(pages, 0).xy) * whole.zw;
    float longest = max(size.x, size.y), t = time * turn / 60.;
    vec2 at = spot * size / longest;
    vec2 wave = vec2(sin(at.y * 11. + t * 17.) + .5 * sin(at.y * 23. + at.x * 5. - t * 11.),
                     sin(at.x * 9. + t * 13.) + .5 * sin(at.x * 19. - at.y * 7. + t * 19.));
    vec2 rim = smoothstep(0., .12, spot) * smoothstep(0., .12, 1. - spot);
    vec2 far = min(.03 * Intensity * pow(max(WaveSize, 0.), .75) * longest / size, vec2(.08));
    painted = look(spot + wave * rim * far) * colour;
}
)"},

// Swells around the middle, up to Radius half-widths away.
{"Zoom", R"(
uniform float Intensity, Radius;
void main() {
    vec2 away = spot - .5;
    float near = 1. - smoothstep(0., 1., length(away) * 2. / max(Radius, .001));
    painted = look(.5 + away * (1. - Intensity * 6. * near)) * colour;
}
)"},

// --- layer effects: over the whole view, whose size is Width and Height ----------------------------------------------
{"zoom_blur", R"(
uniform float CentreX, CentreY, Intensity, Radius, Width, Height;
void main() {
    vec2 size = vec2(Width, Height), away = spot - vec2(CentreX, CentreY);
    float far = smoothstep(Radius, Radius + .5 * Height, length(away * size));
    float grain = fract(sin(dot(gl_FragCoord.xy, vec2(12.9898, 78.233))) * 43758.5453);
    vec4 sum = vec4(0);
    for (int i = 0; i < 16; ++i) sum += look(spot - away * far * Intensity * .35 * (float(i) + grain) / 16.);
    painted = sum / 16.;
}
)"},

{"distort", R"(
uniform float Amount, Scale, time, Width, Height;
void main() {
    vec2 size = vec2(Width, Height), at = spot * size / Height * Scale * turn;
    float t = time * turn;
    vec2 wave = vec2(sin(at.y + t) + sin(at.y * 2.3 - at.x + t * 2.), sin(at.x - t) + sin(at.x * 1.7 + at.y - t * 3.));
    painted = look(spot + wave * .5 * Amount / size);
}
)"},

{"shake", R"(
uniform float X, Y;
void main() { painted = look(spot + vec2(X, Y)); }
)"},
};

unsigned compile(unsigned type, const std::string& text, const char* name) {
    unsigned id = glCreateShader(type);
    const char* source = text.c_str();
    glShaderSource(id, 1, &source, nullptr);
    glCompileShader(id);
    int fine = 0;
    glGetShaderiv(id, GL_COMPILE_STATUS, &fine);
    if (!fine) {
        char said[1000] = "";
        glGetShaderInfoLog(id, sizeof said, nullptr, said);
        log_once("The graphics device refuses the shader \"" + std::string(name) + "\": " + said);
    }
    return id;
}

}  // namespace

shader_shelf::~shader_shelf() {
    for (auto& [name, p] : made) glDeleteProgram(p.id);
}

int shader_shelf::program::place(const std::string& value) {
    auto [found, fresh] = places.try_emplace(value, -1);
    if (fresh) found->second = glGetUniformLocation(id, value.c_str());
    return found->second;
}

shader_shelf::program* shader_shelf::find(const std::string& name) {
    if (auto found = made.find(name); found != made.end()) return &found->second;
    for (const recipe& r : recipes) {
        if (name != r.name) continue;
        const std::string head = es ? embedded_head : "#version 330 core\n";
        unsigned vertex = compile(GL_VERTEX_SHADER, head + corners, r.name);
        unsigned fragment = compile(GL_FRAGMENT_SHADER, head + looking + r.body, r.name);
        program& p = made[name];
        p.id = glCreateProgram();
        glAttachShader(p.id, vertex), glAttachShader(p.id, fragment);
        glLinkProgram(p.id);
        glDeleteShader(vertex), glDeleteShader(fragment);
        return &p;
    }
    return nullptr;
}

void shader_shelf::use(const shader_use* which, const float (&to_clip)[4]) {
    program* p = find(which ? which->name : "");
    if (!p) {
        log_once("There is no shader " + which->name);
        which = nullptr, p = find("");
    }
    glUseProgram(p->id);
    glUniform4fv(p->place("to_clip"), 1, to_clip);
    if (!which) return;
    double speed = 1;
    for (auto& [name, value] : which->values)
        if (name == "Speed") speed = value;
    for (auto& [name, value] : which->values) {
        // Waves come round within a minute; a long time would be too coarse for the device's numbers.
        double given = name == "time" ? std::fmod(value * speed, 60) : value;
        glUniform1f(p->place(name), static_cast<float>(given));
    }
}

shader_use as_shader(const layer_effect& e, double view_width, double view_height, long frame) {
    const double seconds = static_cast<double>(frame) / frames_a_second;
    shader_use how{"", {{"Width", view_width}, {"Height", view_height}}};
    auto add = [&](const char* name, double v) { how.values.emplace_back(name, v); };
    switch (e.type) {
    case layer_effect::zoom_blur:
        how.name = "zoom_blur";
        add("CentreX", e.centre_x), add("CentreY", e.centre_y), add("Intensity", e.intensity), add("Radius", e.focus_radius);
        break;
    case layer_effect::distort:
        how.name = "distort";
        add("Amount", e.amount), add("Scale", e.scale), add("time", seconds);
        break;
    case layer_effect::shake: {
        double t = seconds * e.speed * 20, far = e.magnitude * 3;
        double x = std::sin(t * 1.7) + std::sin(t * 2.9 + 1), y = std::sin(t * 2.3 + 2) + std::sin(t * 3.7);
        how.name = "shake";
        add("X", x / 2 * far / view_width), add("Y", y / 2 * far / view_height);
        break;
    }
    case layer_effect::none: break;
    }
    return how;
}
