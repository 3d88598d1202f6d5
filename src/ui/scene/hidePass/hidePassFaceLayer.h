#pragma once
#include "ui/kit/view.h"

// Over the hidden pass: its fight, the sweep that three stars open, and what helps to prepare.
class HidePassFaceLayer final : public View {
public:
    HidePassFaceLayer();
    void updataStarLv(int starLv);

private:
    Ref<Button> _sweep;
};
