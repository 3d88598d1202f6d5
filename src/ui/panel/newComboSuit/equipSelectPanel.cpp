/*
 * Shows pieces of equipment four to a page and hands the clicked one to a function given by the
 * caller. show replaces both the pieces and that function, while the cells keep one fixed handler
 * that looks the function up at each click.
 */
#include "ui/kit/pagedCells.h"
#include "ui/kit/window.h"
#include "ui/panel/common/equipStrongItem.h"

namespace {

using Picked = std::function<void(const EquipRef&)>;

class EquipSelectItem final : public View {
public:
    explicit EquipSelectItem(const Picked& picked) {
        // The piece is read when the click comes and not when the cell is made, so a cell used for
        // another page reports what it shows now.
        _cell = put(make<EquipStrongItem>([this, picked](EquipItem&) { picked(EquipRef(_piece)); }), {});
    }
    void update(const EquipRef& piece) { _cell->updateStrongItem(_piece = piece); }
    void clear() {
        _piece = {};
        _cell->clear();
    }

private:
    EquipRef _piece;
    Ref<EquipStrongItem> _cell;
};

// Lets the player pick one of some pieces. It stays open until the caller closes it.
class EquipSelectPanel final : public BasePanel, public Shows<std::vector<EquipRef>, Picked> {
public:
    EquipSelectPanel()
        : BasePanel({.panelId = 152,
                     .isMask = true,
                     .isPopType = true,
                     .size = {430, 230},
                     .picture = "panel_giftBoxBg",
                     .title = "word_selectEquipPanelLabel"}) {}

    void show(std::vector<EquipRef> pieces, Picked picked) override {
        _picked = std::move(picked);
        _cells->show(std::move(pieces));
    }
    // Also drops the caller's function, and with it whatever that had captured.
    void clear() override { show({}, {}); }

private:
    void initChildUI() override {
        const CellGrid grid{.columns = 4, .step = {96, 0}, .empty = EmptyCell::cleared, .pager = Point{140, 116}};
        // The cells are built before any caller has given a function, so they get this one, which
        // goes through _picked.
        const Picked pass = [this](const EquipRef& piece) {
            // Works on a copy, because the function may close the panel, and clear would then
            // replace _picked while it is still running. An empty one is passed over.
            if (const Picked picked = _picked) picked(piece);
        };
        _cells = put(make<PagedCells<EquipSelectItem>>(grid, [&] { return make<EquipSelectItem>(pass); }), {28, 56});
    }

    Picked _picked;
    Ref<PagedCells<EquipSelectItem>> _cells;
};
const PanelEntry<EquipSelectPanel> entry{"equipSelectPanel"};

}  // namespace
