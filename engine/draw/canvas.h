// Where draw handlers draw. The canvas records the frame; a device draws the record, and a test reads it.
//
// Colour, alpha, font, alignment, blending and shader hold from call to call, also between instances, and start fresh
// with each frame: white, opaque, the default font, left and top, normal. Colours have blue in the high byte. Alpha
// above 1 is opaque, below 0 nothing. Positions are in the room, in draw_gui() in the view.
#pragma once

#include "engine/draw/layer_effect.h"
#include "engine/draw/text.h"
#include "engine/handles.h"

#include <initializer_list>
#include <span>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

constexpr int rgb(int red, int green, int blue) { return red | green << 8 | blue << 16; }
inline constexpr int white = 0xffffff, black = 0;

enum class across { left, centre, right };
enum class down { top, middle, bottom };
enum class blend { normal, add, subtract, none };  // subtract: what is there times (1 - source); none: replace

struct look {
    double xscale = 1, yscale = 1;
    double angle = 0;              // degrees counter-clockwise about the origin
    int tint = white;
    double alpha = 1;
};

struct text_look {
    double separation = -1;        // from line to line; -1: the font's own
    double width = -1;             // broken at spaces to fit; -1: not at all
    double xscale = 1, yscale = 1;
    double angle = 0;
};

struct surface {
    int index = 0;
    constexpr explicit operator bool() const { return index > 0; }
};

// One thing drawn, as the record keeps it.
struct mark {
    enum what : unsigned char {
        picture, stretched, tiled, rectangle, text, drawn_surface,
        clear, effect, onto_surface, onto_view, interface_begins, composed_view
    } type = picture;
    across halign = across::left;
    down valign = down::top;
    ::blend mixing = ::blend::normal;
    sprite what_sprite;
    int frame = 0;                 // whole, within the sprite's frames
    double x = 0, y = 0;           // rectangle: left, top
    double x2 = 0, y2 = 0;         // rectangle: right, bottom; stretched, onto_surface: width, height
    look how;
    int corners[4] = {white, white, white, white};  // rectangle: top left, top right, bottom right, bottom left
    ::font letters;
    double separation = -1, wrap = -1;
    int words = -1;                // text: into texts(); effect: into effects()
    int shader = -1;               // into shaders()
    int surface_index = 0;
};

struct shader_use {
    std::string name;
    std::vector<std::pair<std::string, double>> values;
};

class drawing_canvas {
public:
    // --- how things are drawn from now on -----------------------------------------------------------------------
    void colour(int c) { ink = c; }
    void alpha(double a) { opacity = a; }
    void font(::font f) { letters = f; }
    void align(across h) { halign = h; }
    void align(across h, down v) { halign = h, valign = v; }
    void align(down v) { valign = v; }
    void blending(::blend b) { mixing = b; }
    void shader(std::string_view name, std::initializer_list<std::pair<const char*, double>> values = {});
    void no_shader() { shader_now = -1; }

    int colour() const { return ink; }
    double alpha() const { return opacity; }
    ::font font() const { return letters; }
    ::blend blending() const { return mixing; }
    void default_font(::font f) { usual_letters = f; }

    // --- drawing ------------------------------------------------------------------------------------------------
    // Sprites have their own tint and alpha and leave the current colour and alpha alone.
    void sprite(::sprite s, double frame, double x, double y, const look& how = {});
    void stretched(::sprite s, double frame, double x, double y, double w, double h, const look& how = {});
    void tiled(::sprite s, double frame, double x, double y, const look& how = {});  // over the whole view
    void rectangle(double left, double top, double right, double bottom);
    void rectangle(double left, double top, double right, double bottom, int tl, int tr, int br, int bl);
    void outline(double left, double top, double right, double bottom);
    void text(double x, double y, std::string_view what, const text_look& how = {});
    void clear(int c, double a = 1);

    // --- surfaces -----------------------------------------------------------------------------------------------
    // A surface may be lost at any moment, with the window or the graphics device: ask before each use.
    surface make_surface(int w, int h);
    bool exists(surface s) const;
    void free(surface s);
    void onto(surface s);          // draw there, in its own pixels, until back()
    void back();
    void draw(surface s, double x, double y, const look& how = {});
    void lose_surfaces();          // called by a device
    std::pair<int, int> surface_size(surface s) const;

    // --- the view -----------------------------------------------------------------------------------------------
    // Nothing reaches the window by itself: somebody draws the composed view in draw_gui().
    void draw_view(double x, double y, double w, double h);
    void keep_last_picture() { nothing_new = true; }             // this frame has nothing to show

    // --- for the stage ------------------------------------------------------------------------------------------
    void interface_size(double w, double h) { iw = w, ih = h; }  // the window's picture, whatever part of the room it shows
    void begin_frame(double view_x, double view_y, double view_w, double view_h);
    void begin_interface();
    void apply(const layer_effect& e);
    double view_x() const { return vx; }
    double view_y() const { return vy; }
    double view_width() const { return vw; }
    double view_height() const { return vh; }
    double interface_width() const { return iw; }
    double interface_height() const { return ih; }

    // --- reading the record -------------------------------------------------------------------------------------
    std::span<const mark> marks() const { return record; }
    const std::string& words(const mark& m) const { return texts_drawn[m.words]; }
    const shader_use* shader(const mark& m) const { return m.shader < 0 ? nullptr : &shaders_used[m.shader]; }
    const layer_effect& effect(const mark& m) const;
    // The last time this sprite was drawn in this frame; nullptr if it was not.
    const mark* drew(::sprite s) const;
    bool keeps_last_picture() const { return nothing_new; }
    bool wrote(std::string_view text) const;   // some text drawn in this frame contains it

private:
    mark& add(mark::what type);

    int ink = white;
    double opacity = 1;
    ::font letters, usual_letters;
    across halign = across::left;
    down valign = down::top;
    ::blend mixing = ::blend::normal;
    int shader_now = -1;
    bool nothing_new = false;
    double vx = 0, vy = 0, vw = 1920, vh = 1080, iw = 1920, ih = 1080;

    std::vector<mark> record;
    std::vector<std::string> texts_drawn;
    std::vector<shader_use> shaders_used;
    std::vector<layer_effect> effects_used;
    std::vector<std::pair<int, int>> surfaces;   // sizes; 0,0 is free or lost
};

extern drawing_canvas canvas;
