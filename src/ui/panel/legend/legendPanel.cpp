/*
 * Builds and fills the foot shared by the windows that work on one legend item: derived windows
 * call take() first in their replies, then use `item` and the returned deed row.
 */
#include "ui/panel/legend/legendPanel.h"

#include "base/number.h"

void LegendDeedPanel::initUI() {
    BasePanel::initUI();
    const double middle = frameWidth() / 2, foot = frameHeight();
    cost = text({.at = {0, foot - 120}, .width = frameWidth(), .color = Ink::gold, .align = "center"});
    text({.at = {middle - 160, foot - 45}, .color = Ink::label})->mytext("Khế ước");
    deedBar = put(make<Bar>("legendUp_lvBar", "legendUp_lvBarBg"), {middle - 90, foot - 44});
    deedBar->resetIcon("legendUp_star", {-14, -2});
    _deedLevel = text({.at = {middle + 116, foot - 45}, .bold = true});
}

// The item must be known to LegendUtil, as it is dereferenced at once. needMax is text, hence the
// conversion for the bar alone.
const LegendDeedTemplateData* LegendDeedPanel::take(const LegendBean& bean) {
    item = LegendUtil::getItemByLongId(bean.id);
    _deedLevel->mytext(std::to_string(item->actionLv) + "级");
    const auto* deed = legendDeedData().find(item->actionLv);
    if (!deed) return nullptr;
    deedBar->update(item->actionExp, toInt(deed->needMax));
    deedBar->text(std::to_string(item->actionExp) + "/" + deed->needMax);
    return deed;
}

void LegendDeedPanel::clear() {
    // Makes ask() in the derived windows send nothing until a reply sets the item again.
    item = {};
    cost->text("");
    deedBar->update(0, 1);
    deedBar->text("");
    tooltip(*deedBar, "");
}
