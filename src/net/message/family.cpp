/*
 * Defines a file-local Layouts object for the answer about family membership.
 */
#include "net/message/family.h"

namespace {
const Layouts<GC_FamilyStronghold_IsFamilyMessage> messages;
}
