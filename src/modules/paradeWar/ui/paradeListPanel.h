#pragma once
#include "modules/paradeWar/paradeHeroUtil.h"
#include "ui/kit/window.h"

// The windows of the run are lists of cards under a line of explanation. They follow each change of the run.
class ParadeListPanel : public BasePanel {
public:
    void open(bool centred) override;

protected:
    explicit ParadeListPanel(PanelFlags);
    void initChildUI() override;
    virtual std::string hint() const = 0;  // markup
    virtual std::vector<CardFace> faces() = 0;
    void update();

    static constexpr Point CORNER_BUTTON{592, 42};  // beside the hint

private:
    Ref<GameTextField> _hint;
    Ref<ActionCard::List> _cards;
};

std::string coinsHtml(int coins);
