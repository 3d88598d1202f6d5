/*
 * Shows one special piece beside a filtered grid of materials and lets the player feed it a number
 * of one material. Opening the panel asks the server for the stacks that go with the piece's
 * place; the reply fills _stacks, from which filter() builds the grid. A click in the grid goes to
 * choose(), which sets the gain of one unit and the bounds of the count, and preview() then writes
 * the figures feed() would act on. Both reckon with _piece, so it has to be set before either
 * runs.
 */
#include "base/number.h"
#include "data/specialEquip.h"
#include "ui/common/errorTip.h"
#include "ui/component/tickBox.h"
#include "ui/kit/countField.h"
#include "ui/kit/pagedCells.h"
#include "ui/kit/window.h"
#include "ui/panel/common/prizeItem.h"
#include "ui/scene/specialEquip/specialEquipItem.h"
#include "util/bagItem.h"

namespace {

// Feeds materials to a special piece, as far as its caps allow.
class SpecialEquipUpgradePanel final : public BasePanel, public Shows<HeroSpecialPiece> {
public:
    SpecialEquipUpgradePanel()
        : BasePanel({.panelId = 569, .isMask = true, .size = {720, 470}, .title = "SpecialEquip_upgradeTitle"}) {}

    void show(HeroSpecialPiece piece) override {
        _piece = piece;
        _pieceView->update(piece);
        // Drops a material picked for an earlier piece, whose gain and count were worked out
        // against other caps.
        choose(nullptr);
        send(CG_SpecialEquip_Strengthen_OpenMessage{piece.place});
    }
    void clear() override {
        _stacks.clear();
        _pieceView->clear();
        // Index 0 shows all stacks. The call to filter() empties the grid without relying on the
        // radio group to report a change.
        _filter->selectedIndex(0);
        filter();
    }

    void update(const GC_SpecialEquip_Strengthen_OpenMessage& held,
                const CG_SpecialEquip_Strengthen_OpenMessage& asked) {
        // The request comes back with its reply, so an answer for a place the player has since
        // left is dropped.
        if (asked.value != _piece.place) return;
        _stacks = held.itemList;
        filter();
    }

private:
    void initChildUI() override {
        inset({20, 40, 290, 408});
        _pieceView = put(make<SpecialEquipItem>(), {40, 62});
        text({.at = {160, 88}, .color = Ink::gold, .size = 22, .bold = true})->mytext("+");
        _material = put(make<PrizeItem>(), {196, 58});
        _preview = text({.at = {34, 220}, .width = 264, .size = 13, .align = "center", .leading = 8});
        text({.at = {70, 316}, .color = Ink::label})->mytext("Số lượng");
        _count = put(make<CountField>(CountField::Look{.least = 0, .most = 0}, [this](int) { preview(); }), {146, 312});
        _feed =
            button({.at = {116, 384}, .background = ButtonUtil::BigYellow, .label = "Cường Hóa"}, [this] { feed(); });

        inset({318, 40, 382, 408});
        double x = 340;
        for (const auto* label : {"Toàn bộ", "Phổ thông", "Đặc biệt"}) {
            const auto radio = put(make<RadioButton>(), {std::exchange(x, x + 120), 52});
            radio->text(label);
            _filter->addRadioButton(radio);
        }
        // Selected before the listener is added, because filter() needs _grid, which is made only
        // further down.
        _filter->selectedIndex(0);
        _filter->on(event::CHANGE, [this] { filter(); });
        const CellGrid grid{.columns = 5,
                            .rows = 4,
                            .step = {90, 100},
                            .empty = EmptyCell::cleared,
                            .pager = Point{172, 408},
                            .leastPages = 0};
        const auto cell = [this] { return make<PrizeItem>([this](EquipItem& item) { choose(item.data()); }); };
        _grid = put(make<PagedCells<PrizeItem>>(grid, cell), {330, 84});
        _grid->scale(0.8);
    }

