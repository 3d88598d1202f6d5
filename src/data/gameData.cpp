#include "data/gameData.h"

#include <set>

#include "base/zip.h"
#include "data/table.h"
#include "globals/bossData.h"
#include "globals/constObject.h"
#include "globals/constantType.h"
#include "globals/globalVarData.h"
#include "globals/guideLimits.h"
#include "globals/userData.h"

bool parseGameData(std::shared_ptr<const ZipArchive> package) {
    if (!package) return false;
    std::set<const TableFile*> known;
    for (size_t entry = 0; entry < package->size(); ++entry) {
        const TableFile* file = TableFile::named(package->name(entry));
        if (!file || (known.contains(file) && !file->options.repeated)) continue;
        const auto csv = package->read(entry);
        if (!csv) continue;
        file->parse(*csv);
        known.insert(file);
    }
    ConstObject.gameData = std::move(package);
    return !known.empty();
}

void clearGameData() {
    for (const TableFile* file : TableFile::all()) file->clear();
    ConstObject = {};
    ConstantType = {};
    GlobalVarData = {};
    BossData = {};
    SuperBossData = {};
    ThousandTowerData = {};
    GuideLimits = {};
    UserData = {};
}
