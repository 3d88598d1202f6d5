#include "net/message/treasureBowl.h"

namespace {
const Layouts<GC_TreasureBowl_OpenMessage> messages;
}
