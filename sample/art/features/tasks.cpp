#include "../drawsFilm.h"
#include "../pieces.h"

namespace {

// The adviser's speech bubble opens, and stays for his words.
const DrawsFilm bubble("ActivityPanelTitle", [](std::string_view) {
    Sketch s(290, 76);
    s.box(10, 2, 276, 70, 12).fillDown(PARCHMENT.lighter(0.2), PARCHMENT, true).draw(INK, 1.6);
    Film film;
    const auto paper = film.still(s, {});
    for (int i = 1; i < 6; ++i) film.frame().show(paper, {.scale = i / 6.0, .alpha = i / 6.0});
    return film.frame("", {"playEnd"}).show(paper, {}).stop();
});

}  // namespace
