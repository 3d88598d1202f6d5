/*
 * Builds two films of one stopped frame: a framed panel with a heading and two lines of text, and
 * a glowing border that fits its size to the requested name.
 */
#include <cmath>
#include "../drawsFilm.h"
#include "../figures.h"
#include "../glyphs.h"
#include "../pieces.h"

namespace {

const DrawsFilm artifactStory("ArtifactTipsTxt", [](std::string_view) {
    Sketch s(560, 360);  // the button stands on it too
    drawFrame(s, 0, 0, 560, 360, WOOD.darker(0.35));
    s.word("Thần Binh Xuất Thế", 280, 56, 26, GOLD.lighter(0.5));
    s.word("Mỗi danh tướng có một món Thần Binh của riêng mình.", 280, 126, 16, PARCHMENT);
    s.word("Thắp sáng từng điểm để đánh thức sức mạnh của nó.", 280, 166, 16, PARCHMENT);
    Film film;
    return Film(film.frame().show(film.still(s, {280, 130}), {}).stop());
});

const DrawsFilm met("Therion_Active*", [](std::string_view name) {  // around a talent that a combo has, or all of it
    // A name ending in "Item" gives a border of 72, other matches 32. The origin is half the side,
    // so both sizes stay centred where they are placed.
    const double side = name.ends_with("Item") ? 72 : 32;
    Sketch s(side, side);
    s.box(2, 2, side - 4, side - 4, 6).draw(JADE.lighter(0.3).faded(0.5), 4, true).draw(JADE.lighter(0.5), 2, true);
    Film film;
    return Film(film.frame().show(film.still(s, {side / 2, side / 2}), {}).stop());
});

}  // namespace
