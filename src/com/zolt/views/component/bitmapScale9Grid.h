#pragma once
#include "runtime/display.h"

// A picture stretched to any size with sharp corners. The lines are those of the picture's own pixels.
class BitmapScale9Grid : public DisplayObject {
public:
    BitmapScale9Grid(Ref<Picture>, int top, int left, int bottom, int right);

    using DisplayObject::height;
    using DisplayObject::width;
    void width(double value) override { _width = value; }
    void height(double value) override { _height = value; }
    Box content() const override { return {0, 0, _width, _height}; }

protected:
    void draw(Canvas&) const override;

private:
    Ref<Picture> _picture;
    int _top, _left, _bottom, _right;
    double _width = 0, _height = 0;
};
