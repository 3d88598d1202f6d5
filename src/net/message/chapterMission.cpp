#include "net/message/chapterMission.h"

namespace {
const Layouts<GC_getCompletedMapTasksMessage> messages;

// Until its window is built.
const Ignored<GC_getCompletedMapTasksMessage> awaited;
}  // namespace
