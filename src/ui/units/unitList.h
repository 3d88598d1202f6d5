#pragma once
#include <algorithm>
#include <vector>

#include "runtime/ref.h"

// Units in order. Any of them may come or go while all are visited: a new one waits for the next visit, and one that
// has left is passed over. A plain loop is for looking only.
template <class Unit>
class UnitList {
public:
    void add(const Ref<Unit>& unit) {
        _units.push_back(unit);
        ++_changes;
    }
    bool remove(const Unit& unit) { return std::erase_if(_units, is(unit)) > 0 && ++_changes; }
    void clear() {
        _units.clear();
        ++_changes;
    }
    template <class Before>
    void sort(Before before) {
        std::ranges::stable_sort(_units, [&](const auto& a, const auto& b) { return before(*a, *b); });
        ++_changes;
    }

    template <class Visit>
    void visit(Visit visit) const {
        const auto present = _units;
        for (size_t i = 0; i < present.size(); ++i)
            if ((i < _units.size() && _units[i] == present[i]) || has(*present[i])) visit(*present[i]);
    }

    bool has(const Unit& unit) const { return std::ranges::any_of(_units, is(unit)); }
    size_t size() const { return _units.size(); }
    bool empty() const { return _units.empty(); }
    const Ref<Unit>& operator[](size_t place) const { return _units[place]; }
    auto begin() const { return _units.begin(); }
    auto end() const { return _units.end(); }
    unsigned changes() const { return _changes; }  // differs once the list is another

private:
    static auto is(const Unit& unit) {
        return [&unit](const Ref<Unit>& one) { return one.get() == &unit; };
    }
    std::vector<Ref<Unit>> _units;
    unsigned _changes = 0;
};
