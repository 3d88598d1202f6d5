#pragma once
#include "ui/kit/view.h"

struct WaveEntry {
    int waveId = 0, number = 0;
    bool isOpen = false;
    int stars = 0;  // earned
};

// One wave of a map: its number, its stars, and who comes while the pointer is over it.
class ButtonWave final : public View {
public:
    explicit ButtonWave(std::function<void(size_t place)> chosen);
    void update(const WaveEntry&, int place);

private:
    size_t _place = 0;
    Ref<Button> _button;
    Ref<GameTextField> _number;
    Ref<Image> _boss, _stars[3];
};
