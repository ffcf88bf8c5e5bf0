#include "engine/device/hands.h"

#include "engine/log.h"

#include <SDL.h>
#include <algorithm>
#include <utility>

namespace {

struct pad {
    SDL_GameController* device = nullptr;  // none: unplugged, its slot is kept for it
    SDL_JoystickID id = -1;
    std::string identity;
    pad_sample now;
};

std::bitset<SDL_NUM_SCANCODES> keys_held;  // two keys of the board may be one to the game
input_sample now;                          // the pointer in window coordinates
std::vector<pad> pads;

// By the key's place on the board, so that W, A, S and D lie together on every layout.
key key_at(SDL_Scancode place) {
    auto among = [place](SDL_Scancode first, SDL_Scancode last, key from) {
        return place >= first && place <= last ? static_cast<key>(int(from) + place - first) : key::none;
    };
    if (key k = among(SDL_SCANCODE_A, SDL_SCANCODE_Z, key::a); k != key::none) return k;
    if (key k = among(SDL_SCANCODE_1, SDL_SCANCODE_9, key::n1); k != key::none) return k;
    if (key k = among(SDL_SCANCODE_KP_1, SDL_SCANCODE_KP_9, key::n1); k != key::none) return k;
    if (key k = among(SDL_SCANCODE_F1, SDL_SCANCODE_F12, key::f1); k != key::none) return k;
    switch (place) {
        case SDL_SCANCODE_0: case SDL_SCANCODE_KP_0: return key::n0;
        case SDL_SCANCODE_BACKSPACE: return key::backspace;
        case SDL_SCANCODE_TAB: return key::tab;
        case SDL_SCANCODE_RETURN: case SDL_SCANCODE_KP_ENTER: return key::enter;
        case SDL_SCANCODE_ESCAPE: return key::escape;
        case SDL_SCANCODE_SPACE: return key::space;
        case SDL_SCANCODE_LEFT: return key::left;
        case SDL_SCANCODE_UP: return key::up;
        case SDL_SCANCODE_RIGHT: return key::right;
        case SDL_SCANCODE_DOWN: return key::down;
        case SDL_SCANCODE_LSHIFT: case SDL_SCANCODE_RSHIFT: return key::shift;
        case SDL_SCANCODE_LCTRL: case SDL_SCANCODE_RCTRL: return key::control;
        case SDL_SCANCODE_LALT: case SDL_SCANCODE_RALT: return key::alt;
        case SDL_SCANCODE_INSERT: return key::insert;
        case SDL_SCANCODE_DELETE: return key::del;
        case SDL_SCANCODE_HOME: return key::home;
        case SDL_SCANCODE_END: return key::end;
        case SDL_SCANCODE_PAGEUP: return key::page_up;
        case SDL_SCANCODE_PAGEDOWN: return key::page_down;
        case SDL_SCANCODE_EQUALS: case SDL_SCANCODE_KP_PLUS: return key::plus;
        case SDL_SCANCODE_MINUS: case SDL_SCANCODE_KP_MINUS: return key::minus;
        case SDL_SCANCODE_COMMA: return key::comma;
        case SDL_SCANCODE_PERIOD: return key::period;
        default: return key::other;
    }
}

mouse_button button_of(int sdl_button) {
    switch (sdl_button) {
        case SDL_BUTTON_LEFT: return mouse_button::left;
        case SDL_BUTTON_RIGHT: return mouse_button::right;
        case SDL_BUTTON_MIDDLE: return mouse_button::middle;
        default: return mouse_button::none;
    }
}

// SDL turns a finger into a mouse of its own, which moves to the touch point and presses the left button.
void point(int x, int y, Uint32 which) {
    now.pointer_x = x, now.pointer_y = y;
    now.touch = which == SDL_TOUCH_MOUSEID;
}

// --- gamepads -------------------------------------------------------------------------------------------------------

pad_button button_of(SDL_GameControllerButton b) {
    switch (b) {
        case SDL_CONTROLLER_BUTTON_A: return pad_button::a;
        case SDL_CONTROLLER_BUTTON_B: return pad_button::b;
        case SDL_CONTROLLER_BUTTON_X: return pad_button::x;
        case SDL_CONTROLLER_BUTTON_Y: return pad_button::y;
        case SDL_CONTROLLER_BUTTON_LEFTSHOULDER: return pad_button::lb;
        case SDL_CONTROLLER_BUTTON_RIGHTSHOULDER: return pad_button::rb;
        case SDL_CONTROLLER_BUTTON_BACK: return pad_button::select;
        case SDL_CONTROLLER_BUTTON_START: return pad_button::start;
        case SDL_CONTROLLER_BUTTON_LEFTSTICK: return pad_button::left_stick;
        case SDL_CONTROLLER_BUTTON_RIGHTSTICK: return pad_button::right_stick;
        case SDL_CONTROLLER_BUTTON_DPAD_UP: return pad_button::up;
        case SDL_CONTROLLER_BUTTON_DPAD_DOWN: return pad_button::down;
        case SDL_CONTROLLER_BUTTON_DPAD_LEFT: return pad_button::left;
        case SDL_CONTROLLER_BUTTON_DPAD_RIGHT: return pad_button::right;
        default: return pad_button::none;
    }
}

pad* pad_of(SDL_JoystickID id) {
    auto found = std::find_if(pads.begin(), pads.end(), [id](const pad& p) { return p.device && p.id == id; });
    return found == pads.end() ? nullptr : &*found;
}

void hold(pad_sample& p, pad_button b, bool down) {
    if (b == pad_button::none) return;
    if (down && !p.down[int(b)]) p.hit.set(int(b));
    p.down[int(b)] = down;
}

// A trigger is a button that has gone down half way, and comes up a little higher, lest it flutter.
void pull(pad_sample& p, pad_button trigger, double share) { hold(p, trigger, share > (p.down[int(trigger)] ? .4 : .5)); }

void move(pad_sample& p, int axis, int value) {
    double push = std::max(-1., value / 32767.);
    switch (axis) {
        case SDL_CONTROLLER_AXIS_LEFTX: p.axis[int(pad_axis::left_x)] = push; break;
        case SDL_CONTROLLER_AXIS_LEFTY: p.axis[int(pad_axis::left_y)] = push; break;
        case SDL_CONTROLLER_AXIS_RIGHTX: p.axis[int(pad_axis::right_x)] = push; break;
        case SDL_CONTROLLER_AXIS_RIGHTY: p.axis[int(pad_axis::right_y)] = push; break;
        case SDL_CONTROLLER_AXIS_TRIGGERLEFT: pull(p, pad_button::lt, push); break;
        case SDL_CONTROLLER_AXIS_TRIGGERRIGHT: pull(p, pad_button::rt, push); break;
        default: break;
    }
}

// The game tells the makes apart by this text.
std::string description(SDL_GameController* device) {
    const char* name = SDL_GameControllerName(device);
    std::string text = name ? name : "Gamepad";
    bool ps5 = SDL_GameControllerGetType(device) == SDL_CONTROLLER_TYPE_PS5;
    return ps5 && text.find("PS5") == text.npos ? "PS5 " + text : text;
}

void plug_in(int device_index) {
    SDL_GameController* device = SDL_GameControllerOpen(device_index);
    if (!device) return log_line(std::string("a gamepad can't be used: ") + SDL_GetError());
    SDL_Joystick* stick = SDL_GameControllerGetJoystick(device);
    SDL_JoystickID id = SDL_JoystickInstanceID(stick);
    if (pad_of(id)) return SDL_GameControllerClose(device);  // told of twice

    char model[33];
    SDL_JoystickGetGUIDString(SDL_JoystickGetGUID(stick), model, sizeof model);
    const char* serial = SDL_JoystickGetSerial(stick);
    std::string identity = std::string(model) + (serial ? serial : "");
    auto own = std::find_if(pads.begin(), pads.end(), [&](const pad& p) { return !p.device && p.identity == identity; });
    if (own == pads.end()) own = pads.insert(own, pad{});
    *own = {device, id, identity, {.connected = true, .description = description(device)}};
}

void pull_out(pad& p) {
    SDL_GameControllerClose(std::exchange(p.device, nullptr));
    p.now = {};
}

}  // namespace

