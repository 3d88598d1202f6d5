#pragma once
#include "ui/component/buttonTab.h"
#include "ui/component/gameTextField.h"

// A button, or the tab of a menu, with written words in place of a picture of them.
class ButtonText : public ButtonTab {
public:
    ButtonText(std::string_view text, ButtonPictures, Handler click = {});
    void text(std::string_view);
    void resTxtPos();  // after a change of its letters
    const Ref<GameTextField> label = make<GameTextField>();
    double offsetY = 0;
};
