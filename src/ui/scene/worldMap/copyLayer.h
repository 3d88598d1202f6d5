#pragma once
#include "net/message/dieWar.h"
#include "ui/kit/pagedCells.h"

// A copy area as the list shows it: its name, how far the player has come in it, and the way in.
class CopyAreaItem final : public View {
public:
    explicit CopyAreaItem(ButtonLock& entering);
    struct Entry {
        int mapId = 0, waveId = 0;
        bool isMarked = false;
    };
    void update(const Entry&);

private:
    int _mapId = 0;
    Ref<Image> _mark;
    Ref<GameTextField> _name, _reached;
};

// The copy areas, beside the waves. Each belongs to a chapter.
class CopyLayer final : public View {
public:
    CopyLayer();
    void selectedIndex(int index);  // marks that of the chapter shown; -1: it has none
    void update(const GC_DieWarListMessage&);
    void clear();

private:
    void fill();
    void showMarked();  // turns to its page
    std::vector<CopyAreaItem::Entry> _areas;
    int _selectedIndex = -1;
    ButtonLock _entering;  // one at a time: the server has him in the area that it was asked for last
    Ref<GameTextField> _orders;
    Ref<PagedCells<CopyAreaItem>> _cells;
};
