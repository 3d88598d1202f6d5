/*
 * Shows a discount sale with packs that are paged through one at a time, a column of single goods,
 * and one purchase that covers the goods together. A reply fills a list of offers with fixed
 * places, and the parts of the window read that list by index. An offer names a shop row; cost,
 * discount and contents are looked up in the shop table whenever something is drawn or bought. A
 * purchase first asks for confirmation, then buys the row and closes the window.
 */
#include "data/gift.h"
#include "data/shop.h"
#include "net/message/discountPacks.h"
#include "ui/component/pageButton.h"
#include "ui/kit/ask.h"
#include "ui/kit/buyShopRow.h"
#include "ui/kit/pagedCells.h"
#include "ui/kit/window.h"
#include "ui/panel/common/offerCard.h"
#include "ui/panel/discount/packPrices.h"
#include "util/bagItem.h"
#include "util/constUtil.h"

namespace {

using Offers = GC_Act_Buy_Discount_OpenPanelMessage;
using Offer = Offers::Offer;
// The flags are a named constant because askToBuy closes the window by the same panelId that the
// panel is built with.
constexpr PanelFlags WINDOW{.panelId = 515,
                            .isMask = true,
                            .isPopType = true,
                            .size = {690, 490},
                            .frame = FrameStyle::gift,
                            .title = "discount_title"};

// The shop id is copied into the callback, so the answer does not depend on the offer or the row
// that the question was made from. The window stays open if the question is declined.
void askToBuy(Life& about, const std::string& question, int shopId) {
    confirmThen<AlertNew>(about, question, [shopId] {
        buyShopRow(shopId);
        UIManager::closePanel(WINDOW.panelId);
    });
}
// A row with a giveGift is shown as one gift box of that id; otherwise the row itself describes
// the goods.
Prize goodsOf(const ShopTemplateData& row) {
    return row.giveGift ? Prize{Prize::GIFT_BOX, row.giveGift, 1} : Prize(row);
}
// An offer whose shop id has no row ends here without a question, so a button may stay enabled for
// it without buying anything.
void buy(Life& about, const Offer& offer) {
    const auto* const row = shopData().find(offer.shopId);
    if (!row) return;
    const BagItemVo goods = EquipUtil::getBagItemVo(goodsOf(*row));
    askToBuy(about, substitute("确定花费{0}Q点购买{1}吗？", {row->cost, coloured(goods.trait, goods.name)}), row->id);
}
class DiscountItem final : public View {
public:
    DiscountItem() {
        inset({0, 0, 250, 108});
        _goods = put(make<PrizeItem>(), {8, 6});
        _price = text({.at = {104, 24}, .width = 136, .color = Ink::gold, .size = 14, .align = "center"});
        _buy = button({.at = {139, 56}, .word = "mall_wordBuy"}, [this] { buy(lifeAround(*this), _offer); });
    }
    // The offer is stored before the lookup, and the button's handler reads _offer at the time of
    // the click. A reused cell therefore buys what it shows now, not what it was first filled
    // with.
    void update(const Offer& offer) {
        const auto* const row = shopData().find((_offer = offer).shopId);
        if (row)
            _goods->update(goodsOf(*row));
        else
            _goods->clear();
        _price->mytext(row ? substitute("{0}Q点", {row->cost}) : "");
        _buy->enable(offer.isOpen());
    }

private:
    Offer _offer;
    Ref<PrizeItem> _goods;
    Ref<GameTextField> _price;
    Ref<Button> _buy;
};

class DiscountPanel final : public BasePanel {
public:
    DiscountPanel() : BasePanel(WINDOW) {}

    void update(const Offers& reply) {
        // Resizing to seven places pads a short reply with default offers and cuts a long one, so
        // the fixed indices up to ALL are valid everywhere else.
        _offers = reply.offers;
        _offers.resize(ALL + 1);
        _period->mytext(periodText(reply.start, reply.end, " - "));
        showOffers();
    }
    void clear() override {  // what he has bought is told at each opening
        // The shop ids are kept, so names and prices can still be drawn; what is reset is the
        // state, until the next reply brings it.
        for (Offer& offer : _offers) offer.status = 0;
        showOffers();
    }

private:
    // Index ranges in _offers: 0 to 2 are packs, 3 to 5 single goods, and 6 is the offer for the
    // goods together. PACKS is also the number of pages and ALL the end of the goods.
    static constexpr int PACKS = 3, ALL = 6;  // the packs come first, then the goods, then these all together

