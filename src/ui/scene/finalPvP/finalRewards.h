#pragma once
#include "ui/kit/pagedCells.h"
#include "ui/kit/rewardRow.h"

struct FinalReward {
    int id = 0, giftId = 0;
    std::string caption{}, detail{}, state{};  // plain texts: two at the left, one at the right
};
std::vector<FinalReward> rankRewards();   // from the first place down
std::vector<FinalReward> reachRewards();  // from the highest score down

// One line of them, 60 high.
class FinalRewardItem final : public View {
public:
    FinalRewardItem(double width, bool hasState);
    static auto maker(double width, bool hasState) {
        return [=] { return make<FinalRewardItem>(width, hasState); };
    }
    void update(const FinalReward&);

private:
    Ref<GameTextField> _caption, _detail, _state;
    Ref<RewardRow> _gift;
};
