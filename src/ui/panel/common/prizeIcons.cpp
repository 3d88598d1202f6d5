/*
 * Rebuilds a grid of bare pictures on each show(), with a tooltip on every picture and its count
 * in the lower right corner.
 */
#include "ui/panel/common/prizeIcons.h"

#include "com/zolt/resource/resourcePath.h"
#include "com/zolt/views/component/controls/swfLoader.h"
#include "ui/kit/rewardRow.h"
#include "ui/kit/texts.h"

void PrizeIcons::show(const std::vector<BagItemVo>& items) {
    clear();
    for (int i = 0; const auto& item : items) {
        // With 2 columns and a step of 56 by 58, item 3 goes to column 3 % 2 = 1 and row 3 / 2 =
        // 1, at (56, 58).
        const Point at{i % _look.columns * _look.step.x, i / _look.columns * _look.step.y};
        const auto icon = put(make<SWFLoader>(ResourcePath.getPropUrl(item.imgKey)), at);
        icon->resize(_look.side, _look.side);
        tooltip(*icon, itemTip(item), _look.tipWidth);
        const auto count = text({.at = {0, at.y + _look.side - 14}, .size = 10});
        count->mytext(Value(item.num).text);
        // The count's width is known only after its text is set, so it is aligned to the right
        // last.
        count->x = at.x + _look.side - count->width();
        ++i;
    }
    const int columns = std::min(_look.columns, static_cast<int>(items.size()));
    if (_look.room) fitRow(*this, _look.room, {_look.step.x * columns, _look.side});
}
