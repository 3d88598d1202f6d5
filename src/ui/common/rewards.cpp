#include "ui/common/rewards.h"

#include "ui/common/autoTip.h"
#include "util/bagItem.h"
#include "util/purse.h"
#include "util/stringUtil.h"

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
    std::vector<std::string> names;
    for (const auto& item : EquipUtil::parseArr(prizes))
        if (!item.name.empty()) names.push_back(item.name + " * " + std::to_string(item.num));
    AutoTip::addItem(StringUtil::join(names, "  "));
}
