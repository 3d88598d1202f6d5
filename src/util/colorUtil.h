#pragma once
#include <cstdint>

class DisplayObject;

// Looks laid over anything on the display. Each goes alone: taking one off leaves the others.
namespace ColorUtil {
void setBlackColor(DisplayObject&);                      // grey: locked, used up, not yet reachable
void setHalfColor(DisplayObject&, double factor = 0.5);  // darker
void setNomalColor(DisplayObject&);                      // undoes both
void greyIf(bool, DisplayObject&);                       // else its normal colour
void greyUnless(bool, DisplayObject&);

void highLight(DisplayObject&);  // brighter, while the pointer is over it
void nomalLight(DisplayObject&);

void addColorRing(DisplayObject&, uint32_t colour = 0xFFFFFF, double blurX = 5, double blurY = 5);
void removeColorRing(DisplayObject&);
void ringIf(bool, DisplayObject&, uint32_t colour = 0xFFFFFF, double blurX = 5, double blurY = 5);

void addBlackMask(DisplayObject&);      // darkens the background of a window
void addMonsterFilers(DisplayObject&);  // marks the monster that the player selected
void removeAllFilers(DisplayObject&);
}  // namespace ColorUtil
