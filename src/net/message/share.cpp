/*
 * Gathers the six share, trial share and reminder messages in one Layouts object.
 */
#include "net/message/share.h"

namespace {
const Layouts<CG_Share_InfoMessage, GC_Share_InfoMessage, CG_TryPlayShareMessage, GC_TryPlayShareMessage,
              CG_Alarm_ClockMessage, GC_Alarm_ClockMessage>
    messages;
}
