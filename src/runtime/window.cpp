#include "runtime/window.h"

#include <SDL.h>
#include <SDL_opengl.h>

#include <map>
#include <stdexcept>

#include "base/clock.h"
#include "runtime/fingers.h"
#include "runtime/keys.h"
#include "runtime/sdlCanvas.h"
#include "runtime/stage.h"
#include "runtime/surface.h"
#include "runtime/text.h"

namespace {

int codeOf(SDL_Keycode symbol) {
    if (symbol >= SDLK_a && symbol <= SDLK_z) return 'A' + (symbol - SDLK_a);
    if (symbol >= SDLK_0 && symbol <= SDLK_9) return '0' + (symbol - SDLK_0);
    if (symbol >= SDLK_KP_1 && symbol <= SDLK_KP_9) return key::Numpad0 + 1 + (symbol - SDLK_KP_1);
    if (symbol >= SDLK_F1 && symbol <= SDLK_F12) return key::F1 + (symbol - SDLK_F1);
    static const std::map<SDL_Keycode, int> others{{SDLK_BACKSPACE, key::Backspace},
                                                   {SDLK_TAB, key::Tab},
                                                   {SDLK_RETURN, key::Enter},
                                                   {SDLK_KP_ENTER, key::Enter},
                                                   {SDLK_LSHIFT, key::Shift},
                                                   {SDLK_RSHIFT, key::Shift},
                                                   {SDLK_LCTRL, key::Control},
                                                   {SDLK_RCTRL, key::Control},
                                                   {SDLK_ESCAPE, key::Escape},
                                                   {SDLK_SPACE, key::Space},
                                                   {SDLK_PAGEUP, key::PageUp},
                                                   {SDLK_PAGEDOWN, key::PageDown},
                                                   {SDLK_END, key::End},
                                                   {SDLK_HOME, key::Home},
                                                   {SDLK_LEFT, key::Left},
                                                   {SDLK_UP, key::Up},
                                                   {SDLK_RIGHT, key::Right},
                                                   {SDLK_DOWN, key::Down},
                                                   {SDLK_INSERT, key::Insert},
                                                   {SDLK_DELETE, key::Delete},
                                                   {SDLK_KP_0, key::Numpad0}};
    const auto found = others.find(symbol);
    return found == others.end() ? 0 : found->second;
}

bool isModifier(SDL_Scancode code) { return code >= SDL_SCANCODE_LCTRL && code <= SDL_SCANCODE_RGUI; }

void handKey(Stage& stage, const SDL_KeyboardEvent& key) {  // with what was held then, not now
    const int code = codeOf(key.keysym.sym);
    const bool control = key.keysym.mod & KMOD_CTRL, shift = key.keysym.mod & KMOD_SHIFT;
    const Ref<TextField> field = stage.entry();
    if (key.type == SDL_KEYUP)
        stage.keyUp(code, control, shift);
    else if (!key.repeat)
        stage.keyDown(code, control, shift);
    else if (field)
        field->key(code, control, shift);  // a held key goes on editing, but orders a thing only once
}

// OpenGL is offered without graphics hardware too, and is then many times slower than our own canvas.
bool isEmulated(SDL_Renderer* renderer) {
    SDL_RendererInfo info{};
    if (SDL_GetRendererInfo(renderer, &info) || !std::string_view(info.name).starts_with("opengl")) return false;
    const auto getString = reinterpret_cast<decltype(&glGetString)>(SDL_GL_GetProcAddress("glGetString"));
    const auto* const name = getString ? reinterpret_cast<const char*>(getString(GL_RENDERER)) : nullptr;
    constexpr const char* EMULATORS[]{"llvmpipe", "softpipe", "swrast", "Software", "SwiftShader"};
    return name && std::ranges::any_of(EMULATORS, [name](const char* one) { return SDL_strstr(name, one); });
}

char digitOf(SDL_Scancode code) {  // by its place, whatever else the layout has there; 0: none
    constexpr std::string_view DIGITS = "1234567890";
    for (const int first : {SDL_SCANCODE_1, SDL_SCANCODE_KP_1})
        if (code >= first && code < first + int(DIGITS.size())) return DIGITS[size_t(code - first)];
    return 0;
}

// Letters come from an input method, which may keep a word open until a space or a key ends it. It would keep a number
// open too, and the window beside it would go on showing the price of the old one. So without need of a keyboard on the
// screen the digits of a number come from their keys.
class Keyboard {
public:
    enum class Press { none, mouse, finger };

