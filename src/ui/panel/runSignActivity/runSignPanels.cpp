/*
 * Runs the sign-in board's main window and its two small ones, for the rules and for a gift just
 * received. A press on a move button sends a request, and the state that comes back reaches
 * updateData(), which sets the buttons and hands the old and new step to the board. The board
 * walks the figure, claims a gift where it stops and frees the buttons through a callback. The
 * answer to that claim reaches getSuccess(), which stamps the square and opens the gift window.
 */
#include "com/zolt/resource/resourcePath.h"
#include "data/signIn.h"
#include "ui/common/session.h"
#include "ui/kit/ask.h"
#include "ui/kit/digitSlot.h"
#include "ui/kit/window.h"
#include "ui/panel/common/giftItem.h"
#include "ui/panel/common/smallPrizes.h"
#include "ui/panel/runSignActivity/runSignInnerCanvas.h"
#include "util/bagItem.h"

namespace {

class RunSignDiscPanel final : public BasePanel {
public:
    RunSignDiscPanel() : BasePanel({.panelId = 317, .isMask = true, .isPopType = true, .frame = FrameStyle::tidings}) {}

    // Both values come from the main window, which hands over the period of its latest state and
    // the cost text made when it was built.
    void updateData(std::string time, std::string cost) {
        _rules->myHtmlText(substitute(getString("runSign_disc"), {time, cost}));
    }

private:
    void initChildUI() override {
        text({.at = {0, 30}, .width = frameWidth(), .color = Ink::gold, .size = 18, .bold = true, .align = "center"})
            ->mytext("Quy Tắc");
        _rules = text({.at = {34, 72}, .width = frameWidth() - 68, .size = 13, .leading = 8});
    }
    Ref<GameTextField> _rules;
};
const PanelEntry<RunSignDiscPanel> rules{"runSignDiscPanel"};

class RunSignAwardPanel final : public BasePanel {
public:
    RunSignAwardPanel() : BasePanel({.panelId = 316, .isMask = true, .isPopType = true, .frame = FrameStyle::small}) {}

    // Looks the gift up in the same table as the board, so picture and tooltip match those of the
    // square.
    void updateData(int step) {
        _step->show(step);
        const int* const giftId = runGiftStepDic().find(step);
        if (!giftId) return;
        _gift->setIconPng(*giftId, GiftItem::gift);
        tooltip(*_gift, giftBoxTip(*giftId), 150);
    }

private:
    void initChildUI() override {
        text({.at = {30, 46}, .width = 200, .color = Ink::gold, .size = 15, .bold = true, .align = "right"})
            ->mytext("Nhận được quà ở bước");
        _step = put(make<DigitSlot>("runSign_runNum", DigitSlot::Align::middle), {260, 46});
        centreAcross(*(_gift = put(make<GiftItem>(), {0, 86})));
        centreAcross(*button({.at = {0, 194}, .background = "runSign_sure"}, [this] { closePanel(); }));
    }
    Ref<DigitSlot> _step;
    Ref<GiftItem> _gift;
};
const PanelEntry<RunSignAwardPanel> award{"runSignAwardPanel"};

// An item that is not in the table becomes one built from an empty Prize, so callers need no null
// check.
BagItemVo runProp(const char* which) {
    const auto* const prize = runPropDic().find(which);
    return EquipUtil::getBagItemVo(prize ? *prize : Prize{});
}

// The lord moves along a board: for free once in a while, or running, which costs.
class RunSignPanel final : public BasePanel {
public:
    RunSignPanel() : BasePanel({.panelId = 315, .isMask = true, .frame = FrameStyle::wide}) {}

