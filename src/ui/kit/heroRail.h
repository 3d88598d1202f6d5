#pragma once
#include "ui/component/pageButton.h"
#include "ui/kit/view.h"
#include "ui/panel/common/heroItem.h"

struct RailHero {
    HeroRef hero;           // one that the player lacks is built from his row, and has no id
    bool isMarked = false;  // his artifact or beast is awake
};

// The heroes at the left edge of a scene, four to a page, of whom one is chosen. About 110 x 560.
class HeroRail final : public View {
public:
    using Chosen = std::function<void(const HeroVo&)>;
    explicit HeroRail(Chosen, const PageLook& arrows = {.gap = 46});

    void turnPagerUpright();                                  // its arrows above and below the heroes
    void setSelectHero(int heroCode) { _wanted = heroCode; }  // whom the next list chooses
    void setSelectHero(const HeroRef&);                       // and no other of his kind
    void show(std::vector<RailHero>);  // chooses the one wanted, or chosen before, or else the first
    void clear();
    const HeroRef& chosen() const { return _chosen; }  // null: nobody
    Long curHeroId() const { return _chosen ? _chosen->id : Long{}; }
    int curHeroCodeID() const { return _chosen ? _chosen->heroCode : 0; }

    bool choosesOnReturn = false;  // turning to the page of the chosen hero chooses him again

private:
    void fill();
    void choose(const HeroRef&);

    const Chosen _tell;
    std::vector<RailHero> _heroes;
    HeroRef _chosen;
    int _wanted = 0;
    std::vector<Ref<HeroItem>> _cells;
    Ref<PageButton> _pager;
};
