/*
 * Reads the monsters and item skills of special copies out of the packed texts in their rows.
 * getMonster finds the row, lets addGathered and addSpecial append to one list and sorts it by
 * delay. addGathered has to run first, because it takes each delay from the length of the list so
 * far.
 */
#include "util/duplicateUtils.h"

#include <algorithm>

#include "base/number.h"
#include "data/dungeon.h"

namespace {

constexpr size_t MOST_MONSTERS = 1000;  // far above any real battle; a damaged count must not eat the memory

void addGathered(std::vector<MonsterInWave>& all, std::string_view text, int pause) {
    for (const auto& group : splitText(text, "|")) {
        const auto part = splitText(group, ",");
        // A group with fewer than three parts is skipped and takes up no time.
        if (part.size() < 3) continue;
        // The delay counts on across groups: "5,2,1|6,1,2" with a pause of 500 gives 0, 500 and
        // 1000. The limit holds for the whole list, and a count of 0 or below adds nothing.
        for (int left = toInt(part[1]); left > 0 && all.size() < MOST_MONSTERS; --left)
            all.push_back({.monsterCode = toInt(part[0]),
                           .delay = toInt(double(pause) * double(all.size())),
                           .pathId = toInt(part[2]),
                           .path = {}});
    }
}

void addSpecial(std::vector<MonsterInWave>& all, const DuplicateTemplateData& copy) {
    const auto paths = splitText(copy.specialMonsterPathId, "|");
    size_t place = 0;
    // Codes of 0 are skipped without using up a path, and the last path serves the codes left
    // over: "7|0|8|9" with paths "1|2" gives 1, 2 and 2.
    for (const auto& code : splitText(copy.specialMonsterId, "|"))
        if (toInt(code))
            all.push_back({.monsterCode = toInt(code),
                           .delay = copy.specialMonsterTime,
                           .pathId = toInt(paths[std::min(place++, paths.size() - 1)]),
                           .path = {}});
}

}  // namespace

const DuplicateTemplateData* DuplicateUtils::rowOf(int mapId) {
    const auto found = std::ranges::find(duplicateData(), mapId, &DuplicateTemplateData::codeId);
    return found == duplicateData().end() ? nullptr : &*found;
}

std::vector<MonsterInWave> DuplicateUtils::getMonster(int mapId) {
    std::vector<MonsterInWave> all;
    const auto* const copy = rowOf(mapId);
    if (!copy) return all;
    // A map without a gathering can still have special monsters.
    if (const auto* const gathered = duplicateMonsterData().find(mapId))
        addGathered(all, gathered->monsterInfo, copy->normalMonsterTimeSpace);
    addSpecial(all, *copy);
    // Stable, so monsters with the same delay keep their listed order, gathered ones before
    // special ones.
    std::ranges::stable_sort(all, {}, &MonsterInWave::delay);
    return all;
}

std::vector<DuplicateUtils::ItemSkill> DuplicateUtils::itemSkills(int mapId) {
    std::vector<ItemSkill> skills;
    // Entries read "item,skill"; those with fewer than two parts are passed over.
    if (const auto* const copy = rowOf(mapId))
        for (const auto& entry : copy->skillInfo)
            if (const auto part = splitText(entry, ","); part.size() > 1)
                skills.push_back({toInt(part[0]), toInt(part[1])});
    return skills;
}
