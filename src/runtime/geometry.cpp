/*
 * Builds, chains and inverts the matrices that place things, and carries boxes through them.
 */
#include "runtime/geometry.h"

#include <numbers>

Matrix Matrix::placed(Point at, double scaleX, double scaleY, double degrees) {
    if (degrees == 0) return {scaleX, 0, 0, scaleY, at.x, at.y};
    const double angle = degrees * std::numbers::pi / 180, cosine = std::cos(angle), sine = std::sin(angle);
    return {cosine * scaleX, sine * scaleX, -sine * scaleY, cosine * scaleY, at.x, at.y};
}

Matrix Matrix::then(const Matrix& o) const {
    // The outer matrix also acts on this one's shift: a tx of 3 under an outer scale of 2 becomes
    // 6.
    return {o.a * a + o.c * b, o.b * a + o.d * b,          o.a * c + o.c * d,
            o.b * c + o.d * d, o.a * tx + o.c * ty + o.tx, o.b * tx + o.d * ty + o.ty};
}

Matrix Matrix::inverse() const {
    const double size = a * d - b * c;
    // A scale of 0 can't be undone. Every point goes to (1e9, 1e9) instead of being divided by
    // zero.
    if (size == 0) return {0, 0, 0, 0, 1e9, 1e9};
    return {d / size, -b / size, -c / size, a / size, (c * ty - d * tx) / size, (b * tx - a * ty) / size};
}

Box Matrix::operator()(const Box& box) const {
    // After a turn any corner may be outermost: a 2 by 2 box turned by 45 degrees is about 2.83
    // wide.
    const Point corners[] = {(*this)(Point{box.x, box.y}), (*this)(Point{box.right(), box.y}),
                             (*this)(Point{box.x, box.bottom()}), (*this)(Point{box.right(), box.bottom()})};
    double left = corners[0].x, right = left, top = corners[0].y, bottom = top;
    for (const Point& p : corners) {
        left = std::min(left, p.x);
        right = std::max(right, p.x);
        top = std::min(top, p.y);
        bottom = std::max(bottom, p.y);
    }
    return {left, top, right - left, bottom - top};
}
