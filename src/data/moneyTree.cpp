#include "data/moneyTree.h"

namespace {

constexpr int MONEY = 1, GOLD = 2;
constexpr int MOST_OF_A_KIND = 1000;  // far more coins than can be caught; a damaged count must not eat the memory

Table<MoneyTreeTemplateData> steps;
const TableFile stepFile("app_moneytree.csv", steps, [](const Row& row, MoneyTreeTemplateData& d) {
    row(0, d.codeId, d.money, d.moneyType, d.freeMultiple, d.payMultiple, d);
    for (size_t column = 8; column <= 16; column += 2)
        d.getMoneyList.push_back({{MONEY, GOLD, row.i(column)}, std::min(row.i(column + 1), MOST_OF_A_KIND)});
    row(18, d.normalSpeed, d.multipleSpeed);
    return d.codeId;
});

}  // namespace

const Table<MoneyTreeTemplateData>& moneyTreeData() { return steps; }
