/*
 * Defines one constant of Layouts over both purse messages, private to this unit.
 */
#include "net/message/purse.h"

namespace {
const Layouts<GCMinusMessage, GCAddMessage> messages;
}
