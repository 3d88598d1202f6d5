#pragma once
#include "ui/tooltip/tooltipAbstract.h"

// The one box for all hover texts.
class ToolTipPanel final : public TooltipAbstract {
public:
    ToolTipPanel();
    void update(std::string_view html, double width);  // 0: as wide as the text, within reason

private:
    Ref<GameTextField> _text;
};
