/*
 * Draws a path of numbered level icons joined by line segments and reports clicks on them. The
 * constructor builds the icons once and leaves the path hidden; show then reveals it and recolours
 * icons, ticks and segments to match the player's progress. A click rings the level and then runs
 * the callback, while show and clear both drop the choice.
 */
#include "ui/panel/vip/vipPath.h"

#include "runtime/graphics.h"
#include "util/colorUtil.h"

VipPath::VipPath(int firstLevel, const std::vector<Point>& middles, std::string_view style,
                 std::function<void(int)> chosen)
    : _firstLevel(firstLevel) {
    constexpr double SIDE = 40;
    _line = put(make<Shape>(), {});
    for (int level = firstLevel; const Point middle : middles) {
        const auto item = put(make<View>(), middle);
        item->picture(std::string(style) + "_levelIcon", {-SIDE / 2, -SIDE / 2}, {SIDE, SIDE});
        item->text({.at = {-SIDE / 2, -11}, .width = SIDE, .size = 15, .bold = true, .align = "center"})
            ->mytext(std::to_string(level));
        item->handCursor = true;
        item->mouseChildren = false;
        item->onClick([this, level, chosen] {
            select(level);
            chosen(level);
        });
        _items.push_back({item, item->picture("vipMain_passed", {6, 2})});
        ++level;
    }
    clear();
}

void VipPath::show(int currentTask) {
    constexpr uint32_t AHEAD = 0x7C7C7C, PASSED = 0xFFFFFF;
    visible = true;
    select(0);
    Graphics& line = _line->graphics();
    line.clear();
    for (size_t i = 0; i < _items.size(); ++i) {
        View& item = *_items[i].view;
        // Both sides count from 0 along VIP_TASKS. With a first level of 1 and currentTask 2,
        // levels 1 and 2 are passed and level 3 is not; -1 passes none.
        const bool isPassed = _firstLevel - 1 + int(i) < currentTask;
        _items[i].tick->visible = isPassed;
        if (isPassed)
            ColorUtil::setHalfColor(item, 0.7);
        else
            ColorUtil::setNomalColor(item);
        if (i == 0) continue;
        line.line(3, isPassed ? PASSED : AHEAD);
        line.moveTo({_items[i - 1].view->x, _items[i - 1].view->y});
        line.lineTo({item.x, item.y});
    }
}

void VipPath::clear() {
    visible = false;
    select(0);
}

void VipPath::select(int level) {
    // Goes through all items, so the level chosen before is updated too. A level of 0 matches
    // nothing as long as the first level is 1 or more.
    for (int one = _firstLevel; const auto& item : _items)
        ColorUtil::ringIf(one++ == level, *item.view, Ink::gold, 8, 8);
}
