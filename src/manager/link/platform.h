#pragma once
#include "manager/link/link.h"

// Memberships, gifts and pages of the platforms that the game runs on.
namespace LinkManager {

inline constexpr Link toQQYellowVipPanel{.load = {"QQYellowDiamondAssets"}, .panel = 33, .ask = {28003}};
inline constexpr Link toQQYellowActivePanel{
    .load = {"QQVipActiveAssets QQVipNewActiveAssets"}, .panel = 38, .ask = {{11222, 3}}};
inline constexpr Link toQQYellowHeroPanel{.panel = 42, .ask = {{11222, 2}}};
inline constexpr Link toQQYellowAddHpPanel{.panel = 44, .ask = {28011}};
inline constexpr Link toQQYellowReminderPanel{.load = {"ActivityPFAssets"}, .panel = 116};
inline constexpr Link toQQBlueVipPanel{.panel = 41, .ask = {28007}};
inline constexpr Link toQQBlueHeroPanel{.panel = 43, .ask = {{11222, 2}}};
inline constexpr Link toQQBlueAddHpPanel{.panel = 45, .ask = {28011}};
inline constexpr Link toQQBlueYearFirePanel{.load = {"QQYellowCdkeyAssets"}, .panel = 77, .ask = {{11222, 3}}};
inline constexpr Link toQQMember{.ask = {28007}, .replyOpens = 93};
inline constexpr Link toQQMemberGetHero{.panel = 94, .ask = {{11222, 2}}};
inline constexpr Link toQQMemberAddHP{.panel = 95, .ask = {28011}};
inline constexpr Link toTGPQQMember{.panel = 306, .ask = {28007}};
inline constexpr Link qqVipGiftPanel{
    .load = {"QQVipBigGiftAssets QQVipNewActiveAssets"}, .panel = 53, .ask = {{11222, 3}}};
inline constexpr Link toQQVipNewActivePanel{.load = {"QQVipNewActiveAssets"}, .panel = 78, .ask = {{11222, 3}}};
inline constexpr Link toThr366{.panel = 54, .ask = {28015}};
inline constexpr Link toThr366VipGetHeroPanel{.panel = 58, .ask = {10405}};
inline constexpr Link toYellowCdkeyPanel{.load = {"QQYellowCdkeyAssets"}, .panel = 75, .shows = true};
inline constexpr Link toGameScorePanel{.load = {"QQGameScoreAssets"}, .panel = 79, .ask = {11236}};
inline constexpr Link toOldTimeLimitGiftPanel{
    .load = {"TimeLimitAssets AprilGiftAssets SmallPropAssets"}, .panel = 81, .ask = {11240}};
inline constexpr Link toGiftNpc{.ask = {11246}};
inline constexpr Link toQQSummerActivePanel{.load = {"ActivityPFAssets"}, .panel = 103, .ask = {31110}};
inline constexpr Link toWeiXinPrize{.load = {"WeiXinAssets"}, .panel = 118, .ask = {{11400, 0, 0}}};
inline constexpr Link toInstallGiftPanel{.load = {"InstallGiftAssets"}, .panel = 124};
inline constexpr Link toQQWeiYunPanel{.set = PackageSet::single, .panel = 126, .ask = {{11406, 0}}};
inline constexpr Link toQQWeiBoPanel{.load = {"QQWeiBoAssets"}, .panel = 85, .ask = {11240}};
inline constexpr Link toQQLoveActivePanel{.load = {"QQLoveActiveAssets"}, .ask = {{5207, 1}}, .replyOpens = 224};
inline constexpr Link toQQWebShopPanel{.load = {"WebShopAssets"}, .panel = 166};
inline constexpr Link toQQGameLeader{.load = {"QQGameLeaderAssets"}, .panel = 267};
inline constexpr Link toH5PrizePanel{.load = {"H5Prize"}, .panel = 329, .ask = {{20201, 1}}};
inline constexpr Link toBlueWelfarePanel{.load = {"QQBlueWelfareAssets"}, .panel = 310, .ask = {5435}};
inline constexpr Link toPelmPanel{.load = {"PelmCDKeyAssets"}, .panel = 400, .ask = {22201}};

inline constexpr LinkWith<std::string> toNewCDKPanel{
    {.load = {"QQCdkAssets"}, .panel = 92}};  // picture: "tenYears" or "newCDK"

inline constexpr LinkWith<int> toQQBondPanel{{.load = {"QQBondAssets TimeLimitAssets"}, .panel = 83}};  // count
inline constexpr LinkWith<int> toQQSummerUserBackPanel{{.load = {"ActivityPFAssets"}, .panel = 105}};   // gift

inline constexpr LinkWith<int, int, int, int> toPFGiftPanel{
    {.load = {"QQYellowDiamondAssets"}, .panel = 57}};  // gift, state, code, kind

void toCdkPanel(bool isQQGiftBag = false);
void toQQBlueYearActivePanel(int activity = 101);
void toTenpayPanel();
void toQQRedPanel();

inline void checkFPVersion() {}  // the runtime comes with the client
void toVirtual();                // buys gold
void toCouponActivity();
void toHallActivities();

}  // namespace LinkManager
