#pragma once
#include <functional>

#include "data/row.h"
#include "util/stringUtil.h"
#include "vo/bagItemVo.h"

// How windows say what they say again and again. Whatever ends in Html is markup.

enum class DateForm {
    withYear,     // 09/05/2014 07:00:00
    withoutYear,  // 09/05 07:00:00
    days,         // 09/05
    minutes,      // 05月09日07:00
    seconds       // 05月09日07:00:00
};
// "" where the server has told none, which is 0.
std::string periodText(Long start, Long end, std::string_view joiner = "-", DateForm = DateForm::withYear);
std::string periodText(Long start, Long end, std::string_view joiner, const std::function<std::string(Long)>& date);

std::string itemTip(const BagItemVo&);  // its name in the colour of its quality, and what it is
std::string itemTip(const Prize&);

std::string haveNeed(double have, double need);  // "3/5", red while it is not enough
std::string labelValueHtml(std::string_view label, const Value& value, std::string_view bonus = {});
std::string rankText(int rank);  // 0 and below: in no ranking
