/*
 * Runs the work on holy equipment in a panel of six tabs, whose benches cast a weapon from picked
 * pieces, raise a piece by a level, carry it into the next grade or take it a level down. Choosing
 * a tab clears the benches, fills the open one and asks for the lock list. Replies come to the
 * panel, which hands them to the forge or to the open bench. For the forge, a second panel offers
 * the spare pieces and gives the picked one back through selectEquip.
 */
#include "data/holyEquip.h"
#include "globals/lockedEquip.h"
#include "globals/userData.h"
#include "manager/link/equipment.h"
#include "net/message/equipList.h"
#include "ui/kit/ask.h"
#include "ui/kit/window.h"
#include "ui/panel/common/prizeItem.h"
#include "ui/panel/equip/equipBenches.h"
#include "ui/panel/equip/workMeans.h"
#include "util/bagItem.h"
#include "util/colorUtil.h"
#include "util/constUtil.h"
#include "util/equipPool.h"
#include "util/equipUtil.h"

namespace {

constexpr int HOLY = 9;  // a quality

// Compares the piece with a copy that is step holy levels away: 1 for the level after, -1 for the
// one before. The line for the level itself goes in front of the changed figures.
std::vector<GrowthLine> levelLines(const EquipVo& piece, int step) {
    EquipVo next = piece;
    next.hallowlevel(piece.hallowlevel() + step);
    auto lines = nextPieceLines(piece, next);
    lines.insert(lines.begin(), stepLine(getString("hallowlevel"), piece.hallowlevelShow(), next.hallowlevelShow()));
    return lines;
}

// Lists the holy weapons that there are; the chosen one is cast from five pieces that the player picks.
class EquipHolySynthesisContainer final : public WorkBench {
public:
    EquipHolySynthesisContainer()
        : WorkBench({.table = {.note = "Nhấn vào từng ô để chọn trang bị trong túi. Tất cả sẽ mất khi đúc."}}) {
        table->hideMaterials();
        for (size_t i = 0; i < _cells.size(); ++i) {
            // The handler keeps its own copy of i, so pickFor learns which cell was clicked. The
            // cells stand 69 apart, from 8 to 284.
            _cells[i] = table->put(make<PrizeItem>([this, i](EquipItem&) { pickFor(i); }), {8 + double(i) * 69, 150});
            _cells[i]->scale(0.78);
        }
        table->action({.background = ButtonUtil::BigYellow, .label = "Đúc"}, [this] {
            // Empty slots send nothing, so a weapon cast from three pieces sends three ids.
            std::vector<Long> used;
            for (const EquipRef& piece : _picked)
                if (piece) used.push_back(piece->id);
            send(CG_HolyWeapons_RemoldingMessage{chosen()->codeId, used});
        });
    }
    void updata() {
        std::vector<EquipRef> weapons;
        // These weapons come from the table and not from the player's equipment, so each gets an
        // id made from its code. The id is the same whenever the list is built, which lets choose
        // find a weapon again.
        for (const auto& row : equipHolyListData())
            weapons.emplace_back(std::make_shared<EquipVo>(row.equipCode))->id = Long::of(int64_t{row.equipCode});
        list(weapons);
        // _selectEquipCode is 0 until a weapon has been previewed. From then on the same weapon is
        // chosen again when the tab is opened anew.
        if (!weapons.empty()) choose(_selectEquipCode ? Long::of(int64_t{_selectEquipCode}) : weapons.front()->id);
        send(CG_HolyWeapons_OpenPanelMessage{});
    }
    void updataMaterialSuccess(const std::vector<Prize>& held) {
        // The text grows by appending, so the old one must go first. With no weapon chosen it
        // waits in _held until showPicked next runs.
        _held.clear();
        for (const BagItemVo& item : EquipUtil::parseArr(held))
            _held += "  " + labelValueHtml(item.name + ": ", item.num);
        if (chosen()) showPicked();
    }
    void dropGone() {  // others may have been picked since, for the next one
        // A piece is gone when the pool no longer finds its id, as after it was used up. Its slot
        // becomes empty, and the other slots keep theirs.
        for (EquipRef& piece : _picked)
            if (piece && !EquipUtil::getEquipByID(piece->id)) piece = {};
        if (chosen()) showPicked();
    }
    void updataMaterialInItem(const EquipRef& piece) {
        // showPicked reads the recipe of the chosen weapon, so there must be one. The piece goes
        // into the slot that pickFor noted when it opened the choice.
        if (!chosen()) return;
        _picked[_slot] = piece;
        showPicked();
    }

private:
    // To be called only while a weapon is chosen. Its code has a row, because updata builds the
    // list from this same table.
    const EquipHolyListTemplateData& recipe() const { return *equipHolyListData().find(chosen()->codeId); }
    void preview(const EquipVo& weapon) override {
        _selectEquipCode = weapon.codeId;
        // Pieces picked for one weapon need not fit the recipe of another, so each preview starts
        // with empty slots.
        _picked = {};
        table->changes({{getString("attack"), Value(weapon.figures.attackDisplay()).text},
                        {getString("blood"), Value(weapon.figures.hpDisplay()).text}});
        showPicked();
    }
    void unchosen() override {
        for (const auto& cell : _cells) cell->clear();
    }
    void showPicked() {
        bool isComplete = true;
        for (size_t i = 0; i < _cells.size(); ++i) {
            _cells[i]->visible = recipe().equipList[i] != 0;  // some are cast from fewer
            // A hidden slot counts as filled. If a recipe has three codes and two zeros, three
            // picks make it complete.
            isComplete &= _picked[i] || !_cells[i]->visible;
            if (_picked[i])
                _cells[i]->update(_picked[i]);
            else
                _cells[i]->update(Prize{Prize::EQUIPMENT, recipe().equipList[i], 0});
            // An empty slot shows the wanted piece in grey; a filled one shows the picked piece in
            // colour.
            ColorUtil::greyUnless(_picked[i] != nullptr, *_cells[i]);
        }
        const bool isVip = int(UserData.vipLv()) >= recipe().vipLv;
        table->status((isVip ? Ink::gain : Ink::lacking)(substitute("Cần VIP {0}", {recipe().vipLv})) + _held);
        table->ready(isVip && isComplete);
    }
    // Opens the choice for one slot. Nothing happens before the lock list is there. Pieces that
    // already fill a slot, this one included, are left out, so that none is put in twice.
    void pickFor(size_t slot) {
        if (!LockedEquip) return;
        _slot = slot;
        auto pieces = EquipUtil::getSpareEquip(recipe().equipList[slot]);
        std::erase_if(pieces, [this](const EquipRef& piece) { return std::ranges::count(_picked, piece) > 0; });
        LinkManager::toEquipHolySelectPanel(pieces);
    }

