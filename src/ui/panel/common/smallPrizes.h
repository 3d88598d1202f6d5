#pragma once
#include "ui/kit/rewardRow.h"

struct SmallPrizesLook {
    std::string_view background = "common_itemBg_1";
    double iconScale = 0.6;
    Point step{60, 60};
    int columns = 100;
    size_t most = 100;
    double room = 0;  // a wider row is drawn smaller; 0: it never is
};

// Rewards in small cells, with their counts but without their names.
class SmallPrizes final : public View {
public:
    explicit SmallPrizes(const SmallPrizesLook& look = {}) : _look(look) {}
    void show(const std::vector<Prize>&);
    void showGift(int giftId);  // what the box holds
    void clear() { removeChildren(); }

private:
    const SmallPrizesLook _look;
};

std::string giftBoxTip(int giftId);  // "" for a box that the table lacks
