/*
 * Shows three heroes' chains of events, lets the player finish open ones and hands out the prizes.
 * The first panel keeps the latest list, draws stars, prizes and buttons from it, and passes it on
 * when a chain is opened. Finishing and claiming send the same message with a different kind. Its
 * reply only leads to a request for a new list, which then redraws both panels, so no status is
 * changed here by a click alone.
 */
#include "data/eventLink.h"
#include "data/gift.h"
#include "data/globalText.h"
#include "net/message/eventLink.h"
#include "ui/kit/openOnReply.h"
#include "ui/kit/prizeGrid.h"
#include "ui/kit/window.h"
#include "util/bagItem.h"
#include "util/colorUtil.h"

namespace {

using EventList = GC_EventLink_GetListMessage;
constexpr int TYPE_CODES[]{352004, 152006, 142004};  // of the three heroes
// The ids follow from these numbers: 1 to 15 are the chains, five to a hero, 16 to 18 are the
// heroes' prizes, and 19 is the final one.
constexpr int CHAIN = 5, FIRST_PRIZE = 16, FINAL_PRIZE = 19;
constexpr CloseLook CLOSE{"EventLink_close"};

// An event that the list does not name counts as locked, so callers need no case of their own for
// it.
int statusOf(const EventList& list, int eventId) {
    const auto found = std::ranges::find(list.eventList, eventId, &LinkEvent::eventid);
    return found == list.eventList.end() ? LinkEvent::LOCKED : found->status;
}

// One event of a hero's chain: what happens, what it needs and what it brings.
class EventLinkCardItem final : public View {
public:
    static constexpr Extent SIZE{186, 190};
    EventLinkCardItem(int eventId, int status) {
        // Drawn before the lookup, so an id without a row still leaves an empty frame in its
        // place.
        inset({0, 0, SIZE.width, SIZE.height});
        const auto* const row = eventLinkData().find(eventId);
        if (!row) return;
        text({.at = {0, 6}, .width = SIZE.width, .color = Ink::gold, .bold = true, .align = "center"})
            ->myHtmlText(getTxt(row->name));
        text({.at = {8, 30}, .width = SIZE.width - 16, .size = 11})
            ->myHtmlText(getTxt(row->desc) + prizeLine("Cần: ", row->needItem) +
                         prizeLine("Thưởng: ", row->rewardItem));
        if (status == LinkEvent::OPEN) {
            button({.at = {44, 150}, .background = ButtonUtil::BigYellow, .label = "Hoàn Thành"}, [eventId] {
                send(CG_EventLink_FinishMessage{LinkEvent::STAR, eventId});
            });
            // The button takes the place of the status line, so an open event must not get that
            // far.
            return;
        }
        // Anything from DONE upwards reads as finished and anything below as not yet open. This
        // relies on the order of the status values.
        text({.at = {0, 158}, .width = SIZE.width, .bold = true, .align = "center"})
            ->myHtmlText(status >= LinkEvent::DONE ? Ink::gain("Đã hoàn thành") : Ink::off("Chưa mở"));
    }

private:
    static std::string prizeLine(std::string_view label, const Prize& prize) {
        // An item without a name adds nothing, not even its label. Otherwise the break in front
        // puts it on a line of its own under the description.
        const auto item = EquipUtil::getBagItemVo(prize);
        return item.name.empty() ? "" : "<br>" + labelValueHtml(label, substitute("{0}*{1}", {item.name, item.num}));
    }
};

class EventLinkInfoPanel final : public BasePanel {
public:
    EventLinkInfoPanel()
        : BasePanel({.panelId = 552,
                     .isMask = true,
                     .isPopType = true,
                     .size = {630, 460},
                     .picture = "EventLink_bg4",
                     .close = CLOSE}) {}

    void setHero(int hero, const EventList& list) {
        // Columns and rows of the five cards in a grid of 3 by 2. The place {1, 0} is left out, as
        // the middle picture fills it. STEP is a card's size plus gaps of 8 and 6, so the last
        // card stands at 28 + 2 * 194 = 416 and 48 + 196 = 244.
        constexpr Point PLACES[]{{0, 0}, {2, 0}, {0, 1}, {1, 1}, {2, 1}}, CORNER{28, 48}, STEP{194, 196};
        // Also remembers the hero, so that update can draw the same chain from a newer list.
        const std::string number = std::to_string(_hero = hero);
        // The whole chain is drawn anew each time; without this the old cards would stay among the
        // new ones.
        _content->removeChildren();
        _content->picture("EventLink_bg" + number, {20, 40}, {590, 402});
        centreAcross(*_content->picture("EventLink_title" + number, {0, -10}));
        _content->picture("EventLink_midCard" + number, CORNER + Point{STEP.x, 0}, EventLinkCardItem::SIZE);
        // Hero 1 gets the events 1 to 5, hero 2 gets 6 to 10 and hero 3 gets 11 to 15.
        for (int id = (hero - 1) * CHAIN + 1; const Point place : PLACES) {
            _content->put(make<EventLinkCardItem>(id, statusOf(list, id)),
                          CORNER + Point{place.x * STEP.x, place.y * STEP.y});
            ++id;
        }
    }
    void update(const EventList& list) { setHero(_hero, list); }

private:
    void initChildUI() override { _content = put(make<View>(), {}); }
    int _hero = 1;
    Ref<View> _content;
};

// Three heroes' chains of events, the prize of each and the final one.
class EventLinkPanel final : public BasePanel {
public:
    EventLinkPanel()
        : BasePanel({.panelId = 551,
                     .isMask = true,
                     .isPopType = true,
                     .size = {620, 430},
                     .picture = "EventLink_bg",
                     .title = "EventLink_title",
                     .close = CLOSE}) {}

