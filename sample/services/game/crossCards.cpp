/*
 * Serves two cards of tasks laid out in rows and columns, where a full line earns a gift: one card
 * runs over five days, the other is new each day. A card is not stored but built from the player's
 * present figures at each request, and building it also notes completed days in the CrossCards
 * record. The base Card works out cells and lines, the derived cards add gifts for days, and
 * take() hands a gift out from the states computed just before.
 */
#include "data/crossCard.h"
#include "feastKit.h"
#include "lord.h"
#include "mailBox.h"
#include "net/message/crossCard.h"

namespace {

using Slot = CrossCardSlot;

struct CrossCards {
    static constexpr const char* name = "crossCards";
    // 0 until the first look, which starts the five days.
    int32_t firstDay = 0;                // on which he first looked at the five
    int32_t completed = 0;               // of them, a bit for each
    int32_t daysDone = 0, lastDone = 0;  // of the daily card
    void fields(Fields& f) { f(firstDay, daysDone, completed, lastDone); }
};

// The tasks of a row measure the same thing, as the sample's tables describe them.
int32_t progressIn(int32_t row, Player& player) {
    const auto& lord = player.record<Lord>();
    const int32_t measures[]{lord.level, player.record<Till>().spentToday(), lord.maxWave, lord.vipLevel};
    // Rows count from 1 to 4; another number would read outside the array.
    return measures[row - 1];
}

// One card on one day: its cells, and the gifts of its lines.
template <class Granted>
struct Card {
    // A task's id holds its place: 23 stands in row 2 and column 3. A task that is done counts for
    // both its lines, and a line is full when its count equals `side`, the number of tasks in it.
    Card(Player& player, const Table<VerticalInfoData>& tasks, int32_t side) : player(player) {
        std::map<int32_t, int32_t> done;  // by the slots of lines
        for (const auto& task : tasks) {
            cells.push_back({task.cardId, progressIn(task.cardId / 10, player)});
            const bool isDone = cells.back().value >= task.num;
            // The index creates a count even when 0 is added, so lines without a finished task are
            // offered too, as not reached.
            done[Slot::ofRow(task.cardId / 10)] += isDone;
            done[Slot::ofColumn(task.cardId % 10)] += isDone;
            isComplete = isComplete && isDone;
        }
        for (const auto& [slot, count] : done) offer(slot, count == side, ofToday(slot));
    }
    // Puts the day into the number, so that a gift can be taken again tomorrow. Slot 12 on day
    // 20000 becomes 200000012. Slots must stay below 10000, or they would run into the next day's
    // numbers.
    static int32_t ofToday(int32_t slot) { return Calendar::today() * 10'000 + slot; }

    // Notes the number under which the claim is remembered, adds the gift with its state, and
    // returns that state for the caller to use.
    int32_t offer(int32_t slot, bool reached, int32_t reward) {
        rewards[slot] = reward;
        return gifts.emplace_back(CrossCardRecord{slot, Feast::claimState<Granted>(player, reward, reached)}).value;
    }
    // For a slot that the card does not have, rewards[slot] makes a 0, but the condition beside it
    // is then false as well.
    bool take(Visit& visit, int32_t slot, const Table<VerticalGitData>& table) {
        const auto gift = std::ranges::find(gifts, slot, &CrossCardRecord::id);
        const auto* const row = table.find(slot);
        return claim(visit, Granted::type, rewards[slot], row && gift != gifts.end() && gift->value,
                     {Feast::giftBox(row ? row->giftId : 0)});
    }

    // Lists the gifts that are ready and would be lost at midnight. Those for days and milestones
    // are kept under numbers without a date, so the comparison with ofToday leaves them out.
    std::vector<Prize> leftToday(const Table<VerticalGitData>& table) const {
        std::vector<Prize> left;
        const bool hasPlayed = player.record<Till>().spentToday();  // the other rows fill by themselves
        for (const auto& [slot, state] : gifts)
            if (const auto* const row = table.find(slot);
                row && hasPlayed && state == 1 && rewards.at(slot) == ofToday(slot))
                left.push_back(Feast::giftBox(row->giftId));
        return left;
    }

    Player& player;
    CrossCardRecords cells, gifts;
    std::map<int32_t, int32_t> rewards;  // the number under which each slot is remembered as taken
    bool isComplete = true;
};

struct FiveDayCard : Card<GC_FREELY_AWARDMessage> {
    explicit FiveDayCard(Player& player) : Card(player, verticalInfoData(), 3) {
        constexpr int32_t DAYS = GC_FREELY_OPENPANELMessage::DAYS, TAKEN = 2;
        auto& own = player.record<CrossCards>();
        // With firstDay 100, day 102 is the third. After the five days the card stays on the last
        // one.
        today = std::clamp(Calendar::today() - own.firstDay + 1, 1, DAYS);
        // The bit is only ever set, so a day once completed stays so, even when the figures of a
        // later day fall short.
        own.completed |= isComplete << today;
        for (int32_t day = 1; day <= DAYS; ++day)
            days.push_back({day, offer(Slot::ofDay(day), own.completed >> day & 1, Slot::ofDay(day))});
        // This gift opens when the gifts of all the days have been taken; being ready to take is
        // not enough.
        offer(Slot::ALL_DAYS, std::ranges::count(days, TAKEN, &CrossCardRecord::value) == DAYS, Slot::ALL_DAYS);
    }
    int32_t today;
    CrossCardRecords days;
};

struct DailyCard : Card<GC_BRANKD_AWARDMessage> {
    explicit DailyCard(Player& player) : Card(player, verticalDailyInfoData(), 4) {
        auto& own = player.record<CrossCards>();
        // The card is rebuilt many times a day, so the count goes through isNewDay, which gets the
        // day last counted, and rises by one a day rather than one a look.
        if (isComplete) own.daysDone += Calendar::isNewDay(own.lastDone);
        offer(Slot::WHOLE_CARD, isComplete, ofToday(Slot::WHOLE_CARD));
        // The row's own id serves as the number here, so a milestone can be taken once and not
        // daily.
        for (const auto& row : verticalDailyGitData())  // a milestone's id tells its days
            if (row.cardId > Slot::ALL_DAYS) offer(row.cardId, own.daysDone >= row.cardId - Slot::ALL_DAYS, row.cardId);
    }
};

// Asked after each request, they also notice a card that is completed while its window is closed.
const Perishable linesOfFiveDays("Tung Hoành", [](Player& player) {
    // Without a first day the clamp would give the last of the five, and a complete card would be
    // noted for it.
    const bool hasBegun = player.record<CrossCards>().firstDay;
    return hasBegun ? FiveDayCard(player).leftToday(verticalGitData()) : std::vector<Prize>();
});
const Perishable linesOfTheDay("Tung Hoành",
                               [](Player& player) { return DailyCard(player).leftToday(verticalDailyGitData()); });

const Serves fiveDays(CG_FREELY_OPENPANELMessage::type, [](Visit& visit) {
    // Must come before the card is built, which reckons its day from this one.
    if (int32_t& first = visit.player.record<CrossCards>().firstDay; !first) first = Calendar::today();
    const FiveDayCard card(visit.player);
    visit.reply.add(GC_FREELY_OPENPANELMessage{card.today, card.days, card.cells, card.gifts});
});
const Serves fiveDayGift(CG_FREELY_AWARDMessage::type, [](Visit& visit) {
    if (FiveDayCard(visit.player).take(visit, visit.asked<CG_FREELY_AWARDMessage>().slot, verticalGitData()))
        visit.reply.add(GC_FREELY_AWARDMessage{});
});

const Serves daily(CG_BRANKD_OPENPANELMessage::type, [](Visit& visit) {
    // Building the card may raise daysDone, so it has to happen before the reply reads that
    // figure.
    const DailyCard card(visit.player);
    visit.reply.add(GC_BRANKD_OPENPANELMessage{visit.player.record<CrossCards>().daysDone, card.cells, card.gifts});
});
const Serves dailyGift(CG_BRANKD_AWARDMessage::type, [](Visit& visit) {
    const int32_t slot = visit.asked<CG_BRANKD_AWARDMessage>().slot;
    if (!DailyCard(visit.player).take(visit, slot, verticalDailyGitData())) return;
    visit.reply.add(GC_BRANKD_AWARDMessage{visit.player.record<CrossCards>().daysDone, slot});
});

}  // namespace
