/*
 * Loads the data for the lord's skills: slots, skills with their materials, skill books, book
 * exchanges and the costs of random throws. The readers return codeId as the key. Reading the
 * throws also changes shared state, since the highest code is noted in GlobalVarData.
 */
#include "data/roleSkill.h"

#include "globals/globalVarData.h"

namespace {

Table<AoYiOpenTemplateData> slots;
const TableFile slotFile("app_zgSkillGrid.csv", slots, [](const Row& row, AoYiOpenTemplateData& d) {
    row(0, d.codeId, d.defaultStatus, d.openType, d, d.errorCode, d.tips);
    return d.codeId;
});

Table<RolePvpSkillTemplateData> skills;
const TableFile skillFile("app_skillExtract.csv", skills, [](const Row& row, RolePvpSkillTemplateData& d) {
    row(0, d.codeId);
    row(2, d.name);
    // Materials are pairs in columns 3 and 4, 5 and 6, 7 and 8. A pair with a blank first column
    // is left out, so a skill may have from none to three.
    for (const size_t column : {3, 5, 7})
        if (!row.blank(column)) d.materialList.push_back({row.i(column), row.i(column + 1)});
    row(10, d.nextSkillId);
    return d.codeId;
});

Table<RolePvpBookTemplateData> books;
const TableFile bookFile("app_skillbook.csv", books, [](const Row& row, RolePvpBookTemplateData& d) {
    row(0, d.codeId, d.name, d.des, d.imgKey, d.isFragment);
    // Puts the folder in front of the name just read; the order of these two steps matters.
    d.imgKey = "rolePvpBook/" + d.imgKey;
    row(7, d.added, d.addNums, d.soldMoney);
    return d.codeId;
});

Table<SkillBookExchangeTempdateData> exchanges;
const TableFile exchangeFile("app_bookChange.csv", exchanges, [](const Row& row, SkillBookExchangeTempdateData& d) {
    row(0, d.codeId);
    // Takes seven groups of three, starting at columns 1, 4, 7 and so on to 19. Blank groups are
    // added too, unlike the materials of a skill, so the list has seven entries and an index
    // stands for a fixed group.
    for (size_t column = 1; column <= 19; column += 3)
        d.bookList.push_back({row.i(column), row.i(column + 1), row.i(column + 2)});
    return d.codeId;
});

Table<WuXingRandomCostTemplateData> throws;
const TableFile throwFile("app_wxRandomCost.csv", throws, [](const Row& row, WuXingRandomCostTemplateData& d) {
    row(0, d.codeId, d.times, d.itemType, d.itemId, d.costNum, d.errorCode);
    // Keeps the highest code seen so far, so the order of rows does not matter: starting from 0,
    // the codes 1, 3 and 2 leave 3. The value never goes down here.
    GlobalVarData.max_WuXing_Cost_Key = std::max(GlobalVarData.max_WuXing_Cost_Key, d.codeId);
    return d.codeId;
});

}  // namespace

const Table<AoYiOpenTemplateData>& aoYiOpenCondition() { return slots; }
const Table<RolePvpSkillTemplateData>& rolePvpSkillData() { return skills; }
const Table<RolePvpBookTemplateData>& rolePvpSkillBookData() { return books; }
const Table<SkillBookExchangeTempdateData>& skillBookExchangeData() { return exchanges; }
const Table<WuXingRandomCostTemplateData>& wuXingCost() { return throws; }
