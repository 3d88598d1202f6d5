/*
 * Sells up to three goods whose price depends on how many the whole group has bought. A state
 * reply fills the cards, the cart and the countdown, and the chosen card feeds the lower half with
 * stock, own limit and price steps. Buying and claiming change nothing here directly: their
 * replies ask for the state again, and update() redraws from that. Each card keeps a copy of its
 * goods, which showGoods() reads later.
 */
#include "base/seconds.h"
#include "data/groupBuy.h"
#include "manager/link/shops.h"
#include "net/message/discountPacks.h"
#include "net/message/groupPurchase.h"
#include "ui/component/bar.h"
#include "ui/component/timerLabel.h"
#include "ui/kit/dropInPanel.h"
#include "ui/kit/tabGroup.h"
#include "ui/kit/window.h"
#include "ui/panel/common/offerCard.h"
#include "util/bagItem.h"

namespace {

using State = GC_GroupBuyNew_OpenPanelMessage;
using Goods = State::Goods;

class GroupBuyItem final : public OfferCard {
public:
    GroupBuyItem() : OfferCard(180) {
        _old = line(105, Ink::off);
        strikeThrough(*this, {24, 114}, 88);
        _now = line(123, Ink::gold);
        // Reads _data and _most at the press, so the count window gets the limits of the latest
        // state. The last argument, 1, marks the new kind of group purchase.
        _buy = button({.at = {35, 146}, .word = "mall_wordBuy"},
                      [this] { LinkManager::toPurchaseCount(GroupGoods{.codeId = _data.goodId}, _most, 1); });
        (_ring = picture("groupBuyNew_selected", {-3, -3}, {WIDTH + 6, 186}))->mouseEnabled = false;
        visible = false;
    }
    void update(const Goods& goods) {
        // The goods are copied into the card within the lookup, because the button and showGoods()
        // need them after the reply is gone.
        const auto* const row = groupBuyNewData().find((_data = goods).goodId);
        fillCell(*_goods, row);
        // The tighter of two limits wins: with 5 allowed and 2 bought by the player, and a group
        // limit of 100 with 99 bought, it is min(3, 1) = 1. Below 1 the buy button is off, and a
        // missing row gives 0.
        _most = row ? std::min(row->selfNumMax - goods.ownBuyNum, row->groupLimit - goods.buyNum) : 0;
        _old->mytext(row ? substitute("Giá gốc: {0}", {row->prizeOld}) : "");
        _now->mytext(row ? substitute("Giá nay: {0} Vàng", {priceAt(*row, goods.buyNum)}) : "");
        _buy->enable(_most >= 1);
    }
    void selected(bool on) { _ring->visible = on; }
    const Goods& data() const { return _data; }

private:
    Goods _data;
    int _most = 0;
    Ref<GameTextField> _old, _now;
    Ref<Button> _buy;
    Ref<Image> _ring;
};

class GroupBuyNewPanel final : public DropInPanel {
public:
    GroupBuyNewPanel()
        : DropInPanel({.panelId = 466, .size = {660, 480}, .frame = FrameStyle::gift, .title = "groupBuyNew_title"}) {}

