#pragma once
#include "ui/kit/pagedCells.h"
#include "ui/panel/zhuGong/zhuGongEquip/meal.h"

// Raises the lord's peerless pieces, or the strategies that they carry, level by level. 660 x 390.
class PeerLessCanvas final : public View {
public:
    enum Kind { PIECES, STRATEGIES };
    explicit PeerLessCanvas(Kind);
    ~PeerLessCanvas() override;

    void updateMaterialList(const PeerlessStock&);  // what was chosen stays so
    void clear();

private:
    class Cell;
    void choose(int place);
    void preview(const PeerlessLevel&);
    void raise() const;

    const Kind _kind;
    PeerlessStock _stock;
    int _chosen = 0;  // its place in the list
    Meal _meal;
    Ref<PagedCells<Cell>> _grid;
    Ref<WorkTable> _table;
    Ref<class PeerlessItem> _subject;
};
