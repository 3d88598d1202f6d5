#pragma once
#include "data/hero.h"

// A hero that stands against the player: in the boss war, the towers and many events.
struct BossTemplateData : HeroTemplateData {
    int section = 0;  // its chapter or floor
    int level = 0, pvpSkillId2 = 0, pokerId = 0;
    std::vector<int> vexilArr;  // banner ids
};
int readSuperBoss(const Row&, BossTemplateData&);  // twelve columns, hit points counted in ten thousands

const Table<std::vector<BossTemplateData>>& bossBattleData();  // by section - 3: the boss war's, and the hero tower's
const Table<BossTemplateData>& heroTowerData();                // by floor
const Table<BossTemplateData>& superBossBattleData();          // world bosses; ids above 1000 count modulo 1000

struct BossSectionTemplateData {  // a chapter of the boss war
    int id = 0, section = 0, giftId = 0, openWave = 0, consumeItemId = 0;
    std::vector<std::string> bossIdList;
    std::string desc;
};
const std::vector<BossSectionTemplateData>& bossSectionData();

struct BossResetTemplate {  // the price of a reset of the boss war
    int id = 0;
    Prize prop;
};
const Table<BossResetTemplate>& bossResetData();

struct SuperBossAwardTemplateData {  // a rank prize of the world boss or the guild boss
    int codeId = 0, ranking = 0, boxKey = 0, boxGrade = 0, giftBoxId = 0, giftNum = 0;
    std::string name;
    int id = 0, lowRanking = 0, highRanking = 0;
};
const Table<SuperBossAwardTemplateData>& superBossAwardData();  // by ranking
const Table<SuperBossAwardTemplateData>& unionBossAwardData();
