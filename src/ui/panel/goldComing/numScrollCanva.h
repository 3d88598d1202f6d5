#pragma once
#include "ui/kit/view.h"

// A counter whose digits roll and then come to rest, one after the other from the left. It stands with its middle at x.
class NumScrollCanva final : public View {
public:
    explicit NumScrollCanva(int digits);
    void resetNum();
    void rollTo(int value, Call end);  // a longer number gets more digits

private:
    void show(const std::string& digits);

    const size_t _digits;
    std::vector<Ref<View>> _strips;  // 0 to 9 and 0 again, beneath each other
    Life _rolling;
};
