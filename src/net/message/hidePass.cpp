/*
 * Builds one file-local Layouts constant over the hidden pass's replies.
 */
#include "net/message/hidePass.h"

namespace {
const Layouts<GC_HiddenMap_InItMessage, GC_HiddenMap_WarStartMessage, GC_HidHiddenMap_WarEndMessage,
              GC_HiddenMap_FastWarMessage, GC_HIDMAP_INFOMessage>
    messages;
}
