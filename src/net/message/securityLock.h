#pragma once
#include "net/wire/message.h"

// The player's own password before anything valuable is sold. None of the replies has a result code.
namespace SecurityLock {
enum State : int32_t { none, set, unknown };  // unknown: not told yet, or about to be removed without its password
}

using CG_Lock_InfoMessage = Empty<10517>;
struct GC_LockInfoMessage {
    static constexpr int type = 10518;
    static constexpr bool hasResult = false;
    int32_t lockStatus = SecurityLock::none;
    int32_t remindSecond = 0;  // until a lock whose password is lost opens by itself
    void fields(Fields& f) { f(lockStatus, remindSecond); }
};

template <int Type>
struct LockPassword {
    static constexpr int type = Type;
    std::string password;
    void fields(Fields& f) { f(password); }
};
template <int Type>
struct LockOutcome {
    static constexpr int type = Type;
    static constexpr bool hasResult = false;
    int32_t suc = 0;
    bool succeeded() const { return suc == 1; }
    void fields(Fields& f) { f(suc); }
};

using CG_Set_PwdMessage = LockPassword<10519>;
using GC_Set_PwdMessage = LockOutcome<10520>;

struct CG_Reset_PwdMessage {
    static constexpr int type = 10521;
    std::string oldPassword, password;
    void fields(Fields& f) { f(oldPassword, password); }
};
using GC_Reset_PwdMessage = LockOutcome<10522>;

using CG_Cancel_LockMessage = LockPassword<10523>;
using GC_Cancel_LockMessage = LockOutcome<10524>;

using CG_Force_Cancel_LockMessage = Empty<10525>;          // in place of a sale while the lock's state is not known
struct GC_Force_Cancel_LockMessage : LockOutcome<10526> {  // success: the lock is gone
    int32_t remindSecond = 0;
    void fields(Fields& f) { f(suc, remindSecond); }
};

struct GC_Sell_ErrorMessage {  // in place of the reply to a request whose password was wrong
    static constexpr int type = 10527;
    static constexpr bool hasResult = false;
    int32_t code = 0;
    void fields(Fields& f) { f(code); }
};

using CG_Req_ForceCancelMessage = Empty<10528>;  // begins the wait
using GC_Req_ForceCancelMessage = LockOutcome<10529>;
