#pragma once

class DisplayObject;

namespace TooltipUtil {
void formatTooltipXY(DisplayObject& view);                               // beside the pointer, within the game area
void playAddEffect(const DisplayObject& valueField, double difference);  // shows that the value rose or fell
}  // namespace TooltipUtil
