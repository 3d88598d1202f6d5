/*
 * Leads into the board, catching and battle royale games through rows that are called like
 * functions. A call loads the row's packages, enters its scene or opens its window, hands over the
 * arguments and sends the requests last, unless askFirst is set. Arguments must have the very
 * types that the place shows, or Link::go stops there.
 */
#include "manager/link/games.h"

#include "base/launch.h"
#include "globals/userData.h"
#include "net/message/battleRoyale.h"
#include "net/message/catchTreasure.h"
#include "net/message/cockFight.h"
#include "net/message/monoPoly.h"
#include "net/message/treasureBowl.h"

namespace LinkManager {

const Link toMonoPolyPanel{
    .set = PackageSet::ownLord, .load = BOARD, .panel = 220, .ask = {CG_MONOPOLY_OPENPANELMessage{}}};
const Link toMonoPolyBetPanel{.panel = 221};
const Link toMonoPolyRewardPanel{.panel = 219};
// The request leaves before the scene is entered, so it is sent even if the scene turns out not to
// be registered.
const Link toCatchTreasureScene{.load = {"CatchTreasureAssets", "CatchTreasure"},
                                .scene = scenes::CATCH_TREASURE_SCENE,
                                .askFirst = true,
                                .ask = {CG_OPEN_TREASURE_PANNALMessage{}}};
const Link toMoneyTreePanel{.load = {"MoneyTreeAssets", "moneyTree"}, .panel = 297};
const Link toCockFightPanel{
    .load = {"CockFightAssets", "CockFightEffect"}, .panel = 448, .ask = {CG_CHICKEN_PANLEMessage{}}};
const Link toCornucopiaPanel{
    .load = {"cornucopiaAssets", "cornucopiaMc"}, .panel = 772, .ask = {CG_TreasureBowl_OpenMessage{}}};
const Link toEatchickenPanel{.set = PackageSet::lords,
                             .load = {"eatChickenAssets", "eatChickenMc roleTower"},
                             .panel = 514,
                             .ask = {CG_ROUND_GET_IPMessage{}}};
const Link toEatchickenScene{.scene = scenes::EAT_CHICKEN_SCENE};
const Link toEatShowGetPanel{.panel = 516};
const Link toEatResultPanel{.panel = 517};
const LinkWith<int, bool> toMoneyTreeScene{{.scene = scenes::MONEY_TREE_SCENE}};

}  // namespace LinkManager

void LinkManager::toEatRankPanel(int status) {
    // Built at each call, so that the request carries the ids of the moment; a constant row would
    // keep those from program start.
    Link{.panel = 518, .ask = {CG_ROUND_GET_RANKMessage{Launch.sNum, UserData.uId}}}(status);
}
