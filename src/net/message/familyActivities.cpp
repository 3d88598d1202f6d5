#include "net/message/familyActivities.h"

namespace {
const Ignored<GC_FamilyBoss_FightMessage, GC_FamilyFight_AssistMessage> accepted;  // the fight that follows tells
const Ignored<GC_FamilyCountry_ProvisionMessage> given;                            // the list is asked for, too
}  // namespace
