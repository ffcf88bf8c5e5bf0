#include "makers.h"
#include "score.h"

#include <algorithm>
#include <stdexcept>

namespace {

// One row a piece: its chords, a bar each and again from the start, and who plays. `bell:0110` has the bell play in the
// two middle quarters; any number of digits will do. Pieces that run in step have the same chords.
struct tune {
    std::string_view name, chords, band;
    double beat = .8;
    int eighths = 8;                     // in a bar
    float level = 1;
    double late = 0;                     // seconds by which the first beat comes after the start
};

constexpr std::string_view town = "DDFGDDCEFCGDFEAs", station = "DDSGDDEs", talk = "DDDDGGDDFFEEAAss", hot = "DDNNDDga",
                           dive = "DDFGDDCG", dark_dive = "DDBBggaa", final_dive = "DDFFCCGGBBCCDDaa", end = "DFCGDFEsBFCGBCDD";
constexpr double last_beat = 27.7 / 30;  // of the last stage and the last scene

constexpr tune all[] = {
    // the town, the houses, the road
    {"music_town", town, "keys pad:01110111 bell theme:01000010 bass:00110011"},
    {"music_town_sprinting", town, "bass brushes hat pulse", .8, 8, .7f},
    {"music_town_quiet", town, "keys pad:0111 theme:00100001 breath:1001"},
    {"music_station_moody", station, "keys:1101 bass pad hat:0011 theme_reed:001"},
    {"music_station_moody2", station, "pulse heart pad drone theme_reed:01"},
    {"music_corpse", "DDNNDDbaDDNNggaa", "drone heart:0111 breath glass:011 voices:0011 theme_bell:01"},
    {"music_intro_clear", "DGCFEADDFGCFEsDD", "bass brushes keys theme_reed:1010 theme:0101 hat:0111"},
    {"music_pause", "DDFFCCGG", "pad glass:1101 breath"},
    {"sound_titleloop", "DDFGDDCsFCGDBCDD", "theme:1011 pad keys:0111 bell bass:0011 breath:10 voices:00010001"},
    {"music_prettyhorses", "DFCGDFCGBFCGBCDD", "fingers theme_strings:0110 pad:0111 voices:0011 theme_bell:0001"},
    {"music_resurrect1", "DDDDBBBBggaa", "drone heart", last_beat},
    {"music_resurrect2", "DDDDBBBBggaa", "drone heart pad pulse", last_beat},
    {"music_resurrect3", "DDDDBBBBggaa", "drone heart voices pulse theme_bell hat", last_beat},
    {"music_resurrect4", "DDDDBBBBggaa", "drone voices pad half_kick half_clap pulse theme_lead", last_beat},

    // questions: five eighths are two seconds
    {"music_questioning_intro", "DDDa", "drone pulse hat breath", .8, 5},
    {"music_questioning_calm", talk, "bass hat:0111 brushes keys:01110111 theme_reed:00010001", .8, 5, .9f},
    {"music_questioning_transition", talk, "bass hat brushes pulse pad", .8, 5, .9f},
    {"music_questioning", talk, "bass hat brushes pad:0101 keys pulse:00110011 theme:01000100", .8, 5},
    {"sound_intense_start", "DN", "drone fast_pulse fast_hat heart", .8, 5},
    {"music_questioning_intense", hot, "drone fast_pulse fast_hat brushes pad:0011 clock:0101", .8, 5},
    {"music_questioning_final", hot, "drone pulse heart hat keys:0111 pad voices:0011 theme_reed:0101", .8, 5},

    // dives
    {"music_ms1_intro", "Ds", "figure:01 breath pad hat:01"},
    {"music_ms1_loop", dive, "kick clap hat engine_bass figure pad:0111 theme_lead:0010"},
    {"music_ms1_loop_vocals", dive, "kick clap hat engine_bass figure:1101 voices theme_voices:0110 theme_lead:0001"},
    {"music_ms2_intro", "Da", "dark_figure:01 drone breath hat:01"},
    {"music_ms2_loop", dark_dive, "half_kick half_clap fast_hat engine_bass dark_figure voices:0011 theme_lead:0100"},
    {"music_final_mindsurf", final_dive, "kick clap hat engine_bass figure voices:0111 theme_lead:0101", .55, 8, 1, .14},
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
