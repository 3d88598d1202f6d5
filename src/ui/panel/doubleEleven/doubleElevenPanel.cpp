/*
 * Sells a pack for each day of the festival and gives an extra gift for each day, which the player
 * picks from that day's pack. The main window draws everything from one state message: the pack,
 * the row on offer, the gift slots and the final reward. The add button of an open slot opens the
 * second window with the day and its items, and confirming there sends the choice. The answer goes
 * to both windows: the second closes and the main one asks for its state again.
 */
#include "net/message/doubleEleven.h"

#include "base/seconds.h"
#include "data/gift.h"
#include "data/shop.h"
#include "ui/common/errorTip.h"
#include "ui/component/tickBox.h"
#include "ui/component/timerLabel.h"
#include "ui/kit/buyShopRow.h"
#include "ui/kit/prizeGrid.h"
#include "ui/panel/common/festivalParts.h"
#include "util/colorUtil.h"

namespace {

using State = GC_DoubleElevenOpenMessage;

// The contents are those of the gift in the day's first shop row; a missing row gives an empty
// list. The main window and the choice both use this, so they show the same items.
std::vector<Prize> packOf(int day) {
    const auto* const offer = shopData().find(State::firstOffer(day));
    return offer ? giftContents(offer->giveGift) : std::vector<Prize>();
}

class DoubleElevenSelectPanel final : public BasePanel {
public:
    DoubleElevenSelectPanel()
        : BasePanel({.panelId = 571,
                     .isMask = true,
                     .isPopType = true,
                     .size = {480, 310},
                     .frame = FrameStyle::tidings,
                     .title = "DoubleEleven_selectTitle"}) {}

    // The items are kept as well as shown, because the confirm button turns the chosen index back
    // into a prize through _items.
    void update(int slot, std::vector<Prize> items) {
        _slot = slot;
        _items = std::move(items);
        _cells->show(_items);
    }
    void chosen(const GC_DoubleElevenSelectiveMessage&, const CG_DoubleElevenSelectiveMessage& asked) {
        // Closes just for the slot on view. If the window has been filled for another slot while
        // the answer was on its way, it stays open.
        if (asked.slot == _slot) closePanel();
    }
    void clear() override { _choice->selectedIndex(0); }

private:
    void initChildUI() override {
        _cells = put(makePrizeGrid({.columns = 4, .step = {106, 0}}), {38, 58});
        // Four radio buttons with the same step of 106 as the grid above, so that the button at an
        // index stands under the item at that index.
        for (int i = 0; i < 4; ++i) _choice->addRadioButton(put(make<RadioButton>(), {72.0 + i * 106, 172}));
        picture("DoubleEleven_warning", {36, 208}, {20, 20});
        text({.at = {62, 208}, .color = Ink::gold})
            ->mytext("Hãy chọn quà cẩn thận, sau khi xác nhận, không thể thay đổi!");
        button({.at = {191, 246}, .background = ButtonUtil::BigYellow, .label = "Xác Nhận"}, [this] {
            const auto place = size_t(_choice->selectedIndex());
            // The cast turns -1 into a huge number, so one comparison covers both no choice and a
            // button beyond the end of a shorter pack.
            if (place >= _items.size()) return ErrorTip::getInstance().alert("Hãy chọn quà!");
            send(CG_DoubleElevenSelectiveMessage{_slot, _items[place]});
        });
    }

    int _slot = 0;
    std::vector<Prize> _items;
    Ref<PrizeGrid> _cells;
    // Made together with the window rather than in initChildUI, so clear and the adding of buttons
    // can count on it.
    const Ref<RadioButtonGroup> _choice = make<RadioButtonGroup>();
};
const PanelEntry<DoubleElevenSelectPanel> selectEntry{"doubleElevenSelectPanel"};
const ReplyTo<&DoubleElevenSelectPanel::chosen> onChoice;

class DayGiftSlot final : public View {
public:
    explicit DayGiftSlot(int day) {
        _item = put(make<PrizeItem>(), {});
        _item->setIconScale(0.8);
        _light = clip({"DoubleElevenLight", "DoubleElevenEffect"}, {43, 43});
        _light->visible = _light->mouseEnabled = _light->mouseChildren = false;
        _light->stop();
        _label = text({.at = {0, 10}, .width = 86, .align = "center"});
        _label->mytext("Chọn quà:");
        _add = button({.at = {32, 38}, .background = ButtonUtil::Add},
                      [day] { openWith(&DoubleElevenSelectPanel::update, day, packOf(day)); });
        picture("DoubleEleven_day" + std::to_string(day), {0, 110}, {86, 22});
    }
    // An open slot shows the label, the add button and the light; a chosen one shows its prize; a
    // locked one is greyed. Clearing first removes an earlier prize for the codes that bring none,
    // and the light is stopped when hidden so that it does not go on playing unseen.
    void update(const State::Slot& slot) {
        const bool isOpen = slot.itemCode == State::OPEN;
        _item->clear();
        if (slot.itemCode == State::CHOSEN) _item->update(slot.prize);
        ColorUtil::greyIf(slot.itemCode == State::LOCKED, *_item);
        _label->visible = _add->visible = _light->visible = isOpen;
        _add->enable(isOpen);
        if (isOpen)
            _light->play();
        else
            _light->stop();
    }

private:
    Ref<PrizeItem> _item;
    Ref<Clip> _light;
    Ref<GameTextField> _label;
    Ref<Button> _add;
};

class DoubleElevenPanel final : public BasePanel {
public:
    DoubleElevenPanel()
        : BasePanel({.panelId = 570,
                     .isMask = true,
                     .size = {680, 460},
                     .frame = FrameStyle::gift,
                     .title = "DoubleEleven_title"}) {}

