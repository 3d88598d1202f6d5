#include "net/message/towers.h"

namespace {
const Ignored<GC_BASIL_START_FIGHTMessage> accepted;  // the fight that follows tells
}
