/*
 * Shows a travelling merchant's goods with the time until he leaves, and puts his figure up or
 * takes it away through NpcManager. Each market message brings the list and the seconds left; at
 * zero, at once or after the countdown, the figure goes and the panel closes. A purchase brings a
 * fresh list without touching the countdown.
 */
#include "data/blackMarket.h"
#include "net/message/smallShops.h"
#include "ui/common/npcManager.h"
#include "ui/common/rewards.h"
#include "ui/component/timerLabel.h"
#include "ui/kit/openOnReply.h"
#include "ui/kit/pagedCells.h"
#include "ui/kit/window.h"
#include "ui/panel/common/offerCard.h"
#include "util/bagItem.h"

namespace {

class BlackMallItem final : public OfferCard {
public:
    BlackMallItem() : OfferCard(190) {
        _price = line(108, Ink::gold);
        _left = line(128);
        _buy = button({.at = {35, 154}, .word = "mall_wordBuy"}, [this] { send(CG_Black_Shop_BuyMessage{_id}); });
    }
    void update(const ShopCount& entry) {
        // The id is kept even when the table has no such row; goods is then null, the price stays
        // empty and the button is off.
        const auto* const goods = blackShopData().find(_id = entry.id);
        fillCell(*_goods, goods);
        _price->mytext(goods
                           ? substitute("{0} {1}", {goods->cost,
                                                    EquipUtil::getBagItemVo({goods->costType, goods->costId, 1}).name})
                           : "");
        _left->mytext(substitute("Còn {0}", {entry.num}));
        _buy->enable(goods && entry.num > 0);
    }

private:
    int _id = 0;
    Ref<GameTextField> _price, _left;
    Ref<Button> _buy;
};

class BlackMallPanel final : public BasePanel {
public:
    BlackMallPanel() : BasePanel({.panelId = 63, .isMask = true, .size = {488, 292}, .title = "blackMall_title"}) {}

    void update(const GC_Black_Shop_InfoMessage& market) {
        // Shared by both ways to the end: the countdown running out, and a message that comes with
        // no seconds left.
        const Call over = [this] {
            NpcManager::openBlackShop(false);
            closePanel();
        };
        _items->show(market.list);
        if (market.seconds > 0)
            _refreshTimer->countDown(market.seconds, over);
        else
            over();
    }
    void buySuccess(const GC_Black_Shop_BuyMessage& market, const CG_Black_Shop_BuyMessage& asked) {
        _items->show(market.list);
        // What was bought is looked up by the id in the request that this reply answers.
        if (const auto* const goods = blackShopData().find(asked.id)) showRewards({*goods});
    }
    void clear() override {
        // Stops the countdown, whose end would otherwise act on a panel already closed.
        _refreshTimer->clear();
        _items->show(std::vector<ShopCount>());
    }

private:
    void initChildUI() override {
        _refreshTimer = put(make<TimerLabel>("Thương nhân rời đi sau: ", TimeForm::days), {140, 46});
        _items = put(make<PagedCells<BlackMallItem>>(CellGrid{.columns = 3, .step = {148, 0}}), {28, 76});
    }
    Ref<TimerLabel> _refreshTimer;
    Ref<PagedCells<BlackMallItem>> _items;
};
const PanelEntry<BlackMallPanel> entry{"blackMallPanel"};
const OpenOnReply<&BlackMallPanel::update> onMarket;
const ReplyTo<&BlackMallPanel::buySuccess> onBought;

void announce(const GC_Black_Shop_openInfoMessage& market) { NpcManager::openBlackShop(market.open != 0); }
const OnReply<&announce> onOpen;

}  // namespace
