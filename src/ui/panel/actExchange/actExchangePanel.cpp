/*
 * Lists the offers of an exchange activity, ten to a page, each with its goods, its price and how
 * often it can still be taken. The reply brings the id of each offer and how often it was used;
 * the goods, the price and the limit come from the local table. An exchange is sent after the
 * player has confirmed it, and its reply leads to a request for the whole list, which brings the
 * new counts.
 */
#include "data/specialExchange.h"
#include "net/message/tradeEvents.h"
#include "ui/kit/ask.h"
#include "ui/kit/dropInPanel.h"
#include "ui/kit/pagedCells.h"
#include "ui/kit/window.h"
#include "ui/panel/common/prizeItem.h"
#include "util/bagItem.h"

namespace {

using Offers = GC_Act_Exchange_OpenPanelMessage;

// Three of an item named Jade give "3 Jade". Serves both the price line and the question before an
// exchange.
std::string amountOf(const Prize& prize) {
    return substitute("{0} {1}", {prize.itemNum, EquipUtil::getBagItemVo(prize).name});
}

class ActExchangeItem final : public View {
public:
    ActExchangeItem() {
        constexpr double WIDTH = 124;
        inset({0, 0, WIDTH, 182});
        _goods = put(make<PrizeItem>(), {23, 6});
        _price = text({.at = {0, 108}, .width = WIDTH, .color = Ink::gold, .size = 11, .align = "center"});
        _left = text({.at = {0, 126}, .width = WIDTH, .color = Ink::faint, .size = 11, .align = "center"});
        // The handler reads _row at the click, so a cell that was filled anew asks about the offer
        // it shows now. The button is placed afterwards, as centring needs its finished width.
        _exchange = button({.label = "Đổi"}, [this] {
            confirmThen(lifeAround(*this),
                        substitute("Dùng {0} để đổi {1}?", {amountOf(_row.needObj), amountOf(_row.exchangeObj)}),
                        CG_Act_Exchange{.id = _row.id});
        });
        _exchange->moveTo({(WIDTH - _exchange->width()) / 2, 148});
    }
    void update(const Offers::Offer& offer) {
        const auto* const row = actExchangeData().find(offer.id);
        // An offer that the table does not know hides its cell. For a known one this also brings
        // back a cell that clear has hidden.
        visible = row != nullptr;
        if (!row) return;
        _row = *row;
        // Widened before subtracting and held at 0: with a limit of 5 and 7 done, the cell shows
        // 0/5 and the button is disabled.
        const int64_t left = std::max<int64_t>(int64_t(row->exchangeMax) - offer.done, 0);
        _goods->update(row->exchangeObj);
        _price->mytext(amountOf(row->needObj));
        _left->mytext(substitute("Còn {0}/{1} lần", {left, row->exchangeMax}));
        _exchange->enable(left > 0);
    }
    void clear() {
        _goods->clear();
        visible = false;
    }

private:
    ActExchangeTemplateData _row;
    Ref<PrizeItem> _goods;
    Ref<GameTextField> _price, _left;
    Ref<Button> _exchange;
};

// Things for other things, each a few times during the activity. It never shows the mask, and so is not modal.
class ActExchangePanel final : public DropInPanel {
public:
    ActExchangePanel()
        : DropInPanel({.panelId = 554, .isPopType = true, .size = {700, 530}, .picture = "actExchange_bg"}, 0) {}

    void update(const Offers& list) {
        _time->mytext(periodText(list.start, list.end, "-", DateForm::withoutYear));
        _cells->show(list.offers, Refill::samePage);
    }
    void exchanged(const GC_Act_ExchangeMessage&) {
        AutoTip::claimed();
        // The counts are not reckoned here but fetched again; update then keeps the page the
        // player was on.
        send(CG_Act_Exchange_OpenPanelMessage{});
    }
    void clear() override {
        // Hides the cells themselves; the next update shows them again one by one.
        for (const auto& cell : _cells->cells) cell->clear();
    }

private:
    void initChildUI() override {
        centreAcross(*picture("actExchange_title", {0, 6}));  // its upper edge is that of the screen
        resetClosePosition({frameWidth() - 40, 6});
        _time = text({.at = {0, 60}, .width = frameWidth(), .color = Ink::gain, .align = "center"});
        _cells = put(make<PagedCells<ActExchangeItem>>(
                         CellGrid{.columns = 5, .rows = 2, .step = {130, 188}, .pager = Point{520, 386}}),
                     {28, 90});
        text({.at = {32, 480}, .color = Ink::faint})->mytext("兑换数量本次活动不重置");
    }
    Ref<GameTextField> _time;
    Ref<PagedCells<ActExchangeItem>> _cells;
};
const PanelEntry<ActExchangePanel> entry{"actExchangePanel"};
const ReplyTo<&ActExchangePanel::update> onOffers;
const ReplyTo<&ActExchangePanel::exchanged> onExchanged;

}  // namespace
