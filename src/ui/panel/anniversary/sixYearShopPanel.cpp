/*
 * Draws a shop whose goods are split into tiers, each opened once the event's amount reaches a
 * threshold. The panel stores each reply whole, joins its goods with the shop table and hands
 * those of the chosen tier to paged cells. Switching tabs works from that stored reply and sends
 * nothing. A purchase goes from a cell through a question to buyShopRow, with the info request
 * passed along and one button lock shared by the cells.
 */
#include "data/shop.h"
#include "net/message/anniversary.h"
#include "ui/kit/ask.h"
#include "ui/kit/buyShopRow.h"
#include "ui/kit/pagedCells.h"
#include "ui/kit/window.h"
#include "ui/panel/common/goodsPicture.h"

namespace {

// Indexed by tier, and the bound is inclusive: an amount of 7000 opens tier 0 and leaves tier 1
// locked. The tabs are built from this array, so a new entry also needs tab pictures for its
// number.
constexpr int TIER_FROM[]{5000, 10000};

struct Offer {
    const ShopTemplateData* row;
    int buynum;
    bool isUnlocked;
};

// In this shop a row's cost is what is paid, with its discount taken off already.
class SixYearShopItem final : public View {
public:
    explicit SixYearShopItem(ButtonLock& buying) {
        inset({0, 0, 280, 96});
        _picture = put(make<GoodsPicture>(), {10, 12});
        _count = text({.at = {10, 68}, .width = 62, .bold = true, .align = "right"});
        _badge = picture("", {2, 2});
        _name = text({.at = {84, 8}, .color = Ink::gold, .size = 13, .bold = true});
        _before = text({.at = {84, 38}, .color = Ink::off});
        picture("sixYearShop_len", {82, 46}, {84, 2});
        _price = text({.at = {84, 62}});
        _limit = text({.at = {186, 32}, .width = 84, .color = Ink::label, .align = "center"});
        _buy = button({.at = {194, 56}, .label = "Mua"}, [this, &buying] {
            // A sold-out offer keeps its button enabled, so the click is answered here with a tip
            // instead of a purchase.
            if (_left <= 0) return AutoTip::addItem(getString("sixYear_buyVitErrorTip"));
            // The id is copied at the click, so refilling this cell while the question is open
            // cannot change what gets bought.
            confirmThen(lifeAround(*this), "适度娱乐理性消费,确认购买？",
                        [&buying, id = _id] { buyShopRow(id, 1, CG_AnnivOdds_GetInfosMessage{}, buying.off()); });
        });
        buying.add(*_buy);
    }
    void update(const Offer& offer) {
        const ShopTemplateData& row = *offer.row;
        // A discount of zero or less means full price: with 100 the badge stays empty and the
        // former price equals the cost.
        const int percent = row.discount > 0 ? row.discount : 100;
        _id = row.id;
        _left = row.limitNum - offer.buynum;
        // Integer division picks the picture: 80 and 85 both give sixYearShop_8.
        _badge->show(percent < 100 ? "sixYearShop_" + std::to_string(percent / 10) : "");
        _picture->show(row);
        _name->mytext(row.name);
        _count->mytext(std::to_string(row.itemNum));
        _limit->mytext("限购:" + std::to_string(_left));
        // Works back from the reduced cost: 80 at 80 percent gives 100. The 100.0 keeps the
        // division fractional until it is rounded.
        _before->mytext(substitute("Giá gốc: {0}", {std::round(row.cost * 100.0 / percent)}));
        _price->mytext(substitute("Giá: {0} Vàng", {row.cost}));
        _buy->enable(offer.isUnlocked);
    }

private:
    int _id = 0, _left = 0;
    Ref<GoodsPicture> _picture;
    Ref<Image> _badge;
    Ref<GameTextField> _name, _count, _before, _price, _limit;
    Ref<Button> _buy;
};

// Two tiers of goods, which open as the player's amount in the event grows.
class SixYearShopPanel final : public BasePanel {
public:
    SixYearShopPanel()
        : BasePanel({.panelId = 547,
                     .isMask = true,
                     .size = {616, 500},
                     .picture = "sixYearShop_bg",
                     .title = "sixYearShop_title",
                     .close = {"sixYearShop_close"}}) {}

    void ask() override { send(CG_AnnivOdds_GetInfosMessage{}); }
    void updata(const GC_AnnivOdds_GetInfosMessage& event) {
        // Stored first, because isUnlocked and showGoods below read it.
        _event = event;
        for (size_t tier = 0; tier < _tabs.size(); ++tier)
            _tabs[tier]->resetBgBitmapData(ButtonPictures::named(tabSkin(tier, isUnlocked(tier))));
        _period->mytext(periodText(event.startTime, event.endTime, "-", DateForm::withoutYear));
        showGoods(Refill::samePage);
    }
    void clear() override {
        _event = {};
        _cells->show(std::vector<Offer>());
        _period->mytext("");
    }

private:
    // Tiers count from 0 and their pictures from 1, so an open tier 0 uses
    // sixYearShop_shopBtn1_default.
    static std::string tabSkin(size_t tier, bool isOpen) {
        return substitute("sixYearShop_shopBtn{0}_{1}", {tier + 1, isOpen ? "default" : "lock"});
    }
    bool isUnlocked(size_t tier) const { return _event.amount >= TIER_FROM[tier]; }

    void initChildUI() override {
        picture("sixYearShop_infoBtm", {24, 42});
        _period = text({.at = {350, 48}, .width = 240, .align = "right"});
        for (uint32_t tier = 0; tier < std::size(TIER_FROM); ++tier)
            _tabs.push_back(
                button({.at = {24 + tier * 128.0, 92}, .background = tabSkin(tier, true), .id = tier}, [this, tier] {
                    _tier = tier;
                    showGoods(Refill::firstPage);
                }));
        _progress =
            text({.at = {350, 98}, .width = 240, .color = Ink::gold, .size = 14, .bold = true, .align = "right"});
        const CellGrid grid{.columns = 2, .rows = 3, .step = {288, 102}, .pager = Point{226, 314}, .leastPages = 0};
        _cells =
            put(make<PagedCells<SixYearShopItem>>(grid, [this] { return make<SixYearShopItem>(_buying); }), {24, 136});
    }

    void showGoods(Refill refill) {
        // The amount is not capped at the threshold: 12000 on the first tab reads 12000/5000.
        _progress->mytext(substitute("{0}/{1}", {_event.amount, TIER_FROM[_tier]}));
        for (size_t tier = 0; tier < _tabs.size(); ++tier) _tabs[tier]->alpha = tier == _tier ? 1 : 0.6;
        std::vector<Offer> offers;
        // Goods missing from the shop table are left out. The steptype counts from 0 like the
        // tabs, and a negative one becomes a huge size_t that matches no tab.
        for (const auto& goods : _event.dataList)
            if (const auto* const row = shopData().find(goods.id); row && size_t(goods.steptype) == _tier)
                offers.push_back({row, goods.buynum, isUnlocked(_tier)});
        _cells->show(std::move(offers), refill);
    }

    GC_AnnivOdds_GetInfosMessage _event;
    size_t _tier = 0;  // of the tab; it outlasts the closing
    std::vector<Ref<Button>> _tabs;
    ButtonLock _buying;  // what is left of each changes with a purchase
    Ref<PagedCells<SixYearShopItem>> _cells;
    Ref<GameTextField> _period, _progress;
};
const PanelEntry<SixYearShopPanel> entry{"sixYearShopPanel"};
const ReplyTo<&SixYearShopPanel::updata> onEvent;

}  // namespace
