/*
 * Loads the banners and the bonuses of banner sets. Two files go through the same reader into one
 * banner table, so an id must not occur in both. Reading a banner also enters a name for its type
 * in GlobalVarData, which makes the type names depend on these files having been read.
 */
#include "data/banner.h"

#include "base/number.h"
#include "base/utf8.h"
#include "globals/globalVarData.h"

namespace {

void nameType(const VexilTemplateData& d) {  // after its first banner, without the two characters of the level
    auto& names = GlobalVarData.vexilTypeName;
    // The first banner read of a type names it; later ones find the entry and leave it alone.
    if (!names.find(d.type)) names.put(d.type, {d.type, std::string(utf8::sub(d.name, 2))});
}

int readBanner(const Row& row, VexilTemplateData& d) {
    row(0, d.id, d.name, d.des, d.imgKey, d.type, d.lv, d.addType, d.addValue, d.addType1, d.addValue1);
    d.imgKey = "vexil/" + d.imgKey;
    row(12, d.cost, d.sellPriceBase);
    d.canBreak = row.i(19) > 0;
    if (!row.blank(20)) {
        auto parts = row.ints(20, '|');
        // Missing numbers are filled with 0, so that both can be read below: "1201|3" gives 3 of
        // 1201, and "1201" alone gives 0 of it.
        parts.resize(2);
        d.breakItem = {parts[0], parts[1]};
    }
    d.canTrans = row.i(21) > 0;
    // The count stands before the code in the file: "5,1201,2" becomes codeId 1201, needNum 5 and
    // backNum 2.
    if (!row.blank(22))
        for (const auto& part : row.records(22, '|', ',', 3)) d.transItems.push_back({part[1], part[0], part[2]});
    row(23, d.canComId, d.completeId);
    nameType(d);
    return d.id;
}
Table<VexilTemplateData> banners;
const TableFile bannerFile("app_vexillum.csv", banners, readBanner);
const TableFile heroBannerFile("app_vexhero.csv", banners, readBanner);

Table<VexilAppendData> sets;
const TableFile setFile("app_flag.csv", sets, [](const Row& row, VexilAppendData& d) {
    row(0, d.id);
    // Attack and blood stand in the file as percent, so 15 becomes 0.15; the divisor 100.0 keeps
    // the fraction that a whole-number division would lose.
    d.attackAdd = row.i(1) / 100.0;
    row(2, d.powerAdd);
    d.bloodAdd = row.i(3) / 100.0;
    row(4, d.speedAdd, d.des);
    return d.id;
});

}  // namespace

const Table<VexilTemplateData>& vexilData() { return banners; }
const Table<VexilAppendData>& vexilAppendData() { return sets; }
