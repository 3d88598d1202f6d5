/*
 * Draws the see-through rounded box behind hover texts, wiping the previous one first so that a
 * new size leaves no remains.
 */
#include "ui/tooltip/tooltipAbstract.h"

#include "runtime/graphics.h"

TooltipAbstract::TooltipAbstract(double width, double height) {
    mouseEnabled = mouseChildren = false;
    drawBg(width, height);
}

void TooltipAbstract::drawBg(double width, double height) {
    graphics().clear();
    graphics().line(1.5, 0xececec, 0.7);
    graphics().beginFill(0, 0.7);
    graphics().roundRect({0, 0, width, height}, 7);
    graphics().endFill();
}
