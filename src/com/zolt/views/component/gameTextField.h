#pragma once
#include "runtime/text.h"

namespace zolt {

// An outlined text that is as high as its lines. Panels use the GameTextField of ui/component.
class GameTextField : public TextField {
public:
    explicit GameTextField(bool selectable = false, bool outline = true, double blurX = 2, double blurY = 2,
                           uint32_t outlineColor = 0);

    void mytext(std::string_view);
    void myHtmlText(std::string_view);  // wraps from now on
};

}  // namespace zolt
