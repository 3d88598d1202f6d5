/*
 * Draws a picture as three by three parts, so that its corners keep their size while the edges and
 * the middle stretch. along() works out the cutting lines for one axis, in the picture and on
 * screen, and draw() pairs the two axes into nine boxes.
 */
#include "com/zolt/views/component/bitmapScale9Grid.h"

#include "runtime/canvas.h"

namespace {

struct Lines {
    std::array<double, 4> source, target;
};

// Both ends keep their size, unless there is no room for them.
Lines along(double first, double second, double size, double shownSize) {
    const double ends = first + (size - second), room = ends > shownSize ? shownSize / ends : 1;
    return {{0, first, second, size}, {0, first * room, shownSize - (size - second) * room, shownSize}};
}

}  // namespace

BitmapScale9Grid::BitmapScale9Grid(Ref<Picture> picture, int top, int left, int bottom, int right)
    : _picture(std::move(picture)), _top(top), _left(left), _bottom(bottom), _right(right) {
    if (_picture) {
        _width = _picture->width();
        _height = _picture->height();
    }
}

void BitmapScale9Grid::draw(Canvas& canvas) const {
    if (!_picture) return;
    const auto x = along(_left, _right, _picture->width(), _width),
               y = along(_top, _bottom, _picture->height(), _height);
    for (size_t row = 0; row < 3; ++row)
        for (size_t column = 0; column < 3; ++column) {
            const auto part = [&](const auto& xs, const auto& ys) {
                return Box{xs[column], ys[row], xs[column + 1] - xs[column], ys[row + 1] - ys[row]};
            };
            const Box source = part(x.source, y.source), target = part(x.target, y.target);
            // A line on the picture's edge, or ends that fill the whole target, leave parts
            // without area, which are skipped.
            if (!source.empty() && !target.empty()) canvas.picture(*_picture, source, target);
        }
}
