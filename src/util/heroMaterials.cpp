/*
 * Chooses which of the player's heroes may be spent, and which of them is the smallest loss. The
 * list functions filter UserData.hero, while getSelected() and getLeast() also rank what is left
 * by a tuple in which the earlier entries outweigh the later ones. Nothing is changed here;
 * callers get references to the player's own records.
 */
#include "util/heroMaterials.h"

#include <algorithm>
#include <array>
#include <tuple>

#include "globals/userData.h"
#include "util/artifactUtil.h"
#include "util/equipUtil.h"
#include "util/heroUtil.h"
#include "util/horseUtil.h"

namespace {

constexpr std::array<std::string_view, 4> CHEAPEST_WAYS{"1", "2", "8", "6"};  // how heroes are got, easiest first

// Gives the place of the easiest way: ways "6" and "2" give 1, because "2" comes earlier in the
// list. 4, the size of the list, means that none of them applies.
size_t way(const HeroVo& hero) {
    const auto& ways = hero.tempData().getWay;
    const auto easiest = std::ranges::find_if(
        CHEAPEST_WAYS, [&](std::string_view one) { return std::ranges::find(ways, one) != ways.end(); });
    return static_cast<size_t>(easiest - CHEAPEST_WAYS.begin());
}

// False sorts before true, so as the last entry of a tuple this spares a busy hero only when all
// else is equal.
bool isOnDuty(const HeroVo& hero) {
    return hero.isInTower || HeroUtil::isInList(hero.id) || hero.pvpState != 0 || EquipUtil::hadEquipOn(hero.id) ||
           HorseUtil::hadHorseOn(hero.id);
}

// What goes with him and no level brings back: his stars, his artifact's level and his seal's, which begins at 1.
auto starsAndArms(const HeroVo& hero) {
    // No artifact counts as level 0. No seal counts as 1, and a level below 1 is raised to it, so
    // a hero without a seal ranks the same as one whose seal is at its start.
    const auto artifact = ArtifactUtil::artifactList.find(hero.id);
    const auto seal = UserData.sealOnHero.find(hero.id);
    return std::tuple(hero.lvStar(), artifact == ArtifactUtil::artifactList.end() ? 0 : artifact->second,
                      seal == UserData.sealOnHero.end() ? 1 : std::max(1, seal->second->level));
}

}  // namespace

std::vector<HeroRef> HeroUtil::getSelectedHeroData(const std::vector<Long>& chosen, int grade) {
    std::vector<HeroRef> materials;
    for (const auto& hero : UserData.hero)
        if (hero->grade == grade && hero->traitUpMaterial == 1 && !hero->isLock &&
            std::ranges::find(chosen, hero->id) == chosen.end())
            materials.push_back(hero);
    return materials;
}

HeroRef HeroUtil::getSelected(const std::vector<Long>& chosen, int grade) {
    auto materials = getSelectedHeroData(chosen, grade);
    // getSelectedHeroData() still offers heroes got in other ways, for the player to pick himself;
    // the automatic choice passes over them.
    std::erase_if(materials, [](const HeroRef& hero) { return way(*hero) == CHEAPEST_WAYS.size(); });
    // The first entry that differs decides: a hero without stars at level 80 goes before one with
    // a star at level 1. In a full tie the one earlier in UserData.hero is taken.
    const auto least = std::ranges::min_element(materials, {}, [](const HeroRef& hero) {
        return std::tuple(starsAndArms(*hero), way(*hero), hero->canTraitUp, hero->level, hero->trait, isOnDuty(*hero));
    });
    return least == materials.end() ? nullptr : *least;
}

HeroRef HeroUtil::getLeast(const std::vector<Long>& chosen, int heroCode) {
    std::vector<HeroRef> materials;
    for (const auto& hero : UserData.hero)
        if (hero->heroCode == heroCode && !hero->isLock && !std::ranges::count(chosen, hero->id))
            materials.push_back(hero);
    // All have the same code, so how they are got plays no part, and trait weighs more than level
    // here.
    const auto least = std::ranges::min_element(materials, {}, [](const HeroRef& hero) {
        return std::tuple(starsAndArms(*hero), hero->trait, hero->level, isOnDuty(*hero));
    });
    return least == materials.end() ? nullptr : *least;
}

std::vector<HeroRef> HeroUtil::getSelectedHero1Data(const std::vector<HeroRef>& chosen, MaterialBy by, int value,
                                                    const std::vector<int>& codes) {
    // For MaterialBy::code the codes decide and value is ignored; for the others it is the
    // reverse.
    const auto fits = [&](const HeroVo& hero) {
        if (by == MaterialBy::type) return hero.type == value;
        if (by == MaterialBy::grade) return hero.grade == value;
        if (by == MaterialBy::leastGrade) return hero.grade >= value;
        return std::ranges::count(codes, hero.heroCode) > 0;
    };
    std::vector<HeroRef> materials;
    // Compares references, not ids, so the chosen ones must be the very records from
    // UserData.hero; a copy with the same id would not be left out.
    for (const auto& hero : UserData.hero)
        if (fits(*hero) && !std::ranges::count(chosen, hero)) materials.push_back(hero);
    return materials;
}

int HeroUtil::getHeroNumForGrade(int grade) {
    return static_cast<int>(std::ranges::count(UserData.hero, grade, [](const HeroRef& hero) { return hero->grade; }));
}
