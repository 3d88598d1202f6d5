/*
 * Stores the vip level and score, and asks for the purse after a payment. The panel opens only if
 * `openVipPanel` was raised before; reading the flag clears it, so one request opens one panel.
 */
#include "net/message/vip.h"

#include "globals/replyModes.h"
#include "globals/userData.h"
#include "manager/link/shops.h"
#include "net/message/fastPay.h"
#include "ui/kit/window.h"
#include "util/purse.h"

namespace {

void takeLevel(const GC_Vip_InfoMessage& vip) {
    UserData.ownVipLv = countOf(vip.vipLv);
    UserData.vipScore = vip.vipScore;
}
const OnReply<&takeLevel> onLevel;

void showIfAsked(const GC_Vip_InfoMessage& vip) {
    if (std::exchange(ReplyModes.openVipPanel, false)) LinkManager::toNewVipPanel(vip.dayGiftState);
}
const GoOnReply<&showIfAsked> onAsked;

void paid(const GC_FastPay_InfoMessage&) { askForPurse(); }
const OnReply<&paid> onPaid;

}  // namespace
