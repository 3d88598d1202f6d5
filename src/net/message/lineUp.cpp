#include "net/message/lineUp.h"

namespace {
const Ignored<GC_Expedition_Hero_Up2FightMessage> taken;  // what follows them tells
}