    void initChildUI() override {
        _period = text({.at = {28, 48}, .width = 634, .color = Ink::gain, .align = "center"});
        ruleButton({.at = {630, 42}}, "discountRule");
        inset({28, 78, 372, 386});
        clip({"discountEffect", "discountEffect"}, {214, 150})->mouseEnabled = false;
        // This holder stays in place while showPack replaces the clip inside it at each change of
        // page.
        _highlight = put(make<View>(), {214, 150});
        _highlight->mouseEnabled = _highlight->mouseChildren = false;
        (_prizes[0] = put(make<PrizeItem>(), {162, 94}))->scale(1.2);
        _prizes[1] = put(make<PrizeItem>(), {116, 222});
        _prizes[2] = put(make<PrizeItem>(), {226, 222});
        _badge = picture("", {300, 92});
        _full = text({.at = {136, 340}, .width = 70, .color = Ink::off, .size = 14});
        _price = text({.at = {296, 340}, .width = 70, .color = Ink::gold, .size = 14, .bold = true});
        text({.at = {70, 340}, .color = Ink::label, .size = 14})->mytext("Giá gốc:");
        text({.at = {228, 340}, .color = Ink::label, .size = 14})->mytext("Giá bán:");
        strikeThrough(*this, {132, 350}, 50);
        _full->mytext("3000");
        _price->mytext("3000");
        _pager = put(make<PageButton>([this](int page) { showPack(page); },
                                      PageLook{.left = "discount_leftBtn", .right = "discount_rightBtn"}),
                     {155, 376});
        _pager->set(1, PACKS);
        // The pager counts from 1 and _offers from 0, so page 3 buys _offers[2]. The offer is
        // looked up at the click and follows the page being shown.
        _buy = button({.at = {165, 416}, .background = ButtonUtil::BigYellow, .label = "Mua gói này"},
                      [this] { buy(shown, _offers[size_t(_pager->curNum() - 1)]); });
        _goods = put(make<PagedCells<DiscountItem>>(CellGrid{.rows = 3, .step = {0, 113}}), {412, 78});
        _buyAll = button({.at = {440, 428}, .background = ButtonUtil::BigYellow, .label = "Mua tất cả"},
                         [this] { buyAll(); });
        text({.at = {546, 434}, .color = Ink::gold, .size = 13})->mytext("（再打9折）");
        // Until a reply has filled _offers there is nothing to buy, so both buttons start
        // disabled; showOffers and showPack enable them from the state of the offers.
        _buy->enable(false);
        _buyAll->enable(false);
    }
    void showOffers() {
        _goods->show(std::vector(_offers.begin() + PACKS, _offers.begin() + ALL));
        _buyAll->enable(_offers[ALL].isOpen());
        showPack(_pager->refill(PACKS));
    }
    // Takes a page from 1 to PACKS, both from the pager's callback and from showOffers, so a new
    // reply redraws the current pack in the same way as turning a page.
    void showPack(int page) {
        const Offer& offer = _offers[size_t(page - 1)];
        const auto* const row = shopData().find(offer.shopId);
        _buy->enable(offer.isOpen());
        // The old price is worked back from the present one: a cost of 850 at a discount of 85
        // gives 850 / 85 * 100 = 1000. A discount of 0 leaves the cost as it is.
        _full->mytext(row ? PackPrices::beforeDiscount(row->cost, row->discount) : "");
        _price->mytext(row ? std::to_string(row->cost) : "");
        // Dividing by 10.0 rather than 10 keeps the half steps: 85 becomes 8.5 in the picture's
        // name, not 8.
        _badge->show(row ? "discount_discount_" + Value(row->discount / 10.0).text : "");
        // Without a row the contents of gift 0 are asked for, so the three cells are refilled on
        // this path too.
        fillCells(_prizes, giftContents(row ? row->giveGift : 0));
        _highlight->removeChildren();
        _highlight->clip({"discountEffect" + std::to_string(page), "discountEffect"});
    }
    // The sum in the question counts the goods that are still open and have a shop row, with a
    // tenth taken off and the fraction dropped: 100 + 250 + 305 = 655 becomes 5895 / 10 = 589.
    // What is bought is the single row of _offers[ALL], not the goods one by one.
    void buyAll() {
        int64_t sum = 0;
        for (size_t i = PACKS; i < ALL; ++i)
            if (const auto* const row = shopData().find(_offers[i].shopId); row && _offers[i].isOpen())
                sum += row->cost;
        askToBuy(shown, substitute("确定花费{0}Q点购买全部商品吗？", {sum * 9 / 10}), _offers[ALL].shopId);
    }

    std::vector<Offer> _offers{ALL + 1};
    Ref<GameTextField> _period, _full, _price;
    std::array<Ref<PrizeItem>, 3> _prizes;
    Ref<View> _highlight;
    Ref<Image> _badge;
    Ref<PageButton> _pager;
    Ref<PagedCells<DiscountItem>> _goods;
    Ref<Button> _buy, _buyAll;
};
const PanelEntry<DiscountPanel> entry{"discountPanel"};
const ReplyTo<&DiscountPanel::update> onOffers;

}  // namespace
