/*
 * The mall, with an offer for a limited time beside it. The goods are picked from the shop table
 * by date, VIP level and platform when the server's time arrives, and are then sorted and paged.
 * The limited offer is asked for separately, runs on its own countdown and asks again when that
 * ends. Buying from it updates the stock left and shows what was bought.
 */
#include <ctime>

#include "base/seconds.h"
#include "com/zolt/global/gameParam.h"
#include "data/discount.h"
#include "data/vip.h"
#include "globals/platformParam.h"
#include "globals/userData.h"
#include "manager/link/openings.h"
#include "manager/link/shops.h"
#include "net/message/shop.h"
#include "ui/common/rewards.h"
#include "ui/component/timerLabel.h"
#include "ui/factory/panelBgFactory.h"
#include "ui/kit/pagedCells.h"
#include "ui/kit/window.h"
#include "ui/panel/mall/storeItem.h"
#include "util/bagItem.h"

namespace {

// The day in Vietnam, wherever the player is, as the table writes it: 2014/07/01.
std::string dayOf(Long time) {
    // Adding the offset first lets gmtime_r give the local day without regard to the device's
    // zone. 1404151200000 is 18:00 UTC on 30 June 2014, and with seven hours more it becomes
    // 2014/07/01.
    constexpr std::time_t AHEAD = 7 * 3600;
    const std::time_t seconds = time.value() / 1000 + AHEAD;
    std::tm day{};
    gmtime_r(&seconds, &day);
    return substitute("{0}/{1}/{2}", {day.tm_year + 1900, StringUtil::formatNumToString(day.tm_mon + 1, 2),
                                      StringUtil::formatNumToString(day.tm_mday, 2)});
}

bool isSoldHere(const std::string& platforms) {  // "1|2|8", or codes as "qzone"; none: everywhere
    // Bars on both sides make it match whole entries: platform 8 is not found in "1|2|18", since
    // "|8|" does not occur in "|1|2|18|".
    const auto names = [all = "|" + platforms + "|"](const std::string& one) {
        return all.find("|" + one + "|") != std::string::npos;
    };
    return platforms.empty() || names(std::to_string(Launch.platform)) || names(GameParam.pf);
}

std::vector<ShopTemplateData> goodsOnSale(Long now) {
    // Days are compared as text, which works because year, month and day stand in that order with
    // leading zeros: "2014/07/09" sorts before "2014/07/10". Dates in the table must keep this
    // form.
    const std::string day = dayOf(now), none = "0//";  // or "//", which sorts before it
    std::vector<ShopTemplateData> goods;
    for (const auto& article : shopData()) {
        const bool started = day >= article.shelfTime;
        // The first day counts as on sale, the end day no longer does. An end date not above
        // `none` means the article has no end.
        const bool ended = article.nextFrameTime > none && day >= article.nextFrameTime;
        const bool forPlayer = article.vipLv <= static_cast<int>(UserData.vipLv()) && isSoldHere(article.pf);
        if (article.isOn && started && !ended && forPlayer) goods.push_back(article);
    }
    // Articles with the same sort index keep their order in the table.
    std::ranges::stable_sort(goods, {}, &ShopTemplateData::sortIndex);
    return goods;
}

// What the limited offer sells stands in a table of its own.
std::optional<ShopTemplateData> limitedArticle(int id) {
    // An id without a row gives no article, which the callers have to check. Name, text and
    // picture come from the item itself, the price from this table.
    const auto row = std::ranges::find(offPriceData(), id, &OffPriceTempData::id);
    if (row == offPriceData().end()) return {};
    const Prize sold{row->type, row->itemId, 1};
    const BagItemVo item = EquipUtil::getBagItemVo(sold);
    ShopTemplateData article{sold, id, item.name, item.des, item.imgKey};
    article.cost = row->nowPrice;
    article.discount = row->nowPrice < row->oriPrice ? 0 : 100;  // 0: has the sign, and `cost` is what he pays
    return article;
}

class LimitedItem final : public StoreItem {
public:
    LimitedItem() {
        _left = text({.at = {8, 106}, .color = Ink::gold, .size = 11});
        picture("mall_goldIcon", {58, 103});
        _buy = button({.word = "mall_wordBuy"}, [this] { send(CG_LimitedGoodsBuyMessage{.id = _data.id}); });
        // The button's width is known only after it is made, so it is centred afterwards.
        _buy->moveTo({middle(_buy->width()), 133});
    }
    using StoreItem::update;
    // The stock decides whether the button works. If the table has no row for the id, the cell
    // keeps its former face and buying is disabled.
    void update(const LimitedGoods& goods) {
        const auto article = limitedArticle(goods.id);
        if (article) update(*article);
        _left->mytext(substitute("Còn {0}", {goods.left}));
        _buy->enable(article && goods.left > 0);
    }

private:
    Ref<GameTextField> _left;
    Ref<Button> _buy;
};

// Beside the mall: what is sold for a short time only.
class OffPriceCanvas final : public View {
public:
    OffPriceCanvas() {
        constexpr double LEFT = 62, WIDTH = 168;
        put(PanelBgFactory::createPanelBg(FrameStyle::shop, WIDTH, 490), {LEFT, 0});
        text({.at = {LEFT, 18}, .width = WIDTH, .color = Ink::gold, .size = 14, .bold = true, .align = "center"})
            ->mytext("Ưu Đãi Có Hạn");
        _time = put(make<TimerLabel>("Còn lại: ", TimeForm::days), {LEFT + 16, 44});
        _goods = put(make<PagedCells<LimitedItem>>(CellGrid{.rows = 2, .step = {0, 180}, .pager = Point{7, 365}}),
                     {LEFT + 16, 75});
        visible = false;
    }
    // Taken by value because the goods are sorted here and then moved into _list.
    void setOffPriceInfo(GC_LimitedGoodsShowMessage offer) {
        // An empty offer changes nothing, so one already on show runs on.
        if (offer.goods.empty()) return;
        // Both times come from the server, so a wrong clock on the player's device does not alter
        // the countdown.
        const int seconds = wholeSeconds(offer.end.value() - offer.now.value());
        if (seconds <= 0) return clear();
        std::ranges::sort(offer.goods, {}, &LimitedGoods::id);
        _list = std::move(offer.goods);
        _goods->show(_list);
        _time->countDown(seconds, [this] {
            clear();
            send(CG_LimitedGoodsShowMessage{});  // the next offer may have begun
        });
        visible = true;
    }
    // The reply carries the stock that is left, so it replaces the old number instead of being
    // subtracted. The page stays where the player bought.
    void sold(const LimitedGoods& goods) {
        for (auto& one : _list)
            if (one.id == goods.id) one.left = goods.left;
        _goods->show(_list, Refill::samePage);
    }
    // Stops the countdown and hides the offer; the list remains until the next offer replaces it.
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
    MallPanel()
        : BasePanel({.panelId = 4,
                     .isMask = true,
                     .isPopType = true,
                     .size = {618, 490},
                     .frame = FrameStyle::shop,
                     .title = "mall_titleLabel"}) {}

