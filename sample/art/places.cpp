/*
 * Turns the path of a package into a Film, or into nothing if it knows no picture for it. drawTree
 * asks DrawsFilm first, then looks for chat faces, then for the town or the garden. These two come
 * as a Place with size, roads and houses: the ground becomes one picture, and each house follows
 * as a part in a slot that bears its name. Ground, house and fire are shown in that order.
 */
#include "places.h"

#include "drawsFilm.h"
#include "glyphs.h"
#include "pieces.h"
#include "scenes.h"

namespace {

// Both views point at string literals, so a House can outlive the function that made it. Garden
// houses bring their foot along; those of the town get it from the grid.
struct House {
    std::string_view name, label;
    Point foot{};
};
struct Place {
    double width, height;
    std::vector<std::vector<Point>> roads;
    std::vector<House> houses;
};

Place town() {
    constexpr int COLUMNS = 8;
    constexpr double PITCH_X = 220, PITCH_Y = 215;
    // What opens first stands in the middle, where he looks first; what never does, at the lower edge.
    Place place{1830,
                930,
                {},
                {{"thousandTower", "Thiên Tầng"},
                 {"petStone", "Tụ Linh"},
                 {"heroTower", "Tháp Tướng"},
                 {"jewelry", "Trang Sức"},
                 {"horse", "Mã Trường"},
                 {"spectrum", "Thần Binh"},
                 {"therion", "Thần Thú"},
                 {"pet", "Linh Thú"},
                 {"pvpBook", "Binh Thư"},
                 {"petAltar", "Trang Bị Thần Thú"},
                 {"arena", "Đấu Trường"},
                 {"pvpHero", "Vô Song"},
                 {"soldier", "Binh Sĩ"},
                 {"family", "Gia Tộc"},
                 {"superBoss", "Trùm Thế Giới"},
                 {"bossWar", "Trùm Chiến"},
                 {"holyEquip", "Thánh Khí"},
                 {"fenghuoTower", "Phong Hỏa Đài"},
                 {"heroFameHall", "Danh Tướng Đường"},
                 {"comboSuit", "Kim Lan"},
                 {"cornucopia", "Tụ Bảo Bồn"},
                 {"extract", "Chiết Xuất"},
                 {"legend", "Truyền Thuyết"},
                 {"heroUpgrade", "Thiên Thư"},
                 {"ore", "Mỏ Quặng"},
                 {"dragon", "Thần Long"},
                 {"superManHotel", "Danh Tướng Quán"},
                 {"snowBoy", "Người Tuyết"},
                 {"soldierBattle", "Binh Chiến"},
                 {"farm", "Nông Trại"},
                 {"allStarWar", "Quần Tinh"}}};
    // The place follows from the index, so the order of the list is the map. Odd rows shift right
    // by 60, odd columns down by 18: petAltar has index 9, so column 1 and row 1, and stands at
    // 110 + 220 + 60 = 390 and 185 + 215 + 18 = 418.
    for (size_t i = 0; i < place.houses.size(); ++i) {
        const int column = int(i) % COLUMNS, row = int(i) / COLUMNS;
        place.houses[i].foot = {110 + PITCH_X * column + row % 2 * 60, 185 + PITCH_Y * row + column % 2 * 18};
    }
    // Four roads for four rows: the 31 houses fill three rows of eight and one of seven. A 33rd
    // would start a fifth row at y 1045, below the ground's height of 930.
    for (int row = 0; row < 4; ++row) {
        const double y = 212 + PITCH_Y * row;
        place.roads.push_back({{-20, y}, {place.width / 3, y + 12}, {place.width * 0.7, y - 8}, {place.width + 20, y}});
    }
    place.roads.push_back({{900, -20}, {890, 300}, {915, 600}, {900, place.height + 20}});
    return place;
}

Place garden() {
    return {2900,
            600,
            {{{-20, 560}, {130, 528}, {852, 341}, {1024, 379}, {1869, 574}, {2144, 563}, {2796, 231}, {2920, 180}}},
            {{"thankDay", "Báo Danh", {230, 350}},
             {"billion", "Lì Xì Tỷ Vàng", {590, 280}},
             {"redRob", "Cướp Lì Xì", {760, 560}},
             {"discount", "Đại Hạ Giá", {1090, 290}},
             {"red", "Hoàn Vàng", {1480, 360}},
             {"Couplet", "Câu Đối", {1300, 570}},
             {"bossBag", "Hàng Hiếm", {2010, 430}},
             {"Pub", "Tửu Quán", {2560, 560}}}};
}

constexpr double WIDTH = 180, HEIGHT = 176, FLOOR = 142;  // of a house's picture, and where it stands in there

Film house(const House& house, bool night) {
    Sketch s(WIDTH, HEIGHT);
    // Three floors, the most that drawHouse builds, reach 98 up. That makes 132 at this size, less
    // than the 142 above FLOOR.
    drawHouse(s, house.name, WIDTH / 2, FLOOR, 1.35);
    if (night) s.glow(WIDTH / 2, FLOOR - 24, 42, GOLD.faded(0.4));
    drawFrame(s, 24, FLOOR + 4, WIDTH - 48, 24, LACQUER);
    glyph(s, house.name, 40, FLOOR + 16, 0.85);
    s.word(house.label, WIDTH / 2 + 9, FLOOR + 16, 13, GOLD.lighter(0.6), INK, WIDTH - 84);
    Film film;
    film.frame().show(film.still(s, {WIDTH / 2, FLOOR}), {});
    return film;
}

Film beaconFire() {
    Film film;
    Sketch s(60, 60);
    s.glow(30, 34, 28, GOLD.faded(0.6));
    glyph(s, "fire", 30, 32, 1.5);
    const auto flame = film.still(s, {30, 45});
    // One picture serves all six frames; only its scale changes.
    for (const double scale : {1.0, 1.08, 1.16, 1.05, 0.94, 1.02}) film.frame().show(flame, {.scale = scale}).hold(1);
    return film;
}

Film movingFace(std::string_view path) {  // for the chat window
    // The path has to begin with this prefix, as drawTree has checked. "res/face/12.png" gives
    // "chat_face12"; without a dot, substr takes all that is left.
    const size_t from = std::string_view("res/face/").size();
    const std::string symbol = "chat_face" + std::string(path.substr(from, path.rfind('.') - from));
    Film film;
    const auto face = film.still(drawPiece(symbol, {"mood", 24, 24, "", ""}), {0, 0});
    for (const double y : {2.0, 0.0, 2.0, 3.0}) film.frame().show(face, {.y = y});
    return film;
}

}  // namespace

