/*
 * Shows the bowl's level, gold and progress and lets the player shake it, store in it or withdraw
 * from it. Each state message sets _curData and _yield, on which the bar, the rates and the
 * withdrawal question rest. Shaking and storing send their request at once, while withdrawing asks
 * first. The answer closes the panel after a withdrawal; otherwise it asks for the state again and
 * plays the effect of the operation.
 */
#include "data/treasureBowl.h"
#include "net/message/treasureBowl.h"
#include "ui/component/bar.h"
#include "ui/kit/ask.h"
#include "ui/kit/playOnce.h"
#include "ui/kit/window.h"
#include "ui/panel/monoPoly/rollingDice.h"

namespace {

// The treasure bowl: the longer gold stays in it, the more comes out.
class CornucopiaPanel final : public BasePanel {
public:
    CornucopiaPanel()
        : BasePanel({.panelId = 772,
                     .isMask = true,
                     .size = {560, 400},
                     .picture = "cornucopia_bg",
                     .close = {.background = "cornucopia_closeBtn"}}) {}

    void updata(const GC_TreasureBowl_OpenMessage& bowl) {
        _curData = cornucopiaData().find(bowl.level);
        // The rate is in hundredths: 500 gold at a stageRate of 120 yield 600. Widening gold first
        // keeps a large product from overflowing an int, and the division drops any fraction.
        _yield = _curData ? int64_t{bowl.gold} * _curData->stageRate / 100 : 0;
        // Null when no level follows, which blanks the day count, changes the caption and leaves
        // out the next rate.
        const auto* const next = cornucopiaData().find(bowl.level + 1);
        _notice->mytext("Sau khi rút vàng, Tụ Bảo Bồn sẽ trở về cấp 1, hãy cân nhắc kỹ!");
        _level->myHtmlText("Cấp: " + Ink::gold(std::to_string(bowl.level)));
        _gold->myHtmlText("Vàng: " + Ink::gold(std::to_string(bowl.gold)));
        // Without a row for the level the bar is drawn as 0 of 1, which is empty but still has a
        // usable total.
        _bar->update(_curData ? bowl.days : 0, _curData ? _curData->time : 1);
        _bar->text(_curData && next ? substitute("{0}/{1}", {bowl.days, _curData->time}) : "");
        _caption->show(next ? "cornucopia_word2" : "cornucopia_word3");
        _yyBtn->enable(bowl.canShake == 1);
        _cBtn->enable(bowl.canStore == 1);
        _qBtn->enable(bowl.canWithdraw == 1);
        if (!_curData) return;
        auto rates = substitute("Hệ số hiện tại: {0}", {_curData->stageRate / 100.0});
        if (next) rates += substitute(" <br>Hệ số cấp sau: {0}", {next->stageRate / 100.0});
        tooltip(*_levelBox, rates, 150);
    }

    void success(const GC_TreasureBowl_OptMessage& done) {
        // A withdrawal returns from here, so no state is requested for a panel that is closing.
        if (done.operation == BOWL_WITHDRAW) {
            AutoTip::addItem(substitute("Rút được {0} vàng", {done.gold}));
            return closePanel();
        }
        send(CG_TreasureBowl_OpenMessage{});
        if (done.operation == BOWL_SHAKE) {
            // The callback is handed on to the dice, and done is only a reference that may not
            // outlive this call, so gold is captured by value.
            _diceEffect->roll(done.dice, [this, gold = done.gold] {
                AutoTip::addItem(substitute("Lắc được {0} vàng", {gold}));
                _diceEffect->clearAfter(3000);
            });
        } else if (done.operation == BOWL_STORE) {
            AutoTip::addItem(substitute("Tích được {0} vàng", {done.gold}));
            playOnce(shown, {"GoldMc", "cornucopiaMc"}, ClipShow{.at = Point{280, 150}, .parent = this});
        }
    }

    void clear() override {
        // With _curData null, withdraw does nothing until a state with a known level arrives.
        _curData = nullptr;
        _diceEffect->clear();
        _bar->text("");
        for (const auto& line : {_level, _gold, _notice}) line->mytext("");
        tooltip(*_levelBox, "");
    }

private:
    void initChildUI() override {
        centreAcross(*picture("cornucopia_dl", {0, 14}, {240, 40}));
        ruleButton({.at = {30, 24}, .background = "cornucopia_ruleBtn"}, "cornucopia_rule", 2);
        clip({"BowlMc", "cornucopiaMc"}, {280, 148});
        _levelBox = put(make<View>(), {40, 120});
        _level = box(*_levelBox);
        _gold = box(*put(make<View>(), {370, 120}));
        _caption = picture("cornucopia_word2", {50, 232}, {120, 24});
        _bar = put(make<Bar>("cornucopia_bar", "cornucopia_barBg"), {180, 236});
        _notice = text({.at = {0, 278}, .width = 560, .color = Ink::gold, .align = "center"});
        // The operation's number serves as the button's id as well.
        _yyBtn = untilTold(button({{60, 322}, "cornucopia_word0", "cornucopia_qBtn", BOWL_SHAKE},
                                  [] { send(CG_TreasureBowl_OptMessage{BOWL_SHAKE}); }));
        _cBtn = untilTold(button({{220, 322}, "cornucopia_cWord", "cornucopia_cBtn", BOWL_STORE},
                                 [] { send(CG_TreasureBowl_OptMessage{BOWL_STORE}); }));
        _qBtn = untilTold(
            button({{380, 322}, "cornucopia_word1", "cornucopia_qBtn", BOWL_WITHDRAW}, [this] { withdraw(); }));
        _diceEffect = put(make<RollingDice>("cornucopiaMc"), {280, 100});
        // Must stay last, since clear writes to the texts, the bar and the dice created above.
        clear();
    }
    static Ref<GameTextField> box(View& view) {
        view.picture("cornucopia_itemBg", {}, {150, 50});
        return view.text({.at = {0, 14}, .width = 150, .size = 14, .bold = true, .align = "center"});
    }
    void withdraw() {
        if (!_curData) return;
        // The yield from the latest state is both handed to the dialog and named in its question.
        confirmThen<AlertNew>(
            {shown, _yield},
            substitute("Có thể rút {0} vàng, sau khi rút Tụ Bảo Bồn sẽ trở về cấp 1! Đồng ý rút?", {*_yield}),
            CG_TreasureBowl_OptMessage{BOWL_WITHDRAW});
    }

    Quoted<int64_t> _yield;  // of a withdrawal
    // Points into the data table and is not owned.
    const CornucopiaTemplateData* _curData = nullptr;
    Ref<View> _levelBox;
    Ref<GameTextField> _level, _gold, _notice;
    Ref<Image> _caption;
    Ref<Bar> _bar;
    Ref<Button> _yyBtn, _cBtn, _qBtn;
    Ref<RollingDice> _diceEffect;
};
const PanelEntry<CornucopiaPanel> entry{"cornucopiaPanel"};
const ReplyTo<&CornucopiaPanel::updata> onState;
const ReplyTo<&CornucopiaPanel::success> onDone;

}  // namespace
