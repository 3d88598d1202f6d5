#pragma once
#include "component/cbutton.h"

// Buttons of which one is selected at most. Tells of every selection, also of the same one again.
class Cgroup {
public:
    static constexpr int NOTHING = -2;  // selects nothing

    void add(const Ref<Cbutton>& item) { arr.push_back(item); }
    void remove(const Ref<Cbutton>&);
    void clear();

    void selectItemByItem(const Cbutton*);  // null: nothing
    void selectItemById(int index);         // bounded to the members
    void setSelect(bool on = true);         // the one last selected, or nothing

    Cbutton* getSelectItem() const;  // null: nothing is selected
    std::any data() const { return getSelectItem() ? getSelectItem()->data : std::any(); }
    int getSelectIndex() const { return _selected ? _index : -1; }

    std::vector<Ref<Cbutton>> arr;
    Call change, destroy;

private:
    void show(int index, bool selected);
    int _index = 0;  // remembered while nothing is selected
    bool _selected = false;
};
