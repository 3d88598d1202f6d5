/*
 * Keeps one index and a flag for the selection. The select calls end in show(), which deselects
 * the old button, selects the new one and calls change.
 */
#include "component/cgroup.h"

void Cgroup::show(int index, bool selected) {
    // Must come before _index and _selected change, as getSelectItem() reads both.
    if (auto* const before = getSelectItem()) before->select(false);
    _selected = selected && !arr.empty();
    // Bounded: 7 among three buttons selects the last, 2. Deselecting keeps the index for
    // setSelect(true).
    if (selected) _index = std::clamp(index, 0, std::max(0, int(arr.size()) - 1));
    if (auto* const now = getSelectItem()) now->select(true);
    if (change) change();
}

void Cgroup::selectItemById(int index) { show(index, index != NOTHING); }
void Cgroup::selectItemByItem(const Cbutton* item) {
    const auto found = std::ranges::find(arr, item, &Ref<Cbutton>::get);
    show(int(found - arr.begin()), found != arr.end());
}
void Cgroup::setSelect(bool on) { show(_index, on); }

Cbutton* Cgroup::getSelectItem() const { return _selected ? arr[size_t(_index)].get() : nullptr; }

void Cgroup::remove(const Ref<Cbutton>& item) {
    const Ref<Cbutton> selected = getSelectItem();
    item->removeFromParent();
    std::erase(arr, item);
    // Looked up anew, since removal shifts the others: with 2 selected, removing the first makes
    // it 1.
    const auto left = std::ranges::find(arr, selected);
    _selected = selected && left != arr.end();
    _index = _selected ? int(left - arr.begin()) : 0;
}

void Cgroup::clear() {
    // Told first, while the members and the selection are still there.
    if (destroy) destroy();
    if (auto* const selected = getSelectItem()) selected->select(false);
    _selected = false;
    _index = 0;
    for (const auto& item : std::exchange(arr, {})) item->removeFromParent();
}
