/*
 * Checks how rows of the activity tables become typed records. A test hands readRow or readRows a
 * file name and cells keyed by column number, then looks the record up through the table's own
 * accessor; columns not named stand for missing data. Expected values pin down the column of a
 * field, the key of a record, what is dropped and how numbers are cut or scaled. Texts and screen
 * width come from the globals LangManager and Launch, which have to be set before the code that
 * uses them runs.
 */
#include <gtest/gtest.h>

#include "../csvRows.h"
#include "base/lang.h"
#include "base/launch.h"
#include "data/artifact.h"
#include "data/chinaHeart.h"
#include "data/festivalExchange.h"
#include "data/food.h"
#include "data/gameData.h"
#include "data/giftNpc.h"
#include "data/guildWar.h"
#include "data/heroVisit.h"
#include "data/jewelryActivity.h"
#include "data/legendEquip.h"
#include "data/lordBattle.h"
#include "data/newArena.h"
#include "data/newSnowMan.h"
#include "data/parade.h"
#include "data/pokerAct.h"
#include "data/pveDrop2.h"
#include "data/sale.h"
#include "data/sixYearWar.h"
#include "data/skyLantern.h"
#include "data/soldier.h"
#include "data/stone.h"
#include "data/topPlayer.h"
#include "data/treasure.h"
#include "data/yearMonster.h"

namespace {

class ActivityTables : public GameDataTest {
protected:
    // The language texts are global, so words set by one test would otherwise reach the next.
    ~ActivityTables() override { LangManager = {}; }
};

// Every cell holds the number of its column, so a list of fields shows at once whether one slipped.
Cells numbered() {
    Cells cells;
    for (size_t column = 0; column < 60; ++column) cells[column] = std::to_string(column);
    return cells;
}

}  // namespace

TEST_F(ActivityTables, longRowsKeepTheirColumns) {
    for (const char* file : {"app_soldier.csv", "app_soldierSkill.csv", "app_legendDeed.csv", "app_battlefieldHero.csv",
                             "app_battlefieldEquip.csv", "app_city.csv", "app_visitHero.csv"})
        readRow(file, numbered());

    // Column 0 holds "0", so the record of such a row is found under id 0.
    const auto& soldier = *soldierData().find(0);
    EXPECT_EQ((std::array{soldier.dodgeChance, soldier.material1, soldier.material2, soldier.costGold}),
              (std::array{16, 0, 19, 22}));
    EXPECT_EQ((std::array{soldier.costAbility, soldier.animation, soldier.normalSkill}), (std::array{24, 32, 38}));
    EXPECT_EQ(soldier.activeSoldierItem, (Prize{40, 41, 42}));

    const auto& skill = *soldierSkillData().find(0);
    EXPECT_EQ(skill.imgKey, "soldierSkill/2");
    EXPECT_EQ((std::array{skill.nDamge, skill.specialType, skill.isRageSkill}), (std::array{18, 26, 36}));
    // Both fields are text, so this joins "24" and "35" and checks two columns at once.
    EXPECT_EQ(skill.buffEffect + skill.damageEff, "2435");

    const auto& resonance = *legendDeedData().find(0);
    EXPECT_EQ(resonance.mw1List, (std::array{16, 17, 18, 19, 20}));
    EXPECT_EQ((std::array{resonance.maxEngrave, resonance.inscriptionNum2, resonance.starAdd}),
              (std::array{12, 23, 32}));

    const auto& hero = *paradeHeroData().find(0);
    EXPECT_EQ((std::array{hero.superSkill, hero.comboSuitID6, hero.towerId}), (std::array{26, 32, 36}));
    const auto& equip = *paradeEquipData().find(0);
    EXPECT_EQ((std::array{equip.attackParm6, equip.critProbPer, equip.activeNum}), (std::array{19, 24, 29}));

    const auto& city = *guildWarCityData().find(0);
    // The list does not follow the order of the columns: column 2 comes last.
    EXPECT_EQ(city.fightPrizeList, (std::array{3, 4, 2}));
    EXPECT_EQ(city.detectCost, (Prize{17, 18, 19}));

    EXPECT_EQ(heroVisitData().find(0)->vexilArr, (std::vector{19, 20, 21, 22, 23}));
    EXPECT_EQ(heroVisitData().find(0)->stayHours, 30);
}

