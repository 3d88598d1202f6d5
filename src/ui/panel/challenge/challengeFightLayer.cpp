/*
 * Turns the callbacks of a BoutPlayer into a small scene for one fight. Bouts raise the smoke,
 * blows send numbers up, and the end of a bout puts the figure in place. The end of the fight,
 * reached by playing or by jumpEnd, adds result and name and then calls _ended, which is empty
 * from then on and so marks the fight as over.
 */
#include "ui/panel/challenge/challengeFightLayer.h"

#include <cmath>

#include "ui/common/autoTip.h"
#include "ui/scene/pvp/heroPvpNpc.h"
#include "util/colorUtil.h"

namespace {

constexpr Box NAME_BAR{10, 114, 120, 22};
constexpr Point FEET{70, 110};

// A side may also hold a first entry with heroCode 0, which counts as nobody.
bool isSomebody(const std::vector<HeroPvpBean>& side) { return !side.empty() && side.front().heroCode; }

}  // namespace

std::string shownName(const std::vector<HeroPvpBean>& side) {
    return isSomebody(side) ? Fighter(side.front()).name : "";
}

ChallengeFightLayer::ChallengeFightLayer(int index, ChallengeFightBean fight, Call ended)
    : _fight(std::move(fight)), _ended(std::move(ended)) {
    picture("challengefight_itemBg_default", {}, SIZE);
    _figure = put(make<View>(), FEET);
    _figure->scale(0.9);
    picture("challengefight_nameBg", {NAME_BAR.x, NAME_BAR.y}, {NAME_BAR.width, NAME_BAR.height});
    picture("challengefight_" + std::to_string(index + 1), {5, 5}, {28, 28});
}

void ChallengeFightLayer::jumpEnd() {
    _player.stop();
    fightEnds();
}

void ChallengeFightLayer::boutBegins(const PvpFightOneBean&) {
    if (!_smoke) _smoke = clip({"PvpFightingSmoke", "pvpHero"}, FEET);
}

// Shows a hundredth of the hit, cut to a whole number: 250 gives 2, and 99 gives 0 and no number.
// Own losses rise at x = 20, the enemy's at x = 120.
void ChallengeFightLayer::hitFalls(const PvpHit& hit) {
    const double amount = std::trunc(hit.hp * 0.01);
    if (hit.type != PvpHit::BLOW || amount <= 0 || (hit.side() != FightSide::OWN && hit.side() != FightSide::ENEMY))
        return;
    const double x = hit.side() == FightSide::OWN ? NAME_BAR.x + 10 : NAME_BAR.x + NAME_BAR.width - 10;
    AutoTip::alertBlood("-" + Value(amount).text, *this, {{x, NAME_BAR.y - 20}});
}

// Several bouts may end in one fight, so a figure already standing is left alone.
void ChallengeFightLayer::placeFigure() {
    if (!_figure->numChildren() && isSomebody(_fight.myHerobeanShow))
        _figure->addChild(make<HeroPvpNpc>(Fighter(_fight.myHerobeanShow.front())));
}

void ChallengeFightLayer::fightEnds() {
    if (!_ended) return;
    const bool isWon = _fight.beanData.iswin == PvpFightBean::WON;
    removeChild(std::exchange(_smoke, {}));
    // Needed again here, as a skipped fight may not have finished a bout. The figure must stand
    // before it is blackened.
    placeFigure();
    if (!isWon) ColorUtil::setBlackColor(*_figure);
    picture(isWon ? "challengefight_result1" : "challengefight_result0", {84, 6}, {52, 24});
    text({.at = {NAME_BAR.x, NAME_BAR.y + 2}, .width = NAME_BAR.width, .height = 20, .align = "center"})
        ->mytext(shownName(_fight.myHerobeanShow));
    // Emptied before the call, so the owner hears of the end once.
    std::exchange(_ended, {})();
}