    void update(const EventList& list) {
        // Must come first, because showHero and showClaimable read from _list and not from the
        // argument.
        _list = list;
        for (size_t i = 0; i < _heroes.size(); ++i) showHero(_heroes[i], TYPE_CODES[i], FIRST_PRIZE + int(i));
        showClaimable(FINAL_PRIZE, [this](bool on) { _receive->enable(on); });
        // The reward of this row is a gift, and the grid shows what is in it.
        if (const auto* const row = eventLinkData().find(FINAL_PRIZE))
            _finalPrize->show(giftContents(row->rewardItem.itemId));
    }
    void finished(const GC_EventLink_FinishMessage&) {
        AutoTip::claimed();
        send(CG_EventLink_GetListMessage{});
    }

private:
    struct Hero {
        Ref<Button> open;
        Ref<View> stars;
        Ref<PrizeItem> prize;
    };

    void initChildUI() override {
        for (int number = 1; auto& hero : _heroes) {
            // Gives 22, 217 and 412, which leaves 9 between frames 186 wide.
            const double left = 195.0 * number - 173;
            inset({left, 44, 186, 230});
            hero.prize = put(make<PrizeItem>(PrizeItem::Handler{}, CellKeys{"EventLink_slotBG1", ""}), {left + 50, 60});
            hero.prize->bgVisible(false);
            hero.prize->setIconScale(0.5);
            hero.stars = put(make<View>(), {left + 30, 180});
            // number is captured by value, as the loop moves on. _list is read at the click, so
            // the chain opens with the newest list.
            hero.open = button({.at = {left + 33, 222},
                                .word = "EventLink_txt" + std::to_string(number + 2),
                                .background = "EventLink_btn",
                                .id = uint32_t(number)},
                               [this, number] { openWith(&EventLinkInfoPanel::setHero, number, _list); });
            ++number;
        }
        inset({22, 284, 576, 126});
        _finalPrize = put(makePrizeGrid({.columns = 5, .step = {88, 0}}, "EventLink_slotBG", 0.7), {32, 300});
        _receive = button({.at = {485, 330}, .word = "EventLink_txt1", .background = "EventLink_btn2", .id = 4},
                          [] { claim(FINAL_PRIZE); });
        // showClaimable leaves the button alone for some statuses, so it has to start switched
        // off.
        _receive->enable(false);
    }

    static void claim(int eventId) { send(CG_EventLink_FinishMessage{LinkEvent::PRIZE, eventId}); }
    void showClaimable(int eventId, const std::function<void(bool)>& show) const {  // other states change nothing
        const int status = statusOf(_list, eventId);
        if (status == LinkEvent::CLAIMABLE || status == LinkEvent::LOCKED || status == LinkEvent::DONE)
            show(status == LinkEvent::CLAIMABLE);
    }
    void showHero(const Hero& hero, int typeCode, int prizeId) {
        // Only the hero whose type is the current one can have his chain opened from here.
        hero.open->enable(typeCode == _list.curTypeCode);
        // Counts this hero's finished events. The stars fill from the left, whichever events are
        // done: three of them give three stars and two empty places.
        const auto stars = std::ranges::count_if(_list.eventList, [typeCode](const LinkEvent& one) {
            return one.typeCode == typeCode && one.eventType == LinkEvent::STAR && one.status >= LinkEvent::DONE;
        });
        hero.stars->removeChildren();
        for (int i = 0; i < CHAIN; ++i)
            hero.stars->picture(i < stars ? "EventLink_star" : "EventLink_starbg", {26.0 * i, 0}, {22, 22});

        PrizeItem& cell = *hero.prize;
        // The cell may be captured by reference, because showClaimable calls this before it
        // returns. The click handler lives on and so keeps prizeId by value. Setting it to null
        // takes the click away once the prize has been claimed.
        showClaimable(prizeId, [&cell, prizeId](bool on) {
            cell.clickHandle = on ? PrizeItem::Handler([prizeId](EquipItem&) { claim(prizeId); }) : nullptr;
            cell.handCursor = on;
            ColorUtil::greyUnless(on, cell);
        });
        const auto* const row = eventLinkData().find(prizeId);
        if (!row) return;
        // Works on a copy, so that changing the number leaves the row of the table as it is.
        Prize prize = row->rewardItem;
        if (prize.itemNum == 1) prize.itemNum = 0;  // a single one wears no number
        cell.update(prize);
    }

    EventList _list;
    std::array<Hero, std::size(TYPE_CODES)> _heroes;
    Ref<PrizeGrid> _finalPrize;
    Ref<Button> _receive;
};

const PanelEntry<EventLinkPanel> overview{"eventLinkPanel"};
const PanelEntry<EventLinkInfoPanel> chain{"eventLinkInfoPanel"};
const OpenOnReply<&EventLinkPanel::update> onList;
const ReplyTo<&EventLinkInfoPanel::update> onChain;
const ReplyTo<&EventLinkPanel::finished> onFinish;

}  // namespace
