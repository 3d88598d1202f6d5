/*
 * Builds the waves of helping towers: rows with the same wave number add their towers to one wave,
 * and a row may also bring an end talk. A second file fills the opening waves of the build cells
 * straight into GuideLimits.
 */
#include "data/guideHero.h"

#include "base/number.h"
#include "globals/guideLimits.h"

namespace {

NewGuideTower tower(const Row& row) {
    NewGuideTower d;
    auto place = row.ints(1, ','), hero = row.ints(2, ',');
    // Short lists are padded with zeros, so the fixed indexes below stay in range.
    place.resize(3);
    hero.resize(4);
    d.towerId = place[0];
    d.x = place[1];
    d.y = place[2];
    d.heroCode = hero[0];
    // The second and third numbers are passed over: 12,0,0,5 gives heroCode 12 and heroLV 5.
    d.heroLV = hero[3];
    row(5, d.time);
    if (!row.filled(4)) return d;

    const auto times = row.ints(3, '|');
    auto words = row.split(4, '|');
    // The times decide the count: with 500|900 and a single word, the second talk has an empty
    // word; surplus words are dropped.
    words.resize(times.size());
    for (size_t i = 0; i < times.size(); ++i) d.talkStr.push_back({times[i], words[i]});
    return d;
}

Table<NewGuideHelpHeroTempData> waves;
const TableFile waveFile(
    "app_newGuideHero.csv",
    [](const Row& row) {
        const int waveId = row.i(0);
        auto& wave = waves.group(waveId);
        wave.waveId = waveId;
        wave.towerList.push_back(tower(row));
        if (row.filled(7)) {
            auto talk = row.split(7, ',');
            talk.resize(2);
            wave.endTalkList.push_back({row.i(6), toInt(talk[0]), talk[1]});
        }
        GuideLimits.MAX_HERO_GUIDE_WAVE = waveId;  // of the last row, not the largest
    },
    [] { waves.clear(); });

std::string readCell(const Row& row, GuideLimitsState::TowerOpen& d) {
    row(1, d.showWave, d.openWave);
    return row.text(3);
}
const TableFile cellFile("app_newGuideTower.csv", GuideLimits.towerOpenInfo, readCell);

}  // namespace

const Table<NewGuideHelpHeroTempData>& newGuideHelpHeroData() { return waves; }
