#include "makers.h"
#include "score.h"

#include <algorithm>
#include <stdexcept>

namespace {

// One row a piece: its chords, a bar each and again from the start, and who plays. `bell:0110` has the bell play in the
// two middle quarters; any number of digits will do. Pieces that run in step have the same chords. In place of its chords
// a piece may have a sheet (score.h): then `theme` and its like play the tune that stands there.
struct tune {
    std::string_view name, chords, band;
    double beat = .8;
    int eighths = 8;                     // in a bar
    float level = 1;
    double late = 0;                     // seconds by which the first beat comes after the start
    double swing = 0;
};

constexpr std::string_view end = "DFCGDFEsBFCGBCDD";

// What one hears for hours has a tune of its own. A row is four bars.
constexpr std::string_view town =        // climbs by fifths and holds still; sighs; is nearly gone; comes back
    "D D4-A4--B4A4G4|G A4----...|F F4-C5--D5C5A4|C B4----...|"
    "A .E5-D5C5-B4A4|E G4--A4B4--.|F C5-A4G4--F4-|s E4----...|"
    "D D4-A4--B4A4G4|B A4----...|C E4-B4--C5B4G4|F A4----...|"
    "G .D5-C5B4-A4G4|A A4--G4E4--.|E G4-E4--F4E4-|D D4-----..|"
    "B F5----E5D5-|F C5----...|g D5----C5Bb4-|D A4----...|"
    "G .B4C5D5---.|C E5--D5C5-G4-|H B4---G#4---|A A4----...|"
    "D D4-A4-----|S|G D4-B4-----|S|F|C|E .G4A4B4--D5B4|s A4----...";
constexpr std::string_view road =        // runs up and looks round, from one chord to the next
    "D .D4E4F4A4-G4A4|G B4----...|C .C4D4E4G4-F4G4|F A4----...|b .B4C5D5F5-E5D5|H B4----...|A .A4B4C5E5-D5C5|s B4----...|"
    "D .D4E4F4A4-G4A4|G D5----...|C .E4F4G4B4-A4B4|F C5----...|E .D5B4G4--A4B4|s A4----...|D D5-A4-F4-E4-|D D4----...|"
    "F C5-----A4C5|G B4----...|C B4-----G4B4|A C5----...|F A4-----F4A4|E G4----...|B F4---A4---|a C#5---E5---|"
    "D|G|C|F|D .D4E4F4A4---|G|E .E4F4G4B4---|s";
constexpr std::string_view station =     // sits still and frowns
    "D A4-----G4F4|D E4----...|S G4-----E4D4|G B4----...|D A4-----C5B4|C G4----...|E B4---G4---|s A4----...|"
    "B D5-----C5Bb4|F A4----...|g Bb4-----A4G4|D F4----...|B D5---F5---|C E5----...|A C5---B4---|E G4----...|"
    "D|S A4-----G4E4|D|G B4-----A4G4|D A4-----G4F4|B F4----...|g Bb4-----A4G4|s E4----...";
constexpr std::string_view talk =        // goes on tiptoe: three eighths and two
    "D D4--A4-|G B4-A4..|E G4--D5-|E B4--..|C .C5B4A4G4|F A4--..|s .G4-E4-|s D4--..|"
    "D D4--A4-|G B4-A4..|F F4--C5-|F D5-C5..|G .B4A4G4F4|C E4--..|E .G4-B4-|D A4--..|"
    "B D5----|B F5--D5-|F C5----|F A4---.|g Bb4----|g D5--Bb4-|a A4--C#5-|a E5--..|"
    "D|D ...A4B4|D A4--..|S|G|G ...D5B4|S G4--..|s|"
    "A .C5-E5-|A D5C5A4..|F .C5-A4-|F G4A4C5..|b .D5-B4-|H G#4--B4-|A A4----|A|"
    "A A4--E5-|A D5-C5..|F F4--C5-|F A4--..|G .D5C5B4A4|E G4--..|s .E4-G4-|s A4--..|"
    "B F4----|B|N G4----|N|g Bb4--A4-|g G4--..|a E4--G4-|a A4--..|"
    "D D4--A4-|G B4-A4..|E G4--D5-|C E5-D5..|F .C5B4A4G4|E B4--..|s .G4-E4-|s A4--..";
constexpr std::string_view horses =      // a cradle song
    "D A4---F4-E4-|F C5-----A4-|C G4---E4-F4G4|G D4-----..|D A4---F4-E4-|F C5---D5-C5-|C E5---D5-C5-|G B4-----..|"
    "B D5---C5-Bb4-|F A4-----F4-|C G4---A4-Bb4-|D A4-----..|B D5---E5-F5-|F C5-----A4-|g Bb4---A4-G4-|s E4-----..|"
    "D|F A4---C5---|C|G D5---B4---|B F5---D5-C5-|F A4-----C5-|C E5---C5-G4-|A A4-----..|"
    "D A4---F4-E4-|F C5-----A4-|C G4---E4-F4G4|G D4-----..|B D5---C5-A4-|C G4---A4-E4-|D D4------.|D";
constexpr std::string_view hot =         // the same steps in a corridor that narrows
    "D|D ...A4B4|N Bb4--G4-|N F4--..|D A4--F4-|D ..F4E4D4|g Bb4--A4-|a G4--..|"
    "B D5--F5-|B D5--..|b D5--B4-|b A4--..|H B4--G#4-|H F4--..|A A4--C5-|a C#5--..|"
    "D|N ...D4Eb4|D D4--..|N|g ...G4A4|g Bb4--..|a|a ...E4G4|"
    "D A4--D5-|G B4-A4..|N G4--Bb4-|N D5--..|B D5C5Bb4A4G4|g A4--..|a .G4-E4-|a C#4--..";
constexpr std::string_view dive =        // three and three and two
    "D D4--A4--G4A4|F C5--A4--..|G B4--G4--A4B4|D A4----...|D D4--A4--C5D5|F E5--C5--..|C D5--B4--G4-|s A4----...|"
    "B D5-----C5D5|F C5----...|g Bb4-----A4Bb4|D A4----...|B F5-----E5D5|C E5----D5C5-|A C5---E5---|E B4----...|"
    "A A4--E5----|A|F F4--C5----|G|B D4--A4--G4A4|C C5--G4--..|G B4--D5--C5B4|a A4----...";
constexpr std::string_view dark_dive =   // sinks
    "D D4-----F4E4|D A4----...|N G4-----F4G4|N Bb4----...|g D5-----C5Bb4|g A4----...|a G4---E4-C#4-|a E4----...|"
    "A E5--D5--C5-|A B4----...|F C5--A4--G4-|F A4----...|b D5--B4--A4-|b F4----...|H B4--G#4--F4-|H E4----...|"
    "S|S D4--G4--A4-|N|N G4--Bb4--D5-|B D4-----F4E4|B A4----...|a G4-----Bb4A4|a E4----...";
// Whoever is dreamt of has a tune, and truth, doubt and lies lead it over other chords. So has the retro game.
struct owner { std::string_view begins, tune; };
constexpr owner owners[] = {
    {"music_ken",    "A4---C5---|G4------.|F4---A4---|E4------.|A4---D5---|C5----B4A4-|G4---B4---|A4------.|"
                     "||D5---C5-A4-|G4------.|A4---C5---|G4----F4E4-|F4---E4---|D4------."},
    {"music_josh",   "D4--D4F4--G4|A4-----..|A4--G4F4--D4|C4-----..|D4--D4F4--G4|A4--C5A4---|G4--F4G4--A4|D4-----..|"
                     "C5---A4--.|C5---A4--.|D5--C5A4-G4-|A4-----..|||D4--F4G4--F4|D4------."},
    {"music_adam",   ".A4-C5-D5-C5|A4-----..|.G4-A4-C5-A4|G4-----..|.A4-C5-D5-E5|F5----E5D5-|.C5-D5-C5-A4|C5-----..|"
                     "E5---C5---|D5------.|C5---A4---|B4------.|||.G4-A4-G4-E4|D4-----.."},
    {"music_zozi",   "...A4C5-D5C5|A4-----..|...G4A4-C5A4|G4---E4--.|...A4C5-E5D5|C5-----..|...D5C5-A4G4|A4------.|"
                     "F4--A4--C5-|E5------.|E4--G4--B4-|D5------.||...A4G4-E4G4|A4---G4--.|D4------."},
    {"music_eliot",  "A4--G4F4-E4-|F4-----G4A4|G4--F4E4-D4-|E4------.|A4--B4C5-D5-|C5-----B4A4|G4--A4B4-G4-|A4------.|"
                     "D5-C5-A4---|C5-A4-F4---|A4-G4-E4---|G4------.||A4--G4F4-E4-|D4-----E4F4|D4------."},
    {"music_olivia", "E5------D5|C5-----..|B4------A4|G4-----..|A4------C5|E5-----..|D5---C5-B4-|A4------.|"
                     "||F4---A4---|C5---E5---|D5------C5|A4-----..|G4---A4---|D4------."},
    {"music_sean",   "D4-A4-D5---|C5--A4C5--.|B4-G4-D4---|E4------.|D4-A4-D5---|E5--D5C5--.|D5-C5-A4---|G4------.|"
                     "F5-----E5-|D5-----C5-|A4-----C5-|D5------.||D4-A4-C5---|B4--A4G4--.|A4------."},
    {"music_cat",    "A4.C5.A4.G4.|A4.D5--...|G4.A4.G4.E4.|D4.....D4E4|F4.A4.C5.A4.|B4.E5--...|D5.C5.B4.G4.|A4.......|"
                     "..D5C5..A4G4|..C5A4..G4E4|..A4G4..E4D4|C4--D4--..||A4.C5.D5.C5.|A4.G4--...|D4......."},
    {"music_robin",  "C5--B4--G4-|A4-----..|A4--G4--E4-|F4-----..|E4--G4--B4-|D5-----C5B4|C5--A4--F4-|G4------.|"
                     "E5----D5C5-|B4------.|D5----C5A4-|G4------.|C5--B4--G4-|A4--G4--E4-|D4-----..|........"},
    {"music_paul",   "F4-F4-G4-A4-|C5----A4--|A4-G4-F4-G4-|D4-----..|F4-F4-G4-A4-|D5----C5--|C5-A4-G4-F4-|A4-----..|"
                     "|E4-G4-C5---|D5-C5-A4---|G4------.|F4---A4---|G4---E4---|F4---E4-C4-|D4------."},
    {"music_benji",  "A4A4.A4G4-F4-|G4-----..|G4G4.G4F4-E4-|F4-----..|A4A4.A4C5-D5-|E5-----..|D5D5.C5A4-G4-|A4-----..|"
                     "C5--D5E5--.|D5--C5A4--.|C5--A4G4--.|F4------.||A4A4.A4G4-E4-|D4-----..|........"},
    {"music_alex",   "D5---A4---||C5---G4---||D5---A4---|..G4A4C5---|E5---B4---|..A4G4E4---|"
                     "F4----E4D4-|E4------.|G4----F4E4-|A4------.|D5---A4---||D4------.|........"},
    {"music_zach",   "E5-C5-D5-B4-|C5-A4-G4---|A4-B4-C5-D5-|B4-----..|E5-C5-D5-B4-|C5-E5-D5---|C5-B4-A4-B4-|C5-----..|"
                     "G4G4A4-G4---|F4F4G4-E4---|A4A4B4-A4---|G4-----..||E5-C5-A4-G4-|F4-D4-C4---|D4-----.."},
    {"music_reuben", "A4---B4---|A4------.||G4------.|A4---B4---|C5------.||A4------.|"
                     "D5---C5---|B4---A4---|G4---B4---|A4------.||A4---G4---|E4------.|........"},
    {"music_coop",   "F4-A4-C5.A4.|G4-B4-D5--.|E5-C5-A4.G4.|F4---G4--.|F4-A4-C5.A4.|D5-C5-B4--.|C5-A4-F4.E4.|D4------.|"
                     "C5C5.C5A4-..|D5D5.D5B4-..|E5E5.D5C5-A4-|G4-----..||F4-A4-G4.E4.|C4-E4-D4--.|D4------."},
    {"music_dadar",  "A4--B4C5--.|B4--A4G4--.|A4--G4E4--.|D4------.|A4--B4D5--.|E5--D5B4--.|C5--B4A4--.|G4------.|"
                     "||D5------.|C5------.|A4--B4C5--.|D5--C5A4--.|G4--E4D4--.|........"},
    {"music_pb",     "D4.F4.A4-D5-|C5--A4C5---|B4.G4.B4-D5-|E5-----..|F5.E5.D5-C5-|A4--C5D5---|C5.A4.G4-E4-|D4-----..|"
                     "A4A4.A4C5-A4-|G4G4.G4B4-G4-|F4F4.F4A4-F4-|E4-G4-B4-D5-|D5.A4.F4-A4-|C5--D5E5---|F5-E5-C5-A4-|D5---..D5D5"},
};

constexpr std::string_view credits =     // whom one has met: the town, the questions, a dive, the dreams; and home
    "D D4-A4--B4A4G4|F A4----...|B F4-C5--D5C5A4|F A4----...|g .D5-C5Bb4-A4G4|D A4--F4D4--.|E G4-E4--F4E4-|D D4-----..|"
    "D D4--A4--..|G B4-A4--...|E G4--D5--..|E B4----...|C .C5-B4A4-G4-|F A4----...|s .G4--E4-G4-|D D4-----..|"
    "B D5-----C5D5|F C5----...|g Bb4-----A4Bb4|D A4----...|B F5-----E5D5|C E5----D5C5-|A C5---E5---|E B4----...|"
    "G D4--A4B4-G4-|D A4--E4F4-D4-|S|S|C D4--A4B4-G4-|F A4--C5G4-A4-|S|s|"
    "B F5----E5D5-|F C5----...|g D5----C5Bb4-|D A4----...|G .B4C5D5---.|C E5--D5C5-G4-|H B4---G#4---|A A4----...|"
    "D D4-A4--B4A4G4|G A4----...|F F4-C5--D5C5A4|C B4----...|A .E5-D5C5-B4A4|E G4--A4B4--.|F C5-A4G4--F4-|s E4----...|"
    "D D4-A4--B4A4G4|B A4----C5D5.|F F5--E5D5--C5|C E5----...|G D5-B4--C5D5B4|A C5----...|s B4-A4--G4E4-|D D4-----..|"
    "G D4--A4B4-G4-|D A4--E4F4-D4-|B F4----...|C G4----...|D D4-A4-----|D";
constexpr std::string_view final_dive =  // the town's tune, and this time it runs
    "D D4-A4--B4A4G4|G A4----G4A4.|F F4-C5--D5C5A4|C B4----...|A .E5-D5C5-B4C5|F A4--C5D5--.|G B4-A4G4--A4B4|s A4----...|"
    "B D5---F5---|C E5---C5---|D A4---D5---|D A4----...|B D5---F5---|F E5--C5--A4-|g Bb4---D5---|a C#5---E5---|"
    "A A4-E5-----|A|E G4-B4-----|E|F F4-C5-----|G G4-D5-----|B Bb4-F5-----|a E5----...|"
    "D D4-A4--B4A4G4|B A4----F4G4.|C C5-G4--A4B4C5|F C5----A4C5.|G D5-B4--C5D5E5|A E5----...|B F5--E5D5--C5|s D5----...";
constexpr double last_beat = 27.7 / 30;  // of the last stage and the last scene

constexpr tune all[] = {
    // the town, the houses, the road
    {"music_town", town,
     "theme:11000001 keys:11001001 fingers:00110000 theme_reed:00110000 bass:00111100 pad:01010110 theme_bows:00001100 "
     "arpeggio:00000100 theme_bell:00000010 glass:00000010 bell:10100001", .8, 8, 1, 0, .12},
    {"music_town_sprinting", town,
     "pulse bass:11000011 brushes:10111101 hat:01101101 fast_hat:00010010", .8, 8, .7f, 0, .12},
    {"music_town_quiet", town,
     "theme_strings:11000001 keys:01110000 theme:00011000 fingers:00000101 breath:10010010 pad:10001100 theme_toy:00000010 "
     "glass:01000110 second_strings:00000001", .8, 8, 1, 0, .12},
    {"music_station_moody", station,
     "theme_reed:100001 theme:010010 theme_bows:001000 keys:110101 bass:111101 pad:011011 hat:001101 glass:000010"},
    {"music_station_moody2", station, "pulse heart pad:101101 drone:010010 theme_voices:001100 theme_strings:010001"},
    {"music_corpse", "DDNNDDbaDDNNggaa", "drone heart:0111 breath glass:011 voices:0011 theme_bell:01"},
    {"music_intro_clear", road,
     "theme_reed:11000001 theme:00110000 theme_strings:00001100 second_reed:00010000 bass brushes keys:01111011 fingers:10000000 "
     "hat:01110110 pad:00001100", .8, 8, 1, 0, .18},
    {"music_pause", "DDFFCCGGBBFFAAss", "pad:1011 glass:1101 breath:0111 voices:0010"},
    {"sound_titleloop", "DDFGDDCsFCGDBCDDDDFGBBCsAAFCgsDD", "theme:1011 pad keys:0111 bell bass:0011 breath:10 voices:00010001"},
    {"music_prettyhorses", horses,
     "fingers:11010111 theme_strings:10010000 theme:00100000 theme_voices:00001010 theme_reed:01000000 pad:01101111 "
     "voices:00001011 bass:00101110 keys:00100100 second_strings:00010000 theme_bell:00000101"},
    {"music_resurrect1", "DDDDBBBBggaa", "drone:110111 heart:101111 breath:011001 glass:000110", last_beat, 8, .75f},
    {"music_resurrect2", "DDDDBBBBggaa", "drone heart pad pulse", last_beat, 8, .85f},
    {"music_resurrect3", "DDDDBBBBggaa", "drone heart voices pulse theme_bell hat", last_beat, 8, .95f},
    {"music_resurrect4", "DDDDBBBBggaa", "drone voices pad half_kick half_clap pulse theme_lead", last_beat, 8, 1.1f},

    {"music_credits", credits,           // two bars a digit
     "fingers:1111000000000000000000001111110 theme:1100000000000011000011110000001 "
     "theme_strings:0011000000000000000000000000000 theme_reed:0000111100000000000000001100000 "
     "second_reed:0000000000000000000011110000000 theme_voices:0000000011110000000000000000000 "
     "theme_bows:0000000000000000111100000011000 theme_bell:0000000000001111000000000000111 "
     "keys:0000111100000000000011111111000 bass:0000111100000000111111111111000 brushes:0000111100000000000011111111000 "
     "pad:0011001100001111000011110011111 voices:0000000000110000001100000011111 arpeggio:0000000011110000111100000000000 "
     "glass:0000000000001111000000000000011 breath:1000000000001111000000000000011 hat:0000001100000000000000111111000 "
     "bell:0100000000000000000010001000000", .8, 8, 1, 0, .12},

    // questions: five eighths are two seconds
    {"music_questioning_intro", "DDDa", "drone pulse hat breath", .8, 5, .8f},
    {"music_questioning_calm", talk,
     "theme:100001 theme_reed:010010 theme_bows:001000 theme_bell:000100 bass:111011 keys:101010 fingers:010101 hat:011011 "
     "brushes:101101 pad:001100 glass:000100", .8, 5, .9f},
    {"music_questioning_transition", talk,
     "bass:111011 hat brushes:011011 pulse:110101 pad:101010 fingers:000101", .8, 5, .9f},
    {"music_questioning", talk,
     "theme:10000001 theme_reed:01001000 theme_bows:00100010 theme_strings:00010100 bass:11101101 hat:01110110 "
     "brushes:10101101 keys:10011001 pad:01100010 pulse:01000110 fingers:00100100 clock:00010000 "
     "second_strings:00000100", .8, 5},
    {"sound_intense_start", "DN", "drone fast_pulse fast_hat heart", .8, 5},
    {"music_questioning_intense", hot,
     "drone:10111011 fast_pulse:01110011 pulse:10001100 fast_hat:11110011 brushes:01110111 clock:01001100 heart:10001100 "
     "pad:00110001 voices:00001100 theme_reed:10100000 theme_strings:01011010 theme_bows:00000101", .8, 5},
    {"music_questioning_final", talk,
     "drone:10010010 pulse:01101101 heart:10110110 hat:01101101 keys:01001001 bass:00101101 pad:01100010 voices:00010111 "
     "theme_strings:10000000 theme_reed:01001001 theme_voices:00100010 theme_bell:00010100 second_reed:00000001 "
     "glass:00010000", .8, 5},

    // dives
    {"music_ms1_intro", "Ds", "figure:01 breath pad hat:01"},
    {"music_ms1_loop", dive,
     "kick clap:011101 hat:110111 engine_bass:111101 figure:100001 theme_lead:110001 theme_bell:000010 pad:010110 "
     "arpeggio:000100 theme_voices:001000 soft_figure:000010"},
    {"music_ms1_loop_vocals", dive,
     "kick clap:011101 hat:110111 engine_bass:111101 figure:010100 theme_voices:110110 theme_lead:000001 voices:001010 "
     "pad:100001 glass:000010 second_voices:010010"},
    {"music_ms2_intro", "Da", "dark_figure:01 drone breath hat:01"},
    {"music_ms2_loop", dark_dive,
     "half_kick half_clap:011101 fast_hat:101101 hat:010010 engine_bass:101101 pulse:010010 dark_figure:100101 "
     "theme_lead:101001 theme_voices:010100 voices:001010 theme_bell:000010"},
    {"music_final_mindsurf", final_dive,
     "kick clap:01110011 hat:11010111 engine_bass:11110011 figure:01000001 arpeggio:00110000 theme_lead:11000011 "
     "theme_voices:00110010 theme_bell:00001100 voices:00001101 pad:10110010 fast_hat:00100010 second_voices:00010010",
     .55, 8, 1, .14},
    {"music_finalplug", end,             // two bars a digit; its parts are those of the light show
     "drone:11110000000000000000001 lights:11110000000000111100001 pad:01110000001111111111111 kick:00001111110000000011110 "
     "clap:00000111110000000011110 hat:00001111110011111111110 engine_bass:00001111110000000011110 "
     "bass:00000000000111111100000 figure:00000001110000001111110 voices:00000000110111011111111 "
     "keys:01110000000011110000001 theme:00110000000110000000001 theme_lead:00000011000000000011110", last_beat},
    {"music_deepdive", "DDDDFFCCGGDDBBFFCCaa",
     "glass breath drone:0111111111 voices:0011011101 theme_bell:0100100010 pad:0001110111 heart:0000001110",
     265. / 83 / 4},                     // whole bars

    // the dreams' hub, and what comes after them
    {"music_3doors1", "DDFFGGDDCCDS", "glass breath theme_bell:010 pad:011"},
    {"music_3doors2", "FFCCDDGGBBDS", "glass breath theme_toy:010 voices:011"},
    {"sound_cleared", "FFCCGGDD", "pad voices:01 arpeggio theme_bell:01", .8, 5},
    {"music_lvlup", "FFCCGGDDBBFFCCss", "soft_figure:1011 glass:0110 pad:1101 hat:01101011 bass:0011 theme_toy:0100"},

    // dreams: truth is warm, doubt sways, lies have something ticking in them
    {"music_dadar_unc", "SSFFAAGGBBCCSSGD", "glass:1101 breath pad:0111 theme_toy:1001 theme_bell:0110 drops:0010"},
    {"music_kentruth_a", "FFCCDDBBggCCFFDD",
     "glass:1110 breath:1011 pad:01110111 musicbox:0100 theme_toy:1001 drops:0010"},
    {"music_kentruth_b", "FFCCDDBBggCCFFDD", "voices:1101 theme_strings:0110 drone:1011", .8, 8, .8f},
    {"music_kenunc_a", "SSBBSSggFFEEDDss",
     "glass:1011 breath:1101 pulse:01100110 drops:0101 drone:1001 theme_bell:1001 theme_toy:0100"},
    {"music_kenunc_b", "SSNNbbaa", "breath heart:0111 drone voices:0011 fast_hat:0001"},
    {"music_kenlie", "DDNNggaaDDBBNNaa",
     "glass:1100 breath:0111 clock:11011011 theme_toy:1001 theme_strings:0010 drone:1011 heart:0010"},
    {"music_josh_truth", "DDBBFFCCggDDBBCD",
     "hammer:1101 drone:1011 voices:0110 breath:1011 half_kick:0101 theme_strings:1001 theme_voices:0010 theme_reed:0100"},
    {"music_josh_unc", "SSDDBBSSFFGGEESS",
     "glass:1011 breath:0111 drone:1100 arpeggio:01000110 theme_bell:1001 theme_reed:0010"},
    {"music_josh_lie", "DDggDDaaBBNNggaa",
     "breath:1011 pulse:11011101 clock:10110011 theme_reed:1001 theme_strings:0100 pad:01101100 drone:0010"},
    {"music_adam_truth", "FFCCDDBBFFCCGGDDBBFFggDDEEAAGGDD",
     "voices:10110111 glass:11001010 breath:10110101 arpeggio:00110110 theme_bell:10010000 theme_reed:01000010 "
     "theme_voices:00001001 pad:00010110"},
    {"music_adamunc_a", "SSGGSSBBFFEECCSS", "glass:1011 breath:1101 keys:01100101 pad:0111 theme_toy:1010"},
    {"music_adamunc_b", "SSGGSSBBFFEECCSS", "drone:1101 breath:0111 clock:1010 voices:0110 theme_voices:0101"},
    {"music_adamlie_a", "DDNNggaaBBNNDDaa", "glass:1101 breath:1011 voices:01100111 musicbox:0101 theme_toy:1010"},
    {"music_adamlie_b", "DDNNggaaBBNNDDaa",
     "drone:1011 heart:11011011 fast_hat:01110101 voices:1010 pulse:0101 hammer:0110 theme_lead:0101"},
    {"music_zozi_truth", "FEDDGACCBFEEDGAD",
     "bass:1101 glass:0010 breath:1011 theme_reed:1001 theme:0110 pad:01101101 brushes:0110"},
    {"music_zozi_unc", "SSEESSBBFFAAEESS",
     "glass:1011 breath:0101 bass:01110110 bell:1001 drops:0110 theme_reed:0110 theme_bell:0001"},
    {"music_zozi_lie", "DDbaDDgaBBNgDDaa",
     "bass:1101 clock:1011 breath:0110 theme_reed:1001 theme_strings:0010 pad:01100101 hat:01101101"},
    {"music_eliot_truth", "DDFFCCGGBBFFEEAD", "fingers:1101 breath:0111 glass:00100101 theme_reed:0110 theme:1001"},
    {"music_eliot_unc_a", "SSBBFFSSEEGGCCSS", "fingers:10110111 glass:0110 breath:1101 theme_strings:1001"},
    {"music_eliot_unc_b", "SSBBFFSSEEGGCCSS", "glass:1011 breath:0101 drone:1110 voices:0110 heart:00110111 theme_voices:0110"},
    {"music_eliot_lie", "DDggNNaaBBggDDaa",
     "fingers:1101 breath:0111 clock:10110011 drone:1010 theme_strings:1001 theme_reed:0010"},
    {"music_olivia_truth_1", "FCDDBCDDAAFFGGSD", "arpeggio:1101 glass:1011 breath:0111 theme_bell:1001"},
    {"music_olivia_truth_2", "FCDDBCDDAAFFGGSD", "arpeggio:1011 pulse:01110111 breath:1010 pad:0110 hat:01010111 theme:0101"},
    {"music_olivia_truth_3", "FCDDBCDDAAFFGGSD",
     "fast_pulse:1011 pulse:0100 voices:1101 drone:1010 fast_hat:0111 heart:1011 theme_bows:0110"},
    {"music_olivia_unc", "SSEESSbbAAFFEESS", "glass:1101 breath:1011 voices:0110 theme_bell:1001 drone:0111"},
    {"music_olivia_lie", "DDNNggaaFFBBNNaa", "arpeggio:01110110 breath:1011 clock:11010011 pad:0110 theme_bell:1001"},
    {"music_sean_truth", "BBCCDDFFggAACCDD",
     "pad:1011 breath:0111 glass:1100 bass:01110011 theme_lead:1001 theme_voices:0010 half_kick:0110"},
    {"music_sean_unc_left", "DDBBggDDFFCCbbss", "breath:1011 drone:1101 glass:0110 fast_pulse:01001011 theme_bell:1010"},
    {"music_sean_unc_right", "DDBBggDDFFCCbbss", "breath:0111 voices:1010 pulse:11010110 half_clap:0101 theme_voices:0101"},
    {"music_sean_lie", "DDNNDDaaggNNBBaa",
     "pulse:11011011 fast_hat:01110101 breath:1010 drone:0111 dark_figure:0100 theme_lead:1001"},
    {"music_cat_truth", "FCGDFCEDBFCAGCED",
     "mallets:10110110 bass:1101 glass:0010 breath:0101 hat:01011011 theme_toy:1001 theme_strings:0100"},
    {"music_cat_unc", "SSGGEESSBBAAFFSS", "mallets:01010110 glass:1011 breath:0110 drops:1001 theme_toy:1010"},
    {"music_cat_lie", "DNDaDNgaBgNbDNaa",
     "mallets:10110101 clock:0110 breath:1001 bass:1101 theme_toy:0100 theme_reed:1001"},
    {"music_robin_truth", "DDCCFFEEAAGGFFCD",
     "keys:1011 glass:0110 breath:1001 hat:01110110 theme_reed:1001 theme:0100 bass:0111"},
    {"music_robin_unc1", "SSBBSSEEFFAAGGSS", "glass:1101 breath:1011 clock:01100111 theme_bell:1001", .8, 8, .8f},
    {"music_robin_unc2", "SSBBSSEEFFAAGGSS", "drone:1011 voices:0101 drops:0110 theme_voices:0100", .8, 8, .6f},
    {"music_robin_lie_base", "DDggDDaaBBNNggaa", "clock:1101 breath:0110 bass:1011 drone:0111", .8, 8, .8f},
    {"music_robin_lie_loop", "DDggDDaaBBNNggaa",
     "fast_pulse:11010110 pulse:00101001 fast_hat:01110101 half_kick:10110111 theme_reed:1001 dark_figure:0010", .8, 8, .8f},
    {"music_paul_truth", "FFDDBBCCggFFEEAD", "keys:1011 glass:0101 breath:1101 pad:0110 theme:0110 theme_bell:1001"},
    {"music_paul_truth2", "FFDDBBCCggFFEEAD", "drone:1101 voices:1011 heart:0110 breath:0101 theme_voices:0010"},
    {"music_paul_unc", "SSBBDDSSGGEEFFSS", "glass:1011 breath:1101 keys:01010110 drone:0111 theme_bell:1010"},
    {"music_paul_lie", "DDNNBBaaggNNDDaa", "breath:1101 heart:1011 keys:01100101 clock:0110 pad:0011 theme_strings:1001"},
    {"music_benji_truth", "DDCCBBFFggCCAADD", "wheels:1011 glass:0110 breath:0101 pad:0111 theme_strings:1001 theme_reed:0100"},
    {"music_benji_unc_loop", "DDBBCCD", "half_kick engine_bass soft_figure breath hat", .8, 5},
    {"music_benji_unc_end", "DFCGDDD", "glass breath voices theme_bell", .8, 5},
    {"music_benji_lie", "DDNNDDgaBBNNggaa", "wheels:1101 drone:1010 breath:0111 clock:1011 theme_toy:1001 theme_reed:0010"},
    {"music_alex_unc", "DDggDDbbBBCCggss",
     "hammer:1101 pulse:10110011 breath:0110 drone:1010 fast_hat:01010011 theme_strings:0110 theme_bell:1000"},
    {"music_alex_lie", "DDNNggbbBBNNDDaa", "pulse:01110110 glass:1001 breath:1011 clock:1101 voices:0110 theme_reed:1010"},
    {"music_zach_truth", "FFGGCCDDBBFFGGCC", "musicbox:0110 glass:0101 breath:1001 pad:0111 theme_toy:1001 theme_strings:0010"},
    {"music_zach_unc", "SSGGSSEEFFBBAASS", "musicbox:01100010 glass:1011 breath:0111 voices:0101 theme_toy:1001"},
    {"music_zach_lie", "DDNNDDaaBBggNNaa", "musicbox:0110 drone:1011 breath:1101 clock:0111 heart:0011 theme_toy:1001"},
    {"music_reuben_unc_a", "SSEESSBBAAFFGGSS", "glass:1011 breath:1101 drops:0110 pad:0111 theme_bell:1010"},
    {"music_reuben_unc_b", "DDNNDDbbggNNBBss",
     "drone:1101 fast_pulse:10010110 pulse:01000001 heart:0110 breath:1011 fast_hat:01010111 voices:0101 theme_voices:1010"},
    {"music_reuben_lie", "DDNNDDNNggaa", "drone breath glass:1000 heart:011 fast_hat:0011 voices:0011"},
    {"music_coop_truth", "FCGDFCGDBFCEAGCD",
     "mallets:10110110 fingers:0101 bass:1101 breath:0010 hat:01110011 theme_toy:1001 theme_reed:0100"},
    {"music_coop_unc", "SSGGFFSSEEBBAASS", "mallets:01100101 glass:1011 breath:0110 theme_toy:1001"},
    {"music_coop_lie", "DDNNDDaaggNNBBaaDDbbggaaBBNNggDD",
     "mallets:01010110 drone:11011010 breath:01101101 clock:10110111 half_kick:00110101 theme_toy:10010000 theme_reed:00001001"},
    {"sound_radiance", "FFFFCCCCGGGGDDDDBBBBFFFFggggDDDD", "voices:1011 glass:1101 breath pad:0111 bell:0110"},

    // the retro game
    {"music_pb_title", "DFCGBFCD", "chip_figure:0110 chip_bass theme_chip", .4},
    {"music_pb_arcade", "DDFFCCGGBBFFggss", "chip_figure:1001 chip_bass:1101 chip_drums:1011 theme_chip:0111", .4, 8, .8f},
    {"music_pb_world", "DFCGDFEsBFCGBCss", "theme_chip:1101 chip_bass chip_drums:0111 chip_figure:0010", .4, 8, .8f},
    {"music_pb_baddy", "DDNNDDaaggNNBBaa", "chip_bass:1011 chip_drums:1101 chip_figure:01100110 theme_chip:0001", .4, 8, .8f},
    {"music_pb_fight_intro", "a", "chip_figure chip_drums", .4, 8, .8f},
    {"music_pb_fight", "DDBBCCaaggDDNNaa", "chip_figure:1001 chip_bass chip_drums:1101 theme_chip:0110", .3, 8, .8f},
    {"music_pb_fanfare", "B F4F4.F4D5--.|C G4G4.G4E5--.|D F5-E5-D5---|D D5------.",
     "theme_chip chip_figure:1100 chip_bass", .4, 8, .8f},
    {"music_pb_intro", "FCGDFCGDBFCEAGCD", "theme_chip:1011 chip_figure:0100 chip_bass:1101", .4, 8, .8f},
};

// What the game starts anew when it has ended goes on into itself; what runs into another piece is cut off at its end.
constexpr std::string_view comes_again[] = {"music_adamunc", "music_adamlie", "music_benji_unc_loop", "music_eliot_unc",
                                            "music_olivia_truth", "music_sean_unc"};
constexpr std::string_view runs_on[] = {"music_kenunc_b", "music_ms1_intro", "music_ms2_intro", "music_pb_fight_intro",
                                        "sound_intense_start"};

template <std::size_t n>
bool is_one(const std::string& name, const std::string_view (&of)[n]) {
    return std::any_of(std::begin(of), std::end(of), [&](std::string_view start) { return name.starts_with(start); });
}

// The same piece heard from elsewhere.
struct copy { std::string_view name, of; float lowest, highest; };
constexpr copy copies[] = {
    {"music_town_damp", "music_town", 0, 420},
    {"music_town_quiet_damp", "music_town_quiet", 0, 420},
    {"music_intro_radio", "music_intro_clear", 450, 2600},
};

const tune& tune_of(std::string_view name) {
    for (const tune& t : all)
        if (t.name == name) return t;
    throw std::runtime_error("no tune of this name in tunes.cpp");
}

void perform(score& s, std::string_view name, std::string_view band) {
    while (!band.empty()) {
        const std::string_view word = band.substr(0, band.find(' '));
        band.remove_prefix(std::min(word.size() + 1, band.size()));
        const std::string_view who = word.substr(0, word.find(':'));
        const std::string_view when = who.size() < word.size() ? word.substr(who.size() + 1) : "1";
        const player* p = find_player(who);
        if (!p) throw std::runtime_error("nobody plays '" + std::string(who) + "'");
        s.luck = dice(std::string(name) + std::string(who));
        auto bar_of = [&](std::size_t digit) { return static_cast<int>(digit * static_cast<std::size_t>(s.bars) / when.size()); };
        for (std::size_t from = 0, to; from < when.size(); from = to) {
            for (to = from; to < when.size() && when[to] == when[from]; ++to) {}
            if (when[from] == '1') p->play(s, bar_of(from), bar_of(to));
        }
    }
}

void hear_through(stereo& s, float lowest, float highest) {
    for (samples* side : {&s.left, &s.right}) {
        filter low, high;
        if (lowest > 0) low.tune(lowest, 1);
        high.tune(highest);
        for (int lap = 0; lap < 2; ++lap)                    // the second time the filter knows what came before the start
            for (std::size_t i = lap ? 0 : side->size() - rate / 4; i < side->size(); ++i) {
                float x = (*side)[i];
                if (lowest > 0) low.take(x), x = low.high;
                high.take(x);
                if (lap) (*side)[i] = high.low;
            }
    }
}

}  // namespace

