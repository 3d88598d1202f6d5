/*
 * Draws a winding road of numbered squares and walks a figure along it. The constructor lays out
 * the road, the squares and the figure once; setData() then brings the stamps up to date and plays
 * the walk. At its end arrive() frees the buttons through the owner's callback and claims a gift
 * still without a stamp. stop() cuts the walk short and frees the buttons itself, as arrive() will
 * not do it then.
 */
#include "ui/panel/runSignActivity/runSignInnerCanvas.h"

#include "data/signIn.h"
#include "globals/roleData.h"
#include "net/serviceManager.h"
#include "runtime/graphics.h"
#include "ui/kit/sequence.h"
#include "ui/panel/common/giftItem.h"
#include "ui/panel/common/smallPrizes.h"
#include "ui/scene/pvp/heroPvpNpc.h"

namespace {
constexpr int LINES = 4;
constexpr double LINE = RunSignInnerCanvas::SIZE.height / LINES, SECONDS_A_STEP = 0.2;
}  // namespace

// The columns are chosen so that steps 0 to _last fit on four lines: with _last = 40 there are 41
// squares, and 40 / 4 + 1 = 11 columns give 44 places. _last must stay declared before _columns,
// which is computed from it.
RunSignInnerCanvas::RunSignInnerCanvas(std::function<void(bool)> setClickable, std::string_view awardName)
    : _setClickable(std::move(setClickable)), _last(runStepLenght()), _columns(std::max(8, _last / LINES + 1)) {
    Graphics& road = put(make<Shape>(), {})->graphics();
    road.beginFill(Ink::label, 0.6);
    for (int step = 1; step <= _last; ++step) {
        const Point from = middleOf(step - 1), to = middleOf(step);
        const Point gap = {to.x - from.x, to.y - from.y};
        // A step down joins two lines, else the link is level. On lines that run leftwards gap.x
        // is negative, and half of it still leads to the middle between the squares. The links
        // measure 10 and 12, just the gaps that addSquare() leaves.
        if (gap.y > 0)
            road.rect({from.x - 5, from.y + LINE / 2 - 5, 10, 10});
        else
            road.rect({from.x + gap.x / 2 - 6, from.y - 5, 12, 10});
    }
    for (int step = 0; step <= _last; ++step) addSquare(step, awardName);
    // Added last to stand above the squares, and deaf to the mouse so that their tooltips still
    // work beneath it.
    _figure = put(make<View>(), middleOf(0));
    _figure->mouseEnabled = _figure->mouseChildren = false;
}

Point RunSignInnerCanvas::middleOf(int step) const {
    const int line = step / _columns, column = line % 2 ? _columns - 1 - step % _columns : step % _columns;
    return {(column + 0.5) * SIZE.width / _columns, (line + 0.5) * LINE};
}

void RunSignInnerCanvas::addSquare(int step, std::string_view awardName) {
    const double width = SIZE.width / _columns - 12, height = LINE - 10;
    const auto square = put(make<View>(), middleOf(step) + Point{-width / 2, -height / 2});
    square->inset({0, 0, width, height});
    if (const int* const giftId = runGiftStepDic().find(step)) {
        const auto gift = square->put(make<GiftItem>(), {width / 2 - 26, 8});
        gift->setBgVisible(false);
        gift->setIconPng(*giftId, GiftItem::gift);
        gift->scale(0.65);
        tooltip(*square, giftBoxTip(*giftId), 150);
        const auto stamp =
            square->text({.at = {0, 44}, .width = width, .color = Ink::gain, .bold = true, .align = "center"});
        stamp->mytext("Đã nhận");
        stamp->visible = false;
        _stamps[step] = stamp;
    } else if (step > 0) {
        tooltip(*square, awardName);
    }
    square->text({.at = {4, 2}, .color = Ink::gold, .bold = true})->mytext(std::to_string(step));
}

void RunSignInnerCanvas::showFigure() {  // anew, since the lord may have changed his looks
    constexpr double TALLNESS = 62;
    _figure->removeChildren();
    const auto lord = lordFigure(RoleData.curXingXiangId());
    // The height is checked because it divides; a figure of height 0 is left out.
    if (lord && lord->height() > 0) _figure->put(lord, {0, 28})->scale(TALLNESS / lord->height());
}

void RunSignInnerCanvas::setData(int previous, int step, int moved,
                                 const std::vector<GC_RunSign_InfoMessage::Square>& squares) {
    // The old walk has to end before the figure is placed again, or both would move it.
    _walk.end();
    showFigure();
    for (const auto& [at, stamp] : _stamps) stamp->visible = false;
    for (const auto& square : squares)
        if (square.state) getSuccess(square.step);

    _step = std::clamp(step, 0, _last);
    // Without a move the walk starts where it ends and consists of arrive() alone. From 3 to 7 it
    // has four moves of 0.2 seconds, one per square, so that the figure follows the bends. A
    // previous step beyond the new one is clamped to it, which also gives no walk.
    const int from = moved > 0 ? std::clamp(previous, 0, _step) : _step;
    _figure->moveTo(middleOf(from));
    std::vector<SequenceStep> walk;
    for (int next = from + 1; next <= _step; ++next)
        walk.push_back(
            moving(*_figure, SECONDS_A_STEP, {.x = middleOf(next).x, .y = middleOf(next).y, .ease = ease::linear}));
    walk.emplace_back([this] { arrive(); });
    play(_walk, std::move(walk));
}

void RunSignInnerCanvas::arrive() {  // also without a move: the window may have been closed during the last one
    _setClickable(true);
    // A hidden stamp means that the gift is unclaimed, so setData() must set the stamps before the
    // walk is played.
    if (const auto gift = _stamps.find(_step); gift != _stamps.end() && !gift->second->visible)
        send(CG_RunSign_Award{.step = _step});
}

void RunSignInnerCanvas::getSuccess(int step) {
    // The test keeps operator[] from adding an empty Ref for a step without a gift, which would
    // then be dereferenced.
    if (_stamps.contains(step)) _stamps[step]->visible = true;
}

void RunSignInnerCanvas::stop() {
    _walk.end();
    _figure->moveTo(middleOf(_step));
    _setClickable(true);
}
