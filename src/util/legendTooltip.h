/*
 * Declares the function that turns a legend item into tooltip text.
 */
#pragma once
#include <string>

struct LegendVo;

namespace LegendUtil {
std::string getLegendTooltip(const LegendVo&);
}
