/*
 * Hands the empty reply to a reset of the board to Layouts.
 */
#include "net/message/valentine.h"

namespace {
const Layouts<GC_Valentine_RESETMessage> results;
}
