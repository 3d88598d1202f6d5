// What is given for gold that was bought; the order `pay` buys some.
#include "net/message/recharge.h"

#include "../order.h"
#include "base/number.h"
#include "calendar.h"
#include "data/continueRecharge.h"
#include "data/globalDes.h"
#include "data/recharge.h"
#include "net/message/fastPay.h"
#include "newCharacter.h"
#include "purse.h"
#include "refusals.h"
#include "stock.h"
#include "till.h"

namespace {

int32_t paidIn(Visit& visit) { return visit.player.record<Till>().recharged; }
// gold is the amount that must have been paid in; reward tells apart the claims made under one
// reply type.
int32_t stateOf(Visit& visit, int reply, int32_t reward, int32_t gold) {
    return visit.player.record<Claims>().state(reply, reward, paidIn(visit) >= gold);
}

const Serves quickPay(CG_FastPay_InfoMessage::type, [](Visit& visit) { visit.reply.add(GC_FastPay_InfoMessage{}); });

// What the window of the first payment shows.
const std::vector<Prize> FIRST_GIFT{{EQUIPMENT, 3123, 1},    {EQUIPMENT, 3223, 1},       {EQUIPMENT, 3423, 1},
                                    {EQUIPMENT, 3323, 1},    {EQUIPMENT, 3623, 1},       {HERO, 140025, 1},
                                    {Prize::BANNER, 103, 1}, {CURRENCY, SILVER, 100'000}};

const Serves first(CG_First_BuyGoldMessage::type, [](Visit& visit) {
    constexpr int REPLY = GC_First_BuyGoldMessage::type;
    const bool claims = visit.asked<CG_First_BuyGoldMessage>().mode == CG_First_BuyGoldMessage::CLAIM;
    // A request that only looks skips the claim. Otherwise the state is sent only if the claim
    // succeeded, and it is read afterwards so that it reflects the claim.
    if (!claims || claim(visit, REPLY, 0, paidIn(visit) > 0, FIRST_GIFT))
        visit.reply.add(GC_First_BuyGoldMessage{stateOf(visit, REPLY, 0, 1)});
});

// Every gold brings a point; a card turns points into more gold, which counts as paid in.
struct RechargePoints {
    static constexpr const char* name = "rechargePoints";
    // extra is the difference between the points and the gold paid in, so it can be negative once
    // a card was used. What can be spent is paidIn + extra.
    int32_t extra = 0, charms = 2;
    std::vector<int32_t> cards;  // of today
    int32_t day = 0;
    void fields(Fields& f) { f(extra, charms, cards, day); }
};
const Past paid([](Player& player) { player.record<RechargePoints>().extra = 400; });
RechargePoints& pointsOf(Visit& visit) {
    auto& points = visit.player.record<RechargePoints>();
    // The cards are set afresh each day, so unused ones do not pile up. extra and charms carry
    // over.
    if (Calendar::isNewDay(points.day)) points.cards = {3, 1, 1};
    return points;
}
using Standard = GC_RechargeStandard_ListMessage;
const std::vector<Standard::Tier> TIERS{{11, 100, 14001},  {12, 300, 14002},  {13, 600, 14003},   {14, 1000, 14004},
                                        {15, 2000, 14005}, {16, 5000, 14007}, {17, 10000, 14006}, {18, 20000, 14006}};

const Serves standard(CG_RechargeStandard_ListMessage::type, [](Visit& visit) {
    const auto& points = pointsOf(visit);
    Standard state{Calendar::start(),           Calendar::end(), paidIn(visit), TIERS, points.cards,
                   paidIn(visit) + points.extra};
    // Filled in on the copy inside the reply; TIERS is shared by all players and stays unchanged.
    for (auto& tier : state.tiers)
        tier.status = stateOf(visit, GC_RechargeStandard_RewardMessage::type, tier.aid, tier.num);
    visit.reply.add(state);
});
const Serves standardTier(CG_RechargeStandard_RewardMessage::type, [](Visit& visit) {
    const auto tier =
        std::ranges::find(TIERS, visit.asked<CG_RechargeStandard_RewardMessage>().aid, &Standard::Tier::aid);
    if (tier == TIERS.end()) return visit.reply.refuse(GC_RechargeStandard_RewardMessage::type, Refusal::FAILED);
    // Uses the same key and threshold as the list, so a tier shown as ready is one that can be
    // claimed.
    if (claim(visit, GC_RechargeStandard_RewardMessage::type, tier->aid, paidIn(visit) >= tier->num,
              giftContents(tier->giftId)))
        visit.reply.add(GC_RechargeStandard_RewardMessage{});
});

// Every test comes before the first change, so a refused card costs nothing. des2 holds the points
// a card needs and the gold it brings, parted by a bar.
int32_t useCard(Visit& visit, RechargePoints& points, int32_t card) {  // 0, or why not
    const auto* const row = globalDes().find(CG_RechargeStandard_ItemMessage::FIRST_CARD_TEXT + card);
    if (!row || card < 0 || card >= std::ssize(points.cards) || points.cards[size_t(card)] < 1)
        return Refusal::NO_MATERIAL;
    const auto terms = splitText(row->des2, "|");
    if (paidIn(visit) + points.extra < toInt(terms.front())) return Refusal::NO_POINTS;
    const int32_t gold = toInt(terms.back());
    --points.cards[size_t(card)];
    // gold is taken off as well, because countRecharge adds it to the gold paid in and would raise
    // the points. With 1000 paid, extra 400 and a card of 300 points for 500 gold, extra becomes
    // -400, the paid sum 1500, and the points fall from 1400 to 1100.
    points.extra -= toInt(terms.front()) + gold;
    countRecharge(visit.player, gold);
    give(visit, {{CURRENCY, GOLD, gold}});
    return 0;
}
const Serves standardItem(CG_RechargeStandard_ItemMessage::type, [](Visit& visit) {
    constexpr int32_t CHARM_POINTS = 200;
    const auto asked = visit.asked<CG_RechargeStandard_ItemMessage>();
    auto& points = pointsOf(visit);
    // With no charm left, the request goes on to useCard like any other code.
    if (asked.code == asked.CHARM && points.charms > 0) {
        --points.charms;
        points.extra += CHARM_POINTS;
    } else if (const int32_t refusal = useCard(visit, points, asked.code - asked.FIRST_CARD)) {
        return visit.reply.refuse(GC_RechargeStandard_ItemMessage::type, refusal);
    }
    visit.reply.add(GC_RechargeStandard_ItemMessage{});
});

const Serves continuous(CG_MoreRecharge_InfoMessage::type, [](Visit& visit) {
    using Tier = GC_MoreRecharge_InfoMessage::Tier;
    GC_MoreRecharge_InfoMessage state{298, paidIn(visit), Calendar::lastDay()};
    // Lets the first unreached tier show as under way if anything was paid; exchange uses the flag
    // up, so later ones are BELOW. With 500 paid and tiers at 300, 1000 and 3000, the middle one
    // is under way.
    bool isNext = paidIn(visit) > 0;
    for (const auto& row : continueRechargeData()) {
        const int32_t reward = stateOf(visit, GC_MoreRecharge_AwardMessage::type, row.id, row.needNum);
        // A positive claim state is added to UNDER_WAY, so the tier values above it must follow
        // the order of the claim states.
        state.tiers.push_back({row.id, reward > 0                     ? Tier::UNDER_WAY + reward
                                       : std::exchange(isNext, false) ? Tier::UNDER_WAY
                                                                      : Tier::BELOW});
    }
    visit.reply.add(state);
});
const Serves continuousTier(CG_MoreRecharge_AwardMessage::type, [](Visit& visit) {
    const auto* const row = continueRechargeData().find(visit.asked<CG_MoreRecharge_AwardMessage>().rechargeId);
    if (!row) return visit.reply.refuse(GC_MoreRecharge_AwardMessage::type, Refusal::FAILED);
    if (claim(visit, GC_MoreRecharge_AwardMessage::type, row->id, paidIn(visit) >= row->needNum,
              giftContents(row->itemId)))
        visit.reply.add(GC_MoreRecharge_AwardMessage{row->id});
});

constexpr int32_t STEP = 100, STEPS_GIFT = 14004;
const Serves steps(CG_Act_RechargeGift_OpenpanelMessage::type, [](Visit& visit) {
    std::string done;
    // Step n is reached at n * 100 gold: 250 paid gives "2=1,1=1,3=0". There is one gift for all
    // three steps, due at 300.
    for (const int step : {2, 1, 3})
        done += (done.empty() ? "" : ",") + std::to_string(step) + (paidIn(visit) >= step * STEP ? "=1" : "=0");
    visit.reply.add(GC_Act_RechargeGift_OpenpanelMessage{
        stateOf(visit, GC_Act_RechargeGift_AwardMessage::type, 0, 3 * STEP), done, STEPS_GIFT, STEP});
});
const Serves stepsGift(CG_Act_RechargeGift_AwardMessage::type, [](Visit& visit) {
    if (claim(visit, GC_Act_RechargeGift_AwardMessage::type, 0, paidIn(visit) >= 3 * STEP, giftContents(STEPS_GIFT)))
        visit.reply.add(GC_Act_RechargeGift_AwardMessage{});
});

// Kept in the World record, so the race has one end for all players.
struct RechargeRace {
    static constexpr const char* name = "rechargeRace";
    Calendar::Period time{};
    void fields(Fields& f) { f(time); }
};
const Order over("rechargeRace", [](const Ordered&) { World.record<RechargeRace>().time.end = Calendar::midnight(0); });

using Ranking = GC_RECHARGE_ACTIVE_OPENPANELMessage;
// The rivals' gold halves from 6400 down to 50, which gives the falling order that the search for
// a place relies on. A player who paid nothing is not listed and keeps the default rank and state.
Ranking rankingOf(Visit& visit) {
    Ranking race{.seconds = World.record<RechargeRace>().time.secondsLeft(), .gold = paidIn(visit)};
    int32_t gold = 12800;
    for (const char* name :
         {"Tào Tháo", "Tôn Quyền", "Lữ Bố", "Chu Du", "Mã Siêu", "Khương Duy", "Lục Tốn", "Từ Hoảng"})
        race.ranks.push_back({name, gold /= 2});
    if (race.gold == 0) return race;
    // The first rival with less gold marks the place, so one with equal gold stays ahead: 800 paid
    // gives rank 5.
    const auto place = std::ranges::find_if(race.ranks, [&](const auto& one) { return one.gold < race.gold; });
    // Worked out before the insert, which invalidates place.
    race.rank = int32_t(place - race.ranks.begin()) + 1;
    race.ranks.insert(place, {visit.player.name, race.gold});
    race.state = visit.player.record<Claims>().state(GC_RECHARGE_ACTIVE_AWARDMessage::type, 0, !race.seconds);
    return race;
}
const Serves race(CG_RECHARGE_ACTIVE_OPENPANELMessage::type, [](Visit& visit) { visit.reply.add(rankingOf(visit)); });
const Serves racePrize(CG_RECHARGE_ACTIVE_AWARDMessage::type, [](Visit& visit) {
    const Ranking race = rankingOf(visit);
    const auto* const row = chargeActiveData().find(race.rank);
    // A prize needs both a row for the rank and a state that is ready. row is tested again for the
    // gift, since the arguments are evaluated even when the condition is false.
    if (claim(visit, GC_RECHARGE_ACTIVE_AWARDMessage::type, 0, row && race.state.isReady(),
              giftContents(row ? row->prizeId : 0)))
        visit.reply.add(GC_RECHARGE_ACTIVE_AWARDMessage{});
});

}  // namespace
