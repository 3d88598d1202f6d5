/*
 * Runs a crowdfunding sale in which a player pays gold for shares, and a share brings one draw and
 * points. The draws are tried for the row's article, the points are exchanged for other goods, and
 * the article can also be bought outright. The handlers share the CrowdfundShares record, which
 * keeps an entry for each row and one sum of points for all of them.
 */
#include "net/message/crowdfunding.h"

#include "base/clock.h"
#include "data/crowdfunding.h"
#include "data/shop.h"
#include "newCharacter.h"
#include "purse.h"
#include "refusals.h"
#include "stock.h"

namespace {

struct CrowdfundShares {
    static constexpr const char* name = "crowdfunding";
    std::vector<CrowdfundData> entries;
    int32_t points = 0;

    // Creates the entry at the first question, with a starting figure that depends on the row: 111
    // for cid 3. The reference may become invalid when a further entry is created.
    CrowdfundData& of(int32_t cid) {
        const auto found = std::ranges::find(entries, cid, &CrowdfundData::cid);
        return found == entries.end() ? entries.emplace_back(CrowdfundData{cid, 37 * cid}) : *found;
    }
    void fields(Fields& f) { f(entries, points); }
};

const Past shared([](Player& player) { player.record<CrowdfundShares>().points = 120; });
const Serves state(CG_Crowdfunding_InfosMessage::type, [](Visit& visit) {
    auto& shares = visit.player.record<CrowdfundShares>();
    GC_Crowdfunding_InfosMessage state{.points = shares.points};
    for (const auto& row : crowdfundingData()) state.entries.push_back(shares.of(row.crowedId));
    visit.reply.add(state);
});

const Serves share(CG_Crowdfunding_DoMessage::type, [](Visit& visit) {
    const auto* const row = crowdfundingData().find(visit.asked<CG_Crowdfunding_DoMessage>().id);
    // The price of a share is that of the shop article named by the row. A missing row also leaves
    // `article` null, so one test covers both.
    const auto* const article = row ? shopData().find(row->shopId) : nullptr;
    if (!article || !pay(visit, GOLD, article->due()))
        return visit.reply.refuse(GC_Crowdfunding_DoMessage::type, article ? Refusal::NO_GOLD : Refusal::FAILED);
    auto& shares = visit.player.record<CrowdfundShares>();
    auto& entry = shares.of(row->crowedId);
    // A share adds one to the total and one draw, and as many points as it cost in gold.
    visit.reply.add(GC_Crowdfunding_DoMessage{++entry.total, ++entry.tryNum, shares.points += article->due()});
});

const Serves draw(CG_Crowdfunding_TryMessage::type, [](Visit& visit) {
    const auto asked = visit.asked<CG_Crowdfunding_TryMessage>();
    const auto* const row = crowdfundingData().find(asked.cid);
    auto& entry = visit.player.record<CrowdfundShares>().of(asked.cid);
    if (!row || entry.tryNum < 1) return visit.reply.refuse(GC_Crowdfunding_TryMessage::type, Refusal::NO_TURNS);
    int32_t wins = 0;
    // One draw, or all that are left; tryNum falls with each of them and ends at 0 in the second
    // case.
    for (int32_t draws = asked.mode == asked.ONE ? 1 : entry.tryNum; draws > 0; --draws, --entry.tryNum)
        wins += randomNumber() * 100 < row->probability1;
    // The wins are handed out as one prize: 3 wins of 5 pieces give 15.
    if (wins) give(visit, {{row->itemType, row->itemId, row->itemNum * wins}});
    visit.reply.add(GC_Crowdfunding_TryMessage{wins, asked.cid, entry.tryNum, asked.mode});
});

const Serves outright(CG_Crowdfunding_BuyMessage::type, [](Visit& visit) {
    const auto* const row = crowdfundingData().find(visit.asked<CG_Crowdfunding_BuyMessage>().id);
    // Buying outright touches neither the draws nor the points; the reply merely repeats the
    // number of draws.
    if (!row || !pay(visit, GOLD, row->payType == 1 ? row->price1 : row->price2))
        return visit.reply.refuse(GC_Crowdfunding_BuyMessage::type, row ? Refusal::NO_GOLD : Refusal::FAILED);
    give(visit, {*row});
    visit.reply.add(
        GC_Crowdfunding_BuyMessage{row->crowedId, visit.player.record<CrowdfundShares>().of(row->crowedId).tryNum});
});

const Serves exchange(CG_Crowdfunding_ExchangeMessage::type, [](Visit& visit) {
    const auto asked = visit.asked<CG_Crowdfunding_ExchangeMessage>();
    const auto* const row = crowdfundingScoreData().find(asked.id);
    int32_t& points = visit.player.record<CrowdfundShares>().points;
    // The product is taken in 64 bits, so a huge count cannot wrap round and seem affordable. With
    // 120 points at 50 a piece, 2 pass and 3 do not. Having passed, the product below fits into 32
    // bits.
    if (!row || asked.count < 1 || int64_t{row->needscore} * asked.count > points)
        return visit.reply.refuse(GC_Crowdfunding_ExchangeMessage::type, Refusal::NO_POINTS);
    give(visit, {{row->itemType, row->itemId, row->itemNum * asked.count}});
    visit.reply.add(GC_Crowdfunding_ExchangeMessage{points -= row->needscore * asked.count});
});

}  // namespace
