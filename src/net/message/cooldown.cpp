/*
 * Instantiates Layouts for the reply that ends a wait.
 */
#include "net/message/cooldown.h"

namespace {
const Layouts<GC_Reduce_CDMessage> messages;
}
