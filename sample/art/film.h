#pragma once
#include <map>
#include <memory>
#include <variant>

#include "package/packageWriter.h"
#include "sketch.h"

// A clip being drawn: stills, texts and other films, and where each stands in each frame.
class Film {
public:
    explicit Film(std::string_view slotName = "") { _symbol.slots.emplace_back(slotName); }

    using Part = uint32_t;
    Part still(const Sketch&, Point origin);  // `origin` is the point of the drawing that is placed
    Part still(const Pixels&, Point origin);
    Part part(Film);
    Part text(ClipText);
    uint32_t slot(std::string_view name);  // one more thing that is shown at the same time; the first slot is 0

    struct At {
        double x = 0, y = 0, scale = 1, turn = 0, alpha = 1;
    };
    Film& frame(std::string_view label = "", std::vector<std::string> events = {});
    Film& show(Part, At, uint32_t slot = 0);  // in the latest frame
    Film& stop();                             // there
    Film& next(int frame);                    // after it, instead of the following one
    Film& hold(int frames);                   // the latest picture for some frames more
    Film& number(std::string_view name, double value);
    int frames() const { return int(_symbol.frames.size()); }

    PackageWriter::Part write(PackageWriter&, std::string_view name) const;

private:
    struct Still {
        int width, height;
        std::vector<uint8_t> file;
        Point origin;
    };
    std::vector<std::variant<Still, std::shared_ptr<const Film>, ClipText>> _parts;
    ClipSymbol _symbol;
};

std::vector<uint8_t> pictureFile(const Pixels&);  // as small as it gets: large opaque ones become JPEG
