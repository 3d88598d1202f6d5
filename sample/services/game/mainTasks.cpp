#include "../order.h"
#include "data/task.h"
#include "guide.h"
#include "memberships.h"
#include "net/message/task.h"
#include "refusals.h"
#include "stock.h"
#include "till.h"

namespace {

constexpr int32_t REWARD = GC_Task_Main_RewardMessage::type;
constexpr int32_t BUNS = 1, WINE = 2;  // articles
enum Condition { VIP_LEVEL, LEVEL, WAVE, PURCHASE, STAGE = 34 };

bool isDone(Player& player, const TaskTemplateData& task) {
    const auto& lord = player.record<Lord>();
    switch (task.completeType) {
        case VIP_LEVEL:
            return vipLevelOf(player) >= task.completeValue;
        case LEVEL:
            return lord.level >= task.completeValue;
        case WAVE:
            return lord.maxWave >= task.completeValue;
        case PURCHASE:
            return player.record<Till>().count(task.finishId) >= task.completeValue;
        default:
            return lord.maxWave > task.completeValue;
    }
}

// The tasks of one thousand are a chain: the player has the first of each that he has not claimed.
std::vector<TaskBean> tasksOf(Player& player) {
    std::vector<TaskBean> tasks;
    for (const auto& task : taskData()) {
        if (player.record<Claims>().has(REWARD, task.id)) continue;
        if (!tasks.empty() && tasks.back().taskId / 1000 == task.id / 1000) continue;
        const int32_t wave = task.completeValue, map = (wave - 1) / Lord::WAVES + 1;
        if (task.completeType == STAGE && player.record<Lord>().maxWave < wave) continue;  // its button leads there
        tasks.push_back({Long::of(int64_t{task.id}), task.id, isDone(player, task),
                         task.completeType == STAGE ? std::to_string(map) + "," + std::to_string(wave) : ""});
    }
    return tasks;
}

const Serves list(CG_Get_Task_Main_ListMessage::type,
                  [](Visit& visit) { visit.reply.add(GC_Get_Task_Main_ListMessage{tasksOf(visit.player)}); });

// Two tasks ask to buy something, and lead to the mall. Who comes back finds them marked.
const OnPurchase bought({BUNS, WINE}, [](Visit& visit, const auto&) {
    visit.reply.add(GC_Get_Task_Main_ListMessage{tasksOf(visit.player)});
});

const Serves reward(CG_Task_Main_RewardMessage::type, [](Visit& visit) {
    const auto tasks = tasksOf(visit.player);
    const auto task = std::ranges::find(tasks, visit.asked<CG_Task_Main_RewardMessage>().id, &TaskBean::id);
    if (task == tasks.end()) return visit.reply.refuse(REWARD, Refusal::TAKEN);
    if (!claim(visit, REWARD, task->taskId, task->isReward, {})) return;
    visit.reply.add(GC_Task_Main_RewardMessage{task->id});
    const bool isGuided = visit.player.record<Lord>().guideStep < visit.player.record<Tutorial>().steps;
    (isGuided ? give : award)(visit, taskData().find(task->taskId)->prizeItems);
});

// The sample's tutorial is short. This gives it lessons on the first gifts and the first task.
const Order lesson("taskGuide", [](const Ordered& o) {
    constexpr int32_t GIFT_STEP = 51;
    o.player().record<Lord>().guideStep = GIFT_STEP;
    o.player().record<Tutorial>().steps = GIFT_STEP + 1;
});

}  // namespace
