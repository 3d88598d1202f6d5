/*
 * Serves a draw of five heroes whose reward depends on how many of them are alike. The handlers
 * reach the record through todays(), which adds the day's claims and sees to it that a hand has
 * been drawn. Claiming pays for the hand on show, adds points towards the gifts and draws the next
 * hand. Further claims are bought with a set of five props, which are handed out along with the
 * panel.
 */
#include "net/message/rollCall.h"

#include "data/rollcall.h"
#include "draws.h"
#include "feastKit.h"

namespace {

using namespace Feast;

constexpr int32_t CALLED = 5, DAILY_CLAIMS = 3, POINTS_A_CLAIM = 25, FIRST_PROP = 18251, PROPS = 5, NO_CLAIMS = -18251;
constexpr RollCallGift GIFTS[]{{18251, 50}, {18252, 100}, {18253, 150}, {18254, 200}};

// Five generals are called; the more often the same one comes, the better the reward.
struct RollCall {
    static constexpr const char* name = "rollCall";
    int32_t day = 0, claims = 0, points = 0;
    std::vector<RollCallEntry> drum;

    // Counts the entry itself, so an entry of the drum gives at least 1.
    int32_t timesCalled(const RollCallEntry& one) const {
        return int32_t(std::ranges::count(drum, one.rewardId, &RollCallEntry::rewardId));
    }
    void call(Player& player) {
        drum.assign(CALLED, {});
        for (auto& one : drum) one.rewardId = drawFrom(player, rollcallHero()).heroCode;
        // Needs a loop of its own: the whole hand must be drawn before repeats can be counted.
        for (auto& one : drum) one.status = timesCalled(one) > 1;
    }
    // Adding up each entry's count gives a sum of squares that tells the patterns apart. Three of
    // one and two of another make 9 + 4 = 13, the third in the table, hence reward 3. The hand
    // must hold five entries, or the sum may not be in the table.
    int32_t reward() const {
        constexpr int32_t LIKENESS[]{25, 17, 13, 11, 9, 7, 5};  // of five alike, four ... one pair, none
        int32_t likeness = 0;
        for (const auto& one : drum) likeness += timesCalled(one);
        return int32_t(std::ranges::find(LIKENESS, likeness) - LIKENESS) + 1;
    }
    void fields(Fields& f) { f(day, claims, points, drum); }
};

RollCall& todays(Player& player) {
    auto& event = player.record<RollCall>();
    // Added, not set, so claims left from earlier days are kept. The hand also stays until it is
    // claimed.
    if (Calendar::isNewDay(event.day)) event.claims += DAILY_CLAIMS;
    if (event.drum.empty()) event.call(player);
    return event;
}

std::vector<Prize> props(const std::function<int32_t(int32_t code)>& count) {
    std::vector<Prize> all;
    for (int32_t code = FIRST_PROP; code < FIRST_PROP + PROPS; ++code) all.push_back({ITEM, code, count(code)});
    return all;
}
std::vector<Prize> propsOf(Player& player) {
    return props([&](int32_t code) { return heldOf(player, ITEM, code); });
}

const Serves state(CG_RollCallAct_Panel_InfoMessage::type, [](Visit& visit) {
    // The remainders give 4, 2, 3, 4 and 2 of the five props, in order of their codes.
    giveDaily(visit, GC_RollCallAct_Panel_InfoMessage::type, props([](int32_t code) { return 2 + code % 3; }));
    const auto& event = todays(visit.player);
    GC_RollCallAct_Panel_InfoMessage reply{event.drum, event.reward(), event.claims, 1, event.points};
    // A gift whose points are reached shows as 2 straight away, because the claim that reaches
    // them also hands it over.
    for (const auto& gift : GIFTS)
        reply.gifts.push_back({gift.giftId, gift.points, event.points >= gift.points ? 2 : 0});
    // Counted after the daily props were handed out, so that they are included.
    reply.props = propsOf(visit.player);
    visit.reply.add(reply);
});
const Serves award(CG_RollCallAct_AwardMessage::type, [](Visit& visit) {
    auto& event = todays(visit.player);
    if (event.claims < 1) return refuse<GC_RollCallAct_AwardMessage>(visit, NO_CLAIMS);
    --event.claims;
    event.points += POINTS_A_CLAIM;
    // Has to come before call() below, which replaces the hand that this reward is worked out
    // from.
    give(visit, {rollcallReward().find(event.reward())->rewardArr[0]});
    // Equality gives each gift once, as points grow by 25 and the thresholds are multiples of 25.
    // A step that jumps over a threshold would lose its gift.
    for (const auto& gift : GIFTS)
        if (gift.points == event.points) give(visit, {giftBox(gift.giftId)});
    event.call(visit.player);
    visit.reply.add(GC_RollCallAct_AwardMessage{event.claims, event.points, 1, event.reward(), event.drum});
});
const Serves oneMore(CG_RollCallAct_AddAwardNumMessage::type, [](Visit& visit) {
    // One missing prop refuses the whole purchase, before the loop below begins to take one of
    // each.
    if (std::ranges::count(propsOf(visit.player), 0, &Prize::itemNum))
        return refuse<GC_RollCallAct_AddAwardNumMessage>(visit, Refusal::NO_MATERIAL);
    for (const Prize& prop : props([](int32_t) { return 1; })) pay(visit, prop);
    visit.reply.add(GC_RollCallAct_AddAwardNumMessage{++todays(visit.player).claims, propsOf(visit.player)});
});

}  // namespace
