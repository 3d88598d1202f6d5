#include "net/message/heroEvents.h"

namespace {

const Layouts<GC_Act_Poker_OperationTypeMessage> messages;  // a bare result, after which the offer is asked for

}  // namespace
