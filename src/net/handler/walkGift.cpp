/*
 * Takes the gift of a clicked figure. The `uid` in the request decides whose drop count goes down,
 * the player's own or the friend's, and neither falls below 0.
 */
#include "net/message/walkGift.h"

#include "globals/friendUserData.h"
#include "globals/userData.h"
#include "net/reply.h"
#include "ui/panel/dropPanel.h"
#include "ui/units/lordAndTown.h"
#include "util/bagItem.h"

namespace {

void countDown(auto& left) {
    if (left > 0) --left;
}

void takeGift(const GC_GetWalkMessage& gift, const CG_ClickWalkMessage& asked) {
    if (asked.uid == UserData.uId)
        countDown(UserData.npcDropNum);
    else
        countDown(FriendUserData.npcDropNum);
    UnitsManager::npcDropNum(gift.npcId);
    updateDrop(EquipUtil::parseArr(gift.items));
}
const OnReply<&takeGift> onGift;

}  // namespace
