/*
 * Checks separate small rules, from arena rewards to mission announcements, on tables of a few
 * rows. A test feeds cells by column number, calls the rule and compares, so the expected values
 * follow from the cells given just before. Some of the state lies in globals such as SuperBossData
 * and SectionMissionData, so the order of calls within a test matters.
 */
#include "../csvRows.h"
#include "base/clock.h"
#include "globals/bossData.h"
#include "globals/roleData.h"
#include "globals/sectionMissionData.h"
#include "globals/userData.h"
#include "util/arenaUtil.h"
#include "util/bossRules.h"
#include "util/constUtil.h"
#include "util/heroMaterials.h"
#include "util/heroUtil.h"

namespace {
using SmallRules = GameDataTest;
}

TEST_F(SmallRules, arenaBandsAndTheirRewards) {
    readRow("app_sysScore.csv", {{0, "1"}, {1, "Bạc"}});
    int id = 200;
    // Ids run from 201 in the order of the pairs, so rank 30 falls into 205, the band of ranks 11
    // to 50.
    for (const auto& [up, down] : {std::pair("1", "1"), {"2", "2"}, {"3", "3"}, {"4", "10"}, {"11", "50"}})
        readRow("app_arenareward.csv",
                {{0, std::to_string(++id)}, {1, "s"}, {3, up}, {4, down}, {6, "1"}, {7, "1"}, {8, "1000"}, {21, "10"}});
    const Arena arena{Arena::ordinary, 2};
    const auto* band = ArenaUtil::getMyBoxData(30, arena);
    ASSERT_TRUE(band);
    EXPECT_EQ(band->id, 205);
    const auto front = [&](int rank) {
        std::vector<int> ids;
        for (const auto* row : ArenaUtil::getFrontBoxsData(rank, arena)) ids.push_back(row->id);
        return ids;
    };
    EXPECT_EQ(front(30), (std::vector{202, 203, 204}));
    // One band lies above rank 2, yet three come back, its own among them.
    EXPECT_EQ(front(2), (std::vector{201, 202, 203}));
    EXPECT_TRUE(front(51).empty());
    // The last rank of the band gets 1000, and each better rank adds the 10 of column 21: rank 11
    // is 39 places up, which makes 1390, and rank 30 is 20 places up, which makes 1200.
    EXPECT_EQ(ArenaUtil::getArenaBoxRewardStr(*band), "Bạc 1000 ~ 1390");
    EXPECT_EQ(ArenaUtil::getArenaBoxRewardStr(*band, 30), "Bạc * 1200");
    readRow("app_hero.csv", {{0, "77"}, {3, "4"}});
    ArenaRewardTempData ofHero = *band;
    ofHero.items.insert(ofHero.items.begin(), Prize{5, 77, 1});
    EXPECT_NE(ArenaUtil::getArenaBoxRewardStr(ofHero).find(colorStr(4)), std::string::npos);
    const auto marks = ArenaUtil::platformMarks(10105);
    EXPECT_EQ((std::vector{marks.yellowLv, marks.isYearBlue, marks.bluelv}), (std::vector{1, 1, 5}));
}

TEST_F(SmallRules, namesAreCutToTheirRoom) {
    EXPECT_EQ(ArenaUtil::getShowStr("Phi"), "Phi");
    const std::string cut = ArenaUtil::getShowStr("Trương Phi nước Yên cầm xà mâu");
    EXPECT_TRUE(cut.ends_with("..."));
    EXPECT_GT(cut.size(), 8u);
}

TEST_F(SmallRules, bossesAreAskedForAtIntervals) {
    ManualClock clock;
    useClock(&clock);
    SuperBossData.curSceneType = SuperBossData.TYPE_SUPER_BOSS;
    EXPECT_TRUE(SuperBossData.canSend());
    SuperBossData.addTimeSign();
    clock.advance(5999);
    EXPECT_FALSE(SuperBossData.canSend());
    // The wait depends on the scene type: at 5999 the super boss is still refused while the union
    // boss passes.
    SuperBossData.curSceneType = SuperBossData.TYPE_UNION_BOSS;
    EXPECT_TRUE(SuperBossData.canSend());
    SuperBossData.curSceneType = SuperBossData.TYPE_NIAN_SHOU;
    clock.advance(1);
    EXPECT_TRUE(SuperBossData.canSend());
    // The clock is local to this test, so it must be out of use before it goes.
    useClock(nullptr);

    readRow("app_bossAndBoss.csv", {{0, "7"}});
    auto& fight = SuperBossData.myData.emplace();
    fight.bossId = 1007;
    fight.bossBlood = 1;
    fight.contractBossBlood = 11;
    EXPECT_EQ(SuperBossData.bossType(), SuperBossData.TYPE_NIAN_SHOU);
    EXPECT_TRUE(UnionUtil::isProtect(fight, true));
    EXPECT_FALSE(UnionUtil::isProtect(fight, false));
}

TEST_F(SmallRules, theCheapestHeroIsUsedUpFirst) {
    const auto hero = [](int id, const char* way, const char* canTraitUp, int level) {
        readRow("app_hero.csv", {{0, std::to_string(id)}, {3, "5"}, {33, canTraitUp}, {34, "1"}, {45, way}});
        const HeroRef hero = HeroUtil::getItem(Long::of(int64_t{id}), id);
        hero->level = level;
        return hero;
    };
    hero(11, "3", "0", 1);  // won in a way that cannot be repeated
    const HeroRef raisable = hero(12, "2", "1", 1), last = hero(13, "4|2", "0", 50), bought = hero(14, "1", "1", 9);
    EXPECT_EQ(HeroUtil::getSelected({}, 5), bought);
    // Level does not decide alone: 13 at level 50 goes before 12 at level 1.
    EXPECT_EQ(HeroUtil::getSelected({bought->id}, 5), last);
    last->isLock = true;
    EXPECT_EQ(HeroUtil::getSelected({bought->id}, 5), raisable);
    EXPECT_EQ(HeroUtil::getSelectedHeroData({raisable->id}, 5).size(), 2u);
    bought->lvStar(1);
    // A star outweighs levels: 15 has the same cells as 14 and is 21 levels higher, yet it is
    // taken first.
    const HeroRef twin = hero(15, "1", "1", 30);
    EXPECT_EQ(HeroUtil::getSelected({}, 5), twin);
}

TEST_F(SmallRules, missionsAreAnnouncedOnce) {
    // An id is section * 1000 + mission, so 1009 is mission 9 of section 1.
    readRows("app_baguaDacheng.csv", {{{0, "1001"}}, {{0, "1009"}}, {{0, "2001"}}});
    SectionMissionData = {};
    EXPECT_EQ(SectionMissionData.visibleSectionID(), 2);
    SectionMissionData.sectionVO(1)->isOpen = true;
    EXPECT_EQ(SectionMissionData.sectionMissionVO(1, 9)->missionId, 9);
    EXPECT_FALSE(SectionMissionData.sectionMissionVO(1, 10));
    EXPECT_FALSE(SectionMissionData.sectionVO(3));
    const std::vector<SectionMissionDataState::Mission> done{{1, 2}, {1, 3}};
    EXPECT_EQ(SectionMissionData.getOneCompleteMission({{1, 2}})->missionId, 2);
    // Mission 2 was handed out by the call before, so this call moves on to 3 and the next finds
    // nothing left.
    EXPECT_EQ(SectionMissionData.getOneCompleteMission(done)->missionId, 3);
    EXPECT_FALSE(SectionMissionData.getOneCompleteMission(done));
}
