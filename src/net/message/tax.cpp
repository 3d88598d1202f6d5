/*
 * Defines one file-local `Layouts` object over the levy's answer.
 */
#include "net/message/tax.h"

namespace {
const Layouts<GC_Tax_InfoMessage> messages;
}
