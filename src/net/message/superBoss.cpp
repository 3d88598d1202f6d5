#include "net/message/superBoss.h"

namespace {
const Ignored<GC_WORLDBOSS_OPENPANELMessage, GC_WORLDBOSS_REVIVEMessage, GC_ARMYBOSS_REVIVEMessage>
    noted;  // the state is asked for by itself
}
