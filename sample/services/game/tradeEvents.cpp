/*
 * Answers the requests of four trading events: packs bought one after another, rebates on spent
 * gold, refining for experience, and exchanges of goods. Each `Serves` ties a request type to its
 * handler, which reads the records, refuses what does not fit and then adds one reply. What the
 * player bought and spent comes from `Till`; `Rebated` and `Trades` keep what he has done here.
 * `RefiningPool` is a record of `World`, so every refining changes the same gold and the same list
 * of winners. Where there is a price, it is paid before goods are given or counted.
 */
#include "net/message/tradeEvents.h"

#include "base/number.h"
#include "data/equipImprove.h"
#include "data/specialExchange.h"
#include "data/spending.h"
#include "draws.h"
#include "folk.h"
#include "purse.h"
#include "till.h"

namespace {

const Serves ladder(CG_Act_Ladder_BuyMessage::type, [](Visit& visit) {
    using Ladder = GC_Act_Ladder_BuyMessage;
    Ladder reply{Long::of(Calendar::millisecondsTo(Calendar::end()))};
    bool isReached = true;
    for (const int32_t pack : {16601, 16602, 16603, 16604}) {  // the box and its row of the shop have one id
        const bool isBought = visit.player.record<Till>().count(pack) > 0;
        reply.steps.push_back({pack, pack, isBought ? Ladder::PAST : isReached ? Ladder::FOR_SALE : Ladder::NOT_YET});
        // A pack opens the next one just by having been bought. With 16601 alone bought the four
        // steps are PAST, FOR_SALE, NOT_YET, NOT_YET.
        isReached = isBought;
    }
    visit.reply.add(reply);
});

// Every row counts the gold that has been spent since it last gave something back.
constexpr int32_t REBATE = GC_Act_Rebate_AwardMessage::type;
struct Rebated {
    static constexpr const char* name = "rebated";
    struct Row {
        // `spent` is the total of `Till` at the last award, not the sum since then; `rebateOf`
        // takes the difference.
        int32_t id = 0, spent = 0;
        void fields(Fields& f) { f(id, spent); }
    };
    std::vector<Row> rows;
    // A row that is asked for the first time is added with 0, so merely opening the panel fills
    // `rows`. The reference points into the vector: use it at once, since a later call may add a
    // row and move the others.
    int32_t& upTo(int32_t id) {
        const auto row = std::ranges::find(rows, id, &Row::id);
        return row == rows.end() ? rows.emplace_back(Row{id}).spent : row->spent;
    }
    void fields(Fields& f) { f(rows); }
};
GC_Act_Rebate_OpenpanelMessage::Rebate rebateOf(Player& player, const PartyRebateTemplateData& row) {
    // With 1000 gold spent in all and a mark of 400, 600 count; at 10 percent they give 60 back.
    const int32_t rebated = player.record<Rebated>().upTo(row.id), spent = player.record<Till>().spent - rebated;
    // The product is taken in 64 bits because gold times percent can exceed 32. The division
    // rounds down, so 9 gold at 10 percent give 0 and the row is not ready.
    const auto back = int32_t(int64_t(spent) * toInt(row.percent) / 100);
    // A row that has paid out shows TAKEN while nothing new is due, and READY again once further
    // spending yields at least 1.
    return {row.id, spent, back, back > 0 ? ClaimState::READY : rebated ? ClaimState::TAKEN : ClaimState::NOT_YET};
}
const Serves rebates(CG_Act_Rebate_OpenpanelMessage::type, [](Visit& visit) {
    GC_Act_Rebate_OpenpanelMessage reply{Calendar::start(), Calendar::end(), Calendar::start(), Calendar::midnight(9)};
    for (const auto& row : partyRebateData()) reply.rebates.push_back(rebateOf(visit.player, row));
    visit.reply.add(reply);
});
const Serves rebate(CG_Act_Rebate_AwardMessage::type, [](Visit& visit) {
    const auto* const row = partyRebateData().find(visit.asked<CG_Act_Rebate_AwardMessage>().id);
    // An unknown row counts as 0 gold back, so the one check below refuses it together with a row
    // that has nothing due.
    const int32_t back = row ? rebateOf(visit.player, *row).returnNum : 0;
    if (back < 1) return visit.reply.refuse(REBATE, Refusal::FAILED);
    // Moves the mark of this row to the present total, so the same gold is not rebated twice by
    // it. The amount must be worked out before this, as afterwards it would be 0.
    visit.player.record<Rebated>().upTo(row->id) = visit.player.record<Till>().spent;
    give(visit, {{row->itemType, row->itemId, back}});
    visit.reply.add(GC_Act_Rebate_AwardMessage{row->id});
});

struct RefiningPool {
    static constexpr const char* name = "refiningPool";
    int32_t gold = 1'234'567;
    // Newest first: `refining` puts each new winner at the front.
    std::vector<GC_RefineExp_InfoMessage::Winner> winners{
        {Folk::name(3), 260}, {Folk::name(5), 50}, {Folk::name(8), 600}, {Folk::name(12), 20}, {Folk::name(5), 120}};
    void fields(Fields& f) { f(gold, winners); }
};
struct Trades {
    static constexpr const char* name = "trades";
    // Also picks the price: the next refining uses the row with the id `refinings` + 1.
    int32_t refinings = 0;
    std::vector<int32_t> exchanged;  // an offer's id for each time
    void fields(Fields& f) { f(refinings, exchanged); }
};

const Serves pool(CG_RefineExp_InfoMessage::type, [](Visit& visit) {
    const auto& all = World.record<RefiningPool>();
    visit.reply.add(GC_RefineExp_InfoMessage{0, visit.player.record<Trades>().refinings, all.gold, all.winners});
});
const Serves refining(CG_RefineExp_AwardMessage::type, [](Visit& visit) {  // every second one wins: `draw=1`
    constexpr int32_t REPLY = GC_RefineExp_AwardMessage::type;
    int32_t& done = visit.player.record<Trades>().refinings;
    const auto* const row = refiningExpData().find(done + 1);
    // After the last row of the table there is no further refining.
    if (!row) return visit.reply.refuse(REPLY, Refusal::FAILED);
    if (!pay(visit, *row)) return visit.reply.refuse(REPLY, Refusal::NO_MATERIAL);
    auto& all = World.record<RefiningPool>();
    // Fees in another currency or in goods leave the pool as it is.
    if (row->itemId == GOLD) all.gold += row->itemNum;
    give(visit, {{CURRENCY, EXPERIENCE, row->addExp}});
    const bool wins = drawOf(visit.player, 2) == 1;
    // The prize leaves the pool and goes to the player. A fee of 100 gold and a return of 150
    // lower the pool by 50 in all.
    if (wins) {
        all.gold -= row->showReturn;
        all.winners.insert(all.winners.begin(), {visit.player.name, row->showReturn});
        give(visit, {{CURRENCY, GOLD, row->showReturn}});
    }
    // The count rises here, after all refusals, so a refused try neither counts nor moves the
    // player on to the next row.
    visit.reply.add(GC_RefineExp_AwardMessage{wins, all.gold, ++done});
});

// Counts the entries with this id; an offer that was taken three times stands in `exchanged` three
// times.
int32_t timesExchanged(Player& player, int32_t id) {
    return int32_t(std::ranges::count(player.record<Trades>().exchanged, id));
}
const Serves offers(CG_Act_Exchange_OpenPanelMessage::type, [](Visit& visit) {
    GC_Act_Exchange_OpenPanelMessage reply{Calendar::start(), Calendar::end()};
    for (const auto& row : actExchangeData()) reply.offers.push_back({row.id, timesExchanged(visit.player, row.id)});
    visit.reply.add(reply);
});
const Serves exchange(CG_Act_Exchange::type, [](Visit& visit) {
    constexpr int32_t REPLY = GC_Act_ExchangeMessage::type;
    const auto* const row = actExchangeData().find(visit.asked<CG_Act_Exchange>().id);
    // With an `exchangeMax` of 3 the third exchange passes, since 2 are counted before it, and the
    // fourth is refused.
    if (!row || timesExchanged(visit.player, row->id) >= row->exchangeMax)
        return visit.reply.refuse(REPLY, Refusal::FAILED);
    if (!pay(visit, row->needObj)) return visit.reply.refuse(REPLY, Refusal::NO_MATERIAL);
    visit.player.record<Trades>().exchanged.push_back(row->id);
    give(visit, {row->exchangeObj});
    visit.reply.add(GC_Act_ExchangeMessage{row->id});
});

}  // namespace
