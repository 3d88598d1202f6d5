#pragma once
#include <functional>

#include "com/zolt/views/component/gameTextField.h"

// The text field of all windows. It lets the pointer through unless it is made selectable.
class GameTextField : public zolt::GameTextField {
public:
    explicit GameTextField(bool selectable = false, bool outline = true, double blurX = 2, double blurY = 2,
                           uint32_t outlineColor = 0, double strength = 4);  // phones show no outline

    void room(double width);  // it wraps there; 0: it is as wide as its longest line
    void mytext(std::string_view);
    void myHtmlText(std::string_view);
    std::function<void(GameTextField&)> changed;  // after either, with the new height

private:
    bool _growsSideways = false;
};
