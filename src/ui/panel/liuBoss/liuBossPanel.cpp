/*
 * Draws a panel that sells one limited offer at a time under two shop ids, and registers it twice
 * with different looks. A server reply enters through updata, which picks the offer, then lets
 * showPhase set the status, price and countdown and showOffer fill the buttons and gift cells. Two
 * arrow buttons swap between the current offer and a covered view of the following one.
 * _isFollowing decides whether the end of the countdown asks the server again or merely stops
 * buying.
 */
#include "base/seconds.h"
#include "data/shop.h"
#include "net/message/limitedBuy.h"
#include "ui/component/timerLabel.h"
#include "ui/kit/buyShopRow.h"
#include "ui/kit/digitSlot.h"
#include "ui/kit/rewardRow.h"
#include "ui/kit/window.h"
#include "util/textStyle.h"

namespace {

// symbol() puts prefix before a short name, while background and ornament are complete names, so
// the festive ornament can keep a name without the festive prefix.
struct Look {
    uint32_t panelId;
    std::string_view prefix, background, ornament;
    Point ornamentAt;
};
constexpr Look PLAIN{.panelId = 425,
                     .prefix = "liuBoss_",
                     .background = "liuBoss_bg",
                     .ornament = "liuBoss_titleBg1",
                     .ornamentAt = {170, -18}};
constexpr Look FESTIVE{.panelId = 533,
                       .prefix = "liuBoss1_",
                       .background = "liuBoss1_bg",
                       .ornament = "liuBoss_dl",
                       .ornamentAt = {-10, -10}};

// One gift at a time, for a while. The next stays hidden until this one is finished.
class LiuBossPanel final : public BasePanel {
public:
    explicit LiuBossPanel(const Look& look)
        : BasePanel({.panelId = look.panelId,
                     .isMask = true,
                     .size = {700, 480},
                     .picture = look.background,
                     .close = {"button2_close"}}),
          _look(look) {}

    // The reply is copied so that it can be stretched to two entries, which keeps both indexes
    // below valid even for an empty reply. showPhase must precede showOffer, which reads the
    // price's visibility, and the last two lines must follow showOffer, because its turn(false)
    // has just reset _isFollowing and shown the next arrow.
    void updata(const GC_Act_Limited_Buy_OpenMessage& reply) {
        auto offers = reply.offers;
        offers.resize(2);
        const bool isFinished = offers[0].status1 == LimitedOffer::FINISHED;
        // The bool serves as an index: false gives offer 0, true gives offer 1, which is a default
        // entry if the reply held just one.
        _offer = offers[isFinished];
        showPhase();
        showOffer();
        _isFollowing = isFinished;
        _next->visible = !isFinished && reply.offers.size() > 1;
    }

    void clear() override {
        _time->clear();
        hideContents();
        _previous->visible = _next->visible = false;
    }

private:
    std::string symbol(std::string_view name) const { return std::string(_look.prefix).append(name); }

    void initChildUI() override {
        picture(_look.ornament, _look.ornamentAt);
        centreAcross(*picture(symbol("title"), {0, -10}));
        inset({60, 195, 580, 135});
        _status = picture("", {150, 72});
        _time = put(make<TimerLabel>(), {350, 68});
        _time->defaultTextFormat(TextStyle::getTextFormat(Ink::plain, 24, false, "left", 4, 0, "Arial Black"));
        _time->countDown(0);
        text({.at = {200, 140}, .width = 130, .color = Ink::label, .size = 16, .bold = true, .align = "right"})
            ->mytext("Giá (vàng):");
        _price = put(make<DigitSlot>("bigNum"), {350, 135});
        _unknown = picture("", {350, 130});
        _contents =
            put(make<RewardRow>(RewardLook{.step = {170, 0}, .centred = true, .keys = {_itemBg, _itemBg}, .room = 580}),
                {frameWidth() / 2, 210});

        _single =
            untilTold(button({{180, 350}, symbol("buyOne"), "button2_longBlueBtn"}, [this] { buy(_offer.Shop1Id); }));
        _double = untilTold(
            button({{390, 350}, symbol("buyTwo"), "button2_longBlueBtn", 1}, [this] { buy(_offer.Shop2Id); }));
        _doublePrice = text({.at = {_double->x - 20, 384}, .width = _double->width() + 40, .align = "center"});
        picture(symbol("zhekou"), {_double->bounds().right() - 15, 336});
        _previous = button({{14, 240}, symbol("btn1Icon"), symbol("btnBg"), 2}, [this] { showOffer(); });
        _next = button({{646, 240}, symbol("btn2Icon"), symbol("btnBg"), 3}, [this] { announceFollowing(); });
        _previous->visible = _next->visible = false;
        text({.at = {50, 412}, .width = 600, .color = Ink::faint, .align = "center"})
            ->myHtmlText(getString("liuBoss_Info"));
    }

