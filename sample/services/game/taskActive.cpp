/*
 * Lists tasks by type, shows how far the player is with each and pays a gift box for those
 * reached. The client asks for the types, then for the states of one type, then for a reward by
 * task id. Progress is not kept here: isReached reads it from the player's other records, and only
 * the claims are remembered, under the reward's reply type and the task id.
 */
#include "net/message/taskActive.h"

#include "calendar.h"
#include "data/task.h"
#include "lord.h"
#include "refusals.h"
#include "till.h"

namespace {

constexpr int32_t REWARD = GC_Get_TaskAct_RewardMessage::type;
enum { LEVEL = 1, WAVE, RECHARGED, SPENT };  // the arena has its own window for its rows

// A type outside the four counts as progress 0.
bool isReached(Player& player, const TaskActiveBean& task) {
    const auto& lord = player.record<Lord>();
    const auto& till = player.record<Till>();
    return task.param1 <= (task.type == LEVEL       ? lord.level
                           : task.type == WAVE      ? lord.maxWave
                           : task.type == RECHARGED ? till.recharged
                           : task.type == SPENT     ? till.spent
                                                    : 0);
}

const Serves types(CG_Get_TaskAct_TypesMessage::type, [](Visit& visit) {
    GC_Get_TaskAct_TypesMessage reply;
    // Types above 4 are left out. A group takes its type from its first task, so none may be
    // empty.
    for (const auto& tasks : taskActiveData())
        if (tasks.front().type <= SPENT) reply.types.push_back(tasks.front().type);
    visit.reply.add(reply);
});

const Serves states(CG_Get_TaskAct_InfoMessage::type, [](Visit& visit) {
    GC_Get_TaskAct_InfoMessage reply{.millisecondsLeft = Long::of(Calendar::millisecondsTo(Calendar::end())),
                                     .activityType = visit.asked<CG_Get_TaskAct_InfoMessage>().activityType};
    // An unknown type gets a reply without states.
    if (const auto* const tasks = taskActiveData().find(reply.activityType))
        for (const auto& task : *tasks)
            reply.states.push_back(
                {task.id, visit.player.record<Claims>().state(REWARD, task.id, isReached(visit.player, task))});
    visit.reply.add(reply);
});

const Serves reward(CG_Get_TaskAct_RewardMessage::type, [](Visit& visit) {
    const int32_t id = visit.asked<CG_Get_TaskAct_RewardMessage>().id;
    // The id is looked for in every group, and the first match ends the search whether or not the
    // claim succeeds.
    for (const auto& tasks : taskActiveData()) {
        const auto task = std::ranges::find(tasks, id, &TaskActiveBean::id);
        if (task == tasks.end()) continue;
        if (claim(visit, REWARD, id, isReached(visit.player, *task), {{Prize::GIFT_BOX, task->giftId, 1}}))
            visit.reply.add(GC_Get_TaskAct_RewardMessage{id});
        return;
    }
    visit.reply.refuse(REWARD, Refusal::FAILED);
});

}  // namespace
