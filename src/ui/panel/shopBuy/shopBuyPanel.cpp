/*
 * Sells a daily pack and tracks the days on which it was bought, with a large prize beside them.
 * One state message drives the whole window: update stores the shop row for the buy button, fills
 * the cells and sets the stamps. A claim is only sent from here; its reply asks for the state
 * anew, and that redraws the prize. A purchase hands the same request to buyShopRow and closes the
 * window.
 */
#include "data/gift.h"
#include "data/shop.h"
#include "net/message/discountPacks.h"
#include "net/message/shop.h"
#include "ui/kit/buyShopRow.h"
#include "ui/kit/pagedCells.h"
#include "ui/kit/window.h"
#include "ui/panel/common/prizeItem.h"
#include "util/bagItem.h"
#include "util/colorUtil.h"

namespace {

using State = GC_SHOPBUY_OPENPANELMessage;

class ShopBuyPanel final : public BasePanel {
public:
    ShopBuyPanel()
        : BasePanel({.panelId = 409, .size = {690, 543}, .frame = FrameStyle::gift, .title = "shopBuy_title"}) {}

    void update(const State& state) {
        constexpr int64_t DAY = 86'400'000;
        // Milliseconds are cut down to whole days: two and a half days read as 2, and less than
        // one day reads as 0.
        _time->myHtmlText(labelValueHtml("Thời gian còn lại: ", std::to_string(state.timeLeft.value() / DAY) + "天"));
        // Stores the id and looks it up in one step; the buy button uses the stored one.
        const auto* const pack = shopData().find(_shopID = state.shopId);
        _buy->enable(state.buyState != State::DONE);
        // Without a row the pack, its price and its contents stay as they were.
        if (pack) {
            _pack->update(Prize{pack->itemType, pack->itemId, 1});
            _price->myHtmlText(labelValueHtml("Giá (vàng): ", pack->due()));
            setRewards(pack->itemId);
        }
        _reward->update(Prize{Prize::GIFT_BOX, state.giftId, 1});
        // The label's visibility doubles as the flag for a prize that can be claimed: the hand
        // cursor, the greying below and the click on the cell go by it.
        _reward->handCursor = _canReceive->visible = state.rewardState == State::READY;
        ColorUtil::greyUnless(_canReceive->visible, *_reward);
        // A day missing from the message counts as not done.
        for (size_t day = 0; day < _stamps.size(); ++day)
            _stamps[day]->visible = day < state.days.size() && state.days[day] == State::DONE;
    }
    void claimed(const GC_Act_RechargeSuperGift_AwardMessage&) {
        AutoTip::claimed();
        send(CG_SHOPBUY_OPENPANELMessage{});
    }
    void clear() override {
        // setRewards leaves the cells alone for a gift it cannot break down, so the old contents
        // have to go here.
        _contents->show(std::vector<BagItemVo>());
        for (const auto& stamp : _stamps) stamp->visible = false;
    }

private:
    void initChildUI() override {
        const auto caption = [this](Point at, double width, std::string_view words) {
            text({.at = at, .width = width, .color = Ink::gold, .size = 14, .bold = true, .align = "center"})
                ->mytext(words);
        };
        _time = text({.at = {28, 52}, .width = 634, .size = 14, .align = "center"});
        inset({28, 84, 634, 160});
        caption({36, 94}, 120, "Gói mỗi ngày");
        _pack = put(make<PrizeItem>(), {53, 128});
        caption({176, 94}, 470, "Có thể nhận được");
        _contents = put(make<PagedCells<PrizeItem>>(CellGrid{.columns = 5, .step = {96, 0}}), {176, 128});

        inset({28, 254, 634, 190});
        caption({28, 266}, 634, "Mua đủ bốn ngày để nhận quà lớn");
        for (size_t day = 0; day < _stamps.size(); ++day) {
            const Point at{48 + 120.0 * double(day), 312};
            picture("shopBuy_day" + std::to_string(day + 1), at, {100, 100});
            _stamps[day] = picture("shopBuy_done", at + Point{15, 68}, {70, 26});
        }
        // The handler reads _canReceive, which is made after this cell; that works because it is
        // read on a click and not now.
        _reward = put(make<PrizeItem>([this](EquipItem&) {
                          if (_canReceive->visible) send(CG_Act_RechargeSuperGift_AwardMessage{});
                      }),
                      {548, 314});
        _canReceive = picture("shopBuy_canReceive", {546, 292}, {90, 24});
        // The label laps over the top of the prize cell, so it must not take the clicks meant for
        // the cell.
        _canReceive->visible = _canReceive->mouseEnabled = false;
        _price = text({.at = {28, 452}, .width = 634, .size = 13, .align = "center"});
        _buy = untilTold(button({.at = {0, 478}, .background = ButtonUtil::BigActBtn, .label = "Mua ngay"}, [this] {
            buyShopRow(_shopID, 1, CG_SHOPBUY_OPENPANELMessage{}, _buy->off());
            closePanel();
        }));
        centreAcross(*_buy);
        // Has to follow the making of _contents and the stamps, which it touches.
        clear();
    }
    void setRewards(int giftId) {
        constexpr int BY_CARDS = 3;
        const auto* const gift = gifBoxData().find(giftId);
        // Contents are listed just for gifts of open type 3, whose openFactor can be parsed into
        // items.
        if (gift && gift->openType == BY_CARDS) _contents->show(EquipUtil::parsePoker(gift->openFactor));
    }

    int _shopID = 0;
    Ref<GameTextField> _time, _price;
    Ref<PrizeItem> _pack, _reward;
    Ref<PagedCells<PrizeItem>> _contents;
    std::array<Ref<Image>, 4> _stamps;
    Ref<Image> _canReceive;
    Ref<Button> _buy;
};
const PanelEntry<ShopBuyPanel> entry{"shopBuyPanel"};
const ReplyTo<&ShopBuyPanel::update> onState;
const ReplyTo<&ShopBuyPanel::claimed> onClaimed;

}  // namespace
