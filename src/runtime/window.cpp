#include "runtime/window.h"

#include <SDL.h>
#include <SDL_opengl.h>

#include <map>
#include <stdexcept>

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

void handKey(Stage& stage, const SDL_KeyboardEvent& key) {  // with what was held then, not now
    const int code = codeOf(key.keysym.sym);
    const bool control = key.keysym.mod & KMOD_CTRL, shift = key.keysym.mod & KMOD_SHIFT;
    if (key.type == SDL_KEYDOWN)
        stage.keyDown(code, control, shift);
    else
        stage.keyUp(code, control, shift);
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

}  // namespace

struct Window::Screen {
    SDL_Window* window = nullptr;
    SDL_Renderer* renderer = nullptr;
    std::unique_ptr<Canvas> canvas;    // on graphics hardware
    std::unique_ptr<Surface> surface;  // without it: drawn in memory, shown as one picture
    SDL_Texture* shown = nullptr;
    std::map<Cursor, SDL_Cursor*> cursors;
    Cursor cursor = Cursor::Arrow;
    const TextField* typedInto = nullptr;  // only compared
    std::optional<SDL_FingerID> finger;    // the last one that came down: the stage knows a single pointer
    Uint32 fingerDown = 0;
    std::string toldAgain;  // a word that the input method is still to tell, though it was taken already

    ~Screen() {
        canvas.reset();
        for (const auto& [kind, cursor] : cursors) SDL_FreeCursor(cursor);
        close();
        SDL_QuitSubSystem(SDL_INIT_VIDEO);
    }

    bool open(const std::string& title, Options options, SDL_RendererFlags drawing) {
        close();
        const Uint32 flags = SDL_WINDOW_ALLOW_HIGHDPI | (options.width ? 0 : SDL_WINDOW_FULLSCREEN_DESKTOP);
        window = SDL_CreateWindow(title.c_str(), SDL_WINDOWPOS_CENTERED, SDL_WINDOWPOS_CENTERED, options.width,
                                  options.height, flags);
        if (window) renderer = SDL_CreateRenderer(window, -1, drawing);
        return renderer;
    }
    void close() {
        if (renderer) SDL_DestroyRenderer(std::exchange(renderer, nullptr));
        if (window) SDL_DestroyWindow(std::exchange(window, nullptr));
    }

    // Text entry follows the focus. Each press on the field brings back a keyboard that the player has put away.
    void typeInto(const TextField* field, bool isPressed) {
        if (field == typedInto && !(field && isPressed)) return;
        if (std::exchange(typedInto, field) != field) SDL_StopTextInput();  // drops what was being composed
        if (!field) return;
        const Box box = field->toStage()(field->content());
        const double scale = pixels(1, 1).x;
        SDL_Rect place{int(box.x / scale), int(box.y / scale), int(box.width / scale), int(box.height / scale)};
        SDL_SetTextInputRect(&place);  // keyboard and candidates keep clear of it
        SDL_StartTextInput();
    }

    // People press Enter or the next field while their last word is still being composed. It counts as typed then; the
    // input method tells it once more, later.
    void finishWord(Stage& stage) {
        TextField* const field = stage.entry();
        const std::string word = field ? field->finishComposing() : "";
        if (word.empty()) return;
        toldAgain = word;
        SDL_StopTextInput();
        SDL_StartTextInput();
    }

    // Window points may be fewer than pixels.
    Point pixels(int x, int y) const {
        int points = 1, wide = 1, high = 1;
        SDL_GetWindowSize(window, &points, nullptr);
        SDL_GetRendererOutputSize(renderer, &wide, &high);
        const double scale = double(wide) / std::max(1, points);
        return {x * scale, y * scale};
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
    if (SDL_InitSubSystem(SDL_INIT_VIDEO)) throw std::runtime_error(SDL_GetError());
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

int Window::width() const {
    int wide = 0;
    SDL_GetRendererOutputSize(_screen->renderer, &wide, nullptr);
    return wide;
}
int Window::height() const {
    int high = 0;
    SDL_GetRendererOutputSize(_screen->renderer, nullptr, &high);
    return high;
}

bool Window::input(Stage& stage) {
    bool isPressed = false;
    for (SDL_Event event; SDL_PollEvent(&event);) {
        if (event.type == SDL_QUIT) return false;
        isPressed |= event.type == SDL_MOUSEBUTTONDOWN || event.type == SDL_FINGERDOWN;
        hand(stage, event);
    }
    _screen->point(stage.cursor());
    _screen->typeInto(stage.entry(), isPressed);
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
            _screen->finishWord(stage);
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
            if (_screen->finger == event.tfinger.fingerId) stage.pointerMove(finger(event.tfinger), true);
            break;
        case SDL_FINGERDOWN: {
            constexpr Uint32 TAP = 300;  // two thumbs that tap in turn; a hand that rests on the screen means nothing
            const Uint32 before = std::exchange(_screen->fingerDown, SDL_GetTicks());
            if (_screen->finger && _screen->fingerDown - before < TAP) stage.pointerUp(stage.pointer(), true);
            _screen->finger = event.tfinger.fingerId;
            _screen->finishWord(stage);
            stage.pointerDown(finger(event.tfinger), true);
            break;
        }
        case SDL_FINGERUP:
            if (_screen->finger != event.tfinger.fingerId) break;
            _screen->finger.reset();
            stage.pointerUp(finger(event.tfinger), true);
            break;
        case SDL_KEYDOWN:
            if (!(event.key.keysym.scancode >= SDL_SCANCODE_LCTRL && event.key.keysym.scancode <= SDL_SCANCODE_RGUI))
                _screen->finishWord(stage);
            [[fallthrough]];
        case SDL_KEYUP:
            handKey(stage, event.key);
            break;
        case SDL_TEXTINPUT:
            if (std::exchange(_screen->toldAgain, "") != event.text.text) stage.typed(event.text.text);
            break;
        case SDL_TEXTEDITING:
            if (*event.edit.text) _screen->toldAgain.clear();
            if (TextField* field = stage.entry()) field->composing(event.edit.text);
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
        stage.drawOn(*_screen->canvas);
    } else {
        stage.drawOn(_screen->surface->canvas());
        const Pixels& pixels = _screen->surface->pixels();
        SDL_UpdateTexture(_screen->shown, nullptr, pixels.argb.data(), pixels.width * 4);
        SDL_RenderCopy(_screen->renderer, _screen->shown, nullptr, nullptr);
    }
    SDL_RenderPresent(_screen->renderer);
}
