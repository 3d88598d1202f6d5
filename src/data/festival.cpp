/*
 * Loads the tables of several festival activities: texts, reward steps, item scores, exchange
 * offers and thanksgiving gifts. Only the texts are keyed by id; the others are plain lists. Of
 * those, the thanksgiving gifts are sorted and the rest keep file order.
 */
#include "data/festival.h"

namespace {

Table<ChristmasTemplateData> texts;
const TableFile textFile("app_plCumulation.csv", texts, [](const Row& row, ChristmasTemplateData& d) {
    row(0, d.id, d.des);
    return d.id;
});

// Starts at column 1 and serves both step files; canReward isn't read from the table and stays
// false.
void readStep(const Row& row, XmasTemplateData& d) { row(1, d.actType, d.award, d.giftId, d.condition); }
std::vector<XmasTemplateData> steps, otherSteps;
const TableFile stepFile("app_christmas.csv", steps, readStep);
const TableFile otherStepFile("app_christmas2.csv", otherSteps, readStep);

std::vector<ChristmasScoreTemplateData> scores;
const TableFile scoreFile("app_christmasScore.csv", scores,
                          [](const Row& row, ChristmasScoreTemplateData& d) { row(1, d.itemId, d.score); });

std::vector<QmChangeTempData> exchanges;
const TableFile exchangeFile("app_qingmingExchange.csv", exchanges, [](const Row& row, QmChangeTempData& d) {
    row(0, d.changeId, d.kind);
    d.rewards = row.run(2, 11);
    row(14, d.limitType, d.limitNum);
});

void readThanks(const Row& row, ThanksGivingData& d) {
    row(0, d.id, d.type, d.need);
    row(4, d.item);
}
std::vector<ThanksGivingData> thanks;
// Ids compare as text. Those of equal length stay in numeric order, such as 1001 before 1012, but
// 200 comes after both.
const TableFile thanksFile("app_thanksgivingAct.csv", thanks, readThanks,
                           sortedBy(thanks, [](const ThanksGivingData& d) { return std::to_string(d.id); }));

}  // namespace

const Table<ChristmasTemplateData>& christmasData() { return texts; }
const std::vector<XmasTemplateData>& xmasData() { return steps; }
const std::vector<XmasTemplateData>& xmasDataAct() { return otherSteps; }
const std::vector<ChristmasScoreTemplateData>& christmasScoreData() { return scores; }
const std::vector<QmChangeTempData>& qmChangeList() { return exchanges; }
const std::vector<ThanksGivingData>& thanksGivingData() { return thanks; }
