#include "data/task.h"
#include "lord.h"
#include "net/message/task.h"
#include "till.h"

namespace {

constexpr int32_t FIRST_VIP_TASK = 41000, AFTER_VIP_TASKS = 42000;

// The first of the VIP levels' tasks that has not been claimed.
std::optional<TaskBean> vipTaskOf(Player& player) {
    for (const auto& task : taskData()) {
        if (task.id < FIRST_VIP_TASK || task.id >= AFTER_VIP_TASKS) continue;
        if (player.record<Claims>().has(GC_Task_Main_RewardMessage::type, task.id)) continue;
        return TaskBean{Long::of(int64_t{task.id}), task.id, player.record<Lord>().vipLevel >= task.completeValue, ""};
    }
    return {};
}

const Serves list(CG_Get_Task_Main_ListMessage::type, [](Visit& visit) {
    GC_Get_Task_Main_ListMessage tasks;
    if (const auto task = vipTaskOf(visit.player)) tasks.dataProvider.push_back(*task);
    visit.reply.add(tasks);
});

const Serves reward(CG_Task_Main_RewardMessage::type, [](Visit& visit) {
    const Long id = visit.asked<CG_Task_Main_RewardMessage>().id;
    const auto task = vipTaskOf(visit.player);
    if (!task || task->id != id) return visit.reply.refuse(GC_Task_Main_RewardMessage::type, -9);
    if (claim(visit, GC_Task_Main_RewardMessage::type, task->taskId, task->isReward,
              taskData().find(task->taskId)->prizeItems))
        visit.reply.add(GC_Task_Main_RewardMessage{id});
});

}  // namespace
