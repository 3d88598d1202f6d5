/*
 * Defines one file-local `Layouts` object over four token messages.
 */
#include "net/message/token.h"

namespace {
const Layouts<GCGetTokenMessage, GC_Token_Not_EnoughMessage, CG_Token_BuyMessage, GC_Token_BuyMessage> messages;
}
