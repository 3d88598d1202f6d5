#pragma once
#include "ui/kit/view.h"

// The animation of one of the player's horses, which stands on (0, 0). Its package is loaded in the background.
class HorseFigure final : public View {
public:
    void show(int code, bool withStars = false);
    void clear();

private:
    Life _loading;
};