    // An opening countdown still above zero wins over the closing one. With 0 to opening and 500
    // to closing the offer is on sale and the clock runs for the closing time; with 20 to opening
    // it shows onStart and counts to the opening.
    void showPhase() {
        const int64_t toOpening = _offer.OpenCountdownTime.value(), toClosing = _offer.closeCountdownTime.value();
        const auto* const article = shopData().find(_offer.Shop1Id);
        const bool isOnSale = toOpening <= 0 && toClosing > 0;
        _status->show(symbol(toOpening > 0 ? "onStart" : isOnSale ? "inStart" : "overStart"));
        // The price needs both a running sale and a known article; otherwise the wenhao2 picture
        // takes its place.
        _price->visible = isOnSale && article;
        if (article) _price->show(article->cost);
        _unknown->show(_price->visible ? "" : symbol("wenhao2"));
        _next->enable(isOnSale);
        _time->countDown(wholeSeconds(toOpening > 0 ? toOpening : toClosing), [this] { cdHander(); });
    }

    // Also undoes hideContents, since the cell backgrounds go back to _itemBg, and therefore
    // serves as the action of the previous arrow.
    void showOffer() {
        _single->enable(_offer.status1 == LimitedOffer::FOR_SALE && isShopRow(_offer.Shop1Id));
        _double->enable(_offer.status2 == LimitedOffer::FOR_SALE && isShopRow(_offer.Shop2Id));
        _doublePrice->myHtmlText(_price->visible ? shopPriceHtml(_offer.Shop2Id) : "");
        _contents->showGift(_offer.itemId);
        for (const auto& cell : _contents->cells) cell->bgKeys({_itemBg, _itemBg});
        turn(false);
    }
    void announceFollowing() {
        forbidBuying();
        hideContents();
        turn(true);
    }
    void turn(bool toFollowing) {
        _isFollowing = _previous->visible = toFollowing;
        _next->visible = !toFollowing;
    }
    void hideContents() {
        const std::string covered = symbol("item1Bg");
        for (const auto& cell : _contents->cells) {
            cell->clear();
            cell->bgKeys({covered, covered});
        }
    }
    void forbidBuying() {
        _single->enable(false);
        _double->enable(false);
    }

    // While the following offer is in view, or the first is finished, the end of the countdown
    // only locks the buttons. Otherwise the request brings a fresh reply into updata.
    void cdHander() {
        if (_isFollowing)
            forbidBuying();
        else
            send(CG_Act_Limited_Buy_OpenMessage{});
    }
    void buy(int shopId) {
        buyShopRow(shopId);
        closePanel();
    }

    const Look _look;
    // Built by symbol(), which reads _look, so _look must stay declared above it.
    const std::string _itemBg = symbol("itemBg");
    LimitedOffer _offer;  // the one whose turn it is
    bool _isFollowing = false;
    Ref<Image> _status, _unknown;
    Ref<TimerLabel> _time;
    Ref<DigitSlot> _price;
    Ref<GameTextField> _doublePrice;
    Ref<RewardRow> _contents;
    Ref<Button> _single, _double, _previous, _next;
};
constexpr int LIMITED_BUY = 332, FESTIVE_LIMITED_BUY = 382;
const PanelEntry<LiuBossPanel> plain{"liuBossPanel", LIMITED_BUY, PLAIN};
const PanelEntry<LiuBossPanel> festive{"liuBoss1Panel", FESTIVE_LIMITED_BUY, FESTIVE};
const ReplyTo<&LiuBossPanel::updata> onOffers;

}  // namespace
