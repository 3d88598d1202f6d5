/*
 * Holds the record types of the chess game: heroes, formations, equipment, poker rows and rewards.
 * Each table is reached through an accessor that returns a const reference, so callers read the
 * loaded rows and cannot alter them.
 */
#pragma once
#include "data/hero.h"
#include "data/table.h"

/* Extends the common hero record, so a chess hero can be passed wherever a HeroTemplateData
   reference is taken. */
struct ChessHeroTempalteData : HeroTemplateData {
    int star = 0, nationality = 0;
    int critProb = 0, critEffect = 0, hitChance = 0, dodgeChance = 0, skillChance = 0;
    int active = 0, activeType = 0, activeID = 0, activeNum = 0, synthetize = 0, materilNum = 0, targetHero = 0;
    int recovery = 0, cardNum = 0, valueNum = 0, returnCode = 0, returnNum = 0;
};
const Table<ChessHeroTempalteData>& chessheroData();

struct ChessFormationTemplateData {
    struct Bonus {
        int addQuality = 0, addType = 0, addValue = 0;
    };
    int codeId = 0;
    std::string name, readme;
    int comboType = 0;
    std::string comboValue;
    int tarageObject = 0, objectValue = 0;
    std::vector<Bonus> items;
};
const Table<ChessFormationTemplateData>& chessFormationData();

struct ChessEquipTemplateData {
    int equipCode = 0;
    std::string name, des, imgKey;
    std::vector<std::string> heroTypeItems;
    int trait = 0, attack = 0, speed = 0, hp = 0, critProb = 0, critEffect = 0, suitId = 0;
    /* squarePer has no plain counterpart above, unlike the other five here. */
    int attackPer = 0, speedPer = 0, hpPer = 0, squarePer = 0, critProbPer = 0, critEffectPer = 0;
    int active = 0, activeType = 0, activeID = 0, activeNum = 0;
};
const Table<ChessEquipTemplateData>& chessEquipData();

struct ChessPokerTemplateData {
    int indexId = 0;
    /* cost and heroNum are text too, so convert them before any arithmetic. */
    std::string grade1, grade2, grade3, grade4, grade5, grade6, cost, heroNum;
};
const Table<ChessPokerTemplateData>& chessPokerData();

struct ChessRewardTemplateData {
    int index = 0;
    std::string matchType, rankingEnd, itmeType, itemId, itemNum;
};
const Table<ChessRewardTemplateData>& chessRewardData();