    int _selectEquipCode = 0;
    // The slot that waits for an answer from the select panel: pickFor sets it and
    // updataMaterialInItem reads it.
    size_t _slot = 0;
    std::string _held;
    std::array<EquipRef, 5> _picked;
    std::array<Ref<PrizeItem>, 5> _cells;
};

// The next level within a grade; for holy pieces, or for all others.
class UpRankBench final : public MaterialBench {
public:
    explicit UpRankBench(bool holy)
        : MaterialBench({.table = {.note = "Rèn đủ cấp Thánh thì trang bị có thể lên bậc kế tiếp."}}), _holy(holy) {
        table->action({.background = ButtonUtil::BigYellow, .label = "Rèn"},
                      [this] { send(CG_HolyWeapons_ForgingMessage{chosen()->id}); });
    }

private:
    bool takes(const EquipVo& piece) const override {
        // holyRank() can be null, so it is tested before its flag is read. needs follows the same
        // pointer without a test and depends on this one.
        return (piece.trait == HOLY) == _holy && piece.holyRank() && piece.holyRank()->isCanUpRank;
    }
    void preview(const EquipVo& piece) override {
        table->changes(levelLines(piece, 1));
        // The answer comes back through updateMaterial of the panel, which hands the held amounts
        // to the bench that is open by then.
        send(CG_HolyWeapons_ForgingMaterialMessage{piece.id});
    }
    std::vector<WorkMaterial> needs(const EquipVo& piece, const std::vector<Prize>& held) const override {
        return withHeld(piece.holyRank()->materialDataList, held);
    }
    const bool _holy;
};

// From the last level of a grade into the next, for other pieces.
class SubBench final : public MaterialBench {
public:
    explicit SubBench(bool holy)
        : MaterialBench({.table = {.note = "Trang bị đã rèn đủ cấp có thể lên bậc kế tiếp."}}), _holy(holy) {
        table->action({.background = ButtonUtil::BigYellow, .label = "Tiến Bậc"}, [this] {
            const auto& rank = *chosen()->holyRank();
            // The pieces are chosen at the click, and the request is made from that choice before
            // any question is asked. So the pieces named in the question are the ones that are
            // sent, even if the pool changes in the meantime.
            const auto used = spareFor(*chosen(), rank.subCostItemId, rank.subCostNum);
            const CG_HolyWeapons_ElevationMessage request{chosen()->id, idsOf(used)};
            const std::string loss = trainedLoss("Trang bị đã luyện", used);
            if (loss.empty()) return send(request);
            confirmThen(lifeAround(*this), loss, request);
        });
    }

private:
    bool takes(const EquipVo& piece) const override {
        return (piece.trait == HOLY) == _holy && piece.holyRank() && piece.holyRank()->isCanSub;
    }
    void preview(const EquipVo& piece) override {
        EquipVo next(piece.holyRank()->equipSubCode);
        // Holy levels count on across grades: the next grade begins one level above this one.
        // nextPieceLines then gives the new piece the old level and stars, so the lines show only
        // what the new code and the holy level bring.
        next.hallowlevel(piece.hallowlevel() + 1);
        auto changes = nextPieceLines(piece, next);
        changes.insert(changes.begin(),
                       stepLine(getString("hallowGrade"), piece.hallowGrade(), piece.hallowGrade() + 1));
        table->changes(changes);
        table->status(coloured(piece.trait, piece.name) + "  →  " + coloured(next.trait, next.name));
        // Without the lock list spareFor finds nothing, and the spare pieces would show as 0 held.
        // So the request waits; locksCame lists the bench again once the list is there.
        if (LockedEquip) send(CG_HolyWeapons_ElevationMaterialMessage{piece.id});
    }
    std::vector<WorkMaterial> needs(const EquipVo& piece, const std::vector<Prize>& held) const override {
        const auto& rank = *piece.holyRank();
        // Two of the costs are items whose held number comes with the reply. The third is
        // equipment and is counted in the player's own pool.
        auto materials = withHeld({rank.costItem2, rank.costItem3}, held);
        materials.push_back(spareMaterial(piece, rank.subCostItemId, rank.subCostNum));
        return materials;
    }
    const bool _holy;
};

class EquipDownContainer final : public WorkBench {
public:
    EquipDownContainer()
        : WorkBench({.table = {.materials = "Hạ cấp Thánh", .note = "Trang bị trở về cấp Thánh trước đó."}}) {
        table->hideMaterials();
        table->action({.background = ButtonUtil::BigYellow, .label = "Hạ Cấp"}, [this] {
            confirmThen(lifeAround(*this),
                        substitute("Hạ một cấp Thánh của {0}?", {coloured(chosen()->trait, chosen()->name)}),
                        CG_HolyWeapons_ForgingDownMessage{chosen()->id});
        });
    }

private:
    bool takes(const EquipVo& piece) const override {
        // Tries one offerLv less on a copy, so that the piece itself stays as it is. The piece is
        // taken only if a rank exists there; at holy level 0 that is not even looked up.
        EquipVo lower = piece;
        --lower.offerLv;
        return piece.hallowlevel() > 0 && lower.holyRank();  // never back into the grade before
    }
    void preview(const EquipVo& piece) override {
        table->changes(levelLines(piece, -1));
        // This bench lists no materials, so the button need not wait for a reply about them.
        table->ready(true);
    }
};

class EquipHolyPanel final : public BasePanel, public Shows<> {
public:
    EquipHolyPanel()
        : BasePanel({.panelId = 718,
                     .isMask = true,
                     .isPopType = true,
                     .size = {708, 490},
                     .picture = "equipHoly_bg",
                     .title = "equipHoly_title"}) {}

