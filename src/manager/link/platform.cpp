/*
 * Leads to the gift, membership and code windows of the platforms. Many rows share one question
 * and differ in window and packages, so a change to such a message touches several of them. Rows
 * of type LinkWith fix the types of the values that a call must give. The functions at the end
 * either choose values at the call, show a window in a step of their own, or hand over to JSUtil
 * without a link.
 */
#include "manager/link/platform.h"

#include "manager/link/linkWorld.h"
#include "net/message/dayGifts.h"
#include "net/message/giftCodes.h"
#include "net/message/giftGiver.h"
#include "net/message/memberGifts.h"
#include "net/message/platformEvents.h"
#include "net/message/platformGifts.h"
#include "net/message/vipGift.h"
#include "util/jsUtil.h"

namespace LinkManager {

const Link toQQYellowVipPanel{.load = {"QQYellowDiamondAssets"}, .panel = 33, .ask = {CG_Vip_Gift_InfoMessage{}}};
// ACTIVITY is also the question of toQQBlueYearFirePanel, qqVipGiftPanel and
// toQQVipNewActivePanel; the rows differ in window and packages.
const Link toQQYellowActivePanel{.load = {"QQVipActiveAssets QQVipNewActiveAssets"},
                                 .panel = 38,
                                 .ask = {CG_Vip_GiftMessage{CG_Vip_GiftMessage::ACTIVITY}}};
// Windows 42, 43 and 94 ask the same HERO question, each from its own row.
const Link toQQYellowHeroPanel{.panel = 42, .ask = {CG_Vip_GiftMessage{CG_Vip_GiftMessage::HERO}}};
// Shares its question with windows 45 and 95.
const Link toQQYellowAddHpPanel{.panel = 44, .ask = {CG_Vip_Hero_InfoMessage{}}};
const Link toQQYellowReminderPanel{.load = {"ActivityPFAssets"}, .panel = 116};
const Link toQQBlueVipPanel{.panel = 41, .ask = {CG_Vip_Gift_BlueInfoMessage{}}};
const Link toQQBlueHeroPanel{.panel = 43, .ask = {CG_Vip_GiftMessage{CG_Vip_GiftMessage::HERO}}};
const Link toQQBlueAddHpPanel{.panel = 45, .ask = {CG_Vip_Hero_InfoMessage{}}};
const Link toQQBlueYearFirePanel{
    .load = {"QQYellowCdkeyAssets"}, .panel = 77, .ask = {CG_Vip_GiftMessage{CG_Vip_GiftMessage::ACTIVITY}}};
// Sends the question of toQQBlueVipPanel and toTGPQQMember, but window 93 is left to the reply,
// where those rows name theirs under .panel.
const Link toQQMember{.ask = {CG_Vip_Gift_BlueInfoMessage{}}, .replyOpens = 93};
const Link toQQMemberGetHero{.panel = 94, .ask = {CG_Vip_GiftMessage{CG_Vip_GiftMessage::HERO}}};
const Link toQQMemberAddHP{.panel = 95, .ask = {CG_Vip_Hero_InfoMessage{}}};
const Link toTGPQQMember{.panel = 306, .ask = {CG_Vip_Gift_BlueInfoMessage{}}};
const Link qqVipGiftPanel{.load = {"QQVipBigGiftAssets QQVipNewActiveAssets"},
                          .panel = 53,
                          .ask = {CG_Vip_GiftMessage{CG_Vip_GiftMessage::ACTIVITY}}};
const Link toQQVipNewActivePanel{
    .load = {"QQVipNewActiveAssets"}, .panel = 78, .ask = {CG_Vip_GiftMessage{CG_Vip_GiftMessage::ACTIVITY}}};
const Link toThr366{.panel = 54, .ask = {CG_Vip_Gift_threeSixInfoMessage{}}};
const Link toThr366VipGetHeroPanel{.panel = 58, .ask = {CG_Shop_Buy_3366Message{}}};
// Has .shows and no question, so this row itself sends the server nothing.
const Link toYellowCdkeyPanel{.load = {"QQYellowCdkeyAssets"}, .panel = 75, .shows = true};
const Link toGameScorePanel{.load = {"QQGameScoreAssets"}, .panel = 79, .ask = {CG_Brush_ListMessage{}}};
const Link toOldTimeLimitGiftPanel{
    .load = {"TimeLimitAssets AprilGiftAssets SmallPropAssets"}, .panel = 81, .ask = {CG_Online_ListMessage{}}};
// Names no window, scene or packages: running it just sends the question.
const Link toGiftNpc{.ask = {CG_Get_Cost_QDian_RewardMessage{}}};
const Link toQQSummerActivePanel{.load = {"ActivityPFAssets"}, .panel = 103, .ask = {CG_Find_Rward_ListMessage{}}};
const Link toWeiXinPrize{.load = {"WeiXinAssets"}, .panel = 118, .ask = {CG_WeixinMessage{}}};
const Link toInstallGiftPanel{.load = {"InstallGiftAssets"}, .panel = 124};
// Names a package set but no packages of its own.
const Link toQQWeiYunPanel{.set = PackageSet::single, .panel = 126, .ask = {CG_WeiYunMessage{}}};
// The same question as in toOldTimeLimitGiftPanel, here for window 85.
const Link toQQWeiBoPanel{.load = {"QQWeiBoAssets"}, .panel = 85, .ask = {CG_Online_ListMessage{}}};
const Link toQQLoveActivePanel{.load = {"QQLoveActiveAssets"}, .ask = {CG_CharityAct_InfoMessage{}}, .replyOpens = 224};
const Link toQQWebShopPanel{.load = {"WebShopAssets"}, .panel = 166};
const Link toQQGameLeader{.load = {"QQGameLeaderAssets"}, .panel = 267};
const Link toH5PrizePanel{.load = {"H5Prize"}, .panel = 329, .ask = {CG_Cdkey_InfoMessage{}}};
const Link toBlueWelfarePanel{.load = {"QQBlueWelfareAssets"}, .panel = 310, .ask = {CG_GetBlueCdkStatusMessage{}}};
const Link toPelmPanel{.load = {"PelmCDKeyAssets"}, .panel = 400, .ask = {CG_PelmCdkeyAct_infoMessage{}}};
// The outer braces make the LinkWith, the inner ones the Link inside it.
const LinkWith<std::string> toNewCDKPanel{{.load = {"QQCdkAssets"}, .panel = 92}};
const LinkWith<int> toQQBondPanel{{.load = {"QQBondAssets TimeLimitAssets"}, .panel = 83}};
const LinkWith<int> toQQSummerUserBackPanel{{.load = {"ActivityPFAssets"}, .panel = 105}};
// Four values of one type: the compiler cannot notice two that are swapped, so keep to the order
// given in the header.
const LinkWith<int, int, int, int> toPFGiftPanel{{.load = {"QQYellowDiamondAssets"}, .panel = 57}};

}  // namespace LinkManager

