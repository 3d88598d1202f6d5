#pragma once
#include "com/zolt/global/global.h"
#include "ui/kit/outsideClick.h"
#include "ui/kit/panel.h"

// A list that docks beside the lord's window. It has no close button: a click beside it closes it.
class LordSidePanel : public BasePanel {
public:
    static constexpr Extent SIZE{300, 480};

    explicit LordSidePanel(PanelFlags flags) : BasePanel(docked(flags)) {}

    void open(bool) override {
        BasePanel::open(false);
        moveTo({630 + Global.STAGE_MOVECENTER(), 85});
        onOutsideClick(
            shown, *this, [this] { closePanel(); }, 500);
    }
    void close() override {
        BasePanel::close();
        if (callBackFunc) callBackFunc();
    }

    Call callBackFunc;           // at each closing
    int currentSkillId = 0;      // in the slot that it was opened for
    int currentOperateFlag = 0;  // which of the special slots that is

private:
    static PanelFlags docked(PanelFlags flags) {
        flags.isMask = flags.isPopType = true;
        flags.size = SIZE;
        flags.close = {""};
        return flags;
    }
};
