/*
 * Holds the table that gives an activity its picture, the function that opens it, the platforms it
 * appears on and its place. activityIcon() finds the row for an id on the current platform,
 * iconsAt() lists the ids of one place, and openActivity() runs a row's function or opens a web
 * page. An id may stand in several rows with different platform tests. The order of rows matters
 * twice: the first fitting row wins, and iconsAt() passes the order on to the layout.
 */
#include "ui/face/activityIcons.h"

#include "base/settings.h"
#include "com/zolt/global/gameParam.h"
#include "globals/gameConfig.h"
#include "globals/platformParam.h"
#include "globals/userData.h"
#include "manager/link/linkWorld.h"
#include "manager/linkManager.h"
#include "net/message/turnPlate.h"
#include "ui/face/dailyBonus.h"
#include "ui/kit/shell.h"
#include "ui/panel/upgradeBuy/upgradeOffer.h"
#include "util/jsUtil.h"

namespace {

using namespace LinkManager;

// These tests take no argument and return bool, so that a row can hold a plain pointer to one as
// isHere. They run when activityIcon() is called, not when the table is built, so the platform
// must be set before the first lookup.
bool onYellow() { return GameConfig.platform == PlatformParam.QQ_YELLOW; }
// Ids 403 and 404 have one row for this test and one for onYellow(), and get an icon on no other
// platform.
bool onBlue() { return GameConfig.platform == PlatformParam.QQ_BLUE; }
// Reads GameParam.pf, while the two tests above read GameConfig.platform. The fields are separate,
// so a row that depends on both has to ask for both, as onQQGame() does.
bool inGameHall() { return GameParam.pf == PlatformParam.PF_QQGAME; }
bool onQQGame() { return onBlue() && inGameHall(); }
// Row 246 alone uses it. The rows of 1003 split the same two platforms between onWebsite() and
// onTGP(), because there picture and panel differ.
bool onMemberSites() {
    return GameConfig.platform == PlatformParam.WEBSITE || GameConfig.platform == PlatformParam.TGP;
}
bool onQzone() { return GameParam.pf == PlatformParam.PF_QZONE; }
// Completes inGameHall() and onQzone(): ids 28, 30 and 29 open the same panel, and for any value
// of pf at least one of the three tests holds. If another pf gets a row of its own beside them, it
// has to be excluded here, or 29 could appear as well.
bool inNeither() { return !inGameHall() && !onQzone(); }
// Differs from sellsCards() only by the hall: row 231 has no icon there, while 230, 232 and 238
// may have one.
bool sellsInstaller() { return GameConfig.platform != PlatformParam.XIN_MA && !inGameHall(); }

bool onFacebook() { return GameParam.pf == PlatformParam.PF_FACEBOOK; }
// Not the plain opposite of onFacebook(): with pf at PF_MO_REL neither the fixed rows 5 and 9 nor
// the timed 201 and 202 have an icon. Elsewhere just one of the two pairs applies, so the same
// invitation picture doesn't show twice.
bool onNoFacebook() { return !onFacebook() && GameParam.pf != PlatformParam.PF_MO_REL; }
// Splits id 1003 with onTGP(). Both rows are in the first group, so iconsAt() returns 1003 twice
// on any platform, and activityIcon() picks the row that fits or none.
bool onWebsite() { return GameConfig.platform == PlatformParam.WEBSITE; }
bool onTGP() { return GameConfig.platform == PlatformParam.TGP; }
// All three must hold for row 14: the blue platform, the 3366 flag and a hidePrivilege other than
// 1, which takes the icon away even where the platform fits.
bool on3366() { return onBlue() && PlatformParam.isQQ3366 && PlatformParam.hidePrivilege != 1; }
bool sellsCards() { return GameConfig.platform != PlatformParam.XIN_MA; }
// Excludes OGP too, for row 233 only, so the rows that use sellsCards() may still show there.
bool callsHeroes() { return sellsCards() && GameConfig.platform != PlatformParam.OGP; }

// Row 25 has no platform test and doesn't wait for the list, so its icon stands at the left
// whatever the level. The level counts only at the click: the panel opens if pass() lets the
// player through.
void toCommander() {
    if (Gate{.level = 100, .notice = Gate::tip, .key = "soldierSeal_noOpen"}.pass()) toComAbilityPanel();
}
// One icon, 311, leads to a scene with up to two entrances, so the click looks up which of them
// the player has.
void toAnniversary() {
    std::vector<int> entrances;
    // 312 and 313 have no row in the table and so no icon; they count only as entrances. If the
    // player has 313 alone, the scene gets {313}, and with neither it is opened with an empty
    // vector.
    for (const int entrance : {312, 313})
        if (UserData.hasActivity(entrance)) entrances.push_back(entrance);
    toAnniversaryScene(std::move(entrances));
}
// Row 999 is unending: it has to be open but needs no time left, unlike the timed rows. The table
// holds only the function, so the view is fetched at the click and not while the table is built.
void toUpgradeOffer() { shell<UpgradeOffer>().autoOpen(); }

using enum IconPlace;
// Takes the row by value and returns the changed copy, so a row and its place form one expression.
// A row without at() stays timed and so needs the list, an open status and time left. Only
// arrangeLeft() adds the shift; at the top it would have no effect.
ActivityIcon at(IconPlace place, ActivityIcon icon, Point shift = {}) {
    icon.place = place;
    icon.shift = shift;
    return icon;
}
// Spares sizeOf() the measuring, provided that the width is above zero. The default equals what
// sizeOf() gives to buttons without a row. Row 233 asks for a height of 72, so its upper edge
// stands 13 above that of a 59 high neighbour.
ActivityIcon framed(ActivityIcon icon, Extent size = {59, 59}) {
    icon.size = size;
    return icon;
}

// A row without a way opens a page of the platform, see openActivity().
const ActivityIcon icons[]{
    // clang-format off
    // Always, in this order
    at(first, {10, "face_rankIcon", [] { toRank(); }, nullptr, "tip_rankBtn"}),
    at(first, {1001, "face_superManIcon", [] { toSuperManHotel(); }}),
    at(first, {5, "invite_iconBtn_default", [] { toInvitePanel(); }, onFacebook, "inviteAward"}),
    at(first, {9, "invite_activeIcon_default", [] { toFriendActivePanel(); }, onFacebook, "tip_activeBtn"}),
    at(first, framed({233, "BuyHeroIcon", [] { toFreeCallHero(); }, callsHeroes, "", true}, {59, 72})),
    at(first, {1003, "face_qqMember", [] { toQQMember(); }, onWebsite, "tip_myFaceLayer4"}),
    at(first, {1003, "face_tgpQQMember", [] { toTGPQQMember(); }, onTGP, "tip_myFaceLayer4"}),
    at(last, {14, "face_thr366Icon", [] { toThr366(); }, on3366}),
    at(left, {25, "face_comAbilityIcon", toCommander, nullptr, "comAbility_tips"}),
    at(left, {1002, "FacePvpSoulIcon", [] { toPvpSoulScene(); }, nullptr, "", true}, {100, -43}),

    // Once the list of activities names them
    at(listed, {16, "face_bondIcon", [] { toHallActivities(); }, onQQGame}),
    at(listed, {27, "face_valentineIcon", openDailyBonus}),
    at(listed, {28, "face_qqgameRewardIcon", [] { toDailyRewardPanel(); }, inGameHall, "QQGameprivilege"}),
    at(listed, {29, "face_TGPRewardIcon", [] { toDailyRewardPanel(); }, inNeither, "TGPprivilege"}),
    at(listed, {30, "face_QzoneRweardIcon", [] { toDailyRewardPanel(); }, onQzone, "Qzoneprivilege"}),
    at(listed, {311, "face_AnniversaryActIcon", toAnniversary}),
    at(listed, {317, "face_extensionIcon", [] { toExtensionPanel(); }}),
    at(listed, {454, "paradeBtn", [] { toParadeWarStartScene(); }, nullptr, "", true}),
    at(listed, framed({404, "FaceQQYellowVipIcon", [] { toQQYellowVipPanel(); }, onYellow, "tip_myFaceLayer2", true})),
    at(listed, framed({404, "FaceQQBlueVipIcon", [] { toQQBlueVipPanel(); }, onBlue, "tip_myFaceLayer3", true})),
    at(unending, {999, "face_upgradeBuy", toUpgradeOffer}),
    at(badge, {401, "face_qqgameRewardIcon1", [] { toDailyRewardPanel(); }, inGameHall, "QQGameprivilege"}),
    at(badge, {402, "face_QzoneRweardIcon1", [] { toDailyRewardPanel(); }, onQzone, "Qzoneprivilege"}),
    at(secondBadge, {403, "face_QzoneRweardIcon2", [] { toQQYellowVipPanel(); }, onYellow, "tip_myFaceLayer2"}),
    at(secondBadge, {403, "face_qqgameRewardIco2", [] { toQQBlueVipPanel(); }, onBlue, "tip_myFaceLayer3"}),

    // While their activity lasts, by rising ids
    {101, "face_collectForBtn", [] { toCollectionForPanel(); }},
    {102, "face_qqBlueFireIcon", [] { toQQBlueYearFirePanel(); }, onBlue},
    {201, "invite_iconBtn_default", [] { toInvitePanel(); }, onNoFacebook, "inviteAward"},
    {202, "invite_activeIcon_default", [] { toFriendActivePanel(); }, onNoFacebook, "tip_activeBtn"},
    {208, "face_qqVipActive", [] { toQQVipNewActivePanel(); }, onYellow},
    {209, "face_reviewIcon", [] { toGameScorePanel(); }, onQQGame},
    {211, "face_timeGiftIcon_1", [] { toOldTimeLimitGiftPanel(); }, onBlue},
    {212, "face_qqVipActive2", [] { toQQTurnPlate(); }, onBlue},
    {213, "face_listenIcon", [] { toQQWeiBoPanel(); }},
    {214, "face_actAutumnIcon", [] { toYuanXiaoDayPanel(); }},
    {215, "face_blueIcon", [] { toCdkPanel(); }, onQQGame},
    {216, "face_newCdkIcon", [] { toNewCDKPanel("newCDK"); }},
    {217, "face_tenpayIcon", [] { toTenpayPanel(); }},
    {218, "face_qqRedIcon", [] { toQQRedPanel(); }},
    {219, "face_tenYearsCDK", [] { toNewCDKPanel("tenYears"); }},
    framed({220, "face_taskActiveIcon", [] { toTaskActivePanel(); }}),
    {221, "face_icon", [] { toDabiao(); }},
    {222, "face_qqSummer", [] { toQQSummerActivePanel(); }, onQQGame},
    {223, "face_couponActivity", [] { toCouponActivity(); }},
    {224, "face_hallActivities", [] { toHallActivities(); }},
    {225, "face_timeLimitBuy", [] { toLevelUpRecommend(); }},
    {226, "face_weiXin", [] { toWeiXinPrize(); }},
    {228, "face_midAutumnIcon", [] { toTurnPlateNew(); }},
    {229, "face_smSignIcon", [] { toSMSignPanel(); }},
    framed({230, "MonthCardIcon", [] { toMonthCard(); }, sellsCards, "", true}),
    {231, "face_installBtn", [] { toInstallGiftPanel(); }, sellsInstaller},
    framed({232, "FirstChargeIcon", [] { toFirstPanel(); }, sellsCards, "", true}),
    framed({234, "face_qqWeiYun", [] { toQQWeiYunPanel(); }}),
    framed({235, "face_chargeActiveIcon", [] { toChargeRankPanel(); }}),
    {237, "face_webChatBtn"},
    framed({238, "MonthNewCardIcon", [] { toMonthNewCard(); }, sellsCards, "", true}),
    {239, "face_arenaActiveIcon", [] { toAreanActivePanel(); }},
    framed({242, "MSWarIcon", [] { toMSWarScene(); }, nullptr, "", true}),
    {243, "face_couplet", [] { toCoupletPanel(); }},
    {244, "face_nowMoneyIcon", [] { toNowMoney(); }},
    {245, "face_nianShou", [] { enterSuperBossWorldScene(2); }},
    {246, "face_qqVipActive1", [] { toQQVipNewActivePanel(); }, onMemberSites},
    framed({247, "face_webShop", [] { toQQWebShopPanel(); }}),
    {248, "face_banks", [] { toBanks(); }},
    {249, "face_inviteBack", [] { toInviteBackPanel(); }},
    {250, "face_timeGiftIcon_1", [] { toOldTimeLimitGiftPanel(); }, onQzone},
    {251, "face_qqVipActive1", [] { toQQTurnPlate(); }},
    {254, "face_weiboIcon", [] { toWeiboPanel(); }},
    {255, "face_fifaIcon", [] { toBallGame(); }},
    {256, "face_huaFeiIcon"},
    {257, "face_offPriceNewBtn", [] { toOffPriceGiftPanel(); }},
    {258, "face_weiXinSuperGiftIcon", [] { toWeiXinSuperGift(); }},
    {259, "face_weiXinLoverDay"},
    {260, "face_dialyTurnPlate", [] { ask(CG_Turntable_InfoLoadingMessage{}); }},
    framed({261, "face_appleIcon", [] { toAppleTreePanel(); }}),
    {262, "face_monoPolyBtn", [] { toMonoPolyPanel(); }},
    {264, "face_qqLoveIcon", [] { toQQLoveActivePanel(); }},
    {265, "face_SinglesDayIcon", [] { toThanksGivingPanel(); }},
    framed({266, "face_searchIcon", [] { toSearchTaskPanel(); }}),
    {267, "face_buyAndGet1Icon", [] { toBuyAndGetPanel(); }},
    framed({268, "face_eggIcon", [] { toEggPanel(); }}),
    {269, "face_catchTreasureIcon", [] { toCatchTreasureScene(); }},
    {270, "face_snowManIcon", [] { toSnowManPanel(); }},
    {271, "face_weiduanIcon", [] { toDownLoadPanel(); }},
    {272, "face_backUser1Icon", [] { toBackUserPanel(); }},
    {273, "face_verticalIcon", [] { toVerticalPanel(); }},
    {274, "face_inviteActiveIcon", [] { toInviteFriendActivePanel(); }},
    {276, "face_loverActive", [] { toVIPLvRecommendPanel(); }},
    {277, "face_luckyStar", [] { toLuckyStar(); }},
    {278, "face_renameIcon", [] { toRenamePanel(); }},
    {279, "face_heroYellowIcon", [] { toHeroYellowPanel(); }},
    {280, "face_qmIcon", [] { toQingmingPanel(); }},
    {281, "face_turnSanguo", [] { toTurnSanguoPanel(); }},
    {282, "face_heroGiftIcon", [] { toHeroGiftPanel(); }},
    {283, "face_goldComingIcon", [] { toGoldComingPanel(); }},
    {284, "face_collectHeroIcon", [] { toCollectHeroPanel(); }},
    {285, "face_qqLanAwardIcon"},
    {286, "face_tenYearIcon", [] { toTenYearsPanel(); }},
    {287, "face_anniversaryIcon", [] { toAnniversaryPanel(); }},
    {288, "face_moneyTree", [] { toMoneyTreePanel(); }},
    {290, "face_collectForBtn", [] { toCollectionForPanel(); }},
    {291, "face_blueWelfareIcon", [] { toBlueWelfarePanel(); }},
    {292, "face_cliffordIcon", [] { toCliffordShopPanel(); }},
    {293, "face_runSignIcon", [] { toRunSignPanel(); }},
    {294, "face_rebackIcon", [] { toRebackPanel(); }},
    {295, "face_collectionStoneIcon", [] { toCollectionStonePanel(); }},
    {296, "face_nationalDay1", [] { toQQNationalDayPanel(); }},
    {297, "face_h5Prize", [] { toH5PrizePanel(); }, onQzone},
    {298, "face_continueRecharge", [] { toContinueRechargePanel(); }},
    {299, "face_rollCallIcon", [] { toRollCallPanel(); }},
    {300, "face_thankDayIcon", [] { toThankDayPanel(); }},
    {301, "face_expandIcon", [] { toExpandPanel(); }},
    {302, "face_yellowPartyIcon"},
    {303, "face_christmasIcon", [] { toChristmasPanel(); }},
    {304, "face_actDaySign", [] { tonewDaysignPanel(); }},
    {305, "face_challengeIcon", [] { toChallengePanel(); }},
    framed({306, "face_valentineIcon", [] { toValentineDayPanel(); }}),
    {307, "face_mammonSignIcon", [] { tomammonSignPanel(); }},
    {308, "face_monkeyYearIcon", [] { toMonkeyYearPrizePanel(); }},
    {309, "face_crowdfundIcon", [] { toCrowdfundPanel(); }},
    {310, "face_dreamIcon", [] { toDreamPanel(); }},
    {314, "face_wishTreeIcon", [] { toWishTreePanel(); }},
    {315, "face_pokerActiviteIcon", [] { toPokerScene(); }},
    {316, "face_backUserIcon", [] { toBackUserNewPanel(); }},
    {318, "face_costTurnIcon", [] { toCostTurnPanel(); }},
    {319, "face_vipGiftIcon", [] { toVipGiftPanel(); }},
    {320, "face_mysteryBoxIcon"},
    {321, "face_granaryIcon", [] { toReturnGoldPanel(); }},
    {322, "face_refineIcon", [] { toRefiningExpPanel(); }},
    {323, "face_sixActivityIcon", [] { toSixActivityPanel(); }},
    {324, "face_olympicIcon", [] { toOlympicActivePanel(); }},
    {325, "face_pelmCDKeyIcon", [] { toPelmPanel(); }},
    {327, "face_gambleBossIcon", [] { toAutumnBossPanel(); }},
    {330, "face_shopbuyIcon2", [] { toShopBuyPanel(); }},
    {331, "face_discoveryIcon", [] { toDiscoveryScene(); }},
    {332, "face_liuBossIcon", [] { toLiuBossPanel(); }},
    {333, "face_treasureIcon", [] { toTreasurePanel(); }},
    {334, "face_consumeIcon", [] { toConsumePanel(); }},
    {335, "face_actAnminIcon", [] { toActAnminPanel(); }},
    {336, "face_actHeroActiveIcon", [] { toHeroActivePanel(); }},
    {337, "face_actPubIconn_1", [] { toActPubnPanel(); }},
    {338, "face_actMarsIcon", [] { toMarsPanel(); }},
    {339, "face_actWuxingIcon", [] { toActWuxingPanel(); }},
    {340, "face_newEggsIcon", [] { toActEggsPanel(); }},
    {341, "face_budokaiIcon", [] { toBudokaiScene(); }},
    {343, "face_gardenIcon", [] { toGardenScene(); }},
    {344, "face_lanternIcon", [] { toLanternPanel(); }},
    {346, "face_ActBackGiftIcon", [] { toActBackGiftPanel(); }},
    {347, "face_monoPolyBtn", [] { toMonoPolyScene(); }},
    {348, "face_actValentineIcon", [] { toValentinePanel(); }},
    {349, "face_collectCardIcon", [] { toCollectCardPanel(); }},
    {350, "face_actArtifactbackIcon", [] { toArtifactBackPanel(); }},
    {351, "face_doubleDisIcon", [] { toDoubleDisPanel(); }},
    {352, "face_buyAndGetnew1Icon", [] { toBuyAndGetNew1Panel(); }},
    {353, "face_heroTrainIcon", [] { toActHeroTrainPanel(); }},
    {354, "face_regressionIcon", [] { toRegressionPanel(); }},
    {356, "face_sendWarmIcon", [] { toSendWarmPanel(); }},
    {357, "face_partyIcon", [] { toFivePartyPanel(); }},
    {358, "face_act300Server2Icon", [] { toServer300Panel(); }},
    {359, "face_actHeroDiscountIcon", [] { toHeroDiscountPanel(); }},
    {360, "face_actHorseIcon", [] { toActHorsePanel(); }},
    {361, "face_actLadderIcon", [] { toActLadderPanel(); }},
    {362, "face_actBuyGiftIcon", [] { toActBuyGiftPanel(); }},
    {363, "face_InviteRechargeIcon", [] { toInviteRechargePanel(); }},
    {364, "face_sendGiftsIcon", [] { toSendGiftsPanel(); }},
    {365, "face_huarongdaoIcon", [] { toHuaRongDaoPanel(); }},
    {366, "face_makeCakeIcon", [] { toMakeCakePanel(); }},
    {367, "face_turnTableIcon", [] { toTurnTablePanel(); }},
    {368, "face_offPriceNew2Btn", [] { toOffPriceGift2Panel(); }},
    {369, "face_doubleIcon", [] { toDouble11Panel(); }},
    {370, "face_actExtractStoneIcon", [] { toExtractStonePanel(); }},
    {371, "face_doubleIcon1", [] { toDouble11SeckillPanel(); }},
    {373, "face_double11Icon", [] { toDouble11AllPanel(); }},
    {374, "face_actBuyDiscountIcon", [] { toDiscountPanel(); }},
    {375, "face_chickenIcon", [] { toEatchickenPanel(); }},
    {376, "face_double1Icon", [] { toDouble11Panel(); }},
    {377, "face_actLoveDayIcon", [] { toActLoveDayPanel(); }},
    {378, "face_actBillionIcon", [] { toActBillionPanel(); }},
    {379, "face_actRedRobIcon", [] { toActRedRobPanel(); }},
    {380, "face_actPointsIcon", [] { toPointsShopPanel(); }},
    {382, "face_liuBoss1Icon", [] { toLiuBoss1Panel(); }},
    {383, "face_review1Icon"},
    {385, "face_kingDomIcon", [] { toKingDomPanel(); }},
    {386, "face_sixYearShopIcon", [] { toSixYearShopPanel(); }},
    {387, "face_actWishPoolIcon", [] { toWishPoolPanel(); }},
    {388, "face_actDrawCardIcon", [] { toDrawCardPanel(); }},
    {389, "face_sixYearScoreIcon", [] { toSixYearScoreZPanel(); }},
    {390, "face_sixYearScoreIcon", [] { toSixYearScoreAPanel(); }},
    {396, "face_actExchangeIcon", [] { toActExchangePanel(); }},
    {397, "face_actChampionIcon", [] { toChampionPanel(); }},
    {398, "face_actCaputreIcon", [] { toCapturePanel(); }},
    {399, "face_actWateringIcon", [] { toWateringPanel(); }},
    {400, "face_signinNewIcon", [] { toSigninNewPanel(); }},
    {405, "face_actQiXiIcon", [] { toQiXiPanel(); }},
    {406, "face_actRebateIcon", [] { toRebatePanel(); }},
    {407, "face_mstchingIcon", [] { toMstchingPanel(); }},
    {408, "face_actMoonCakeIcon", [] { toMoonCakePanel(); }},
    {409, "face_actDoubleElevenIcon", [] { toDoubleElevenPanel(); }},
    {410, "face_actHeroGuessIcon", [] { toHeroGuessPanel(); }},
    {411, "face_actRechargeIcon", [] { toRechargePanel(); }},
    {412, "face_actMysticalStoreIcon", [] { toMysticalStorePanel(); }},
    {413, "face_santaIcon", [] { toSantaPanel(); }},
    {414, "face_snowManIcon2", [] { toSnowManPanel2(); }},
    {417, "face_actWineTalkIcon", [] { toWineTalkPanel(); }},
    {482, "face_killBossIcon", [] { toKillBossPanel(); }},
    {1000, "face_unionIcon", [] { toActivityUnionLoginPanel(); }, nullptr, "tip_myFaceLayer1"},
    {10001, "face_actArborIcon", [] { toFarmPanel(); }},
    // clang-format on
};

}  // namespace

