#include "net/message/familyActivities.h"

namespace {
const Ignored<GC_FamilyBoss_FightMessage, GC_FamilyFight_AssistMessage> accepted;  // the fight that follows tells
}