TEST_F(ActivityTables, soldierCodesNameTypeAndLevel) {
    // The last two digits of a long code are the level and the rest is the type: 250101 is type
    // 2501, level 1. A code as short as 12 or 7 serves as both.
    for (const auto& [code, type, level] : {std::array{250101, 2501, 1}, {12, 12, 12}, {7, 7, 7}}) {
        SoldierTemplateData soldier;
        soldier.soldierCode = code;
        EXPECT_EQ((std::array{soldier.soldierType(), soldier.level()}), (std::array{type, level}));
    }
}

TEST_F(ActivityTables, soldiersTellWhatTheyAddToAHero) {
    LangManager.langPackage = {{"currentattack", "attack "}, {"currentspeed", "speed "}, {"currenthp", "hp "}};
    // Attack and hit points are written in hundredths, so 115 reads 1.15 and 200 reads 2, while
    // speed 7 stays 7. A bonus of zero or without a cell is left out, and each part ends with a
    // space.
    for (const auto& [cells, line] :
         std::vector<std::pair<Cells, std::string>>{{{{25, "115"}, {26, "0"}, {27, "200"}}, "attack 1.15 hp 2 "},
                                                    {{{26, "7"}}, "speed 7 "},
                                                    {{{0, "0"}}, ""}}) {
        readRow("app_soldier.csv", cells);
        EXPECT_EQ(soldierData().find(0)->heroAddStr(), line);
        // Without columns 40 to 42 there is no item, which must differ from an item full of zeros.
        EXPECT_FALSE(soldierData().find(0)->activeSoldierItem);
    }
}

TEST_F(ActivityTables, mapsOfTheSideModesAreStretchedToTheScreen) {
    // The expected points follow from a design width of 980: 1470 / 980 is 1.5, so x 100 becomes
    // 150 and y stays 300. It must be set before the row is read, as the points are stretched
    // then.
    Launch.GAME_WIDTH = 1470;
    readRow("app_sixyearmapSite.csv", {{0, "7"}, {4, "10,20"}, {5, "3"}, {22, "100|300"}, {24, "101,200,3|5,6,7"}});
    const auto& map = *sixYearmapData().find(7);
    EXPECT_EQ(map.endPoint, (Point{150, 300}));
    EXPECT_EQ(map.putMonsterPoint.size(), 2u);
    // 101 times 1.5 is 151.5 and loses its fraction. The third number is a path and is not
    // stretched.
    EXPECT_EQ((std::array{map.putMonsterPoint[0].x, map.putMonsterPoint[0].y, map.putMonsterPoint[0].path}),
              (std::array{151, 200, 3}));
    // Tower positions stay text as written, without stretching, and a tower whose columns are
    // missing is still there with empty text.
    EXPECT_EQ(map.mapTower[0].pointX, "10");
    EXPECT_EQ(map.mapTower[8].pointX, "");
    EXPECT_TRUE(map.needMonster.empty());
    readRow("app_visitHero.csv", {{0, "1"}, {31, "100,200"}});
    EXPECT_EQ(heroVisitData().find(1)->positionItems, (Point{150, 200}));
    readRow("app_marsMap.csv", {{0, "1"}, {6, "250,80|300.5,90"}});
    EXPECT_EQ(marsMap().find(1)->mapSpace, (std::vector<Point>{{250, 80}, {300.5, 90}}));  // but these are not
    readRow("app_marsMap.csv", {{0, "1"}});
    EXPECT_TRUE(marsMap().find(1)->mapSpace.empty());
}

