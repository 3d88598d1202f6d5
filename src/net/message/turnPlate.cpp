/*
 * Defines one file-local `Layouts` object over five luck and turntable messages.
 */
#include "net/message/turnPlate.h"

namespace {
const Layouts<GC_GET_LUCK_INFOMessage, CG_LUCK_RANDOMMessage, GC_LUCK_RANDOMMessage, GC_Turntable_InfoLoadingMessage,
              GC_Turntable_RandomMessage>
    messages;
}
