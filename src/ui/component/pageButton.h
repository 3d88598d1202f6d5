#pragma once
#include <functional>

#include "ui/kit/view.h"

struct PageLook {
    double gap = 70;  // from arrow to arrow
    bool label = true;
    std::string_view left = "component_prev", right = "component_next";
    double scaleBtn = 1;  // of the arrows
};

enum class Refill { firstPage, samePage };  // the same as far as there still is one

// Two arrows that leaf through pages, and the page between them.
class PageButton final : public View {
public:
    explicit PageButton(std::function<void(int page)> change, const PageLook& = {});

    int curNum() const { return _curNum; }  // from 1
    int totalNum() const { return _totalNum; }
    void set(int curNum, int totalNum);  // tells nobody
    // For a new list; gives the page to show. One that was asked for anew stays where the player has turned to.
    int refill(int totalNum, Refill = Refill::firstPage);
    void clear() { set(1, 1); }
    const Ref<GameTextField>& textField() const { return _label; }

private:
    void turn(int by);
    const std::function<void(int)> _change;
    Ref<Button> _left, _right;
    Ref<GameTextField> _label;
    int _curNum = 1, _totalNum = 1;
};
