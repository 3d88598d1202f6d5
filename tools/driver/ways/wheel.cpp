/*
 * Offers ways to the turning wheels. toTurnPlate and rechargeWheel both end on panel 119, the
 * first by its link and the second by a message, with pay=100 as its order.
 */
#include "globals/platformParam.h"
#include "manager/link/daily.h"
#include "manager/link/events.h"
#include "manager/link/home.h"
#include "net/message/turnPlate.h"
#include "net/serviceManager.h"
#include "ways.h"

namespace {

using namespace LinkManager;

// Shared by the two rows that open a wheel by link.
const Excuse PRICE{"gold for CG_LUCK_RANDOM", "its price stands on a picture"};
const std::vector<Way> rows{
    {.name = "toTurnPlate", .go = [] { toTurnPlate(); }, .panel = 119, .excuses = {PRICE}},
    {.name = "toQQTurnPlate",
     .go = [] { toQQTurnPlate(); },
     .panel = 169,
     .platform = PlatformParam.QQ_YELLOW,
     .excuses = {PRICE}},
    {.name = "rechargeWheel", .go = [] { send(CG_Turntable_InfoLoadingMessage{}); }, .panel = 119, .order = "pay=100"},
};
const Ways ways{"wheel", rows};

}  // namespace