stereo make_tune(const wanted& w) {
    const auto c = std::find_if(std::begin(copies), std::end(copies), [&](const copy& c) { return c.name == w.name; });
    const bool copied = c != std::end(copies);
    const tune& t = tune_of(copied ? c->of : w.name);
    score s(t.name, w.seconds, t.beat, t.eighths, t.chords, w.loop || is_one(w.name, comes_again));
    s.swing = t.swing;
    for (const owner& o : owners)
        if (t.name.starts_with(o.begins) && s.tune.empty() && s.eighths == 8) s.sing(o.tune);
    perform(s, t.name, t.band);
    answer(s.heard, s.sent, room::hall, s.ring);
    if (t.late > 0)
        for (samples* side : {&s.heard.left, &s.heard.right}) std::rotate(side->begin(), side->end() - count(t.late),
            side->end());
    if (copied) hear_through(s.heard, c->lowest, c->highest);
    const bool is_cut = s.ring || is_one(w.name, runs_on);
    if (!w.loop)
        for (samples* side : {&s.heard.left, &s.heard.right}) fade(*side, .002, is_cut ? .03 : std::min(2.5, w.seconds / 5));

    const float loud = std::max(loudness(s.heard.left), loudness(s.heard.right));
    const float by = .065f * t.level / std::max(loud, 1e-6f);
    for (samples* side : {&s.heard.left, &s.heard.right})
        for (float& x : *side) {         // what would stand out is held back gently
            x *= by;
            const float over = std::abs(x) - .3f;
            if (over > 0) x = std::copysign(.3f + .25f * std::tanh(over / .25f), x);
        }
    return std::move(s.heard);
}
