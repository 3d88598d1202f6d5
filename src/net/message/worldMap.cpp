/*
 * Creates the Layouts object for both replies during static initialization.
 */
#include "net/message/worldMap.h"

namespace {
const Layouts<GC_WarStarInfoMessage, GC_VisitHero_ListMessage> messages;
}
