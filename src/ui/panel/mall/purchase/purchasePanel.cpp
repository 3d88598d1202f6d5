/*
 * Shows goods that a whole server buys together, in a paged grid, and lets the player buy, look
 * into the cart and collect. One state message fills the clock, the gold, the cells and the cart's
 * tip together. A cell hands its purchase on to LinkManager, while collecting sends a message from
 * here. After a purchase the whole state is asked for again; after a collection the panel empties
 * cart and gold by itself.
 */
#include "data/discount.h"
#include "manager/link/platform.h"
#include "manager/link/shops.h"
#include "net/message/groupPurchase.h"
#include "ui/kit/dropInPanel.h"
#include "ui/kit/openOnReply.h"
#include "ui/kit/pagedCells.h"
#include "ui/kit/window.h"
#include "ui/panel/common/prizeItem.h"
#include "util/bagItem.h"

namespace {

class PurchaseItem final : public View {
public:
    PurchaseItem() {
        inset({0, 0, 305, 110});
        _goods = put(make<PrizeItem>(), {10, 6});
        _terms = text({.at = {100, 8}, .width = 205, .size = 11, .leading = 2});
        _buy = button({.at = {215, 76}, .label = "Mua"}, [this] { LinkManager::toPurchaseCount(_entry, _most); });
    }
    void update(const GroupGoods& entry) {
        const auto* const row = purchaseData().find(entry.codeId);
        // A code without a row in the table empties the cell and turns its button off, so nothing
        // unknown can be bought.
        if (!row) return clear();
        _entry = entry;
        // What can still be bought is the smaller of the player's rest and the server's rest. With
        // limits of 5 and 100, 2 bought by him and 99 by all, min(3, 1) gives 1. At zero or below
        // the button goes off.
        _most = std::min(row->selfNumMax - entry.own, row->totalNumMax - entry.all);
        _goods->update(*row);
        const std::string full = substitute("{0} Vàng", {row->prizeOld}),
                          lower = substitute("{0} Vàng", {row->prizeNow});
        // With a minimum of 50, a count of 49 still highlights the full price and adds the
        // threshold to the lower one; at 50 the lower price is highlighted and the threshold
        // disappears.
        const bool isLower = entry.all >= row->totalNumMin;  // what he pays now is golden
        _terms->myHtmlText(
            labelValueHtml("Giá gốc: ", isLower ? full : Ink::gold(full)) + "<br>" +
            labelValueHtml("Giá mua chung: ",
                           isLower ? Ink::gold(lower) : lower + substitute(" (từ {0} lượt)", {row->totalNumMin})) +
            "<br>" + labelValueHtml("Toàn máy chủ: ", substitute("{0}/{1}", {entry.all, row->totalNumMax})) + "<br>" +
            labelValueHtml("Đã mua: ", substitute("{0}/{1}", {entry.own, row->selfNumMax})));
        _buy->enable(_most > 0);
    }
    void clear() {
        _goods->clear();
        _terms->mytext("");
        _buy->enable(false);
    }

private:
    // Read by the buy button when it is clicked, together with _most, so a cell that is filled
    // again buys what it shows at that moment.
    GroupGoods _entry;
    int _most = 0;
    Ref<PrizeItem> _goods;
    Ref<GameTextField> _terms;
    Ref<Button> _buy;
};

// Takes the cart by value, so that sorting it by code leaves the message as it came.
std::string cartTip(std::vector<GC_GroupBuyLoadGoodsMessage::InCart> cart) {
    std::ranges::sort(cart, {}, &GC_GroupBuyLoadGoodsMessage::InCart::codeId);
    std::vector<std::string> lines;
    // Entries without a positive count or a known code get no line. The number shown is in pieces:
    // 3 purchases of a row with 10 pieces read "* 30". The count is widened to 64 bits before the
    // multiplication, so a large product does not overflow.
    for (const auto& [codeId, count] : cart)
        if (const auto* const row = count > 0 ? purchaseData().find(codeId) : nullptr)
            lines.push_back(EquipUtil::getBagItemVo(*row).name + " * " + std::to_string(int64_t{count} * row->itemNum));
    return StringUtil::join(lines, "<br>");
}

// All players of a server buy together, and collect later what they have bought.
class PurchasePanel final : public DropInPanel {
public:
    PurchasePanel() : DropInPanel({.panelId = 208, .isPopType = true, .frame = FrameStyle::gift}) {}

