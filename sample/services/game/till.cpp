/*
 * Keeps the account of a player's purchases, recharges and spending, and hands out rewards that
 * can be taken once. Gold that is paid in goes through recharge to countRecharge, which updates
 * both the Till and the lord's VIP standing. Daily amounts carry the day they belong to, so they
 * expire without a reset.
 */
#include "till.h"

#include "../order.h"
#include "calendar.h"
#include "data/vip.h"
#include "lord.h"
#include "net/message/role.h"
#include "purse.h"
#include "refusals.h"
#include "stock.h"

namespace {

// A local static, so it exists as soon as the first OnPurchase registers, even during the static
// initialization of another source file.
std::multimap<int32_t, OnPurchase::Follow>& followers() {
    static std::multimap<int32_t, OnPurchase::Follow> all;
    return all;
}

const Order payment("pay", [](const Ordered& o) { recharge(o.player(), o.number()); });

const Serves amounts(CG_Loading_FB_RoleMessage::type, [](Visit& visit) {
    const auto& lord = visit.player.record<Lord>();
    visit.reply.add(GC_Loading_FB_RoleMessage{lord.gold, lord.silver, lord.exploit, lord.vipLevel, lord.vipScore});
});

}  // namespace

const Till::Bought* Till::find(int32_t shopId) const {
    const auto found = std::ranges::find(bought, shopId, &Bought::shopId);
    return found == bought.end() ? nullptr : &*found;
}

int32_t Till::Daily::today() const { return day == Calendar::today() ? amount : 0; }
// An amount from an earlier day counts as 0: after 30 yesterday, adding 20 leaves 20 with today's
// date.
void Till::Daily::add(int32_t more) { *this = {today() + more, Calendar::today()}; }

void Till::sell(int32_t shopId, int32_t count) {
    if (!find(shopId)) bought.push_back({shopId});
    const auto article = std::ranges::find(bought, shopId, &Bought::shopId);
    article->count += count;
    article->day = Calendar::today();
}

void Till::payIn(int32_t gold) {
    recharged += gold;
    dailyRecharge.add(gold);
}
void Till::spend(int32_t gold) {
    spent += gold;
    dailySpending.add(gold);
    // Keeps one entry for each day with spending, overwritten with the day's running total: 30 and
    // then 20 on one day leave a single entry of 50. dailySpending must be updated first, as its
    // day is compared here.
    if (daysOfSpending.empty() || daysOfSpending.back().day != dailySpending.day) daysOfSpending.emplace_back();
    daysOfSpending.back() = dailySpending;
}
// The end is exclusive, hence the minus 1. Later days are subtracted from the total: of 100 spent,
// 30 of them after the end, 70 remain.
int32_t Till::spentUntil(Long end) const {
    int32_t gold = spent;
    for (const Daily& one : daysOfSpending)
        if (one.day > Calendar::dayOf(end.value() - 1)) gold -= one.amount;
    return gold;
}

OnPurchase::OnPurchase(std::initializer_list<int32_t> shopIds, Follow follow) {
    for (const int32_t id : shopIds) followers().emplace(id, follow);
}

void OnPurchase::tell(Visit& visit, const CG_Shop_Buy_ItemMessage& asked) {
    for (auto [one, end] = followers().equal_range(asked.id); one != end; ++one) one->second(visit, asked);
}

bool Claims::has(int32_t feature, int32_t reward) const {
    return std::ranges::any_of(taken, [&](const Claim& one) { return one.feature == feature && one.reward == reward; });
}

bool claim(Visit& visit, int replyType, int32_t reward, bool reached, const std::vector<Prize>& prizes) {
    auto& claims = visit.player.record<Claims>();
    // A reward already taken is refused as TAKEN even if reached is false.
    if (const bool isTaken = claims.has(replyType, reward); isTaken || !reached) {
        visit.reply.refuse(replyType, isTaken ? Refusal::TAKEN : Refusal::NOT_REACHED);
        return false;
    }
    // Recorded before the prizes are given, so the claim already counts as taken while give runs.
    claims.taken.push_back({replyType, reward});
    give(visit, prizes);
    return true;
}

void recharge(Player& player, int32_t gold) {
    grant(player, {{CURRENCY, GOLD, gold}});
    countRecharge(player, gold);
}

// Grants no gold itself; recharge does that first. The level never falls here, and the rows of
// vipData may come in any order.
void countRecharge(Player& player, int32_t gold) {
    auto& lord = player.record<Lord>();
    lord.vipScore += gold;
    player.record<Till>().payIn(gold);
    int32_t top = 0;
    for (const auto& level : vipData()) {
        top = std::max(top, level.fen);
        if (level.fen <= lord.vipScore) lord.vipLevel = std::max(lord.vipLevel, level.vipLv);
    }
    // With a highest threshold of 1000, a score of 900 plus 500 ends at 1000. The Till still
    // counts the full 500.
    lord.vipScore = std::min(lord.vipScore, top);  // there is nothing more to reach
}
