#include "ui/units/towerFigure.h"

#include "data/heroSkin.h"
#include "globals/constantType.h"

namespace {
constexpr int OWN_FIGURE_GRADE = 7;
}

std::vector<AssetFile> towerFigure(const HeroVo& hero) {
    if (!hero.superSkill) return {};
    const auto package = [](const std::string& key) { return std::vector<AssetFile>{{"pveHeromc/towerHero" + key}}; };
    const auto* skin = hero.skinID() && hero.isShowSkin ? heroSkinData().find(hero.skinID()) : nullptr;
    if (skin) return package(skin->pveImg);
    const bool own =
        hero.grade >= OWN_FIGURE_GRADE || std::ranges::count(ConstantType.SUPER_HERO_CODE_ARR, hero.heroCode);
    return own ? package(std::to_string(hero.heroCode)) : std::vector<AssetFile>();
}
