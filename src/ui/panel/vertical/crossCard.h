#pragma once
#include "data/crossCard.h"
#include "net/message/crossCard.h"
#include "ui/kit/claimButton.h"
#include "ui/panel/common/smallPrizes.h"

// The gift of a line, a day or a milestone, and the button that takes it. The button's id is the slot.
class CrossCardGift final : public View {
public:
    using Take = std::function<void(int slot)>;
    enum Layout { buttonBelow, buttonBeside };
    CrossCardGift(const Table<VerticalGitData>& table, Layout, Take);

    void setData(int slot, int state);
    void setData(int slot, const CrossCardRecords& gifts);
    void granted(int slot);  // if it is this one's
    void clear();

private:
    const Table<VerticalGitData>& _table;
    Ref<SmallPrizes> _box;
    Ref<ClaimButton> _claim;
};

// A square of tasks, with a gift right of each row, one at each column, and one in the corner between them.
class CrossCard final : public View {
public:
    struct Look {
        int side;
        Point step;
        bool columnGiftsAbove;
        std::string_view ground;
        const Table<VerticalInfoData>& tasks;
        const Table<VerticalGitData>& gifts;
    };
    CrossCard(const Look&, const CrossCardGift::Take&);

    void show(const CrossCardRecords& cells, const CrossCardRecords& gifts, int cornerSlot);
    void granted(int slot);
    void clear();

private:
    struct Task final : View {
        explicit Task(Extent);
        void setData(const VerticalInfoData&, int progress);
        void clear();
        Ref<GameTextField> description, count;
        Ref<Image> done;
    };
    const Look _look;
    std::map<int, Ref<Task>> _tasks;  // by their ids, as the next
    std::map<int, Ref<CrossCardGift>> _lineGifts;
    Ref<CrossCardGift> _corner;
};

int crossCardValue(const CrossCardRecords&, int id);  // 0 without a record
