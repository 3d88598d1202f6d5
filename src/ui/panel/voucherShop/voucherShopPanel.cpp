/*
 * Sells goods for three kinds of voucher, one kind to a tab. Server replies bring the numbers of
 * vouchers held; keep merges them into one map and redraws the open tab. openTab picks the rows
 * paid for with that tab's voucher and hands each card a copy of its row together with the number
 * held. A card therefore learns of a new number through the next openTab, not by itself.
 */
#include "data/voucher.h"
#include "globals/localCacheData.h"
#include "net/message/smallShops.h"
#include "ui/kit/ask.h"
#include "ui/kit/countField.h"
#include "ui/kit/pagedCells.h"
#include "ui/kit/tabGroup.h"
#include "ui/kit/window.h"
#include "ui/panel/common/offerCard.h"
#include "util/bagItem.h"

namespace {

struct VoucherOffer {
    VoucherShopData row;
    // How many the player holds of the voucher that pays for this row, not a stock of the goods;
    // it is the same for all cards of a tab.
    int hasNum = 0;
};

class VoucherShopItem final : public OfferCard {
public:
    VoucherShopItem() : OfferCard(198) {
        _goods->setIconScale(0.8);
        // The cell's own tip is switched off because update attaches one with its own wording.
        _goods->noTips = true;
        _listPrice = line(103, Ink::off);
        strikeThrough(*this, {24, 112}, 88);
        _price = line(120, Ink::gold);
        _count = put(make<CountField>(CountField::Look{}), {22, 141});
        button({.at = {35, 167}, .word = "mall_wordBuy"}, [this] { buy(); });
    }
    void update(const VoucherOffer& offer) {
        _offer = offer;
        _count->countsOf(offer.row.id);
        const BagItemVo item = EquipUtil::getBagItemVo(offer.row);
        // Stores the name for the question in buy and tests it in one step. An empty name marks an
        // unknown item, whose cell, tip and prices are left blank.
        const bool isKnown = !(_name = item.name).empty();
        fillCell(*_goods, isKnown ? &item : nullptr);
        tooltip(*_goods,
                isKnown ? substitute(getString("mall_propTip"), {"#f0bd48", item.name, "#f0bd48", item.des}) : "", 170);
        _listPrice->myHtmlText(isKnown ? substitute(getString("voucherShopshow"), {offer.row.showNum}) : "");
        _price->myHtmlText(isKnown ? substitute(getString("voucherShopcost"), {offer.row.costNum}) : "");
    }

private:
    void buy() const {
        const int count = _count->value();
        if (_offer.hasNum < count) return AutoTip::addItem(getString("search_error2"));
        // The total is multiplied in 64 bits, as 100000 pieces at 30000 make 3000000000, more than
        // a 32-bit int can hold.
        askOnce(lifeAround(*this), LocalCacheData.buyVoucher,
                substitute(getString("voucherHastishi"), {count, _name, count, int64_t{count} * _offer.row.costNum}),
                CG_VOUCHER_BUYMessage{{_offer.row.id, count}});
    }
    VoucherOffer _offer;
    std::string _name;
    Ref<GameTextField> _listPrice, _price;
    Ref<CountField> _count;
};

class VoucherShopPanel final : public BasePanel, public Shows<int> {
public:
    VoucherShopPanel()
        : BasePanel({.panelId = 304,
                     .isMask = true,
                     .size = {626, 556},
                     .frame = FrameStyle::shop,
                     .title = "voucher_title"}) {}

    // There are three tabs, so -1 opens the first and 7 the last.
    void show(int tab) override { _tabs.choose(std::clamp(tab, 0, 2)); }
    void updata(const GC_VOUCHER_PANELMessage& held) { keep(held.list); }
    void bought(const GC_VOUCHER_BUYMessage& held) {
        AutoTip::claimed();
        keep(held.list);
    }

private:
    void initChildUI() override {
        // exchange returns the old x and stores the next one, which puts the tabs at 28, 152 and
        // 276.
        for (double x = 28; const auto name : {"Phiếu đồng", "Phiếu bạc", "Phiếu vàng"})
            _tabs.add(tab({.at = {std::exchange(x, x + 124), 40},
                           .background = "social_tab",
                           .selected = "social_tab_selected",
                           .label = name}));
        // Set once the tabs are added. openTab fills _cells, which is made further down, so no tab
        // may be chosen before this method ends.
        _tabs.chosen = [this](int) { openTab(Refill::firstPage); };
        ruleButton({.at = {570, 42}, .window = RuleLook::guildWar}, "voucher_rule");
        text({.at = {28, 78}, .width = 570, .color = Ink::faint})->myHtmlText(getString("voucherInfo"));
        _cells = put(make<PagedCells<VoucherShopItem>>(
                         CellGrid{.columns = 4, .rows = 2, .step = {145, 203}, .pager = Point{445, 410}}),
                     {28, 102});
        _hasNum = text({.at = {28, 515}, .color = Ink::gold, .size = 13});
    }
    void keep(const std::vector<ShopCount>& held) {
        // Overwrites the codes in the reply and leaves the others as they were, so a reply may
        // list just what has changed. The redraw then asks to stay on the same page, whereas
        // changing the tab goes to the first.
        for (const auto& [code, num] : held) _held[code] = num;
        openTab(Refill::samePage);
    }
    void openTab(Refill refill) {
        // Tabs 0, 1 and 2 give the voucher codes 101, 201 and 301, the same codes that serve as
        // keys in _held.
        const int voucher = 100 * (_tabs.selected() + 1) + 1;
        std::vector<VoucherOffer> offers;
        for (const auto& row : voucherShopData())
            if (row.isOn && voucherOfRow(row.id) == voucher) offers.push_back({row, _held[voucher]});
        if (!offers.empty()) _hasNum->myHtmlText(substitute(getString("voucherHasNum"), {_held[voucher]}));
        _cells->show(offers, refill);
    }

    std::map<int, int> _held;
    TabGroup<> _tabs;
    Ref<PagedCells<VoucherShopItem>> _cells;
    Ref<GameTextField> _hasNum;
};
const PanelEntry<VoucherShopPanel> entry{"voucherShopPanel"};
const ReplyTo<&VoucherShopPanel::updata> onHeld;
const ReplyTo<&VoucherShopPanel::bought> onBought;

}  // namespace
