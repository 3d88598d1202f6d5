/*
 * Shows the description and the materials for activating one piece of a hero, and sends the
 * request when the button is pressed. The piece given to show() fills both the display and the
 * stored request, so the button acts on the piece shown last. The panel does not close itself: the
 * scene does that when the activation is confirmed.
 */
#include "data/globalDes.h"
#include "data/row.h"
#include "data/specialEquip.h"
#include "ui/kit/pagedCells.h"
#include "ui/kit/window.h"
#include "ui/panel/common/prizeItem.h"
#include "ui/scene/specialEquip/specialEquipItem.h"

namespace {

// What it costs to activate a special piece.
class SpecialEquipActivatePanel final : public BasePanel, public Shows<HeroSpecialPiece> {
public:
    SpecialEquipActivatePanel()
        : BasePanel({.panelId = 568, .isMask = true, .size = {600, 370}, .title = "SpecialEquip_activateTitle"}) {}

    void show(HeroSpecialPiece piece) override {
        constexpr int PLACE_TEXTS = 24;
        _request = {piece.heroID, piece.place};
        const auto* row = globalDes().find(PLACE_TEXTS);
        // One row holds the texts of the places, divided by bars. Places count from 1, so place 3
        // takes the text at index 2; if there are too few texts, the description stays empty.
        const auto texts = splitText(row ? row->des1 : "", "|");
        _description->myHtmlText(piece.place <= std::ssize(texts) ? texts[size_t(piece.place - 1)] : "");
        // The key joins hero and place: hero code 1234 with place 3 gives 123403.
        const auto* cost = specialEquipActiveData().find(piece.heroCode * 100 + piece.place);
        std::vector<Prize> items;
        // Entries with item type 0 are unused and are left out.
        if (cost) std::ranges::copy_if(cost->itemList, std::back_inserter(items), &Prize::itemType);
        _items->show(std::move(items));
        _piece->update(piece);
    }

private:
    void initChildUI() override {
        inset({20, 40, 560, 134});
        _piece = put(make<SpecialEquipItem>(), {40, 48});
        _description = text({.at = {176, 76}, .width = 380, .size = 13});
        text({.at = {26, 180}, .color = Ink::gold, .bold = true})->mytext("Nguyên liệu kích hoạt");
        _items = put(make<PagedCells<PrizeItem>>(CellGrid{.columns = 6, .step = {92, 0}, .empty = EmptyCell::cleared}),
                     {27, 204});
        centreAcross(*button({.at = {0, 314}, .background = ButtonUtil::BigYellow, .label = "Kích Hoạt"},
                             [this] { send(_request); }));
    }

    CG_SpecialEquip_ActivateMessage _request;
    Ref<SpecialEquipItem> _piece;
    Ref<GameTextField> _description;
    Ref<PagedCells<PrizeItem>> _items;
};
const PanelEntry<SpecialEquipActivatePanel> entry{"specialEquipActivatePanel"};

}  // namespace
