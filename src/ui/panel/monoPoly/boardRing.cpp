/*
 * Draws the cells of one mission as a ring and moves the player's figure along it. Cells and
 * figure take their positions from the same function, so a change to the layout moves both. The
 * figure is mirrored as a whole to face left, and its arrow and buffs are adjusted to that.
 */
#include "ui/panel/monoPoly/boardRing.h"

#include "com/zolt/resource/resourcePath.h"
#include "com/zolt/utils/tween.h"
#include "com/zolt/views/component/controls/swfLoader.h"
#include "data/hero.h"
#include "globals/constObject.h"
#include "globals/roleData.h"
#include "ui/kit/playOnce.h"
#include "ui/panel/monoPoly/boardRules.h"
#include "util/bagItem.h"
#include "util/colorUtil.h"

using namespace DiceBoard;

namespace {

class StepItem final : public View {
public:
    StepItem(const MonoPolyGridTemplateData& row, bool finished) {
        const int kind = row.imgType;
        picture(kind == BLESSING ? "monoPoly_55" : "monoPoly_" + std::to_string(kind),
                {-34, kind == START ? -40.0 : -30}, {68, 60});
        if (kind == HERO) put(boardHeroFigure(), {0, 37})->scale(0.8);
        tooltip(*this, row.tipStr);
        // The tooltip is set already, so a finished cell keeps it but gets neither bubble nor
        // effect.
        if (finished) {
            ColorUtil::setHalfColor(*this);
            return;
        }
        if (kind == PRIZE && row.giftItem.itemId) addBubble(row.giftItem);
        playOnce(_life, {"MonoPoly_UpdateEffect", "monoPolyEffect"}, ClipShow{.at = Point{}, .parent = this});
    }

private:
    void addBubble(const Prize& prize) {
        const auto bubble = clip({"TipEffect", "monoPolyEffect"}, {30, -20});
        auto* const inner = bubble->child<Clip>("mc");
        if (!inner) return;
        const auto image = make<SWFLoader>(ResourcePath.getPropUrl(EquipUtil::getBagItemVo(prize).imgKey));
        image->resize(35, 35);
        image->moveTo({10, 11});
        inner->addChild(image);
    }
    Life _life;
};

}  // namespace

Ref<View> boardHeroFigure() {
    auto figure = make<View>();
    if (const auto* const hero = heroData().find(ConstObject.monoPolyHeroId))
        figure->clip({"Hero" + hero->pvpImg, "pvpHero" + hero->pvpImg});
    return figure;
}

// Steps 0 to 5 go right along the top, 6 to 9 down, 10 to 14 left along the bottom, and the rest
// up again. Step 7 is column 5, row 2: 79 + 365 = 444 and 125 + 132 = 257.
Point BoardRing::place(int step) {
    const int column = step <= 5 ? step : step <= 9 ? 5 : std::max(0, 14 - step);
    const int row = step <= 5 ? 0 : step <= 14 ? std::min(4, step - 5) : LAP - step;
    return {79.0 + 73 * column, 125.0 + 66 * row};
}

void BoardRing::updateCurSteps(int mission) {
    removeChildren();
    // The mission's ids end at a multiple of LAP, so its last id has remainder 0 and lands on the
    // starting corner.
    const int last = LAP * std::min(mission, MISSIONS);
    for (const bool bubbles : {false, true})  // no neighbour covers a bubble
        for (int id = last; id > last - LAP; --id)
            if (const auto* const row = monoPolyGridDic().find(id); row && (row->imgType == PRIZE) == bubbles)
                put(make<StepItem>(*row, mission > MISSIONS), place(id % LAP));
}

BoardFigure::BoardFigure(int step) : _walks(RoleData.curXingXiangData().isWalkedRole()) {
    const auto& pic = RoleData.curXingXiangData().pic;
    mouseEnabled = mouseChildren = false;
    _lord = clip({"Master_" + pic, "Master" + pic});
    _lord->gotoAndPlay("stand");
    _arrow = picture("monoPoly_arrow");
    _buffs = put(make<View>(), {0, -100});
    moveTo(BoardRing::place(step));
    // Only the bottom row lies below 380, at 125 + 4 * 66 = 389, and there the way leads left.
    face(y > 380);
    point(step, step);
}

void BoardFigure::walk(Life& life, int toStep, Call arrived) {
    const Point to = BoardRing::place(toStep);
    face(to.x < x);
    // The arrow shows the step being made, and on arrival the next one: walking to 5 it points
    // right, then down.
    point(toStep - 1, toStep);
    if (_walks) _lord->gotoAndPlay("walk");
    tween(life, *this, 0.5, {.x = to.x, .y = to.y, .ease = ease::linear, .end = [this, toStep, arrived] {
                                 _lord->gotoAndPlay("stand");
                                 point(toStep, toStep);
                                 arrived();
                             }});
}

// Along the bottom row the mirrored figure turns the unrotated arrow to the left. A figure that
// does not walk has its arrow 20 higher.
void BoardFigure::point(int from, int step) {
    const double lift = _walks ? 0 : 20;
    const bool down = from >= 5 && from <= 8, up = from >= 14;
    _arrow->rotation = down ? 90 : up ? -90 : 0;
    _arrow->moveTo(down ? Point{30, -50 - lift} : Point{up ? -30.0 : -20, -lift});
    if (step == 0) face(false);
}

void BoardFigure::face(bool left) {
    scaleX = _buffs->scaleX = left ? -1 : 1;  // the buffs are read, and so mirrored back
    // Centres the icons, each 28 wide: two of them start at -28, or at 28 when mirrored.
    _buffs->x = -14.0 * double(_buffArr.size()) * scaleX;
}

void BoardFigure::addRoleBuff(Buff buff) {
    if (has(buff)) return;
    _buffs->picture("monoPoly_arrow" + std::to_string(buff), {28.0 * double(_buffArr.size()), 0}, {28, 28});
    _buffArr.push_back(buff);
    // Keeps the direction and only centres the longer row, so it must follow the push.
    face(scaleX < 0);
}

void BoardFigure::removeBuffs() {
    _buffArr.clear();
    _buffs->removeChildren();
}
