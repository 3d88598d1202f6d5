#pragma once
#include "ui/kit/view.h"

// The bar along the lower edge: what a player keeps going back to, wherever his heroes and things are.
class IconButtonLayer final : public View {
public:
    IconButtonLayer();
    void trainingNum(int heroes);  // in training now

    struct TopButton {
        int id;
        Ref<Container> icon;
    };
    std::vector<TopButton> takeTopButtons();  // shop, gambling and tavern, to stand among the activities instead

private:
    void update();
    void arrange();
    std::vector<Ref<Container>> _icons;  // in the order of their rows
    Ref<GameTextField> _training;
    Life _life;
};
