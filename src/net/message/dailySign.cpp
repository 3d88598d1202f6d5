/*
 * Instantiates Layouts for the five sign-in replies and the gift claim.
 */
#include "net/message/dailySign.h"

namespace {
const Layouts<GC_newSign_infoMessage, GC_newSign_doMessage, CG_newSign_getGiftMessage, GC_newSign_getGiftMessage,
              GC_luxurySign_infoMessage, GC_luxurySign_doMessage>
    messages;
}
