#pragma once
#include "net/message/legend.h"
#include "ui/component/bar.h"
#include "ui/kit/window.h"
#include "ui/scene/legend/legendCells.h"
#include "ui/scene/legend/legendRules.h"
#include "util/legendUtil.h"

constexpr PanelFlags legendWindow(PanelFlags flags) {
    flags.isMask = true;
    flags.close = {"legendBag_close"};
    return flags;
}

// A window that works on one item. At its foot stand the cost of a step and the item's deed level, which sets it.
class LegendDeedPanel : public BasePanel {
public:
    using BasePanel::BasePanel;
    void initUI() override;
    void clear() override;

protected:
    const LegendDeedTemplateData* take(const LegendBean&);  // as `item`; null: its deed level has no row

    LegendRef item;      // null until the first reply
    ButtonLock working;  // a roll that is not seen yet must not be taken
    Ref<GameTextField> cost;
    Ref<Bar> deedBar;

private:
    Ref<GameTextField> _deedLevel;
};
