#include "ui/panel/common/smallPrizes.h"

#include "data/gift.h"
#include "ui/kit/texts.h"

void SmallPrizes::show(const std::vector<Prize>& prizes) {
    clear();
    for (const Prize& prize : prizes) {
        const int place = numChildren();
        if (size_t(place) == _look.most) return;
        if (!prize.itemType) continue;
        const auto cell = put(make<PrizeItem>(PrizeItem::Handler{}, CellKeys{_look.background, ""}),
                              {place % _look.columns * _look.step.x, place / _look.columns * _look.step.y});
        cell->setIconScale(_look.iconScale);
        cell->update(prize);
        cell->nameTextField()->removeFromParent();
        cell->numTxt()->y = cell->childAt(0)->height() - 19;
    }
}

void SmallPrizes::showGift(int giftId) { show(giftContents(giftId)); }

std::string giftBoxTip(int giftId) {
    return gifBoxData().has(giftId) ? itemTip(Prize{Prize::GIFT_BOX, giftId, 1}) : "";
}
