#pragma once
#include "com/zolt/views/component/controls/swfLoader.h"
#include "ui/kit/tabGroup.h"
#include "ui/kit/view.h"
#include "vo/soldierVo.h"

// A kind of soldiers with its level, 102 x 112.
class SoldierHead final : public View {
public:
    SoldierHead();
    void updata(const SoldierVo&);
    void clear();

private:
    Ref<Image> _ground;
    Ref<SWFLoader> _picture;
    Ref<GameTextField> _name, _level;
};

// The tabs of the five categories. A press asks for that category's soldiers.
class SoldierTabs final : public View {
public:
    explicit SoldierTabs(Call pressed);
    void reset() { _tabs.select(0); }
    int category() const { return _tabs.selected() + 1; }
    void askAgain() const;

private:
    TabGroup<> _tabs;
};
