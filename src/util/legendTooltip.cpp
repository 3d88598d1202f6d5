/*
 * Builds the tooltip text of a legend item: a headline with the coloured name, level and stars,
 * followed by those figures and the description that have something to tell.
 */
#include "util/legendTooltip.h"

#include "util/constUtil.h"
#include "util/tipHtml.h"
#include "vo/legendVo.h"

std::string LegendUtil::getLegendTooltip(const LegendVo& legend) {
    // A figure of zero gives an empty string, so its line drops out.
    const auto figure = [](std::string_view key, int64_t value) { return value ? tip::line(key, value) : ""; };
    const Attributes& adds = legend.figures;
    return tip::label("name") + coloured(legend.trait, legend.name) + " Lv" + std::to_string(legend.level) + " " +
           tip::stars(legend.starLv) + figure("attack", legend.attackShow()) + figure("attackSpeed", adds.speed) +
           figure("range", adds.range) + figure("blood", legend.hpShow()) +
           (legend.des.empty() ? "" : tip::line("desc", legend.des));
}
