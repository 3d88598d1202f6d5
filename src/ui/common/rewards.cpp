/*
 * Books a list of prizes and sums them up in one notice. The two halves read the same list and
 * pass nothing to each other, so a caller may run them apart.
 */
#include "ui/common/rewards.h"

#include "ui/common/autoTip.h"
#include "util/bagItem.h"
#include "util/purse.h"

void parseItem(const std::vector<Prize>& prizes) {
    bookRewards(prizes);
    showRewards(prizes);
}

void bookRewards(const std::vector<Prize>& prizes) {
    EquipUtil::parseGetMoney(EquipUtil::parseArr(prizes));
    for (const Prize& prize : prizes)
        if (prize.itemType == Prize::ITEM) changeItems(prize.itemId, prize.itemNum);
}

void showRewards(const std::vector<Prize>& prizes) {
    constexpr size_t A_LINE = 4;  // more would leave the screen
    std::vector<BagItemVo> items;
    for (const auto& item : EquipUtil::parseArr(prizes)) {
        // Entries of the same name are added up in the first of them: lots of 3 and 2 show as one
        // of 5.
        const auto same = std::ranges::find(items, item.name, &BagItemVo::name);
        if (same != items.end())
            same->num += item.num;
        else if (!item.name.empty())
            items.push_back(item);
    }
    std::string text;
    // Index 0 gets no separator; index 4, where i % 4 is 0, starts the second line.
    for (size_t i = 0; i < items.size(); ++i)
        text += (!i ? "" : i % A_LINE ? "  " : "\n") + items[i].name + " * " + std::to_string(items[i].num);
    AutoTip::addItem(text);
}
