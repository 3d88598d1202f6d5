/*
 * Lets the player line up soldiers in the slots of a formation and hands the result to a callback.
 * show receives the callback, the owned soldiers and the present line-up, then fills the slots and
 * the list. Slots and list use the same kind of cell and the same click handler, so toggle alone
 * decides whether a soldier goes in or out. submit passes on the pairs of slot and soldier id and
 * closes the panel.
 */
#include "data/soldier.h"
#include "manager/link/soldiers.h"
#include "net/message/robOre.h"
#include "ui/kit/pagedCells.h"
#include "ui/kit/window.h"
#include "ui/scene/soldierBattle/soldierClips.h"

namespace {

using Soldiers = std::vector<FormationSoldier>;

int gradeOf(const FormationSoldier& soldier) {
    const auto* const kind = soldierData().find(soldier.soldierCode);
    // An unknown kind counts as grade 0, which puts it behind the higher grades in the list.
    return kind ? kind->grade : 0;
}

// A soldier in the list or in a slot of the formation.
class FormationCell final : public View {
public:
    using Pick = std::function<void(const FormationSoldier&)>;
    explicit FormationCell(Pick pick) {
        handCursor = true;
        // The figure and the name take no clicks of their own, so the whole cell acts as one
        // target.
        mouseChildren = false;
        inset({0, 0, 92, 112});
        _figure = put(make<View>(), {46, 86});
        _figure->scale(0.75);
        _name = text({.at = {0, 90}, .width = 92, .height = 20, .align = "center"});
        onClick([this, pick] {
            // The soldier is copied first, because pick may clear this very cell and a reference
            // into it would then be empty while still in use. An empty cell ignores the click.
            if (const auto soldier = _soldier) pick(*soldier);
        });
    }
    void update(const FormationSoldier& soldier) {
        // The figure is added as a child, so without this the previous one would remain beneath
        // it.
        clear();
        _soldier = soldier;
        _figure->clip({soldierFigure(soldier.soldierCode) + "_stand", SOLDIER_DOMAIN});
        const auto* const kind = soldierData().find(soldier.soldierCode);
        _name->mytext(kind ? kind->name + " " + std::to_string(kind->level()) : "");
    }
    void clear() {
        _soldier.reset();
        _figure->removeChildren();
        _name->mytext("Trống");
    }
    const std::optional<FormationSoldier>& soldier() const { return _soldier; }

private:
    std::optional<FormationSoldier> _soldier;
    Ref<View> _figure;
    Ref<GameTextField> _name;
};

// Up to six of the player's soldiers, for whoever has asked for a formation. A click puts one in or takes him out.
class FormationSoldierPanel final : public BasePanel,
                                    public Shows<LinkManager::LineUpChosen, Soldiers, std::vector<FormationSlot>> {
public:
    FormationSoldierPanel()
        : BasePanel(
              {.panelId = 381, .isMask = true, .isPopType = true, .size = {740, 500}, .title = "formation_title"}) {}

    void show(LinkManager::LineUpChosen chosen, Soldiers owned, std::vector<FormationSlot> present) override {
        _chosen = std::move(chosen);
        clear();
        // A place from the earlier line-up is kept only if its slot number is in range and the
        // soldier is still among those owned. The others leave their slot empty.
        for (const auto& [slot, soldier] : present)
            if (slot >= 0 && slot < FORMATION_SLOTS &&
                std::ranges::count(owned, soldier.soldierID, &FormationSoldier::soldierID))
                _slots[size_t(slot)]->update(soldier);
        // Highest grade first; equal grades keep the order in which they were given.
        std::ranges::stable_sort(owned, std::greater(), gradeOf);
        _owned->show(owned);
    }
    void clear() override {
        for (const auto& slot : _slots) slot->clear();
    }

private:
    void initChildUI() override {
        const FormationCell::Pick pick = [this](const FormationSoldier& soldier) { toggle(soldier); };
        const auto caption = [this](double x, double width, std::string_view words) {
            text({.at = {x, 48}, .width = width, .color = Ink::gold, .bold = true, .align = "center"})->mytext(words);
        };
        caption(36, 92, "Hàng sau");
        caption(140, 92, "Hàng trước");
        caption(300, 404, "Binh sĩ của bạn");
        for (int i = 0; i < FORMATION_SLOTS; ++i)
            _slots.push_back(put(make<FormationCell>(pick), {i < 3 ? 140.0 : 36.0, 72 + 120.0 * (i % 3)}));
        const CellGrid grid{.columns = 4, .rows = 2, .step = {104, 120}, .pager = Point{156, 246}};
        _owned = put(make<PagedCells<FormationCell>>(grid, [pick] { return make<FormationCell>(pick); }), {300, 72});
        text({.at = {300, 366}, .width = 404, .color = Ink::faint, .align = "center"})
            ->mytext("Nhấn vào binh sĩ để xếp vào đội hình, nhấn lần nữa để rút ra.");
        button({.at = {446, 420}, .background = ButtonUtil::BigYellow, .label = "Xuất chiến"}, [this] { submit(); });
    }

    void toggle(const FormationSoldier& soldier) {
        // Soldiers are compared by id, so a click in the list and one on the slot both take out
        // the same soldier. This check comes first: it prevents a soldier from standing in two
        // slots, and lets him be removed even when all are full.
        for (const auto& slot : _slots)
            if (slot->soldier() && slot->soldier()->soldierID == soldier.soldierID) return slot->clear();
        // Takes the lowest empty slot, so a gap is filled first: with 0 and 2 occupied, the next
        // soldier goes to 1.
        const auto free = std::ranges::find_if(_slots, [](const auto& slot) { return !slot->soldier(); });
        if (free == _slots.end()) return AutoTip::addItem("Đội hình đã đủ.");
        (*free)->update(soldier);
    }
    void submit() {
        LinkManager::LineUp filled;
        // The slot number goes along with the id, so gaps survive: soldiers in slots 1 and 4 are
        // sent as 1 and 4, not as 0 and 1.
        for (int i = 0; i < FORMATION_SLOTS; ++i)
            if (const auto& soldier = _slots[size_t(i)]->soldier()) filled.emplace_back(i, soldier->soldierID);
        // With nobody chosen the panel stays open and the callback isn't called.
        if (filled.empty()) return AutoTip::addItem("cần chọn tối thiểu 1 Binh Sĩ");
        if (_chosen) _chosen(filled);
        closePanel();
    }

    LinkManager::LineUpChosen _chosen;
    // The position in this vector is the slot number, so the order of creation matters.
    std::vector<Ref<FormationCell>> _slots;
    Ref<PagedCells<FormationCell>> _owned;
};
const PanelEntry<FormationSoldierPanel> entry{"formationSoldierPanel"};

}  // namespace
