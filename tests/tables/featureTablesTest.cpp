/*
 * Feeds small made-up rows to the readers of the feature tables and checks what the game then
 * finds in the tables and in globals such as SuperBossData and GuideLimits. A test names its cells
 * by column number, hands them over under a file name and looks at the result through the table's
 * accessor. Globals that a reader depends on, such as Launch.sNum, have to be set before the rows
 * are read.
 */
#include <gtest/gtest.h>

#include "../csvRows.h"
#include "data/activity.h"
#include "data/arena.h"
#include "data/banner.h"
#include "data/boss.h"
#include "data/chapterMission.h"
#include "data/cityWar.h"
#include "data/cost.h"
#include "data/discount.h"
#include "data/dragon.h"
#include "data/famousHero.h"
#include "data/guideHero.h"
#include "data/heroOffer.h"
#include "data/horse.h"
#include "data/ore.h"
#include "data/poker.h"
#include "data/shop.h"
#include "data/signIn.h"
#include "data/soulGathering.h"
#include "data/suit.h"
#include "data/thousandTower.h"
#include "globals/bossData.h"
#include "globals/constantType.h"
#include "globals/globalVarData.h"
#include "globals/guideLimits.h"
#include "globals/userData.h"

using FeatureTables = GameDataTest;

namespace {

// std::invoke takes a pointer to a member as well as a lambda, so a test can name a field or
// compute a number. The values keep the order in which the list iterates, which is how the tests
// check sorting.
template <class List, class Field>
std::vector<int> each(const List& list, Field field) {
    std::vector<int> values;
    for (const auto& entry : list) values.push_back(std::invoke(field, entry));
    return values;
}

using Ids = std::vector<int>;

}  // namespace

TEST_F(FeatureTables, articlesKnowTheirPriceAndTheirDays) {
    const Cells cells{{0, "5"},  {3, "gold"}, {9, "50"},        {12, "3"},   {15, "199"},
                      {13, "1"}, {14, "2"},   {22, "20140701"}, {26, "801"}, {27, "tip"}};
    readRow("app_shop.csv", cells);
    readRow("app_stageStore.csv", cells);
    const auto& article = *shopData().find(5);
    // With 50 in column 9, the 199 becomes a price of 99: half of it is 99.5, and the fraction is
    // dropped.
    EXPECT_EQ((std::array{article.price(), article.qqVipCost(), article.itemNum, article.waveId, article.froms}),
              (std::array{99, 79, 3, 801, 2}));
    // The date in column 22 gets its slashes. The second date has no cell here and still comes out
    // as the two slashes with nothing around them.
    EXPECT_EQ(article.shelfTime + " " + article.nextFrameTime + " " + article.imgKey, "2014/07/01 // shop/gold");
    // Both files got the same cells, yet the 801 of column 26 reaches shopData() and not this
    // table.
    EXPECT_EQ(duplicateShopData().find(5)->waveId, 0);
    EXPECT_EQ(duplicateShopData().find(5)->waveTip, "");
}

TEST_F(FeatureTables, theServerChoosesItsRows) {
    const Cells single{{0, "101"}, {1, "s"}}, cross{{0, "100001"}, {1, "s"}}, merged{{0, "250"}, {1, "m"}};
    struct Case {
        int server;
        Ids arena, awards;
        int lastRank;
        Ids goods, activities;
    };
    // Servers 1 and 50 take the arena row 101, server 1000 the one marked m, whose 250 becomes id
    // 2. Row 100001 shows up on all three, the row with a capital S on none.
    for (const auto& [server, arena, awards, lastRank, goods, activities] :
         {Case{1, {101, 100001}, {10001, 10002}, 2, {2}, {7, 1004}}, Case{50, {101, 100001}, {1, 2, 3}, 3, {1}, {7}},
          Case{1000, {2, 100001}, {1, 2, 3}, 3, {1}, {7, 1004}}}) {
        // The cases share the global tables, so the rows of the case before must go. The server
        // number has to stand before the reading, because rows are chosen while they are read.
        clearGameData();
        Launch.sNum = server;
        readRows("app_arenareward.csv", {single, cross, merged, {{0, "102"}, {1, "S"}}});
        // On server 1 the rows 10001 and 10002 take the place of 1 to 3, and the last rank is then
        // 2, not 10002.
        readRows("app_bossReward.csv", {{{0, "1"}}, {{0, "2"}}, {{0, "3"}}, {{0, "10001"}}, {{0, "10002"}}});
        readRow("app_groupStore.csv", {{0, "1"}});
        readRow("app_groupStoreS1.csv", {{0, "2"}});
        // Activity 1004 is missing on server 50, and activity 8 on all three.
        readRows("app_activityBanner.csv", {{{0, "1004"}, {1, "10"}}, {{0, "7"}, {1, "9"}}, {{0, "8"}, {4, "2"}}});
        EXPECT_EQ(each(arenaRewardData(), &ArenaRewardTempData::id), arena) << server;
        EXPECT_EQ(each(superBossAwardData(), &SuperBossAwardTemplateData::ranking), awards) << server;
        EXPECT_EQ(SuperBossData.MAX_RANKING, lastRank) << server;
        EXPECT_EQ(each(purchaseData(), &PurchaseTemplateData::codeId), goods) << server;
        EXPECT_EQ(each(dailyActive(), &DialyActiveTemplateData::codeId), activities) << server;
    }
}

