#include "runtime/window.h"

#include <SDL.h>

#include <map>
#include <stdexcept>

#include "runtime/keys.h"
#include "runtime/sdlCanvas.h"
#include "runtime/stage.h"
#include "runtime/surface.h"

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

}  // namespace

struct Window::Screen {
    SDL_Window* window = nullptr;
    SDL_Renderer* renderer = nullptr;
    std::unique_ptr<Canvas> canvas;    // on graphics hardware
    std::unique_ptr<Surface> surface;  // without it: drawn in memory, shown as one picture
    SDL_Texture* shown = nullptr;
    std::map<Cursor, SDL_Cursor*> cursors;
    Cursor cursor = Cursor::Arrow;

    ~Screen() {
        canvas.reset();
        for (const auto& [kind, cursor] : cursors) SDL_FreeCursor(cursor);
        if (renderer) SDL_DestroyRenderer(renderer);
        if (window) SDL_DestroyWindow(window);
        SDL_QuitSubSystem(SDL_INIT_VIDEO);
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
    const Uint32 flags = SDL_WINDOW_ALLOW_HIGHDPI | (options.width ? 0 : SDL_WINDOW_FULLSCREEN_DESKTOP);
    _screen->window = SDL_CreateWindow(title.c_str(), SDL_WINDOWPOS_CENTERED, SDL_WINDOWPOS_CENTERED, options.width,
                                       options.height, flags);
    if (!_screen->window) throw std::runtime_error(SDL_GetError());
    _screen->renderer = SDL_CreateRenderer(_screen->window, -1, SDL_RENDERER_ACCELERATED);
    if (_screen->renderer)
        _screen->canvas = canvasOn(_screen->renderer);
    else
        _screen->renderer = SDL_CreateRenderer(_screen->window, -1, SDL_RENDERER_SOFTWARE);
    if (!_screen->renderer) throw std::runtime_error(SDL_GetError());
    if (!_screen->canvas) {
        _screen->surface = std::make_unique<Surface>(width(), height());
        _screen->shown = SDL_CreateTexture(_screen->renderer, SDL_PIXELFORMAT_RGB888, SDL_TEXTUREACCESS_STREAMING,
                                           width(), height());
    }
    _screen->cursors = {{Cursor::Arrow, SDL_CreateSystemCursor(SDL_SYSTEM_CURSOR_ARROW)},
                        {Cursor::Hand, SDL_CreateSystemCursor(SDL_SYSTEM_CURSOR_HAND)},
                        {Cursor::Text, SDL_CreateSystemCursor(SDL_SYSTEM_CURSOR_IBEAM)}};
    SDL_StartTextInput();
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
    const auto finger = [&](const SDL_TouchFingerEvent& touch) {
        return Point{touch.x * double(width()), touch.y * double(height())};
    };
    for (SDL_Event event; SDL_PollEvent(&event);) {
        const bool control = SDL_GetModState() & KMOD_CTRL, shift = SDL_GetModState() & KMOD_SHIFT;
        switch (event.type) {
            case SDL_QUIT:
                return false;
            case SDL_MOUSEMOTION:
                stage.pointerMove(_screen->pixels(event.motion.x, event.motion.y));
                break;
            case SDL_MOUSEBUTTONDOWN:
                if (event.button.button != SDL_BUTTON_LEFT) break;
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
                stage.pointerMove(finger(event.tfinger), true);
                break;
            case SDL_FINGERDOWN:
                stage.pointerDown(finger(event.tfinger), true);
                break;
            case SDL_FINGERUP:
                stage.pointerUp(finger(event.tfinger), true);
                break;
            case SDL_KEYDOWN:
                stage.keyDown(codeOf(event.key.keysym.sym), control, shift);
                break;
            case SDL_KEYUP:
                stage.keyUp(codeOf(event.key.keysym.sym), control, shift);
                break;
            case SDL_TEXTINPUT:
                stage.typed(event.text.text);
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
    _screen->point(stage.cursor());
    return true;
}

void Window::show(const Stage& stage) {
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
