#include "net/message/treasureBowl.h"

namespace {
const Layouts<GC_TreasureBowl_OpenMessage> messages;

// Until its window is built.
const Ignored<GC_TreasureBowl_OpenMessage> awaited;
}  // namespace
