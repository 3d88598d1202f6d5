/*
 * Shows the bank window with three tabs: two kinds of deposit, and the goods, which BankGoods
 * handles. Choosing a tab first resets the window through showTab and then asks the server; the
 * reply handlers registered at the end fill it again. The tabs share one list of payout lines, so
 * a reply for a tab that is no longer open must not reach it. _boughtPlan decides whether a plan
 * may still be picked, and is UNKNOWN between the reset and the reply.
 */
#include "com/zolt/utils/gameTimer.h"
#include "data/bank.h"
#include "ui/kit/buyShopRow.h"
#include "ui/kit/scrollList.h"
#include "ui/kit/window.h"
#include "ui/panel/banks/bankGoods.h"

namespace {

constexpr BankTab::Id TABS[]{BankTab::PLANS, BankTab::LONG_PLAN, BankTab::GOODS};

std::string gold(int amount) { return substitute("{0} Vàng", {amount}); }

// Ids without a row in investAwardData are skipped, so the result may be shorter than rows. Each
// action keeps its own copy of the return and the tab, and so does not depend on the message that
// brought them.
std::vector<BankLine> linesOf(const std::vector<BankReturn>& rows, int tab) {
    std::vector<BankLine> lines;
    for (const BankReturn& one : rows)
        if (const auto* const row = investAwardData().find(one.id))
            lines.push_back({row->backGoldDes, gold(row->backGoldNum), one.status,
                             [tab, one] { send(CG_InvestmentAwardMessage{.tab = tab, .id = one.id}); }});
    return lines;
}

// Integer division by ROWS_OF_PLAN turns a row's id into its plan. The status is left at its
// default, as nothing has been bought.
std::vector<BankReturn> getFalseData(int plan) {  // what a plan would return
    std::vector<BankReturn> rows;
    for (const auto& row : investAwardData())
        if (row.backId / BankTab::ROWS_OF_PLAN == plan) rows.push_back({row.backId});
    return rows;
}

// What other players have invested, one line after the other.
class Trumpet final : public View {
public:
    Trumpet() { _line = text({.width = 580, .color = Ink::link, .size = 11}); }
    void updata(Life& life, std::vector<std::string> lines) {
        _lines = std::move(lines);
        _next = 0;
        _timer.reset();
        // Shows the first line at once instead of leaving the field unchanged until the timer
        // first fires.
        turn();
        _timer.start(life, [this] { turn(); });
    }

private:
    // With three lines the places run 0, 1, 2, 0. The test for an empty list also prevents a
    // remainder by zero.
    void turn() { _line->mytext(_lines.empty() ? "" : _lines[_next++ % _lines.size()]); }

    std::vector<std::string> _lines;
    size_t _next = 0;
    GameTimer _timer{4000};
    Ref<GameTextField> _line;
};

class BanksPanel final : public BasePanel {
public:
    BanksPanel()
        : BasePanel(
              {.panelId = 170, .isMask = true, .size = {670, 520}, .picture = "banks_bg", .title = "banks_title"}) {}

