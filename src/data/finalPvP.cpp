/*
 * Loads the heroes, skill options, ranking gifts and score goals of the final PvP. The two hero
 * files have the same layout and share readHero(), but fill separate lists. Several readers skip
 * columns they have no field for.
 */
#include "data/finalPvP.h"

namespace {

int readHero(const Row& row, FinalPvPHero& d) {
    row(1, d[0]);
    // Column 2 is skipped, so piece 1 comes from column 3 and piece 2 from column 4. The loop
    // follows d.size(), so a hero type with more pieces reads further columns.
    for (size_t piece = 1; piece < d.size(); ++piece) row(2 + piece, d[piece]);
    // The number is only the key and isn't kept in the hero.
    return row.i(0);
}

SparseList<FinalPvPHero> heroes;
const TableFile heroFile("app_jingjiHero.csv", heroes, readHero);

SparseList<FinalPvPHero> meleeHeroes;
const TableFile meleeHeroFile("app_daluandouHero.csv", meleeHeroes, readHero);

Table<FinalPvPSkillTemplateData> options;
const TableFile optionFile("app_jingjiXuanze.csv", options, [](const Row& row, auto& d) {
    row(0, d.id, d.type, d.skill);
    return d.id;
});

Table<FinalPvPRankTemplateData> ranks;
const TableFile rankFile("app_jingjiPaihang.csv", ranks, [](const Row& row, auto& d) {
    row(0, d.id);
    row(2, d.giftID);
    return d.id;
});

Table<FinalPvPReachTemplateData> goals;
const TableFile goalFile("app_jingjiDabiao.csv", goals, [](const Row& row, auto& d) {
    row(0, d.id);
    row(2, d.giftID);
    row(4, d.score);
    return d.id;
});

}  // namespace

const SparseList<FinalPvPHero>& finalPvPHeroData() { return heroes; }
const SparseList<FinalPvPHero>& fuzionData() { return meleeHeroes; }
const Table<FinalPvPSkillTemplateData>& finalPvPSkillData() { return options; }
const Table<FinalPvPRankTemplateData>& finalPvPRankData() { return ranks; }
const Table<FinalPvPReachTemplateData>& finalPvPReachData() { return goals; }
