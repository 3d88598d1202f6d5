/*
 * Leads to the games of chance, wheels and the tavern, mostly through constant rows that name
 * packages, a window or scene and the first question. Rows without a question just bring up their
 * window, which has to live on what the caller gives or what it asks itself. The wheel rows share
 * WHEEL from the header, a compile-time constant and therefore ready before a row is built from
 * it. The tavern is a function because another call must come before its link.
 */
#include "manager/link/lotteries.h"

#include "globals/userData.h"
#include "net/message/blessing.h"
#include "net/message/drawCard.h"
#include "net/message/dream.h"
#include "net/message/eventLink.h"
#include "net/message/football.h"
#include "net/message/gamble.h"
#include "net/message/lottery.h"
#include "net/message/luckyStar.h"
#include "net/message/mstching.h"
#include "net/message/mysticalStore.h"
#include "net/message/pokerAct.h"
#include "net/message/treasure.h"
#include "net/message/turnSanguo.h"
#include "net/message/turnTable.h"
#include "ui/common/newGuide.h"

namespace LinkManager {

const Link toFreeCallHero{.load = {"FreeCallHeroAssets"}, .panel = 125};
const Link toBallGame{.load = {"FootballAssets"}, .panel = 193, .ask = {CG_Get_FIFA_ListMessage{}}};
const Link toDreamPanel{.load = {"dreamAssets", "slotEffect"}, .panel = 249, .ask = {CG_DREAM_OPENPANELMessage{}}};
const Link toGamble{.load = {"MallAssets", "GambleMc"}, .panel = 30, .ask = {CG_Turn_InfoMessage{}}};
// Neither packages nor a question: the result to show comes with the call.
const Link toGambleResult{.panel = 31};
const Link toGambleStorePanel{.load = {"MallAssets"}, .panel = 173};
const Link toLotteryPanel{.load = {"LotteryAssets", "lottery"}, .panel = 127, .ask = {CG_LOTTERY_OPENPANELMessage{}}};
// Shares its packages with toLotteryPanel; the window and the question differ.
const Link toMyLotteryPanel{
    .load = {"LotteryAssets", "lottery"}, .panel = 134, .ask = {CG_LOTTERY_SELFBETINFOMessage{}}};
const Link toLuckyStar{.load = {"LuckyStarAssets"}, .panel = 265, .ask = {CG_LuckStar_InfosMessage{}}};
// One string may hold several package names, parted by spaces: three in the first here, one in the
// second.
const Link toTurnSanguoPanel{.load = {"turnSanguoAssets qmChangeAssets TurnPlateAssets", "turnPlate"},
                             .panel = 279,
                             .ask = {CG_GETSANGUO_SCOREMessage{}}};
const Link toLuckyBoxPanel{.load = {"MallAssets", "LuckyBoxTurnplate turnPlateNew"}, .panel = 291};
const Link toCliffordShopPanel{
    .load = {"CliffordAssets TurnPlateAssets", "turnPlate"}, .panel = 312, .ask = {CG_BLESSING_OPENMessage{}}};
// Asks nothing, unlike toCliffordShopPanel, and needs MonoPolyAssets besides.
const Link toCliffordResultPanel{.load = {"CliffordAssets TurnPlateAssets MonoPolyAssets"}, .panel = 313};
// Leads to a scene, hence .scene where the other rows have a window.
const Link toPokerScene{
    .load = {"poker", "pokerEffect"}, .scene = scenes::POKER_SCENE, .ask = {CG_PokerAct_InfoMessage{}}};
const Link toCostTurnPanel{.set = PackageSet::ownLord, .load = WHEEL, .panel = 424, .ask = {CG_Wheel_InfoMessage{}}};
// The same message type as in toCostTurnPanel; the argument WHEEL tells the two questions apart.
const Link toTurnTablePanel{.load = WHEEL, .panel = 388, .ask = {CG_Wheel_InfoMessage{CG_Wheel_InfoMessage::WHEEL}}};
const Link toTurnBetPanel{.load = WHEEL, .panel = 431};
const Link toCrazyBuyPanel{.panel = 406};
const Link toCrazyAnminBuyPanel{.load = {"MallAssets"}, .panel = 402};
const Link toTreasurePanel{.load = {"treasureAssets"}, .panel = 427};
// The packages of toTreasurePanel again, but this window comes with a question, marked TAKE_BACK.
const Link toTreasureGetPanel{.load = {"treasureAssets"},
                              .panel = 428,
                              .ask = {CG_GET_CIMELIA_INFOMessage{CG_GET_CIMELIA_INFOMessage::TAKE_BACK}}};
const Link toDrawCardPanel{
    .load = {"drawcardAssets", "DrawCardEffect"}, .panel = 543, .ask = {CG_DrawCard_GetListMessage{}}};
// Window 551 stands under .replyOpens, not .panel: it belongs to the reply, not to the end of
// loading.
const Link toEventLinkPanel{
    .load = {"EventLinkAssets", "EventLinkEffect"}, .ask = {CG_EventLink_GetListMessage{}}, .replyOpens = 551};
const Link toMstchingPanel{.load = {"mstchingAssets"}, .panel = 567, .ask = {CG_Mstching_OpenMessage{}}};
const Link toMysticalStorePanel{.load = {"MysticalStoreAssets MonoPolyAssets", "MysticalStoreEffect"},
                                .panel = 574,
                                .ask = {CG_MysticalStore_GetInfoMessage{}}};

}  // namespace LinkManager

void LinkManager::toPub() {
    // Must come before the link, so that the guide is already waiting when window 8 appears.
    NewGuide::getInstance().awaitWindow();
    Link{.load = {"MallAssets", "heroGetMovie PubEffect CrazyCardEffect PubEffect2"}, .panel = 8, .shows = true}();
}
