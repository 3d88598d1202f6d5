#pragma once
#include "ui/component/gameTextField.h"

struct TickPictures {
    std::string_view bgKey, tickKey;
};

// A mark that the player sets, with a label beside it.
class TickBox : public Container {
public:
    explicit TickBox(const TickPictures&);
    uint32_t id = 0;

    bool selected() const { return _tick->visible; }
    void selected(bool on) { _tick->visible = on; }

    void text(std::string_view);
    void htmlText(std::string_view);
    void textWidth(double);  // longer labels wrap; without it they are as wide as they need
    void resetTextFormat(const TextFormat&);
    void resetBgBitmapData(const TickPictures&);

private:
    void arrange();
    const Ref<Bitmap> _bg = make<Bitmap>(), _tick = make<Bitmap>();
    const Ref<GameTextField> _label = make<GameTextField>();
};

class CheckBox : public TickBox {
public:
    CheckBox();  // sends event::CHANGE when the player has switched it
};

class RadioButton : public TickBox {
public:
    explicit RadioButton(const TickPictures& = {"component_radioRing", "component_radioDot"});
    std::function<void(RadioButton&)> callBack;  // the player clicked it; who owns several selects one
    void setIcon(const Ref<Picture>&);           // in the place of the label

private:
    Ref<Bitmap> _icon;
};

// Selects one of its buttons, which keep their own parents. Sends event::CHANGE when the player chose another.
class RadioButtonGroup : public Container {
public:
    void addRadioButton(const Ref<RadioButton>&);
    int selectedIndex() const { return _selectedIndex; }  // in the order of adding; -1: none
    void selectedIndex(int);

private:
    std::vector<Ref<RadioButton>> _buttons;
    int _selectedIndex = -1;
};
