#include "net/message/budokai.h"

namespace {
const Ignored<GC_InteractiveArena_HeatBeatMessage> unread;  // it only breaks the silence
}
