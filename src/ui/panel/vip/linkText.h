#pragma once
#include "globals/platformParam.h"
#include "ui/component/gameTextField.h"

// A text that leads somewhere: by its links, and on a phone wherever it is touched.
inline void onTextLink(GameTextField& field, Call follow) {
    field.mouseEnabled = true;
    field.on(PlatformParam.device == PlatformParamState::D_MOBI ? mouse::CLICK : event::LINK, std::move(follow));
}