TEST_F(FeatureTables, guildCitiesAreThoseOfTheFirstServerGroup) {
    // The position is stored ready for the screen's width, so the width comes first: at 1225 an x
    // of 100 turns into 125, while y stays 50.
    Launch.GAME_WIDTH = 1225;
    const Cells city{{0, "5"}, {1, "2001"}, {7, "100|50"}, {10, "7"}, {11, "8"}, {12, "9"}, {13, "10"}};
    readRows("app_jtchengchi.csv", {city, {{0, "6"}, {1, "1002"}}});
    ASSERT_EQ(unionWarCity().size(), 1u);
    EXPECT_EQ(unionWarCity().find(5)->position, (Point{125, 50}));
    // Columns 10 to 13 hold 7, 8, 9 and 10; the last of them moves up to second place.
    EXPECT_EQ(unionWarCity().find(5)->fightPrizeList, (Ids{7, 10, 8, 9}));
}

TEST_F(FeatureTables, comboSuitsShowTheFirstPropertyForWantOfAnother) {
    using Properties = std::vector<std::array<const char*, 3>>;  // grade, kind, value
    struct Case {
        Properties properties;
        int grade, shown;
    };
    // Kind 1 is shown in hundreds and kind 5 in tens, without the fraction: 480 gives 4, 250 gives
    // 2 and 35 gives 3. Grade 3 has no property and grade 2 of the third case is worth 0, so both
    // fall back on the first property. Of two properties of one grade the later wins (15, not 12),
    // and a negative value or an empty list gives 0.
    for (const auto& [properties, grade, shown] :
         {Case{{{"1", "1", "250"}, {"2", "1", "480"}}, 2, 4}, Case{{{"1", "1", "250"}, {"2", "1", "480"}}, 3, 2},
          Case{{{"1", "5", "35"}, {"2", "2", "0"}}, 2, 3}, Case{{{"1", "4", "12"}, {"1", "4", "15"}}, 1, 15},
          Case{{{"1", "4", "-5"}}, 1, 0}, Case{{}, 1, 0}}) {
        Cells cells{{0, "1"}, {4, "11|12"}, {6, "13"}};
        // Three cells to a property from column 10 on, so the second one takes 13 to 15.
        size_t column = 10;
        for (const auto& property : properties)
            for (const char* cell : property) cells[column++] = cell;
        readRow("app_comboSuit.csv", cells);
        const auto& suit = *comboSuitData().find(1);
        EXPECT_EQ(suit.propertyGradeValue(grade), shown);
        EXPECT_EQ(suit.items, (std::vector<std::vector<std::string>>{{"11", "12"}, {"13"}}));
    }
}

TEST_F(FeatureTables, prizesKeepTheirPlaces) {
    // The prizes stand three columns apart from column 1. The blank one at 4 is left out but keeps
    // its place, so the one at 7 is number 2, not 1.
    readRow("app_payToken.csv", {{0, "1"}, {1, "3"}, {4, " "}, {7, "4"}});
    // A place is four columns wide here: column 38 lies 32 columns behind column 6, eight places
    // on from 2, hence 10.
    readRow("app_poker.csv", {{0, "1"}, {6, "3"}, {7, "20"}, {38, "4"}});
    // Seven columns to a place: 4, 11 and 18. The 0 at 11 counts as no prize.
    readRow("app_turntable.csv", {{0, "1"}, {3, "1"}, {4, "3"}, {11, "0"}, {18, "4"}, {21, "9"}});
    const auto places = [](const auto& items) { return each(items, [](const auto& entry) { return entry.first; }); };
    EXPECT_EQ(places(payTokenData().find(1)->items), (Ids{0, 2}));
    EXPECT_EQ(places(pokerData().find(1)->items), (Ids{2, 10}));
    EXPECT_EQ(places(gambleData().find(1)->items), (Ids{0, 2}));
    EXPECT_EQ(gambleData().find(1)->items.find(0)->isAddMsg, 1);
}

