#pragma once
#include "ui/kit/countField.h"
#include "ui/kit/panel.h"
#include "ui/kit/rewardRow.h"

// Asks how to win once more what the player has won before: by a fight, or at once and many times. Windows for the
// waves of the campaign and for other fights extend it.
class QuickBattlePanel : public BasePanel {
public:
    using BasePanel::BasePanel;
    void clear() override;

protected:
    virtual void fight() = 0;
    virtual void sweep(int times) = 0;

    void initChildUI() override;
    void addControls();             // all but title and rewards, for a window that arranges them anew
    void showRewards(int pokerId);  // a few of what the set of cards may give

    Ref<Button> _btn1, _btn2;  // the fight, the sweep
    Ref<CountField> _count;
    Ref<GameTextField> _txt, _orderTxt;  // beside the count; the orders left
    Ref<RewardRow> _rewards;
};
