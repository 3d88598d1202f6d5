/*
 * Breaks styled text into lines with Pango, places them by its own rules and draws them with
 * cairo. The constructor hands over the letters and the looks of the runs, then place() fills the
 * lines, the size and the ink, which the other methods read without changing them. Callers count
 * in characters, Pango and the runs in bytes, so indices pass through byteOf() and characterOf().
 * The letters given to Pango must keep the byte lengths of the text, or runs and indices would no
 * longer fit.
 */
#include "runtime/textLayout.h"

#include <pango/pangocairo.h>

#include "base/utf8.h"

namespace {

// 2^20 pixels times Pango's 1024 units are 2^30, which still fits an int.
constexpr double DEFAULT_SIZE = 12, WIDEST = 1 << 20;
constexpr std::string_view OBJECT = "\uFFFC";

// The fonts that texts name come with no machine of ours. Each stands for a free one of nearly its widths, and keeps
// its own heights, so that a Chinese name or a missing font moves no line.
struct Face {
    // Tried in this order. Pango is given the bare pointer without a copy, so it has to be a
    // literal or live as long.
    const char* families;
    bool heavy;
    double ascent, descent;  // of letters of size 1
};
constexpr Face PLAIN{"Tahoma,DejaVu Sans Condensed,Noto Sans CJK SC,sans-serif", false, 1, .207};
constexpr Face BLACK{"Arial Black,DejaVu Sans,Noto Sans CJK SC,sans-serif", true, 1.1, .31};

const Face& faceOf(const TextFormat& format) {
    static constexpr std::string_view name = "arial black";
    const std::string_view font = format.font ? std::string_view(*format.font) : "";
    // Setting bit 32 makes capitals small and leaves a blank as it is, so "Arial Black" matches. A
    // missing font gives PLAIN.
    const bool black = std::equal(font.begin(), font.end(), name.begin(), name.end(),
                                  [](char a, char b) { return (a | 32) == (b | 32); });
    return black ? BLACK : PLAIN;
}
double sizeOf(const TextFormat& format) { return std::max(1.0, format.size.value_or(DEFAULT_SIZE)); }

PangoContext* context() {
    // Made at the first call and shared by the layouts from then on; it is not given back.
    static PangoContext* const made = [] {
        PangoContext* context = pango_font_map_create_context(pango_cairo_font_map_get_default());
        cairo_font_options_t* options = cairo_font_options_create();
        cairo_font_options_set_antialias(options, CAIRO_ANTIALIAS_GRAY);
        cairo_font_options_set_hint_style(options, CAIRO_HINT_STYLE_SLIGHT);
        // Unhinted widths and unrounded positions keep the measures free of the pixel grid, so
        // lines break alike at whatever detail they are drawn.
        cairo_font_options_set_hint_metrics(options, CAIRO_HINT_METRICS_OFF);
        pango_cairo_context_set_font_options(context, options);
        cairo_font_options_destroy(options);
        pango_context_set_round_glyph_positions(context, FALSE);
        pango_context_set_language(context, pango_language_from_string("vi"));
        return context;
    }();
    return made;
}

// Clamped before the cast, as a double beyond the range of int has no defined result. 12.5 pixels
// become 12800 units.
int units(double pixels) { return static_cast<int>(std::clamp(pixels, -WIDEST, WIDEST) * PANGO_SCALE); }
double pixels(int units) { return static_cast<double>(units) / PANGO_SCALE; }

PangoAttribute* fontOf(const TextFormat& format) {
    const Face& face = faceOf(format);
    PangoFontDescription* font = pango_font_description_new();
    pango_font_description_set_family_static(font, face.families);
    // Absolute means pixels; an ordinary Pango size would be in points and depend on the
    // resolution.
    pango_font_description_set_absolute_size(font, units(sizeOf(format)));
    pango_font_description_set_weight(
        font, face.heavy || format.bold.value_or(false) ? PANGO_WEIGHT_BOLD : PANGO_WEIGHT_NORMAL);
    pango_font_description_set_style(font, format.italic.value_or(false) ? PANGO_STYLE_ITALIC : PANGO_STYLE_NORMAL);
    // The attribute gets a copy of the description, which can be freed then. The attribute itself
    // belongs to the caller until a list takes it.
    PangoAttribute* made = pango_attr_font_desc_new(font);
    pango_font_description_free(font);
    return made;
}

// The share of the free room that goes to the left of a line. A missing or unknown value counts as
// left.
double alignment(const TextFormat& format) {
    if (format.align == "center") return .5;
    return format.align == "right" ? 1 : 0;
}

// Wrapping by words takes the square of the longest one's length, and a name from the wire can be of any.
bool hasEndlessWord(std::string_view text) {
    constexpr size_t LONGEST = 600;  // bytes
    size_t length = 0;
    // The count starts again after a blank or a line feed: 600 bytes in a row still pass, the next
    // one makes it true. Letters of several bytes reach that sooner.
    return std::ranges::any_of(text,
                               [&](char c) { return (length = c == ' ' || c == '\n' ? 0 : length + 1) > LONGEST; });
}

void colour(cairo_t* cairo, uint32_t rgb) {
    cairo_set_source_rgb(cairo, (rgb >> 16 & 255) / 255.0, (rgb >> 8 & 255) / 255.0, (rgb & 255) / 255.0);
}

}  // namespace

