/*
 * Defines how the windows of limited events are opened: wheels, eggs, wishes, gifts to others,
 * returning players and rankings. Nearly everything is a constant link, and several links reuse
 * one asset package or one request for different windows. Functions cover the cases where one
 * window serves several events and is told by an argument which one to show. That argument and the
 * request must be changed together, as they are chosen side by side.
 */
#include "manager/link/events.h"

#include "manager/link/linkWorld.h"
#include "net/message/anniversary.h"
#include "net/message/appleTree.h"
#include "net/message/bag.h"
#include "net/message/comeback.h"
#include "net/message/crossCard.h"
#include "net/message/fiveParty.h"
#include "net/message/goldenEgg.h"
#include "net/message/lordBattle.h"
#include "net/message/microClient.h"
#include "net/message/openEggs.h"
#include "net/message/platformGifts.h"
#include "net/message/qianXian.h"
#include "net/message/quiz.h"
#include "net/message/rankingRace.h"
#include "net/message/regression.h"
#include "net/message/robWar.h"
#include "net/message/rollCall.h"
#include "net/message/searchTask.h"
#include "net/message/sendGifts.h"
#include "net/message/sendWarm.h"
#include "net/message/side.h"
#include "net/message/turnPlate.h"
#include "net/message/watering.h"
#include "net/message/wishPool.h"
#include "net/message/wishTree.h"

namespace LinkManager {

const Link toGodExchangeGiftPanel{.load = {"MallAssets"}, .panel = 59, .shows = true};
// This wheel and the next two send the same request without saying which wheel is meant; the
// window number alone separates 119, 223 and 169.
const Link toTurnPlate{.load = {"TurnPlateAssets", "turnPlate"}, .panel = 119, .ask = {CG_GET_LUCK_INFOMessage{}}};
const Link toTurnPlateNew{
    .load = {"TurnPlateNewAssets", "turnPlateNew"}, .panel = 223, .ask = {CG_GET_LUCK_INFOMessage{}}};
// Loads its own package on top of the ordinary wheel's, as both names stand in the first string.
const Link toQQTurnPlate{
    .load = {"TurnPlateAssets QQTurnPlateAssets", "turnPlate"}, .panel = 169, .ask = {CG_GET_LUCK_INFOMessage{}}};
// Needs two requests, one for the event's data and one for the ranking.
const Link toMarsPanel{
    .load = {"MarsAssets"}, .panel = 439, .ask = {CG_CHRIST_INIT_INFOMessage{}, CG_CHRIST_RANKMessage{}}};
const Link toAppleTreePanel{.load = {"AppleNewAssets", "appleNewMc"}, .panel = 216, .ask = {CG_Apple_InfoMessage{}}};
const Link toSearchTaskPanel{
    .load = {"serachNewAssets", "turnPlate"}, .panel = 233, .ask = {CG_Get_DiscoverInfoMessage{}}};
const Link toEggPanel{.load = {"eggAssets", "egg"}, .panel = 239, .ask = {CG_Egg_InfoMessage{}}};
const Link toActEggsPanel{
    .load = {"newEggsAssets", "eggMc"}, .panel = 443, .ask = {CG_Act_OpenEggs_OpenpanelMessage{}}};
// Uses the same packages as the egg window above but sends no request of its own.
const Link toActEggsRewardPanel{.load = {"newEggsAssets", "eggMc"}, .panel = 445};
const Link toAnswerPanel{.load = {"answerAssets"}, .panel = 290, .ask = {CG_ANSWER_OPENPANELMessage{}}};
const Link toWishTreePanel{.load = {"wishTreeAssets", "wishTreeMc"}, .panel = 379, .ask = {CG_WishTree_InfoMessage{}}};
const Link toWishPoolPanel{
    .load = {"WishPoolAssets", "WishPoolEffect"}, .panel = 542, .ask = {CG_WishPool_OpenPanelMessage{}}};
const Link toWateringPanel{
    .load = {"ActWateringAssets", "WateringEffect"}, .panel = 559, .ask = {CG_Act_Watering_OpenMessage{}}};
const Link toSendWarmPanel{
    .load = {"fiveYearTreeAssets", "sendWarmMc"}, .panel = 482, .ask = {CG_Act_SendWarmOpenpanelMessage{}}};
const Link toFivePartyPanel{
    .load = {"fivePartyAssets", "partyMc"}, .panel = 483, .ask = {CG_Act_Party_OpenPanelMessage{}}};
// No panel is given, as window 494 is tied to the reply through replyOpens.
const Link toSendGiftsPanel{.load = {"sendGiftsAssets"}, .ask = {CG_Act_BuySend_OpenPanelMessage{}}, .replyOpens = 494};
const Link toQianXianPanel{
    .load = {"actQianXianAssets"}, .panel = 512, .ask = {CG_Act_BuyGoldContact_OpenPanelMessage{}}};
const Link toWeiboPanel{.load = {"WeiboAssets"}, .panel = 186};
// The package backUserAssets is shared with the three links below, so renaming it means changing
// all four.
const Link toBackUserPanel{.load = {"backUserAssets"}, .panel = 258, .ask = {CG_OPEN_BACKUSER_PANNALMessage{}}};
const Link toBackUserNewPanel{.load = {"backUserAssets"}, .panel = 383, .ask = {CG_ReBack_PanelMessage{}}};
const Link toBackUserShopPanel{.load = {"backUserAssets"}, .panel = 384, .shows = true};
const Link toBackUserTaskPanel{.load = {"backUserAssets"}, .panel = 385, .ask = {CG_ReBack_TasksMessage{}}};
// This link and the two after it differ only in the window number, and none of them sends a
// request.
const Link toBackActivityPanel{.load = {"backActivityAssets"}, .panel = 264};
const Link toBackActivityTempPanel{.load = {"backActivityAssets"}, .panel = 282};
const Link toBackActTenYearPanel{.load = {"backActivityAssets"}, .panel = 303};
// Like the gift window above, 318 waits for the reply and is not named as panel.
const Link toRebackPanel{.load = {"RebackAwardAssets"}, .ask = {CG_ReBack_InfoMessage{}}, .replyOpens = 318};
const Link toRegressionPanel{.load = {"regressionAssets"}, .panel = 479, .ask = {CG_Act_Back_OpenPanelMessage{}}};
const Link toVerticalPanel{.load = {"VerticalAssets", "Vertical"}, .panel = 260, .ask = {CG_FREELY_OPENPANELMessage{}}};
const Link toVerticalDailyPanel{
    .load = {"VerticalDailyAssets", "Vertical CollectionStone"}, .panel = 263, .ask = {CG_BRANKD_OPENPANELMessage{}}};
const Link toDownLoadPanel{.load = {"InstallGiftAssets"}, .panel = 248, .ask = {CG_WeiDuan_InfoMessage{}}};
const Link toAnniversaryPanel{.load = {"AnniversaryAssets"}, .panel = 295};
const Link toAnniversaryScene{.load = {"Anniversary"}, .scene = scenes::ANNIVERSARY_SCENE};
const Link toRollCallPanel{
    .load = {"RollCallAssets", "rollCallMovie"}, .panel = 334, .ask = {CG_RollCallAct_Panel_InfoMessage{}}};
const Link toGambleGloryPanel{.load = {"gloryGiftAssets"}, .panel = 462};
const Link toGambleServerRankPanel{.load = {"sixYearScoreAssets"}, .panel = 513};
const Link toChristmasRankPanel{.panel = 343};
// The first string lists three packages and the second lists two, each parted by spaces.
const Link toSixActivityPanel{.load = {"sixYearAssets ExpeditionAssets commanderAssets", "ExpeditionMc pvpScene"},
                              .panel = 372,
                              .ask = {CG_RobWar_InfoMessage{}}};
const Link toSixWarSaodangPanel{.load = {"sixYearAssets"}, .panel = 378, .shows = true};
const Link toSixYearShopPanel{.load = {"sixYearShopAssets"}, .panel = 547, .ask = {CG_AnnivOdds_GetInfosMessage{}}};
const Link toExtensionPanel{.load = {"extensionAssets"}, .panel = 380};
const Link toSilverExchangePanel{.load = {"SilverChangeAssets"}, .panel = 386, .shows = true};
// Name and id are both strings with the level between them, so swapping the two would compile and
// address the wrong receiver.
const LinkWith<std::string, int, std::string> toSendShowPanel{
    {.load = {"sendGiftsAssets"}, .panel = 496, .ask = {CG_Get_Item_ListMessage{}}}};

}  // namespace LinkManager

