/*
 * Creates the Layouts object for the two reward replies during static initialization.
 */
#include "net/message/wishPool.h"

namespace {
const Layouts<GC_WishPool_Task_RewardMessage, GC_WishPool_Bless_RewardMessage> results;
}
