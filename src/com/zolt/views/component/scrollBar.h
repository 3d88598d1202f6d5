#pragma once
#include <limits>

#include "ui/component/button.h"

struct ScrollBarLook {  // names of pictures
    std::string_view up = "button_scrollUpBtn", down = "button_scrollDownBtn", bar = "button_scrollBar";
    std::string_view track{};  // "": a dark groove
};

// A vertical scroll bar. Its position is the way that the bar has gone, in pixels; whoever listens maps it onto a
// content.
class ScrollBar : public Container {
public:
    explicit ScrollBar(const ScrollBarLook& = {});

    static constexpr std::string_view SCROLL = "scroll";  // sent each time the position is set, with it as a double

    using Container::height;
    void height(double) override;  // lays it out
    double scrollPosition() const { return _scrollPosition; }
    void scrollPosition(double);
    double maxScrollPosition() const { return _maxBarY - _minBarY; }
    double delta = 20;                                      // the way of one click on an arrow ...
    double page = std::numeric_limits<double>::infinity();  // ... but never more: nothing between is passed over

    const Ref<Button> upBtn, downBtn, bar;

private:
    void drag();

    const Ref<DisplayObject> _track;
    double _minBarY = 14, _maxBarY = 73, _scrollPosition = 0;
    Life _dragging;
};
