/*
 * Loads the opponents of the boss war, the hero tower and the world boss, together with chapters,
 * reset prices and rank prizes. The boss war and tower readers share readChapterBoss and add to
 * one grouped table, while the tower also keeps its own table by floor. Some readers set globals
 * as they go, such as the opening wave, the highest floor and the last prize ranks. The world
 * prize reader carries state from row to row, so it depends on the order of the rows.
 */
#include "data/boss.h"

#include "base/launch.h"
#include "globals/bossData.h"
#include "globals/constantType.h"

namespace {

// Collects the positive ids of five neighbouring columns; cells of 0 or less are dropped, so the
// result may hold fewer than five, or none.
std::vector<int> banners(const Row& row, size_t first) {
    std::vector<int> ids;
    for (size_t column = first; column < first + 5; ++column)
        if (const int id = row.i(column); id > 0) ids.push_back(id);
    return ids;
}

Table<std::vector<BossTemplateData>> chapters;
void addToChapter(const BossTemplateData& boss) {
    // Section 3 goes to group 0 and section 5 to group 2; sections below 3 are left out of the
    // groups.
    if (boss.section >= 3) chapters.group(boss.section - 3).push_back(boss);
}

void readChapterBoss(const Row& row, BossTemplateData& d) {  // what follows its id and section
    row(2, d.name, d.level, d.type, d.grade, d.des, d.imgKey, d.attack, d.speed, d.square, d.hp);
    row(12, d.pvpImg, d.pvpSkillId, d.pvpSkillId2);
    d.vexilArr = banners(row, 20);
    row(25, d.pokerId);
}
const TableFile chapterFile(
    "app_guoGuanBoss.csv",
    [](const Row& row) {
        BossTemplateData d;
        row(0, d.id, d.section);
        readChapterBoss(row, d);
        addToChapter(d);
    },
    [] { chapters.clear(); });

Table<BossTemplateData> floors;
const TableFile floorFile("app_bosstower.csv", floors, [](const Row& row, BossTemplateData& d) {
    // Here the section comes before the id, the reverse of the chapter file.
    row(0, d.section, d.id);
    readChapterBoss(row, d);
    addToChapter(d);
    ConstantType.heroTowerMaxFloor = std::max(ConstantType.heroTowerMaxFloor, d.section);
    return d.section;
});

Table<BossTemplateData> worldBosses;
const TableFile worldBossFile("app_bossAndBoss.csv", worldBosses, [](const Row& row, BossTemplateData& d) {
    d.vexilArr = banners(row, 17);
    row(22, d.pokerId);
    return readSuperBoss(row, d);
});

std::vector<BossSectionTemplateData> sections;
const TableFile sectionFile("app_zhangJiePeiZhi.csv", sections, [](const Row& row, BossSectionTemplateData& d) {
    row(0, d.id, d.section, d.giftId, d.openWave, d.consumeItemId, d.bossIdList, d.desc);
    // Only a row read while the list is empty sets the wave, so later rows do not overwrite it.
    if (sections.empty()) BossData.openWave = d.openWave;
});

Table<BossResetTemplate> resets;
const TableFile resetFile("app_zhanJiangXiaoHao.csv", resets, [](const Row& row, BossResetTemplate& d) {
    row(0, d.id);
    row(2, d.prop);
    return d.id;
});

// Rows above 10000 are those of server 1; they end the file for every other server.
bool ended = false;
int places = 0;  // that the rows so far are for: a row may be for several, and names the last
std::optional<int> readWorldAward(const Row& row, SuperBossAwardTemplateData& d) {
    const bool firstServer = Launch.sNum == 1;
    row(0, d.ranking, d.boxKey);
    // Once set, the flag drops the remaining rows too, whatever their ranking, until finished
    // resets it.
    ended = ended || (d.ranking > 10000 && !firstServer);
    if (ended || (d.ranking < 10000 && firstServer)) return {};
    d.codeId = d.ranking;
    d.boxGrade = d.boxKey;
    row(3, d.giftBoxId, d.giftNum, d.name);
    // With places at 3, a ranking of 1010 on a server other than 1 gives 1010 % 1000 = 10, so the
    // row covers places 4 to 10.
    d.lowRanking = places + 1;
    d.highRanking = places = SuperBossData.MAX_RANKING = d.ranking % (firstServer ? 10000 : 1000);
    return d.ranking;
}
Table<SuperBossAwardTemplateData> worldAwards, guildAwards;
// Clearing both lets a repeated load start at place 1, with no rows dropped by the old flag.
const TableFile worldAwardFile("app_bossReward.csv", worldAwards, readWorldAward, {.finished = [](int) {
                                   ended = false;
                                   places = 0;
                               }});

const TableFile guildAwardFile("app_guildBoss.csv", guildAwards, [](const Row& row, SuperBossAwardTemplateData& d) {
    row(0, d.id, d.lowRanking, d.highRanking, d.giftBoxId, d.name);
    d.boxGrade = d.boxKey = d.id;
    d.giftNum = 1;
    // Each row overwrites both limits, so they end up with the values of the last row.
    SuperBossData.UNION_MAX_RANK = d.highRanking;
    SuperBossData.UNION_MAX_GIFT_GRADE = d.id;
    return d.id;
});

}  // namespace

int readSuperBoss(const Row& row, BossTemplateData& d) {
    row(0, d.id, d.name, d.level, d.type, d.grade, d.des, d.imgKey, d.attack, d.speed);
    // The factor is a double, so the product is not computed in int: a cell of 300000 gives
    // 3000000000, past the largest 32-bit int.
    d.hp = row.i(9) * 10000.0;
    row(10, d.pvpImg, d.pvpSkillId);
    return d.id;
}

const Table<std::vector<BossTemplateData>>& bossBattleData() { return chapters; }
const Table<BossTemplateData>& heroTowerData() { return floors; }
const Table<BossTemplateData>& superBossBattleData() { return worldBosses; }
const std::vector<BossSectionTemplateData>& bossSectionData() { return sections; }
const Table<BossResetTemplate>& bossResetData() { return resets; }
const Table<SuperBossAwardTemplateData>& superBossAwardData() { return worldAwards; }
const Table<SuperBossAwardTemplateData>& unionBossAwardData() { return guildAwards; }
