/*
 * Turns two server replies into calls to openGiftNPC(): the state passes on whether hasGift is
 * nonzero, and the reward shows the usual notice and passes false.
 */
#include "net/message/giftGiver.h"

#include "base/lang.h"
#include "net/reply.h"
#include "ui/common/autoTip.h"
#include "ui/common/npcManager.h"

namespace {

void come(const GC_Get_Cost_QDian_ActInfoMessage& state) { NpcManager::openGiftNPC(state.hasGift != 0); }
const OnReply<&come> onState;

void leave(const GC_Get_Cost_QDian_RewardMessage&) {
    AutoTip::claimed();
    NpcManager::openGiftNPC(false);
}
const OnReply<&leave> onGift;

}  // namespace
