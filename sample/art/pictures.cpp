/*
 * Draws whole picture files, choosing the painter by the file's path and by the row that Looks
 * holds for it. drawFile sends button paths straight to drawPiece. For the rest it takes the first
 * fitting rule, fills in a missing size from it, and lets the row's kind decide between a piece, a
 * motif and the rule's own painter. The painters here share one signature and mostly read what to
 * show from the file name through keyOf. inputsOfFile puts into text what a picture depends on, so
 * it has to choose its row and its map data just as the drawing does.
 */
#include "pictures.h"

#include <algorithm>
#include <cmath>
#include <map>
#include <mutex>

#include "data/map.h"
#include "figures.h"
#include "glyphs.h"
#include "pieces.h"
#include "scenes.h"

namespace {

// "res/hero/1001.jpg" gives "1001"; a name without a dot is kept whole, since substr stops at the
// end. The result is a view into path and must not outlive it.
std::string_view keyOf(std::string_view path) {
    const size_t slash = path.rfind('/');
    const std::string_view file = path.substr(slash == path.npos ? 0 : slash + 1);
    return file.substr(0, file.rfind('.'));
}

void portrait(Sketch& s, std::string_view path) {
    const Warrior who = Warrior::ofName(keyOf(path));
    s.box(0, 0, s.width, s.height).fillDown(who.robe.mixed(PARCHMENT, 0.6), who.robe.darker(0.35));
    drawBust(s, who, s.width / 2, s.height * 0.56, s.height * 0.82);
}
void inFull(Sketch& s, const Warrior& who) {  // some are known by what they bear or ride
    // How many units of the figure's own measure go into the picture's height. At 72 pixels a
    // walker is drawn at 72 / 56 = 1.29 and an elephant at 72 / 86 = 0.84, so that the taller
    // mount fits too.
    const double tall = who.mount == Warrior::ELEPHANT ? 86 : who.mount == Warrior::HORSE ? 68 : 56;
    s.box(0, 0, s.width, s.height).fillDown(who.robe.mixed(PARCHMENT, 0.6), who.robe.darker(0.35));
    s.at(s.width * 0.46, s.height * 0.95, s.height / tall);
    draw(s, who, {});
    s.back();
}
void monster(Sketch& s, std::string_view path) { inFull(s, Warrior::ofName(keyOf(path))); }
// The first and last characters of the name choose the soldier; a name of one character gives it
// twice. The name must not be empty, as front and back need a character.
void soldier(Sketch& s, std::string_view path) {
    const std::string_view key = keyOf(path);
    inFull(s, Warrior::soldier(key.front(), key.back()));
}
void avatar(Sketch& s, std::string_view path) {  // ten that differ at a glance
    Warrior who = Warrior::ofName(keyOf(path));
    constexpr Colour robes[] = {LACQUER, SLATE, JADE, GOLD, PLUM};
    // The last character has to be a digit, as it indexes the robes. Digits five apart share a
    // robe but not a hat: 2 and 7 both wear JADE, with hats 6 * 1 % 7 = 6 and 21 % 7 = 0.
    const int number = int(keyOf(path).back() - '0');
    who.robe = robes[number % 5];
    who.hat = Warrior::Hat(number * 3 % 7);
    who.beard = number % 3 == 1;
    s.box(0, 0, s.width, s.height).fillDown(who.robe.mixed(PARCHMENT, 0.6), who.robe.darker(0.35));
    drawBust(s, who, s.width / 2, s.height * 0.56, s.width * 0.82);
}
void figure(Sketch& s, std::string_view path) {
    s.at(s.width * 0.45, s.height * 0.92, s.height / 62);
    draw(s, Warrior::ofName(keyOf(path)), {});
    s.back();
}
// Below its box a tall picture leaves room for the name that cells write there.
double sideOf(const Sketch& s) { return s.height > s.width ? s.height - 24 : s.width; }
// The square is centred across and starts at the top. A picture of 78 x 89 has a side of 89 - 24 =
// 65, so the box begins at x = 7.5 and is 63 wide; one of 52 x 52 uses its full width.
void itsBox(Sketch& s, Colour top, Colour bottom) {
    const double side = sideOf(s);
    s.box((s.width - side) / 2 + 1, 1, side - 2, side - 2, 4).fillDown(top, bottom);
}
void inItsBox(Sketch& s, Colour top, Colour bottom, std::string_view what, std::optional<Colour> own = {}) {
    const double side = sideOf(s);
    itsBox(s, top, bottom);
    // Centred on side / 2, not on half the height, so that the glyph stays in the box when there
    // is a strip for the name beneath.
    glyph(s, what, s.width / 2, side / 2, side / 28, own);
}
void writtenThing(Sketch& s, const Look& look) {  // a word or a number to collect
    const double side = sideOf(s);
    itsBox(s, WOOD.lighter(0.12), WOOD.darker(0.4));
    // A colour word that colourOf does not know, or none at all, gives LACQUER.
    s.box((s.width - side) / 2 + 9, 9, side - 18, side - 18, 2).solid(colourOf(look.colour).value_or(LACQUER));
    s.word(look.word, s.width / 2, side / 2, 17, GOLD.lighter(0.6), INK, side - 22);
}
void fragment(Sketch& s, std::string_view path) {  // a hero's, in the box of an item
    const Warrior who = Warrior::ofName(keyOf(path));
    // Taken from the height without a look at the width, so this expects a picture taller than
    // wide.
    const double side = s.height - 24;
    s.box((s.width - side) / 2 + 1, 1, side - 2, side - 2, 4)
        .fillDown(who.robe.mixed(PARCHMENT, 0.6), who.robe.darker(0.35));
    drawBust(s, who, s.width / 2, side * 0.54, side * 0.76);
}
void colouredThing(Sketch& s, std::string_view path, std::optional<Colour> own) {
    // The glyph's name keeps its folder: "res/prop/12.png" becomes "prop/12". With a single folder
    // the second search finds nothing, and npos + 1 wraps to 0, which keeps the path from its
    // start.
    const size_t folder = path.rfind('/', path.rfind('/') - 1);
    std::string_view name = path.substr(folder + 1);
    // The path needs an extension, because the position of the dot is what the length to cut is
    // counted from.
    name.remove_suffix(name.size() - name.rfind('.'));
    inItsBox(s, WOOD.lighter(0.12), WOOD.darker(0.4), name, own);
}
void thing(Sketch& s, std::string_view path) { colouredThing(s, path, {}); }
void article(Sketch& s, std::string_view path) {  // in a shop a thing looks as it does in the bag
    // "res/shop/12.png" is drawn as "/prop/12.png". The joined string lives until the call ends,
    // which is long enough for the view that thing receives.
    thing(s, "/prop" + std::string(path.substr(path.rfind('/'))));
}
// A key of figures ends with the slot and begins with the grade; any other says itself what it is.
void equipment(Sketch& s, std::string_view path) {
    constexpr const char* slots[] = {"signet", "weapon", "helmet", "cuirass", "bracer", "book", "boots", "horse"};
    constexpr Colour grades[] = {SLATE, JADE, SLATE, LACQUER, PLUM};
    constexpr std::string_view JEWELRY = "180", NECKLACE = "1802";
    const std::string_view key = keyOf(path);
    // An empty key counts as no number, which keeps front and back below from being asked of it.
    const bool isNumber = !key.empty() && key.find_first_not_of("0123456789") == key.npos;
    const Colour ground = grades[isNumber ? size_t(key.front() - '0') % std::size(grades) : 0];
    // "305" takes grade 3, LACQUER, and slot 5, "book". The remainder keeps the digits 8 and 9
    // within the table. Keys that begin with "180" do not name their slot by the last digit and
    // stay at 0, "signet", unless the next line finds a necklace.
    const size_t slot = isNumber && !key.starts_with(JEWELRY) ? size_t(key.back() - '0') % std::size(slots) : 0;
    const std::string_view shape = key.starts_with(NECKLACE) ? "necklace" : isNumber ? slots[slot] : key;
    inItsBox(s, ground.darker(0.1), ground.darker(0.55), shape);
}
struct Field {
    std::vector<std::vector<Point>> roads;
    // Outside the picture, for a path that no map answers to.
    Point base{-200, -200};
};
Field fieldOf(std::string_view path) {
    constexpr double STEP = 19;  // between the points of a path, which are walked through in their middle
    static std::mutex guard;     // a table sorts itself when it is first walked through
    const std::lock_guard lock(guard);
    Field field;
    for (const auto& map : mapData()) {
        // A map answers to its number or to its image key. Maps that share an image key all add
        // their roads to one picture, and the base is that of the last one found.
        if (std::to_string(map.id) != keyOf(path) && map.imgKey != keyOf(path)) continue;
        field.base = map.endPoint;
        for (const auto& row : pathData()) {
            if (row.mapId != map.id) continue;
            auto& road = field.roads.emplace_back();
            // Steps count from 1, so half a step back gives the middle of a square: step 1 lies at
            // 9.5 and step 3 at 47.5.
            for (const GridPoint step : row.path) road.push_back({(step.x - 0.5) * STEP, (step.y - 0.5) * STEP});
        }
    }
    return field;
}
void battlefield(Sketch& s, std::string_view path) {
    const auto [roads, base] = fieldOf(path);
    // Without roads there is nothing to lay over the land, so a plain country stands in for the
    // battlefield.
    if (roads.empty())
        drawCountry(s, keyOf(path));
    else
        drawBattlefield(s, keyOf(path), roads, base);
}
void country(Sketch& s, std::string_view path) { drawCountry(s, path); }
void title(Sketch& s, std::string_view) { drawTitle(s); }
void logo(Sketch& s, std::string_view) {
    s.word("TAM QUỐC", s.width / 2, s.height * 0.42, s.height * 0.5, GOLD.lighter(0.45), LACQUER.darker(0.35),
           s.width - 20);
    s.word("Thủ Thành", s.width / 2, s.height * 0.82, s.height * 0.2, WHITE, INK);
}
void largeButton(Sketch& s, std::string_view path) {
    const std::string_view key = keyOf(path);
    const Colour c = key.find("egister") != key.npos ? SLATE : LACQUER;
    const std::string_view word = key.find("egister") != key.npos ? "Đăng Ký"
                                  : key == "create"               ? "Tạo Nhân Vật"
                                                                  : "Đăng Nhập";
    drawPlate(s, 0, 2, s.width, s.height - 2, key.ends_with("hover") ? c.lighter(0.25) : c);
    // The plate's front ends a fold above its lower edge, so its middle is above that of the
    // picture. At 66 high the front runs from 3 to 53.2, with its middle at 28.1, close to 0.43 of
    // the height.
    s.word(word, s.width / 2, s.height * 0.43, s.height * 0.36, GOLD.lighter(0.6), INK, s.width * 0.64);
}
void spell(Sketch& s, std::string_view path) {
    // The folder belongs to the ending because numbers recur: 1001 is fire under skill and a bow
    // under pvpSkill.
    constexpr struct {
        std::string_view end, motif;
        Colour colour;
    } KNOWN[]{{"/skill/1001.jpg", "fire", LACQUER},         {"/skill/1002.jpg", "spell_ice", SLATE},
              {"/skill/1003.jpg", "spell_lightning", PLUM}, {"/skill/1004.jpg", "spell_wind", JADE},
              {"/pvpSkill/1001.jpg", "spell_bow", JADE},    {"/pvpSkill/1002.jpg", "sword", SLATE},
              {"/pvpSkill/1003.jpg", "fire", LACQUER},      {"/pvpSkill/1004.jpg", "armor", EARTH},
              {"/pvpSoul/1.png", "herosoul", JADE},         {"/pvpSoul/2.png", "herosoul", WHITE},
              {"/pvpSoul/3.png", "herosoul", LACQUER},      {"/pvpSoul/4.png", "herosoul", INK},
              {"/pvpSoul/5.png", "herosoul", GOLD},         {"/pvpSoul/6.png", "herosoul", PLUM}};
    constexpr Colour COLOURS[]{LACQUER, SLATE, PLUM, JADE, EARTH};
    const auto* const known = std::ranges::find_if(KNOWN, [&](const auto& one) { return path.ends_with(one.end); });
    const bool isKnown = known != std::end(KNOWN);
    // Made from the file's name, and asked for the colour before the number of points. Another
    // order of the two questions would change the pictures of unlisted spells.
    Whim whim(keyOf(path));
    const Colour colour = isKnown ? known->colour : COLOURS[whim.below(5)];
    const double x = s.width / 2, y = s.height / 2;
    s.box(0, 0, s.width, s.height).fillDown(colour.darker(0.2), colour.darker(0.6));
    s.glow(x, y, s.width * 0.46, colour.lighter(0.5));
    if (isKnown) return glyph(s, known->motif, x, y, s.width / 30);
    s.star(x, y, s.width * 0.34, 4 + int(whim.below(5)), 0.42).solid(colour.lighter(0.5), INK, 1.5);
}
void titleBar(Sketch& s, std::string_view) {
    s.box(0, 0, s.width, s.height).fillDown(LACQUER, LACQUER.darker(0.4)).box(0, s.height - 3, s.width, 2).fill(GOLD);
}
void back(Sketch& s, std::string_view) {
    // The wide ink stroke keeps the line for the narrower gold one on top, which leaves 2 pixels
    // of ink on either side.
    s.line({{s.width * 0.62, s.height * 0.24}, {s.width * 0.34, s.height / 2}, {s.width * 0.62, s.height * 0.76}})
        .draw(INK, 9, true)
        .draw(GOLD.lighter(0.5), 5);
}
void chatBack(Sketch& s, std::string_view) { s.box(0, 0, s.width, s.height, 4).fill(INK.faded(0.55)); }
void loadingBack(Sketch& s, std::string_view) { drawFrame(s, 0, 0, s.width, s.height, INK); }
void loadingFront(Sketch& s, std::string_view) {
    s.box(0, 5, s.width - 10, 16, 4).fillDown(GOLD.lighter(0.4), LACQUER.mixed(GOLD, 0.4));  // within the frame
}

// The size serves when the row names none, and the painter when the row's kind does not choose
// another.
struct Rule {
    std::string_view pattern;
    int width, height;
    void (*draw)(Sketch&, std::string_view path);
};
constexpr Rule RULES[] = {{"assets/loading/loading_bg.png", 640, 320, title},
                          {"assets/loading/progress_bg.png", 520, 26, loadingBack},
                          {"assets/loading/progress_fg.png", 520, 26, loadingFront},
                          {"assets/login/login_bg.jpg", 980, 600, title},
                          {"assets/login/logo.png", 460, 170, logo},
                          {"assets/login/bt_*", 240, 66, largeButton},
                          {"assets/loginForm/title.png", 980, 54, titleBar},
                          {"assets/loginForm/back.png", 54, 54, back},
                          {"assets/*Form/1*", 123, 123, avatar},
                          {"assets/*Form/*", 220, 60, largeButton},
                          {"*/hero/*", 144, 114, portrait},
                          {"res/ui/chatBg.png", 316, 138, chatBack},
                          {"*/role/*", 160, 220, figure},
                          {"*/newGuideHero/*", 220, 280, figure},
                          {"*/monster/*", 72, 72, monster},
                          {"*/map/*", 980, 600, battlefield},
                          {"*/skill/*", 64, 66, spell},
                          {"*Map/*", 980, 600, country},
                          {"*Bg*.jpg", 980, 600, country},
                          {"*bg*.jpg", 980, 600, country},
                          {"*cene*.jpg", 980, 600, country},
                          {"*/pvpSkill/*", 64, 66, spell},
                          {"*.jpg", 52, 52, thing},
                          {"*/equip/*", 78, 89, equipment},
                          {"*/prop/*", 78, 89, thing},
                          {"*/shop/*", 78, 89, article},
                          {"*/heroFragment/*", 78, 89, fragment},
                          {"*/giftBox/*", 78, 89, thing},
                          {"*/material/*", 78, 89, thing},
                          {"*/collection/*", 78, 89, thing},
                          {"*/rolePvpBook/*", 78, 89, article},
                          {"*/stone/*", 78, 89, thing},
                          {"*/vexil/*", 78, 89, thing},
                          {"*/peerless/*", 78, 89, thing},
                          {"*/specialEquip/*", 78, 89, thing},
                          {"*/seal/*", 78, 89, thing},
                          {"*", 52, 52, thing}};

// Lets a row choose a painter whatever its path. A file such as "pvpSoul/1.png" fits just the last
// rule, which draws a thing, and reaches spell through the kind. "thing" has no entry because
// drawFile handles it before it looks at the motif.
const std::map<std::string_view, void (*)(Sketch&, std::string_view)> MOTIFS{
    // for a feature's rows
    {"portrait", portrait}, {"avatar", avatar}, {"figure", figure},
    {"soldier", soldier},   {"spell", spell},   {"country", country}};

}  // namespace

