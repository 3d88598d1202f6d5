#pragma once
#include "net/message/commander.h"
#include "ui/panel/heroList/heroAbstractPanel.h"

// A screen over the heroes who hold a seal.
class SealHeroPanel : public HeroAbstractPanel {
public:
    using HeroAbstractPanel::HeroAbstractPanel;

    void updateHeroList(const std::vector<HeroRef>&, int) override;  // asks who they are
    void sealsListed(const GC_CommanderSeal_ListMessage&) { updataSeal(); }
    void clear() override;

protected:
    void updataSeal();
    virtual void forgetHero() = 0;  // nothing of the former one is shown or can be pressed
    virtual void showHero(const HeroRef&) = 0;

    std::vector<Ref<GameTextField>> figureFields(Point at);  // labels and values of attack, speed and blood in turn
    static void showFigures(const std::vector<Ref<GameTextField>>&, const Attributes*);  // null: none

private:
    void upateMiddleCurHero(bool) final;

    Long _shownId;
};
