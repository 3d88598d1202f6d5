/*
 * Checks how the game's core tables are read, from a whole zip package down to single cells.
 * Package tests build an archive in memory and give it to parseGameData; the others feed one table
 * through readRow or TableFile and read the result from its accessor or from globals such as
 * ConstObject. Along the way they fix the rules for duplicates, limits, rounding and missing
 * cells. Launch.GAME_WIDTH has to be set before a row with screen positions is read, because the
 * stretched values are stored.
 */
#include <gtest/gtest.h>

#include "../csvRows.h"
#include "base/launch.h"
#include "base/zip.h"
#include "data/combat.h"
#include "data/equip.h"
#include "data/gameData.h"
#include "data/globalText.h"
#include "data/guide.h"
#include "data/hero.h"
#include "data/luckyWheel.h"
#include "data/map.h"
#include "data/monster.h"
#include "data/progress.h"
#include "data/wave.h"
#include "globals/constObject.h"
#include "globals/globalVarData.h"
#include "package/makeZip.h"

using CoreTables = GameDataTest;

TEST_F(CoreTables, aPackageIsReadOnceAndKept) {
    const auto text = [](const char* id, const char* words) { return csvFile(csvRow({{0, id}, {1, words}}, 2)); };
    const auto hero = [](const char* name) { return csvFile(csvRow({{0, "1"}, {1, name}}, 56)); };
    // Repeated names are put in on purpose, since tables treat them differently: for one id the
    // first hero stands, the later text wins, and the wheel gathers both rows. The entry in a
    // folder comes first of all and still must not supply the hero.
    const auto package = ZipArchive::open(makeZip({{"folder/app_hero.csv", hero("folder")},
                                                   {"app_hero.csv", hero("first")},
                                                   {"app_hero.csv", hero("second")},
                                                   {"app_text.csv", text("5", "a")},
                                                   {"app_text.csv", text("5", "b")},
                                                   {"app_rotaryHuang.csv", text("1", "")},
                                                   {"app_rotaryHuang.csv", text("2", "")},
                                                   {"readme.txt", "x"}}));
    EXPECT_TRUE(parseGameData(package));
    EXPECT_EQ(heroData().find(1)->name, "first");
    EXPECT_EQ(getTxt(5), "b");
    EXPECT_EQ(QQTurnPlateDataY().size(), 2u);
    // An unknown id gives a message that holds the id, not an empty text.
    EXPECT_EQ(getTxt(-6), "text表无[-6]数据");
    EXPECT_EQ(ConstObject.gameData, package);
}

TEST_F(CoreTables, aPackageWithoutTablesIsRefused) {
    EXPECT_FALSE(parseGameData(nullptr));
    EXPECT_FALSE(parseGameData(ZipArchive::open(makeZip({{"index.html", "<html>"}}))));
}

// Files come from the network: whatever their cells hold, reading ends and takes no more than its share.
TEST_F(CoreTables, noFileStopsAtOddCells) {
    // Three thousand bars make a list of empty pieces, far longer than a real cell would hold.
    const std::string longList(3000, '|');
    // The cells try empty text, a negative number, the largest int, a number beyond int, a huge
    // count inside a list, bytes that are not UTF-8, and the long list.
    for (const std::string& cell : {std::string(), std::string("-7"), std::string("2147483647"), std::string("1e300"),
                                    std::string("9,9,2147483647,1,1|a,b"), std::string("\xff\xfe|;,"), longList})
        for (const TableFile* file : TableFile::all())
            for (const size_t columns : {1, 2, 7, 120}) {
                Cells cells;
                for (size_t column = 0; column < columns; ++column) cells[column] = cell;
                file->parse(csvFile("\"\r\n" + csvRow(cells, columns)));
            }
}

TEST_F(CoreTables, aHeroKeepsOnlyWhatItsRowNames) {
    readRow("app_hero.csv", {{0, "154005"},
                             {2, "1"},
                             {3, "10"},
                             {9, "1999"},
                             {13, "1250.5"},
                             {20, " "},
                             {23, "4"},
                             {27, "5"},
                             {29, "7"},
                             {42, "12"},
                             {46, "1"},
                             {47, "2"},
                             {45, "1|3"},
                             {54, "10001|10002"},
                             {55, "88"}});
    const auto& hero = *heroData().find(154005);
    EXPECT_TRUE(hero.items.empty());
    // Column 28 is missing between 27 and 29, and the list closes the gap instead of holding a
    // zero.
    EXPECT_EQ(hero.mixSuperNeedItems, (std::vector{5, 7}));
    EXPECT_EQ(hero.comboSuitIDs, std::vector{12});
    EXPECT_EQ(hero.getWay, (std::vector<std::string>{"1", "3"}));
    EXPECT_EQ(hero.jewelryIdList, (std::vector{10001, 10002}));
    EXPECT_TRUE(hero.canWake);
    EXPECT_FALSE(hero.canClose);
    // Column 9 divided by 100 and cut, not rounded: 1999 gives 19.
    EXPECT_EQ(hero.attackDisplay(), 19);
    EXPECT_EQ(hero.pvp2SkillId, 88);

    readRow("app_growup.csv", {{0, "192"}, {1, "30"}});
    // The row id 192 is made of the three arguments 1, 9 and 2. A middle value of 10 would spill
    // into the next digit, so it is held at 9 and finds the same row.
    EXPECT_EQ(heroGrowUpData(1, 10, 2), heroGrowUpData(1, 9, 2));
    EXPECT_EQ(heroGrowUpData(1, 10, 2)->attack, 30);
}