Pixels drawFile(std::string_view path, const Looks& looks) {
    if (path.starts_with("assets/button/")) return drawPiece(keyOf(path), looks.of(keyOf(path)));
    const auto rule = std::ranges::find_if(RULES, [&](const Rule& rule) { return fits(path, rule.pattern); });
    Look look = looks.ofFile(path);
    // A width of 0 stands for no size given, and then both measures come from the rule. This
    // precedes the branch for pieces, since drawPiece makes its sketch from the look's size.
    if (!look.width) {
        look.width = rule->width;
        look.height = rule->height;
    }
    if (isKindOfPiece(look.kind)) return drawPiece(keyOf(path), look);
    const auto motif = MOTIFS.find(look.kind);
    Sketch sketch(look.width, look.height);
    // Things are told apart here because their painters need the row's word or colour, which the
    // common signature does not carry.
    if (look.kind == "thing" && !look.word.empty())
        writtenThing(sketch, look);
    else if (look.kind == "thing")
        colouredThing(sketch, path, colourOf(look.colour));
    else
        (motif == MOTIFS.end() ? rule->draw : motif->second)(sketch, path);
    return sketch.pixels();
}

std::string inputsOfFile(std::string_view path, const Looks& looks) {
    std::string inputs = (path.starts_with("assets/button/") ? looks.of(keyOf(path)) : looks.ofFile(path)).text();
    // The same pattern as the battlefield's rule; if one changes, so must the other, or the text
    // no longer tells what the picture is drawn from.
    if (!fits(path, "*/map/*")) return inputs;
    Field field = fieldOf(path);
    // The base joins as a last road of one point, so the loop below writes it too. The semicolon
    // after each road keeps a point that moves from one road to the next from leaving the text
    // unchanged.
    field.roads.push_back({field.base});
    for (const auto& road : field.roads) {
        for (const Point point : road) inputs += " " + std::to_string(point.x) + "," + std::to_string(point.y);
        inputs += ";";
    }
    return inputs;
}