// Owns the Pango layout. It can't be copied, since two owners would give up the same reference
// twice. Each Line points into it, so it has to stay alive and unchanged while they are used.
struct TextLayout::Shaped {
    PangoLayout* layout = pango_layout_new(context());
    Shaped() = default;
    Shaped(const Shaped&) = delete;
    ~Shaped() { g_object_unref(layout); }
};

TextLayout::TextLayout(StyledText text, std::optional<double> width, bool wrap)
    : _text(std::move(text)), _shaped(std::make_unique<Shaped>()) {
    PangoLayout* layout = _shaped->layout;
    std::string letters = _text.text;
    // One byte for one byte. The test for c >= 0 spares the bytes of longer letters where char is
    // signed.
    std::replace_if(
        letters.begin(), letters.end(), [](char c) { return c >= 0 && c < ' ' && c != '\n' && c != '\r' && c != '\t'; },
        ' ');
    // A player's name begins no line and turns no figures behind it around: such signs are shown as thin blanks.
    for (size_t at = 0; (at = letters.find('\xE2', at)) != letters.npos; ++at) {
        // 0xE2 can't stand inside a UTF-8 letter, so it begins one of three bytes. Bytes sort as
        // code points do, which lets the ranges be compared as strings. The thin blank has three
        // bytes too, so the ends of the runs still fit.
        const std::string sign = letters.substr(at, 3);
        if ((sign >= "\u2028" && sign <= "\u202E") || (sign >= "\u2066" && sign <= "\u2069"))
            letters.replace(at, 3, "\u2009");
    }
    pango_layout_set_text(layout, letters.data(), static_cast<int>(letters.size()));

    PangoAttrList* looks = pango_attr_list_new();
    guint begin = 0;
    for (const auto& run : _text.runs) {
        // Gives one look to the bytes of this run, from `begin` to its end. The list takes over
        // the attribute.
        const auto add = [&](PangoAttribute* one) {
            one->start_index = begin;
            one->end_index = static_cast<guint>(run.end);
            pango_attr_list_insert(looks, one);
        };
        add(fontOf(run.format));
        const uint32_t rgb = run.format.color.value_or(0);  // it also keeps runs of different colours apart
        // 257 spreads 8 bits over 16, so that 255 becomes 65535. draw() takes the look of a glyph
        // run from its first byte, so one run must not hold two colours.
        add(pango_attr_foreground_new(static_cast<guint16>((rgb >> 16 & 255) * 257),
                                      static_cast<guint16>((rgb >> 8 & 255) * 257),
                                      static_cast<guint16>((rgb & 255) * 257)));
        // draw() rules the line itself; the attribute makes the glyph runs break where underlining
        // begins or ends.
        if (run.format.underline.value_or(false)) add(pango_attr_underline_new(PANGO_UNDERLINE_SINGLE));
        if (const double spacing = run.format.letterSpacing.value_or(0))
            add(pango_attr_letter_spacing_new(units(spacing)));
        if (run.gap && std::string_view(letters).substr(begin).starts_with(OBJECT)) {
            // Up is negative from the baseline, so the room stands on it with its full height
            // above.
            const PangoRectangle room{0, -units(run.gap->height), units(run.gap->width), units(run.gap->height)};
            add(pango_attr_shape_new(&room, &room));
        }
        begin = static_cast<guint>(run.end);
    }
    pango_layout_set_attributes(layout, looks);
    // The layout holds its own reference to the list.
    pango_attr_list_unref(looks);

    // A tab is as wide as four blanks: texts leave room for other things with them.
    PangoTabArray* tabs =
        pango_tab_array_new_with_positions(1, FALSE, PANGO_TAB_LEFT, units(sizeOf(_text.runs[0].format) * 1.25));
    // Pango repeats a single stop at the same distance: size 12 gives 15, 30, 45 and so on. The
    // first run sets it for the whole text.
    pango_layout_set_tabs(layout, tabs);
    pango_tab_array_free(tabs);

    if (wrap && width) {
        // PANGO_WRAP_WORD_CHAR breaks inside a word if it doesn't fit a line by itself. Without
        // `wrap`, a width serves the alignment in place() alone.
        pango_layout_set_wrap(layout, hasEndlessWord(letters) ? PANGO_WRAP_CHAR : PANGO_WRAP_WORD_CHAR);
        // At least 1, because Pango takes a negative width as none and would not wrap.
        pango_layout_set_width(layout, units(std::max(1.0, *width)));
    }
    place(width);
}
TextLayout::~TextLayout() = default;

