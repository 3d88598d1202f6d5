/*
 * Runs three chains of gifts: one for the first seven days, one of timed gifts that carries on
 * across days, and one of online gifts that starts over daily. Each request builds the chain
 * afresh from the player's record and the tables, and a claim is granted only if that fresh chain
 * shows the gift as ready. The first week is kept as bits for days present and taken; the timed
 * chains keep a count of gifts taken and the moment the current wait began.
 */
#include "../onGranted.h"
#include "../order.h"
#include "calendar.h"
#include "data/activity.h"
#include "lord.h"
#include "mailBox.h"
#include "net/message/loginGift.h"
#include "refusals.h"
#include "stock.h"

namespace {

using Chain = GC_Get_Activity_InfoMessage;
constexpr int32_t WEEK = 7, FIRST_ONLINE = 101;

// The first week begins with the first login. A day on which the player stayed away is lost.
struct FirstWeek {
    static constexpr const char* name = "firstWeek";
    // 0 means that the week has not begun; dayOf sets it on first use.
    int32_t firstDay = 0;
    // Day n is bit n, so bit 0 stays unused: present on days 1 and 3 is 2 + 8 = 10.
    int32_t present = 0, taken = 0;  // a bit for each day
    void fields(Fields& f) { f(firstDay, present, taken); }
};

// Also records today as present, so calling it is not a mere look.
int32_t dayOf(Player& player) {              // from 1
    constexpr int32_t NEWCOMER_UP_TO = 100;  // a wave; who begins further on has had his week
    auto& week = player.record<FirstWeek>();
    // Setting the start a week back makes today day 8, past the end, so nothing in the week can be
    // claimed.
    if (!week.firstDay) week.firstDay = Calendar::today() - (player.record<Lord>().maxWave > NEWCOMER_UP_TO ? WEEK : 0);
    // Never below 1, even if the first day lies ahead of today, which also keeps the shift below
    // valid.
    const int32_t today = std::max(1, Calendar::today() - week.firstDay + 1);
    if (today <= WEEK) week.present |= 1 << today;
    return today;
}
const OnServed presence([](int, Visit& visit) { dayOf(visit.player); });  // also if he never looks at his gifts

Chain weekOf(Player& player) {
    const int32_t today = dayOf(player);
    const auto& week = player.record<FirstWeek>();
    Chain chain{.kind = Chain::SEVEN_DAYS, .day = std::min(today, WEEK), .gifts = {}};
    for (const auto& row : activity7Day()) {
        // The order of the tests matters. On day 3 with present 10, row 1 is READY, row 2 MISSED
        // and row 4 NOT_YET. From day 8 on, whatever was not taken is MISSED, even for days he was
        // there.
        const auto state = week.taken >> row.id & 1                      ? ActivityBean::TAKEN
                           : row.id > today                              ? ActivityBean::NOT_YET
                           : today <= WEEK && week.present >> row.id & 1 ? ActivityBean::READY
                                                                         : ActivityBean::MISSED;
        chain.gifts.push_back({.id = row.id, .actId = row.id, .state = state, .items = row.items});
    }
    return chain;
}

const Perishable giftsOfTheWeek(
    "Quà Bảy Ngày",
    [](Player& player) {
        std::vector<Prize> left;
        for (const auto& gift : weekOf(player).gifts)
            if (gift.state == ActivityBean::READY) left.insert(left.end(), gift.items.begin(), gift.items.end());
        return left;
    },
    [](Player& player) { return player.record<FirstWeek>().firstDay + WEEK - 1; });

// The wait for a gift begins when the one before is taken. The online gifts begin anew each day.
struct TimedGifts {
    static constexpr const char* name = "timedGifts";
    struct Progress {
        int32_t taken = 0;
        Long since{};
        void fields(Fields& f) { f(taken, since); }
    };
    Progress threeDays, online;
    int32_t onlineDay = 0;

    // The way to reach either progress, since the daily reset of the online gifts happens here.
    // Any kind other than ONLINE gets the three-day progress, which is never reset here.
    Progress& of(int32_t kind) {
        if (Calendar::isNewDay(onlineDay)) online = {};
        return kind == Chain::ONLINE ? online : threeDays;
    }
    void fields(Fields& f) { f(threeDays, online, onlineDay); }
};

// For the timed kinds the chain holds at most one gift, the next to be taken. It is empty when the
// table has no further row or the kind is unknown, and a claim then finds nothing.
Chain chainOf(Player& player, int32_t kind) {
    if (kind == Chain::SEVEN_DAYS) return weekOf(player);
    auto& progress = player.record<TimedGifts>().of(kind);
    // The first wait, and the first of each new online day, starts when the chain is first asked
    // for.
    if (progress.since.isZero()) progress.since = Long::of(epochMilliseconds());
    Chain chain{.kind = kind, .day = 1, .gifts = {}};
    const auto offer = [&](int32_t actId, int32_t seconds, const std::vector<Prize>& items) {
        // The time to a past moment is negative, so it shortens the wait: 180 seconds begun 60
        // seconds ago leave 120.
        const int64_t left = std::max<int64_t>(0, seconds + Calendar::millisecondsTo(progress.since) / 1000);
        chain.gifts.push_back({actId, actId, left ? ActivityBean::NOT_YET : ActivityBean::READY, int32_t(left), items});
    };
    const int32_t next = progress.taken + 1;
    if (const auto* const row = activity3Day().find(next); row && kind == Chain::THREE_DAYS)
        offer(next, row->cdTime, row->items);
    // The wait grows with each gift: the first is 101 after 60 seconds, the second 102 after 120.
    if (const auto* const row = activityOnLine().find(next); row && kind == Chain::ONLINE)
        offer(FIRST_ONLINE + progress.taken, 60 * next, row->items);
    return chain;
}

const Serves info(CG_Get_Activity_InfoMessage::type, [](Visit& visit) {
    visit.reply.add(chainOf(visit.player, visit.asked<CG_Get_Activity_InfoMessage>().kind));
});

const Serves reward(CG_Act_RewardMessage::type, [](Visit& visit) {
    const auto asked = visit.asked<CG_Act_RewardMessage>();
    // A copy of the list, so the gift found in it stays valid while the progress below moves on.
    const auto gifts = chainOf(visit.player, asked.kind).gifts;
    const auto gift = std::ranges::find(gifts, asked.actId, &ActivityBean::actId);
    if (gift == gifts.end() || gift->state != ActivityBean::READY)
        return visit.reply.refuse(GC_Act_RewardMessage::type, Refusal::NOT_REACHED);
    if (asked.kind == Chain::SEVEN_DAYS) {
        // For this chain actId is the day itself, and being found in the list proves it to be one
        // of the table's rows.
        visit.player.record<FirstWeek>().taken |= 1 << asked.actId;
    } else {
        auto& progress = visit.player.record<TimedGifts>().of(asked.kind);
        // Time waited beyond what was needed is not carried over; the next wait runs from this
        // claim.
        progress = {progress.taken + 1, Long::of(epochMilliseconds())};
    }
    visit.reply.add(GC_Act_RewardMessage{asked.id, asked.kind, asked.actId});
    award(visit, gift->items);
});

const Order week("firstWeek", [](const Ordered& o) {  // today is that day of it, and he has come on all before
    // With 3 the week began two days ago, so dayOf gives 3. All presence bits are set, yet later
    // days stay NOT_YET because weekOf tests that before presence.
    o.player().record<FirstWeek>() = {.firstDay = Calendar::today() - o.number() + 1, .present = ~0, .taken = 0};
});

}  // namespace
