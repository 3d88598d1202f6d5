#pragma once
#include <string_view>

#include "runtime/picture.h"

// The pictures of small controls. What no package brings is drawn, and found under its name from then on:
// component_checkBox, component_checkTick, component_radioRing, component_radioDot, component_prev, component_next,
// component_minus, component_plus, component_rule.
Ref<Picture> widgetPicture(std::string_view name);

// What stands in for the missing picture of something that is pressed: an arrow, a close cross or a plain plate, as its
// name says.
Ref<Picture> plainFace(std::string_view name);
bool isPlainFace(const Ref<Picture>&);
