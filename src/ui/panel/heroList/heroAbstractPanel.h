#pragma once
#include "ui/component/pageButton.h"
#include "ui/kit/dropInPanel.h"
#include "ui/kit/shows.h"
#include "ui/panel/common/heroItem.h"

class HeroSheet;

// What the screens of heroes share: at the left the heroes in pages, of whom one is the current one, and in the middle
// his sheet. From RIGHT on the room is the screen's own. One with another middle calls only buildList(), and draws the
// hero in upateMiddleCurHero().
class HeroAbstractPanel : public DropInPanel, public Shows<> {
public:
    static constexpr double MIDDLE = 240, RIGHT = 570, RIGHT_WIDTH = 334, TOP = 44;

    explicit HeroAbstractPanel(PanelFlags);
    ~HeroAbstractPanel() override;

    void show() override { getHeroData(); }
    void askAnew() override;
    void getHeroData(Long heroId = {});  // zero: the first of the list that comes
    virtual void updateHeroList(const std::vector<HeroRef>&, int page = 1);
    void clear() override;

    void refill() { updateHeroList(roster(), _pageBtn->curNum()); }
    void addGridSuc();
    virtual void hireSuccess(const Long& heroId);
    void updateNaturn(const Long& heroId);  // something about him has changed
    void updateFigures();                   // of the current one: a bond may have ended
    void updateHeroSkill(const Long& heroId, int skillId);

protected:
    void initChildUI() override;
    void buildList();
    virtual void preGetHero();  // asks for the heroes, and lists them
    virtual std::vector<HeroRef> roster() const;
    virtual void heroPageHandle(int page);
    virtual void upateMiddleCurHero(bool playEffect = false);
    virtual void updateCurHero(HeroItem&);  // a click on a hero

    Long _curHeroId;
    HeroRef _curHeroData;  // null until a list has come
    std::vector<HeroRef> _heroListData;
    std::vector<Ref<HeroItem>> _heroItems;
    Ref<PageButton> _pageBtn;
    Ref<GameTextField> _ownLabel;
    Ref<HeroSheet> _sheet;

private:
    void clicked(HeroItem&);
    void askForSpirit() const;

    const HeroItem* _addSlot = nullptr;  // the cell that offers more room
};
