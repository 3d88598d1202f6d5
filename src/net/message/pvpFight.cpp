#include "net/message/pvpFight.h"

namespace {
const Layouts<GC_PVP_FightMessage> messages;
const Ignored<GC_Food_PickAwardMessage> claimed;  // the result has shown what they bring
}  // namespace
