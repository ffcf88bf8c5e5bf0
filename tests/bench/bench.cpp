// How fast the engine is: a full stage, the renderer, the start of the game, each next to the bare operation.
#include "engine/art/catalogue.h"
#include "engine/device/renderer.h"
#include "engine/frame.h"
#include "engine/store/save_area.h"
#include "game/common.h"
#include "game/content.h"
#include "game/shell/loader.h"
#include "game/state/register.h"

#include <epoxy/gl.h>

#include <algorithm>
#include <chrono>
#include <cmath>
#include <cstdio>
#include <cstdlib>
#include <filesystem>
#include <fstream>

// Measures what the engine costs and prints it beside the same work done without it: a crowded
// stage against a plain loop, sprites against bare rectangles, the start of the game against a
// program that does nothing. A tour of the rooms then reports memory. main loads names and content
// first, since the sprite for the first two is looked up by name, and runs the measurements one
// after another in one process. The timings go through time_of; the tour counts frames and reads
// the memory of the process instead. They share the global stage, so whoever opens it closes it
// again.
void name_all_content();

namespace {

constexpr int crowd = 1000, sprites_drawn = 2000;

// Milliseconds that one call takes: the middle of many.
template <class F> double time_of(int calls, F f) {
    std::vector<double> each(calls);
    // One call goes untimed, so that what is loaded or allocated only once doesn't count.
    f();
    for (double& ms : each) {
        const auto start = std::chrono::steady_clock::now();
        f();
        ms = std::chrono::duration<double, std::milli>(std::chrono::steady_clock::now() - start).count();
    }
    // Puts the middle element in its sorted place without sorting the rest. Of 50 calls that is
    // the 26th fastest, and a few slow ones don't shift it as they would an average. There has to
    // be at least one call.
    std::nth_element(each.begin(), each.begin() + calls / 2, each.end());
    return each[calls / 2];
}

// Flies, turns back at the walls, fades in and out.
struct obj_moth : instance {
    // Grows by .1 a step, so the alpha stays between 0 and 1 and comes round about once in 63
    // steps.
    double age = 0;
    void step() override {
        if (x < 0 || x > 1920) hspeed = -hspeed;
        if (y < 0 || y > 1080) vspeed = -vspeed;
        image_alpha = .5 + .5 * std::sin(age += .1);
    }
};
const kind_entry<obj_moth> moth{"obj_moth"};

// The same without an engine: plain data in a row, and the record written by hand.
struct bare_moth { double x, y, hspeed, vspeed, age; };

void stage_with_a_crowd(sprite picture) {
    stage.open_empty();
    for (int i = 0; i < crowd; ++i) {
        // The remainders scatter the crowd over the picture and keep everybody inside the walls at
        // first: number 100 begins at 3700 % 1920 = 1780 across and 9100 % 1080 = 460 down.
        obj_moth* it = stage.create<obj_moth>(i * 37 % 1920, i * 91 % 1080, i % 10);
        it->sprite_index = picture, it->image_speed = .2;
        it->move(3, i * 7);
    }
    const double ours = time_of(2000, [] { stage.run_frame(); });
    stage.close();

    std::vector<bare_moth> moths;
    for (int i = 0; i < crowd; ++i) moths.push_back({i * 37. , i * 91., std::cos(i), std::sin(i), 0});
    std::vector<mark> record;
    const double bare = time_of(2000, [&] {
        // Keeps the memory that the untimed first call has claimed, so the timed ones fill the
        // record without allocating.
        record.clear();
        for (bare_moth& m : moths) {
            if (m.x < 0 || m.x > 1920) m.hspeed = -m.hspeed;
            if (m.y < 0 || m.y > 1080) m.vspeed = -m.vspeed;
            m.x += m.hspeed, m.y += m.vspeed;
            mark drawn;
            drawn.what_sprite = picture, drawn.x = m.x, drawn.y = m.y;
            drawn.how.alpha = .5 + .5 * std::sin(m.age += .1);
            record.push_back(drawn);
        }
    });
    std::printf("a stage of %d:        %.3f ms a frame, %.0f frames a second; as a plain loop %.3f ms\n", crowd, ours, 1000 / ours, bare);
}

void sprites_on_a_picture(sprite picture) {
    // Has to come before SDL_Init, which picks the video driver.
    SDL_SetHint(SDL_HINT_VIDEODRIVER, "offscreen");
    std::string why;
    std::unique_ptr<graphics_window> window;
    if (SDL_Init(SDL_INIT_VIDEO) == 0) window = graphics_window::open("", 16, 16, SDL_WINDOW_HIDDEN, why);
    if (!window) return (void)std::printf("sprites drawn: none, there is no way to draw here (%s)\n", why.c_str());
    {
        art_store store({HOME_FOLDER "/content", HOME_FOLDER "/build/standins"});
        renderer painter(window->embedded, store);
        drawing_target sheet(1920, 1080, texture_pages::colour);
        canvas.begin_frame(0, 0, 1920, 1080);
        for (int i = 0; i < sprites_drawn; ++i) canvas.sprite(picture, i, i * 37 % 1920, i * 91 % 1080);
        canvas.begin_interface();
        painter.draw(sheet.framebuffer, 1920, 1080, 60);
        // glFinish waits until the drawing is done. Without it the clock would stop once the
        // commands are handed over. The bare version below ends in the same way.
        const double ours = time_of(50, [&] { painter.draw(sheet.framebuffer, 1920, 1080, 0), glFinish(); });
        const int calls = painter.calls();

        quad_batch batch(window->embedded);
        const double bare = time_of(50, [&] {
            batch.onto(sheet.framebuffer, 0, 0, 1920, 1080);
            batch.clear(0, 0, 0, 1);
            for (int i = 0; i < sprites_drawn; ++i) {
                quad q;
                q.x = float(i * 37 % 1920), q.y = float(i * 91 % 1080);
                q.right_x = float(picture.width()), q.down_y = float(picture.height());
                batch.add({}, q);
            }
            batch.flush();
            glFinish();
        });
        // Milliseconds for the whole lot become sprites a second: 2000 in 2 ms would be 1000000.
        // glGetString needs a current context, so this is printed while the window is still there.
        std::printf("%d sprites of %dx%d: %.0f sprites a second in %d calls by %s; plain rectangles of that size %.0f\n", sprites_drawn,
                    picture.width(), picture.height(), sprites_drawn / ours * 1000, calls,
                    reinterpret_cast<const char*>(glGetString(GL_RENDERER)), sprites_drawn / bare * 1000);
    }
    // The block above has ended, so the store, the painter, the sheet and the batch are gone
    // before the context that they drew with.
    window.reset();
    SDL_Quit();
}

void start_of_the_game() {
    const std::filesystem::path folder = std::filesystem::temp_directory_path() / "quorvin_bench";
    std::filesystem::create_directories(folder);
    // The stream is a temporary: the file is written and closed at the end of this statement,
    // before the game reads it.
    std::ofstream(folder / "first_frame.play") << "frames 1\n";
    const std::string play = GAME " --home " HOME_FOLDER " --save " + (folder / "saves").string() + " --script " + (folder / "first_frame.play").string();
    int status = 0;
    // Collects the status of each run, the untimed one included, so a single failure is enough to
    // withhold the figures.
    const double ours = time_of(10, [&] { status |= std::system((play + " 2>/dev/null").c_str()); });
    // Goes through the same shell, so the difference between the two is the game's own.
    const double bare = time_of(10, [] { return std::system("true"); });
    std::filesystem::remove_all(folder);
    if (status) std::printf("the game did not start\n");
    else std::printf("to the first room:      %.0f ms from the call; a program that does nothing %.0f ms\n", ours, bare);
}

// From /proc/self/status, in MB: VmRSS is what the process takes now, VmHWM the most that it ever took.
double memory(const std::string& what) {
    std::ifstream in("/proc/self/status");
    // Reads word by word. The number is taken only after the name with its colon has matched:
    // 204800 kB gives 200. A missing file or an unknown name gives 0.
    for (std::string name; in >> name;)
        if (double kilobytes; name == what + ':' && in >> kilobytes) return kilobytes / 1024;
    return 0;
}

// Enters every room, so many frames each, in a window with sound; on a machine without a display or sound card, in one that
// nobody sees and hears.
void every_room(int rounds, int moment) {
    // The last argument 0 leaves a driver alone that the caller has already chosen.
    setenv("ALSOFT_DRIVERS", "null", 0);
    if (!std::getenv("DISPLAY")) setenv("SDL_VIDEODRIVER", "offscreen", 1);
    saves.open(std::filesystem::temp_directory_path() / "quorvin_bench");
    int frame = 0, entered = 0, in_room = 0, on_the_way = 0;
    double most = 0;
    std::string heaviest;
    run_in_window({HOME_FOLDER "/content", HOME_FOLDER "/build/standins"}, "Quorvin", [&](const input_sample& sample) {
        // The first room is opened from within the first frame, once the window is there.
        if (!frame++) stage.open(room_start);
        run_one_frame(sample);
        const room here = stage.current_room();
        // Frames in the loader count as the way, and the count for a room begins anew behind it.
        if (here == room_loader) in_room = 0, ++on_the_way;
        else ++in_room;
        // A room is weighed only once it has stood for the given number of frames.
        if (in_room < moment) return;
        if (const double now = memory("VmRSS"); now > most) most = now, heaviest = here.name();
        const room next{entered++ % room_count()};
        // One more than the rounds need is counted before it ends: with 100 rooms and 4 rounds,
        // entered is 401 here, hence the entered - 1 in the report. The loader and the first room
        // are counted but not entered; as in_room stays as it is for them, the next frame moves on
        // to the room after.
        if (entered > rounds * room_count()) machine.quit = true;
        else if (next != room_loader && next != room_start) in_room = 0, audio.stop_all(), scr_tracker(), state.day = 1 + entered % 5, go_to_room(next);
    });
    stage.close();
    saves.finish();
    std::printf("%d rooms entered, %d frames each: %.0f MB of memory, most in %s; for a moment %.0f MB; %.1f frames on the way to each\n",
                entered - 1, moment, most, heaviest.c_str(), memory("VmHWM"), double(on_the_way) / entered);
}

}  // namespace

int main(int argc, char** argv) {
    name_all_content();
    read_content(HOME_FOLDER "/content");
    // The highest mark of memory covers the whole life of the process, so here the tour runs
    // alone, without the other measurements before it.
    if (argc > 1 && argv[1] == std::string_view("memory")) return every_room(4, 13), 0;     // nobody plays as fast
    const sprite picture = sprite_named("spr_ui_time_ani");
    stage_with_a_crowd(picture);
    sprites_on_a_picture(picture);
    start_of_the_game();
    every_room(1, 45);
}
