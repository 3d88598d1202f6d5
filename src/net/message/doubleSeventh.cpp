/*
 * Instantiates Layouts for the reply to a festival reward claim.
 */
#include "net/message/doubleSeventh.h"

namespace {
const Layouts<GC_QixiFestival_RewardMessage> results;
}
