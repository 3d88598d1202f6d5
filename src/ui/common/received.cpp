/*
 * Turns prizes into bag items and shows them in the gift box; without prizes no window opens.
 */
#include "ui/common/received.h"

#include "util/bagItem.h"

void showReceived(const std::vector<Prize>& prizes, GiftTitle title) {
    std::vector<BagItemVo> items;
    for (const auto& prize : prizes) items.push_back(EquipUtil::getBagItemVo(prize));
    if (!items.empty()) showGiftBox(std::move(items), title);
}

void showReceivedGift(int giftId) { showReceived({{Prize::GIFT_BOX, giftId, 1}}); }
