#include "net/message/securityLock.h"

namespace {
const Layouts<GC_LockInfoMessage> messages;
}
