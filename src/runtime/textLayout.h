#pragma once
#include <memory>
#include <vector>

#include "runtime/geometry.h"
#include "runtime/picture.h"
#include "runtime/textFormat.h"

// A text with every letter in its place. Its origin is the top left of the room that it was given; places among the
// letters are counted in characters. It measures the same on every screen, however fine that draws.
class TextLayout {
public:
    TextLayout(StyledText, std::optional<double> width, bool wrap);  // without a width: as wide as its longest line
    ~TextLayout();

    double width() const { return _width; }  // of the longest line
    double height() const { return _height; }
    int lineCount() const { return static_cast<int>(_lines.size()); }
    const Box& line(int index) const { return _lines[static_cast<size_t>(index)].box; }
    int lineOf(int character) const;
    int characterAt(Point) const;  // -1: none there
    int nearest(Point) const;      // the gap between letters for a caret
    Box character(int index) const;
    Box caret(int index) const;
    std::vector<Box> selection(int from, int to) const;  // one for each line
    const TextFormat& formatOf(int character) const;

    struct Gap {
        std::string source;
        Box box;
    };
    std::vector<Gap> gaps() const;

    const Box& ink() const { return _ink; }                  // all that is drawn
    static ImageSize sheet(const Box& area, double detail);  // in pixels
    Pixels draw(const Box& area, double detail) const;

private:
    struct Line {
        Box box;
        double baseline = 0;
        void* glyphs = nullptr;
    };
    struct Shaped;
    int byteOf(int character) const;
    int characterOf(int byte) const;
    int lineAt(double y) const;
    void place(std::optional<double> width);

    StyledText _text;
    std::unique_ptr<Shaped> _shaped;
    std::vector<Line> _lines;
    double _width = 0, _height = 0;
    Box _ink;
};
