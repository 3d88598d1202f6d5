#pragma once
#include <functional>
#include <memory>
#include <string_view>
#include <vector>

#include "runtime/display.h"

struct ButtonPictures {
    Ref<Picture> up{}, over{}, down{}, disable{};  // without one of the others the first is lit, dimmed or greyed

    // From the resource dictionary: NAME or NAME_up, and NAME_over, NAME_down and NAME_disable where there are such.
    static ButtonPictures named(std::string_view name, std::string_view firstEnding = "_up");
};

class Button : public Container {
public:
    using Handler = std::function<void(Button&)>;
    explicit Button(ButtonPictures, Handler click = {});

    bool enable() const { return _enable && _off.expired(); }
    void enable(bool);
    // Disabled for as long as anybody holds what this returns; what enable() was told meanwhile counts from then on.
    std::shared_ptr<void> off();
    uint32_t id = 0;  // for handlers that serve several buttons
    Handler clickCallback;
    Handler onOverHandler, onOutHandler;  // told of a disabled button too
    Handler onDownHandler;

    void resetBgBitmapData(const ButtonPictures&);  // those that are given
    void setIcon(const Ref<Picture>&);              // over the middle
    void setIcon(const Ref<Picture>&, Point at);
    void setIcon2(std::string_view symbol, Point moved = {});  // over the middle and moved from there; "" shows none
    void label(std::string_view);  // letters over the middle; the button widens to hold them

    static inline std::function<void()> clickSound;  // what a click sounds like, at most once in 200 ms for all buttons

protected:
    // What the pointer does to it; a tab answers differently while it is selected.
    virtual void click();
    virtual void over();
    virtual void out();
    virtual void down();
    virtual void up();

    ButtonPictures _pictures;
    const Ref<Bitmap> _bg = make<Bitmap>();
    Ref<Bitmap> _icon;

private:
    void showEnabled();

    bool _enable = true;
    std::weak_ptr<void> _off;
    Weak<DisplayObject> _label;
};

// One lock for buttons that belong together, also for those that are made while it is closed: a window holds it for the
// cells of a list.
class ButtonLock {
public:
    void add(Button&);
    std::shared_ptr<void> off();

private:
    using Held = std::vector<std::shared_ptr<void>>;
    std::vector<Weak<Button>> _buttons;
    std::weak_ptr<Held> _held;
};
