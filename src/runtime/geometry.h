#pragma once
#include <algorithm>
#include <cmath>

#include "base/point.h"

struct Box {
    double x = 0, y = 0, width = 0, height = 0;

    double right() const { return x + width; }
    double bottom() const { return y + height; }
    Point centre() const { return {x + width / 2, y + height / 2}; }
    bool empty() const { return width <= 0 || height <= 0; }
    bool contains(Point p) const { return p.x >= x && p.y >= y && p.x < right() && p.y < bottom(); }
    bool touches(const Box& other) const {
        return !empty() && !other.empty() && x < other.right() && other.x < right() && y < other.bottom() &&
               other.y < bottom();
    }
    Box common(const Box& other) const {
        const double left = std::max(x, other.x), top = std::max(y, other.y);
        return {left, top, std::max(0.0, std::min(right(), other.right()) - left),
                std::max(0.0, std::min(bottom(), other.bottom()) - top)};
    }
    Box united(const Box& other) const {
        if (other.empty()) return *this;
        if (empty()) return other;
        const double left = std::min(x, other.x), top = std::min(y, other.y);
        return {left, top, std::max(right(), other.right()) - left, std::max(bottom(), other.bottom()) - top};
    }
    Box grown(double by) const { return {x - by, y - by, width + 2 * by, height + 2 * by}; }
    friend bool operator==(const Box&, const Box&) = default;
};

// x' = a x + c y + tx, y' = b x + d y + ty
struct Matrix {
    double a = 1, b = 0, c = 0, d = 1, tx = 0, ty = 0;

    static Matrix placed(Point at, double scaleX, double scaleY, double degrees);
    Matrix then(const Matrix& outer) const;  // this one first, the outer one after it
    Matrix inverse() const;                  // of a flattened one: the matrix that sends all far away
    Point operator()(Point p) const { return {a * p.x + c * p.y + tx, b * p.x + d * p.y + ty}; }
    Box operator()(const Box&) const;  // the upright box around the turned one
    bool upright() const { return b == 0 && c == 0; }
    friend bool operator==(const Matrix&, const Matrix&) = default;
};

// A turn that reads back between -180 and 180.
class Degrees {
public:
    Degrees(double value = 0) : _value(std::remainder(value, 360)) {}
    operator double() const { return _value; }
    Degrees& operator+=(double by) { return *this = Degrees(_value + by); }
    Degrees& operator-=(double by) { return *this = Degrees(_value - by); }

private:
    double _value;
};
