/*
 * Changes the look of display objects through named effects. Each look is set and removed under a
 * name of its own, such as "grey" or "ring", so a function that takes one off must use the same
 * name as the one that laid it on.
 */
#include "util/colorUtil.h"

#include "runtime/display.h"

namespace {

// Four rows of five numbers give red, green, blue and alpha, the fifth being an amount added.
// Alpha passes unchanged.
Effect scaled(double factor, double added = 0) {
    const auto f = static_cast<float>(factor), a = static_cast<float>(added);
    return Effect::colours({f, 0, 0, 0, a, 0, f, 0, 0, a, 0, 0, f, 0, a, 0, 0, 0, 1, 0});
}
// Three equal rows give all three colours the same weighted sum. The weights add up to 1, so white
// stays white.
Effect grey() {
    constexpr float r = 0.3086F, g = 0.6094F, b = 0.082F;
    return Effect::colours({r, g, b, 0, 0, r, g, b, 0, 0, r, g, b, 0, 0, 0, 0, 0, 1, 0});
}

}  // namespace

void ColorUtil::setBlackColor(DisplayObject& object) { object.effect("grey", grey()); }
void ColorUtil::setHalfColor(DisplayObject& object, double factor) { object.effect("half", scaled(factor)); }
void ColorUtil::setNomalColor(DisplayObject& object) {
    object.removeEffect("grey");
    object.removeEffect("half");
}
void ColorUtil::greyIf(bool isGrey, DisplayObject& object) {
    if (isGrey)
        setBlackColor(object);
    else
        setNomalColor(object);
}
void ColorUtil::greyUnless(bool isNormal, DisplayObject& object) { greyIf(!isNormal, object); }

// A colour value of 100 becomes 100 * 1.1 + 20 = 130.
void ColorUtil::highLight(DisplayObject& object) { object.effect("light", scaled(1.1, 20)); }
void ColorUtil::nomalLight(DisplayObject& object) { object.removeEffect("light"); }

void ColorUtil::addColorRing(DisplayObject& object, uint32_t colour, double blurX, double blurY) {
    object.effect("ring", Effect::glow(colour, 1, blurX, blurY, 4));
}
void ColorUtil::removeColorRing(DisplayObject& object) { object.removeEffect("ring"); }
void ColorUtil::ringIf(bool isRinged, DisplayObject& object, uint32_t colour, double blurX, double blurY) {
    if (isRinged)
        addColorRing(object, colour, blurX, blurY);
    else
        removeColorRing(object);
}

// Has its own name, so setNomalColor doesn't lift it.
void ColorUtil::addBlackMask(DisplayObject& object) { object.effect("mask", scaled(0.6)); }
void ColorUtil::addMonsterFilers(DisplayObject& object) { object.effect("marked", Effect::glow(0xFF0000, 1, 6, 6, 3)); }
void ColorUtil::removeAllFilers(DisplayObject& object) { object.removeEffects(); }
