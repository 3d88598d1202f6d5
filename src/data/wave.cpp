/*
 * Turns wave files into battle data: which monster comes when and on which path, a summary for the
 * progress bar, texts and hit point rates. groupsOf cuts a cell into groups, from which
 * parseMonstersInPath makes single monsters and parseMonsters makes bar entries. Both sort by
 * delay, and lastDelay relies on that order. The death waves fill two tables at once, so they have
 * their own row reader and clearing step.
 */
#include "data/wave.h"

#include "base/number.h"
#include "data/monster.h"

namespace {

constexpr int MOST_OF_A_CELL = 10000;              // far above any real wave; a damaged count must not eat the memory
// A bar entry is set 10 seconds ahead of its group's start. Groups of one monster up to 100 apart,
// the limit included, become one entry.
constexpr int BAR_LEAD = 10000, SAME_GROUP = 100;  // milliseconds

Table<WaveTemplateData> waves;
Table<WaveDieWarTemplateData> dieWaves;
Table<std::vector<int>> jumps;
Table<std::vector<MonsterInWave>> spawnLists;

struct Group {
    double start = 0;
    int code = 0, count = 0, interval = 0, path = 0;
};

// The cell 500,12,3,200,1 means start 500, monster 12, three of them, 200 apart, on path 1. Empty
// parts between separators are skipped.
std::vector<Group> groupsOf(std::string_view text) {
    std::vector<Group> groups;
    for (const auto& part : splitText(text, "|")) {
        if (part.empty()) continue;
        auto fields = splitText(part, ",");
        // Makes the five reads below valid for a short part, whose missing fields become empty
        // texts; fields past the fifth are dropped.
        fields.resize(5);
        groups.push_back({toReal(fields[0]), toInt(fields[1]), toInt(fields[2]), toInt(fields[3]), toInt(fields[4])});
    }
    return groups;
}

std::vector<std::string> words(const Row& row, size_t column) {
    return row.blank(column) ? std::vector<std::string>() : row.split(column, '|');
}

const TableFile waveFile("app_wave.csv", waves, [](const Row& row, WaveTemplateData& d) {
    // The bar is filled here and not in readWave, so another caller of readWave has to fill it
    // itself.
    d.monsterListInBar = parseMonsters(row.text(4));
    return readWave(row, d);
});
const TableFile dieWaveFile(
    "app_deathWave.csv",
    [](const Row& row) {
        WaveDieWarTemplateData d;
        row(0, d.waveId, d.belongMapId, d.name, d.junmNum, d.pathMonstersIds, d.loseWords, d.winSilver, d.winExploit);
        d.pveMonsterHpRate = hpRate(row, 11);
        d.items = row.run(12, 18);
        d.monsterList = row.split(21, '|');
        // A map's list starts with 1 and takes each nonzero junmNum in file order: rows with 0, 10
        // and 20 give 1, 10, 20. A map with only zeros gets no list from here.
        if (d.junmNum) {
            auto& positions = jumps.group(d.belongMapId);
            if (positions.empty()) positions.push_back(1);
            positions.push_back(d.junmNum);
        }
        dieWaves.put(d.waveId, d);
    },
    [] {
        dieWaves.clear();
        // The row reader appends to these lists, so old positions left in place would be repeated.
        jumps.clear();
    },
    {});
const TableFile spawnListFile("app_deathWaveRandom.csv", spawnLists,
                              [](const Row& row, std::vector<MonsterInWave>& list) {
                                  list = parseMonstersInPath(row.text(1));
                                  return row.i(0);
                              });

}  // namespace

// A missing rate counts as 1, which leaves a product unchanged.
double hpRate(const Row& row, size_t column) { return row.filled(column) ? row.n(column) : 1; }

// Returns the waveId so that a table's reader can pass it on as the key.
int readWave(const Row& row, WaveTemplateData& d) {
    row(0, d.waveId, d.belongMapId, d.name, d.des);
    d.spawn(row.text(4));
    d.loseWords = words(row, 5);
    d.dialogGuideIds = words(row, 7);
    d.guideHeroCode = row.i(8);
    d.winWords = words(row, 9);
    d.pvpLoseWords = words(row, 10);
    row(11, d.pokerId, d.pvpHeroNum);
    d.pveMonsterHpRate = hpRate(row, 32);
    row(33, d.bossName, d.bossId, d.specialMonster);
    if (d.bossName == "0") d.bossName.clear();  // says "none", as in the columns beside it
    return d.waveId;
}

std::string MonsterProgressVO::imgKey() const {
    // A code without a monster gives an empty image key.
    const auto* monster = monsterData().find(monsterCode);
    return monster ? monster->imgKey : "";
}

// With delay 1000, the cell 500,12,3,200,1 gives monster 12 at 1500, 1700 and 1900. The totalNum
// keeps the group's stated count even where the limit cuts the group short.
std::vector<MonsterInWave> parseMonstersInPath(std::string_view text, int delay) {
    std::vector<MonsterInWave> all;
    for (const Group& group : groupsOf(text)) {
        // The limit holds for the whole cell: after 9990 monsters a group of 50 adds 10. A
        // negative count adds none.
        const int count = std::min(group.count, MOST_OF_A_CELL - static_cast<int>(all.size()));
        for (int i = 0; i < count; ++i) {
            // Summed as double, since the interval times the place in the group can exceed an int.
            const int at = toInt(double(delay) + toInt(group.start) + double(i) * group.interval);
            all.push_back(
                {.monsterCode = group.code, .delay = at, .pathId = group.path, .totalNum = group.count, .path = {}});
        }
    }
    // Groups may overlap in time, so they are merged by delay; a stable sort keeps the cell's
    // order among equal delays.
    std::ranges::stable_sort(all, {}, &MonsterInWave::delay);
    return all;
}

// Monster 12 with 3 at 15000 and 4 at 15080 gives one entry at 5000 with count 7. A start below
// 10000 gives a negative delay.
std::vector<MonsterProgressVO> parseMonsters(std::string_view text) {
    std::vector<MonsterProgressVO> bar;
    for (const Group& group : groupsOf(text)) {
        const int delay = toInt(group.start - BAR_LEAD);
        bool joined = false;
        for (auto& shown : bar) {
            // Later groups are measured against the entry's first delay, which does not move when
            // they join.
            if (shown.monsterCode != group.code || std::abs(double(shown.delay) - delay) > SAME_GROUP) continue;
            shown.count = toInt(double(shown.count) + group.count);
            joined = true;
        }
        if (!joined) bar.push_back({group.code, delay, group.count});
    }
    std::ranges::stable_sort(bar, {}, &MonsterProgressVO::delay);
    return bar;
}

// Looks only at the last spawn, so the list must be sorted by delay. An empty list gives -1, and
// lower delays are raised to -1.
int lastDelay(const std::vector<MonsterInWave>& spawns) {
    return spawns.empty() ? -1 : std::max(-1, spawns.back().delay);
}

// Sets the list and its last delay together, so that the two agree.
void BaseWarTemplateData::spawn(std::string_view text) {
    pathMonsters = parseMonstersInPath(text);
    delayMax = lastDelay(pathMonsters);
}

const Table<WaveTemplateData>& waveData() { return waves; }
const Table<WaveDieWarTemplateData>& waveDieWarData() { return dieWaves; }
const Table<std::vector<int>>& mapJumpWaveData() { return jumps; }
const Table<std::vector<MonsterInWave>>& monsterWaveData() { return spawnLists; }
