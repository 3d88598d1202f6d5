/*
 * Opens a pop-up with four pieces to a page and passes the one clicked to the caller's callback. A
 * click goes from the cell through the function made in initChildUI to that callback.
 */
#include "ui/panel/qingming/selectPanel.h"

#include "ui/panel/common/prizeItem.h"

class SelectPanel::ChangeSelectItem final : public PrizeItem {
public:
    // The copy keeps the piece alive during the call, even if the callback empties this cell.
    explicit ChangeSelectItem(Chosen click)
        : PrizeItem([this, click = std::move(click)](EquipItem&) { click(Piece(_piece)); }) {}
    void update(const Piece& piece) {
        _piece = piece;
        const EquipRef equip = std::dynamic_pointer_cast<EquipVo>(piece);
        if (equip)
            PrizeItem::update(equip);
        else
            PrizeItem::update(*piece);
    }

private:
    Piece _piece;
};

SelectPanel::SelectPanel()
    : BasePanel({.panelId = 275,
                 .isMask = true,
                 .isPopType = true,
                 .size = {430, 230},
                 .picture = "panel_giftBoxBg",
                 .title = "qmChange_qmTitle"}) {}
SelectPanel::~SelectPanel() = default;

void SelectPanel::initChildUI() {
    const auto choose = [this](const Piece& piece) {
        // Called through a copy, because closing may run clear(), which would destroy the stored
        // function while it runs. Without a callback the click does nothing.
        if (const Chosen chosen = _selectedFunc) chosen(piece);  // which may close this window
    };
    const CellGrid grid{
        .columns = 4, .step = {92, 0}, .empty = EmptyCell::cleared, .pager = Point{122, 116}, .leastPages = 0};
    _cells = put(make<PagedCells<ChangeSelectItem>>(grid, [&] { return make<ChangeSelectItem>(choose); }), {34, 62});
    _description = text({.at = {20, 38}, .width = 390, .align = "center"});
}

void SelectPanel::update(std::vector<Piece> pieces, Chosen chosen, std::string_view html) {
    SelectPanel& picker = *openPanel<SelectPanel>();
    picker._cells->show(std::move(pieces));
    picker._selectedFunc = std::move(chosen);
    // Empty html leaves the present text as it is.
    if (!html.empty()) picker._description->myHtmlText(html);
}

void SelectPanel::closePanel() { permanentPanel<SelectPanel>().closeHandler(); }

void SelectPanel::clear() {
    _cells->show(std::vector<Piece>());
    _selectedFunc = {};
    _description->mytext("");
}

namespace {
const PanelEntry<SelectPanel> entry{"selectPanel"};
}
