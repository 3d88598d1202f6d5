/*
 * Defines how the windows for the feasts of the year are opened. Most are constant links that name
 * packages, a window and the request for its data. Two functions handle what one constant cannot
 * express: a reply that may open either of two windows, and a task number that has to be turned
 * into a window number. In the first the order of calls matters, in the second the range check.
 */
#include "manager/link/festivals.h"

#include "net/message/collectCard.h"
#include "net/message/doubleEleven.h"
#include "net/message/doubleSeventh.h"
#include "net/message/harvest.h"
#include "net/message/lantern.h"
#include "net/message/loveDay.h"
#include "net/message/monkeyYear.h"
#include "net/message/moonCake.h"
#include "net/message/olympic.h"
#include "net/message/santa.h"
#include "net/message/snowman.h"
#include "net/message/valentine.h"
#include "ui/kit/openOnReply.h"

namespace LinkManager {

const Link toOlympicActivePanel{.load = {"olympicAssets"}, .panel = 48, .ask = {CG_Olympic_InfoMessage{}}};
const Link toChristmasScoreChargePanel{.load = {"XmasAssets"}, .panel = 154};
const Link toCoupletPanel{.load = {"coupletYearAssets", "coupletYearMc"}, .panel = 160, .shows = true};
const Link toThanksGivingPanel{.load = {"ThanksGivingAssets", "FirstChargeNew thanksGiftMc"},
                               .panel = 231,
                               .ask = {CG_Thanksgiving_InfoMessage{}}};
const Link toThanksGivingBuyPanel{.panel = 232};
const Link toSnowManPanel2{
    .load = {"SnowManAssets", "SnowManEffect"}, .panel = 584, .ask = {CG_SnowmanPanelOpenMessage{}}};
const Link toValentineDayPanel{
    .load = {"valentineDayAssets", "valentineDay"}, .panel = 351, .ask = {CG_MagpieBridgeAct_Panel_InfoMessage{}}};
const Link toMonkeyYearPrizePanel{
    .load = {"MonkeyYearAssets", "monkeyYearMovie"}, .panel = 352, .ask = {CG_Monkey_PanelMessage{}}};
const Link toAutumnBossPanel{
    .load = {"autumnExchangeAssets", "BossMovie"}, .panel = 404, .ask = {CG_Food_BossInfoMessage{}}};
// Loads ArenaAssets along with its own package; both names share the first string, parted by a
// space.
const Link toAutumnExchangePanel{
    .load = {"ArenaAssets autumnExchangeAssets"}, .panel = 405, .ask = {CG_Food_Exchange_InfoMessage{}}};
const Link toLanternPanel{.load = {"LanternAssets"}, .panel = 452, .ask = {CG_Act_GoldMinus_OpenMessage{}}};
const Link toValentinePanel{
    .load = {"ValentineAssets", "ValentineEffect"}, .panel = 456, .ask = {CG_Valentine_PANLEMessage{}}};
const Link toCollectCardPanel{
    .load = {"collectAssets", "collectCard"}, .panel = 457, .ask = {CG_Act_CollectCard_OpenpanelMessage{}}};
const Link toMakeCakePanel{.load = {"makeCakeAssets"}, .panel = 502, .ask = {CG_Act_Mooncakes_OpenPanelMessage{}}};
// Shares double11Assets with the seckill window below, while each sends its own request.
const Link toDouble11Panel{.load = {"double11Assets"}, .panel = 508, .ask = {CG_Act_BuyInitStage_OpenPanelMessage{}}};
const Link toDouble11SeckillPanel{
    .load = {"double11Assets"}, .panel = 509, .ask = {CG_Act_SecondKill_OpenPanelMessage{}}};
const Link toDouble11AllPanel{.load = {"doubleAllAssets"}, .panel = 511};
const Link toDoubleElevenPanel{
    .load = {"ActDoubleElevenAssets", "DoubleElevenEffect"}, .panel = 570, .ask = {CG_DoubleElevenOpenMessage{}}};
// The shop, boss and letter windows all load loveDayAssets, and each has its own request.
const Link toActLoveDayShopPanel{.load = {"loveDayAssets"}, .panel = 521, .ask = {CG_Act_Love_Bind_ShopMessage{}}};
const Link toActLoveDayBossPanel{.load = {"loveDayAssets"}, .panel = 522, .ask = {CG_Act_Love_Bind_BossMessage{}}};
const Link toActLoveDayLetterPanel{.load = {"loveDayAssets"}, .panel = 524, .ask = {CG_Act_Love_Bind_BookMessage{}}};
const Link toQiXiPanel{.load = {"actQiXiAssets"}, .panel = 561, .ask = {CG_QixiFestival_OpenMessage{}}};
const Link toMoonCakePanel{.load = {"actMoonCakeAssets"}, .panel = 566, .ask = {CG_MoonCakeOpenPanelMessage{}}};
const Link toWineTalkPanel{.load = {"actWineTalkAssets"}, .panel = 587, .ask = {CG_WineTalkHeroPanelOpenMessage{}}};
const Link toSantaPanel{.load = {"SantaAssets"}, .panel = 577, .ask = {CG_GET_SANTA_PANELMessage{}}};

}  // namespace LinkManager

void LinkManager::toActLoveDayPanel() {
    // The reply may open 520 or 523, but replyOpens holds a single number, so the second is
    // registered here. This has to come before the request, or the reply could arrive with nobody
    // waiting for 523.
    awaitWindow(523);
    Link{.load = {"loveDayAssets", "LoveDayEffect"}, .ask = {CG_Act_Love_Bind_OpenPanelMessage{}}, .replyOpens = 520}();
}

void LinkManager::toSantaTaskPanel(int task) {
    // Indexed by task, from 1 to 12; entry 0 only fills the place so that no offset is needed.
    // Task 2 gives 578, task 4 gives 581, task 9 gives 580 and task 12 gives 582.
    constexpr std::array<uint32_t, 13> WINDOWS{0, 578, 578, 578, 581, 579, 579, 579, 580, 580, 580, 583, 582};
    // The range is checked before the conversion to size_t, which would turn -1 into a huge index.
    // For 0, 13 or a negative task the panel becomes 0, while the request stays in the link.
    const Link link{.load = {"SantaAssets"},
                    .panel = task > 0 && task < 13 ? WINDOWS[size_t(task)] : 0,
                    .ask = {CG_GET_SANTA_TASKMessage{}}};
    // Tasks 1 to 3 share window 578 and pass their number on. The others open without an argument,
    // so task 6 opens 579 with none.
    if (link.panel == 578)
        link(task);
    else
        link();
}
