/*
 * Defines one file-local Layouts object over the twelve GC messages of bag.h; the CG requests are
 * not in its list.
 */
#include "net/message/bag.h"

namespace {
const Layouts<GC_Get_Item_ListMessage, GC_Get_Gift_ListMessage, GC_Get_Fragment_ListMessage,
              GC_Hero_Fragment_ListMessage, GC_SkillbookListMessage, GC_Bag_Receive_BackMessage,
              GC_Fragment_SynthesisMessage, GC_Sell_BagMessage, GC_Buy_MaxMessage, GC_Gift_Fragment_SynthesisMessage,
              GC_SkillbookSynthesisMessage, GC_Open_PositionMessage>
    messages;
}
