#include "base/clock.h"
#include "data/vip.h"
#include "globals/userData.h"
#include "manager/link/shops.h"
#include "net/message/shop.h"
#include "net/serviceManager.h"
#include "ui/common/autoTip.h"
#include "ui/component/timerLabel.h"
#include "ui/factory/panelBgFactory.h"
#include "ui/kit/pagedCells.h"
#include "ui/kit/replyTo.h"
#include "ui/kit/shows.h"
#include "ui/panel/mall/storeItem.h"

namespace {

// The day as the table writes it: 2014/07/01, or "//" for none.
std::string dayOf(Long time) {
    const LocalTime now = localTime(time.value());
    return substitute("{0}/{1}/{2}", {now.year, StringUtil::formatNumToString(now.month, 2),
                                      StringUtil::formatNumToString(now.day, 2)});
}

bool isSoldHere(const std::string& platforms) {  // "1|2|8"; none: everywhere
    const std::string here = "|" + std::to_string(Launch.platform) + "|";
    return platforms.empty() || ("|" + platforms + "|").find(here) != std::string::npos;
}

std::vector<ShopTemplateData> goodsOnSale(Long now) {
    const std::string day = dayOf(now), none = "//";
    std::vector<ShopTemplateData> goods;
    for (const auto& article : shopData()) {
        const bool started = article.shelfTime == none || day >= article.shelfTime;
        const bool ended = article.nextFrameTime != none && day >= article.nextFrameTime;
        const bool forPlayer = article.vipLv <= static_cast<int>(UserData.vipLv()) && isSoldHere(article.pf);
        if (article.isOn && started && !ended && forPlayer) goods.push_back(article);
    }
    std::ranges::stable_sort(goods, {}, &ShopTemplateData::sortIndex);
    return goods;
}

class LimitedItem final : public StoreItem {
public:
    LimitedItem() {
        _left = text({.at = {8, 108}, .color = 0xffd800, .size = 11});
        _buy = button({.word = "mall_wordBuy"}, [this] { send(CG_LimitedGoodsBuyMessage{.id = _data.id}); });
        _buy->moveTo({middle(_buy->width()), 133});
    }
    using StoreItem::update;
    void update(const LimitedGoods& goods) {
        if (const auto* const article = shopData().find(goods.id)) update(*article);
        _left->text(substitute("Còn {0}", {goods.left}));
        _buy->enable(goods.left > 0);
    }

private:
    Ref<GameTextField> _left;
    Ref<Button> _buy;
};

// Beside the mall: what is sold for a short time only.
class OffPriceCanvas final : public View {
public:
    OffPriceCanvas() {
        put(PanelBgFactory::createPanelBg(8, 200, 470), {20, 0});
        text({.at = {20, 18}, .width = 200, .color = 0xffd800, .size = 14, .bold = true, .align = "center"})
            ->text("Ưu Đãi Có Hạn");
        _time = put(make<TimerLabel>("Còn lại: ", TimeForm::days), {50, 44});
        _goods = put(make<PagedCells<LimitedItem>>(CellGrid{.rows = 2, .step = {0, 180}, .pager = Point{28, 366}}),
                     {55, 76});
        visible = false;
    }
    void setOffPriceInfo(GC_LimitedGoodsShowMessage offer) {
        if (offer.goods.empty()) return;
        std::ranges::sort(offer.goods, {}, &LimitedGoods::id);
        _list = std::move(offer.goods);
        _goods->show(_list);
        const int64_t seconds = (offer.end.value() - offer.now.value()) / 1000;
        _time->countDown(static_cast<int>(std::clamp<int64_t>(seconds, 0, INT32_MAX)), [this] { clear(); });
        visible = true;
    }
    void sold(const LimitedGoods& goods) {
        for (auto& one : _list)
            if (one.id == goods.id) one.left = goods.left;
        _goods->show(_list, Refill::samePage);
    }
    void clear() {
        _time->clear();
        visible = false;
    }

private:
    std::vector<LimitedGoods> _list;
    Ref<TimerLabel> _time;
    Ref<PagedCells<LimitedItem>> _goods;
};

class MallPanel final : public BasePanel, public Shows<int> {
public:
    MallPanel() : BasePanel({.panelId = 4, .isMask = true, .isPopType = true}) {}

    void show(int goods) override { _openId = goods; }
    void ask() override { send(CG_LimitedGoodsShowMessage{}); }

    void update(const GC_Shop_TimeMessage& sale) {
        const auto goods = goodsOnSale(sale.now);
        showVip();
        _goods->show(goods);
        if (!_openId) return;
        const auto wanted = std::ranges::find(goods, _openId, &ShopTemplateData::id);
        if (wanted != goods.end())
            _goods->reveal(static_cast<size_t>(wanted - goods.begin()));
        else
            AutoTip::addItem(getString("mall_tishi"));
    }
    void setOffPriceInfo(const GC_LimitedGoodsShowMessage& offer) { _limited->setOffPriceInfo(offer); }
    void limitedSold(const GC_LimitedGoodsBuyMessage& goods) { _limited->sold(goods); }

    void clear() override {
        _vip->text("");
        for (const auto& cell : _goods->cells) cell->clear();
        _limited->clear();
        closeCallback({});
        send(CG_Shop_UpItemsMessage{});
    }

private:
    void updateBg() override {
        _bgBox = PanelBgFactory::createPanelBg(8);
        _bgBox->y = 25;
    }

    void initChildUI() override {
        _closeButton->y = 10;
        const auto title = picture("mall_titleLabel", {0, 13});
        title->x = (frameWidth() - title->width()) / 2;
        _goods = put(
            make<PagedCells<StoreItem>>(CellGrid{.columns = 4, .rows = 2, .step = {142, 180}, .pager = Point{237, 365}},
                                        [] { return createStoreItem(Launch.platform); }),
            {30, 100});
        put(PanelBgFactory::createContentBg(1, 225, 350), {610, 100});
        _vip = text({.at = {625, 130}, .width = 195, .color = 0xffd800, .size = 14, .align = "center"});
        button({.at = {665, 400}, .word = "mall_wordVip", .background = ButtonUtil::BigYellow},
               [] { LinkManager::toVip(true); });
        _limited = put(make<OffPriceCanvas>(), {-238, 25.5});
    }

    void showVip() {
        const auto next = static_cast<int>(UserData.vipLv()) + 1;
        const auto* const level = vipData().find(next);
        const std::string points = level ? std::to_string(std::max(level->fen - UserData.vipScore, 0)) : "x";
        _vip->text(substitute("Còn {0} điểm nữa lên VIP {1}", {points, next}));
    }

    int _openId = 0;
    Ref<PagedCells<StoreItem>> _goods;
    Ref<GameTextField> _vip;
    Ref<OffPriceCanvas> _limited;
};
const PanelEntry<MallPanel> entry{"mallPanel"};
const ReplyTo<&MallPanel::update> onGoods;
const ReplyTo<&MallPanel::setOffPriceInfo> onLimited;
const ReplyTo<&MallPanel::limitedSold> onLimitedSold;

}  // namespace
