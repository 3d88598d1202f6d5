#include "net/message/nodeLogin.h"

namespace {
const Layouts<CG_MSG_NODE_LOGIN_REVMessage, GC_MSG_NODE_LOGIN_RESPONSEMessage> messages;
}