    void show() override {
        // The first tab is chosen only when the bag request is done, so no bench is filled before
        // that.
        send(CG_Get_Bag_ListMessage{}, shown, {.done = [this] { _tabs.choose(0); }});
    }
    void ask() override {
        // Until a tab is chosen there is no open bench, and askForLocks below needs one.
        if (!bench()) return;
        send(CG_Get_Bag_ListMessage{}, shown, {.done = [this] { relist(); }});
        send(CG_HolyWeapons_OpenPanelMessage{});
        askForLocks();
    }
    void clear() override {
        for (const auto& bench : _benches) bench->clear();
    }
    void selectEquip(const EquipRef& piece) { _forge->updataMaterialInItem(piece); }

    void updataMaterialSuccess(const GC_HolyWeapons_OpenPanelMessage& held) {
        _forge->updataMaterialSuccess(held.things);
    }
    void updataSynHcSuccess(const GC_HolyWeapons_RemoldingMessage&) {
        AutoTip::addItem("Đúc Thánh Khí thành công!");
        refresh();
    }
    void locksCame(const GC_CHECK_LOCK_EQUIPMessage&) { relist(); }
    template <class Reply>
    void updateMaterial(const Reply& held) {
        // The forge and the bench for going down are no MaterialBench, and bench() is null before
        // a tab is chosen. The cast gives null in each of these cases, so a reply that comes after
        // a change to such a tab is dropped.
        if (auto* const open = dynamic_cast<MaterialBench*>(bench())) open->updateMaterialList(held.id, held.things);
    }
    template <class Reply>
    void ranked(const Reply&) {
        AutoTip::addItem("Thành công!");
        relist();
    }

private:
    void initChildUI() override {
        // The order matters: tab i opens _benches[i] and wears word i + 1. The forge must stay
        // first, because the tab handler and relist know it by the number 0.
        _benches = {_forge = make<EquipHolySynthesisContainer>(),
                    make<UpRankBench>(true),
                    make<SubBench>(true),
                    make<UpRankBench>(false),
                    make<SubBench>(false),
                    make<EquipDownContainer>()};
        for (size_t i = 0; i < _benches.size(); ++i) {
            _tabs.add(tab({.at = {24 + double(i) * 102, 44},
                           .background = "equipHoly_menu_default",
                           .selected = "equipHoly_menu_selected",
                           .word = "equipHoly_btnTWord" + std::to_string(i + 1)}));
            put(_benches[i], {24, 78})->visible = i == 0;
        }
        _tabs.chosen = [this](int tab) {
            for (const auto& one : _benches) {
                one->clear();
                one->visible = one.get() == bench();
            }
            // The forge lists weapons from its own table, while the other benches choose from the
            // equipment of the player.
            if (tab == 0)
                _forge->updata();
            else
                bench()->list(UserData.equip);
            askForLocks();
        };
        ruleButton({.at = {650, 42}, .background = "equipHoly_ruleBtn"}, "equipHoly_rule", 2);
    }
    // Needs a chosen tab, since it asks the open bench for its rest(). Both callers see to that.
    void askForLocks() { send(CG_CHECK_LOCK_EQUIPMessage{}, shown, {.until = bench()->rest()}); }
    // Brings the open tab up to date without leaving its page. On the first tab, or with none
    // chosen yet, only pieces that are gone leave the forge.
    void relist() {
        if (_tabs.selected() > 0)
            bench()->list(UserData.equip, Refill::samePage);
        else
            _forge->dropGone();
    }
    WorkBench* bench() const { return _tabs.selected() < 0 ? nullptr : _benches[size_t(_tabs.selected())].get(); }