    void ask() override { send(CG_DoubleElevenOpenMessage{}); }
    void update(const State& state) {
        _period->mytext(periodText(state.start, state.end, " - ", DateForm::withoutYear));
        _count->mytext(std::to_string(state.count));
        // At the end of the countdown the state is asked for again, which brings in the next stage
        // without reopening the window.
        _time->countDown(wholeSeconds(state.left.value()), [this] { ask(); });
        _receive->enable(state.stage > State::DAYS && state.canReceive);
        // The stage may lie outside the selling days, as the reward is opened by a stage beyond
        // DAYS. Clamping then keeps the last day's pack on view, and a stage below 1 shows the
        // first.
        const int day = std::clamp(state.stage, 1, State::DAYS);
        const auto* const offer = shopData().find(State::firstOffer(day));
        _price->mytext(offer ? substitute("Giá: {0} Vàng", {offer->cost}) : "");
        _pack->show(packOf(day));
        // Stops at the shorter of the two lists, so slots without an entry in the message keep
        // their look.
        for (size_t i = 0; i < _slots.size() && i < state.slots.size(); ++i) _slots[i]->update(state.slots[i]);
        // A value outside the known range leaves both buttons and _target as they were.
        if (state.buyState < State::FIRST_OFFER || state.buyState > State::NO_OFFER) return;
        _first->enable(state.buyState == State::FIRST_OFFER);
        _second->enable(state.buyState == State::SECOND_OFFER);
        // buyState doubles as the offset from the day's first shop row. With nothing on offer
        // _target keeps its old row, which does no harm as both buttons are disabled.
        if (state.buyState != State::NO_OFFER) _target = State::firstOffer(day) + state.buyState;
    }
    void chosen(const GC_DoubleElevenSelectiveMessage&) { refresh(); }

private:
    void initChildUI() override {
        _period = text({.at = {30, 46}, .color = Ink::gold});
        _time = put(make<TimerLabel>("Còn lại: "), {520, 46});
        inset({24, 72, 632, 164});
        text({.at = {38, 78}, .color = Ink::label, .bold = true})->mytext("Gói quà hôm nay");
        _pack = put(makePrizeGrid({.columns = 4, .step = {106, 0}}), {44, 106});
        _price = text({.at = {480, 92}, .width = 160, .color = Ink::gold, .size = 16, .bold = true, .align = "center"});
        // Both buttons share this handler, since at most one of them is enabled after an update
        // and _target already names the row that belongs to it.
        const auto buy = [this] {
            buyShopRow(_target);
            closePanel();
        };
        _first = untilTold(button({.at = {511, 128}, .background = ButtonUtil::BigYellow, .label = "Mua"}, buy));
        _second = untilTold(button({.at = {511, 176}, .background = ButtonUtil::BigYellow, .label = "Mua Thêm"}, buy));
        inset({24, 244, 632, 192});
        text({.at = {38, 250}, .color = Ink::label, .bold = true})->mytext("Quà tặng thêm, nhận sau ba ngày mua sắm");
        // Slots are pushed in order of days, so _slots[0] is day 1 and pairs with the first entry
        // of the message. Day 1 stands at 60 and day 2 at 200.
        for (int day = 1; day <= State::DAYS; ++day)
            _slots.push_back(put(make<DayGiftSlot>(day), {day * 140.0 - 80, 284}));
        text({.at = {480, 276}, .width = 160, .color = Ink::label, .align = "center"})->mytext("Số phần quà");
        _count =
            text({.at = {480, 300}, .width = 160, .color = Ink::gold, .size = 36, .bold = true, .align = "center"});
        _receive = untilTold(button({.at = {511, 372}, .background = ButtonUtil::BigYellow, .label = "Nhận"},
                                    [this] { Festival::take(*this, CG_DoubleElevenReceiveMessage{}); }));
    }

    int _target = 0;  // the shop row on offer
    Ref<GameTextField> _period, _price, _count;
    Ref<TimerLabel> _time;
    Ref<PrizeGrid> _pack;
    Ref<Button> _first, _second, _receive;
    std::vector<Ref<DayGiftSlot>> _slots;
};
const PanelEntry<DoubleElevenPanel> entry{"doubleElevenPanel"};
const ReplyTo<&DoubleElevenPanel::update> onState;
const ReplyTo<&DoubleElevenPanel::chosen> onChosen;

}  // namespace
