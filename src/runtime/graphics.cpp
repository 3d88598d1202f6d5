/*
 * Records drawing calls as paths and turns them into pixels with cairo when they are first needed.
 * Each path takes a copy of the fill and line in force when it begins, so a change of style ends
 * the current path. Every added step widens the bounds, which hits() and draw() ask first, and
 * drops the cached picture. draw() fills plain boxes directly on the canvas; other drawings go
 * through a picture that is kept until the paths or the canvas's detail change.
 */
#include "runtime/graphics.h"

#include <cairo.h>

#include <numbers>

#include "runtime/canvas.h"

namespace {

// Cairo draws straight into the memory of pixels, so pixels is declared first and the surface is
// built on it. A copy would release the same cairo objects twice.
struct Sheet {
    Pixels pixels;
    cairo_surface_t* surface;
    cairo_t* cairo;
    Sheet(int width, int height)
        : pixels(width, height),
          surface(cairo_image_surface_create_for_data(reinterpret_cast<unsigned char*>(pixels.argb.data()),
                                                      CAIRO_FORMAT_ARGB32, width, height, width * 4)),
          cairo(cairo_create(surface)) {}
    Sheet(const Sheet&) = delete;
    ~Sheet() {
        cairo_destroy(cairo);
        cairo_surface_destroy(surface);
    }
};

// One colour channel from 0 to 1: for 0xFF8000, shift 16 gives 1, shift 8 gives 128 / 255 or about
// 0.5, and shift 0 gives 0.
double part(uint32_t rgb, int shift) { return (rgb >> shift & 255) / 255.0; }

}  // namespace

void Graphics::clear() {
    _paths.clear();
    _fill.reset();
    _stroke = {};
    _continues = false;
    _bounds = {};
    _picture = {};
}

void Graphics::line(double thickness, uint32_t rgb, double alpha) {
    _stroke = {thickness, rgb, alpha};
    _continues = false;
}
// A plain colour is a gradient with one stop. rect() and paint() know it by that count.
void Graphics::beginFill(uint32_t rgb, double alpha) { beginGradient({{rgb, alpha, 0}}, {}, {}); }
void Graphics::beginGradient(std::vector<Stop> stops, Point from, Point to) {
    _fill = Fill{std::move(stops), from, to};
    _continues = false;
}
void Graphics::endFill() {
    _fill.reset();
    _continues = false;
}

Graphics::Path& Graphics::open() {
    if (!_continues) _paths.push_back({{}, _fill, _stroke, {}});
    _continues = true;
    // The cached picture no longer shows all the paths once something is added.
    _picture = {};
    return _paths.back();
}
void Graphics::cover(const Box& box) {
    // Half of a line's thickness lies outside its outline.
    const Box wide = box.grown(_stroke.thickness / 2);
    _bounds = _paths.size() == 1 && _paths[0].nodes.empty() ? wide : _bounds.united(wide);
}
void Graphics::add(Node node) {
    Path& path = open();
    constexpr double POINT = 1e-6;  // a line has a place before it has a size
    // Without a line, a box of no size would be empty, and united() would leave it out.
    cover({node.at.x, node.at.y, POINT, POINT});
    if (node.step == Step::Curve) cover({node.control.x, node.control.y, POINT, POINT});
    // Cairo takes a line without a current point as a mere move, so the path gets a starting point
    // first.
    if (path.nodes.empty() && node.step != Step::Move) path.nodes.push_back({Step::Move, {}});
    path.nodes.push_back(node);
}
void Graphics::moveTo(Point at) { add({Step::Move, at}); }
void Graphics::lineTo(Point at) { add({Step::Line, at}); }
void Graphics::curveTo(Point control, Point to) { add({Step::Curve, to, control}); }

void Graphics::polygon(const std::vector<Point>& points) {
    if (points.empty()) return;
    // Cut off before and after, so the closed shape shares its path with no other lines.
    _continues = false;
    for (size_t i = 0; i < points.size(); ++i) add({i ? Step::Line : Step::Move, points[i]});
    _paths.back().nodes.push_back({Step::Close, points.front()});
    _continues = false;
}

void Graphics::rect(const Box& box) {
    polygon({{box.x, box.y}, {box.right(), box.y}, {box.right(), box.bottom()}, {box.x, box.bottom()}});
    // hits() and draw() use this box instead of the path. It is set only with a fill of one stop,
    // which draw() relies on when it reads stops[0].
    if (_fill && _fill->stops.size() == 1 && _stroke.thickness <= 0) _paths.back().plain = box;
}

void Graphics::roundRect(const Box& box, double radius) {
    // A box 10 wide and 40 high with a radius of 8 gets 5, or opposite corners would overlap.
    const double r = std::min({radius, box.width / 2, box.height / 2});
    _continues = false;
    moveTo({box.x + r, box.y});
    lineTo({box.right() - r, box.y});
    curveTo({box.right(), box.y}, {box.right(), box.y + r});
    lineTo({box.right(), box.bottom() - r});
    curveTo({box.right(), box.bottom()}, {box.right() - r, box.bottom()});
    lineTo({box.x + r, box.bottom()});
    curveTo({box.x, box.bottom()}, {box.x, box.bottom() - r});
    lineTo({box.x, box.y + r});
    curveTo({box.x, box.y}, {box.x + r, box.y});
    _paths.back().nodes.push_back({Step::Close, {}});
    _continues = false;
}

