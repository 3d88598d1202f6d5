#include "net/message/nodeLogin.h"

namespace {
const Layouts<CG_MSG_NODE_LOGIN_REVMessage> messages;
const Ignored<GC_MSG_NODE_LOGIN_RESPONSEMessage> unread;  // nothing waits for the socket's login
}  // namespace
