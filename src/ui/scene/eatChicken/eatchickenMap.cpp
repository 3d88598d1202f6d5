/*
 * Keeps the pieces of a battle royale board by id and draws them between the cells below and the
 * effects above. updataMapInfo() has to come first: it sets the side that cell() divides by, and
 * until then updataMapelement() and redraw() do nothing. Changes to pieces, sight or poison end in
 * redraw(), which repaints the cells and decides which figures are visible. px and py carry the
 * player's target: choose() sets them to the clicked cell, place() to where his own piece stands
 * or goes.
 */
#include "ui/scene/eatChicken/eatchickenMap.h"

#include "com/zolt/resource/resourcePath.h"
#include "com/zolt/utils/tween.h"
#include "com/zolt/views/component/controls/swfLoader.h"
#include "data/battleRoyale.h"
#include "globals/userData.h"
#include "runtime/graphics.h"
#include "ui/common/autoTip.h"
#include "ui/scene/pvp/heroPvpNpc.h"

namespace {

constexpr double DRAWN_CELL = 56;  // figures are made for it, and scaled to the map's

bool isOwn(const RoyaleElement& element) { return element.kind == element.PLAYER && element.uid == UserData.uId; }

Ref<View> figureOf(const RoyaleElement& element) {  // about the middle of its cell
    const auto view = make<View>();
    if (element.kind == element.PLAYER) {
        // The scale divides by the height, so a lord without one is left out. One 92 high is
        // halved to 46.
        if (const auto lord = lordFigure(element.code); lord && lord->height() > 0)
            view->put(lord, {0, 18})->scale(46 / lord->height());
        view->text({.at = {-50, 12},
                    .width = 100,
                    .color = isOwn(element) ? Ink::gold : Ink::link,
                    .size = 11,
                    .align = "center"})
            ->mytext(element.name);
    } else if (element.kind == element.MONSTER) {
        // A code that is not in the list still gets a picture, the one with key 1.
        const auto* const monster = eatMonsterList().find(element.code);
        view->picture("eatChicken_monster" + std::to_string(monster ? monster->imageKey : 1), {-20, -20}, {40, 40});
    } else if (element.kind == element.BOX) {
        view->picture("eatChicken_box", {-18, -18}, {36, 36});
    } else if (const auto* const piece = eatEatEquipList().find(element.code)) {
        view->put(make<SWFLoader>(ResourcePath.getPropUrl(piece->imgKey)), {-19, -22})->scale(0.5);
    }
    // An unknown code gives an empty view and not null, because a null figure means that the piece
    // is gone.
    return view;
}

}  // namespace

EatchickenMap::EatchickenMap() {
    picture("eatChicken_mapBg", {-8, -8}, {SIZE + 16, SIZE + 16});
    _cells = put(make<View>(), {});
    _figures = put(make<View>(), {});
    _effects = put(make<View>(), {});
    _players = text({.at = {0, SIZE + 10}, .width = SIZE, .color = Ink::gold, .bold = true, .align = "center"});
    mouseChildren = false;
    onClick([this] { choose(mousePoint()); });
}

void EatchickenMap::updataMapInfo(int side, const std::vector<RoyaleElement>& elements) {
    constexpr int LARGEST = 40;
    _game.end();
    // Reset by hand, so that it does not stay true if a move is cut short before its end call.
    isMove = false;
    _pieces.clear();
    _figures->removeChildren();
    // At least 1 keeps cell() from dividing by zero; at most 40 bounds redraw() to 1600 cells of
    // 12.6 pixels.
    _side = std::clamp(side, 1, LARGEST);
    updataMapelement(elements);
}

void EatchickenMap::updataMapelement(const std::vector<RoyaleElement>& elements) {
    if (!_side) return;
    for (const auto& element : elements) {
        // With a side of 10 the cells run from 0 to 9; an element outside them is skipped.
        if (std::min(element.px, element.py) < 0 || std::max(element.px, element.py) >= _side) continue;
        Piece& piece = _pieces[element.id];
        // A new id, or one whose figure was destroyed, takes the whole element. A piece that still
        // stands only has its place updated.
        if (!piece.figure) {
            piece = {element, _figures->put(figureOf(element), middleOf(element.px, element.py))};
            piece.figure->scale(cell() / DRAWN_CELL);
        }
        // A fresh figure is already on its cell, so nothing glides, but the call is still needed
        // to set px and py for the player's own piece.
        place(piece, element.px, element.py);
    }
    redraw();
}

void EatchickenMap::place(Piece& piece, int toX, int toY) {
    const bool isHe = isOwn(piece.element);
    // This comes before the early return, so news that he still stands at 3,4 also takes back a
    // choice of 4,4.
    if (isHe) {
        px = toX;
        py = toY;
    }
    if (piece.element.px == toX && piece.element.py == toY) return;
    piece.element.px = toX;
    piece.element.py = toY;
    isMove = isMove || isHe;
    const Point to = middleOf(toX, toY);
    // The stored cell changes at once and only the figure takes half a second. The end call clears
    // isMove for the player's own piece and leaves it as it is for others.
    tween(_game, *piece.figure, 0.5, {.x = to.x, .y = to.y, .end = [this, isHe] { isMove = isMove && !isHe; }});
}

void EatchickenMap::sureMove(int toX, int toY) {
    if (auto* const he = own()) place(*he, toX, toY);
    redraw();
}

