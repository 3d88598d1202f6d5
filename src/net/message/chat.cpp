/*
 * Instantiates Layouts for the two chat replies, 32696 and 32698.
 */
#include "net/message/chat.h"

namespace {
const Layouts<GC_ChatPullMesMessage, GC_ChatSendMesMessage> messages;
}
