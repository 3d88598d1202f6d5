/*
 * Loads the damage number styles into a list in file order and a table by id. One reader fills
 * both and one function empties both, so they describe the same load.
 */
#include "data/showDamage.h"

namespace {

std::vector<ShowDamageTemplateData> rows;
Table<ShowDamageTemplateData> byId;
const TableFile file(
    "app_showDamage.csv",
    [](const Row& row) {
        auto& d = rows.emplace_back();
        row(0, d.id, d.name, d.mark, d.playSoul, d.theX, d.theY, d.color, d.showNum);
        // Comes after the read, which sets the id.
        byId.put(d.id, d);
    },
    [] {
        rows.clear();
        byId.clear();
    },
    {.repeated = true});

}  // namespace

const std::vector<ShowDamageTemplateData>& pvpList() { return rows; }
const Table<ShowDamageTemplateData>& pvpDict() { return byId; }
