#pragma once
#include "runtime/graphics.h"
#include "ui/panel/common/prizeItem.h"

// The card of one of a small shop's goods. The picture stands at its top; prices and buttons are the shop's own.
class OfferCard : public View {
public:
    static constexpr double WIDTH = 136;

protected:
    explicit OfferCard(double height) {
        inset({0, 0, WIDTH, height});
        _goods = put(make<PrizeItem>(), {25, 6});
    }
    Ref<GameTextField> line(double y, uint32_t color = Ink::plain) {
        return text({.at = {0, y}, .width = WIDTH, .color = color, .align = "center"});
    }
    Ref<PrizeItem> _goods;
};

inline void strikeThrough(View& view, Point at, double length) {  // a price that no longer holds
    Graphics& line = view.put(make<Shape>(), at)->graphics();
    line.beginFill(0xff0000, 0.6);  // it can still be read
    line.rect({0, 0, length, 1});
    line.endFill();
}
