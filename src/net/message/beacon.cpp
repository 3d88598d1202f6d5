/*
 * Instantiates Layouts for the beacon's two replies, 9168 and 9170.
 */
#include "net/message/beacon.h"

namespace {
const Layouts<GC_Beacon_OpenMessage, GC_Beacon_RewardMessage> messages;
}
