/*
 * Loads the stages of the seal and the steps of the ability, each keyed by its first column. Both
 * form chains that are followed by further lookups in the same table.
 */
#include "data/commander.h"

#include "data/gearPosition.h"

namespace {

Table<SealTemplateData> seals;
const TableFile sealFile("app_commanderSeal.csv", seals, [](const Row& row, auto& d) {
    row(0, d.id, d.name, d.des, d.imgKey, d.heroTypeItems, d.trait, d.type, d.requireLevel, d.attack, d.speed, d.hp);
    row(11, d.costItem, d.exp, d.nextStage);
    d.imgKey.insert(0, "seal/");
    // The position is not read from the row; each row here is a seal, so the inherited field is
    // set to the same value throughout.
    d.position = GearPosition::SEAL;
    return d.id;
});

Table<AbilityTemplateData> abilities;
const TableFile abilityFile("app_commanderAbility.csv", abilities, [](const Row& row, auto& d) {
    row(0, d.commanderCode, d.grade, d.startAbility, d.needExp);
    return d.commanderCode;
});

}  // namespace

const Table<SealTemplateData>& commanderSealData() { return seals; }
const Table<AbilityTemplateData>& commanderAbilityData() { return abilities; }
