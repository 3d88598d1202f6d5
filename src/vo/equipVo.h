#pragma once
#include <array>
#include <memory>
#include <vector>

#include "data/equip.h"
#include "vo/attributes.h"
#include "vo/bagItemVo.h"

class EquipAppend;
struct EquipHolyUpRankTemplateData;
struct JingLianTemplateData;

// One piece of equipment: gear of a hero or of the lord, jewelry, a horse or a seal.
struct EquipVo : BagItemVo {
    explicit EquipVo(int code, bool ofLord = false);
    explicit EquipVo(const EquipTemplateData&);  // a row of another table, such as a seal's stage

    // Replies pack three levels into one number: 1600140 is star 16, offering 0, strengthening 140.
    void readLevel(int packed);
    void invalidateAttack();  // after any of its levels changed

    const EquipTemplateData* tempData;  // never null; empty for an unknown code
    bool isLord = false;
    int position = 0;  // slot 1 to 8, 9 for a seal; 8 while it sits in the universal slot
    Long heroId;       // who wears it; zero: nobody
    std::string heroHtmlName;
    int level = 0;      // strengthening; of a horse its level, from 1
    int exp = 0;        // of a horse, within its level
    int starLevel = 0;  // 0 to 20
    int offerLv = 0, recastLevel = 0;
    int jingLianTime = 0;  // refinings done
    bool isActive = false;
    std::array<int, 6> activeList{};  // jewelry potential by index 1 to 5; 0: not activated

    Attributes figures;   // for the levels it has
    Attributes jingLian;  // what refining adds
    Attributes step;      // what the degree of a jewel adds

    Attributes atNextLevel() const;
    Attributes atNextStar() const;
    int upNeedPrice() const;  // of one strengthening attempt

    int hallowlevel() const;  // holy level; 0: not a holy piece
    void hallowlevel(int);
    int hallowlevelShow() const;  // within its grade
    int hallowGrade() const;
    const EquipHolyUpRankTemplateData* holyRank() const;  // of that grade and level; null: none

    const JingLianTemplateData* jingLianTemplate() const;  // the refining step reached, and the next one; null: none
    const JingLianTemplateData* nextJingLianTemplate() const;
    std::vector<EquipTemplateData::LordAttribute> addZhuGongNextStarAttribute() const;

    struct SuitState {
        int id = 0;
        bool state = false;  // reached by the wearer
    };
    struct SoulSuitState {
        int key = 0, lv = 0;
        bool state = false;
    };
    void updateSuitState(const EquipAppend* wearer = nullptr);
    std::vector<SuitState> suitStateArr() const;          // every row of its suit
    std::vector<SoulSuitState> soulSuitInfoList() const;  // every level of its soul suit, for the pieces worn

private:
    const EquipTemplateData* nextStarRow() const;
    Attributes withHoly(Attributes) const;  // and what its holy level adds

    std::vector<int> _reachedSuits;
    int _soulPieces = 0, _soulLevel = -1;
};
using EquipRef = std::shared_ptr<EquipVo>;

struct EquipLevels {
    int level = 0, star = 0, recast = 0;
};
Attributes equipFigures(const EquipTemplateData&, const EquipLevels&);
