/*
 * Gathers the five replies of specialCopy.h in one Layouts object.
 */
#include "net/message/specialCopy.h"

namespace {
const Layouts<GC_SpecialCopy_OpenPanelMessage, GC_SpecialCopy_MapMessage, GC_SpecialCopyStartMessage,
              GC_SpecialCopy_USEITEMMessage, GC_SpecialCopy_EndMessage>
    messages;
}
