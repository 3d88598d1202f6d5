/*
 * Shows a refining game: the gold pool, the tries used, what the next try brings and costs, and a
 * list of winners. A state reply fills the whole window through updata(), while an award reply
 * goes through refineSuccess(), which renews the figures and starts an animation on a win. Both
 * use showFigures(), which keeps the table row of the next try in _row. A click puts the price
 * from that row to the player as a question, and only a confirmed question sends the award request
 * and asks for the state.
 */
#include "data/equipImprove.h"
#include "net/message/tradeEvents.h"
#include "runtime/html.h"
#include "ui/common/linkText.h"
#include "ui/common/session.h"
#include "ui/kit/ask.h"
#include "ui/kit/digitSlot.h"
#include "ui/kit/playOnce.h"
#include "ui/kit/scrollList.h"
#include "ui/kit/window.h"

namespace {

constexpr int MAX_TIMES = 6, SILVER = 1, GOLD = 2;
constexpr Symbol LIGHT{"LightMc", "refineMc"};
constexpr Point FURNACE{482, 170};

class WinnerLine final : public View {
public:
    void update(const GC_RefineExp_InfoMessage::Winner& winner) {
        // The text is read as HTML, so the name is escaped; otherwise a "<" in it would be taken
        // for markup.
        text({.width = 290})
            ->myHtmlText(substitute(getString("refineGet"), {escapeHtml(winner.roleName), winner.gold}));
    }
};

// A light in the furnace, a ball that flies to the pool, and a blast. Each is there at most once, and none is cut
// short.
class WinShow final : public View {
public:
    WinShow() { mouseEnabled = mouseChildren = false; }
    void light() {
        // The exchange sets the flag and returns its old value, so a win during a running light
        // adds no second one. The flag drops when the clip ends, just before the ball starts.
        if (std::exchange(_lights, true)) return;
        playOnce(_life, LIGHT, {.at = FURNACE, .parent = this}, [this] {
            _lights = false;
            fly();
        });
    }

private:
    void fly() {
        // A second light can end while the ball of the first is still in flight; that ball then
        // serves for both.
        if (_ball) return;
        _ball = clip({"BallMc", "refineMc"}, FURNACE);
        _ball->stop();
        tween(_life, *_ball, 0.4, {.x = 93, .y = 58, .ease = ease::linear, .end = [this] { blast(); }});
    }
    void blast() {
        // Emptying the member while removing the ball frees the place for the next fly(), even
        // when a blast is still playing and the next line returns.
        removeChild(std::exchange(_ball, {}));
        if (std::exchange(_blasts, true)) return;
        playOnce(_life, {"BallblastMc", "refineMc"}, {.at = Point{127, -12}, .parent = this},
                 [this] { _blasts = false; });
    }

    bool _lights = false, _blasts = false;
    Ref<Clip> _ball;
    // Handed to the clips and the tween, whose callbacks all capture this view.
    Life _life;
};

// Six refinings, each dearer than the last, bring experience and may win gold from a pool.
class RefiningExpPanel final : public BasePanel {
public:
    RefiningExpPanel()
        : BasePanel({.panelId = 396,
                     .isMask = true,
                     .isPopType = true,
                     .size = {630, 430},
                     .picture = "refineExp_bg",
                     .title = "refineExp_title"}) {}

