#pragma once
#include "com/zolt/views/component/comboBox.h"
#include "ui/kit/countField.h"
#include "ui/kit/pagedCells.h"
#include "ui/kit/workTable.h"
#include "ui/panel/common/heroItem.h"
#include "ui/panel/vexil/vexilRules.h"

// The left side of the banner window, one for each tab, 360 x 390.

class VexilOnCanvas final : public View {  // the six of a formation; a click takes one off
public:
    VexilOnCanvas();
    void update(const std::vector<VexilVo>& worn);

    int formationIndex() const { return formations->selectedIndex() + 1; }
    void askFor(int formation);                // 0: the one in use
    bool isThere() const { return !_awaits; }  // its banners: before, none is put on or taken off
    Ref<ComboBox> formations;

private:
    bool _awaits = false;
    int _shown = 0;  // in the chooser, when its banners came
    Ref<PagedCells<PrizeItem>> _places;
    Ref<GameTextField> _set;
};

class VexilHeroCancas final : public View {  // the three of a hero
public:
    VexilHeroCancas();
    void updataHero(const HeroRef&);
    void update();
    const HeroRef& heroData() const { return _hero->data(); }  // null: none chosen

private:
    Ref<HeroItem> _hero;
    Ref<PagedCells<PrizeItem>> _places;
};

// Work on one stack of the bag.
class VexilWorkCanvas : public WorkTable {
public:
    explicit VexilWorkCanvas(const WorkTableLook&);
    void update(const VexilVo*);  // null: none
    Long selectedId() const { return _banner ? _banner->id : Long{}; }

protected:
    virtual void preview() = 0;  // also without a banner

    std::optional<VexilVo> _banner;

private:
    Ref<PrizeItem> _subject;
};

class VexilMixCanvas final
    : public VexilWorkCanvas {  // two of a kind make one of the next level, two partners a new kind
public:
    using Held = std::function<int(int code)>;  // in the bag
    explicit VexilMixCanvas(Held);

private:
    void preview() override;

    const Held _held;
    Ref<Button> _mix, _combine;
};

class VexilBreakCanvas final : public VexilWorkCanvas {
public:
    VexilBreakCanvas();

private:
    void preview() override;

    Ref<CountField> _count;
    Ref<Button> _break, _sell;
};

class VexilTransCanvas final : public VexilWorkCanvas {  // into banners of another kind
public:
    VexilTransCanvas();

private:
    void preview() override;
    void showTarget();

    Ref<ComboBox> _targets;
    int _target = 0;
};
