/*
 * Lists the discounted articles of the day, with the period of the sale and a countdown. Each info
 * reply fills the rows, and a row's button asks for confirmation before it sends the purchase. The
 * answer to a purchase shows the reward and requests the info again, as does the end of the
 * countdown, so the counts on view come from the server and are not reckoned here.
 */
#include "base/clock.h"
#include "data/shop.h"
#include "globals/userData.h"
#include "net/message/vip.h"
#include "runtime/graphics.h"
#include "ui/common/rewards.h"
#include "ui/component/timerLabel.h"
#include "ui/kit/ask.h"
#include "ui/kit/digitSlot.h"
#include "ui/kit/pagedCells.h"
#include "ui/kit/window.h"
#include "ui/panel/common/prizeItem.h"
#include "util/bagItem.h"

namespace {

std::string moment(Long time) {
    const LocalTime at = localTime(time.value());
    const auto two = [](int number) { return StringUtil::formatNumToString(number, 2); };
    // The year is written as it is; the other parts go through two for a width of two digits.
    return substitute("{0}年{1}月{2}日{3}:{4}", {at.year, two(at.month), two(at.day), two(at.hour), two(at.minute)});
}

class OfferRow final : public View {
public:
    OfferRow() {
        inset({0, 0, 500, 115});
        _goods = put(make<PrizeItem>(), {20, 10});
        _goods->setIconScale(0.6);
        picture("VipGift_discount", {-6, -4});
        _normal = addPrice("Giá gốc:", "VipGiftNum2", 24);
        _sale = addPrice("Giá VIP:", "VipGiftNum", 66);
        // Starts 3 to the left of the price; update draws it 6 wider than the digits, so it juts
        // out by 3 at both ends.
        _crossing = put(make<Shape>(), {_normal->x - 3, _normal->y + 9});
        _left = text({.at = {350, 24}, .width = 130, .align = "center"});
        _lacking = text({.at = {350, 86}, .width = 130, .color = Ink::lacking, .align = "center"});
        _buy = button({.at = {373, 58}, .label = "Mua"}, [this] {
            // Question and shop id are read at the click, so they belong to the offer that update
            // showed last. The message carries the id and no price.
            confirmThen({lifeAround(*this), _question}, *_question, CG_Vgift_BuyMessage{.shopId = _shopId});
        });
    }

    void update(const GC_Vgift_InfoMessage::Offer& offer) {
        const auto* const article = shopData().find(offer.shopId);
        // An offer whose article is not in the table leaves a blank row with its button disabled,
        // so the shop id of an earlier offer cannot be bought through it.
        if (!article) return clear();
        // The cast cuts off the fraction: a cost of 255 shows as 25. The question and the sale
        // price both use this number, so they agree.
        const int tenth = static_cast<int>(article->cost * 0.1);
        const auto item = EquipUtil::getBagItemVo(*article);
        _shopId = offer.shopId;
        _question = substitute("您将花费{0}金币购买超值1折{1}，是否确定购买？<br>适度娱乐理性消费", {tenth, item.name});
        _goods->update(item);
        _normal->show(article->cost);
        _sale->show(tenth);
        // The old bar has to go before the new one is drawn, or a longer one would show behind it.
        // The width is read after the price is set, since it depends on the digits.
        _crossing->graphics().clear();
        _crossing->graphics().beginFill(Ink::lacking);
        _crossing->graphics().rect({0, 0, _normal->width() + 6, 2});
        _left->mytext("可购数量：" + std::to_string(offer.times));
        // Buying takes both a high enough level and purchases left; the line about the missing
        // level appears for the first reason alone.
        const bool isVip = static_cast<int>(UserData.vipLv()) >= article->vipLv;
        _lacking->mytext(isVip ? "" : substitute("Cần VIP {0}", {article->vipLv}));
        _buy->enable(isVip && offer.times > 0);
    }
    void clear() {
        _goods->clear();
        _normal->removeChildren();
        _sale->removeChildren();
        _crossing->graphics().clear();
        _left->mytext("");
        _lacking->mytext("");
        _buy->enable(false);
    }

private:
    Ref<DigitSlot> addPrice(std::string_view label, std::string_view style, double top) {
        text({.at = {130, top}, .color = Ink::label})->mytext(label);
        picture("common_smallGoldIcon", {195, top});
        return put(make<DigitSlot>(style), {225, top});
    }

    int _shopId = 0;
    Quoted<std::string> _question;
    Ref<PrizeItem> _goods;
    Ref<DigitSlot> _normal, _sale;
    Ref<Shape> _crossing;
    Ref<GameTextField> _left, _lacking;
    Ref<Button> _buy;
};

// Two articles a day at a tenth of their price.
class VipGiftPanel final : public BasePanel {
public:
    VipGiftPanel()
        : BasePanel(
              {.panelId = 392, .isMask = true, .size = {560, 410}, .picture = "VipGift_bg", .title = "VipGift_title"}) {
    }

    void updateInfo(const GC_Vgift_InfoMessage& today) {
        _offers->show(today.offers);
        _period->mytext("活动时间：" + periodText(today.start, today.end, "-", moment));
        // One second is added, so 60 runs as 61 and the new request goes out just after the time
        // given. Capping at INT32_MAX - 1 first keeps the addition from overflowing.
        _time->countDown(std::min(today.seconds, INT32_MAX - 1) + 1, [] { send(CG_Vgift_InfoMessage{}); });
    }
    void bought(const GC_Vgift_BuyMessage&, const CG_Vgift_BuyMessage& asked) {
        // The reply's own contents are not used: the article comes from the request it answers. An
        // article not in the table shows no reward, but the info is still requested.
        if (const auto* const article = shopData().find(asked.shopId)) showRewards({*article});
        send(CG_Vgift_InfoMessage{});
    }

    void clear() override {
        for (const auto& row : _offers->cells) row->clear();
        _time->clear();
    }

private:
    void initChildUI() override {
        ruleButton({.at = {490, 44}, .window = RuleLook::guildWar}, "VipGift");
        // Rows are 115 high and step by 125, which leaves a gap of 10.
        _offers = put(make<PagedCells<OfferRow>>(CellGrid{.rows = 2, .step = {0, 125}}), {30, 88});
        _period = text({.at = {30, 50}, .width = 450, .color = Ink::gold});
        _time = put(make<TimerLabel>("今日特惠包剩余抢购时间："), {160, 352});
    }

    Ref<PagedCells<OfferRow>> _offers;
    Ref<GameTextField> _period;
    Ref<TimerLabel> _time;
};
constexpr int VIP_GIFT = 319;
const PanelEntry<VipGiftPanel> entry{"vipGiftPanel", VIP_GIFT};
const ReplyTo<&VipGiftPanel::updateInfo> onOffers;
const ReplyTo<&VipGiftPanel::bought> onBought;

}  // namespace
