/*
 * Runs an anniversary feast: points bring draws, gifts for reaching a score and a place in a
 * ranking, and a shop opens by gold paid in. Hooks on the requests of other features credit the
 * daily tasks to the player's `Anniversary` record, while spending is read from `Till`. Points,
 * draws and places are not stored but computed from these two whenever a handler needs them.
 * Claimed gifts are kept in `Claims`, under the type of the reply that grants them.
 */
#include "net/message/anniversary.h"

#include "../onGranted.h"
#include "data/anniversary.h"
#include "draws.h"
#include "feastKit.h"
#include "net/message/arena.h"
#include "net/message/dailySign.h"
#include "net/message/gamble.h"
#include "net/message/horse.h"
#include "net/message/loginGift.h"
#include "net/message/quiz.h"
#include "net/message/shop.h"
#include "net/message/warEnd.h"
#include "newCharacter.h"
#include "rivals.h"
#include "saleTerms.h"

namespace {

using namespace Feast;

// Points: ten for each task done, and one for each ten gold spent. Thirty of them bring a draw.

constexpr int32_t POINTS_A_DRAW = 30, POINTS_A_TASK = 10;
// The position of a task is both its bit in `doneToday` and its place in the list sent to the
// client, so reordering changes both.
enum Task { SIGN_IN, ONLINE_GIFT, QUIZ, CAMPAIGN, ARENA, RANCH, GAMBLE, PURCHASE, TASKS };

struct Anniversary {
    static constexpr const char* name = "anniversary";
    // `points` holds only what was credited here, without the share from spending; `drawn` counts
    // the draws already used.
    int32_t points = 0, drawn = 0;
    int32_t day = 0, doneToday = 0;  // a bit for each task
    // Reach the bits through this and not through `doneToday`, so that those of an earlier day are
    // cleared first.
    int32_t& done() { return doneToday = Calendar::isNewDay(day) ? 0 : doneToday; }
    void fields(Fields& f) { f(points, drawn, day, doneToday); }
};

// Sixty points alone are worth two draws.
const Past earned([](Player& player) { player.record<Anniversary>().points = 60; });
OnGranted fulfils(int request, Task task) {
    return {request, [task](Player& player) {
                auto& own = player.record<Anniversary>();
                // The bit is tested before it is set, so repeating a task on the same day brings
                // nothing more. ARENA is task 4 and uses the bit of value 16.
                if (!(own.done() >> task & 1)) own.points += POINTS_A_TASK;
                own.done() |= 1 << task;
            }};
}
const OnGranted tasks[]{fulfils(CG_newSign_doMessage::type, SIGN_IN), fulfils(CG_Act_RewardMessage::type, ONLINE_GIFT),
                        fulfils(CG_ANSWER_STARTMessage::type, QUIZ),  fulfils(CGWarEndMessage::type, CAMPAIGN),
                        fulfils(CG_ARENA_FightMessage::type, ARENA),  fulfils(CG_freshHorseMessage::type, RANCH),
                        fulfils(CG_TurnMessage::type, GAMBLE),        fulfils(CG_Shop_Buy_ItemMessage::type, PURCHASE)};

// Whole tens only: 95 gold spent bring 9 points.
int32_t pointsOf(Player& player) { return player.record<Anniversary>().points + player.record<Till>().spent / 10; }
// Drawing does not use up points. With 95 points and one draw made, 95 / 30 gives 3, so two are
// left.
int32_t drawsOf(Player& player) { return pointsOf(player) / POINTS_A_DRAW - player.record<Anniversary>().drawn; }
auto rankingOf(Player& player) { return rankingWithRivals<AnniversaryRank>(player.name, pointsOf(player), 8, 14); }

const auto* placeOf(Player& player) {  // each place pays once: who claims early still gets the better ones
    // Rows are numbered from 1000 by rank: third place finds row 1003. The result is null for a
    // rank without a row, and both callers have to allow for that.
    return anniversaryRankData().find(1000 + rankOf(player.name, rankingOf(player)));
}

// Joins the claimed ids with commas, in the order of the table. It looks under the same message
// type that `scoreGift` claims with; the two must stay alike.
std::string giftsTaken(Player& player) {
    std::string ids;
    for (const auto& row : anniversaryScoreData())
        if (player.record<Claims>().has(GC_ANNIVERSARY_SCORE_AWARDMessage::type, row.id))
            ids += (ids.empty() ? "" : ",") + std::to_string(row.id);
    return ids;
}

const Serves state(CG_ANNIVERSARY_OPENPANELMessage::type, [](Visit& visit) {
    Player& player = visit.player;
    std::string states;
    // Makes a text such as 1,0,0,1,0,0,0,0, one digit for each task of today.
    for (int task = 0; task < TASKS; ++task)
        states += (task ? "," : "") + std::to_string(player.record<Anniversary>().done() >> task & 1);
    const auto ranks = rankingOf(player);
    const auto* const place = placeOf(player);
    visit.reply.add(GC_ANNIVERSARY_OPENPANELMessage{
        pointsOf(player), drawsOf(player), states,
        place ? claimState<GC_ANNIVERSARY_RANK_AWARDMessage>(player, place->id, true) : 0, ranks,
        rankOf(player.name, ranks), giftsTaken(player)});
});
const Serves luck(CG_ANNIVERSARY_LUCKMessage::type, [](Visit& visit) {
    GC_ANNIVERSARY_LUCKMessage won;
    // Uses up all draws in one request. Counting `drawn` up is what ends the loop, as `drawsOf` is
    // asked again each round. Each number that `drawOf` yields must have a row in the table, since
    // the result is dereferenced at once.
    for (; drawsOf(visit.player) > 0; ++visit.player.record<Anniversary>().drawn)
        won.prizes.push_back(*anniversaryTurntableData().find(drawOf(visit.player, 8)));
    // No prizes means that there was no draw to begin with.
    if (won.prizes.empty()) return refuse<GC_ANNIVERSARY_LUCKMessage>(visit, Refusal::NO_TURNS);
    grant(visit.player, won.prizes);
    visit.reply.add(won);
});
const Serves scoreGift(CG_ANNIVERSARY_SCORE_AWARDMessage::type, [](Visit& visit) {
    using Reply = GC_ANNIVERSARY_SCORE_AWARDMessage;
    const auto* const row = anniversaryScoreData().find(visit.asked<CG_ANNIVERSARY_SCORE_AWARDMessage>().id);
    if (!row) return refuse<Reply>(visit);
    // The reply is built only after a successful claim, so its list already contains the new gift.
    if (claim(visit, Reply::type, row->id, pointsOf(visit.player) >= row->score, {giftBox(row->giftId)}))
        visit.reply.add(Reply{giftsTaken(visit.player)});
});
const Serves rankGift(CG_ANNIVERSARY_RANK_AWARDMessage::type, [](Visit& visit) {
    const auto* const row = placeOf(visit.player);
    // Without a row the condition is false, and the zeros merely avoid reading through a null
    // pointer.
    grantOnce<GC_ANNIVERSARY_RANK_AWARDMessage>(visit, row ? row->id : 0, row, giftBox(row ? row->giftId : 0));
});

// The shop: its amount is the gold paid in.

constexpr int32_t FIRST_GOODS = 18251, FIRST_OF_SECOND_TIER = 18258, LAST_GOODS = 18260, TIER = 5000;

int32_t amountOf(Player& player) { return player.record<Till>().recharged; }
// The comparison serves as a number: 0 for 18251 to 18257 and 1 for 18258 to 18260.
int32_t tierOf(int32_t id) { return id >= FIRST_OF_SECOND_TIER; }

const Serves shop(CG_AnnivOdds_GetInfosMessage::type, [](Visit& visit) {
    GC_AnnivOdds_GetInfosMessage reply{amountOf(visit.player), Calendar::start(), Calendar::end()};
    for (int32_t id = FIRST_GOODS; id <= LAST_GOODS; ++id)
        reply.dataList.push_back({id, visit.player.record<Till>().count(id), tierOf(id)});
    visit.reply.add(reply);
});
const SaleTerms terms(FIRST_GOODS, LAST_GOODS, [](Player& player, const ShopTemplateData& row) {
    // The first tier needs 5000 gold paid in and the second 10000. Below that there is no cost to
    // return, even though `shop` still lists the goods.
    return amountOf(player) >= TIER * (tierOf(row.id) + 1) ? std::optional(row.cost) : std::nullopt;
});

}  // namespace
