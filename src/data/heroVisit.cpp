/*
 * Loads the visiting heroes, keyed by heroCode, in column order, turning the text of column 31
 * into a point.
 */
#include "data/heroVisit.h"

#include "data/map.h"

namespace {

Table<HeroVisitTemplateData> heroes;
const TableFile heroFile("app_visitHero.csv", heroes, [](const Row& row, auto& d) {
    row(0, d.heroCode, d.cityId, d.name, d.bank, d.type, d.grade, d.des, d.imgKey, d.attack, d.speed, d.square, d.hp);
    row(12, d.pvpImg, d.pvpSkillId, d.critProb, d.critEffect, d.hitChance, d.dodgeChance, d.skillChance);
    // Zero and negative numbers are left out, so the list may hold fewer than five banners and an
    // index does not tell the column.
    for (size_t column = 19; column <= 23; ++column)
        if (const int banner = row.i(column); banner > 0) d.vexilArr.push_back(banner);
    row(24, d.giftType, d.giftId, d.giftNum, d.happyNu, d.freePktimes, d.payPktimes, d.stayHours);
    d.positionItems = scaledPoint(row.text(31), ',');
    return d.heroCode;
});

}  // namespace

const Table<HeroVisitTemplateData>& heroVisitData() { return heroes; }
