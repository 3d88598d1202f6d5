#pragma once
#include <memory>
#include <string>
#include <vector>

#include "data/hero.h"
#include "data/heroGrowth.h"
#include "vo/equipAppend.h"
#include "vo/heroAppend.h"

struct HeroWakeTemplateData;

// One hero: the player's own live in the hero list of UserData, others are built on demand. Attack and hit points count
// in hundredths of the shown value. Totals are worked out at every read, so they follow each bonus at once.
class HeroVo {
public:
    bool isUpgrade = false;  // the upgraded form, of grade 10
    Long id;
    int heroCode = 0;
    std::string name, postName, desc, imgKey;
    int type = 0, grade = 0, trait = 1;
    int moneyType = 0, moneyCost = 0;
    int pvpState = 0;        // its place in the PvP line-up; -1: fallen
    bool isReadOly = false;  // attack, speed and range are fixed figures
    int attackBase = 0, luckyBase = 0, speedBase = 0, rangeBase = 0, hpBase = 0;  // at level 1
    double attack = 0, hp = 0;                                                    // at its level
    int lucky = 0, speed = 0, range = 0;
    int skillId = 0, pvpSkillId = 0, pvp2SkillId = 0, superSkill = 0;
    std::string pvpImg;
    int canTraitUp = 0, traitUpMaterial = 0;
    std::vector<int> mixSuperNeedItems;
    bool isInTower = false, isLock = false;
    int64_t exp = 0, expLimit = 0, maxExpLimit = 0;  // the last one reaches the player's level
    int nationality = 0, valueNum = 0, chesshit = 0, chessdodge = 0;
    bool isShowSkin = true, isSpecialImage = false;
    double attackPvpAdd = 0, hpPvpAdd = 0, attSpeedPvpAdd = 0;  // the server's figures of a fight minus its own
    int critProbTotal = 0, critEffectTotal = 0;                 // per mille and percent, in the parade war
    int wnEquipOpenType = 0;                                    // the universal equipment slot is open
    int level = 1;

    Attributes append;  // what the server adds to the level figures
    EquipAppend equipAppend;
    ComboSuitAppend comboSuitAppend;
    ComboSuitData comboSuitData;
    Attributes horseAppend, sealAppend, soldierAppend, foodAppend;
    LegendAppend legendAppend;
    SkinAppend skinAppend;

    void tempData(const HeroTemplateData&);  // also makes its bonds anew
    const HeroTemplateData& tempData() const { return _template; }
    bool hasTemplate() const { return _hasTemplate; }
    void lvStar(int);
    int lvStar() const { return _lvStar; }
    void skinID(int);
    int skinID() const { return _skin; }
    const std::vector<ComboSuitSingleBean>& comboSuit() const { return _bonds; }
    std::vector<ComboSuitSingleBean>& comboSuit() { return _bonds; }
    void activeBonds(const std::vector<ComboSuitSingleBean>&);  // as the server names them; all others are inactive

    void invalidateAttack();  // after its level, trait, grade, template or additions changed
    void invalidateAttri();   // title and experience

    double attackTotal() const;
    int speedTotal() const;
    int rangeTotal() const;
    double hpTotal() const;
    int luckyTotal() const;

    double attackDisplay() const;
    double hpDisplay() const;
    double attackAddDisplay() const;
    double hpAddDisplay() const;
    int attSpeedAdd() const { return speedTotal() - speed; }
    int rangeAdd() const { return rangeTotal() - range; }
    std::string attackGrow() const;  // per level; "" when unknown
    std::string hpGrow() const;

    std::vector<TransferTemplateData::Cost> upTraitCost() const;  // of its next trait; empty at the last

    int starAttackNum() const { return _starAttackNum; }
    int skillAddition() const { return _skillAddition; }  // percent, on the damage of its skill
    int pvpAllFight() const;
    int pvpBaseFight() const;
    std::string colorName() const;

private:
    HeroTemplateData _template;
    bool _hasTemplate = false;
    int _lvStar = 0, _skin = 0, _starAttackNum = 0, _skillAddition = 0;
    Attributes _wake;
    std::vector<ComboSuitSingleBean> _bonds;
};
using HeroRef = std::shared_ptr<HeroVo>;
