// Nothing that was saved is lost, and nothing on the disk can hurt the game.
#include "engine/store/json.h"
#include "engine/store/save_area.h"

#include <chrono>
#include <clocale>
#include <csignal>
#include <fcntl.h>
#include <filesystem>
#include <fstream>
#include <future>
#include <gtest/gtest.h>
#include <random>
#include <sys/stat.h>
#include <sys/wait.h>
#include <unistd.h>

namespace fs = std::filesystem;

namespace {

struct store_test : testing::Test {
    fs::path folder = fs::path(testing::TempDir()) / ("store" + std::to_string(::getpid()));
    save_area area;
    void SetUp() override { area.open(folder / "saves"); }
    void TearDown() override { fs::remove_all(folder); }
};

TEST_F(store_test, files_are_read_as_they_were_written) {
    const std::string bytes("one\0two\n\xff", 9);
    EXPECT_FALSE(area.exists("Quorvin/save.dat") || area.read("Quorvin/save.dat") || area.remove("Quorvin/save.dat"));
    EXPECT_TRUE(area.write("Quorvin/save.dat", bytes));
    EXPECT_EQ(area.read("Quorvin/save.dat"), bytes);
    EXPECT_TRUE(area.write("Quorvin/save.dat", ""));
    EXPECT_EQ(area.read("Quorvin/save.dat"), "");
    EXPECT_FALSE(area.exists("Quorvin")) << "a folder is no file";
    EXPECT_TRUE(area.remove("Quorvin/save.dat"));
    EXPECT_FALSE(area.exists("Quorvin/save.dat"));
}

TEST_F(store_test, no_name_leads_out_of_the_folder) {
    fs::create_directories(folder);
    std::ofstream(folder / "secret") << "secret";
    for (const std::string& name : std::vector<std::string>{"../secret", "a/../../secret", folder / "secret", "", ".", "..", "a/", "..\\secret"}) {
        EXPECT_FALSE(area.write(name, "x")) << name;
        EXPECT_FALSE(area.exists(name) || area.read(name) || area.remove(name)) << name;
    }
    EXPECT_TRUE(fs::exists(folder / "secret"));
}

TEST_F(store_test, a_failed_write_says_so_and_leaves_the_old_file) {
    area.write("save.dat", "old");
    fs::create_directory(folder / "saves/save.dat.part");  // nothing can be written there
    EXPECT_FALSE(area.write("save.dat", "new"));
    EXPECT_EQ(area.read("save.dat"), "old");
    EXPECT_FALSE(area.write("save.dat/below", "x"));
    area.open(folder / std::string(300, 'x') / "saves");   // more than any disk takes
    EXPECT_FALSE(area.write("save.dat", "new") || area.exists("save.dat"));
}

TEST_F(store_test, what_is_written_later_keeps_its_order_and_is_told_of_between_frames) {
    std::string told;
    const auto tell = [&](bool written) { told += written ? "written " : "failed "; };
    area.write_later("a", "1", tell);
    area.write_later("../a", "x", tell);
    area.write_later("a", "2");
    EXPECT_EQ(area.read("a"), "2") << "what is asked for later comes later";
    area.finish();
    EXPECT_EQ(told, "");
    area.run_frame();
    EXPECT_EQ(told, "written failed ");
}

TEST_F(store_test, a_slow_write_holds_up_nobody_who_reads_another_file) {
    area.write("a", "1");
    const fs::path slow = folder / "saves/b.part";
    ASSERT_EQ(::mkfifo(slow.c_str(), 0666), 0);            // can't be opened before somebody reads from it
    area.write_later("b", "2");
    auto read = std::async(std::launch::async, [&] { return area.read("a"); });
    EXPECT_EQ(read.wait_for(std::chrono::seconds(5)), std::future_status::ready);
    const int reader = ::open(slow.c_str(), O_RDONLY | O_NONBLOCK);
    EXPECT_EQ(read.get(), "1");
    area.finish();
    ::close(reader);
}

TEST_F(store_test, what_cannot_be_used_is_kept_beside_the_next_file) {
    for (const char* text : {"first", "second", "third"}) {
        area.write("save.dat", text);
        area.keep_old("save.dat");
    }
    area.write("save.dat", "good");
    area.write("save.dat", "better");
    EXPECT_EQ(area.read("save.dat"), "better");
    EXPECT_EQ(area.read("save.dat.old"), "first");
    EXPECT_EQ(area.read("save.dat.old3"), "third");
    EXPECT_FALSE(area.exists("save.dat.old4"));
}

TEST_F(store_test, belongs_to_one_program_at_a_time) {
    const auto claimed_by_another = [&] {
        const pid_t child = ::fork();
        if (child == 0) {
            save_area other;
            other.open(folder / "saves");
            ::_exit(other.claim());
        }
        int status = 0;
        ::waitpid(child, &status, 0);
        return WEXITSTATUS(status) == 1;
    };
    EXPECT_TRUE(claimed_by_another());
    EXPECT_TRUE(area.claim()) << "the other one has ended";
    EXPECT_FALSE(claimed_by_another());
    area.open(folder / "elsewhere");
    EXPECT_TRUE(claimed_by_another());
}

TEST_F(store_test, killed_while_saving_the_old_or_the_new_file_is_there) {
    using clock = std::chrono::steady_clock;
    auto content = [](int n) { return std::string(200000, static_cast<char>('a' + n % 26)); };
    const auto begun = clock::now();
    area.write("save.dat", content(0));
    const auto a_save = std::chrono::duration_cast<std::chrono::microseconds>(clock::now() - begun).count();     // however busy the machine is
    std::mt19937 chance(1);
    int changed = 0;
    for (int round = 0; round < 60 || (changed <= 5 && round < 600); ++round) {
        const std::string before = *area.read("save.dat");
        int saves[2];
        ASSERT_EQ(::pipe(saves), 0);
        pid_t child = ::fork();
        if (child == 0) {
            if (::write(saves[1], "!", 1) != 1) ::_exit(1);
            for (int n = round + 1;; ++n) area.write("save.dat", content(n));
        }
        char said;
        ASSERT_EQ(::read(saves[0], &said, 1), 1);
        ::close(saves[0]), ::close(saves[1]);
        ::usleep(static_cast<useconds_t>(chance() % (3 * a_save)));
        ::kill(child, SIGKILL);
        ::waitpid(child, nullptr, 0);
        auto after = area.read("save.dat");
        ASSERT_TRUE(after);
        ASSERT_EQ(after->size(), 200000u);
        ASSERT_EQ(after->find_first_not_of(after->front()), std::string::npos) << "half of one, half of the other";
        changed += *after != before;
    }
    EXPECT_GT(changed, 5) << "the child never came to save";
}

// --- records --------------------------------------------------------------------------------------------------------

TEST(records, numbers_have_no_exponent_and_at_most_16_decimals) {
    const std::pair<double, const char*> cases[] = {
        {0, "0"}, {-0., "0"}, {-1e-300, "0"}, {3, "3"}, {-2.5, "-2.5"}, {.1, "0.1"}, {.1 + .2, "0.3"},
        {1. / 3, "0.3333333333333333"}, {1e-16, "0.0000000000000001"}, {123456789.125, "123456789.125"},
        {1e21, "1000000000000000000000"}, {1.7976931348623157e308, nullptr}, {HUGE_VAL, "0"}, {NAN, "0"}};
    const char* before = std::setlocale(LC_ALL, "de_DE.UTF-8");  // a comma, where that is installed
    for (auto [number, text] : cases) {
        std::string written = number_text(number);
        EXPECT_EQ(written, text ? text : written);
        EXPECT_EQ(written.find_first_of("eE,+"), std::string::npos);
    }
    if (before) std::setlocale(LC_ALL, "C");
}

TEST(records, every_number_the_format_can_hold_comes_back_exactly) {
    std::mt19937_64 chance(7);
    for (int i = 0; i < 20000; ++i) {
        double n = std::ldexp(static_cast<double>(chance() >> 11), static_cast<int>(chance() % 900) - 52);
        if (n < 1) n += 1;  // smaller ones may need more decimals
        if (chance() & 1) n = -n;
        ASSERT_EQ(read_record(write_record({{"n", n}}))->at("n"), flat_value(n)) << number_text(n);
    }
}

TEST(records, texts_come_back_and_other_members_are_left_out) {
    const flat_record r{{"room", "room_street"}, {"\"quoted\"\n", "Ünal, 侦探 \\ \x01"}, {"day", 3.}};
    EXPECT_EQ(read_record(write_record(r)), r);
    EXPECT_EQ(write_record({{"b", 1.}, {"a", "x"}}), R"({"a":"x","b":1})");
    EXPECT_EQ(write_record({}), "{}");
    EXPECT_TRUE(read_record(write_record({{"damaged", "\xff\xfe"}})));
    EXPECT_EQ(read_record(R"( {"a":true,"b":[1,{}],"c":null,"d":{"e":1},"f":1e2} )"), (flat_record{{"a", 1.}, {"f", 100.}}));
    for (const char* no :
         {"", "1", "[1]", "\"{}\"", "null", "{", "{} {}", "{\"a\":1,}", "{a:1}", "{\"a\":1e999}"}) EXPECT_FALSE(read_record(no)) << no;
}

TEST(records, damage_of_any_kind_is_survived) {
    std::string good = write_record({{"knowledge", 2.}, {"room", "room_street"}, {"tension", .05}, {"name", "侦探"}, {"list", "[1,2,{}]"}});
    std::mt19937 chance(3);
    int still_read = 0;
    for (int i = 0; i < 20000; ++i) {
        std::string bad = good;
        for (int change = chance() % 4 + 1; change > 0; --change) {
            std::size_t at = chance() % bad.size();
            switch (chance() % 4) {
                case 0: bad[at] = static_cast<char>(chance()); break;
                case 1: bad.erase(at, chance() % 9 + 1); break;
                case 2: bad.insert(at, bad.substr(chance() % bad.size(), 20)); break;
                default: bad.insert(at, 1, "{}[]\",:e-\\"[chance() % 10]);
            }
            if (bad.empty()) bad = "x";
        }
        if (auto r = read_record(bad)) ++still_read, write_record(*r);
    }
    EXPECT_GT(still_read, 100);
    EXPECT_FALSE(read_record(std::string(1000000, '[')));
    EXPECT_TRUE(read_record("{\"a\":" + std::string(200000, '[') + std::string(200000, ']') + "}"));
}

}  // namespace
