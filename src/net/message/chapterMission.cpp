#include "net/message/chapterMission.h"

namespace {
const Layouts<GC_getCompletedMapTasksMessage> messages;
}
