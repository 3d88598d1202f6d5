/*
 * Names the three collection messages in one Layouts constant at namespace scope.
 */
#include "net/message/gather.h"

namespace {
const Layouts<GC_Get_Gather_ListMessage, CG_Exchange_GatherGift_ListMessage, GC_Exchange_GatherGift_ListMessage>
    messages;
}
