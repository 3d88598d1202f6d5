/*
 * Names the seven replies about the lock in one file-local object.
 */
#include "net/message/securityLock.h"

namespace {
const Layouts<GC_LockInfoMessage, GC_Set_PwdMessage, GC_Reset_PwdMessage, GC_Cancel_LockMessage,
              GC_Force_Cancel_LockMessage, GC_Sell_ErrorMessage, GC_Req_ForceCancelMessage>
    messages;
}
