#pragma once
#include "runtime/display.h"

// The bar over a monster and under a tower.
class BloodBar final : public Container {
public:
    explicit BloodBar(double limit, double width = 40);

    void blood(double);  // kept between nothing and the limit
    double blood() const { return _blood; }
    void harm(double amount) { blood(_blood - amount); }
    double limit() const { return _limit; }
    double rate() const { return _limit > 0 ? _blood / _limit : 0; }

private:
    const double _limit, _width;
    double _blood;
    Ref<Bitmap> _front;
};
