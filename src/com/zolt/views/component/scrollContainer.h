#pragma once
#include "com/zolt/views/component/scrollBar.h"

// A view of fixed size onto a taller content. Scrolls by its bar, the wheel, and by dragging the content itself.
// Without a bar, a thin mark at the edge tells that there is more.
class ScrollContainer : public Container {
public:
    ScrollContainer(double viewWidth, double viewHeight, Ref<ScrollBar> = {});

    // Items keep the place they were given. Call updateDisplayList() after a change.
    void addMyChild(const Ref<DisplayObject>& item) { _content->addChild(item); }
    void removeMyChild(const Ref<DisplayObject>& item) { _content->removeChild(item); }
    void removeAllChildren() { _content->removeChildren(); }
    void updateDisplayList();

    double scrollPosition() const { return _position; }  // in pixels of the content
    void scrollPosition(double);
    double maxScrollPosition() const;
    ScrollBar* vScrollBar() const { return _bar.get(); }

    using Container::height;
    using Container::width;
    void width(double) override;
    void height(double) override;

private:
    void layOut();
    void markPlace();
    void drag();

    const Ref<Container> _view = make<Container>(), _content = make<Container>();
    const Ref<Shape> _mark = make<Shape>();
    const Ref<ScrollBar> _bar;
    double _width, _height, _position = 0;
    Life _life, _dragging;
};
