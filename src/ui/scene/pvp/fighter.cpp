/*
 * Turns entries of a fight's record into fighters that can be drawn, and derives two lists from
 * them: the figure packages that are needed and the order in which heroes come to fight. Heroes
 * and bosses take name and figure from a HeroVo, lords from the table of forms.
 */
#include "ui/scene/pvp/fighter.h"

#include <utility>

#include "base/number.h"
#include "data/pvpSkill.h"
#include "util/heroBuilders.h"

Fighter::Fighter(const HeroPvpBean& entry, const HeroVo& hero)
    : bean(entry), name(hero.name), grade(hero.grade), figureKey(hero.pvpImg) {
    if (const auto* const skill = skillPvpData().find(hero.pvpSkillId)) skillName = skill->name;
}

Fighter::Fighter(HeroPvpBean entry) : bean(entry) {
    if (!entry.isLord()) {
        const HeroRef hero = HeroUtil::getPvpHeroItem(entry);
        *this = Fighter(entry, *hero);
        return;
    }
    // A trait below 1 counts as form 1. If the form has no row, the lord has an empty name and
    // figure 2.
    const auto* const form = xingXiangData().find(std::max(entry.trait, 1));
    name = form ? form->name : "";
    figureKey = form ? form->pic : "2";
}

bool Fighter::isBoss() const { return bean.type != HeroPvpBean::NOMAL && bean.type != HeroPvpBean::THOUSAND_TOWER; }
bool Fighter::hasOwnPackage() const {
    return !bean.isLord() && bean.type != HeroPvpBean::BOSS && bean.type != HeroPvpBean::REWARSOLDIER_BOSS;
}

std::vector<int> getFightHeroList(const std::vector<Fighter>& fighters) {
    std::vector<int> keys;
    for (const Fighter& who : fighters) {
        const int key = toInt(who.figureKey);
        if (key > 0 && who.hasOwnPackage() && !std::ranges::count(keys, key)) keys.push_back(key);
    }
    return keys;
}

std::vector<HeroPvpBean> inOrderOfBouts(std::vector<HeroPvpBean> heroes, const std::vector<PvpFightOneBean>& bouts,
                                        int side) {
    std::erase_if(heroes, [](const HeroPvpBean& one) { return one.isLord(); });
    auto waiting = heroes.begin();
    std::optional<Long> last;
    for (const auto& bout : bouts) {
        if (bout.heroCode == HeroPvpBean::LORD || bout.heroCodeO == HeroPvpBean::LORD) continue;
        const Long id = side == FightSide::OWN ? bout.heroId : bout.heroIdO;
        // A hero who fights several bouts in a row is looked up once.
        if (std::exchange(last, id) == id) continue;
        const auto found = std::ranges::find(waiting, heroes.end(), id, &HeroPvpBean::heroId);
        // Those passed over move back by one and keep their order: with A, B, C and a first bout
        // of C, the list becomes C, A, B. The search then starts at A, so a hero already placed is
        // not moved again.
        if (found != heroes.end()) std::rotate(waiting++, found, found + 1);
    }
    return heroes;
}
