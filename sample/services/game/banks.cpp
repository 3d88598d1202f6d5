/*
 * Serves two purchases that pay back over days: investment plans, and packs of goods with dated
 * payouts. Both count days from the purchase kept in Till and look up in Claims what has been
 * collected. The status requests and the claim requests apply the same day test, so what is shown
 * as due agrees with what can be claimed. A plan is wiped from both records after its last return,
 * while a pack stays.
 */
#include "net/message/banks.h"

#include "calendar.h"
#include "data/bank.h"
#include "data/investGoods.h"
#include "purse.h"
#include "refusals.h"
#include "till.h"

namespace {

// A purchase of today gives 0, so a payout of day 0 is due at once, while -1 fails a test against
// day 0 or later.
int32_t daysSince(Visit& visit, int32_t shopId) {  // -1: not bought
    const auto* const bought = visit.player.record<Till>().find(shopId);
    return bought ? Calendar::today() - bought->day : -1;
}
// Dividing backId by ROWS_OF_PLAN gives the plan's number, and a row whose plan is not in the
// table is never due.
bool isDue(Visit& visit, const InvestAwardTempateData& row) {
    const auto* const plan = investData().find(row.backId / BankTab::ROWS_OF_PLAN);
    return plan && daysSince(visit, plan->buyShop) >= row.backDay;
}

const Serves plans(CG_InvestmentStatusMessage::type, [](Visit& visit) {
    GC_InvestmentStatusMessage state{
        .tab = visit.asked<CG_InvestmentStatusMessage>().tab,
        .announcements = {"Tào Tháo vừa gửi 2000 Vàng vào tiền trang.", "Lữ Bố vừa nhận 300 Vàng từ tiền trang."}};
    const bool isLong = state.tab == BankTab::LONG_PLAN;
    // There is no break, so if several plans of the tab are owned, the last one in table order is
    // shown.
    for (const auto& plan : investData())
        if ((plan.buyId == BankTab::LONG_PLAN_NUMBER) == isLong && daysSince(visit, plan.buyShop) >= 0)
            state.plan = plan.buyId;
    state.mayBuy = state.plan == 0;
    // With no short plan bought, state.plan is 0 and the rows of plan 1 are shown instead.
    const int32_t shown = isLong ? BankTab::LONG_PLAN_NUMBER : std::max(state.plan, 1);
    for (const auto& row : investAwardData())
        if (row.backId / BankTab::ROWS_OF_PLAN == shown)
            state.rows.push_back({row.backId, visit.player.record<Claims>().state(GC_InvestmentAwardMessage::type,
                                                                                  row.backId, isDue(visit, row))});
    visit.reply.add(state);
});

// With the last return the plan is over, and can be bought again.
void endIfPaid(Player& player, int32_t planId) {
    constexpr int RETURN = GC_InvestmentAwardMessage::type;
    auto& claims = player.record<Claims>();
    const auto isOfPlan = [planId](int32_t backId) { return backId / BankTab::ROWS_OF_PLAN == planId; };
    for (const auto& row : investAwardData())
        if (isOfPlan(row.backId) && !claims.has(RETURN, row.backId)) return;
    // Claims and purchase have to go together: a claim left behind would count as taken on the
    // next purchase, and a purchase left behind would keep the plan owned.
    std::erase_if(claims.taken, [&](const auto& one) { return one.feature == RETURN && isOfPlan(one.reward); });
    std::erase_if(player.record<Till>().bought,
                  [shop = investData().find(planId)->buyShop](const auto& one) { return one.shopId == shop; });
}

const Serves planReturn(CG_InvestmentAwardMessage::type, [](Visit& visit) {
    const auto* const row = investAwardData().find(visit.asked<CG_InvestmentAwardMessage>().id);
    if (!row) return visit.reply.refuse(GC_InvestmentAwardMessage::type, Refusal::FAILED);
    // endIfPaid looks for a claim on each row of the plan, this one included, so it can run only
    // after the claim has succeeded.
    if (claim(visit, GC_InvestmentAwardMessage::type, row->backId, isDue(visit, *row),
              {{CURRENCY, GOLD, row->backGoldNum}})) {
        endIfPaid(visit.player, row->backId / BankTab::ROWS_OF_PLAN);
        visit.reply.add(GC_InvestmentAwardMessage{});
    }
});

const Serves goods(CG_InvestGoods_Panel_InfoMessage::type, [](Visit& visit) {
    GC_InvestGoods_Panel_InfoMessage bought;
    for (const auto& row : investGoodsData()) {
        const int32_t days = daysSince(visit, row.shopCode);
        if (days < 0) continue;
        // This reference into packs holds until the next emplace_back, which comes only with the
        // next row.
        auto& payouts = bought.packs.emplace_back(GC_InvestGoods_Panel_InfoMessage::Pack{row.codeId}).awardBean;
        // The claim key joins pack and position: payout 2 of pack 3 is 32, and goodsPayout must
        // build it the same way. A payout of day 7 shows 5 days left after 2 days, and 0 from day
        // 7 on.
        for (const auto& payout : row.propInfoList) {
            const auto index = int32_t(payouts.size());
            payouts.push_back({index, std::max(0, payout.dayNum - days),
                               visit.player.record<Claims>().state(GC_InvestGoods_AwardMessage::type,
                                                                   row.codeId * 10 + index, days >= payout.dayNum)});
        }
    }
    visit.reply.add(bought);
});
const Serves goodsPayout(CG_InvestGoods_AwardMessage::type, [](Visit& visit) {
    const auto [code, index] = visit.asked<CG_InvestGoods_AwardMessage>();
    const auto* const row = investGoodsData().find(code);
    // The index comes from the client, so it is checked at both ends before it picks a payout.
    if (!row || index < 0 || index >= std::ssize(row->propInfoList))
        return visit.reply.refuse(GC_InvestGoods_AwardMessage::type, Refusal::FAILED);
    const auto [num, day] = row->propInfoList[size_t(index)];
    if (claim(visit, GC_InvestGoods_AwardMessage::type, code * 10 + index, daysSince(visit, row->shopCode) >= day,
              {{row->itemType, row->itemId, num}}))
        visit.reply.add(GC_InvestGoods_AwardMessage{code, index});
});

}  // namespace
