#pragma once
#include "ui/kit/claimRow.h"
#include "ui/kit/pagedCells.h"

struct CardOffer {
    int id = 0;
    std::string name;
    std::vector<Prize> items;  // of each day
    int days = 0;              // that it lasts
    int shopId = 0;            // 0: it comes with a purchase of gold
    bool isOwned = false;
    int daysLeft = 0;  // 0: not told
    ClaimState today = ClaimState::NOT_YET;
};

// Month cards beneath each other: the day's gift of those that the player owns, and the way to the others.
class MonthCardList final : public View {
public:
    struct Actions {
        std::function<void(int id)> claim;
        // What it is given rests until the cards have come anew.
        std::function<void(int shopId, const std::shared_ptr<void>& rest)> buy{};
    };
    explicit MonthCardList(Actions);
    void updata(std::vector<CardOffer>);
    void upDateReward(int id);
    void clear() { updata({}); }

private:
    class Row;
    ButtonLock _buying;
    std::vector<CardOffer> _cards;
    std::function<void(Refill)> _fill;
};
