#pragma once
#include "runtime/clip.h"

// For pictures, texts and buttons see View in ui/kit.
namespace ComponentUtil {
Ref<Clip> getSkillRing(double range);  // marks a range on the battlefield, around its own middle; null: no such clip
}
