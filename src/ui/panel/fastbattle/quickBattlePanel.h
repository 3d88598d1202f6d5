#pragma once
#include "ui/kit/countField.h"
#include "ui/kit/panel.h"
#include "ui/kit/rewardRow.h"

// Asks how to win once more what the player has won before: by a fight, or at once and many times. Windows for the
// waves of the campaign and for other fights extend it.
class QuickBattlePanel : public BasePanel {
public:
    explicit QuickBattlePanel(uint32_t panelId) : BasePanel({.panelId = panelId, .isMask = true}) {}
    void clear() override;

protected:
    virtual void fight() = 0;
    virtual void sweep(int times) = 0;

    void updateBg() override;
    void initChildUI() override;
    void showRewards(int pokerId);  // a few of what the set of cards may give

    Ref<GameTextField> _orderTxt;
    Ref<CountField> _count;

private:
    Ref<RewardRow> _rewards;
};
