#pragma once
#include "data/heroVisit.h"
#include "ui/kit/view.h"

// A famous hero on the road. A click offers to meet him.
class HeroVisitItem final : public View {
public:
    HeroVisitItem(const HeroVisitTemplateData&, int leftSeconds);
    void closeMenu() { setChild(_menu, false); }

private:
    void buildMenu(const HeroVisitTemplateData&, int leftSeconds);
    const Ref<View> _menu = make<View>();
};