    // Text entry follows the focus. Each press on the field brings back a keyboard that the player has put away.
    void follow(const TextField* field, Press press, Point scale) {
        if (field == _field && !(field && press != Press::none)) return;
        if (std::exchange(_field, field) != field) SDL_StopTextInput();
        if (!field || (isNumber(*field) && press != Press::finger)) return;
        const Box box = field->toStage()(field->content());
        const SDL_Rect place{int(box.x / scale.x), int(box.y / scale.y), int(box.width / scale.x),
                             int(box.height / scale.y)};
        SDL_SetTextInputRect(&place);  // keyboard and candidates keep clear of it
        SDL_StartTextInput();
    }

    // People press Enter, the next field or a button right behind their last word: it counts as typed then.
    void finishWord(const Stage& stage) {
        const Ref<TextField> field = stage.entry();
        const std::string word = field ? field->finishComposing() : "";
        if (word.empty()) return;
        _toldAgain = word;
        SDL_StopTextInput();
        SDL_StartTextInput();
    }
    void composes(const Stage& stage, const std::string& word) {
        if (!word.empty()) _toldAgain.clear();
        if (const Ref<TextField> field = stage.entry()) field->composing(word);
    }
    void types(Stage& stage, const std::string& text) {
        if (std::exchange(_toldAgain, "") != text) stage.typed(text);
    }
    void typesDigit(Stage& stage, const SDL_Keysym& key) const {
        const char digit = key.mod & (KMOD_CTRL | KMOD_ALT | KMOD_GUI) ? '\0' : digitOf(key.scancode);
        const TextField* const field = stage.entry();
        if (digit && field && isNumber(*field) && !SDL_IsTextInputActive()) stage.typed({&digit, 1});
    }

private:
    static bool isNumber(const TextField& field) { return field.restrict == "0-9"; }

    const TextField* _field = nullptr;  // only compared
    std::string _toldAgain;             // a finished word, which the input method is still to hand over
};

}  // namespace

struct Window::Screen {
    SDL_Window* window = nullptr;
    SDL_Renderer* renderer = nullptr;
    int width = 0, height = 0;         // of the stage, in screen pixels as they were when it opened
    std::unique_ptr<Canvas> canvas;    // on graphics hardware
    std::unique_ptr<Surface> surface;  // without it: drawn in memory, shown as one picture
    SDL_Texture* shown = nullptr;
    std::map<Cursor, SDL_Cursor*> cursors;
    Cursor cursor = Cursor::Arrow;
    Fingers fingers;
    Keyboard keyboard;
    double used = clockMilliseconds();

    ~Screen() {
        canvas.reset();
        for (const auto& [kind, cursor] : cursors) SDL_FreeCursor(cursor);
        close();
        SDL_QuitSubSystem(SDL_INIT_VIDEO);
    }

    bool open(const std::string& title, Options options, SDL_RendererFlags drawing) {
        close();
        const Uint32 flags = SDL_WINDOW_ALLOW_HIGHDPI | (options.width ? 0 : SDL_WINDOW_FULLSCREEN_DESKTOP);
        SDL_Rect size{0, 0, options.width, options.height};
        if (!options.width) SDL_GetDisplayBounds(0, &size);  // without a window manager nobody stretches it
        window = SDL_CreateWindow(title.c_str(), SDL_WINDOWPOS_CENTERED, SDL_WINDOWPOS_CENTERED, size.w, size.h, flags);
        if (window) renderer = SDL_CreateRenderer(window, -1, drawing);
        if (renderer) SDL_GetRendererOutputSize(renderer, &width, &height);
        return renderer;
    }
    void close() {
        if (renderer) SDL_DestroyRenderer(std::exchange(renderer, nullptr));
        if (window) SDL_DestroyWindow(std::exchange(window, nullptr));
    }

