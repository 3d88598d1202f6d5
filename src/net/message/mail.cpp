#include "net/message/mail.h"

namespace {
const Ignored<GC_User_Letter_DelMessage> unread;  // the window has closed by then
}
