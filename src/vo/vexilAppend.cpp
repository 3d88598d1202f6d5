/*
 * Rates a set of banners by its weakest member and writes the coloured HTML tip for that level.
 * The level from getLvByData is the key under which getTipStrByLv finds the bonuses.
 */
#include "vo/vexilAppend.h"

#include <limits>

#include "data/banner.h"
#include "util/tipHtml.h"

int VexilAppend::getLvByData(const std::vector<int>& banners) {
    constexpr size_t FULL_SET = 5;
    if (banners.size() < FULL_SET) return 0;
    int level = std::numeric_limits<int>::max();
    for (const int code : banners) {
        const auto* const row = vexilData().find(code);
        // Levels 3, 5, 2, 4 and 6 make 2; an unknown code counts as 0 and so undoes the whole set.
        level = std::min(level, row ? row->lv : 0);
    }
    return std::max(level, 0);
}

std::string VexilAppend::getTipStrByLv(int level) {
    if (level < 1) return "";
    const auto line = [](std::string_view label, std::string_view colour, const Value& value) {
        return StringUtil::setColor(label, colour) + StringUtil::setColor(value.text, tip::GREEN) + "<br>";
    };
    std::string html = line("Lv: ", "#FE6601", level);
    const auto* const set = vexilAppendData().find(level);
    // A level without a row still shows its "Lv" line.
    if (!set) return html;
    const std::pair<std::string_view, double> bonuses[]{
        {"Công: ", set->attackAdd}, {"Bạo: ", set->powerAdd}, {"Máu: ", set->bloodAdd}, {"Tốc: ", set->speedAdd}};
    for (const auto& [label, value] : bonuses)
        if (value > 0) html += line(label, tip::LABEL, value);
    return html;
}
