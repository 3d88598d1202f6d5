/*
 * Defines how the windows for tasks, sign-ins and daily gifts are opened. Most entries are
 * constant Link values that tie asset packages, a window number and the requests for its data
 * together, so a caller just invokes them. Functions take over where the window is optional or
 * where shared state has to change along with the request. Two globals matter to the order of
 * steps: ConstObject.mainTaskPanelOpen and DuplicateData.curType are both written before their
 * request is sent.
 */
#include "manager/link/daily.h"

#include "globals/constObject.h"
#include "globals/duplicateData.h"
#include "globals/userData.h"
#include "manager/link/linkWorld.h"
#include "net/message/aiWanUnion.h"
#include "net/message/dailyActive.h"
#include "net/message/dailyReward.h"
#include "net/message/dailySign.h"
#include "net/message/liveness.h"
#include "net/message/loginGift.h"
#include "net/message/mammonSign.h"
#include "net/message/newDaySign.h"
#include "net/message/platformGifts.h"
#include "net/message/punchIn.h"
#include "net/message/signRounds.h"
#include "net/message/specialCopy.h"
#include "net/message/suggestBuy.h"
#include "net/message/task.h"
#include "net/message/taskActive.h"
#include "net/message/tradeEvents.h"
#include "net/message/vipGift.h"
#include "ui/common/newGuide.h"

namespace LinkManager {

// The kind in this request must match the window. Kind 102 belongs to 12, while to3Activity pairs
// 101 with 13 and toOnLineActivity pairs 104 with 14.
const Link to7Activity{.panel = 12, .ask = {CG_Get_Activity_InfoMessage{.kind = 102}}};
const Link toDailySign{.panel = 26, .ask = {CG_newSign_infoMessage{}, CG_luxurySign_infoMessage{}}};
// The window number stands in replyOpens instead of panel, so the window hangs on the reply to the
// banner request.
const Link toDailyListPanel{.load = {"DuplicateAssets"}, .ask = {CG_LoadActivityBannerMessage{}}, .replyOpens = 211};
const Link toDailyRewardPanel{.load = {"DailyReward"}, .panel = 368, .ask = {CG_PlatGift_InfoMessage{}}};
const Link toLivenessPanel{
    .load = {"LivenessAssets", "LivenessEffect"}, .panel = 537, .ask = {CG_Act_Zh_OpenPanelMessage{}}};
const Link toTaskActivePanel{.load = {"TaskActiveAssets"}, .panel = 96, .ask = {CG_Get_TaskAct_TypesMessage{}}};
// Shares its package and its request with the VIP link below; only the window number, 114 or 262,
// tells the two apart.
const Link toLevelUpRecommend{.load = {"ShareAssets"}, .panel = 114, .ask = {CG_Suggest_Buy_InfoMessage{}}};
const Link toVIPLvRecommendPanel{.load = {"ShareAssets"}, .panel = 262, .ask = {CG_Suggest_Buy_InfoMessage{}}};
const Link toQQNationalDayPanel{.load = {"QQ10_1Assets"}, .panel = 120, .ask = {CG_PUNCH_INFOMessage{}}};
const Link toSMSignPanel{.load = {"smSignAssets", "smSign"}, .panel = 252, .ask = {CG_PUNCH_INFOMessage{}}};
const Link tonewDaysignPanel{.load = {"NewdaySignAssets"}, .panel = 344, .ask = {CG_SignAct_PanelMessage{}}};
const Link tomammonSignPanel{
    .load = {"mammonSignAssets", "mammonSignMc"}, .panel = 355, .ask = {CG_MammonSignAct_Panel_InfoMessage{}}};
const Link tomammonResignPanel{
    .load = {"mammonSignAssets", "mammonSignMc"}, .panel = 356, .ask = {CG_MammonSignAct_Resign_ShowMessage{}}};
const Link toSigninNewPanel{.load = {"SigninNewAssets"}, .panel = 560, .ask = {CG_SigninNew_OpenMessage{}}};
const Link toRunSignPanel{
    .set = PackageSet::ownLord, .load = {"RunSignsAssets", "RunSign"}, .panel = 315, .ask = {CG_RunSign_InfoMessage{}}};
const Link toActivityUnionLoginPanel{.load = {"ActivityPFAssets"}, .panel = 117, .ask = {CG_GET_IWAN_INFOMessage{}}};
const Link toMergePanel{.panel = 345};
const Link toTenYearsPanel{.load = {"tenYearAssets"}, .panel = 293};
const Link toRefiningExpPanel{
    .load = {"refineExpAssets", "refineMc"}, .panel = 396, .ask = {CG_RefineExp_InfoMessage{}}};
const Link toActBackGiftPanel{.load = {"ActBackGiftAssets"}, .panel = 451, .ask = {CG_Act_Rebate_OpenpanelMessage{}}};
const Link toActLadderPanel{.load = {"actLadderAssets"}, .panel = 490, .ask = {CG_Act_Ladder_BuyMessage{}}};
const Link toActExchangePanel{.load = {"actExchangeAssets"}, .panel = 554, .ask = {CG_Act_Exchange_OpenPanelMessage{}}};
// Both package names stand in one string, parted by a space. A comma between them would move the
// second name into the other field of Packages.
const Link toChristmasActivityPanel{.load = {"ChristmasAssets QQVipNewActiveAssets"},
                                    .panel = 62,
                                    .ask = {CG_Vip_GiftMessage{CG_Vip_GiftMessage::ACTIVITY}}};
// From here to toYuanXiaoDayPanel the links all send the same list request, which carries nothing
// about the feast. Only window number and package differ, and ThankDayAssets serves six of them.
const Link toMidAutumnGiftPanel{.load = {"ThankDayAssets"}, .panel = 323, .ask = {CG_Brush_ListMessage{}}};
const Link toChristmasGiftPanel{.load = {"XmasAssets"}, .panel = 153, .ask = {CG_Brush_ListMessage{}}};
const Link toThankDayPanel{.load = {"ThankDayAssets"}, .panel = 338, .ask = {CG_Brush_ListMessage{}}};
const Link toChristmasPanel{.load = {"christmasBackAssets"}, .panel = 342, .ask = {CG_Brush_ListMessage{}}};
const Link toLoveDayPanel{.load = {"ThankDayAssets"}, .panel = 357, .ask = {CG_Brush_ListMessage{}}};
const Link toTeacherDayPanel{.load = {"ThankDayAssets"}, .panel = 403, .ask = {CG_Brush_ListMessage{}}};
const Link toBackGiftPanel{.load = {"sixBackAssets"}, .panel = 373, .ask = {CG_Brush_ListMessage{}}};
const Link toYuandanDayPanel{.load = {"ThankDayAssets"}, .panel = 444, .ask = {CG_Brush_ListMessage{}}};
const Link toYuanXiaoDayPanel{.load = {"ThankDayAssets"}, .panel = 455, .ask = {CG_Brush_ListMessage{}}};

}  // namespace LinkManager

