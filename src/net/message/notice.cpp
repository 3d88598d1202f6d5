#include "net/message/notice.h"

namespace {
const Ignored<GC_Announcement_InfoMessage> unread;  // nobody asks for them, but a server may send them along
}
