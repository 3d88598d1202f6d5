#include "net/message/securityLock.h"

#include "globals/userData.h"
#include "net/reply.h"

namespace {

void takeLock(const GC_LockInfoMessage& lock) { UserData.securityLockState = lock.lockStatus; }
const OnReply<&takeLock> onLock;

}  // namespace
