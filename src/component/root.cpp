/*
 * Fits the root to the screen: it clamps the size to the limits, centres the result and only then
 * dispatches RESIZE, so that listeners read the new size and place.
 */
#include "component/root.h"

#include "com/zolt/global/stageContainer.h"
#include "component/cevent.h"

void Root::onResize() {
    const int width = int(Global.stage->stage.stageWidth), height = int(Global.stage->stage.stageHeight);
    stageWidth = std::clamp(width, minWidth, maxWidth);
    stageHeight = std::clamp(height, minHeight, maxHeight);
    // A screen 800 wide with minWidth 1000 gives x = -100, which cuts both sides alike, while y
    // stops at 0 to keep the top in view.
    moveTo({(width - stageWidth) / 2.0, std::max(0.0, (height - stageHeight) / 2.0)});
    Event resized(Cevent::RESIZE);
    dispatch(resized);
}
