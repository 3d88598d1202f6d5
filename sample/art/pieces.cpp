/*
 * Draws the parts that windows are built of, such as frames, buttons, tabs, cells and signs.
 * drawPiece makes a sketch of the look's size, reads the state from the ending of the name, tints
 * the colour for it and hands all this as a Piece to the painter that KINDS holds for the look's
 * kind, or to icon if it holds none. Painters work from back to front, so later shapes cover
 * earlier ones. The look's colour word is often more than a colour: several painters read it as a
 * direction, a variant or a lit state. drawFrame, drawPlate and colourOf also serve the painters
 * of whole files.
 */
#include "pieces.h"

#include <algorithm>
#include <map>

#include "data/textPieces.h"
#include "figures.h"
#include "glyphs.h"
#include "scenes.h"

namespace {

constexpr Colour NIGHT = Colour::of(0x0E2238);

enum class State { NORMAL, OVER, DOWN, DISABLED, SELECTED };

// Endings are compared as they are, with no separator asked for: "btnOver" and "btn_over" are both
// OVER. A name with none of these endings is NORMAL.
State stateOf(std::string_view name) {
    const auto ends = [&](std::string_view ending) { return name.ends_with(ending); };
    if (ends("over") || ends("Over") || ends("hover")) return State::OVER;
    if (ends("down") || ends("Down") || ends("Click")) return State::DOWN;
    if (ends("disable") || ends("Disable")) return State::DISABLED;
    if (ends("selected") || ends("select") || ends("Selected")) return State::SELECTED;
    return State::NORMAL;
}
Colour in(State state, Colour c) {
    switch (state) {
        case State::OVER:
            return c.lighter(0.22);
        case State::SELECTED:
            return c.lighter(0.3);
        case State::DOWN:
            return c.darker(0.22);
        case State::DISABLED: {
            // The average keeps the brightness: 0.9, 0.3 and 0.3 give a grey of 0.5. It is mixed
            // in at 0.85, not in full, so a trace of the own colour remains.
            const double grey = (c.r + c.g + c.b) / 3;
            return c.mixed({grey, grey, grey, 1}, 0.85).darker(0.15);
        }
        default:
            return c;
    }
}
// Judged by the sum of the three channels, which is at most 3: 0.9, 0.6 and 0.3 make 1.8 and get
// the full white.
Colour lettersOn(Colour c) { return c.r + c.g + c.b > 1.75 ? WHITE : WHITE.darker(0.04); }

// Lives for one call of drawPiece, as it refers to the sketch, the look and the name without
// owning them. The colour is already tinted for the state, so a painter that uses it must not tint
// it again; one that starts from a fixed colour passes that through in itself. The name has been
// through stateless, so the state is to be read from its own field.
struct Piece {
    Sketch& s;
    std::string_view name;
    const Look& look;
    State state;
    Colour colour;
    double w, h;
};

void frame(Piece& p) { drawFrame(p.s, 0, 0, p.w, p.h, p.colour); }

void panel(Piece& p) {
    drawFrame(p.s, 0, 0, p.w, p.h, WOOD.darker(0.25));
    // The true keeps the box after filling, so that the same box can be outlined. Other painters
    // do likewise wherever one shape is filled and drawn, or drawn twice.
    p.s.box(9, 9, p.w - 18, p.h - 18, 5).fillDown(WOOD.darker(0.4), WOOD.darker(0.55), true).draw(GOLD.faded(0.35), 1);
    for (const Point corner : {Point{7, 7}, {p.w - 7, 7}, {7, p.h - 7}, {p.w - 7, p.h - 7}})
        p.s.circle(corner.x, corner.y, 3.4).solid(GOLD, INK, 1);
}

void page(Piece& p) {  // of an explanation, with a picture; its words are "title|line|line"
    const TextPieces lines(p.look.word, '|');
    // At most 300 wide, and in a narrow picture 8 pixels from either side: a width of 200 gives
    // 184.
    const double width = std::min(300.0, p.w - 16);
    panel(p);
    drawPlate(p.s, (p.w - width) / 2, 24, width, 48, LACQUER);
    p.s.word(lines[0], p.w / 2, 46, 22, GOLD.lighter(0.55), INK, width * 2 / 3);
    // With a title alone the picture takes the middle and is larger; with more lines it moves up
    // and shrinks to make room. The first line then stands 27 below the middle: in a height of 400
    // the lines lie at 227, 254 and so on.
    if (lines.size() < 2) return glyph(p.s, p.name, p.w / 2, p.h / 2, p.h / 90);
    glyph(p.s, p.name, p.w / 2, p.h * 0.37, p.h / 110);
    for (size_t i = 1; i < lines.size(); ++i)
        p.s.word(lines[i], p.w / 2, p.h * 0.5 + 27.0 * double(i), 16, PARCHMENT, INK, p.w - 40);
}

// The words may take 0.66 of the width. The plate's tails take at most 0.12 on either side, so the
// words stay on its front.
void plate(Piece& p) {
    drawPlate(p.s, 0, 0, p.w, p.h, p.colour);
    if (!p.look.word.empty())
        p.s.word(p.look.word, p.w / 2, p.h / 2 - 1, std::min(22.0, p.h * 0.5), GOLD.lighter(0.55), INK, p.w * 0.66);
}

// A piece that begins lower than its picture, where a window places the picture higher than what it belongs to.
void lowered(Piece& p, double by, void (*draw)(Piece&)) {
    // The copy has a height of its own but draws on the same sketch, since that is a reference.
    // The caller's piece keeps its full height, and back undoes the shift that at makes.
    Piece lower = p;
    lower.h -= by;
    p.s.at(0, by);
    draw(lower);
    p.s.back();
}
// The plate is 44 high whatever the picture is: at a height of 60 it begins at 16 and ends at the
// lower edge.
void hungPlate(Piece& p) { lowered(p, p.h - 44, plate); }
void sunkPanel(Piece& p) { lowered(p, 52, panel); }

void titled(Piece& p) {  // a window's ground with its title inside
    panel(p);
    // 110 is half of the plate's width and centres it. Its front is 220 - 2 * 26.4 = 167.2 wide,
    // and the 150 allowed to the title keep within that.
    drawPlate(p.s, p.w / 2 - 110, 2, 220, 34, LACQUER);
    p.s.word(p.look.word, p.w / 2, 17, 16, GOLD.lighter(0.55), INK, 150);
}

void caption(Piece& p) {  // a strip with words along the lower edge, over the thing that they speak of
    constexpr double HIGH = 15;
    // Slightly see-through, so that the thing is not wholly cut off. It is counted from the lower
    // edge, which lets cell put it over a box of any height.
    p.s.box(0, p.h - HIGH, p.w, HIGH, 3).fill(p.colour.darker(0.45).faded(0.85));
    p.s.word(p.look.word, p.w / 2, p.h - HIGH / 2, 11, WHITE, INK, p.w - 4);
}

void noted(Piece& p) {  // a window's ground with a hint along the lower edge
    panel(p);
    p.s.word(p.look.word, p.w / 2, p.h - 15, 11, PARCHMENT, INK, p.w - 40);
}

void tassel(Piece& p) {
    const double x = p.w / 2, size = p.w / 24;
    p.s.line({{x, 0}, {x, p.h * 0.4}}).draw(GOLD, 2);
    p.s.line({{x, p.h * 0.4}, {x, p.h - 2}}).draw(INK, 9, true).draw(LACQUER.lighter(0.1), 6.5);
    // Drawn after both lines, so that it covers the joint of cord and tassel.
    glyph(p.s, "lantern", x, p.h * 0.4, size);
}

// A number, a letter or a sign: it is the picture, where longer words are its caption.
bool isMark(const Look& look) {
    // A digit anywhere allows two characters, otherwise one: "12" and "A" are marks, "x10" is not.
    // The size counts bytes, so a single letter with an accent is longer than one and counts as
    // words.
    const bool isNumber = look.word.find_first_of("0123456789") != look.word.npos;
    return !look.word.empty() && look.word.size() <= (isNumber ? 2 : 1);
}

void button(Piece& p) {
    // Changed before anything is drawn, because the body below and the choice of the letters'
    // colour both start from it.
    if (p.look.colour == "gold") p.colour = p.colour.mixed(LACQUER, 0.12).darker(0.2);  // light words stand on it
    // A pressed button moves everything but its shadow down by a pixel, so the body sinks towards
    // the shadow.
    const double push = p.state == State::DOWN ? 1 : 0;
    p.s.box(1, 2.5, p.w - 2, p.h - 3, 6).fill(INK.faded(0.55));
    p.s.box(1.5, 1 + push, p.w - 3, p.h - 4, 6)
        .fillDown(p.colour.lighter(0.26), p.colour.darker(0.22), true)
        .draw(INK, 1.5);
    p.s.box(3.5, 3 + push, p.w - 7, p.h - 8, 4).draw(GOLD.lighter(0.45).faded(0.65), 1);
    p.s.box(5, 4 + push, p.w - 10, (p.h - 8) * 0.4, 3).fill(WHITE.faded(0.13));
    // A mark grows with the button while words stop at 16: at a height of 40 a mark is 24 high and
    // words are 16, at 30 they are 18 and 13.8.
    if (!p.look.word.empty())
        p.s.word(p.look.word, p.w / 2, p.h / 2 - 1 + push, isMark(p.look) ? p.h * 0.6 : std::min(16.0, p.h * 0.46),
                 lettersOn(p.colour), INK, p.w - 12);
}

void tab(Piece& p) {
    // A tab is lit by its name's state or by the word "red" in its row. A lit one is plain LACQUER
    // without a tint; the others take theirs from the state.
    const bool lit = p.state == State::SELECTED || p.look.colour == "red";
    const Colour wood = lit ? LACQUER : in(p.state, WOOD_LIGHT);
    p.s.blob({{3, p.h - 1}, {5, 5}, {14, 1.5}, {p.w - 14, 1.5}, {p.w - 5, 5}, {p.w - 3, p.h - 1}})
        .fillDown(wood.lighter(0.15), wood.darker(0.25), true)
        .draw(INK, 1.4);
    p.s.line({{12, 4}, {p.w - 12, 4}}).draw(GOLD.faded(lit ? 1 : 0.45), 1.2);
    p.s.word(p.look.word, p.w / 2, p.h / 2 + 1, 14, lit ? GOLD.lighter(0.6) : PARCHMENT, INK, p.w - 18);
}

void word(Piece& p) {  // or several, "line|line"
    const TextPieces lines(p.look.word, '|');
    // At least one line is counted, so an empty word does not divide by zero. Three lines in a
    // height of 60 get 20 each, with their middles at 10, 30 and 50 and letters of 12.4.
    const double high = p.h / double(std::max<size_t>(lines.size(), 1));
    // Here the colour word speaks of the letters and what they stand on, and means other colours
    // than in colourOf. The tint for the state is therefore added where the lines are written.
    const Colour letters = p.look.colour == "dark"    ? PARCHMENT.darker(0.35)
                           : p.look.colour == "paper" ? LACQUER.darker(0.5)  // for a light ground
                                                      : GOLD.lighter(0.6);
    for (size_t i = 0; i < lines.size(); ++i)
        p.s.word(lines[i], p.w / 2, high * (double(i) + 0.5), std::min(20.0, high * 0.62), in(p.state, letters),
                 p.look.colour == "paper" ? PARCHMENT : INK, p.w - 6);
}

// What the words speak of says more than a picture's name.
std::string_view motifOf(const Piece& p) {
    // The whole word has to match, so "Thần Kiếm" needs a row beside "Kiếm". Names with a slash
    // are glyph names made of folder and file. A word that is not listed, or an empty one, leaves
    // the piece's own name as the motif.
    constexpr std::pair<std::string_view, std::string_view> MOTIFS[]{{"Kim", "coin"},
                                                                     {"Mộc", "tree"},
                                                                     {"Thủy", "spell_ice"},
                                                                     {"Hỏa", "fire"},
                                                                     {"Thổ", "wood_stone"},
                                                                     {"Công", "sword"},
                                                                     {"Tốc", "spell_lightning"},
                                                                     {"Cung", "spell_bow"},
                                                                     {"Pháo", "fire"},
                                                                     {"Phép", "spell_lightning"},
                                                                     {"Võ", "sword"},
                                                                     {"Nâng", "up"},
                                                                     {"Hết", "lock"},
                                                                     {"Dỡ", "spell_wind"},
                                                                     {"Dỡ Hết", "spell_wind"},
                                                                     {"Chúa Công", "lord"},
                                                                     {"Bạn Bè", "friend"},
                                                                     {"Viễn Chinh", "boat"},
                                                                     {"Cửa Hàng", "marketstall"},
                                                                     {"Hàng Hiếm", "marketstall"},
                                                                     {"Hàng Có Hạn", "marketstall"},
                                                                     {"Quà Năm Mới Lam Toản", "BlueDiamond"},
                                                                     {"Người Tuyết", "prop/snowball"},
                                                                     {"Làm Bánh", "/cake"},
                                                                     {"Báo Danh", "calendar"},
                                                                     {"Mỗi Ngày", "clock"},
                                                                     {"Năng Động", "spell_lightning"},
                                                                     {"Hoạt Động", "lantern"},
                                                                     {"Thế Giới", "house"},
                                                                     {"Lò Rèn", "sword"},
                                                                     {"Cầu May", "dice"},
                                                                     {"Sưu Tầm", "chest_box"},
                                                                     {"Năng Lực", "up"},
                                                                     {"Đội Hình", "soldier"},
                                                                     {"Kiếm Khí", "sword"},
                                                                     {"Phi Kiếm", "spell_wind"},
                                                                     {"Vạn Kiếm", "star"},
                                                                     {"Thiên Kiếm", "fire"},
                                                                     {"Tửu Quán", "cup"},
                                                                     {"Cường Hóa", "sword"},
                                                                     {"Huấn Luyện", "gem"},
                                                                     {"Quay Lại", "house"},
                                                                     {"Linh Phấn", "prop/dustYellow"},
                                                                     {"Đan", "pill"},
                                                                     {"Tẩy Luyện", "gem"},
                                                                     {"Đá Cường Hóa", "gem"},
                                                                     {"Long Hống", "spell_wind"},
                                                                     {"Hỏa Long", "fire"},
                                                                     {"Thiên Long", "spell_lightning"},
                                                                     {"Sinh Lực", "heart"},
                                                                     {"Tầm", "spell_bow"},
                                                                     {"Bánh Bao", "food"},
                                                                     {"Lôi Quyển", "book"},
                                                                     {"Khôi", "helmet"},
                                                                     {"Kiếm", "sword"},
                                                                     {"Thần Kiếm", "sword"}};
    const auto* const known = std::ranges::find(MOTIFS, p.look.word, [](const auto& one) { return one.first; });
    return known == std::end(MOTIFS) ? p.name : known->second;
}

void poster(Piece& p) {  // an advertisement: a thing in rays of light, and its words beneath
    // The words push the centre up from 0.5 to 0.42 of the height. The reach is the shorter way to
    // an edge, so the rays stay inside: a poster of 300 x 200 with words has its centre at 84 and
    // a reach of 84.
    const double x = p.w / 2, y = p.h * (p.look.word.empty() ? 0.5 : 0.42), reach = std::min(p.w / 2, y);
    drawFrame(p.s, 0, 0, p.w, p.h, p.colour.darker(0.25));
    p.s.star(x, y, reach * 0.9, 16, 0.55).fill(GOLD.faded(0.22)).glow(x, y, reach * 0.85, GOLD.lighter(0.4));
    glyph(p.s, motifOf(p), x, y, reach / 20);
    p.s.word(p.look.word, x, p.h * 0.86, std::min(28.0, p.h * 0.13), GOLD.lighter(0.6), INK, p.w - 24);
}

void round(Piece& p) {
    // The circle lies against the upper left corner, with the shorter side as its width. In a
    // picture of 60 x 76 it ends at 60, and the words at 62.5 fall around its lower edge.
    const double r = std::min(p.w, p.h) / 2;
    p.s.circle(r, r, r - 1.5).solid(p.colour, INK, 1.6).circle(r, r, r - 4.5).draw(GOLD.lighter(0.3), 1.2);
    // A mark takes the place of the glyph. Longer words share the picture with it, so below the
    // glyph moves up and becomes smaller.
    if (isMark(p.look)) {
        p.s.word(p.look.word, r, r, r * 1.1, WHITE, INK, r * 1.4);
        return;
    }
    const bool written = !p.look.word.empty();
    glyph(p.s, motifOf(p), r, written ? r * 0.8 : r, r / (written ? 19 : 15));
    if (written) p.s.word(p.look.word, r, p.h - r * 0.45, r * 0.34, WHITE, INK, p.w - 6);
}

void disc(Piece& p) {  // the ground of a wheel
    const double r = std::min(p.w, p.h) / 2;
    p.s.circle(r, r, r - 1.5).solid(p.colour, INK, 2).circle(r, r, r - 5).draw(GOLD.lighter(0.2), 2.5);
}

void wedge(Piece& p) {  // a sector of a wheel, with its tip at the bottom
    p.s.shape({{p.w / 2, p.h}, {1, p.h * 0.035}, {p.w / 2, 1}, {p.w - 1, p.h * 0.035}}).solid(p.colour, GOLD, 1.2);
}

// The layers are pictures of one size with common coordinates, so they fit when laid upon each
// other. Moving one means moving its neighbours: rightHand2 is centred on 372, 230, just where the
// arm of rightHand1 ends.
void snowman(Piece& p) {  // one layer of the figure, by the end of its name; all are 454 x 436
    const auto is = [&](std::string_view part) { return p.name.ends_with(part); };
    // Of two variants with the same shape, the one that ends in 2 is red and the other wooden.
    const Colour own = is("2") ? LACQUER : WOOD_LIGHT;
    if (is("body1")) p.s.circle(227, 310, 105).solid(WHITE, SLATE, 2);
    if (is("body2")) p.s.box(177, 245, 100, 130, 30).solid(JADE).circle(227, 285, 7).circle(227, 325, 7).fill(GOLD);
    if (is("head")) p.s.circle(227, 155, 68).solid(WHITE, SLATE, 2).circle(203, 145, 6).circle(251, 145, 6).fill(INK);
    if (is("head")) p.s.shape({{222, 158}, {262, 170}, {222, 176}}).solid(GOLD);
    if (is("scarf")) p.s.box(252, 215, 26, 75, 8).solid(LACQUER).box(165, 203, 124, 26, 13).solid(LACQUER);
    if (is("leftHand")) p.s.line({{132, 275}, {75, 225}}).line({{92, 240}, {66, 246}}).draw(WOOD_LIGHT, 8);
    if (is("rightHand1")) p.s.line({{322, 275}, {372, 230}}).draw(WOOD_LIGHT, 8);
    if (is("rightHand2")) p.s.circle(372, 230, 16).solid(own);
    if (is("hat1") || is("hat2"))
        p.s.shape({{178, 104}, {227, 24}, {276, 104}}).solid(own).box(168, 92, 118, 18, 9).solid(WHITE);
    if (is("weapen1") || is("weapen2"))
        p.s.line({{366, 295}, {382, 135}}).draw(own, 7).star(382, 128, 20, 6).solid(is("2") ? GOLD : own);
}

// The order is what makes the figure: the beard lies over the coat, the face over the beard, and
// the hat with its brim comes last to cover the top of the face, which begins at 70 while the brim
// reaches from 66 to 86.
void santa(Piece& p) {  // 180 x 240
    p.s.blob({{12, 232}, {24, 160}, {90, 135}, {156, 160}, {168, 232}}).solid(LACQUER.lighter(0.1));
    p.s.blob({{44, 100}, {90, 110}, {136, 100}, {130, 165}, {90, 205}, {50, 165}}).solid(WHITE);
    p.s.oval(90, 100, 38, 30).solid(PARCHMENT).circle(75, 98, 3.5).circle(105, 98, 3.5).fill(INK);
    p.s.oval(74, 124, 18, 8).solid(WHITE).oval(106, 124, 18, 8).solid(WHITE).circle(90, 112, 8).solid(LACQUER);
    p.s.shape({{50, 76}, {84, 14}, {148, 34}, {122, 42}, {130, 76}}).solid(LACQUER.lighter(0.1));
    p.s.box(42, 66, 96, 20, 10).solid(WHITE).circle(150, 38, 11).solid(WHITE);
}

void medal(Piece& p) {
    // Measured by the width alone: at 80 wide the radius is 36 and the medal spans 2 to 74 from
    // the top, and the words need the height below that.
    const double r = p.w / 2 - 4;
    // Chosen from the name without its state, so that the states of one medal share a ground and
    // differ by the tint.
    const Colour ground = Whim(p.name).below(2) ? LACQUER.darker(0.2) : SLATE.darker(0.25);
    p.s.circle(p.w / 2, r + 2, r)
        .solid(GOLD, INK, 1.6)
        .circle(p.w / 2, r + 2, r - 3.5)
        .solid(in(p.state, ground), INK, 1);
    glyph(p.s, motifOf(p), p.w / 2, r + 1, r / 15, colourOf(p.look.colour));
    p.s.word(p.look.word, p.w / 2, p.h - 8, 11, WHITE, INK, p.w - 8);
}

void cell(Piece& p) {
    p.s.box(1, 1, p.w - 2, p.h - 2, 5).fillDown(WOOD.darker(0.5), WOOD.darker(0.25), true).draw(INK, 1.6);
    // The row can light a cell for good with "gold", and the name's ending can light it for a
    // moment. Both give the same brighter and thicker border.
    const bool lit = p.look.colour == "gold" || p.state == State::OVER || p.state == State::SELECTED;
    p.s.box(2.5, 2.5, p.w - 5, p.h - 5, 4).draw(lit ? GOLD.lighter(0.4) : GOLD.darker(0.35), lit ? 2.2 : 1.2);
    if (!p.look.word.empty()) caption(p);
}

void rim(Piece& p) {  // at the very edge of what lies beneath it
    // Outlined but not filled, so what lies beneath stays visible.
    p.s.box(2, 2, p.w - 4, p.h - 4, 6).draw(INK, 3.4, true).draw(p.colour.lighter(0.15), 1.8);
}

void edge(Piece& p) {  // around a smaller thing beneath it
    p.s.box(11, 6, p.w - 22, p.h - 12, 8).draw(INK, 6, true);
    // Draws the box of the statement before, which its true has kept, as a lighter line within the
    // dark one.
    p.s.draw(p.colour.lighter(0.15), 3.4);
}

// Passes on the optional colour and not the piece's own, which would be WOOD when the row names
// none; so the glyph can tell that no colour was asked for. This is also what drawPiece falls back
// to for a kind that is not listed.
void icon(Piece& p) { glyph(p.s, motifOf(p), p.w / 2, p.h / 2, std::min(p.w, p.h) / 26, colourOf(p.look.colour)); }

void close(Piece& p) {
    const double r = p.w / 2;
    p.s.circle(r, r, r - 2).solid(in(p.state, LACQUER), INK, 1.6).circle(r, r, r - 4.6).draw(GOLD, 1.3);
    const double a = r * 0.62, b = p.w - a;
    // Both bars are drawn together, first in ink and then in gold. One after the other, the ink of
    // the second would cut through the gold of the first.
    p.s.line({{a, a}, {b, b}}).line({{b, a}, {a, b}}).draw(INK, 5, true).draw(GOLD.lighter(0.6), 2.6);
}

void arrow(Piece& p) {
    p.s.box(1, 1, p.w - 2, p.h - 2, 4).solid(in(p.state, WOOD_LIGHT), INK, 1.3);
    // The colour word is a direction here. The shape below points up, and the turn is in degrees
    // clockwise; any other word leaves it pointing up.
    const double turn = p.look.colour == "right"  ? 90
                        : p.look.colour == "down" ? 180
                        : p.look.colour == "left" ? 270
                                                  : 0;
    p.s.at(p.w / 2, p.h / 2, std::min(p.w, p.h) / 16, turn);
    p.s.shape({{-4.5, 2.5}, {0, -4}, {4.5, 2.5}}).solid(GOLD, INK, 1);
    p.s.back();
}

// The colour word chooses one part of a control: "round" is a ground, "dot" and "on" are marks
// without a ground, to lie over one, and any other word gives the square ground.
void tick(Piece& p) {
    const double r = p.w / 2;
    if (p.look.colour == "round") {
        p.s.circle(r, r, r - 1.5).solid(WOOD.darker(0.4), GOLD.darker(0.2), 1.4);
    } else if (p.look.colour == "dot") {
        p.s.circle(r, r, r * 0.45).solid(JADE.lighter(0.25), INK, 1.2);
    } else if (p.look.colour == "on") {
        p.s.line({{p.w * 0.2, p.h * 0.55}, {p.w * 0.42, p.h * 0.78}, {p.w * 0.82, p.h * 0.22}})
            .draw(INK, 5, true)
            .draw(JADE.lighter(0.35), 3);
    } else {
        p.s.box(1.5, 1.5, p.w - 3, p.h - 3, 3).solid(WOOD.darker(0.4), GOLD.darker(0.2), 1.4);
    }
}

void sign(Piece& p) {
    const double x = p.w / 2, y = p.h / 2, arm = p.w * 0.27;
    if (p.look.colour == "off") {
        p.s.line({{4, 4}, {p.w - 4, p.h - 4}}).draw(LACQUER, 3.4);
        return;
    }
    p.s.box(1, 1, p.w - 2, p.h - 2, 5).solid(in(p.state, JADE), INK, 1.4);
    // Nothing is drawn yet. A plus adds its upright first, so that both bars get one common
    // outline in the last line.
    p.s.line({{x - arm, y}, {x + arm, y}});
    if (p.look.colour == "plus") p.s.line({{x, y - arm}, {x, y + arm}});
    p.s.draw(INK, 4.6, true).draw(WHITE, 2.6);
}

void digit(Piece& p) {
    const size_t last = p.name.rfind('_');
    // "gold_12" shows "12", and a name without an underscore shows its last character, "num7" a
    // "7". The name must not be empty, as there is then no last character to take.
    std::string_view text = last == p.name.npos ? p.name.substr(p.name.size() - 1) : p.name.substr(last + 1);
    constexpr std::pair<std::string_view, std::string_view> signs[] = {
        {"dot", "."}, {"plus", "+"}, {"slash", "/"}, {"partitionLine", "/"}};
    for (const auto& [name, sign] : signs)
        if (text == name) text = sign;
    p.s.word(text, p.w / 2, p.h / 2, p.h * 0.86, p.look.colour == "red" ? LACQUER.lighter(0.25) : GOLD.lighter(0.5),
             INK, p.w);
}

void bar(Piece& p) { p.s.box(0.5, 0.5, p.w - 1, p.h - 1, 1.5).fill(INK, true).draw(GOLD.darker(0.45), 1); }
void filled(Piece& p) { p.s.box(0, 0, p.w, p.h, 1).fillDown(p.colour.lighter(0.3), p.colour.darker(0.1)); }
void track(Piece& p) {
    const bool grip = p.look.colour == "gold";
    // Half of the shorter side as the radius makes the ends round; the 1 taken off is the margin
    // of the box. Of the two parts just the grip answers to the state.
    p.s.box(1, 1, p.w - 2, p.h - 2, std::min(p.w, p.h) / 2 - 1)
        .solid(grip ? in(p.state, GOLD.darker(0.2)) : INK, grip ? INK : GOLD.darker(0.5), 1.2);
}
void star(Piece& p) {
    // "dark" has to be excluded by name because colourOf knows it as a colour. A star without a
    // colour word, or with an unknown one, is unlit as well.
    const bool isLit = p.look.colour != "dark" && colourOf(p.look.colour);
    const Colour own = p.look.colour == "gold" ? GOLD.lighter(0.15) : p.colour.lighter(0.35);
    p.s.star(p.w / 2, p.h / 2, p.w / 2 - 1.5, 5).solid(isLit ? own : WOOD_LIGHT.darker(0.2), INK, 1.2);
}
void line(Piece& p) { p.s.box(0, p.h / 2 - 1, p.w, 2).fill(GOLD.faded(0.6)); }
void ring(Piece& p) {
    p.s.oval(p.w / 2, p.h / 2, p.w / 2 - 4, p.h / 2 - 4)
        .draw(INK.faded(0.5), 6, true)
        .draw(GOLD.lighter(0.3), 3, true)
        .draw(WHITE.faded(0.6), 1);
}
void site(Piece& p) {  // where a tower may be built
    p.s.box(2, 2, p.w - 4, p.h - 4, 6).fill(PARCHMENT.faded(0.28), true).draw(GOLD.lighter(0.3).faded(0.9), 1.6);
    p.s.line({{p.w / 2 - 5, p.h / 2}, {p.w / 2 + 5, p.h / 2}})
        .line({{p.w / 2, p.h / 2 - 5}, {p.w / 2, p.h / 2 + 5}})
        .draw(INK.faded(0.5), 4, true)
        .draw(WHITE, 2);
}
void tower(Piece& p) {
    p.s.at(p.w / 2, p.h * 0.66, p.h / 70);
    // The tower is named by what follows from the first digit on: "tower12" gives "12". Without a
    // digit the position is held to the name's length, which gives an empty text where npos would
    // make substr throw.
    drawTower(p.s, p.name.substr(std::min(p.name.find_first_of("0123456789"), p.name.size())), true);
    p.s.back();
}
void flagged(Piece& p) {
    p.s.shape({{1, 1}, {p.w - 1, 1}, {p.w - 6, p.h / 2}, {p.w - 1, p.h - 1}, {1, p.h - 1}}).solid(p.colour, INK, 1.2);
    p.s.word(p.look.word, p.w / 2 - 2, p.h / 2, p.h * 0.55, WHITE, INK, p.w - 10);
}
void mood(Piece& p) {  // a round face, another one for each number
    const size_t digits = p.name.find_first_of("0123456789");
    // Reading stops at the first character after the digits, and a name without any counts as 1.
    // The number must fit an int, or stoi throws.
    const int number = digits == p.name.npos ? 1 : std::stoi(std::string(p.name.substr(digits)));
    const double r = p.w / 2, up = r * 0.78, low = r * 1.32, mouth = r * 0.42;
    const Colour skins[] = {GOLD.lighter(0.25), GOLD.mixed(LACQUER, 0.35), JADE.lighter(0.35)};
    // The skin changes after six faces: 1 to 6 have the first, 7 to 12 the second, 13 to 18 the
    // third, and 19 looks like 1 again.
    p.s.circle(r, r, r - 1.5).solid(in(p.state, skins[(number - 1) / 6 % 3]), INK, 1.3);
    for (const double side : {-1.0, 1.0}) {
        const double x = r + side * r * 0.36;
        // By the remainder of three the eyes are closed at 0, small at 1 and large at 2.
        if (number % 3 == 0)
            p.s.line({{x - 2.5, up}, {x + 2.5, up}}).draw(INK, 1.8);
        else
            p.s.circle(x, up, number % 3 == 1 ? 1.7 : 2.6).fill(INK);
    }
    // A positive bend puts the middle of the mouth below its ends, a smile, since y grows
    // downwards. Remainders 0 and 1 smile, 2 and 3 frown, 5 is straight, and 4 gets an open mouth
    // instead. Face 8 thus has the second skin, large eyes and a frown.
    const double bend = number % 6 < 2 ? mouth * 0.7 : number % 6 < 4 ? -mouth * 0.6 : 0;
    if (number % 6 == 4)
        p.s.circle(r, low, mouth * 0.6).fill(LACQUER.darker(0.4));
    else
        p.s.curve({{r - mouth, low - bend * 0.5}, {r, low + bend * 0.5}, {r + mouth, low - bend * 0.5}}).draw(INK, 1.8);
}
void npc(Piece& p) {  // its words are the number of the hero whom it shows
    const std::string_view who = p.look.word.empty() ? p.name : p.look.word;
    p.s.glow(p.w / 2, p.h * 0.38, std::min(p.w / 2, p.h * 0.38), PARCHMENT.faded(0.6));  // black hair on a dark window
    const double size = std::min(p.w * 0.84, p.h * 0.65);
    // Whichever is lower wins. In 200 x 200 the size is 130 and the bust stands at 123.5 rather
    // than 112; in 100 x 300 the size is 84 and 168 holds.
    drawBust(p.s, Warrior::ofName(who), p.w / 2, std::max(p.h * 0.56, size * 0.95), size);  // with room for a plume
}
void ground(Piece& p) {  // "dark" is dusk, for a scene that writes straight onto it
    drawCountry(p.s, p.name);
    if (p.look.colour == "dark") p.s.box(0, 0, p.w, p.h).fillDown(NIGHT.faded(0.8), NIGHT.faded(0.55));
}

// The one list of kinds: drawPiece picks its painter here, and isKindOfPiece tells drawFile from
// it which rows are pieces. A kind listed here therefore comes before a motif or a rule of the
// same name there. Some keys differ from their functions, as "fill", "hung" and "sunk" do.
const std::map<std::string_view, void (*)(Piece&)> KINDS{
    {"frame", frame},     {"panel", panel}, {"page", page},     {"plate", plate},     {"button", button},
    {"tab", tab},         {"word", word},   {"round", round},   {"medal", medal},     {"cell", cell},
    {"icon", icon},       {"close", close}, {"arrow", arrow},   {"tick", tick},       {"sign", sign},
    {"digit", digit},     {"bar", bar},     {"fill", filled},   {"track", track},     {"star", star},
    {"line", line},       {"ring", ring},   {"edge", edge},     {"site", site},       {"flagged", flagged},
    {"npc", npc},         {"mood", mood},   {"ground", ground}, {"disc", disc},       {"wedge", wedge},
    {"snowman", snowman}, {"santa", santa}, {"poster", poster}, {"hung", hungPlate},  {"sunk", sunkPanel},
    {"tassel", tassel},   {"rim", rim},     {"titled", titled}, {"caption", caption}, {"tower", tower},
    {"noted", noted}};

}  // namespace

