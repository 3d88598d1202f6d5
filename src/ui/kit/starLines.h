#pragma once
#include "base/prize.h"
#include "ui/kit/view.h"

// Lines with a star before each: privileges, or what a gift holds.
//     _contents = put(make<StarLines>("qqYellowPfIn_star", TextLook{.width = 180}, 130), {240, 120});
//     _contents->showGift(giftId);
class StarLines final : public View {
public:
    StarLines(std::string_view star, const TextLook& look, double room) : _star(star), _look(look), _room(room) {}

    void show(std::string_view html);      // one for each piece between line breaks
    void show(const std::vector<Prize>&);  // "Name" "x" count
    void showGift(int giftId);
    void clear() { removeChildren(); }

private:
    const std::string _star;
    const TextLook _look;
    const double _room;  // higher lists are drawn smaller
};