// Returns a pointer into the constant table, valid to the end of the program. The search stops at
// the first fit, so if two rows of one id both pass their tests, the later is out of reach; keep
// such tests exclusive.
const ActivityIcon* activityIcon(int id) {
    // A null isHere means no restriction and must be checked before the call. For 404 the first
    // row fits on QQ_YELLOW, the second on QQ_BLUE, and elsewhere the loop runs through.
    for (const auto& icon : icons)
        if (icon.id == id && (!icon.isHere || icon.isHere())) return &icon;
    // Reached for an id without a row, such as 240, and for one whose rows all belong to other
    // platforms; callers can't tell the two apart.
    return nullptr;
}

// Ignores isHere, so the result may hold ids without an icon on this platform; addTop() filters
// them out. The ids of left go into _left unfiltered and arrangeLeft() dereferences their rows, so
// a left row has to fit every platform, as 25 and 1002 do.
std::vector<int> iconsAt(IconPlace place) {
    std::vector<int> ids;
    // The order of rows becomes the order of icons: first gives 10, 1001, 5, 9, 233, 1003 and 1003
    // again, which the board lays out from right to left.
    for (const auto& icon : icons)
        if (icon.place == place) ids.push_back(icon.id);
    return ids;
}

void openActivity(const ActivityIcon& icon) {
    if (icon.open) return icon.open();
    // A row without a function, such as 237, looks up the setting activity_page_237; a new row of
    // this kind needs a setting with its own id.
    JSUtil::openURL(setting("activity_page_" + std::to_string(icon.id)));
}
