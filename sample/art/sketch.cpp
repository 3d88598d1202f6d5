/*
 * Draws with cairo and pango into an image in memory and hands it out as pixels. The shape methods
 * add to cairo's current path, and the painting methods then use that path up unless told to keep
 * it, so a shape must come before its paint. Most methods return the sketch, so that calls can be
 * chained. Between at and back, coordinates and line widths follow the moved, turned and scaled
 * axes. encodeJpeg stands apart and packs finished pixels with libjpeg.
 */
#include "sketch.h"

#include <pango/pangocairo.h>

#include <cmath>
#include <cstdio>
#include <cstring>
#include <numbers>

#include <jpeglib.h>

// Sizes are rounded up, so 10.2 gives 11 pixels and the last part is not cut off. The surface is
// declared before the context in the class and so exists when the context is made from it.
Sketch::Sketch(double width, double height)
    : width(width),
      height(height),
      _surface(cairo_image_surface_create(CAIRO_FORMAT_ARGB32, int(std::ceil(width)), int(std::ceil(height)))),
      _c(cairo_create(_surface)) {
    cairo_set_line_join(_c, CAIRO_LINE_JOIN_ROUND);
    cairo_set_line_cap(_c, CAIRO_LINE_CAP_ROUND);
}
Sketch::~Sketch() {
    cairo_destroy(_c);
    cairo_surface_destroy(_surface);
}

Sketch& Sketch::box(double x, double y, double w, double h, double radius) {
    // The radius is held to half the shorter side, or the corner arcs would overlap: 20 by 10 with
    // radius 8 gets 5. Here `right` is a right angle, not a side.
    const double r = std::min({radius, w / 2, h / 2}), right = std::numbers::pi / 2;
    if (r <= 0) {
        cairo_rectangle(_c, x, y, w, h);
        return *this;
    }
    // Without a new sub-path, cairo_arc would join its start to the last point of an earlier shape
    // with a straight line.
    cairo_new_sub_path(_c);
    cairo_arc(_c, x + w - r, y + r, r, -right, 0);
    cairo_arc(_c, x + w - r, y + h - r, r, 0, right);
    cairo_arc(_c, x + r, y + h - r, r, right, 2 * right);
    cairo_arc(_c, x + r, y + r, r, 2 * right, 3 * right);
    cairo_close_path(_c);
    return *this;
}
Sketch& Sketch::oval(double x, double y, double radiusX, double radiusY) {
    // A scale of zero would put the cairo context into an error state, after which nothing more is
    // drawn.
    if (radiusX <= 0 || radiusY <= 0) return *this;
    cairo_save(_c);
    cairo_translate(_c, x, y);
    cairo_scale(_c, radiusX, radiusY);
    cairo_new_sub_path(_c);
    cairo_arc(_c, 0, 0, 1, 0, 2 * std::numbers::pi);
    cairo_close_path(_c);
    // The path outlives the restore but the scale does not, so an outline drawn later is equally
    // thick all round.
    cairo_restore(_c);
    return *this;
}
Sketch& Sketch::line(const std::vector<Point>& points) {
    cairo_new_sub_path(_c);
    // After the new sub-path there is no current point, so the first cairo_line_to only moves
    // there. An empty list adds nothing.
    for (const Point p : points) cairo_line_to(_c, p.x, p.y);
    return *this;
}
// Needs at least one point. Each control point lies a sixth of the way along the line between its
// point's neighbours, so the curve passes through the points without corners. For (0,0), (6,0),
// (12,6) the first piece has controls (1,0) and (4,-1). At both ends the end point stands in for
// the missing neighbour.
Sketch& Sketch::curve(const std::vector<Point>& p) {
    cairo_move_to(_c, p[0].x, p[0].y);
    for (size_t i = 0; i + 1 < p.size(); ++i) {
        const Point before = p[i ? i - 1 : 0], from = p[i], to = p[i + 1], after = p[std::min(i + 2, p.size() - 1)];
        cairo_curve_to(_c, from.x + (to.x - before.x) / 6, from.y + (to.y - before.y) / 6,
                       to.x - (after.x - from.x) / 6, to.y - (after.y - from.y) / 6, to.x, to.y);
    }
    return *this;
}
Sketch& Sketch::shape(const std::vector<Point>& points) {
    line(points);
    cairo_close_path(_c);
    return *this;
}
Sketch& Sketch::blob(const std::vector<Point>& p) {
    const size_t n = p.size();
    cairo_move_to(_c, p[0].x, p[0].y);
    for (size_t i = 0; i < n; ++i) {
        // The same curve as in `curve`, but neighbours wrap round: of four points, the first has
        // p[3] before it and p[2] after its next. Needs at least one point.
        const Point before = p[(i + n - 1) % n], from = p[i], to = p[(i + 1) % n], after = p[(i + 2) % n];
        cairo_curve_to(_c, from.x + (to.x - before.x) / 6, from.y + (to.y - before.y) / 6,
                       to.x - (after.x - from.x) / 6, to.y - (after.y - from.y) / 6, to.x, to.y);
    }
    cairo_close_path(_c);
    return *this;
}
Sketch& Sketch::star(double x, double y, double radius, int points, double inner) {
    std::vector<Point> all;
    for (int i = 0; i < 2 * points; ++i) {
        // Starts straight up, since y grows downwards, and goes between outer and inner corners in
        // turn. Five points make ten corners, 36 degrees apart.
        const double angle = std::numbers::pi * (i / double(points) - 0.5), r = i % 2 ? radius * inner : radius;
        all.push_back({x + r * std::cos(angle), y + r * std::sin(angle)});
    }
    return shape(all);
}

