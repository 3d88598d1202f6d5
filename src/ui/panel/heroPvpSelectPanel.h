#pragma once
#include "ui/kit/dropInPanel.h"
#include "ui/kit/heroPicker.h"

// A window in which a line-up is chosen. One that extends it fills `_picker` and says what confirming does.
class LineUpPanel : public DropInPanel {
public:
    void clear() override { _picker->clear(); }

protected:
    explicit LineUpPanel(PanelFlags);
    void initChildUI() override;
    virtual void confirm(const std::vector<Long>& heroIds) = 0;
    void showTitle(std::string_view symbol);

    Ref<HeroPicker> _picker;
    Ref<Image> _title;
};
