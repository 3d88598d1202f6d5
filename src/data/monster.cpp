/*
 * Reads two monster files into two tables of one type; readMonster takes the columns both share
 * and returns the key, while each file's lambda adds the columns that differ.
 */
#include "data/monster.h"

#include "base/number.h"

namespace {

Table<MonsterTemplateData> monsters, dieWarMonsters;

// An empty cell and a lone "0" both mean no names; "a|b" gives two.
std::vector<std::string> names(const Row& row, size_t column) {
    const std::string text = row.text(column);
    return text.empty() || text == "0" ? std::vector<std::string>() : splitText(text, "|");
}

int readMonster(const Row& row, MonsterTemplateData& d) {
    row(0, d.codeId, d.name, d.des, d.imgKey, d.level, d.blood, d.speed, d.type, d.magicRevive, d.hit);
    d.dieSound = names(row, 10);
    d.soundRate = row.i(11);
    d.dieWord = names(row, 12);
    d.wordRate = row.i(13);
    return d.codeId;
}

const TableFile monsterFile("app_monster.csv", monsters, [](const Row& row, MonsterTemplateData& d) {
    d.skillId = row.i(17);
    if (row.filled(18)) {
        const auto times = row.ints(18, '|');
        auto words = row.split(19, '|');
        // The times decide how many bubbles there are: with times 3000|8000 and a single word, the
        // second bubble gets an empty text, and words beyond the times are dropped.
        words.resize(times.size());
        for (size_t i = 0; i < times.size(); ++i) d.popChatArr.push_back({times[i], words[i]});
    }
    return readMonster(row, d);
});
const TableFile dieWarMonsterFile("app_deathMonster.csv", dieWarMonsters, [](const Row& row, MonsterTemplateData& d) {
    row(14, static_cast<Prize&>(d));
    // Starts at the same column as the base Prize, so the first drop is in items too.
    d.items = row.run(14, 20);
    d.skillId = row.i(23);
    return readMonster(row, d);
});

}  // namespace

const Table<MonsterTemplateData>& monsterData() { return monsters; }
const Table<MonsterTemplateData>& monsterDieWarData() { return dieWarMonsters; }
