#pragma once
#include "com/zolt/views/component/controls/swfLoader.h"
#include "ui/kit/view.h"

// A hero, a piece of equipment or a jewel by its code alone, grey while the player does not own it.
class NewComboSuitImage final : public View {
public:
    enum Kind { equipment = 2, hero = 10, jewellery = 17 };  // as prizes name them

    NewComboSuitImage();
    void update(int code, bool owned = true, Kind = hero);
    void showStar(int stars, Point at = {80, 75});
    void clear();

private:
    const Ref<SWFLoader> _img = make<SWFLoader>();
    Ref<GameTextField> _name, _stars;
};
