/*
 * Serves a Christmas event with a gift for each day, a single sign-in gift and a chain of tasks
 * done one after another. The record counts the finished tasks, and the current one is the row
 * after them. A task is taken up, measured by progress() against the player's other records, and
 * then rewarded, which moves the chain on. Paying gold can mark a task as done, and the renaming
 * task is settled by its own message. Battles ask wantedBySanta() which piece to bring.
 */
#include "santa.h"

#include "../order.h"
#include "../playerName.h"
#include "data/christmasTask.h"
#include "feastKit.h"
#include "globals/constObject.h"
#include "heroes.h"
#include "lord.h"
#include "net/message/santa.h"
#include "saleTerms.h"

namespace {

using Task = GC_GET_SANTA_TASKMessage;
using Daily = GC_GET_SANTA_DAYREWARDMessage;
using Sign = GC_GET_SANTA_SIGNMessage;
// Nothing reads this object: its constructor enters the price rule for rows 17001 to 17003 in the
// shared table of SaleTerms.
const SaleTerms offers(17001, 17003, SaleTerms::wholeCost);
// The values are compared with the type column of the task table, so their order must not change.
enum TaskKind { VISIT = 1, SPEND, RECHARGE, RENAME, BUY, HEROES, COLLECT };

struct SantaTasks {
    static constexpr const char* name = "santaTasks";
    int32_t finished = 0;
    bool takenUp = false, isDone = false;
    void next() {
        ++finished;
        takenUp = isDone = false;
    }
    void fields(Fields& f) { f(finished, takenUp, isDone); }
};
// The number names the task to stand at: 5 sets four as finished, and the fifth is neither taken
// up nor done.
const Order task("santaTask", [](const Ordered& o) { o.player().record<SantaTasks>() = {o.number() - 1}; });

// Null once the chain is through, which callers have to check before they use the row.
const ChristmasTaskTemplateData* currentTask(Player& player) {
    return christmasTaskData().find(player.record<SantaTasks>().finished + 1);
}

// The kind decides what the condition means: an amount for spending and recharging, otherwise the
// code of an article, hero or collection piece. Visiting is met at once. Renaming is never met
// here, as newName settles it.
bool isMet(Player& player, int kind, int32_t condition) {
    const auto& till = player.record<Till>();
    if (kind == SPEND) return till.spentToday() >= condition;
    if (kind == RECHARGE) return till.recharged >= condition;
    if (kind == BUY) return till.count(condition) > 0;
    if (kind == HEROES) return std::ranges::count(player.record<Heroes>().all, condition, &HeroBean::heroCode) > 0;
    return kind == COLLECT ? heldOf(player, BagItemType::COLLECTION_ITEMS, condition) > 0 : kind == VISIT;
}
std::vector<int32_t> conditionsOf(const ChristmasTaskTemplateData& row) {
    std::vector<int32_t> all{row.cond1, row.cond2, row.cond3, row.cond4, row.cond5,
                             row.cond6, row.cond7, row.cond8, row.cond9};
    // Unused columns hold 0 and would otherwise count as conditions.
    std::erase(all, 0);
    return all;
}
// Not a mere query: it also stores whether the task is done, and from then on all conditions count
// as met. Before the task is taken up, or after the last one, the answer is blank.
Task progress(Player& player) {
    auto& tasks = player.record<SantaTasks>();
    const auto* const row = currentTask(player);
    if (!row || !tasks.takenUp) return {};
    Task task{.status = Task::FULFILLED};
    // With conditions 11, 12 and 13 of which 12 is open, the list reads "11,13" and the task is
    // under way. A row without conditions is fulfilled at once.
    for (const int32_t value : conditionsOf(*row))
        if (tasks.isDone || isMet(player, row->type, value))
            task.conds += (task.conds.empty() ? "" : ",") + std::to_string(value);
        else
            task.status = Task::UNDER_WAY;
    tasks.isDone = task.status == Task::FULFILLED;  // also tomorrow, when today's spending no longer counts
    return task;
}

const Serves state(CG_GET_SANTA_PANELMessage::type, [](Visit& visit) {
    const auto& lord = visit.player.record<Lord>();
    const auto& claims = visit.player.record<Claims>();
    const auto* const row = currentTask(visit.player);
    const Task task = progress(visit.player);
    visit.reply.add(
        GC_GET_SANTA_PANELMessage{Calendar::start(), Calendar::end(), visit.player.record<SantaTasks>().finished,
                                  claims.has(Sign::type, 0) ? Sign::TAKEN : Sign::READY,
                                  claims.has(Daily::type, Calendar::today()) ? Daily::TAKEN : Daily::READY,
                                  row ? lord.map : 0, row ? lord.wave : 0, row ? row->id : 0, task.status, task.conds});
});
const Serves daily(CG_GET_SANTA_DAYREWARDMessage::type, [](Visit& visit) {
    // Today's number is the key of the claim, so the gift can be had again tomorrow. The panel
    // looks up the same key.
    Feast::grantOnce(visit, Calendar::today(), true, Feast::giftBox(ConstObject.santaGiftId), Daily{Daily::TAKEN});
});
const Serves sign(CG_GET_SANTA_SIGNMessage::type, [](Visit& visit) {
    // The fixed key 0 makes this a gift for the whole event.
    Feast::grantOnce(visit, 0, true, Feast::giftBox(ConstObject.santaSignGiftId), Sign{Sign::TAKEN});
});

const Serves takeUp(CG_GET_SANTA_TASKMessage::type, [](Visit& visit) {
    visit.player.record<SantaTasks>().takenUp = true;
    // The flag must be set first, or progress() would give a blank answer.
    visit.reply.add(progress(visit.player));
});
const Serves reward(CG_GET_SANTA_TASKREWARDMessage::type, [](Visit& visit) {
    if (progress(visit.player).status != Task::FULFILLED) return Feast::refuse<GC_GET_SANTA_TASKREWARDMessage>(visit);
    // Given before next(), after which currentTask() would return the following row.
    give(visit, {*currentTask(visit.player)});
    visit.player.record<SantaTasks>().next();
    visit.reply.add(GC_GET_SANTA_TASKREWARDMessage{});
});
const Serves quickFinish(CG_GET_SANTA_TASKGOLDMessage::type, [](Visit& visit) {
    using Reply = GC_GET_SANTA_TASKGOLDMessage;
    if (progress(visit.player).status != Task::UNDER_WAY || !currentTask(visit.player)->complete)
        return Feast::refuse<Reply>(visit);
    if (!pay(visit, GOLD, currentTask(visit.player)->completeCost))
        return Feast::refuse<Reply>(visit, Refusal::NO_GOLD);
    // This marks the task as done without paying its prize, which still has to be fetched with the
    // reward message.
    visit.player.record<SantaTasks>().isDone = true;
    visit.reply.add(Reply{});
});
const Serves newName(CG_GET_SANTA_TASKCHNAMEMessage::type, [](Visit& visit) {
    const std::string name = visit.asked<CG_GET_SANTA_TASKCHNAMEMessage>().name;
    const auto* const row = currentTask(visit.player);
    if (!row || row->type != RENAME) return Feast::refuse<GC_GET_SANTA_TASKCHNAMEMessage>(visit);
    // Keeping the present name is accepted without asking objectionTo().
    if (name != visit.player.name && !objectionTo(name, visit.player.server).empty())
        return Feast::refuse<GC_GET_SANTA_TASKCHNAMEMessage>(visit, BAD_NAME);
    visit.player.name = name;
    // The prize comes with the new name and the chain moves on, so no reward message follows for
    // this task.
    give(visit, {*row});
    visit.player.record<SantaTasks>().next();
    visit.reply.add(GC_GET_SANTA_TASKCHNAMEMessage{});
});

}  // namespace

std::vector<Prize> wantedBySanta(Player& player) {
    const auto* const row = currentTask(player);
    const auto& tasks = player.record<SantaTasks>();
    if (!row || row->type != COLLECT || !tasks.takenUp || tasks.isDone) return {};
    // Names the first piece still missing. Once he holds it, the next call goes on to the one
    // after, and with all of them held nothing is wanted.
    for (const int32_t piece : conditionsOf(*row))
        if (!isMet(player, COLLECT, piece)) return {{Prize::COLLECTION_ITEM, piece, 1}};
    return {};
}
