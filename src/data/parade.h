/*
 * Declares the row types of the parade battlefield and read-only access to their tables. The rows
 * hold plain values and refer to each other by code, not by pointer: a wave has its mapCode and a
 * map its pathIds, so following such a link takes a lookup in the other table.
 */
#pragma once
#include "data/table.h"
#include "data/wave.h"

struct ParadeHeroTemplateData {
    int heroCode = 0;
    std::string name;
    int type = 0, grade = 0;
    std::string description, piture;
    int attackType = 0, attackParm1 = 0, attackParm2 = 0, targetType = 0;
    int attack = 0, speed = 0, square = 0, hp = 0;
    std::string pvpImg;
    int critProb = 0, critEffect = 0, active = 0, activeType = 0, activeID = 0, activeNum = 0, synthetize = 0;
    int material1 = 0, material2 = 0, material3 = 0, material4 = 0, superSkill = 0;
    int comboSuitID1 = 0, comboSuitID2 = 0, comboSuitID3 = 0, comboSuitID4 = 0, comboSuitID5 = 0, comboSuitID6 = 0;
    int equipNum = 0, country = 0, targetHero = 0, towerId = 0;
};
const Table<ParadeHeroTemplateData>& paradeHeroData();

struct ParadeEquipTemplateData {
    int equipCode = 0;
    std::string name, display, piture;
    std::vector<std::string> heroType;
    std::string trait;
    int attack = 0, speed = 0, square = 0, hp = 0;
    // Kept as text here, while the hero's critProb is a number, so the two cannot be added without
    // a conversion.
    std::string critProb;
    int critEffect = 0, suitId = 0, comboId = 0;
    int attackParm1 = 0, attackParm2 = 0, attackParm3 = 0, attackParm4 = 0, attackParm5 = 0, attackParm6 = 0;
    int attackPer = 0, speedPer = 0, hpPer = 0, squarePer = 0, critProbPer = 0, critEffectPer = 0;
    int active = 0, activeType = 0, activeID = 0, activeNum = 0;
};
const Table<ParadeEquipTemplateData>& paradeEquipData();

struct ParadeBattlefieldPokerTemplateData {
    int indexId = 0, grade1 = 0, grade2 = 0, grade3 = 0, grade4 = 0, grade5 = 0, grade6 = 0, cost = 0;
};
const Table<ParadeBattlefieldPokerTemplateData>& paradeBattlefieldPokerData();

struct ParadeBattlefieldSkillPokerTemplateData {
    int skillId = 0, grade1 = 0, cost = 0;
};
const Table<ParadeBattlefieldSkillPokerTemplateData>& paradeBattlefieldSkillPokerData();

struct ParadeIntegralTemplateData : Prize {
    int indexId = 0;
    int score = 0;  // to reach
};
const Table<ParadeIntegralTemplateData>& paradeIntegralData();

struct ParadeMapSiteTemplateData {
    int indexId = 0;
    // maxLv is text, not a number, so comparing it with a level needs a conversion first.
    std::string mapName, maxLv, imgKey;
    std::vector<std::string> pathIds, endPoint, noPlace;
};
const Table<ParadeMapSiteTemplateData>& paradeMapSiteData();
const Table<PathTemplateData>& paradeMapPathData();

struct ParadeWaveTemplateData {
    // Map 2, difficulty 3, wave 15 gives 2030015. Difficulty must stay below 100 and wave below
    // 10000, or they run into the part before them.
    int waveCode = 0;  // map * 1000000 + difficulty * 10000 + wave
    int mapCode = 0;
    std::string name, desc;
    std::vector<std::string> pathMonstersIds;  // the groups as the file has them
    // The same groups parsed, in the form delayMax is worked out from.
    std::vector<MonsterInWave> pathMonsters;
    // Stays at -1 until the reader sets it from pathMonsters; 0 would look like a real delay.
    int delayMax = -1;
    std::string rewardsId;
    int pvpSilver = 0, tips = 0, nextWave = 0, waveName = 0;
};
const Table<ParadeWaveTemplateData>& paradeWaveData();

struct ParadeMonsterTemplateData {
    int codeId = 0;
    std::string name, display, imgKey;
    int level = 0, blood = 0, speed = 0, move = 0, type = 0, score = 0, hit = 0;
    std::vector<std::string> dieSound;
    int soundRate = 0;
    std::vector<std::string> dieWord;
    int wordRate = 0, skillId = 0, talkTime = 0;
    std::string talk;
};
const Table<ParadeMonsterTemplateData>& paradeMonsterData();
