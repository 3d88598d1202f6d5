#pragma once
#include "ui/kit/pagedCells.h"
#include "ui/kit/tabGroup.h"
#include "vo/equipVo.h"
#include "vo/heroVo.h"

// What a hero could put on: gear, horses and jewelry. A click asks the server to put it on.
class EquipWillOnPanel final : public View {
public:
    enum Tab { gear, horses, jewelry };
    static constexpr int ANY = 0;  // position

    EquipWillOnPanel();
    ~EquipWillOnPanel() override;
    void stock(std::vector<EquipRef> pieces) { _pieces = std::move(pieces); }  // of which those in the bag are offered
    void update(const HeroRef&, int position);                                 // what fits that slot comes first
    void showTab(Tab tab) {
        if (_tabs.selected() == tab)
            fill(Refill::samePage);
        else
            _tabs.choose(tab);
    }

private:
    class Cell;
    void fill(Refill);
    void putOn(const EquipVo&) const;

    std::vector<EquipRef> _pieces;
    HeroRef _hero;
    int _position = ANY;
    TabGroup<> _tabs;
    Ref<PagedCells<Cell>> _cells;
};
