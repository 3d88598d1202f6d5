#include "actions.h"
#include "manager/link/festivals.h"

TEST_F(Links, ofFestivals) {
    expect({
        ACTION(toOlympicActivePanel, (), "olympicAssets", "48", "5585"),
        ACTION(toChristmasScoreChargePanel, (), "XmasAssets", "154", ""),
        ACTION(toCoupletPanel, (), "coupletYearAssets coupletYearMc", "160", ""),
        ACTION(toThanksGivingPanel, (), "ThanksGivingAssets FirstChargeNew thanksGiftMc", "231", "5340"),
        ACTION(toThanksGivingBuyPanel, (), "", "232", ""),
        ACTION(toValentineDayPanel, (), "valentineDayAssets valentineDay", "351", "20801"),
        ACTION(toMonkeyYearPrizePanel, (), "MonkeyYearAssets monkeyYearMovie", "352", "5470"),
        ACTION(toAutumnBossPanel, (), "autumnExchangeAssets BossMovie", "404", "5756"),
        ACTION(toAutumnExchangePanel, (), "ArenaAssets autumnExchangeAssets", "405", "5758"),
        ACTION(toLanternPanel, (), "LanternAssets", "452", "5394"),
        ACTION(toValentinePanel, (), "ValentineAssets ValentineEffect", "456", "19941"),
        ACTION(toCollectCardPanel, (), "collectAssets collectCard", "457", "7000"),
        ACTION(toMakeCakePanel, (), "makeCakeAssets", "502", "7108"),
        ACTION(toDouble11Panel, (), "double11Assets", "508", "7118"),
        ACTION(toDouble11SeckillPanel, (), "double11Assets", "509", "7126"),
        ACTION(toDouble11AllPanel, (), "doubleAllAssets", "511", ""),
        ACTION(toActLoveDayPanel, (), "loveDayAssets LoveDayEffect", "", "7144"),
        ACTION(toActLoveDayShopPanel, (), "loveDayAssets", "521", "7156"),
        ACTION(toActLoveDayBossPanel, (), "loveDayAssets", "522", "7158"),
        ACTION(toActLoveDayLetterPanel, (), "loveDayAssets", "524", "7150"),
        ACTION(toQiXiPanel, (), "actQiXiAssets", "561", "3100"),
        ACTION(toMoonCakePanel, (), "actMoonCakeAssets", "566", "6880"),
        ACTION(toDoubleElevenPanel, (), "ActDoubleElevenAssets DoubleElevenEffect", "570", "6884"),
        ACTION(toSantaPanel, (), "SantaAssets", "577", "3201"),
        ACTION(toSantaTaskPanel, (12), "SantaAssets", "582", "3203"),
        ACTION(toSnowManPanel2, (), "SnowManAssets SnowManEffect", "584", "6892"),
        ACTION(toWineTalkPanel, (), "actWineTalkAssets", "587", "6898"),
    });
}
