#pragma once
#include "net/message/bag.h"
#include "net/message/equipList.h"
#include "ui/panel/bag/bagItem.h"

BagThing bagThing(int itemType, const BagStack&);

// What one tab of the bag holds, by cells: the items, empty ones as far as they are open, and behind them the temporary
// bag. Of equipment only ten pages are here at a time.
class BagStore {
public:
    static constexpr int PAGE = 18;

    BagStore() = default;
    BagStore(int itemType, int openNum, const std::vector<BagStack>&);
    explicit BagStore(const GC_Send_Bag_ListMessage&);

    int total() const { return openNum + _temporaryBefore + static_cast<int>(_temporary.size()) + _temporaryBehind; }
    int pages() const { return (total() + PAGE - 1) / PAGE; }
    bool hasTemporary() const { return total() > openNum; }

    struct Cell {
        BagCell state = BagCell::locked;
        const BagThing* thing = nullptr;  // null: none, or of another block
        int seconds = 0;                  // left in the temporary bag
    };
    Cell at(int index);  // drops what its time has run out for

    BagThing* find(const Long& id);
    bool remove(const Long& id);
    bool receive(const Long& id);  // out of the temporary bag

    int openNum = 0;

private:
    void add(BagThing);
    std::vector<BagThing> _items, _temporary;
    int _itemsBefore = 0, _temporaryBefore = 0, _temporaryBehind = 0;
    double _arrived = 0;
};
