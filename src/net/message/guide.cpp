/*
 * Names the three tutorial messages in one Layouts constant at namespace scope.
 */
#include "net/message/guide.h"

namespace {
const Layouts<CG_GuidMessage, GC_GuidMessage, GC_Guid_TriggerMessage> messages;
}