    void updata(const GC_InvestmentStatusMessage& state) {
        // Drops a reply for a tab the player has left meanwhile. With no tab marked, as after
        // clear, the reply is accepted and marks its own tab below.
        if (_tabs.selected() >= 0 && tab() != state.tab) return;
        const bool isLong = state.tab == BankTab::LONG_PLAN;
        _tabs.select(isLong);
        // Has to run before the lines below, because it empties the list, disables the buy button
        // and makes _boughtPlan UNKNOWN.
        showTab();
        // Set before a plan is chosen below, because the gate of _plans reads it.
        _boughtPlan = state.plan;
        // The long plan uses text 5 before the purchase and 3 after it. The other tab uses text 4
        // before it, and afterwards the number of the plan: plan 2 gives touzhi_2.
        const int hint = isLong ? (state.plan == 0 ? 5 : 3) : (state.plan == 0 ? 4 : state.plan);
        _hint->myHtmlText(getString("touzhi_" + std::to_string(hint)));
        _trumpet->updata(shown, state.announcements);
        _buy->enable(state.mayBuy == 1);
        _list->show(linesOf(state.rows, state.tab));
        if (isLong) return;
        // Choosing place 0 also lists what the first plan would return. In the other branch the
        // comparison gives the place: plan 2 is true, hence place 1, while plans 0 and 1 give
        // place 0.
        if (Occasion.isAnew && !state.plan)
            _plans.choose(0);  // or what he has chosen meanwhile
        else
            _plans.select(state.plan > 1);
    }
    void updataInvestGoods(const GC_InvestGoods_Panel_InfoMessage& bought) {
        // A late answer is ignored here without loss, since choosing the goods tab asks for the
        // packs again.
        if (tab() == BankTab::GOODS) _goods->updataInvestGoods(bought);
    }
    void getPropSuccess(const GC_InvestGoods_AwardMessage& taken) {
        AutoTip::claimed();
        if (tab() == BankTab::GOODS) _goods->getPropSuccess(taken.code, taken.index);
    }
    void updateInstRecharge(const GC_InstRecharge_InfoMessage& state) {
        _tabs.select(2);
        showTab();
        // A group of 0 is shown as group 1.
        const int group = std::max(state.group, 1);
        std::vector<BankLine> lines;
        for (const auto& own : rebateGoldData()) {
            if (own.id / BankTab::ROWS_OF_PLAN != group) continue;
            // Told rows pair with the group's own rows by position. If the server told two and the
            // group has five, the last three appear as NOT_BOUGHT under their own ids.
            const BankReturn told = lines.size() < state.rows.size() ? state.rows[lines.size()]
                                                                     : BankReturn{own.id, BankReturn::NOT_BOUGHT};
            // Looked up by the told id, which need not be that of own; an unknown id gives a line
            // with empty texts.
            const auto* const row = rebateGoldData().find(told.id);
            lines.push_back({row ? row->date : "", row ? gold(row->goldNum) : "", told.status,
                             [told] { send(CG_Get_InstRecharge_RewardMessage{.rewardId = told.id}); }});
        }
        _list->show(lines);
    }
    void collected(const GC_InvestmentAwardMessage&, const CG_InvestmentAwardMessage& asked) {
        AutoTip::claimed();
        // The payout was claimed on the tab named in the request. If another tab is open by now,
        // nothing is asked, because returning to the first one asks anyway.
        if (asked.tab == tab()) askForTab();
    }
    void rebateCollected(const GC_Get_InstRecharge_RewardMessage&) {
        AutoTip::claimed();
        // The list is not changed here; the new state arrives through updateInstRecharge.
        send(CG_InstRecharge_InfoMessage{});
    }

    void askAnew() override {
        if (tab() != BankTab::PLANS) askForTab();  // its action asks for the first
    }
    void clear() override {
        // Leaves no tab marked, which lets updata accept the next reply for either deposit tab.
        _tabs.select(-1);
        _list->clear();
        _footer->mytext("");
        _buy->enable(false);
        _goods->awaitReply();
    }

private:
    // An unmarked group reports -1, which counts as the first tab here.
    int tab() const { return TABS[std::max(_tabs.selected(), 0)]; }

    void initChildUI() override {
        for (int i = 0; i < 3; ++i)
            _tabs.add(View::tab({.at = {30 + i * 125.0, 44},
                                 .background = "banks_tab_default",
                                 .selected = "banks_tab_selected",
                                 .word = substitute("banks_tabWord{0}", {i + 1})}));
        // The reset comes before the question, so nothing of the former tab can be bought or
        // collected while the answer is under way.
        _tabs.chosen = [this](int) {
            showTab();
            askForTab();
        };
        inset({30, 78, 610, 108});
        addDeposits();
        // The goods draw into the panel's own list. That list is created only further down, which
        // works because the constructor of BankGoods calls neither callback.
        _goods = put(make<BankGoods>(BankGoods::Owner{[this](const auto& lines) { _list->show(lines); },
                                                      [this](int shopId) { buy(shopId); }}),
                     {30, 78});
        _trumpet = put(make<Trumpet>(), {36, 190});
        _list = put(make<ScrollList<BanksItem>>(Extent{BanksItem::WIDTH + 2, 7 * BanksItem::STEP}, BanksItem::STEP,
                                                [] { return make<BanksItem>(); }),
                    {30, 214});
        _footer = text({.at = {32, 466}, .width = 606, .color = Ink::faint, .size = 11, .leading = 2});
        // Comes last because it touches the deposits, goods, trumpet, list and footer created
        // above.
        showTab();
    }

