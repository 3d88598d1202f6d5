#include "actions.h"
#include "manager/link/festivals.h"

TEST_F(Links, ofFestivals) {
    // toActLoveDayPanel must fetch its packages and ask 7144 without opening a window, while the
    // shop, boss and letter links beside it open theirs at once. toSantaTaskPanel is the one row
    // with an argument, and its 12 must not appear in the request, which stays 3203.
    expect({
        LEADS(toOlympicActivePanel, (), "olympicAssets", "48", "5585"),
        LEADS(toChristmasScoreChargePanel, (), "XmasAssets", "154", ""),
        LEADS(toCoupletPanel, (), "coupletYearAssets coupletYearMc", "160", ""),
        LEADS(toThanksGivingPanel, (), "ThanksGivingAssets FirstChargeNew thanksGiftMc", "231", "5340"),
        LEADS(toThanksGivingBuyPanel, (), "", "232", ""),
        LEADS(toValentineDayPanel, (), "valentineDayAssets valentineDay", "351", "20801"),
        LEADS(toMonkeyYearPrizePanel, (), "MonkeyYearAssets monkeyYearMovie", "352", "5470"),
        LEADS(toAutumnBossPanel, (), "autumnExchangeAssets BossMovie", "404", "5756"),
        LEADS(toAutumnExchangePanel, (), "ArenaAssets autumnExchangeAssets", "405", "5758"),
        LEADS(toLanternPanel, (), "LanternAssets", "452", "5394"),
        LEADS(toValentinePanel, (), "ValentineAssets ValentineEffect", "456", "19941"),
        LEADS(toCollectCardPanel, (), "collectAssets collectCard", "457", "7000"),
        LEADS(toMakeCakePanel, (), "makeCakeAssets", "502", "7108"),
        LEADS(toDouble11Panel, (), "double11Assets", "508", "7118"),
        LEADS(toDouble11SeckillPanel, (), "double11Assets", "509", "7126"),
        LEADS(toDouble11AllPanel, (), "doubleAllAssets", "511", ""),
        LEADS(toActLoveDayPanel, (), "loveDayAssets LoveDayEffect", "", "7144"),
        LEADS(toActLoveDayShopPanel, (), "loveDayAssets", "521", "7156"),
        LEADS(toActLoveDayBossPanel, (), "loveDayAssets", "522", "7158"),
        LEADS(toActLoveDayLetterPanel, (), "loveDayAssets", "524", "7150"),
        LEADS(toQiXiPanel, (), "actQiXiAssets", "561", "3100"),
        LEADS(toMoonCakePanel, (), "actMoonCakeAssets", "566", "6880"),
        LEADS(toDoubleElevenPanel, (), "ActDoubleElevenAssets DoubleElevenEffect", "570", "6884"),
        LEADS(toSantaPanel, (), "SantaAssets", "577", "3201"),
        LEADS(toSantaTaskPanel, (12), "SantaAssets", "582", "3203"),
        LEADS(toSnowManPanel2, (), "SnowManAssets SnowManEffect", "584", "6892"),
        LEADS(toWineTalkPanel, (), "actWineTalkAssets", "587", "6898"),
    });
}
