/*
 * Sells seven days of rewards at a tier set by the gold paid in, and lets the player claim the
 * days and two bonuses. The server's state drives it: update stores it, works out the player's own
 * tier, and sets the buttons and tabs, while showTier draws the seven slots for the tier on view.
 * A purchase, a claim or the end of the countdown changes nothing locally but asks for the state
 * again, and the answer redraws the panel.
 */
#include "base/seconds.h"
#include "data/dayRebate.h"
#include "net/message/rebate.h"
#include "ui/component/timerLabel.h"
#include "ui/kit/ask.h"
#include "ui/kit/claimRow.h"
#include "ui/kit/tabGroup.h"
#include "ui/kit/window.h"
#include "ui/panel/common/prizeItem.h"
#include "util/bagItem.h"
#include "util/colorUtil.h"

namespace {

using State = GC_MidAutumn_Return_OpenMessage;
using Take = CG_MidAutumn_Return_RewardMessage;

// Rows of a tier lie one after another, with the day counted from 0: a firstRow of 100 would put
// the fourth day at 103. The result is null where the table has no such row.
const RebateTemplateData* rowOf(int tier, int day) { return rebateData().find(REBATE_TIERS[tier].firstRow + day); }

// Seven days of rewards for one price. The tabs show those of the other tiers too.
class RebatePanel final : public BasePanel {
public:
    RebatePanel() : BasePanel({.panelId = 565, .size = {820, 480}, .picture = "rebate_bg", .title = "rebate_title"}) {}

    void open(bool centred) override {
        BasePanel::open(centred);
        // Comes after the base has opened the window, so this place replaces the one given there.
        moveTo({0, 50});
    }

    void update(const State& state) {
        _state = state;
        // The slots index this list by day, so it must have an entry for each of them even if the
        // message brings fewer.
        _state.days.resize(REBATE_DAYS);
        const int tier = rebateTierOf(state.gold);
        // Must be compared before _ownTier is overwritten below. As long as the tier is unchanged,
        // this step leaves the tab alone.
        if (tier != *_ownTier) _tabs.select(tier);  // he has paid in: what he sees is what he may buy now
        _ownTier = tier;
        _buying->myHtmlText(
            labelValueHtml("Thời gian nạp: ", periodText(state.start, state.middle, " - ", DateForm::minutes)));
        _claiming->myHtmlText(
            labelValueHtml("Thời gian nhận: ", periodText(state.middle, state.end, " - ", DateForm::minutes)));
        _gold->mytext(std::to_string(state.gold));
        // When the time runs out the state is fetched again, so that the buttons follow the server
        // rather than this clock.
        _time->countDown(wholeSeconds(state.millisecondsToBuy.value()), [this] { askAgain(); });
        _bonus3->state(state.bonus3);
        _bonus7->state(state.bonus7);
        // buy() reads the cost through this same row, so the button stays off where the row does
        // not exist. mayBuy reads _state, which is already the new one here.
        _buy->enable(mayBuy() && rowOf(_ownTier, 0));
        for (int place = 0; const auto& tab : _tabs.all())
            tab->enable(place++ == tier || state.buyState != State::TAKEN);
        _tabs.choose(tier);
    }
    void bought(const GC_MidAutumn_Return_BuyMessage&) {
        AutoTip::addItem("Đã mua, quà chờ đến thời gian nhận.");
        askAgain();
    }
    void taken(const GC_MidAutumn_Return_RewardMessage&) {
        AutoTip::claimed();
        askAgain();
    }

private:
    // The gold must reach the lowest tier; below it there is nothing to buy, whatever the state
    // says.
    bool mayBuy() const { return _state.buyState == State::READY && _state.gold >= REBATE_TIERS[0].gold; }
    void askAgain() {
        // The countdown may end after the panel was closed, and then nothing is sent. The buy
        // button is off while the answer is awaited.
        if (isOpened) send(CG_MidAutumn_Return_OpenMessage{}, shown, {.until = _buy->off(), .afterTwin = true});
    }

