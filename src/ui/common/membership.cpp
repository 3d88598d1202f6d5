/*
 * Fetches the values of a purchase from the server and passes them to the hosting page. Between
 * request and reply the target waits in ReplyModes.vipGiftType.
 */
#include "ui/common/membership.h"

#include "globals/replyModes.h"
#include "net/reply.h"
#include "net/serviceManager.h"

JSUtil::VipOffer offerOf(const GC_Vip_GiftMessage& reply) {
    return {reply.openId, reply.token, reply.mid, reply.actId, reply.zoneId, reply.serviceType};
}

void buyMembership(int target) {
    ReplyModes.vipGiftType = target;
    // A refusal clears the target, or a later offer would start this purchase.
    send(CG_Vip_GiftMessage{.kind = CG_Vip_GiftMessage::ACTIVITY}, wholeRun(),
         {.refused = [] { ReplyModes.vipGiftType = 0; }});
}

namespace {

void startPurchase(const GC_Vip_GiftMessage& reply) {
    if (reply.kind != CG_Vip_GiftMessage::ACTIVITY) return;
    // Taken out as it is read: with 0 nobody has asked, and a second reply opens nothing.
    if (const int target = std::exchange(ReplyModes.vipGiftType, 0)) JSUtil::qqVipActive(offerOf(reply), target);
}
const OnReply<&startPurchase> onOffer;

}  // namespace
