#pragma once
#include "ui/kit/view.h"

// The VIP tasks, one for each level from 1, and the one before them all.
inline constexpr std::array VIP_TASKS{41030, 41090, 41120, 41150, 41170, 41190, 41210, 41230,
                                      41250, 41270, 41290, 41310, 41330, 41350, 41370};
inline constexpr int BEFORE_VIP_TASK = 40010;

// Levels along a line, white as far as the player has come.
class VipPath final : public View {
public:
    VipPath(int firstLevel, const std::vector<Point>& middles, std::string_view style,
            std::function<void(int level)> chosen);
    void show(int currentTask);  // by its place in VIP_TASKS; those before it are passed
    void clear();

private:
    struct VipItem {
        Ref<View> view;
        Ref<Image> tick;
    };
    void select(int level);

    const int _firstLevel;
    std::vector<VipItem> _items;
    Ref<Shape> _line;
};
