#pragma once
#include "manager/link/link.h"

// Events for a time: wheels, eggs, wishes, gifts to others, returning players, anniversaries and rankings.
namespace LinkManager {

extern const Link toGodExchangeGiftPanel, toTurnPlate, toTurnPlateNew, toQQTurnPlate, toMarsPanel, toAppleTreePanel,
    toSearchTaskPanel, toEggPanel, toActEggsPanel, toActEggsRewardPanel, toAnswerPanel, toWishTreePanel,
    toWishPoolPanel, toWateringPanel, toSendWarmPanel, toFivePartyPanel, toSendGiftsPanel, toQianXianPanel,
    toWeiboPanel, toBackUserPanel, toBackUserNewPanel, toBackUserShopPanel, toBackUserTaskPanel, toBackActivityPanel,
    toBackActivityTempPanel, toBackActTenYearPanel, toRebackPanel, toRegressionPanel, toVerticalPanel,
    toVerticalDailyPanel, toDownLoadPanel, toAnniversaryPanel;
extern const Link toAnniversaryScene;  // entrances that are open
extern const Link toRollCallPanel;
extern const Link toGambleGloryPanel;
extern const Link toGambleServerRankPanel;  // rows
extern const Link toChristmasRankPanel;     // own place, rows
extern const Link toSixActivityPanel, toSixWarSaodangPanel, toSixYearShopPanel, toExtensionPanel, toSilverExchangePanel;

extern const LinkWith<std::string, int, std::string> toSendShowPanel;  // receiver: name, level, id

void toAprilGiftPanel();
void toTimeLimitGiftPanel();
void toQingmingPanel();

void toActAnminPanel();
void toActPubnPanel();
void toActWuxingPanel();
void toActHorsePanel();

void toGambleAllRankPanel(int activity = 600000);
void toSendYseterDayPanel();

}  // namespace LinkManager
