// How texts are written on the screen. Callers choose font, colour, alpha and alignment on the canvas first:
//
//     canvas.font(fonts.fontmain);
//     canvas.align(across::centre);
//     scr_draw_text(960, 540, uitext[467]);
#pragma once

#include "engine/draw/canvas.h"

#include <string>
#include <string_view>

// Fonts by what they are for. They change with the language.
struct font_roles {
    font fontbubble;             // what people say and think
    font fontmain;               // menus of people, all kinds of small interface text
    font fontmainbig;            // interrogations, forewords, end screens; the font when nobody chose one
    font fontmainsubs;           // subtitles
    font fontmelobig;            // titles: places, days, the title screen
    font fontmelohuge;           // titles of the minigame
    font fontmelomedium;         // buttons, inventory
    font fontclock;              // the same digits in every language
    font fontnotes;              // the case file
    font fontnotessmall;
    font fontsmall;              // small menus
    font fontpoliceboy;          // the game on the retro TV
    font font_secret;            // figures in dreams who talk in signs
    font font_main, font_debug;  // version line, developer's overlay
};
extern font_roles fonts;

void scr_draw_text(double x, double y, std::string_view text);
void scr_draw_text_ext_transformed(double x, double y, std::string_view text, double separation, double width);

// One line whose letters have their middle at y, whatever the font: for rows, bands and buttons. Vertical alignment: top.
void write_level(double x, double y, std::string_view text, double xscale = 1, double yscale = 1);
// … with a dark edge: light words over whatever the picture shows.
void write_over_picture(double x, double y, std::string_view text, double xscale = 1, double yscale = 1);
void write_edge(double x, double y, std::string_view text, double xscale = 1, double yscale = 1);      // only that: round the words

// The text with line breaks, so that it fits the width in the current font. Keeps French marks with their words, Chinese
// marks off the start of a line, and tags of buttons whole.
std::string scr_string_wrap(std::string_view text, double width);

// Its lines are as even as they get without becoming more: no word stands alone below, and in Chinese no letter. Chinese lines
// end where the sentence pauses, if that takes no more of them.
std::string evenly(double width, std::string_view text, std::string (*broken_at)(std::string_view, double) = scr_string_wrap);

// In the current font.
double width_of(std::string_view text);
double height_of(std::string_view text);
double squeeze(std::string_view text, double room);              // so that it fits; 1 if it does anyway
