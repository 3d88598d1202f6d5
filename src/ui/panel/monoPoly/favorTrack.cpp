/*
 * Shows the favor bar, the four rewards along it and the choice of a final one, and sends the
 * claims for them. updateBar brings the favor and updateFavorState the claimed rewards; each
 * stores its part and then calls showClaims, which works out all boxes and buttons from both. The
 * buttons only send; what they show changes when one of those two is called again.
 */
#include "ui/panel/monoPoly/favorTrack.h"

#include "net/message/monoPoly.h"
#include "ui/kit/ask.h"
#include "ui/kit/window.h"
#include "ui/panel/monoPoly/boardRules.h"

using namespace DiceBoard;

FavorBar::FavorBar() {
    _bar = put(make<Bar>("monoPoly_barFront", "monoPoly_barBg"), {});
    _bar->update(100, BAR_WIDTH);
    _number = text({.at = {4, -1}});
}

void FavorBar::update(int favor) {
    _number->mytext(std::to_string(favor));
    // favorFill already gives pixels, so the full length passed with it must be the same
    // BAR_WIDTH.
    _bar->update(favorFill(favor), BAR_WIDTH);
}

FavorTrack::FavorTrack() {
    constexpr std::string_view BOXES[]{"task_box2_default", "dailySign_yBox0", "dailySign_yBox1", "task_box4_default"};
    const auto& rows = monoPolyFavorArr();
    _bar = put(make<FavorBar>(), {0, 46});
    for (size_t i = 0; i < THRESHOLDS && i < rows.size(); ++i) {
        // The point where the bar ends when this threshold has just been reached, so that label
        // and box stand over it.
        const double x = favorFill(rows[i].needFavor);
        text({.at = {x - 30, 64}, .width = 50, .align = "center"})->mytext(std::to_string(rows[i].needFavor));
        // The fifth threshold gets only its label: its reward is chosen with the pager, and BOXES
        // has no fifth picture.
        if (i == REGULAR_REWARDS) break;
        const auto box = put(make<View>(), {x - 24, 0});
        box->scale(0.6);
        _boxes.push_back(box->picture(BOXES[i]));
        _taken.push_back(box->picture("dailySign_yGeted" + std::to_string(i + 1)));
        _taken.back()->visible = false;
        tooltip(*box, itemTip(rows[i].giftItem), 170);
    }
    const SmallPrizesLook cell{.background = "common_itemBg"};
    text({.at = {0, 92}, .color = Ink::gold})->mytext("Hảo cảm cần");
    _needed = put(make<DigitSlot>("monoPolyNum"), {84, 92});
    _needed->show(1000);
    _next = put(make<SmallPrizes>(cell), {30, 116});
    // The index is read at the click, so the button claims whatever showClaims has last picked.
    _claimNext =
        put(make<ClaimButton>(BOARD_CLAIM, [this] { send(CG_MONOPOLY_AWARD_GOODMessage{_curFavorRewardIndex}); }),
            {26, 222});
    text({.at = {170, 92}, .color = Ink::gold})->mytext("Chọn quà cuối");
    _final = put(make<SmallPrizes>(cell), {180, 116});
    _pager = put(
        make<PageButton>(
            [this](int page) { pageHandle(page); },
            PageLook{.gap = 55, .left = "button_arrowMonopoly_L_default", .right = "button_arrowMonopoly_R_default"}),
        {176, 194});
    // One page for each row from the fifth on, and at least one: ten rows give six pages.
    _pager->set(1, std::max(1, int(rows.size()) - REGULAR_REWARDS));
    pageHandle(1);
    _claimFinal = put(make<ClaimButton>(BOARD_CLAIM,
                                        [this] {
                                            // Final rewards are sent as 100 plus their row number
                                            // counted from 1: page 1 is the fifth row and goes out
                                            // as 105.
                                            confirmThen(lifeAround(*this), getString("monoPoly_tishi1"),
                                                        CG_MONOPOLY_AWARD_GOODMessage{FINAL_REWARD + REGULAR_REWARDS +
                                                                                      _pager->curNum()});
                                        }),
                      {176, 222});
}

void FavorTrack::updateBar(int favor) {
    _bar->update(_favor = favor);
    showClaims();
}

void FavorTrack::updateFavorState(std::string_view claimed) {
    _claimed = numbersIn(claimed);
    // Whichever final reward was taken, it counts as reward 5, the number showClaims asks for:
    // "1,2,105" becomes 1, 2, 5.
    std::ranges::replace_if(
        _claimed, [](int reward) { return reward > FINAL_REWARD; }, THRESHOLDS);
    showClaims();
}

// Favor and claimed list stay as they are; only the buttons go off.
void FavorTrack::clear() {
    _claimNext->enable(false);
    _claimFinal->enable(false);
}

void FavorTrack::showClaims() {
    const int reached = favorStep(_favor);
    // Taken is asked first, as a claimed reward has normally been reached too and would otherwise
    // show as ready.
    const auto state = [&](int reward) {
        return std::ranges::count(_claimed, reward) ? ClaimState::TAKEN
               : reward <= reached                  ? ClaimState::READY
                                                    : ClaimState::NOT_YET;
    };
    for (size_t i = 0; i < _boxes.size(); ++i) {
        _boxes[i]->alpha = state(int(i) + 1) == ClaimState::READY ? 1 : 0.55;
        _taken[i]->visible = state(int(i) + 1) == ClaimState::TAKEN;
    }
    // The first of the four not yet taken: with 1 and 2 claimed it is 3. When all are taken it
    // stays at 4, and the button then shows that one as taken.
    _curFavorRewardIndex = 1;
    while (_curFavorRewardIndex < REGULAR_REWARDS && state(_curFavorRewardIndex) == ClaimState::TAKEN)
        ++_curFavorRewardIndex;
    _claimNext->state(state(_curFavorRewardIndex));
    _claimFinal->state(state(THRESHOLDS));
    // A table with fewer rows leaves the number and prize as they were.
    if (_curFavorRewardIndex > std::ssize(monoPolyFavorArr())) return;
    const auto& next = monoPolyFavorArr()[size_t(_curFavorRewardIndex - 1)];
    _needed->show(next.needFavor);
    _next->show({next.giftItem});
}

void FavorTrack::pageHandle(int page) {
    // Page 1 is index 4, the fifth row. A page beyond the table changes nothing.
    const auto row = size_t(page + REGULAR_REWARDS - 1);
    if (row < monoPolyFavorArr().size()) _final->show({monoPolyFavorArr()[row].giftItem});
}
