/*
 * Names both answers about daily tasks in one file-local `Ignored` object.
 */
#include "net/message/task.h"

namespace {
const Ignored<GC_Get_Task_Day_ListMessage, GC_Task_Day_RewardMessage> withoutWindow;
}
