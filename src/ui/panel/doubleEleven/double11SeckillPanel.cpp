/*
 * Runs a sale of four days with three cards of goods and a tab for each day. The goods come from a
 * table by day, while the state message tells which day is running, how long it lasts and how the
 * offers stand. Choosing a tab brings both together in tabHandler, which fills each card first
 * with its goods and then with its status. When the time of the day runs out, the window asks for
 * the state again and moves on to the new day.
 */
#include "base/seconds.h"
#include "data/sale.h"
#include "net/message/doubleEleven.h"
#include "ui/component/timerLabel.h"
#include "ui/kit/tabGroup.h"
#include "ui/kit/window.h"
#include "ui/panel/common/prizeItem.h"

namespace {

using State = GC_Act_SecondKill_OpenPanelMessage;
constexpr int DAYS = 4;

// One card of goods. The table's part comes through updata and the part from the state message
// through updataStatus, in that order, since the second looks at whether the first has left an
// item.
class SeckillItem final : public View {
public:
    explicit SeckillItem(bool isFirst) : _isFirst(isFirst) {
        inset({0, 0, 190, 290});
        picture(isFirst ? "double11Seckill_downWord1" : "double11Seckill_downWord", {8, 8}, {76, 26});
        _discount = text({.at = {88, 10}, .color = Ink::gain, .size = 16, .bold = true});
        _item = put(make<PrizeItem>(), {52, 50});
        _stock = text({.at = {142, 116}, .color = Ink::gold});
        _state = picture("double11Seckill_state1", {45, 78});
        _state->mouseEnabled = false;
        _price = text({.at = {0, 172}, .width = 190, .color = Ink::gold, .size = 14, .bold = true, .align = "center"});
        _oldPrice = text({.at = {0, 200}, .width = 190, .color = Ink::faint, .align = "center"});
        _line = picture("double11Seckill_line", {55, 208}, {80, 2});
        _buy = button({.at = {46, 236}, .background = ButtonUtil::BigYellow}, [this] {
            // An id of 0 means that there is nothing to order. clear leaves the button as it was,
            // so this check is what keeps an emptied card from sending a purchase.
            if (_orderId) send(CG_Act_SecondKill_buyMessage{_orderId});
        });
        _buy->setIcon2("double11Seckill_word2");
        // Texts to fill the card until the first updata and updataStatus replace them.
        _discount->mytext("90%");
        _stock->mytext("x99");
        _price->mytext("现价");
        _oldPrice->mytext("原价");
    }
    void updata(const SecondKillTemplateData::Good& offer) {
        _item->update(offer);
        _price->mytext(substitute("现价：{0}", {offer.curPrice}));
        _oldPrice->mytext(substitute("原价：{0}", {offer.oldPrice}));
        _line->visible = true;
        const bool isTold = !_isFirst && offer.oldPrice > 0;
        // The share still paid is rounded down, so the discount is rounded up: 2 instead of 3
        // gives 100 - 66 = 34%. The product is taken in 64 bits against overflow, and isTold has
        // already ruled out a division by zero.
        _discount->mytext(isTold ? std::to_string(100 - int64_t(offer.curPrice) * 100 / offer.oldPrice) + "%" : "");
    }
    void updataStatus(const State::Offer& offer, int day, int runningDay) {  // both days from 0
        const bool runs = day == runningDay, isKnown = offer.status >= State::BUYABLE && offer.status <= State::OVER;
        // Relies on the order of the status values: BUYABLE comes before SOLD_OUT, and OVER is the
        // last one known. A past day is over whatever the offer says; an unknown status does not
        // count as over.
        const bool isOver = day < runningDay || (runs && isKnown && offer.status >= State::SOLD_OUT);
        _orderId = _item->data() ? offer.orderId : 0;
        if (_isFirst) _discount->mytext("");
        // A day still to come has an index from 1 to 3, because the running day is at least 0, so
        // state1 to state3 stand for waiting and state4 for over.
        _state->show(isOver ? "double11Seckill_state4" : runs ? "" : "double11Seckill_state" + std::to_string(day));
        _buy->setIcon2(day > runningDay ? "double11Seckill_word1" : "double11Seckill_word2");
        // The number left is shown just for the running day with a known status; a past day has
        // x0, and the remaining cases a fixed x11.
        _stock->mytext(day < runningDay ? "x0" : runs && isKnown ? "x" + std::to_string(offer.surplusNum) : "x11");
        _buy->enable(runs && offer.status == State::BUYABLE && offer.surplusNum > 0);
    }
    void rest() { _buy->enable(false); }
    void clear() {
        _orderId = 0;
        _item->clear();
        _state->show("");
        _line->visible = false;
        for (const auto& field : {_stock, _price, _oldPrice}) field->mytext("");
    }

private:
    const bool _isFirst;
    int _orderId = 0;
    Ref<PrizeItem> _item;
    Ref<GameTextField> _discount, _stock, _price, _oldPrice;
    Ref<Image> _state, _line;
    Ref<Button> _buy;
};

class Double11SeckillPanel final : public BasePanel {
public:
    Double11SeckillPanel()
        : BasePanel({.panelId = 509,
                     .isMask = true,
                     .size = {650, 470},
                     .frame = FrameStyle::gift,
                     .title = "double11Seckill_title"}) {}

