/*
 * Fills pairs of label and value fields from growth lines; a field left over without a partner is
 * not touched.
 */
#include "ui/component/growthFields.h"

#include "base/number.h"
#include "ui/tooltip/tooltipUtil.h"

namespace {
int shownBefore(const GameTextField& field) { return toInt(splitText(field.text(), " → ")[0]); }
}  // namespace

void showGrowth(const std::vector<Ref<GameTextField>>& fields, const std::vector<GrowthLine>& lines, bool playEffect) {
    for (size_t i = 0; i + 1 < fields.size(); i += 2) {
        const GrowthLine line = i / 2 < lines.size() ? lines[i / 2] : GrowthLine{};
        // Must be read before the value is overwritten below: if "12 → 15" still stands there and
        // `current` is now 14, the gain is 2.
        const double gain = line.current - shownBefore(*fields[i + 1]);
        fields[i]->mytext(line.label);
        fields[i + 1]->mytext(line.value);
        if (playEffect && gain > 0) TooltipUtil::playAddEffect(*fields[i + 1], gain);
    }
}
