#pragma once
#include "manager/link/link.h"

// Memberships, gifts and pages of the platforms that the game runs on.
namespace LinkManager {

extern const Link toQQYellowVipPanel, toQQYellowActivePanel, toQQYellowHeroPanel, toQQYellowAddHpPanel,
    toQQYellowReminderPanel, toQQBlueVipPanel, toQQBlueHeroPanel, toQQBlueAddHpPanel, toQQBlueYearFirePanel, toQQMember,
    toQQMemberGetHero, toQQMemberAddHP, toTGPQQMember, qqVipGiftPanel, toQQVipNewActivePanel, toThr366,
    toThr366VipGetHeroPanel, toYellowCdkeyPanel, toGameScorePanel, toOldTimeLimitGiftPanel, toGiftNpc,
    toQQSummerActivePanel, toWeiXinPrize, toInstallGiftPanel, toQQWeiYunPanel, toQQWeiBoPanel, toQQLoveActivePanel,
    toQQWebShopPanel, toQQGameLeader, toH5PrizePanel, toBlueWelfarePanel, toPelmPanel;

extern const LinkWith<std::string> toNewCDKPanel;  // picture: "tenYears" or "newCDK"

extern const LinkWith<int> toQQBondPanel;            // count
extern const LinkWith<int> toQQSummerUserBackPanel;  // gift

extern const LinkWith<int, int, int, int> toPFGiftPanel;  // gift, state, code, kind

void toCdkPanel(bool isQQGiftBag = false);
void toQQBlueYearActivePanel(int activity = 101);
void toTenpayPanel();
void toQQRedPanel();

inline void checkFPVersion() {}  // the runtime comes with the client
void toVirtual();                // buys gold
void toCouponActivity();
void toHallActivities();

}  // namespace LinkManager
