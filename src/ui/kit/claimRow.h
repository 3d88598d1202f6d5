#pragma once
#include "ui/kit/claimButton.h"
#include "ui/kit/rewardRow.h"
#include "ui/panel/common/smallPrizes.h"

struct ClaimRowLook {
    Point size{480, 96};
    double labelWidth = 130;  // at the left; then come the rewards, and the button stands at the right
    ClaimLook button{.notYet = "activity_btnLabel_1"};
};
struct ClaimLine {
    int id = 0;  // what the claim names
    std::string html{};
    std::vector<Prize> prizes{};
    ClaimState state{};
};

// One line of a list of rewards: what must be reached, what it brings, and the button that takes it.
//     _rows = put(make<PagedCells<ClaimRow>>(CellGrid{.rows = 3, .step = {0, 100}, .pager = Point{190, 305}},
//                 ClaimRow::maker({}, [](int id) { send(CG_DaBiaoInfo_RewardMessage{.id = id}); })), {20, 80});
//     lines.push_back({row.id, row.text, row.items, row.status});
class ClaimRow : public View {
public:
    using Take = std::function<void(int id)>;
    ClaimRow(const ClaimRowLook&, Take);
    static auto maker(const ClaimRowLook& look, Take take) {
        return [look, take = std::move(take)] { return make<ClaimRow>(look, take); };
    }

    void update(const ClaimLine&);
    void granted(int id);  // if it is this line's

private:
    const ClaimRowLook _look;
    int _id = 0;
    Ref<GameTextField> _label;
    Ref<RewardRow> _rewards;
    Ref<SmallPrizes> _small;  // in a row too low for names
    Ref<ClaimButton> _claim;
};
