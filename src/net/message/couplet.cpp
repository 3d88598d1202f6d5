/*
 * Instantiates Layouts for the reply to a couplet award claim.
 */
#include "net/message/couplet.h"

namespace {
const Layouts<GC_Act_CollectSpring_AwardMessage> results;
}
