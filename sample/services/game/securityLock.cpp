#include "securityLock.h"

#include "../order.h"
#include "../password.h"
#include "base/clock.h"
#include "net/message/securityLock.h"

namespace {

constexpr int64_t WAIT = 3 * 86'400'000;  // milliseconds until a lock opens without its password

struct Lock {
    static constexpr const char* name = "lock";
    std::string salt, hash;  // empty: none is set
    Long opensAt{};
    void fields(Fields& f) { f(salt, hash, opensAt); }

    bool fits(const std::string& password) const { return !hash.empty() && hashed(password, salt) == hash; }
    void set(const std::string& password) {
        salt = randomDigits(16);
        hash = hashed(password, salt);
        opensAt = {};
    }
    int32_t secondsLeft() const {
        return opensAt.isZero() ? 0 : int32_t((opensAt.value() - epochMilliseconds() + 999) / 1000);
    }
};

Lock& lockOf(Visit& visit) {
    auto& lock = visit.player.record<Lock>();
    if (!lock.opensAt.isZero() && lock.secondsLeft() <= 0) lock = {};
    return lock;
}

// "lock=secret1": he has set this password.
const Order locked("lock", [](const Ordered& order) { order.player().record<Lock>().set(order.text); });

const Serves info(CG_Lock_InfoMessage::type, [](Visit& visit) {
    const Lock& lock = lockOf(visit);
    using namespace SecurityLock;
    visit.reply.add(GC_LockInfoMessage{lock.hash.empty()    ? none
                                       : lock.secondsLeft() ? unknown
                                                            : set,
                                       lock.secondsLeft()});
});

const Serves setting(CG_Set_PwdMessage::type, [](Visit& visit) {
    Lock& lock = lockOf(visit);
    const std::string password = visit.asked<CG_Set_PwdMessage>().password;
    const bool may = lock.hash.empty() && !password.empty();
    if (may) lock.set(password);
    visit.reply.add(GC_Set_PwdMessage{may});
});

const Serves changing(CG_Reset_PwdMessage::type, [](Visit& visit) {
    Lock& lock = lockOf(visit);
    const auto asked = visit.asked<CG_Reset_PwdMessage>();
    const bool may = lock.fits(asked.oldPassword) && !asked.password.empty();
    if (may) lock.set(asked.password);
    visit.reply.add(GC_Reset_PwdMessage{may});
});

const Serves removing(CG_Cancel_LockMessage::type, [](Visit& visit) {
    Lock& lock = lockOf(visit);
    const bool may = lock.fits(visit.asked<CG_Cancel_LockMessage>().password);
    if (may) lock = {};
    visit.reply.add(GC_Cancel_LockMessage{may});
});

const Serves waiting(CG_Req_ForceCancelMessage::type, [](Visit& visit) {
    Lock& lock = lockOf(visit);
    const bool may = !lock.hash.empty() && lock.opensAt.isZero();
    if (may) lock.opensAt = Long::of(epochMilliseconds() + WAIT);
    visit.reply.add(GC_Req_ForceCancelMessage{may});
});

const Serves forcing(CG_Force_Cancel_LockMessage::type, [](Visit& visit) {
    const Lock& lock = lockOf(visit);
    visit.reply.add(GC_Force_Cancel_LockMessage{{lock.hash.empty()}, lock.secondsLeft()});
});

}  // namespace

bool unlocks(Visit& visit, const std::string& password) {
    const Lock& lock = lockOf(visit);
    if (lock.hash.empty() || lock.fits(password)) return true;
    visit.reply.add(GC_Sell_ErrorMessage{-1});
    return false;
}