    // Window points may be fewer than pixels, and a screen may change its resolution: the picture is stretched then.
    Point pixels(int x, int y) const {
        int across = 1, down = 1;
        SDL_GetWindowSize(window, &across, &down);
        return {double(x) * width / std::max(1, across), double(y) * height / std::max(1, down)};
    }
    void point(Cursor wanted) {
        if (wanted == cursor) return;
        cursor = wanted;
        SDL_ShowCursor(wanted == Cursor::Hidden ? SDL_DISABLE : SDL_ENABLE);
        if (wanted != Cursor::Hidden) SDL_SetCursor(cursors[wanted]);
    }
};

Window::Window(const std::string& title, Options options) : _screen(std::make_unique<Screen>()) {
    SDL_SetHint(SDL_HINT_MOUSE_FOCUS_CLICKTHROUGH, "1");
    SDL_SetHint(SDL_HINT_TOUCH_MOUSE_EVENTS, "0");
    SDL_SetHint(SDL_HINT_VIDEO_X11_NET_WM_BYPASS_COMPOSITOR, "0");  // else the whole desktop loses its effects
    if (SDL_InitSubSystem(SDL_INIT_VIDEO)) throw std::runtime_error(SDL_GetError());
    const bool isUnseen = std::string_view(SDL_GetCurrentVideoDriver()) == "offscreen";  // SDL's own last resort
    if (isUnseen && !SDL_getenv("SDL_VIDEODRIVER")) throw std::runtime_error("No display: is DISPLAY set?");
    if (_screen->open(title, options, SDL_RENDERER_ACCELERATED) && !isEmulated(_screen->renderer)) {
        _screen->canvas = canvasOn(_screen->renderer);
    } else {
        // Left alone, SDL would show even a picture from memory through OpenGL. Some displays know no other way.
        if (std::string_view(SDL_GetCurrentVideoDriver()) == "x11") SDL_SetHint(SDL_HINT_FRAMEBUFFER_ACCELERATION, "0");
        if (!_screen->open(title, options, SDL_RENDERER_SOFTWARE)) throw std::runtime_error(SDL_GetError());
        _screen->surface = std::make_unique<Surface>(width(), height());
        _screen->shown = SDL_CreateTexture(_screen->renderer, SDL_PIXELFORMAT_RGB888, SDL_TEXTUREACCESS_STREAMING,
                                           width(), height());
    }
    _screen->cursors = {{Cursor::Arrow, SDL_CreateSystemCursor(SDL_SYSTEM_CURSOR_ARROW)},
                        {Cursor::Hand, SDL_CreateSystemCursor(SDL_SYSTEM_CURSOR_HAND)},
                        {Cursor::Text, SDL_CreateSystemCursor(SDL_SYSTEM_CURSOR_IBEAM)}};
    SDL_StopTextInput();  // until a field has the focus
}
Window::~Window() = default;

int Window::width() const { return _screen->width; }
int Window::height() const { return _screen->height; }

bool Window::input(Stage& stage) {
    auto press = Keyboard::Press::none;
    for (SDL_Event event; SDL_PollEvent(&event);) {
        if (event.type == SDL_QUIT) return false;
        if (event.type == SDL_MOUSEBUTTONDOWN) press = Keyboard::Press::mouse;
        if (event.type == SDL_FINGERDOWN) press = Keyboard::Press::finger;
        hand(stage, event);
        // Only what he does himself: a lock that covers the window is an event too.
        if (event.type >= SDL_KEYDOWN) _screen->used = clockMilliseconds();
    }
    // SDL keeps the screen awake and unlocked: for who watches a battle, not for who has gone or does something else.
    constexpr double WATCHED = 10 * 60'000;
    clockMilliseconds() - _screen->used < WATCHED ? SDL_DisableScreenSaver() : SDL_EnableScreenSaver();
    _screen->point(stage.cursor());
    _screen->keyboard.follow(stage.entry(), press, _screen->pixels(1, 1));
    return true;
}

