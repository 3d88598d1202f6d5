#pragma once
#include "ui/kit/claimButton.h"
#include "ui/kit/claimRow.h"
#include "ui/kit/window.h"
#include "ui/panel/common/prizeItem.h"

// What the windows of the feasts share.
namespace Festival {

inline constexpr ClaimLook CLAIM = ClaimRowLook{}.button;

inline Prize giftBox(int id, int count = 0) { return {Prize::GIFT_BOX, id, count}; }

inline Ref<PrizeItem> smallCell(double iconScale, PrizeItem::Handler click = {}) {  // 58 x 58, without the name
    auto cell = make<PrizeItem>(std::move(click), CellKeys{"festival_cell", ""});
    cell->setIconScale(iconScale);
    cell->nameTextField()->removeFromParent();
    return cell;
}
inline Ref<PrizeItem> bareCell(PrizeItem::Handler click = {}) {
    auto cell = make<PrizeItem>(std::move(click));
    cell->childAt(0)->alpha = 0;  // its ground still takes the pointer
    return cell;
}

// A caption, and the field for its value `gap` to the right of it.
inline Ref<GameTextField> labelled(View& view, std::string_view caption, Point at, double gap) {
    view.text({.at = at, .color = Ink::label})->mytext(caption);
    return view.text({.at = {at.x + gap, at.y}});
}

// For requests that are answered with a result alone: says that it is granted, and asks for the window's state again.
template <class Request>
void take(BasePanel& window, const Request& request, std::shared_ptr<void> until = {}) {
    const auto granted = [&window] {
        AutoTip::claimed();
        window.refresh();
    };
    send(request, window.shown, {.done = granted, .until = std::move(until)});
}

}  // namespace Festival
