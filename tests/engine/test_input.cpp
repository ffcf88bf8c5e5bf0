// From what the hands do to what the game is told.
#include "engine/device/hands.h"
#include "engine/input/controls.h"

#include <SDL.h>
#include <gtest/gtest.h>

namespace {

SDL_Event key_event(SDL_Scancode place, bool down, bool repeated = false) {
    SDL_Event e{};
    e.type = down ? SDL_KEYDOWN : SDL_KEYUP;
    e.key.keysym.scancode = place;
    e.key.repeat = repeated;
    return e;
}

SDL_Event button_event(bool down, int x, int y, Uint32 which = 0) {
    SDL_Event e{};
    e.type = down ? SDL_MOUSEBUTTONDOWN : SDL_MOUSEBUTTONUP;
    e.button.button = SDL_BUTTON_LEFT;
    e.button.x = x, e.button.y = y, e.button.which = which;
    return e;
}

struct input_test : testing::Test {
    void SetUp() override { input.reset(); }
    void TearDown() override { SDL_Quit(); }
    void frame(std::initializer_list<SDL_Event> events = {}, const picture_place& picture = {}) {
        for (const SDL_Event& e : events) hands_event(e);
        input.take(hands_sample(picture));
    }
    std::string enter() const {  // the three answers about one key
        std::string answers = input.pressed(key::enter) ? "pressed " : "";
        if (input.down(key::enter)) answers += "down ";
        return answers + (input.released(key::enter) ? "released" : "");
    }
};

TEST_F(input_test, no_edge_within_a_frame_is_lost) {
    const auto press = key_event(SDL_SCANCODE_RETURN, true), lift = key_event(SDL_SCANCODE_RETURN, false);
    const auto keypad = key_event(SDL_SCANCODE_KP_ENTER, true), keypad_up = key_event(SDL_SCANCODE_KP_ENTER, false);
    frame({press});
    EXPECT_EQ(enter(), "pressed down ");
    frame({key_event(SDL_SCANCODE_RETURN, true, true)});
    EXPECT_EQ(enter(), "down ");
    frame({lift, press});
    EXPECT_EQ(enter(), "pressed down released");
    frame({keypad, lift});
    EXPECT_TRUE(input.down(key::enter)) << "the other Enter is still held";
    frame({keypad_up});
    EXPECT_EQ(enter(), "released");
    frame({press, lift});
    EXPECT_EQ(enter(), "pressed released");
    input.use(key::enter);
    EXPECT_EQ(enter(), "");
    frame();
    EXPECT_EQ(enter(), "");
    frame({key_event(SDL_SCANCODE_PRINTSCREEN, true)});
    EXPECT_TRUE(input.any_key_pressed()) << "also one that has no name";
}

TEST_F(input_test, the_pointer_is_told_in_interface_coordinates_and_a_touch_is_the_left_button) {
    const picture_place letterboxed{.left = 100, .top = 0, .width = 800, .height = 450, .interface_width = 1920, .interface_height = 1080};
    frame({button_event(true, 500, 225), button_event(false, 500, 225)}, letterboxed);
    EXPECT_EQ(input.pointer_x, 960);
    EXPECT_EQ(input.pointer_y, 540);
    EXPECT_TRUE(input.pressed(mouse_button::left) && input.released(mouse_button::left) && !input.down(mouse_button::left));
    EXPECT_FALSE(input.touched());
    frame({button_event(true, 900, 0, SDL_TOUCH_MOUSEID)}, letterboxed);
    EXPECT_EQ(input.pointer_x, 1920);
    EXPECT_TRUE(input.down(mouse_button::left) && input.touched());
    SDL_Event elsewhere{.type = SDL_WINDOWEVENT};
    elsewhere.window.event = SDL_WINDOWEVENT_FOCUS_LOST;
    frame({elsewhere});
    EXPECT_FALSE(input.down(mouse_button::left));
}

// A gamepad that SDL believes to be plugged in.
struct virtual_pad {
    int index;
    SDL_Joystick* stick;
    explicit virtual_pad(const char* name, Uint16 product) {
        SDL_VirtualJoystickDesc desc{};
        desc.version = SDL_VIRTUAL_JOYSTICK_DESC_VERSION;
        desc.type = SDL_JOYSTICK_TYPE_GAMECONTROLLER;
        desc.naxes = SDL_CONTROLLER_AXIS_MAX, desc.nbuttons = SDL_CONTROLLER_BUTTON_MAX;
        desc.vendor_id = 0x1234, desc.product_id = product, desc.name = name;
        index = SDL_JoystickAttachVirtualEx(&desc);
        stick = index < 0 ? nullptr : SDL_JoystickOpen(index);
    }
    void unplug() {
        SDL_JoystickClose(stick);
        SDL_JoystickDetachVirtual(index);
    }
};

TEST_F(input_test, a_gamepad_that_comes_back_takes_its_old_slot) {
    auto run = [&] {
        SDL_JoystickUpdate();
        SDL_Event e;
        while (SDL_PollEvent(&e)) hands_event(e);
        frame();
    };
    SDL_Init(SDL_INIT_GAMECONTROLLER);
    virtual_pad first("first", 1);
    ASSERT_TRUE(first.stick) << SDL_GetError();
    virtual_pad second("second", 2);
    run();
    ASSERT_EQ(input.pads(), 2);
    EXPECT_EQ(input.description(0), "first");

    SDL_JoystickSetVirtualButton(first.stick, SDL_CONTROLLER_BUTTON_A, 1);
    SDL_JoystickSetVirtualAxis(first.stick, SDL_CONTROLLER_AXIS_TRIGGERLEFT, 32767);
    SDL_JoystickSetVirtualAxis(first.stick, SDL_CONTROLLER_AXIS_LEFTX, -32768);
    SDL_JoystickSetVirtualAxis(first.stick, SDL_CONTROLLER_AXIS_LEFTY, 3000);
    run();
    EXPECT_TRUE(input.pressed(0, pad_button::a) && input.down(0, pad_button::lt) && !input.any_pad_button_pressed(1));
    EXPECT_EQ(input.axis(0, pad_axis::left_x), -1);
    EXPECT_EQ(input.axis(0, pad_axis::left_y), 0) << "within the dead zone";

    first.unplug();
    run();
    EXPECT_FALSE(input.connected(0) || input.down(0, pad_button::a));
    EXPECT_TRUE(input.released(0, pad_button::a) && input.connected(1));
    EXPECT_EQ(input.axis(0, pad_axis::left_x), 0);

    virtual_pad third("third", 3);
    virtual_pad again("first", 1);
    run();
    EXPECT_EQ(input.pads(), 3);
    EXPECT_EQ(input.description(0), "first");
    EXPECT_EQ(input.description(2), "third");
    EXPECT_FALSE(input.connected(9) || input.down(-1, pad_button::a));
}

TEST(input_names, keys_and_pad_buttons_are_found_by_name) {
    EXPECT_EQ(key_named("Enter"), key::enter);
    EXPECT_EQ(key_named("D"), key::d);
    EXPECT_EQ(key_named("9"), key::n9);
    EXPECT_EQ(key_named("PageUp"), key::page_up);
    EXPECT_EQ(key_named("period"), key::period);
    EXPECT_EQ(key_named("Return to sender"), key::none);
    EXPECT_EQ(pad_button_named("rt"), pad_button::rt);
    EXPECT_EQ(pad_button_named("right"), pad_button::right);
    EXPECT_EQ(pad_button_named(""), pad_button::none);
}

}  // namespace
