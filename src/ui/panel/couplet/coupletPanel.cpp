/*
 * Shows a couplet whose parts light up as the player collects them, sells openings of gifts, and
 * exchanges sets of parts in three rows. One list from the server drives it all: update derives
 * the openings left, the lit lines, the grand prize and the parts held, and passes the stacks on
 * to the rows. Opening gifts and claiming the grand prize call refresh when they succeed, rather
 * than computing the new state here. The lines and the grand prize are two sides of one turning
 * plate, and showSide decides which is in view.
 */
#include <cmath>
#include <numbers>

#include "com/zolt/resource/resourcePath.h"
#include "com/zolt/views/component/controls/swfLoader.h"
#include "data/collection.h"
#include "data/gift.h"
#include "globals/constObject.h"
#include "globals/constantType.h"
#include "manager/link/bag.h"
#include "net/message/couplet.h"
#include "net/message/gather.h"
#include "ui/common/received.h"
#include "ui/component/inputTxt.h"
#include "ui/kit/ask.h"
#include "ui/panel/common/festivalParts.h"
#include "ui/panel/common/smallPrizes.h"
#include "util/colorUtil.h"

namespace {

// LIT is the frame on which a lit line stops; an unlit one stops on frame 1.
constexpr int GRAND_PRIZE_AT = 100, LINES = 4, LIT = 11, COUPLET_EXCHANGE = 1;
// The order matters, because slotPlace works from the index: four for the banner, four for the
// left line, four for the right. Each string is also the end of a picture name and of the imgKey
// that showWords compares.
constexpr std::array<std::string_view, 12> SLOTS{"95",  "96",  "97",  "98",  "99",  "100",
                                                 "101", "102", "140", "141", "142", "143"};

// Slot 2 lies at {194, 90} in the banner, slot 5 at {42, 214} on the left and slot 11 at {288,
// 330} on the right.
Point slotPlace(size_t slot) {  // the banner, the left line, the right line
    const double along = double(slot % 4);
    return slot < 4 ? Point{78 + along * 58, 90} : Point{slot < 8 ? 42.0 : 288.0, 156 + along * 58};
}

// One part of the couplet, and how often it is to be exchanged.
class CoupletExchangeRow final : public View {
public:
    // The id may have no row in the table. The view is still built, with an empty name, and update
    // then does nothing.
    CoupletExchangeRow(BasePanel& window, int id) : _row(collectionData().find(id)) {
        inset({0, 0, 340, 108});
        if (_row && !_row->exchangeItems.empty())
            put(make<SmallPrizes>(SmallPrizesLook{.background = "festival_cell", .iconScale = 0.4, .room = 236}),
                {100, 8})
                ->showGift(_row->exchangeItems[0].itemId);
        text({.at = {10, 26}, .width = 88, .color = Ink::gold, .bold = true})->mytext(_row ? _row->name : "");
        text({.at = {10, 76}, .color = Ink::label})->mytext("请输入兑换次数");
        _count = put(make<InputTxt>(InputLook{.maxChars = 3}), {130, 73});
        _count->total = 0;
        _count->num(0);
        // The lambda looks up _get when pressed, by which time the assignment is done. It also
        // holds the window by reference, so the window has to outlive the row.
        _get = window.untilTold(button({.at = {255, 72}, .label = "Đổi"}, [this, &window, id] {
            Festival::take(window, CG_Exchange_GatherGift_ListMessage{id, _count->num(), COUPLET_EXCHANGE},
                           _get->off());
        }));
    }
    void update(const std::vector<BagStack>& items, const std::vector<int>& heldCodes) {
        if (!_row) return;
        std::optional<int> most;
        for (const auto& need : _row->needItems) {
            std::optional<int> held;
            for (const auto& item : items)
                if (item.codeId == need.itemId) held = std::min(held.value_or(item.num), item.num);
            // The scarcest part sets the limit: with 4 of one and 2 of another, 2 exchanges are
            // possible. A part that is not held counts as 0.
            most = std::min(most.value_or(held.value_or(0)), held.value_or(0));
        }
        // heldCodes contains just the types that showWords lets through, so a needed part of
        // another type keeps the button off even if it is in the bag.
        _get->enable(std::ranges::all_of(
            _row->needItems, [&](const Prize& need) { return std::ranges::count(heldCodes, need.itemId) > 0; }));
        _count->offer(most.value_or(0), most.value_or(0));
    }

private:
    const CollectionTempData* const _row;
    Ref<InputTxt> _count;
    Ref<Button> _get;
};

class CoupletPanel final : public BasePanel, public Shows<> {
public:
    CoupletPanel()
        : BasePanel({.panelId = 160,
                     .isMask = true,
                     .size = {760, 500},
                     .frame = FrameStyle::gift,
                     .title = "coupletYear_title"}) {}

