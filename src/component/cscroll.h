#pragma once
#include "component/cbutton.h"

// A vertical scroll bar that moves its target by itself. The target tells of new content with "updateComplete".
class Cscroll final : public Container {
public:
    static constexpr std::string_view UPDATE_COMPLETE = "updateComplete";
    static constexpr std::string_view SCROLL = "scroll";  // whenever the thumb is placed, with the position as a double

    explicit Cscroll(std::string_view skin = "res.vipScorllSkin", bool autoHide = false);

    double visiHeight = 0;  // of the target, that is seen at once
    DisplayObject* target() const { return _target.get(); }
    void target(DisplayObject*);
    using Container::height;
    void height(double) override;

    double scrollPosition() const;  // in pixels of the target
    void scrollPosition(double);
    void setMaxPoint();
    void destroy();

protected:
    void placed(Stage*) override;

private:
    void fit();
    void refit();
    void place(double thumbY);
    double hidden() const;  // of the target's height
    void hold(double step);
    void drag();

    Ref<Cbutton> _up, _down, _thumb;
    DisplayObject* _track = nullptr;
    const Ref<Clip> _skin;
    const bool _autoHide;
    double _height = 200, _share = 1, _top = 0, _lowest = 0;
    Weak<DisplayObject> _target;
    double _rest = 0;  // the target's own place
    Life _watching, _held;
};
