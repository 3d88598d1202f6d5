/*
 * Sells up to three packs at a discount and lets the player roll the discount, the packs or both
 * again. The server's offer fills the whole panel in update; a refresh sends its operation, asks
 * for the offer again, and leaves two flags that tell the next update what to animate. One lock
 * covers the buy and refresh buttons while such a request runs. Open questions are tied to _offer,
 * which ends when the countdown runs out.
 */
#include "base/clock.h"
#include "data/sale.h"
#include "net/message/heroEvents.h"
#include "ui/common/session.h"
#include "ui/kit/ask.h"
#include "ui/kit/reel.h"
#include "ui/kit/window.h"
#include "ui/panel/common/prizeItem.h"

namespace {

using Offer = GC_Act_Poker_OpenPanelMessage;
using Refresh = CG_Act_Poker_OperationTypeMessage;
constexpr int MOST_PURCHASES = 3, DISCOUNTS = 9;

std::string discountPicture(int index) { return "HeroDiscount_" + std::to_string(index); }

class HeroDiscountItem final : public View {
public:
    HeroDiscountItem(ButtonLock& refreshing, Life& offer) {
        _bg = picture("");
        _prize = put(make<PrizeItem>(), {27, 24});
        _price = text({.at = {0, 136}, .width = 140, .color = Ink::gold, .size = 14, .bold = true, .align = "center"});
        // The price in the question and the pack number in the message are both taken at the
        // click. The question is bound to this cell, the offer and the quoted price.
        _buy = button({.at = {21, 170}, .background = ButtonUtil::BigYellow, .label = "Mua"}, [this, &offer] {
            confirmThen<AlertNew>({lifeAround(*this), offer, _gold},
                                  substitute("Dùng {0} Vàng mua gói quà này?", {*_gold}),
                                  CG_Act_Poker_BuyMessage{_aid});
        });
        refreshing.add(*_buy);
        visible = false;
    }
    void enable(bool on) { _buy->enable(on); }
    // The good comes from the template table, while the pack tells its number and whether it has
    // been bought.
    void update(Life& life, const HeroDiscountTemplateData::Good& good, const Offer::Pack& pack, bool isNew) {
        _aid = pack.aid;
        _gold = good.itemPrize;
        _bg->show("HeroDiscount_itemBg" + std::to_string(good.bgImg));
        _prize->update(good);
        _price->mytext(pack.bought ? "Đã mua" : substitute("{0} Vàng", {*_gold}));
        enable(!pack.bought);
        // Set in both cases, because a cell may still be partly faded from an earlier tween.
        alpha = isNew ? 0 : 1;
        if (isNew) tween(life, *this, 0.5, {.alpha = 1});
    }

private:
    int _aid = 0;
    Quoted<int> _gold;
    Ref<Image> _bg;
    Ref<PrizeItem> _prize;
    Ref<GameTextField> _price;
    Ref<Button> _buy;
};

// Three packs at a discount that can be rolled anew.
class HeroDiscountPanel final : public BasePanel {
public:
    HeroDiscountPanel()
        : BasePanel(
              {.panelId = 488, .isMask = true, .isPopType = true, .size = {680, 400}, .title = "HeroDiscount_title"}) {}

