#include "net/message/chapterMission.h"

namespace {
const Layouts<GC_getCompletedMapTasksMessage> messages;

// Battles and the bag ask for it, but this client has no window that announces a finished mission.
const Ignored<GC_getCompletedMapTasksMessage> unshown;
}  // namespace
