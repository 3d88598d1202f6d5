#pragma once
#include "ui/kit/countField.h"
#include "ui/kit/pagedCells.h"
#include "ui/kit/workTable.h"

// A hero, a piece or a stack that may be given up, with what one of it brings.
struct Extractable : BagItemVo {
    EquipRef piece{};  // if it is one
    Prize yield{};
    int chance = 100;       // percent
    std::string detail{};   // tells it from others of its name
    std::string refusal{};  // why it cannot be given up now; "": it can
};

struct ExtractKind {
    int question = 0;  // the kind of EquipBreakSurePanel
    std::function<void(const Extractable&, int count)> extract;
    std::function<void(const std::vector<Long>&)> extractAll{};  // with it several can be picked
    bool counted = false;                                        // the player says how many of a stack
    std::string_view note{};
};

// One tab of the extraction workshop.
class ExtractView final : public View {
public:
    explicit ExtractView(ExtractKind);
    ~ExtractView() override;

    void updateListData(std::vector<Extractable>);
    void clear() { updateListData({}); }
    void change(const Long& id, int count);  // so many are left of it

    Ref<WorkTable> table;

private:
    class ExtractCell;
    void pick(Long id);  // or lets go of it
    int countOf(const Extractable&) const;
    void preview();
    void extract() const;
    void askThen(std::string_view question, Call act) const;

    const ExtractKind _kind;
    std::vector<Extractable> _list, _chosen;
    Ref<PagedCells<ExtractCell>> _grid;
    Ref<PrizeItem> _subject;
    Ref<CountField> _count;
};
