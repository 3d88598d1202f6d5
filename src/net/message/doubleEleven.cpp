/*
 * Instantiates Layouts for the reply to receiving the festival gifts.
 */
#include "net/message/doubleEleven.h"

namespace {
const Layouts<GC_DoubleElevenReceiveMessage> results;
}
