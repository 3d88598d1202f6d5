#pragma once
#include "ui/kit/view.h"
#include "ui/scene/pvp/fighter.h"

// The figure of a fighter. It stands on its origin and looks to the right. While the package of a hero's own figure is
// not in, a common soldier stands in for him.
class HeroPvpNpc final : public View {
public:
    explicit HeroPvpNpc(const Fighter&);

    void stand() { pose("stand"); }
    void walk() { pose("move"); }
    void strike(bool special) { pose(special ? "attackSpecial" : "attackNormal"); }
    double tallness() const { return _tallness; }

private:
    void pose(std::string_view label);
    Ref<Clip> _figure;
    double _tallness = 100;
};

Ref<Clip> lordFigure(int form);  // standing; null: neither its package nor that of the plainest form is in
