/*
 * Instantiates Layouts for the five replies of the copy areas.
 */
#include "net/message/dieWar.h"

namespace {
const Layouts<GC_DieWarListMessage, GC_InDieWarMapMessage, GC_DieWarStartMessage, GC_DieWarEndMessage,
              GC_DieWarKbossMessage>
    messages;
}