Sketch& Sketch::fill(Colour c, bool keep) {
    cairo_set_source_rgba(_c, c.r, c.g, c.b, c.a);
    if (keep)
        cairo_fill_preserve(_c);
    else
        cairo_fill(_c);
    return *this;
}
Sketch& Sketch::fillDown(Colour top, Colour bottom, bool keep) {
    double left = 0, up = 0, right = 0, down = 0;
    // Must be measured before painting, because cairo_fill clears the path.
    cairo_path_extents(_c, &left, &up, &right, &down);
    cairo_pattern_t* shade = cairo_pattern_create_linear(0, up, 0, down);
    cairo_pattern_add_color_stop_rgba(shade, 0, top.r, top.g, top.b, top.a);
    cairo_pattern_add_color_stop_rgba(shade, 1, bottom.r, bottom.g, bottom.b, bottom.a);
    cairo_set_source(_c, shade);
    // The context holds its own reference to the pattern, so ours can be given up before the fill.
    cairo_pattern_destroy(shade);
    if (keep)
        cairo_fill_preserve(_c);
    else
        cairo_fill(_c);
    return *this;
}
Sketch& Sketch::glow(double x, double y, double radius, Colour c) {
    cairo_pattern_t* light = cairo_pattern_create_radial(x, y, 0, x, y, radius);
    cairo_pattern_add_color_stop_rgba(light, 0, c.r, c.g, c.b, c.a);
    // Fades to the same colour at alpha 0, so the light ends without a visible rim.
    cairo_pattern_add_color_stop_rgba(light, 1, c.r, c.g, c.b, 0);
    cairo_set_source(_c, light);
    cairo_pattern_destroy(light);
    // Adds a circle to the current path, so a path kept from before would be filled with this
    // light as well.
    cairo_arc(_c, x, y, radius, 0, 2 * std::numbers::pi);
    cairo_fill(_c);
    return *this;
}
Sketch& Sketch::draw(Colour c, double thickness, bool keep) {
    cairo_set_source_rgba(_c, c.r, c.g, c.b, c.a);
    // Cairo applies the current scale to the width when it strokes: 1.4 inside at(..., 2) becomes
    // 2.8 pixels.
    cairo_set_line_width(_c, thickness);
    if (keep)
        cairo_stroke_preserve(_c);
    else
        cairo_stroke(_c);
    return *this;
}
Sketch& Sketch::solid(Colour c, Colour outline, double thickness) {
    // The fill keeps the path for the outline, which comes last to lie on top and then clears the
    // path.
    return fillDown(c.lighter(0.18), c.darker(0.2), true).draw(outline, thickness);
}

