#pragma once
#include "ui/kit/view.h"

// A marked-up text with pictures in its lines, named as in the resource dictionary:
//     <img src='common_smallGoldIcon' width='20' height='20'/> 500
class TextFieldIcon final : public View {
public:
    explicit TextFieldIcon(double width = 0);  // 0: one line
    void setIconHtmlText(std::string_view html);
    void clear() { setIconHtmlText(""); }
    const Ref<GameTextField>& textField() const { return _text; }  // for links, make it take the pointer

private:
    Ref<GameTextField> _text;
    const Ref<Container> _icons = make<Container>();
};

// Lines of news beneath each other.
class TextIconGroup final : public View {
public:
    TextIconGroup(int lines, double width, double lineHeight = 25);
    void updata(const std::vector<std::string>& html);
    void clear() { updata({}); }

private:
    std::vector<Ref<TextFieldIcon>> _lines;
};
