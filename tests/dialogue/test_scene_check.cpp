// The check of the scenes finds what would spoil a play, and says where.
#include "game/dialogue/scene_book.h"
#include "game/dialogue/scene_check.h"
#include "game/shell/language.h"
#include "game/shell/settings.h"

#include <algorithm>
#include <filesystem>
#include <fstream>
#include <gtest/gtest.h>

// Runs the check over scenes with known mistakes and compares what it reports with what was
// expected, by file, row and a part of the message. The first test reads its expectations from the
// faulty file itself: rows that begin with "#! " name the faults of the next ordinary row, and
// several may stand above one another. So with marks in rows 4 and 5, both faults are looked for
// in row 6. Each report that fits is taken off the list, and what remains was not expected. The
// other tests write small folders of their own and look at translations as well.
TEST(scene_check, finds_every_fault_and_no_others) {
    const std::string folder = HOME_FOLDER "/tests/dialogue/faulty", file = folder + "/faults.txt";
    std::vector<std::string> found = check_scenes(folder);

    std::ifstream in(file);
    std::vector<std::string> expected;
    std::string text;
    for (int row = 1; std::getline(in, text); ++row) {
        if (text.starts_with("#! ")) {
            expected.push_back(text.substr(3));
            continue;
        }
        for (const std::string& fault : expected) {
            // The colon at the end keeps row 1 from matching reports about row 12.
            const std::string place = file + ':' + std::to_string(row) + ':';
            auto it = std::find_if(found.begin(), found.end(), [&](auto& f) { return f.starts_with(place) && f.find(fault) != f.npos; });
            if (it == found.end()) ADD_FAILURE() << "not found: " << place << ' ' << fault;
            else found.erase(it);
        }
        expected.clear();
    }
    for (const std::string& fault : found) ADD_FAILURE() << "not expected: " << fault;
}

// A folder of scenes written for one test, with a cast and a plan that are in order. The scenes
// and the language are global, so TearDown brings back the game's own for the tests that follow.
struct written_folder : testing::Test {
    const std::string folder = testing::TempDir() + "/written_scenes";
    std::vector<std::string> faults;

    void write(const std::string& file, const std::string& text) {
        // A name such as fr/one.txt needs its folder first.
        std::filesystem::create_directories(std::filesystem::path(folder + '/' + file).parent_path());
        std::ofstream(folder + '/' + file) << text;
    }
    bool told(const std::vector<std::string>& those, const std::string& place, const std::string& what) const {
        return std::any_of(those.begin(), those.end(), [&](auto& f) { return f.starts_with(folder + '/' + place) && f.find(what) != f.npos; });
    }
    void SetUp() override {
        write("cast.tsv", "name\tstands as\tright\tdown\tvoice\tbubble\nken\tobj_npc\t0\t0\t1\t\n");
        write("plan.tsv", "scene\n1\n");
    }
    void TearDown() override {
        std::filesystem::remove_all(folder);
        settings.menupoints[option::language] = english;
        read_scenes(HOME_FOLDER "/content/scenes");
    }
};

TEST_F(written_folder, mistakes_are_told_with_file_and_row_and_end_nothing) {
    struct { const char *file, *text, *place, *what; } cases[] = {
        {"plan.tsv", "scene\n1\t\t\t\t10:\n", "plan.tsv:2", "who leads"},
        {"plan.tsv", "scene\n1\t\t\t103|x\n", "plan.tsv:2", "number"},
        {"plan.tsv", "scene\n\n1\t\t\t\t\tNobody 3\n", "plan.tsv:3", "Nobody"},
        {"plan.tsv", "scene\n1\tbar `room_intherock`\n", "plan.tsv:2", "room_intherock"},
        {"plan.tsv", "scene\n1\n789\n", "plan.tsv:3", "nobody has written scene 789"},
        {"one.txt", "scene 1 One\n@999999999\nend\n", "one.txt:2", "999"},
        {"cast.tsv", "name\nken\tobj_npc\t0\tdeep\t1\n", "cast.tsv:2", "deep"},
        {"cast.tsv", "name\nken\troom_nowhere\t0\t0\t1\n", "cast.tsv:2", "room_nowhere"},
        {"fr/one.txt", "scene 1 One\n    = Personne\n", "fr/one.txt:2", "below the English line"},
    };
    for (const auto& c : cases) {
        // The folder is removed after each case, so the cast and the plan are written anew.
        SetUp();
        write("one.txt", "scene 1 One\nken\n    Me.\nend\n");
        // Comes last, as it may replace one of the good files: the case then differs from a proper
        // folder in this file alone.
        write(c.file, c.text);
        EXPECT_TRUE(told(check_scenes(folder), c.place, c.what)) << c.place << ": " << c.what;
        std::filesystem::remove_all(folder);
    }
    // The last case has removed the folder. An absent one must be reported and not pass as
    // faultless.
    EXPECT_FALSE(check_scenes(folder).empty()) << "nothing is there at all";
}

TEST_F(written_folder, translations_stay_with_the_lines_that_they_translate) {
    // Steps count from 0, and a row that says who speaks is one too: thinks is 0, Good day. is 1,
    // Good night. is 2. The words come from what check_scenes has read just before, as nothing
    // else here reads the folder.
    const auto in_french = [&](int step) {
        settings.menupoints[option::language] = french;
        return words_of(1, step);
    };
    write("fr/one.txt", "scene 1 One\n    Good day.\n    = Bonjour.\n    Good night.\n    = Bonne nuit.\n");
    write("one.txt", "scene 1 One\nthinks\n    Good day.\n    Good night.\nend\n");
    EXPECT_TRUE(check_scenes(folder).empty());
    EXPECT_EQ(in_french(2), "Bonne nuit.");

    // Two rows more at the top move Good day. from step 1 to 3. Its translation goes along,
    // because it is found by the English words and not by the number.
    write("one.txt", "scene 1 One\nken\n    Who is there?\nthinks\n    Good day.\n    Sleep well.\nend\n");
    EXPECT_TRUE(check_scenes(folder).empty()) << "a translation may wait";
    EXPECT_EQ(in_french(1), "Who is there?");
    EXPECT_EQ(in_french(3), "Bonjour.");
    // No translation has these words, so the English ones stand.
    EXPECT_EQ(in_french(4), "Sleep well.");
    // The two are Who is there? and Sleep well.
    EXPECT_TRUE(told(translations_that_wait(folder, said_in_scenes()), "fr", "wait for their words: one 2"));
    // The other way round: the translation is still in row 4, but its English line is no longer in
    // the scene.
    EXPECT_TRUE(told(translations_that_wait(folder, said_in_scenes()), "fr/one.txt:4", "Good night."));
}
