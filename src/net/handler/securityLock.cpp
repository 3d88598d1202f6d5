/*
 * Keeps the client's view of the security lock in step with the server. A success sets the state
 * through `become`, which also drops the password held in `LocalCacheData`; most failures go
 * through `fail`, which shows a tip and asks for the state anew. `takeLock` receives the state
 * whenever the server tells it.
 */
#include "net/message/securityLock.h"

#include "globals/localCacheData.h"
#include "globals/userData.h"
#include "net/reply.h"
#include "net/serviceManager.h"
#include "ui/common/autoTip.h"

namespace {

void forgetPassword() { LocalCacheData.forgetLock(); }

void become(int32_t state) {
    UserData.securityLockState = state;
    forgetPassword();
}

constexpr std::string_view REMOVED = "Đã bỏ khóa bảo vệ", WRONG = "Mật khẩu không đúng",
                           FAILED = "Thao tác thất bại, hãy thử lại";
void tell(std::string_view outcome) { AutoTip::addItem(std::string(outcome)); }
void fail(std::string_view why) {
    tell(why);
    send(CG_Lock_InfoMessage{});  // he may have set or removed it by a request whose answer got lost
}

// Reacts to a real change alone: a reply that confirms the known state must not cost the player
// his remembered password.
void takeLock(const GC_LockInfoMessage& lock) {
    if (lock.lockStatus != UserData.securityLockState) become(lock.lockStatus);
}
const OnReply<&takeLock> onLock;

void passwordSet(const GC_Set_PwdMessage& outcome) {
    if (!outcome.succeeded()) return fail(FAILED);
    become(SecurityLock::set);
    tell("Đã đặt mật khẩu bảo vệ");
}
const OnReply<&passwordSet> onSet;

void passwordChanged(const GC_Reset_PwdMessage& outcome) {
    if (!outcome.succeeded()) return fail(WRONG);
    // The lock stays set, so the state is left alone; just the remembered password has become
    // outdated.
    forgetPassword();
    tell("Đã đổi mật khẩu");
}
const OnReply<&passwordChanged> onChanged;

void removed(const GC_Cancel_LockMessage& outcome) {
    if (!outcome.succeeded()) return fail(WRONG);
    become(SecurityLock::none);
    tell(REMOVED);
}
const OnReply<&removed> onRemoved;

// A refusal with seconds still to wait changes nothing here and shows no tip.
void forced(const GC_Force_Cancel_LockMessage& outcome) {
    if (outcome.succeeded()) {
        become(SecurityLock::none);
        tell(REMOVED);
    } else if (outcome.remindSecond <= 0) {
        send(CG_Lock_InfoMessage{});  // no wait is on: the state has only not been told yet
    }
}
const OnReply<&forced> onForced;

void waitBegun(const GC_Req_ForceCancelMessage& outcome) {
    if (!outcome.succeeded()) return fail(FAILED);
    send(CG_Lock_InfoMessage{});
}
const OnReply<&waitBegun> onWait;

void refused(const GC_Sell_ErrorMessage&) {
    // A refused password must not be kept, or it would be used for the next request as well.
    forgetPassword();
    fail(WRONG);
}
const OnReply<&refused> onRefused;

}  // namespace
