#pragma once
#include "ui/kit/panel.h"

struct BuildingTemplateData;

// A ring of buttons around a point of the battlefield. It grows out of that point, and any click closes it.
class RingPanel : public BasePanel {
protected:
    using BasePanel::BasePanel;

    static constexpr double SIDE = 36.77;  // of a button from the middle, both ways, when it stands on the circle
    static constexpr Point TOP_LEFT{-SIDE, -SIDE}, TOP_RIGHT{SIDE, -SIDE}, BOTTOM_RIGHT{SIDE, SIDE},
        BOTTOM_LEFT{-SIDE, SIDE};

    void empty();                                            // but for the ring itself
    void openAt(Point battlefieldPoint, double armedAfter);  // the click that opened it must not close it again
    struct Choice {
        std::string_view picture, tip{};
        const BuildingTemplateData* offers = nullptr;  // shown by its range
        double moreRange = 0;                          // by the hero who would stand in it
        double tipWidth = 150;
    };
    void choice(Point at, const Choice&, Call press);

private:
    void initUI() override {}
    Point _centre;
};