void EatchickenMap::destroyElement(const std::vector<int32_t>& ids) {
    for (const int id : ids) {
        const auto found = _pieces.find(id);
        if (found == _pieces.end() || !found->second.figure) continue;
        // The entry stays with a null figure, so nameOf() still finds the fallen and a repeated id
        // does nothing.
        const auto figure = std::exchange(found->second.figure, {});
        // The end call holds its own reference, as the entry has just given up the figure.
        tween(_game, *figure, 0.5, {.alpha = 0, .delay = 0.5, .end = [figure] { figure->removeFromParent(); }});
    }
    redraw();
}

void EatchickenMap::updataPoison(int rings) {
    _poison = rings;
    redraw();
}

void EatchickenMap::updataSee(int cells) {
    _see = std::max(0, cells);
    redraw();
}

void EatchickenMap::updataRoleNum(int players) { _players->mytext(substitute("Còn {0} người chơi", {players})); }

void EatchickenMap::isMe(bool now) {
    if (std::exchange(_isMe, now) != now) redraw();
}

void EatchickenMap::settlEment(const GC_ROUND_BATTLE_RECORDMessage& fight) {
    const auto rise = [this](int id, const std::string& html, uint32_t color, Point moved) {
        const auto found = _pieces.find(id);
        // Nothing rises over a piece that is gone or out of sight, so a fight in the fog does not
        // show its place.
        if (found == _pieces.end() || !found->second.figure || !found->second.figure->visible) return;
        const Point at = middleOf(found->second.element.px, found->second.element.py);
        AutoTip::alertRise(html, color, *_effects, {.at = {at.x + moved.x, at.y + moved.y}, .by = -40});
    };
    rise(fight.attacker, substitute("-{0}", {fight.taken}), Ink::lacking, {-18, -24});
    rise(fight.defender, substitute("-{0}", {fight.dealt}), Ink::gold, {18, -24});
    // Without a loser this gives the attacker.
    const int winner = fight.loser == fight.attacker ? fight.defender : fight.attacker;
    // The names stack downwards, at 16, 32 and so on below the middle of the cell; an id without a
    // row takes no space.
    for (double y = 0; const int id : fight.loot)
        if (const auto* const piece = eatEatEquipList().find(id)) rise(winner, piece->name, Ink::gain, {0, y += 16});
}

void EatchickenMap::clear() {
    // This clamps the side to 1 and redraws, so the side may be zeroed and the cells wiped only
    // after it.
    updataMapInfo(0, {});
    _side = _poison = _see = px = py = 0;
    isOver = _isMe = false;
    _cells->graphics().clear();
    _effects->removeChildren();
    _players->mytext("");
}

std::string EatchickenMap::nameOf(int id) const {
    const auto found = _pieces.find(id);
    return found == _pieces.end() ? "?" : found->second.element.name;
}

std::string EatchickenMap::nameOf(Long uid) const {
    for (const auto& [id, piece] : _pieces)
        if (piece.element.kind == RoyaleElement::PLAYER && piece.element.uid == uid) return piece.element.name;
    // A player who is not on the board is named by his uid.
    return uid.text();
}

EatchickenMap::Piece* EatchickenMap::own() {
    for (auto& [id, piece] : _pieces)
        if (piece.figure && isOwn(piece.element)) return &piece;
    return nullptr;
}

int EatchickenMap::distance(int toX, int toY) {  // one who has fallen sees all
    const auto* const he = own();
    // A diagonal step counts as one: from 2,3 to 5,4 it is 3. With no piece of his own it is 0,
    // within any sight.
    return he ? std::max(std::abs(toX - he->element.px), std::abs(toY - he->element.py)) : 0;
}

void EatchickenMap::choose(Point at) {
    // The box ends at SIZE - 1 so that the division stays below the side: with 10 cells, 503 /
    // 50.4 gives 9.
    if (!_isMe || isMove || !own() || !Box{0, 0, SIZE - 1, SIZE - 1}.contains(at)) return;
    const int toX = int(at.x / cell()), toY = int(at.y / cell());
    // Reach is one less than sight: with a sight of 3 he may choose a cell 2 steps away but only
    // see one at 3.
    if (distance(toX, toY) >= _see) return;
    px = toX;
    py = toY;
    redraw();
}

void EatchickenMap::redraw() {
    constexpr uint32_t GRASS[]{0x7e8f52, 0x73844a}, POISON = 0x8a2fa8, FOG = 0x14100c, REACH = 0xffffff;
    if (!_side) return;
    Graphics& pen = _cells->graphics();
    pen.clear();
    const auto paint = [&](int x, int y, uint32_t color, double strength, double margin = 0) {
        pen.beginFill(color, strength);
        pen.rect({x * cell() + margin, y * cell() + margin, cell() - 2 * margin, cell() - 2 * margin});
        pen.endFill();
    };
    const bool mayMove = _isMe && own();
    for (int row = 0; row < _side; ++row)
        for (int column = 0; column < _side; ++column) {
            const int steps = distance(column, row);
            paint(column, row, GRASS[(row + column) % 2], 1);
            // Compares the distance to the nearest edge: on a side of 10, two rings cover rows and
            // columns 0, 1, 8 and 9. The layers are translucent, so grass has to be painted first.
            if (std::min({row, column, _side - 1 - row, _side - 1 - column}) < _poison) paint(column, row, POISON, 0.6);
            if (steps > _see) paint(column, row, FOG, 0.6);
            if (mayMove && steps < _see) paint(column, row, REACH, 0.22, 2);
        }
    if (mayMove) paint(px, py, Ink::gold, 0.7, 2);
    // Uses the stored cells, so a figure shows or hides by its destination while it is still
    // gliding.
    for (const auto& [id, piece] : _pieces)
        if (piece.figure) piece.figure->visible = distance(piece.element.px, piece.element.py) <= _see;
}
