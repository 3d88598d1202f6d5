/*
 * Defines one constant of Layouts for the reply 27004, private to this unit.
 */
#include "net/message/pvpFight.h"

namespace {
const Layouts<GC_PVP_FightMessage> messages;
}  // namespace
