// The magpie bridge follows the till. Each shrine gives three free blessings a day, ten minutes apart.
#include "net/message/doubleSeventh.h"

#include "base/number.h"
#include "calendar.h"
#include "data/festival.h"
#include "data/loversBridge.h"
#include "data/textPieces.h"
#include "folk.h"
#include "globals/constObject.h"
#include "purse.h"
#include "refusals.h"
#include "rolls.h"
#include "stock.h"
#include "till.h"

namespace {

// The condition holds amounts separated by a bar. Type 3 needs both, recharged first and spent
// second: 100|50 asks for 100 recharged and 50 spent. Type 1 looks at the recharged amount alone,
// and the remaining types at the spent one.
bool isReached(const Till& till, const MagpiebridgeTemplateData& tier) {
    const TextPieces amounts(tier.condition, '|');
    if (tier.type == 3) return till.recharged >= toInt(amounts[0]) && till.spent >= toInt(amounts[1]);
    return (tier.type == 1 ? till.recharged : till.spent) >= toInt(amounts[0]);
}
const Serves bridge(CG_MagpieBridgeAct_Panel_InfoMessage::type, [](Visit& visit) {
    const Till till = visit.player.record<Till>();
    GC_MagpieBridgeAct_Panel_InfoMessage state{
        .start = Calendar::start(), .end = Calendar::end(), .recharged = till.recharged, .spent = till.spent};
    for (const auto& tier : magpiebridgeData())
        state.tiers.push_back({tier.id, visit.player.record<Claims>().state(GC_MagpieBridgeAct_AwardMessage::type,
                                                                            tier.id, isReached(till, tier))});
    visit.reply.add(state);
});
const Serves bridgeGift(CG_MagpieBridgeAct_AwardMessage::type, [](Visit& visit) {
    using Reply = GC_MagpieBridgeAct_AwardMessage;
    const auto* const tier = magpiebridgeData().find(visit.asked<CG_MagpieBridgeAct_AwardMessage>().tier);
    if (!tier) return visit.reply.refuse(Reply::type, Refusal::FAILED);
    // The claim is numbered by the tier's id, the same number the panel uses to show its state.
    if (claim(visit, Reply::type, tier->id, isReached(visit.player.record<Till>(), *tier), {*tier}))
        visit.reply.add(Reply{tier->id});
});

using State = GC_QixiFestival_OpenMessage;
constexpr int32_t RIVALS = 12, RANK_GIFT = 17716, REWARDED_RANKS = 10, RANK_CLAIM = 0;

// Tracks the free blessings of one shrine. A record from another day counts as unused, so nothing
// has to be reset at midnight; the next useFree overwrites it.
struct ShrineVisits {
    int32_t day = 0, used = 0;
    Long next{};
    // Returns 0 if a blessing is free now, a positive number of milliseconds to wait, or -1 if
    // today's three are used up.
    int64_t freeTime() const {
        if (day != Calendar::today()) return 0;
        return used >= 3 ? -1 : std::max<int64_t>(0, Calendar::millisecondsTo(next));
    }
    // The new values are worked out before the assignment, so the comparison still sees the old
    // day: the first use of a day sets used to 1, later ones add to it.
    void useFree() {
        *this = {Calendar::today(), day == Calendar::today() ? used + 1 : 1, Long::of(epochMilliseconds() + 600'000)};
    }
    void fields(Fields& f) { f(day, used, next); }
};
struct QixiBlessings {
    static constexpr const char* name = "qixi";
    int32_t score = 0;
    ShrineVisits matchmaker, moonElder;
    void fields(Fields& f) { f(score, matchmaker, moonElder); }
};

// Rival scores are fixed and fall in steps of 40, from 480 at place 0 to 40 at place 11.
int32_t rivalScore(int32_t place) { return (RIVALS - place) * 40; }
// Counts the rivals with at least this score, so a tie puts the player behind. A score of 440 has
// 480 and 440 ahead and ranks third. A score of 0 has no rank and returns 0, and the lowest rank
// is 13.
int32_t rankOf(int32_t score) {
    int32_t ahead = 0;
    while (ahead < RIVALS && rivalScore(ahead) >= score) ++ahead;
    return score ? ahead + 1 : 0;
}
// The test of the score is needed because an unranked player has rank 0, which would pass the
// limit. In effect the gift takes more than 120 points: 120 ranks 11th, 130 ranks 10th.
bool earnsRankGift(int32_t score) { return score && rankOf(score) <= REWARDED_RANKS; }

const Serves shrines(CG_QixiFestival_OpenMessage::type, [](Visit& visit) {
    const auto own = visit.player.record<QixiBlessings>();
    const auto& claims = visit.player.record<Claims>();
    State state{Calendar::start(),
                Calendar::end(),
                own.score,
                rankOf(own.score),
                Long::of(own.matchmaker.freeTime()),
                Long::of(own.moonElder.freeTime()),
                claims.state(GC_QixiFestival_RewardMessage::type, RANK_CLAIM, earnsRankGift(own.score))};
    for (int32_t place = 0; place < RIVALS; ++place) state.ranking.push_back({Folk::name(place), rivalScore(place)});
    // The rivals are already in falling order, so the player's row goes in at its rank; rank 13
    // lands at the very end.
    if (state.rank) state.ranking.insert(state.ranking.begin() + state.rank - 1, {visit.player.name, own.score});
    for (const auto& tier : xmasData())
        if (tier.actType == State::ACT_TYPE)
            state.flags.push_back({tier.award, claims.has(GC_QixiFestival_RewardMessage::type, tier.award)});
    visit.reply.add(state);
});
const Serves blessing(CG_QixiFestival_BlessMessage::type, [](Visit& visit) {
    GC_QixiFestival_BlessMessage reply{visit.asked<CG_QixiFestival_BlessMessage>().blessing};
    if (reply.blessing < 1 || reply.blessing > 4) return visit.reply.refuse(reply.type, Refusal::FAILED);
    const int32_t prices[]{ConstObject.qixiCost1, ConstObject.qixiCost2, ConstObject.qixiCost3, ConstObject.qixiCost4};
    auto& own = visit.player.record<QixiBlessings>();
    // Blessings 1 and 2 belong to the matchmaker and 3 and 4 to the moon elder, worth double. Odd
    // numbers are single, even ones come in tens, so the four score 10, 100, 20 and 200.
    const int32_t worth = reply.blessing > 2 ? 2 : 1, times = reply.blessing % 2 ? 1 : 10;
    auto& shrine = worth == 1 ? own.matchmaker : own.moonElder;
    // Only single blessings can be free. While the shrine's wait runs, or after its third free
    // one, a single blessing is paid for like the tens.
    if (times == 1 && shrine.freeTime() == 0)
        shrine.useFree();
    else if (!pay(visit, GOLD, prices[reply.blessing - 1]))
        return visit.reply.refuse(reply.type, Refusal::NO_GOLD);
    own.score += 10 * worth * times;
    for (int32_t i = 0; i < times; ++i) reply.rewards.push_back({3, rollBetween(2, 9), worth});
    visit.reply.add(reply);
    give(visit, reply.rewards);
});
const Serves shrineGift(CG_QixiFestival_RewardMessage::type, [](Visit& visit) {
    using Reply = GC_QixiFestival_RewardMessage;
    const auto asked = visit.asked<CG_QixiFestival_RewardMessage>();
    const int32_t score = visit.player.record<QixiBlessings>().score;
    // Replies only on success. The rank gift and the score tiers share one claim type and differ
    // in their number: the rank gift uses 0, so no tier may have award 0.
    const auto take = [&](int32_t reward, bool reached, int32_t gift) {
        if (claim(visit, Reply::type, reward, reached, {{Prize::GIFT_BOX, gift, 1}})) visit.reply.add(Reply{});
    };
    if (asked.kind == asked.RANK) return take(RANK_CLAIM, earnsRankGift(score), RANK_GIFT);
    // Only tiers of this festival's type count, as the table also holds others. An unknown tier
    // falls through to the refusal below.
    for (const auto& tier : xmasData())
        if (tier.actType == State::ACT_TYPE && tier.award == asked.tier)
            return take(tier.award, score >= tier.condition, tier.giftId);
    visit.reply.refuse(Reply::type, Refusal::FAILED);
});

}  // namespace
