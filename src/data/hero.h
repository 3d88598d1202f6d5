#pragma once
#include "data/table.h"

// The grades of heroes that open things, by their names in the hall of fame.
namespace HeroGrade {
enum : int { FIRST_RATE = 4, LEGEND, PEERLESS, DIVINE, ULTIMATE, HOLY, UPGRADED };
}

// One hero; the hero-like records of other tables extend it.
struct HeroTemplateData {
    int id = 0;
    std::string name;
    int type = 0, grade = 0;
    std::string des, imgKey;
    int moneyType = 0, moneyCost = 0;
    int attack = 0, lucky = 0, speed = 0, square = 0;
    double hp = 0;
    std::string pvpImg;
    int skillId = 0, pvpSkillId = 0, pvp2SkillId = 0;
    int superSkill = 0;  // its second digit is the branch of the hero's upgraded tower
    int canTraitUp = 0, traitUpMaterial = 0, pvpAdded = 0;
    int changeStar = 0, awardStar = 0;  // worth in the fame hall's exchange and lists
    bool canWake = false, canClose = false;
    int soleNum = 0;
    std::string metrialStr;
    int dowryShow = 0, dowry1Show = 0;
    std::vector<Prize> items;
    std::vector<int> mixSuperNeedItems, comboSuitIDs;
    std::vector<std::string> getWay;
    std::vector<int> jewelryIdList;

    int attackDisplay() const;
    int hpDisplay() const;
};
struct HeroGrowUpTemplateData {  // what one level adds
    int id = 0, attack = 0, lucky = 0, speed = 0, range = 0, hp = 0;
};

const Table<HeroTemplateData>& heroData();
const HeroGrowUpTemplateData* heroGrowUpData(int type, int grade, int trait);  // null: no such row
std::string heroPostNameData(int type, int trait);                             // "" without a title
