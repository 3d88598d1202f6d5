/*
 * Declares the records of the year monster hunt and the accessors of their tables. Stages, ranking
 * spans and tasks derive from a prize type; the heroes extend the common hero record, and the
 * bosses use the common boss record as it is.
 */
#pragma once
#include "data/boss.h"
#include "data/table.h"

struct YearMonsterTemplateData : Prize {  // a stage of the hunt
    int index = 0, bossCode = 0, time = 0, monsterLv = 0;
};
const Table<YearMonsterTemplateData>& yearMonsterData();

struct YearMonsterRankingTemplateData : Prize {
    int index = 0, first = 0, end = 0;
};
const Table<YearMonsterRankingTemplateData>& yearMonsterRankingData();

struct YearMonsterScoreTemplateData {
    int index = 0;
    std::string name;
    int icon = 0, score = 0;
};
const Table<YearMonsterScoreTemplateData>& yearMonsterScoreData();

// Adds only the chances and the critical effect; id, name, attack, hp and the others that the
// reader fills are inherited.
struct ActYearMonsterHeroTempalteData : HeroTemplateData {
    int critProb = 0, critEffect = 0, hitChance = 0, dodgeChance = 0, skillChance = 0;
};
const Table<ActYearMonsterHeroTempalteData>& yearMonsterHeroData();
const Table<BossTemplateData>& yearMonsterBossData();

struct YearMonsterShopTemplateData {
    int index = 0;
    std::string goldtype;
    int shopId = 0;
    std::string stage1;
    int stage2 = 0;
    std::string des;
};
const Table<YearMonsterShopTemplateData>& yearMonsterShopData();

// A TextPrize, with need and num as text too.
struct YearMonsterTaskTemplateData : TextPrize {
    int index = 0;
    std::string need, num;
};
const Table<YearMonsterTaskTemplateData>& yearMonsterTaskData();

struct YearMonsterBuffTemplateData {
    int index = 0, need = 0, num = 0, buff = 0, buffNum = 0;
    std::string des;
};
const Table<YearMonsterBuffTemplateData>& yearMonsterBuffData();
