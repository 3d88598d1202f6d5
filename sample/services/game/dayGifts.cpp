/*
 * Hands out gifts tied to days: those of festivals, a platform's daily and numbered gifts, and a
 * union's gifts for days of login. A gift is remembered as taken under a feature and a number; a
 * number with the date in it makes the gift return each day, and a bare one lets it be taken once.
 * The states shown and the claims must therefore use the same numbers.
 */
#include "dayGifts.h"

#include "../onGranted.h"
#include "calendar.h"
#include "data/dailyReward.h"
#include "net/message/aiWanUnion.h"
#include "net/message/dailyReward.h"
#include "net/message/festivalGift.h"
#include "refusals.h"
#include "till.h"

namespace {

// On day 20000 reward 303 becomes 20000303. Rewards must stay below 1000 to keep the days apart.
int32_t ofToday(int32_t reward) { return Calendar::today() * 1000 + reward; }  // a claim that each day brings anew
int32_t stateOf(Player& player, int32_t feature, int32_t reward, bool reached) {
    return player.record<Claims>().state(feature, reward, reached);
}

// The days on which the player has come, and the first one of a platform's numbered gifts.
struct GiftDays {
    static constexpr const char* name = "giftDays";
    int32_t first = 0, last = 0, count = 0;
    void fields(Fields& f) { f(first, last, count); }
};
// Counts the days on which he came, with or without gaps between them. Further calls on the same
// day leave the count as it is.
int32_t daysOf(Player& player) {
    auto& days = player.record<GiftDays>();
    if (Calendar::isNewDay(days.last)) ++days.count;
    return days.count;
}
const OnServed presence([](int, Visit& visit) { daysOf(visit.player); });  // also if he never looks at his gifts

constexpr int32_t FESTIVAL = GC_Brush_RewardMessage::type, FESTIVALS[]{214, 303};

const Serves festivalGift(CG_Brush_RewardMessage::type, [](Visit& visit) {
    const int32_t id = visit.asked<CG_Brush_RewardMessage>().actId;
    if (!std::ranges::count(FESTIVALS, id)) return visit.reply.refuse(FESTIVAL, Refusal::FAILED);
    // The reply is built after the claim, so its states already show the gift as taken.
    if (claim(visit, FESTIVAL, ofToday(id), true, giftContents(FESTIVAL_GIFT)))
        visit.reply.add(GC_Brush_RewardMessage{festivalGiftStates(visit.player), id});
});

// A platform's numbered gift can be taken on its day alone. The first day is that of his first look: the icon comes
// only at level 20, when a new player's first days are over.
constexpr int32_t PLATFORM = GC_PlatGift_AwardMessage::type;
// Day 0 stands for the daily gift and gets a dated number; the numbered gifts use their day
// itself.
int32_t platformClaim(int32_t day) { return day ? day : ofToday(0); }
int32_t platformState(Player& player, int32_t day) {
    int32_t& first = player.record<GiftDays>().first;
    // Merely asking for a state starts the count of days.
    if (!first) first = Calendar::today();
    const int32_t today = Calendar::today() - first + 1;
    const int32_t state = stateOf(player, PLATFORM, platformClaim(day), !day || day == today);
    // If the first look was on day 100 and it is now day 102, today is 3: gift 2 has expired
    // unless taken, gift 3 is ready and gift 4 still waits.
    return !state && day < today ? GC_PlatGift_InfoMessage::EXPIRED : state;
}
const Serves platformStates(CG_PlatGift_InfoMessage::type, [](Visit& visit) {
    GC_PlatGift_InfoMessage reply;
    // Eight states go out, the daily gift first and then days 1 to 7.
    for (int32_t day = 0; day <= 7; ++day) reply.states.push_back(platformState(visit.player, day));
    visit.reply.add(reply);
});
const Serves platformGift(CG_PlatGift_AwardMessage::type, [](Visit& visit) {
    const auto* const gift = dailyRewardData().find(visit.asked<CG_PlatGift_AwardMessage>().ID);
    if (!gift) return visit.reply.refuse(PLATFORM, Refusal::FAILED);
    const bool isReady = platformState(visit.player, gift->day()) == GC_PlatGift_InfoMessage::READY;
    if (claim(visit, PLATFORM, platformClaim(gift->day()), isReady, giftContents(gift->itemId)))
        visit.reply.add(GC_PlatGift_AwardMessage{gift->ID});
});

constexpr int32_t UNION = GC_GET_IWAN_INFOMessage::type;
enum UnionGift { EVERY_DAY = 1, LOGIN_DAYS };
GC_GET_IWAN_INFOMessage unionState(Player& player) {
    constexpr int32_t DAY_GIFTS = 16010;  // and the seven that follow
    GC_GET_IWAN_INFOMessage state{{DAY_GIFTS, stateOf(player, UNION, ofToday(0), true), EVERY_DAY, 0}};
    // These gifts do not expire: the condition is at least so many days, so one that is missed can
    // be taken later.
    for (const int32_t day : {1, 3, 7})
        state.loginDays.push_back(
            {DAY_GIFTS + day, stateOf(player, UNION, day, daysOf(player) >= day), LOGIN_DAYS, day});
    return state;
}
const Serves unionStates(CG_GET_IWAN_INFOMessage::type,
                         [](Visit& visit) { visit.reply.add(unionState(visit.player)); });
const Serves unionGift(CG_GET_IWAN_REWARDMessage::type, [](Visit& visit) {
    const auto asked = visit.asked<CG_GET_IWAN_REWARDMessage>();
    const auto state = unionState(visit.player);
    const bool isDaily = asked.giftType == EVERY_DAY;
    const auto row = std::ranges::find(state.loginDays, asked.giftDay, &UnionActivityBean::giftDay);
    // A daily request needs no row, so the search may fail for it. For another gift, the day must
    // be one of those listed.
    if (!isDaily && row == state.loginDays.end()) return visit.reply.refuse(UNION, Refusal::FAILED);
    const auto& gift = isDaily ? state.everyDay : *row;
    // The same numbers as in unionState; with others, the gift would go on looking untaken.
    if (claim(visit, UNION, isDaily ? ofToday(0) : gift.giftDay, gift.getStatus,
              {{Prize::GIFT_BOX, gift.giftBoxId, 1}}))
        visit.reply.add(unionState(visit.player));
});

}  // namespace

// Gives text such as "214:2,303:2", the id and then the state raised by one. In the example both
// states are 1.
std::string festivalGiftStates(Player& player) {
    std::string states;
    for (const int32_t id : FESTIVALS)
        states += (states.empty() ? "" : ",") + std::to_string(id) + ":" +
                  std::to_string(1 + stateOf(player, FESTIVAL, ofToday(id), true));
    return states;
}