bool isKindOfPiece(std::string_view kind) { return KINDS.contains(kind); }

// A word outside the table, the empty one too, gives no colour, and the caller decides what that
// means: drawPiece takes WOOD, star stays unlit. Words such as "right" or "plus", which painters
// use as variants, come out empty as well.
std::optional<Colour> colourOf(std::string_view word) {
    constexpr std::pair<std::string_view, Colour> colours[] = {
        {"red", LACQUER},     {"gold", GOLD.darker(0.12)}, {"green", JADE},
        {"blue", SLATE},      {"brown", WOOD_LIGHT},       {"light", WOOD_LIGHT.darker(0.1)},
        {"paper", PARCHMENT}, {"dark", WOOD.darker(0.35)}, {"purple", PLUM},
        {"orange", ORANGE},   {"white", WHITE.darker(0.1)}};
    for (const auto& [name, colour] : colours)
        if (name == word) return colour;
    return {};
}

void drawFrame(Sketch& s, double x, double y, double w, double h, Colour colour) {
    // Corners shrink with the shorter side: 26 gives 5.2, and from 40 on they stay at 8. The inner
    // lines take 1.5 and 2.5 less, so that their corners run along with the outer one.
    const double round = std::min(8.0, std::min(w, h) / 5);
    s.box(x + 0.8, y + 0.8, w - 1.6, h - 1.6, round)
        .fillDown(colour.lighter(0.05), colour.darker(0.12), true)
        .draw(INK, 1.6);
    s.box(x + 2.6, y + 2.6, w - 5.2, h - 5.2, round - 1.5).draw(GOLD.darker(0.12), 1.3);
    s.box(x + 4.4, y + 4.4, w - 8.8, h - 8.8, round - 2.5).draw(INK.faded(0.5), 0.8);
}