    void updateData(const GC_RunSign_InfoMessage& run) {
        // Compares with the step of the previous state, so this must come before _step is replaced
        // below. With _step 3, a state with moved 4 and step 7 is a walk; the same state told
        // again is none, as 7 > 7 fails.
        const bool moves = run.moved > 0 && run.step > _step;
        _go->enable(run.canGo != 0);
        _run->enable(run.canRun != 0);
        _period = run.time;
        // During a walk the shown time stays as it was, while _period is already the new one for
        // the rules window.
        if (!moves) _time->myHtmlText(substitute(getString("runSign_time"), {_period}));
        // Locks the buttons before the board gets its data, so that the release by the board's
        // arrive() comes after the lock and not before it.
        setClickable(!moves);
        // The exchange hands over the old step as the start of the walk and stores the new one for
        // the next state.
        _board->setData(std::exchange(_step, run.step), run.step, run.moved, run.squares);
    }
    void getSuccess(const GC_RunSign_AwardMessage& claim) {
        _board->getSuccess(claim.step);
        openWith(&RunSignAwardPanel::updateData, claim.step);
    }
    // Puts the figure on its final square and frees the buttons, so no half-done walk is left
    // behind.
    void clear() override { _board->stop(); }

private:
    using Move = CG_RunSign_InfoMessage;

    void initChildUI() override {
        const BagItemVo cost = runProp("cost"), award = runProp("award");
        // Amount and name in one text, such as "5" and the item's name. It is made first because
        // the confirmation, the rules and the hint below the buttons use it.
        _cost = substitute("{0}{1}", {cost.num, cost.name});
        text({.at = {30, 36}, .color = Ink::gold, .size = 18, .bold = true})->mytext("Chạy Bộ Điểm Danh");
        _time = text({.at = {240, 42}, .width = 380, .color = Ink::gain, .align = "right"});
        button({.at = {634, 38}, .word = "dailySign_yBtn"},
               [this] { openWith(&RunSignDiscPanel::updateData, _period, _cost); });
        // The callback touches _go and _run, which are made further down. That works because the
        // board does not call it while being built; setData() is the first to lead to it.
        _board = put(make<RunSignInnerCanvas>([this](bool on) { setClickable(on); }, award.name), {25, 80});

        text({.at = {34, 408}, .color = Ink::label, .size = 13})->mytext("Mỗi bước nhận:");
        const auto picture = put(make<SWFLoader>(ResourcePath.getPropUrl(award.imgKey)), {150, 398});
        picture->scale(0.5);
        tooltip(*picture,
                Ink::label(getString("name")) + award.name + "<br>" + Ink::label(getString("desc")) + award.des, 200);

        _go = addMove(Move::GO, 380, "runSign_tip4", [this] { move(Move::GO); });
        // Running costs, so it asks first and names the price; the free move is sent at once.
        _run = addMove(Move::RUN, 540, "runSign_tip5", [this] {
            confirmThen(shown, substitute(getString("runSign_tip2"), {_cost}), [this] { move(Move::RUN); });
        });
        text({.at = {490, 434}, .width = 200, .color = Ink::faint, .align = "center"})
            ->myHtmlText(substitute(getString("runSign_tip1"), {_cost}));
    }
    // The id goes into the name of the word picture as well as the button, so an added move needs
    // a picture runSign_word_ followed by its id.
    Ref<Button> addMove(uint32_t id, double left, std::string_view tipKey, Call press) {
        const auto made = untilTold(button({.at = {left, 398},
                                            .word = substitute("runSign_word_{0}", {id}),
                                            .background = ButtonUtil::BigYellow,
                                            .id = id},
                                           std::move(press)));
        tooltip(*made, getString(tipKey));
        _moving.add(*made);
        return made;
    }
    void move(Move::Operation how) { Session::sendOrAsk(Move{.operation = how}, Move{}, _moving.off()); }
    // Switches the mouse alone, for the length of a walk. Whether a move is allowed at all is set
    // with enable() from canGo and canRun.
    void setClickable(bool on) {
        for (const auto& move : {_go, _run}) move->mouseEnabled = on;
    }

    // The step of the latest state, kept while the window is closed; 0 until the first one
    // arrives.
    int _step = 0;
    std::string _period, _cost;
    Ref<GameTextField> _time;
    Ref<RunSignInnerCanvas> _board;
    Ref<Button> _go, _run;
    ButtonLock _moving;  // until the answer; then the figure is on its way
};
const PanelEntry<RunSignPanel> entry{"runSignPanel", 293};
const ReplyTo<&RunSignPanel::updateData> onState;
const ReplyTo<&RunSignPanel::getSuccess> onGift;

}  // namespace