void Window::hand(Stage& stage, const SDL_Event& event) const {
    const auto finger = [&](const SDL_TouchFingerEvent& touch) {
        return Point{touch.x * double(width()), touch.y * double(height())};
    };
    switch (event.type) {
        case SDL_MOUSEMOTION:
            stage.pointerMove(_screen->pixels(event.motion.x, event.motion.y));
            break;
        case SDL_MOUSEBUTTONDOWN:
            if (event.button.button != SDL_BUTTON_LEFT) break;
            _screen->keyboard.finishWord(stage);
            SDL_CaptureMouse(SDL_TRUE);  // a drag goes on outside the window
            stage.pointerDown(_screen->pixels(event.button.x, event.button.y));
            break;
        case SDL_MOUSEBUTTONUP:
            if (event.button.button != SDL_BUTTON_LEFT) break;
            SDL_CaptureMouse(SDL_FALSE);
            stage.pointerUp(_screen->pixels(event.button.x, event.button.y));
            break;
        case SDL_MOUSEWHEEL:
            stage.wheel(stage.pointer(), event.wheel.y);
            break;
        case SDL_FINGERMOTION:
            _screen->fingers.move(stage, event.tfinger.fingerId, finger(event.tfinger));
            break;
        case SDL_FINGERDOWN:
            _screen->keyboard.finishWord(stage);
            _screen->fingers.down(stage, event.tfinger.fingerId, finger(event.tfinger));
            break;
        case SDL_FINGERUP:
            _screen->fingers.up(stage, event.tfinger.fingerId, finger(event.tfinger));
            break;
        case SDL_KEYDOWN:
            if (!isModifier(event.key.keysym.scancode)) _screen->keyboard.finishWord(stage);
            _screen->keyboard.typesDigit(stage, event.key.keysym);
            [[fallthrough]];
        case SDL_KEYUP:
            handKey(stage, event.key);
            break;
        case SDL_TEXTINPUT:
            _screen->keyboard.types(stage, event.text.text);
            break;
        case SDL_TEXTEDITING:
            _screen->keyboard.composes(stage, event.edit.text);
            break;
        case SDL_WINDOWEVENT:
            if (event.window.event == SDL_WINDOWEVENT_LEAVE) stage.pointerLeave();
            if (event.window.event == SDL_WINDOWEVENT_FOCUS_GAINED) {
                Event back(event::ACTIVATE);
                stage.dispatch(back);
            }
            break;
        default:
            break;
    }
}

void Window::show(const Stage& stage) {
    if (SDL_GetWindowFlags(_screen->window) & (SDL_WINDOW_MINIMIZED | SDL_WINDOW_HIDDEN)) return;
    if (_screen->canvas) {
        SDL_SetRenderDrawColor(_screen->renderer, 0, 0, 0, 255);
        SDL_RenderClear(_screen->renderer);
        int wide = 0, high = 0;
        SDL_GetRendererOutputSize(_screen->renderer, &wide, &high);
        SDL_RenderSetScale(_screen->renderer, float(wide) / float(width()), float(high) / float(height()));
        stage.drawOn(*_screen->canvas);
    } else {
        stage.drawOn(_screen->surface->canvas());
        const Pixels& pixels = _screen->surface->pixels();
        SDL_UpdateTexture(_screen->shown, nullptr, pixels.argb.data(), pixels.width * 4);
        SDL_RenderCopy(_screen->renderer, _screen->shown, nullptr, nullptr);
    }
    SDL_RenderPresent(_screen->renderer);
}
