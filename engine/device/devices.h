// The real devices behind the engine's services, the only code that knows SDL, OpenGL, OpenAL, FreeType and the sound
// and picture files. Each works without the others, and a windowless run uses only some of them.
#pragma once

#include <functional>
#include <memory>
#include <string>

struct input_sample;

// Folders in which a picture or sound is looked for by its name, in this order: the game's own, then the stand-ins.
struct content_folders {
    std::string own, standins;
};

// Runs the game in a window with sound until machine.quit: `frame` 30 times a second, never more often; a slow frame is
// followed by extra ones. Returns the exit status. Fails with a clear message without a display.
int run_in_window(const content_folders& content, const std::string& title, const std::function<void(const input_sample&)>& frame);

// Draws the canvas's record of this frame as a picture file, without a window: for scripted plays and tests.
class offscreen_renderer {
public:
    explicit offscreen_renderer(const content_folders& content);
    ~offscreen_renderer();
    // Loads what the frame needs first. False, with the reason in the log, when there is no way to draw here.
    bool save_picture(const std::string& file, int width, int height);

private:
    struct inside;
    std::unique_ptr<inside> in;
};