// Stacks the lines by the heights of the faces instead of those of the fonts found. Alignment
// needs a second pass, since without a given width it depends on the longest line.
void TextLayout::place(std::optional<double> width) {
    double leading = 0;
    for (GSList* each = pango_layout_get_lines_readonly(_shaped->layout); each; each = each->next) {
        auto* line = static_cast<PangoLayoutLine*>(each->data);
        const auto begin = static_cast<size_t>(line->start_index), end = begin + static_cast<size_t>(line->length);
        double ascent = 0, descent = 0;
        const size_t first = _text.runAt(begin);
        // Takes the runs that reach into the line. With runs that end at 3 and 8, a line of bytes
        // 0 to 3 takes the first and one of 0 to 5 takes both. An empty line still takes one,
        // which gives it a height.
        for (size_t i = first; i < _text.runs.size() && (i == first || _text.runs[i - 1].end < end); ++i) {
            const auto& run = _text.runs[i];
            const Face& face = faceOf(run.format);
            ascent = std::max(
                {ascent, std::round(face.ascent * sizeOf(run.format)), run.gap ? std::ceil(run.gap->height) : 0});
            // Plain letters of size 12 get 12 above the baseline and 2 below, from 2.484, so the
            // line is 14 high. A gap raises just the part above.
            descent = std::max(descent, std::round(face.descent * sizeOf(run.format)));
        }
        PangoRectangle ink, logical;
        pango_layout_line_get_extents(line, &ink, &logical);
        // Leading stands between lines, not above the first or below the last: two lines of 14
        // with a leading of 2 make 30.
        if (!_lines.empty()) _height += leading;
        _lines.push_back({{0, _height, pixels(logical.width), ascent + descent}, _height + ascent, line});
        _width = std::max(_width, pixels(logical.width));
        _height += ascent + descent;
        leading = _text.runs[first].format.leading.value_or(0);
    }
    for (Line& line : _lines) {
        auto* const glyphs = static_cast<PangoLayoutLine*>(line.glyphs);
        const TextFormat& format = _text.runs[_text.runAt(static_cast<size_t>(glyphs->start_index))].format;
        // A centred line of 60 in a width of 100 starts at 20. One wider than the room gets a
        // negative x unless it is aligned left.
        line.box.x = (width.value_or(_width) - line.box.width) * alignment(format);
        PangoRectangle ink;
        pango_layout_line_get_extents(glyphs, &ink, nullptr);
        // Pango measures ink from the baseline and the start of the line. Letters may reach beyond
        // their box, so both go into the union.
        _ink = _ink.united({line.box.x + pixels(ink.x), line.baseline + pixels(ink.y), pixels(ink.width),
                            pixels(ink.height)})
                   .united(line.box);
    }
}

