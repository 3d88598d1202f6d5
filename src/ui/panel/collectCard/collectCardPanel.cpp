/*
 * Keeps one server message as the whole state of a card event and draws everything from it. A
 * state reply is stored in _state, written into the text fields and then shown through the chosen
 * tab, where showTab is the one place that fills a container. Drawing a card or claiming the gold
 * sends a request, and its reply gives a notice and asks for the state again, so no count is
 * worked out locally.
 */
#include "globals/constObject.h"
#include "net/message/collectCard.h"
#include "ui/kit/tabGroup.h"
#include "ui/panel/common/festivalParts.h"
#include "util/colorUtil.h"
#include "util/utils.h"

namespace {

using State = GC_Act_CollectCard_OpenpanelMessage;

// Five cards side by side, grey while none is held.
class BlessingCards : public View {
public:
    void clear() { removeChildren(); }

protected:
    // Places run from 0 to 4, which gives 12, 108, 204, 300 and 396. The last caption, 86 wide,
    // ends at 482 and so stays inside the 494 wide inset.
    static double left(size_t place) { return 12 + double(place) * 96; }
    // Empties the view first, so a subclass must call this before it adds children of its own, or
    // they would be removed. Cards past the fifth are ignored, and a shorter list leaves the right
    // side empty.
    void lay(const std::vector<BlessingCard>& cards) {
        clear();
        for (size_t i = 0; i < cards.size() && i < 5; ++i) {
            const auto face = picture(substitute("collectCard_card{0}", {cards[i].card}), {left(i), 16});
            if (cards[i].num < 1) ColorUtil::setBlackColor(*face);
            text({.at = {left(i), 140}, .width = 86, .color = Ink::gold, .bold = true, .align = "center"})
                ->mytext(substitute("x{0}", {cards[i].num}));
        }
    }
};

class HeroContiner final : public BlessingCards {
public:
    void updata(const std::vector<BlessingCard>& cards, const std::array<int, 3>& draws) {
        constexpr std::string_view NAMES[]{"Rút Thường", "Rút Bạc", "Rút Vàng"};
        lay(cards);
        for (int i = 0; i < 3; ++i) {
            const int count = draws[size_t(i)];
            // The message counts the kinds of draw from 1, so button 0 sends 1 and button 2 sends
            // 3. The index is captured by value because the click comes long after the loop has
            // ended.
            button({.at = {50.0 + i * 148, 205}, .background = ButtonUtil::BigYellow, .label = NAMES[i]}, [i] {
                send(CG_Act_CollectCard_PokerMessage{i + 1});
            })->enable(count > 0);
            text({.at = {50.0 + i * 148, 243}, .width = 98, .align = "center"})
                ->mytext(substitute("Còn {0} lượt", {count}));
        }
    }
};

class PrizeContiner final : public BlessingCards {
public:
    void updata(const std::vector<BlessingCard>& cards) {
        lay(cards);
        // Uses the same limit of five and the same left() as lay(), which keeps each reward under
        // its own card.
        for (size_t i = 0; i < cards.size() && i < 5; ++i)
            put(make<PrizeItem>(), {left(i), 175})->update(cards[i].reward);
    }
};

class CollectCardPanel final : public BasePanel {
public:
    CollectCardPanel()
        : BasePanel({.panelId = 457,
                     .isMask = true,
                     .size = {760, 460},
                     .frame = FrameStyle::gift,
                     .title = "collectCard_title"}) {}

