#pragma once
#include "net/wire/message.h"

// The player's own password before anything valuable is sold.
using CG_Lock_InfoMessage = Empty<10517>;
struct GC_LockInfoMessage {
    static constexpr int type = 10518;
    static constexpr bool hasResult = false;
    int32_t lockStatus = 0;    // as `securityLockState` of UserData
    int32_t remindSecond = 0;  // until a lock whose password is lost opens by itself
    void fields(Fields& f) { f(lockStatus, remindSecond); }
};
using CG_Force_Cancel_LockMessage = Empty<10525>;  // in place of a sale while the lock's state is not known
