#pragma once
#include "ui/component/button.h"

// A button of a tab row. The row's owner selects one and takes the mark off the others.
class ButtonTab : public Button {
public:
    using Button::Button;

    bool selected() const { return _selected; }
    void selected(bool);
    void selectedBgBtmData(Ref<Picture> picture) { _selectedPicture = std::move(picture); }

    struct Icons {
        Ref<Picture> unSelected{}, selected{};
    };
    void updateIcons(Icons);  // over the middle
    void updateIcons(Icons, Point at);
    void setCooder(double x, double width);  // the icon in the middle of a slot

protected:
    void click() override;
    void over() override;
    void out() override;
    void down() override;
    void up() override;

private:
    bool _selected = false;
    Ref<Picture> _selectedPicture;
    Icons _icons;
};
