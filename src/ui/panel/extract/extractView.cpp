/*
 * Shows a paged grid of things that can be given up beside a work table that previews what the
 * chosen ones bring. Two lists carry the state: _list is what the grid shows, _chosen holds copies
 * of what is picked. New data, an accepted click and a change of the count each end in preview,
 * which redraws grid and table from those lists. The final press reads _chosen, puts a question
 * and then runs a callback of the ExtractKind.
 */
#include "ui/panel/extract/extractView.h"

#include "net/occasion.h"
#include "ui/kit/ask.h"
#include "ui/kit/window.h"
#include "ui/panel/common/prizeItem.h"
#include "ui/panel/equip/equipBreakSurePanel.h"
#include "util/colorUtil.h"
#include "util/constUtil.h"

namespace {
// The cell is taken as a PrizeItem, so these calls reach its own update and not
// ExtractCell::update, which calls this function. A detail takes the place of the number text, but
// not for a piece.
void showOn(PrizeItem& cell, const Extractable& thing) {
    if (thing.piece) return cell.update(thing.piece);
    cell.update(thing);
    if (!thing.detail.empty()) cell.numTxt()->mytext(thing.detail);
}
std::string nameOf(const Extractable& thing) {
    return coloured(thing.trait, thing.name) + (thing.detail.empty() ? "" : " (" + thing.detail + ")");
}
}  // namespace

class ExtractView::ExtractCell final : public PrizeItem {
public:
    explicit ExtractCell(ExtractView& view)
        : PrizeItem([&view](EquipItem& cell) { view.pick(cell.data()->id); }), _view(view) {
        _tick = text({.at = {6, 2}, .color = Ink::gain, .size = 18, .bold = true});
    }
    void update(const Extractable& thing) {
        showOn(*this, thing);
        ColorUtil::greyUnless(thing.refusal.empty(), *this);
        mark(std::ranges::count(_view._chosen, thing.id, &Extractable::id) > 0);
    }
    void clear() override {
        PrizeItem::clear();
        ColorUtil::setNomalColor(*this);
        mark(false);
    }

private:
    void mark(bool on) {
        selected(on);
        _tick->mytext(on ? "✓" : "");
    }

    const ExtractView& _view;
    Ref<GameTextField> _tick;
};

ExtractView::ExtractView(ExtractKind kind) : _kind(std::move(kind)) {
    inset({0, 0, 294, WorkTable::SIZE.height});
    const CellGrid grid{
        .columns = 3, .rows = 3, .step = {92, 102}, .empty = EmptyCell::cleared, .pager = Point{84, 312}};
    _grid = put(make<PagedCells<ExtractCell>>(grid, [this] { return make<ExtractCell>(*this); }), {14, 26});
    table = put(make<WorkTable>(WorkTableLook{.materials = "Nhận được", .note = _kind.note}), {300, 0});
    _subject = table->put(make<PrizeItem>(), WorkTable::SUBJECT);
    _count = table->put(make<CountField>(CountField::Look{}, [this](int) { preview(); }), {132, 256});
    _count->visible = false;
    table->action({.word = "word_extraceBtnLabel", .background = ButtonUtil::FourWord}, [this] { extract(); });
}

ExtractView::~ExtractView() = default;

// _chosen holds copies, so a stack picked at 5 and now at 4, or one that has gained a refusal,
// falls out of the choice.
void ExtractView::updateListData(std::vector<Extractable> list) {
    _list = std::move(list);
    std::erase_if(_chosen, [&](const Extractable& one) {  // what is as it was stays chosen
        const auto now = std::ranges::find(_list, one.id, &Extractable::id);
        return now == _list.end() || now->num != one.num || !now->refusal.empty();
    });
    preview();
}

// Goes through updateListData, so a thing whose number is no longer the one picked also leaves the
// choice. A count of 0 takes it off the list.
void ExtractView::change(const Long& id, int count) {
    auto list = _list;
    for (auto& one : list)
        if (one.id == id) one.num = count;
    std::erase_if(list, [](const Extractable& one) { return one.num <= 0; });
    updateListData(std::move(list));
}

void ExtractView::pick(Long id) {
    const auto found = std::ranges::find(_list, id, &Extractable::id);
    if (found == _list.end()) return;
    if (!found->refusal.empty()) return AutoTip::addItem(found->refusal);
    // Without extractAll the old choice goes first, so the erase below finds nothing and a second
    // press keeps the thing picked. With it, the second press lets go.
    if (!_kind.extractAll) _chosen.clear();
    if (!std::erase_if(_chosen, [&](const Extractable& one) { return one.id == id; })) _chosen.push_back(*found);
    _count->bounds(1, std::max(1, found->num));
    _count->value(1);
    preview();
}

int ExtractView::countOf(const Extractable& thing) const { return _kind.counted ? _count->value() : thing.num; }

void ExtractView::preview() {
    _grid->show(_list, Refill::samePage);
    table->wipe();
    _count->visible = !_chosen.empty() && _kind.counted;
    if (_chosen.empty()) return _subject->clear();
    const Extractable& last = _chosen.back();
    showOn(*_subject, last);
    std::vector<GrowthLine> lines{{"Thành công", std::to_string(last.chance) + "%"}};
    if (!last.detail.empty()) lines.push_back({"Cấp", last.detail});
    if (_kind.extractAll) lines.push_back({"Đã chọn", std::to_string(_chosen.size())});
    table->changes(lines);
    // Equal yields of several picks merge under type and id. The sum is a double because it can
    // pass the range of int: 3,000,000,000 is shown as 2,147,483,647.
    std::map<std::pair<int, int>, double> sums;
    for (const auto& one : _chosen)
        sums[{one.yield.itemType, one.yield.itemId}] += double(one.yield.itemNum) * countOf(one);
    std::vector<WorkMaterial> yields;
    for (const auto& [item, sum] : sums)
        yields.push_back({{item.first, item.second, int(std::min<double>(sum, INT32_MAX))}});
    table->materials(yields);
    table->ready(true);
}

// Needs a choice, as front() of an empty vector is undefined; preview calls ready(true) just when
// there is one. Thing and count are copied into the callback, so they stay those named in the
// question.
void ExtractView::extract() const {
    const Extractable& first = _chosen.front();
    if (_chosen.size() == 1)
        return askThen(substitute("Chiết xuất {0} * {1}?", {nameOf(first), countOf(first)}),
                       [act = _kind.extract, first, count = countOf(first)] { act(first, count); });
    std::vector<Long> ids;
    for (const auto& one : _chosen) ids.push_back(one.id);
    askThen(substitute("Chiết xuất cả {0} mục đã chọn?", {ids.size()}), [act = _kind.extractAll, ids] { act(ids); });
}

void ExtractView::askThen(std::string_view question, Call act) const {
    // table->rest() is called when the callback runs, not while the question stands.
    EquipBreakSurePanel::ask(lifeAround(*this), _kind.question, question,
                             [this, act = std::move(act)] { holding(table->rest(), act); });
}
