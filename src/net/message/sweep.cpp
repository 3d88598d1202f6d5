/*
 * Defines one file-local `Layouts` object over three sweep messages.
 */
#include "net/message/sweep.h"

namespace {
const Layouts<CGFastWarStartMessage, GCFastWarInfoMessage, GCFastWarStartMessage> messages;
}
