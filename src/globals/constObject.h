#pragma once
#include <array>
#include <cstdint>
#include <map>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "base/lang.h"
#include "base/launch.h"
#include "data/row.h"

class ZipArchive;

// The game's fixed numbers, its limits and prices, and a few small lookup tables. The global constants table replaces
// the values of the second block while the game data is read; what stands here holds until then and where a row lacks.
struct ConstObjectState {
    static constexpr int32_t gridHeight = 38, unitHeight = 19;  // a build cell, and a step of a path
    double gridWidth() const { return gridHeight * Launch.SCALE_WIDTH(); }
    double unitWidth() const { return unitHeight * Launch.SCALE_WIDTH(); }
    static constexpr uint32_t duration = 42;
    static constexpr int32_t faceWH = 50, maxLv = 200, maxWXLv = 200, heroTypeTotal = 4, shareTotal = 5;
    static constexpr int32_t suitTypeValue = 100;  // a suit id is its type times this plus the number of pieces
    static constexpr int32_t comboSuitOpenWave = 123, giftFragmentUnit = 10;
    static constexpr int32_t taxcdTimerLimit = 600;  // seconds
    static constexpr bool EGG_OPENED = true;
    static constexpr int32_t SOUL_TYPE_HERO = 10, SOUL_TYPE_EQUIP = 2, SOUL_TYPE_ITEM = 3, SOUL_TYPE_GIFT = 4;

    int32_t heroMaxTrait = 5, towerMaxLv = 5;
    int32_t equipFragmentUnit = 10, heroFragmentUnit = 10;  // fragments for one whole thing
    int32_t cdTimerLimit = 1800;                            // seconds
    int32_t friNpcId = 11, buQianLimit = 5, arenaOpenWave = 101;
    int32_t thousandTowerVitLimit = 100, thousandTowerUseVit = 10, thousandTowerBuyVitCount = 50;
    int32_t HORSE_HIGH_STAR = 20, gambleHorseCostMax = 5, gambleHorseOpenWave = 802, gambleHorseFreeCount = 3;
    int32_t firstBuyCost = 20, contributeNum = 0, vexilBreakCost = 0, offeringUpNum = 10, needGold = 30;
    int32_t monoPolyHeroId = 346005, get1Gold = 10, get2Gold = 80;
    int32_t searchPukeId = 0, searchCostNum = 0, searchId = 0, needScore = 0, needEggGold = 0, catTreaTotalTimes = 0;
    int32_t soulFreshCost = 0, verticalMax = 0, cityNeedGold = 0, lookLockCd = 0;
    int32_t answer1GiftId = 0, answer2GiftId = 0, answer3GiftId = 0, warEndInfo = 0;
    int32_t heroVisitWineGet = 0, heroVisitFightGet = 0, heroVisitFightCost = 0;
    int32_t openComLv = 50, costAddNum = 0, yelloCanNum = 0, goldCanNum = 0, finalCanNum = 0;
    int32_t addAttNum = 0, addSpeNum = 0, addHpNum = 0;  // for one food point
    int32_t curGet = 100, totalGet = 1000, coupletGiftId = 5418, coupletCost = 100;
    int32_t prop1 = 100, prop2 = 100, prop3 = 100, num1 = 100, num2 = 100, num3 = 100;
    int32_t totalGold = 100, refreshGold = 0, giftAnnId = 5418, giftScoreMax = 1000;
    int32_t regressionFreeGiftId = 5418, regressionGoldGiftId = 5418, thankSevenGiftId = 9040;
    int32_t therionDevour = 0, loveDaySend = 0, loveDayReturn = 0, kingCostNum = 0;
    int32_t shop1Id = 0, shop2Id = 0, shop3Id = 0, qixiCost1 = 0, qixiCost2 = 0, qixiCost3 = 0, qixiCost4 = 0;
    int32_t mstchingCostId = 0, mstchingGiftId = 0, santaTaskNum = 0, santaGiftId = 0, santaSignGiftId = 0;
    std::map<int32_t, int32_t> constData;  // every row of the global constants by its id

    std::shared_ptr<const ZipArchive> gameData;  // the package, kept for the readers that come later

    // Changed by features while the game runs.
    bool mainTaskPanelOpen = false;
    int32_t santaTaskId = 0, santaTaskStatus = 0, santaMapId = 0, santaWaveId = 0;

    static std::string moneyType(int32_t kind);  // silver, gold ...; "" for another kind
    static std::string equipTypeName(int32_t position);
    static std::string heroPostName(int32_t heroType);

    static constexpr std::array<std::string_view, 4> monsterImgKey{"881001", "881002", "881003", "881004"};
    static constexpr std::array<int32_t, 9> prizeIdList{80103, 80102, 80101, 81103, 81102, 81101, 82103, 82102, 82101};
    // Skills of a wave battle that cover the whole field.
    static constexpr std::array<std::string_view, 36> pveSkillFullKeys{
        "7001", "7002", "7003", "7004", "1009", "4011", "1013", "8009", "1014", "4016", "1019", "4018",
        "2009", "3009", "3010", "3012", "1024", "3013", "3014", "1027", "1028", "1030", "1032", "1036",
        "3015", "1037", "4019", "2016", "1039", "1040", "2017", "1042", "1043", "1044", "2018", "1045"};
    static constexpr std::array<Prize, 4> SOULS_ARR{{{7, 10910, 0}, {7, 10920, 0}, {7, 10930, 0}, {7, 10940, 0}}};
    static constexpr std::array<int32_t, 2> noUpHorseCodeIdList{5708, 5709};
    static std::string_view unknownHero(int32_t code);  // picture of a placeholder hero; "" for a real one
    static int32_t pvpBuffMcFrame(int32_t buffId);      // 0: no clip
};
inline ConstObjectState ConstObject;
