#pragma once
#include "ui/kit/view.h"

// The dark box that hover texts and their pictures stand in. The pointer goes through it.
class TooltipAbstract : public View {
public:
    explicit TooltipAbstract(double width = 100, double height = 100);
    void drawBg(double width = 100, double height = 100);
};