    void update(const GC_GroupBuyLoadGoodsMessage& state) {
        const std::string& time = state.time;
        // The first four characters are split into pairs, so "0930" reads 09:30. A shorter string
        // shows nothing, which also keeps substr within its range.
        _time->mytext(time.size() < 4 ? "" : time.substr(0, 2) + ":" + time.substr(2, 2));
        _gold->mytext(std::to_string(state.gold));
        _goods->show(state.goods);
        tooltip(*_cart, cartTip(state.cart));
        // Gold alone is enough to collect, and so is a single cart entry with a count.
        allowCollecting(state.gold > 0 ||
                        std::ranges::any_of(state.cart, [](const auto& one) { return one.count != 0; }));
    }
    // The reply itself is not read. Fresh state brings the counts, the cart and the gold back in
    // step through update.
    void bought(const GC_GroupBuyDoingMessage&) {
        AutoTip::addItem("Đã mua, hàng chờ trong giỏ.");
        anew([] { send(CG_GroupBuyLoadGoodsMessage{}); });
    }
    void getPrizeSuccess(const GC_GroupBuyReceiveMessage&) {
        AutoTip::claimed();
        tooltip(*_cart, "");
        _gold->mytext("0");
        allowCollecting(false);
    }

    // Emptied cells have their buttons off, so old goods cannot be bought before the next update
    // fills them.
    void clear() override {
        for (const auto& cell : _goods->cells) cell->clear();
    }

private:
    void initChildUI() override {
        for (const double left : {170, 500}) picture("panel_chain", {left, -45});
        picture("purcharse_bg", {6, 6}, {669, 513});
        centreAcross(*picture("purcharse_title", {0, -45}));
        addChild(_closeButton);
        const auto clock = picture("purcharse_timePro", {240, 35});
        _time = text({.at = {clock->bounds().right(), 33}, .size = 18, .bold = true});
        ruleButton({{540, 20}, "dailySign_yBtn", "button_smallYellow", RuleLook::guildWar}, "purcharse");
        // Six goods to a page. The steps leave gaps of 25 across and 5 down between cells of 305
        // by 110.
        _goods = put(make<PagedCells<PurchaseItem>>(CellGrid{.columns = 2, .rows = 3, .step = {330, 115}}), {23, 85});

        button({{40, 460}, "purcharse_charge", ButtonUtil::BigActBtn, 1}, LinkManager::toVirtual);
        _cart = put(make<View>(), {250, 470});
        _cart->picture("purcharse_shoppingCar");
        picture("purcharse_gold", {390, 470});
        _gold = text({.at = {420, 473}, .size = 18, .bold = true});
        _collect = button({{535, 460}, "activity_btnGetWord", ButtonUtil::SmallActBtn},
                          [] { send(CG_GroupBuyReceiveMessage{}); });
    }
    void allowCollecting(bool on) {
        _collect->enable(on);
        // The tip gives the reason only while the button is off, so the two must change together.
        tooltip(*_collect, on ? "" : getString("purchase_txt2"));
    }

    Ref<PagedCells<PurchaseItem>> _goods;
    Ref<GameTextField> _time, _gold;
    Ref<View> _cart;
    Ref<Button> _collect;
};
const PanelEntry<PurchasePanel> entry{"purchasePanel"};
const OpenOnReply<&PurchasePanel::update> onState;
const ReplyTo<&PurchasePanel::bought> onBought;
const ReplyTo<&PurchasePanel::getPrizeSuccess> onCollected;

}  // namespace