void Graphics::ellipse(const Box& box) {
    _continues = false;
    constexpr int ARCS = 8;  // a curve for each eighth: its control point lies where the tangents cross
    // For eighths, reach is 1 / cos(22.5 degrees), about 1.082: the control points lie that much
    // farther out than the curve.
    const double step = 2 * std::numbers::pi / ARCS, reach = 1 / std::cos(step / 2);
    const auto at = [&](double angle, double far) {
        return Point{box.centre().x + std::cos(angle) * far * box.width / 2,
                     box.centre().y + std::sin(angle) * far * box.height / 2};
    };
    moveTo(at(0, 1));
    for (int i = 0; i < ARCS; ++i) curveTo(at((i + .5) * step, reach), at((i + 1) * step, 1));
    _continues = false;
    // The control points have widened the bounds beyond the ellipse. Where it is the sole path,
    // its own box is known exactly.
    if (_paths.size() == 1) _bounds = box.grown(_stroke.thickness / 2);
}

void Graphics::trace(void* context, const Path& path) const {
    auto* cairo = static_cast<cairo_t*>(context);
    Point from;
    cairo_new_path(cairo);
    for (const Node& node : path.nodes) {
        const Point to = node.at, c = node.control;
        if (node.step == Step::Move) cairo_move_to(cairo, to.x, to.y);
        if (node.step == Step::Line) cairo_line_to(cairo, to.x, to.y);
        if (node.step == Step::Curve)
            cairo_curve_to(cairo, from.x + (c.x - from.x) * 2 / 3, from.y + (c.y - from.y) * 2 / 3,
                           to.x + (c.x - to.x) * 2 / 3, to.y + (c.y - to.y) * 2 / 3, to.x, to.y);
        if (node.step == Step::Close) cairo_close_path(cairo);
        from = to;
    }
}

bool Graphics::hits(Point p) const {
    if (!_bounds.contains(p)) return false;
    // Cairo's tests look at the path alone and not at the size of the surface, so one pixel will
    // do.
    static const Sheet scratch(1, 1);
    return std::any_of(_paths.begin(), _paths.end(), [&](const Path& path) {
        if (path.plain) return path.plain->contains(p);
        trace(scratch.cairo, path);
        if (path.fill && cairo_in_fill(scratch.cairo, p.x, p.y)) return true;
        cairo_set_line_width(scratch.cairo, path.stroke.thickness);
        return path.stroke.thickness > 0 && cairo_in_stroke(scratch.cairo, p.x, p.y);
    });
}

void Graphics::paint(void* context, const Path& path) const {
    auto* cairo = static_cast<cairo_t*>(context);
    trace(cairo, path);
    if (path.fill) {
        const Fill& fill = *path.fill;
        cairo_pattern_t* colours = cairo_pattern_create_linear(fill.from.x, fill.from.y, fill.to.x, fill.to.y);
        for (const Stop& stop : fill.stops)
            cairo_pattern_add_color_stop_rgba(colours, stop.at, part(stop.rgb, 16), part(stop.rgb, 8),
                                              part(stop.rgb, 0), stop.alpha);
        // One stop is set as a plain colour, since without a direction the gradient has no length
        // to run along.
        if (fill.stops.size() == 1)
            cairo_set_source_rgba(cairo, part(fill.stops[0].rgb, 16), part(fill.stops[0].rgb, 8),
                                  part(fill.stops[0].rgb, 0), fill.stops[0].alpha);
        else
            cairo_set_source(cairo, colours);
        // The path is kept for the line, which is painted after the fill and so lies on top.
        cairo_fill_preserve(cairo);
        cairo_pattern_destroy(colours);
    }
    if (path.stroke.thickness <= 0) return;
    cairo_set_source_rgba(cairo, part(path.stroke.rgb, 16), part(path.stroke.rgb, 8), part(path.stroke.rgb, 0),
                          path.stroke.alpha);
    cairo_set_line_width(cairo, path.stroke.thickness);
    cairo_stroke(cairo);
}

Pixels Graphics::drawn(int width, int height, double detail) const {
    Sheet sheet(width, height);
    const Box area = pictured();
    // Scaled first, so that the shift counts in units of the drawing: with a detail of 2 and
    // area.x at 10, x = 12 lands on pixel 4.
    cairo_scale(sheet.cairo, detail, detail);
    cairo_translate(sheet.cairo, -area.x, -area.y);
    for (const Path& path : _paths) paint(sheet.cairo, path);
    // Cairo may hold drawing back until it is told that the pixels will be read.
    cairo_surface_flush(sheet.surface);
    return std::move(sheet.pixels);
}

void Graphics::draw(Canvas& canvas) const {
    if (_paths.empty() || !canvas.sees(_bounds)) return;
    // Effects need a picture to work on, so even plain boxes take the longer way with them.
    if (canvas.look.effects.empty() &&
        std::all_of(_paths.begin(), _paths.end(), [](const Path& path) { return path.plain.has_value(); })) {
        for (const Path& path : _paths) canvas.fill(*path.plain, path.fill->stops[0].rgb, path.fill->stops[0].alpha);
        return;
    }
    const Box area = pictured();
    if (!(area.width > 0 && area.height > 0)) return;  // drawn with a negative size
    const double detail = canvas.detail;
    if (!_picture || _detail != detail) {
        constexpr double LARGEST = 8192;
        const int width = int(std::min(LARGEST, std::ceil(area.width * detail))),
                  height = int(std::min(LARGEST, std::ceil(area.height * detail)));
        // The function draws from this object, which must therefore stay in place while the
        // picture can call it.
        _picture = make<Picture>(width, height, [=, this] { return drawn(width, height, detail); });
        _detail = detail;
    }
    const Box all{0, 0, double(_picture->width()), double(_picture->height())};
    // The size shown comes from the whole pixels, not from the area, so rounding up doesn't
    // stretch: 10.3 at a detail of 2 makes 21 pixels, shown 10.5 wide.
    canvas.picture(*_picture, all, {area.x, area.y, all.width / detail, all.height / detail});
}