    void open(bool centred) override {
        BasePanel::open(centred);
        y += 25;  // clear of the score bar
    }
    // The id of an article to turn to once the goods have arrived; 0 means none is wanted.
    void show(int goods) override { _openId = goods; }
    void ask() override { send(CG_LimitedGoodsShowMessage{}); }

    void update(const GC_Shop_TimeMessage& sale) {
        const auto goods = goodsOnSale(sale.now);
        showVip();
        _goods->show(goods);
        if (!_openId) return;
        // Searched in the same filtered and sorted list that was just shown, so the position found
        // is also the one in the cells. An article that is not on sale now gives a message
        // instead.
        const auto wanted = std::ranges::find(goods, _openId, &ShopTemplateData::id);
        if (wanted != goods.end())
            _goods->reveal(static_cast<size_t>(wanted - goods.begin()));
        else
            AutoTip::addItem(getString("mall_tishi"));
    }
    void setOffPriceInfo(const GC_LimitedGoodsShowMessage& offer) { _limited->setOffPriceInfo(offer); }
    void limitedSold(const GC_LimitedGoodsBuyMessage& goods) {
        _limited->sold(goods);
        // The article stands for one piece, so one piece is shown as the reward.
        if (const auto article = limitedArticle(goods.id)) showRewards({*article});
    }

    void clear() override {
        _vip->mytext("");
        for (const auto& cell : _goods->cells) cell->clear();
        _limited->clear();
        closeCallback({});
        send(CG_Shop_UpItemsMessage{});
    }

private:
    void closeHandler() override {
        BasePanel::closeHandler();
        askForWindows();  // one that lies beneath may have lacked what he has bought
    }

    void initChildUI() override {
        constexpr Point CELLS{30, 75};
        // The pager's place is reckoned from the panel, while the grid counts from its own corner,
        // hence CELLS is subtracted below: {453, 440} becomes {423, 365}.
        const double pager = Launch.platform == PlatformParam.QQ_YELLOW ? (frameWidth() - 120) / 2 : 453;
        _goods = put(
            make<PagedCells<StoreItem>>(
                CellGrid{.columns = 4, .rows = 2, .step = {142, 180}, .pager = Point{pager - CELLS.x, 440 - CELLS.y}},
                [] { return createStoreItem(Launch.platform); }),
            CELLS);
        _vip = text({.at = {CELLS.x, 44}, .color = Ink::gold, .size = 13});
        button({.at = {522, 37}, .word = "mall_wordVip"}, [] { LinkManager::toVip(true); });
        // Left of the panel: the canvas begins its background at 62, so it runs from -176 to -8
        // and leaves a gap of 8.
        _limited = put(make<OffPriceCanvas>(), {-238, 0});
    }

    void showVip() {
        const auto own = static_cast<int>(UserData.vipLv());
        // At the highest level there is no next row and the other text is shown. A score of 420
        // towards 500 leaves 80 points; a score already past the mark shows 0, not a negative
        // number.
        const auto* const next = vipData().find(own + 1);
        _vip->mytext(
            next ? substitute("Còn {0} điểm nữa lên VIP {1}", {std::max(next->fen - UserData.vipScore, 0), next->vipLv})
                 : substitute("Đã đạt VIP {0}, cấp cao nhất", {own}));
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
