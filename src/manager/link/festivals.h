#pragma once
#include "manager/link/link.h"

// Events around the feasts of the year.
namespace LinkManager {

extern const Link toOlympicActivePanel, toChristmasScoreChargePanel, toCoupletPanel, toThanksGivingPanel,
    toThanksGivingBuyPanel, toSnowManPanel2, toValentineDayPanel, toMonkeyYearPrizePanel, toAutumnBossPanel,
    toAutumnExchangePanel, toLanternPanel, toValentinePanel, toCollectCardPanel, toMakeCakePanel, toDouble11Panel,
    toDouble11SeckillPanel, toDouble11AllPanel, toDoubleElevenPanel;
void toActLoveDayPanel();  // the reply opens the window for one player, or the one for a pair
extern const Link toActLoveDayShopPanel, toActLoveDayBossPanel, toActLoveDayLetterPanel, toQiXiPanel, toMoonCakePanel,
    toWineTalkPanel, toSantaPanel;

void toSantaTaskPanel(int task);

}  // namespace LinkManager
