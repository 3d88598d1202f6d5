/*
 * Asks the server which packs have been bought and, on the reply, opens the window for one that
 * suits the wanted level. The wish travels with the request, so a reply to a request without one
 * opens nothing.
 */
#include "ui/panel/upgradeBuy/upgradeOffer.h"

#include "data/recharge.h"
#include "globals/userData.h"
#include "manager/link/linkWorld.h"
#include "manager/link/shops.h"
#include "net/message/suggestBuy.h"
#include "net/reply.h"
#include "net/serviceManager.h"
#include "ui/kit/replyTo.h"
#include "ui/kit/shell.h"

namespace {

// The recommendations ask for the same list, and want no offer.
struct OfferWanted {
    // 0 means that no offer is wanted.
    int level = 0;
    bool ofActivity = false;
};
void askFor(const OfferWanted& wanted) { send(CG_Suggest_Buy_InfoMessage{}, wholeRun(), {.carries = wanted}); }

void offer(const GC_Suggest_Buy_InfoMessage& reply, const OfferWanted& wanted) {
    if (!wanted.level || replyIsLate()) return;
    // Set before the window opens, because its show() reads it.
    shell<UpgradeOffer>().isActivity = wanted.ofActivity;
    const auto isBought = [&](const UpgradeToBuyTempData& row) {
        return std::ranges::count(reply.dataProvider, row.id, &GC_Suggest_Buy_InfoMessage::Bought::id) > 0;
    };
    const UpgradeToBuyTempData* offered = nullptr;  // of several the first that he can still buy
    // A choice is replaced only while it is a bought one: of A bought, B and C not, B stays. If
    // all are bought, the last is shown with state 1.
    for (const auto& row : upgradeBuyData())
        if (row.lv == wanted.level && (!offered || isBought(*offered))) offered = &row;
    if (offered) LinkManager::toUpgradeToBuyPanel(*offered, int(isBought(*offered)));
}
const OnReply<&offer> onBought;

}  // namespace

void UpgradeOffer::autoOpen() {
    constexpr int ACTIVITY_LEVEL = 70;
    askFor({ACTIVITY_LEVEL, true});
}
void UpgradeOffer::openForLevel() { askFor({.level = int(UserData.level)}); }
