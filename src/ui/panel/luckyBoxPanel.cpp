/*
 * Plays a draw on a wheel of eight slots. The start button sends a request, the server's reply
 * names the prize, and the wheel turns to the slot of that prize before the rewards are shown, so
 * the outcome is settled before anything moves. A separate listener books the same prizes straight
 * from the reply and does not depend on the animation or on the window being open. Both sides use
 * the two helpers at the top, so what is shown and what is booked agree.
 */
#include "data/luckyStar.h"
#include "net/message/luckyBox.h"
#include "ui/common/rewards.h"
#include "ui/kit/cooldown.h"
#include "ui/kit/pointerWheel.h"
#include "ui/kit/window.h"

namespace {

constexpr int SLOTS = 8;
constexpr Prize EXTRA{7, 10940, 1};  // comes with every draw

// Slots count from 1 and follow the order of the table: the row at index 2 gives slot 3. An
// unknown id makes find() return the end, whose distance equals the size and so fails the bound;
// rows from index 8 on fail it as well.
int slotOf(int prizeId) {  // 0: it is not on the wheel
    const auto& rows = luckyBoxData();
    const auto place = std::ranges::find(rows, prizeId, &LuckyBoxData::id) - rows.begin();
    return prizeId > 0 && place < std::min<ptrdiff_t>(SLOTS, std::ssize(rows)) ? int(place) + 1 : 0;
}
// The slot must be one that slotOf() found. A 0 would index before the first row, so callers test
// for it first.
std::vector<Prize> prizesAt(int slot) { return {luckyBoxData()[static_cast<size_t>(slot - 1)], EXTRA}; }

// The wheel inside the lucky box of the bag.
class LuckyBoxPanel final : public BasePanel {
public:
    LuckyBoxPanel()
        : BasePanel({.panelId = 291,
                     .isMask = true,
                     .size = {480, 540},
                     .picture = "luckyBox_bg",
                     .title = "luckyBox_title",
                     .close = {"luckyBox_btn"}}) {}

    void ask() override { send(CG_GOODGIFT_OPENMessage{}); }
    void update(const GC_GOODGIFT_OPENMessage& held) { showTip(held.boxes, held.keys); }
    void drawn(const GC_GOODGIFT_ACTIONMessage& draw) {
        // The counts are refreshed before the prize is looked up, so they are right even if the
        // prize has no slot.
        showTip(draw.boxes, draw.keys);
        const int slot = slotOf(draw.prizeId);
        if (!slot) return;
        if (!isOpened) return showRewards(prizesAt(slot));  // he has closed it meanwhile
        // Started before the spin, so that further presses on the start button send nothing while
        // the wheel turns.
        _rolling.start();
        // The slot is captured by value, because the message may be gone when the wheel comes to
        // rest.
        _wheel->spin(shown, slot, [slot] { showRewards(prizesAt(slot)); });
    }
    void clear() override {
        _wheel->reset();
        // Without this reset, a window cleared in mid-spin would go on ignoring the start button
        // after it is opened again.
        _rolling.reset();
        showTip(0, 0);
    }

private:
    void initChildUI() override {
        constexpr Point MIDDLE{240, 262};
        picture("luckyBox_wheel", MIDDLE + Point{-218, -218}, {436, 436});
        const WheelLook look{.slots = SLOTS,
                             .firstAngle = 22.5,
                             .pointer = {"LuckyBoxKey", "LuckyBoxTurnplate"},
                             .flash = {"LuckyBoxEffect", "LuckyBoxTurnplate"},
                             .prizeRadius = 137,
                             .lampRadius = 204,
                             .lamps = 12,
                             .leastAngle = 0};
        _wheel = put(make<PointerWheel>(look), MIDDLE);
        // The numbering from 1 in table order has to agree with slotOf(), or the pointer would
        // stop at another prize.
        for (int slot = 0; const auto& row : luckyBoxData()) _wheel->fill(++slot, row);
        const auto start = button({.background = "luckyBox_start"}, [this] {
            if (_rolling.isOver()) send(CG_GOODGIFT_ACTIONMessage{});
        });
        // The button is centred once it exists, since its size comes from its background picture.
        start->moveTo(MIDDLE + Point{-start->width() / 2, -start->height() / 2});
        _tip = text({.at = {24, 488}, .width = 432, .align = "center"});
        showTip(0, 0);
    }
    // The text takes the keys as {0} and the boxes as {1}, the reverse of the parameters.
    void showTip(int boxes, int keys) { _tip->myHtmlText(substitute(getString("luckyBox_tip"), {keys, boxes})); }

    Cooldown _rolling{3500};
    Ref<PointerWheel> _wheel;
    Ref<GameTextField> _tip;
};
const PanelEntry<LuckyBoxPanel> entry{"luckyBoxPanel"};
const ReplyTo<&LuckyBoxPanel::update> onState;
const ReplyToBuilt<&LuckyBoxPanel::drawn> onDraw;

// Runs for the same reply as drawn() and skips a prize without a slot in the same way, so nothing
// is booked that the window would not show.
void bookPrizes(const GC_GOODGIFT_ACTIONMessage& draw) {
    if (const int slot = slotOf(draw.prizeId)) bookRewards(prizesAt(slot));
}
const OnReply<&bookPrizes> onPrizes;

}  // namespace