int TextLayout::byteOf(int character) const {
    return static_cast<int>(utf8::sub(_text.text, 0, static_cast<size_t>(std::max(0, character))).size());
}
int TextLayout::characterOf(int byte) const {
    return static_cast<int>(utf8::length(std::string_view(_text.text).substr(0, static_cast<size_t>(byte))));
}

int TextLayout::lineAt(double y) const {
    // The first line whose bottom lies below y: the leading between two lines belongs to the lower
    // one. Above the text it is the first line, and below it the last.
    const auto below =
        std::find_if(_lines.begin(), _lines.end(), [y](const Line& line) { return y < line.box.bottom(); });
    return static_cast<int>(std::min(below - _lines.begin(), std::ssize(_lines) - 1));
}

int TextLayout::lineOf(int character) const {
    int line = 0;
    // The index behind a wrapped line is that of the next line's first letter, so it counts to the
    // next line.
    pango_layout_index_to_line_x(_shaped->layout, byteOf(character), FALSE, &line, nullptr);
    return line;
}

int TextLayout::characterAt(Point p) const {
    const Line& line = _lines[static_cast<size_t>(lineAt(p.y))];
    int byte = 0, half = 0;
    // lineAt() finds a line even for points beside the text, so the box has to be checked as well.
    if (!line.box.contains(p) || !pango_layout_line_x_to_index(static_cast<PangoLayoutLine*>(line.glyphs),
                                                               units(p.x - line.box.x), &byte, &half))
        return -1;
    return characterOf(byte);
}

int TextLayout::nearest(Point p) const {
    const Line& line = _lines[static_cast<size_t>(lineAt(p.y))];
    int byte = 0, half = 0;
    pango_layout_line_x_to_index(static_cast<PangoLayoutLine*>(line.glyphs), units(p.x - line.box.x), &byte, &half);
    // `half` is 0 in the front half of a letter; in the back half it is the number of characters
    // to go past. A click on the back half of letter 4 gives 5.
    return characterOf(byte) + half;
}

Box TextLayout::character(int index) const {
    int line = 0, left = 0, right = 0;
    const int byte = byteOf(index);
    pango_layout_index_to_line_x(_shaped->layout, byte, FALSE, &line, &left);
    pango_layout_index_to_line_x(_shaped->layout, byte, TRUE, &line, &right);
    const Box& box = _lines[static_cast<size_t>(line)].box;
    // In writing from right to left the front edge is the right one, hence min and abs. Behind the
    // last letter both edges meet and the width is 0.
    return {box.x + pixels(std::min(left, right)), box.y, pixels(std::abs(right - left)), box.height};
}

Box TextLayout::caret(int index) const {
    Box box = character(index);
    box.width = 1;
    return box;
}

std::vector<Box> TextLayout::selection(int from, int to) const {
    std::vector<Box> all;
    const int first = byteOf(from), last = byteOf(to);
    for (const Line& line : _lines) {
        auto* const glyphs = static_cast<PangoLayoutLine*>(line.glyphs);
        // Cuts the selection to this line: bytes 2 to 9 give 2 to 6 in a line of 0 to 6, and 6 to
        // 9 in the next. Lines without a share are left out.
        const int begin = std::max(first, glyphs->start_index),
                  end = std::min(last, glyphs->start_index + glyphs->length);
        if (begin >= end) continue;
        int left = 0, right = 0;
        pango_layout_line_index_to_x(glyphs, begin, FALSE, &left);
        pango_layout_line_index_to_x(glyphs, end, FALSE, &right);
        all.push_back({line.box.x + pixels(left), line.box.y, pixels(right - left), line.box.height});
    }
    return all;
}

