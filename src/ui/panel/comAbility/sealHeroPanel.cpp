/*
 * Fills the hero list with seal holders in two steps: the inherited request to fill it only sends
 * a message, and the reply runs updataSeal, which reads the holders and hands them to the base
 * class. With no holder the panel hides and a notice closes it. Choosing a hero leads through
 * forgetHero, if he differs from the last, to showHero.
 */
#include "ui/panel/comAbility/sealHeroPanel.h"

#include "ui/kit/window.h"
#include "ui/panel/alertNotice.h"
#include "util/soldierUtil.h"

void SealHeroPanel::updateHeroList(const std::vector<HeroRef>&, int) { send(CG_CommanderSeal_ListMessage{}); }

void SealHeroPanel::updataSeal() {
    const auto holders = SealUtil::getComAbilityList();
    visible = !holders.empty();
    if (visible) return HeroAbstractPanel::updateHeroList(holders);
    AlertNotice::show(getString("comAbilitynoHero"), 0, -1, [this] { closePanel(); });
}

void SealHeroPanel::clear() {
    HeroAbstractPanel::clear();
    _shownId = {};
    forgetHero();
}

void SealHeroPanel::upateMiddleCurHero(bool) {
    // Choosing the same hero again keeps his figures on screen while showHero runs once more.
    if (std::exchange(_shownId, _curHeroId) != _curHeroId) forgetHero();
    showHero(_curHeroData);
}

std::vector<Ref<GameTextField>> SealHeroPanel::figureFields(Point at) {
    std::vector<Ref<GameTextField>> fields;
    for (const auto* key : {"attack", "attackSpeed", "blood"}) {
        fields.emplace_back(text({.at = at, .color = Ink::label}))->myHtmlText(getString(key));
        fields.push_back(text({.at = at + Point{84, 0}, .bold = true}));
        at.y += 24;
    }
    return fields;
}

void SealHeroPanel::showFigures(const std::vector<Ref<GameTextField>>& fields, const Attributes* figures) {
    // Even indexes hold the captions, so values sit at 1, 3 and 5. Attack and hp are divided by
    // 100: 2500 gives 25.
    fields[1]->mytext(figures ? Value(double(figures->attack) / 100).text : "");
    fields[3]->mytext(figures ? Value(figures->speed).text : "");
    fields[5]->mytext(figures ? Value(double(figures->hp) / 100).text : "");
}

namespace {
const ReplyTo<&SealHeroPanel::sealsListed> onSeals;
}
