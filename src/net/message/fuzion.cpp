#include "net/message/fuzion.h"

namespace {
const Ignored<GC_Fuzion_FightLog_ShowMessage> shown;  // the fight that follows is the answer
}
