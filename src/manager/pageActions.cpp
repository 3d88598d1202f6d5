/*
 * Fills PageActions with the functions through which a hosting page opens shop and payment panels
 * or sends requests. The whole table is assigned at once, so a second call puts the same entries
 * back and whatever else was set in between is gone.
 */
#include "manager/pageActions.h"

#include "manager/link/closed.h"
#include "manager/link/platform.h"
#include "manager/link/shops.h"
#include "net/message/fastPay.h"
#include "net/message/platformGifts.h"
#include "net/serviceManager.h"
#include "util/hostPage.h"

void offerPageActions() {
    PageActions = {
        .toVirtual = LinkManager::toVirtual,
        .toTenpayPanel = LinkManager::toTenpayPanel,
        .toMall = [] { LinkManager::toMall(); },
        .askApplyInfo =
            [] {
                send(CG_NewAct_InfoMessage{1015, CG_NewAct_InfoMessage::CLAIM});
            },
        .fastPayBack =
            [](const std::string& value) { send(CG_FastPay_InfoMessage{.payment = Long::stringToLong(value)}); },
        .tellClosed = ClosedLink{}};
}
