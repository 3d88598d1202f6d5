#pragma once
#include "ui/kit/view.h"

// A hero's star level. Stars come in tiers of five, each with a picture of its own.
class HeroStarNumShow final : public View {
public:
    enum State { row = 1, column, number };  // the column goes upward; the last is one star and the level beside it
    State state = row;
    int flag = 1;  // the family of pictures, 1 or 2

    void updateStarNum(int level);

private:
    void showNumber(int level);

    std::vector<Ref<Image>> _stars;
    Ref<Image> _single;
    Ref<GameTextField> _number;
};
