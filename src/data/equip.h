#pragma once
#include "data/item.h"

// An equipment, jewelry or lord-gear code.
struct EquipTemplateData : BagItemTemplate {
    int position = 0;                // slot 1 to 8
    std::vector<int> heroTypeItems;  // whom it suits; a blank cell reads as one 0
    bool isForAll() const { return std::ranges::count(heroTypeItems, 0) == std::ssize(heroTypeItems); }
    int type = 0, requireHeroLv = 0, moneyType = 0, moneyCost = 0;
    int attackBase = 0, luckyBase = 0, speedBase = 0, rangeBase = 0, hpBase = 0;
    int attackGrow = 0, luckyGrow = 0, speedGrow = 0, rangeGrow = 0, hpGrow = 0;
    int harmRate = 0;
    int godType = 0;  // 0 for ordinary gear
    int suitTypeId = 0, synthesiseCodeId = 0, dismantlingType = 0, horseExp = 0, yuan = 0, canSplit = 0;
    std::vector<std::string> yuanHeros;  // what stands before the first "|" of one is a hero code
    int canJingLianTime = 0;             // how often it can be refined
    int improveEquipCode = 0, unimproveEquipCode = 0, needNum = 0, canTransForm = 0;
    Prize transForm;

    // Jewelry.
    struct Nature {
        int natureType = 0, natureNum = 0;
    };
    Prize extractGet, degreeUpNeed, equipStarMaterial;
    int degreeUpPercent = 0;
    std::vector<Nature> degreeUpNatureList;  // bonuses of the next degree, by their type

    // Lord gear.
    struct LordAttribute {
        int type = 0;
        std::string value = "0";  // in percent, as the table writes it
    };
    int starLv = 0, needExp = 0, nextEquipCodeId = 0, soldierAttack = 0, soldierHP = 0, soldierSpeed = 0;
    std::vector<LordAttribute> addZhuGongAttribute;
};
struct EquipMoneyTemplateData {
    int id = 0, needPrice = 0, givePrice = 0, sellPriceGrow = 0;
};
struct EquipOfferingTempleteData {
    int id = 0, part = 0, refined = 0, times = 0, equipCode = 0;
    std::vector<Prize> promptList;  // always ten
    int upEffect = 0;
};
struct ExtractTemplateData : Prize {  // what taking apart gives
    int codeId = 0, succPercent = 0;
    int vipLimit = 0;  // for equipment only
};

const Table<EquipTemplateData>& equipData();
const Table<EquipTemplateData>& jewelryData();
const Table<EquipMoneyTemplateData>& equipMoneyData();
const Table<std::vector<Prize>>& equipMeltData();
const Table<Table<EquipOfferingTempleteData>>& equipOfferingData();  // by `refined`, then by `times`
const Table<ExtractTemplateData>& equipExtractData();
const Table<ExtractTemplateData>& heroExtractData();

const EquipTemplateData* wornTemplate(int code);  // of hero equipment or jewelry, whichever the code names
