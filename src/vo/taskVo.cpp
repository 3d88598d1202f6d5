/*
 * Joins the server's record of a task with the texts, goal and prizes of its table row.
 */
#include "vo/taskVo.h"

#include "data/task.h"
#include "net/message/task.h"
#include "util/bagItem.h"

TaskVo::TaskVo(const TaskBean& task)
    : id(task.id), taskId(task.taskId), isReward(task.isReward), comInfo(task.taskInfo) {
    const auto* const row = taskData().find(taskId);
    // Without a row completeType stays 0, which matches neither CompleteType.
    if (!row) return;
    name = row->name;
    des = row->des;
    completeDes = row->completeDes;
    type = row->type;
    completeType = row->completeType;
    completeValue = row->completeValue;
    isGotoFinish = row->isGotoFinish;
    finishId = row->finishId;
    prizeItems = EquipUtil::parseArr(row->prizeItems);
}
