#include "net/message/superBoss.h"

namespace {
const Ignored<GC_WORLDBOSS_OPENPANELMessage> noted;  // the state is asked for by itself
}
