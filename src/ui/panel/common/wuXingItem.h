#pragma once
#include "ui/kit/view.h"

struct WuXingBean;

// One of a lord's five elements with its level.
class WuXingItem final : public View {
public:
    static constexpr double SIZE = 90;

    WuXingItem();
    void update(const WuXingBean&, double scale = 1);    // the level keeps its size, to stay readable
    void update(const WuXingBean&, int place) = delete;  // or PagedCells would hand its place over as the scale
    void clear();

private:
    Ref<Image> _sign;
    Ref<GameTextField> _level;
};