    void addDeposits() {
        _deposits = put(make<View>(), {30, 78});
        _deposits->picture("banks_boxIcon", {16, 18}, {72, 72});
        _choices = _deposits->put(make<View>(), {105, 14});
        for (const int plan : {1, 2}) {
            _plans.add(_choices->put(make<RadioButton>(), {0, (plan - 1) * 28.0 + 3}));
            _choices->picture(substitute("banks_plan{0}", {plan}), {26, (plan - 1) * 28.0}, {320, 24});
        }
        // UNKNOWN also fails this test, so no plan can be picked before the server has answered.
        _plans.gate = [this](int) { return _boughtPlan == 0; };
        // Places count from 0 and plans from 1, so place 1 previews plan 2.
        _plans.chosen = [this](int place) { _list->show(linesOf(getFalseData(place + 1), BankTab::PLANS)); };
        _longPlan = _deposits->picture("banks_plan3", {105, 28}, {340, 24});
        _hint = _deposits->text({.at = {105, 76}, .width = 490, .color = Ink::gain});
        _buy = _deposits->button({.at = {480, 26}, .background = ButtonUtil::BigYellow, .label = "Gửi Vàng"}, [this] {
            // The long plan has no radio button and uses a fixed number; otherwise the marked
            // place gives the plan.
            const int plan = tab() == BankTab::LONG_PLAN ? BankTab::LONG_PLAN_NUMBER : _plans.selected() + 1;
            if (const auto* const row = investData().find(plan)) buy(row->buyShop);
        });
    }

    void showTab() {
        _deposits->visible = _trumpet->visible = tab() != BankTab::GOODS;
        _goods->visible = tab() == BankTab::GOODS;
        _choices->visible = tab() == BankTab::PLANS;
        _longPlan->visible = tab() == BankTab::LONG_PLAN;
        _buy->enable(false);  // until the server has said what may be bought here
        // Shuts the gate of _plans until updata brings the real value.
        _boughtPlan = UNKNOWN;
        _goods->awaitReply();
        _list->clear();
        _footer->myHtmlText(getString("banks_tips" + std::to_string(std::max(_tabs.selected(), 0) + 1)));
    }
    void askForTab() const {
        if (tab() == BankTab::GOODS)
            send(CG_InvestGoods_Panel_InfoMessage{});
        else
            send(CG_InvestmentStatusMessage{.tab = tab()});
    }
    void buy(int shopId) {
        buyShopRow(shopId);
        closePanel();
    }

    TabGroup<> _tabs;
    TabGroup<RadioButton> _plans;
    static constexpr int UNKNOWN = -1;
    int _boughtPlan = UNKNOWN;  // 0: none yet, and he may choose
    Ref<View> _deposits, _choices;
    Ref<Image> _longPlan;
    Ref<BankGoods> _goods;
    Ref<Trumpet> _trumpet;
    Ref<ScrollList<BanksItem>> _list;
    Ref<GameTextField> _hint, _footer;
    Ref<Button> _buy;
};
const PanelEntry<BanksPanel> entry{"banksPanel"};
const ReplyTo<&BanksPanel::updata> onPlans;
const ReplyTo<&BanksPanel::updataInvestGoods> onGoods;
const ReplyTo<&BanksPanel::getPropSuccess> onGoodsCollected;
const ReplyTo<&BanksPanel::updateInstRecharge> onRebates;
const ReplyTo<&BanksPanel::collected> onCollected;
const ReplyTo<&BanksPanel::rebateCollected> onRebateCollected;

}  // namespace
