/*
 * Loads gear and jewelry codes, their prices, melting gains and offerings, and the yields of
 * taking equipment or heroes apart. Gear and jewelry share one row type and their first twelve
 * columns, after which the layouts differ. Most tables are keyed by the number that the row reader
 * returns, but offerings has two levels and is filled by its reader. wornTemplate() chooses
 * between gear and jewelry from the code alone.
 */
#include "data/equip.h"

namespace {

Table<EquipTemplateData> equips, jewels;
Table<EquipMoneyTemplateData> prices;
Table<std::vector<Prize>> melts;
Table<Table<EquipOfferingTempleteData>> offerings;
Table<ExtractTemplateData> equipExtracts, heroExtracts;

// Covers columns 0 to 11, so the readers that call it start their own fields at 12. The id it
// returns becomes the key.
int readCommon(const Row& row, EquipTemplateData& d) {
    row(0, d.id, d.name, d.des, d.imgKey, d.position, d.heroTypeItems, d.trait, d.type, d.requireHeroLv, d.moneyType,
        d.moneyCost, d.sellPriceBase);
    d.imgKey = "equip/" + d.imgKey;
    return d.id;
}

const TableFile equipFile("app_equip.csv", equips, [](const Row& row, EquipTemplateData& d) {
    row(12, d.attackBase, d.luckyBase, d.speedBase, d.rangeBase, d.hpBase, d.attackGrow, d.luckyGrow, d.speedGrow,
        d.rangeGrow, d.hpGrow, d.harmRate);
    d.godType = row.i(24);
    row(26, d.synthesiseCodeId, d.suitTypeId, d.horseExp, d.yuan);
    d.yuanHeros = row.split(30, ',');
    row(31, d.canSplit, d.canJingLianTime, d.improveEquipCode);
    row(35, d.dismantlingType, d.unimproveEquipCode, d.needNum, d.canTransForm, d.transForm);
    return readCommon(row, d);
});
const TableFile jewelFile("app_jewelry.csv", jewels, [](const Row& row, EquipTemplateData& d) {
    row(12, d.attackBase, d.speedBase, d.hpBase, d.attackGrow, d.speedGrow, d.hpGrow);
    d.godType = row.i(19);
    row(22, d.canSplit, d.extractGet, d.degreeUpNeed, d.degreeUpPercent);
    // Columns 30 to 39 hold five pairs of type and number; the stable sort below keeps pairs of
    // equal type in column order.
    for (size_t column = 30; column < 40; column += 2)
        d.degreeUpNatureList.push_back({row.i(column), row.i(column + 1)});
    std::ranges::stable_sort(d.degreeUpNatureList, {}, &EquipTemplateData::Nature::natureType);
    d.equipStarMaterial = {17, row.i(40), 1};
    d.yuan = row.i(41);
    d.yuanHeros = row.split(42, ',');
    return readCommon(row, d);
});
const TableFile priceFile("app_equipMoney.csv", prices, [](const Row& row, EquipMoneyTemplateData& d) {
    row(0, d.id, d.needPrice, d.givePrice, d.sellPriceGrow);
    return d.id;
});
const TableFile meltFile("app_melting.csv", melts, [](const Row& row, std::vector<Prize>& gains) {
    gains = row.run(4, 7);
    return row.i(0);
});
// The rows go into a table of tables, so the reader files them itself and the TableFile is told
// how to clear offerings.
const TableFile offeringFile(
    "app_equipRefined.csv",
    [](const Row& row) {
        EquipOfferingTempleteData d;
        row(0, d.id, d.part, d.refined, d.times, d.equipCode);
        // Ten prizes from columns 5 to 24: the table holds only their last two fields, and the
        // first is fixed at 3.
        for (size_t column = 5; column < 25; column += 2) d.promptList.push_back({3, row.i(column), row.i(column + 1)});
        d.upEffect = row.i(25);
        offerings.group(d.refined).put(d.times, d);
    },
    [] { offerings.clear(); }, {});
const TableFile equipExtractFile("app_dismantlingEquip.csv", equipExtracts, [](const Row& row, ExtractTemplateData& d) {
    // The cast fills only the inherited Prize, from columns 2 to 4, which leaves vipLimit at
    // column 5.
    row(0, d.codeId, d.succPercent, static_cast<Prize&>(d), d.vipLimit);
    return d.codeId;
});
const TableFile heroExtractFile("app_dismantlingHero.csv", heroExtracts, [](const Row& row, ExtractTemplateData& d) {
    row(0, d.codeId, d.succPercent, static_cast<Prize&>(d));
    return d.codeId;
});

}  // namespace

const Table<EquipTemplateData>& equipData() { return equips; }
const Table<EquipTemplateData>& jewelryData() { return jewels; }
const Table<EquipMoneyTemplateData>& equipMoneyData() { return prices; }
const Table<std::vector<Prize>>& equipMeltData() { return melts; }
const Table<Table<EquipOfferingTempleteData>>& equipOfferingData() { return offerings; }
const Table<ExtractTemplateData>& equipExtractData() { return equipExtracts; }
const Table<ExtractTemplateData>& heroExtractData() { return heroExtracts; }

// Codes 10001 to 99998 are looked up in jewels, and 10000, 99999 and those beyond in equips; a
// miss isn't retried in the other table.
const EquipTemplateData* wornTemplate(int code) { return (code > 10000 && code < 99999 ? jewels : equips).find(code); }