Sketch& Sketch::word(std::string_view text, double x, double y, double size, Colour c, Colour outline, double room) {
    PangoLayout* layout = pango_cairo_create_layout(_c);
    PangoFontDescription* font = pango_font_description_from_string("Tahoma, Noto Sans, Noto Sans CJK SC Bold");
    // An absolute size is in pixels and not in points, so it doesn't depend on the screen's
    // resolution.
    pango_font_description_set_absolute_size(font, size * PANGO_SCALE);
    pango_layout_set_font_description(layout, font);
    pango_layout_set_text(layout, text.data(), int(text.size()));
    PangoRectangle ink, area;
    pango_layout_get_pixel_extents(layout, &ink, &area);
    // With room 50, a text 200 wide gets scale 0.25 across but 0.5 in height. Room 0 sets no
    // limit.
    const double scale = room > 0 && area.width > room ? room / area.width : 1;
    cairo_save(_c);
    cairo_translate(_c, x, y);
    cairo_scale(_c, scale, std::sqrt(scale));  // narrow letters read better than small ones
    // Moves back by half the text's size, so that its middle falls on (x, y).
    cairo_move_to(_c, -area.width / 2.0, -area.height / 2.0);
    pango_cairo_layout_path(_c, layout);
    cairo_restore(_c);
    if (outline.a > 0) draw(outline, std::max(2.2, size / 6), true);
    fill(c);
    pango_font_description_free(font);
    g_object_unref(layout);
    return *this;
}

// Turns and scales around (x, y), clockwise for positive degrees. Pairs may be nested, and each
// needs its own back.
void Sketch::at(double x, double y, double scale, double degrees) {
    cairo_save(_c);
    cairo_translate(_c, x, y);
    cairo_rotate(_c, degrees * std::numbers::pi / 180);
    cairo_scale(_c, scale, scale);
}
void Sketch::back() { cairo_restore(_c); }

Pixels Sketch::pixels() const {
    // Cairo may still hold drawing back, so it must be flushed before its memory is read.
    cairo_surface_flush(_surface);
    Pixels out(cairo_image_surface_get_width(_surface), cairo_image_surface_get_height(_surface));
    const auto* from = cairo_image_surface_get_data(_surface);
    const auto stride = size_t(cairo_image_surface_get_stride(_surface));
    // Copied row by row, as cairo's stride may be longer than the row's pixels.
    for (int y = 0; y < out.height; ++y) std::memcpy(&out.at(0, y), from + size_t(y) * stride, size_t(out.width) * 4);
    return out;
}

std::vector<uint8_t> encodeJpeg(const Pixels& pixels) {
    jpeg_compress_struct jpeg{};
    jpeg_error_mgr error;
    jpeg.err = jpeg_std_error(&error);
    jpeg_create_compress(&jpeg);
    unsigned char* file = nullptr;
    unsigned long size = 0;
    // Given a null buffer, libjpeg allocates one itself and lets it grow. It is ours to free
    // afterwards.
    jpeg_mem_dest(&jpeg, &file, &size);
    jpeg.image_width = JDIMENSION(pixels.width);
    jpeg.image_height = JDIMENSION(pixels.height);
    jpeg.input_components = 3;
    jpeg.in_color_space = JCS_RGB;
    // Reads the input colour space, so that must be set before. The quality comes after, or the
    // defaults would replace it.
    jpeg_set_defaults(&jpeg);
    jpeg_set_quality(&jpeg, 85, TRUE);
    jpeg_start_compress(&jpeg, TRUE);
    std::vector<uint8_t> row(size_t(pixels.width) * 3);
    for (int y = 0; y < pixels.height; ++y) {
        // Takes red from bits 16 to 23, then green, then blue. Alpha is dropped, and since colours
        // are multiplied by it, clear places come out black.
        for (int x = 0; x < pixels.width; ++x)
            for (size_t part = 0; part < 3; ++part)
                row[size_t(x) * 3 + part] = uint8_t(pixels.at(x, y) >> (16 - 8 * part));
        uint8_t* line = row.data();
        jpeg_write_scanlines(&jpeg, &line, 1);
    }
    // Writes out the last bytes and sets `file` and `size`, which can't be relied on before this.
    jpeg_finish_compress(&jpeg);
    jpeg_destroy_compress(&jpeg);
    std::vector<uint8_t> out(file, file + size);
    std::free(file);
    return out;
}
