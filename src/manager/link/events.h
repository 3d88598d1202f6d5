#pragma once
#include "manager/link/link.h"

// Events for a time: wheels, eggs, wishes, gifts to others, returning players, anniversaries and rankings.
namespace LinkManager {

inline constexpr Link toGodExchangeGiftPanel{.load = {"MallAssets"}, .panel = 59, .shows = true};
inline constexpr Link toTurnPlate{.load = {"TurnPlateAssets", "turnPlate"}, .panel = 119, .ask = {11920}};
inline constexpr Link toTurnPlateNew{.load = {"TurnPlateNewAssets", "turnPlateNew"}, .panel = 223, .ask = {11920}};
inline constexpr Link toQQTurnPlate{
    .load = {"TurnPlateAssets QQTurnPlateAssets", "turnPlate"}, .panel = 169, .ask = {11920}};
inline constexpr Link toMarsPanel{.load = {"MarsAssets"}, .panel = 439, .ask = {16701, 16707}};
inline constexpr Link toAppleTreePanel{.load = {"AppleNewAssets", "appleNewMc"}, .panel = 216, .ask = {5201}};
inline constexpr Link toSearchTaskPanel{
    .load = {"serachNewAssets", "turnPlate"}, .panel = 233, .ask = {{14001, 0, 0, 0}}};  // no place, no items
inline constexpr Link toEggPanel{.load = {"eggAssets", "egg"}, .panel = 239, .ask = {5404}};
inline constexpr Link toActEggsPanel{.load = {"newEggsAssets", "eggMc"}, .panel = 443, .ask = {5370}};
inline constexpr Link toActEggsRewardPanel{.load = {"newEggsAssets", "eggMc"}, .panel = 445};
inline constexpr Link toAnswerPanel{.load = {"answerAssets"}, .panel = 290, .ask = {13900}};
inline constexpr Link toWishTreePanel{.load = {"wishTreeAssets", "wishTreeMc"}, .panel = 379, .ask = {5524}};
inline constexpr Link toWishPoolPanel{.load = {"WishPoolAssets", "WishPoolEffect"}, .panel = 542, .ask = {6620}};
inline constexpr Link toWateringPanel{.load = {"ActWateringAssets", "WateringEffect"}, .panel = 559, .ask = {7780}};
inline constexpr Link toSendWarmPanel{.load = {"fiveYearTreeAssets", "sendWarmMc"}, .panel = 482, .ask = {7018}};
inline constexpr Link toFivePartyPanel{.load = {"fivePartyAssets", "partyMc"}, .panel = 483, .ask = {7050}};
inline constexpr Link toSendGiftsPanel{.load = {"sendGiftsAssets"}, .ask = {7086}, .replyOpens = 494};
inline constexpr Link toQianXianPanel{.load = {"actQianXianAssets"}, .panel = 512, .ask = {7138}};
inline constexpr Link toWeiboPanel{.load = {"WeiboAssets"}, .panel = 186};
inline constexpr Link toBackUserPanel{.load = {"backUserAssets"}, .panel = 258, .ask = {13800}};
inline constexpr Link toBackUserNewPanel{.load = {"backUserAssets"}, .panel = 383, .ask = {5543}};
inline constexpr Link toBackUserShopPanel{.load = {"backUserAssets"}, .panel = 384, .shows = true};
inline constexpr Link toBackUserTaskPanel{.load = {"backUserAssets"}, .panel = 385, .ask = {5547}};
inline constexpr Link toBackActivityPanel{.load = {"backActivityAssets"}, .panel = 264};
inline constexpr Link toBackActivityTempPanel{.load = {"backActivityAssets"}, .panel = 282};
inline constexpr Link toBackActTenYearPanel{.load = {"backActivityAssets"}, .panel = 303};
inline constexpr Link toRebackPanel{.load = {"RebackAwardAssets"}, .ask = {5454}, .replyOpens = 318};
inline constexpr Link toRegressionPanel{.load = {"regressionAssets"}, .panel = 479, .ask = {7032}};
inline constexpr Link toVerticalPanel{.load = {"VerticalAssets", "Vertical"}, .panel = 260, .ask = {13580}};
inline constexpr Link toVerticalDailyPanel{
    .load = {"VerticalDailyAssets", "Vertical CollectionStone"}, .panel = 263, .ask = {13590}};
inline constexpr Link toDownLoadPanel{.load = {"InstallGiftAssets"}, .panel = 248, .ask = {{5412, 0}}};
inline constexpr Link toAnniversaryPanel{.load = {"AnniversaryAssets"}, .panel = 295};
inline constexpr Link toAnniversaryScene{.load = {"Anniversary"},
                                         .scene = scenes::ANNIVERSARY_SCENE};  // entrances that are open
inline constexpr Link toRollCallPanel{.load = {"RollCallAssets", "rollCallMovie"}, .panel = 334, .ask = {20301}};
inline constexpr Link toGambleServerRankPanel{.load = {"sixYearScoreAssets"}, .panel = 513};  // rows
inline constexpr Link toChristmasRankPanel{.panel = 343};                                     // own place, rows
inline constexpr Link toSixActivityPanel{
    .load = {"sixYearAssets ExpeditionAssets commanderAssets", "ExpeditionMc pvpScene"}, .panel = 372, .ask = {5528}};
inline constexpr Link toSixWarSaodangPanel{.load = {"sixYearAssets"}, .panel = 378, .shows = true};
inline constexpr Link toSixYearShopPanel{.load = {"sixYearShopAssets"}, .panel = 547, .ask = {16008}};
inline constexpr Link toExtensionPanel{.load = {"extensionAssets"}, .panel = 380};
inline constexpr Link toSilverExchangePanel{.load = {"SilverChangeAssets"}, .panel = 386, .shows = true};

inline constexpr LinkWith<std::string, int, std::string> toSendShowPanel{
    {.load = {"sendGiftsAssets"}, .panel = 496, .ask = {13000}}};  // receiver: name, level, id

void toAprilGiftPanel();
void toTimeLimitGiftPanel();
void toQingmingPanel();

void toActAnminPanel();
void toActPubnPanel();
void toActWuxingPanel();
void toActHorsePanel();

void toGambleAllRankPanel(int activity = 600000);
void toGambleGloryPanel();
void toSendYseterDayPanel();

}  // namespace LinkManager
