/*
 * Builds a square of tasks with gifts for its rows, its columns and the corner, and fills it from
 * lists of records. The constructor files every cell and line gift under its slot number, and show
 * uses the same numbers to look up progress and gift states. A claim leaves through the callback
 * that the owner gave, with the slot read from the button's id; granted brings the answer back to
 * the gifts.
 */
#include "ui/panel/vertical/crossCard.h"

#include "ui/kit/claimRow.h"
#include "ui/kit/texts.h"

namespace {
constexpr Extent GIFT{66, 86};
}

int crossCardValue(const CrossCardRecords& records, int id) {
    // If two records carry the same id, the first one counts.
    const auto found = std::ranges::find(records, id, &CrossCardRecord::id);
    return found == records.end() ? 0 : found->value;
}

CrossCardGift::CrossCardGift(const Table<VerticalGitData>& table, Layout layout, Take take) : _table(table) {
    _box = put(make<SmallPrizes>(SmallPrizesLook{"festival_cell", 0.55}), {4, 0});
    _claim = make<ClaimButton>(ClaimRowLook{}.button, [this, take = std::move(take)] { take(int(_claim->id)); });
    put(_claim, layout == buttonBelow ? Point{0, 59} : Point{68, 28});
    clear();
}

void CrossCardGift::setData(int slot, int state) {
    const auto* const row = _table.find(slot);
    // This also hides the button, so it has to come before the visibility is decided below.
    clear();
    if (row) _box->show({{Prize::GIFT_BOX, row->giftId, 1}});
    // Set even when the table has no such row, because both the claim and granted read the slot
    // from here.
    _claim->id = uint32_t(slot);
    _claim->state(state);
    _claim->visible = row || state == ClaimState::READY;  // the gift can be taken also without its picture
}

void CrossCardGift::setData(int slot, const CrossCardRecords& gifts) { setData(slot, crossCardValue(gifts, slot)); }

void CrossCardGift::granted(int slot) {
    if (int(_claim->id) == slot) _claim->granted();
}

void CrossCardGift::clear() {
    _box->clear();
    _claim->visible = false;
}

CrossCard::Task::Task(Extent size) {
    inset({0, 0, size.width, size.height});
    description = text({.at = {4, 8}, .width = size.width - 8, .align = "center", .leading = 1});
    count = text({.at = {0, size.height - 26}, .width = size.width, .bold = true, .align = "center"});
    done = picture("vertical_done", {size.width - 38, size.height - 42}, {36, 20});
    clear();
}

void CrossCard::Task::setData(const VerticalInfoData& task, int progress) {
    description->myHtmlText(task.description);
    // Progress beyond the goal is cut off: 7 of 5 is shown as 5 of 5.
    count->myHtmlText(haveNeed(std::min(progress, task.num), task.num));
    done->visible = progress >= task.num;
}

void CrossCard::Task::clear() {
    description->mytext("");
    count->mytext("");
    done->visible = false;
}

// The look is copied, but its two tables are references and must outlive the card.
CrossCard::CrossCard(const Look& look, const CrossCardGift::Take& take) : _look(look) {
    constexpr double GAP = 4;
    const auto [across, down] = look.step;
    // One more gap closes the far edge: three steps of 136 by 106 make a ground of 412 by 322.
    const Extent square{look.side * across + GAP, look.side * down + GAP};
    // The row gifts share this x and the column gifts this y, so the corner gift fits at the point
    // itself. For the 412 by 322 ground with gifts below, that is {420, 326}; with gifts above, y
    // is -90.
    const Point giftsAt{square.width + 8, look.columnGiftsAbove ? -GIFT.height - GAP : square.height + GAP};
    const auto gift = [&](Point at) {
        return put(make<CrossCardGift>(look.gifts, CrossCardGift::buttonBelow, take), at);
    };

    picture(look.ground, {}, square);
    for (int line = 1; line <= look.side; ++line) {
        const Point at{GAP + (line - 1) * across, GAP + (line - 1) * down};
        // Centres the gift on its row: a step of 106 leaves (106 - 4 - 86) / 2 = 8 above it.
        _lineGifts[CrossCardSlot::ofRow(line)] = gift({giftsAt.x, at.y + (down - GAP - GIFT.height) / 2});
        _lineGifts[CrossCardSlot::ofColumn(line)] = gift({at.x + (across - GAP - GIFT.width) / 2, giftsAt.y});
        for (int column = 1; column <= look.side; ++column)
            _tasks[CrossCardSlot::cell(line, column)] =
                put(make<Task>(Extent{across - GAP, down - GAP}), {GAP + (column - 1) * across, at.y});
    }
    _corner = gift(giftsAt);
}

void CrossCard::show(const CrossCardRecords& cells, const CrossCardRecords& gifts, int cornerSlot) {
    // A cell whose task is not in the table is left as it is.
    for (const auto& [id, cell] : _tasks)
        if (const auto* const task = _look.tasks.find(id)) cell->setData(*task, crossCardValue(cells, id));
    for (const auto& [slot, gift] : _lineGifts) gift->setData(slot, gifts);
    _corner->setData(cornerSlot, gifts);
}

// The slot is offered to every gift, and those with another slot ignore it.
void CrossCard::granted(int slot) {
    for (const auto& line : _lineGifts) line.second->granted(slot);
    _corner->granted(slot);
}

void CrossCard::clear() {
    for (const auto& cell : _tasks) cell.second->clear();
    for (const auto& line : _lineGifts) line.second->clear();
    _corner->clear();
}
