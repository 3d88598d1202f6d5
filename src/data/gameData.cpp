/*
 * Fills the registered tables from a zip package. Each slice passes entries to read, which finds
 * the TableFile for an entry's name, unpacks it and has it parsed. parseGameData runs all slices
 * in one go, and clearGameData empties what they filled.
 */
#include "data/gameData.h"

#include <algorithm>

#include "base/fault.h"
#include "base/zip.h"
#include "data/table.h"
#include "globals/bossData.h"
#include "globals/constObject.h"
#include "globals/constantType.h"
#include "globals/globalVarData.h"
#include "globals/guideLimits.h"
#include "globals/userData.h"

namespace {

constexpr size_t SLICE_FILES = 100, SLICE_BYTES = 2 << 20;  // some 20 ms of work

}  // namespace

GameDataReading::GameDataReading(std::shared_ptr<const ZipArchive> package) : _package(std::move(package)) {}

bool GameDataReading::done() const { return _next == _package->size(); }
// An empty package counts as done, which also avoids dividing by a zero size.
int GameDataReading::percent() const { return done() ? 100 : static_cast<int>(_next * 100 / _package->size()); }

void GameDataReading::slice() {
    const size_t last = std::min(_next + SLICE_FILES, _package->size());
    // Bytes are checked before an entry is read, so one large table can overrun the limit; skipped
    // entries add 0 and are bounded by the file count.
    for (size_t bytes = 0; _next < last && bytes < SLICE_BYTES; ++_next) bytes += read(_next);
    if (done()) ConstObject.gameData = _package;
}

size_t GameDataReading::read(size_t entry) {
    const TableFile* file = TableFile::named(_package->name(entry));
    if (!file || (_known.contains(file) && !file->options.repeated)) return 0;
    const auto csv = _package->read(entry);
    if (!csv) {
        reportFault("data.zip: " + file->name + " can't be unpacked");
        _isDamaged = true;
        return 0;
    }
    file->parse(*csv);
    // Noted only after unpacking, so a later copy of an unreadable entry still gets its turn,
    // though isDamaged stays true.
    _known.insert(file);
    return csv->size();
}

bool parseGameData(std::shared_ptr<const ZipArchive> package) {
    if (!package) return false;
    GameDataReading reading(std::move(package));
    do reading.slice();
    while (!reading.done());
    return reading.foundTables() && !reading.isDamaged();
}

void clearGameData() {
    for (const TableFile* file : TableFile::all()) file->clear();
    // Readers also write into such globals, as with goldComingTimes and MAX_HERO_GUIDE_WAVE, so
    // clearing the tables alone would leave old values.
    ConstObject = {};
    ConstantType = {};
    GlobalVarData = {};
    BossData = {};
    SuperBossData = {};
    ThousandTowerData = {};
    GuideLimits = {};
    UserData = {};
}
