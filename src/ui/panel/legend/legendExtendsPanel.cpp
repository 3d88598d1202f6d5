/*
 * Previews and requests the transfer of growth from one legend item to another. A click on either
 * place opens the legend bag with a mode, and the picked item comes back through show, which sends
 * it to updata1 as source or to updata2 as target. The source decides the inscriptions and both
 * costs; the target is shown as it would look afterwards. After a successful inheritance both
 * places are emptied.
 */
#include "manager/link/equipment.h"
#include "ui/panel/legend/legendPanel.h"
#include "ui/scene/legend/legendHero.h"
#include "util/bagItem.h"

namespace {

using Inherit = CG_LegendEquip_InheritMessage;

// A raised item hands its growth to a fresh one. The legend bag fills both places.
class LegendExtendsPanel final : public BasePanel, public Shows<bool, LegendRef> {
public:
    LegendExtendsPanel()
        : BasePanel(legendWindow({.panelId = 766, .size = {690, 430}, .title = "legendExtends_title"})) {}

    void show(bool isSource, LegendRef item) override {
        // A pick that arrives when the window is not open is dropped.
        if (!isOpened) return;
        if (isSource) return updata1(item);
        // The preview in updata2 reads the source, so a target cannot come before it.
        if (!source()) return AutoTip::addItem("请选择被继承的传奇装备");
        updata2(*item);
    }
    void inherited(const GC_LegendEquip_InheritMessage&) {
        clear();
        AutoTip::addItem("Kế thừa thành công!");
    }
    void clear() override {
        _target->clear();
        updata1(nullptr);
    }

private:
    void initChildUI() override {
        _source = addPlace(1, 46, "Trang bị truyền thừa (đã nâng cấp)");
        _target = addPlace(2, 190, "Trang bị kế thừa (chưa nâng cấp)");
        text({.at = {366, 50}, .color = Ink::gold, .bold = true})->mytext("Minh văn của trang bị truyền thừa");
        _rows = put(make<LegendMwRows>(LegendMwItem::INHERITANCE, "未解锁"), {366, 78});
        for (const int op : {Inherit::LEVELS, Inherit::ALL}) {
            // The operation doubles as the column: 0 puts the cost at 70 and its button at 151, 1
            // puts them at 350 and 431.
            const double left = 70 + 280.0 * op;
            _costs.push_back(text({.at = {left, 342}, .width = 270, .color = Ink::gold, .align = "center"}));
            _inheriting.add(*button(
                {.at = {left + 81, 368}, .background = op ? "legendExtends_extendAllBtn" : "legendExtends_extendBtn"},
                [this, op] { inherit(op); }));
        }
    }
    Ref<LegendCard> addPlace(int mode, double top, std::string_view caption) {
        inset({24, top, 330, 138});
        text({.at = {34, top + 4}, .color = Ink::gold, .bold = true})->mytext(caption);
        // The clicked item is ignored, so a filled place can be chosen again just like an empty
        // one.
        const auto choose = [mode](const LegendRef&) { LinkManager::toLegendBagPanel(legendHeroId(), mode); };
        return put(make<LegendCard>(std::array<std::string_view, 4>{"", "Nhấn vào ô để chọn"}, choose), {36, top + 28});
    }
    const LegendRef& source() const { return _source->item->data(); }

    // The cell is filled first, because updata2 reads the new source from it. Both costs depend on
    // the source's level and stay blank without a table row. If a target is already chosen, its
    // preview is renewed.
    void updata1(const LegendRef& item) {
        fillCell(*_source, item ? &item : nullptr);
        _rows->update(item);
        const auto* row = item ? legendStrengthData().find(item->level) : nullptr;
        _costs[0]->mytext(row ? costText({row->transferType1, row->transferId1, row->transferNum1}) : "");
        _costs[1]->mytext(row ? costText({row->transferType2, row->transferId2, row->transferNum2}) : "");
        if (const LegendRef target = _target->item->data(); target && item) updata2(*target);
    }
    void updata2(LegendVo preview) {  // a copy: nothing is inherited yet
        // A source at level 8 with 2 stars makes the target show 8 and 2. Only the copy changes,
        // and it keeps its id, so inherit still names the real item.
        preview.level = source()->level;
        preview.starLv = source()->starLv;
        preview.invalidateAttack();
        _target->update(std::make_shared<LegendVo>(preview));
    }
    static std::string costText(const Prize& cost) {
        const std::string name = EquipUtil::getBagItemVo(cost).name;
        return name.empty() ? "" : substitute("消耗:{0}* {1}", {name, cost.itemNum});
    }
    void inherit(int op) {
        const LegendRef& target = _target->item->data();
        // Both ids go into the request, so both places must be filled.
        if (!source() || !target) return AutoTip::addItem("请选择继承或被继承的传奇装备");
        send(Inherit{op, source()->id, target->id}, wholeRun(), {.until = _inheriting.off()});
    }

    Ref<LegendCard> _source, _target;
    Ref<LegendMwRows> _rows;
    std::vector<Ref<GameTextField>> _costs;
    ButtonLock _inheriting;  // both: the second press would inherit from what has just been emptied
};
const PanelEntry<LegendExtendsPanel> entry{"legendExtendsPanel"};
const ReplyTo<&LegendExtendsPanel::inherited> onInheritance;

}  // namespace
