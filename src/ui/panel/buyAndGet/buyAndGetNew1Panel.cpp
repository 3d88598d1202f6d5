/*
 * Offers a pack for sale and, below it, a row of days on which a gift can be claimed. updata()
 * fills everything from one offer message; each DayCell then sends the claim for its own date. The
 * reply to a claim is matched to its cell by the date in the request, so the offer need not be
 * loaded again to mark the day as taken.
 */
#include "net/message/nowMoney.h"
#include "ui/common/session.h"
#include "ui/kit/buyShopRow.h"
#include "ui/kit/claimRow.h"
#include "ui/kit/pagedCells.h"
#include "ui/kit/rewardRow.h"
#include "ui/kit/window.h"
#include "ui/panel/common/giftItem.h"

namespace {

using Day = GC_Act_OneForOne_OpenpanelMessage::Day;

// One day of the row: its date above, its claim button below. The date doubles as the key by which
// a claim is sent and its reply is recognised.
class DayCell final : public View {
public:
    DayCell() {
        const ClaimLook look{.background = "button2_dailyBtn",
                             .ready = "BuyAndGetNew1_getRewardBtn",
                             .taken = "BuyAndGetNew1_haveReceiveBtn"};
        // Reads _date when the button is pressed, not when it is made; at that time it is still 0,
        // and update() sets it later.
        const auto take = [this] {
            Session::sendOrAsk(CG_Act_OneForOne_awardMessage{.intDate = _date}, CG_Act_OneForOne_OpenpanelMessage{});
        };
        _claim = put(make<ClaimButton>(look, take), {0, 24});
        // Takes its width from the button so that the date is centred over it, which is why _claim
        // has to be made first.
        _label = text({.width = _claim->width(), .color = Ink::gold, .bold = true, .align = "center"});
    }
    void update(const Day& day) {
        _date = day.intDate;
        // intDate is written as year, month, day in one number: 20240315 / 100 is 202403, whose
        // last two digits give month 3, and 20240315 % 100 gives day 15.
        _label->mytext(StringUtil::formatNumToString(_date / 100 % 100, 2) + "月" +
                       StringUtil::formatNumToString(_date % 100, 2) + "日");
        _claim->state(day.status);
    }
    void granted(int date) {
        // The panel tells every cell of the claim; those with another date ignore it.
        if (date == _date) _claim->granted();
    }

private:
    int _date = 0;
    Ref<GameTextField> _label;
    Ref<ClaimButton> _claim;
};

// A pack, and with it a gift on each of three days.
class BuyAndGetNew1Panel final : public BasePanel {
public:
    BuyAndGetNew1Panel()
        : BasePanel({.panelId = 471,
                     .isMask = true,
                     .size = {640, 520},
                     .picture = "BuyAndGetNew1_bg",
                     .title = "BuyAndGetNew1_title",
                     .close = {"button2_close"}}) {}

    void updata(const GC_Act_OneForOne_OpenpanelMessage& offer) {
        const PackWithGift& pack = offer.pack;
        // Kept for the buy button, which is pressed long after this message has gone.
        _buyShopId = pack.shopId;
        _contents->showGift(pack.giftId);
        _pack->setIconPng(pack.shopId, GiftItem::article);
        _gift->setIconPng(pack.giftId, GiftItem::gift);
        // Besides the server's leave to buy, the shop table must hold the row, or there would be
        // nothing to order.
        _buy->enable(offer.canBuy == 1 && isShopRow(pack.shopId));
        _price->myHtmlText(shopPriceHtml(pack.shopId));
        _days->show(offer.days);
        _buyPeriod->mytext(periodText(pack.buyStart, pack.buyEnd, "-", DateForm::withoutYear));
        _claimPeriod->mytext(periodText(pack.claimStart, pack.claimEnd, "-", DateForm::withoutYear) + "(每日一领)");
    }
    void receiveSuccess(const GC_Act_OneForOne_awardMessage&, const CG_Act_OneForOne_awardMessage& asked) {
        AutoTip::claimed();
        for (const auto& day : _days->cells) day->granted(asked.intDate);
    }

    void clear() override { _buyPeriod->mytext(""); }

private:
    void initChildUI() override {
        picture("BuyAndGetNew1_info1", {70, 44}, {500, 28});
        picture("BuyAndGetNew1_giftNameBtm", {70, 80}, {500, 130});
        picture("BuyAndGetNew1_info2", {120, 176}, {140, 24});
        picture("BuyAndGetNew1_info3", {255, 176}, {180, 24});
        _pack = put(make<GiftItem>(), {150, 92});
        _gift = put(make<GiftItem>(), {305, 92});
        for (const auto& cell : {_pack, _gift}) cell->setBgVisible(false);
        // The order goes out first and the panel closes straight after, without waiting for the
        // outcome.
        _buy = untilTold(button({{445, 120}, "BuyAndGetNew_buyBtn", "button2_selectBtn"}, [this] {
            buyShopRow(_buyShopId);
            closePanel();
        }));
        _price = text({.at = {425, 96}, .width = 135, .align = "center"});

        centreAcross(*picture("BuyAndGetNew1_prizeTitle", {0, 218}, {180, 28}));
        const CellKeys cell{"BuyAndGetNew1_itemBg", "BuyAndGetNew1_itemBg"};
        _contents = put(
            make<RewardRow>(RewardLook{.step = {90, 0}, .centred = true, .iconScale = 0.85, .keys = cell, .room = 590}),
            {frameWidth() / 2, 254});
        _days = put(make<PagedCells<DayCell>>(CellGrid{.columns = 3, .step = {170, 0}}), {100, 366});
        _buyPeriod = addPeriod("BuyAndGetNew1_time1", 444);
        _claimPeriod = addPeriod("BuyAndGetNew1_time2", 472);
    }
    // Puts a label picture at the left and returns an empty text field on the same line, 6 beyond
    // the label's right edge: a label from 90 to 210 puts the text at 216. Both periods therefore
    // follow their labels if those are moved or resized.
    Ref<GameTextField> addPeriod(std::string_view label, double top) {
        return text({.at = {picture(label, {90, top}, {120, 22})->bounds().right() + 6, top}});
    }

    int _buyShopId = 0;
    Ref<GiftItem> _pack, _gift;
    Ref<RewardRow> _contents;
    Ref<PagedCells<DayCell>> _days;
    Ref<GameTextField> _price, _buyPeriod, _claimPeriod;
    Ref<Button> _buy;
};
constexpr int ONE_FOR_ONE = 352;
const PanelEntry<BuyAndGetNew1Panel> entry{"buyAndGetNew1Panel", ONE_FOR_ONE};
const ReplyTo<&BuyAndGetNew1Panel::updata> onOffer;
const ReplyTo<&BuyAndGetNew1Panel::receiveSuccess> onClaimed;

}  // namespace
