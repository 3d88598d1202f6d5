/*
 * Defines one constant of Layouts for the reply 5511, private to this unit.
 */
#include "net/message/randomAct.h"

namespace {
const Layouts<GC_RandomAct_InfoMessage> messages;
}
