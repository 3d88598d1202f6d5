#pragma once
#include "data/table.h"

struct LegendEquipTemplateData : Prize {  // a piece, and what recycling it returns
    int codeId = 0, imgKey = 0;
    std::string name;
    int heroCode = 0;
    int baseAttack = 0, baseSpeed = 0, baseHp = 0, addAttack = 0, addSpeed = 0, addHp = 0;
    int revertType = 0;
};
const Table<LegendEquipTemplateData>& legendEquipData();

struct LegendGradeTemplateData {
    int gradeCode = 0;
    std::string gradeName;
    int attributePer = 0, baseElement = 0, addElement = 0, repressPer = 0;
};
const Table<LegendGradeTemplateData>& legendGradeData();

struct LegendEquipSuitInfoTemplateData {  // a suit to forge
    int id = 0, heroCode = 0;
    std::string showName;
    std::array<int, 5> equipList{};
    int forgingId = 0;  // names the suit in the request
};
const Table<LegendEquipSuitInfoTemplateData>& legendEquipSuitInfoData();

struct LegendStrengthTemplateData {
    int id = 0;                                                // the level
    int needExp = 0;                                           // fills it
    int reverType = 0, reverId = 0, reverNum = 0;              // returned for it by recycling
    int transferType1 = 0, transferId1 = 0, transferNum1 = 0;  // both are the cost of passing it on
    int transferType2 = 0, transferId2 = 0, transferNum2 = 0;
};
const Table<LegendStrengthTemplateData>& legendStrengthData();

struct LegendDeedTemplateData {  // a resonance level
    int lvCode = 0, needMin = 0;
    std::string needMax;                                                      // fills the bar
    int stItemType = 0, stItemId = 0, stItemNum = 0, minExp = 0, maxExp = 0;  // one resonance: its cost, what it adds
    int engraveType = 0, engraveId = 0, engraveNum = 0, minEngrave = 0, maxEngrave = 0;  // one engraving
    int inscriptionType1 = 0, inscriptionId1 = 0, inscriptionNum1 = 0;                   // the two ways of inscribing
    std::array<int, 5> mw1List{};
    int inscriptionType2 = 0, inscriptionId2 = 0, inscriptionNum2 = 0;
    std::array<int, 5> mw2List{};
    int starType = 0, starId = 0, starNum = 0;
    int starAdd = 0;  // to the success rate of a star, in ten-thousandths
};
const Table<LegendDeedTemplateData>& legendDeedData();

struct LegendEquipStarTemplateData {
    int starLv = 0, needLv = 0;
    std::string unlockInscription;  // "": the one of the star below
    int successRate = 0;            // in ten-thousandths
    int costPer = 0, engraveValue = 0;
    std::string info;
};
const Table<LegendEquipStarTemplateData>& legendEquipStarData();

struct LegendLockCostTemplateData {
    int lockNum = 0;
    int costPer = 0;  // more for an engraving, in thousandths
};
const Table<LegendLockCostTemplateData>& legendLockCostData();

struct LegendInscriptionInfoTemplateData {
    int codeId = 0;
    std::string name, display;
    int grade = 0, skillType = 0, skillValue = 0, param = 0, imgKey = 0;
    std::string display2, showParam;
};
const Table<LegendInscriptionInfoTemplateData>& legendInscriptionInfoData();

struct LegendInscriptionCostTemplateData {
    int id = 0;        // the slot
    int costType = 0;  // 1: the first way of inscribing, else the second
};
const Table<LegendInscriptionCostTemplateData>& legendInscriptionCostData();

struct LegendRepressTemplateData {
    int typeCode = 0, targetType = 0, superiorType = 0;
};
const Table<LegendRepressTemplateData>& legendRepressData();

struct LegendforgeMaterialTemplateData {
    int code = 0;
    std::array<int, 5> numList{};
};
const Table<LegendforgeMaterialTemplateData>& legendforgeMaterialData();

struct LegendRefineTemplateData : Prize {  // ordinary equipment that can be refined
    int equipCode = 0, grade = 0, heroCode = 0;
    int suitGroup = 0;  // of legendInfoSuitData
};
const Table<LegendRefineTemplateData>& legendRefineData();

struct LegendInfoSuitTemplateData {
    int indexId = 0;
    std::string name;
    std::array<int, 6> equipList{};  // 0: an empty place
};
const Table<LegendInfoSuitTemplateData>& legendInfoSuitData();

struct LegendInscriptAutoTemplateData {
    int indexId = 0;
    std::string name;
    int posType = 0;  // 1: only for the slots 1, 2 and 4; 2: only for the others
    int skillType = 0;
};
const std::vector<LegendInscriptAutoTemplateData>& legendInscriptAutoData();
