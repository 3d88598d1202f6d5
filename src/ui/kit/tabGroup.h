#pragma once
#include "net/occasion.h"
#include "ui/component/buttonTab.h"

// One of several is selected: tabs of a window, boxes, rows, radio buttons. Whatever has selected(bool) will do.
//     _tabs.chosen = [this](int tab) { send(CG_TASK_LISTMessage{.kind = tab}); };
//     _tabs.add(tab({.at = {20, 40}, .background = "task_daily"}));
template <class Tab = ButtonTab>
class TabGroup {
public:
    std::function<void(int index)> chosen;  // by the player, or by choose()
    std::function<bool(int index)> gate;    // false keeps what was selected; it tells the player why

    Ref<Tab> add(Ref<Tab> tab) {
        const int index = static_cast<int>(_tabs.size());
        if constexpr (requires { tab->clickCallback; })
            tab->clickCallback = [this, index](auto&) { choose(index); };  // says nothing while it is disabled
        else
            tab->onClick([this, index] { choose(index); });
        _tabs.push_back(tab);
        return tab;
    }
    void choose(int index) {
        const bool staysPut = Occasion.isAnew && _selected >= 0 && _tabs[size_t(_selected)]->visible;
        if (staysPut) index = _selected;  // not the one that an opening begins with
        if (gate && !gate(index)) return;
        select(index);
        if (chosen) chosen(index);
    }
    void select(int index) {  // only marks it; -1: none
        _selected = index;
        for (size_t i = 0; i < _tabs.size(); ++i) _tabs[i]->selected(static_cast<int>(i) == index);
    }
    int selected() const { return _selected; }
    const std::vector<Ref<Tab>>& all() const { return _tabs; }

private:
    std::vector<Ref<Tab>> _tabs;
    int _selected = -1;
};
