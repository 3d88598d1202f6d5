#pragma once
#include "ui/kit/view.h"

// Ends a replay at once. Below the level that it asks for it is grey, and says so.
class SkipButton final : public View {
public:
    explicit SkipButton(Call skip, uint32_t fromLevel = 0);
};
