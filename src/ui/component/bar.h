#pragma once
#include "ui/kit/view.h"

// How far something has come: a picture that fills another from the left, with a label over it.
class Bar final : public View {
public:
    Bar(std::string_view front, std::string_view background);
    void update(double current, double max);
    void text(std::string_view);
    void resetIcon(std::string_view symbol, Point at);  // at its end, such as a star
    const Ref<GameTextField>& textField() const { return _label; }
    const Ref<Image>& icon() const { return _icon; }

private:
    Ref<Image> _front, _icon;
    Ref<GameTextField> _label;
    double _middle;  // of the label
};
