#pragma once
#include "net/message/warEnd.h"
#include "ui/component/timerLabel.h"
#include "ui/kit/dropInPanel.h"
#include "ui/kit/pagedCells.h"
#include "ui/panel/common/prizeItem.h"

// Where a battle leads when its result is closed.
struct AfterBattle {
    std::function<void(int link)> goOn;  // the way to get stronger that the player chose, from 1; 0: none
    bool hasLinks = false;               // offers such ways after a loss
};

int starsFor(int blood);  // that the base had left in a battle that was won

// How a wave battle ended and what it brought. The battle opens it over the closed door; whatever closes it leads on.
// Those of other fights extend it with a layout and clips of their own.
class FightPrizePanel : public DropInPanel {
public:
    FightPrizePanel() : FightPrizePanel({.panelId = 11, .isMask = true, .isPopType = true}) {}

    // The battle is over, its result is asked for; this if none comes. What it returns lasts until the player goes on.
    Life& expect(int blood, const AfterBattle&);
    void update(const BattlePrizes&);  // the server's answer
    void update(const BattlePrizes&, const AfterBattle&);
    void resetLeaveTime();  // closes it in ten seconds

    void open(bool centred) override;
    void clear() override;

protected:
    explicit FightPrizePanel(PanelFlags flags) : DropInPanel(flags) {}
    void initUI() override;
    virtual void creatMc();  // the clips of the result
    void closeHandler() override;

    void layOut(bool withGold);       // all but the links, for those that look like this one
    Ref<Clip> showMc(Symbol, Point);  // until it closes
    void showDuelMc(bool isWon, double top);

    int _foodbag = 0;                           // blood that the base had left
    std::vector<Ref<GameTextField>> _txtItems;  // silver, exploit, experience, and gold if there is a fourth
    Ref<Image> _goldBtm;                        // the icon of the fourth
    Ref<PagedCells<PrizeItem>> _propItems;
    Ref<Button> _btn;
    const Ref<TimerLabel> _timeLabel = make<TimerLabel>();

private:
    void landed() override { creatMc(); }
    void fill();
    void showGold(int gold);
    void choose(int link);
    void showLinks(bool);

    std::optional<BattlePrizes> _prizes;
    int _gold = 0;
    AfterBattle _after;
    Life _awaited;
    int _linkFlag = 0;
    Ref<Image> _itemsWord;
    std::vector<Ref<Button>> _links;
    std::vector<Ref<Clip>> _clips;
};