TEST_F(FeatureTables, keysAreBuiltAndCutAsTheFilesWriteThem) {
    // 100105 is cut into group 1001 and key 5. A bare 1001 has nothing left for the key and goes
    // under 0.
    readRows("app_horseAdd.csv", {{{0, "100105"}, {1, "7"}}, {{0, "1001"}}});
    EXPECT_EQ(horseUpStarPropertyData().find(1001)->find(5)->attack, 7);
    EXPECT_TRUE(horseUpStarPropertyData().find(1001)->has(0));

    // 1012 splits into type 1 and level 12; a lone 7 has no level, which reads as 0.
    readRows("app_oreLv.csv", {{{0, "1012"}}, {{0, "7"}}});
    EXPECT_EQ(each(oreData(), &OreTempData::type), (Ids{1, 7}));
    EXPECT_EQ(each(oreData(), &OreTempData::lv), (Ids{12, 0}));

    const Cells formula{{0, "150"}, {14, "7"}, {15, "9"}, {16, "0"}, {17, "12"}};
    readRows("app_formula.csv", {formula, {{0, "250"}}, {{0, "99"}}, {{0, "300"}}});
    // Neither the 0 in column 16 nor the 12 behind it is among the items.
    EXPECT_EQ(recommendData()[0].at(0).showItems, (std::vector<std::string>{"7", "9"}));
    EXPECT_EQ(recommendData()[1].size(), 1u);

    // In 1,500,77 the last number is the key and the middle one its value. The part x, which has
    // no commas, does no harm.
    readRows("app_famousLab.csv", {{{0, "3"}, {2, "1,500,77;x"}}, {{0, "12"}}, {{0, "1"}}});
    EXPECT_EQ(each(superManLabList(), &SuperManLabTemplateData::codeId), (Ids{1, 12, 3}));  // as text
    EXPECT_EQ(*superManLabList()[2].prizeInfoDic.find(77), "500");
}

TEST_F(FeatureTables, returnedGoldOfAHeroIsSummed) {
    const auto row = [](const char* id, const char* hero, const char* gold) {
        return Cells{{0, id}, {1, hero}, {2, id}, {3, gold}};
    };
    readRows("app_heroback.csv", {row("1", "500", "100"), row("2", "500", "150"), row("3", "600", "80")});
    const auto& hero = *heroBackListData().find(500);
    // The id and the times are those of the first row of hero 500, while the gold is 100 + 150;
    // the 80 belongs to hero 600.
    EXPECT_EQ((std::array{hero.onlyId, hero.backTimes, hero.backGold}), (std::array{1, 1, 250}));
}

TEST_F(FeatureTables, dragonLevelsShowWhatTheyAdd) {
    const std::string first = csvRow({{2, "100"}, {5, "9"}}), second = csvRow({{2, "250"}, {3, "4"}, {5, "8"}});
    const auto added = [](std::string_view rows) {
        // Parsing adds to what the table holds, so the levels of the call before have to go first.
        TableFile::named("app_dragonPoint.csv")->clear();
        TableFile::named("app_dragonPoint.csv")->parse(csvFile(std::string(rows)));
        std::vector<std::pair<int, int>> values;
        for (const auto& [type, num] : dragonData().back().addedData()) values.emplace_back(type, num);
        return values;
    };
    using Added = std::vector<std::pair<int, int>>;
    EXPECT_EQ(added(first), (Added{{1, 100}, {4, 9}}));
    // Column 2 rises from 100 to 250, hence 150 for type 1. Column 5 falls from 9 to 8, and a loss
    // is not listed.
    EXPECT_EQ(added(first + second), (Added{{1, 150}, {2, 4}}));
    EXPECT_EQ(added(first + "\r\n" + second), (Added{{1, 250}, {2, 4}, {4, 8}}));  // the gap hides the level before
}

TEST_F(FeatureTables, theRunningBoardTakesItsPriceFromTheFirstLine) {
    const std::string price = csvRow({{0, "1"}, {1, "3"}, {2, "10"}, {3, "1"}, {7, "1"}, {8, "2"}, {9, "50"}});
    const std::string gift = csvRow({{0, "2"}, {1, "9"}, {5, "5418"}});
    const auto file = TableFile::named("app_runAward.csv");
    // With a blank first line there is no price, even though a row follows.
    file->parse(csvFile("\r\n" + gift));
    EXPECT_TRUE(runPropDic().empty());
    file->clear();
    file->parse(csvFile(price + gift));
    EXPECT_EQ(*runPropDic().find("cost"), (Prize{1, 2, 50}));
    EXPECT_EQ(*runGiftStepDic().find(2), 5418);
    // The price row is no gift step, so one step is left of the two rows.
    EXPECT_EQ(runGiftStepDic().size(), 1u);
    EXPECT_EQ(runStepLenght(), 2);
}