TEST_F(CoreTables, mapsAreStretchedToTheScreen) {
    // 1225 / 980 is 1.25, so the end point's x of 500 becomes 625, while the grid places in column
    // 4 stay as they are.
    Launch.GAME_WIDTH = 1225;
    const Cells cells{{0, "1"}, {1, "101|102"}, {4, "3,7|4,7"}, {7, "500|300"}, {13, ""}};
    readRow("app_mapSite.csv", cells);
    readRow("app_guidemapSite.csv", cells);
    const auto& map = *mapData().find(1);
    EXPECT_EQ(map.waveIds, (std::vector{101, 102}));
    EXPECT_EQ(map.mapSpace, (std::vector<GridPoint>{{3, 7}, {4, 7}}));
    EXPECT_TRUE(map.startPointArr.empty());
    EXPECT_EQ(map.endPoint.x, 625);
    EXPECT_EQ(map.endPoint.y, 300);
    // Maps of the guide share this table with 100000 added to their id, so map 1 of both files can
    // stand side by side.
    EXPECT_EQ(mapData().find(100001)->id, 100001);
}

TEST_F(CoreTables, spawnTextsBecomeTimedMonstersAndBarGroups) {
    // A piece is delay, monster, count, interval and path. Three of 2001 come at 10000, 11000 and
    // 12000, two of 2002 together at 10000. The empty pieces and the count of 0 add nobody.
    // Sorting by delay keeps the written order among equals.
    const auto spawns = parseMonstersInPath("10000,2001,3,1000,4|10000,2002,2,0,5||1,1,0,1,1|");
    std::vector<std::pair<int, int>> order;
    for (const auto& spawn : spawns) order.emplace_back(spawn.delay, spawn.monsterCode);
    EXPECT_EQ(order, (std::vector<std::pair<int, int>>{
                         {10000, 2001}, {10000, 2002}, {10000, 2002}, {11000, 2001}, {12000, 2001}}));
    EXPECT_EQ(lastDelay(spawns), 12000);
    EXPECT_EQ(lastDelay(parseMonstersInPath("")), -1);
    // The whole text may give at most 10,000 monsters, so the first piece uses up the limit and
    // the second adds none. Without it one cell could ask for two billion.
    EXPECT_EQ(parseMonstersInPath("0,1,2147483647,0,1|0,1,9000,0,1").size(), 10000u);

    struct Case {
        const char* text;
        std::vector<std::array<int, 3>> bar;  // monster, delay, count
    };
    // The bar's delay is the group's start less 10000. Spawns up to 100 ms after the start join
    // it: 100 does, 101 opens a new group at -9899. The third case shows that the start counts and
    // not the spawn before: 160 is 80 after its neighbour but 160 after the start.
    for (const auto& [text, expected] : std::vector<Case>{
             {"10000,2001,5,800,1|10050,2001,3,800,2|20000,2001,4,800,1", {{2001, 0, 8}, {2001, 10000, 4}}},
             {"0,1,1,0,1|100,1,1,0,1|101,2,1,0,1", {{1, -10000, 2}, {2, -9899, 1}}},
             {"0,1,1,0,1|80,1,1,0,1|160,1,1,0,1", {{1, -10000, 2}, {1, -9840, 1}}},
             {"", {}},
             {"|", {}}}) {
        std::vector<std::array<int, 3>> bar;
        for (const auto& group : parseMonsters(text)) bar.push_back({group.monsterCode, group.delay, group.count});
        EXPECT_EQ(bar, expected) << text;
    }
}

TEST_F(CoreTables, deathWarMapsCollectStartPositions) {
    const auto wave = [](const char* id, const char* position) {
        return csvRow({{0, id}, {1, "3"}, {3, position}}, 22);
    };
    TableFile::named("app_deathWave.csv")->parse(csvFile(wave("1", "0") + wave("2", "11") + wave("3", "21")));
    // All three rows name map 3 in column 1, so their positions gather under it; where the first
    // row has 0, the list has 1.
    EXPECT_EQ(*mapJumpWaveData().find(3), (std::vector{1, 11, 21}));
}

