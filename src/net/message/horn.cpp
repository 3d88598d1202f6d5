/*
 * Builds one file-local Layouts constant over the horn lists' replies.
 */
#include "net/message/horn.h"

namespace {
const Layouts<GC_Get_Horn_ListMessage, GC_Get_Barrage_Horn_ListMessage, GC_Activity_Horn_ListMessage,
              GC_Sys_Horn_ListMessage, GC_Egg_PublicAwardMessage>
    messages;
}
