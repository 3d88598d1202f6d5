/*
 * Lists what can be exchanged for points, one cell for each row of the shop's table, and sends the
 * exchange requests. Every shop message rebuilds the whole list by joining that table with the
 * player's own counts and points. A successful exchange changes nothing here by itself: the panel
 * asks for the shop again, and the answer redraws balance, limits and buttons together.
 */
#include "net/message/smallShops.h"
#include "ui/kit/countField.h"
#include "ui/kit/pagedCells.h"
#include "ui/kit/window.h"
#include "ui/panel/common/offerCard.h"
#include "ui/panel/pointsShop/pointsOffer.h"

namespace {

class PointsShopItem final : public OfferCard {
public:
    PointsShopItem() : OfferCard(180) {
        _price = line(104, Ink::gold);
        _left = line(123);
        _count = put(make<CountField>(CountField::Look{.buttons = false, .digits = 4}), {10, 149});
        _exchange = button({.at = {62, 146}, .label = "Đổi"}, [this] {
            send(CG_Act_YuanXiao_ExchangeMessage{{_id, _count->value()}}, wholeRun(), {.until = _exchange->off()});
        });
    }
    void update(const PointsOffer& offer) {
        _id = offer.row.id;
        _goods->update(offer.row.exchangeObj);
        _price->mytext(substitute("{0}积分", {offer.row.needScore}));
        // A maxNum of 0 means that the row has no limit, so the line stays empty instead of
        // telling that none are left.
        _left->myHtmlText(offer.row.maxNum ? substitute(getString("exchange_max"), {offer.left()}) : "");
        // The upper bound never falls below the lower one, even when nothing can be taken; the
        // button is disabled then. With 250 points, a price of 100, maxNum 5 and 4 already taken,
        // 2 are affordable but 1 is left, so the range is 1 to 1.
        _count->bounds(1, std::max(1, offer.most()));
        _count->offer(1);
        _exchange->enable(offer.most() > 0);
    }

private:
    int _id = 0;
    Ref<GameTextField> _price, _left;
    Ref<CountField> _count;
    Ref<Button> _exchange;
};

class PointsShopPanel final : public BasePanel {
public:
    PointsShopPanel()
        : BasePanel({.panelId = 530,
                     .isMask = true,
                     .isPopType = true,
                     .size = {626, 500},
                     .frame = FrameStyle::shop,
                     .title = "pointsShop_title"}) {}

    void updata(const GC_Act_YuanXiao_Exchange_OpenPanelMessage& shop) {
        _time->mytext(periodText(shop.start, shop.end, " - "));
        _points->mytext(substitute("剩余积分：{0}", {shop.points}));
        std::vector<PointsOffer> offers;
        for (const auto& row : pointsShopDic()) {
            // The message need not name every row; one that it leaves out counts as exchanged 0
            // times.
            const auto done = std::ranges::find(shop.exchanged, row.id, &ShopCount::id);
            offers.push_back({row, done == shop.exchanged.end() ? 0 : done->num, shop.points});
        }
        _items->show(offers);
    }
    void success(const GC_Act_YuanXiao_ExchangeMessage&) {
        AutoTip::claimed();
        send(CG_Act_YuanXiao_Exchange_OpenPanelMessage{});
    }
    void clear() override {
        _time->mytext("");
        _items->show(std::vector<PointsOffer>());
    }

private:
    void initChildUI() override {
        _time = text({.at = {28, 48}, .width = 570, .color = Ink::gain, .align = "center"});
        ruleButton({.at = {570, 42}}, "pointsShop_rule");
        _items = put(make<PagedCells<PointsShopItem>>(
                         CellGrid{.columns = 4, .rows = 2, .step = {145, 186}, .pager = Point{445, 376}}),
                     {28, 78});
        _points = text({.at = {28, 457}, .color = Ink::gold, .size = 14});
    }
    Ref<GameTextField> _time, _points;
    Ref<PagedCells<PointsShopItem>> _items;
};
const PanelEntry<PointsShopPanel> entry{"pointsShopPanel", 380};
const ReplyTo<&PointsShopPanel::updata> onShop;
const ReplyTo<&PointsShopPanel::success> onExchanged;

}  // namespace
