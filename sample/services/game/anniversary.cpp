#include "net/message/anniversary.h"

#include "data/anniversary.h"
#include "draws.h"
#include "feastKit.h"
#include "rivals.h"
#include "saleTerms.h"

namespace {

using namespace Feast;

// Points: ten for each task done, and one for each ten gold spent. Thirty of them bring a draw.

constexpr int32_t POINTS_A_DRAW = 30;

struct Anniversary {
    static constexpr const char* name = "anniversary";
    int32_t earlier = 50, drawn = 0;  // the points of the days before
    void fields(Fields& f) { f(earlier, drawn); }
};

std::array<bool, 8> tasksDone(Player& player) {  // the sample follows his time online and his purchases
    return {false, true, false, false, false, false, false, !player.record<Till>().bought.empty()};
}
int32_t pointsOf(Player& player) {
    return player.record<Anniversary>().earlier + 10 * int32_t(std::ranges::count(tasksDone(player), true)) +
           player.record<Till>().spent / 10;
}
int32_t drawsOf(Player& player) { return pointsOf(player) / POINTS_A_DRAW - player.record<Anniversary>().drawn; }
auto rankingOf(Player& player) { return rankingWithRivals<AnniversaryRank>(player.name, pointsOf(player), 8, 14); }

std::string giftsTaken(Player& player) {
    std::string ids;
    for (const auto& row : anniversaryScoreData())
        if (player.record<Claims>().has(GC_ANNIVERSARY_SCORE_AWARDMessage::type, row.id))
            ids += (ids.empty() ? "" : ",") + std::to_string(row.id);
    return ids;
}

const Serves state(CG_ANNIVERSARY_OPENPANELMessage::type, [](Visit& visit) {
    Player& player = visit.player;
    std::string tasks;
    for (const bool isDone : tasksDone(player)) tasks += std::string(tasks.empty() ? "" : ",") + (isDone ? "1" : "0");
    const auto ranks = rankingOf(player);
    visit.reply.add(GC_ANNIVERSARY_OPENPANELMessage{pointsOf(player), drawsOf(player), tasks,
                                                    claimState<GC_ANNIVERSARY_RANK_AWARDMessage>(player, 0, true),
                                                    ranks, rankOf(player.name, ranks), giftsTaken(player)});
});
const Serves luck(CG_ANNIVERSARY_LUCKMessage::type, [](Visit& visit) {
    GC_ANNIVERSARY_LUCKMessage won;
    for (; drawsOf(visit.player) > 0; ++visit.player.record<Anniversary>().drawn)
        won.prizes.push_back(*anniversaryTurntableData().find(drawOf(visit.player, 8)));
    if (won.prizes.empty()) return refuse<GC_ANNIVERSARY_LUCKMessage>(visit, DrawRefusal::NO_TURNS);
    grant(visit.player, won.prizes);
    visit.reply.add(won);
});
const Serves scoreGift(CG_ANNIVERSARY_SCORE_AWARDMessage::type, [](Visit& visit) {
    using Reply = GC_ANNIVERSARY_SCORE_AWARDMessage;
    const auto* const row = anniversaryScoreData().find(visit.asked<CG_ANNIVERSARY_SCORE_AWARDMessage>().id);
    if (!row) return refuse<Reply>(visit);
    if (claim(visit, Reply::type, row->id, pointsOf(visit.player) >= row->score, {giftBox(row->giftId)}))
        visit.reply.add(Reply{giftsTaken(visit.player)});
});
const Serves rankGift(CG_ANNIVERSARY_RANK_AWARDMessage::type, [](Visit& visit) {
    const auto* const row = anniversaryRankData().find(1000 + rankOf(visit.player.name, rankingOf(visit.player)));
    grantOnce<GC_ANNIVERSARY_RANK_AWARDMessage>(visit, 0, row, giftBox(row ? row->giftId : 0));
});

// The shop: its amount is the gold paid in during the event, of which the sample's player has paid 5000.

constexpr int32_t FIRST_GOODS = 18251, FIRST_OF_SECOND_TIER = 18258, LAST_GOODS = 18260, TIER = 5000;

int32_t amountOf(Player& player) { return TIER + player.record<Till>().recharged; }
int32_t tierOf(int32_t id) { return id >= FIRST_OF_SECOND_TIER; }

const Serves shop(CG_AnnivOdds_GetInfosMessage::type, [](Visit& visit) {
    GC_AnnivOdds_GetInfosMessage reply{amountOf(visit.player), Calendar::start(), Calendar::end()};
    for (int32_t id = FIRST_GOODS; id <= LAST_GOODS; ++id)
        reply.dataList.push_back({id, visit.player.record<Till>().count(id), tierOf(id)});
    visit.reply.add(reply);
});
const SaleTerms terms(FIRST_GOODS, LAST_GOODS, [](Player& player, const ShopTemplateData& row) {
    return amountOf(player) >= TIER * (tierOf(row.id) + 1) ? std::optional(row.cost) : std::nullopt;
});

}  // namespace