TEST_F(ActivityTables, rowsOfOneGroupStandTogether) {
    readRows("app_festivalExchange.csv", {{{0, "101"}}, {{0, "201"}}, {{0, "150"}}});
    // The group is the id divided by 100, so 101 and 150 share group 1 and 201 falls into group 2.
    // Within a group the order of the file is kept.
    EXPECT_EQ(festivalExchangeData().find(1)->size(), 2u);
    EXPECT_EQ(festivalExchangeData().find(1)->back().id, 150);

    readRows("app_magicWeapons.csv",
             {{{0, "1"}, {1, "9"}, {2, "50"}, {6, "4"}}, {{0, "2"}, {1, "9"}, {2, "51"}, {6, "4"}}});
    EXPECT_EQ(artifactItemData().find(4)->size(), 2u);
    // One file fills two tables: items are gathered under column 6, while under column 9's hero
    // value, here 9, the later row replaces the earlier.
    EXPECT_EQ(*artifactHeroData().find(9), 51);

    readRows("app_kongmingdeng.csv", {{{0, "1"}, {1, "1"}}, {{0, "1"}, {1, "3"}}, {{0, "1"}, {1, "3"}}});
    // The two rows with 3 in column 1 stand under 2, one lower; the row with 1 leaves key 1 empty.
    EXPECT_EQ(kmdTurnData().find(2)->size(), 2u);
    EXPECT_FALSE(kmdTurnData().find(1));

    readRows("app_oneFreeRobot.csv",
             {{{1, "5"}, {2, "1"}, {3, "8"}}, {{1, "6"}, {2, "3"}, {3, "8"}}, {{1, "7"}, {2, "3"}, {3, "8"}}});
    // Column 3 names the group and column 2 the place in it. Length is the highest place plus one,
    // 3 + 1, though place 2 is empty; of two rows for place 3 the later stays.
    EXPECT_EQ(actSendGiftNpcData().find(8)->length(), 4);
    EXPECT_EQ(actSendGiftNpcData().find(8)->find(3)->shopID, 7);
}

TEST_F(ActivityTables, placesOfARankingNeverShareAKey) {
    readRows("app_topPlayer.csv", {{{1, "1"}, {2, "23"}, {9, "100"}}, {{1, "12"}, {2, "3"}, {9, "200"}}});
    // Written one after the other, 1 and 23 give the same digits as 12 and 3, so the key has to
    // hold the two numbers apart.
    EXPECT_EQ(qqGameRankData().find(qqGameRankKey(1, 23))->score, 100);
    EXPECT_EQ(qqGameRankData().find(qqGameRankKey(12, 3))->score, 200);
}

TEST_F(ActivityTables, someRowsAreLeftOut) {
    readRows("app_pokerAct.csv", {{{0, "1000"}}, {{0, "1001"}, {28, "7"}}, {{0, "x"}}});
    // The row with id 1000 and the one whose id is no number are dropped; 1001 stays.
    ASSERT_EQ(pokerActData().size(), 1u);
    EXPECT_EQ(pokerActData()[0].need, "7");

    readRows("app_newSnowManPoker.csv", {{{0, "1"}, {6, "0"}}, {{0, "2"}}, {{0, "3"}, {6, "-1"}}});
    // Zero or nothing in column 6 drops a row, but a negative number keeps it.
    ASSERT_EQ(snowManItemData().size(), 1u);
    EXPECT_EQ(snowManItemData()[0].id, 3);

    readRows("app_qiZhiGuiZeMiaoShu.csv", {{{2, "a"}, {3, "1"}}, {{2, "b"}, {3, "1"}}, {{2, "c"}, {3, "2"}}});
    // Rows with 1 in column 3 supply the rule and the last of them wins; the row with 2 is passed
    // over.
    EXPECT_EQ(newArenaRuleData(), "b");
}

TEST_F(ActivityTables, goodsKeepOrLoseTheirSlots) {
    readRow("app_discount.csv", {{0, "5"}, {3, "1"}, {15, "0"}, {16, "77"}, {57, "2"}, {61, "9"}});
    // Goods are counted from 1, with an empty entry at 0. Each takes six columns from column 3 on,
    // so the tenth begins at 3 + 9 * 6 = 57. The third has type 0 and still keeps its place, so
    // later goods do not move up.
    const auto& goods = heroDiscountData().find(5)->items;
    EXPECT_EQ((std::array{goods[0].itemType, goods[1].itemType, goods[3].itemId, goods[10].itemType}),
              (std::array{0, 1, 77, 2}));

    readRow("app_secondKill.csv", {{0, "1"}, {1, "0"}, {7, "3"}, {12, "40"}});
    // Here an item of type 0 is dropped and the next moves up: the slot beginning at column 7
    // becomes item 0, with its old price from column 12.
    ASSERT_EQ(secondKill().find(1)->items.size(), 1u);
    EXPECT_EQ(secondKill().find(1)->items[0].oldPrice, 40);

    readRow("app_pvedrop2.csv", {{0, "1"}, {2, "3"}, {6, " "}, {7, "5"}, {10, "4"}});
    const auto& cards = pveDropData2().find(1)->items;
    // Cards are kept under their slot number, four columns apart from column 2. The blank in
    // column 6 drops slot 2 even though column 7 is filled, and slot 3 does not move up.
    EXPECT_TRUE(cards.find(1) && !cards.find(2) && cards.find(3) && !cards.find(4));

    readRow("app_jewelryPotential.csv", numbered());
    const auto& potential = jewelryPotentialData().find(0)->poten[5];
    EXPECT_EQ((std::array{potential.index, potential.type, potential.max}), (std::array{5, 13, 15}));
}

