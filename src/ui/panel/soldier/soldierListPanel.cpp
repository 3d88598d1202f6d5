/*
 * Lists the kinds that still have free soldiers, six to a page, and sends the picked one for the
 * hero. A tab press empties the list and asks for the category; updateSolderList() filters and
 * sorts the answer into the cells. A click goes through choose(), which stores the code in
 * _request.newCode, and the cells compare their own code with that same field to show the ring.
 */
#include "ui/kit/pagedCells.h"
#include "ui/kit/window.h"
#include "ui/panel/soldier/soldierViews.h"
#include "util/soldierUtil.h"

namespace {

class SoldierItem final : public View {
public:
    // Holds a reference, not a copy: chosen must outlive the cell, and whoever changes it has to
    // call mark() on the cells afterwards.
    SoldierItem(const int& chosen, std::function<void(int code)> click) : _chosen(chosen) {
        inset({0, 0, 300, 120});
        _head = put(make<SoldierHead>(), {4, 4});
        _figures = text({.at = {112, 10}, .width = 184, .size = 11});
        _ring = picture("soldierList_selected", {}, {300, 120});
        mouseChildren = false;
        onClick([this, click = std::move(click)] {
            if (_code) click(_code);
        });
    }

    void update(const SoldierVo& soldier) {
        _code = soldier.code();
        _head->updata(soldier);
        _figures->myHtmlText(labelValueHtml("Chưa ra trận: ", soldier.num - soldier.hasSoldier) + "<br>" +
                             labelValueHtml("Thống lĩnh cần: ", soldier.soldierTemp->costAbility) + "<br>" +
                             Ink::gain(soldier.soldierTemp->heroAddStr()));
        mark();
    }
    void clear() {
        _code = 0;
        _head->clear();
        _figures->mytext("");
        mark();
    }
    void mark() {
        // Code 0 means an empty cell. Without the first test it would match a _chosen of 0 and
        // show a ring while nothing is picked.
        _ring->visible = _code && _code == _chosen;
        handCursor = _code;
    }

private:
    const int& _chosen;
    int _code = 0;
    Ref<SoldierHead> _head;
    Ref<GameTextField> _figures;
    Ref<Image> _ring;
};

// Picks the kind of soldiers for one of a hero's two slots.
class SoldierListPanel final : public BasePanel, public Shows<int, Long> {
public:
    SoldierListPanel()
        : BasePanel({.panelId = 363,
                     .isPopType = true,
                     .size = {664, 500},
                     .picture = "panel_bg",
                     .title = "soldierList_titleWord"}) {}

    void show(int codeInSlot, Long heroId) override { _request = {heroId, codeInSlot}; }
    void clear() override {
        _tabs->reset();
        forget();
    }

    void updateSolderList(const GC_Soldier_InfosMessage& list, const CG_Soldier_InfosMessage& asked) {
        // The player may have changed tabs while the answer was on its way.
        if (asked.value != _tabs->category()) return;
        std::vector<SoldierVo> free;
        // With num 10 and hasSoldier 4, six are free and the kind is listed; with 10 and 10 it is
        // left out.
        for (const auto& [code, soldier] : SoldierUtil::soldiersOf(list))
            if (soldier.hasSoldier != soldier.num) free.push_back(soldier);
        // Largest max first, then the higher grade; the code settles ties, so equal kinds do not
        // swap places between answers.
        std::ranges::sort(free, std::greater(),
                          [](const SoldierVo& s) { return std::tuple(s.max, s.grade(), s.code()); });
        _cells->show(std::move(free));
    }

private:
    void initChildUI() override {
        _tabs = put(make<SoldierTabs>([this] { forget(); }), {28, 38});
        const CellGrid grid{.columns = 2,
                            .rows = 3,
                            .step = {308, 124},
                            .empty = EmptyCell::cleared,
                            .pager = Point{256, 378},
                            .leastPages = 0};
        // Refers to newCode inside _request; show() assigns to the struct in place, so the
        // reference stays good.
        const auto cell = [this] { return make<SoldierItem>(_request.newCode, [this](int code) { choose(code); }); };
        _cells = put(make<PagedCells<SoldierItem>>(grid, cell), {28, 74});
        _confirm =
            button({.at = {538, 450}, .word = "soldierList_queren", .background = ButtonUtil::BigYellow}, [this] {
                send(_request);
                closePanel();
            });
        // Comes last, because choose() needs both the cells and the confirm button.
        forget();
    }

    void forget() {
        _cells->show(std::vector<SoldierVo>());
        choose(0);
    }
    void choose(int code) {
        _request.newCode = code;
        for (const auto& cell : _cells->cells) cell->mark();
        _confirm->enable(code != 0);
    }

    CG_CommanderAbility_UpSoldierMessage _request;
    Ref<SoldierTabs> _tabs;
    Ref<PagedCells<SoldierItem>> _cells;
    Ref<Button> _confirm;
};
const PanelEntry<SoldierListPanel> entry{"soldierListPanel"};
const ReplyTo<&SoldierListPanel::updateSolderList> onSoldiers;

}  // namespace