// With open false the panel number is 0, but the request for kind 101 is still part of the link.
void LinkManager::to3Activity(bool open) { Link{.panel = open ? 13u : 0, .ask = {CG_Get_Activity_InfoMessage{101}}}(); }
void LinkManager::toOnLineActivity(bool open) {
    Link{.panel = open ? 14u : 0, .ask = {CG_Get_Activity_InfoMessage{104}}}();
}
void LinkManager::toMainTask(bool open) {
    // Asking for the list alone leaves the flag and the guide untouched.
    if (!open) return linkWorld().send(CG_Get_Task_Main_ListMessage{});
    ConstObject.mainTaskPanelOpen = true;  // until the answer comes, whoever else asks for it meanwhile
    // The guide's awaitWindow runs while these options are built, so before the request is sent.
    // What it returns is kept in the handler for the case of a refusal.
    linkWorld().send(CG_Get_Task_Main_ListMessage{},
                     {.refused = [pointAgain = NewGuide::getInstance().awaitWindow()](int feedback) {
                         // After a refusal no list will come to use up the flag. Left raised, it
                         // would make a later request sent only for the data look like a wish for
                         // the window.
                         ConstObject.mainTaskPanelOpen = false;
                         pointAgain(feedback);
                     }});
}
void LinkManager::toSpecialCopies() {
    // Stored first because the request is built from it; both then hold type 1.
    DuplicateData.curType = 1;
    ask(CG_SpecialCopy_OpenPanelMessage{DuplicateData.curType});
}
