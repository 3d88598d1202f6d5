/*
 * Loads heroes, growth rows and titles from CSV files and answers lookups in them. Each TableFile
 * ties a file to a table and a lambda that fills one record and returns its key. Heroes go by id,
 * while the other two lookups first join type, trait and, for growth, grade into a key with
 * digits.
 */
#include "data/hero.h"

#include "base/number.h"

namespace {

Table<HeroTemplateData> heroes;
Table<HeroGrowUpTemplateData> growths;
Table<std::string> titles;

std::vector<int> filledOf(const Row& row, size_t first, size_t last) {
    std::vector<int> numbers;
    // Both ends count, and zeros are dropped: 5, 0, 7 becomes {5, 7}, so an index no longer tells
    // the column.
    for (size_t column = first; column <= last; ++column)
        if (const int number = row.i(column)) numbers.push_back(number);
    return numbers;
}

const TableFile heroFile("app_hero.csv", heroes, [](const Row& row, HeroTemplateData& d) {
    row(0, d.id, d.name, d.type, d.grade, d.des, d.imgKey);
    row(7, d.moneyType, d.moneyCost, d.attack, d.lucky, d.speed, d.square, d.hp, d.pvpImg, d.skillId, d.pvpSkillId);
    d.items = row.run(20, 20);
    d.mixSuperNeedItems = filledOf(row, 26, 31);
    row(32, d.superSkill, d.canTraitUp, d.traitUpMaterial);
    d.pvpAdded = row.i(36);
    d.comboSuitIDs = filledOf(row, 37, 42);
    // The file has awardStar before changeStar, the reverse of their order in the struct.
    row(43, d.awardStar, d.changeStar, d.getWay);
    d.canWake = row.i(46) == 1;
    d.canClose = row.i(47) == 1;
    d.soleNum = row.i(48);
    row(53, d.metrialStr, d.jewelryIdList, d.pvp2SkillId);
    std::erase(d.jewelryIdList, 0);  // a hero who wears no jewel must not match an empty list
    return d.id;
});
const TableFile growthFile("app_growup.csv", growths, [](const Row& row, HeroGrowUpTemplateData& d) {
    row(0, d.id, d.attack, d.lucky, d.speed, d.range, d.hp);
    return d.id;
});
const TableFile titleFile("app_postName.csv", titles, [](const Row& row, std::string& title) {
    title = row.text(1);
    return row.i(0);
});

// Both files are keyed by the digits of their parts written one after the other.
std::string digits(std::initializer_list<int> parts) {
    std::string key;
    for (const int part : parts) key += std::to_string(part);
    return key;
}

}  // namespace

// Stored at a hundred times the shown figure: 12300 shows as 123.
int HeroTemplateData::attackDisplay() const { return toInt(attack * 0.01); }
int HeroTemplateData::hpDisplay() const { return toInt(hp * 0.01); }

const Table<HeroTemplateData>& heroData() { return heroes; }
const HeroGrowUpTemplateData* heroGrowUpData(int type, int grade, int trait) {
    // Upgraded heroes, grade 10, grow by the rows of grade 9: type 1, grade 10, trait 2 looks up
    // 192.
    return growths.find(digits({type, grade == HeroGrade::UPGRADED ? HeroGrade::HOLY : grade, trait}));
}
std::string heroPostNameData(int type, int trait) {
    const std::string* title = titles.find(digits({type, trait}));
    return title ? *title : "";
}
