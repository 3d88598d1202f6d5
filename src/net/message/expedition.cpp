#include "net/message/expedition.h"

namespace {
const Ignored<GC_Expedition_ResetMessage> reset;  // the state is asked for by itself
}
