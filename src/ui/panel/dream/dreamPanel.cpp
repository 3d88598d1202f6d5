/*
 * Runs a game in which one button buys a spin and another rolls a reel for a gold multiplier. The
 * state message decides which button is enabled; the reply to a spin names the slot where the reel
 * stops and an event. When the reel has come to rest, the gold is announced and the event starts:
 * an effect, a new state request, or a second window whose own reel leads to an item. The spin
 * button is switched off at the press and waits for a state message to come back on.
 */
#include "com/zolt/resource/resourcePath.h"
#include "data/shop.h"
#include "data/slotMachine.h"
#include "net/message/dream.h"
#include "ui/common/moneyDrop.h"
#include "ui/common/session.h"
#include "ui/kit/reel.h"
#include "ui/kit/window.h"
#include "ui/panel/common/prizeItem.h"

namespace {

using Click = CG_DREAM_CLICKMessage;

// An event that brings an item: a reel rolls to it.
class DreamEventPanel final : public BasePanel {
public:
    DreamEventPanel()
        : BasePanel({.panelId = 430,
                     .isMask = true,
                     .isPopType = true,
                     .size = {400, 300},
                     .picture = "dream_bg2",
                     .title = "dream_title2",
                     .close = {"dream_close"}}) {}

    // An id without an entry leaves _event null: the opening effect still plays, but the reel does
    // not roll.
    void update(int eventId) {
        _event = dreamEventData().find(eventId);
        playOnce(shown, {"DreamEffect3", "slotEffect"}, {.at = Point{frameWidth() / 2, 50}, .parent = this});
        if (_event) _reel->play(shown, eventId, [this] { showPrize(); });
    }
    void clear() override {
        _prize->clear();
        _text->mytext("");
        _reel->clear();
        _stop->enable(true);
    }

private:
    void initChildUI() override {
        inset({60, 60, 116, 116});
        // The reel covers the numbers 3 to 6, and update passes the event id itself as the place
        // to stop.
        _reel = put(make<Reel>(ReelLook{.size = {110, 110}, .prefix = "dream_", .first = 3, .last = 6}), {63, 63});
        picture("dream_itemBG", {224, 60}, {116, 116});
        _prize = put(make<PrizeItem>(), {239, 70});
        _text = text({.at = {30, 190}, .width = 340, .align = "center"});
        _stop = button({.at = {0, 240}, .word = "dream_txt1", .background = ButtonUtil::DreamBtn}, [this] {
            // Cuts the roll short and shows the prize right here, without relying on the callback
            // that was given to play.
            _reel->stop();
            showPrize();
        });
        centreAcross(*_stop);
    }
    // Reached at the end of the roll or from the stop button. It switches that button off, so a
    // prize already shown cannot be asked for again; clear switches it on for the next event.
    void showPrize() {
        _stop->enable(false);
        if (!_event) return;
        _text->myHtmlText(_event->desc);
        _prize->update(_event->item);
    }

    // Points into the event table and is not owned. Null when the last id was not found.
    const DreamEventTemplateData* _event = nullptr;
    Ref<Reel> _reel;
    Ref<PrizeItem> _prize;
    Ref<GameTextField> _text;
    Ref<Button> _stop;
};

// The first button buys a spin, the second spins the slot that multiplies its gold.
class DreamPanel final : public BasePanel {
public:
    DreamPanel()
        : BasePanel({.panelId = 249,
                     .isMask = true,
                     .isPopType = true,
                     .size = {560, 360},
                     .picture = "dream_bg1",
                     .title = "dream_title",
                     .close = {"dream_close"}}) {}

    // The two buttons are never enabled together. State 0 with 2 spins left allows only the spin,
    // state 0 with none left allows neither, and any other state allows only buying.
    void update(const GC_DREAM_OPENPANELMessage& state) {
        _buy->enable(state.state != 0);
        _spin->enable(state.state == 0 && state.spins != 0);
    }
    // Buying and spinning share this reply type, so the request tells them apart; the answer to
    // buying is dealt with where it is sent. The callback copies the reply because it runs when
    // the reel has finished, after this call has returned.
    void updateSuccess(const GC_DREAM_CLICKMessage& spin, const Click& asked) {
        if (asked.action != Click::SPIN) return;
        _unknown->visible = false;
        _slot->visible = true;
        _slot->play(shown, spin.slot, [this, spin] {
            tellGold(spin.slot);
            startEvent(spin.eventId);
        });
    }
    void clear() override {
        _slot->clear();
        _effect->removeChildren();
    }

private:
    // Indexed by slot - 1: slot 1 doubles and slot 7 gives 25 times. The length also sets the last
    // number of the reel, so the two stay in step.
    static constexpr int MULTIPLIERS[]{2, 3, 4, 8, 10, 15, 25};

