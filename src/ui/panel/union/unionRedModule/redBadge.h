#pragma once
#include "ui/kit/digitSlot.h"

// How many red packets there are; nothing for none.
class RedBadge final : public View {
public:
    RedBadge() {
        picture("unionRed_pointBg", {}, {24, 24});
        _count = put(make<DigitSlot>("unionRed", DigitSlot::Align::middle), {12, 4});
        mouseEnabled = mouseChildren = visible = false;
    }
    void show(size_t count) {
        _count->show(count);
        visible = count > 0;
    }

private:
    Ref<DigitSlot> _count;
};
