/*
 * Draws the art of the first purchase window: its ground, title, figure, captions, item pictures
 * and glows, and the packets with the sheet that opens from them. Most callbacks fill one Sketch
 * and pass it to a helper, which makes either a single stopped frame or a pulsing loop. The
 * captions and item pictures share one table, looked up by the last digit of the requested name.
 */
#include <cmath>

#include "../drawsFilm.h"
#include "../figures.h"
#include "../glyphs.h"
#include "../pieces.h"

namespace {

Film stillOf(const Sketch& sketch, Point origin = {}) {
    Film film;
    return film.frame().show(film.still(sketch, origin), {}).stop();
}
Film pulsing(const Sketch& sketch) {
    Film film;
    const auto part = film.still(sketch, {});
    // The wave closes after 24 frames, so a repeat shows no jump. Alpha runs from 0.65 up to 1 at
    // i = 6 and down to 0.3 at i = 18, so the part never vanishes.
    for (int i = 0; i < 24; ++i) film.frame().show(part, {.alpha = 0.65 + 0.35 * std::sin(i * M_PI / 12)});
    return film;
}
Film shiningEdge(double width, double height) {
    Sketch s(width, height);
    s.box(2, 2, width - 4, height - 4, 6).draw(GOLD.lighter(0.4), 3);
    return pulsing(s);
}

// The window of the first purchase brings all its art as clips.
const DrawsFilm ground("FirstChargeBg*", [](std::string_view name) {
    Sketch s(560, 380);
    drawFrame(s, 0, 0, 560, 380, name.ends_with('2') ? SLATE : LACQUER.darker(0.3));
    s.word("Nạp bất kỳ lần đầu, nhận ngay bộ quà này", 280, 52, 17, GOLD.lighter(0.5));
    // Five cells stand in the first row and three in the second, which starts one cell further
    // right to stay centred: i = 5 lands at x = 149, y = 180. The 81 by 92 cell matches the
    // sketches of the captions and pictures.
    for (int i = 0; i < 8; ++i)
        drawFrame(s, 58 + i % 5 * 91 + (i < 5 ? 0 : 91), 80 + i / 5 * 100, 81, 92, WOOD.darker(0.35));
    return stillOf(s);
});
const DrawsFilm title("FirstChargeTitle", [](std::string_view) {
    Sketch s(240, 44);
    drawPlate(s, 0, 0, 240, 44, LACQUER);
    s.word("Quà Nạp Đầu", 120, 18, 19, GOLD.lighter(0.6));
    return stillOf(s, {120, 22});
});
constexpr std::string_view HERO = "140025";  // whom the first purchase brings
const DrawsFilm figure("FirstChargeFigure", [](std::string_view) {
    Sketch s(240, 320);
    drawBust(s, Warrior::ofName(HERO), 120, 190, 220);
    return stillOf(s);
});

// The order is the cell number that captions and item pictures take from their names, so moving an
// entry changes both.
constexpr std::pair<std::string_view, std::string_view> PREVIEW[]{
    {"sword", "Vũ Khí"}, {"helmet", "Mũ"},       {"bracer", "Hộ Thủ"}, {"armor", "Giáp"},
    {"boots", "Giày"},   {"hero", "Danh Tướng"}, {"flag", "Chiến Kỳ"}, {"silver", "Bạc"}};
Film caption(std::string_view name) {
    // The name must end in a digit. "Word5" picks the hero and "Word7" the silver.
    const size_t cell = size_t(name.back() - '0') % std::size(PREVIEW);
    Sketch s(81, 92);
    // The hero gets a bust and cells 6 and 7 a glyph; cells 0 to 4 get their word alone.
    if (PREVIEW[cell].first == "hero")
        drawBust(s, Warrior::ofName(HERO), 40, 38, 56);
    else if (cell > 5)
        glyph(s, PREVIEW[cell].first, 40, 36, 2.2);
    s.word(PREVIEW[cell].second, 40, 76, 11, PARCHMENT, INK, 74);
    return stillOf(s);
}
const DrawsFilm captions[]{{"Word0", caption}, {"Word1", caption}, {"Word2", caption}, {"Word3", caption},
                           {"Word4", caption}, {"Word5", caption}, {"Word6", caption}, {"Word7", caption}};
const DrawsFilm item("ItemEffect*", [](std::string_view name) {
    // The two whole names must be tested first, because they end in a letter and would otherwise
    // pick a meaningless cell below.
    if (name == "ItemEffect") return shiningEdge(86, 96);
    if (name == "ItemEffectNewMc") return shiningEdge(81, 92);
    Sketch s(81, 92);
    glyph(s, PREVIEW[size_t(name.back() - '0') % std::size(PREVIEW)].first, 40, 36, 2.2);
    return stillOf(s);
});
const DrawsFilm light("Light", [](std::string_view) {
    Sketch s(81, 92);
    s.glow(40, 36, 34, GOLD.faded(0.7));
    return pulsing(s);
});
const DrawsFilm buttonGlow("BtnEffect", [](std::string_view) { return shiningEdge(166, 50); });

void drawPacket(Sketch& s, double x, double y, double width, double height) {
    drawFrame(s, x, y, width, height, LACQUER);
    s.circle(x + width / 2, y + height * 0.3, width * 0.13).solid(GOLD);
}
const DrawsFilm packets("Main", [](std::string_view) {
    Film film;
    Sketch s(460, 210);
    for (int i = 0; i < 4; ++i) drawPacket(s, 10 + i * 113, 22 + i % 2 * 18, 100, 150);
    const auto all = film.still(s, {});
    for (int i = 0; i < 36; ++i) film.frame().show(all, {.y = 5 * std::sin(i * M_PI / 18)});
    return film;
});
const DrawsFilm opened("BillionOpenEffect", [](std::string_view) {
    Sketch s(330, 260);
    drawFrame(s, 0, 0, 330, 260, LACQUER);
    s.word("Chúc mừng nhận được", 165, 40, 20, GOLD.lighter(0.6)).word("Vàng", 165, 140, 24, GOLD.lighter(0.6));
    glyph(s, "gold", 165, 205, 3);
    Film film("sp");
    const auto sheet = film.part(stillOf(s));
    // The offsets are half of the 330 by 260 sheet times the scale, so it grows around its middle:
    // i = 4 gives -82.5, -65 at half size. The last step is full size, and the film stops there.
    for (int i = 1; i <= 8; ++i) film.frame().show(sheet, {.x = -165 * i / 8.0, .y = -130 * i / 8.0, .scale = i / 8.0});
    return film.stop();
});

}  // namespace
