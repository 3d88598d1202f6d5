/*
 * Rebuilds a grid of small prize cells on each show(), without names and with the counts moved to
 * fit. A gift box is shown by its contents, through the same show().
 */
#include "ui/panel/common/smallPrizes.h"

#include "data/gift.h"
#include "ui/kit/texts.h"

void SmallPrizes::show(const std::vector<Prize>& prizes) {
    clear();
    double height = 0;
    for (const Prize& prize : prizes) {
        // Counted from the cells already placed, so a prize that is skipped leaves no gap and does
        // not count towards the limit.
        const int place = numChildren();
        if (size_t(place) == _look.most) break;
        if (!prize.itemType) continue;
        const auto cell = put(make<PrizeItem>(PrizeItem::Handler{}, CellKeys{_look.background, ""}),
                              {place % _look.columns * _look.step.x, place / _look.columns * _look.step.y});
        cell->setIconScale(_look.iconScale);
        cell->update(prize);
        cell->nameTextField()->removeFromParent();
        const auto& ground = *cell->childAt(0);
        height = ground.height();
        constexpr double ROOM = 16;  // at the left: "12 vạn" is wider than the smallest cells
        cell->numTxt()->moveTo({-ROOM, height - 19});
        // Wider by as much as it was moved left, so the right edge stays: on a ground 54 wide, -16
        // + 65 = 49 = 54 - 5.
        cell->numTxt()->width(ground.width() - 5 + ROOM);
    }
    if (_look.room) fitRow(*this, _look.room, {_look.step.x * numChildren(), height});
}

void SmallPrizes::showGift(int giftId) { show(giftContents(giftId)); }

std::string giftBoxTip(int giftId) {
    return gifBoxData().has(giftId) ? itemTip(Prize{Prize::GIFT_BOX, giftId, 1}) : "";
}
