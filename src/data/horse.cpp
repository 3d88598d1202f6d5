/*
 * Loads horse levels, star steps, star properties and the materials of star steps. Three of the
 * tables are flat, but the properties are nested by horse and then by star, so their loader works
 * with its own row and clear functions instead of returning a key.
 */
#include "data/horse.h"

#include "base/number.h"
#include "base/utf8.h"

namespace {

Table<HorseExpTemplateData> levels;
const TableFile levelFile("app_improveHorse.csv", levels, [](const Row& row, HorseExpTemplateData& d) {
    row(0, d.level, d.exp);
    return d.level;
});

Table<std::string> starSteps;
const TableFile starStepFile("app_starHorse.csv", starSteps, [](const Row& row, std::string& step) {
    row(1, step);
    return row.text(0);
});

Table<Table<HorseUpStarPropertyTemplateData>> stars;
const TableFile starFile(
    "app_horseAdd.csv",
    [](const Row& row) {
        HorseUpStarPropertyTemplateData d;
        std::string horseAndStar;  // 100105: four digits for the horse
        row(0, horseAndStar, d.attack, d.speed, d.range, d.hp);
        // 100105 splits into horse 1001 and star 5, since the leading zero of 05 is lost in the
        // number.
        d.code = toInt(utf8::sub(horseAndStar, 0, 4));
        d.star = toInt(utf8::sub(horseAndStar, 4));
        stars.group(d.code).put(d.star, d);
    },
    [] { stars.clear(); });

Table<HorseUpStarMaterial> materials;
const TableFile materialFile("app_costHorse.csv", materials, [](const Row& row, HorseUpStarMaterial& d) {
    row(0, d.code);
    // Six triples start at columns 1, 4 and so on to 16. Empty ones are skipped, and column 19
    // gives one star for all of them.
    for (size_t column = 1; column <= 16; column += 3)
        if (row.filled(column)) d.materialList.push_back({row.triple(column), row.i(19)});
    row(20, d.oneKeyUpCost, d.oneKeyMoney);
    return d.code;
});

}  // namespace

const Table<HorseExpTemplateData>& horseExpData() { return levels; }
const Table<std::string>& horseUpStarData() { return starSteps; }
const Table<Table<HorseUpStarPropertyTemplateData>>& horseUpStarPropertyData() { return stars; }
const Table<HorseUpStarMaterial>& horseUpStarMaterialData() { return materials; }
