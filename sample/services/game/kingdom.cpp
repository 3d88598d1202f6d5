/*
 * Gives each player one task at a time: he hands in an item, takes a reward and rests ten minutes
 * before the next task. The status in his Kingdom record goes from OPEN through DONE to RESTING,
 * and each operation is checked against it. No timer ends the rest. That happens when the panel is
 * opened after `nextAt`, so a client must ask for the panel again to get its new task.
 */
#include "net/message/kingdom.h"

#include "../game.h"
#include "calendar.h"
#include "data/kingdomTask.h"
#include "globals/constObject.h"
#include "purse.h"
#include "refusals.h"
#include "stock.h"

namespace {

using Operation = CG_Act_Internal_OptMessage;
using Outcome = GC_Act_Internal_OptMessage;

struct Kingdom {
    static constexpr const char* name = "kingdom";
    static constexpr int32_t GROUPS = 4;
    static constexpr int64_t REST = 600'000;
    KingdomTask task{KingdomTask::OPEN, 1, 1};
    Long nextAt{};

    // Groups go round in order, 1 to 2 and 4 back to 1. The task id equals the group id, and both
    // are worked out from the old group before the assignment.
    void draw() { task = {KingdomTask::OPEN, task.groupID % GROUPS + 1, task.groupID % GROUPS + 1}; }
    // The group id must stay within 1 to 4, as it indexes these four codes: group 3 wants item 12.
    int32_t wanted() const { return std::array{7, 8, 12, 8}[size_t(task.groupID - 1)]; }  // as the tasks' texts say
    void fields(Fields& f) { f(task, nextAt); }
};

const Serves state(CG_Act_Internal_OpenPanelMessage::type, [](Visit& visit) {
    auto& kingdom = visit.player.record<Kingdom>();
    const int64_t wait = std::max<int64_t>(0, Calendar::millisecondsTo(kingdom.nextAt));
    if (kingdom.task.status == KingdomTask::RESTING && !wait) kingdom.draw();
    visit.reply.add(GC_Act_Internal_OpenPanelMessage{kingdom.task, Long::of(wait), Calendar::start(), Calendar::end(),
                                                     Long::of(Calendar::millisecondsTo(Calendar::end()))});
});

GC_Act_Internal_ItemNumMessage held(Player& player) {
    const int32_t code = player.record<Kingdom>().wanted();
    // One piece is enough for a task, so a player who holds five is shown 1.
    return {{{ITEM, code, std::min(1, heldOf(player, ITEM, code))}}};
}
const Serves items(CG_Act_Internal_ItemNumMessage::type, [](Visit& visit) { visit.reply.add(held(visit.player)); });

const Serves operate(Operation::type, [](Visit& visit) {
    auto& kingdom = visit.player.record<Kingdom>();
    KingdomTask& task = kingdom.task;
    const auto asked = visit.asked<Operation>();
    // The ids are read when the answer is made, so a call after `draw` names the new task.
    const auto answer = [&](int32_t result) { visit.reply.add(Outcome{result, task.groupID, task.taskID}); };
    // Taking the reward needs a DONE task and the other operations an OPEN one, so a resting task
    // refuses them all.
    if (task.status != (asked.operation == Operation::TAKE_REWARD ? KingdomTask::DONE : KingdomTask::OPEN))
        return visit.reply.refuse(Outcome::type, Refusal::FAILED);
    if (asked.operation == Operation::REFRESH) {
        if (!pay(visit, GOLD, ConstObject.kingCostNum)) return visit.reply.refuse(Outcome::type, Refusal::NO_GOLD);
        kingdom.draw();
        answer(Outcome::NEW_TASK);
        visit.reply.add(held(visit.player));
    } else if (asked.operation == Operation::HAND_IN) {
        // The code is compared before the payment, so a wrong item is refused without being taken.
        if (asked.itemCode != kingdom.wanted() || !pay(visit, {ITEM, asked.itemCode, 1}))
            return visit.reply.refuse(Outcome::type, Refusal::NO_MATERIAL);
        task.status = KingdomTask::DONE;
        answer(Outcome::DONE);
    } else {
        task.status = KingdomTask::RESTING;
        kingdom.nextAt = Long::of(epochMilliseconds() + Kingdom::REST);
        answer(Outcome::RESTING);
        if (const auto* const reward = kingdomRewardDic().find(task.taskID)) give(visit, {Prize(*reward)});
    }
});

}  // namespace