std::optional<Film> drawTree(std::string_view path) {
    if (const auto* const own = DrawsFilm::find(path)) return own->draw(path);
    if (path.starts_with("res/face/")) return movingFace(path);
    const bool isTown = fits(path, "pc/MainTown*.pkg"), night = path.find("Night") != path.npos;
    // The garden's path has to match in full and has no "Night" in it, so only a town gets dark.
    if (!isTown && path != "pc/GardenEffect.pkg") return {};
    const Place place = isTown ? town() : garden();

    Sketch ground(place.width, place.height);
    drawCountry(ground, isTown ? "town" : "garden");
    for (const auto& road : place.roads) ground.curve(road).draw(EARTH.darker(0.2), 36, true).draw(EARTH, 31);
    // Has to be drawn before the ground is made a still. It doesn't dim the houses, which get a
    // glow of their own at night.
    if (night) ground.box(0, 0, place.width, place.height).fill(Colour::of(0x1A2238, 0.6));

    Film film;
    film.frame().show(film.still(ground, {0, 0}), {});
    for (const auto& one : place.houses) {
        film.show(film.part(house(one, night)), {.x = one.foot.x, .y = one.foot.y}, film.slot(one.name));
        if (one.name == "fenghuoTower")
            film.show(film.part(beaconFire()), {.x = one.foot.x + 62, .y = one.foot.y - 20}, film.slot("fireMc"));
    }
    return film;
}
