#include "ways.h"

#include "manager/link/bag.h"
#include "manager/link/daily.h"
#include "manager/link/events.h"
#include "manager/link/guild.h"
#include "manager/link/home.h"
#include "manager/link/shops.h"

const std::vector<Way>& allWays() {
    static const std::vector<Way> ways{
        {"toBag", [] { LinkManager::toBag(); }, 3},
        {"toMall", [] { LinkManager::toMall(); }, 4},
        {"toBuyProp", [] { LinkManager::toBuyProp(1, 2, 1, 100); }, 27},
        {"toDailySign", [] { LinkManager::toDailySign(); }, 26},
        {"toTurnPlate", [] { LinkManager::toTurnPlate(); }, 119},
        {"toQQTurnPlate", [] { LinkManager::toQQTurnPlate(); }, 169},
        {"toUnionWarRulePanel", [] { LinkManager::toUnionWarRulePanel("dailySignNew_tip"); }, 190},
        {"toTax", [] { LinkManager::toTax(); }, 19},
        {"toMainTownScene", [] { LinkManager::toMainTownScene(); }, 0, 14},
        {"toGardenScene", [] { LinkManager::toGardenScene(); }, 0, 48},
    };
    return ways;
}
