#include "base/launch.h"
#include "data/guild.h"
#include "manager/link/guild.h"
#include "net/message/unionRed.h"
#include "ui/kit/pagedCells.h"
#include "ui/kit/window.h"
#include "ui/panel/mall/storeItem.h"
#include "ui/panel/union/unionLook.h"
#include "ui/panel/union/unionRedModule/redBadge.h"

namespace {

// The way to sending, buying and grabbing red packets.
class UnionRedPanel final : public BasePanel {
public:
    UnionRedPanel()
        : BasePanel(UnionLook::window(
              {.panelId = 412, .size = {480, 280}, .picture = "unionPanel_bg3", .title = "unionRed_title"})) {}

    void isHasUnionRed(const GC_Alliance_HasRedGiftMessage& list) {
        _badge->show(size_t(std::ranges::count(list.dataProvider, 0, &GC_Alliance_HasRedGiftMessage::Packet::state)));
        _grab->enable(!list.dataProvider.empty());
    }

private:
    void initChildUI() override {
        const auto way = [this](double x, std::string_view sign, std::string_view word, Call go) {
            inset({x, 50, 140, 206});
            picture(sign, {x + 15, 70}, {110, 110});
            return button({.at = {x + 20, 208}, .word = word, .background = UnionLook::WIDE}, std::move(go));
        };
        way(22, "redPacket_giftIcon", "unionRed_redsendWord", LinkManager::toUnionChooseRedPanel);
        way(170, "redPacket_shopIcon", "unionRed_redShopBtnWord", LinkManager::toUnionGetRedShopPanel);
        _grab = way(318, "unionRed_goldIcon", "unionRed_redgetWord", LinkManager::toUnionGetRedPanel);
        _badge = put(make<RedBadge>(), {_grab->x + _grab->width() - 12, _grab->y - 12});
    }
    Ref<Button> _grab;
    Ref<RedBadge> _badge;
};
const PanelEntry<UnionRedPanel> entry{"unionRedPanel"};
const ReplyTo<&UnionRedPanel::isHasUnionRed> onPackets;

void sent(const GC_Alliance_SendRedMessage&) {
    AutoTip::addItem("Đã phát lì xì");
    send(CG_Alliance_HasRedGiftMessage{});
}
const OnReply<&sent> onSent;

void recovered(const GC_Alliance_recoverMessage&) {
    AutoTip::addItem("Đã thu hồi số vàng còn lại");
    send(CG_Alliance_HasRedGiftMessage{});
}
const OnReply<&recovered> onRecovered;

class UnionRedShopPanel final : public BasePanel, public Shows<> {
public:
    UnionRedShopPanel()
        : BasePanel(UnionLook::popUp(
              {.panelId = 301, .size = {618, 460}, .picture = "unionPanel_bg3", .title = "unionRedShop_title"})) {}

    void show() override {
        std::vector<ShopTemplateData> goods;
        for (const auto& kind : redGiftData())
            if (const auto* const article = shopData().find(kind.shopId)) goods.push_back(*article);
        _goods->show(goods);
    }

private:
    void initChildUI() override {
        _goods = put(make<PagedCells<StoreItem>>(CellGrid{.columns = 4,
                                                          .rows = 2,
                                                          .step = {142, 180},
                                                          .pager = Point{222, 366},
                                                          .pagerLook = UnionLook::PAGER},
                                                 [] { return createStoreItem(Launch.platform); }),
                     {28, 48});
    }
    Ref<PagedCells<StoreItem>> _goods;
};
const PanelEntry<UnionRedShopPanel> shopEntry{"unionRedShopPanel"};

}  // namespace
