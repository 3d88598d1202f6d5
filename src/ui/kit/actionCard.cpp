/*
 * Builds one card of a paged list and refills it in place. The constructor creates each part once,
 * the marking frame first, and update only exchanges their contents, so the same card can show one
 * entry after another. The click handler looks up the stored callback when it is pressed, so
 * update can replace that without registering a new handler.
 */
#include "ui/kit/actionCard.h"

#include "runtime/graphics.h"
#include "util/bagItem.h"

Ref<ActionCard::List> ActionCard::list(int columns, int rows) {
    constexpr Point STEP{SIZE.width + 6, SIZE.height + 6};
    // For 2 columns and 4 rows the step is 336 by 90, which puts the pager at 336 - 50 = 286 and
    // 360 + 2 = 362.
    const Point pager{columns * STEP.x / 2 - 50, rows * STEP.y + 2};
    return make<List>(
        CellGrid{.columns = columns, .rows = rows, .step = STEP, .pager = pager, .pagerOnlyIfNeeded = true});
}

ActionCard::ActionCard() {
    inset({0, 0, SIZE.width, SIZE.height});
    _mark = put(make<Shape>(), {});
    _mark->graphics().line(2, Ink::gold);
    _mark->graphics().roundRect({1, 1, SIZE.width - 2, SIZE.height - 2}, 5);
    _picture = put(make<SWFLoader>(), {9, 10});
    _picture->resize(64, 64);
    _title = text({.at = {80, 6}, .width = 165, .height = 21, .size = 13, .bold = true});
    _lines = text({.at = {80, 27}, .width = 165, .color = Ink::faint, .size = 11, .leading = 1});
    _buttons = put(make<View>(), {SIZE.width - 86, 0});
    onClick([this] {
        // Calls a copy, because the callback may refill this very card and so replace `_click`
        // while it still runs.
        if (const Call click = _click) click();
    });
}

void ActionCard::update(const CardFace& face) {
    _picture->load(face.picture);
    _title->myHtmlText(face.title);
    _lines->myHtmlText(face.lines);
    _mark->visible = face.marked;
    _click = face.click;
    handCursor = bool(face.click);
    _buttons->removeChildren();
    // Two buttons stand at 9 and 45, a single one in the middle at 27.
    double y = face.actions.size() > 1 ? 9 : 27;
    for (const auto& action : face.actions)
        _buttons->button({.at = {0, std::exchange(y, y + 36)}, .label = action.label}, action.press)
            ->enable(action.enabled);
}

std::string priceHtml(const Prize& price) {
    return Ink::gold(substitute("{0} {1}", {price.itemNum, EquipUtil::getBagItemVo(price).name}));
}
