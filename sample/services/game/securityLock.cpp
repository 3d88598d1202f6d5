#include "net/message/securityLock.h"

#include "../game.h"

namespace {

const Serves lock(CG_Lock_InfoMessage::type, [](Visit& visit) { visit.reply.add(GC_LockInfoMessage{}); });  // none set

}  // namespace
