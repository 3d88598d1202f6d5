#pragma once
#include "ui/kit/view.h"

// How the run stands, along the upper edge of its map and of its battles.
class ParadeStanding final : public View {
public:
    ParadeStanding();
    void update(int battleScore = 0);

private:
    Ref<GameTextField> _text;
};