    void ask() override { send(CG_Act_SecondKill_OpenPanelMessage{}); }
    void updata(const State& state) {
        // Turns days left into an index from 0: 4 left is day 0 and 1 left is day 3. Clamping
        // keeps values outside this range within the tabs, so 0 also gives day 3. The old index is
        // kept to notice a change of day.
        const int lastDay = std::exchange(_runningDay, DAYS - std::clamp(state.daysLeft, 1, DAYS));
        _offers = state.offers;
        _time->countDown(wholeSeconds(state.left.value()));
        // Ends the timer of the previous state first, so that repeated replies do not pile up
        // refreshes. With no time left no new one is set, which keeps such a reply from setting
        // off another request at once.
        _sale.end();
        if (state.left.value() > 0)
            dueIn(_sale, state.left.number(), [this] {
                for (const auto& card : _cards) card->rest();  // the next day's goods have the same numbers
                refresh();
            });
        for (int day = 0; day < DAYS; ++day)
            _dayStates[size_t(day)]->mytext(day == _runningDay  ? "火爆进行中"
                                            : day > _runningDay ? "敬请期待"
                                                                : "已结束");
        if (_runningDay != lastDay) _tabs.select(_runningDay);  // choose() would stay on the day that has just ended
        // When the day has not changed, the tab being read stays chosen, for instance after a
        // purchase, and its cards are drawn again from the new offers.
        _tabs.choose(_runningDay);
    }
    void success(const GC_Act_SecondKill_buyMessage&, const CG_Act_SecondKill_buyMessage& asked) {
        AutoTip::claimed();
        // Order ids 1 to 3 are cards 0 to 2. An id of 0 turns into a huge size_t and fails the
        // comparison, so no card is touched. The card rests until the refreshed state tells what
        // is left.
        if (const auto card = size_t(asked.orderId - 1); card < _cards.size()) _cards[card]->rest();
        refresh();  // how many are left
    }
    void clear() override {
        _sale.end();
        // The label does not exist before initChildUI, hence the check; the cards need none, as
        // their vector is simply empty then.
        if (_time) _time->clear();
        for (const auto& card : _cards) card->clear();
        _offers.clear();
    }

private:
    void initChildUI() override {
        text({.at = {30, 46}, .width = 400, .color = Ink::faint})->myHtmlText(getString("seckillPanel_info"));
        picture("double11Seckill_timeWord", {456, 44}, {90, 22});
        _time = put(make<TimerLabel>(), {550, 46});
        for (int day = 0; day < DAYS; ++day) {
            const std::string word = "double11Seckill_day" + std::to_string(day + 1);
            const double left = 45 + day * 150.0;
            _tabs.add(tab({.at = {left, 84},
                           .background = "double11Seckill_tab",
                           .selected = "double11Seckill_tab_selected",
                           .word = word,
                           .selectedWord = word}));
            _dayStates.push_back(text({.at = {left, 120}, .width = 110, .color = Ink::gold, .align = "center"}));
            _dayStates.back()->mytext("已经结束");
        }
        _tabs.chosen = [this](int day) { tabHandler(day); };
        for (int i = 0; i < 3; ++i) _cards.push_back(put(make<SeckillItem>(i == 0), {30.0 + i * 200, 152}));
    }
    void tabHandler(int day) {
        // The table is keyed by days left, the reverse of the tabs: tab 0 reads row 4 and tab 3
        // row 1.
        const auto* const row = secondKill().find(DAYS - day);
        for (size_t i = 0; i < _cards.size(); ++i) {
            if (row) {
                if (i < row->items.size())
                    _cards[i]->updata(row->items[i]);
                else
                    _cards[i]->clear();
            }
            if (i < _offers.size())
                _cards[i]->updataStatus(_offers[i], day, _runningDay);
            else
                _cards[i]->clear();
        }
    }

    int _runningDay = 0;
    Life _sale;  // of the running day
    std::vector<State::Offer> _offers;
    TabGroup<> _tabs;
    Ref<TimerLabel> _time;
    std::vector<Ref<GameTextField>> _dayStates;
    std::vector<Ref<SeckillItem>> _cards;
};
const PanelEntry<Double11SeckillPanel> entry{"double11SeckillPanel"};
const ReplyTo<&Double11SeckillPanel::updata> onState;
const ReplyTo<&Double11SeckillPanel::success> onPurchase;

}  // namespace
