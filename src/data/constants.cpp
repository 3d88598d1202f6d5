/*
 * Reads rows of an id and an integer, stores every value in constData and then in the field that
 * the id stands for, if it has one. Three maps translate ids: two point at members of ConstObject
 * and GlobalVarData, the third gives keys of polySoulOpenDic, and one id is handled by itself. For
 * each row constantFile calls readConstant, which tries these targets independently. The shared
 * objects are written in place, so a copy taken before the load keeps the older value.
 */
#include <map>

#include "data/table.h"
#include "globals/constObject.h"
#include "globals/constantType.h"
#include "globals/globalVarData.h"

// Constants that live in the data package. Code asks for them by name; an id without a row keeps its built-in value.

namespace {

// Each entry pairs an id with a pointer to member, which names a field of the struct and not an
// address; readConstant applies it to ConstObject. An id that is missing here still reaches
// constData: 102 is in none of the maps and can be looked up by number only. Related names need
// not have neighbouring ids, as shop2Id is 389 and shop3Id 407. Ids must be unique, because a map
// drops one of two equal keys without an error.
const std::map<int, int32_t ConstObjectState::*> constants{{101, &ConstObjectState::heroMaxTrait},
                                                           {104, &ConstObjectState::towerMaxLv},
                                                           {105, &ConstObjectState::equipFragmentUnit},
                                                           {110, &ConstObjectState::heroFragmentUnit},
                                                           {111, &ConstObjectState::cdTimerLimit},
                                                           {115, &ConstObjectState::friNpcId},
                                                           {116, &ConstObjectState::buQianLimit},
                                                           {162, &ConstObjectState::arenaOpenWave},
                                                           {182, &ConstObjectState::thousandTowerVitLimit},
                                                           {183, &ConstObjectState::thousandTowerUseVit},
                                                           {185, &ConstObjectState::thousandTowerBuyVitCount},
                                                           {187, &ConstObjectState::HORSE_HIGH_STAR},
                                                           {189, &ConstObjectState::gambleHorseCostMax},
                                                           {190, &ConstObjectState::gambleHorseOpenWave},
                                                           {192, &ConstObjectState::firstBuyCost},
                                                           {195, &ConstObjectState::gambleHorseFreeCount},
                                                           {198, &ConstObjectState::contributeNum},
                                                           {205, &ConstObjectState::vexilBreakCost},
                                                           {209, &ConstObjectState::offeringUpNum},
                                                           {210, &ConstObjectState::needGold},
                                                           {212, &ConstObjectState::monoPolyHeroId},
                                                           {216, &ConstObjectState::get1Gold},
                                                           {217, &ConstObjectState::get2Gold},
                                                           {224, &ConstObjectState::searchPukeId},
                                                           {225, &ConstObjectState::searchCostNum},
                                                           {227, &ConstObjectState::searchId},
                                                           {230, &ConstObjectState::needScore},
                                                           {233, &ConstObjectState::needEggGold},
                                                           {236, &ConstObjectState::catTreaTotalTimes},
                                                           {238, &ConstObjectState::soulFreshCost},
                                                           {246, &ConstObjectState::verticalMax},
                                                           {251, &ConstObjectState::cityNeedGold},
                                                           {252, &ConstObjectState::lookLockCd},
                                                           {268, &ConstObjectState::answer1GiftId},
                                                           {269, &ConstObjectState::answer2GiftId},
                                                           {270, &ConstObjectState::answer3GiftId},
                                                           {279, &ConstObjectState::warEndInfo},
                                                           {290, &ConstObjectState::heroVisitWineGet},
                                                           {291, &ConstObjectState::heroVisitFightGet},
                                                           {292, &ConstObjectState::heroVisitFightCost},
                                                           {299, &ConstObjectState::openComLv},
                                                           {300, &ConstObjectState::costAddNum},
                                                           {317, &ConstObjectState::yelloCanNum},
                                                           {318, &ConstObjectState::goldCanNum},
                                                           {319, &ConstObjectState::finalCanNum},
                                                           {320, &ConstObjectState::addAttNum},
                                                           {321, &ConstObjectState::addSpeNum},
                                                           {322, &ConstObjectState::addHpNum},
                                                           {334, &ConstObjectState::curGet},
                                                           {335, &ConstObjectState::coupletGiftId},
                                                           {336, &ConstObjectState::coupletCost},
                                                           {338, &ConstObjectState::totalGet},
                                                           {340, &ConstObjectState::prop1},
                                                           {341, &ConstObjectState::prop2},
                                                           {342, &ConstObjectState::prop3},
                                                           {343, &ConstObjectState::num1},
                                                           {344, &ConstObjectState::num2},
                                                           {345, &ConstObjectState::num3},
                                                           {346, &ConstObjectState::totalGold},
                                                           {351, &ConstObjectState::refreshGold},
                                                           {352, &ConstObjectState::giftAnnId},
                                                           {354, &ConstObjectState::giftScoreMax},
                                                           {355, &ConstObjectState::regressionFreeGiftId},
                                                           {356, &ConstObjectState::regressionGoldGiftId},
                                                           {358, &ConstObjectState::thankSevenGiftId},
                                                           {363, &ConstObjectState::therionDevour},
                                                           {378, &ConstObjectState::loveDaySend},
                                                           {379, &ConstObjectState::loveDayReturn},
                                                           {387, &ConstObjectState::kingCostNum},
                                                           {388, &ConstObjectState::shop1Id},
                                                           {389, &ConstObjectState::shop2Id},
                                                           {407, &ConstObjectState::shop3Id},
                                                           {415, &ConstObjectState::qixiCost1},
                                                           {416, &ConstObjectState::qixiCost2},
                                                           {417, &ConstObjectState::qixiCost3},
                                                           {418, &ConstObjectState::qixiCost4},
                                                           {425, &ConstObjectState::mstchingCostId},
                                                           {426, &ConstObjectState::mstchingGiftId},
                                                           {442, &ConstObjectState::santaTaskNum},
                                                           {443, &ConstObjectState::santaGiftId},
                                                           {444, &ConstObjectState::santaSignGiftId}};

// A pointer to member belongs to one struct type, so fields of GlobalVarData cannot stand in the
// map above. No id occurs in both: readConstant tests every map, and an id listed twice would set
// two fields.
const std::map<int, int32_t GlobalVarDataState::*> runValues{{147, &GlobalVarDataState::winNum},
                                                             {267, &GlobalVarDataState::polySoulGiftId},
                                                             {306, &GlobalVarDataState::soldierAwardID},
                                                             {311, &GlobalVarDataState::mapHeroNeedGold}};

// These values live in a dictionary under text keys, so there is no member to point at. The
// spelling has to match the key that readers of polySoulOpenDic use, since a wrong letter still
// compiles. The ids have a gap: 261 and 262 belong to the keys ending in _0, 274 and 275 to those
// ending in _1.
const std::map<int, const char*> soulCosts{{261, "polySoulSecondCost_0"},
                                           {262, "polySoulThirdCost_0"},
                                           {274, "polySoulSecondCost_1"},
                                           {275, "polySoulThirdCost_1"}};

// With the row 104, 60 this stores 60 in constData under 104, finds towerMaxLv in the first map
// and sets it to 60, and finds nothing in the other two. No branch returns early, so the order of
// the targets does not matter.
void readConstant(const Row& row) {
    int id = 0, value = 0;
    row(0, id, value);
    // Stored without a condition, so even an id that no map knows is kept. A later row with the
    // same id overwrites the earlier one, here and in the named field.
    ConstObject.constData[id] = value;
    // The arrow binds tighter than the member access, so this means ConstObject.*(found->second).
    // An id without an entry leaves every field as it was.
    if (const auto found = constants.find(id); found != constants.end()) ConstObject.*found->second = value;
    if (const auto found = runValues.find(id); found != runValues.end()) GlobalVarData.*found->second = value;
    if (const auto found = soulCosts.find(id); found != soulCosts.end())
        GlobalVarData.polySoulOpenDic[found->second] = value;
    // A single field in a third object, so a plain comparison does the work of a map.
    if (id == 207) ConstantType.arena_advance_wave = value;
}

// The reset empties constData alone. Fields set by name, the soul costs and the arena wave keep
// what they hold until a row brings a new value. The maps must stay above this object: objects of
// one source file are constructed in the order of their declaration, so the maps exist before the
// reader can run.
const TableFile constantFile("app_global.csv", readConstant, [] { ConstObject.constData.clear(); }, {});

}  // namespace
