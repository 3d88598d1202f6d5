/*
 * Picks the clips that stand for a hero in battle and the file to load for them; a shown skin goes
 * before his code.
 */
#include "ui/units/towerFigure.h"

#include "data/heroSkin.h"
#include "globals/constantType.h"

const HeroSkinTemplateData* skinShown(const HeroVo& hero) {
    return hero.skinID() && hero.isShowSkin ? heroSkinData().find(hero.skinID()) : nullptr;
}

std::string heroFigureKey(const HeroVo& hero) {
    const auto* skin = skinShown(hero);
    return skin ? skin->pveImg : std::to_string(hero.heroCode);
}

std::vector<AssetFile> towerFigure(const HeroVo& hero) {
    const bool own = skinShown(hero) || hero.grade >= HeroGrade::DIVINE ||
                     std::ranges::count(ConstantType.SUPER_HERO_CODE_ARR, hero.heroCode);
    // Without superSkill the list is empty, even when his skin is shown.
    if (!hero.superSkill || !own) return {};
    return {{"pveHeromc/towerHero" + heroFigureKey(hero)}};
}
