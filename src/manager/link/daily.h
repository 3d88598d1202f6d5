/*
 * Declares the entries that open task, sign-in and gift windows, as constant Link objects where
 * all settings are fixed and as functions where the caller has a choice.
 */
#pragma once
#include "manager/link/link.h"

// Tasks, sign-ins and gifts of the day.
namespace LinkManager {

extern const Link to7Activity, toDailySign, toDailyListPanel, toDailyRewardPanel, toLivenessPanel, toTaskActivePanel,
    toLevelUpRecommend, toVIPLvRecommendPanel, toQQNationalDayPanel, toSMSignPanel, tonewDaysignPanel,
    tomammonSignPanel, tomammonResignPanel, toSigninNewPanel, toRunSignPanel, toActivityUnionLoginPanel, toMergePanel,
    toTenYearsPanel, toRefiningExpPanel, toActBackGiftPanel, toActLadderPanel, toActExchangePanel;

// Gifts of the feast days.

extern const Link toChristmasActivityPanel, toMidAutumnGiftPanel, toChristmasGiftPanel, toThankDayPanel,
    toChristmasPanel, toLoveDayPanel, toTeacherDayPanel, toBackGiftPanel, toYuandanDayPanel, toYuanXiaoDayPanel;

// Passing false here, or to the next two, asks for the data without naming a window.
void to3Activity(bool open = true);
void toOnLineActivity(bool open = true);
void toMainTask(bool open = true);
void toSpecialCopies();

}  // namespace LinkManager
