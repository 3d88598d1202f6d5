#include "net/message/finalPvP.h"

namespace {
const Ignored<GC_UltTounament_FightLog_ShowMessage> shown;  // the fight that follows is the answer
}
