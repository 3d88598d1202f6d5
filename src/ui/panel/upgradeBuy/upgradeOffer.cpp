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

void UpgradeOffer::autoOpen() {
    constexpr int ACTIVITY_LEVEL = 70;
    level = ACTIVITY_LEVEL;
    isActivity = true;
    send(CG_Suggest_Buy_InfoMessage{}, wholeRun(), {.refused = [] { shell<UpgradeOffer>().level = 0; }});
}

namespace {

void offer(const GC_Suggest_Buy_InfoMessage& reply) {
    constexpr uint32_t BY_LEVEL = 114, BY_VIP = 262;  // recommendations, which ask for the same list
    const int wanted = std::exchange(shell<UpgradeOffer>().level, 0);
    if (replyIsLate()) return;
    if (!wanted && (isOpen(BY_LEVEL) || isOpen(BY_VIP))) return;
    shell<UpgradeOffer>().isActivity = wanted != 0;
    for (const auto& row : upgradeBuyData()) {
        if (row.lv != (wanted ? wanted : int(UserData.level))) continue;
        const bool isBought =
            std::ranges::count(reply.dataProvider, row.id, &GC_Suggest_Buy_InfoMessage::Bought::id) > 0;
        return LinkManager::toUpgradeToBuyPanel(row, int(isBought));
    }
}
const OnReply<&offer> onBought;

}  // namespace