    void initChildUI() override {
        ruleButton({.at = {750, 48}}, "rebate_rule");
        _buying = text({.at = {45, 52}});
        _claiming = text({.at = {45, 78}});
        text({.at = {470, 62}, .color = Ink::label, .size = 15})->mytext("Vàng đã nạp:");
        _gold = text({.at = {585, 52}, .color = Ink::gold, .size = 28, .bold = true});
        for (const auto& tier : REBATE_TIERS)
            _tabs.add(tab({.at = {45 + 150.0 * double(_tabs.all().size()), 120},
                           .background = "rebate_tab_default",
                           .selected = "rebate_tab_selected",
                           .label = substitute("Nạp từ {0}", {tier.gold})}));
        _tabs.chosen = [this](int tier) { showTier(tier); };
        inset({35, 154, 750, 150});
        for (int day = 0; day < REBATE_DAYS; ++day) {
            const double left = 56 + day * 105.0;
            text({.at = {left, 164}, .width = 78, .color = Ink::label, .align = "center"})
                ->mytext(substitute("Ngày {0}", {day + 1}));
            _slots.push_back(put(make<PrizeItem>([this, day](EquipItem&) { take(day); }), {left, 190}));
        }
        _bonus3 = untilTold(addBonus(3, 60));
        _bonus7 = untilTold(addBonus(7, 290));
        _cost = text({.at = {540, 335}, .width = 240, .color = Ink::gold, .size = 14, .bold = true, .align = "center"});
        _buy = untilTold(
            button({.at = {612, 368}, .background = ButtonUtil::BigYellow, .label = "Mua"}, [this] { buy(); }));
        _time = put(make<TimerLabel>("", TimeForm::days), {612, 420});
    }

    // Builds one bonus: icon, caption and claim button. The number of days is the picture's
    // suffix, the offset of its table row and the number sent in the claim. Without a table row
    // the tooltip is left out.
    Ref<ClaimButton> addBonus(int days, double left) {
        const auto box = put(make<View>(), {left, 345});
        box->picture(substitute("rebate_bonusIcon{0}", {days}), {}, {72, 72});
        if (const auto* const row = rebateData().find(REBATE_BONUS_ROWS + days))
            tooltip(*box, EquipUtil::getBagItemVo(row->reward).des, 160);
        text({.at = {left + 82, 348}, .color = Ink::label})->mytext(substitute("Quà {0} ngày", {days}));
        return put(make<ClaimButton>(ClaimLook{}, [days] { send(Take{.kind = Take::BONUS, .number = days}); }),
                   {left + 82, 380});
    }

    void showTier(int tier) {
        // A tab can be shown before the first reply, when the list is still empty.
        _state.days.resize(REBATE_DAYS);
        for (int day = 0; const auto& slot : _slots) {
            // The state is read before day moves on in the next statement; swapped, each slot
            // would show the state of the following day. The states are the player's own whichever
            // tier is shown, and just the rewards change with the tab.
            const int state = _state.days[size_t(day)];
            const auto* const row = rowOf(tier, day++);
            fillCell(*slot, row ? &row->reward : nullptr);
            slot->addState(state == State::TAKEN ? "rebate_received" : "");
            slot->handCursor = state == State::READY;
            ColorUtil::ringIf(state == State::READY, *slot, Ink::gold, 8, 8);
        }
        // While he may buy, the row is that of his own tier even if he looks at another, as that
        // is the one the button buys. Otherwise it follows the tab.
        const auto* const priced = rowOf(mayBuy() ? *_ownTier : tier, 0);
        _cost->mytext(priced ? substitute("花费{0}金币购买", {priced->num}) : "");
    }

    void take(int day) const {
        // Clicks on days that are not ready do nothing. Slots count from 0 and the message from 1,
        // so the first slot sends 1.
        if (_state.days[size_t(day)] == State::READY) send(Take{.kind = Take::DAY, .number = day + 1});
    }
    void buy() {
        // The request names neither tier nor price, so the tier is handed over with the question
        // that quotes it.
        confirmThen<AlertNew>({shown, _ownTier},
                              substitute("请问确认花费{0}金币购买返利吗？", {rowOf(_ownTier, 0)->cost}),
                              [this] { send(CG_MidAutumn_Return_BuyMessage{}, shown, {.until = _buy->off()}); });
    }

    State _state;
    Quoted<int> _ownTier;  // it decides the price
    TabGroup<> _tabs;
    std::vector<Ref<PrizeItem>> _slots;
    Ref<GameTextField> _buying, _claiming, _gold, _cost;
    Ref<TimerLabel> _time;
    Ref<Button> _buy;
    Ref<ClaimButton> _bonus3, _bonus7;
};
const PanelEntry<RebatePanel> entry{"rebatePanel"};
const ReplyTo<&RebatePanel::update> onState;
const ReplyTo<&RebatePanel::taken> onTaken;
const ReplyTo<&RebatePanel::bought> onBought;

}  // namespace
