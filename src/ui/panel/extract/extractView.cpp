#include "ui/panel/extract/extractView.h"

#include "ui/kit/texts.h"
#include "ui/panel/equip/equipBreakSurePanel.h"
#include "util/constUtil.h"

ExtractView::ExtractView(ExtractKind kind) : _kind(std::move(kind)) {
    inset({0, 0, 294, WorkTable::SIZE.height});
    const CellGrid grid{
        .columns = 3, .rows = 3, .step = {92, 102}, .empty = EmptyCell::cleared, .pager = Point{84, 312}};
    const auto cell = [this] { return make<PrizeItem>([this](EquipItem& item) { choose(item.data()->id); }); };
    _grid = put(make<PagedCells<PrizeItem>>(grid, cell), {14, 26});
    table = put(make<WorkTable>(WorkTableLook{.materials = "Nhận được", .note = _kind.note}), {300, 0});
    _subject = table->put(make<PrizeItem>(), WorkTable::SUBJECT);
    _count = table->put(make<CountField>(CountField::Look{}), {132, 256});
    _count->visible = false;
    table->action({.word = "word_extraceBtnLabel", .background = ButtonUtil::FourWord}, [this] { extract(); });
}

void ExtractView::updateListData(std::vector<Extractable> list) {
    _list = std::move(list);
    _grid->show(_list, Refill::samePage);
    choose({});
}

void ExtractView::change(const Long& id, int count) {
    auto list = _list;
    for (auto& one : list)
        if (one.id == id) one.num = count;
    std::erase_if(list, [](const Extractable& one) { return one.num <= 0; });
    updateListData(std::move(list));
}

void ExtractView::choose(const Long& id) {
    const auto found = std::ranges::find(_list, id, &Extractable::id);
    _chosen = found == _list.end() ? std::nullopt : std::optional(*found);
    table->wipe();
    _count->visible = _chosen && _kind.counted;
    if (!_chosen) return _subject->clear();

    _subject->update(*_chosen);
    std::vector<GrowthLine> lines{{"Thành công", std::to_string(_chosen->chance) + "%"}};
    if (!_chosen->detail.empty()) lines.push_back({"Cấp", _chosen->detail});
    table->changes(lines);
    table->materials({{_chosen->yield}});
    table->status(Ink::lacking(_chosen->refusal));
    table->ready(_chosen->refusal.empty());
    _count->bounds(1, std::max(1, _chosen->num));
    _count->value(1);
}

void ExtractView::extract() const {
    const int count = _kind.counted ? _count->value() : _chosen->num;
    EquipBreakSurePanel::ask(_kind.question,
                             substitute("Chiết xuất {0} * {1}?", {coloured(_chosen->trait, _chosen->name), count}),
                             [act = _kind.extract, thing = *_chosen, count] { act(thing, count); });
}