TEST_F(FeatureTables, helpersTalkAndChaptersAward) {
    // Column 3 gives two times and column 4 one word, so the second talk has an empty word. Wave 7
    // has a time but no words, and so no talk.
    readRows("app_newGuideHero.csv", {{{0, "9"}, {1, "2,3,4"}, {2, "501,0,0,7"}, {3, "10|20"}, {4, "a"}, {7, "5,b,c"}},
                                      {{0, "7"}, {2, "1,2,3"}, {3, "10"}}});
    const auto& wave = *newGuideHelpHeroData().find(9);
    const auto& tower = wave.towerList.at(0);
    EXPECT_EQ((std::array{tower.towerId, int(tower.x), int(tower.y), tower.heroCode, tower.heroLV}),
              (std::array{2, 3, 4, 501, 7}));
    EXPECT_EQ(tower.talkStr.at(1).time, 20);
    EXPECT_EQ(tower.talkStr.at(1).word, "");
    EXPECT_EQ(wave.endTalkList.at(0).word, "b");
    EXPECT_TRUE(newGuideHelpHeroData().find(7)->towerList.at(0).talkStr.empty());
    EXPECT_EQ(GuideLimits.MAX_HERO_GUIDE_WAVE, 7);

    // An id is the section times 1000 plus the mission. Missions 9 and 10 become the two score
    // gifts and stay out of missionList; the image is the 3 of mission 9, not the 4 of mission 10.
    readRows("app_baguaDacheng.csv", {{{0, "2009"}, {7, "3"}}, {{0, "2010"}, {7, "4"}}, {{0, "2003"}}, {{0, "1001"}}});
    const auto& chapter = *sectionMissionData().find(2);
    EXPECT_EQ(chapter.scoreGiftIdLow->missionId, 9);
    EXPECT_EQ(chapter.scoreGiftIdHight->missionId, 10);
    EXPECT_EQ(each(chapter.missionList, &SectionMissionTempData::missionId), Ids{3});
    EXPECT_EQ(chapter.sectionImage, 3);
    EXPECT_EQ(GuideLimits.totalSectionNum, 2);
}

TEST_F(FeatureTables, readersPassOnWhatScreensCount) {
    readRows("app_vexillum.csv", {{{0, "1"}, {1, "一级青龙"}, {4, "3"}, {20, "5|2"}, {22, "9,77,4"}},
                                  {{0, "2"}, {1, "二级白虎"}, {4, "3"}, {20, " "}}});
    // Both rows have type 3: the name in the first one stays, without its two leading characters.
    EXPECT_EQ(GlobalVarData.vexilTypeName.find(3)->label, "青龙");
    EXPECT_EQ(vexilData().find(1)->breakItem->num, 2);
    EXPECT_EQ(vexilData().find(1)->transItems.at(0).codeId, "77");
    EXPECT_FALSE(vexilData().find(2)->breakItem);

    readRows("app_suit.csv", {{{0, "1201"}}, {{0, "1203"}}, {{0, "1302"}}});
    EXPECT_EQ(GlobalVarData.suitIds, (Ids{1201, 1203, 1302}));
    EXPECT_TRUE(suitData().find(12)->has(1203));

    // Rows are counted here, not keys: 2 stands twice and the total is still 3.
    readRows("app_act3Day.csv", {{{0, "1"}}, {{0, "2"}}, {{0, "2"}}});
    EXPECT_EQ(UserData.activity3DayTotal, 3);
    readRows("app_towerBuy.csv", {});
    EXPECT_EQ(ThousandTowerData.buyVitCount, 0);
    readRows("app_zhangJiePeiZhi.csv", {{{3, "35"}}, {{3, "20"}}});
    EXPECT_EQ(BossData.openWave, 35);

    readRow("app_guoGuanBoss.csv", {{0, "11"}, {1, "3"}, {21, "7"}, {22, "-1"}, {24, "9"}});
    // The tower is sorted by the floor in column 0 (2, 3, 80), which puts 13 before 12. Of these
    // three rows just 12 also joins battle 0, behind 11.
    readRows("app_bosstower.csv", {{{0, "3"}, {1, "12"}}, {{0, "2"}, {1, "13"}}, {{0, "80"}, {1, "14"}}});
    EXPECT_EQ(each(*bossBattleData().find(0), &BossTemplateData::id), (Ids{11, 12}));
    EXPECT_EQ(bossBattleData().find(0)->front().vexilArr, (Ids{7, 9}));
    EXPECT_EQ(each(heroTowerData(), &BossTemplateData::id), (Ids{13, 12, 14}));
    EXPECT_EQ(ConstantType.heroTowerMaxFloor, 80);
}