    void open(bool) override {
        // The argument is ignored and the base is given true on each opening. Setting y afterwards
        // makes 50 hold, whatever position the base has chosen.
        BasePanel::open(true);
        y = 50;
    }
    void updata(const State& state) {
        // Stored before anything is drawn, because showTab reads _state and not the message.
        _state = state;
        _period->mytext(periodText(state.start, state.end, "-", DateForm::withoutYear));
        const std::string result =
            Utils::transDate2(state.resultStart, false, true) + "-" + Utils::transDate2(state.resultEnd);
        // A zero start means that there is no result period to show, so the field is left blank.
        _result->mytext(state.resultStart.isZero() ? "" : result);
        _collected->mytext(substitute("{0}张五福印信", {state.collected}));
        _own->mytext(substitute("{0}张五福印信", {state.own}));
        _times->mytext(substitute("x{0}", {state.own}));
        _total->mytext(std::to_string(ConstObject.totalGold));
        // Both conditions are needed: with own at 0 the button stays off even in the result phase.
        _claim->enable(state.state == State::RESULT && state.own >= 1);
        // Goes through the tab group even when the tab has not changed, so that the visible
        // container is refilled from the new state.
        _tabs.choose(_tab);
    }
    void drawn(const GC_Act_CollectCard_PokerMessage& draw) {
        AutoTip::addItem(substitute("Nhận được {0} thẻ phúc", {draw.itemNum}));
        // The draw reply serves only for the notice. The new card and draw counts come with the
        // state that is asked for here.
        send(CG_Act_CollectCard_OpenpanelMessage{});
    }
    void getGoldSuccess(const GC_Act_CollectCard_OpenMessage& won) {
        // The inner callback holds its own copy of the reply, since it may run after this handler
        // has returned.
        AutoTip::addMc(
            {"RedcollectMc", "collectCard"}, {}, [won] { AutoTip::addItem(substitute("获得{0}金币", {won.gold})); },
            true);
        send(CG_Act_CollectCard_OpenpanelMessage{});
    }
    void clear() override {
        for (const auto& field : {_period, _result, _collected, _own}) field->mytext("");
        _cards->clear();
        _prizes->clear();
        _tab = CARDS;
        // With the state and the tab reset, the next reply starts on the cards and nothing of the
        // former state can be drawn.
        _state = {};
    }

private:
    // The values are tab positions, so their order must match the order in which initChildUI adds
    // the tabs.
    enum Tab { CARDS, PRIZES };

    void initChildUI() override {
        _total = Festival::labelled(*this, "Tổng vàng chia thưởng:", {30, 46}, 145);
        _period = Festival::labelled(*this, "Thời gian thu thập:", {30, 70}, 145);
        // std::exchange hands out the present left edge and moves it on by 114, so the tabs stand
        // at 30 and 144.
        for (double left = 30; const auto name : {"Thẻ Phúc", "Phần Thưởng"})
            _tabs.add(tab({.at = {std::exchange(left, left + 114), 104},
                           .background = "festival_tab",
                           .selected = "festival_tab_selected",
                           .label = name}));
        _tabs.chosen = [this](int chosen) { showTab(chosen); };
        inset({30, 136, 494, 294});
        // Both containers share one spot. They don't overlap because showTab empties both before
        // it fills one.
        _cards = put(make<HeroContiner>(), {30, 136});
        _prizes = put(make<PrizeContiner>(), {30, 136});
        inset({536, 136, 196, 294});
        ruleButton({.at = {700, 100}}, "collectCardRule");
        _result = figure("Thời gian mở thưởng", 152);
        _collected = figure("Toàn máy chủ đã gom", 218);
        _own = figure("Bạn đang có", 284);
        _claim = untilTold(button({.at = {566, 368}, .background = ButtonUtil::BigYellow, .label = "Mở Thưởng"},
                                  [] { send(CG_Act_CollectCard_OpenMessage{}); }));
        _times = text({.at = {674, 374}, .color = Ink::gold, .bold = true});
    }
    // Writes the caption at once and returns only the value field, 22 below it: a top of 152 puts
    // the value at 174.
    Ref<GameTextField> figure(std::string_view caption, double top) {
        text({.at = {536, top}, .width = 196, .color = Ink::label, .align = "center"})->mytext(caption);
        return text({.at = {536, top + 22}, .width = 196, .align = "center"});
    }
    void showTab(int chosen) {
        _tab = chosen;
        _cards->clear();
        _prizes->clear();
        if (chosen == CARDS)
            _cards->updata(_state.cards, {_state.draws1, _state.draws2, _state.draws3});
        else
            _prizes->updata(_state.cards);
    }

    State _state;
    int _tab = CARDS;
    TabGroup<> _tabs;
    Ref<HeroContiner> _cards;
    Ref<PrizeContiner> _prizes;
    Ref<GameTextField> _total, _period, _result, _collected, _own, _times;
    Ref<Button> _claim;
};
const PanelEntry<CollectCardPanel> entry{"collectCardPanel", 349};
// These constants name no message type; it follows from the parameter of each handler.
const ReplyTo<&CollectCardPanel::updata> onState;
const ReplyTo<&CollectCardPanel::drawn> onDraw;
const ReplyTo<&CollectCardPanel::getGoldSuccess> onGold;

}  // namespace
