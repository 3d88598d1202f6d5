#pragma once
#include "data/cost.h"
#include "ui/kit/view.h"

// The little clock that ends a wait for gold, with its price beside it: a finger sees no tooltip before it pays.
class ClearWait final : public View {
public:
    ClearWait(std::string_view tip, Call clear);
    void wait(int seconds, int CDTemplateData::*price = &CDTemplateData::taxCostNum);  // 0: it hides

private:
    const std::string_view _tip;
    Ref<Button> _clock;
    Ref<GameTextField> _price;
};
