/*
 * Loads the data of war souls: the souls, their stones, step costs, gathering levels, talents,
 * exchanges and essence packs. Six of the seven lists are tables with a key, while the exchanges
 * are a plain list. Talents have their own index as key, so the talents of one soul are found by a
 * search over the whole table.
 */
#include "data/pvpSoul.h"

namespace {

Table<PvpSoulTemplateData> souls;
const TableFile soulFile("app_pvpSoul.csv", souls, [](const Row& row, auto& d) {
    row(0, d.soulCode, d.name, d.des, d.imgKey);
    return d.soulCode;
});

Table<BagItemTemplate> gems;
const TableFile gemFile("app_pvpSoulGem.csv", gems, [](const Row& row, BagItemTemplate& d) {
    row(0, d.id, d.name, d.des, d.imgKey);
    return d.id;
});

Table<Prize> costs;
// The key is column 0, which Prize has no field for, so it is read from the row and returned on
// its own.
const TableFile costFile("app_pvpSoulCost.csv", costs, [](const Row& row, Prize& d) {
    row(1, d);
    return row.i(0);
});

Table<SoulLevelTemplateData> levels;
const TableFile levelFile("app_pvpSoulLevel.csv", levels, [](const Row& row, auto& d) {
    // The next step's cost comes before what a reset returns; both are prizes, so swapping them
    // would still compile but mix up their meaning.
    row(0, d.level, d.attack, d.speed, d.hp, d.nextID, d.costItem, d.revertItem);
    return d.level;
});

Table<SoulTalentTemplateData> talents;
const TableFile talentFile("app_pvpSoulTalent.csv", talents, [](const Row& row, auto& d) {
    row(0, d.index, d.soulCode, d.attack, d.speed, d.hp, d.revertItem, d.level, d.name);
    // The soul code cannot be the key, because several talents may belong to one soul.
    return d.index;
});

std::vector<SoulExchangeTemplateData> exchanges;
const TableFile exchangeFile("app_pvpSoulExchange.csv", exchanges,
                             [](const Row& row, auto& d) { row(0, d.id, d.need, d.gain); });

Table<int> packs;
const TableFile packFile("app_pvpSoulBuy.csv", packs, [](const Row& row, int& amount) {
    row(1, amount);
    return row.i(0);
});

}  // namespace

const Table<PvpSoulTemplateData>& pvpSoulData() { return souls; }
const Table<BagItemTemplate>& pvpSoulGemData() { return gems; }
const Table<Prize>& pvpSoulCostData() { return costs; }
const Table<SoulLevelTemplateData>& juhunLevelDict() { return levels; }
const Table<SoulTalentTemplateData>& juhunInfoDict() { return talents; }
const std::vector<SoulExchangeTemplateData>& pvpSoulExchangeData() { return exchanges; }
const Table<int>& pvpSoulBuyData() { return packs; }

// Returns copies in the order of the table, or an empty list when no talent has this soul code.
// The scan covers all talents on each call.
std::vector<SoulTalentTemplateData> getJuHunListBySoulCode(int soulCode) {
    std::vector<SoulTalentTemplateData> list;
    for (const auto& talent : talents)
        if (talent.soulCode == soulCode) list.push_back(talent);
    return list;
}
