/*
 * Defines one file-local Layouts object over the activity list's reply.
 */
#include "net/message/activityList.h"

namespace {
const Layouts<GC_Get_Act_Type_ListMessage> messages;
}