    void update(const Offer& offer) {
        _purchases = offer.purchases;
        // The old countdown goes first, or it could still fire beside the new one. An offer with
        // no time left starts none.
        _countdown.end();
        if (offer.left.value() > 0)
            dueIn(_countdown, offer.left.number(), [this] {
                _offer.end();  // the next one's packs go by the same numbers
                send(CG_Act_Poker_OpenPanelMessage{}, shown, {.until = _refreshing.off()});
            });
        // The third purchase adds one free refresh: with 0 from the server and 3 purchases the
        // count is 1.
        const int free = offer.freeRefreshes + (_purchases == MOST_PURCHASES);
        _isFree = free > 0;
        _refreshAll->enable(true);
        // With all purchases used up, only the refresh that also brings a new discount is left.
        _refreshGoods->enable(_purchases != MOST_PURCHASES);
        _freeCount->mytext("免费刷新次数：" + std::to_string(free));
        _refreshAll->setIcon2(_isFree ? "HeroDiscount_freeRefresh" : "HeroDiscount_txt4");
        _period->mytext(periodText(offer.start, offer.end, " - ", DateForm::seconds));
        _left->mytext(std::to_string(MOST_PURCHASES - _purchases));
        _discount->show(discountPicture(offer.discount));

        const auto* const row = heroDiscountData().find(offer.discount);
        for (size_t i = 0; i < _packs.size(); ++i) {
            // The pack number is an index into the row's items, and 0 stands for no pack. A
            // missing pack, an unknown discount or a number past the end hides the cell; a
            // negative number turns huge in the cast and fails the same test.
            const size_t aid = i < offer.packs.size() ? size_t(offer.packs[i].aid) : 0;
            _packs[i]->visible = row && aid > 0 && aid < row->items.size();
            if (_packs[i]->visible) _packs[i]->update(shown, row->items[aid], offer.packs[i], _bringsPacks);
        }
        showStrip(false);
        // Reading the flag also clears it, so the reel runs once per refresh and not on a plain
        // update. _bringsPacks is cleared only below, after the loop has used it.
        if (std::exchange(_bringsDiscount, false)) roll(offer.discount);
        _bringsPacks = false;
    }
    void bought(const GC_Act_Poker_BuyMessage&) {
        AutoTip::claimed();
        refresh();
    }
    void ask() override { send(CG_Act_Poker_OpenPanelMessage{}); }
    void clear() override { _countdown.end(); }

private:
    void initChildUI() override {
        _period = text({.at = {0, 40}, .width = 680, .color = Ink::gain, .align = "center"});
        inset({24, 76, 170, 220});
        _discount = picture("", {49, 100});
        _strip = put(make<Reel>(ReelLook{.size = {120, 120}}), {49, 100});
        text({.at = {44, 244}, .color = Ink::label, .size = 13})->mytext("Lượt mua còn:");
        _left = text({.at = {148, 241}, .color = Ink::gold, .size = 16, .bold = true});
        for (size_t i = 0; i < _packs.size(); ++i)
            _packs[i] = untilTold(put(make<HeroDiscountItem>(_refreshing, _offer), {210 + double(i) * 152, 76}));
        _refreshAll =
            untilTold(button({.at = {44, 312}, .word = "HeroDiscount_txt4", .background = ButtonUtil::LongYellow},
                             [this] { refreshAll(); }));
        _freeCount = text({.at = {24, 350}, .width = 170, .align = "center"});
        _freeCount->mytext("免费刷新次数：0");
        _refreshGoods = untilTold(
            button({.at = {367, 312}, .word = "HeroDiscount_txt1", .background = ButtonUtil::LongYellow}, [this] {
                askOnce({shown, _offer}, LocalCacheData.heroDiscount_refreshGoods, "请问您确认消耗50金币刷新礼包吗？",
                        [this] { sendRefresh(Refresh::PACKS); });
            }));
        _refreshing.add(*_refreshAll);
        _refreshing.add(*_refreshGoods);
        ruleButton({.at = {612, 34}, .background = "HeroDiscount_rule"}, "heroDiscount_rule");
    }
    void refreshAll() {
        // The kind of refresh is fixed at the click, so what is sent matches the question that was
        // asked.
        const Call refresh = [this, operation = _isFree ? Refresh::ALL_FREE : Refresh::ALL_PAID] {
            sendRefresh(operation);
        };
        // Who pays unasked needs no question for what is free, but not the other way round.
        ConfirmFlag& paid = LocalCacheData.heroDiscount_refresh;
        ConfirmFlag& silenced = _isFree && !paid.value ? _freeSilenced : paid;
        // After one or two purchases the question comes even if silenced, as a new discount gives
        // up the purchases left: with 2 made, it names 1. At 0 or 3 the flag decides.
        if (silenced.value && (_purchases == 1 || _purchases == 2))
            return confirmThen<AlertNew>(
                {shown, _offer, _isFree},
                substitute("当前折扣还可购买{0}次， 请问继续刷新折扣和猛将礼包吗？", {MOST_PURCHASES - _purchases}),
                refresh);
        askOnce({shown, _offer, _isFree}, silenced,
                _isFree ? "请问您确认刷新折扣及猛将礼包吗？" : "请问您确认花费100金币刷新折扣及猛将礼包吗？", refresh);
    }
    void sendRefresh(Refresh::Operation operation) {
        // Joined with |= so that a refresh of the packs alone doesn't cancel a roll still waiting
        // for its offer. Both flags must be set before sending, since the update that follows
        // reads them.
        _bringsDiscount |= operation != Refresh::PACKS;
        _bringsPacks = true;
        Session::sendThenAsk(Refresh{operation}, CG_Act_Poker_OpenPanelMessage{}, _refreshing.off());
    }
    void roll(int discount) {
        // Gives 10 to 19 random pictures, numbered 0 to 8, as long as randomNumber stays below 1.
        // The true discount is added last.
        std::vector<std::string> pictures(10 + size_t(randomNumber() * 10));
        for (auto& one : pictures) one = discountPicture(int(randomNumber() * DISCOUNTS));
        pictures.push_back(discountPicture(discount));
        showStrip(true);
        _strip->roll(shown, pictures, [this] { showStrip(false); });
    }
    // The reel and the still picture share one spot, so exactly one of them is visible.
    void showStrip(bool on) {
        _strip->visible = on;
        _discount->visible = !on;
    }

    int _purchases = 0;
    Quoted<bool> _isFree;
    // Belongs to this panel object, unlike the flag for paid refreshes, which sits in
    // LocalCacheData.
    ConfirmFlag _freeSilenced;
    ButtonLock _refreshing;
    bool _bringsDiscount = false, _bringsPacks = false;  // the refresh under way
    Life _countdown, _offer;
    std::array<Ref<HeroDiscountItem>, 3> _packs;
    Ref<Image> _discount;
    Ref<Reel> _strip;
    Ref<GameTextField> _period, _left, _freeCount;
    Ref<Button> _refreshAll, _refreshGoods;
};
const PanelEntry<HeroDiscountPanel> entry{"heroDiscountPanel"};
const ReplyTo<&HeroDiscountPanel::update> onOffer;
const ReplyTo<&HeroDiscountPanel::bought> onBought;

}  // namespace
