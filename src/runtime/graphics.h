#pragma once
#include <cstdint>
#include <optional>
#include <variant>
#include <vector>

#include "runtime/geometry.h"
#include "runtime/picture.h"

class Canvas;

// Vector drawing: lines and filled shapes, kept as a picture until they change. A fill that is fully transparent still
// takes the pointer.
class Graphics {
public:
    Graphics() = default;
    Graphics(const Graphics&) = delete;  // its picture draws it again
    Graphics& operator=(const Graphics&) = delete;

    struct Stop {
        uint32_t rgb = 0;
        double alpha = 1;
        double at = 0;  // 0 to 1 along the way
    };

    void clear();
    void line(double thickness, uint32_t rgb = 0, double alpha = 1);  // for what follows; 0: no line
    void beginFill(uint32_t rgb, double alpha = 1);
    void beginGradient(std::vector<Stop> stops, Point from, Point to);
    void endFill();
    void moveTo(Point);
    void lineTo(Point);
    void curveTo(Point control, Point to);
    void rect(const Box&);
    void roundRect(const Box&, double radius);
    void ellipse(const Box&);
    void circle(Point centre, double radius) {
        ellipse({centre.x - radius, centre.y - radius, 2 * radius, 2 * radius});
    }
    void polygon(const std::vector<Point>&);

    bool empty() const { return _paths.empty(); }
    const Box& bounds() const { return _bounds; }
    bool hits(Point) const;
    void draw(Canvas&) const;

private:
    enum class Step { Move, Line, Curve, Close };
    struct Node {
        Step step;
        Point at, control{};
    };
    struct Fill {
        std::vector<Stop> stops;  // one: a plain colour
        Point from{}, to{};
    };
    struct Stroke {
        double thickness = 0;
        uint32_t rgb = 0;
        double alpha = 1;
    };
    struct Path {
        std::vector<Node> nodes;
        std::optional<Fill> fill;
        Stroke stroke;
        std::optional<Box> plain;  // an unlined box in one colour needs no picture
    };
    Path& open();
    void add(Node);
    void shape(std::vector<Node>);
    void cover(const Box&);
    void trace(void* cairo, const Path&) const;
    void paint(void* cairo, const Path&) const;
    Box pictured() const { return _bounds.grown(1); }
    Pixels drawn(int width, int height, double detail) const;

    std::vector<Path> _paths;
    std::optional<Fill> _fill;
    Stroke _stroke;
    bool _continues = false;
    Box _bounds;
    mutable Ref<Picture> _picture;
    mutable double _detail = 0;
};
