/*
 * A pair of coordinates with sum, difference and exact comparison, and the straight distance
 * between two such pairs.
 */
#pragma once
#include <cmath>

struct Point {
    double x = 0, y = 0;
    friend Point operator+(Point a, Point b) { return {a.x + b.x, a.y + b.y}; }
    friend Point operator-(Point a, Point b) { return {a.x - b.x, a.y - b.y}; }
    friend bool operator==(const Point&, const Point&) = default;
};
inline double distance(Point a, Point b) { return std::hypot(a.x - b.x, a.y - b.y); }