const TextFormat& TextLayout::formatOf(int character) const {
    return _text.runs[_text.runAt(static_cast<size_t>(byteOf(character)))].format;
}

std::vector<TextLayout::Gap> TextLayout::gaps() const {
    std::vector<Gap> all;
    size_t begin = 0;
    for (const auto& run : _text.runs) {
        if (run.gap) {
            const int index = characterOf(static_cast<int>(begin));
            const Box room = character(index);
            // The box stands on the baseline like the room kept for it in the constructor,
            // whatever the height of the line.
            const double baseline = _lines[static_cast<size_t>(lineOf(index))].baseline;
            all.push_back({run.gap->source, {room.x, baseline - run.gap->height, run.gap->width, run.gap->height}});
        }
        begin = run.end;
    }
    return all;
}

ImageSize TextLayout::sheet(const Box& area, double detail) {
    // Rounded up, so that a part of a pixel gets a whole one: 10.5 at detail 1.5 is 15.75 and
    // becomes 16.
    return {static_cast<int>(std::ceil(area.width * detail)), static_cast<int>(std::ceil(area.height * detail))};
}

Pixels TextLayout::draw(const Box& area, double detail) const {
    const auto [across, down] = TextLayout::sheet(area, detail);
    Pixels sheet(across, down);
    // cairo draws straight into the memory of `sheet`, at four bytes a pixel, so that must not
    // move or go while the surface exists.
    cairo_surface_t* surface =
        cairo_image_surface_create_for_data(reinterpret_cast<unsigned char*>(sheet.argb.data()), CAIRO_FORMAT_ARGB32,
                                            sheet.width, sheet.height, sheet.width * 4);
    cairo_t* cairo = cairo_create(surface);
    cairo_scale(cairo, detail, detail);
    for (const Line& line : _lines) {
        // Lines outside the area are skipped, but with one line height to spare, as letters may
        // reach out of their box.
        if (line.box.bottom() + line.box.height < area.y || line.box.y - line.box.height > area.bottom()) continue;
        // Whole screen pixels up and down keep the letters sharp; across they stand where they were measured, drawn as
        // outlines, since this library puts ready-made glyphs on whole pixels only.
        const double baseline = std::round((line.baseline - area.y) * detail) / detail;
        // Pango lists the runs of a line from left to right as seen, so adding up their widths
        // gives the place of the next.
        double x = line.box.x - area.x;
        for (GSList* each = static_cast<PangoLayoutLine*>(line.glyphs)->runs; each; each = each->next) {
            auto* run = static_cast<PangoGlyphItem*>(each->data);
            const auto& look = _text.runs[_text.runAt(static_cast<size_t>(run->item->offset))];
            const double width = pixels(pango_glyph_string_get_width(run->glyphs));
            colour(cairo, look.format.color.value_or(0));
            // A gap draws no letter, but its width still counts below, so what follows stays clear
            // of the room told by gaps().
            if (!look.gap) {
                cairo_move_to(cairo, x, baseline);
                pango_cairo_glyph_string_path(cairo, run->item->analysis.font, run->glyphs);
                cairo_fill(cairo);
            }
            if (look.format.underline.value_or(false)) {
                // Whole pixels, and at least one: size 12 at detail 1 gives .75 and so 1 pixel,
                // size 24 at detail 2 gives 3.
                const double thick = std::max(1.0, std::round(sizeOf(look.format) * detail / 16)) / detail;
                cairo_rectangle(cairo, x, baseline + thick, width, thick);
                cairo_fill(cairo);
            }
            x += width;
        }
    }
    // Both are given up before the sheet is returned, so that no drawing is pending and nothing
    // points into its memory.
    cairo_destroy(cairo);
    cairo_surface_destroy(surface);
    return sheet;
}
