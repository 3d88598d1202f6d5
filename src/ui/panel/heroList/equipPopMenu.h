#pragma once
#include "ui/kit/view.h"

struct MenuChoice {
    std::string_view iconKey;  // the picture of its word
    Call choose;
    bool enable = true;
};

// What can be done with an item. It closes when something is chosen, or at the next click elsewhere.
//     _menu->open(at, {{"word_sell", [this] { sell(); }}});
class EquipPopMenu final : public View {
public:
    void open(Point leftMiddle, std::vector<MenuChoice>);
    void close();

    Call left;  // it has closed without a choice

private:
    Life _open;
};
