/*
 * Hands the request and the reply of the townspeople's gift to Layouts.
 */
#include "net/message/walkGift.h"

namespace {
const Layouts<CG_ClickWalkMessage, GC_GetWalkMessage> messages;
}
