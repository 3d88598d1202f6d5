#pragma once
#include <cairo.h>

#include <cstdint>
#include <string_view>
#include <vector>

#include "runtime/picture.h"

// One small palette for everything, so that the sample looks like one game.
struct Colour {
    double r = 0, g = 0, b = 0, a = 1;

    static constexpr Colour of(uint32_t rgb, double alpha = 1) {
        return {(rgb >> 16 & 255) / 255.0, (rgb >> 8 & 255) / 255.0, (rgb & 255) / 255.0, alpha};
    }
    constexpr Colour mixed(Colour with, double part) const {
        return {r + (with.r - r) * part, g + (with.g - g) * part, b + (with.b - b) * part, a + (with.a - a) * part};
    }
    constexpr Colour lighter(double part) const { return mixed({1, 0.97, 0.88, a}, part); }
    constexpr Colour darker(double part) const { return mixed({0.10, 0.07, 0.06, a}, part); }
    constexpr Colour faded(double alpha) const { return {r, g, b, alpha}; }
};
constexpr Colour INK = Colour::of(0x2A211C), WOOD = Colour::of(0x4A372B), WOOD_LIGHT = Colour::of(0x6B5140),
                 PARCHMENT = Colour::of(0xEBDDBC), LACQUER = Colour::of(0x9C2F27), JADE = Colour::of(0x4C8467),
                 GOLD = Colour::of(0xC8A04C), SLATE = Colour::of(0x52707F), MOSS = Colour::of(0x7E8F52),
                 EARTH = Colour::of(0xC3A36F), SKIN = Colour::of(0xE3B98F), PLUM = Colour::of(0x75506F),
                 WHITE = Colour::of(0xFFF8E6), ORANGE = Colour::of(0xD07A34);
// These tell like things apart.
constexpr Colour HUES[] = {LACQUER, JADE,   SLATE.lighter(0.1), GOLD.lighter(0.1),
                           PLUM,    ORANGE, WHITE.darker(0.1),  INK.lighter(0.2)};

// The same choices for the same name, in every run.
class Whim {
public:
    explicit Whim(std::string_view name) {
        for (const char c : name) _state = (_state ^ uint8_t(c)) * 1099511628211u;
    }
    uint32_t below(uint32_t limit) {
        _state = _state * 6364136223846793005u + 1442695040888963407u;
        return uint32_t(_state >> 33) % limit;
    }
    double between(double low, double high) { return low + (high - low) * below(10001) / 10000; }

private:
    uint64_t _state = 14695981039346656037u;
};

// A picture being drawn. Paths are laid and then filled or drawn along.
class Sketch {
public:
    Sketch(double width, double height);
    ~Sketch();
    Sketch(const Sketch&) = delete;
    Sketch& operator=(const Sketch&) = delete;
    const double width, height;

    Sketch& box(double x, double y, double w, double h, double radius = 0);
    Sketch& oval(double x, double y, double radiusX, double radiusY);
    Sketch& circle(double x, double y, double radius) { return oval(x, y, radius, radius); }
    Sketch& shape(const std::vector<Point>&);  // closed, with straight sides
    Sketch& blob(const std::vector<Point>&);   // closed, softly rounded through the points
    Sketch& line(const std::vector<Point>&);   // open
    Sketch& curve(const std::vector<Point>&);  // open and soft
    Sketch& star(double x, double y, double radius, int points, double inner = 0.45);

    Sketch& fill(Colour, bool keep = false);
    Sketch& fillDown(Colour top, Colour bottom, bool keep = false);  // shaded over the path's height
    Sketch& glow(double x, double y, double radius, Colour);         // a soft light of its own, no path needed
    Sketch& draw(Colour, double thickness = 1, bool keep = false);
    Sketch& solid(Colour, Colour outline = INK, double thickness = 1.4);  // shaded, with an outline

    // In the middle of a place, made smaller when it would be wider than `room`.
    Sketch& word(std::string_view, double x, double y, double size, Colour, Colour outline = INK, double room = 0);

    void at(double x, double y, double scale = 1, double degrees = 0);  // what follows is drawn around there,
    void back();                                                        // until this

    Pixels pixels() const;

private:
    cairo_surface_t* _surface;
    cairo_t* _c;
};

std::vector<uint8_t> encodeJpeg(const Pixels&);
