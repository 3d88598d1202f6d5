/*
 * Lists the lord's pieces or strategies in a grid and shows on a work table what the next level of
 * the chosen one brings and costs. New stock and clicks on a cell both go through choose(), which
 * redraws the grid and lets preview() build the meal of materials. raise() then sends that meal
 * with the code of the piece or of its skill, depending on the kind. The place in _stock.levels
 * ties the cell, the preview and the request together.
 */
#include "ui/panel/zhuGong/peerless/peerLessCanvas.h"

#include "ui/kit/window.h"
#include "ui/panel/zhuGong/peerless/peerlessItem.h"

namespace {

void showOn(PeerlessItem& item, const PeerlessLevel& one) {
    // Needed before update(), which keeps the old skill when it is given null; otherwise an entry
    // without a skill would show that of the entry before.
    item.clear();
    item.update(one.code, 0.8, peerlessSkillData().find(one.skill));
    item.active(one.level > 0);
}

std::string nameOn(const PeerlessItem& item) {
    return item.peerlessSkillData ? item.peerlessSkillData->name : item.peerlessData ? item.peerlessData->name : "";
}

int64_t strengthOf(const PeerLessSkillTemplateData& skill, int64_t level) {
    // The original value belongs to level 1 and growth is added from level 2 on: with 100 and 20,
    // level 3 gives 100 + 20 * 2 = 140. Level 0 has no strength yet.
    return level > 0 ? skill.original + skill.growth * (level - 1) : 0;
}

}  // namespace

class PeerLessCanvas::Cell final : public View {
public:
    explicit Cell(PeerLessCanvas& canvas) : _canvas(canvas) {
        _item = put(make<PeerlessItem>(), {});
        _caption = text({.at = {-3, 96}, .width = 92, .size = 11, .align = "center", .leading = 0});
        handCursor = true;
        onClick([this] { _canvas.choose(_place); });
    }
    void update(const PeerlessLevel& one, int place) {
        _place = place;
        showOn(*_item, one);
        _item->select(place == _canvas._chosen);
        _caption->mytext(nameOn(*_item));
    }

private:
    PeerLessCanvas& _canvas;
    int _place = 0;
    Ref<PeerlessItem> _item;
    Ref<GameTextField> _caption;
};

PeerLessCanvas::PeerLessCanvas(Kind kind) : _kind(kind) {
    inset({0, 0, 294, WorkTable::SIZE.height});
    const CellGrid grid{.columns = 3, .rows = 2, .step = {92, 140}, .pager = Point{84, 312}};
    _grid = put(make<PagedCells<Cell>>(grid, [this] { return make<Cell>(*this); }), {12, 26});
    const auto* note = kind == PIECES ? "Tế luyện để kích hoạt và tăng cấp Tuyệt Thế Thần Binh."
                                      : "Mỗi mưu lược chỉ dùng nguyên liệu cùng trận doanh.";
    _table = put(make<WorkTable>(WorkTableLook{.note = note}), {300, 0});
    _subject = _table->put(make<PeerlessItem>(), WorkTable::SUBJECT);
    _table->action({.background = ButtonUtil::FourWord, .label = kind == PIECES ? "Tế Luyện" : "Lĩnh Ngộ"},
                   [this] { raise(); });
}

// Defaulted here, where Cell and PeerlessItem are complete types; the header merely declares them.
PeerLessCanvas::~PeerLessCanvas() = default;

void PeerLessCanvas::updateMaterialList(const PeerlessStock& stock) {
    _stock = stock;
    // A place beyond the new list falls back to the first: place 4 of a list of 3 becomes 0. An
    // empty list gives 0 as well, so clear() also forgets the choice.
    choose(_chosen < std::ssize(stock.levels) ? _chosen : 0);
}

void PeerLessCanvas::clear() { updateMaterialList({}); }

void PeerLessCanvas::choose(int place) {
    // Set before the grid is shown, because the cells read it to decide which of them is selected.
    _chosen = place;
    _grid->show(_stock.levels, Refill::samePage);
    _table->wipe();
    if (_stock.levels.empty())
        _subject->clear();
    else
        preview(_stock.levels[size_t(place)]);
}

void PeerLessCanvas::preview(const PeerlessLevel& one) {
    showOn(*_subject, one);
    const auto* skill = _subject->peerlessSkillData;
    // The guard keeps level + 1 from overflowing. Without a next row the level counts as the last:
    // the table then shows the same level on both sides, and the meal needs 0 and takes nothing.
    const auto* next = one.level < std::numeric_limits<int>::max() ? campExpData().find(one.level + 1) : nullptr;
    const int then = next ? next->level : one.level;
    std::vector<GrowthLine> lines{{"Tên", nameOn(*_subject)}, {"Cấp", substitute("{0} → {1}", {one.level, then})}};
    if (skill)
        lines.push_back(
            {skill->desc, substitute("{0} → {1}", {strengthOf(*skill, one.level), strengthOf(*skill, then)})});
    _table->changes(lines);
    // A material of another camp is worth 0, which makes Meal pass over it.
    _meal = Meal(next ? next->exp : 0, _stock.materials, [camp = skill ? skill->camp : 0](const Prize& material) {
        const auto* row = peerlessMaterialData().find(material.itemId);
        return row && row->camp == camp ? row->exp : 0;
    });
    _meal.showOn(*_table);
}

void PeerLessCanvas::raise() const {
    const PeerlessLevel& one = _stock.levels.at(size_t(_chosen));
    if (_kind == PIECES)
        send(CG_MainRole_Equip_ConsecrateMessage{one.code, _meal.used()});
    else
        send(CG_MainRole_Equip_StrategyMessage{one.skill, _meal.used()});
}
