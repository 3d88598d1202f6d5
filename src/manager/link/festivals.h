#pragma once
#include "manager/link/link.h"

// Events around the feasts of the year.
namespace LinkManager {

inline constexpr Link toOlympicActivePanel{.load = {"olympicAssets"}, .panel = 48, .ask = {5585}};
inline constexpr Link toChristmasScoreChargePanel{.load = {"XmasAssets"}, .panel = 154, .shows = true};
inline constexpr Link toCoupletPanel{.load = {"coupletYearAssets", "coupletYearMc"}, .panel = 160, .shows = true};
inline constexpr Link toThanksGivingPanel{
    .load = {"ThanksGivingAssets", "FirstChargeNew thanksGiftMc"}, .panel = 231, .ask = {5340}};
inline constexpr Link toThanksGivingBuyPanel{.panel = 232};
inline constexpr Link toSnowManPanel2{.load = {"SnowManAssets", "SnowManEffect"}, .panel = 584, .ask = {6892}};
inline constexpr Link toValentineDayPanel{.load = {"valentineDayAssets", "valentineDay"}, .panel = 351, .ask = {20801}};
inline constexpr Link toMonkeyYearPrizePanel{
    .load = {"MonkeyYearAssets", "monkeyYearMovie"}, .panel = 352, .ask = {5470}};
inline constexpr Link toAutumnBossPanel{.load = {"autumnExchangeAssets", "BossMovie"}, .panel = 404, .ask = {5756}};
inline constexpr Link toAutumnExchangePanel{.load = {"ArenaAssets autumnExchangeAssets"}, .panel = 405, .ask = {5758}};
inline constexpr Link toLanternPanel{.load = {"LanternAssets"}, .panel = 452, .ask = {5394}};
inline constexpr Link toValentinePanel{.load = {"ValentineAssets", "ValentineEffect"}, .panel = 456, .ask = {19941}};
inline constexpr Link toCollectCardPanel{.load = {"collectAssets", "collectCard"}, .panel = 457, .ask = {7000}};
inline constexpr Link toMakeCakePanel{.load = {"makeCakeAssets"}, .panel = 502, .ask = {7108}};
inline constexpr Link toDouble11Panel{.load = {"double11Assets"}, .panel = 508, .ask = {7118}};
inline constexpr Link toDouble11SeckillPanel{.load = {"double11Assets"}, .panel = 509, .ask = {7126}};
inline constexpr Link toDouble11AllPanel{.load = {"doubleAllAssets"}, .panel = 511};
inline constexpr Link toDoubleElevenPanel{
    .load = {"ActDoubleElevenAssets", "DoubleElevenEffect"}, .panel = 570, .ask = {6884}};
void toActLoveDayPanel();  // the reply opens the window for one player, or the one for a pair
inline constexpr Link toActLoveDayShopPanel{.load = {"loveDayAssets"}, .panel = 521, .ask = {7156}};
inline constexpr Link toActLoveDayBossPanel{.load = {"loveDayAssets"}, .panel = 522, .ask = {7158}};
inline constexpr Link toActLoveDayLetterPanel{.load = {"loveDayAssets"}, .panel = 524, .ask = {7150}};
inline constexpr Link toQiXiPanel{.load = {"actQiXiAssets"}, .panel = 561, .ask = {3100}};
inline constexpr Link toMoonCakePanel{.load = {"actMoonCakeAssets"}, .panel = 566, .ask = {6880}};
inline constexpr Link toWineTalkPanel{.load = {"actWineTalkAssets"}, .panel = 587, .ask = {6898}};
inline constexpr Link toSantaPanel{.load = {"SantaAssets"}, .panel = 577, .ask = {3201}};

void toSantaTaskPanel(int task);

}  // namespace LinkManager
