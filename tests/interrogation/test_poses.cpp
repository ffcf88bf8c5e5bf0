// Every pose as one would see it, frame by frame, beside poses_seen.tsv.
#include "game/interrogation/graph/poses.h"

#include "engine/rows.h"
#include "game/shell/settings.h"
#include "game/state/state.h"
#include "tests/begin_anew.h"

#include <gtest/gtest.h>

#include <cmath>
#include <fstream>

namespace {

constexpr int long_enough = 240;        // frames

struct stretch {
    std::string what;                   // "3", or "idle:3" in another pose's picture
    int lasts = 0;                      // 0: whatever it takes
};

std::vector<stretch> seen(const figure_pose& pose, double from) {
    std::vector<stretch> all;
    pose_clock clock{from, 0};
    for (int n = 0; n < long_enough; ++n, ++clock.timer) {
        const std::string_view like = move_on(pose.moves, clock);
        const std::string now = (like.empty() ? "" : std::string(like) + ':') + std::to_string(static_cast<int>(std::floor(clock.frame + 1e-6)));
        if (all.empty() || all.back().what != now) all.push_back({now});
        ++all.back().lasts;
    }
    return all;
}

// "idle:0", "4-7*5": each of them for five frames
void expect_more(std::string_view word, std::vector<stretch>& all) {
    const std::size_t times = word.find('*'), to = word.find('-');
    const int lasts = times == word.npos ? 0 : *number_in<int>(word.substr(times + 1));
    word = word.substr(0, times);
    if (to == word.npos) return all.push_back({std::string(word), lasts});
    const int first = *number_in<int>(word.substr(0, to)), last = *number_in<int>(word.substr(to + 1)), step = first < last ? 1 : -1;
    for (int f = first; f != last + step; f += step) all.push_back({std::to_string(f), lasts});
}

std::vector<stretch> expected(const std::string& text, std::size_t as_many) {
    const std::size_t ring = text.find('(');
    std::vector<stretch> all;
    for (const std::string& word : words_of(text.substr(0, ring))) expect_more(word, all);
    while (ring != text.npos && all.size() < as_many)
        for (const std::string& word : words_of(text.substr(ring + 1, text.size() - ring - 2))) expect_more(word, all);
    if (ring != text.npos) all.resize(as_many);
    return all;
}

std::string told(const std::vector<stretch>& all) {
    std::string text;
    for (const stretch& s : all) text += s.what + '*' + std::to_string(s.lasts) + ' ';
    return text;
}

bool same(const std::vector<stretch>& seen, const std::vector<stretch>& expected) {
    if (seen.size() != expected.size()) return false;
    for (std::size_t i = 0; i < seen.size(); ++i) {
        const bool to_the_end = i + 1 == seen.size();
        if (seen[i].what != expected[i].what || (expected[i].lasts && !to_the_end && seen[i].lasts != expected[i].lasts)) return false;
    }
    return true;
}

}  // namespace

TEST(poses, everybody_moves_as_his_pictures_were_made_for) {
    ASSERT_TRUE(read_poses(HOME_FOLDER "/content/interrogations/poses.tsv").empty());
    std::ifstream in(HOME_FOLDER "/tests/interrogation/poses_seen.tsv");
    int poses = 0;
    for (std::string row; std::getline(in, row);) {
        if (row.starts_with('#') || row.starts_with("person\t")) continue;
        const auto cells = cells_of(row);
        const figure_pose& pose = poses_of(*figure_named(cells[0]))[*number_in<int>(cells[1])];
        const auto is = seen(pose, *number_in<double>(cells[2]));
        EXPECT_TRUE(same(is, expected(cells[3], is.size()))) << cells[0] << ' ' << pose.name << ": " << cells[3] << "\nis " << told(is);
        EXPECT_GT(sprite_named(pose.sprite).frames(), 1);
        ++poses;
    }
    EXPECT_EQ(poses, 130);
}

TEST(poses, moves_that_make_no_sense_are_refused) {
    for (const char* text : {"+", "+.2 <", "else", "5:", "t=10", "twice", "hops", "+.2 <3; x"}) EXPECT_FALSE(read_moves(text)) << text;
}

TEST(poses, after_seans_death_zozi_does_without_his_spectacles) {
    struct { int who; bool sean_is_dead; } cases[] = {{zozi, false}, {zozi, true}, {final_confrontation, false}, {final_confrontation, true}};
    for (const auto [who, sean_is_dead] : cases) {
        begin_anew();
        state.day = 4, state.time = 100;
        state.interrogate_person = who, state.knowledge[sean_found_dead] = sean_is_dead;
        stage.open(room_interrogation);
        for (int frame = 0; frame < 30; ++frame) run_one_frame({});
        int pictures = 0;
        for (const mark& m : canvas.marks()) {
            const std::string_view name = m.what_sprite ? m.what_sprite.name() : "";
            if (!name.starts_with("spr_inter_") || name.find("zozi") == name.npos) continue;
            EXPECT_EQ(name.find("zozi_ng") != name.npos, sean_is_dead) << name;
            ++pictures;
        }
        EXPECT_GT(pictures, 0) << who;
    }
}
