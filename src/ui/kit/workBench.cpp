/*
 * Ties a list of equipment to a work table through _chosen. list() takes the pieces in, offered()
 * filters them by takes() and, with tabs, by position, and fill() puts the result into the grid. A
 * click goes through clicked() to choose(), which sets _chosen and has renew() refill the list,
 * wipe the table and call preview(). renew() dereferences _chosen, so it may run only while a
 * piece is chosen.
 */
#include "ui/kit/workBench.h"

#include "data/equip.h"

namespace {
// The word numbers the tab's picture, the position is compared with tempData->position. They
// differ in the last pair: picture 7 stands for position 8.
struct PositionTab {
    int word, position;
};
constexpr std::array<PositionTab, 6> POSITION_TABS{{{1, 1}, {2, 2}, {3, 3}, {4, 4}, {6, 6}, {7, 8}}};
constexpr double LIST_WIDTH = 294;
}  // namespace

void sortForWork(std::vector<EquipRef>& pieces) {
    std::ranges::stable_sort(pieces, {}, [](const EquipRef& piece) {
        // Compared from left to right, with false before true and the minus signs putting greater
        // values first. A worn piece of trait 3 precedes a worn one of trait 2, and both precede
        // an unworn one of trait 5. Full ties keep their order.
        return std::tuple(piece->heroId.isZero(), -piece->trait, -piece->tempData->godType, -piece->starLevel,
                          -piece->level, piece->position, piece->codeId);
    });
}

WorkBench::Cell::Cell(WorkBench& owner, bool ofLord) : bench(owner) {
    // Hands over a copy, because choosing refills the grid and can overwrite this cell's piece
    // while its id is still being read.
    item = put(make<EquipStrongItem>([this, &owner](EquipItem&) { owner.clicked(EquipRef(piece)); }), {});
    item->isZhuGong = ofLord;
}

void WorkBench::Cell::update(const EquipRef& shown) {
    piece = shown;
    item->updateStrongItem(piece);
    item->selected(piece == bench.chosen());
}

void WorkBench::Cell::clear() {
    piece = {};
    item->clear();
    item->selected(false);
}

WorkBench::WorkBench(const WorkBenchLook& look) : _byPosition(look.positions) {
    inset({0, 0, LIST_WIDTH, SIZE.height});
    if (_byPosition) addPositions();
    const CellGrid grid{.columns = 3,
                        .rows = 3,
                        .step = {92, 102},
                        .empty = EmptyCell::cleared,
                        .pager = Point{84, 312},
                        .leastPages = 0};
    _grid = put(make<PagedCells<Cell>>(grid, [&] { return make<Cell>(*this, look.ofLord); }),
                {14, _byPosition ? 42.0 : 26.0});
    table = put(make<WorkTable>(look.table), {SIZE.width - WorkTable::SIZE.width, 0});
    subject = table->put(make<EquipStrongItem>(), WorkTable::SUBJECT);
    subject->isZhuGong = look.ofLord;
}

void WorkBench::addPositions() {
    const auto row = put(make<View>(), {8, 10});
    for (const auto& one : POSITION_TABS) {
        const std::string word = "equipStrong_menuWord_" + std::to_string(one.word), selected = word + "_selected";
        // The size is read before add() takes the tab in, so the first stands at 0 and the second
        // at 56.
        _positions.add(row->tab({.at = {56.0 * static_cast<double>(_positions.all().size()), 0},
                                 .background = "equipStrong_menuSmall_default",
                                 .selected = "equipStrong_menuSmall_selected",
                                 .word = word,
                                 .selectedWord = selected}));
    }
    // Six tabs of 56 take 336; scaled by 278 / 336, about 0.83, they leave 8 free at either side
    // of the list.
    row->scale((LIST_WIDTH - 16) / (56.0 * POSITION_TABS.size()));
    _positions.chosen = [this](int tab) { position(POSITION_TABS[static_cast<size_t>(tab)].position); };
}

std::vector<EquipRef> WorkBench::offered() const {
    std::vector<EquipRef> kept;
    for (const auto& piece : _pieces)
        if ((!_byPosition || piece->tempData->position == _position) && takes(*piece)) kept.push_back(piece);
    if (_byPosition) sortForWork(kept);
    return kept;
}

void WorkBench::fill(Refill refill) {
    const auto tab = std::ranges::find(POSITION_TABS, _position, &PositionTab::position);
    _positions.select(static_cast<int>(tab - POSITION_TABS.begin()));
    _grid->show(offered(), refill);
}

void WorkBench::list(std::vector<EquipRef> pieces, Refill refill) {
    if (Occasion.isAnew) refill = Refill::samePage;
    // Remembers the id and not the object, since the new list may bring another object for the
    // same piece.
    const Long before = _chosen && refill == Refill::samePage ? _chosen->id : Long{};
    const auto& cells = _grid->cells;
    // Has to be read before fill() gives the cells other pieces.
    const bool isInView = std::ranges::any_of(cells, [this](const auto& cell) { return cell->piece == _chosen; });
    _pieces = std::move(pieces);
    unchoose();
    fill(refill);
    if (!before.isZero()) choose(before, isInView);  // who has turned to other pieces since stays there
}

void WorkBench::position(int position) {
    _position = position;
    fill(Refill::firstPage);
}

bool WorkBench::choose(const Long& id, bool doesTurn) {
    const auto hasId = [&id](const EquipRef& piece) { return piece->id == id; };
    const auto found = std::ranges::find_if(_pieces, hasId);
    // Refused before anything changes, so the former choice stays.
    if (found == _pieces.end() || !takes(**found)) return false;
    _chosen = *found;
    // Set ahead of renew(), whose fill() already lists by it.
    if (_byPosition && doesTurn) _position = _chosen->tempData->position;
    renew();
    if (!doesTurn) return true;
    const auto shown = offered();
    // takes() has accepted the piece and the position is now its own, so the search finds it among
    // those shown.
    _grid->reveal(static_cast<size_t>(std::ranges::find_if(shown, hasId) - shown.begin()));
    return true;
}

void WorkBench::renew() {
    fill(Refill::samePage);
    subject->updateStrongItem(_chosen);
    table->wipe();
    preview(*_chosen);
}

void WorkBench::unchoose() {
    _chosen = {};
    for (const auto& cell : _grid->cells) cell->item->selected(false);
    subject->clear();
    table->wipe();
    unchosen();
}

void WorkBench::clear() {
    unchoose();
    _positions.select(-1);
}
