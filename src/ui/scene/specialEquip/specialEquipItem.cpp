/*
 * Draws one piece as an icon with its two values, or greyed with a note while it is not activated.
 * The piece last given to update() is kept for the click handler, and clear() drops it, so an
 * empty slot doesn't react.
 */
#include "ui/scene/specialEquip/specialEquipItem.h"

#include "com/zolt/resource/expectedSize.h"
#include "util/colorUtil.h"
#include "util/stringUtil.h"

SpecialEquipItem::SpecialEquipItem(std::function<void(const SpecialPiece&)> click) {
    picture("SpecialEquip_slot", {12, 0}, {86, 86});
    _icon = picture("", {23, 11});
    _values = text({.at = {-10, 88}, .width = 130, .size = 11, .align = "center", .leading = 1});
    mouseChildren = false;
    handCursor = bool(click);
    onClick([this, click = std::move(click)] {
        // Passes a copy, because the handler may update or clear this slot while it still uses the
        // piece.
        if (click && _data) click(SpecialPiece(*_data));
    });
}

void SpecialEquipItem::update(const SpecialPiece& piece, bool withState) {
    _data = piece;
    const std::string symbol = "SpecialEquip_place" + std::to_string(piece.place);
    expectSize(symbol, 64, 64);
    _icon->show(symbol);
    // Without withState an inactive piece still appears in colour with its values, as in the
    // activation panel.
    const bool sleeps = withState && piece.state == 0;
    ColorUtil::greyIf(sleeps, *_icon);
    _values->myHtmlText(sleeps ? Ink::plain("Chưa kích hoạt")
                               : substitute("Hộ giáp {0}<br>Phá giáp {1}", {piece.hujia, piece.pojia}));
}

void SpecialEquipItem::clear() {
    _data.reset();
    _icon->show("");
    _values->mytext("");
}
