/*
 * Forges a legend item from the pieces of a chosen suit and one material. Choosing a suit shows
 * its pieces in grey and asks the server for an offer; offered() then puts the held items into
 * their slots and lists the materials. Pressing a material places it in the middle slot, and
 * forge() sends the request once _pieces is complete and a material is there. After a success the
 * list of legend items is filled again and the suit is asked for anew, so the next forging starts
 * from a fresh offer.
 */
#include "com/zolt/views/component/comboBox.h"
#include "ui/kit/ask.h"
#include "ui/kit/pagedCells.h"
#include "ui/panel/common/equipStrongItem.h"
#include "ui/panel/common/prizeItem.h"
#include "ui/panel/equip/workMeans.h"
#include "ui/panel/legend/legendPanel.h"
#include "util/colorUtil.h"
#include "util/equipUtil.h"

namespace {

using Suit = LegendEquipSuitInfoTemplateData;
// Where the slots stand. The order counts: slot i shows entry i of the suit's equipList and entry
// i of the offer's equipList.
constexpr Point PIECES[]{{168, 78}, {290, 150}, {270, 258}, {66, 258}, {46, 150}};

// The five pieces of a hero's suit and one material become a legend item.
class LegendForgingPanel final : public BasePanel, public Shows<int> {
public:
    LegendForgingPanel()
        : BasePanel(legendWindow({.panelId = 764, .size = {840, 560}, .title = "legendForging_title"})) {}

    void show(int heroCode) override {
        updataList();
        const auto found = std::ranges::find(_suits, heroCode, &Suit::heroCode);
        // Emptied before the chooser is set, so that forge() and offered() return at once until
        // changeSuit() fills it again. For a hero without a suit the chooser keeps its index.
        _suit.reset();
        _chooser->selectedIndex(found == _suits.end() ? _chooser->selectedIndex() : int(found - _suits.begin()));
        if (found != _suits.end()) changeSuit();
    }
    void offered(const GC_LegendEquip_Forge_OpenMessage& offer, const CG_LegendEquip_Forge_OpenMessage& asked) {
        // An answer for a suit that has been left in the meantime is dropped, or its pieces would
        // fill the slots of the suit now shown.
        if (!_suit || asked.forgingId != _suit->forgingId) return;
        std::vector<Prize> materials = offer.itemList;
        std::ranges::stable_sort(materials, {}, &Prize::itemId);
        _materials->show(materials, Refill::samePage);
        _pieces.clear();
        for (size_t i = 0; i < _slots.size(); ++i) {
            // A piece without an offer keeps the grey picture from changeSuit() and is not
            // counted, so with four of five forge() refuses.
            if (offer.equipList[i].empty()) continue;
            const auto& first = offer.equipList[i].front();
            const EquipRef piece = EquipUtil::getItem(first.id, first.code);
            if (!piece) continue;
            // The offered level has to be in the item before the slot draws it.
            piece->readLevel(first.lv);
            piece->invalidateAttack();
            showPiece(*_slots[i], piece, true);
            _pieces.push_back(piece);
        }
    }
    void success(const GC_LegendEquip_ForgeMessage&) {
        AutoTip::addItem("锻造成功！");
        updataList();
        // Empties _pieces and the middle slot, so what was just forged cannot be sent again before
        // a new offer has come.
        if (_suit) changeSuit();
        playOnce(shown, {"LegendForgingMc", "legendeffectsMc"}, {.at = Point{211, 280}, .parent = this});
    }
    void clear() override {
        _chances->clear();
        _material->clear();
        for (const auto& cell : _materials->cells) cell->clear();  // their page stays
        for (const auto& slot : _slots) slot->clear();
    }

private:
    void initChildUI() override {
        inset({22, 42, 378, 496});
        for (const Point at : PIECES)
            _slots.push_back(put(make<EquipStrongItem>(nullptr, CellKeys{"legendForging_iconBg", ""}), at));
        _material = put(make<PrizeItem>(nullptr, CellKeys{"legendForging_middleBg", ""}), {168, 204});
        text({.at = {61, 384}, .color = Ink::label})->mytext("Tỉ lệ phẩm chất theo nguyên liệu");
        _chances = put(make<LegendProbItem>(), {61, 408});
        button({.at = {157, 478}, .background = "legendForging_sureBtn"}, [this] { forge(); });

        inset({408, 42, 410, 354});
        const CellGrid bag{
            .columns = 4, .rows = 3, .step = {98, 102}, .empty = EmptyCell::cleared, .pager = Point{130, 310}};
        _items = put(make<PagedCells<LegendItem>>(bag, [] { return make<LegendItem>(nullptr, "legendForging_bagBg"); }),
                     {423, 52});
        inset({408, 402, 410, 136});
        const CellGrid row{.columns = 5, .step = {80, 0}, .empty = EmptyCell::cleared, .pager = Point{138, 98}};
        _materials = put(make<PagedCells<PrizeItem>>(row, [this] { return materialCell(); }), {415, 408});

        std::vector<std::string> names;
        // One pass fills both lists, so the chooser's index is also the index in _suits.
        for (const Suit& suit : legendEquipSuitInfoData()) {
            _suits.push_back(suit);
            names.push_back(suit.showName);
        }
        _chooser = put(make<ComboBox>(140), {30, 50});
        _chooser->rowCount(10);
        _chooser->dataProvider(names);
        // Attached after the names are set, so filling the chooser cannot call changeSuit().
        _chooser->on(event::CHANGE, [this] { changeSuit(); });
    }
    Ref<PrizeItem> materialCell() {
        const auto cell = make<PrizeItem>([this](EquipItem& pressed) { chooseMaterial(*pressed.data()); },
                                          CellKeys{"legendForging_mItemBg_default", "legendForging_mItemBg_over"});
        cell->setIconScale(0.8);
        return cell;
    }

