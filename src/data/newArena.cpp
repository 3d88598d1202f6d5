/*
 * Reads the ranks, exchange offers and tasks of the arena into tables keyed by id, and its rules
 * into one string.
 */
#include "data/newArena.h"

namespace {

Table<NewArenaRankTemplateData> ranks;
const TableFile rankFile("app_qiZhiDuanWeiJiFenJiangLiJiaJian.csv", ranks, [](const Row& row, auto& d) {
    row(0, d.id, d.name, d.desc, d.score, d.winScore, d.needNum, d.win, d.loseScore);
    // The file gives only the id of the box; its kind and the count of 1 are fixed here.
    d.item = {Prize::GIFT_BOX, row.i(8), 1};
    row(23, d.needTime);
    return d.id;
});

Table<NewArenaExchangeTemplateData> offers;
const TableFile offerFile("app_qiZhiDuiHuan.csv", offers, [](const Row& row, auto& d) {
    row(0, d.id, d.item);
    row(6, d.cost, d.needRank);
    return d.id;
});

Table<NewArenaTaskTemplateData> tasks;
const TableFile taskFile("app_qiZhiRenWu.csv", tasks, [](const Row& row, auto& d) {
    row(0, d.id, d.type, d.name, d.desc, d.count, d.isOpen, d.items);
    return d.id;
});

std::string rules;
// Column 3 works as a switch: a row with 1 there sets the text, a later such row replaces it, and
// other rows change nothing.
const auto readRule = [](const Row& row) {
    if (row.i(3) == 1) rules = row.text(2);
};
// Being a plain string and not a table, the rules need their own reader and a function that clears
// them.
const TableFile ruleFile("app_qiZhiGuiZeMiaoShu.csv", readRule, [] { rules.clear(); }, {});

}  // namespace

const Table<NewArenaRankTemplateData>& newArenaRankData() { return ranks; }
const Table<NewArenaExchangeTemplateData>& newArenaExchangeData() { return offers; }
const Table<NewArenaTaskTemplateData>& newArenaTaskData() { return tasks; }
const std::string& newArenaRuleData() { return rules; }
