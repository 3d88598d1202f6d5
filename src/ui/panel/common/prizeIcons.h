#pragma once
#include "ui/kit/view.h"
#include "vo/bagItemVo.h"

// Rewards where there is no room for cells: the bare pictures in a grid, each with its count.
class PrizeIcons final : public View {
public:
    struct Look {
        int columns = 2;
        Point step{56, 58};
        double side = 45;  // of a picture
        double tipWidth = 150;
        double room = 0;  // a wider row is drawn smaller; 0: it never is
    };
    explicit PrizeIcons(const Look& look) : _look(look) {}
    void show(const std::vector<BagItemVo>&);
    void clear() { removeChildren(); }

private:
    const Look _look;
};
