/*
 * Sells the rows of budokaiExchangeData() for the points the player holds. The balance comes in
 * with show(); buying a row sends its id, and the reply carries the points left, with which
 * exchanged() runs show() again so that shop and balance agree.
 */
#include "data/budokai.h"
#include "net/message/budokai.h"
#include "ui/kit/window.h"
#include "ui/panel/common/tokenShop.h"

namespace {

class BudokaiExchangePanel final : public BasePanel, public Shows<int> {
public:
    BudokaiExchangePanel()
        : BasePanel({.panelId = 446,
                     .isMask = true,
                     .isPopType = true,
                     .size = {675, 484},
                     .title = "Budokai_exchangeTitle"}) {}

    void show(int points) override {
        const Token token{"exchange_item", "<font color='#FFD800'>武道点</font>", points};
        _shop->show(budokaiExchangeData(), token);
        _shop->showHeld(token, substitute("武道点：{0}", {points}));
    }
    void exchanged(const GC_WUDAO_EXCHANGEMessage& left) {
        AutoTip::claimed();
        // The reply holds the new balance, not the price, so it replaces the old one whole.
        show(left.points);
    }
    void clear() override { _shop->firstPage(); }

private:
    void initChildUI() override {
        _shop =
            put(make<TokenShop>([](const ExchangeTempData& row) { send(CG_WUDAO_EXCHANGEMessage{row.id}); }), {28, 48});
    }
    Ref<TokenShop> _shop;
};
const PanelEntry<BudokaiExchangePanel> entry{"budokaiExchangePanel"};
const ReplyTo<&BudokaiExchangePanel::exchanged> onExchanged;

}  // namespace