    void update(const State& state) {
        // The index moves on with a filled card, so two goods fill the first two cards and hide
        // the third. Goods beyond the number of cards are not shown.
        for (size_t i = 0; const auto& cell : _cells.all()) {
            cell->visible = i < state.goods.size();
            if (cell->visible) cell->update(state.goods[i++]);
        }
        // Choosing the same place again refreshes the lower half. It comes after the cards have
        // their goods, since showGoods() reads them from the card.
        _cells.choose(_cells.selected());
        _gold->mytext(std::to_string(state.gold));
        std::string cart;
        // The break goes in front of the later items, so two of them read "A * 2<br>B * 1" with
        // none at the end.
        for (const auto& item : EquipUtil::parseArr(state.prizes))
            cart += substitute(cart.empty() ? "{0} * {1}" : "<br>{0} * {1}", {item.name, item.num});
        tooltip(*_cart, cart);
        // Gold alone is enough to claim, even with no items waiting. The tooltip gives the reason
        // when the button is off.
        _claim->enable(!state.prizes.empty() || state.gold > 0);
        tooltip(*_claim, _claim->enable() ? "" : getString("groupBuyNew_noprop"));
        const int seconds = wholeSeconds(state.countdown.value());
        // A countdown that runs out while the window is shown closes it. A state that arrives with
        // no time left merely blanks the timer.
        if (seconds > 0)
            _time->countDown(seconds, [this] { end(); });
        else
            _time->clear();  // it is over, but what waits in the cart can still be claimed
    }
    void bought(const GC_GroupBuyNew_BuyMessage&) {
        AutoTip::addItem("Đã mua, hàng chờ trong giỏ.");
        // The reply's own content is not used; the new state brings stock, price and cart.
        send(CG_GroupBuyNew_OpenPanelMessage{});
    }
    void claimed(const GC_GroupBuyNew_AwardMessage&) {
        AutoTip::claimed();
        send(CG_GroupBuyNew_OpenPanelMessage{});
    }
    // The cards are hidden before the first is selected, and showGoods() turns back at a hidden
    // card, so goods from an earlier opening are not shown.
    void clear() override {
        for (const auto& cell : _cells.all()) cell->visible = false;
        for (const auto& price : _prices) price->mytext("");
        _cells.select(0);
        tooltip(*_claim, "");
    }

private:
    void initChildUI() override {
        _time = put(make<TimerLabel>("Còn lại: "), {30, 48});
        ruleButton({.at = {602, 42}}, "groupBuyNewRule");
        // Cards stand 148 apart, at x 30, 178 and 326. The order in which they are added is the
        // index that chosen receives.
        for (int i = 0; i < 3; ++i) _cells.add(put(make<GroupBuyItem>(), {30.0 + 148 * i, 80}));
        _cells.chosen = [this](int place) { showGoods(*_cells.all()[size_t(place)]); };

        inset({476, 80, 154, 180});
        _cart = picture("groupBuyNew_buyBtm", {498, 96}, {110, 56});
        picture("groupBuyNew_gold", {504, 168}, {30, 30});
        _gold = text({.at = {542, 172}, .color = Ink::gold, .size = 15, .bold = true});
        _claim = untilTold(button({.at = {504, 216}, .background = ButtonUtil::BigYellow, .label = "Nhận hàng"},
                                  [] { send(CG_GroupBuyNew_AwardMessage{}); }));

        inset({30, 272, 600, 128});
        _stock = text({.at = {46, 282}, .size = 13});
        text({.at = {400, 282}, .color = Ink::label, .size = 13})->mytext("Tôi còn mua được:");
        _ownLimit = text({.at = {530, 282}, .size = 13});
        (_bar = put(make<Bar>("groupBuyNew_bar", "groupBuyNew_barBg"), {50, 340}))->update(0, 100);
        // One column for a price step, at x 150, 280, 410 and 540: the count above the bar, the
        // price below it.
        for (size_t i = 0; i < _prices.size(); ++i) {
            const double x = 150 + 130 * double(i);
            _counts[i] = text({.at = {x - 10, 316}, .width = 80, .align = "center"});
            picture("mall_goldIcon", {x, 366});
            _prices[i] = text({.at = {x + 24, 367}, .color = Ink::gold});
        }
        text({.at = {30, 412}, .width = 600, .color = Ink::faint})->myHtmlText(getString("groupBuyNew_info"));
        clear();
    }
    void showGoods(const GroupBuyItem& cell) {
        // A hidden card may hold goods from an earlier state or none.
        if (!cell.visible) return;
        const Goods& goods = cell.data();
        const auto* const row = groupBuyNewData().find(goods.goodId);
        _stock->myHtmlText(row ? substitute(getString("purchase_txt1"), {row->groupLimit - goods.buyNum}) : "0");
        // What is left stands before the maximum: 2 bought of 5 reads "3 / 5".
        _ownLimit->mytext(row ? substitute("{0} / {1}", {row->selfNumMax - goods.ownBuyNum, row->selfNumMax}) : "0/0");
        // The last step's count is the full length of the bar. If it is 0 or the row is missing,
        // the bar shows 0 of 100, which keeps its total above zero.
        const int last = row ? row->groupNumList.back().groupNum : 0;
        if (last > 0)
            _bar->update(goods.buyNum, last);
        else
            _bar->update(0, 100);
        for (size_t i = 0; i < _prices.size(); ++i) {
            // The row's list must reach as far as the four columns, as it is read by the same
            // index.
            if (row) _counts[i]->mytext(substitute("{0}次", {row->groupNumList[i].groupNum}));
            _prices[i]->mytext(row ? std::to_string(row->groupNumList[i].prizeNow) : "");
        }
    }
    void end() {
        _time->clear();
        // The timer may run out after the window has gone, hence the test.
        if (isOpened) closePanel();
    }

    TabGroup<GroupBuyItem> _cells;
    Ref<TimerLabel> _time;
    Ref<Image> _cart;
    Ref<GameTextField> _gold, _stock, _ownLimit;
    std::array<Ref<GameTextField>, 4> _counts, _prices;
    Ref<Bar> _bar;
    Ref<Button> _claim;
};
const PanelEntry<GroupBuyNewPanel> entry{"groupBuyNewPanel"};
const ReplyTo<&GroupBuyNewPanel::update> onState;
const ReplyTo<&GroupBuyNewPanel::bought> onBought;
const ReplyTo<&GroupBuyNewPanel::claimed> onClaimed;

}  // namespace