    void updata(const GC_RefineExp_InfoMessage& state) {
        // clear() empties the furnace, so the light is built for the first state after that and
        // later states don't restart it.
        if (!_furnace->numChildren()) _furnace->clip(LIGHT)->gotoAndPlay(1);
        showFigures(state.done, state.pool);
        _winners->show(state.winners);
    }
    void refineSuccess(const GC_RefineExp_AwardMessage& result) {
        AutoTip::addItem(getString("refineSuccess"));
        showFigures(result.done, result.pool);  // with the next price, before it can be confirmed
        if (result.win) _win->light();
    }
    void clear() override {
        _winners->clear();
        _furnace->removeChildren();
        _count->removeChildren();
        _row = nullptr;  // the price is known again with the next state
        _cost->mytext("");
    }

private:
    void initChildUI() override {
        picture("refineExp_giftBg", {28, 46}, {320, 60});
        text({.at = {44, 66}, .color = Ink::label, .size = 14, .bold = true})->mytext("Quỹ vàng");
        _pool = put(make<DigitSlot>("refineNum", DigitSlot::Align::right), {150 + 5 * 21, 60});
        text({.at = {262, 66}, .color = Ink::gold, .size = 14, .bold = true})->mytext(getString("wan"));
        _exp = addFigure("refineExp_getExpWord", 118);
        _return = addFigure("refineExp_getProbability", 148);
        // Only a starting place: showFigures() moves the icon to 4 past the right end of the
        // return figure, whose width changes with its digits.
        _gold = picture("common_smallGoldIcon", {_return->x, 148});
        _count = addFigure("refineExp_numWord", 178);
        inset({28, 218, 334, 185});
        _winners =
            put(make<ScrollList<WinnerLine>>(Extent{310, 165}, 45, [] { return make<WinnerLine>(); }), {36, 228});

        inset({372, 46, 230, 240});
        _furnace = put(make<View>(), FURNACE);
        _furnace->mouseEnabled = _furnace->mouseChildren = false;
        _cost = text({.at = {372, 298}, .width = 230, .color = Ink::gold, .size = 13, .align = "center"});
        _refine = untilTold(
            button({.at = {436, 328}, .word = "refineExp_btnWord", .background = ButtonUtil::BigYellow, .id = 1},
                   [this] { clickHander(); }));
        // The click handler is empty because the link only carries the tooltip. It is centred
        // afterwards, once its width is known, on 487, the middle of the pane above: 372 + 230 /
        // 2.
        const auto rules = put(makeLinkText(StringUtil::setUnderLine(getString("refinInfo")), [] {}), {0, 376});
        rules->x = 487 - rules->width() / 2;
        tooltip(*rules, getString("refinInfo1"), 160);
        // Added last so that the animation lies over the other children; it takes no mouse events,
        // so the refine button below still gets its clicks.
        _win = put(make<WinShow>(), {});
    }
    Ref<DigitSlot> addFigure(std::string_view label, double top) {
        picture(label, {40, top});
        return put(make<DigitSlot>("refineNum1"), {200, top});
    }

    void showFigures(int done, int pool) {
        // Shown in units of ten thousand, cut off and not rounded: 129999 gives 12. A negative
        // pool counts as 0.
        _pool->show(std::max(pool, 0) / 10000);
        _count->show(substitute("{0}/{1}", {done, MAX_TIMES}));
        _refine->enable(done < MAX_TIMES);
        // After 2 tries this finds row 3, the price of the next one. After the sixth, or where the
        // table has no next row, it falls back to the row of the last try, so that the figures
        // stay filled.
        _row = refiningExpData().find(done < MAX_TIMES && refiningExpData().has(done + 1) ? done + 1 : done);
        if (!_row) return;
        _exp->show(_row->addExp);
        _return->show(_row->showReturn);
        _gold->x = _return->bounds().right() + 4;
        const auto* const paidWith = _row->itemId == SILVER ? "银币" : _row->itemId == GOLD ? "金币" : "";
        _cost->mytext(substitute("本次花费{0}：{1}", {paidWith, _row->itemNum}));
    }
    void clickHander() {
        // There is no row before the first state or after clear(), and so no price to ask about.
        if (!_row) return;
        confirmThen(
            {shown, _row},
            substitute(getString("refineSure"), {_row->itemNum, _row->itemId == SILVER ? "银币" : "金币"}),
            [this] { Session::sendThenAsk(CG_RefineExp_AwardMessage{}, CG_RefineExp_InfoMessage{}, _refine->off()); });
    }

    Quoted<const RefiningExpTemplateData*> _row;  // of the next refining
    Ref<DigitSlot> _pool, _exp, _return, _count;
    Ref<Image> _gold;
    Ref<GameTextField> _cost;
    Ref<ScrollList<WinnerLine>> _winners;
    Ref<View> _furnace;
    Ref<WinShow> _win;
    Ref<Button> _refine;
};
const PanelEntry<RefiningExpPanel> entry{"refiningExpPanel", 322};
const ReplyTo<&RefiningExpPanel::updata> onState;
const ReplyTo<&RefiningExpPanel::refineSuccess> onRefined;

}  // namespace
