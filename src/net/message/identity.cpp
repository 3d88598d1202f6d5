#include "net/message/identity.h"

namespace {
const Layouts<CG_Identity_VerifyMessage, GC_Identity_VerifyMessage, GC_Identity_Local_VerifyMessage> messages;
}