    TabGroup<> _tabs;
    std::array<Ref<WorkBench>, 6> _benches;
    Ref<EquipHolySynthesisContainer> _forge;
};
const PanelEntry<EquipHolyPanel> entry{"equipHolyPanel"};
const ReplyTo<&EquipHolyPanel::updataMaterialSuccess> onHeld;
const ReplyTo<&EquipHolyPanel::updataSynHcSuccess> onForged;
const ReplyTo<&EquipHolyPanel::locksCame> onLocks;
// One template serves both replies about materials, as each carries an id and the things held.
const ReplyTo<&EquipHolyPanel::updateMaterial<GC_HolyWeapons_ForgingMaterialMessage>> onRankMaterials;
const ReplyTo<&EquipHolyPanel::updateMaterial<GC_HolyWeapons_ElevationMaterialMessage>> onSubMaterials;
const ReplyTo<&EquipHolyPanel::ranked<GC_HolyWeapons_ForgingMessage>> onRankedUp;
const ReplyTo<&EquipHolyPanel::ranked<GC_HolyWeapons_ElevationMessage>> onElevated;
const ReplyTo<&EquipHolyPanel::ranked<GC_HolyWeapons_ForgingDownMessage>> onRankedDown;

// Picks one of some pieces for the forge. It stays on its page from one list to the next.
class EquipHolySelectPanel final : public BasePanel, public Shows<std::vector<EquipRef>> {
public:
    EquipHolySelectPanel()
        : BasePanel({.panelId = 719,
                     .isMask = true,
                     .isPopType = true,
                     .size = {530, 310},
                     .title = "word_selectPanelLabel"}) {}
    void show(std::vector<EquipRef> pieces) override { _cells->show(std::move(pieces), Refill::samePage); }
    void clear() override {
        for (const auto& cell : _cells->cells) cell->clear();
    }

private:
    struct Cell final : View {
        explicit Cell(EquipHolySelectPanel& picker) {
            // pick gets a copy of the piece, so what it works with does not change if the cell is
            // given another one meanwhile.
            item = put(make<EquipStrongItem>([this, &picker](EquipItem&) { picker.pick(EquipRef(piece)); },
                                             CellKeys{"equipHoly_itemBg", ""}),
                       {});
        }
        void update(const EquipRef& shown) { item->updateStrongItem(piece = shown); }
        void clear() { item->clear(); }
        EquipRef piece;
        Ref<EquipStrongItem> item;
    };
    void initChildUI() override {
        const CellGrid grid{.columns = 5,
                            .rows = 2,
                            .step = {96, 104},
                            .empty = EmptyCell::cleared,
                            .pager = Point{176, 214},
                            .leastPages = 0};
        _cells = put(make<PagedCells<Cell>>(grid, [this] { return make<Cell>(*this); }), {30, 50});
    }
    void pick(const EquipRef& piece) {
        // Once the forge's panel is no longer shown there is nobody to take the piece, and the
        // pick is dropped. This panel closes either way.
        if (auto* const forge = whileShown<EquipHolyPanel>()) forge->selectEquip(piece);
        closePanel();
    }
    Ref<PagedCells<Cell>> _cells;
};
const PanelEntry<EquipHolySelectPanel> selectEntry{"equipHolySelectPanel"};

}  // namespace