    void filter() {
        std::vector<BagItemVo> items;
        for (const auto& stack : _stacks) {
            const auto* row = specialEquipMaterialData().find(stack.itemCode);
            // Index 0 lets all stacks through, even those without a data row. Under 1 or 2 a stack
            // needs a row whose mType equals the index.
            if (_filter->selectedIndex() > 0 && (!row || toInt(row->mType) != _filter->selectedIndex())) continue;
            // The cell keeps the stack's own id, which feed() later sends to say which stack is
            // used up.
            items.emplace_back(EquipUtil::getBagItemVo({stack.itemType, stack.itemCode, stack.itemNum})).id =
                stack.itemId;
        }
        _grid->show(std::move(items));
    }

    void choose(const BagItemVo* stack) {
        const auto* row = stack ? specialEquipMaterialData().find(stack->codeId) : nullptr;
        fillCell(*_material, stack);
        _adds = row ? SpecialPiece{.hujia = toInt(row->hujia), .pojia = toInt(row->pojia)} : SpecialPiece{};
        // Whole units that still fit under the cap. With pojia 70 of 100 and a gain of 8, 30 / 8
        // gives 3, since a fourth would reach 102. A material that adds neither value gets 0,
        // which also keeps the division away from zero.
        const int room = _adds.pojia > 0   ? (_piece.pojiaMax - _piece.pojia) / _adds.pojia
                         : _adds.hujia > 0 ? (_piece.hujiaMax - _piece.hujia) / _adds.hujia
                                           : 0;
        // The inner minimum keeps the count within the stack, the outer maximum turns a negative
        // room, from a piece already above its cap, into 0.
        _count->bounds(0, stack ? std::max(0, std::min(room, stack->num)) : 0);
        _count->value(1);
        preview();
    }

    void preview() {
        const bool feeds = _material->data();
        const auto line = [&](std::string_view label, int now, int adds, int most, bool isItsKind) -> std::string {
            // A value of zero is left out unless it matters: with a material chosen, when that
            // material adds to it; without one, when it is the kind this piece carries.
            if (now <= 0 && (feeds ? adds <= 0 : !isItsKind)) return "";
            // Widened before multiplying, so that two large ints can't overflow. A gain of 8 taken
            // 3 times reads " (+24)", or nothing when no material is chosen.
            const std::string more = feeds ? Ink::gain(substitute(" (+{0})", {int64_t{adds} * _count->value()})) : "";
            return substitute("{0}: {1}{2} / {3}<br>", {label, now, more, most});
        };
        _preview->myHtmlText(line("Hộ giáp", _piece.hujia, _adds.hujia, _piece.hujiaMax, !_piece.breaksArmour()) +
                             line("Phá giáp", _piece.pojia, _adds.pojia, _piece.pojiaMax, _piece.breaksArmour()));
    }

    void feed() const {
        // The upper bound is 0 both without a material and when a cap leaves no room, hence the
        // one message for both. The test stands ahead of the line that reads the material's id.
        if (_count->value() == 0)
            return ErrorTip::getInstance().alert(
                "Chưa chọn tài liệu cường hoá, hoặc thuộc tính tài liệu hiện tại vượt quá giới hạn tướng");
        send(CG_SpecialEquip_StrengthenMessage{_piece.heroID, _piece.place, _material->data()->id, _count->value()},
             wholeRun(), {.until = _feed->off()});
    }

    HeroSpecialPiece _piece;
    SpecialPiece _adds;  // by one of the chosen material
    std::vector<SpecialStack> _stacks;
    Ref<SpecialEquipItem> _pieceView;
    Ref<PrizeItem> _material;
    Ref<GameTextField> _preview;
    Ref<CountField> _count;
    Ref<Button> _feed;
    const Ref<RadioButtonGroup> _filter = make<RadioButtonGroup>();
    Ref<PagedCells<PrizeItem>> _grid;
};
const PanelEntry<SpecialEquipUpgradePanel> entry{"specialEquipUpgradePanel"};
const ReplyTo<&SpecialEquipUpgradePanel::update> onMaterials;

}  // namespace
