#pragma once
#include "ui/kit/pagedCells.h"
#include "ui/kit/tabGroup.h"
#include "ui/kit/workTable.h"
#include "ui/panel/common/equipStrongItem.h"

struct WorkBenchLook {
    bool positions = false;  // tabs over the list, one for each slot of a hero that takes gear
    bool ofLord = false;
    WorkTableLook table{};
};

// A tab of a workshop, 660 x 390: the player's pieces at the left, nine to a page, and the chosen one on the table.
//     class MeltBench final : public WorkBench {
//         MeltBench() { table->action({.label = "Luyện"}, [this] { send(CG_Melt{.id = chosen()->id}); }); }
//         bool takes(const EquipVo& piece) const override { return piece.starLevel > 0; }
//         void preview(const EquipVo& piece) override { table->ready(table->materials(costOf(piece))); }
class WorkBench : public View {
public:
    static constexpr Extent SIZE{660, 390};

    explicit WorkBench(const WorkBenchLook& = {});

    // With the same page, what was chosen is previewed anew if it is still listed. Otherwise nothing is chosen.
    void list(std::vector<EquipRef>, Refill = Refill::firstPage);
    void position(int);  // of the tabs; 1 at first
    // As a click does, and turns to its tab and page; false: it is not offered.
    bool choose(const Long& id, bool doesTurn = true);
    void unchoose();
    const EquipRef& chosen() const { return _chosen; }  // null: none, and then the buttons are off
    std::shared_ptr<void> rest() { return table->rest(); }
    virtual void clear();  // nothing chosen and no tab marked; the list stays

protected:
    virtual bool takes(const EquipVo&) const { return true; }
    virtual void preview(const EquipVo&) = 0;  // fills the table, which has been wiped
    virtual void unchosen() {}
    virtual void clicked(const EquipRef& piece) { choose(piece->id); }  // in the list
    const std::vector<EquipRef>& pieces() const { return _pieces; }     // as given
    std::vector<EquipRef> offered() const;                              // what the list shows now
    void renew();  // table and list, on its page, once something goes with the chosen one

    Ref<WorkTable> table;
    Ref<EquipStrongItem> subject;  // the cell of the chosen one

private:
    void addPositions();
    void fill(Refill);

    const bool _byPosition;
    int _position = 1;
    std::vector<EquipRef> _pieces;
    EquipRef _chosen;
    TabGroup<> _positions;
    struct Cell;
    Ref<PagedCells<Cell>> _grid;
};

struct WorkBench::Cell final : View {
    Cell(WorkBench&, bool ofLord);
    void update(const EquipRef&);
    void clear();

    const WorkBench& bench;
    EquipRef piece;
    Ref<EquipStrongItem> item;
};

// What heroes wear comes first; then the better before the lesser.
void sortForWork(std::vector<EquipRef>&);