// A ribbon: two notched tails behind and a raised front. The tails hang lower by the fold, a fifth
// of the height, and the front ends as much above the lower edge, so words belong a little above
// the middle.
void drawPlate(Sketch& s, double x, double y, double w, double h, Colour colour) {
    // At a width of 240 a tail is 28.8 long; from 250 on it stays at 30.
    const double tail = std::min(w * 0.12, 30.0), fold = h * 0.2;
    for (const double side : {0.0, 1.0}) {
        // Measures from the left edge for side 0 and from the right edge for side 1, so one list
        // of points gives both tails. They reach 8 pixels under the front, which is drawn
        // afterwards and hides their inner ends.
        const auto at = [&](double from) { return side ? x + w - from : x + from; };
        s.shape({{at(1), y + fold},
                 {at(tail + 8), y + fold},
                 {at(tail + 8), y + h - 1},
                 {at(1), y + h - 1},
                 {at(tail * 0.45), y + (h + fold) / 2}})
            .solid(colour.darker(0.3), INK, 1.4);
    }
    s.box(x + tail, y + 1, w - 2 * tail, h - fold - 1, 4)
        .fillDown(colour.lighter(0.15), colour.darker(0.2), true)
        .draw(INK, 1.6);
    s.box(x + tail + 3, y + 3.6, w - 2 * tail - 6, h - fold - 6.4, 3).draw(GOLD, 1.2);
}

// The look needs a size by now, since the sketch is made from it; drawFile fills in a missing one
// before it calls this.
Pixels drawPiece(std::string_view name, const Look& look) {
    Sketch sketch(look.width, look.height);
    // Read from the full name, before stateless is applied to it for the piece.
    const State state = stateOf(name);
    Piece piece{sketch,
                stateless(name),
                look,
                state,
                in(state, colourOf(look.colour).value_or(WOOD)),
                double(look.width),
                double(look.height)};
    const auto kind = KINDS.find(look.kind);
    (kind == KINDS.end() ? icon : kind->second)(piece);
    return sketch.pixels();
}
