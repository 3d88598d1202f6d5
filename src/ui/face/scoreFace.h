#pragma once
#include "ui/kit/view.h"

class Bar;
class ScoreIcon;

// The strip at the top: level and experience, silver, gold and exploit, each with what it gains. It only shows what
// UserData holds.
class ScoreFace final : public View {
public:
    ScoreFace();
    uint32_t level() const { return _level; }  // as shown last; the player may have risen in a battle since
    void isGoldBaoji(int flag);                // 1: gold is worth more just now

private:
    void enterGame();  // nothing that the player already has is a gain
    bool isSeen() const;
    void purseChanged(int currency);
    void updatePurse(int currency, bool showGain = true);
    void updateExp(bool showGain);
    void updateLevel(uint32_t level, bool isChange);
    void showLevelUp(uint32_t level);
    void offerAfterLevelUp(int level);
    void showRechargeBtn();

    const Ref<Bar> _expBar;
    Ref<ScoreIcon> _silver, _gold, _exploit;
    Ref<Image> _goldBaoji;
    Ref<Clip> _upgradeBuyBtn, _goldBtn;
    double _curExp = 0, _totalExp = 0;  // 0: none shown yet
    uint32_t _level = 1;
    Life _life, _behind;  // the second while it shows less than has happened
};