    void initChildUI() override {
        picture("dream_girl", {10, 80}, {180, 240});
        picture("dream_txt2", {200, 50});
        inset({200, 95, 335, 130});
        addGoods({230, 115});
        picture("dream_beishu", {325, 148});
        // Covers the place of the multiplier reel until the first answered spin hides it and shows
        // the reel instead.
        _unknown = picture("dream_beishuBtm", {410, 110}, {100, 100});
        _slot = put(
            make<Reel>(ReelLook{
                .size = {100, 100}, .prefix = "dream_slot", .first = 1, .last = std::size(MULTIPLIERS), .seconds = 3}),
            {410, 110});
        _slot->visible = false;
        _buy = untilTold(button({.at = {312, 242}, .word = "dream_cilck1", .background = ButtonUtil::DreamBtn}, [this] {
            // The window closes right after sending, so the answer is tied to the whole run; tied
            // to the window, the notice of success would be lost with it.
            send(Click{.action = Click::BUY}, wholeRun(), {.done = [] { AutoTip::claimed(); }});
            closePanel();
        }));
        _spin = untilTold(
            button({.at = {312, 292}, .word = "dream_cilck2", .background = ButtonUtil::DreamBtn, .id = 1}, [this] {
                Session::sendOrAsk(Click{.action = Click::SPIN}, CG_DREAM_OPENPANELMessage{}, _spin->off());
                _spin->enable(false);  // until a state says otherwise
            }));
        _effect = put(make<View>(), {367, 160});
        // The effect layer is added last and lies above the rest, so it must let the mouse through
        // to what is below.
        _effect->mouseEnabled = _effect->mouseChildren = false;
    }
    void addGoods(Point at) {
        const auto* const goods = shopData().find(10258);
        // Without an entry for these goods the window simply lacks their picture and tooltip.
        if (!goods) return;
        tooltip(*put(make<SWFLoader>(ResourcePath.getPropUrl(goods->imgKey)), at),
                substitute(getString("mall_propTip"), {Ink::label.code(), goods->name, Ink::label.code(), goods->des}),
                170);
    }

    // The gold is 30 times the multiplier: slot 5 stands for 10 and gives 300. Slots from 5 up
    // also get a clip, and a slot outside 1 to 7 announces nothing.
    static void tellGold(int slot) {
        if (slot < 1 || slot > std::ssize(MULTIPLIERS)) return;
        MoneyDrop::run(6, 1);
        AutoTip::addItem(getString("dream_goldNum") + std::to_string(30 * MULTIPLIERS[slot - 1]));
        if (slot >= 5) AutoTip::addMc({"DreamMc", "slotEffect"}, {.at = Point{511, 314}});
    }
    void startEvent(int eventId) {
        enum Type { SHINE = 1, AGAIN, ITEM };
        const auto* const event = dreamEventData().find(eventId);
        // A missing event counts as type 0, which matches no case, so only the effect of the
        // previous spin is removed.
        const int type = event ? event->type : 0;
        _effect->removeChildren();
        if (type == SHINE || type == AGAIN)
            _effect->clip({type == SHINE ? "DreamEffect1" : "DreamEffect2", "slotEffect"});
        // The spin button has been off since the press; the answer to this request can enable it
        // for the extra spin.
        if (type == AGAIN) send(CG_DREAM_OPENPANELMessage{});
        if (type == ITEM) openWith(&DreamEventPanel::update, eventId);
    }

    Ref<Image> _unknown;
    Ref<Reel> _slot;
    Ref<Button> _buy, _spin;
    Ref<View> _effect;
};

const PanelEntry<DreamPanel> dream{"dreamPanel", 310};
const PanelEntry<DreamEventPanel> dreamEvent{"dreamEvent"};
const ReplyTo<&DreamPanel::update> onState;
const ReplyTo<&DreamPanel::updateSuccess> onSpin;

}  // namespace