namespace {

// Common path of the four ranking events. The request does not carry the kind, so the argument
// passed to window 436 is the one place where the event is told.
void toRankingEvent(int kind) {
    Link{.load = {"actAnminAssets"}, .panel = 436, .showFirst = true, .ask = {CG_ActAnmin_OpenMessage{}}}(kind);
}

}  // namespace

// Window 148 is shared with toTimeLimitGiftPanel. Here it gets argument 0 with the brush list,
// there 1 with the online list, so argument and request have to stay paired.
void LinkManager::toAprilGiftPanel() {
    Link{.load = {"AprilGiftAssets"}, .panel = 148, .ask = {CG_Brush_ListMessage{}}}(0);
}
void LinkManager::toTimeLimitGiftPanel() {
    // Loads AprilGiftAssets besides its own package, because it opens the same window as the April
    // gifts.
    Link{.load = {"TimeLimitAssets AprilGiftAssets"}, .panel = 148, .ask = {CG_Online_ListMessage{}}}(1);
}
void LinkManager::toQingmingPanel() { Link{.load = {"qmChangeAssets"}, .panel = 272}(1, 0); }  // its first tab

// The numbers 1 to 4 in these functions pick the event. All four reach the same window, so a
// mixed-up number shows up only in what the window displays.
void LinkManager::toActAnminPanel() { toRankingEvent(1); }
void LinkManager::toActPubnPanel() { toRankingEvent(2); }
void LinkManager::toActWuxingPanel() { toRankingEvent(3); }
void LinkManager::toActHorsePanel() { toRankingEvent(4); }

// No request is listed, so the activity number is all that this link hands to the window.
void LinkManager::toGambleAllRankPanel(int activity) { Link{.load = {"sixYearScoreAssets"}, .panel = 460}(activity); }
void LinkManager::toSendYseterDayPanel() {
    // The two side requests go out from the callback and not through the link's ask list. They
    // fetch yesterday's ranking by money and by love, each with its own number.
    Link{.load = {"sendGiftsAssets"}, .panel = 495}.then([] {
        askSide({SideKind::YESTERDAY_BY_MONEY, 3});
        askSide({SideKind::YESTERDAY_BY_LOVE, 4});
    });
}
