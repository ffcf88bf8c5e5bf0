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
     "arpeggio:00000100 tune_bell:00000010 glass:00000010 bell:10100001", .8, 8, 1, 0, .12},
    {"music_town_sprinting", town,
     "pulse bass:11000011 brushes:10111101 hat:01101101 fast_hat:00010010", .8, 8, .7f, 0, .12},
    {"music_town_quiet", town,
     "theme_strings:11000001 keys:01110000 theme:00011000 fingers:00000101 breath:10010010 pad:10001100 tune_toy:00000010 "
     "glass:01000110 second_strings:00000001", .8, 8, 1, 0, .12},
    {"music_station_moody", station,
     "theme_reed:100001 theme:010010 theme_bows:001000 keys:110101 bass:111101 pad:011011 hat:001101 glass:000010"},
    {"music_station_moody2", station, "pulse heart pad:101101 drone:010010 theme_voices:001100 theme_strings:010001"},
    {"music_corpse", "DDNNDDbaDDNNggaa", "drone heart:0111 breath glass:011 voices:0011 theme_bell:01"},
    {"music_intro_clear", road,
     "theme_reed:11000001 theme:00110000 theme_strings:00001100 second_reed:00010000 bass brushes keys:01111011 fingers:10000000 "
     "hat:01110110 pad:00001100", .8, 8, 1, 0, .18},
    {"music_pause", "DDFFCCGG", "pad glass:1101 breath"},
    {"sound_titleloop", "DDFGDDCsFCGDBCDD", "theme:1011 pad keys:0111 bell bass:0011 breath:10 voices:00010001"},
    {"music_prettyhorses", "DFCGDFCGBFCGBCDD", "fingers theme_strings:0110 pad:0111 voices:0011 theme_bell:0001"},
    {"music_resurrect1", "DDDDBBBBggaa", "drone heart", last_beat},
    {"music_resurrect2", "DDDDBBBBggaa", "drone heart pad pulse", last_beat},
    {"music_resurrect3", "DDDDBBBBggaa", "drone heart voices pulse theme_bell hat", last_beat},
    {"music_resurrect4", "DDDDBBBBggaa", "drone voices pad half_kick half_clap pulse theme_lead", last_beat},

    {"music_credits", credits,           // two bars a digit
     "fingers:1111000000000000000000001111110 theme:1100000000000011000011110000001 "
     "theme_strings:0011000000000000000000000000000 theme_reed:0000111100000000000000001100000 "
     "second_reed:0000000000000000000011110000000 theme_voices:0000000011110000000000000000000 "
     "theme_bows:0000000000000000111100000011000 tune_bell:0000000000001111000000000000111 "
     "keys:0000111100000000000011111111000 bass:0000111100000000111111111111000 brushes:0000111100000000000011111111000 "
     "pad:0011001100001111000011110011111 voices:0000000000110000001100000011111 arpeggio:0000000011110000111100000000000 "
     "glass:0000000000001111000000000000011 breath:1000000000001111000000000000011 hat:0000001100000000000000111111000 "
     "bell:0100000000000000000010001000000", .8, 8, 1, 0, .12},

    // questions: five eighths are two seconds
    {"music_questioning_intro", "DDDa", "drone pulse hat breath", .8, 5},
    {"music_questioning_calm", talk,
     "theme:100001 theme_reed:010010 theme_bows:001000 tune_bell:000100 bass:111011 keys:101010 fingers:010101 hat:011011 "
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
     "theme_strings:10000000 theme_reed:01001001 theme_voices:00100010 tune_bell:00010100 second_reed:00000001 "
     "glass:00010000", .8, 5},

    // dives
    {"music_ms1_intro", "Ds", "figure:01 breath pad hat:01"},
    {"music_ms1_loop", dive,
     "kick clap:011101 hat:110111 engine_bass:111101 figure:100001 theme_lead:110001 tune_bell:000010 pad:010110 "
     "arpeggio:000100 theme_voices:001000 soft_figure:000010"},
    {"music_ms1_loop_vocals", dive,
     "kick clap:011101 hat:110111 engine_bass:111101 figure:010100 theme_voices:110110 theme_lead:000001 voices:001010 "
     "pad:100001 glass:000010 second_voices:010010"},
    {"music_ms2_intro", "Da", "dark_figure:01 drone breath hat:01"},
    {"music_ms2_loop", dark_dive,
     "half_kick half_clap:011101 fast_hat:101101 hat:010010 engine_bass:101101 pulse:010010 dark_figure:100101 "
     "theme_lead:101001 theme_voices:010100 voices:001010 tune_bell:000010"},
    {"music_final_mindsurf", final_dive,
     "kick clap:01110011 hat:11010111 engine_bass:11110011 figure:01000001 arpeggio:00110000 theme_lead:11000011 "
     "theme_voices:00110010 tune_bell:00001100 voices:00001101 pad:10110010 fast_hat:00100010 second_voices:00010010",
     .55, 8, 1, .14},
    {"music_finalplug", end,             // two bars a digit; its parts are those of the light show
     "drone:11110000000000000000001 lights:11110000000000111100001 pad:01110000001111111111111 kick:00001111110000000011110 clap:00000111110000000011110 "
     "hat:00001111110011111111110 engine_bass:00001111110000000011110 bass:00000000000111111100000 figure:00000001110000001111110 "
     "voices:00000000110111011111111 keys:01110000000011110000001 theme:00110000000110000000001 theme_lead:00000011000000000011110", last_beat},
    {"music_dadar_unc", "SSFFSSGG", "glass breath pad:0111 theme_toy:0101"},
    {"music_deepdive", "DDDDFFCCGGDDBBFFCCaa", "glass breath drone:0111111111 voices:0011011101 theme_bell:0100100010 pad:0001110111 heart:0000001110"},

    // the dreams' hub, and what comes after them
    {"music_3doors1", "DDFFGGDDCCDS", "glass breath theme_bell:010 pad:011"},
    {"music_3doors2", "FFCCDDGGBBDS", "glass breath theme_toy:010 voices:011"},
    {"sound_cleared", "FFCCGGDD", "pad voices:01 arpeggio theme_bell:01", .8, 5},
    {"music_lvlup", "FFCCGGDD", "soft_figure glass pad hat:0111 bass:0011"},

    // dreams: truth is warm, doubt sways, lies have something ticking in them
    {"music_kentruth_a", "FFCCGGDD", "glass breath pad musicbox:0101"},
    {"music_kentruth_b", "FFCCGGDD", "voices theme_toy drone", .8, 8, .8f},
    {"music_kenunc_a", "SSBBSSgg", "glass breath pulse:0101 drops drone"},
    {"music_kenunc_b", "SSNNbbaa", "breath heart:0111 drone voices:0011 fast_hat:0001"},
    {"music_kenlie", "DDNNDDaa", "glass breath clock theme_toy:0101 drone"},
    {"music_josh_truth", "DDBBFFCC", "hammer drone voices breath half_kick:0111 theme_strings:0101"},
    {"music_josh_unc", "SSDDBBSS", "glass breath drone arpeggio:0101"},
    {"music_josh_lie", "DDggDDaa", "breath pulse clock theme_reed:0101 pad"},
    {"music_adam_truth", "FFCCDDBBFFCCGGDD", "voices glass breath arpeggio:0111 theme_bell:0101"},
    {"music_adamunc_a", "SSGGSSBB", "glass breath keys:0101 pad"},
    {"music_adamunc_b", "SSGGSSBB", "drone breath clock voices"},
    {"music_adamlie_a", "DDNNDDaa", "glass breath voices:0111 musicbox:0011"},
    {"music_adamlie_b", "DDNNDDaa", "drone heart fast_hat voices hammer"},
    {"music_zozi_truth", "FEDDFECC", "bass glass breath theme_reed:0101 pad"},
    {"music_zozi_unc", "SSEESSBB", "glass breath bass:0111 bell drops"},
    {"music_zozi_lie", "DDbaDDga", "bass clock breath theme_reed:0101 pad hat"},
    {"music_eliot_truth", "DDFFCCGG", "fingers breath glass:0101 theme_strings:0010"},
    {"music_eliot_unc_a", "SSBBFFSS", "fingers:1101 glass breath"},
    {"music_eliot_unc_b", "SSBBFFSS", "glass breath drone voices heart:0111"},
    {"music_eliot_lie", "DDggNNaa", "fingers breath clock drone theme_strings:0101"},
    {"music_olivia_truth_1", "FCDDBCDD", "arpeggio glass breath"},
    {"music_olivia_truth_2", "FCDDBCDD", "arpeggio pulse breath pad hat:0111"},
    {"music_olivia_truth_3", "FCDDBCDD", "fast_pulse voices drone fast_hat heart"},
    {"music_olivia_unc", "SSEESSbb", "glass breath voices theme_bell:0101 drone"},
    {"music_olivia_lie", "DDNNggaa", "arpeggio:0111 breath clock pad"},
    {"music_sean_truth", "BBCCDDFF", "pad breath glass bass theme_lead:0010 half_kick:0111"},
    {"music_sean_unc_left", "DDBBggDD", "breath drone glass fast_pulse:0101"},
    {"music_sean_unc_right", "DDBBggDD", "breath voices pulse half_clap:0101"},
    {"music_sean_lie", "DDNNDDaa", "pulse fast_hat breath drone dark_figure:0101"},
    {"music_cat_truth", "FCGDFCED", "mallets bass glass breath hat:0101"},
    {"music_cat_unc", "SSGGEESS", "mallets:0101 glass breath drops"},
    {"music_cat_lie", "DNDaDNga", "mallets clock breath bass theme_toy:0010"},
    {"music_robin_truth", "DDCCFFEE", "keys glass breath hat:0111 theme_reed:0010"},
    {"music_robin_unc1", "SSBBSSEE", "glass breath clock", .8, 8, .8f},
    {"music_robin_unc2", "SSBBSSEE", "drone voices:0101 drops", .8, 8, .6f},
    {"music_robin_lie_base", "DDggDDaa", "clock breath bass drone", .8, 8, .8f},
    {"music_robin_lie_loop", "DDggDDaa", "fast_pulse fast_hat half_kick theme_reed:0101", .8, 8, .8f},
    {"music_paul_truth", "FFDDBBCC", "keys glass breath pad"},
    {"music_paul_truth2", "FFDDBBCC", "drone voices heart breath theme_bell:0101"},
    {"music_paul_unc", "SSBBDDSS", "glass breath keys:0101 drone"},
    {"music_paul_lie", "DDNNBBaa", "breath heart keys:0101 clock pad"},
    {"music_benji_truth", "DDCCBBFF", "wheels glass breath pad theme_strings:0101"},
    {"music_benji_unc_loop", "DDBBCCD", "half_kick engine_bass soft_figure breath hat", .8, 5},
    {"music_benji_unc_end", "DFCGDDD", "glass breath voices theme_bell", .8, 5},
    {"music_benji_lie", "DDNNDDga", "wheels drone breath clock theme_toy:0101"},
    {"music_alex_unc", "DDggDDbb", "hammer pulse breath drone fast_hat:0101"},
    {"music_alex_lie", "DDNNBBaa", "pulse:0111 glass breath clock voices:0011"},
    {"music_zach_truth", "FFGGCCDD", "musicbox glass breath pad theme_toy:0010"},
    {"music_zach_unc", "SSGGSSEE", "musicbox:0101 glass breath voices"},
    {"music_zach_lie", "DDNNDDaa", "musicbox drone breath clock heart:0011"},
    {"music_reuben_unc_a", "SSEESSBB", "glass breath drops pad"},
    {"music_reuben_unc_b", "DDNNDDbb", "drone fast_pulse heart breath fast_hat voices"},
    {"music_reuben_lie", "DDNNDDNNggaa", "drone breath glass:1000 heart:011 fast_hat:0011 voices:0011"},
    {"music_coop_truth", "FCGDFCGD", "mallets fingers bass breath hat:0111 theme_toy:0101"},
    {"music_coop_unc", "SSGGFFSS", "mallets glass breath"},
    {"music_coop_lie", "DDNNDDaaDDNNggaa", "mallets:0101 drone breath clock half_kick:0011"},
    {"sound_radiance", "FFFFCCCCGGGGDDDD", "voices glass breath pad bell"},

    // the retro game
    {"music_pb_title", "DFCG", "chip_figure chip_bass theme_chip", .4},
    {"music_pb_arcade", "DDFFCCGG", "chip_figure chip_bass chip_drums theme_chip:0101", .4, 8, .8f},
    {"music_pb_world", "DFCGDFEs", "theme_chip chip_bass chip_drums:0111", .4, 8, .8f},
    {"music_pb_baddy", "DDNNDDaa", "chip_bass chip_drums chip_figure:0101", .4, 8, .8f},
    {"music_pb_fight_intro", "a", "chip_figure chip_drums", .4, 8, .8f},
    {"music_pb_fight", "DDBBCCaa", "chip_figure chip_bass chip_drums theme_chip:0011", .3, 8, .8f},
    {"music_pb_fanfare", "BCD", "theme_chip chip_figure chip_bass", .4, 8, .8f},
    {"music_pb_intro", "FCGDFCGD", "theme_chip:0101 chip_figure chip_bass", .4, 8, .8f},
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
