#pragma once
#include "ui/component/buttonText.h"

// An entry of a list of tasks or recipes: its name, a mark in the colour of its kind, and a tick once it is done.
class ButtonTaskMenu final : public ButtonText {
public:
    static constexpr double WIDTH = 170, HEIGHT = 32;
    explicit ButtonTaskMenu(Handler click = {});
    void update(std::string_view name, int type);
    void finish(bool on) { _tick->visible = on; }
    bool finish() const { return _tick->visible; }
    void clear();
    int numState = 0;  // its row on the page

private:
    const Ref<Shape> _mark = make<Shape>();
    const Ref<Bitmap> _tick = make<Bitmap>();
};

// A level in the menu of the VIP windows. It has one picture only, which is framed while it is selected.
class ButtonVipMenu final : public ButtonText {
public:
    ButtonVipMenu(std::string_view text, const Ref<Picture>& skin);
};
