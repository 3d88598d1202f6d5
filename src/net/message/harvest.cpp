/*
 * Names two empty result messages in one Layouts constant at namespace scope.
 */
#include "net/message/harvest.h"

namespace {
const Layouts<GC_Food_ExchangeMessage, GC_Thanksgiving_AwardMessage> results;
}
