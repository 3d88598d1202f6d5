/*
 * Formats periods, item tips, amounts and ranks as strings for windows to show. The two
 * periodText() forms meet in the one that takes a date function, so the rule for unset times
 * stands in one place.
 */
#include "ui/kit/texts.h"

#include "base/lang.h"
#include "ui/kit/ink.h"
#include "util/bagItem.h"
#include "util/itemTooltips.h"
#include "util/utils.h"

namespace {

std::string dateText(Long milliseconds, DateForm form) {
    if (form == DateForm::days) return Utils::transDate1(milliseconds);
    if (form == DateForm::minutes) return Utils::transDate2(milliseconds, false, true);
    if (form == DateForm::seconds) return Utils::transNumDate(milliseconds.number());
    // Reached by withYear and withoutYear alone, which differ just in the last flag.
    return Utils::transDate(milliseconds, false, form == DateForm::withYear);
}

}  // namespace

std::string periodText(Long start, Long end, std::string_view joiner, DateForm form) {
    return periodText(start, end, joiner, [form](Long time) { return dateText(time, form); });
}
std::string periodText(Long start, Long end, std::string_view joiner, const std::function<std::string(Long)>& date) {
    // One missing end is enough to leave the whole period empty, so no half period is shown.
    if (start.isZero() || end.isZero()) return "";
    return date(start) + std::string(joiner) + date(end);
}

std::string itemTip(const BagItemVo& item) { return BagItemUtil::getPrizeToolTip(item); }
// A prize is made into a bag item first, so both kinds get the same tip.
std::string itemTip(const Prize& prize) { return itemTip(EquipUtil::getBagItemVo(prize)); }

std::string haveNeed(double have, double need) {
    // 3 of 5 goes through Ink::lacking(), while 5 of 5 comes back as bare text.
    const std::string text = Value(have).text + "/" + Value(need).text;
    return have < need ? Ink::lacking(text) : text;
}

std::string labelValueHtml(std::string_view label, const Value& value, std::string_view bonus) {
    const std::string line = Ink::label(label) + value.text;
    return bonus.empty() ? line : line + " " + Ink::gain(bonus);
}

std::string rankText(int rank) { return rank > 0 ? std::to_string(rank) : getString("notRank"); }