TEST_F(CoreTables, effectRatesCountInWholeHundredths) {
    readRow("app_effect.csv", {{0, "1"}, {2, "0.29"}, {4, "12"}});
    // In binary 0.29 times 100 is slightly below 29, so cutting to whole hundredths leaves 28.
    // Rounding here would change the game's numbers.
    EXPECT_DOUBLE_EQ(effectData().find(1)->slowRate, 0.28);
    EXPECT_DOUBLE_EQ(effectData().find(1)->harmRate, 2);
}

TEST_F(CoreTables, jewelryListsItsBonusesByKind) {
    readRow("app_jewelry.csv",
            {{0, "10001"}, {30, "3"}, {31, "10"}, {34, "1"}, {35, "5"}, {38, "2"}, {39, "7"}, {40, "10002"}});
    std::vector<std::pair<int, int>> natures;
    for (const auto& nature : wornTemplate(10001)->degreeUpNatureList)
        natures.emplace_back(nature.natureType, nature.natureNum);
    // Five pairs of kind and amount start at columns 30, 32, 34, 36 and 38. Sorting by kind puts
    // the two empty pairs first, and they stay in the list.
    EXPECT_EQ(natures, (std::vector<std::pair<int, int>>{{0, 0}, {0, 0}, {1, 5}, {2, 7}, {3, 10}}));
    // The row gives just the id in column 40; the type 17 and the amount 1 are filled in by the
    // code.
    EXPECT_EQ(wornTemplate(10001)->equipStarMaterial, (Prize{17, 10002, 1}));
}

TEST_F(CoreTables, promptsFollowWhatTheySpeakOf) {
    // This is 200 wider than 980, and the prompt's code decides how that is shared out. Code 6
    // moves wordX by half, 100; code 9 moves both places by all 200; code 127 moves wordX by 100
    // and x by 50. Code 1 stretches instead: 98 * 1180 / 980 is 118. Code 13 stays as written.
    Launch.GAME_WIDTH = 1180;
    struct Case {
        const char *code, *wordX, *x, *width;
        std::array<int, 3> expected;
    };
    for (const auto& [code, wordX, x, width, expected] :
         {Case{"6", "300", "0", "5", {400, 0, 5}}, Case{"9", "0", "50", "5", {200, 250, 5}},
          Case{"127", "0", "200", "5", {100, 250, 5}}, Case{"1", "0", "490", "98", {0, 590, 118}},
          Case{"13", "7", "8", "9", {7, 8, 9}}}) {
        readRow("app_newGuide.csv", {{0, code}, {1, "1"}, {3, wordX}, {5, x}, {7, width}});
        const auto& prompt = newGuide().find(1)->back();
        EXPECT_EQ((std::array{prompt.wordX, prompt.x, prompt.width}), expected) << code;
    }
}

TEST_F(CoreTables, constantsReplaceTheBuiltInValues) {
    const auto constant = [](const char* id, const char* value) { return csvRow({{0, id}, {1, value}}, 2); };
    EXPECT_EQ(ConstObject.heroMaxTrait, 5);
    // 7.9 is cut to 7, and of the two rows for 147 the later wins.
    TableFile::named("app_global.csv")
        ->parse(csvFile(constant("101", "7.9") + constant("147", "16") + constant("147", "20") +
                        constant("794", "1000000") + constant("274", "30")));
    EXPECT_EQ(ConstObject.heroMaxTrait, 7);
    EXPECT_EQ(GlobalVarData.winNum, 20);
    EXPECT_EQ(GlobalVarData.polySoulOpenDic["polySoulSecondCost_1"], 30);
    EXPECT_EQ(ConstObject.constData[794], 1000000);
    // No row names this constant, so it keeps its built-in value.
    EXPECT_EQ(ConstObject.towerMaxLv, 5);
}

TEST_F(CoreTables, heroExperienceHoldsSixTraitsInARow) {
    readRow("app_heroexp.csv", {{0, "10"}, {7, "70"}, {8, "80"}, {9, "90"}});
    // After the level in column 0 each trait takes three columns, so trait 3 begins at 1 + 2 * 3 =
    // 7 and its last cost is in column 9.
    EXPECT_EQ(heroExpData(10, 3)->expLimit, 70);
    EXPECT_EQ(heroExpData(10, 3)->speedMoneyCost, 90);
    // Past the sixth trait there is nothing to find, and the result is empty instead of a
    // neighbour's cells.
    EXPECT_FALSE(heroExpData(10, 7));
}
