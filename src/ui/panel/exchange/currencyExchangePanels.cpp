/*
 * Trades currency for items in two panels: gold for gift boxes, one for one, and silver for cards
 * at a fixed price. Both read the purse from UserData, keep the count within what it can pay for
 * and switch their button off when that is nothing. The gold panel starts from all the gold and
 * asks before it sends; the silver panel starts from one card and sends at once. After a success
 * each sets its count anew from the purse.
 */
#include "com/zolt/resource/resourcePath.h"
#include "data/gift.h"
#include "globals/userData.h"
#include "net/message/currencyExchange.h"
#include "ui/component/inputTxt.h"
#include "ui/kit/ask.h"
#include "ui/kit/countField.h"
#include "ui/kit/window.h"
#include "ui/panel/common/giftItem.h"

namespace {

// A gift box for each piece of gold.
class GodExchangeGiftPanel final : public BasePanel, public Shows<> {
public:
    GodExchangeGiftPanel()
        : BasePanel({.panelId = 59, .isMask = true, .frame = FrameStyle::small, .title = "propBuy_exchangeTitle"}) {}

    void show() override { showGold(); }
    void countAnew() override {  // never more than he has chosen
        limitCount();
        _exchange->enable(gold() > 0);
    }
    void exchangeSuccess() {
        AutoTip::claimed();
        showGold();
    }

private:
    // The purse is unsigned and may hold more than an int can. Such a sum is cut to INT32_MAX and
    // does not turn negative.
    static int gold() { return int(std::min<uint32_t>(UserData.gold, INT32_MAX)); }
    void showGold() {
        _count->num(gold());
        _exchange->enable(gold() > 0);
    }
    // The upper limit is applied last, so it wins if the two clash. With 50 gold, 80 becomes 50
    // and 0 becomes 1; with no gold the field shows 0.
    void limitCount() { _count->num(std::min(std::max(1, _count->num()), gold())); }

    void initChildUI() override {
        const auto box = put(make<GiftItem>(), {26, 50});
        box->updateBg("mall_mallItemBg");
        box->setScale(0.8);
        box->setIconPng(GOLD_EXCHANGE_GIFT, GiftItem::gift);
        if (const auto* const gift = gifBoxData().find(GOLD_EXCHANGE_GIFT))
            text({.at = {176, 58}, .width = 170, .height = 32, .color = Ink::gold, .size = 14, .bold = true})
                ->mytext(gift->name);
        picture("mall_goldIcon", {178, 92});
        text({.at = {204, 93}})->mytext("1");
        picture("propBuy_label_2", {174, 132}, {72, 22});
        _count = put(make<InputTxt>(InputLook{.maxChars = 9, .width = 86}, [this] { limitCount(); }), {250, 130});
        _exchange = button({{206, 182}, "propBuy_label_3", "propBuy_btn"}, [this] { exchange(_count->num()); });
    }
    void exchange(int count) {  // asks first: all of his gold stands in the field at each opening
        // count is fixed when the question is asked, so a later change in the field does not alter
        // what is sent.
        confirmThen(shown, substitute("Dùng {0} Vàng để đổi {0} phần quà?", {count}), [this, count] {
            send(CG_Exchange_One_GoldMessage{count}, shown, {.done = [this] { exchangeSuccess(); }});
        });
    }

    Ref<InputTxt> _count;
    Ref<Button> _exchange;
};
const PanelEntry<GodExchangeGiftPanel> goldEntry{"godExchangeGiftPanel"};

// A card for each million of silver.
class SilverChangePanel final : public BasePanel, public Shows<> {
public:
    SilverChangePanel()
        : BasePanel({.panelId = 386,
                     .isMask = true,
                     .isPopType = true,
                     .size = {460, 310},
                     .picture = "silverChange_bg",
                     .title = "silverChange_title"}) {}

    void show() override {
        _card->load(ResourcePath.getPropUrl("giftBox/47"));
        countAnew();
    }
    void countAnew() override {
        // Only whole cards count. The limit is applied to the double before the cast, so a huge
        // sum cannot overflow the int. At a million a card, 3,500,000 silver gives 3.
        const int cards = int(std::min<double>(UserData.silver / SILVER_A_CARD, MOST));
        // If not even one card can be paid for, 1 to 0 would be no range at all, so the full one
        // stands in; the button is off then.
        _count->bounds(1, cards > 0 ? cards : MOST);
        // Once a card can be paid for, silver is shown in whole units of ten thousand: 3,500,000
        // reads as 350. A smaller sum is shown in full.
        _silver->mytext(cards > 0 ? substitute("{0}万", {int64_t(UserData.silver / MYRIAD)})
                                  : Value(UserData.silver).text);
        _convert->enable(cards > 0);
        showCost();
    }
    void clear() override { _count->value(1); }

private:
    static constexpr int MOST = 999, MYRIAD = 10'000;

    void initChildUI() override {
        inset({24, 48, 412, 126});
        _card = put(make<SWFLoader>(), {38, 66});
        picture("silverChange_silverWord", {132, 62}, {110, 22});
        _silver = text({.at = {248, 64}, .color = Ink::gold});
        text({.at = {132, 100}})->mytext("转换");
        text({.at = {264, 100}})->mytext("张100万银两卡");
        _count = put(make<CountField>(CountField::Look{.digits = 3}, [this](int) { showCost(); }), {162, 97});
        _cost = text({.at = {132, 140}});
        _coin = picture("face_smallYuanbao", {0, 138});
        text({.at = {28, 184}, .width = 404, .color = Ink::faint})->myHtmlText(getString("silverPanel_info"));
        _convert = button({{181, 254}, "silverChange_sureWord", "silverChange_btn"}, [this] {
            send(CG_Silver_changeMessage{_count->value()}, shown, {.done = [this] { success(); }});
        });
    }
    void showCost() {
        // At a million a card, two cards cost 2 * 100 = 200 units of ten thousand.
        _cost->mytext(substitute("需要扣除{0}万银两", {_count->value() * (SILVER_A_CARD / MYRIAD)}));
        // The coin stands 4 behind the text, so this needs the width of the new text and must
        // follow mytext.
        _coin->x = _cost->x + _cost->width() + 4;
    }
    void success() {
        AutoTip::claimed();
        // The count goes back to one before countAnew sets the bounds from the silver that is
        // left.
        clear();
        countAnew();
    }

    Ref<SWFLoader> _card;
    Ref<GameTextField> _silver, _cost;
    Ref<Image> _coin;
    Ref<CountField> _count;
    Ref<Button> _convert;
};
const PanelEntry<SilverChangePanel> silverEntry{"silverChangePanel"};

// Their requests hear of them, once the purse has been told too.
const Ignored<GC_Exchange_One_GoldMessage, GC_Silver_changeMessage> exchanged;

}  // namespace
