#pragma once
#include "ui/kit/view.h"
#include "ui/panel/common/prizeItem.h"
#include "util/growthPreview.h"

// What a step of work takes or gives. With what the player holds of it, its count reads "3/5".
struct WorkMaterial {
    Prize prize{};
    std::optional<int64_t> held{};
    EquipRef piece{};  // if it takes just this one
};

struct WorkTableLook {
    std::string_view materials = "Nguyên liệu";  // stands over their row
    std::string_view note{};                     // explains, at the foot
};

// The right half of a workshop: the thing worked on, what the work changes, what it takes, and the buttons that do it.
// Its owner puts the cell of the thing at SUBJECT; for equipment WorkBench does so.
class WorkTable : public View {
public:
    static constexpr Extent SIZE{360, 390};
    static constexpr Point SUBJECT{16, 14}, CHANGES{112, 14};

    explicit WorkTable(const WorkTableLook& = {});

    void changes(const std::vector<GrowthLine>&, bool playEffect = false);  // up to five
    bool materials(const std::vector<WorkMaterial>&);  // six are shown; whether nothing lacks. Kind 0 is left out
    void status(std::string_view html);                // price, chance, or why it cannot be done
    void hideMaterials();                              // their room is the owner's
    void note(std::string_view html);

    // The buttons stand side by side in the order of adding, and are off until ready().
    Ref<Button> action(ButtonLook, Call press);
    void ready(bool);
    std::shared_ptr<void> rest() { return _lock.off(); }  // as they do while what one of them has asked is under way
    void wipe();                                          // nothing shown, the buttons off

private:
    std::vector<Ref<GameTextField>> _changes;
    std::vector<Ref<PrizeItem>> _materials;
    std::vector<Ref<Button>> _actions;
    ButtonLock _lock;  // of these
    Ref<GameTextField> _status, _note;
};
