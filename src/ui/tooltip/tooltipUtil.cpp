/*
 * Places hover boxes at the pointer and lets a changed value's difference rise from the top of its
 * field.
 */
#include "ui/tooltip/tooltipUtil.h"

#include "com/zolt/global/gameLayers.h"
#include "com/zolt/global/stageContainer.h"
#include "ui/common/autoTip.h"
#include "util/stringUtil.h"

void TooltipUtil::formatTooltipXY(DisplayObject& view) {
    constexpr double GAP = 12;
    const auto fit = [](double pointer, double size, double room) {
        const double behind = pointer + GAP, before = pointer - GAP - size;
        // With the pointer at 950 of 1000, a box 200 wide would end at 1162, so it goes before the
        // pointer, to 738. The clamp keeps its start visible if neither side has room.
        return std::clamp(behind + size <= room ? behind : before, 0.0, std::max(0.0, room - size));
    };
    view.moveTo({fit(Global.stage->mouseX(), view.width(), Global.GAME_WIDTH()),
                 fit(Global.stage->mouseY(), view.height(), Global.GAME_HEIGHT)});
}

void TooltipUtil::playAddEffect(const DisplayObject& valueField, double difference) {
    if (difference == 0) return;
    auto& layer = *Global.game->topLayer;
    const Box field = valueField.boundsIn(layer);
    const std::string text = (difference > 0 ? "+" : "") + Value(difference).text;
    AutoTip::alertRise(text, difference > 0 ? 0x41e02e : 0xff3b30, layer, {{field.centre().x, field.y}, -30});
}