TEST_F(ActivityTables, textPrizesStayAsWrittenUntilGiven) {
    readRow("app_nianact.csv", {{0, "1"}, {3, "3"}, {4, "17"}, {5, "05"}});
    const auto& task = *yearMonsterTaskData().find(1);
    EXPECT_EQ(task.itemNum, "05");
    // The amount turns into a number when the prize is made, so "05" counts as 5.
    EXPECT_EQ(Prize(task), (Prize{3, 17, 5}));
}

TEST_F(ActivityTables, bothTreasureTablesStandApart) {
    readRow("app_cimelia.csv", {{0, "1"}});
    // Two accessors share one name in different scopes; this file must fill the first alone.
    EXPECT_TRUE(treasureData().find(1));
    EXPECT_TRUE(GameTemplateData2::treasureData().empty());
}

TEST_F(ActivityTables, foodBossesCountTheirHitPointsInTenThousands) {
    readRow("app_foodBoss.csv", {{0, "1"}, {9, "2.5"}, {23, "6"}});
    // The fraction goes before the multiplication: 2.5 becomes 2, then 20,000 and not 25,000.
    EXPECT_EQ(foodBossData().find(1)->hp, 20000);
    EXPECT_EQ(foodBossData().find(1)->section, 6);
}

TEST_F(ActivityTables, stonesDescribeWhatTheyDoForEachHero) {
    // Column 7 lists heroes as id and number, column 8 their texts in the same order. Hero 1002 is
    // second and gets "strong"; the third text belongs to nobody.
    const Cells stone{{0, "1"}, {3, "4"}, {7, "1001,5;1002,6"}, {8, "fast;strong;more"}, {12, "Lữ Bố"}};
    readRow("app_heroStone.csv", stone);
    const auto& different = *stoneData().find(1);
    EXPECT_EQ(*different.getHeroDesc("1002"), "strong");
    EXPECT_FALSE(different.getHeroDesc("1003"));
    EXPECT_EQ(different.typeString(), "Thần Binh Thạch - Vạn Năng");
    // Column 12 names just one hero, so the second line has an empty name before its colon.
    EXPECT_EQ(different.des(),
              "<font color='#f0bd48'>Hiệu quả sau khi Khảm cho tướng:</font><br>"
              "<font color='#f0bd48'>Lữ Bố: </font>fast<br><font color='#f0bd48'>: </font>strong<br>");

    Cells same = stone;
    // A text in column 13 takes the place of the whole list by hero.
    same[13] = "all";
    readRow("app_heroStone.csv", same);
    EXPECT_EQ(stoneData().find(1)->des(), "<font color='#f0bd48'>Mô tả: </font>all");
}

TEST_F(ActivityTables, paradeMonstersWaitThreeSeconds) {
    // A group is written as delay, monster, count, interval and path. The first gives 0, 500 and
    // 1000, the second 100; with 3000 added and sorted they become the list below.
    readRows("app_battlefieldWave.csv", {{{0, "1"}, {4, "0,7,3,500,2|100,8,1,,1|"}}, {{0, "2"}}});
    const auto& wave = *paradeWaveData().find(1);
    std::vector<int> delays;
    for (const auto& monster : wave.pathMonsters) delays.push_back(monster.delay);
    EXPECT_EQ(delays, (std::vector{3000, 3100, 3500, 4000}));
    EXPECT_EQ(wave.delayMax, 4000);
    // The ids match the three pieces between the bars, the empty last one included, and not the
    // four monsters.
    EXPECT_EQ(wave.pathMonstersIds.size(), 3u);
    // A wave without monsters has -1, which no real delay can equal.
    EXPECT_EQ(paradeWaveData().find(2)->delayMax, -1);

    readRow("app_battlefieldMonster.csv", {{0, "1"}, {11, "0"}, {13, "a|b"}});
    EXPECT_TRUE(paradeMonsterData().find(1)->dieSound.empty());
    EXPECT_EQ(paradeMonsterData().find(1)->dieWord, (std::vector<std::string>{"a", "b"}));
}
