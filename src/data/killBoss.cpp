/*
 * Fills the generals from app_killBoss.csv, the inherited Prize from the columns after index, name
 * and imgKey.
 */
#include "data/killBoss.h"

namespace {

Table<KillBossTemplateData> generals;
const TableFile generalFile("app_killBoss.csv", generals, [](const Row& row, KillBossTemplateData& d) {
    row(0, d.index, d.name, d.imgKey, d);
    return d.index;
});

}  // namespace

const Table<KillBossTemplateData>& killBossData() { return generals; }
