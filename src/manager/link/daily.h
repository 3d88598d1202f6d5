#pragma once
#include "manager/link/link.h"

// Tasks, sign-ins and gifts of the day.
namespace LinkManager {

inline constexpr Link to7Activity{.panel = 12, .ask = {{11202, 102}}};
inline constexpr Link toDailySign{.panel = 26, .ask = {11505, 22101}};
inline constexpr Link toDailyListPanel{.load = {"DuplicateAssets"}, .ask = {32748}, .replyOpens = 211};
inline constexpr Link toDailyRewardPanel{.load = {"DailyReward"}, .panel = 368, .ask = {5516}};
inline constexpr Link toLivenessPanel{.load = {"LivenessAssets", "LivenessEffect"}, .panel = 537, .ask = {7226}};
inline constexpr Link toTaskActivePanel{.load = {"TaskActiveAssets"}, .panel = 96, .ask = {11301}};
inline constexpr Link toLevelUpRecommend{.load = {"ShareAssets"}, .panel = 114, .ask = {10413}};
inline constexpr Link toVIPLvRecommendPanel{.load = {"ShareAssets"}, .panel = 262, .ask = {10413}};
inline constexpr Link toQQNationalDayPanel{.load = {"QQ10_1Assets"}, .panel = 120, .ask = {11500}};
inline constexpr Link toSMSignPanel{.load = {"smSignAssets", "smSign"}, .panel = 252, .ask = {11500}};
inline constexpr Link tonewDaysignPanel{.load = {"NewdaySignAssets"}, .panel = 344, .ask = {5465}};
inline constexpr Link tomammonSignPanel{.load = {"mammonSignAssets", "mammonSignMc"}, .panel = 355, .ask = {21101}};
inline constexpr Link tomammonResignPanel{.load = {"mammonSignAssets", "mammonSignMc"}, .panel = 356, .ask = {21107}};
inline constexpr Link toSigninNewPanel{.load = {"SigninNewAssets"}, .panel = 560, .ask = {7786}};
inline constexpr Link toRunSignPanel{
    .set = PackageSet::ownLord, .load = {"RunSignsAssets", "RunSign"}, .panel = 315, .ask = {{5450, 0}}};
inline constexpr Link toActivityUnionLoginPanel{.load = {"ActivityPFAssets"}, .panel = 117, .ask = {11915}};
inline constexpr Link toMergePanel{.panel = 345};
inline constexpr Link toTenYearsPanel{.load = {"tenYearAssets"}, .panel = 293};
inline constexpr Link toRefiningExpPanel{.load = {"refineExpAssets", "refineMc"}, .panel = 396, .ask = {5581}};
inline constexpr Link toActBackGiftPanel{.load = {"ActBackGiftAssets"}, .panel = 451, .ask = {5384}};
inline constexpr Link toActLadderPanel{.load = {"actLadderAssets"}, .panel = 490, .ask = {7060}};
inline constexpr Link toActExchangePanel{.load = {"actExchangeAssets"}, .panel = 554, .ask = {7770}};

// Gifts of the feast days.

inline constexpr Link toChristmasActivityPanel{
    .load = {"ChristmasAssets QQVipNewActiveAssets"}, .panel = 62, .ask = {{11222, 3}}};
inline constexpr Link toMidAutumnGiftPanel{.load = {"ThankDayAssets"}, .panel = 323, .ask = {11236}};
inline constexpr Link toChristmasGiftPanel{.load = {"XmasAssets"}, .panel = 153, .ask = {11236}};
inline constexpr Link toThankDayPanel{.load = {"ThankDayAssets"}, .panel = 338, .ask = {11236}};
inline constexpr Link toChristmasPanel{.load = {"christmasBackAssets"}, .panel = 342, .ask = {11236}};
inline constexpr Link toLoveDayPanel{.load = {"ThankDayAssets"}, .panel = 357, .ask = {11236}};
inline constexpr Link toTeacherDayPanel{.load = {"ThankDayAssets"}, .panel = 403, .ask = {11236}};
inline constexpr Link toBackGiftPanel{.load = {"sixBackAssets"}, .panel = 373, .ask = {11236}};
inline constexpr Link toYuandanDayPanel{.load = {"ThankDayAssets"}, .panel = 444, .ask = {11236}};
inline constexpr Link toYuanXiaoDayPanel{.load = {"ThankDayAssets"}, .panel = 455, .ask = {11236}};

void to3Activity(bool open = true);
void toOnLineActivity(bool open = true);
void toMainTask(bool open = true);
void toSpecialCopies();

}  // namespace LinkManager
