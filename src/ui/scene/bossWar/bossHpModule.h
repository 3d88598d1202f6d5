#pragma once
#include "ui/component/bar.h"
#include "vo/heroVo.h"

// A boss's head and name over the bar of his hit points.
class BossHpModule final : public View {
public:
    static constexpr double WIDTH = 400;
    explicit BossHpModule(const HeroVo& boss);
    void updateHp(double current, double total);  // in hundredths

private:
    Ref<Bar> _bar;
};
