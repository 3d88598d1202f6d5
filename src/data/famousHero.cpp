/*
 * Loads the tasks of the famous heroes in file order and the hotels with the fame their gifts
 * need.
 */
#include "data/famousHero.h"

namespace {

std::vector<SuperManTaskTemplateData> tasks;
const TableFile taskFile("app_famousTask.csv", tasks, [](const Row& row, SuperManTaskTemplateData& d) {
    row(0, d.codeId, d.name);
    row(5, d.des, d.gainNum);
    // An unfilled cell leaves the list empty, which marks a task with nothing before it; afterId
    // works the same way.
    if (row.filled(7)) row(7, d.formerId);
    if (row.filled(8)) row(8, d.afterId);
    row(9, d.open);
    row(11, d.picture, d.finishRank);
});

void readHotel(const Row& row, SuperManLabTemplateData& d) {
    row(0, d.codeId, d.totalPop);
    // "7,500,12" files 500 under gift 12. The first part is unused, and a record whose third part
    // is empty is skipped.
    for (const auto& part : row.records(2, ';', ',', 3))
        if (!part[2].empty()) d.prizeInfoDic.put(part[2], part[1]);
    row(3, d.canShou);
}
std::vector<SuperManLabTemplateData> hotels;
const TableFile hotelFile("app_famousLab.csv", hotels, readHotel,
                          sortedBy(hotels, [](const SuperManLabTemplateData& d) { return std::to_string(d.codeId); }));

}  // namespace

const std::vector<SuperManTaskTemplateData>& superManTaskInfoArray() { return tasks; }
const std::vector<SuperManLabTemplateData>& superManLabList() { return hotels; }