void LinkManager::toCdkPanel(bool isQQGiftBag) {
    // Captured by value, since the step may run after this function has returned.
    Link{.load = {"QQCkdAssets"}, .replyOpens = 46}.then([=] {
        // The question follows the window and goes out only if showIn returned true; otherwise the
        // server is not asked here.
        if (showIn(46, given(isQQGiftBag))) ask(CG_CdkeyMessage{});
    });
}
void LinkManager::toQQBlueYearActivePanel(int activity) {
    // The result of showIn is not needed, as no question depends on it.
    Link{.load = {"CommonsAssets"}}.then([=] { showIn(74, given(activity)); });  // opens itself with its picture
}
void LinkManager::toTenpayPanel() {
    // Shares window 91 with toQQRedPanel. The number in the question and the string given to the
    // window must change together: 1014 goes with "tenpay", 1016 with "qqRed".
    Link{.load = {"AprilGiftAssets TenpayGiftAssets"}, .panel = 91, .ask = {CG_NewAct_InfoMessage{1014}}}(
        std::string("tenpay"));
}
void LinkManager::toQQRedPanel() {
    // Loads the packages of toTenpayPanel and QQRedGiftAssets on top of them.
    Link{.load = {"AprilGiftAssets QQRedGiftAssets TenpayGiftAssets"},
         .panel = 91,
         .ask = {CG_NewAct_InfoMessage{1016}}}(std::string("qqRed"));
}

// This and the two below pass straight to JSUtil: no packages, window or request to the game
// server from here.
void LinkManager::toVirtual() { JSUtil::buyItem(); }
void LinkManager::toCouponActivity() { JSUtil::getCouponActivity(); }
void LinkManager::toHallActivities() { JSUtil::getHallActivities(); }
