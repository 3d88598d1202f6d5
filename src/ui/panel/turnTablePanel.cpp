/*
 * Spends the player's tries on a wheel and shows what they win. spin() takes the tries off the
 * count before the server has answered; showResult() then puts the server's count in its place,
 * and a refusal gives the tries back. A new try has to wait for the answer and for the pointer to
 * stop. Apart from the panel, bookPrizes() handles the same answer and books the prizes.
 */
#include "data/luckyWheel.h"
#include "net/message/turnTable.h"
#include "ui/common/errorTip.h"
#include "ui/common/rewards.h"
#include "ui/component/tickBox.h"
#include "ui/kit/pointerWheel.h"
#include "ui/kit/window.h"
#include "ui/panel/midMonth/pointerWheelPanel.h"

namespace {

constexpr int WHEEL = CG_Wheel_InfoMessage::WHEEL;

// The lucky wheel: one try turns the pointer, ten are shown at once.
class TurnTablePanel final : public PointerWheelPanel {
public:
    TurnTablePanel()
        : PointerWheelPanel(
              {.panelId = 388, .isMask = true, .size = {480, 615}, .close = {"turnTable_closeBtn", Point{420, 80}}}) {}

    void update(const GC_Wheel_InfoMessage& info, const CG_Wheel_InfoMessage& asked) {
        // Other kinds share this message, so their counts must not overwrite the wheel's.
        if (asked.kind == WHEEL) showTries(info.tries);
    }
    void showResult(const GC_Wheel_TryMessage& won, const CG_Wheel_TryMessage& asked) {
        if (asked.kind != WHEEL) return;
        showTries(won.tries);
        // The answer ends the waiting even if the window is closed; from here on isSpinning()
        // holds back the next try.
        _waiting = {};
        // Holds a copy of the prizes and nothing of the panel, since it may run at the end of a
        // spin or with the window closed.
        const auto showPrize = [prizes = won.prizes] {
            if (!prizes.empty()) showRewards(prizes);
            AutoTip::addItem(getString("success_getAndInBag"));
            send(CG_Wheel_InfoMessage{.kind = WHEEL});
        };
        // The pointer turns for a single prize, and then just if the window is open and the skip
        // box is not ticked.
        if (won.prizes.size() > 1 || _skip->selected() || !isOpened)
            showPrize();
        else
            _wheel->spin(shown, won.position, showPrize);
    }
    void clear() override {
        _wheel->reset();
        showTries(0);
    }

private:
    static constexpr Point MIDDLE{240, 290};

    void updateBg() override {
        _bgBox = make<Container>();
        _bgBox->addChild(picture("turnTable_CircleBg", MIDDLE + Point{-215, -210}, {430, 430}));
    }
    void initChildUI() override {
        _wheel = put(make<PointerWheel>(WheelLook{.pointer = {"ArrowMc", "turnPlateNew"},
                                                  .sector = "turnTable",
                                                  .rimMoved = {0, 5},
                                                  .pointerMoved = {0, 5}}),
                     MIDDLE);
        for (const auto& row : turnTable2Data()) _wheel->fill(row.codeId, row, row.itemColor);
        picture("turnTable_infoBg", {20, 515}, {440, 100});
        picture("turnTable_btn1", MIDDLE + Point{-58, -53}, {116, 116});
        button({.at = MIDDLE + Point{-40, -27}, .background = "turnTable_getBtn1", .id = 1}, [this] { spin(1); });
        button({.at = MIDDLE + Point{-40, 8}, .background = "turnTable_getBtn2", .id = 2}, [this] { spin(10); });
        picture("turnTable_numWord", {330, 532});
        picture("turnTable_numBg", {408, 530}, {38, 24});
        _count = text({.at = {397, 533}, .width = 60, .size = 11, .align = "center", .font = "Arial Black"});
        _skip = put(make<CheckBox>(), {328, 572});
        _skip->htmlText(substitute(getString("zhu_gong_pass_effect"), {"#000000"}));
        centreAcross(*picture("turnTable_title", {0, 44}));
        text({.at = {36, 528}, .width = 280, .color = Ink::onPaper, .size = 11, .outline = false})
            ->myHtmlText(getString("turnTableInfo"));
        showTries(0);
    }

    // Stores and shows the count in one step, so that the number on the screen is the one spin()
    // checks.
    void showTries(int tries) { _count->mytext(std::to_string(_leftTimes = tries)); }
    void spin(int tries) {
        if (_waiting || _wheel->isSpinning()) return;
        // With 7 tries left a single one goes through, while ten are turned down here and nothing
        // is sent.
        if (_leftTimes < tries) return ErrorTip::getInstance().alert(getString("qq_turnPlate1"));
        _waiting = shown.token();
        _wheel->unlight();
        showTries(_leftTimes - tries);
        // Undoes the steps above: of 12 tries ten are taken and 2 shown, and a refusal brings back
        // 12 until the server's own count arrives.
        const auto refused = [this, tries] {
            _waiting = {};
            showTries(_leftTimes + tries);
            send(CG_Wheel_InfoMessage{.kind = WHEEL});  // they may be used up
        };
        send(CG_Wheel_TryMessage{.count = tries, .kind = WHEEL}, shown, {.refused = refused});
    }

    int _leftTimes = 0;
    LifeToken _waiting;
    Ref<PointerWheel> _wheel;
    Ref<GameTextField> _count;
    Ref<CheckBox> _skip;
};
const PanelEntry<TurnTablePanel> entry{"turnTabelPanel", 367};
const ReplyTo<&TurnTablePanel::update> onInfo;
const ReplyToBuilt<&TurnTablePanel::showResult> onTry;  // also tells who has closed it meanwhile

// A single prize of the board is granted by a message of its own.
void bookPrizes(const GC_Wheel_TryMessage& won, const CG_Wheel_TryMessage& asked) {
    // For the wheel even a single prize is booked here; for another kind it takes two or more.
    if (asked.kind == CG_Wheel_InfoMessage::WHEEL || won.prizes.size() > 1) bookRewards(won.prizes);
}
const OnReply<&bookPrizes> onPrizes;

}  // namespace
