/*
 * Checks which gear, hero and materials the client picks by itself, and when it warns of a loss.
 * The helpers put the given pieces or heroes into the global UserData, let the real selection run
 * and return plain ids or counts. The table of cases calls them while it is being built, one after
 * the other, so the loop below it only compares finished results.
 */
#include <gtest/gtest.h>

#include "globals/lockedEquip.h"
#include "globals/userData.h"
#include "ui/panel/equip/workMeans.h"
#include "ui/panel/zhuGong/zhuGongEquip/meal.h"
#include "util/artifactUtil.h"
#include "util/heroMaterials.h"

// What the client takes by itself where a step uses something up.
namespace {

using Numbers = std::vector<int64_t>;
constexpr int CODE = 7;

struct Gear {
    int64_t id;
    int refinings = 0, level = 1, stars = 0;
    bool isLocked = false;
};
// Asks for two pieces, but the answer may be shorter: locked and starred gear is left out even if
// that leaves only one. The ids keep the order in which spareFor chose them.
Numbers spareGear(const std::vector<Gear>& held) {
    LockedEquip.emplace();
    UserData.equip.clear();
    for (const Gear& one : held) {
        const EquipRef piece = UserData.equip.emplace_back(std::make_shared<EquipVo>(CODE));
        piece->id = Long::of(one.id);
        piece->jingLianTime = one.refinings;
        piece->level = one.level;
        piece->starLevel = one.stars;
        if (one.isLocked) LockedEquip->insert(piece->id);
    }
    Numbers ids;
    for (const EquipRef& piece : spareFor(EquipVo(CODE), CODE, 2)) ids.push_back(piece->id.value());
    return ids;
}

struct Hero {
    int64_t id;
    int stars = 0, artifact = 0, post = 1, level = 1, seal = 0;
    bool isPlaced = false;
};
// The result is dereferenced at once, so held must contain a hero that can be chosen.
Numbers leastHero(const std::vector<Hero>& held) {
    UserData.hero.clear();
    UserData.curMapHeroInUse.clear();
    for (const Hero& one : held) {
        const HeroRef hero = UserData.hero.emplace_back(std::make_shared<HeroVo>());
        hero->id = Long::of(one.id);
        hero->heroCode = CODE;
        hero->lvStar(one.stars);
        hero->trait = one.post;
        hero->level = one.level;
        ArtifactUtil::artifactList[hero->id] = one.artifact;
        if (one.seal) (UserData.sealOnHero[hero->id] = std::make_shared<EquipVo>(CODE))->level = one.seal;
        if (one.isPlaced) UserData.curMapHeroInUse.push_back(hero->id);
    }
    return {HeroUtil::getLeast({}, CODE)->id.value()};
}

// The itemId of a prize serves as its worth here. For 75, eight tens (80) are cheaper than one 90,
// and a worth of 0 is not used. For 100, nine tens fall short, and once the 100 is added they are
// needless. With four tens and a 50 the sum is 90, so one ten comes off and 80 remains.
Numbers meal(int64_t need, const std::vector<Prize>& held) {  // worth and count of each material
    Numbers used;
    for (const auto& [worth, count] : Meal(need, held, [](const Prize& one) { return one.itemId; }).used())
        used.insert(used.end(), {worth, count});
    return used;
}

TEST(UsedUp, isWhatThePlayerMissesLeast) {
    const struct {
        std::string_view rule;
        Numbers taken, expected;
    } cases[]{
        {"plain gear before refined, then by level", spareGear({{1, 2, 1}, {2, 0, 9}, {3, 0, 5}}), {3, 2}},
        {"no locked or starred gear", spareGear({{.id = 1, .isLocked = true}, {.id = 2, .stars = 1}, {3, 1, 9}}), {3}},
        {"no stars before a low level", leastHero({{.id = 1, .stars = 5}, {.id = 2, .level = 20}}), {2}},
        {"no artifact before a low post", leastHero({{.id = 1, .artifact = 20}, {.id = 2, .post = 3}}), {2}},
        {"no raised seal before a low level", leastHero({{.id = 1, .seal = 9}, {.id = 2, .level = 20}}), {2}},
        {"a low level before a new seal", leastHero({{.id = 1, .seal = 1}, {.id = 2, .level = 20}}), {1}},
        {"a low level before idleness", leastHero({{.id = 1, .isPlaced = true}, {.id = 2, .level = 100}}), {1}},
        {"of equals the idle one", leastHero({{.id = 1, .isPlaced = true}, {.id = 2}}), {2}},
        {"the cheapest materials", meal(75, {{11, 90, 1}, {11, 0, 9}, {11, 10, 9}}), {10, 8}},
        {"none that a dearer one makes needless", meal(100, {{11, 10, 9}, {11, 100, 1}}), {100, 1}},
        {"only the surplus comes off", meal(75, {{11, 10, 4}, {11, 50, 9}}), {10, 3, 50, 1}},
    };
    for (const auto& [rule, taken, expected] : cases) EXPECT_EQ(taken, expected) << rule;
    UserData = {};
    LockedEquip = {};
    ArtifactUtil::artifactList = {};
}

TEST(UsedUp, onlyTrainedGearIsWorthAQuestion) {
    const EquipRef plain = std::make_shared<EquipVo>(CODE), refined = std::make_shared<EquipVo>(CODE);
    refined->jingLianTime = 1;
    // An empty text means that there is nothing to ask; a single refined piece among plain ones is
    // enough to fill it.
    EXPECT_EQ(trainedLoss("", {plain}), "");
    EXPECT_NE(trainedLoss("", {plain, refined}), "");
}

}  // namespace