    void show() override { initMc(); }
    void ask() override { send(CG_Get_Gather_ListMessage{}); }
    void update(const GC_Get_Gather_ListMessage& list) {
        // Never below 0, even if more openings were used today than totalGet allows.
        _count->total = std::max(0, ConstObject.totalGet - list.dayUseNum);
        _left->mytext(std::to_string(_count->total));
        // The number of uses that light one line. With curGet at 100 a step is 25, so 60 uses
        // light 2 lines. A curGet below 4 gives step 0, which must not become a divisor.
        const int step = ConstObject.curGet / LINES;
        light(step > 0 ? list.useNum / step : 0);
        showGrandPrize(list.useNum >= GRAND_PRIZE_AT);
        // A copy, since the reply is const and the stacks in the temporary bag have to be taken
        // out.
        auto items = list.stacks;
        std::erase_if(items, [](const BagStack& item) { return item.place == ConstantType.EQUIP_TEMP_BAG; });
        if (!items.empty()) showWords(items);
    }
    void clear() override {
        _open->enable(false);
        _words->removeChildren();
        _prize->clear();
        _count->num(0);
    }

private:
    void initChildUI() override {
        _left = Festival::labelled(*this, "Số lần mở còn lại hôm nay:", {42, 50}, 165);
        button({.at = {660, 44}, .label = "Túi Đồ"}, [] { LinkManager::toBag(); });
        inset({28, 78, 330, 322});
        // Darkened pictures of the whole couplet are the ground; showWords lays the coloured ones
        // over them at the same places.
        for (size_t slot = 0; slot < SLOTS.size(); ++slot)
            ColorUtil::setBlackColor(*picture("coupletYear_" + std::string(SLOTS[slot]), slotPlace(slot)));
        // Put at the origin, so that slotPlace gives the same spot here as for the dark pictures,
        // and after them, so that it covers them.
        _words = put(make<View>(), {});
        // The prize is prepared here but not yet put into the window; showSide does that when the
        // lines have turned away.
        _prize->handCursor = true;
        _prize->moveTo({154, 222});
        _prize->onClick([this] { claimGrandPrize(); });
        text({.at = {60, 425}, .color = Ink::label})->mytext("Số lần mở:");
        _count =
            put(make<InputTxt>(InputLook{.maxChars = 3}, [this] { _open->enable(_count->num() > 0); }), {135, 422});
        _count->total = 0;
        _count->num(0);
        _open =
            button({.at = {215, 418}, .background = ButtonUtil::BigYellow, .label = "Mở Quà"}, [this] { openGifts(); });
        _open->enable(false);
        // The rows exchange the collections 98, 99 and 100. Each is 108 high, which leaves 6
        // between them.
        for (int i = 0; i < 3; ++i)
            _rows.push_back(put(make<CoupletExchangeRow>(*this, 98 + i), {388, 78.0 + i * 114}));
        text({.at = {388, 424}, .width = 340, .color = Ink::faint})->myHtmlText(getString("couplet_tip"));
    }
    // Makes the lines once. Later showings keep the clip with its lit lines and its side.
    void initMc() {
        if (_lines) return;
        _lines = clip({"LineMc", "coupletYearMc"}, {193, 268});
        light(0);
    }
    // The clip's children count from 1. Before the lines exist this does nothing, and a missing
    // child is passed over.
    void light(int lit) {
        for (int line = 1; _lines && line <= LINES; ++line)
            if (auto* const one = _lines->child<Clip>(substitute("line{0}", {line})))
                one->gotoAndStop(line <= lit ? LIT : 1);
    }
    void showGrandPrize(bool unlocked) {
        const auto* const gift = gifBoxData().find(ConstObject.coupletGiftId);
        _prize->load(gift ? ResourcePath.getPropUrl(gift->imgKey) : "");
        tooltip(*_prize, giftBoxTip(ConstObject.coupletGiftId), 200);
        if (!unlocked || !_lines) return turnBack();
        // The height of what turns evenly about its horizontal axis.
        const Ease turning = [](double part) { return (1 - std::cos(part * std::numbers::pi)) / 2; };
        // Starting from scaleY 1 this follows cos(pi * part): 0.5 after a third of the time, 0 at
        // half, -1 at the end. showSide runs at each step, so the sides change as the height
        // passes 0. If the lines are already turned, the tween runs from -1 to -1 and the prize
        // stays in view.
        tween(shown, *_lines, 1, {.scaleY = -1, .ease = turning, .step = [this] { showSide(); }});
    }
    void turnBack() {
        if (!_lines) return;
        // Stopped first, or a turn still running would overwrite the scaleY set next.
        stopTweens(*_lines);
        _lines->scaleY = 1;
        showSide();
    }
    // The prize is the back of the lines.
    void showSide() {
        _lines->visible = _lines->scaleY > 0;
        // Puts the prize in or takes it out, so it can be clicked just while it is the side in
        // view.
        setChild(_prize, !_lines->visible);
    }
    void showWords(const std::vector<BagStack>& items) {
        _words->removeChildren();
        std::vector<int> heldCodes;
        for (const auto& item : items) {
            const auto* const row = collectionItemData().find(item.codeId);
            // Other types are neither drawn nor counted as held.
            if (!row || (row->type != 1 && row->type != 4 && row->type != 5)) continue;
            heldCodes.push_back(item.codeId);
            // An imgKey of "collection/95" fills the slot named "95". A part that matches no slot
            // is not drawn but still counts in heldCodes.
            for (size_t slot = 0; slot < SLOTS.size(); ++slot)
                if (const std::string name(SLOTS[slot]); row->imgKey == "collection/" + name)
                    _words->picture("coupletYear_" + name, slotPlace(slot));
        }
        for (const auto& row : _rows) row->update(items, heldCodes);
    }
    void openGifts() {
        const int count = _count->num();
        // The count is fixed when the question appears, so the number sent is the one whose cost
        // the player agreed to: 3 openings at a coupletCost of 20 ask for 60.
        confirmThen<AlertNew>(
            shown, substitute(getString("coupletCostSure"), {count * ConstObject.coupletCost}), [this, count] {
                send(CG_Act_CollectSpring_OpenGiftMessage{count}, shown, {.done = [this] { refresh(); }});
                // Back to zero, so that a further opening needs a new number.
                _count->num(0);
                _open->enable(false);
            });
    }
    // Turns the plate back and puts out the lines without waiting for the reply, so the prize
    // cannot be clicked again meanwhile. A refusal lights all four lines and turns the prize up
    // once more.
    void claimGrandPrize() {
        const auto granted = [this] {
            AutoTip::claimed();
            refresh();
        };
        send(CG_Act_CollectSpring_AwardMessage{}, shown, {.done = granted, .refused = [this] {
                                                              light(LINES);
                                                              showGrandPrize(true);
                                                          }});
        turnBack();
        light(0);
    }

    Ref<GameTextField> _left;
    Ref<View> _words;
    Ref<Clip> _lines;
    // Held by the panel itself, because it is often no child of the window and has to survive
    // being taken out.
    const Ref<SWFLoader> _prize = make<SWFLoader>();
    Ref<InputTxt> _count;
    Ref<Button> _open;
    std::vector<Ref<CoupletExchangeRow>> _rows;
};
const PanelEntry<CoupletPanel> entry{"coupletPanel", 243};
const ReplyTo<&CoupletPanel::update> onItems;

// Takes all it needs from the reply and touches no state of the panel.
void showOpened(const GC_Act_CollectSpring_OpenGiftMessage& opened) { showReceived(opened.prizes); }
const GoOnReply<&showOpened> onOpened;

}  // namespace
