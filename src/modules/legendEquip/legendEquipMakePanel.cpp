/*
 * Turns one chosen material into a legend item, in three windows. The make window holds the
 * materials the server offered and a slot for the picked one; a click on the slot opens the
 * selection window, whose callback fills the slot and closes that window. The make button sends
 * what lies in the slot, and the reply empties the slot, refreshes the window and opens the
 * information window on the new item. The two lesser windows are handed their data through update
 * and ask the server for nothing.
 */
#include "net/message/legendEvent.h"
#include "ui/kit/pagedCells.h"
#include "ui/panel/common/prizeItem.h"
#include "ui/panel/legend/legendPanel.h"

namespace {

constexpr CellKeys CELL{"LegendEquip1_itemBG", ""};

class LegendEquipSelectPanel final : public BasePanel {
public:
    using Chosen = std::function<void(const BagItemVo&)>;
    LegendEquipSelectPanel()
        : BasePanel(
              legendWindow({.panelId = 1053, .isPopType = true, .size = {330, 410}, .title = "LegendEquip1_title1"})) {}
    // The callback is stored before the cells are filled, so that a filled cell finds it ready;
    // calling an empty std::function throws.
    void update(std::vector<Prize> items, Chosen chosen) {
        _chosen = std::move(chosen);
        _cells->show(std::move(items));
    }

private:
    void initChildUI() override {
        const CellGrid grid{
            .columns = 3, .rows = 3, .step = {92, 102}, .empty = EmptyCell::cleared, .pager = Point{76, 314}};
        // _chosen is looked up at the click, not when the cell is made, so cells made once serve
        // whatever callback the latest update brought.
        const auto cell = [this] { return make<PrizeItem>([this](EquipItem& one) { _chosen(*one.data()); }, CELL); };
        _cells = put(make<PagedCells<PrizeItem>>(grid, cell), {30, 48});
    }
    Chosen _chosen;
    Ref<PagedCells<PrizeItem>> _cells;
};
const PanelEntry<LegendEquipSelectPanel> selectEntry{"legendEquipSelectPanel"};

class LegendEquipInfoPanel final : public BasePanel {
public:
    LegendEquipInfoPanel()
        : BasePanel(
              legendWindow({.panelId = 1054, .isPopType = true, .size = {380, 330}, .title = "LegendEquip1_title2"})) {}
    void update(LegendRef item) {
        _card->update(item);
        _elements->update(item);
        // The level is the last decimal digit of the skill id: 4127 shows 7, and 4130 shows 0.
        _skill->mytext("技能等级：" + std::to_string(item->skillId % 10));
        _description->myHtmlText(item->des);
    }

private:
    void initChildUI() override {
        inset({24, 44, 332, 262});
        _card = put(make<LegendCard>(), {42, 56});
        _elements = put(make<LegendElements>(), {42, 174});
        _skill = text({.at = {42, 226}, .color = Ink::gold});
        _description = text({.at = {42, 250}, .width = 296, .color = Ink::faint});
    }
    Ref<LegendCard> _card;
    Ref<LegendElements> _elements;
    Ref<GameTextField> _skill, _description;
};
const PanelEntry<LegendEquipInfoPanel> infoEntry{"legendEquipInfoPanel"};

// Makes a legend item out of a single material.
class LegendEquipMakePanel final : public BasePanel {
public:
    LegendEquipMakePanel()
        : BasePanel(legendWindow({.panelId = 1052, .size = {380, 300}, .title = "LegendEquip1_title0"})) {}

    void ask() override { send(CG_LegendEquip_MadeOpenMessage{}); }
    void offered(const GC_LegendEquip_MadeOpenMessage& offer) { _materials = offer.materials; }
    void made(const GC_LegendEquip_MadeMessage& made, const CG_LegendEquip_MadeMessage& asked) {
        if (_slot->data() && _slot->data()->codeId == asked.itemId) clear();  // else he has picked the next one
        refresh();
        openWith(&LegendEquipInfoPanel::update, LegendUtil::getItemByLongId(made.item.id));
    }
    void clear() override { _slot->clear(); }

private:
    void initChildUI() override {
        // The panel id of LegendEquipEnterPanel, which the second button opens; the two must stay
        // equal.
        constexpr uint32_t EVENT = 1055;
        inset({24, 44, 332, 186});
        _slot = put(make<PrizeItem>(nullptr, CELL), {147, 64});
        _slot->onClick([this] { choose(); });
        text({.at = {34, 176}, .width = 312, .color = Ink::faint, .align = "center"})
            ->mytext("Nhấn vào ô để chọn một bản vẽ. Mỗi bản vẽ chế tạo được một trang bị truyền thuyết.");
        button({.at = {70, 244}, .background = "LegendEquip_btn3", .label = "Chế Tạo"}, [this] {
            const auto* material = _slot->data();
            if (material)
                send(CG_LegendEquip_MadeMessage{material->itemType, material->codeId});
            else
                AutoTip::addItem("请选择锻造材料");
        });
        button({.at = {202, 244}, .background = "LegendEquip_btn3", .label = "Sự Kiện"},
               [] { UIManager::openPanel(EVENT); });
    }
    void choose() {
        // No list yet means no reply yet, so the click does nothing; a list that came but is empty
        // earns a tip instead.
        if (!_materials) return;
        if (_materials->empty()) return AutoTip::addItem("Chưa có bản vẽ nào");
        // The window gets its own copy of the list, so it can move from it and the offer stays
        // whole for the next click. The callback takes its material by value for the same reason:
        // setting num to 1 shows a single piece in the slot and leaves the caller's entry with its
        // count.
        openWith(&LegendEquipSelectPanel::update, *_materials, [this](BagItemVo material) {
            material.num = 1;
            _slot->update(material);
            UIManager::closePanel(permanentPanel<LegendEquipSelectPanel>());
        });
    }
    std::optional<std::vector<Prize>> _materials;  // once the server has told them
    Ref<PrizeItem> _slot;
};
const PanelEntry<LegendEquipMakePanel> entry{"legendEquipMakePanel"};
const ReplyTo<&LegendEquipMakePanel::offered> onMaterials;
const ReplyTo<&LegendEquipMakePanel::made> onMade;

}  // namespace
