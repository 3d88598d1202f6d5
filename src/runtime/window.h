#pragma once
#include <memory>
#include <string>

class Stage;
union SDL_Event;

// The client's window: full screen, or a plain one of a given size. Hands the stage its input and shows it.
class Window {
public:
    struct Options {
        int width = 0, height = 0;  // 0: full screen
    };
    Window(const std::string& title, Options);
    ~Window();

    int width() const;  // in screen pixels
    int height() const;
    bool input(Stage&);  // false: the player closed it
    void show(const Stage&);

private:
    void hand(Stage&, const SDL_Event&) const;
    struct Screen;
    std::unique_ptr<Screen> _screen;
};
