#include "net/message/securityLock.h"

#include "base/lang.h"
#include "globals/localCacheData.h"
#include "globals/userData.h"
#include "net/reply.h"
#include "net/serviceManager.h"
#include "ui/common/autoTip.h"

namespace {

void forgetPassword() {
    LocalCacheData.noSecuriteLock = false;
    LocalCacheData.securiteLock.clear();
}

void become(int32_t state) {
    UserData.securityLockState = state;
    forgetPassword();
}

void tell(std::string_view key) { AutoTip::addItem(getString("security_lock_" + std::string(key))); }

void takeLock(const GC_LockInfoMessage& lock) {
    if (lock.lockStatus != UserData.securityLockState) become(lock.lockStatus);
}
const OnReply<&takeLock> onLock;

void passwordSet(const GC_Set_PwdMessage& outcome) {
    if (outcome.succeeded()) become(SecurityLock::set);
    tell(outcome.succeeded() ? "set_done" : "failed");
}
const OnReply<&passwordSet> onSet;

void passwordChanged(const GC_Reset_PwdMessage& outcome) {
    if (outcome.succeeded()) forgetPassword();
    tell(outcome.succeeded() ? "change_done" : "wrong_password");
}
const OnReply<&passwordChanged> onChanged;

void removed(const GC_Cancel_LockMessage& outcome) {
    if (outcome.succeeded()) become(SecurityLock::none);
    tell(outcome.succeeded() ? "cancel_done" : "wrong_password");
}
const OnReply<&removed> onRemoved;

void forced(const GC_Force_Cancel_LockMessage& outcome) {
    if (outcome.succeeded()) {
        become(SecurityLock::none);
        tell("cancel_done");
    } else if (outcome.remindSecond <= 0) {
        send(CG_Lock_InfoMessage{});  // no wait is on: the state has only not been told yet
    }
}
const OnReply<&forced> onForced;

void waitBegun(const GC_Req_ForceCancelMessage& outcome) {
    if (!outcome.succeeded()) return tell("failed");
    send(CG_Lock_InfoMessage{});
}
const OnReply<&waitBegun> onWait;

void refused(const GC_Sell_ErrorMessage&) {
    forgetPassword();
    tell("wrong_password");
}
const OnReply<&refused> onRefused;

}  // namespace
