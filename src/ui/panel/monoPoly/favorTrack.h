#pragma once
#include "ui/component/bar.h"
#include "ui/component/pageButton.h"
#include "ui/kit/claimButton.h"
#include "ui/kit/digitSlot.h"
#include "ui/panel/common/smallPrizes.h"

inline constexpr ClaimLook BOARD_CLAIM{.notYet = "activity_btnLabel_4", .ready = "activity_btnLabel_1"};

// How fond the board's hero is of the player.
class FavorBar final : public View {
public:
    FavorBar();
    void update(int favor);

private:
    Ref<Bar> _bar;
    Ref<GameTextField> _number;
};

// The bar with its four rewards, taken one after the other, and a final one that the player chooses.
class FavorTrack final : public View {
public:
    FavorTrack();
    int favor() const { return _favor; }
    void updateBar(int favor);
    void updateFavorState(std::string_view claimed);
    void clear();

private:
    void showClaims();
    void pageHandle(int page);

    int _favor = 0, _curFavorRewardIndex = 0;
    std::vector<int> _claimed;
    Ref<FavorBar> _bar;
    std::vector<Ref<Image>> _boxes, _taken;
    Ref<SmallPrizes> _next, _final;
    Ref<DigitSlot> _needed;
    Ref<ClaimButton> _claimNext, _claimFinal;
    Ref<PageButton> _pager;
};
