#pragma once
#include "ui/panel/common/prizeItem.h"

struct RewardLook {
    Point step{94, 104};   // from cell to cell
    int columns = 100;     // in a line, before the next one
    bool centred = false;  // about x, whatever their number
    double iconScale = 1;
    CellKeys keys{};
    double room = 0;  // in a wider row they stand closer, then are drawn smaller; 0: it has all it wants
};

// Draws a row of cells smaller that is wider than its room, in the middle of its height.
void fitRow(View& row, double room, Extent size);

// Rewards side by side, as many as there are.
//     put(_rewards = make<RewardRow>(RewardLook{.centred = true}), {300, 200});
//     _rewards->show(row.prizes);
class RewardRow final : public View {
public:
    explicit RewardRow(const RewardLook& look = {}) : _look(look) {}
    void show(const std::vector<Prize>&);
    void showGift(int giftId);  // what the box holds

    std::vector<Ref<PrizeItem>> cells;  // those beyond the list are off the display

private:
    const RewardLook _look;
};