void hands_event(const SDL_Event& e) {
    switch (e.type) {
        case SDL_KEYDOWN:
            if (!e.key.repeat) now.keys_hit.set(int(key_at(e.key.keysym.scancode)));
            keys_held.set(e.key.keysym.scancode);
            break;
        case SDL_KEYUP: keys_held.reset(e.key.keysym.scancode); break;
        case SDL_TEXTINPUT: now.typed += e.text.text; break;
        case SDL_MOUSEMOTION: point(e.motion.x, e.motion.y, e.motion.which); break;
        case SDL_MOUSEBUTTONDOWN:
        case SDL_MOUSEBUTTONUP: {
            point(e.button.x, e.button.y, e.button.which);
            const int b = int(button_of(e.button.button));  // others than ours count as "none"
            now.mouse[b] = e.type == SDL_MOUSEBUTTONDOWN;
            if (now.mouse[b]) now.mouse_hit.set(b);
            break;
        }
        case SDL_MOUSEWHEEL: now.wheel += e.wheel.preciseY * (e.wheel.direction == SDL_MOUSEWHEEL_FLIPPED ? -1 : 1); break;
        case SDL_WINDOWEVENT:
            if (e.window.event == SDL_WINDOWEVENT_FOCUS_LOST) keys_held.reset(), now.mouse.reset();
            break;
        case SDL_CONTROLLERDEVICEADDED: plug_in(e.cdevice.which); break;
        case SDL_CONTROLLERDEVICEREMOVED:
            if (pad* p = pad_of(e.cdevice.which)) pull_out(*p);
            break;
        case SDL_CONTROLLERBUTTONDOWN:
        case SDL_CONTROLLERBUTTONUP:
            if (pad* p = pad_of(e.cbutton.which))
                hold(p->now, button_of(static_cast<SDL_GameControllerButton>(e.cbutton.button)), e.type == SDL_CONTROLLERBUTTONDOWN);
            break;
        case SDL_CONTROLLERAXISMOTION:
            if (pad* p = pad_of(e.caxis.which)) move(p->now, e.caxis.axis, e.caxis.value);
            break;
        default: break;
    }
}

input_sample hands_sample(const picture_place& picture) {
    now.keys.reset();
    for (std::size_t i = 0; i < keys_held.size(); ++i)
        if (keys_held[i]) now.keys.set(int(key_at(static_cast<SDL_Scancode>(i))));

    input_sample sample = now;
    if (picture.width > 0) sample.pointer_x = (now.pointer_x - picture.left) * picture.interface_width / picture.width;
    if (picture.height > 0) sample.pointer_y = (now.pointer_y - picture.top) * picture.interface_height / picture.height;
    for (pad& p : pads) {
        sample.pads.push_back(p.now);
        p.now.hit.reset();
    }
    now.keys_hit.reset(), now.mouse_hit.reset();
    now.wheel = 0;
    now.typed.clear();
    return sample;
}
