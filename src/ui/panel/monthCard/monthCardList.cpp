/*
 * Shows month cards two to a page and keeps its own copy of them. Both new cards and a claimed
 * gift first change that copy and then refill the rows through _fill, which stays on the page in
 * view. A row takes its texts, gift and button from the card it was last given, and its clicks go
 * out through the list's Actions.
 */
#include "ui/panel/monthCard/monthCardList.h"

#include "manager/link/platform.h"
#include "ui/common/autoTip.h"
#include "ui/kit/buyShopRow.h"

class MonthCardList::Row final : public View {
public:
    Row(const Actions& actions, ButtonLock& buying) {
        _line = put(make<ClaimRow>(ClaimRowLook{.size = {570, 116}, .labelWidth = 150}, actions.claim), {});
        _buy = button({.at = {478, 78}}, [this, buy = actions.buy, &buying] {
            if (_shopId)
                buy(_shopId, buying.off());
            else
                LinkManager::toVirtual();
        });
        // The lock is the list's and is shared by its rows, so it must outlive them: the click
        // handler holds it by reference.
        buying.add(*_buy);
    }
    void update(const CardOffer& card) {
        const std::string state = !card.isOwned       ? Ink::off(substitute("Chưa có · {0} ngày", {card.days}))
                                  : card.daysLeft > 0 ? Ink::gain(substitute("Còn {0} ngày", {card.daysLeft}))
                                                      : Ink::gain("Đã kích hoạt");
        const std::string price = card.isOwned || !card.shopId ? "" : "<br>" + shopPriceHtml(card.shopId);
        _line->update({card.id, "<b>" + Ink::gold(card.name) + "</b><br>" + state + price, card.items, card.today});
        // Kept for the click, which comes after this call. With 0 the button leads to buying gold
        // instead.
        _shopId = card.shopId;
        _buy->label(_shopId ? "Mua thẻ" : "Nạp Vàng");
        _buy->visible = !card.isOwned;
    }

private:
    int _shopId = 0;
    Ref<ClaimRow> _line;
    Ref<Button> _buy;
};

MonthCardList::MonthCardList(Actions actions) {
    const CellGrid grid{.rows = 2, .step = {0, 121}, .pager = Point{235, 244}, .pagerOnlyIfNeeded = true};
    const auto rows = put(make<PagedCells<Row>>(grid, [&] { return make<Row>(actions, _buying); }), {});
    _fill = [this, rows = rows.get()](Refill refill) { rows->show(_cards, refill); };
}

void MonthCardList::updata(std::vector<CardOffer> cards) {
    _cards = std::move(cards);
    _fill(Refill::samePage);
}

void MonthCardList::upDateReward(int id) {
    AutoTip::claimed();
    // The copy is changed, not just the row, or the next refill would offer the gift again.
    for (auto& card : _cards)
        if (card.id == id) card.today = ClaimState::TAKEN;
    _fill(Refill::samePage);
}
