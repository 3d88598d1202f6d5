/*
 * Picks the materials for one step in two passes, first filling the need from the cheapest up and
 * then giving back what turned out to be spare.
 */
#include "ui/panel/zhuGong/zhuGongEquip/meal.h"

#include "ui/kit/texts.h"

Meal::Meal(int64_t need, std::vector<Prize> held, const Worth& worth) : _need(need) {
    std::ranges::stable_sort(held, {}, worth);
    for (const Prize& material : held) {
        const int each = worth(material);
        if (_exp >= need || each <= 0 || material.itemNum <= 0) continue;
        // Rounds up, so that the last unit may overshoot: 70 missing at 50 each takes (70 + 49) /
        // 50 = 2.
        const int count = static_cast<int>(std::min<int64_t>(material.itemNum, (need - _exp + each - 1) / each));
        _exp += int64_t{count} * each;
        _materials.push_back({{material.itemType, material.itemId, count}, material.itemNum});
    }
    // For a need of 100 with three of 10 and two of 50 held, the first pass takes them all for
    // 130; here the three tens go back and the two fifties stay. Below the need the spare is not
    // positive, and nothing is returned.
    for (WorkMaterial& material : _materials) {  // the last kind may have made the cheaper ones needless
        Prize& taken = material.prize;
        const int each = worth(taken), spare = static_cast<int>(std::min<int64_t>(taken.itemNum, (_exp - need) / each));
        if (spare <= 0) continue;
        taken.itemNum -= spare;
        _exp -= int64_t{spare} * each;
    }
    std::erase_if(_materials, [](const WorkMaterial& material) { return !material.prize.itemNum; });
}

void Meal::showOn(WorkTable& table) const {
    table.materials(_materials);
    table.status(_need > 0 ? labelValueHtml("Kinh nghiệm: ", haveNeed(double(_exp), double(_need)))
                           : "Đã đạt cấp tối đa");
    table.ready(_need > 0 && _exp >= _need);
}

std::vector<LordMaterialUse> Meal::used() const {
    std::vector<LordMaterialUse> list;
    for (const auto& material : _materials) list.push_back({material.prize.itemId, material.prize.itemNum});
    return list;
}
