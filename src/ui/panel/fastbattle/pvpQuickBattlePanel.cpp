/*
 * A small window that opens beside the pointer and offers one fight against another player, or
 * many fast ones at once. Showing it stores the opponent's id and sets the number of fights, which
 * both the count field's handler and the sweep then use. Players below FAST_FIGHT_LEVEL can still
 * fight normally, but the count and the fast button are locked.
 */
#include "com/zolt/global/global.h"
#include "globals/userData.h"
#include "manager/sendFight.h"
#include "net/message/pvpFight.h"
#include "net/message/pvpMap.h"
#include "ui/kit/outsideClick.h"
#include "ui/kit/window.h"
#include "ui/panel/fastbattle/quickBattlePanel.h"

namespace {

constexpr uint32_t FAST_FIGHT_LEVEL = 25;
constexpr int MOST_FIGHTS = 99;

// Beside the pointer: how to challenge the player under it.
class PvpQuickBattlePanel final : public QuickBattlePanel, public Shows<Long> {
public:
    PvpQuickBattlePanel()
        : QuickBattlePanel({.panelId = 115,
                            .isPopType = true,
                            .size = {120, 180},
                            .picture = "panel_quickBattle_bg",
                            .lines = GridLines{18, 18, 20, 20}}) {}

    void open(bool atPointer) override {
        QuickBattlePanel::open(false);
        if (!atPointer) return;
        const Point pointer = parent()->mousePoint();
        // The right edge of the frame meets the pointer: with a frame 120 wide and the pointer at
        // x 300 it stands at 180, and at x 50 it is held at 0. The clamp needs a game at least as
        // high as the frame.
        moveTo({std::max(0.0, pointer.x - frameWidth()),
                std::clamp(pointer.y - 80, 0.0, Global.GAME_HEIGHT - frameHeight())});
    }
    void show(Long uid) override {
        const bool mayHurry = UserData.level >= FAST_FIGHT_LEVEL;
        _curOtherUId = uid;
        _battleNum = int(UserData.pvpOrderNum);
        // With 150 orders the upper bound becomes 150, so the full number can be shown, while the
        // handler of the field cuts typed numbers to 99.
        _count->bounds(0, std::max(MOST_FIGHTS, _battleNum));  // only what is typed keeps to the bounds
        _count->value(mayHurry ? _battleNum : 1);
        _count->mouseChildren = mayHurry;
        _btn2->enable(mayHurry);
        tooltip(*_btn2, mayHurry ? "" : substitute(getString("pvp_openQuickBattle"), {FAST_FIGHT_LEVEL}));
        countAnew();
        onOutsideClick(shown, *this, [this] { closePanel(); });
    }
    void countAnew() override {
        _orderTxt->myHtmlText(substitute(getString("fastBattlePvp_lastToken"), {UserData.pvpOrderNum}));
    }

private:
    // Does not call the base version, so this window has neither title nor rewards. The count
    // field from addControls is replaced because this one needs a handler that keeps _battleNum in
    // step: typing 0 gives 1, typing 150 gives 99.
    void initChildUI() override {
        addControls();
        _btn1->setIcon2("worldmap_label_3");
        _btn1->y = 28;
        _btn2->y = 64;
        _orderTxt->y = 134;
        removeChild(_count);
        _count =
            put(make<CountField>(CountField::Look{.buttons = false},
                                 [this](int typed) { _count->value(_battleNum = std::clamp(typed, 1, MOST_FIGHTS)); }),
                {16, 102});
        _txt->moveTo({66, 105});
    }

    void fight() override {
        sendFight(FightType::PVP_NORMAL, CG_PVP_FightMessage{_curOtherUId}, {.enemyUID = _curOtherUId});
        closePanel();
    }
    // The count passed by the base is ignored; _battleNum holds the number set by show or typed
    // since.
    void sweep(int) override {
        send(CG_PVP_FastFightMessage{_curOtherUId, _battleNum});
        closePanel();
    }

    Long _curOtherUId;
    int _battleNum = 1;
};
const PanelEntry<PvpQuickBattlePanel> entry{"pvpQuickBattlePanel"};

}  // namespace
