#pragma once
#include "data/equip.h"
#include "data/table.h"

struct SealTemplateData : EquipTemplateData {  // a stage of the commander's seal
    int requireLevel = 0;
    int attack = 0, speed = 0, hp = 0;  // attack and hp in hundredths
    int costItem = 0, exp = 0;
    int nextStage = 0;  // the id of the next stage; the last one names none
};
const Table<SealTemplateData>& commanderSealData();

struct AbilityTemplateData {  // a step of the commander's ability; the next step has the next code
    int commanderCode = 0, grade = 0;
    int startAbility = 0;  // the points he has at this step
    int needExp = 0;       // leads to the next
};
const Table<AbilityTemplateData>& commanderAbilityData();