    // Shows the suit as not held and asks what there is of it. The chooser must have a valid
    // index: at() throws beyond the end, and -1 turns into a huge size_t.
    void changeSuit() {
        _suit = _suits.at(size_t(_chooser->selectedIndex()));
        _pieces.clear();
        for (size_t i = 0; i < _slots.size(); ++i)
            showPiece(*_slots[i], std::make_shared<EquipVo>(_suit->equipList[i]), false);
        _material->clear();
        _chances->clear();
        send(CG_LegendEquip_Forge_OpenMessage{_suit->forgingId});
    }
    static void showPiece(EquipStrongItem& slot, const EquipRef& piece, bool isHeld) {
        slot.noTips = !isHeld;
        slot.setIconScale(0.65);
        slot.updateStrongItem(piece);
        ColorUtil::greyUnless(isHeld, slot);
    }
    void chooseMaterial(BagItemVo material) {
        // The parameter is a copy, so the material in the list keeps its own number while the
        // middle slot shows the single one that is chosen.
        material.num = 1;
        _material->update(material);
        const auto* row = legendforgeMaterialData().find(material.codeId);
        fillCell(*_chances, row ? &row->numList : nullptr);
    }
    void updataList() {
        auto items = LegendUtil::allItems();
        std::ranges::stable_sort(items, std::greater{}, [](const LegendRef& one) {  // as texts: 9 before 10
            return std::array{std::to_string(one->grade), std::to_string(one->level), std::to_string(one->codeId)};
        });
        _items->show(items, Refill::samePage);
    }
    // Checks run from the suit to the pieces to the material, and the first that fails gives the
    // only message. The request is built before the question about trained pieces is asked, so
    // what is confirmed is what was chosen when the button was pressed.
    void forge() {
        if (!_suit) return;
        if (_pieces.size() < _slots.size()) return AutoTip::addItem("装备数量不足");
        if (!_material->data()) return AutoTip::addItem("请选择锻造材料");
        const CG_LegendEquip_ForgeMessage request{_suit->forgingId, _material->data()->codeId, idsOf(_pieces)};
        const std::string loss = trainedLoss("Trang bị đã luyện", _pieces);
        if (loss.empty()) return send(request);
        confirmThen(shown, loss, request);
    }

    std::vector<Suit> _suits;
    std::optional<Suit> _suit;
    // The held pieces of the suit shown, at most one for each slot; fewer than _slots means that
    // the suit is incomplete.
    std::vector<EquipRef> _pieces;
    Ref<ComboBox> _chooser;
    std::vector<Ref<EquipStrongItem>> _slots;
    Ref<PrizeItem> _material;
    Ref<LegendProbItem> _chances;
    Ref<PagedCells<PrizeItem>> _materials;
    Ref<PagedCells<LegendItem>> _items;
};
const PanelEntry<LegendForgingPanel> entry{"legendForgingPanel"};
const ReplyTo<&LegendForgingPanel::offered> onOffer;
const ReplyTo<&LegendForgingPanel::success> onForged;

}  // namespace
