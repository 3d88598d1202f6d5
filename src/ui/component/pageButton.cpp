/*
 * Leafs through pages counted from 1. A click on an arrow goes through turn(), which bounds the
 * page, shows it and tells the owner; set() and refill() change the numbers without telling. After
 * refill() the owner has to show the page that it returns.
 */
#include "ui/component/pageButton.h"

#include "net/occasion.h"

PageButton::PageButton(std::function<void(int page)> change, const PageLook& look) : _change(std::move(change)) {
    const auto arrow = [&](std::string_view name, int by) {
        const auto made = put(make<Button>(ButtonPictures::named(name), [this, by](Button&) { turn(by); }), {});
        made->scale(look.scaleBtn);
        return made;
    };
    _left = arrow(look.left, -1);
    _right = arrow(look.right, 1);
    _right->x = _left->width() + look.gap;
    _label = text({.at = {_left->width(), 0}, .width = look.gap, .align = "center"});
    _label->visible = look.label;
    clear();
}

void PageButton::set(int curNum, int totalNum) {
    _curNum = curNum;
    _totalNum = totalNum;
    _left->enable(curNum > 1);
    _right->enable(curNum < totalNum);
    // An empty list reads "0/0", although `_curNum` stays at 1.
    _label->mytext(std::to_string(std::min(curNum, totalNum)) + "/" + std::to_string(totalNum));
    _label->y = std::max(0.0, (_left->height() - _label->height()) / 2);
}

int PageButton::refill(int totalNum, Refill refill) {
    // A page that stays is still bounded by the new list: page 4 becomes 2 when only 2 are left,
    // and 1 when there are none.
    const bool staysPut = refill == Refill::samePage || Occasion.isAnew;
    set(staysPut ? std::clamp(_curNum, 1, std::max(1, totalNum)) : 1, totalNum);
    return _curNum;
}

void PageButton::turn(int by) {
    const int page = std::clamp(_curNum + by, 1, std::max(1, _totalNum));
    // At either end nothing changes, so the owner is not told.
    if (page == _curNum) return;
    set(page, _totalNum);
    unprompted([&] { _change(page); });  // he only leafs, and may do so quickly
}
